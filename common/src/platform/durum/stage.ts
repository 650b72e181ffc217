/** A part of the screen that may be covered: by itself, or with the part that it lies in. */
export class Stage {
  readonly #outer: Stage | undefined
  #open: boolean
  readonly #uncovered = new Set<() => void>()

  constructor(outer?: Stage, open = true) {
    this.#outer = outer
    this.#open = open
  }

  get shown(): boolean {
    return this.#open && this.#outer?.shown !== false
  }

  set shown(open: boolean) {
    const uncovered = open && !this.#open
    this.#open = open
    if (uncovered) for (const action of [...this.#uncovered]) action()
  }

  /** Calls back whenever it may have been uncovered. Returns the end of it. */
  onShown(action: () => void): () => void {
    const end = this.#outer?.onShown(action)
    this.#uncovered.add(action)
    return () => {
      end?.()
      this.#uncovered.delete(action)
    }
  }
}
