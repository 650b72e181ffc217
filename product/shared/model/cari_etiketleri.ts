/*
 * Turkish labels for the enums that classify account movements and their documents. Each table is
 * a `Record` over its whole enum, so a new member without a label does not compile.
 */
import { CariBelgeTip, CariIslemTip } from '#product/api/model/ortak.ts'

/** What moved an account, or how the money was paid. */
export const islemTipEtiketleri: Readonly<Record<CariIslemTip, string>> = {
  [CariIslemTip.Servis]: 'Servis',
  [CariIslemTip.Iptal]: 'İptal',
  [CariIslemTip.Iade]: 'İade',
  [CariIslemTip.Devir]: 'Devir',
  [CariIslemTip.Satis]: 'Satış',
  [CariIslemTip.Nakit]: 'Nakit',
  [CariIslemTip.KrediKarti]: 'Kredi Kartı',
  [CariIslemTip.HavaleEft]: 'Havale / EFT',
  [CariIslemTip.Hakedis]: 'Hakediş',
  [CariIslemTip.Kira]: 'Kira',
  [CariIslemTip.Alis]: 'Alım',
}

/**
 * The document behind a movement. Labels need not follow the member's name: `Virman` is shown as
 * "Cari Fiş".
 */
export const belgeTuruEtiketleri: Readonly<Record<CariBelgeTip, string>> = {
  [CariBelgeTip.TahsilatMakbuzu]: 'Tahsilat Makbuzu',
  [CariBelgeTip.TediyeMakbuzu]: 'Tediye Makbuzu',
  [CariBelgeTip.Virman]: 'Cari Fiş',
  [CariBelgeTip.GiderOdemeFisi]: 'Gider Ödeme Fişi',
  [CariBelgeTip.CariDevirFisi]: 'Cari Devir Fişi',
  [CariBelgeTip.PersonelHakedisFisi]: 'Personel Hakediş Fişi',
}
