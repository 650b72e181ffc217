/*
 * Describes the requests and answers of three reports: accounts with open debt, room occupancy,
 * and money going in and out. Filter records shape the question, row records nest into report
 * records, and `zarf` builds the response form of each full report. The debt and money reports can
 * also be asked for by mail, with the same fields as their filters plus an address. The records
 * are constants built when the module loads, so a row record has to stand above the record that
 * lists it.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import {
  CariBelgeTip,
  CariHesapBilgiDTO,
  CariHesapKartTip,
  CariIslemTip,
  DolulukDurumu,
  KiralamaTipi,
  KolonSiralama,
  MusteriDurumu,
  OdaTipi,
} from './ortak.ts'

/**
 * Each number is written out, so entries can be reordered without shifting a code. `borcluSuzgeci`
 * takes a single one of these values, not a list, so one request cannot combine two of them.
 */
export const BorcluKonaklamaDurumu = kodlar('BorcluKonaklamaDurumu', {
  MevcutKonaklamasiOlan: 1,
  MevcutKonaklamasiOlmayan: 2,
  GecmisteKonaklamasiOlan: 3,
})
/**
 * Shares its name with the constant above. TypeScript keeps types and values apart, so one import
 * brings both, and the type follows the constant when a code is added.
 */
export type BorcluKonaklamaDurumu = Kod<typeof BorcluKonaklamaDurumu>

/** Money in or out. */
export const RaporHareketYonu = kodlar('RaporHareketYonu', { Giris: 1, Cikis: 2 })
export type RaporHareketYonu = Kod<typeof RaporHareketYonu>

/**
 * Puts the account, the place of stay and the debt side by side in one flat row.
 * `gecikmisBorcVar`, `gecikmisTutar` and `gecikmeGun` are separate fields that this definition
 * does not tie together, so whoever fills the row has to keep them in step.
 */
export const BorcluSatirDTO = kayit('BorcluSatirDTO', {
  cariHesapId: metin,
  hesapKodu: metin,
  ad: metin,
  soyad: metin,
  musteriAdi: metin,
  telefon: metin,
  durum: MusteriDurumu,
  kaldigiYer: metin,
  katAdi: metin,
  odaNo: metin,
  yatakNo: metin,
  kalanBorc: ondalik,
  gecikmisTutar: ondalik,
  gecikmisBorcVar: mantiksal,
  gecikmeGun: tamsayi,
  acikBelgeSayisi: tamsayi,
  sonrakiOdemeTarihi: tarihSaat,
  enEskiGecikmisVade: tarihSaat,
  aktifKonaklamaId: metin,
  cikisTarihi: tarihSaat,
})
export type BorcluSatirDTO = Kayit<typeof BorcluSatirDTO>

export const BorcluListesiDTO = kayit('BorcluListesiDTO', {
  adet: tamsayi,
  toplamKalanBorc: ondalik,
  toplamGecikmisBorc: ondalik,
  satirlar: liste(BorcluSatirDTO),
  pageNumber: tamsayi,
  pageRows: tamsayi,
  totalPage: tamsayi,
  totalRecords: tamsayi,
})
export type BorcluListesiDTO = Kayit<typeof BorcluListesiDTO>
export const BorcluListesiDTOCustomResponse = zarf(BorcluListesiDTO)

/**
 * Plain field map, not a record itself: both the list filter and the mail request are built from
 * it, so a field added here reaches both.
 */
const borcluSuzgeci = {
  arama: metin,
  cariHesapId: metin,
  konaklamaDurumu: BorcluKonaklamaDurumu,
  yalnizGecikmis: mantiksal,
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
}

export const BorcluListesiFiltreDTO = kayit('BorcluListesiFiltreDTO', borcluSuzgeci)
export type BorcluListesiFiltreDTO = Kayit<typeof BorcluListesiFiltreDTO>

/**
 * The spread brings in the paging fields too, so a mail request can carry `pageNumber` and
 * `pageRows` just as the list filter does.
 */
export const BorcluListesiMailIstekDTO = kayit('BorcluListesiMailIstekDTO', {
  ...borcluSuzgeci,
  aliciEposta: metin,
})
export type BorcluListesiMailIstekDTO = Kayit<typeof BorcluListesiMailIstekDTO>

export const DolulukRaporOdaDTO = kayit('DolulukRaporOdaDTO', {
  odaId: metin,
  odaNo: metin,
  odaTipi: OdaTipi,
  kiralamaTipi: KiralamaTipi,
  kapasite: tamsayi,
  dolu: tamsayi,
  bos: tamsayi,
  durum: DolulukDurumu,
})
export type DolulukRaporOdaDTO = Kayit<typeof DolulukRaporOdaDTO>

