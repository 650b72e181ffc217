import { StateError } from '../hatalar.ts'
import type { AsyncValue } from './async_value.ts'
import { valueKey } from './value_key.ts'

interface Options {
  /** Drop the value when nobody watches it any more. Without this it lives for the whole run. */
  autoDispose?: boolean
  /** With each value of this an epoch begins: what was fetched for another one is not shown until there is an answer. */
  epoch?: boolean
}

/** What a build may do with the container. Each build has a `Ref` of its own. */
export interface Ref {
  /** Names the value that is built, as its provider's `key` does. */
  readonly key: string
  /** False as soon as this build was replaced or dropped: ask after every `await`. */
  readonly mounted: boolean
  /** Whether this build still waits for its answer. */
  readonly pending: boolean
  /** Reads a value and builds again when it changes. */
  watch<T>(provider: Provider<T>): T
  /** Reads a value once. */
  read<T>(provider: Provider<T>): T
  /** Calls back after every change, for as long as this build lasts. */
  listen<T>(provider: Provider<T>, changed: (next: T, previous: T | undefined) => void): void
  /** Has the value built again: at once where it is watched, else on the next read. */
  invalidate(provider: Provider<unknown>): void
  /** `quiet`: an asynchronous value stays as it is, not even loading, until there is another answer. */
  invalidateSelf(options?: { quiet?: boolean }): void
  onDispose(action: () => void): void
  /** Drops what an asynchronous provider holds, and asks anew unless this build still waits: it must not be seen any more. */
  forget(): void
  /** Keeps the value although nobody watches it, until the returned release is called. */
  keepAlive(): () => void
}

/** How the container builds a value: `plain` at once, `async` as an `AsyncValue`, `notifier` by an object that keeps its state. */
export type Recipe<T> =
  | { kind: 'plain'; build: (ref: Ref) => T }
  | { kind: 'async'; build: (ref: Ref) => unknown }
  | { kind: 'notifier' | 'asyncNotifier'; create: () => unknown }

export interface Override {
  readonly target: string
  readonly recipe: Recipe<unknown>
}

/** An object that keeps the state of a provider: a `Notifier` or an `AsyncNotifier`. */
interface Holder<S, B = S> {
  readonly state: S
  build(): B
  attach(ref: Ref, container: never): void
}

/** The description of a value. The value itself lives in a container. */
export class Provider<T> {
  readonly recipe: Recipe<T>
  readonly options: Options
  /** Equal keys mean the same value in a container. */
  readonly key: string
  /** For error messages. While developing, the constant that holds the provider tells its own. */
  readonly name: string

  constructor(recipe: Recipe<T>, options: Options = {}, key = newKey(), name = 'A provider') {
    this.recipe = recipe
    this.options = options
    this.key = key
    this.name = name
  }

  overrideWith(build: (ref: Ref) => T): Override {
    return { target: this.key, recipe: { kind: 'plain', build } }
  }

  overrideWithValue(value: T): Override {
    return this.overrideWith(() => value)
  }
}

export class AsyncProvider<T> extends Provider<AsyncValue<T>> {
  /** The promise of the present build's answer. Watching it builds again when a new answer is asked for. */
  get future(): Provider<Promise<T>> {
    return new Provider<Promise<T>>(
      { kind: 'plain', build: (ref) => (ref as InternalRef).futureOf(this) },
      this.options,
      `${this.key}.future`,
    )
  }
}

export class NotifierProvider<N extends Holder<S>, S> extends Provider<S> {
  /** The object that holds the state and its operations. */
  get notifier(): Provider<N> {
    return notifierOf<N>(this)
  }
}

export class AsyncNotifierProvider<
  N extends Holder<AsyncValue<T>, T | Promise<T>>,
  T,
> extends AsyncProvider<T> {
  get notifier(): Provider<N> {
    return notifierOf<N>(this)
  }
}

/** What the container's own helpers may ask of a `Ref` beyond its public face. */
export interface InternalRef extends Ref {
  futureOf<T>(provider: AsyncProvider<T>): Promise<T>
  notifierOf(provider: Provider<unknown>): unknown
}

function notifierOf<N>(provider: Provider<unknown>): Provider<N> {
  return new Provider<N>(
    { kind: 'plain', build: (ref) => (ref as InternalRef).notifierOf(provider) as N },
    provider.options,
    `${provider.key}.notifier`,
  )
}

let lastKey = 0
function newKey(): string {
  lastKey += 1
  return `p${lastKey}`
}

export function provider<T>(build: (ref: Ref) => T, options?: Options): Provider<T> {
  return new Provider({ kind: 'plain', build }, options)
}

/** A value that arrives later. A build that fails, or gives a rejected promise, leaves an error; nothing is retried. */
export function asyncProvider<T>(build: (ref: Ref) => T | Promise<T>, options?: Options): AsyncProvider<T> {
  return new AsyncProvider<T>({ kind: 'async', build }, options)
}

type StateOf<N> = N extends Holder<infer S> ? S : never
type DataOf<N> = N extends Holder<AsyncValue<infer T>, unknown> ? T : never

export function notifierProvider<N extends Holder<StateOf<N>>>(
  create: () => N,
  options?: Options,
): NotifierProvider<N, StateOf<N>> {
  return new NotifierProvider({ kind: 'notifier', create }, options)
}

export function asyncNotifierProvider<
  N extends Holder<AsyncValue<DataOf<N>>, DataOf<N> | Promise<DataOf<N>>>,
>(create: () => N, options?: Options): AsyncNotifierProvider<N, DataOf<N>> {
  return new AsyncNotifierProvider({ kind: 'asyncNotifier', create }, options)
}

/** A value that the application must supply when it makes the container. */
export function extensionPoint<T>(message: string): Provider<T> {
  return provider<T>(() => {
    throw new StateError(message)
  })
}

/** One provider per argument. Equal arguments, compared by value, mean the same provider. */
export function family<A, P extends Provider<unknown>>(make: (argument: A) => P): (argument: A) => P {
  const id = newKey()
  const member = (argument: A): P => {
    const made = make(argument)
    const Kind = made.constructor as new (...args: ConstructorParameters<typeof Provider<unknown>>) => P
    return new Kind(made.recipe, made.options, `${id}(${valueKey(argument)})`, member.name)
  }
  return member
}
