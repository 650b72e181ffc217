import { StateError } from '../hatalar.ts'
import { AsyncValue } from './async_value.ts'
import { Build, type Home } from './build.ts'
import type { AsyncNotifier, Notifier } from './notifier.ts'
import type { Provider, Recipe } from './provider.ts'
import type { Stage } from './stage.ts'
import { sameValue } from './value_key.ts'

type Outcome = { value: unknown } | { error: unknown }

interface Listener {
  changed: () => void
  seen: number
  stage: Stage | undefined
}

/**
 * One value of a container: its inputs, its watchers and its present build.
 *
 * A change travels in two steps. It first marks everything that depends on it, at any distance, as `check`;
 * whoever is read then brings its inputs up to date, in order, and is built again only if one of them got
 * another value. So a mark says:
 *
 * - `clean`: the value holds. All inputs are clean too, and have the versions that the build saw.
 * - `check`: something further down has changed; perhaps none of the inputs will.
 * - `dirty`: to be built again, whatever the inputs say.
 *
 * Marking stops at whatever is marked already. That is right only as long as nothing clean stands on
 * something marked, which is why an update ends by looking at the inputs once more.
 */
export class Element {
  readonly container: Home
  readonly key: string
  readonly name: string
  readonly recipe: Recipe<unknown>
  readonly autoDispose: boolean
  readonly #beginsEpoch: boolean
  /** In which the present answer was asked for. */
  #epoch = 0
  /** Rises with every change of the value. */
  version = 0
  readonly listeners = new Set<Listener>()
  readonly #dependents = new Set<Element>()
  /** What the present build has read, with the version it saw. */
  #inputs = new Map<Element, number>()
  #outcome: Outcome | undefined
  #mark: 'clean' | 'check' | 'dirty' = 'dirty'
  #building = false
  /** The present value stands until the next build has another one. */
  #quiet = false
  #disposed = false
  #build: Build | undefined
  #future: Promise<unknown> | undefined
  #notifier: Notifier<unknown> | AsyncNotifier<unknown> | undefined

  constructor(container: Home, { key, name, options }: Provider<unknown>, recipe: Recipe<unknown>) {
    this.container = container
    this.key = key
    this.name = name
    this.recipe = recipe
    this.autoDispose = options.autoDispose ?? false
    this.#beginsEpoch = options.epoch ?? false
  }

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

  /** The value as it was read last, for who is covered. */
  last(): unknown {
    return this.#outcome && 'value' in this.#outcome ? this.#outcome.value : this.read()
  }

  future(): Promise<unknown> {
    const value = this.read() as AsyncValue<unknown>
    this.#future ??= futureOf(value)
    return this.#future
  }

