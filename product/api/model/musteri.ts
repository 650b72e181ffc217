/*
 * Describes the data exchanged about customers: their cards and documents, invitations to the
 * portal, reminders and the customer list. The constants are runtime descriptions and the types
 * beside them are derived, so a field is changed in the constant alone. A list is asked for with a
 * filter that also sorts and pages, and comes back as a page of rows. Answers are wrapped by
 * `zarf`, requests are not. A nested record must stand above the one that uses it, since its
 * `const` is read while the module loads.
 */
import { type Kayit, kayit, sayfa, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import { BorcKalemiDTO } from './borc_hatirlatma.ts'
import { AktifKonaklamaOzetDTO, GecmisKonaklamaDTO } from './konaklama.ts'
import { BorcDurumu, CariKimlikTip, KolonFiltresi, KolonSiralama, MusteriDurumu, Uyruk } from './ortak.ts'

/**
 * The codes jump from 3 to 9, so `Diger` does not have the number 4 and a code must not be worked
 * out from its position.
 */
export const BelgeTipi = kodlar('BelgeTipi', { Kimlik: 1, Pasaport: 2, Fotograf: 3, Diger: 9 })
export type BelgeTipi = Kod<typeof BelgeTipi>

/**
 * `Satis` is 2 here but 1 in `TicariIslemTip` and 3 in `OkutmaBelgeTuru`, so convert between these
 * by name and do not pass the number across.
 */
export const QrCiktiTuru = kodlar('QrCiktiTuru', {
  Makbuz: 1,
  Satis: 2,
  Kira: 3,
  Konaklama: 4,
  MusteriOzeti: 5,
})
export type QrCiktiTuru = Kod<typeof QrCiktiTuru>

export const QrGonderimKanali = kodlar('QrGonderimKanali', { Eposta: 1, WhatsApp: 2 })
export type QrGonderimKanali = Kod<typeof QrGonderimKanali>

/** The first or the second number of the account. */
export const QrGonderimTelefonu = kodlar('QrGonderimTelefonu', { Telefon1: 1, Telefon2: 2 })
export type QrGonderimTelefonu = Kod<typeof QrGonderimTelefonu>

export const TopluBildirimKipi = kodlar('TopluBildirimKipi', { Secili: 1, TumAktifKonaklayanlar: 2 })
export type TopluBildirimKipi = Kod<typeof TopluBildirimKipi>

/**
 * `belgeId` does not say what it points to: `tur` decides whether it is a receipt, a sale, a rent,
 * a stay or a customer summary, so the two belong together. `telefon` picks one of the account's
 * numbers and holds no phone number itself.
 */
export const CiktiIleDavetGonderIstegiDTO = kayit('CiktiIleDavetGonderIstegiDTO', {
  tur: QrCiktiTuru,
  belgeId: metin,
  kanal: QrGonderimKanali,
  telefon: QrGonderimTelefonu,
})
export type CiktiIleDavetGonderIstegiDTO = Kayit<typeof CiktiIleDavetGonderIstegiDTO>

export const CiktiIleDavetIstegiDTO = kayit('CiktiIleDavetIstegiDTO', { tur: QrCiktiTuru, belgeId: metin })
export type CiktiIleDavetIstegiDTO = Kayit<typeof CiktiIleDavetIstegiDTO>

/**
 * The code is good until `sonGecerlilik`. `epostaGonderildi` reports on the e-mail apart from the
 * code, so an answer can carry a usable code and still say that no mail went out.
 */
export const DavetKoduDTO = kayit('DavetKoduDTO', {
  kod: metin,
  sonGecerlilik: tarihSaat,
  dogrulamaAlani: metin,
  epostaGonderildi: mantiksal,
  /** Where the customer signs in to the portal; it holds the code, so it is never logged. */
  baglanUrl: metin,
})
export type DavetKoduDTO = Kayit<typeof DavetKoduDTO>
export const DavetKoduDTOCustomResponse = zarf(DavetKoduDTO)

export const DavetKoduIstegiDTO = kayit('DavetKoduIstegiDTO', {
  cariHesapId: metin,
  /** Sends the code by e-mail as well. */
  epostaGonder: mantiksal,
})
export type DavetKoduIstegiDTO = Kayit<typeof DavetKoduIstegiDTO>

/**
 * Describes a stored document without its bytes, so a customer's list of documents stays small
 * however large the files are.
 */
export const MusteriBelgeDTO = kayit('MusteriBelgeDTO', {
  id: metin,
  belgeTipi: BelgeTipi,
  orijinalDosyaAdi: metin,
  /** In bytes. */
  boyut: tamsayi,
  olusturmaTarihi: tarihSaat,
  aciklama: metin,
})
export type MusteriBelgeDTO = Kayit<typeof MusteriBelgeDTO>

export const MusteriDavetDurumDTO = kayit('MusteriDavetDurumDTO', { qrKullanilabilir: mantiksal })
export type MusteriDavetDurumDTO = Kayit<typeof MusteriDavetDurumDTO>
export const MusteriDavetDurumDTOCustomResponse = zarf(MusteriDavetDurumDTO)

/** Read for its `belgeler` alone: the customer card shows a `CariHesapDetayDTO`, as that of every account does. */
export const MusteriDetayDTO = kayit('MusteriDetayDTO', {
  cariHesapId: metin,
  gorunenAd: metin,
  musteriDurumu: MusteriDurumu,
  belgeler: liste(MusteriBelgeDTO),
  aktifKonaklama: AktifKonaklamaOzetDTO,
  kaldigiYer: metin,
  gecmisKonaklamalar: liste(GecmisKonaklamaDTO),
  toplamBorc: ondalik,
  toplamOdenen: ondalik,
  kalanBorc: ondalik,
  bekleyenKira: ondalik,
  gecikmisBorc: ondalik,
  gecikmisBorcVar: mantiksal,
  uzunGecikmeEsikEtiket: metin,
  ilkGirisTarihi: tarihSaat,
  sonrakiOdemeTarihi: tarihSaat,
  acikBorclar: liste(BorcKalemiDTO),
})
export type MusteriDetayDTO = Kayit<typeof MusteriDetayDTO>
export const MusteriDetayDTOCustomResponse = zarf(MusteriDetayDTO)

/**
 * The date limits come in pairs, each for a different date of the customer. A day is sent as the
 * midnight that begins it, so an upper limit of 5 March arrives as 5 March 00:00; a reader that
 * compares it directly with a time later that day would leave that time out.
 */
export const MusteriGetAllByFilterDTO = kayit('MusteriGetAllByFilterDTO', {
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
  kolonFiltreleri: liste(KolonFiltresi),
  arama: metin,
  durum: MusteriDurumu,
  cariHesapId: metin,
  katId: metin,
  odaId: metin,
  yatakId: metin,
  borcDurumu: BorcDurumu,
  girisTarihiBaslangic: tarihSaat,
  girisTarihiBitis: tarihSaat,
  odemeTarihiBaslangic: tarihSaat,
  odemeTarihiBitis: tarihSaat,
  sonTahsilatTarihiBaslangic: tarihSaat,
  sonTahsilatTarihiBitis: tarihSaat,
})
export type MusteriGetAllByFilterDTO = Kayit<typeof MusteriGetAllByFilterDTO>

/**
 * Take one `islemAnahtari` for each reminder and keep it when a failed send is repeated; a new key
 * would make the repeat a second reminder. `kacGunOnce` counts back from `tarih`: 3 with 10 March
 * points to 7 March.
 */
export const MusteriHatirlaticiCreateDTO = kayit('MusteriHatirlaticiCreateDTO', {
  cariHesapId: metin,
  konaklamaId: metin,
  baslik: metin,
  not: metin,
  tarih: tarihSaat,
  kacGunOnce: tamsayi,
  musteriPortalindaGoster: mantiksal,
  islemAnahtari: metin,
})
export type MusteriHatirlaticiCreateDTO = Kayit<typeof MusteriHatirlaticiCreateDTO>

export const MusteriHatirlaticiFiltreDTO = kayit('MusteriHatirlaticiFiltreDTO', {
  cariHesapId: metin,
  tamamlandi: mantiksal,
  arama: metin,
  siralama: liste(KolonSiralama),
  pageNumber: tamsayi,
  pageRows: tamsayi,
})
export type MusteriHatirlaticiFiltreDTO = Kayit<typeof MusteriHatirlaticiFiltreDTO>

export const MusteriHatirlaticiHedefDTO = kayit('MusteriHatirlaticiHedefDTO', {
  cariHesapId: metin,
  konaklamaId: metin,
})
export type MusteriHatirlaticiHedefDTO = Kayit<typeof MusteriHatirlaticiHedefDTO>
export const MusteriHatirlaticiHedefDTOCustomResponse = zarf(MusteriHatirlaticiHedefDTO)

/**
 * `damga` comes from the row that is being changed, so a row read before somebody else's change is
 * refused. The record states the wanted visibility instead of asking for a switch, so its meaning
 * does not depend on the current state.
 */
export const MusteriHatirlaticiPortalGorunurlukDTO = kayit('MusteriHatirlaticiPortalGorunurlukDTO', {
  reminderId: metin,
  damga: metin,
  musteriPortalindaGoster: mantiksal,
})
export type MusteriHatirlaticiPortalGorunurlukDTO = Kayit<typeof MusteriHatirlaticiPortalGorunurlukDTO>

/**
 * Leaves out `kacGunOnce`, so a screen that needs the lead time of a saved reminder cannot take it
 * from this row.
 */
export const MusteriHatirlaticiSatirDTO = kayit('MusteriHatirlaticiSatirDTO', {
  reminderId: metin,
  damga: metin,
  tarih: tarihSaat,
  baslik: metin,
  not: metin,
  konaklamaId: metin,
  tamamlandi: mantiksal,
  musteriPortalindaGoster: mantiksal,
})
export type MusteriHatirlaticiSatirDTO = Kayit<typeof MusteriHatirlaticiSatirDTO>
export const MusteriHatirlaticiSatirDTOPageDTO = sayfa(MusteriHatirlaticiSatirDTO)
/**
 * The order of wrapping matters: the rows go into a page first and the page into the envelope, so
 * there is one envelope for the whole page and not one for each row.
 */
export const MusteriHatirlaticiSatirDTOPageDTOCustomResponse = zarf(MusteriHatirlaticiSatirDTOPageDTO)

/**
 * Creates the same reminder for many accounts. `kip` says whether `cariHesapIdler` names them or
 * everybody now staying is meant, and a single `islemAnahtari` covers the whole batch.
 */
export const MusteriHatirlaticiTopluOlusturDTO = kayit('MusteriHatirlaticiTopluOlusturDTO', {
  kip: TopluBildirimKipi,
  cariHesapIdler: liste(metin),
  baslik: metin,
  not: metin,
  tarih: tarihSaat,
  kacGunOnce: tamsayi,
  musteriPortalindaGoster: mantiksal,
  islemAnahtari: metin,
})
export type MusteriHatirlaticiTopluOlusturDTO = Kayit<typeof MusteriHatirlaticiTopluOlusturDTO>

export const MusteriHatirlaticiTopluSonucDTO = kayit('MusteriHatirlaticiTopluSonucDTO', {
  olusturulan: tamsayi,
  atlanan: tamsayi,
})
export type MusteriHatirlaticiTopluSonucDTO = Kayit<typeof MusteriHatirlaticiTopluSonucDTO>
export const MusteriHatirlaticiTopluSonucDTOCustomResponse = zarf(MusteriHatirlaticiTopluSonucDTO)

/**
 * A flat row that carries the account's card as well as its place and debts. The first phone
 * number is `telefon` here but `telefon1` in `CariHesapBilgiDTO`, so copying between the two needs
 * a mapping. Numbers such as `postaKodu` and `vergiNo` are text because a leading zero counts:
 * 06100 read as a number would become 6100. `iskontoOrani` is in percent, so 5 means five percent
 * and not a factor.
 */
export const MusteriListeDTO = kayit('MusteriListeDTO', {
  id: metin,
  ad: metin,
  soyad: metin,
  tamAd: metin,
  kimlik: metin,
  telefon: metin,
  durum: MusteriDurumu,
  kaldigiYer: metin,
  katAdi: metin,
  odaNo: metin,
  yatakNo: metin,
  kalanBorc: ondalik,
  ilkGirisTarihi: tarihSaat,
  sonrakiOdemeTarihi: tarihSaat,
  sonTahsilatTarihi: tarihSaat,
  sonTahsilatTutar: ondalik,
  gecikmisBorcVar: mantiksal,
  hesapKodu: metin,
  kimlikTuru: CariKimlikTip,
  unvan: metin,
  irtibat1: metin,
  irtibat2: metin,
  telefon2: metin,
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
})
export type MusteriListeDTO = Kayit<typeof MusteriListeDTO>
export const MusteriListeDTOPageDTO = sayfa(MusteriListeDTO)
export const MusteriListeDTOPageDTOCustomResponse = zarf(MusteriListeDTOPageDTO)
