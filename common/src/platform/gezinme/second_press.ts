import { afterPaint } from '../after_paint.ts'
import { refuse } from './refuse.ts'

/** So long it takes to see what is new and to mean it, in ms. The two presses of slow hands are no further apart. */
const look = 1000
/** Where the second tap of a finger hits, seen from the first, in px. */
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
  /** What lies there. */
  control: Element | undefined
}

/**
 * One press, one deed, be it by finger, mouse or key. What has become something else since it was pressed, what was busy
 * meanwhile, and what has come to lie where the press was, waits until it can have been seen; it says so itself. What is
 * made for fast repetition has to keep its label.
 */
export function guardSecondPress(): () => void {
  const ending = new AbortController()
  const options = { capture: true, signal: ending.signal }
  let pressed: Element | undefined
  let pressedAt = 0
  /** What it did when it was pressed. */
  let meant: string | undefined
  let spots: Spot[] = []
  /** Since when it waits. */
  let waiting = new WeakMap<Element, number>()
  /** What says so. */
  const marked = new Set<Element>()

  const left = (control: Element, now: number) =>
    (waiting.get(control) ?? Number.NEGATIVE_INFINITY) + look - now
  const wait = (control: Element, since: number) => {
    if (control.matches('[data-harmless]')) return
    waiting.set(control, since)
    const widget = widgetOf(control)
    if (!widget.matches(controls) || widget.ariaDisabled) return
    marked.add(widget)
    widget.ariaDisabled = 'true'
    const end = () => {
      const ms = left(control, performance.now())
      if (ms > 0) setTimeout(end, ms)
      else unmark(widget)
    }
    end()
  }
  const unmark = (widget: Element) => {
    if (marked.delete(widget)) widget.ariaDisabled = null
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

  let cancel: (() => void) | undefined
  const observer = new MutationObserver(() => {
    // It may be busy for less than the page takes to be drawn.
    if (pressed && meaning(pressed) !== meant) meant = undefined
    cancel?.()
    cancel = afterPaint(() => {
      cancel = undefined
      compare(performance.now())
    })
  })

  const onPress = (event: MouseEvent) => {
    const { timeStamp: at, type } = event
    const target = event.target as Element
    const onBox = target.matches('input')
    // A label hands its press on to the box inside.
    if (!event.isTrusted || (onBox && at === pressedAt)) return
    const control = controlOf(target)
    // What moves without a change of the page has done so since the last press.
    compare(cancel ? at : pressedAt)
    if (left(control, at) > 0) refuse(event)
    else if (type === 'click') {
      pressed = control
      pressedAt = at
      // A box that a key has pressed is another one before its click is heard of.
      meant = onBox ? undefined : meaning(control)
      spots = event.detail > 0 ? spotsAround(event) : []
    }
  }
  /** Whoever scrolls, types or goes on with the keyboard has looked. */
  const moveOn = () => {
    pressed = undefined
    spots = []
    waiting = new WeakMap()
    marked.forEach(unmark)
  }
  const onKey = (event: KeyboardEvent) => {
    if (!/^(Enter| )$/.test(event.key)) moveOn()
    else if (event.repeat && !(event.target as Element).matches('textarea')) refuse(event)
  }

  observer.observe(document, { subtree: true, childList: true, characterData: true, attributes: true })
  ending.signal.addEventListener('abort', () => {
    cancel?.()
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

const controls = 'button, a, input, textarea, select, [role="button"], [role="menuitem"]'

function controlOf(element: Element): Element {
  return element.closest('label') ?? element.closest(controls) ?? element
}

/** The box inside a label. */
function widgetOf(control: Element): Element {
  return control.querySelector('input') ?? control
}

function spotsAround({ clientX, clientY }: MouseEvent): Spot[] {
  return around.map(([dx, dy]) => {
    const [x, y] = [clientX + dx, clientY + dy]
    return { x, y, control: lying(x, y) }
  })
}

/** What a press would hit. */
function lying(x: number, y: number): Element | undefined {
  const element = document.elementFromPoint(x, y)
  return element ? controlOf(element) : undefined
}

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
