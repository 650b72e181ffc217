import type { ReactNode } from 'react'
import { Stage } from '../durum/stage.ts'
import type { Match, PageRoute, ShellRoute } from './routes.ts'

/**
 * Says whether a page or overlay may be left now: for the one below, or `away`. Or it gives what comes first, such as a
 * question to the user, which then says so. Being asked changes nothing by itself.
 */
export type Guard = (away: boolean) => boolean | (() => boolean | Promise<boolean>)

export type Content =
  | { kind: 'page'; route: PageRoute; match: Match }
  | { kind: 'shell'; route: ShellRoute; branch: number; stacks: readonly (readonly Layer[])[] }
  | { kind: 'overlay'; render: (close: (result?: unknown) => void) => ReactNode; owner: Layer | undefined }

let lastId = 0

/** One thing on the stack: a page, the tab shell or an overlay. It closes once, with one result. */
export class Layer<C extends Content = Content> extends Stage {
  readonly id = ++lastId
  readonly guards = new Set<Guard>()
  /** Where a page is found that is no longer what it was opened as. */
  address: string | undefined
  readonly closed: Promise<unknown>
  #settle: ((result: unknown) => void) | undefined
  /** Whether its guards are being asked. */
  asking = false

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

  /** Whether the user may go somewhere else without a word. */
  get free(): boolean {
    return [...this.guards].every((guard) => guard(true) === true)
  }

  /**
   * Asks the guards, the innermost first. While one still asks the user, the answer is no. `away`: the user goes
   * somewhere else, and this is called before one asks.
   */
  async mayLeave(away?: () => void): Promise<boolean> {
    if (this.asking) return false
    this.asking = true
    try {
      for (const guard of [...this.guards].reverse()) {
        const answer = guard(away !== undefined)
        if (typeof answer === 'function') away?.()
        if (!(typeof answer === 'function' ? await answer() : answer)) return false
      }
      return this.open
    } finally {
      this.asking = false
    }
  }
}
