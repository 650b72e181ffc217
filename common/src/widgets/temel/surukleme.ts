import { refuse } from '#common/platform/gezinme/refuse.ts'

interface Surukleme {
  eksen: 'x' | 'y'
  /** A mouse marks text there instead. */
  yalnizParmak?: boolean
  /** Asked while the finger chooses this axis: false leaves the movement to others. */
  basla?: (yon: 1 | -1) => boolean
  /** The movement since the last call, in pixels. */
  tasi: (fark: number) => void
  /** The finger was lifted, at this speed in pixels per second, or taken away by the system. */
  birak: (hiz: number) => void
}

/** So far a finger may tremble before it drags. */
const esik = 10
/** Only the last moments before the release count for the speed. */
const hizSuresi = 100

/**
 * Lets an element be dragged along one axis. Its `touch-action` must leave that axis to us. Movements along
 * the other axis stay with the browser, and a drag never ends in a click. Where several elements could be dragged,
 * the innermost is. Returns the end of it.
 */
export function surukle(
  element: HTMLElement,
  { eksen, yalnizParmak, basla, tasi, birak }: Surukleme,
): () => void {
  let parmak: number | undefined
  let suruyor = false
  let bizim = false
  let ilk = { x: 0, y: 0 }
  let son = 0
  let izler: { an: number; yer: number }[] = []

  const bas = (olay: PointerEvent) => {
    if (!olay.isPrimary || olay.button !== 0 || (yalnizParmak && olay.pointerType === 'mouse')) return
    parmak = olay.pointerId
    suruyor = false
    ilk = { x: olay.clientX, y: olay.clientY }
  }

  const oyna = (olay: PointerEvent) => {
    if (olay.pointerId !== parmak) return
    const yer = eksen === 'x' ? olay.clientX : olay.clientY
    if (!suruyor) {
      const dx = olay.clientX - ilk.x
      const dy = olay.clientY - ilk.y
      const [boyunca, enine] = eksen === 'x' ? [dx, dy] : [dy, dx]
      const olabilir =
        3 * Math.abs(boyunca) > Math.abs(enine) &&
        !kaydirilir(olay.target as Element, element, eksen) &&
        basla?.(boyunca > 0 ? 1 : -1) !== false
      bizim = olabilir && Math.abs(boyunca) > Math.abs(enine)
      // Before it drags: a phone asks only during the first 8 px, and a thumb moves in an arc.
      sahiplen(olabilir)
      if (Math.max(Math.abs(dx), Math.abs(dy)) < esik) return
      if (!bizim) {
        sahiplen(false)
        parmak = undefined
        return
      }
      suruyor = true
      son = (eksen === 'x' ? ilk.x : ilk.y) + Math.sign(boyunca) * esik
      izler = []
      element.setPointerCapture(olay.pointerId)
    }
    olay.stopPropagation()
    izler = [...izler.filter(({ an }) => olay.timeStamp - an < hizSuresi), { an: olay.timeStamp, yer }]
    if (yer !== son) tasi(yer - son)
    son = yer
  }

  const bitir = (olay: PointerEvent) => {
    if (olay.pointerId !== parmak) return
    parmak = undefined
    sahiplen(false)
    if (!suruyor) return
    suruyor = false
    if (olay.type === 'pointerup') tiklamayiYut()
    const eski = izler.find(({ an }) => olay.timeStamp - an < hizSuresi)
    const sure = eski ? olay.timeStamp - eski.an : 0
    birak(eski && sure > 0 && olay.type === 'pointerup' ? ((son - eski.yer) / sure) * 1000 : 0)
  }

  const dinle = new AbortController()
  const { signal } = dinle
  element.addEventListener('pointerdown', bas, { signal })
  element.addEventListener('pointermove', oyna, { signal })
  element.addEventListener('pointerup', bitir, { signal })
  element.addEventListener('pointercancel', bitir, { signal })
  // Else the browser takes a flick for its own, and swallows the taps of the next second as if they were to stop it. Two
  // fingers enlarge the page.
  const tut = (olay: TouchEvent) => {
    if (bizim && olay.cancelable && olay.touches.length === 1) olay.preventDefault()
  }
  const sahiplen = (olabilir: boolean) => {
    if (olabilir) element.addEventListener('touchmove', tut, { signal, passive: false })
    else element.removeEventListener('touchmove', tut)
  }
  // Has the browser ask from the start, which even the quickest flick needs. What scrolls by itself would have to wait for
  // the answer.
  if (!yalnizParmak) element.addEventListener('touchmove', () => {}, { signal, passive: false })
  return () => dinle.abort()
}

/** Whether the browser scrolls what is under the finger, inside the element: that goes first. */
function kaydirilir(hedef: Element, element: Element, eksen: 'x' | 'y'): boolean {
  for (let oge: Element | null = hedef; oge && oge !== element; oge = oge.parentElement) {
    if (eksen === 'y' && oge.scrollTop > 0) return true
    if (eksen === 'x' && oge.scrollWidth > oge.clientWidth && getComputedStyle(oge).overflowX === 'auto')
      return true
  }
  return false
}

/** The click that a mouse sends after a drag comes at once, or not at all. */
function tiklamayiYut(): void {
  addEventListener('click', refuse, { capture: true, once: true })
  setTimeout(() => removeEventListener('click', refuse, { capture: true }))
}
