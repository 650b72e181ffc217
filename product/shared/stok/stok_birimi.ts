/** The units that stock is counted and sold in. */
export const stokBirimEtiketleri = {
  adet: 'Adet',
  saat: 'Saat',
  metre: 'Metre',
  kg: 'Kg',
  gun: 'Gün',
  hafta: 'Hafta',
  ay: 'Ay',
}
export type StokBirimi = keyof typeof stokBirimEtiketleri
