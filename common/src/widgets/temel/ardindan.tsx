import { type ReactNode, startTransition, useEffect, useState } from 'react'
import { afterPaint } from '#common/platform/after_paint.ts'

/** Whether it is time for what the user does not look at first. It is then drawn bit by bit and never holds up a finger. */
export function useArdindan(): boolean {
  const [zamani, setZamani] = useState(false)
  useEffect(() => afterPaint(() => startTransition(() => setZamani(true))), [])
  return zamani
}

/** Draws its children right after what stands around them can be seen. */
export function Ardindan({ children }: { children: ReactNode }) {
  return useArdindan() && children
}
