/*
 * Describes the data of the customer portal, both what a customer's device sends and sees and what
 * the staff use to manage the devices. A device connects with an invitation code and receives
 * `PortalOturumDTO`; later it trades the refresh token for a new session through
 * `PortalYenileIstegiDTO`. With a session it reads the summary, stays and documents. Many kinds
 * and states are plain text here where other records use codes. Nested records stand above the
 * records that hold them, as they are read while the module loads.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import { KolonSiralama, OdemePeriyodu } from './ortak.ts'

export const MusteriCihazPlatformu = kodlar('MusteriCihazPlatformu', { Android: 1, IOS: 2, Web: 3 })
export type MusteriCihazPlatformu = Kod<typeof MusteriCihazPlatformu>

/**
 * `durum` is text and not a code, so compare it only with texts that came from the server, such as
 * the `durumlar` of the page.
 */
export const MusteriCihazDTO = kayit('MusteriCihazDTO', {
  id: metin,
  cihazAdi: metin,
  platform: MusteriCihazPlatformu,
  sonKullanim: tarihSaat,
  baglanma: tarihSaat,
  durum: metin,
})
export type MusteriCihazDTO = Kayit<typeof MusteriCihazDTO>
export const MusteriCihazDTOListCustomResponse = zarf(liste(MusteriCihazDTO))

/**
 * Values within `durumlar` and `platformlar` are alternatives, so each is a list. `durumlar` takes
 * texts, while `platformlar` takes the numbers of `MusteriCihazPlatformu`.
 */
export const MusteriCihazFiltreDTO = kayit('MusteriCihazFiltreDTO', {
  cariHesapId: metin,
  arama: metin,
  durumlar: liste(metin),
  platformlar: liste(MusteriCihazPlatformu),
  baglanmaBaslangic: tarihSaat,
  baglanmaBitis: tarihSaat,
  sonKullanimBaslangic: tarihSaat,
  sonKullanimBitis: tarihSaat,
  siralama: liste(KolonSiralama),
  pageNumber: tamsayi,
  pageRows: tamsayi,
})
export type MusteriCihazFiltreDTO = Kayit<typeof MusteriCihazFiltreDTO>

export const MusteriCihazIptalIstegiDTO = kayit('MusteriCihazIptalIstegiDTO', {
  cariHesapId: metin,
  cihazId: metin,
})
export type MusteriCihazIptalIstegiDTO = Kayit<typeof MusteriCihazIptalIstegiDTO>

/**
 * Writes out its own paging fields instead of using `sayfa`, because it carries two counts and the
 * list of states beside the rows. A change to the shared page has to be repeated here by hand.
 */
export const MusteriCihazSayfaDTO = kayit('MusteriCihazSayfaDTO', {
  satirlar: liste(MusteriCihazDTO),
  bagliAdet: tamsayi,
  pasifAdet: tamsayi,
  durumlar: liste(metin),
  pageNumber: tamsayi,
  pageRows: tamsayi,
  totalPage: tamsayi,
  totalRecords: tamsayi,
})
export type MusteriCihazSayfaDTO = Kayit<typeof MusteriCihazSayfaDTO>
export const MusteriCihazSayfaDTOCustomResponse = zarf(MusteriCihazSayfaDTO)

export const PortalAktifKonaklamaDTO = kayit('PortalAktifKonaklamaDTO', {
  oda: metin,
  girisTarihi: tarihSaat,
  sonrakiOdemeTarihi: tarihSaat,
})
export type PortalAktifKonaklamaDTO = Kayit<typeof PortalAktifKonaklamaDTO>

export const PortalAydinlatmaDTO = kayit('PortalAydinlatmaDTO', {
  surum: metin,
  baslik: metin,
  icerik: metin,
})
export type PortalAydinlatmaDTO = Kayit<typeof PortalAydinlatmaDTO>
export const PortalAydinlatmaDTOCustomResponse = zarf(PortalAydinlatmaDTO)

/**
 * `davetKodu` is the code that `DavetKoduDTO` hands out. `telefonSon4` is text so that zeros in
 * front survive: 0042 as a number would be 42 and no longer have four digits.
 */
export const PortalBaglanIstegiDTO = kayit('PortalBaglanIstegiDTO', {
  davetKodu: metin,
  telefonSon4: metin,
  cihazAdi: metin,
  platform: MusteriCihazPlatformu,
})
export type PortalBaglanIstegiDTO = Kayit<typeof PortalBaglanIstegiDTO>

export const PortalBankaHesapDTO = kayit('PortalBankaHesapDTO', { ad: metin, iban: metin })
export type PortalBankaHesapDTO = Kayit<typeof PortalBankaHesapDTO>

/**
 * `tutar` is the full amount and `kalan` what is still open, so a document of 1000 with 400 paid
 * shows 1000 and 600. Use `kalan` when asking for payment.
 */
