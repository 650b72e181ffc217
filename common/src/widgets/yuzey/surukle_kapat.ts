import { type PointerEvent, type RefObject, useEffect, useEffectEvent, useRef } from 'react'
import { hareketKapali } from '#common/theme/hareket.ts'
import { surukle } from '../temel/surukleme.ts'

/** Pixels a second. */
const savurma = 600
const kapanisSuresi = 140

/**
 * Lets a finger pull a sheet down: past a third of its height, or with a flick, it is asked to close.
 * `kapat` answers whether it did; else it comes back. A mouse takes it by the part marked `data-tutamac`, and
 * what has movements of its own is marked `data-suruklenmez`.
 */
export function useSurukleKapat(
  yuzey: RefObject<HTMLElement | null>,
  kilitli: boolean,
  kapat: () => Promise<boolean>,
) {
  const tutuldu = useRef(false)
  const cekilebilir = useEffectEvent(() => tutuldu.current && !kilitli)
  const kapatmayiDene = useEffectEvent(kapat)

  useEffect(() => {
    const oge = yuzey.current
    if (!oge) return
    let inis = 0
    const yerlestir = (kayma: string, sure: number) => {
      oge.style.transition = `translate ${sure}ms ease-out`
      oge.style.translate = kayma
    }
    return surukle(oge, {
      eksen: 'y',
      basla: (yon) => yon > 0 && cekilebilir(),
      tasi(fark) {
        inis += fark
        yerlestir(`0 ${Math.max(0, inis)}px`, 0)
      },
      async birak(hiz) {
        const kapansin = inis > oge.offsetHeight / 3 || hiz > savurma
        inis = 0
        if (kapansin) {
          yerlestir('0 100%', kapanisSuresi)
          if (!hareketKapali()) await new Promise((bitti) => setTimeout(bitti, kapanisSuresi))
          if (await kapatmayiDene()) return
        }
        yerlestir('', kapanisSuresi)
      },
    })
  }, [yuzey])

  return (olay: PointerEvent) => {
    const hedef = olay.target as Element
    tutuldu.current =
      olay.pointerType === 'mouse'
        ? hedef.closest('[data-tutamac]') !== null
        : hedef.closest('[data-suruklenmez]') === null
  }
}
