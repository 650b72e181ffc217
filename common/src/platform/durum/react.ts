import {
  createContext,
  createElement,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react'
import { StateError } from '../hatalar.ts'
import type { Container } from './container.ts'
import { type Provider, provider } from './provider.ts'
import { Stage } from './stage.ts'

const ContainerContext = createContext<Container | undefined>(undefined)

/** Gives the container to everything below. */
export const ContainerScope = ContainerContext.Provider

export function useContainer(): Container {
  const container = useContext(ContainerContext)
  if (!container) throw new StateError('There is no container above this component.')
  return container
}

const StageContext = createContext<Stage | undefined>(undefined)

/** Tells everything below whether it is on show. */
export const StageScope = StageContext.Provider

/** A part of a page that may be hidden while the page is on show: as good as covered for what is in it. */
export function PartScope({ shown, children }: { shown: boolean; children: ReactNode }): ReactNode {
  const outer = useStage()
  const [part] = useState(() => new Stage(outer, shown))
  useLayoutEffect(() => {
    part.shown = shown
  }, [part, shown])
  return createElement(StageScope, { value: part }, children)
}

/** The part of the screen that a component is in, for who subscribes to a container by hand. */
export function useStage(): Stage | undefined {
  return useContext(StageContext)
}

/** The value, now and after every change. A covered page hears of the changes when it is uncovered. */
export function useWatch<T>(provider: Provider<T>): T {
  const container = useContainer()
  const stage = useStage()
  const latest = useRef(provider)
  latest.current = provider
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal keys mean the same value, whatever object describes it
  const subscribe = useCallback(
    (changed: () => void) => container.subscribe(latest.current, changed, stage),
    [container, stage, provider.key],
  )
  // React subscribes only after it has painted; until then the value would count as unwatched.
  useLayoutEffect(() => subscribe(() => {}), [subscribe])
  return useSyncExternalStore(subscribe, () => container.shownTo(stage, provider))
}

const nothing = provider(() => undefined)

/** Like `useWatch`, for a value that is not always needed. */
export function useWatchIf<T>(wanted: Provider<T> | undefined): T | undefined {
  return useWatch<T | undefined>(wanted ?? nothing)
}

/** Has a value asked for before there is room for it: it need not wait for what the page is drawn from. */
export function Ahead({ of }: { of: Provider<unknown> }): null {
  useWatch(of)
  return null
}

/** Calls back after every change, without drawing again. */
export function useListen<T>(
  provider: Provider<T>,
  changed: (next: T, previous: T | undefined) => void,
): void {
  const container = useContainer()
  const tell = useEffectEvent(changed)
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal keys mean the same value, whatever object describes it
  useEffect(
    () => container.listen(provider, (next, previous) => tell(next, previous)),
    [container, provider.key],
  )
}