export const PortalBelgeDTO = kayit('PortalBelgeDTO', {
  id: metin,
  tur: metin,
  belgeNo: metin,
  tarih: tarihSaat,
  tutar: ondalik,
  kalan: ondalik,
})
export type PortalBelgeDTO = Kayit<typeof PortalBelgeDTO>
export const PortalBelgeDTOListCustomResponse = zarf(liste(PortalBelgeDTO))

export const PortalBelgeSatirDTO = kayit('PortalBelgeSatirDTO', {
  ad: metin,
  oda: metin,
  yatak: metin,
  miktar: ondalik,
  birim: metin,
  birimFiyat: ondalik,
  tutar: ondalik,
})
export type PortalBelgeSatirDTO = Kayit<typeof PortalBelgeSatirDTO>

/**
 * `tutar` sits beside the id of one settled document, so a receipt that settles several has an
 * entry for each.
 */
export const PortalKapatilanBelgeDTO = kayit('PortalKapatilanBelgeDTO', {
  belgeId: metin,
  tur: metin,
  belgeNo: metin,
  etiket: metin,
  tutar: ondalik,
})
export type PortalKapatilanBelgeDTO = Kayit<typeof PortalKapatilanBelgeDTO>

/**
 * One record serves every kind of document, and `tur` tells them apart. The period fields and
 * `gunSayisi` concern rents, `yontem` and `kapattigiBelgeler` receipts, so do not expect all
 * fields to mean something at once. Totals arrive ready and nothing here ties them together; show
 * them as sent instead of working them out again, which could differ by rounding. The rates are in
 * percent: a `kdvOrani` of 20 is twenty percent, not 0.2 and not an amount.
 */
export const PortalBelgeDetayDTO = kayit('PortalBelgeDetayDTO', {
  id: metin,
  tur: metin,
  belgeNo: metin,
  tarih: tarihSaat,
  vadeTarihi: tarihSaat,
  tutar: ondalik,
  odenen: ondalik,
  kalan: ondalik,
  iptalMi: mantiksal,
  iptalTarihi: tarihSaat,
  satirlar: liste(PortalBelgeSatirDTO),
  araTutar: ondalik,
  iskontoOrani: ondalik,
  iskontoTutar: ondalik,
  kdvOrani: ondalik,
  kdvTutar: ondalik,
  genelToplam: ondalik,
  donemBaslangic: tarihSaat,
  donemBitis: tarihSaat,
  gunSayisi: tamsayi,
  periyot: metin,
  iadeTutari: ondalik,
  yontem: metin,
  kapattigiBelgeler: liste(PortalKapatilanBelgeDTO),
})
export type PortalBelgeDetayDTO = Kayit<typeof PortalBelgeDetayDTO>
export const PortalBelgeDetayDTOCustomResponse = zarf(PortalBelgeDetayDTO)

/**
 * The periods are a list because reminders can be on for several at once. With
 * `odemeHatirlatmaGun` they are settings under the switch `odemeHatirlatmaAcik`, so look at the
 * switch first.
 */
export const PortalBildirimAyarDTO = kayit('PortalBildirimAyarDTO', {
  odemeHatirlatmaAcik: mantiksal,
  odemeHatirlatmaGun: tamsayi,
  odemeHatirlatmaPeriyotlari: liste(OdemePeriyodu),
})
export type PortalBildirimAyarDTO = Kayit<typeof PortalBildirimAyarDTO>
export const PortalBildirimAyarDTOCustomResponse = zarf(PortalBildirimAyarDTO)

export const PortalBildirimDTO = kayit('PortalBildirimDTO', {
  turAdi: metin,
  baslik: metin,
  detay: metin,
  urunAdi: metin,
  tarih: tarihSaat,
})
export type PortalBildirimDTO = Kayit<typeof PortalBildirimDTO>

/**
 * Takes many devices of one account in one request, where `MusteriCihazIptalIstegiDTO` names a
 * single one. The answer is only a number, so compare it with the length of `cihazIdler` to notice
 * devices that were not deleted.
 */
export const PortalCihazSilIstegiDTO = kayit('PortalCihazSilIstegiDTO', {
  cariHesapId: metin,
  cihazIdler: liste(metin),
})
export type PortalCihazSilIstegiDTO = Kayit<typeof PortalCihazSilIstegiDTO>

export const PortalCihazSilSonucuDTO = kayit('PortalCihazSilSonucuDTO', { silinen: tamsayi })
export type PortalCihazSilSonucuDTO = Kayit<typeof PortalCihazSilSonucuDTO>
export const PortalCihazSilSonucuDTOCustomResponse = zarf(PortalCihazSilSonucuDTO)

export const PortalIsletmeDTO = kayit('PortalIsletmeDTO', {
  ad: metin,
  telefon: metin,
  bankaHesaplari: liste(PortalBankaHesapDTO),
})
export type PortalIsletmeDTO = Kayit<typeof PortalIsletmeDTO>

