import { afterPaint } from '../after_paint.ts'

/** The two taps of a double one are up to this far apart, in ms. It takes as long to see what is new. */
const soon = 500
/** Slow hands take up to this long. */
const slow = 1000
/** A finger that means the same place finds it this well, in px. */
const near = 40

interface Tap {
  x: number
  y: number
  at: number
  hit: Hit
  /** Counted among those that follow each other at one place. */
  nth: number
}

interface Hit {
  element: Element | null
  /** What a control shows: the element may stay while its meaning changes. */
  shows: string
  /** In the bar of a page, where controls lead on and back, and store nothing. */
  inBar: boolean
}

/**
 * Keeps the second tap of a double one from what the user has not seen yet: a page or sheet that the first tap
 * opened, the next row that moved up, a switch that has just moved. It counts only for what the first one hit.
 * The time runs from the moment when something else lay under the finger. It is longer where that looks the same, such
 * as the next row's own "delete" or the "save" of a sheet; but whoever taps on and on works down the list, and whoever
 * goes back page by page knows the way.
 * Keys are no taps. A control made for fast repetition has to keep its text (or its label, where it has none).
 */
export function guardSecondTap(): () => void {
  const ending = new AbortController()
  const options = { capture: true, signal: ending.signal }
  let last: Tap | undefined
  let present: Tap | undefined
  let unseen = false
  /** From which click of a row on: a mouse counts them itself, a finger does not. */
  let least = 1

  /** Since when something else lies where the last tap was. */
  let newSince: number | undefined
  let cancel = () => {}
  const observer = new MutationObserver(() => {
    cancel()
    cancel = afterPaint(() => {
      if (!last || isThere(last)) return
      newSince = performance.now()
      observer.disconnect()
    })
  })
  const stop = () => {
    cancel()
    observer.disconnect()
  }
  ending.signal.addEventListener('abort', stop)

  const pressed = (event: PointerEvent) => {
    if (!event.isPrimary) return
    const { clientX: x, clientY: y, timeStamp: at } = event
    const again = last !== undefined && Math.hypot(x - last.x, y - last.y) < near
    const nth = again && at - last!.at < slow ? last!.nth + 1 : 1
    present = { x, y, at, hit: hit(event.target as Element), nth }
    least = event.pointerType === 'mouse' ? 2 : 1
    unseen = again && isNew(present, last!)
  }
  const isNew = ({ at, hit, nth }: Tap, before: Tap) => {
    // Fast fingers go on to a neighbour: then what they hit first is still there.
    if (same(hit, before.hit) || isThere(before)) return false
    const time = nth === 2 && hit.shows === before.hit.shows && !hit.inBar ? slow : soon
    return at - Math.max(before.at, newSince ?? 0) < time
  }
  const refuse = (event: MouseEvent) => {
    const refused = unseen && event.detail >= least
    if (refused) {
      event.preventDefault()
      event.stopPropagation()
    }
    if (event.type !== 'click' || event.detail === 0 || !present) return
    if (refused && last) {
      last = { ...last, at: present.at, nth: present.nth }
      return
    }
    stop()
    last = present
    newSince = undefined
    observer.observe(document, { subtree: true, childList: true, characterData: true, attributes: true })
  }

  const scrolled = () => {
    stop()
    last = undefined
  }

  document.addEventListener('pointerdown', pressed, options)
  document.addEventListener('pointercancel', scrolled, options)
  // It would give the focus to a field, and open the keyboard.
  document.addEventListener('mousedown', refuse, options)
  document.addEventListener('click', refuse, options)
  return () => ending.abort()
}

function hit(element: Element | null): Hit {
  const control = element?.closest('button, a, label, [role="button"], [role="menuitem"]')
  const inBar = element?.closest('header') != null
  if (!control) return { element, shows: '', inBar }
  const on = control.matches('[aria-pressed="true"], [aria-current], :has(:checked)')
  return { element: control, shows: `${on} ${control.textContent || control.ariaLabel}`, inBar }
}

function same(one: Hit, other: Hit): boolean {
  return one.element === other.element && one.shows === other.shows
}

/** Whether a tap would hit the same thing again. */
function isThere(tap: Tap): boolean {
  return same(hit(document.elementFromPoint(tap.x, tap.y)), tap.hit)
}
