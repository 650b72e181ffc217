/*
 * Describes the messages about cash: the cash book of a day, the closing of a period and its
 * undoing, and the handover of cash from one person to another. Closing and handover have the same
 * shapes: a preview with the expected cash and the documents behind it, a request with the counted
 * cash, and a record that holds both amounts and their difference. The groups kapama and teslim
 * are each shared by a short and a detailed form. The constants are evaluated in order, so the
 * document line and the groups stand above the records that take them in.
 */
import { type Kayit, kayit, sayfa, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import { CariBelgeListeDTO } from './cari_belge.ts'
import {
  CariBATip,
  CariBelgeTip,
  CariHesapBilgiDTO,
  CariIslemTip,
  KolonFiltresi,
  KolonSiralama,
} from './ortak.ts'

/** Whether cash is missing or left over. */
export const KasaFarkTip = kodlar('KasaFarkTip', { Eksik: 1, Fazla: 2 })
export type KasaFarkTip = Kod<typeof KasaFarkTip>

/**
 * A closing has the fields acildiMi and acmaNedeni, so an undone closing can still be shown
 * together with a reason.
 */
export const KasaAcRequestDTO = kayit('KasaAcRequestDTO', {
  /** The closing to undo. */
  kasaKapamaId: metin,
  neden: metin,
})
export type KasaAcRequestDTO = Kayit<typeof KasaAcRequestDTO>

/**
 * One entry of haftalikGunler in the cash book: the sums of a day without its documents.
 */
export const KasaDefterGunOzetDTO = kayit('KasaDefterGunOzetDTO', {
  tarih: tarihSaat,
  giris: ondalik,
  cikis: ondalik,
})
export type KasaDefterGunOzetDTO = Kayit<typeof KasaDefterGunOzetDTO>

/** The cash book of a day, with a page of its documents. */
export const KasaDefterDTO = kayit('KasaDefterDTO', {
  tarih: tarihSaat,
  hesapId: metin,
  hesapAd: metin,
  kasaHesabiYok: mantiksal,
  sonKapanisZamani: tarihSaat,
  sonKasaKapamaId: metin,
  acikBelgeVarMi: mantiksal,
  islemTipFiltre: CariIslemTip,
  toplamGiris: ondalik,
  toplamCikis: ondalik,
  nakitGiris: ondalik,
  nakitCikis: ondalik,
  kartGiris: ondalik,
  havaleGiris: ondalik,
  haftalikGunler: liste(KasaDefterGunOzetDTO),
  satirlar: liste(CariBelgeListeDTO),
  pageNumber: tamsayi,
  pageRows: tamsayi,
  totalPage: tamsayi,
  /** Documents of the day, over all pages. */
  totalRecords: tamsayi,
})
/**
 * The page fields stand in the record itself and not in a sayfa wrapper, so the totals travel
 * beside the rows. For example, 45 records at 20 rows a page need 3 pages, the last one with 5
 * rows.
 */
export type KasaDefterDTO = Kayit<typeof KasaDefterDTO>
export const KasaDefterDTOCustomResponse = zarf(KasaDefterDTO)

/**
 * Picks one day and not a range. The islemTip asked for here has its counterpart in the answer
 * under another name, islemTipFiltre.
 */
export const KasaDefterFiltreDTO = kayit('KasaDefterFiltreDTO', {
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
  kolonFiltreleri: liste(KolonFiltresi),
  tarih: tarihSaat,
  hesapId: metin,
  islemTip: CariIslemTip,
  arama: metin,
})
export type KasaDefterFiltreDTO = Kayit<typeof KasaDefterFiltreDTO>

/**
 * The details and the previews of both closing and handover use this line, so a field added here
 * reaches four records.
 */
export const KasaDonemSatirDTO = kayit('KasaDonemSatirDTO', {
  belgeId: metin,
  tarih: tarihSaat,
  belgeTuru: CariBelgeTip,
  belgeNo: metin,
  ba: CariBATip,
  tutar: ondalik,
  islemTip: CariIslemTip,
  cariHesapAd: metin,
  cariHesap: CariHesapBilgiDTO,
  aciklama: metin,
})
export type KasaDonemSatirDTO = Kayit<typeof KasaDonemSatirDTO>

/**
 * With 1000 expected and 950 counted, the cash is 50 short, which is Eksik in farkYonu; with 1020
 * counted it is 20 over, which is Fazla. KasaFarkTip has no code for a count that matches exactly.
 */
const kapama = {
  id: metin,
  tarih: tarihSaat,
  hesapId: metin,
  hesapAd: metin,
  donemBaslangic: tarihSaat,
  donemBitis: tarihSaat,
  beklenenNakit: ondalik,
  sayilanNakit: ondalik,
  teslimEdenKullaniciId: metin,
  teslimEdenKullaniciAdi: metin,
  teslimAlanKullaniciId: metin,
  teslimAlanKullaniciAdi: metin,
  fark: ondalik,
  farkYonu: KasaFarkTip,
  farkNedeni: metin,
  toplamTahsilat: ondalik,
  toplamGider: ondalik,
  acildiMi: mantiksal,
  acmaNedeni: metin,
  aciklama: metin,
}

/**
 * Built from kapama alone. A field meant only for the list must not go into kapama, because the
 * detail form would get it too.
 */
export const KasaKapamaBelgeDTO = kayit('KasaKapamaBelgeDTO', kapama)
export type KasaKapamaBelgeDTO = Kayit<typeof KasaKapamaBelgeDTO>
export const KasaKapamaBelgeDTOPageDTO = sayfa(KasaKapamaBelgeDTO)
/**
 * The envelope goes around the page, so a reader unpacks the envelope first and then finds the
 * page with its closings.
 */
export const KasaKapamaBelgeDTOPageDTOCustomResponse = zarf(KasaKapamaBelgeDTOPageDTO)
export const KasaKapamaBelgeDTOCustomResponse = zarf(KasaKapamaBelgeDTO)

/**
 * The rows come as a plain list without page fields, so the documents of the period travel in one
 * answer.
 */
export const KasaKapamaDetayDTO = kayit('KasaKapamaDetayDTO', {
  ...kapama,
  toplamGiris: ondalik,
  toplamCikis: ondalik,
  satirlar: liste(KasaDonemSatirDTO),
})
export type KasaKapamaDetayDTO = Kayit<typeof KasaKapamaDetayDTO>
export const KasaKapamaDetayDTOCustomResponse = zarf(KasaKapamaDetayDTO)

/**
 * Has no counted cash and no difference, since the count is only given afterwards, in
 * KasaKapatRequestDTO.
 */
export const KasaKapatOnizlemeDTO = kayit('KasaKapatOnizlemeDTO', {
  hesapId: metin,
  hesapAd: metin,
  sonKapanisZamani: tarihSaat,
  donemBaslangic: tarihSaat,
  beklenenNakit: ondalik,
  toplamTahsilat: ondalik,
  toplamGider: ondalik,
  toplamGiris: ondalik,
  toplamCikis: ondalik,
  net: ondalik,
  satirlar: liste(KasaDonemSatirDTO),
})
export type KasaKapatOnizlemeDTO = Kayit<typeof KasaKapatOnizlemeDTO>
export const KasaKapatOnizlemeDTOCustomResponse = zarf(KasaKapatOnizlemeDTO)

/**
 * Brings the counted cash but not the expected cash, the difference or its direction; the receiver
 * has to work those out for itself.
 */
export const KasaKapatRequestDTO = kayit('KasaKapatRequestDTO', {
  hesapId: metin,
  sayilanNakit: ondalik,
  teslimEdenKullaniciId: metin,
  teslimEdenKullaniciAdi: metin,
  teslimAlanKullaniciId: metin,
  teslimAlanKullaniciAdi: metin,
  /** Why the counted cash differs from the expected. */
  farkNedeni: metin,
  aciklama: metin,
})
export type KasaKapatRequestDTO = Kayit<typeof KasaKapatRequestDTO>

export const KasaListeFiltreDTO = kayit('KasaListeFiltreDTO', {
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
  kolonFiltreleri: liste(KolonFiltresi),
  hesapId: metin,
})
export type KasaListeFiltreDTO = Kayit<typeof KasaListeFiltreDTO>

/**
 * Differs from kapama in having no period, no totals and no fields for undoing. The two groups are
 * separate objects, so a change to the fields they have in common must be made in both.
 */
const teslim = {
  id: metin,
  tarih: tarihSaat,
  hesapId: metin,
  hesapAd: metin,
  teslimEdenKullaniciId: metin,
  teslimEdenKullaniciAdi: metin,
  teslimAlanKullaniciId: metin,
  teslimAlanKullaniciAdi: metin,
  beklenenNakit: ondalik,
  sayilanNakit: ondalik,
  fark: ondalik,
  farkYonu: KasaFarkTip,
  farkNedeni: metin,
  aciklama: metin,
}

export const KasaTeslimDTO = kayit('KasaTeslimDTO', teslim)
export type KasaTeslimDTO = Kayit<typeof KasaTeslimDTO>
export const KasaTeslimDTOPageDTO = sayfa(KasaTeslimDTO)
export const KasaTeslimDTOPageDTOCustomResponse = zarf(KasaTeslimDTOPageDTO)
export const KasaTeslimDTOCustomResponse = zarf(KasaTeslimDTO)

/**
 * The period is added here, while kapama already has it in the shared group; a list of handovers
 * therefore shows no period.
 */
export const KasaTeslimDetayDTO = kayit('KasaTeslimDetayDTO', {
  ...teslim,
  donemBaslangic: tarihSaat,
  donemBitis: tarihSaat,
  toplamGiris: ondalik,
  toplamCikis: ondalik,
  satirlar: liste(KasaDonemSatirDTO),
})
export type KasaTeslimDetayDTO = Kayit<typeof KasaTeslimDetayDTO>
export const KasaTeslimDetayDTOCustomResponse = zarf(KasaTeslimDetayDTO)

/**
 * Unlike the preview of a closing, it also carries the cash counted last time, so the screen can
 * show it beside the cash expected now.
 */
export const KasaTeslimOnizlemeDTO = kayit('KasaTeslimOnizlemeDTO', {
  hesapId: metin,
  hesapAd: metin,
  beklenenNakit: ondalik,
  sonTeslimZamani: tarihSaat,
  sonSayilanNakit: ondalik,
  donemBaslangic: tarihSaat,
  toplamGiris: ondalik,
  toplamCikis: ondalik,
  net: ondalik,
  satirlar: liste(KasaDonemSatirDTO),
})
export type KasaTeslimOnizlemeDTO = Kayit<typeof KasaTeslimOnizlemeDTO>
export const KasaTeslimOnizlemeDTOCustomResponse = zarf(KasaTeslimOnizlemeDTO)

/**
 * The same fields as KasaKapatRequestDTO, with the date of the handover added.
 */
export const KasaTeslimRequestDTO = kayit('KasaTeslimRequestDTO', {
  /** The cash account that is handed over. */
  hesapId: metin,
  tarih: tarihSaat,
  sayilanNakit: ondalik,
  teslimEdenKullaniciId: metin,
  teslimEdenKullaniciAdi: metin,
  teslimAlanKullaniciId: metin,
  teslimAlanKullaniciAdi: metin,
  /** Why the counted cash differs from the expected. */
  farkNedeni: metin,
  aciklama: metin,
})
export type KasaTeslimRequestDTO = Kayit<typeof KasaTeslimRequestDTO>
