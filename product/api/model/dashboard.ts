/*
 * Defines the figures of a dashboard as runtime records built with kayit, from which Kayit derives
 * the TypeScript types, so a field is edited in one place. One plain field set, donem, feeds the
 * month, week and day figures, which the chart record gathers into lists. The kayit calls run at
 * module load, so a row record has to stand above the record that lists it.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { liste, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import { CariBelgeTip, CariIslemTip } from './ortak.ts'

/**
 * Spread into the month and day records and passed unchanged as DashboardDonemDTO, so a field
 * added or removed here changes all three.
 */
const donem = {
  baslangic: tarihSaat,
  kiraCiro: ondalik,
  satisCiro: ondalik,
  tahsilat: ondalik,
  tediye: ondalik,
  gider: ondalik,
  giris: tamsayi,
  cikis: tamsayi,
  ortalamaDoluYatak: ondalik,
  dolulukOrani: ondalik,
}

export const DashboardAyDTO = kayit('DashboardAyDTO', {
  ...donem,
  yil: tamsayi,
  ay: tamsayi,
})
export type DashboardAyDTO = Kayit<typeof DashboardAyDTO>

export const KatDolulukSatiriDTO = kayit('KatDolulukSatiriDTO', {
  katAdi: metin,
  toplamKapasite: tamsayi,
  doluSayisi: tamsayi,
})
export type KatDolulukSatiriDTO = Kayit<typeof KatDolulukSatiriDTO>

/**
 * There is no id among the fields; belgeNo is the only reference to the document behind the row.
 */
export const SonHareketDTO = kayit('SonHareketDTO', {
  tarih: tarihSaat,
  belgeTuru: CariBelgeTip,
  tutar: ondalik,
  islemTip: CariIslemTip,
  kisiAdi: metin,
  belgeNo: metin,
})
export type SonHareketDTO = Kayit<typeof SonHareketDTO>

export const DashboardDTO = kayit('DashboardDTO', {
  toplamKapasite: tamsayi,
  toplamDolu: tamsayi,
  dolulukOrani: ondalik,
  bugunGiris: tamsayi,
  bugunCikis: tamsayi,
  katlar: liste(KatDolulukSatiriDTO),
  bugunkuTahsilat: ondalik,
  bugunkuGider: ondalik,
  beklenenTutar: ondalik,
  tahsilEdilenTutar: ondalik,
  kalanTutar: ondalik,
  gecikmisTutar: ondalik,
  toplamAlacak: ondalik,
  vadesiGecmisAlacak: ondalik,
  vadesiGelmemisAlacak: ondalik,
  /** From opening balances and outside documents. */
  devirVeBelgeDisiAlacak: ondalik,
  sonHareketler: liste(SonHareketDTO),
})
export type DashboardDTO = Kayit<typeof DashboardDTO>
export const DashboardDTOCustomResponse = zarf(DashboardDTO)

export const DashboardDonemDTO = kayit('DashboardDonemDTO', donem)
export type DashboardDonemDTO = Kayit<typeof DashboardDonemDTO>

export const DashboardGunDTO = kayit('DashboardGunDTO', {
  ...donem,
  tarih: tarihSaat,
})
export type DashboardGunDTO = Kayit<typeof DashboardGunDTO>

/**
 * An entry of haftalar has just the shared fields, so baslangic alone tells the weeks apart, while
 * months add yil and ay and days add tarih.
 */
export const DashboardGrafikDTO = kayit('DashboardGrafikDTO', {
  aylar: liste(DashboardAyDTO),
  haftalar: liste(DashboardDonemDTO),
  gunler: liste(DashboardGunDTO),
  toplamYatak: tamsayi,
})
export type DashboardGrafikDTO = Kayit<typeof DashboardGrafikDTO>
export const DashboardGrafikDTOCustomResponse = zarf(DashboardGrafikDTO)
