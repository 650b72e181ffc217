/*
 * Describes account cards and what is asked about them: duplicates, saving, lists, movements,
 * summaries, permanent deletion and lookup by QR code. The fields of a card stand once, in `kart`,
 * and are spread into the records for creating, reading and updating. Creating sends an
 * `islemAnahtari`; updating sends an `id` and a `damga`, which the detail and the save result
 * carry as well. The shared table and the inner records are evaluated at load, so they have to
 * stay above the records that use them.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import {
  CariBATip,
  CariBelgeTip,
  CariHesapBilgiDTO,
  CariHesapKartTip,
  CariIslemTip,
  CariKimlikTip,
  KaynakBelgeOzetDTO,
  KolonFiltresi,
  KolonSiralama,
  MusteriDurumu,
  Uyruk,
} from './ortak.ts'

/**
 * Has `yil` and `ay` beside `baslangic`, so a month can be labelled without taking the date apart.
 */
export const CariHesapAylikOzetDTO = kayit('CariHesapAylikOzetDTO', {
  baslangic: tarihSaat,
  borc: ondalik,
  alacak: ondalik,
  bakiye: ondalik,
  yil: tamsayi,
  ay: tamsayi,
})
export type CariHesapAylikOzetDTO = Kayit<typeof CariHesapAylikOzetDTO>

/**
 * The three match flags are independent, so a card can match by name and by number at once. The
 * identity number comes masked and cannot be used to fill in a form.
 */
export const CariHesapAyniKayitDTO = kayit('CariHesapAyniKayitDTO', {
  id: metin,
  kartTuru: CariHesapKartTip,
  gorunenAd: metin,
  telefon1: metin,
  tcKimlikNoMaskeli: metin,
  aktif: mantiksal,
  adEslesti: mantiksal,
  tcKimlikNoEslesti: mantiksal,
  vergiNoEslesti: mantiksal,
})
export type CariHesapAyniKayitDTO = Kayit<typeof CariHesapAyniKayitDTO>

/**
 * Takes the full `tcKimlikNo`, although the matches return it masked; the answer tells a match by
 * `tcKimlikNoEslesti`, not by the number.
 */
export const CariHesapAyniKayitFiltreDTO = kayit('CariHesapAyniKayitFiltreDTO', {
  kartTuru: CariHesapKartTip,
  ad: metin,
  soyad: metin,
  unvan: metin,
  tcKimlikNo: metin,
  vergiNo: metin,
  haricId: metin,
})
export type CariHesapAyniKayitFiltreDTO = Kayit<typeof CariHesapAyniKayitFiltreDTO>

export const CariHesapAyniKayitSonucDTO = kayit('CariHesapAyniKayitSonucDTO', {
  kayitlar: liste(CariHesapAyniKayitDTO),
})
export type CariHesapAyniKayitSonucDTO = Kayit<typeof CariHesapAyniKayitSonucDTO>
export const CariHesapAyniKayitSonucDTOCustomResponse = zarf(CariHesapAyniKayitSonucDTO)

/**
 * A field added here enters the create, detail and update records together, but not
 * `CariHesapListeDTO`, which lists its fields by hand and has neither `iban` nor `portaldaGoster`.
 * Phone, tax and postal numbers are texts, so a postal code "01010" keeps its first zero. An
 * `iskontoOrani` of 15 means 15 percent; 0.15 would be far less than one percent.
 */
const kart = {
  kartTuru: CariHesapKartTip,
  aktif: mantiksal,
  kimlikTuru: CariKimlikTip,
  ad: metin,
  soyad: metin,
  unvan: metin,
  irtibat1: metin,
  irtibat2: metin,
  telefon1: metin,
  telefon2: metin,
  eposta: metin,
  tcKimlikNo: metin,
  vergiNo: metin,
  vergiDairesi: metin,
  ulke: metin,
  adres: metin,
  il: metin,
  ilce: metin,
  postaKodu: metin,
  iban: metin,
  portaldaGoster: mantiksal,
  /** In percent. */
  iskontoOrani: ondalik,
  vadeGunu: tamsayi,
  aciklama: metin,
  uyruk: Uyruk,
  pasaportNo: metin,
  uyrukUlke: metin,
  pasaportGecerlilikTarihi: tarihSaat,
  dogumTarihi: tarihSaat,
}

