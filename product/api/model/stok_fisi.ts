/*
 * Describes stock slips, documents that move several items at once, from entry through listing to
 * cancellation. Lines go in as one record and come back as a fuller one with number, item details
 * and amount. Create and update share the input line, while lists use a header without lines.
 * Direction and kind of movement come from the stock model, so the codes match those in the
 * movement lists.
 */
import { type Kayit, kayit, sayfa, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import { KolonFiltresi, KolonSiralama, RowStateTip, StokBilgiDTO } from './ortak.ts'
import { StokIslemTip, StokYon } from './stok.ts'

/**
 * Numbered apart from `StokIslemTip`, though the four words are the same: `Giris` is 1 here and 3
 * there, `Fire` is 4 here and 6 there. Convert by name and never pass the number across.
 */
export const StokFisTuru = kodlar('StokFisTuru', { Giris: 1, Devir: 2, Sayim: 3, Fire: 4 })
export type StokFisTuru = Kod<typeof StokFisTuru>

/**
 * Serves new and existing lines alike, with `rowState` telling what is to happen to each. It has
 * no `tutar` and no `islemTip`; both appear only in `StokFisiSatirDTO`.
 */
export const StokFisiSatirGirisDTO = kayit('StokFisiSatirGirisDTO', {
  id: metin,
  rowState: RowStateTip,
  damga: metin,
  stokId: metin,
  yon: StokYon,
  miktar: ondalik,
  birimFiyat: ondalik,
  aciklama: metin,
})
export type StokFisiSatirGirisDTO = Kayit<typeof StokFisiSatirGirisDTO>

/**
 * Does not contain `belgeNo`, so a caller cannot choose the number here;
 * `StokFisiFormSecenekleriDTO` only shows the next one.
 */
export const StokFisiCreateDTO = kayit('StokFisiCreateDTO', {
  fisTuru: StokFisTuru,
  tarih: tarihSaat,
  aciklama: metin,
  satirlar: liste(StokFisiSatirGirisDTO),
})
export type StokFisiCreateDTO = Kayit<typeof StokFisiCreateDTO>

export const StokFisiSatirDTO = kayit('StokFisiSatirDTO', {
  id: metin,
  damga: metin,
  siraNo: tamsayi,
  stokId: metin,
  stok: StokBilgiDTO,
  islemTip: StokIslemTip,
  yon: StokYon,
  miktar: ondalik,
  birimFiyat: ondalik,
  tutar: ondalik,
  aciklama: metin,
})
export type StokFisiSatirDTO = Kayit<typeof StokFisiSatirDTO>

export const StokFisiDTO = kayit('StokFisiDTO', {
  id: metin,
  damga: metin,
  belgeNo: metin,
  tarih: tarihSaat,
  fisTuru: StokFisTuru,
  tutar: ondalik,
  aciklama: metin,
  iptalMi: mantiksal,
  iptalNedeni: metin,
  iptalTarihi: tarihSaat,
  iptalEdenKullaniciAdi: metin,
  satirlar: liste(StokFisiSatirDTO),
})
export type StokFisiDTO = Kayit<typeof StokFisiDTO>
export const StokFisiDTOCustomResponse = zarf(StokFisiDTO)

export const StokFisiFormSecenekleriDTO = kayit('StokFisiFormSecenekleriDTO', {
  sonrakiBelgeNo: metin,
  varsayilanAciklama: metin,
})
export type StokFisiFormSecenekleriDTO = Kayit<typeof StokFisiFormSecenekleriDTO>
export const StokFisiFormSecenekleriDTOCustomResponse = zarf(StokFisiFormSecenekleriDTO)

export const StokFisiGetAllByFilterDTO = kayit('StokFisiGetAllByFilterDTO', {
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
  kolonFiltreleri: liste(KolonFiltresi),
  arama: metin,
  fisTuru: StokFisTuru,
  tarihBaslangic: tarihSaat,
  tarihBitis: tarihSaat,
  iptalDahil: mantiksal,
})
export type StokFisiGetAllByFilterDTO = Kayit<typeof StokFisiGetAllByFilterDTO>

/**
 * Replaces the lines with their count, and leaves out `damga`, so an update needs the full
 * `StokFisiDTO` first.
 */
export const StokFisiListeDTO = kayit('StokFisiListeDTO', {
  id: metin,
  belgeNo: metin,
  tarih: tarihSaat,
  fisTuru: StokFisTuru,
  tutar: ondalik,
  satirSayisi: tamsayi,
  aciklama: metin,
  iptalMi: mantiksal,
})
export type StokFisiListeDTO = Kayit<typeof StokFisiListeDTO>
export const StokFisiListeDTOPageDTO = sayfa(StokFisiListeDTO)
export const StokFisiListeDTOPageDTOCustomResponse = zarf(StokFisiListeDTOPageDTO)

/**
 * Omits `fisTuru`, so a slip's kind cannot be changed through this record. The slip has its own
 * `rowState` and `damga`, separate from those on each line.
 */
export const StokFisiUpdateDTO = kayit('StokFisiUpdateDTO', {
  id: metin,
  rowState: RowStateTip,
  damga: metin,
  tarih: tarihSaat,
  aciklama: metin,
  satirlar: liste(StokFisiSatirGirisDTO),
})
export type StokFisiUpdateDTO = Kayit<typeof StokFisiUpdateDTO>
