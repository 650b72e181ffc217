import type { TarihFiltresi } from '#common/core/model/tarih_filtresi.ts'
import type { Para } from '#common/core/para/para.ts'
import type { MusteriSuzgeci } from './musteri_suzgeci.ts'

/** A customer as lists show one. */
export interface MusteriSatiri {
  readonly id: string
  /** May be empty. */
  readonly adSoyad: string
  readonly telefon?: string
  /** Only while the customer stays here. */
  readonly kaldigiYer?: string
  /** Negative where the customer has paid too much. */
  readonly kalanBorc: Para
}

/** A customer as their own card shows them. */
export interface MusteriKarti {
  readonly id: string
  /** May be empty. */
  readonly adSoyad: string
  readonly hesapKodu?: string
}

/** Which customers to list. Equal filters share one list. */
export interface MusteriFiltresi {
  /** As typed. */
  readonly arama: string
  readonly suzgec: MusteriSuzgeci
  readonly tarih: TarihFiltresi
}

export const tumMusteriler: MusteriFiltresi = { arama: '', suzgec: 'tumu', tarih: {} }
