import type { ReactNode } from 'react'
import s from './sutunlar.module.css'

/**
 * The columns of a page or form, two or three: beside each other on a tablet, below each other on a phone. While a
 * long one scrolls, a shorter one stays in sight where the window is high enough.
 */
export function Sutunlar({ children }: { children: ReactNode }) {
  return (
    <div className={s.sutunlar} data-sutunlar>
      {children}
    </div>
  )
}

export function Sutun({ children }: { children: ReactNode }) {
  return <div className={s.sutun}>{children}</div>
}
