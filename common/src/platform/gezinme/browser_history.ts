import type { Router } from './router.ts'

const below = 'below'
const top = 'top'

/**
 * Makes the browser's back button mean the back key, and shows the location in the address bar. `back` is what
 * the key does; it says false when the app is to be left.
 *
 * A step back in the history cannot be refused. So the app stands on the upper of two entries; a step back
 * lands on the lower one and is undone at once. The upper entry is made on the first touch or key: browsers
 * skip entries that a page made without the user.
 */
export function bindHistory(router: Router, back = () => router.back()): () => void {
  const ending = new AbortController()
  const { signal } = ending
  let leaving = false

  const write = () => {
    const shown = location.pathname + location.search
    if (history.state !== below && shown !== router.location)
      history.replaceState(history.state, '', router.location)
  }
  const prepare = () => {
    if (history.state === top) return
    history.replaceState(below, '', router.location)
    history.pushState(top, '', router.location)
  }
  const leave = () => {
    leaving = history.state !== top
    if (!leaving) history.go(-2)
  }

  addEventListener('click', prepare, { signal, capture: true })
  addEventListener('keydown', prepare, { signal, capture: true })
  addEventListener(
    'popstate',
    async () => {
      if (history.state !== below) {
        write()
        if (leaving) leave()
        return
      }
      history.replaceState(below, '', router.location)
      history.forward()
      if (!(await back())) leave()
    },
    { signal },
  )
  const unsubscribe = router.subscribe(write)
  // Costly for the browser, and nobody reads the address while the first page is on its way.
  const first = requestIdleCallback(write, { timeout: 500 })
  return () => {
    cancelIdleCallback(first)
    ending.abort()
    unsubscribe()
  }
}
