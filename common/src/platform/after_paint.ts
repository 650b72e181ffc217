/**
 * Runs once what is drawn now can be seen: by then the page is laid out, and measuring it or moving the focus costs
 * nothing. Returns how to call it off.
 */
export function afterPaint(run: () => void): () => void {
  let task: ReturnType<typeof setTimeout> | undefined
  const frame = requestAnimationFrame(() => {
    task = setTimeout(run)
  })
  return () => {
    cancelAnimationFrame(frame)
    clearTimeout(task)
  }
}
