import type { ReactNode } from 'react'

/** What a page learns from its location. */
export interface Match {
  /** The part of the location that leads to this page, such as `/musteriler/5`. */
  readonly path: string
  readonly params: Readonly<Record<string, string>>
  readonly query: URLSearchParams
  /** The object that the caller handed over with the location. */
  readonly extra: unknown
}

/** A page, and the pages that open on top of it when the location goes on. */
export interface PageRoute {
  /** `/kasa`, `/musteri/:id`; without the leading slash below a parent. */
  path: string
  page: (match: Match) => ReactNode
  children?: PageRoute[]
  /** The location of the page that lies below, where the path itself does not name it. */
  below?: string
}

/** What the tab shell is given: which tab shows, how to change it, and the tabs' pages to place. */
export interface Branches {
  readonly current: number
  /** Shows a tab as it was left, or with `initial` from its first location. */
  switchTo(branch: number, options?: { initial?: boolean }): void
  readonly view: ReactNode
}

export interface ShellRoute {
  shell: (branches: Branches) => ReactNode
  /** All first pages of a tab are forms of one: it stays open while the location moves between them. */
  branches: { initial: string; routes: PageRoute[] }[]
}

export type Route = PageRoute | ShellRoute

export interface Step {
  readonly route: PageRoute
  readonly match: Match
}

/** The pages of a location, the one to show last, and the tab they belong to. */
export interface Found {
  readonly steps: Step[]
  readonly inTab?: { readonly shell: ShellRoute; readonly branch: number }
}

export function findRoute(routes: readonly Route[], location: string, extra: unknown): Found | undefined {
  const { pathname, searchParams } = new URL(location, 'http://uygulama')
  const parts = segments(pathname)
  const find = (pages: readonly PageRoute[]) => chain(pages, parts, 0, {}, { query: searchParams, extra })
  for (const route of routes) {
    if ('path' in route) {
      const steps = find([route])
      if (steps) return { steps }
      continue
    }
    for (const [branch, { routes: pages }] of route.branches.entries()) {
      const steps = find(pages)
      if (!steps) continue
      const below = steps[0]?.route.below
      const under = below === undefined ? undefined : findRoute(routes, below, undefined)
      return { steps: [...(under?.steps ?? []), ...steps], inTab: { shell: route, branch } }
    }
  }
  return undefined
}

function segments(path: string): string[] {
  return path.split('/').filter(Boolean)
}

function chain(
  routes: readonly PageRoute[],
  parts: readonly string[],
  from: number,
  known: Readonly<Record<string, string>>,
  last: Pick<Match, 'query' | 'extra'>,
): Step[] | undefined {
  for (const route of routes) {
    const pattern = segments(route.path)
    const to = from + pattern.length
    const params = capture(pattern, parts.slice(from, to), known)
    if (!params) continue
    const path = `/${parts.slice(0, to).join('/')}`
    if (to === parts.length) return [{ route, match: { path, params, ...last } }]
    const rest = chain(route.children ?? [], parts, to, params, last)
    // The query and the extra object are meant for the page asked for, not for those below it.
    if (rest)
      return [{ route, match: { path, params, query: new URLSearchParams(), extra: undefined } }, ...rest]
  }
  return undefined
}

function capture(
  pattern: readonly string[],
  parts: readonly string[],
  known: Readonly<Record<string, string>>,
) {
  if (pattern.length !== parts.length) return undefined
  const params = { ...known }
  for (const [i, name] of pattern.entries()) {
    const part = parts[i] as string
    if (name.startsWith(':')) params[name.slice(1)] = decoded(part)
    else if (name !== part) return undefined
  }
  return params
}

function decoded(part: string): string {
  try {
    return decodeURIComponent(part)
  } catch {
    return part
  }
}
