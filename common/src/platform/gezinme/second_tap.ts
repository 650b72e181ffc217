/**
 * The two taps of a double one are up to this far apart, in ms. Whoever has seen what the first one brought, and
 * means it, needs longer than that.
 */
const soon = 500
/** A finger that means the same place finds it this well, in px. */
const near = 40

interface Tap {
  x: number
  y: number
  at: number
  hit: Hit
}

interface Hit {
  element: Element | null
  /** What a control shows: the element may stay while its meaning changes. */
  shows: string
}

/**
 * Keeps the second tap of a double one from what the user has not seen yet: a page or sheet that the first tap
 * opened, the next row that moved up, a switch that has just moved. It counts only for what the first one hit.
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

  const pressed = (event: PointerEvent) => {
    if (!event.isPrimary) return
    const { clientX: x, clientY: y, timeStamp: at } = event
    present = { x, y, at, hit: hit(event.target as Element) }
    least = event.pointerType === 'mouse' ? 2 : 1
    unseen =
      last !== undefined &&
      at - last.at < soon &&
      Math.hypot(x - last.x, y - last.y) < near &&
      !same(present.hit, last.hit) &&
      // Fast fingers go on to a neighbour: then what they hit first is still there.
      !same(hit(document.elementFromPoint(last.x, last.y)), last.hit)
  }
  const refuse = (event: MouseEvent) => {
    const refused = unseen && event.detail >= least
    if (refused) {
      event.preventDefault()
      event.stopPropagation()
    }
    if (event.type !== 'click' || event.detail === 0) return
    last = refused && last && present ? { ...last, at: present.at } : present
  }

  document.addEventListener('pointerdown', pressed, options)
  // It would give the focus to a field, and open the keyboard.
  document.addEventListener('mousedown', refuse, options)
  document.addEventListener('click', refuse, options)
  return () => ending.abort()
}

function hit(element: Element | null): Hit {
  const control = element?.closest('button, a, label, [role="button"], [role="menuitem"]')
  if (!control) return { element, shows: '' }
  const on = control.matches('[aria-pressed="true"], [aria-current], :has(:checked)')
  return { element: control, shows: `${on} ${control.textContent || control.ariaLabel}` }
}

function same(one: Hit, other: Hit): boolean {
  return one.element === other.element && one.shows === other.shows
}
