import type { ReactNode } from 'react'
import { Stage } from '../durum/stage.ts'
import type { Match, PageRoute, ShellRoute } from './routes.ts'

/** Says whether a page or overlay may be left now: for the one below, or `away`. It may ask the user first. */
export type Guard = (away: boolean) => boolean | Promise<boolean>

export type Content =
  | { kind: 'page'; route: PageRoute; match: Match }
  | { kind: 'shell'; route: ShellRoute; branch: number; stacks: readonly (readonly Layer[])[] }
  | { kind: 'overlay'; render: (close: (result?: unknown) => void) => ReactNode; owner: Layer | undefined }

let lastId = 0

/** One thing on the stack: a page, the tab shell or an overlay. It closes once, with one result. */
export class Layer<C extends Content = Content> extends Stage {
  readonly id = ++lastId
  readonly guards = new Set<Guard>()
  readonly closed: Promise<unknown>
  #settle: ((result: unknown) => void) | undefined
  #asking = false

  constructor(public content: C) {
    super()
    this.closed = new Promise((resolve) => {
      this.#settle = resolve
    })
  }

  get open(): boolean {
    return this.#settle !== undefined
  }

  is<K extends Content['kind']>(kind: K): this is Layer<Extract<Content, { kind: K }>> {
    return this.content.kind === kind
  }

  close(result?: unknown): void {
    this.#settle?.(result)
    this.#settle = undefined
  }

  /**
   * Asks the guards, the innermost first. While one still asks the user, the answer is no. `away`: the user goes
   * somewhere else, and this is called when one begins to ask.
   */
  async mayLeave(away?: () => void): Promise<boolean> {
    if (this.#asking) return false
    this.#asking = true
    try {
      for (const guard of [...this.guards].reverse()) {
        const answer = guard(away !== undefined)
        if (typeof answer !== 'boolean') away?.()
        if (!(await answer)) return false
      }
      return this.open
    } finally {
      this.#asking = false
    }
  }
}
