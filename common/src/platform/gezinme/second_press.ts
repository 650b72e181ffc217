import { refuse } from './refuse.ts'

/** So long it takes to see what is new and to mean it, in ms. The two presses of slow hands are no further apart. */
const look = 1000
/** For whoever goes on at one place, such as down a list. */
const glance = 500
/** A finger that means the same place finds it this well, in px. */
const near = 40
/** There something else may come under it. */
const around = [
  [0, 0],
  [-24, 0],
  [24, 0],
  [0, -24],
  [0, 24],
] as const

interface Spot {
  x: number
  y: number
  /** What a press would hit. */
  control: Element | undefined
}

/**
 * One press, one deed, be it by finger, mouse or key. What has become something else since it was pressed or was busy
 * meanwhile, and what has come to lie where the press was, waits until it can have been seen, and says so. What is made
 * for fast repetition has to keep its label.
 */
export function guardSecondPress(): () => void {
  const ending = new AbortController()
  const options = { capture: true, signal: ending.signal }
  let pressed: Element | undefined
  let pressedAt = 0
  /** What it did then. */
  let meant: string | undefined
  /** Around the press; none where a key was pressed. */
  let spots: Spot[] = []
  /** What waits, since when. */
  const waiting = new Map<Element, number>()
  let pace = look

  const left = (control: Element, now: number) =>
    (waiting.get(control) ?? Number.NEGATIVE_INFINITY) + (control === pressed ? look : pace) - now
  const wait = (control: Element, since: number) => {
    if (control.matches('[data-harmless]')) return
    waiting.set(control, since)
    setDisabled(control, 'true')
    setTimeout(() => waiting.get(control) === since && setDisabled(control, null), left(control, since))
  }
  const compare = (now: number) => {
    for (const spot of spots) {
      const control = lying(spot.x, spot.y)
      // What was pressed may have moved on, and be followed.
      if (control && control !== spot.control && control !== pressed) wait(control, now)
      spot.control = control
    }
    if (!pressed) return
    const means = meaning(pressed)
    if (means !== meant) wait(pressed, now)
    meant = means
  }

  let frame: number | undefined
  const observer = new MutationObserver(() => {
    // It may be busy for less than the page takes to be drawn.
    if (pressed && meaning(pressed) !== meant) meant = undefined
    // Before it can be seen: whoever is as fast as a machine finds it waiting already.
    frame ??= requestAnimationFrame(() => {
      frame = undefined
      compare(performance.now())
    })
  })

  const onPress = (event: MouseEvent) => {
    const { timeStamp: at, detail, clientX, clientY } = event
    const target = event.target as Element
    const onBox = target.matches('input')
    // A label hands its press on to the box inside.
    if (!event.isTrusted || (onBox && at === pressedAt)) return
    const control = controlOf(target)
    // What moves without a change of the page has done so since the last press.
    compare(frame ? at : pressedAt)
    const [last] = spots
    const again = last !== undefined && Math.hypot(clientX - last.x, clientY - last.y) < near
    const unseen = (control === pressed || again) && left(control, at) > 0
    if (unseen) refuse(event)
    if (event.type !== 'click') return
    if (unseen) {
      pace = glance
      return
    }
    if (!again) pace = look
    moveOn()
    pressed = control
    pressedAt = at
    // A box that a key has pressed is another one before its click is heard of.
    meant = onBox ? undefined : meaning(control)
    if (detail > 0) spots = around.map(([dx, dy]) => spotAt(clientX + dx, clientY + dy))
  }
  /** Whoever scrolls, types or presses something else has looked. */
  const moveOn = () => {
    pressed = undefined
    spots = []
    for (const control of waiting.keys()) setDisabled(control, null)
    waiting.clear()
  }
  const onKey = (event: KeyboardEvent) => {
    if (!/^(Enter| )$/.test(event.key)) moveOn()
    else if (event.repeat && !(event.target as Element).matches('textarea')) refuse(event)
  }

  observer.observe(document, { subtree: true, childList: true, characterData: true, attributes: true })
  ending.signal.addEventListener('abort', () => {
    if (frame) cancelAnimationFrame(frame)
    observer.disconnect()
  })
  // It would give the focus to a field, and open the keyboard.
  document.addEventListener('mousedown', onPress, options)
  document.addEventListener('click', onPress, options)
  document.addEventListener('keydown', onKey, options)
  // A sheet slides to its place, a page scrolls to a fault.
  for (const type of ['animationend', 'transitionend', 'scroll'])
    document.addEventListener(type, () => compare(performance.now()), options)
  for (const type of ['pointercancel', 'wheel', 'beforeinput'])
    document.addEventListener(type, moveOn, options)
  return () => ending.abort()
}

const native = 'button, a, input, textarea, select'
const controls = `${native}, [role="button"], [role="menuitem"]`

function controlOf(element: Element): Element {
  return element.closest('label') ?? element.closest(controls) ?? element
}

/** The box inside a label. */
function widgetOf(control: Element): Element {
  return control.querySelector('input') ?? control
}

/** Tells a screen reader, and whatever else asks before it presses. */
function setDisabled(control: Element, disabled: 'true' | null): void {
  const widget = widgetOf(control)
  if (widget.matches(native)) widget.ariaDisabled = disabled
}

function lying(x: number, y: number): Element | undefined {
  const element = document.elementFromPoint(x, y)
  return element ? controlOf(element) : undefined
}

const spotAt = (x: number, y: number): Spot => ({ x, y, control: lying(x, y) })

/** What a control does: it may stay while this changes. */
function meaning(control: Element): string {
  const widget = widgetOf(control)
  if (!widget.matches(controls)) return ''
  const about = widget.getAttribute('aria-describedby')?.split(' ') ?? []
  return [
    widget.ariaLabel || control.textContent,
    ...about.map((id) => document.getElementById(id)?.textContent),
    control.matches('[aria-pressed="true"], [aria-current], :has(:checked)'),
    widget.matches(':disabled'),
  ].join('\n')
}
