/*
 * Describes the data exchanged about a business's settings: its identity, printers, mail and
 * WhatsApp sending, and the pictures on its documents. Each record is a runtime description made
 * with kayit, and the type of the same name is derived from it with Kayit, so a field is written
 * once and both follow. Plain objects hold the field groups that several records share, so an edit
 * to a group reaches each record that spreads it. The constants are evaluated from top to bottom,
 * so a group or record has to stand above the first one that uses it.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, ondalik, sozluk, tamsayi } from '../kit/tur.ts'
import { YaziciKomutDili } from './ortak.ts'

/** The documents that carry pictures. */
export const GorselBelgeTip = kodlar('GorselBelgeTip', {
  KonaklamaOzeti: 1,
  MusteriOzeti: 2,
  SatisBelgesi: 3,
  KiraBelgesi: 4,
  TahsilatMakbuzu: 5,
  TediyeMakbuzu: 6,
  GiderOdemeFisi: 7,
  PersonelHakedisFisi: 8,
  CariDevirFisi: 9,
})
/**
 * Types and values have separate names in TypeScript, so one import of this name can give both the
 * codes and their type.
 */
export type GorselBelgeTip = Kod<typeof GorselBelgeTip>

export const IsletmeGorselTip = kodlar('IsletmeGorselTip', { Logo: 1, Imza: 2 })
export type IsletmeGorselTip = Kod<typeof IsletmeGorselTip>

/** The pictures that a kind of document carries. */
export const BelgeGorselDTO = kayit('BelgeGorselDTO', {
  belge: GorselBelgeTip,
  belgeAdi: metin,
  logoGorselId: metin,
  imzaGorselId: metin,
  damga: metin,
})
export type BelgeGorselDTO = Kayit<typeof BelgeGorselDTO>
export const BelgeGorselDTOListCustomResponse = zarf(liste(BelgeGorselDTO))

/**
 * The fields of BelgeGorselDTO without belgeAdi: a row to save names its document by code alone.
 */
export const BelgeGorselSatirDTO = kayit('BelgeGorselSatirDTO', {
  belge: GorselBelgeTip,
  logoGorselId: metin,
  imzaGorselId: metin,
  damga: metin,
})
export type BelgeGorselSatirDTO = Kayit<typeof BelgeGorselSatirDTO>

/**
 * The damga sits on the rows and not here, so each row brings its own.
 */
export const BelgeGorselKaydetDTO = kayit('BelgeGorselKaydetDTO', { satirlar: liste(BelgeGorselSatirDTO) })
export type BelgeGorselKaydetDTO = Kayit<typeof BelgeGorselKaydetDTO>

const kimlik = {
  isletmeAdi: metin,
  adres: metin,
  telefon: metin,
  cepTelefon: metin,
  eposta: metin,
  vergiDairesi: metin,
  vergiNo: metin,
}

/**
 * Spread into four records, for reading and for updating. The password is left out because the two
 * directions differ: a password field added here would also travel in the records that are read.
 */
const yaziciVeSmtp = {
  etiketYaziciDili: YaziciKomutDili,
  etiketYaziciAdi: metin,
  fisYaziciDili: YaziciKomutDili,
  fisYaziciAdi: metin,
  fisAlanlari: sozluk(mantiksal),
  etiketAlanlari: sozluk(mantiksal),
  smtpHost: metin,
  smtpPort: tamsayi,
  smtpEnableSsl: mantiksal,
  smtpUserName: metin,
}

/**
 * Leaves out the WhatsApp access token for the same reason as the password above.
 */
const gonderen = {
  smtpFromAddress: metin,
  smtpFromDisplayName: metin,
  smtpAktif: mantiksal,
  whatsAppAktif: mantiksal,
  whatsAppPhoneNumberId: metin,
  whatsAppWabaId: metin,
}

const whatsAppSablonlari = {
  whatsAppDefaultLanguageCode: metin,
  whatsAppSablonGecikme: metin,
  whatsAppSablonYaklasan: metin,
  whatsAppSablonMakbuz: metin,
  whatsAppYaklasanGun: tamsayi,
}

/**
 * The read form tells with two flags whether a password and a token are set, and does not carry
 * their values.
 */
