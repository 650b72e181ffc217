/*
 * Describes the data of printing: templates and the fields they can use, printer profiles, signed
 * print commands, and label or receipt jobs for a printer elsewhere. A remote job is sent without
 * an identifier; `UzaktanEtiketIstegiDTO` carries the same job with an `istekId`, and
 * `UzaktanEtiketSonucDTO` names that `istekId` again to report how it went. Records that can be
 * changed carry `id` and `damga` together, and the requests that act on them ask for the same
 * pair.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, ondalik, sozluk, tamsayi, tarihSaat } from '../kit/tur.ts'
import { YaziciKomutDili } from './ortak.ts'

/**
 * These codes go into `PrintEmirIstekDTO.komut`. `PrintEmriDTO.command` is a text, so the two
 * cannot be compared directly.
 */
export const PrintAjanKomutu = kodlar('PrintAjanKomutu', {
  ListPrinters: 1,
  PrintDocument: 2,
  CalibrationSensor: 3,
  CalibrationTestPrint: 4,
  FontYukle: 5,
})
export type PrintAjanKomutu = Kod<typeof PrintAjanKomutu>

/**
 * Three records use this type: the direct label request and both forms of the remote job. A new
 * code concerns all of them.
 */
export const StokEtiketTip = kodlar('StokEtiketTip', { StokEtiketi: 1, StokQrEtiketi: 2 })
export type StokEtiketTip = Kod<typeof StokEtiketTip>

/**
 * `Cetvel` has the code 0, so a truthiness check on `tur` would confuse it with a missing value.
 */
export const TestBaskiTuru = kodlar('TestBaskiTuru', { Cetvel: 0, Kontrol: 1 })
export type TestBaskiTuru = Kod<typeof TestBaskiTuru>

/** Printed, or handed over without news of the outcome. */
export const UzaktanEtiketDurum = kodlar('UzaktanEtiketDurum', { Basildi: 1, Gonderildi: 2 })
export type UzaktanEtiketDurum = Kod<typeof UzaktanEtiketDurum>

/**
 * The codes have gaps: after 1 comes 4, and after 8 comes 50. They cannot serve as positions in a
 * list, and a number such as 2 matches no entry.
 */
export const UzaktanEtiketTuru = kodlar('UzaktanEtiketTuru', {
  Stok: 1,
  SatisFisi: 4,
  AlimFisi: 5,
  TahsilatFisi: 6,
  TediyeFisi: 7,
  GiderOdemeFisi: 8,
  KiraFisi: 50,
})
export type UzaktanEtiketTuru = Kod<typeof UzaktanEtiketTuru>

export const YaziciTuru = kodlar('YaziciTuru', { Etiket: 1, Fis: 2 })
export type YaziciTuru = Kod<typeof YaziciTuru>

export const BelgeCiktiGonderIstekDTO = kayit('BelgeCiktiGonderIstekDTO', { aliciEposta: metin })
export type BelgeCiktiGonderIstekDTO = Kayit<typeof BelgeCiktiGonderIstekDTO>

export const BelgeCiktiWhatsAppIstekDTO = kayit('BelgeCiktiWhatsAppIstekDTO', { aliciTelefon: metin })
export type BelgeCiktiWhatsAppIstekDTO = Kayit<typeof BelgeCiktiWhatsAppIstekDTO>

/**
 * A nonce is by definition for one use, so this request is built anew each time and not kept for a
 * repeat.
 */
export const BelgeFisKomutIstekDTO = kayit('BelgeFisKomutIstekDTO', {
  belgeId: metin,
  yaziciId: metin,
  ajanNonce: metin,
})
export type BelgeFisKomutIstekDTO = Kayit<typeof BelgeFisKomutIstekDTO>

export const BelgeMailIstekDTO = kayit('BelgeMailIstekDTO', { aliciEposta: metin })
export type BelgeMailIstekDTO = Kayit<typeof BelgeMailIstekDTO>

export const PrintAlanDTO = kayit('PrintAlanDTO', {
  path: metin,
  label: metin,
  ornek: metin,
  /** Holds personal data. */
  kisisel: mantiksal,
  dinamik: mantiksal,
  musteriyeGoster: mantiksal,
})
export type PrintAlanDTO = Kayit<typeof PrintAlanDTO>

/**
 * `dizi` belongs to the group, so its fields repeat together: a document with three lines gives
 * each field of such a group three values.
 */
export const PrintAlanGrubuDTO = kayit('PrintAlanGrubuDTO', {
  kod: metin,
  ad: metin,
  sira: tamsayi,
  /** The group repeats, such as the lines of a document. */
  dizi: mantiksal,
  alanlar: liste(PrintAlanDTO),
})
export type PrintAlanGrubuDTO = Kayit<typeof PrintAlanGrubuDTO>

