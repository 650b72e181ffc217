import { Bicim } from '#common/core/l10n/bicim.ts'
import { Para } from '#common/core/para/para.ts'

/** More than a house ever takes or pays at once. */
const enCokTutar = new Para(99_999_999_99)

/** Whether a text is an amount that nobody can have meant to type. */
export function fazlaTutarMi(metin: string): boolean {
  return (Para.metindenAyristir(metin)?.kurus ?? 0) > enCokTutar.kurus
}

/** The amount in a field: an empty field is zero, an unreadable one has none. */
export function yazilanTutar(metin: string): Para | undefined {
  return metin.trim() === '' ? Para.sifir : Para.metindenAyristir(metin)
}

/** What an amount field shows of an amount that nobody typed there. */
export function tutarMetni(tutar: Para): string {
  return tutar.kurus === 0 ? '' : Bicim.paraGirdisi(tutar)
}
