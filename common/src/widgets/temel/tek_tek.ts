import { useRef } from 'react'

/** The action, deaf to further calls until it has ended: whoever waits for a slow answer taps again. */
export function useTekTek<A extends unknown[]>(
  islem: (...girdi: A) => Promise<void>,
): (...girdi: A) => Promise<void> {
  const suruyor = useRef(false)
  return async (...girdi) => {
    if (suruyor.current) return
    suruyor.current = true
    try {
      await islem(...girdi)
    } finally {
      suruyor.current = false
    }
  }
}
