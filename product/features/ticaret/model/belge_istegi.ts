import type { Para } from '#common/core/para/para.ts'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'

export type SatirDurumu = 'eklendi' | 'degisti' | 'degismedi' | 'silindi'

export interface SatirIstegi {
  /** None for a new line. */
  readonly id?: string
  readonly durum: SatirDurumu
  readonly damga?: string
  readonly stokId?: string
  readonly aciklama?: string
  readonly miktar: number
  readonly birimFiyat: Para
}

/** All that the totals of a draft depend on. Equal questions have one answer. */
export interface HesapIstegi {
  /** The stored document that is being edited. */
  readonly belgeId?: string
  /** Its stamp, as it was loaded. */
  readonly damga?: string
  /** Removed lines too. */
  readonly satirlar: readonly SatirIstegi[]
  readonly iskonto: Para
  /** In percent. */
  readonly kdvOrani: number
}

/** A document to save. */
export interface BelgeIstegi extends HesapIstegi {
  /** The stored document's own fields differ from those it was loaded with. */
  readonly baslikDegisti: boolean
  readonly cariHesapId: string
  readonly tarih: Temporal.PlainDateTime
  /** Without one the server sets it. */
  readonly vade?: Temporal.PlainDateTime
  /** That of the stored document, where the change takes it away. */
  readonly silinenVade?: Temporal.PlainDateTime
  readonly saticiBelgeNo?: string
  readonly aciklama?: string
}

/** The money that is taken or paid in the same save. */
export interface OdemeIstegi {
  readonly karsiHesapId: string
  readonly kanal: OdemeKanali
  readonly tutar: Para
  readonly aciklama?: string
}

export interface BelgeIslemi {
  readonly belge: BelgeIstegi
  /** Only with a new document. */
  readonly odeme?: OdemeIstegi
}
