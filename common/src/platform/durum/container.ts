import { StateError } from '../hatalar.ts'
import { AsyncValue } from './async_value.ts'
import type { AsyncNotifier, Notifier } from './notifier.ts'
import type { AsyncProvider, InternalRef, Override, Provider, Recipe } from './provider.ts'

type Outcome = { value: unknown } | { error: unknown }

/**
 * Holds the values of providers.
 *
 * A change only marks what depends on it; whoever is read or watched then asks its inputs, in order,
 * whether they really changed, and builds at most once. Direct listeners hear of a set state at once,
 * all others at the end of the present task.
 */
export class Container {
  readonly #elements = new Map<string, Element>()
  readonly #overrides: Map<string, Override>
  readonly #changed = new Set<Element>()
  readonly #unused = new Set<Element>()
  #sweep: ReturnType<typeof setTimeout> | undefined

  constructor({ overrides = [] }: { overrides?: Override[] } = {}) {
    this.#overrides = new Map(overrides.map((override) => [override.target, override]))
  }

  read<T>(provider: Provider<T>): T {
    const element = this.element(provider)
    this.checkUse(element)
    return element.read() as T
  }

  /** Watches a value without reading it. Returns the end of it. */
  subscribe(provider: Provider<unknown>, changed: () => void): () => void {
    const element = this.element(provider)
    const listener = { changed, seen: element.version }
    element.listeners.add(listener)
    return () => {
      element.listeners.delete(listener)
      this.checkUse(element)
    }
  }

  listen<T>(provider: Provider<T>, changed: (next: T, previous: T | undefined) => void): () => void {
    let previous = this.read(provider)
    return this.subscribe(provider, () => {
      const before = previous
      previous = this.read(provider)
      changed(previous, before)
    })
  }

  invalidate(provider: Provider<unknown>): void {
    this.#elements.get(provider.key)?.invalidate()
  }

  refresh<T>(provider: AsyncProvider<T>): Promise<T>
  refresh<T>(provider: Provider<T>): T
  refresh(provider: Provider<unknown>): unknown {
    this.invalidate(provider)
    return 'future' in provider ? this.read((provider as AsyncProvider<unknown>).future) : this.read(provider)
  }

