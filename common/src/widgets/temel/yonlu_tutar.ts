import { Bicim } from '#common/core/l10n/bicim.ts'
import type { Para } from '#common/core/para/para.ts'

/** A balance worded for lists, with the colour to write it in. */
export function yonluTutar(tutar: Para): { metin: string; renk: string } {
  if (tutar.kurus === 0) return { metin: Bicim.para(tutar), renk: 'var(--soluk-metin)' }
  return tutar.kurus < 0
    ? { metin: `${Bicim.para(tutar.ters())} A`, renk: 'var(--hata-pill-yazi)' }
    : { metin: `${Bicim.para(tutar)} B`, renk: 'var(--create-vurgu)' }
}
