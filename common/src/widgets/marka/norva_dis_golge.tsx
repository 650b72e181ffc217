import type { ReactNode } from 'react'
import s from './norva_yukleme_ekrani.module.css'

/** A soft shadow around a brand card, never through it. */
export function NorvaDisGolge({ children }: { children: ReactNode }) {
  return <div className={s.golge}>{children}</div>
}
