import type { ReactNode } from 'react'
import s from './iki_dugme.module.css'

/** A narrow second button and the main one, which takes the rest of the row. */
export function IkiDugme({ ikincil, birincil }: { ikincil: ReactNode; birincil: ReactNode }) {
  return (
    <div className={s.satir}>
      <div className={s.ikincil}>{ikincil}</div>
      <div className={s.birincil}>{birincil}</div>
    </div>
  )
}
