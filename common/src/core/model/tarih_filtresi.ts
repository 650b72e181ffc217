/*
 * Describes the date ranges that can narrow a list, with the labels of each, and turns a range
 * into text. `filtreTarihAlanlari` drives the check for an active filter.
 */
import { Bicim } from '../l10n/bicim.ts'
import type { TarihAraligi } from './tarih_araligi.ts'

/** The dates by which a list can be narrowed down; an absent range leaves its date open. */
export interface TarihFiltresi {
  readonly giris?: TarihAraligi | undefined
  readonly odeme?: TarihAraligi | undefined
  readonly sonTahsilat?: TarihAraligi | undefined
}

export type FiltreTarihAlani = keyof TarihFiltresi

interface AlanAdlari {
  alan: FiltreTarihAlani
  etiket: string
  kisaEtiket: string
}

export const filtreTarihAlanlari: readonly AlanAdlari[] = [
  { alan: 'giris', etiket: 'Giriş tarihi', kisaEtiket: 'Giriş' },
  { alan: 'odeme', etiket: 'Ödeme tarihi', kisaEtiket: 'Ödeme' },
  { alan: 'sonTahsilat', etiket: 'Son tahsilat tarihi', kisaEtiket: 'Son Tahsilat' },
]

/**
 * Looks at the listed fields alone: a date added to `TarihFiltresi` without an entry in
 * `filtreTarihAlanlari` would not count as active, and the compiler would not complain.
 */
export function tarihFiltresiEtkin(filtre: TarihFiltresi): boolean {
  return filtreTarihAlanlari.some(({ alan }) => filtre[alan])
}

export function aralikMetni({ baslangic, bitis }: TarihAraligi): string {
  return `${Bicim.tarih(baslangic)} – ${Bicim.tarih(bitis)}`
}
