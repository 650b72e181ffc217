import type { ReactNode } from 'react'
import { StateError } from '../hatalar.ts'
import { Layer } from './layer.ts'
import { type Found, findRoute, type Match, type Route, type Step } from './routes.ts'

export interface RouterOptions {
  routes: readonly Route[]
  initial?: string
  /** Sees every location first and may name another one. */
  redirect?: (location: string) => string | undefined
  /** The page for a location that no route knows. */
  unknown?: (match: Match) => ReactNode
}

interface OverlayOptions {
  /** False for what neither locks the page nor takes the back key, such as a short notice. */
  modal?: boolean
  /** The page it goes away with, also named by an overlay of that page. Without it, the one on top. */
  owner?: Layer
}

interface RouterState {
  /** Pages, tab shell and overlays, the topmost last. */
  readonly layers: readonly Layer[]
  readonly notices: readonly Layer[]
}

type Shell = Layer<Extract<Layer['content'], { kind: 'shell' }>>

/** Holds the stack of everything on screen. One router serves one session. */
export class Router {
  #state: RouterState = { layers: [], notices: [] }
  readonly #watchers = new Set<() => void>()

  constructor(private readonly options: RouterOptions) {
    this.#replace(options.initial ?? '/')
  }

  get state(): RouterState {
    return this.#state
  }

  /** The page on top. */
  get page(): Layer | undefined {
    return this.#pages().at(-1)
  }

  /** The location of the page on top. */
  get location(): string {
    return locationOf(this.page) ?? '/'
  }

  readonly subscribe = (changed: () => void): (() => void) => {
    this.#watchers.add(changed)
    return () => this.#watchers.delete(changed)
  }

  /**
   * Shows a location in place of what is there. Its tab keeps the pages both have in common, other tabs keep all.
   * The others are asked first, but for the one that leads away itself, `from`. Resolves when that is settled.
   */
  go(location: string, extra?: unknown, from?: Layer): Promise<void> {
    const { steps, inTab } = this.#find(location, extra)
    const { layers } = this.#state
    const tab = inTab && (this.#shell?.content.stacks[inTab.branch] ?? [])
    const stay = opened(tab ?? layers, steps, tab !== undefined)
    const open = tab ? [...tab, ...layers.filter((layer) => !layer.is('shell'))] : all(layers)
    return this.#leave(
      open.filter((layer) => layer !== from && !stay.includes(layer)),
      () => this.#replace(location, extra),
    )
  }

