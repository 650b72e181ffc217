import { birlestir } from '#common/core/l10n/birlestir.ts'
import type { Para } from '#common/core/para/para.ts'
import { type StokBirimi, stokBirimEtiketleri } from './stok_birimi.ts'
import { type StokSinifi, stokSinifEtiketleri } from './stok_sinifi.ts'

/** A stock card as lists show it. */
export interface StokKarti {
  readonly id: string
  /** May be empty. */
  readonly kod: string
  /** May be empty. */
  readonly ad: string
  readonly sinif?: StokSinifi
  readonly birim?: StokBirimi
  readonly satisFiyati: Para
  readonly aktif: boolean
}

export const stokDurumEtiketleri = { tumu: 'Tümü', aktif: 'Aktif', pasif: 'Pasif' }
export type StokDurumu = keyof typeof stokDurumEtiketleri

/** Which stock cards to list. Equal filters share one list. */
export interface StokFiltresi {
  /** As typed. */
  readonly arama: string
  readonly sinif?: StokSinifi
  readonly durum: StokDurumu
}

export const tumStoklar: StokFiltresi = { arama: '', durum: 'tumu' }

/** Code and name, for places with room for one text. */
export function stokEtiketi({ kod, ad }: StokKarti): string {
  return `${kod.trim()} ${ad.trim()}`.trim() || '—'
}

/** The second line of a row: code, kind and unit, as far as they are known. */
export function stokAltMetni({ kod, sinif, birim }: StokKarti): string {
  return birlestir(kod.trim(), sinif && stokSinifEtiketleri[sinif], birim && stokBirimEtiketleri[birim])
}
