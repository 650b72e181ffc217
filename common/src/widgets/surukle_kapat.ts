/*
 * Turns pointer events on a sheet into a downward drag that may close it. A press only notes the
 * start; the drag begins once the finger has clearly moved down, and the sheet then follows it. On
 * release, distance and last speed decide between sliding out and coming back. The ref `surukleme`
 * carries the gesture from one handler to the next and is empty between gestures.
 */
import { type PointerEvent, type RefObject, useRef } from 'react'
import { hareketKapali } from '#common/theme/hareket.ts'

const eksenEsigi = 8
const savurmaHizi = 0.6
const kapanisSuresi = 140

interface Surukleme {
  parmak: number
  x: number
  y: number
  /** Pixels a millisecond, downwards. */
  hiz: number
  sonY: number
  sonAn: number
  basladi: boolean
}

/**
 * Pulls a sheet down with the finger: past a third of its height, or with a flick, it asks to be closed.
 * `kapat` answers whether it was; else the sheet comes back.
 */
export function useSurukleKapat(yuzey: RefObject<HTMLElement | null>, kapat: () => Promise<boolean>) {
  const surukleme = useRef<Surukleme>(undefined)

  // An empty `kayma` removes the inline shift, which puts the sheet back in its place. Without a
  // duration it moves at once, as it must under a finger.
  const tasi = (kayma: string, sure = 0) => {
    const oge = yuzey.current
    if (!oge) return
    oge.style.transition = sure ? `translate ${sure}ms ease-out` : 'none'
    oge.style.translate = kayma
  }

  const birak = async (kapanmali: boolean) => {
    if (!kapanmali) {
      tasi('', kapanisSuresi)
      return
    }
    tasi('0 100%', kapanisSuresi)
    // Lets the slide finish before `kapat` runs; with motion turned off there is nothing to wait
    // for.
    if (!hareketKapali()) await new Promise((bitti) => setTimeout(bitti, kapanisSuresi))
    if (!(await kapat())) tasi('', kapanisSuresi)
  }

  return {
    onPointerDown(olay: PointerEvent) {
      const hedef = olay.target as Element
      const tutamak = olay.pointerType !== 'mouse' || hedef.closest('[data-tutamac]')
      if (!olay.isPrimary || olay.button !== 0 || !tutamak) return
      if (hedef.closest('input, textarea, select, [data-suruklenmez]')) return
      const { clientX: x, clientY: y, pointerId: parmak, timeStamp: sonAn } = olay
      surukleme.current = { parmak, x, y, hiz: 0, sonY: y, sonAn, basladi: false }
    },

    onPointerMove(olay: PointerEvent) {
      const s = surukleme.current
      if (!s || s.parmak !== olay.pointerId) return
      const inis = olay.clientY - s.y
      if (!s.basladi) {
        const yana = Math.abs(olay.clientX - s.x)
        if (Math.max(yana, Math.abs(inis)) < eksenEsigi) return
        // `inis` is negative on the way up, so an upward move ends the gesture just as a sideways
        // one does.
        if (yana > inis) {
          surukleme.current = undefined
          return
        }
        s.basladi = true
        // From here on no button below the finger takes the release for a tap.
        yuzey.current?.setPointerCapture(s.parmak)
      }
      const gecen = olay.timeStamp - s.sonAn
      // Two events can carry the same time; the earlier speed then stays, instead of a division by
      // zero.
      if (gecen > 0) s.hiz = (olay.clientY - s.sonY) / gecen
      s.sonY = olay.clientY
      s.sonAn = olay.timeStamp
      tasi(`0 ${Math.max(0, inis)}px`)
    },

    onPointerUp(olay: PointerEvent) {
      const s = surukleme.current
      surukleme.current = undefined
      if (!s?.basladi || s.parmak !== olay.pointerId) return
      // A finger that rested over 100 ms before letting go is no flick, whatever speed was
      // measured last.
      const durdu = olay.timeStamp - s.sonAn > 100
      const inis = olay.clientY - s.y
      const yukseklik = yuzey.current?.offsetHeight ?? 0
      // A sheet 600 high closes after more than 200 pixels, or sooner at over 0.6 pixels a
      // millisecond.
      void birak(inis > yukseklik / 3 || (!durdu && s.hiz > savurmaHizi))
    },

    onPointerCancel() {
      if (surukleme.current?.basladi) void birak(false)
      surukleme.current = undefined
    },
  }
}