  /** As `go`, without asking. */
  #replace(location: string, extra?: unknown): void {
    const { steps, inTab } = this.#find(location, extra)
    const { layers } = this.#state
    if (!inTab) {
      this.#show(merge(layers, steps))
      return
    }
    const { shell: route, branch } = inTab
    const shell = this.#shell ?? new Layer({ kind: 'shell', route, branch, stacks: [] })
    const goesOn = shell === layers.at(-1) && shell.content.branch === branch
    const stacks = route.branches.map((_, i) => {
      const stack = shell.content.stacks[i] ?? []
      return i === branch ? merge(stack, steps, { goesOn }) : stack
    })
    this.#show([shell], { branch, stacks })
  }

  /** Opens a location on top of the present page. Resolves when that page is gone, with its result if it gave one. */
  push<R>(location: string, extra?: unknown): Promise<R | undefined> {
    const { steps, inTab } = this.#find(location, extra)
    const page = new Layer({ kind: 'page', ...(steps.at(-1) as Step) })
    const { layers } = this.#state
    const top = layers.at(-1)
    if (inTab && top?.is('shell')) {
      const { branch, stacks } = top.content
      this.#show(layers, { stacks: stacks.with(branch, [...(stacks[branch] ?? []), page]) })
    } else this.#show([...layers, page])
    return page.closed as Promise<R | undefined>
  }

  /** Has the address bar name another location for a page: there a reload leads. */
  readdress(page: Layer, address: string | undefined): void {
    page.address = address && tidy(address)
    this.#set(this.#state)
  }

  /** Whether there is a page below. */
  canPop(layer = this.top): boolean {
    return layer !== undefined && (layer.is('overlay') || this.#pages().indexOf(layer) > 0)
  }

  /** Closes a page or overlay without asking it; nothing happens when it is gone already or nothing lies below. */
  pop(result?: unknown, layer = this.top): void {
    if (!layer?.open || !(this.canPop(layer) || this.#state.notices.includes(layer))) return
    layer.close(result)
    const without = (layers: readonly Layer[]) => layers.filter((other) => other !== layer)
    const stacks = this.#shell?.content.stacks.map(without)
    this.#show(without(this.#state.layers), stacks && { stacks })
  }

  /** Whether everything here may end without a word. */
  get free(): boolean {
    return all(this.#state.layers).every((layer) => layer.free)
  }

  /** Goes on once all these pages may be left. The topmost is asked first; one that asks the user is uncovered for it. */
  async #leave(pages: readonly Layer[], goOn: () => void): Promise<void> {
    const asked = pages.filter(({ guards }) => guards.size > 0).reverse()
    for (const page of asked) if (!(await page.mayLeave(() => this.#uncover(page)))) return
    goOn()
  }

  /** Puts a page on top, also one of another tab. What lies above it has agreed to go. */
  #uncover(page: Layer): void {
    const { layers } = this.#state
    const place = layers.findIndex((layer) => all([layer]).includes(page))
    const kept = layers.filter(
      (layer, i) => i <= place || (layer.is('overlay') && layer.content.owner === page),
    )
    const stacks = this.#shell?.content.stacks ?? []
    const branch = stacks.findIndex((stack) => stack.includes(page))
    const stack = stacks[branch]?.slice(0, stacks[branch].indexOf(page) + 1)
    this.#show(kept, stack && { branch, stacks: stacks.with(branch, stack) })
  }

  /** What the back key does. False when there is nothing to go back to. */
  async back(layer = this.top): Promise<boolean> {
    if (!layer || !(await layer.mayLeave())) return true
    if (this.canPop(layer)) this.pop(undefined, layer)
    // The other tabs are left through the first one.
    else if (this.#shell?.content.branch) this.switchTo(0)
    else return false
    return true
  }

  open<R>(
    render: (close: (result?: R) => void) => ReactNode,
    { modal = true, owner = this.top }: OverlayOptions = {},
  ): Promise<R | undefined> {
    const page = owner?.is('overlay') ? owner.content.owner : owner
    const overlay = new Layer({ kind: 'overlay', render, owner: modal ? page : undefined })
    const { layers, notices } = this.#state
    if (modal) {
      // What was told before would hide a part of it.
      for (const notice of notices) notice.close()
      this.#show([...layers, overlay])
    } else this.#set({ layers, notices: [...notices, overlay] })
    return overlay.closed as Promise<R | undefined>
  }

  switchTo(branch: number, { initial = false } = {}): void {
    const shell = this.#shell
    if (!shell) return
    const { route, stacks } = shell.content
    const start = route.branches[branch]?.initial ?? '/'
    const first = stacks[branch]?.[0]
    if (!first || (initial && locationOf(first) !== start)) {
      this.go(start)
      return
    }
    const show = (kept: typeof stacks) => this.#show(this.#state.layers, { branch, stacks: kept })
    if (initial) this.#leave(stacks[branch]?.slice(1) ?? [], () => show(stacks.with(branch, [first])))
    else show(stacks)
  }

  /** Asks the redirect again, for what it depends on has changed. Nobody else is asked. */
  refresh(): void {
    const wanted = this.#redirected(this.location)
    if (wanted !== this.location) this.#replace(wanted)
  }

  /** Closes everything: whoever waits for a result gets none. */
  clear(): void {
    for (const notice of this.#state.notices) notice.close()
    this.#show([])
  }

  /** What is on show stays until another router takes over. */
  dispose(): void {
    this.#watchers.clear()
    this.clear()
  }

  /** What the back key reaches. */
  get top(): Layer | undefined {
    const top = this.#state.layers.at(-1)
    return top?.is('shell') ? top.content.stacks[top.content.branch]?.at(-1) : top
  }

  get #shell(): Shell | undefined {
    return this.#state.layers.find((layer) => layer.is('shell'))
  }

  /** The pages on top of each other, from the lowest. The shell stands for those of the present tab. */
  #pages(): Layer[] {
    return this.#state.layers.flatMap((layer): Layer[] =>
      layer.is('shell')
        ? [...(layer.content.stacks[layer.content.branch] ?? [])]
        : layer.is('page')
          ? [layer]
          : [],
    )
  }

  #redirected(location: string): string {
    let wanted = tidy(location)
    for (let i = 0; i <= 5; i += 1) {
      const next = this.options.redirect?.(wanted)
      if (next === undefined || next === wanted) return wanted
      wanted = next
    }
    throw new StateError(`Redirects do not end: ${location}`)
  }

  #find(location: string, extra: unknown): Found {
    const wanted = this.#redirected(location)
    const found = findRoute(this.options.routes, wanted, extra)
    if (found) return found
    const { pathname: path, searchParams: query } = new URL(wanted, 'http://uygulama')
    const route = { path, page: this.options.unknown ?? (() => null) }
    return { steps: [{ route, match: { path, params: {}, query, extra } }] }
  }

  /** Closes what is no longer there, and the overlays that belong to it. */
  #show(next: readonly Layer[], tabs?: Partial<Pick<Shell['content'], 'branch' | 'stacks'>>): void {
    const before = all(this.#state.layers)
    const shell = next.find((layer) => layer.is('shell'))
    if (shell && tabs) shell.content = { ...shell.content, ...tabs }
    const pages = new Set(all(next))
    const layers = next.filter(
      (layer) => !layer.is('overlay') || !layer.content.owner || pages.has(layer.content.owner),
    )
    const kept = new Set(all(layers))
    for (const layer of before) if (!kept.has(layer)) layer.close()
    const shown = new Set(uncovered(layers))
    for (const layer of [...before, ...all(layers)]) layer.shown = shown.has(layer)
    this.#set({ layers, notices: this.#state.notices.filter((notice) => notice.open) })
  }

  #set(state: RouterState): void {
    this.#state = state
    for (const changed of [...this.#watchers]) changed()
  }
}

/** Without the slashes that mean nothing: `//kart/` is `/kart`. */
function tidy(location: string): string {
  const [, path = '', query = ''] = /^([^?#]*)(.*)$/s.exec(location) ?? []
  return `/${path.split('/').filter(Boolean).join('/')}${query}`
}

function locationOf(page: Layer | undefined): string | undefined {
  if (!page?.is('page')) return undefined
  if (page.address) return page.address
  const { path, query } = page.content.match
  return query.size > 0 ? `${path}?${query}` : path
}

function all(layers: readonly Layer[]): Layer[] {
  return layers.flatMap((layer) => (layer.is('shell') ? [layer, ...layer.content.stacks.flat()] : [layer]))
}

/** The topmost page with what lies over it; for the tab shell, also what is on show in the present tab. */
function uncovered(layers: readonly Layer[]): Layer[] {
  const lastPage = layers.findLastIndex((layer) => !layer.is('overlay'))
  const top = layers.filter((_, i) => i >= lastPage)
  return top.flatMap((layer) =>
    layer.is('shell') ? [layer, ...uncovered(layer.content.stacks[layer.content.branch] ?? [])] : [layer],
  )
}

/** The pages of `steps` that are open already. The first page of a tab stands for all its first pages. */
function opened(stack: readonly Layer[], steps: readonly Step[], inTab: boolean): (Layer | undefined)[] {
  return steps.map((step, i) =>
    inTab && i === 0
      ? stack[0]
      : stack.find((layer) => layer.is('page') && layer.content.match.path === step.match.path),
  )
}

/**
 * The stack for `steps`, with the pages that are open already. The one asked for learns its new location. So does
 * a tab's first page, unless the user goes on from that tab: then it is found again as it was left.
 */
function merge(stack: readonly Layer[], steps: readonly Step[], tab?: { goesOn: boolean }): Layer[] {
  const open = opened(stack, steps, tab !== undefined)
  return steps.map((step, i) => {
    const page = open[i]
    if (!page) return new Layer({ kind: 'page', ...step })
    const asked = i === steps.length - 1
    if (asked || (tab && i === 0 && !tab.goesOn)) page.content = { kind: 'page', ...step }
    return page
  })
}