  /** Drops everything. */
  dispose(): void {
    clearTimeout(this.#sweep)
    for (const element of [...this.#elements.values()]) element.dispose()
    this.#elements.clear()
  }

  /** @internal */
  element(provider: Provider<unknown>): Element {
    let element = this.#elements.get(provider.key)
    if (!element) {
      element = new Element(this, provider.key, this.#recipe(provider), provider.options.autoDispose ?? false)
      this.#elements.set(provider.key, element)
    }
    return element
  }

  #recipe(provider: Provider<unknown>): Recipe<unknown> {
    const own = this.#overrides.get(provider.key)
    if (own) return own.recipeFor(undefined)
    const member = provider.member
    return (member && this.#overrides.get(member.family)?.recipeFor(member.argument)) ?? provider.recipe
  }

  /** @internal Has the listeners told at the end of the present task. */
  schedule(element: Element): void {
    if (this.#changed.size === 0) queueMicrotask(() => this.#flush())
    this.#changed.add(element)
  }

  #flush(): void {
    const changed = [...this.#changed]
    this.#changed.clear()
    for (const element of changed) element.tellListeners()
  }

  /** @internal Unwatched means unwatched at the end of the event-loop turn, so that a screen may re-mount. */
  checkUse(element: Element): void {
    if (!element.droppable) return
    this.#unused.add(element)
    this.#sweep ??= setTimeout(() => {
      this.#sweep = undefined
      // Dropping one may leave its inputs unused: they join the set while it is walked.
      for (const candidate of this.#unused) {
        this.#unused.delete(candidate)
        if (candidate.droppable) candidate.dispose()
      }
    }, 0)
  }

  /** @internal */
  forget(element: Element): void {
    if (this.#elements.get(element.key) === element) this.#elements.delete(element.key)
  }
}

interface Listener {
  changed: () => void
  seen: number
}

/** One value of a container: its inputs, its watchers and its present build. */
class Element {
  /** Rises with every change of the value. */
  version = 0
  readonly listeners = new Set<Listener>()
  readonly #dependents = new Set<Element>()
  /** What the present build has read, with the version it saw. */
  #inputs = new Map<Element, number>()
  #outcome: Outcome | undefined
  #mark: 'clean' | 'check' | 'dirty' = 'dirty'
  #invalidated = false
  #building = false
  #disposed = false
  #build: Build | undefined
  #future: Promise<unknown> | undefined
  #notifier: Notifier<unknown> | AsyncNotifier<unknown> | undefined

  constructor(
    readonly container: Container,
    readonly key: string,
    readonly recipe: Recipe<unknown>,
    readonly autoDispose: boolean,
  ) {}

  get droppable(): boolean {
    return (
      this.autoDispose &&
      !this.#disposed &&
      this.listeners.size === 0 &&
      this.#dependents.size === 0 &&
      !this.#build?.held
    )
  }

  read(): unknown {
    this.#update()
    const outcome = this.#outcome as Outcome
    if ('error' in outcome) throw outcome.error
    return outcome.value
  }

  future(): Promise<unknown> {
    this.#update()
    return this.#future as Promise<unknown>
  }

  notifier(): unknown {
    this.#update()
    return this.#notifier
  }

  invalidate(): void {
    this.#mark = 'dirty'
    this.#invalidated = true
    this.#markDependents()
    if (this.listeners.size > 0) this.container.schedule(this)
  }

  /** Whether `build` still stands: it neither was replaced nor is bound to be. */
  stands(build: Build): boolean {
    if (this.#disposed || build !== this.#build) return false
    if (!this.#building) this.#checkInputs()
    return this.#mark !== 'dirty'
  }

  publish(outcome: Outcome, set = false): void {
    const before = this.#outcome
    this.#outcome = outcome
    if (before && 'value' in before && 'value' in outcome && Object.is(before.value, outcome.value)) return
    this.version += 1
    this.#markDependents()
    if (set) this.tellListeners()
    else if (this.listeners.size > 0) this.container.schedule(this)
  }

  tellListeners(): void {
    if (this.listeners.size === 0 || this.#disposed) return
    this.#update()
    for (const listener of [...this.listeners]) {
      if (listener.seen === this.version || !this.listeners.has(listener)) continue
      listener.seen = this.version
      listener.changed()
    }
  }

  dispose(): void {
    if (this.#disposed) return
    this.#disposed = true
    this.container.forget(this)
    this.#build?.end()
    this.#release(this.#inputs)
  }

  addInput(input: Element): void {
    input.#dependents.add(this)
    if (!this.#inputs.has(input)) this.#inputs.set(input, input.version)
  }

  #markDependents(): void {
    for (const dependent of this.#dependents) {
      if (dependent.#mark !== 'clean') continue
      dependent.#mark = 'check'
      if (dependent.listeners.size > 0) this.container.schedule(dependent)
      dependent.#markDependents()
    }
  }

  #checkInputs(): void {
    if (this.#mark !== 'check') return
    for (const [input, seen] of this.#inputs) {
      input.#update()
      if (input.version !== seen) {
        this.#mark = 'dirty'
        return
      }
    }
    this.#mark = 'clean'
  }

  #update(): void {
    if (this.#building) {
      if (this.#outcome) return
      throw new StateError('A provider needs its own value to be built.')
    }
    this.#checkInputs()
    if (this.#mark === 'dirty') this.#rebuild()
  }

  #rebuild(): void {
    const reload = !this.#invalidated
    this.#build?.end()
    const previous = this.#inputs
    this.#inputs = new Map()
    const build = new Build(this)
    this.#build = build
    this.#invalidated = false
    this.#building = true
    this.#mark = 'clean'
    let settled: Promise<unknown> | undefined
    try {
      if (this.recipe.kind === 'plain') this.publish({ value: this.recipe.build(build) })
      else if (this.recipe.kind === 'notifier') this.publish({ value: this.#attached(build).build() })
      else settled = this.#start(build, reload)
    } catch (error) {
      this.publish({ error })
    } finally {
      this.#building = false
    }
    // An asynchronous build may ask for its inputs after an `await`: until then they must not be dropped.
    if (settled) settled.finally(() => this.#release(previous))
    else this.#release(previous)
  }

  #attached(build: Build): Notifier<unknown> | AsyncNotifier<unknown> {
    if (!('create' in this.recipe)) throw new StateError('Not a notifier.')
    this.#notifier ??= this.recipe.create() as Notifier<unknown>
    this.#notifier.attach(build, {
      read: () => this.read() as never,
      write: (next) => {
        if (this.#disposed) return
        if (next instanceof AsyncValue && !next.loading) this.#future = settledFuture(next)
        this.publish({ value: next }, !this.#building)
      },
    })
    return this.#notifier
  }

  /** Starts an asynchronous build. Returns what settles with it, or nothing when the answer is there already. */
  #start(build: Build, reload: boolean): Promise<unknown> | undefined {
    const outcome = this.#outcome
    const before = outcome && 'value' in outcome ? (outcome.value as AsyncValue<unknown>) : undefined
    this.#outcome ??= { value: AsyncValue.loading() }
    let answer: unknown
    try {
      answer = this.recipe.kind === 'async' ? this.recipe.build(build) : this.#attached(build).build()
    } catch (error) {
      answer = Promise.reject(error)
    }
    if (!(answer instanceof Promise)) {
      this.#future = Promise.resolve(answer)
      this.publish({ value: AsyncValue.data(answer) })
      return undefined
    }
    this.#future = answer
    this.publish({ value: before?.toLoading(reload) ?? AsyncValue.loading() })
    const settle = (next: () => AsyncValue<unknown>) => {
      if (this.stands(build)) this.publish({ value: next() }, true)
    }
    return answer.then(
      (value) => settle(() => AsyncValue.data(value)),
      (error) => settle(() => AsyncValue.error(error, this.read() as AsyncValue<unknown>)),
    )
  }

  #release(inputs: Map<Element, number>): void {
    for (const input of inputs.keys()) {
      if (!this.#disposed && this.#inputs.has(input)) continue
      input.#dependents.delete(this)
      this.container.checkUse(input)
    }
  }
}

function settledFuture(value: AsyncValue<unknown>): Promise<unknown> {
  if (!value.hasError) return Promise.resolve(value.value)
  const failed = Promise.reject(value.error)
  failed.catch(() => {})
  return failed
}

/** The `Ref` of one build. */
class Build implements InternalRef {
  readonly #element: Element
  readonly #endings: (() => void)[] = []
  readonly #holds = new Set<symbol>()
  #ended = false

  constructor(element: Element) {
    this.#element = element
  }

  get held(): boolean {
    return this.#holds.size > 0
  }

  get mounted(): boolean {
    return !this.#ended && this.#element.stands(this)
  }

  watch<T>(provider: Provider<T>): T {
    return this.#input(provider).read() as T
  }

  read<T>(provider: Provider<T>): T {
    return this.#element.container.read(provider)
  }

  listen<T>(provider: Provider<T>, changed: (next: T, previous: T | undefined) => void): void {
    if (!this.#ended) this.onDispose(this.#element.container.listen(provider, changed))
  }

  invalidate(provider: Provider<unknown>): void {
    this.#element.container.invalidate(provider)
  }

  invalidateSelf(): void {
    if (!this.#ended) this.#element.invalidate()
  }

  refresh<T>(provider: AsyncProvider<T>): Promise<T>
  refresh<T>(provider: Provider<T>): T
  refresh(provider: Provider<unknown>): unknown {
    return this.#element.container.refresh(provider)
  }

  onDispose(action: () => void): void {
    if (this.#ended) action()
    else this.#endings.push(action)
  }

  keepAlive(): () => void {
    const hold = Symbol()
    if (!this.#ended) this.#holds.add(hold)
    return () => {
      if (this.#holds.delete(hold)) this.#element.container.checkUse(this.#element)
    }
  }

  futureOf<T>(provider: AsyncProvider<T>): Promise<T> {
    return this.#input(provider).future() as Promise<T>
  }

  notifierOf(provider: Provider<unknown>): unknown {
    return this.#input(provider).notifier()
  }

  end(): void {
    this.#ended = true
    this.#holds.clear()
    for (const ending of this.#endings.splice(0).reverse()) ending()
  }

  /** The other value, brought up to date and noted as an input of this build as long as it stands. */
  #input(provider: Provider<unknown>): Element {
    const input = this.#element.container.element(provider)
    if (this.#ended) {
      this.#element.container.checkUse(input)
      return input
    }
    try {
      input.read()
    } catch {
      // Whoever asked for the value gets the error from it; a changed input must still build this again.
    }
    this.#element.addInput(input)
    return input
  }
}
