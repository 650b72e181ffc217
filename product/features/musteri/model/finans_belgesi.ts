import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'

export const finansBelgesiEtiketleri = { tahsilat: 'Tahsilat', tediye: 'Tediye', kira: 'Kira' }
export type FinansBelgesiTuru = keyof typeof finansBelgesiEtiketleri

/** A receipt or a rent document of a customer. */
export interface FinansBelgesi {
  readonly id?: string
  readonly tur: FinansBelgesiTuru
  /** By which the document is opened; missing for a rent without a document behind it. */
  readonly belgeId?: string
  readonly belgeNo?: string
  readonly tarih?: TarihSaat
  /** Rents have a due date, */
  readonly vade?: TarihSaat
  /** receipts a way of payment. */
  readonly odeme?: string
  readonly tutar: Para
  readonly borcMu: boolean
  readonly iptal: boolean
}
