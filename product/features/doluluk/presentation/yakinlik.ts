import { type RefObject, startTransition, useContext, useEffect, useState } from 'react'
import type { AsyncProvider } from '#common/platform/durum/provider.ts'
import { useContainer, useStage } from '#common/platform/durum/react.ts'
import { KaydiriciBaglami } from '#common/widgets/liste/kaydirici.tsx'
import { sirayla } from './sirayla.ts'

const gozlenenler = new WeakMap<Element, (yakin: boolean) => void>()
let sonGozcu: IntersectionObserver | undefined

const ortayaUzaklik = ({ boundingClientRect: { top, bottom } }: IntersectionObserverEntry) =>
  Math.abs(top + bottom - innerHeight)

function gozle(root: Element | null, oge: Element, degisti: (yakin: boolean) => void): () => void {
  if (sonGozcu?.root !== root)
    sonGozcu = new IntersectionObserver(
      (girdiler) => {
        // What is in sight asks before what is drawn ahead.
        girdiler.sort((a, b) => ortayaUzaklik(a) - ortayaUzaklik(b))
        for (const { target, isIntersecting } of girdiler) gozlenenler.get(target)?.(isIntersecting)
      },
      // Seen from the window, the body would cut the margin off.
      { root, rootMargin: '50%' },
    )
  const gozcu = sonGozcu
  let yakin = false
  const bildir = () => degisti(yakin)
  gozlenenler.set(oge, (yeni) => {
    if (yeni === yakin) return
    yakin = yeni
    sirayla(bildir)
  })
  gozcu.observe(oge)
  return () => gozcu.unobserve(oge)
}

/** Whether an element is on the screen or will soon be, and whether it ever was. */
export function useYakinlik(oge: RefObject<Element | null>): { yakin: boolean; goruldu: boolean } {
  const alan = useContext(KaydiriciBaglami)
  const [durum, setDurum] = useState({ yakin: false, goruldu: false })
  useEffect(
    () =>
      gozle(alan.current, oge.current!, (yakin) =>
        setDurum(({ goruldu }) => ({ yakin, goruldu: goruldu || yakin })),
      ),
    [alan, oge],
  )
  return durum
}

/** Watches a value while `izle` holds, and keeps what it last was; none after a failure. */
export function useYakindaykenIzle<T>(provider: AsyncProvider<T>, izle: boolean): T | undefined {
  const container = useContainer()
  const stage = useStage()
  const [deger, setDeger] = useState<T>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal keys mean the same value
  useEffect(() => {
    if (!izle) return
    const al = () => {
      const { hasValue, value, hasError } = container.read(provider)
      if (!hasValue && !hasError) return
      // Many answers come at once; a touch goes before drawing them.
      startTransition(() => setDeger(() => (hasError ? undefined : value)))
    }
    al()
    return container.subscribe(provider, al, stage)
  }, [container, stage, provider.key, izle])
  return deger
}
