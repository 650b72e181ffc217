import type { AlinmayanKod } from '#product/shared/okutma/alinmayan_kod.ts'

/** The documents that a desktop screen has the phone scan for. */
export const okutmaBelgeEtiketleri = {
  tahsilat: 'Tahsilat',
  yeniGiris: 'Yeni Giriş',
  satis: 'Satış',
  alis: 'Alım',
  musteriKarti: 'Müşteri Kartı',
}
export type OkutmaBelgesi = keyof typeof okutmaBelgeEtiketleri

/** Goods go on sales and purchases only; customers go on every document. */
export const stokAlirMi = (belge: OkutmaBelgesi) => belge === 'satis' || belge === 'alis'

/** What the desktop screen has got so far, from this phone and otherwise. */
export interface MasaustuOturumu {
  readonly belge: OkutmaBelgesi
  readonly musteriSayisi: number
  readonly stokSayisi: number
  readonly toplamAdet: number
}

/** A customer or a stock item that a scan has put on the document. */
export interface OkutmaSatiri {
  readonly tur: 'musteri' | 'stok'
  readonly id: string
  readonly kod: string
  readonly ad: string
  /** How many this scan has added. */
  readonly adet: number
  /** How many there are on the document. */
  readonly toplamAdet: number
}

export interface MasaustuOkutmaDurumu extends MasaustuOturumu {
  /** What this phone has scanned, the newest first, each once. */
  readonly musteriler: readonly OkutmaSatiri[]
  readonly stoklar: readonly OkutmaSatiri[]
  readonly sonOkutma?: OkutmaSatiri
  /** The scans that were refused, the newest first. */
  readonly alinmayanlar: readonly AlinmayanKod[]
  /** Scans without an answer yet. */
  readonly bekleyen: number
}

/**
 * The state after a scan was taken that was sent in another one. Where the total on show has become known since, the
 * two answers may have come in the wrong order. Totals only grow, and the greater one is then the newer.
 */
export function okutmaylaDurum(
  durum: MasaustuOkutmaDurumu,
  gelen: OkutmaSatiri,
  gonderilirken: MasaustuOkutmaDurumu,
): MasaustuOkutmaDurumu {
  const liste = gelen.tur === 'musteri' ? 'musteriler' : 'stoklar'
  const onceki = durum[liste].find(({ id }) => id === gelen.id)
  const satir =
    onceki && !gonderilirken[liste].includes(onceki)
      ? { ...gelen, toplamAdet: Math.max(onceki.toplamAdet, gelen.toplamAdet) }
      : gelen
  const satirlar = [satir, ...durum[liste].filter((diger) => diger !== onceki)]
  const yeni = { ...durum, [liste]: satirlar, sonOkutma: satir }
  if (gelen.tur === 'musteri') return onceki ? yeni : { ...yeni, musteriSayisi: durum.musteriSayisi + 1 }
  // The first piece on the document: an item that the desktop had before is no new one.
  const ilk = gelen.toplamAdet === gelen.adet
  return {
    ...yeni,
    stokSayisi: durum.stokSayisi + (ilk ? 1 : 0),
    toplamAdet: durum.toplamAdet + gelen.adet,
  }
}
