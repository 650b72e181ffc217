import { useState } from 'react'
import type { ListeAramaIstegi } from './liste_arama_istegi.ts'

/** Carries out each new request once, and counts them. The page was opened with the first one: that is done already. */
export function useIstek<T extends object>(istek: T | undefined, uygula?: (istek: T) => void): number {
  const [son, setSon] = useState({ istek, sira: 0 })
  if (istek && istek !== son.istek) {
    setSon({ istek, sira: son.sira + 1 })
    uygula?.(istek)
  }
  return son.sira
}

/**
 * What a list is narrowed down by. `suz` changes a part of it and leaves the rest as it is by then: a text may be
 * typed, and a day chosen, while the other is still on its way.
 */
export function useSuzgec<F extends { readonly arama: string }>(ilk: F, istek?: ListeAramaIstegi) {
  const [filtre, setFiltre] = useState(() => (istek ? { ...ilk, arama: istek.metin } : ilk))
  const suz = (degisen: Partial<F>) => setFiltre((onceki) => ({ ...onceki, ...degisen }))
  const sira = useIstek(istek, ({ metin }) => suz({ arama: metin } as Partial<F>))
  return {
    filtre,
    suz,
    /** The `key` of the search field: a text that was asked for from elsewhere makes it start afresh. */
    aramaAnahtari: sira,
  }
}
