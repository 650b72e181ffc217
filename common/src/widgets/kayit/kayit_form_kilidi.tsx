import type { ReactNode } from 'react'
import { useWatch } from '#common/platform/durum/react.ts'
import s from './kayit_form_kilidi.module.css'
import type { KayitSaglayicisi } from './kayit_saglayicisi.ts'

interface Ozellikler {
  kayit: KayitSaglayicisi
  /** Fades the inputs while they are locked. */
  soluk?: boolean
  children: ReactNode
}

/** Locks the inputs of a form unless it is being edited. */
export function KayitFormKilidi({ kayit, soluk, children }: Ozellikler) {
  const kilitli = useWatch(kayit).asama !== 'duzenleniyor'
  return (
    <div className={s.kilit} inert={kilitli} data-soluk={(soluk && kilitli) || undefined}>
      {children}
    </div>
  )
}
