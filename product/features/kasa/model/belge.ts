/*
 * Shapes of account documents, as a short row and in full, with a filter for receipts and two
 * checks on a full document. The full shape adds the lines and the state that decides on a
 * cancellation. The checks build on each other: a document that is no receipt cannot be cancelled
 * either.
 */
import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'
import { CariBelgeTip } from '#product/api/model/ortak.ts'
import type { MakbuzTuru } from '#product/shared/kasa/makbuz_turu.ts'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'

export interface MakbuzFiltresi {
  readonly arama: string
  readonly tur: MakbuzTuru
}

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
export interface CariBelge {
  readonly id: string
  /** Goes back with a cancellation. */
  readonly damga?: string
  readonly tur?: CariBelgeTip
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
export function makbuzMu({ tur }: CariBelge): boolean {
  // An absent kind equals neither value, so a document of unknown kind is no receipt.
  return tur === CariBelgeTip.TahsilatMakbuzu || tur === CariBelgeTip.TediyeMakbuzu
}

/**
 * An absent or empty damga refuses the cancellation, since it has to go back with it.
 */
export function iptalEdilebilirMi(belge: CariBelge): boolean {
  return makbuzMu(belge) && !belge.iptal && !belge.kilitli && Boolean(belge.damga)
}
