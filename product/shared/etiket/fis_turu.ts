/** The documents that have a receipt. */
export type FisTuru = 'satis' | 'alim' | 'tahsilat' | 'tediye' | 'kira'
