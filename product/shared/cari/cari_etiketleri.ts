/*
 * Pairs the members of two API enums with the Turkish labels shown for them. Entries are keyed by
 * member name, so the codes themselves stay in the enums.
 */
import { kodTablosu } from '#product/api/kit/kodlar.ts'
import { CariBelgeTip, CariIslemTip } from '#product/api/model/ortak.ts'

/** What moved an account, or how the money was paid. */
export const islemTipEtiketleri = kodTablosu(CariIslemTip, {
  Servis: 'Servis',
  Iptal: 'İptal',
  Iade: 'İade',
  Devir: 'Devir',
  Satis: 'Satış',
  Nakit: 'Nakit',
  KrediKarti: 'Kredi Kartı',
  HavaleEft: 'Havale / EFT',
  Hakedis: 'Hakediş',
  Kira: 'Kira',
  Alis: 'Alım',
})

/**
 * A label need not echo its key: `Virman` reads 'Cari Fiş'.
 */
export const belgeTuruEtiketleri = kodTablosu(CariBelgeTip, {
  TahsilatMakbuzu: 'Tahsilat Makbuzu',
  TediyeMakbuzu: 'Tediye Makbuzu',
  Virman: 'Cari Fiş',
  GiderOdemeFisi: 'Gider Ödeme Fişi',
  CariDevirFisi: 'Cari Devir Fişi',
  PersonelHakedisFisi: 'Personel Hakediş Fişi',
})
