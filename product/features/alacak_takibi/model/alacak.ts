/*
 * Describes the debtor list: the filter it is asked with, one debtor's row, and a page of rows
 * with totals. Amounts are `Para`, and whether a debtor is overdue is derived from the row and not
 * stored in it.
 */
import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'

/**
 * The keys are the filter's values and the texts their labels; the repository compares with
 * 'gecikmis' by name.
 */
export const alacakSuzgecleri = { tumu: 'Tümü', gecikmis: 'Gecikmiş' }
type AlacakSuzgeci = keyof typeof alacakSuzgecleri

export interface AlacakFiltresi {
  readonly arama: string
  readonly suzgec: AlacakSuzgeci
  /** Only this debtor. */
  readonly cariHesapId?: string
}

export interface AlacakSatiri {
  readonly cariHesapId: string
  readonly ad: string
  readonly telefon?: string
  readonly kalanBorc: Para
  readonly gecikmisTutar: Para
  readonly gecikmeGun: number
  readonly acikBelgeSayisi: number
  readonly kaldigiYer?: string
  readonly sonrakiOdemeTarihi?: TarihSaat
  readonly enEskiGecikmisVade?: TarihSaat
}

/**
 * The amount decides, not the days: a debtor with 1 kuruş overdue and `gecikmeGun` 0 counts as
 * overdue.
 */
export function gecikmisMi({ gecikmisTutar }: AlacakSatiri): boolean {
  return gecikmisTutar.kurus > 0
}

/** Debtors, with the totals of all that match, loaded or not. */
export interface AlacakSayfasi {
  readonly liste: SayfaliListe<AlacakSatiri>
  readonly toplamKalan: Para
  readonly toplamGecikmis: Para
  readonly adet: number
}
