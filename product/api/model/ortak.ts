import { type Kayit, kayit, sayfa, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import {
  anahtarli,
  liste,
  mantiksal,
  metin,
  ondalik,
  serbest,
  serbestNesne,
  tamsayi,
  tarihSaat,
} from '../kit/tur.ts'

// Kept the same in every record:
// - `id` and the fields that end in `Id` hold GUIDs.
// - `damga` is the version of a record. It comes with the record and goes back unchanged with every change, which
//   the server refuses if somebody else has changed the record since.
// - `islemAnahtari` names one save. A repeated send carries the same key and is not stored twice.
// - Amounts are in lira, rates in percent. A day is the local midnight at which it begins.

export const BirimTip = kodlar('BirimTip', {
  Adet: 1,
  Saat: 2,
  Metre: 3,
  Kg: 4,
  Gun: 5,
  Hafta: 6,
  Ay: 7,
})
export type BirimTip = Kod<typeof BirimTip>

/** Whether an account owes money or is owed money. */
export const BorcDurumu = kodlar('BorcDurumu', { Borclu: 1, Alacakli: 2 })
export type BorcDurumu = Kod<typeof BorcDurumu>

/** The side of a movement: debit or credit. */
export const CariBATip = kodlar('CariBATip', { Borc: 0, Alacak: 1 })
export type CariBATip = Kod<typeof CariBATip>

/** The documents that are written against accounts. */
export const CariBelgeTip = kodlar('CariBelgeTip', {
  TahsilatMakbuzu: 1,
  TediyeMakbuzu: 2,
  Virman: 3,
  GiderOdemeFisi: 4,
  CariDevirFisi: 5,
  PersonelHakedisFisi: 6,
})
export type CariBelgeTip = Kod<typeof CariBelgeTip>

export const CariHesapKartTip = kodlar('CariHesapKartTip', {
  Musteri: 1,
  Kasa: 2,
  Banka: 3,
  Personel: 4,
  Diger: 5,
  Gider: 6,
  Satici: 7,
})
export type CariHesapKartTip = Kod<typeof CariHesapKartTip>

/** What moved an account; for receipts, how the money was paid. */
export const CariIslemTip = kodlar('CariIslemTip', {
  Servis: 1,
  Iptal: 2,
  Iade: 3,
  Devir: 4,
  Satis: 5,
  Nakit: 6,
  KrediKarti: 7,
  HavaleEft: 8,
  Hakedis: 9,
  Kira: 10,
  Alis: 11,
})
export type CariIslemTip = Kod<typeof CariIslemTip>

export const CariKimlikTip = kodlar('CariKimlikTip', { Bireysel: 1, Kurumsal: 2 })
export type CariKimlikTip = Kod<typeof CariKimlikTip>

export const DolulukDurumu = kodlar('DolulukDurumu', { Bos: 1, Kismi: 2, Dolu: 3, Pasif: 4 })
export type DolulukDurumu = Kod<typeof DolulukDurumu>

/** Whether a stay rents the whole room or one bed. */
export const KiralamaTipi = kodlar('KiralamaTipi', { TumOda: 1, Yatak: 2 })
export type KiralamaTipi = Kod<typeof KiralamaTipi>

export const KolonFiltreOperatoru = kodlar('KolonFiltreOperatoru', {
  Icerir: 1,
  Esittir: 2,
  IleBaslar: 3,
  Buyuk: 4,
  BuyukEsit: 5,
  Kucuk: 6,
  KucukEsit: 7,
  Arasinda: 8,
  Icinde: 9,
  Bos: 10,
  BosDegil: 11,
})
export type KolonFiltreOperatoru = Kod<typeof KolonFiltreOperatoru>

/** The areas of the system that permissions name. */
export const MenuEnum = kodlar('MenuEnum', {
  Dashboard: 1,
  Doluluk: 2,
  Satislar: 100,
  Stoklar: 101,
  StokFisleri: 102,
  AlisBelgeleri: 103,
  YeniGiris: 150,
  AktifKonaklamalar: 151,
  Katlar: 152,
  Odalar: 153,
  Musteriler: 200,
  Personeller: 201,
  KasaHesaplari: 202,
  GiderHesaplari: 203,
  DigerCariHesaplar: 204,
  Saticilar: 205,
  CariBelgeler: 300,
  Tahsilat: 301,
  Tediye: 302,
  KasaTeslimleri: 303,
  KasaKapamalari: 304,
  GiderOdemeFisleri: 305,
  CariDevirFisleri: 306,
  HakedisFisleri: 307,
  GunlukDefter: 308,
  KasaIslemleri: 350,
  AlacakTakibiBelge: 351,
  MusteriEkstresi: 400,
  StokEkstresi: 401,
  StokHareketListesi: 402,
  TahsilatRaporu: 450,
  BorcluListesi: 451,
  DolulukRaporu: 452,
  VeriAktarim: 500,
  Kullanicilar: 900,
  IslemGecmisi: 901,
  MenuYetkileri: 902,
  IsletmeBilgileri: 903,
  SistemTanimlari: 904,
  PrintAgent: 905,
})
export type MenuEnum = Kod<typeof MenuEnum>

/** Staying, left, or left owing money. */
export const MusteriDurumu = kodlar('MusteriDurumu', { Aktif: 1, EskiMusteri: 2, BorcluAyrildi: 3 })
export type MusteriDurumu = Kod<typeof MusteriDurumu>

/** By the number of beds. */
export const OdaTipi = kodlar('OdaTipi', {
  Tek: 1,
  Cift: 2,
  UcKisilik: 3,
  DortKisilik: 4,
  Kogus: 5,
})
export type OdaTipi = Kod<typeof OdaTipi>

export const OdemePeriyodu = kodlar('OdemePeriyodu', { Gunluk: 1, Haftalik: 2, Aylik: 3 })
export type OdemePeriyodu = Kod<typeof OdemePeriyodu>

/** What an update does to a row that it carries. */
export const RowStateTip = kodlar('RowStateTip', { Unchanged: 0, Added: 1, Modified: 2, Deleted: 3 })
export type RowStateTip = Kod<typeof RowStateTip>

/** The kind of a trade document. */
export const TicariIslemTip = kodlar('TicariIslemTip', { Satis: 1, Alis: 2, Kira: 3, Diger: 4 })
export type TicariIslemTip = Kod<typeof TicariIslemTip>

export const Uyruk = kodlar('Uyruk', { TcVatandasi: 1, Yabanci: 2 })
export type Uyruk = Kod<typeof Uyruk>

export const YaziciKomutDili = kodlar('YaziciKomutDili', { Zpl: 0, Tspl: 1, EscPos: 2 })
export type YaziciKomutDili = Kod<typeof YaziciKomutDili>

export const StokTip = kodlar('StokTip', { Mal: 1, Hizmet: 2, Diger: 3 })
export type StokTip = Kod<typeof StokTip>

/** An account card in short, wherever a row names an account. */
export const CariHesapBilgiDTO = kayit('CariHesapBilgiDTO', {
  hesapKodu: metin,
  kartTuru: CariHesapKartTip,
  kimlikTuru: CariKimlikTip,
  aktif: mantiksal,
  ad: metin,
  soyad: metin,
  /** The trade name of a company. */
  unvan: metin,
  irtibat1: metin,
  irtibat2: metin,
  telefon1: metin,
  telefon2: metin,
  eposta: metin,
  tcKimlikNo: metin,
  vergiNo: metin,
  vergiDairesi: metin,
  ulke: metin,
  il: metin,
  ilce: metin,
  adres: metin,
  postaKodu: metin,
  uyruk: Uyruk,
  pasaportNo: metin,
  uyrukUlke: metin,
  pasaportGecerlilikTarihi: tarihSaat,
  dogumTarihi: tarihSaat,
})
export type CariHesapBilgiDTO = Kayit<typeof CariHesapBilgiDTO>

/** What was saved, with its new version. */
export const KayitSonucDTO = kayit('KayitSonucDTO', { id: metin, damga: metin })
export type KayitSonucDTO = Kayit<typeof KayitSonucDTO>
export const KayitSonucDTOCustomResponse = zarf(KayitSonucDTO)

/** The sale, purchase or rent behind a movement or a debt. */
export const KaynakBelgeOzetDTO = kayit('KaynakBelgeOzetDTO', {
  id: metin,
  islem: TicariIslemTip,
  belgeNo: metin,
  tarih: tarihSaat,
  tutar: ondalik,
  aciklama: metin,
  vadeTarihi: tarihSaat,
  odenen: ondalik,
  kalan: ondalik,
  iptalMi: mantiksal,
  /** The rent period, and further down the stay and its place, only for rents. */
  donemBaslangic: tarihSaat,
  donemBitis: tarihSaat,
  periyot: OdemePeriyodu,
  konaklamaGirisTarihi: tarihSaat,
  konaklamaCikisTarihi: tarihSaat,
  kat: metin,
  oda: metin,
  yatak: metin,
  /** The document's lines in one line of text. */
  kalemOzeti: metin,
  kalemSayisi: tamsayi,
})
export type KaynakBelgeOzetDTO = Kayit<typeof KaynakBelgeOzetDTO>

export const KolonFiltresi = kayit('KolonFiltresi', {
  kolon: metin,
  operator_: anahtarli('operator', KolonFiltreOperatoru),
  deger: metin,
  /** The upper end of a range. */
  deger2: metin,
  /** The values of a set. */
  degerler: liste(metin),
})
export type KolonFiltresi = Kayit<typeof KolonFiltresi>

export const KolonSiralama = kayit('KolonSiralama', { kolon: metin, azalan: mantiksal })
export type KolonSiralama = Kayit<typeof KolonSiralama>

/** A receipt that settles a sale, or that the cancellation of a stay would touch. */
export const SatisTahsilatDTO = kayit('SatisTahsilatDTO', {
  id: metin,
  damga: metin,
  belgeNo: metin,
  belgeTuru: CariBelgeTip,
  tarih: tarihSaat,
  /** How the money was paid. */
  islemTip: CariIslemTip,
  tutar: ondalik,
  iptalMi: mantiksal,
  /** A cash closing holds the receipt. */
  kilitli: mantiksal,
  /** The receipt settles other documents as well. */
  baskaKalemVar: mantiksal,
})
export type SatisTahsilatDTO = Kayit<typeof SatisTahsilatDTO>

/** One choice of a list. */
export const SecenekDTO = kayit('SecenekDTO', {
  id: metin,
  /** The label. */
  metin,
})
export type SecenekDTO = Kayit<typeof SecenekDTO>
export const SecenekDTOPageDTO = sayfa(SecenekDTO)
export const SecenekDTOPageDTOCustomResponse = zarf(SecenekDTOPageDTO)

/** A stock card in short. */
export const StokBilgiDTO = kayit('StokBilgiDTO', {
  kod: metin,
  ad: metin,
  tip: StokTip,
  birim: BirimTip,
  satisFiyati: ondalik,
  aktif: mantiksal,
  barkod: metin,
  /** The number that the server itself gave the item. */
  icBarkod: metin,
})
export type StokBilgiDTO = Kayit<typeof StokBilgiDTO>

export const GuidCustomResponse = zarf(metin, 'GuidCustomResponse')
export const StringCustomResponse = zarf(metin)
export const StringListCustomResponse = zarf(liste(metin))
export const Int32CustomResponse = zarf(tamsayi)
export const NoContentCustomResponse = zarf(serbest, 'NoContentCustomResponse')
export const ObjectCustomResponse = zarf(serbest)
export const StringObjectDictionaryCustomResponse = zarf(serbestNesne)
/** The areas that are withheld from the signed-in user. */
export const MenuEnumListCustomResponse = zarf(liste(MenuEnum))
