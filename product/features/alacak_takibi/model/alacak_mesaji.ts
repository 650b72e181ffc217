import { Bicim } from '#common/core/l10n/bicim.ts'
import { type AlacakSatiri, gecikmisMi } from './alacak.ts'

export const genelHatirlatma = 'Sayın müşterimiz, ödeme hatırlatması.'

/** The payment reminder for one debtor. Messages carry "TL": not every phone shows the sign. */
export function kisiselHatirlatma(alacak: AlacakSatiri): string {
  const [tur, tutar, tarih] = gecikmisMi(alacak)
    ? ['Gecikmiş ödeme', alacak.gecikmisTutar, alacak.enEskiGecikmisVade]
    : ['Yaklaşan ödeme', alacak.kalanBorc, alacak.sonrakiOdemeTarihi]
  const tutarMetni = Bicim.para(tutar).replaceAll('₺', 'TL')
  return `Sayın ${alacak.ad}, ${tur} hatırlatması: ${tutarMetni}${tarih ? ` (${Bicim.tarih(tarih)})` : ''}.`
}
