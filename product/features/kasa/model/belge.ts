import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'
import type { OdemeKanali } from './odeme_kanali.ts'

/** Whether money came in or went out. */
export type KasaYonu = 'giris' | 'cikis'
export const yonHarfleri: Readonly<Record<KasaYonu, string>> = { giris: 'G', cikis: 'Ç' }

const turler = {
  tahsilat: { etiket: 'Tahsilat Makbuzu', yon: 'giris' },
  tediye: { etiket: 'Tediye Makbuzu', yon: 'cikis' },
  virman: { etiket: 'Cari Fiş' },
  giderOdeme: { etiket: 'Gider Ödeme Fişi', yon: 'cikis' },
  cariDevir: { etiket: 'Cari Devir Fişi' },
  hakedis: { etiket: 'Personel Hakediş Fişi' },
} as const

/** The kinds of account document. */
export type CariBelgeTuru = keyof typeof turler
export const cariBelgeTurleri: Readonly<Record<CariBelgeTuru, { etiket: string; yon?: KasaYonu }>> = turler

/** A row of the receipt list. */
export interface MakbuzSatiri {
  readonly id: string
  readonly belgeNo?: string
  readonly tarih?: TarihSaat
  readonly tutar: Para
  readonly hesapAd?: string
  readonly iptal: boolean
}

export interface BelgeKalemi {
  readonly karsiHesap?: string
  readonly tutar: Para
  readonly aciklama?: string
  /** The document that the line settles. */
  readonly kaynakBelgeNo?: string
}

/** An account document in full. */
export interface BelgeOzeti {
  readonly id: string
  /** Goes back with a cancellation. */
  readonly damga?: string
  readonly tur?: CariBelgeTuru
  readonly belgeNo?: string
  readonly tarih?: TarihSaat
  readonly tutar: Para
  readonly kanal?: OdemeKanali
  readonly cari?: string
  readonly aciklama?: string
  readonly iptal: boolean
  readonly iptalNedeni?: string
  /** A cash closing holds it. */
  readonly kilitli: boolean
  readonly kalemler: readonly BelgeKalemi[]
}

/** Only receipts are printed, shared and cancelled. */
export function makbuzMu({ tur }: BelgeOzeti): boolean {
  return tur === 'tahsilat' || tur === 'tediye'
}

export function iptalEdilebilirMi(belge: BelgeOzeti): boolean {
  return makbuzMu(belge) && !belge.iptal && !belge.kilitli && Boolean(belge.damga)
}
