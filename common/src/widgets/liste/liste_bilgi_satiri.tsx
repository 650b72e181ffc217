import type { ReactNode } from 'react'
import s from './liste_parcalari.module.css'

/** The quiet line above the rows: how many there are, which is read out as it changes, and a total where the list has one. */
export function ListeBilgiSatiri({ metin, son }: { metin: string; son?: ReactNode }) {
  return (
    <div className={s.bilgi}>
      <span role="status">{metin}</span>
      {son}
    </div>
  )
}
