/*
 * Describes two separate things: the log of changes to records, and the error events that a client
 * reports. Log rows come in pages chosen by a filter, and one row can be opened as a detail that
 * adds the old and new values field by field. The error events nest from stack frame to exception
 * to event, and are sent as a batch that is answered with two counts.
 */
import { type Kayit, kayit, sayfa, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, sozluk, tamsayi, tarihSaat } from '../kit/tur.ts'
import { KolonSiralama } from './ortak.ts'

export const IslemTipi = kodlar('IslemTipi', {
  Ekleme: 1,
  Guncelleme: 2,
  Iptal: 3,
  Silme: 4,
  Giris: 5,
})
export type IslemTipi = Kod<typeof IslemTipi>

/**
 * Used both for the logged record and for a single changed field, so a field that refers to
 * another record can have a target of its own. The query holds metin values, so a number has to be
 * written as text.
 */
export const KayitHedefDTO = kayit('KayitHedefDTO', {
  kaynak: metin,
  id: metin,
  etiket: metin,
  query: sozluk(metin),
})
export type KayitHedefDTO = Kayit<typeof KayitHedefDTO>

/**
 * The values eski and yeni are both metin whatever the field held, so compare them as text and not
 * as numbers or dates.
 */
export const IslemGecmisiAlanFarkiDTO = kayit('IslemGecmisiAlanFarkiDTO', {
  alan: metin,
  etiket: metin,
  eski: metin,
  yeni: metin,
  hedef: KayitHedefDTO,
})
export type IslemGecmisiAlanFarkiDTO = Kayit<typeof IslemGecmisiAlanFarkiDTO>

/**
 * These are all the fields of a list row and the start of the detail. Here id is the number of the
 * log entry itself, while kayitId is the text id of the record that was changed.
 */
const islem = {
  id: tamsayi,
  tarih: tarihSaat,
  kullaniciAdi: metin,
  tabloAdi: metin,
  kayitId: metin,
  islemTipi: IslemTipi,
  ipAdresi: metin,
  ipGorunum: metin,
  kayitOzet: metin,
  /** Where the logged record can be opened. */
  hedef: KayitHedefDTO,
}

export const IslemGecmisiDetayDTO = kayit('IslemGecmisiDetayDTO', {
  ...islem,
  kullaniciId: metin,
  eskiDeger: metin,
  yeniDeger: metin,
  alanFarklari: liste(IslemGecmisiAlanFarkiDTO),
})
export type IslemGecmisiDetayDTO = Kayit<typeof IslemGecmisiDetayDTO>
export const IslemGecmisiDetayDTOCustomResponse = zarf(IslemGecmisiDetayDTO)

/**
 * Paging uses pageNumber and pageRows here, not the sayfa and boyut of the support notifications.
 */
export const IslemGecmisiFiltreDTO = kayit('IslemGecmisiFiltreDTO', {
  baslangic: tarihSaat,
  bitis: tarihSaat,
  kullaniciAdi: metin,
  tabloAdi: metin,
  kayitId: metin,
  islemTipi: IslemTipi,
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
})
export type IslemGecmisiFiltreDTO = Kayit<typeof IslemGecmisiFiltreDTO>

export const IslemGecmisiListeDTO = kayit('IslemGecmisiListeDTO', islem)
export type IslemGecmisiListeDTO = Kayit<typeof IslemGecmisiListeDTO>
export const IslemGecmisiListeDTOPageDTO = sayfa(IslemGecmisiListeDTO)
export const IslemGecmisiListeDTOPageDTOCustomResponse = zarf(IslemGecmisiListeDTOPageDTO)

/**
 * Takes the tamsayi id of log entries; kayitId is metin and does not fit.
 */
export const IslemGecmisiSilDTO = kayit('IslemGecmisiSilDTO', { idler: liste(tamsayi) })
export type IslemGecmisiSilDTO = Kayit<typeof IslemGecmisiSilDTO>

export const TanilamaIstemciBreadcrumbDTO = kayit('TanilamaIstemciBreadcrumbDTO', {
  zaman: tarihSaat,
  kategori: metin,
  mesaj: metin,
  level: metin,
})
export type TanilamaIstemciBreadcrumbDTO = Kayit<typeof TanilamaIstemciBreadcrumbDTO>

export const TanilamaIstemciFrameDTO = kayit('TanilamaIstemciFrameDTO', {
  fonksiyon: metin,
  dosya: metin,
  satir: tamsayi,
  kolon: tamsayi,
  uygulamaKodu: mantiksal,
})
export type TanilamaIstemciFrameDTO = Kayit<typeof TanilamaIstemciFrameDTO>

export const TanilamaIstemciIstisnaDTO = kayit('TanilamaIstemciIstisnaDTO', {
  tip: metin,
  mesaj: metin,
  frameler: liste(TanilamaIstemciFrameDTO),
})
export type TanilamaIstemciIstisnaDTO = Kayit<typeof TanilamaIstemciIstisnaDTO>

/**
 * Unlike the coded fields above, level is plain metin, so the type does not limit its values.
 * Entries in tags and contexts are flat text, so a nested object has to be turned into text first.
 */
export const TanilamaIstemciOlayiDTO = kayit('TanilamaIstemciOlayiDTO', {
  level: metin,
  istisna: TanilamaIstemciIstisnaDTO,
  route: metin,
  correlationId: metin,
  istemciSurumu: metin,
  breadcrumbs: liste(TanilamaIstemciBreadcrumbDTO),
  tags: sozluk(metin),
  contexts: sozluk(metin),
})
export type TanilamaIstemciOlayiDTO = Kayit<typeof TanilamaIstemciOlayiDTO>

/**
 * Two counts without ids: the sender learns how many events were taken or dropped, but not which
 * ones.
 */
export const TanilamaKabulSonucDTO = kayit('TanilamaKabulSonucDTO', { kabul: tamsayi, dusen: tamsayi })
export type TanilamaKabulSonucDTO = Kayit<typeof TanilamaKabulSonucDTO>
export const TanilamaKabulSonucDTOCustomResponse = zarf(TanilamaKabulSonucDTO)

export const TanilamaOlaylarDTO = kayit('TanilamaOlaylarDTO', { olaylar: liste(TanilamaIstemciOlayiDTO) })
export type TanilamaOlaylarDTO = Kayit<typeof TanilamaOlaylarDTO>
