import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'
import type { CariBelgeTip } from '#product/api/model/ortak.ts'
import type { KasaYonu } from '#product/shared/kasa/kasa_yonu.ts'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'

export interface DefterSatiri {
  /** The document to open. */
  readonly id: string
  readonly tarih?: TarihSaat
  readonly tur?: CariBelgeTip
  readonly belgeNo?: string
  readonly tutar: Para
  /** None where money only changed its place, unless the book is that of one account. */
  readonly yon?: KasaYonu
  readonly cari?: string
  readonly karsiHesap?: string
  readonly aciklama?: string
  readonly kanal?: OdemeKanali
  readonly iptal: boolean
}

export interface DefterOzeti {
  readonly toplamGiris: Para
  readonly toplamCikis: Para
  readonly nakitGiris: Para
  readonly kartGiris: Para
  readonly havaleGiris: Para
  readonly nakitCikis: Para
}

export interface Defter {
  readonly ozet: DefterOzeti
  readonly liste: SayfaliListe<DefterSatiri>
}

export interface DefterFiltresi {
  /** The day, as its local midnight. */
  readonly gun: Temporal.PlainDateTime
  /** None for all accounts. */
  readonly hesapId?: string | undefined
  /** None for all channels. */
  readonly kanal?: OdemeKanali | undefined
  readonly arama: string
}
