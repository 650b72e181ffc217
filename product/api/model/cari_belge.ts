/*
 * Describes account documents: open debts, lists and details of documents, receipts and their
 * results. Shared codes and account summaries come from `ortak.ts` and are combined here with the
 * basic kinds of `tur.ts`. Queries use filter records, and the answers are pages, lists or details
 * in an envelope. Updating or cancelling sends an `id` with a `damga`, whereas a new receipt sends
 * an `islemAnahtari`. Field tables are evaluated when the module loads, so a record has to stay
 * below the ones it contains.
 */
import { type Kayit, kayit, sayfa, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import {
  CariBATip,
  CariBelgeTip,
  CariHesapBilgiDTO,
  CariHesapKartTip,
  CariIslemTip,
  KaynakBelgeOzetDTO,
  KolonFiltresi,
  KolonSiralama,
  TicariIslemTip,
} from './ortak.ts'

/** Rent, sale, rent not yet written as a document, and balance outside documents. */
export const AcikBorcSatirTuru = kodlar('AcikBorcSatirTuru', {
  Kira: 1,
  Satis: 2,
  YazilmamisKira: 3,
  BelgeDisi: 4,
})
/**
 * The type has the same name as the constant, so one import gives both the codes at run time and
 * the type of a code.
 */
export type AcikBorcSatirTuru = Kod<typeof AcikBorcSatirTuru>

/** What an account document belongs to. */
export const IlgiliBelgeTip = kodlar('IlgiliBelgeTip', { Yok: 1, Konaklama: 2, Satis: 3 })
/**
 * `Yok` is a code of its own, 1, so a document that belongs to nothing can be told from a row that
 * lacks the field.
 */
export type IlgiliBelgeTip = Kod<typeof IlgiliBelgeTip>

export const AcikAlisBelgesiDTO = kayit('AcikAlisBelgesiDTO', {
  id: metin,
  belgeNo: metin,
  saticiBelgeNo: metin,
  tarih: tarihSaat,
  vadeTarihi: tarihSaat,
  tutar: ondalik,
  odenen: ondalik,
  kalan: ondalik,
  aciklama: metin,
})
export type AcikAlisBelgesiDTO = Kayit<typeof AcikAlisBelgesiDTO>
export const AcikAlisBelgesiDTOListCustomResponse = zarf(liste(AcikAlisBelgesiDTO))

/**
 * `gecikmeGun` goes through `tamsayi`: 3.7 becomes 3, and a text such as "3" throws a `KindError`.
 * The amounts go through `ondalik` and keep their fractions.
 */
export const AcikBorcSatirDTO = kayit('AcikBorcSatirDTO', {
  anahtar: metin,
  tur: AcikBorcSatirTuru,
  kaynakBelge: KaynakBelgeOzetDTO,
  konaklamaId: metin,
  belgeNo: metin,
  aciklama: metin,
  tarih: tarihSaat,
  vadeTarihi: tarihSaat,
  tutar: ondalik,
  odenen: ondalik,
  kalan: ondalik,
  gecikmeGun: tamsayi,
})
export type AcikBorcSatirDTO = Kayit<typeof AcikBorcSatirDTO>

/**
 * Spelled out field by field instead of made by `sayfa`, because the debt totals stand beside the
 * rows in the same object. `adet` and `totalRecords` are separate fields, and nothing here makes
 * them equal.
 */
export const AcikBorcSayfaDTO = kayit('AcikBorcSayfaDTO', {
  satirlar: liste(AcikBorcSatirDTO),
  adet: tamsayi,
  gecikmisAdet: tamsayi,
  toplamKalan: ondalik,
  belgeDisiBakiye: ondalik,
  /** Credit that no document has used yet. */
  belgeyeUygulanmamisAlacak: ondalik,
  pageNumber: tamsayi,
  pageRows: tamsayi,
  totalPage: tamsayi,
  totalRecords: tamsayi,
})
export type AcikBorcSayfaDTO = Kayit<typeof AcikBorcSayfaDTO>
export const AcikBorcSayfaDTOCustomResponse = zarf(AcikBorcSayfaDTO)

/**
 * An empty `turler` is still a value, because `liste` has no `bosMu`; leave the field out to make
 * no choice. The same goes for `gecikmis`, where false differs from absent.
 */
export const AcikBorcSayfaFiltreDTO = kayit('AcikBorcSayfaFiltreDTO', {
  cariHesapId: metin,
  arama: metin,
  turler: liste(AcikBorcSatirTuru),
  gecikmis: mantiksal,
  tarihBaslangic: tarihSaat,
  tarihBitis: tarihSaat,
  vadeBaslangic: tarihSaat,
  vadeBitis: tarihSaat,
  siralama: liste(KolonSiralama),
  pageNumber: tamsayi,
  pageRows: tamsayi,
})
export type AcikBorcSayfaFiltreDTO = Kayit<typeof AcikBorcSayfaFiltreDTO>

/**
 * Both the open debts and the document detail list their rows with this record, so a changed field
 * affects the two answers. It has to be declared before them.
 */
export const CariBelgeHareketSatirDTO = kayit('CariBelgeHareketSatirDTO', {
  id: metin,
  cariHesapId: metin,
  cariHesapAd: metin,
  karsiHesapId: metin,
  karsiHesapAd: metin,
  karsiHesap: CariHesapBilgiDTO,
  ba: CariBATip,
  tarih: tarihSaat,
  vadeTarihi: tarihSaat,
  tutar: ondalik,
  aciklama: metin,
  kaynakBelge: KaynakBelgeOzetDTO,
  odenen: ondalik,
  kalan: ondalik,
})
export type CariBelgeHareketSatirDTO = Kayit<typeof CariBelgeHareketSatirDTO>

export const AcikBorclarDTO = kayit('AcikBorclarDTO', {
  satirlar: liste(CariBelgeHareketSatirDTO),
  /** What the account owes outside documents. */
  belgeDisiBakiye: ondalik,
})
export type AcikBorclarDTO = Kayit<typeof AcikBorclarDTO>
export const AcikBorclarDTOCustomResponse = zarf(AcikBorclarDTO)

/**
 * The `id` and `damga` here have counterparts in `CariBelgeGuncelleRequestDTO` and
 * `IptalRequestDTO`, which makes this the record to load before a change.
 */
export const CariBelgeDetayDTO = kayit('CariBelgeDetayDTO', {
  id: metin,
  damga: metin,
  belgeTuru: CariBelgeTip,
  belgeNo: metin,
  tarih: tarihSaat,
  tutar: ondalik,
  ba: CariBATip,
  islemTip: CariIslemTip,
  aciklama: metin,
  cariHesapId: metin,
  hesapAd: metin,
  iptalMi: mantiksal,
  iptalNedeni: metin,
  iptalTarihi: tarihSaat,
  kilitli: mantiksal,
  hareketler: liste(CariBelgeHareketSatirDTO),
})
export type CariBelgeDetayDTO = Kayit<typeof CariBelgeDetayDTO>
export const CariBelgeDetayDTOCustomResponse = zarf(CariBelgeDetayDTO)

/**
 * `belgeTuru` and `islemTip` take a single code, not a list, so two document types cannot be asked
 * for in these fields at once.
 */
export const CariBelgeGetAllFilterDTO = kayit('CariBelgeGetAllFilterDTO', {
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
  kolonFiltreleri: liste(KolonFiltresi),
  belgeTuru: CariBelgeTip,
  cariHesapId: metin,
  islemTip: CariIslemTip,
  tarihBaslangic: tarihSaat,
  tarihBitis: tarihSaat,
  arama: metin,
})
export type CariBelgeGetAllFilterDTO = Kayit<typeof CariBelgeGetAllFilterDTO>

/**
 * Has no field for the amount, the account or the lines: the date and the description are what an
 * update can carry.
 */
export const CariBelgeGuncelleRequestDTO = kayit('CariBelgeGuncelleRequestDTO', {
  id: metin,
  damga: metin,
  tarih: tarihSaat,
  aciklama: metin,
})
export type CariBelgeGuncelleRequestDTO = Kayit<typeof CariBelgeGuncelleRequestDTO>

/**
 * Unlike the detail, a list row has no `damga`, so a row alone cannot fill in an update or a
 * cancellation.
 */
export const CariBelgeListeDTO = kayit('CariBelgeListeDTO', {
  id: metin,
  belgeTuru: CariBelgeTip,
  belgeNo: metin,
  tarih: tarihSaat,
  tutar: ondalik,
  iptalMi: mantiksal,
  /** A cash closing holds the document. */
  kilitli: mantiksal,
  aciklama: metin,
  islemTip: CariIslemTip,
  cariHesapId: metin,
  ba: CariBATip,
  hesapAd: metin,
  cariHesap: CariHesapBilgiDTO,
  /** The account on the other side; the next field says how many there are. */
  karsiHesapAd: metin,
  karsiHesapSayisi: tamsayi,
  kaynakBelgeId: metin,
  kaynakBelgeIslem: TicariIslemTip,
  kaynakBelgeNo: metin,
  kaynakBelgeSayisi: tamsayi,
  ilgili: metin,
  ilgiliTur: IlgiliBelgeTip,
})
export type CariBelgeListeDTO = Kayit<typeof CariBelgeListeDTO>
/**
 * The page kind needs a constant of its own because the envelope below wraps the page, not the
 * row.
 */
export const CariBelgeListeDTOPageDTO = sayfa(CariBelgeListeDTO)
export const CariBelgeListeDTOPageDTOCustomResponse = zarf(CariBelgeListeDTOPageDTO)

export const CariHesapSecenekDTO = kayit('CariHesapSecenekDTO', {
  id: metin,
  hesapKodu: metin,
  ad: metin,
  kartTuru: CariHesapKartTip,
})
export type CariHesapSecenekDTO = Kayit<typeof CariHesapSecenekDTO>

export const IptalRequestDTO = kayit('IptalRequestDTO', { id: metin, neden: metin, damga: metin })
export type IptalRequestDTO = Kayit<typeof IptalRequestDTO>

export const KasaHareketSonucDTO = kayit('KasaHareketSonucDTO', {
  /** The movement; the receipt is `belgeId`. */
  id: metin,
  belgeId: metin,
  damga: metin,
  belgeNo: metin,
  tarih: tarihSaat,
  belgeTuru: CariBelgeTip,
  ba: CariBATip,
  /** As stored: another amount than the one sent means that an earlier send was stored. */
  tutar: ondalik,
  islemTip: CariIslemTip,
  aciklama: metin,
})
export type KasaHareketSonucDTO = Kayit<typeof KasaHareketSonucDTO>
export const KasaHareketSonucDTOCustomResponse = zarf(KasaHareketSonucDTO)

/** A cash or bank account to choose. */
export const ParaHesabiSecenekDTO = kayit('ParaHesabiSecenekDTO', {
  id: metin,
  hesapKodu: metin,
  ad: metin,
  kartTuru: CariHesapKartTip,
})
export type ParaHesabiSecenekDTO = Kayit<typeof ParaHesabiSecenekDTO>

export const VarsayilanHesapDTO = kayit('VarsayilanHesapDTO', {
  kartTuru: CariHesapKartTip,
  hesapId: metin,
  hesapKodu: metin,
  hesapAdi: metin,
})
export type VarsayilanHesapDTO = Kayit<typeof VarsayilanHesapDTO>

/**
 * The receipt requests have no field for a document number, so `sonrakiBelgeNo` can be shown but
 * not sent back in them; the number of the stored receipt is `belgeNo` in `KasaHareketSonucDTO`.
 */
export const MakbuzFormSecenekleriDTO = kayit('MakbuzFormSecenekleriDTO', {
  /** Cash and bank accounts. */
  paraHesaplari: liste(ParaHesabiSecenekDTO),
  varsayilanKasaHesabiId: metin,
  varsayilanBankaHesabiId: metin,
  varsayilanCariHesap: VarsayilanHesapDTO,
  sonrakiBelgeNo: metin,
})
export type MakbuzFormSecenekleriDTO = Kayit<typeof MakbuzFormSecenekleriDTO>
export const MakbuzFormSecenekleriDTOCustomResponse = zarf(MakbuzFormSecenekleriDTO)

/**
 * A payment of 1000 that settles 700 of a document and puts 300 on the balance outside documents
 * takes two lines: 700 with a `kaynakBelgeId` and 300 without one.
 */
export const MakbuzKalemDTO = kayit('MakbuzKalemDTO', {
  /** The document that the line pays; absent for the balance outside documents. */
  kaynakBelgeId: metin,
  /** The cash or bank account that takes or gives the money. */
  karsiHesapId: metin,
  tutar: ondalik,
  aciklama: metin,
})
export type MakbuzKalemDTO = Kayit<typeof MakbuzKalemDTO>

/**
 * Both receipt requests are built from this one table, so a change reaches both. It has no total,
 * since the amounts stand in `kalemler`, and no field that tells money received from money paid
 * out: that depends on which request is used.
 */
const makbuz = {
  islemAnahtari: metin,
  tarih: tarihSaat,
  /** How the money is paid: cash, card or transfer. */
  islemTip: CariIslemTip,
  cariHesapId: metin,
  aciklama: metin,
  kalemler: liste(MakbuzKalemDTO),
}

/** A receipt for money received. */
export const TahsilatRequestDTO = kayit('TahsilatRequestDTO', makbuz)
export type TahsilatRequestDTO = Kayit<typeof TahsilatRequestDTO>

/** A receipt for money paid out. */
export const TediyeRequestDTO = kayit('TediyeRequestDTO', makbuz)
export type TediyeRequestDTO = Kayit<typeof TediyeRequestDTO>
