/*
 * Describes support tickets, their replies and attachments, and the notifications about them, each
 * as a runtime record with a type derived from it. The code sets come first because the records
 * below name them as field types while the module loads. A ticket is read as a short summary or as
 * a full detail, both built on one shared field set, and the smaller records carry the changes to
 * it. The damga in those read records is also a field of the records that edit, cancel, answer or
 * change the visibility of a ticket.
 */
import { type Kayit, kayit, sayfa, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, tamsayi, tarihSaat } from '../kit/tur.ts'

/**
 * Kisisel and Isletme have the same numbers as in DestekTalebiGorunurlugu, with 0 added for Tumu.
 * Keep the two sets in step: a ticket with visibility 2 corresponds to filter value 2.
 */
export const DestekBildirimGorunurlukSuzgeci = kodlar('DestekBildirimGorunurlukSuzgeci', {
  Tumu: 0,
  Kisisel: 1,
  Isletme: 2,
})
export type DestekBildirimGorunurlukSuzgeci = Kod<typeof DestekBildirimGorunurlukSuzgeci>

/**
 * These numbers are not ticket states. Code 2 is Kapatildi here and Kapali in DestekTalebiDurum,
 * but 3 is YeniTalep here and Iptal there, so one must not be stored or compared as the other.
 */
export const DestekBildirimTuru = kodlar('DestekBildirimTuru', {
  Yanitlandi: 1,
  Kapatildi: 2,
  YeniTalep: 3,
  MusteriYaniti: 4,
  MusteriIptali: 5,
})
export type DestekBildirimTuru = Kod<typeof DestekBildirimTuru>

export const DestekTalebiDurum = kodlar('DestekTalebiDurum', { Acik: 1, Kapali: 2, Iptal: 3 })
export type DestekTalebiDurum = Kod<typeof DestekTalebiDurum>

export const DestekTalebiGorunurlugu = kodlar('DestekTalebiGorunurlugu', { Kisisel: 1, Isletme: 2 })
export type DestekTalebiGorunurlugu = Kod<typeof DestekTalebiGorunurlugu>

export const DestekTalebiTip = kodlar('DestekTalebiTip', { Hata: 1, YanlisSonuc: 2, Oneri: 3 })
export type DestekTalebiTip = Kod<typeof DestekTalebiTip>

export const DestekTalebiYanitYazari = kodlar('DestekTalebiYanitYazari', { Destek: 1, Musteri: 2 })
export type DestekTalebiYanitYazari = Kod<typeof DestekTalebiYanitYazari>

/**
 * The ticket number no is declared metin here but tamsayi in the ticket records, so comparing the
 * two needs a conversion first. The link to the ticket itself is destekTalebiId.
 */
export const DestekBildirimDTO = kayit('DestekBildirimDTO', {
  id: metin,
  tur: DestekBildirimTuru,
  destekTalebiId: metin,
  no: metin,
  baslik: metin,
  olusturmaTarihi: tarihSaat,
  okundu: mantiksal,
  gorunurluk: DestekTalebiGorunurlugu,
})
export type DestekBildirimDTO = Kayit<typeof DestekBildirimDTO>
export const DestekBildirimDTOPageDTO = sayfa(DestekBildirimDTO)
export const DestekBildirimDTOPageDTOCustomResponse = zarf(DestekBildirimDTOPageDTO)

/**
 * The key sayfa is just a field name and does not touch the imported sayfa function, which builds
 * the page record for the answer.
 */
export const DestekBildirimListeDTO = kayit('DestekBildirimListeDTO', {
  sayfa: tamsayi,
  boyut: tamsayi,
  arama: metin,
  sadeceOkunmamis: mantiksal,
  gorunurluk: DestekBildirimGorunurlukSuzgeci,
})
export type DestekBildirimListeDTO = Kayit<typeof DestekBildirimListeDTO>

export const DestekBildirimOkunduDTO = kayit('DestekBildirimOkunduDTO', { bildirimId: metin })
export type DestekBildirimOkunduDTO = Kayit<typeof DestekBildirimOkunduDTO>

export const DestekBildirimTalepOkunduDTO = kayit('DestekBildirimTalepOkunduDTO', { destekTalebiId: metin })
export type DestekBildirimTalepOkunduDTO = Kayit<typeof DestekBildirimTalepOkunduDTO>

