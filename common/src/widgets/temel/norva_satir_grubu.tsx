import { Children, type ReactNode } from 'react'
import { trBuyukHarf } from '#common/core/l10n/bicim.ts'
import s from './norva_satir_grubu.module.css'

/** Several groups: below each other on a phone, beside each other on a tablet. */
export function SatirGruplari({ children }: { children: ReactNode }) {
  return <div className={s.gruplar}>{children}</div>
}

interface Ozellikler {
  baslik?: string | undefined
  /** There is no more than one row, and nothing beside it. */
  tek?: boolean
  /** Stands there in place of no rows. */
  bos?: ReactNode
  children: ReactNode
}

/** Rows in one rounded box, with a heading where they need one. */
export function NorvaSatirGrubu({ baslik, tek, bos, children }: Ozellikler) {
  if (bos !== undefined && Children.count(children) === 0) return bos
  return (
    <section className={tek ? s.tek : undefined}>
      {baslik && <h2 className={s.baslik}>{trBuyukHarf(baslik)}</h2>}
      <div className={s.kutu}>
        <div className={s.satirlar}>{children}</div>
      </div>
    </section>
  )
}
