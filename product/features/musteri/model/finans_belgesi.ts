import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'

export const musteriBelgeEtiketleri = { tahsilat: 'Tahsilat', tediye: 'Tediye', kira: 'Kira' }
export type MusteriBelgeTuru = keyof typeof musteriBelgeEtiketleri

/** A receipt or a rent document of a customer. */
export interface MusteriBelgeSatiri {
  readonly id?: string
  readonly tur: MusteriBelgeTuru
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
