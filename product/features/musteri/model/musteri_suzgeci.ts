/** The quick filters of the customer list. */
export const musteriSuzgecEtiketleri = {
  tumu: 'Tümü',
  kaliyor: 'Kalıyor',
  cikisYapti: 'Çıkış Yaptı',
  borcluCikisYapti: 'Borçlu Çıkış Yaptı',
  borclu: 'Borçlu',
}
export type MusteriSuzgeci = keyof typeof musteriSuzgecEtiketleri
