import { CariHesapKartTip } from '#product/api/model/ortak.ts'

/** The kinds of current account, in the order in which they are listed. The name of each is also its word in locations. */
const turler = {
  musteri: { etiket: 'Müşteri', cogulEtiket: 'Müşteriler', kartTipi: CariHesapKartTip.Musteri },
  satici: { etiket: 'Satıcı', cogulEtiket: 'Satıcılar', kartTipi: CariHesapKartTip.Satici },
  kasa: { etiket: 'Kasa', cogulEtiket: 'Kasalar', kartTipi: CariHesapKartTip.Kasa },
  banka: { etiket: 'Banka', cogulEtiket: 'Bankalar', kartTipi: CariHesapKartTip.Banka },
  personel: { etiket: 'Personel', cogulEtiket: 'Personeller', kartTipi: CariHesapKartTip.Personel },
  gider: { etiket: 'Gider', cogulEtiket: 'Giderler', kartTipi: CariHesapKartTip.Gider },
  diger: { etiket: 'Diğer', cogulEtiket: 'Diğer Cariler', kartTipi: CariHesapKartTip.Diger },
}

export type CariKartTuru = keyof typeof turler
export const cariKartTurleri: Readonly<
  Record<CariKartTuru, { etiket: string; cogulEtiket: string; kartTipi: CariHesapKartTip }>
> = turler

/** The kind that a word of a location names. */
export function slugdan(slug: string | undefined): CariKartTuru | undefined {
  return slug !== undefined && Object.hasOwn(turler, slug) ? (slug as CariKartTuru) : undefined
}
