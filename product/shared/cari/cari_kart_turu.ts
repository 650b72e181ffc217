/** The kinds of current account, in the order in which they are listed. The name of each is also its word in locations. */
const turler = {
  musteri: { etiket: 'Müşteri', cogulEtiket: 'Müşteriler' },
  satici: { etiket: 'Satıcı', cogulEtiket: 'Satıcılar' },
  kasa: { etiket: 'Kasa', cogulEtiket: 'Kasalar' },
  banka: { etiket: 'Banka', cogulEtiket: 'Bankalar' },
  personel: { etiket: 'Personel', cogulEtiket: 'Personeller' },
  gider: { etiket: 'Gider', cogulEtiket: 'Giderler' },
  diger: { etiket: 'Diğer', cogulEtiket: 'Diğer Cariler' },
}

export type CariKartTuru = keyof typeof turler
export const cariKartTurleri: Readonly<Record<CariKartTuru, { etiket: string; cogulEtiket: string }>> = turler

/** The kind that a word of a location names. */
export function slugdan(slug: string | undefined): CariKartTuru | undefined {
  return slug !== undefined && Object.hasOwn(turler, slug) ? (slug as CariKartTuru) : undefined
}
