import type { CariHesapDetayDTO } from '#product/api/model/cari_hesap.ts'
import type { ReminderDetailDTO } from '#product/api/model/hatirlaticilar.ts'
import type { MusteriBelgeDTO } from '#product/api/model/musteri.ts'
import type {
  CariBATip,
  CariBelgeTip,
  CariHesapKartTip,
  CariIslemTip,
  OdaTipi,
  OdemePeriyodu,
  TicariIslemTip,
} from '#product/api/model/ortak.ts'
import type { StokIslemTip, StokListeDTO, StokYon } from '#product/api/model/stok.ts'
import type { MaliKalemTipi } from '#product/api/model/ticari_belge.ts'

export type Gun = Temporal.PlainDate
export type An = Temporal.PlainDateTime

type Yazilir<T> = { -readonly [A in keyof T]: T[A] }

/** Every amount of these records is in kuruş; only the replies are in lira. */
export interface Fiyat {
  aylik?: number
  haftalik?: number
  gunluk?: number
}

export interface Kat {
  id: string
  ad: string
  odalar: Oda[]
}

export interface Oda {
  id: string
  kat: Kat
  no: string
  tip: OdaTipi
  aktif: boolean
  /** For the whole room; empty where it is only let bed by bed. */
  fiyat: Fiyat
  yataklar: Yatak[]
}

export interface Yatak {
  id: string
  oda: Oda
  no: string
  aktif: boolean
  fiyat: Fiyat
}

/** A current account of any kind. What the ledger knows better (balance, state) is not kept here. */
export type Hesap = Yazilir<
  Omit<CariHesapDetayDTO, 'borc' | 'alacak' | 'bakiye' | 'gorunenAd' | 'musteriDurumu' | 'qrAdresi'>
> & {
  id: string
  damga: string
  hesapKodu: string
  kartTuru: CariHesapKartTip
  aktif: boolean
  qrKodu: string
  belgeler: MusteriBelgeDTO[]
}

export interface Yerlesim {
  oda: Oda
  /** Missing when the whole room is let. */
  yatak?: Yatak
  baslangic: Gun
  bitis?: Gun
  neden?: string
}

export interface Iptal {
  neden: string
  tarih: An
}

export interface Konaklama {
  id: string
  damga: string
  hesap: Hesap
  periyot: OdemePeriyodu
  giris: Gun
  /** The day of the check-out; missing while the stay goes on. */
  cikis?: Gun
  /** The day on which the next rent period begins. */
  sonrakiOdeme: Gun
  /** The day of the month that monthly periods keep to. */
  odemeGunu: number
  notlar?: string
  iptal?: Iptal
  yerlesimler: Yerlesim[]
}

export interface Donem {
  baslangic: Gun
  /** The first day that no longer belongs to the period. */
  bitis: Gun
  periyot: OdemePeriyodu
}

export interface BelgeSatiri {
  id: string
  damga: string
  stok?: Stok
  aciklama?: string
  miktar: number
  birimFiyat: number
}

/** A discount or a tax of a document. */
export interface MaliKalem {
  tipi: MaliKalemTipi
  siraNo?: number
  aciklama?: string
  /** In percent. */
  oran?: number
  /** Only where it does not follow from the rate. */
  tutar?: number
}

/** A rent, a sale or a purchase: what makes an account owe, or be owed. */
export interface TicariBelge {
  id: string
  damga: string
  islem: TicariIslemTip
  belgeNo: string
  saticiBelgeNo?: string
  hesap: Hesap
  tarih: An
  vade: Gun
  tutar: number
  aciklama?: string
  iptal?: Iptal
  konaklama?: Konaklama
  donem?: Donem
  yer?: Yerlesim
  satirlar: BelgeSatiri[]
  maliKalemler: readonly MaliKalem[]
}

export interface MakbuzKalemi {
  id: string
  /** The document that the line settles, where it settles one. */
  belge?: TicariBelge
  /** The cash or bank account; an opening balance has none. */
  karsiHesap?: Hesap
  tutar: number
  aciklama?: string
}

/** An account document: a receipt, an expense, a staff earning or an opening balance. */
export interface Makbuz {
  id: string
  damga: string
  tur: CariBelgeTip
  belgeNo: string
  hesap: Hesap
  /** The side on which the document stands in its own account. */
  ba: CariBATip
  islemTip: CariIslemTip
  tarih: An
  aciklama?: string
  kalemler: MakbuzKalemi[]
  iptal?: Iptal
}

export type Stok = Yazilir<Omit<StokListeDTO, 'kalan' | 'resimVar'>> & {
  id: string
  damga: string
  kod: string
  ad: string
  satisFiyati: number
  aktif: boolean
  resim?: { contentType: string; base64: string }
}

/** A change of the shelves that no sale or purchase made: an opening stock, a count, waste. */
export interface StokFisi {
  id: string
  belgeNo: string
  stok: Stok
  islemTip: StokIslemTip
  yon: StokYon
  tarih: An
  miktar: number
  birimFiyat: number
  aciklama?: string
  iptal?: Iptal
}

export type Hatirlatici = Yazilir<ReminderDetailDTO> & {
  id: string
  damga: string
  title: string
  olusturmaTarihi: An
  sahip: string
  /** The customer account that the reminder is kept for. */
  hesapId?: string
  portalda?: boolean
}