/**
 * The fields lie two lists deep, in `gruplar` and then `alanlar`. Finding one by its `path` means
 * going through the groups.
 */
export const PrintAlanKataloguDTO = kayit('PrintAlanKataloguDTO', {
  kaynak: metin,
  urun: metin,
  surum: tamsayi,
  uretildi: tarihSaat,
  isletmeAdi: metin,
  gruplar: liste(PrintAlanGrubuDTO),
  eskiAnahtarlar: sozluk(metin),
})
export type PrintAlanKataloguDTO = Kayit<typeof PrintAlanKataloguDTO>
export const PrintAlanKataloguDTOListCustomResponse = zarf(liste(PrintAlanKataloguDTO))

/**
 * One record serves every command. The schema does not say which command needs `tur` or
 * `sablonId`, so the caller has to know.
 */
export const PrintEmirIstekDTO = kayit('PrintEmirIstekDTO', {
  komut: PrintAjanKomutu,
  ajanNonce: metin,
  yazici: metin,
  tur: TestBaskiTuru,
  sablonId: metin,
})
export type PrintEmirIstekDTO = Kayit<typeof PrintEmirIstekDTO>

/**
 * Pass `payloadJson` on as the text it is. Parsing it and writing it again can change spacing or
 * escapes, and a signature made over the earlier text would no longer match.
 */
export const PrintEmriDTO = kayit('PrintEmriDTO', {
  v: tamsayi,
  command: metin,
  /** JSON within a text. */
  payloadJson: metin,
  nonce: metin,
  signature: metin,
})
export type PrintEmriDTO = Kayit<typeof PrintEmriDTO>
export const PrintEmriDTOCustomResponse = zarf(PrintEmriDTO)

export const PrintSablonAmacDTO = kayit('PrintSablonAmacDTO', {
  kod: metin,
  ad: metin,
  kaynak: metin,
  /** A plain number: there is no enumeration for it. */
  tip: tamsayi,
})
export type PrintSablonAmacDTO = Kayit<typeof PrintSablonAmacDTO>
export const PrintSablonAmacDTOListCustomResponse = zarf(liste(PrintSablonAmacDTO))

/**
 * Whoever edits a template has to keep `id` and `damga` from this record, as saving and the other
 * actions ask for both.
 */
export const PrintSablonDTO = kayit('PrintSablonDTO', {
  id: metin,
  damga: metin,
  ad: metin,
  amac: metin,
  kullanimda: mantiksal,
  kaynak: metin,
  paketKodu: metin,
  paketSurumu: metin,
  yeniVarsayilanVar: mantiksal,
  icerikSemaSurumu: tamsayi,
  icerik: metin,
})
export type PrintSablonDTO = Kayit<typeof PrintSablonDTO>
export const PrintSablonDTOCustomResponse = zarf(PrintSablonDTO)

export const PrintSablonIslemDTO = kayit('PrintSablonIslemDTO', { id: metin, damga: metin })
export type PrintSablonIslemDTO = Kayit<typeof PrintSablonIslemDTO>

/**
 * Five of the eleven fields of `PrintSablonDTO`. The others, such as `kullanimda` and
 * `paketSurumu`, are not part of a save.
 */
export const PrintSablonKaydetDTO = kayit('PrintSablonKaydetDTO', {
  id: metin,
  damga: metin,
  ad: metin,
  amac: metin,
  icerik: metin,
})
export type PrintSablonKaydetDTO = Kayit<typeof PrintSablonKaydetDTO>

/**
 * The flag stands beside the list, so an empty `sablonlar` need not be read as a sign that a
 * set-up is due.
 */
export const PrintSablonListeDTO = kayit('PrintSablonListeDTO', {
  kurulumGerekli: mantiksal,
  sablonlar: liste(PrintSablonDTO),
})
export type PrintSablonListeDTO = Kayit<typeof PrintSablonListeDTO>
export const PrintSablonListeDTOCustomResponse = zarf(PrintSablonListeDTO)

export const PrintSablonVarsayilanDTO = kayit('PrintSablonVarsayilanDTO', { icerik: metin })
export type PrintSablonVarsayilanDTO = Kayit<typeof PrintSablonVarsayilanDTO>
export const PrintSablonVarsayilanDTOCustomResponse = zarf(PrintSablonVarsayilanDTO)

export const StokEtiketIstekDTO = kayit('StokEtiketIstekDTO', {
  stokId: metin,
  etiketTip: StokEtiketTip,
  yaziciId: metin,
  ajanNonce: metin,
})
export type StokEtiketIstekDTO = Kayit<typeof StokEtiketIstekDTO>

