import { useEffect, useMemo } from 'react'
import { type Overlays, useOverlays } from '#common/platform/gezinme/react.ts'
import s from './kisa_bildirim.module.css'

interface KisaBildirim {
  /** Shows a text at the bottom until it can have been read, in place of the one on show. */
  goster(mesaj: string): void
  /** Shows it for as long as slow work takes: who sees nothing happen taps again. */
  surerken<T>(mesaj: string, is: Promise<T>): Promise<T>
  /** Tells a screen reader what everybody else sees on the page. */
  duyur(mesaj: string): void
  /** Takes down whatever is on show. */
  gizle(): void
}

/** Work that takes longer, in ms, needs a word. */
const yavas = 300

/** In ms. The server's own explanations can be long. */
const okumaSuresi = (mesaj: string) => Math.max(4000, mesaj.length * 60)

/** One notice at a time on the whole screen, whoever asked for it. */
let sonuncu = new AbortController()

function kisaBildirim(overlays: Overlays): KisaBildirim {
  const ac = (bildirim: Omit<BildirimOzellikleri, 'kapat'>) =>
    void overlays.open<void>((kapat) => <Bildirim {...bildirim} kapat={kapat} />, { modal: false })
  const goster = (mesaj: string, sure?: number) => {
    sonuncu.abort()
    const bu = new AbortController()
    sonuncu = bu
    ac({ mesaj, sure, son: bu.signal })
    return bu
  }
  return {
    goster: (mesaj) => void goster(mesaj, okumaSuresi(mesaj)),
    async surerken(mesaj, is) {
      let bu: AbortController | undefined
      const sayac = setTimeout(() => {
        bu = goster(mesaj)
      }, yavas)
      try {
        return await is
      } finally {
        clearTimeout(sayac)
        bu?.abort()
      }
    },
    duyur: (mesaj) => ac({ mesaj, sure: okumaSuresi(mesaj) }),
    gizle: () => sonuncu.abort(),
  }
}

export function useKisaBildirim(): KisaBildirim {
  const overlays = useOverlays()
  return useMemo(() => kisaBildirim(overlays), [overlays])
}

interface BildirimOzellikleri {
  mesaj: string
  /** Without it the notice stays until it is taken down. */
  sure: number | undefined
  /** Takes it down. Without it the notice is heard, and not seen. */
  son?: AbortSignal
  kapat: () => void
}

function Bildirim({ mesaj, sure, son, kapat }: BildirimOzellikleri) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the time runs from the first showing
  useEffect(() => {
    if (son?.aborted) {
      kapat()
      return
    }
    let sayac: ReturnType<typeof setTimeout> | undefined
    // Nobody reads it with the phone at their ear.
    const say = () => {
      clearTimeout(sayac)
      if (sure && !document.hidden) sayac = setTimeout(kapat, sure)
    }
    say()
    document.addEventListener('visibilitychange', say)
    son?.addEventListener('abort', kapat)
    return () => {
      clearTimeout(sayac)
      document.removeEventListener('visibilitychange', say)
      son?.removeEventListener('abort', kapat)
    }
  }, [])
  return <div className={son ? s.bildirim : 'yalniz-okuyucu'}>{mesaj}</div>
}