/**
 * Middle level of the occupancy tree. `kapasite`, `dolu` and `bos` repeat under the same names in
 * the rooms below, while `dolulukOrani` exists for the floor and the whole report but not for a
 * room.
 */
export const DolulukRaporKatDTO = kayit('DolulukRaporKatDTO', {
  katId: metin,
  katAdi: metin,
  kapasite: tamsayi,
  dolu: tamsayi,
  bos: tamsayi,
  dolulukOrani: ondalik,
  odalar: liste(DolulukRaporOdaDTO),
})
export type DolulukRaporKatDTO = Kayit<typeof DolulukRaporKatDTO>

export const DolulukRaporuDTO = kayit('DolulukRaporuDTO', {
  tarih: tarihSaat,
  toplamKapasite: tamsayi,
  toplamDolu: tamsayi,
  toplamBos: tamsayi,
  dolulukOrani: ondalik,
  katlar: liste(DolulukRaporKatDTO),
})
export type DolulukRaporuDTO = Kayit<typeof DolulukRaporuDTO>
export const DolulukRaporuDTOCustomResponse = zarf(DolulukRaporuDTO)

/**
 * Holds the address alone, because the occupancy report has no filter record here whose fields
 * could be repeated.
 */
export const DolulukRaporuMailIstekDTO = kayit('DolulukRaporuMailIstekDTO', { aliciEposta: metin })
export type DolulukRaporuMailIstekDTO = Kayit<typeof DolulukRaporuMailIstekDTO>

export const TahsilatRaporOzetDTO = kayit('TahsilatRaporOzetDTO', {
  islemTip: CariIslemTip,
  giris: ondalik,
  cikis: ondalik,
})
export type TahsilatRaporOzetDTO = Kayit<typeof TahsilatRaporOzetDTO>

/**
 * `tutar` and `yon` are separate fields, so an amount has to be read together with its direction.
 * The `kasaBanka` fields name the account that moved, and the `karsiKasaBanka` fields name the
 * other side of an internal transfer.
 */
export const TahsilatRaporSatirDTO = kayit('TahsilatRaporSatirDTO', {
  id: metin,
  tarih: tarihSaat,
  belgeTuru: CariBelgeTip,
  islemTip: CariIslemTip,
  tutar: ondalik,
  belgeNo: metin,
  cariHesapId: metin,
  kisiAdi: metin,
  cariHesap: CariHesapBilgiDTO,
  aciklama: metin,
  cariBelgeId: metin,
  kasaBankaHesapId: metin,
  kasaBankaAdi: metin,
  kasaBankaKartTuru: CariHesapKartTip,
  yon: RaporHareketYonu,
  /** Between two accounts of the business; the other one follows. */
  icTransfer: mantiksal,
  karsiKasaBankaHesapId: metin,
  karsiKasaBankaAdi: metin,
})
export type TahsilatRaporSatirDTO = Kayit<typeof TahsilatRaporSatirDTO>

/**
 * Internal transfers have their own pair of sums beside `toplamGiris` and `toplamCikis`. The
 * paging fields are written out here because the page also carries these sums and the summaries
 * per `islemTip`.
 */
export const TahsilatRaporuDTO = kayit('TahsilatRaporuDTO', {
  baslangic: tarihSaat,
  bitis: tarihSaat,
  toplamGiris: ondalik,
  toplamCikis: ondalik,
  net: ondalik,
  islemTipOzetleri: liste(TahsilatRaporOzetDTO),
  icTransferGiris: ondalik,
  icTransferCikis: ondalik,
  satirlar: liste(TahsilatRaporSatirDTO),
  pageNumber: tamsayi,
  pageRows: tamsayi,
  totalPage: tamsayi,
  totalRecords: tamsayi,
})
export type TahsilatRaporuDTO = Kayit<typeof TahsilatRaporuDTO>
export const TahsilatRaporuDTOCustomResponse = zarf(TahsilatRaporuDTO)

/**
 * Shared by the filter and the mail request, so the two cannot drift apart. `islemTip` is one
 * value here, while the report answers with a list of summaries, each for one `islemTip`.
 */
const tahsilatSuzgeci = {
  baslangic: tarihSaat,
  bitis: tarihSaat,
  islemTip: CariIslemTip,
  cariHesapId: metin,
  hesapBaslangicId: metin,
  hesapBitisId: metin,
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
}

export const TahsilatRaporuFiltreDTO = kayit('TahsilatRaporuFiltreDTO', tahsilatSuzgeci)
export type TahsilatRaporuFiltreDTO = Kayit<typeof TahsilatRaporuFiltreDTO>

export const TahsilatRaporuMailIstekDTO = kayit('TahsilatRaporuMailIstekDTO', {
  ...tahsilatSuzgeci,
  aliciEposta: metin,
})
export type TahsilatRaporuMailIstekDTO = Kayit<typeof TahsilatRaporuMailIstekDTO>
