import { birlestir } from '#common/core/l10n/birlestir.ts'
import { herBirinden } from '#common/core/model/metin.ts'
import type { Para } from '#common/core/para/para.ts'
import type { StokUpdateDTO } from '#product/api/model/stok.ts'
import { type StokBirimi, stokBirimEtiketleri } from '#product/shared/stok/stok_birimi.ts'
import { type StokSinifi, stokSinifEtiketleri } from './stok_sinifi.ts'

/** The texts that a stock card may go without. The server's record calls them the same. */
const ekMetinler = ['barkod', 'icBarkod', 'depo', 'raf'] as const
export type EkMetin = (typeof ekMetinler)[number]

export const ekMetinleri = herBirinden(ekMetinler)

/** What the staff write on a stock card. */
export interface StokBilgileri extends Readonly<Partial<Record<EkMetin, string | undefined>>> {
  /** May be empty. */
  readonly kod: string
  /** May be empty. */
  readonly ad: string
  readonly sinif?: StokSinifi | undefined
  readonly birim?: StokBirimi | undefined
  readonly satisFiyati: Para
  readonly aktif: boolean
}

export interface StokKarti extends StokBilgileri {
  readonly id: string
  /** Changes with every write to the card, a picture included. */
  readonly damga?: string | undefined
  readonly resimVar: boolean
  /** How much is left, where that is counted. */
  readonly kalan?: number | undefined
  /** The card as it came, to go back with a change. */
  readonly gelen: StokUpdateDTO
}

export const stokDurumEtiketleri = { tumu: 'Tüm durumlar', aktif: 'Aktif', pasif: 'Pasif' }
type StokDurumu = keyof typeof stokDurumEtiketleri

/** Which stock cards to list. Equal filters share one list. */
export interface StokFiltresi {
  /** As typed. */
  readonly arama: string
  readonly sinif?: StokSinifi | undefined
  readonly durum: StokDurumu
}

export const tumStoklar: StokFiltresi = { arama: '', durum: 'tumu' }

/** Code and name, for places with room for one text. */
export function stokEtiketi({ kod, ad }: StokBilgileri): string {
  return `${kod.trim()} ${ad.trim()}`.trim() || '—'
}

/** The second line of a row: code, kind and unit, as far as they are known. */
export function stokAltMetni({ kod, sinif, birim }: StokBilgileri): string {
  return birlestir(kod.trim(), sinif && stokSinifEtiketleri[sinif], birim && stokBirimEtiketleri[birim])
}

/** What is written on a card, without what the server keeps of it. */
export function stokBilgileri(kart: StokBilgileri): StokBilgileri {
  const { sinif, birim, satisFiyati, aktif } = kart
  const [kod, ad] = [kart.kod.trim(), kart.ad.trim()]
  return { kod, ad, sinif, birim, satisFiyati, aktif, ...ekMetinleri((metin) => kart[metin]) }
}

export interface StokKaydiIstegi {
  /** The card being changed, as it was read last; a new one without it. */
  readonly kart?: StokKarti | undefined
  readonly bilgiler: StokBilgileri
  /** The code was proposed by the server, which gives the next one should it be taken by now. */
  readonly kodOtomatik?: boolean
  /** The same for the internal barcode of a card that exists already. */
  readonly icBarkodOtomatik?: boolean
}

export interface StokKaydi {
  readonly id: string
  /** What the server has stored, as far as it says. */
  readonly kod?: string | undefined
  readonly icBarkod?: string | undefined
}