/**
 * With `kodOtomatik` the code comes from the server, so take the final one from `hesapKodu` in
 * `CariHesapKayitSonucDTO`.
 */
export const CariHesapCreateDTO = kayit('CariHesapCreateDTO', {
  islemAnahtari: metin,
  hesapKodu: metin,
  /** The server gives the code. */
  kodOtomatik: mantiksal,
  ...kart,
})
export type CariHesapCreateDTO = Kayit<typeof CariHesapCreateDTO>

/** An account of any kind in full: the card of a customer shows it, too. */
export const CariHesapDetayDTO = kayit('CariHesapDetayDTO', {
  id: metin,
  damga: metin,
  hesapKodu: metin,
  ...kart,
  musteriDurumu: MusteriDurumu,
  qrKodu: metin,
  /** The address in the account's QR symbol; it gives access, so it is never logged. */
  qrAdresi: metin,
  borc: ondalik,
  alacak: ondalik,
  bakiye: ondalik,
  gorunenAd: metin,
})
export type CariHesapDetayDTO = Kayit<typeof CariHesapDetayDTO>
export const CariHesapDetayDTOCustomResponse = zarf(CariHesapDetayDTO)

/**
 * Serves both the weekly and the daily series of `CariHesapOzetDTO`. It has a start but no length,
 * so keep track of which list an entry came from.
 */
export const CariHesapDonemOzetDTO = kayit('CariHesapDonemOzetDTO', {
  baslangic: tarihSaat,
  borc: ondalik,
  alacak: ondalik,
  bakiye: ondalik,
})
export type CariHesapDonemOzetDTO = Kayit<typeof CariHesapDonemOzetDTO>

/**
 * `belgeTurleri` uses the codes of `CariBelgeTip`, not those of `CariHareketBelgeTuru` in
 * `cari_ekstre.ts`; the two fields share a name but not a kind.
 */
export const CariHesapHareketFiltreDTO = kayit('CariHesapHareketFiltreDTO', {
  hesapId: metin,
  tarihBaslangic: tarihSaat,
  tarihBitis: tarihSaat,
  belgeTurleri: liste(CariBelgeTip),
  yonler: liste(CariBATip),
  islemTipleri: liste(CariIslemTip),
  arama: metin,
  pageNumber: tamsayi,
  pageRows: tamsayi,
})
export type CariHesapHareketFiltreDTO = Kayit<typeof CariHesapHareketFiltreDTO>

/**
 * Cancelled movements are marked by `iptalMi`, so check it before adding up `tutar` over rows. The
 * side of the amount is in `ba`.
 */
export const CariHesapHareketSatirDTO = kayit('CariHesapHareketSatirDTO', {
  id: metin,
  belgeId: metin,
  tarih: tarihSaat,
  belgeTuru: CariBelgeTip,
  ba: CariBATip,
  tutar: ondalik,
  islemTip: CariIslemTip,
  /** The document was written for this account, not against it. */
  anaHesapMi: mantiksal,
  karsiHesapId: metin,
  karsiHesapAd: metin,
  karsiHesap: CariHesapBilgiDTO,
  aciklama: metin,
  belgeNo: metin,
  iptalMi: mantiksal,
  kilitli: mantiksal,
  kaynakBelge: KaynakBelgeOzetDTO,
})
export type CariHesapHareketSatirDTO = Kayit<typeof CariHesapHareketSatirDTO>

/**
 * `net` is a field of its own, read as sent and not computed from `toplamGiris` and `toplamCikis`.
 */
export const CariHesapHareketSayfaDTO = kayit('CariHesapHareketSayfaDTO', {
  hesapId: metin,
  hesapAd: metin,
  toplamGiris: ondalik,
  toplamCikis: ondalik,
  net: ondalik,
  satirlar: liste(CariHesapHareketSatirDTO),
  pageNumber: tamsayi,
  pageRows: tamsayi,
  totalPage: tamsayi,
  totalRecords: tamsayi,
})
export type CariHesapHareketSayfaDTO = Kayit<typeof CariHesapHareketSayfaDTO>
export const CariHesapHareketSayfaDTOCustomResponse = zarf(CariHesapHareketSayfaDTO)

