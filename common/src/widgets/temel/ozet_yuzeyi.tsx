import type { ReactNode } from 'react'
import s from './ozet_yuzeyi.module.css'

interface Ozellikler {
  children: ReactNode
  /** What it holds is read out when it changes. */
  canli?: boolean
}

/** The tinted box of what a page or sheet is about. */
export function OzetYuzeyi({ children, canli }: Ozellikler) {
  return (
    <div className={s.ozet} role={canli ? 'status' : undefined}>
      {children}
    </div>
  )
}
