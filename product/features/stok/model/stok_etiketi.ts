/** The layouts that the label of a stock card can have. */
export const stokEtiketTurleri = {
  stokEtiketi: { etiket: 'Stok Etiketi', aciklama: 'Ad, kod, barkod ve QR' },
  stokQrEtiketi: { etiket: 'Stok QR Etiketi', aciklama: 'Yalnız QR, kod ve ad' },
}
export type StokEtiketTuru = keyof typeof stokEtiketTurleri
