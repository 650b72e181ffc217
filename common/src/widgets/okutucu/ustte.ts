/**
 * Calls back once nothing lies over the element: at once, or when the page or dialog above it has gone.
 * Returns the way to stop waiting.
 */
export function ustteOlunca(eleman: Element, is: () => void): () => void {
  const bak = () => {
    if (eleman.closest('[inert]')) return
    gozlemci.disconnect()
    is()
  }
  const gozlemci = new MutationObserver(bak)
  gozlemci.observe(document.documentElement, { subtree: true, attributeFilter: ['inert'] })
  bak()
  return () => gozlemci.disconnect()
}
