import { afterPaint } from '../after_paint.ts'

/** Takes the focus without bringing up a keyboard. */
const controls = 'a[href], button, select, [type="checkbox"], [type="radio"], [tabindex="0"]'
const locks = ['disabled', 'inert', 'hidden']

/**
 * Without the focus, keys reach nothing and a screen reader has lost its place. What is locked for a while gets it
 * back afterwards. What goes away leaves it to the next control that does something else: a key that is pressed
 * twice acts once. `before` had it when something came to lie over the box.
 */
export function keepFocus(box: HTMLElement, before?: HTMLElement | null): () => void {
  const ending = new AbortController()
  let forget = () => {}

  const left = ({ target, relatedTarget }: FocusEvent) => {
    forget()
    if (!relatedTarget) follow(target as HTMLElement, isLocked(target as HTMLElement))
  }

  const follow = (lost: HTMLElement, wasLocked: boolean) => {
    const around = neighbours(lost, box)
    const settle = () => {
      if (document.activeElement !== document.body) forget()
      else if (!lost.isConnected || lost.closest('[hidden]')) {
        forget()
        const heir = around.find((next) => next.isConnected && !isLocked(next)) ?? box
        heir.focus({ preventScroll: true })
      } else if (!isLocked(lost)) {
        forget()
        // Else whoever had it has put it down.
        if (wasLocked) lost.focus({ preventScroll: true })
      }
    }
    let cancel = afterPaint(settle)
    const observer = new MutationObserver(() => {
      cancel()
      cancel = afterPaint(settle)
    })
    observer.observe(box, { subtree: true, childList: true, attributeFilter: locks })
    forget = () => {
      cancel()
      observer.disconnect()
    }
  }

  if (before?.isConnected) follow(before, true)
  box.addEventListener('focusout', left, { signal: ending.signal })
  return () => {
    ending.abort()
    forget()
  }
}

function isLocked(element: Element): boolean {
  return element.matches(':disabled') || element.closest('[inert], [hidden]') !== null
}

/**
 * The other controls, those that follow first, the nearest of each side before the others. Those in the page's bar lead
 * away from what has just come.
 */
function neighbours(element: HTMLElement, box: HTMLElement): HTMLElement[] {
  const all = [...box.querySelectorAll<HTMLElement>(controls)]
  const follows = (other: Element) =>
    (element.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING) !== 0
  const others = all.filter(
    (other) =>
      other !== element &&
      !other.closest('header') &&
      !(other.ariaLabel && other.ariaLabel === element.ariaLabel),
  )
  const after = others.filter(follows)
  return [...after, ...others.filter((other) => !follows(other)).reverse()]
}