/**
 * The shorthand metin is both the field name and its kind. If the import is ever renamed, this
 * line has to become an explicit metin: newName, or the field changes its name too.
 */
export const DestekTalebiYanitiDTO = kayit('DestekTalebiYanitiDTO', {
  metin,
  tarih: tarihSaat,
  yazarTuru: DestekTalebiYanitYazari,
  yazarAdi: metin,
})
export type DestekTalebiYanitiDTO = Kayit<typeof DestekTalebiYanitiDTO>

export const DestekTalebiEkBilgisiDTO = kayit('DestekTalebiEkBilgisiDTO', {
  id: metin,
  siraNo: tamsayi,
  dosyaAdi: metin,
  icerikTipi: metin,
  boyut: tamsayi,
  onizlenebilir: mantiksal,
  ekranGoruntusu: mantiksal,
})
export type DestekTalebiEkBilgisiDTO = Kayit<typeof DestekTalebiEkBilgisiDTO>

/**
 * Common to the summary and the detail. The summary is made of exactly these fields, so anything
 * added here also goes into every row of the ticket list; long texts belong in the detail record
 * instead.
 */
const talep = {
  id: metin,
  no: tamsayi,
  tip: DestekTalebiTip,
  baslik: metin,
  durum: DestekTalebiDurum,
  olusturmaTarihi: tarihSaat,
  damga: metin,
  gorunurluk: DestekTalebiGorunurlugu,
  /** Written by the signed-in user. */
  benimMi: mantiksal,
  acanAdi: metin,
}

export const DestekTalebiDetayDTO = kayit('DestekTalebiDetayDTO', {
  ...talep,
  aciklama: metin,
  ekranYolu: metin,
  ekranBasligi: metin,
  /** The record that the ticket is about. */
  kayitId: metin,
  iptalNedeni: metin,
  destekYanitiVarMi: mantiksal,
  yanitlar: liste(DestekTalebiYanitiDTO),
  ekler: liste(DestekTalebiEkBilgisiDTO),
})
export type DestekTalebiDetayDTO = Kayit<typeof DestekTalebiDetayDTO>
export const DestekTalebiDetayDTOCustomResponse = zarf(DestekTalebiDetayDTO)

export const DestekTalebiGorunurlukDTO = kayit('DestekTalebiGorunurlukDTO', {
  id: metin,
  gorunurluk: DestekTalebiGorunurlugu,
  damga: metin,
})
export type DestekTalebiGorunurlukDTO = Kayit<typeof DestekTalebiGorunurlukDTO>

export const DestekTalebiGuncelleDTO = kayit('DestekTalebiGuncelleDTO', {
  id: metin,
  baslik: metin,
  aciklama: metin,
  damga: metin,
})
export type DestekTalebiGuncelleDTO = Kayit<typeof DestekTalebiGuncelleDTO>

export const DestekTalebiIptalDTO = kayit('DestekTalebiIptalDTO', {
  id: metin,
  iptalNedeni: metin,
  damga: metin,
})
export type DestekTalebiIptalDTO = Kayit<typeof DestekTalebiIptalDTO>

/**
 * Gives back id and no without a damga, so a caller that wants to edit the new ticket straight
 * away has to read its summary or detail first.
 */
export const DestekTalebiOlusturSonucDTO = kayit('DestekTalebiOlusturSonucDTO', { id: metin, no: tamsayi })
export type DestekTalebiOlusturSonucDTO = Kayit<typeof DestekTalebiOlusturSonucDTO>
export const DestekTalebiOlusturSonucDTOCustomResponse = zarf(DestekTalebiOlusturSonucDTO)

export const DestekTalebiOzetDTO = kayit('DestekTalebiOzetDTO', talep)
export type DestekTalebiOzetDTO = Kayit<typeof DestekTalebiOzetDTO>
/**
 * A plain list in the envelope, without the page record that the notifications use.
 */
export const DestekTalebiOzetDTOListCustomResponse = zarf(liste(DestekTalebiOzetDTO))

/**
 * As in DestekTalebiYanitiDTO, the shorthand metin names the field as well as its kind.
 */
export const DestekTalebiSahipYanitiDTO = kayit('DestekTalebiSahipYanitiDTO', {
  id: metin,
  metin,
  damga: metin,
})
export type DestekTalebiSahipYanitiDTO = Kayit<typeof DestekTalebiSahipYanitiDTO>