  notifier(): unknown {
    this.#update()
    if (!this.#notifier)
      throw new StateError(`${this.name} was given its value in advance: it has no notifier.`)
    return this.#notifier
  }

  invalidate(quiet = false): void {
    this.#quiet = quiet && (this.#quiet || this.#mark !== 'dirty')
    this.#mark = 'dirty'
    this.#markDependents()
    if (this.#heard) this.container.schedule(this)
  }

  forget(): void {
    this.#publish({ value: AsyncValue.loading() })
  }

  subscribe(changed: () => void, stage?: Stage): () => void {
    const listener = { changed, seen: this.version, stage }
    this.listeners.add(listener)
    const catchUp = () => this.container.schedule(this)
    const end = stage?.onShown(catchUp)
    // Marked while nobody listened: no later change would tell this one.
    if (this.#outcome && this.#mark !== 'clean') catchUp()
    return () => {
      end?.()
      this.listeners.delete(listener)
      this.container.checkUse(this)
    }
  }

  /** Whether `build` still stands: it neither was replaced nor is bound to be. */
  stands(build: Build): boolean {
    if (this.#disposed || build !== this.#build) return false
    if (!this.#building) this.#checkInputs()
    return this.#mark !== 'dirty'
  }

  /** Whether anybody wants to hear of a change now. Who is covered does when uncovered. */
  get #heard(): boolean {
    for (const { stage } of this.listeners) if (stage?.shown !== false) return true
    return false
  }

  tellListeners(): void {
    if (!this.#heard || this.#disposed) return
    this.#update()
    for (const listener of [...this.listeners]) {
      if (listener.seen === this.version || !this.listeners.has(listener)) continue
      if (listener.stage?.shown === false) continue
      listener.seen = this.version
      try {
        listener.changed()
      } catch (error) {
        // The others must hear of it all the same.
        queueMicrotask(() => {
          throw error
        })
      }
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
    if (input.#mark !== 'clean') input.#markDependents()
  }

  #publish(outcome: Outcome, set = false): void {
    const before = this.#outcome
    this.#outcome = outcome
    if (before && 'value' in before && 'value' in outcome && Object.is(before.value, outcome.value)) return
    this.version += 1
    if (this.#beginsEpoch) this.container.epoch += 1
    this.#markDependents()
    if (set) this.tellListeners()
    else if (this.#heard) this.container.schedule(this)
  }

  #markDependents(): void {
    for (const dependent of this.#dependents) {
      if (dependent.#mark !== 'clean') continue
      dependent.#mark = 'check'
      if (dependent.#heard) this.container.schedule(dependent)
      dependent.#markDependents()
    }
  }

  #checkInputs(): void {
    if (this.#mark !== 'check') return
    if (this.#inputsChanged()) this.#mark = 'dirty'
    else this.#settleMark()
  }

  /**
   * Clean after a look at the inputs or a build. Bringing an input up to date marks its dependents, this one
   * included, and has been dealt with; what an input went through after it was read has not.
   */
  #settleMark(): void {
    if (this.#mark === 'dirty') return
    this.#mark = 'clean'
    for (const [input, seen] of this.#inputs) {
      if (input.#mark === 'clean' && input.version === seen) continue
      this.#mark = 'check'
      if (this.#heard) this.container.schedule(this)
      return
    }
  }

  #inputsChanged(): boolean {
    for (const [input, seen] of this.#inputs) {
      input.#update()
      if (input.version !== seen) return true
    }
    return false
  }

  #update(): void {
    if (this.#building) {
      if (this.#outcome) return
      throw new StateError(`${this.name} needs its own value to be built.`)
    }
    this.#checkInputs()
    if (this.#mark === 'dirty') this.#rebuild()
  }

  #rebuild(): void {
    const reload = this.#inputsChanged()
    const quiet = this.#quiet && !reload
    this.#quiet = false
    this.#build?.end()
    const previous = this.#inputs
    this.#inputs = new Map()
    const build = new Build(this)
    this.#build = build
    this.#future = undefined
    this.#building = true
    this.#mark = 'clean'
    let settled: Promise<unknown> | undefined
    try {
      if (this.recipe.kind === 'plain') this.#publish({ value: this.recipe.build(build) })
      else if (this.recipe.kind === 'notifier') this.#publish({ value: this.#attached(build).build() })
      else settled = this.#start(build, { reload, quiet })
    } catch (error) {
      this.#publish({ error })
    } finally {
      this.#building = false
      this.#settleMark()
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
        if (next instanceof AsyncValue && !next.loading) this.#future = undefined
        this.#publish({ value: next }, !this.#building)
      },
    })
    return this.#notifier
  }

  /** Starts an asynchronous build. Returns what settles with it, or nothing when the answer is there already. */
  #start(build: Build, { reload, quiet }: { reload: boolean; quiet: boolean }): Promise<unknown> | undefined {
    const outcome = this.#outcome
    let before = outcome && 'value' in outcome ? (outcome.value as AsyncValue<unknown>) : undefined
    this.#outcome ??= { value: AsyncValue.loading() }
    let answer: unknown
    try {
      answer = this.recipe.kind === 'async' ? this.recipe.build(build) : this.#attached(build).build()
    } catch (error) {
      answer = Promise.reject(error)
    }
    // Known only now that the build has read its inputs.
    if (reload && this.#epoch !== this.container.epoch) before = undefined
    this.#epoch = this.container.epoch
    if (!(answer instanceof Promise)) {
      this.#future = Promise.resolve(answer)
      this.#publish({ value: AsyncValue.data(answer) })
      return undefined
    }
    this.#future = answer
    build.pending = true
    const stays = quiet && before?.current !== undefined
    if (!stays) this.#publish({ value: before?.toLoading(reload) ?? AsyncValue.loading() })
    const settle = (next: (held: AsyncValue<unknown>) => AsyncValue<unknown>) => {
      build.pending = false
      if (this.stands(build)) this.#publish({ value: next(this.read() as AsyncValue<unknown>) }, true)
    }
    return answer.then(
      (value) =>
        settle((held) =>
          stays && !held.loading && sameValue(held.current, value) ? held : AsyncValue.data(value),
        ),
      (error) => settle((held) => AsyncValue.error(error, held)),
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

function futureOf(value: AsyncValue<unknown>): Promise<unknown> {
  if (value.loading) return new Promise(() => {})
  if (!value.hasError) return Promise.resolve(value.value)
  const failed = Promise.reject(value.error)
  failed.catch(() => {})
  return failed
}
