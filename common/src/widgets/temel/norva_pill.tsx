/*
 * Draws a label in a span that takes its colours from pillRenkleri by tone, while buyuk only adds
 * a class.
 */
import { type PillTonu, pillRenkleri } from '#common/theme/renk_rolleri.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import s from './norva_pill.module.css'

/** A short label on its tone's colour. */
export function NorvaPill({ etiket, ton, buyuk }: { etiket: string; ton: PillTonu; buyuk?: boolean }) {
  return (
    <span className={siniflar(s.pill, buyuk && s.buyuk)} style={pillRenkleri(ton)}>
      {etiket}
    </span>
  )
}
