import { Component, createContext, type ReactNode, useContext } from 'react'
import css from './router_view.module.css'

export interface PageStates {
  /** Shown when a page takes long to load. */
  busy?: ReactNode
  /** Shown in place of a page that failed. */
  failed?: (error: unknown, retry: () => void) => ReactNode
}

export const States = createContext<PageStates>({})

export function Busy() {
  return <div className={css.bekleyis}>{useContext(States).busy}</div>
}

/** Keeps a failure to the page it happens in. */
export class PageBoundary extends Component<{ children: ReactNode }> {
  static override contextType = States
  declare context: PageStates
  override state: { failure?: { error: unknown } } = {}

  static getDerivedStateFromError(error: unknown) {
    return { failure: { error } }
  }

  readonly retry = () => this.setState({ failure: undefined })

  override render() {
    const { failure } = this.state
    return failure ? this.context.failed?.(failure.error, this.retry) : this.props.children
  }
}
