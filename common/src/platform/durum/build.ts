import type { AsyncProvider, InternalRef, Provider } from './provider.ts'

/** A value, as seen by what is built from it. */
interface Input {
  read(): unknown
  future(): Promise<unknown>
  notifier(): unknown
}

/** The value that a build is for. */
interface Owner extends Input {
  readonly container: Home
  readonly key: string
  stands(build: Build): boolean
  invalidate(quiet: boolean): void
  forget(): void
  addInput(input: Input): void
}

/** What a value needs of the container that holds it. */
export interface Home {
  /** Rises with every value of a provider that begins one. */
  epoch: number
  read<T>(provider: Provider<T>): T
  listen<T>(provider: Provider<T>, changed: (next: T, previous: T | undefined) => void): () => void
  invalidate(provider: Provider<unknown>): void
  element(provider: Provider<unknown>): Input
  /** Has the listeners told at the end of the present task. */
  schedule(element: Input): void
  /** Unwatched means unwatched at the end of the event-loop turn, so that a screen may re-mount. */
  checkUse(element: Input): void
  forget(element: Input): void
}

/** The `Ref` of one build. */
export class Build implements InternalRef {
  readonly #element: Owner
  readonly #endings: (() => void)[] = []
  readonly #holds = new Set<symbol>()
  #ended = false
  pending = false

  constructor(element: Owner) {
    this.#element = element
  }

  get key(): string {
    return this.#element.key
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

  invalidateSelf({ quiet = false } = {}): void {
    if (!this.#ended) this.#element.invalidate(quiet)
  }

  onDispose(action: () => void): void {
    if (this.#ended) action()
    else this.#endings.push(action)
  }

  forget(): void {
    if (this.#ended) return
    this.#element.forget()
    if (!this.pending) this.invalidateSelf()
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
  #input(provider: Provider<unknown>): Input {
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
