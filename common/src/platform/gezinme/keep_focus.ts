import { afterPaint } from '../after_paint.ts'

const controls = 'a, button, label, input, select, textarea, [tabindex="0"]'
const locks = ['disabled', 'inert', 'hidden']

/**
 * Without the focus, keys reach nothing and a screen reader has lost its place. What is locked for a while gets it
 * back afterwards. What goes away leaves it to what stands beside or around it and is no control: pressed once more, the
 * key does nothing. `before` had it when something came to lie over the box.
 */
export function keepFocus(box: HTMLElement, before?: HTMLElement | null): () => void {
  const ending = new AbortController()
  let forget = () => {}

  const left = ({ target, relatedTarget }: FocusEvent) => {
    forget()
    if (!relatedTarget) follow(target as HTMLElement, isLocked(target as HTMLElement))
  }

  const follow = (lost: HTMLElement, wasLocked: boolean) => {
    const around = surroundings(lost, box)
    const settle = () => {
      if (document.activeElement !== document.body) forget()
      else if (!lost.isConnected || lost.closest('[hidden]')) {
        forget()
        around.some(takesFocus)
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

/** Where an element stands: what comes after it, before it and around it, the nearest first. */
function surroundings(element: HTMLElement, box: HTMLElement): Element[] {
  const found: (Element | null)[] = []
  for (let part: Element | null = element; part && part !== box; part = part.parentElement)
    found.push(part.nextElementSibling, part.previousElementSibling, part.parentElement)
  // The bar of a page leads away from what has just come.
  return found.filter((part) => part !== null && !part.matches(`header, ${controls}`)) as Element[]
}

/** Whether it could take the focus. */
function takesFocus(element: Element): boolean {
  if (!(element instanceof HTMLElement) || !element.isConnected) return false
  if (!element.hasAttribute('tabindex')) element.tabIndex = -1
  element.focus({ preventScroll: true })
  return document.activeElement === element
}
