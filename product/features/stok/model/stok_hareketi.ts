import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'

/** What moves stock, in the order of the filters. */
export const stokHareketEtiketleri = {
  servis: 'Servis',
  satis: 'Satış',
  giris: 'Giriş',
  devir: 'Devir',
  sayim: 'Sayım',
  fire: 'Fire',
  kira: 'Kira',
  alis: 'Alım',
}
export type StokHareketTuru = keyof typeof stokHareketEtiketleri

/** The documents that movements come from. */
export type StokHareketKaynagi = 'satisBelgesi' | 'stokFisi' | 'alisBelgesi'

export interface StokHareketi {
  readonly id: string
  readonly tur?: StokHareketTuru | undefined
  /** The change of the quantity, with its sign. */
  readonly etki: number
  readonly tarih?: TarihSaat | undefined
  readonly iptal: boolean
  readonly aciklama?: string | undefined
  readonly kaynak?: StokHareketKaynagi | undefined
  readonly kaynakBelgeId?: string | undefined
  readonly kaynakBelgeNo?: string | undefined
}

/** Which movements to list: those of one card, of one kind or of all. */
export interface StokHareketFiltresi {
  readonly stokId: string
  readonly tur?: StokHareketTuru | undefined
}

/** What all movements of one kind come to. */
interface StokIslemOzeti {
  readonly tur: StokHareketTuru
  readonly satirSayisi: number
  readonly miktar: number
  readonly tutar?: Para | undefined
}

/** What has become of a stock item so far. */
export interface StokOzeti {
  /** Without it only `kullanimMiktari` says something about quantities. */
  readonly miktarTakipli: boolean
  readonly giren: number
  readonly cikan: number
  readonly kalan: number
  readonly kullanimMiktari: number
  readonly girenTutar?: Para | undefined
  readonly cikanTutar?: Para | undefined
  readonly tutarBakiyesi?: Para | undefined
  readonly ortalamaAlisFiyati?: Para | undefined
  readonly ortalamaSatisFiyati?: Para | undefined
  readonly islemler: readonly StokIslemOzeti[]
}
