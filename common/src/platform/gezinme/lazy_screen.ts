import { type ComponentType, createContext, createElement, use } from 'react'

/** A new object for every try to show a page: what failed to load in an earlier one is fetched again. */
export const Attempt = createContext<object>({})

/**
 * A screen whose code is fetched when it is first shown: `lazyScreen(async () => (await import('./x.tsx')).X)`.
 */
export function lazyScreen<P extends object>(load: () => Promise<ComponentType<P>>): ComponentType<P> {
  let screen: ComponentType<P> | undefined
  let last: { attempt: object; loading: Promise<ComponentType<P>> } | undefined
  const start = async () => {
    screen = await load()
    return screen
  }
  // biome-ignore lint/correctness/noComponentHookFactories: called once per screen, beside the route table
  return function LazyScreen(props: P) {
    const attempt = use(Attempt)
    if (screen) return createElement(screen, props)
    if (last?.attempt !== attempt) last = { attempt, loading: start() }
    return createElement(use(last.loading), props)
  }
}
