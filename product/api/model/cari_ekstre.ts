/*
 * Describes two reports on account movements, a statement grouped by account and a flat list, and
 * the requests that send them to an email address. Both reports use the same row record: the
 * statement nests it under its accounts, while the list puts it directly on the page. Either
 * report has its own filter, which the matching send request contains whole.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import { CariBATip, CariHesapBilgiDTO, CariHesapKartTip, CariIslemTip, KaynakBelgeOzetDTO } from './ortak.ts'

/** The account documents under their own codes, and the trade documents. */
export const CariHareketBelgeTuru = kodlar('CariHareketBelgeTuru', {
  TahsilatMakbuzu: 1,
  TediyeMakbuzu: 2,
  Virman: 3,
  GiderOdemeFisi: 4,
  CariDevirFisi: 5,
  PersonelHakedisFisi: 6,
  SatisBelgesi: 7,
  KiraBelgesi: 8,
  AlisBelgesi: 9,
})
export type CariHareketBelgeTuru = Kod<typeof CariHareketBelgeTuru>

/**
 * `bakiye` is read as sent; nothing here adds it up from `borc` and `alacak`. `islemTip` is a code
 * to compare, `islemAdi` a text.
 */
export const CariRaporSatirDTO = kayit('CariRaporSatirDTO', {
  id: metin,
  tarih: tarihSaat,
  vadeTarihi: tarihSaat,
  islemTip: CariIslemTip,
  islemAdi: metin,
  belgeNo: metin,
  kaynakBelgeNo: metin,
  kaynakBelge: KaynakBelgeOzetDTO,
  aciklama: metin,
  hesapId: metin,
  hesapKodu: metin,
  hesapAd: metin,
  karsiHesapAd: metin,
  cariHesap: CariHesapBilgiDTO,
  karsiHesap: CariHesapBilgiDTO,
  borc: ondalik,
  alacak: ondalik,
  bakiye: ondalik,
  belgeId: metin,
  /** A text to show, not a code. */
  belgeTuru: metin,
})
export type CariRaporSatirDTO = Kayit<typeof CariRaporSatirDTO>

/**
 * There are balances for `devir` and `kapanis` but none for `donem`, which has `donemBorc` and
 * `donemAlacak` alone.
 */
export const CariEkstreHesapDTO = kayit('CariEkstreHesapDTO', {
  hesapId: metin,
  hesapKodu: metin,
  hesapAd: metin,
  kartTuru: CariHesapKartTip,
  devirBorc: ondalik,
  devirAlacak: ondalik,
  devirBakiye: ondalik,
  donemBorc: ondalik,
  donemAlacak: ondalik,
  kapanisBakiye: ondalik,
  satirlar: liste(CariRaporSatirDTO),
})
export type CariEkstreHesapDTO = Kayit<typeof CariEkstreHesapDTO>

/**
 * The page figures stand beside `hesaplar`; the rows inside an account have none of their own.
 */
export const CariEkstreDTO = kayit('CariEkstreDTO', {
  tarihBaslangic: tarihSaat,
  tarihBitis: tarihSaat,
  hesaplar: liste(CariEkstreHesapDTO),
  toplamDevir: ondalik,
  toplamBorc: ondalik,
  toplamAlacak: ondalik,
  toplamKapanis: ondalik,
  pageNumber: tamsayi,
  pageRows: tamsayi,
  totalPage: tamsayi,
  totalRecords: tamsayi,
})
export type CariEkstreDTO = Kayit<typeof CariEkstreDTO>
export const CariEkstreDTOCustomResponse = zarf(CariEkstreDTO)

/**
 * Accounts can be chosen by one id, by a pair of ids or by card kinds. The record lets these be
 * filled together and sets no precedence among them.
 */
export const CariEkstreFiltreDTO = kayit('CariEkstreFiltreDTO', {
  hesapId: metin,
  hesapBaslangicId: metin,
  hesapBitisId: metin,
  kartTurleri: liste(CariHesapKartTip),
  tarihBaslangic: tarihSaat,
  tarihBitis: tarihSaat,
  pageNumber: tamsayi,
  pageRows: tamsayi,
})
export type CariEkstreFiltreDTO = Kayit<typeof CariEkstreFiltreDTO>

/**
 * The nested filter brings its `pageNumber` and `pageRows` along, so a caller that reuses the
 * filter of a screen also sends the page shown there.
 */
export const CariEkstreGonderDTO = kayit('CariEkstreGonderDTO', {
  filtre: CariEkstreFiltreDTO,
  aliciEposta: metin,
})
export type CariEkstreGonderDTO = Kayit<typeof CariEkstreGonderDTO>

/**
 * `belgeTurleri` takes codes, whereas `belgeTuru` in a row is a text, so a value read from a row
 * cannot be put in here.
 */
export const CariHareketListesiFiltreDTO = kayit('CariHareketListesiFiltreDTO', {
  tarihBaslangic: tarihSaat,
  tarihBitis: tarihSaat,
  kartTurleri: liste(CariHesapKartTip),
  hesapId: metin,
  islemTipleri: liste(CariIslemTip),
  belgeTurleri: liste(CariHareketBelgeTuru),
  ba: CariBATip,
  arama: metin,
  pageNumber: tamsayi,
  pageRows: tamsayi,
})
export type CariHareketListesiFiltreDTO = Kayit<typeof CariHareketListesiFiltreDTO>

export const CariHareketListesiGonderDTO = kayit('CariHareketListesiGonderDTO', {
  filtre: CariHareketListesiFiltreDTO,
  aliciEposta: metin,
})
export type CariHareketListesiGonderDTO = Kayit<typeof CariHareketListesiGonderDTO>

export const CariHareketListesiSayfaDTO = kayit('CariHareketListesiSayfaDTO', {
  toplamBorc: ondalik,
  toplamAlacak: ondalik,
  net: ondalik,
  satirlar: liste(CariRaporSatirDTO),
  pageNumber: tamsayi,
  pageRows: tamsayi,
  totalPage: tamsayi,
  totalRecords: tamsayi,
})
export type CariHareketListesiSayfaDTO = Kayit<typeof CariHareketListesiSayfaDTO>
export const CariHareketListesiSayfaDTOCustomResponse = zarf(CariHareketListesiSayfaDTO)
