/*
 * Shows a label in Turkish capitals followed by its value, and lets the tone colour the value
 * alone.
 */
import { trBuyukHarf } from '#common/core/l10n/bicim.ts'
import type { KpiTonu } from '#common/theme/renk_rolleri.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import s from './karo.module.css'
import { KaroYazisi } from './karo.tsx'

/** A key figure. */
export function KpiKart({ etiket, deger, ton }: { etiket: string; deger: string; ton: KpiTonu }) {
  // Each tone but `notr` is put into a property name, so the theme must define
  // `--<tone>-pill-yazi` for it.
  const renk = ton === 'notr' ? 'var(--metin)' : `var(--${ton}-pill-yazi)`
  return (
    <div className={siniflar(s.karo, s.kpi)}>
      <KaroYazisi tur="etiket" metin={trBuyukHarf(etiket)} />
      <KaroYazisi tur="deger" metin={deger} renk={renk} />
    </div>
  )
}
