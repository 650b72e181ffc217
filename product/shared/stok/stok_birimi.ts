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

/** What goods and services are counted in; the units of time are for cards that have one already. */
export const sayilanBirimler: readonly StokBirimi[] = ['adet', 'saat', 'metre', 'kg']
