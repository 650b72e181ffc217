import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useMemo,
  useState,
} from 'react'
import { StateError } from '../hatalar.ts'
import type { Guard, Layer } from './layer.ts'
import type { Router } from './router.ts'
import type { Match } from './routes.ts'

export const RouterContext = createContext<Router | undefined>(undefined)
/** The page or overlay a component is in. None in the tab shell: what that asks for concerns the page on top. */
export const LayerContext = createContext<Layer | undefined>(undefined)

/**
 * Whoever waits for an answer may go on meanwhile. So a page that is not on show leads nowhere, whatever it is told
 * to: after an `await` nobody has to ask.
 */
export interface Navigation {
  /** The location of the page on top, at the time of asking. */
  readonly location: string
  /** False once the page or overlay of this component was left or covered by another page. */
  readonly shown: boolean
  /** Replaces what is there. This page has decided; the others that would go are asked first. Resolves when that is settled. */
  go(location: string, extra?: unknown): Promise<void>
  /** Opens a page on top. Resolves with its result, or with none when it went away otherwise. */
  push<R>(location: string, extra?: unknown): Promise<R | undefined>
  /** Closes the page or overlay of this component, without asking its guards. */
  pop(result?: unknown): void
  canPop(): boolean
  /** Closes the page; one that was opened by itself gives way to a location instead, and its result is lost. */
  popOrGo(location: string, result?: unknown): void
  /** Like the back key: the guards are asked first. False when there is nothing to go back to. */
  back(): Promise<boolean>
}

function useRouterItself(): Router {
  const router = useContext(RouterContext)
  if (!router) throw new StateError('There is no router above this component.')
  return router
}

/** Moves between pages. The object stays the same while the page does. */
export function useRouter(): Navigation {
  const router = useRouterItself()
  const own = useContext(LayerContext)
  return useMemo(() => {
    const shown = () => own?.shown ?? true
    const go = async (location: string, extra?: unknown) => {
      if (shown()) await router.go(location, extra, own)
    }
    return {
      get location() {
        return router.location
      },
      get shown() {
        return shown()
      },
      go,
      push: async (location, extra) => (shown() ? router.push(location, extra) : undefined),
      pop: (result) => router.pop(result, own),
      canPop: () => router.canPop(own),
      popOrGo: (location, result) => (router.canPop(own) ? router.pop(result, own) : void go(location)),
      back: () => router.back(own),
    }
  }, [router, own])
}

/** What the user chooses on a page. Whenever another location led here, its own choice, `initial`, counts again. */
export function useChoice<T>(initial: T, location: Match | undefined): [T, (chosen: T) => void] {
  const [choice, setChoice] = useState({ chosen: initial, location })
  if (choice.location !== location) setChoice({ chosen: initial, location })
  return [choice.chosen, (chosen) => setChoice({ chosen, location })]
}

export interface Overlays {
  /**
   * Opens something above the page, which is locked meanwhile. Resolves with what `close` was given, or with
   * nothing when the back key or a change of page closed it, or when by now something else lies over the page.
   * `modal: false` is for short notices: they lock nothing, the back key passes them by, and they need no page.
   */
  open<R>(
    render: (close: (result?: R) => void) => ReactNode,
    options?: { modal?: boolean },
  ): Promise<R | undefined>
}

export function useOverlays(): Overlays {
  const router = useRouterItself()
  const owner = useContext(LayerContext)
  return useMemo(
    () => ({
      async open(render, options) {
        // Whether it can be left, a page asks over its own sheets, too.
        const free = !owner || owner.asking || router.top === owner || options?.modal === false
        return free ? router.open(render, { ...options, owner }) : undefined
      },
    }),
    [router, owner],
  )
}

/** Where a reload leads instead of this page, or nothing. */
export function useAddress(address: string | undefined): void {
  const router = useRouterItself()
  const layer = useContext(LayerContext)
  useEffect(() => {
    if (layer && layer.address !== address) router.readdress(layer, address)
  }, [router, layer, address])
}

/**
 * Asked before the back key, Escape, `back()`, another page or the end of the app leaves the page or overlay of this
 * component. Its own `pop` and `go` do not ask.
 */
export function usePageGuard(guard: Guard): void {
  const layer = useContext(LayerContext)
  const ask = useEffectEvent(guard)
  useEffect(() => {
    const own: Guard = (away) => ask(away)
    layer?.guards.add(own)
    return () => {
      layer?.guards.delete(own)
    }
  }, [layer])
}
