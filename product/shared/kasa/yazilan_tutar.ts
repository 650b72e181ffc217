import { Bicim } from '#common/core/l10n/bicim.ts'
import { Para } from '#common/core/para/para.ts'

/** The characters of an amount field. */
export const tutarHarfleri = /[0-9.,]/

/** The amount in a field: an empty field is zero, an unreadable one has none. */
export function yazilanTutar(metin: string): Para | undefined {
  return metin.trim() === '' ? Para.sifir : Para.metindenAyristir(metin)
}

/** What an amount field shows of an amount that nobody typed there. */
export function tutarMetni(tutar: Para): string {
  return tutar.kurus === 0 ? '' : Bicim.paraGirdisi(tutar)
}