/**
 * Counts are read by `tamsayi` and sums by `ondalik`. Keep the two apart when adding a pair: a sum
 * of 1250.5 read by `tamsayi` would become 1250 without an error. `silinebilirMi` and `engeller`
 * are separate fields, and nothing here ties an empty list to true.
 */
export const CariHesapKaliciSilmeOnizlemeDTO = kayit('CariHesapKaliciSilmeOnizlemeDTO', {
  id: metin,
  damga: metin,
  imza: metin,
  gorunenAd: metin,
  kartTuru: CariHesapKartTip,
  silinebilirMi: mantiksal,
  engeller: liste(metin),
  konaklamaAdet: tamsayi,
  konaklamaYerlesimAdet: tamsayi,
  kiraBelgeAdet: tamsayi,
  kiraBelgeToplam: ondalik,
  satisBelgeAdet: tamsayi,
  satisBelgeToplam: ondalik,
  devirFisiAdet: tamsayi,
  devirFisiToplam: ondalik,
  iptalBelgeAdet: tamsayi,
  iptalBelgeToplam: ondalik,
  digerCariBelgeAdet: tamsayi,
  cariHareketAdet: tamsayi,
  toplamBorc: ondalik,
  toplamAlacak: ondalik,
  hatirlatmaAdet: tamsayi,
  dosyaAdet: tamsayi,
})
export type CariHesapKaliciSilmeOnizlemeDTO = Kayit<typeof CariHesapKaliciSilmeOnizlemeDTO>
export const CariHesapKaliciSilmeOnizlemeDTOCustomResponse = zarf(CariHesapKaliciSilmeOnizlemeDTO)

/**
 * Carries a `damga`, so a card just saved can be updated again without loading its detail for one.
 */
export const CariHesapKayitSonucDTO = kayit('CariHesapKayitSonucDTO', {
  id: metin,
  damga: metin,
  hesapKodu: metin,
})
export type CariHesapKayitSonucDTO = Kayit<typeof CariHesapKayitSonucDTO>
export const CariHesapKayitSonucDTOCustomResponse = zarf(CariHesapKayitSonucDTO)

/**
 * The code arrives in an object under `kod`, not as a bare text.
 */
export const CariHesapKodOnizlemeDTO = kayit('CariHesapKodOnizlemeDTO', { kod: metin })
export type CariHesapKodOnizlemeDTO = Kayit<typeof CariHesapKodOnizlemeDTO>
export const CariHesapKodOnizlemeDTOCustomResponse = zarf(CariHesapKodOnizlemeDTO)

/**
 * A row has most of the card but no `damga`, so an update needs the detail first. `bakiye` and
 * `musteriDurumu` are not part of `kart` and cannot be sent in an update.
 */
export const CariHesapListeDTO = kayit('CariHesapListeDTO', {
  id: metin,
  ad: metin,
  soyad: metin,
  unvan: metin,
  hesapKodu: metin,
  kartTuru: CariHesapKartTip,
  kimlikTuru: CariKimlikTip,
  telefon1: metin,
  telefon2: metin,
  irtibat1: metin,
  irtibat2: metin,
  eposta: metin,
  tcKimlikNo: metin,
  vergiNo: metin,
  vergiDairesi: metin,
  ulke: metin,
  il: metin,
  ilce: metin,
  adres: metin,
  postaKodu: metin,
  uyruk: Uyruk,
  pasaportNo: metin,
  uyrukUlke: metin,
  pasaportGecerlilikTarihi: tarihSaat,
  dogumTarihi: tarihSaat,
  aciklama: metin,
  iskontoOrani: ondalik,
  vadeGunu: tamsayi,
  aktif: mantiksal,
  bakiye: ondalik,
  musteriDurumu: MusteriDurumu,
})
export type CariHesapListeDTO = Kayit<typeof CariHesapListeDTO>

