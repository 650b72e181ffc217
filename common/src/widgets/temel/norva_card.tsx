import type { CSSProperties, ReactNode } from 'react'
import s from './norva_card.module.css'

interface Ozellikler {
  children: ReactNode
  /** Makes the whole card one button; it may then hold no other. */
  onTap?: (() => void) | undefined
  padding?: CSSProperties['padding']
}

export function NorvaCard({ children, onTap, padding }: Ozellikler) {
  return onTap ? (
    <button type="button" className={s.kart} style={{ padding }} onClick={onTap}>
      {children}
    </button>
  ) : (
    <div className={s.kart} style={{ padding }}>
      {children}
    </div>
  )
}
