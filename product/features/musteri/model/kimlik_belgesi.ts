import { ayniSozler } from '#common/core/kayit/ayni_sozler.ts'
import { simdi, type TarihSaat } from '#common/core/model/tarih_saat.ts'

export const kimlikBelgesiEtiketleri = {
  kimlik: 'Kimlik',
  pasaport: 'Pasaport',
  fotograf: 'Fotoğraf',
  diger: 'Diğer',
}
type KimlikBelgesiTuru = keyof typeof kimlikBelgesiEtiketleri

/** A photo that proves who a customer is. */
export interface KimlikBelgesi {
  readonly id: string
  readonly tur?: KimlikBelgesiTuru
  readonly dosyaAdi?: string
  /** In bytes. */
  readonly boyut: number
  readonly tarih?: TarihSaat
  readonly aciklama?: string
}

export interface YeniKimlikBelgesi {
  readonly musteriId: string
  readonly tur: KimlikBelgesiTuru
  /** A JPEG. */
  readonly foto: Blob
  readonly dosyaAdi: string
  /** As typed. */
  readonly aciklama: string
}

/** Whether a stored document says of its photo what a new one says. */
export function ayniBelge(kayitli: KimlikBelgesi, { tur, aciklama }: YeniKimlikBelgesi): boolean {
  return kayitli.tur === tur && ayniSozler(kayitli.aciklama ?? '', aciklama)
}

const mega = 1024 * 1024

export const enBuyukBelge = 10 * mega

/** 1025 bytes read 2 KB, 1572864 read 1.5 MB. */
export function boyutMetni(boyut: number): string {
  return boyut < mega ? `${Math.ceil(boyut / 1024)} KB` : `${(boyut / mega).toFixed(1)} MB`
}

/** belge-20260515-093005.jpg: by the second at which the photo was taken. */
export function belgeDosyaAdi(): string {
  const [gun, saat] = simdi().toString({ smallestUnit: 'second' }).split('T') as [string, string]
  return `belge-${gun.replaceAll('-', '')}-${saat.replaceAll(':', '')}.jpg`
}