export const IsletmeBilgiDTO = kayit('IsletmeBilgiDTO', {
  ...kimlik,
  ...yaziciVeSmtp,
  smtpPasswordSet: mantiksal,
  ...gonderen,
  whatsAppAccessTokenSet: mantiksal,
  ...whatsAppSablonlari,
})
export type IsletmeBilgiDTO = Kayit<typeof IsletmeBilgiDTO>
export const IsletmeBilgiDTOCustomResponse = zarf(IsletmeBilgiDTO)

/**
 * Has the password and the token as text where the read form has flags; the shared groups keep the
 * other fields equal.
 */
export const IsletmeBilgiUpdateDTO = kayit('IsletmeBilgiUpdateDTO', {
  ...kimlik,
  ...yaziciVeSmtp,
  smtpPassword: metin,
  ...gonderen,
  whatsAppAccessToken: metin,
  ...whatsAppSablonlari,
})
export type IsletmeBilgiUpdateDTO = Kayit<typeof IsletmeBilgiUpdateDTO>

export const IsletmeGorselDTO = kayit('IsletmeGorselDTO', {
  id: metin,
  damga: metin,
  ad: metin,
  tip: IsletmeGorselTip,
  sira: tamsayi,
})
export type IsletmeGorselDTO = Kayit<typeof IsletmeGorselDTO>
export const IsletmeGorselDTOListCustomResponse = zarf(liste(IsletmeGorselDTO))

/**
 * Has no tip, so an update cannot express a change between logo and signature.
 */
export const IsletmeGorselGuncelleDTO = kayit('IsletmeGorselGuncelleDTO', {
  id: metin,
  damga: metin,
  ad: metin,
  sira: tamsayi,
})
export type IsletmeGorselGuncelleDTO = Kayit<typeof IsletmeGorselGuncelleDTO>

export const IsletmeGorselSecenekDTO = kayit('IsletmeGorselSecenekDTO', {
  id: metin,
  ad: metin,
  tip: IsletmeGorselTip,
})
export type IsletmeGorselSecenekDTO = Kayit<typeof IsletmeGorselSecenekDTO>
export const IsletmeGorselSecenekDTOListCustomResponse = zarf(liste(IsletmeGorselSecenekDTO))

/**
 * Base64 writes every 3 bytes as 4 characters, so a picture of 30,000 bytes takes 40,000
 * characters here.
 */
export const IsletmeLogoDTO = kayit('IsletmeLogoDTO', {
  dosyaAdi: metin,
  contentType: metin,
  /** The bytes of the picture. */
  base64: metin,
})
export type IsletmeLogoDTO = Kayit<typeof IsletmeLogoDTO>
export const IsletmeLogoDTOCustomResponse = zarf(IsletmeLogoDTO)

export const IsletmeSmtpTestDTO = kayit('IsletmeSmtpTestDTO', { to: metin })
export type IsletmeSmtpTestDTO = Kayit<typeof IsletmeSmtpTestDTO>

/**
 * The entries of parameters have no names, so only their position tells them apart.
 */
export const IsletmeWhatsAppTestDTO = kayit('IsletmeWhatsAppTestDTO', {
  to: metin,
  templateName: metin,
  languageCode: metin,
  parameters: liste(metin),
})
export type IsletmeWhatsAppTestDTO = Kayit<typeof IsletmeWhatsAppTestDTO>

const calisma = {
  islemGecmisiAl: mantiksal,
  varsayilanKdvOrani: ondalik,
  vadeSuresi: tamsayi,
  vadeSuresiBirimi: tamsayi,
  kiraGeceIsleme: mantiksal,
}

/**
 * The mask and the source of the token appear here and not in SistemAyarUpdateDTO, so they can be
 * shown but not sent back.
 */
export const SistemAyarDTO = kayit('SistemAyarDTO', {
  ...calisma,
  ...yaziciVeSmtp,
  smtpPasswordSet: mantiksal,
  ...gonderen,
  whatsAppAccessTokenSet: mantiksal,
  whatsAppAccessTokenMaske: metin,
  whatsAppTokenKaynagi: metin,
  ...whatsAppSablonlari,
})
export type SistemAyarDTO = Kayit<typeof SistemAyarDTO>
export const SistemAyarDTOCustomResponse = zarf(SistemAyarDTO)

export const SistemAyarUpdateDTO = kayit('SistemAyarUpdateDTO', {
  ...calisma,
  ...yaziciVeSmtp,
  smtpPassword: metin,
  ...gonderen,
  whatsAppAccessToken: metin,
  ...whatsAppSablonlari,
})
export type SistemAyarUpdateDTO = Kayit<typeof SistemAyarUpdateDTO>
