import type { ReactNode } from 'react'
import { trBuyukHarf } from '#common/core/l10n/bicim.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import s from './sayfa_basligi.module.css'

/** The small heading of a part of a page, with a button or figure at its end where it has one. */
export function BolumBasligi({ baslik, sagEk }: { baslik: string; sagEk?: ReactNode }) {
  return (
    <div className={siniflar(s.bolum, Boolean(sagEk) && s.ekli)}>
      <h2>{trBuyukHarf(baslik)}</h2>
      {sagEk}
    </div>
  )
}
