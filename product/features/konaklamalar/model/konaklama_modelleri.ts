import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'

export const odemePeriyotEtiketleri = { gunluk: 'Günlük', haftalik: 'Haftalık', aylik: 'Aylık' }
export type OdemePeriyot = keyof typeof odemePeriyotEtiketleri
export const odemePeriyotlari = Object.keys(odemePeriyotEtiketleri) as OdemePeriyot[]

export const konaklamaDurumEtiketleri = {
  devamEdiyor: 'Devam Ediyor',
  ayrildi: 'Ayrıldı',
  borcluAyrildi: 'Borçlu Ayrıldı',
}
export type KonaklamaDurum = keyof typeof konaklamaDurumEtiketleri

/** A stay as lists, cards and the stay operations show it. */
export interface AktifKonaklama {
  readonly konaklamaId: string
  readonly musteriAdi: string
  readonly cariHesapId?: string
  readonly telefon?: string
  readonly telefon2?: string
  /** Floor, room and bed as the server words them; `yerEtiketi` gives what to show. */
  readonly yer?: string
  readonly katAdi?: string
  readonly odaNo?: string
  readonly yatakNo?: string
  readonly girisTarihi?: TarihSaat
  readonly sonrakiOdemeTarihi?: TarihSaat
  readonly sonTahsilatTarihi?: TarihSaat
  readonly sonTahsilatTutar?: Para
  readonly periyot?: OdemePeriyot
  /** Negative where the customer has paid too much. */
  readonly kalanBorc: Para
  readonly gecikmeVar: boolean
  /** Only known where the stay was asked for by itself. */
  readonly durum?: KonaklamaDurum
}

/** Where the guest sleeps; empty when nothing is known. */
export function yerEtiketi({ yer, katAdi, odaNo, yatakNo }: AktifKonaklama): string {
  if (yer) return yer
  const parcalar = [katAdi, odaNo && `Oda ${odaNo}`, yatakNo && `Yatak ${yatakNo}`]
  return parcalar.filter(Boolean).join(' / ')
}

/** A list of active stays names no status: what it holds is going on. */
export function devamEdiyorMu({ durum }: AktifKonaklama): boolean {
  return durum === undefined || durum === 'devamEdiyor'
}

export interface KiraDonemi {
  readonly donemBaslangic?: TarihSaat
  readonly donemBitis?: TarihSaat
  readonly vadeTarihi?: TarihSaat
  readonly periyot?: OdemePeriyot
  readonly tutar: Para
}

/** A collection receipt that the cancellation of a stay would touch. */
export interface IptalTahsilati {
  readonly id: string
  readonly belgeNo?: string
  readonly tarih?: TarihSaat
  readonly tutar: Para
  /** A cash closing holds it. */
  readonly kilitli: boolean
  /** Also covers what is not of the stay. */
  readonly baskaKalemVar: boolean
}

/** What the cancellation of a stay would undo. */
export interface KonaklamaIptalOnizleme {
  readonly konaklamaId: string
  readonly damga?: string
  readonly musteriAdi?: string
  readonly kiraBelgeSayisi: number
  readonly kiraToplam: Para
  readonly odenenToplam: Para
  readonly tahsilatlar: readonly IptalTahsilati[]
  readonly iptalEdilebilir: boolean
  readonly engelMesaji?: string
}

/** The server's proposal for the next payment date of a stay. */
export interface SonrakiOdemeOnerisi {
  readonly oneri?: TarihSaat
  readonly mevcutTarih?: TarihSaat
  readonly aciklama?: string
  /** Goes back with a change of the date. */
  readonly damga?: string
}

/** One stay of a customer's past. */
export interface GecmisKonaklama {
  readonly id: string
  /** The last place, where the customer moved during the stay. */
  readonly yer?: string
  readonly girisTarihi?: TarihSaat
  readonly cikisTarihi?: TarihSaat
  readonly periyot?: OdemePeriyot
  readonly durum?: KonaklamaDurum
  readonly iptal: boolean
}