export const PortalKayitTemizligiIstegiDTO = kayit('PortalKayitTemizligiIstegiDTO', { cariHesapId: metin })
export type PortalKayitTemizligiIstegiDTO = Kayit<typeof PortalKayitTemizligiIstegiDTO>

export const PortalKayitTemizligiSonucuDTO = kayit('PortalKayitTemizligiSonucuDTO', {
  cihaz: tamsayi,
  davet: tamsayi,
})
export type PortalKayitTemizligiSonucuDTO = Kayit<typeof PortalKayitTemizligiSonucuDTO>
export const PortalKayitTemizligiSonucuDTOCustomResponse = zarf(PortalKayitTemizligiSonucuDTO)

/**
 * `aktif` is the field to test in code; `durum` is text for the reader, and its wording can
 * change.
 */
export const PortalKonaklamaDTO = kayit('PortalKonaklamaDTO', {
  oda: metin,
  yatak: metin,
  girisTarihi: tarihSaat,
  cikisTarihi: tarihSaat,
  durum: metin,
  aktif: mantiksal,
})
export type PortalKonaklamaDTO = Kayit<typeof PortalKonaklamaDTO>
export const PortalKonaklamaDTOListCustomResponse = zarf(liste(PortalKonaklamaDTO))

export const PortalMusteriDTO = kayit('PortalMusteriDTO', { adSoyad: metin, isletmeAdi: metin })
export type PortalMusteriDTO = Kayit<typeof PortalMusteriDTO>

/**
 * `erisimBitis` belongs to `erisimToken` alone; no end is given for `yenilemeToken`, so a client
 * learns that it has run out only when a renewal is refused. Both tokens open the customer's data,
 * so neither belongs in a log.
 */
export const PortalOturumDTO = kayit('PortalOturumDTO', {
  erisimToken: metin,
  erisimBitis: tarihSaat,
  yenilemeToken: metin,
  baglantiKimligi: metin,
  musteri: PortalMusteriDTO,
  /** The customer has yet to consent. */
  rizaGerekli: mantiksal,
})
export type PortalOturumDTO = Kayit<typeof PortalOturumDTO>
export const PortalOturumDTOCustomResponse = zarf(PortalOturumDTO)

/**
 * Everything the start screen needs in one answer. `sonrakiOdemeTarihi` stands here for the
 * customer as a whole and again in each entry of `aktifKonaklamalar` for that stay, since a
 * customer can have more than one.
 */
export const PortalOzetDTO = kayit('PortalOzetDTO', {
  kalanBorc: ondalik,
  gecikmisBorc: ondalik,
  sonrakiOdemeTarihi: tarihSaat,
  enEskiGecikmisVade: tarihSaat,
  aktifKonaklamalar: liste(PortalAktifKonaklamaDTO),
  isletme: PortalIsletmeDTO,
  bildirimler: liste(PortalBildirimDTO),
})
export type PortalOzetDTO = Kayit<typeof PortalOzetDTO>
export const PortalOzetDTOCustomResponse = zarf(PortalOzetDTO)

export const PortalPushKaydiIstegiDTO = kayit('PortalPushKaydiIstegiDTO', { token: metin })
export type PortalPushKaydiIstegiDTO = Kayit<typeof PortalPushKaydiIstegiDTO>

/**
 * The outcomes are counted apart, so a message that was skipped is not mistaken for one that
 * failed.
 */
export const PortalPushSonucuDTO = kayit('PortalPushSonucuDTO', {
  gonderilen: tamsayi,
  temizlenen: tamsayi,
  hatali: tamsayi,
  atlandi: tamsayi,
})
export type PortalPushSonucuDTO = Kayit<typeof PortalPushSonucuDTO>
export const PortalPushSonucuDTOCustomResponse = zarf(PortalPushSonucuDTO)

export const PortalQrKodumDTO = kayit('PortalQrKodumDTO', { kod: metin, adres: metin, svg: metin })
export type PortalQrKodumDTO = Kayit<typeof PortalQrKodumDTO>
export const PortalQrKodumDTOCustomResponse = zarf(PortalQrKodumDTO)

/**
 * Has the same two counts as `PortalKayitTemizligiSonucuDTO` in the other order; read them by
 * name.
 */
export const PortalSaklamaSonucuDTO = kayit('PortalSaklamaSonucuDTO', { davet: tamsayi, cihaz: tamsayi })
export type PortalSaklamaSonucuDTO = Kayit<typeof PortalSaklamaSonucuDTO>
export const PortalSaklamaSonucuDTOCustomResponse = zarf(PortalSaklamaSonucuDTO)

/**
 * Send the refresh token from the latest `PortalOturumDTO`, and store the new one from the answer
 * in its place.
 */
export const PortalYenileIstegiDTO = kayit('PortalYenileIstegiDTO', { yenilemeToken: metin })
export type PortalYenileIstegiDTO = Kayit<typeof PortalYenileIstegiDTO>
