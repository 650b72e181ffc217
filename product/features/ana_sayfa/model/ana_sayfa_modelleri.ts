import type { Para } from '#common/core/para/para.ts'
import type { KasaYonu } from '#product/shared/kasa/kasa_yonu.ts'

export interface AnaSayfaOzeti {
  readonly doluSayisi: number
  readonly toplamKapasite: number
  /** A percentage. */
  readonly dolulukOrani: number
  readonly bugunkuTahsilat: Para
  readonly gecikmisTutar: Para
}

export interface OdemeBekleyenler {
  /** What all debtors owe together, not only those listed. */
  readonly toplamKalan: Para
  readonly adet: number
  /** Those who owe most. */
  readonly musteriler: readonly BorcluMusteri[]
}

export interface BorcluMusteri {
  readonly cariHesapId: string
  readonly ad: string
  readonly kalanBorc: Para
  readonly kaldigiYer?: string
  readonly gecikmis: boolean
}

export interface GunlukDefterOzeti {
  readonly toplamGiris: Para
  readonly toplamCikis: Para
  readonly adet: number
  /** The first of the day's documents. */
  readonly hareketler: readonly DefterHareketi[]
}

export interface DefterHareketi {
  readonly id: string
  readonly tutar: Para
  readonly yon?: KasaYonu
  readonly hesapAd?: string
  readonly tur?: string
  readonly iptal: boolean
}
