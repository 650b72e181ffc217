import { Component, type ReactNode, Suspense } from 'react'
import { Attempt } from './lazy_screen.ts'
import css from './router_view.module.css'

export interface PageStates {
  /** Shown when a page takes long to load. */
  busy?: ReactNode
  /** Shown in place of a page that failed. */
  failed?: (error: unknown, retry: () => void) => ReactNode
}

/** Keeps a failure or a slow load to the page it happens in. */
export class PageBoundary extends Component<PageStates & { children: ReactNode }> {
  override state: { attempt: object; failure?: { error: unknown } } = { attempt: {} }

  static getDerivedStateFromError(error: unknown) {
    return { failure: { error } }
  }

  readonly retry = () => this.setState({ attempt: {}, failure: undefined })

  override render() {
    const { busy, failed, children } = this.props
    const { attempt, failure } = this.state
    if (failure) return failed?.(failure.error, this.retry) ?? null
    return (
      <Attempt value={attempt}>
        <Suspense fallback={<div className={css.bekleyis}>{busy}</div>}>{children}</Suspense>
      </Attempt>
    )
  }
}
