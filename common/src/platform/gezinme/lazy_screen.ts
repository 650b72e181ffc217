import { type ComponentType, createElement, startTransition, useEffect, useState } from 'react'
import { loadCode } from './load_code.ts'
import { Busy } from './page_boundary.tsx'

/**
 * A screen whose code is fetched when it is first shown: `lazyScreen(async () => (await import('./x.tsx')).X)`.
 * Not `React.lazy`: that holds a finished screen back for up to 300 ms, and never tries again after a failure.
 */
export function lazyScreen<P extends object>(load: () => Promise<ComponentType<P>>): ComponentType<P> {
  let screen: ComponentType<P> | undefined
  // biome-ignore lint/correctness/noComponentHookFactories: called once per screen, beside the route table
  return function LazyScreen(props: P) {
    const [failure, setFailure] = useState<{ error: unknown }>()
    const [, redraw] = useState(screen !== undefined)
    useEffect(() => {
      // Another one may have fetched it since this one was drawn.
      if (screen) redraw(true)
      else
        loadCode(load).then(
          (loaded) => {
            screen = loaded
            // Drawn bit by bit, so that it never holds up a finger.
            startTransition(() => redraw(true))
          },
          (error) => setFailure({ error }),
        )
    }, [])
    if (failure) throw failure.error
    return screen ? createElement(screen, props) : createElement(Busy)
  }
}