export const UzaktanEtiketAlDTO = kayit('UzaktanEtiketAlDTO', { istekId: metin, yazicilar: liste(metin) })
export type UzaktanEtiketAlDTO = Kayit<typeof UzaktanEtiketAlDTO>

/** A print job: a stock label (`stokId`) or the receipt of a document (`belgeId`). */
export const UzaktanEtiketGonderDTO = kayit('UzaktanEtiketGonderDTO', {
  tur: UzaktanEtiketTuru,
  /** The `id` of a `YaziciSecenekDTO`. */
  yaziciId: metin,
  stokId: metin,
  etiketTip: StokEtiketTip,
  belgeId: metin,
})
export type UzaktanEtiketGonderDTO = Kayit<typeof UzaktanEtiketGonderDTO>

/**
 * `Gonderildi` leaves the outcome unknown, so it must not be reported to the user as printed.
 */
export const UzaktanEtiketGonderSonucDTO = kayit('UzaktanEtiketGonderSonucDTO', { durum: UzaktanEtiketDurum })
export type UzaktanEtiketGonderSonucDTO = Kayit<typeof UzaktanEtiketGonderSonucDTO>
export const UzaktanEtiketGonderSonucDTOCustomResponse = zarf(UzaktanEtiketGonderSonucDTO)

/**
 * Repeats the fields of `UzaktanEtiketGonderDTO` and adds `istekId`. The two share no object, so a
 * new field has to be written into both.
 */
export const UzaktanEtiketIstegiDTO = kayit('UzaktanEtiketIstegiDTO', {
  istekId: metin,
  tur: UzaktanEtiketTuru,
  yaziciId: metin,
  stokId: metin,
  etiketTip: StokEtiketTip,
  belgeId: metin,
})
export type UzaktanEtiketIstegiDTO = Kayit<typeof UzaktanEtiketIstegiDTO>
export const UzaktanEtiketIstegiDTOCustomResponse = zarf(UzaktanEtiketIstegiDTO)

/**
 * The outcome is a bare flag: a failure brings no reason with it.
 */
export const UzaktanEtiketSonucDTO = kayit('UzaktanEtiketSonucDTO', { istekId: metin, basarili: mantiksal })
export type UzaktanEtiketSonucDTO = Kayit<typeof UzaktanEtiketSonucDTO>

export const YaziTipiYuklendiDTO = kayit('YaziTipiYuklendiDTO', { id: metin, damga: metin })
export type YaziTipiYuklendiDTO = Kayit<typeof YaziTipiYuklendiDTO>

/**
 * Shared by the profile that is read and the one that is saved. `kalibreEdildi` is missing here
 * because the two give it different types. The measures in millimetres may have fractions, such as
 * 2.5, while `koyuluk` and `hiz` are whole numbers.
 */
const profil = {
  id: metin,
  damga: metin,
  ad: metin,
  tur: YaziciTuru,
  yaziciAdi: metin,
  dil: YaziciKomutDili,
  genislikMm: ondalik,
  yukseklikMm: ondalik,
  boslukMm: ondalik,
  koyuluk: tamsayi,
  hiz: tamsayi,
  dikeyKaydirmaMm: ondalik,
}

export const YaziciProfilDTO = kayit('YaziciProfilDTO', {
  ...profil,
  kalibreEdildi: tarihSaat,
  yaziTipiYuklu: mantiksal,
})
export type YaziciProfilDTO = Kayit<typeof YaziciProfilDTO>
export const YaziciProfilDTOListCustomResponse = zarf(liste(YaziciProfilDTO))

/**
 * A profile that was read cannot be sent back as it is: `kalibreEdildi` is a time there and a yes
 * or no here, and `yaziTipiYuklu` has no place in a save.
 */
export const YaziciProfilKaydetDTO = kayit('YaziciProfilKaydetDTO', {
  ...profil,
  kalibreEdildi: mantiksal,
})
export type YaziciProfilKaydetDTO = Kayit<typeof YaziciProfilKaydetDTO>

export const YaziciProfilSilDTO = kayit('YaziciProfilSilDTO', { id: metin, damga: metin })
export type YaziciProfilSilDTO = Kayit<typeof YaziciProfilSilDTO>

/**
 * Enough to choose a printer, but not to save one: the measures and `damga` are absent.
 */
export const YaziciSecenekDTO = kayit('YaziciSecenekDTO', {
  id: metin,
  ad: metin,
  tur: YaziciTuru,
  yaziciAdi: metin,
  dil: YaziciKomutDili,
})
export type YaziciSecenekDTO = Kayit<typeof YaziciSecenekDTO>
export const YaziciSecenekDTOListCustomResponse = zarf(liste(YaziciSecenekDTO))
