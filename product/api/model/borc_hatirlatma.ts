/*
 * Describes how overdue and upcoming debts are previewed, summed up and turned into reminders. A
 * preview row carries an `anahtar`, and a trigger request can name rows by such keys or carry the
 * filter itself. The outcome comes back as counts with error texts. Inner records stand above the
 * ones that contain them, since the field tables are evaluated at load and using a later `const`
 * would throw a ReferenceError.
 */
import { type Kayit, kayit, sayfa, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import { KolonSiralama, TicariIslemTip } from './ortak.ts'

export const HatirlatmaDurumu = kodlar('HatirlatmaDurumu', { Bekliyor: 1, Gonderildi: 2, Hata: 3 })
export type HatirlatmaDurumu = Kod<typeof HatirlatmaDurumu>

export const HatirlatmaKanali = kodlar('HatirlatmaKanali', {
  UygulamaIci: 1,
  Sms: 2,
  WhatsApp: 3,
  Mail: 4,
  Portal: 5,
})
export type HatirlatmaKanali = Kod<typeof HatirlatmaKanali>

export const HatirlatmaTur = kodlar('HatirlatmaTur', { Gecikme: 1, Yaklasan: 2 })
export type HatirlatmaTur = Kod<typeof HatirlatmaTur>

/**
 * The three amounts are read separately; nothing here derives `kalanTutar` from `tutar` and
 * `odenenTutar`.
 */
export const BorcKalemiDTO = kayit('BorcKalemiDTO', {
  belgeId: metin,
  belgeNo: metin,
  konaklamaId: metin,
  islem: TicariIslemTip,
  vadeTarihi: tarihSaat,
  donemBitis: tarihSaat,
  tutar: ondalik,
  odenenTutar: ondalik,
  kalanTutar: ondalik,
  gecikmis: mantiksal,
  sanal: mantiksal,
})
export type BorcKalemiDTO = Kayit<typeof BorcKalemiDTO>

/**
 * A `tutarMin` of 0 is a value, not a gap, because `ondalik` has no `bosMu`; a blank text in
 * `arama` or `ad` counts as missing.
 */
export const HatirlatmaFiltreDTO = kayit('HatirlatmaFiltreDTO', {
  tur: HatirlatmaTur,
  cariHesapId: metin,
  arama: metin,
  ad: metin,
  telefon: metin,
  eposta: metin,
  tutarMin: ondalik,
  tutarMax: ondalik,
  tarihBaslangic: tarihSaat,
  tarihBitis: tarihSaat,
  whatsAppDurumu: HatirlatmaDurumu,
  mailDurumu: HatirlatmaDurumu,
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
})
export type HatirlatmaFiltreDTO = Kayit<typeof HatirlatmaFiltreDTO>

/**
 * WhatsApp and mail have a last date, state and error here; the other three channels of
 * `HatirlatmaKanali` have none.
 */
export const HatirlatmaOnizlemeSatirDTO = kayit('HatirlatmaOnizlemeSatirDTO', {
  /** Names the row when reminders are sent. */
  anahtar: metin,
  cariHesapId: metin,
  ad: metin,
  telefon: metin,
  e164: metin,
  eposta: metin,
  tutar: ondalik,
  tarih: tarihSaat,
  kaynakBelgeId: metin,
  belgeNo: metin,
  konaklamaId: metin,
  tur: HatirlatmaTur,
  sonWhatsAppTarihi: tarihSaat,
  sonWhatsAppDurumu: HatirlatmaDurumu,
  sonWhatsAppHatasi: metin,
  sonMailTarihi: tarihSaat,
  sonMailDurumu: HatirlatmaDurumu,
  sonMailHatasi: metin,
})
export type HatirlatmaOnizlemeSatirDTO = Kayit<typeof HatirlatmaOnizlemeSatirDTO>
export const HatirlatmaOnizlemeSatirDTOPageDTO = sayfa(HatirlatmaOnizlemeSatirDTO)
export const HatirlatmaOnizlemeSatirDTOPageDTOCustomResponse = zarf(HatirlatmaOnizlemeSatirDTOPageDTO)
/**
 * Wraps a bare list, without page figures; `liste` adds `List` to the name of the row's kind.
 */
export const HatirlatmaOnizlemeSatirDTOListCustomResponse = zarf(liste(HatirlatmaOnizlemeSatirDTO))

export const HatirlatmaOzetYasKovasiDTO = kayit('HatirlatmaOzetYasKovasiDTO', {
  etiket: metin,
  tutar: ondalik,
  adet: tamsayi,
})
export type HatirlatmaOzetYasKovasiDTO = Kayit<typeof HatirlatmaOzetYasKovasiDTO>

export const HatirlatmaOzetDTO = kayit('HatirlatmaOzetDTO', {
  toplamKalan: ondalik,
  gecikmisTutar: ondalik,
  gecikmisAdet: tamsayi,
  yaklasanTutar: ondalik,
  yaklasanAdet: tamsayi,
  musteriSayisi: tamsayi,
  yasDagilimi: liste(HatirlatmaOzetYasKovasiDTO),
})
export type HatirlatmaOzetDTO = Kayit<typeof HatirlatmaOzetDTO>
export const HatirlatmaOzetDTOCustomResponse = zarf(HatirlatmaOzetDTO)

/**
 * `tur` and `cariHesapId` also occur inside `filtre`. Nothing in the record makes the two places
 * agree, so a caller that fills both has to keep them in step.
 */
export const HatirlatmaTetikleRequestDTO = kayit('HatirlatmaTetikleRequestDTO', {
  tur: HatirlatmaTur,
  kanal: HatirlatmaKanali,
  cariHesapId: metin,
  anahtarlar: liste(metin),
  filtre: HatirlatmaFiltreDTO,
  haricAnahtarlar: liste(metin),
})
export type HatirlatmaTetikleRequestDTO = Kayit<typeof HatirlatmaTetikleRequestDTO>

/**
 * A result that decodes well can still report failures: look at `hatali` and `hatalar` before
 * showing success.
 */
export const HatirlatmaTetikleSonucDTO = kayit('HatirlatmaTetikleSonucDTO', {
  gonderilen: tamsayi,
  atlanan: tamsayi,
  hatali: tamsayi,
  hatalar: liste(metin),
})
export type HatirlatmaTetikleSonucDTO = Kayit<typeof HatirlatmaTetikleSonucDTO>
export const HatirlatmaTetikleSonucDTOCustomResponse = zarf(HatirlatmaTetikleSonucDTO)
