/** What a stock card stands for. */
export const stokSinifEtiketleri = { mal: 'Mal', hizmet: 'Hizmet', diger: 'Diğer' }
export type StokSinifi = keyof typeof stokSinifEtiketleri
