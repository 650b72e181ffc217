/** What a receipt form writes. */
export const makbuzTuruEtiketleri = { tahsilat: 'Tahsilat', tediye: 'Tediye' }
export type MakbuzTuru = keyof typeof makbuzTuruEtiketleri
