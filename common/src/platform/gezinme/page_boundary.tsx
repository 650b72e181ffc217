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

interface BoundaryProps {
  children: ReactNode
  /** What fails here lies over a page: the failure brings its own ground. */
  overlay?: boolean
}

/** Keeps a failure to the page, overlay or part of it in which it happens. */
export class PageBoundary extends Component<BoundaryProps> {
  static override contextType = States
  declare context: PageStates
  override state: { failure?: { error: unknown } } = {}

  static getDerivedStateFromError(error: unknown) {
    return { failure: { error } }
  }

  readonly retry = () => this.setState({ failure: undefined })

  override render() {
    const { failure } = this.state
    if (!failure) return this.props.children
    const shown = this.context.failed?.(failure.error, this.retry)
    return this.props.overlay ? <div className={css.ustteHata}>{shown}</div> : shown
  }
}
