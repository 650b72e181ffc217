import { type ReactNode, useRef } from 'react'
import { PartScope, useWatch } from '#common/platform/durum/react.ts'
import s from './kayit_form_kilidi.module.css'
import type { KayitSaglayicisi } from './kayit_saglayicisi.ts'

interface Ozellikler {
  kayit: KayitSaglayicisi
  /** Fades the inputs while they are locked. */
  soluk?: boolean
  children: ReactNode
}

/**
 * Locks the inputs of a form unless it is being edited. Meanwhile what was sent stays on show: the request itself may
 * have changed what there is to choose from.
 */
export function KayitFormKilidi({ kayit, soluk, children }: Ozellikler) {
  const kilitli = useWatch(kayit).asama !== 'duzenleniyor'
  const gonderilen = useRef<ReactNode>(undefined)
  if (!kilitli) gonderilen.current = children
  return (
    <div className={s.kilit} inert={kilitli} data-soluk={(soluk && kilitli) || undefined}>
      <PartScope shown={!kilitli || !gonderilen.current}>{gonderilen.current ?? children}</PartScope>
    </div>
  )
}
