import type { Home } from './build.ts'
import { Element } from './element.ts'
import type { AsyncProvider, Override, Provider } from './provider.ts'
import type { Stage } from './stage.ts'

/** How long a component may take from being drawn to being on the page, in ms. After that React has dropped it. */
const drawingTime = 2000

/**
 * Holds the values of providers.
 *
 * A change only marks what depends on it; whoever is read or watched then asks its inputs, in order,
 * whether they really changed, and builds at most once. Direct listeners hear of a set state at once,
 * all others at the end of the present task.
 */
export class Container implements Home {
  /** @internal */
  epoch = 0
  readonly #elements = new Map<string, Element>()
  readonly #overrides: Map<string, Override>
  readonly #changed = new Set<Element>()
  readonly #unused = new Set<Element>()
  readonly #drawn = new Set<Element>()
  #sweep: ReturnType<typeof setTimeout> | undefined

  constructor({ overrides = [] }: { overrides?: Override[] } = {}) {
    this.#overrides = new Map(overrides.map((override) => [override.target, override]))
  }

  read<T>(provider: Provider<T>): T {
    const element = this.element(provider)
    this.checkUse(element)
    return element.read() as T
  }

  /** Watches a value without reading it. Returns the end of it. While `stage` is covered, nothing is told or built for it. */
  subscribe(provider: Provider<unknown>, changed: () => void, stage?: Stage): () => void {
    const element = this.element(provider)
    this.#drawn.delete(element)
    return element.subscribe(changed, stage)
  }

  /**
   * What a component draws: the present value, or while its part of the screen is covered the last one. It watches
   * only once it is on the page, which on a slow phone takes several turns: until then the value is kept for it.
   */
  shownTo<T>(stage: Stage | undefined, provider: Provider<T>): T {
    const element = this.element(provider)
    if (stage?.shown === false) return element.last() as T
    if (element.droppable && !this.#drawn.has(element)) {
      this.#drawn.add(element)
      setTimeout(() => this.#drawn.delete(element) && this.checkUse(element), drawingTime)
    }
    return this.read(provider)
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

  /** Asks again now. */
  refresh<T>(provider: AsyncProvider<T>): Promise<T> {
    this.invalidate(provider)
    return this.read(provider.future)
  }

  /** Drops everything. */
  dispose(): void {
    for (const element of [...this.#elements.values()]) element.dispose()
    clearTimeout(this.#sweep)
  }

  /** @internal */
  element(provider: Provider<unknown>): Element {
    let element = this.#elements.get(provider.key)
    if (!element) {
      const recipe = this.#overrides.get(provider.key)?.recipe ?? provider.recipe
      element = new Element(this, provider, recipe)
      this.#elements.set(provider.key, element)
    }
    return element
  }

  /** @internal */
  schedule(element: Element): void {
    if (this.#changed.size === 0) queueMicrotask(() => this.#flush())
    this.#changed.add(element)
  }

  #flush(): void {
    const changed = [...this.#changed]
    this.#changed.clear()
    for (const element of changed) element.tellListeners()
  }

  /** @internal */
  checkUse(element: Element): void {
    if (!element.droppable) return
    this.#unused.add(element)
    this.#sweep ??= setTimeout(() => {
      // Dropping one may leave its inputs unused: they join the set while it is walked.
      for (const candidate of this.#unused) {
        this.#unused.delete(candidate)
        if (candidate.droppable && !this.#drawn.has(candidate)) candidate.dispose()
      }
      this.#sweep = undefined
    }, 0)
  }

  /** @internal */
  forget(element: Element): void {
    if (this.#elements.get(element.key) === element) this.#elements.delete(element.key)
  }
}
