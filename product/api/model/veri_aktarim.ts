/*
 * Describes the data of an import: the target fields on offer, the mapping that fills them, the
 * start of a run, and its progress and errors. Each schema is a value built by `kayit` or
 * `kodlar`, and the type of the same name is derived from it, so a change to the schema reaches
 * the type by itself. The schemas are built from top to bottom as the module loads, so one that is
 * used inside another has to stand above it.
 */
import { type Kayit, kayit, sayfa, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, sozluk, tamsayi, tarihSaat } from '../kit/tur.ts'
import { CariHesapKartTip, KolonFiltresi, KolonSiralama } from './ortak.ts'

/**
 * `Sutun` has the code 0, which is falsy: a check for a missing value has to compare with
 * undefined.
 */
export const AktarimKaynakTipi = kodlar('AktarimKaynakTipi', { Sutun: 0, SabitDeger: 1 })
export type AktarimKaynakTipi = Kod<typeof AktarimKaynakTipi>

export const VeriAktarimDurumu = kodlar('VeriAktarimDurumu', { Isleniyor: 1, Tamamlandi: 2, Basarisiz: 3 })
export type VeriAktarimDurumu = Kod<typeof VeriAktarimDurumu>

export const VeriAktarimTipi = kodlar('VeriAktarimTipi', { CariHesap: 1 })
export type VeriAktarimTipi = Kod<typeof VeriAktarimTipi>

export const AktarimSecenekDTO = kayit('AktarimSecenekDTO', { deger: metin, etiket: metin })
export type AktarimSecenekDTO = Kayit<typeof AktarimSecenekDTO>

/**
 * `propertyAdi` is the key under which `AktarimTanimDTO.mapping` holds the source of this field,
 * so both must agree to the letter.
 */
export const AktarimAlanDTO = kayit('AktarimAlanDTO', {
  propertyAdi: metin,
  gorunenAd: metin,
  tipKategori: metin,
  secenekler: liste(AktarimSecenekDTO),
  zorunlu: mantiksal,
})
export type AktarimAlanDTO = Kayit<typeof AktarimAlanDTO>
export const AktarimAlanDTOListCustomResponse = zarf(liste(AktarimAlanDTO))

/**
 * `kaynak` decides which text counts: `sutun` for a column, `deger` for a fixed value. The schema
 * accepts both side by side and does not tie them to `kaynak`.
 */
export const AktarimAlanEslemeDTO = kayit('AktarimAlanEslemeDTO', {
  /** A column of the source, or one fixed value. */
  kaynak: AktarimKaynakTipi,
  sutun: metin,
  deger: metin,
})
export type AktarimAlanEslemeDTO = Kayit<typeof AktarimAlanEslemeDTO>

export const AktarimBaslatDTO = kayit('AktarimBaslatDTO', { aktarimId: metin })
export type AktarimBaslatDTO = Kayit<typeof AktarimBaslatDTO>
export const AktarimBaslatDTOCustomResponse = zarf(AktarimBaslatDTO)

/**
 * Counting the numbers in `satirlar` can give too few rows: five numbers there and a
 * `kisaltilanSatir` of 7 mean twelve rows.
 */
export const AktarimHataDTO = kayit('AktarimHataDTO', {
  sutun: metin,
  alan: metin,
  mesaj: metin,
  /** The numbers of the rows, in one text. */
  satirlar: metin,
  adet: tamsayi,
  /** Rows that `satirlar` leaves out. */
  kisaltilanSatir: tamsayi,
})
export type AktarimHataDTO = Kayit<typeof AktarimHataDTO>

export const AktarimTanimDTO = kayit('AktarimTanimDTO', {
  aktarimTipi: VeriAktarimTipi,
  baslangicSatirNo: tamsayi,
  /** Where the value of each target field comes from, by its `propertyAdi`. */
  mapping: sozluk(AktarimAlanEslemeDTO),
})
export type AktarimTanimDTO = Kayit<typeof AktarimTanimDTO>
export const AktarimTanimDTOCustomResponse = zarf(AktarimTanimDTO)

export const AktarimTipDTO = kayit('AktarimTipDTO', { tip: VeriAktarimTipi, gorunenAd: metin })
export type AktarimTipDTO = Kayit<typeof AktarimTipDTO>
export const AktarimTipDTOListCustomResponse = zarf(liste(AktarimTipDTO))

/**
 * A plain object and not a schema, so that it can be spread into both records below. A field added
 * here appears in the list and in the detail.
 */
const aktarim = {
  id: metin,
  aktarimTipi: VeriAktarimTipi,
  kartTuru: CariHesapKartTip,
  durum: VeriAktarimDurumu,
  dosyaAdi: metin,
  baslangicZamani: tarihSaat,
  bitisZamani: tarihSaat,
  toplam: tamsayi,
  islenen: tamsayi,
  basarili: tamsayi,
  hatali: tamsayi,
  baslatanKullaniciAdi: metin,
}

export const VeriAktarimDTO = kayit('VeriAktarimDTO', aktarim)
export type VeriAktarimDTO = Kayit<typeof VeriAktarimDTO>
export const VeriAktarimDTOPageDTO = sayfa(VeriAktarimDTO)
export const VeriAktarimDTOPageDTOCustomResponse = zarf(VeriAktarimDTOPageDTO)

/**
 * The number of error groups is the length of `hatalar` plus `gosterilmeyenGrupSayisi`: 20 listed
 * and 3 left out make 23.
 */
export const VeriAktarimDetayDTO = kayit('VeriAktarimDetayDTO', {
  ...aktarim,
  /** Like errors together. */
  hatalar: liste(AktarimHataDTO),
  /** Groups that `hatalar` leaves out. */
  gosterilmeyenGrupSayisi: tamsayi,
})
export type VeriAktarimDetayDTO = Kayit<typeof VeriAktarimDetayDTO>
export const VeriAktarimDetayDTOCustomResponse = zarf(VeriAktarimDetayDTO)

export const VeriAktarimListeFiltreDTO = kayit('VeriAktarimListeFiltreDTO', {
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
  kolonFiltreleri: liste(KolonFiltresi),
})
export type VeriAktarimListeFiltreDTO = Kayit<typeof VeriAktarimListeFiltreDTO>
