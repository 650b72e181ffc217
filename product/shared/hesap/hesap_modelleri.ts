import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'
import type { QrAdresi } from '#common/widgets/qr/qr_adresi.ts'

/** What the card of every account has, whoever the account belongs to. */
export interface HesapKarti {
  readonly id: string
  /** Goes back with a change of the card. */
  readonly damga?: string
  /** What the account's QR code says; missing where it has none that can be drawn. */
  readonly qrAdresi?: QrAdresi
  /** Nothing new may be written for one that is not. */
  readonly aktif: boolean
  readonly ozet: HesapOzeti
}

/** What is between the house and an account. */
export interface HesapOzeti {
  readonly borc: Para
  readonly alacak: Para
  /** Above zero where the account owes. */
  readonly bakiye: Para
  readonly vadesiGecen: Para
  readonly vadesiGelmemis: Para
  readonly sonOdeme?: {
    readonly tarih: TarihSaat
    readonly tutar: Para
    /** Paid to the account, not by it. */
    readonly tediyeMi: boolean
  }
}

/** A line in the ledger of an account. */
export interface HesapHareketi {
  readonly id: string
  readonly tarih?: TarihSaat
  /** What kind of document wrote it; rents and trade documents have none. */
  readonly belgeTuru?: string
  readonly belgeNo?: string
  readonly borcMu: boolean
  readonly tutar: Para
  /** How it was paid, or what it was for. */
  readonly odeme?: string
  readonly karsiHesap?: string
  readonly aciklama?: string
  readonly iptal: boolean
}