/**
 * `aktif` has three states: true, false and absent. False is a real value, because `mantiksal` has
 * no `bosMu`, so do not drop it with a truthiness test. `kartTuru` takes one kind and
 * `kartTurleri` several; the record accepts both at once.
 */
export const CariHesapListeFiltreDTO = kayit('CariHesapListeFiltreDTO', {
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
  kolonFiltreleri: liste(KolonFiltresi),
  kartTuru: CariHesapKartTip,
  kartTurleri: liste(CariHesapKartTip),
  kimlikTuru: CariKimlikTip,
  arama: metin,
  /** Absent for all cards. */
  aktif: mantiksal,
  /** With the fields that the server has to compute. */
  sanalAlanlariHesapla: mantiksal,
})
export type CariHesapListeFiltreDTO = Kayit<typeof CariHesapListeFiltreDTO>

/** A page of accounts, with the counts for its filters. */
export const CariHesapListeSayfaDTO = kayit('CariHesapListeSayfaDTO', {
  pageData: liste(CariHesapListeDTO),
  pageNumber: tamsayi,
  pageRows: tamsayi,
  totalPage: tamsayi,
  totalRecords: tamsayi,
  toplamKayit: tamsayi,
  aktifKayit: tamsayi,
  pasifKayit: tamsayi,
})
export type CariHesapListeSayfaDTO = Kayit<typeof CariHesapListeSayfaDTO>
export const CariHesapListeSayfaDTOCustomResponse = zarf(CariHesapListeSayfaDTO)

/**
 * Check `sonTahsilatTediyeMi` before labelling the other `sonTahsilat` fields: when it is true,
 * they describe money paid out, not received.
 */
export const CariHesapOzetDTO = kayit('CariHesapOzetDTO', {
  borc: ondalik,
  alacak: ondalik,
  bakiye: ondalik,
  vadesiGecen: ondalik,
  vadesiGelmemis: ondalik,
  gecikmisAdet: tamsayi,
  gecikmisGun: tamsayi,
  sonTahsilatTarihi: tarihSaat,
  sonTahsilatTutari: ondalik,
  sonTahsilatOdemeTuru: CariIslemTip,
  /** The last movement of money was a payment to the account. */
  sonTahsilatTediyeMi: mantiksal,
  aylik: liste(CariHesapAylikOzetDTO),
  haftalik: liste(CariHesapDonemOzetDTO),
  gunluk: liste(CariHesapDonemOzetDTO),
})
export type CariHesapOzetDTO = Kayit<typeof CariHesapOzetDTO>
export const CariHesapOzetDTOCustomResponse = zarf(CariHesapOzetDTO)

/**
 * Unlike creation, an update has no `kodOtomatik`, so the code goes as `hesapKodu`.
 */
export const CariHesapUpdateDTO = kayit('CariHesapUpdateDTO', {
  id: metin,
  damga: metin,
  hesapKodu: metin,
  ...kart,
})
export type CariHesapUpdateDTO = Kayit<typeof CariHesapUpdateDTO>

/**
 * `aktif` comes with the match, so a caller can tell an inactive account before it goes on.
 */
export const CariQrEslesmeDTO = kayit('CariQrEslesmeDTO', {
  id: metin,
  hesapKodu: metin,
  gorunenAd: metin,
  kartTuru: CariHesapKartTip,
  aktif: mantiksal,
  musteriDurumu: MusteriDurumu,
})
export type CariQrEslesmeDTO = Kayit<typeof CariQrEslesmeDTO>
export const CariQrEslesmeDTOCustomResponse = zarf(CariQrEslesmeDTO)

export const CariQrIleBulIstekDTO = kayit('CariQrIleBulIstekDTO', { kod: metin })
export type CariQrIleBulIstekDTO = Kayit<typeof CariQrIleBulIstekDTO>

/**
 * Needs the `id` and `damga` of the account. The match found by QR code has no `damga`, so take it
 * from the detail.
 */
export const CariQrYenileIstekDTO = kayit('CariQrYenileIstekDTO', { id: metin, damga: metin })
export type CariQrYenileIstekDTO = Kayit<typeof CariQrYenileIstekDTO>
