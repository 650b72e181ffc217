import { type RefObject, useEffect, useState } from 'react'
import type { Provider } from '#common/platform/durum/provider.ts'
import { useContainer } from '#common/platform/durum/react.ts'

const dinleyenler = new WeakMap<Element, (yakin: boolean) => void>()
let gozcu: IntersectionObserver | undefined

/** What came near or went away, in turn: one element for each task, so that no touch has to wait. */
const sira = new Map<Element, boolean>()

function siradaki(): void {
  const [ilk] = sira
  if (!ilk) return
  sira.delete(ilk[0])
  dinleyenler.get(ilk[0])?.(ilk[1])
  if (sira.size > 0) setTimeout(siradaki)
}

function gozle(oge: Element, degisti: (yakin: boolean) => void): () => void {
  gozcu ??= new IntersectionObserver(
    (girdiler) => {
      if (sira.size === 0) setTimeout(siradaki)
      for (const { target, isIntersecting } of girdiler) sira.set(target, isIntersecting)
    },
    // An older engine does not know this margin, and then goes by what is in sight.
    { scrollMargin: '50%' } as IntersectionObserverInit,
  )
  dinleyenler.set(oge, degisti)
  gozcu.observe(oge)
  return () => gozcu?.unobserve(oge)
}

/** Whether an element is on the screen or will soon be, and whether it ever was. */
export function useYakinlik(oge: RefObject<Element | null>): { yakin: boolean; goruldu: boolean } {
  const [durum, setDurum] = useState({ yakin: false, goruldu: false })
  useEffect(
    () => gozle(oge.current!, (yakin) => setDurum(({ goruldu }) => ({ yakin, goruldu: goruldu || yakin }))),
    [oge],
  )
  return durum
}

/** Watches a value while `izle` holds, and keeps the last one afterwards. */
export function useYakindaykenIzle<T>(provider: Provider<T>, izle: boolean): T | undefined {
  const container = useContainer()
  const [deger, setDeger] = useState<T>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal keys mean the same value
  useEffect(() => {
    if (!izle) return
    setDeger(container.read(provider))
    return container.listen(provider, setDeger)
  }, [container, provider.key, izle])
  return deger
}
