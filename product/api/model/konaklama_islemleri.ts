/*
 * Describes the messages for what is done to a stay: check-in, change of room, of payment period
 * or of the next payment date, the writing of rent periods, and check-out. Larger operations come
 * in several shapes: a form record that fills the screen, a preview with the amounts, and a
 * request that carries the user's choices. Records nested in others are declared above them;
 * moving one below its user would make the module fail as it loads. Where a form carries a damga,
 * the request that follows has a field to return it.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import { CariIslemTip, KiralamaTipi, OdemePeriyodu, SecenekDTO } from './ortak.ts'

/**
 * Each bed has its own three prices, one for each length of period, and dolu lets taken beds stand
 * in the same list as free ones.
 */
export const YatakMusaitlikDTO = kayit('YatakMusaitlikDTO', {
  id: metin,
  no: metin,
  dolu: mantiksal,
  aylik: ondalik,
  haftalik: ondalik,
  gunluk: ondalik,
})
export type YatakMusaitlikDTO = Kayit<typeof YatakMusaitlikDTO>

/**
 * The prices here are for the whole room, those in yataklar for single beds. With one of three
 * beds taken, odaTamDolu and tumOdaSecilebilir are both false, and only a single free bed can be
 * chosen.
 */
export const BosYataklarDTO = kayit('BosYataklarDTO', {
  odaTamDolu: mantiksal,
  yatakSayisi: tamsayi,
  /** The whole room can be rented: no bed is taken and it has a price. */
  tumOdaSecilebilir: mantiksal,
  odaAylik: ondalik,
  odaHaftalik: ondalik,
  odaGunluk: ondalik,
  yataklar: liste(YatakMusaitlikDTO),
})
export type BosYataklarDTO = Kayit<typeof BosYataklarDTO>
export const BosYataklarDTOCustomResponse = zarf(BosYataklarDTO)

/** What leaving before the end of a paid period means. */
export const CikisErkenCikisDTO = kayit('CikisErkenCikisDTO', {
  donemBaslangic: tarihSaat,
  donemBitis: tarihSaat,
  periyot: OdemePeriyodu,
  donemTutari: ondalik,
  kalinanGun: tamsayi,
  ucretHafta: tamsayi,
  ucretGun: tamsayi,
  haftalikFiyat: ondalik,
  gunlukFiyat: ondalik,
  kalinanUcret: ondalik,
  odenen: ondalik,
  iskonto: ondalik,
})
/**
 * The weeks, days and prices are sent beside kalinanUcret, so a screen can show the parts of the
 * charge without looking up prices itself.
 */
export type CikisErkenCikisDTO = Kayit<typeof CikisErkenCikisDTO>

/**
 * Holds the state before the user has chosen anything. The debt, the refund and borcluAyrilacak
 * come again in CikisOnizlemeDTO, this time for a chosen date, refund and discount.
 */
export const CikisFormDTO = kayit('CikisFormDTO', {
  konaklamaId: metin,
  cariHesapId: metin,
  musteriAdi: metin,
  hesapKodu: metin,
  telefon1: metin,
  telefon2: metin,
  eposta: metin,
  tcKimlikNo: metin,
  pasaportNo: metin,
  odemePeriyodu: OdemePeriyodu,
  girisTarihi: tarihSaat,
  kaldigiYer: metin,
  kalanBorc: ondalik,
  iadeTutari: ondalik,
  borcluAyrilacak: mantiksal,
})
export type CikisFormDTO = Kayit<typeof CikisFormDTO>
export const CikisFormDTOCustomResponse = zarf(CikisFormDTO)

/**
 * These four fields also stand in CikisRequestDTO under the same names, so the values that were
 * previewed can be sent on unchanged.
 */
export const CikisOnizleRequestDTO = kayit('CikisOnizleRequestDTO', {
  konaklamaId: metin,
  cikisTarihi: tarihSaat,
  odemeIadesi: ondalik,
  iskonto: ondalik,
})
export type CikisOnizleRequestDTO = Kayit<typeof CikisOnizleRequestDTO>

/**
 * The refund has a lower and an upper limit, the discount only an upper one. With limits of 100
 * and 300, a refund of 250 fits and one of 350 does not. The limits belong to the values that were
 * asked about, so a new date or discount calls for a new preview.
 */
export const CikisOnizlemeDTO = kayit('CikisOnizlemeDTO', {
  kalanBorc: ondalik,
  iadeTutari: ondalik,
  hesaplananIade: ondalik,
  /** The customer would leave owing money. */
  borcluAyrilacak: mantiksal,
  odemeIadesi: ondalik,
  odemeIadesiEnAz: ondalik,
  odemeIadesiEnFazla: ondalik,
  iskonto: ondalik,
  /** The largest discount allowed. */
  iskontoTavani: ondalik,
  cikisSonrasiBakiye: ondalik,
  erkenCikis: CikisErkenCikisDTO,
})
export type CikisOnizlemeDTO = Kayit<typeof CikisOnizlemeDTO>
export const CikisOnizlemeDTOCustomResponse = zarf(CikisOnizlemeDTO)

/**
 * Carries the values themselves and no reference to a preview, so the check-out matches what the
 * user saw only if the client sends the same date, refund and discount again.
 */
export const CikisRequestDTO = kayit('CikisRequestDTO', {
  konaklamaId: metin,
  cikisTarihi: tarihSaat,
  /** The user agreed to the refund of the preview; the fields for it follow. */
  iadeyiOnayla: mantiksal,
  odemeIadesi: ondalik,
  notlar: metin,
  iskonto: ondalik,
  /** The cash or bank account that pays. */
  iadeHesapId: metin,
  iadeIslemAnahtari: metin,
  iadeIslemTip: CariIslemTip,
})
export type CikisRequestDTO = Kayit<typeof CikisRequestDTO>

/**
 * The bare metin is a shorthand property: it declares a field named metin whose kind is the
 * imported metin. Renaming the import would rename the field as well.
 */
export const GirisKatSecenekDTO = kayit('GirisKatSecenekDTO', { id: metin, metin, dolu: mantiksal })
export type GirisKatSecenekDTO = Kayit<typeof GirisKatSecenekDTO>

/**
 * Uses the same shorthand for its field metin. The katId links a room to its floor, so a flat list
 * of rooms can be narrowed to the chosen floor.
 */
export const OdaSecenekDTO = kayit('OdaSecenekDTO', {
  id: metin,
  metin,
  odaMetni: metin,
  katId: metin,
  dolu: mantiksal,
})
export type OdaSecenekDTO = Kayit<typeof OdaSecenekDTO>

/**
 * Floors and rooms come as two flat lists, joined by katId. Beds are not included; BosYataklarDTO
 * has them.
 */
export const GirisFormSecenekleriDTO = kayit('GirisFormSecenekleriDTO', {
  /** Customers without an active stay. */
  musteriler: liste(SecenekDTO),
  katlar: liste(GirisKatSecenekDTO),
  odalar: liste(OdaSecenekDTO),
  /** Of the next rent document. */
  sonrakiBelgeNo: metin,
})
export type GirisFormSecenekleriDTO = Kayit<typeof GirisFormSecenekleriDTO>
export const GirisFormSecenekleriDTOCustomResponse = zarf(GirisFormSecenekleriDTO)

/** A check-in, and also the question what it would cost. */
export const GirisRequestDTO = kayit('GirisRequestDTO', {
  cariHesapId: metin,
  odaId: metin,
  yatakId: metin,
  kiralamaTipi: KiralamaTipi,
  girisTarihi: tarihSaat,
  odemePeriyodu: OdemePeriyodu,
  notlar: metin,
  sonrakiOdemeTarihi: tarihSaat,
  /** Only for the check-in itself. */
  islemAnahtari: metin,
})
export type GirisRequestDTO = Kayit<typeof GirisRequestDTO>

/**
 * Holds a whole check-in and the payment for it. There are two keys, one inside giris and
 * tahsilatIslemAnahtari here, so the check-in and the collection can each be told apart from other
 * operations.
 */
export const GirisKaydetVeOdemeAlDTO = kayit('GirisKaydetVeOdemeAlDTO', {
  giris: GirisRequestDTO,
  tahsilatIslemAnahtari: metin,
  /** The cash or bank account that takes the money. */
  karsiHesapId: metin,
  islemTip: CariIslemTip,
  /** The rent that the money pays. */
  hedefKiraBelgeId: metin,
  tutar: ondalik,
  aciklama: metin,
})
export type GirisKaydetVeOdemeAlDTO = Kayit<typeof GirisKaydetVeOdemeAlDTO>

export const KiraDonemDTO = kayit('KiraDonemDTO', {
  donemBaslangic: tarihSaat,
  donemBitis: tarihSaat,
  periyot: OdemePeriyodu,
  vadeTarihi: tarihSaat,
  tutar: ondalik,
})
export type KiraDonemDTO = Kayit<typeof KiraDonemDTO>
export const KiraDonemDTOListCustomResponse = zarf(liste(KiraDonemDTO))

/**
 * Stays and documents are counted apart, because one stay can have several periods to write: two
 * stays with three periods each give 6 documents. The skipped stays have a count, while atlandi is
 * a single flag for the whole run.
 */
export const KiraDonemIsleSonucDTO = kayit('KiraDonemIsleSonucDTO', {
  konaklamaSayisi: tamsayi,
  yazilanBelgeSayisi: tamsayi,
  atlananKonaklamaSayisi: tamsayi,
  atlandi: mantiksal,
})
export type KiraDonemIsleSonucDTO = Kayit<typeof KiraDonemIsleSonucDTO>
export const KiraDonemIsleSonucDTOCustomResponse = zarf(KiraDonemIsleSonucDTO)

export const KiraDonemleriniIsleDTO = kayit('KiraDonemleriniIsleDTO', {
  konaklamaId: metin,
  manuel: mantiksal,
})
export type KiraDonemleriniIsleDTO = Kayit<typeof KiraDonemleriniIsleDTO>

/**
 * Each entry of donemler has its own amount, and toplam is for all of them: two weeks at 700 make
 * 1400.
 */
export const KonaklamaHesapSonucDTO = kayit('KonaklamaHesapSonucDTO', {
  ilkBelgeNo: metin,
  /** The rent periods that the check-in writes, one document each. */
  donemler: liste(KiraDonemDTO),
  toplam: ondalik,
  /** The place has no price: the stay makes no debt. */
  ucretsizMi: mantiksal,
  /** The start of the period that follows. */
  sonrakiOdemeTarihi: tarihSaat,
})
export type KonaklamaHesapSonucDTO = Kayit<typeof KonaklamaHesapSonucDTO>
export const KonaklamaHesapSonucDTOCustomResponse = zarf(KonaklamaHesapSonucDTO)

/**
 * The damga read here belongs in the OdaDegistirRequestDTO that follows.
 */
export const OdaDegistirFormDTO = kayit('OdaDegistirFormDTO', {
  konaklamaId: metin,
  cariHesapId: metin,
  musteriAdi: metin,
  mevcutYer: metin,
  odalar: liste(OdaSecenekDTO),
  damga: metin,
})
export type OdaDegistirFormDTO = Kayit<typeof OdaDegistirFormDTO>
export const OdaDegistirFormDTOCustomResponse = zarf(OdaDegistirFormDTO)

/**
 * Returns the damga of the form, which lets the receiver notice that the stay has changed since
 * the form was read.
 */
export const OdaDegistirRequestDTO = kayit('OdaDegistirRequestDTO', {
  konaklamaId: metin,
  yeniOdaId: metin,
  yeniYatakId: metin,
  degisimTarihi: tarihSaat,
  neden: metin,
  islemAnahtari: metin,
  damga: metin,
})
export type OdaDegistirRequestDTO = Kayit<typeof OdaDegistirRequestDTO>

/**
 * Changes the period and carries no date; the next payment date has a request of its own,
 * SonrakiOdemeTarihiDegistirRequestDTO.
 */
export const OdemePeriyoduDegistirRequestDTO = kayit('OdemePeriyoduDegistirRequestDTO', {
  konaklamaId: metin,
  yeniPeriyot: OdemePeriyodu,
})
export type OdemePeriyoduDegistirRequestDTO = Kayit<typeof OdemePeriyoduDegistirRequestDTO>

/**
 * Sends the proposal beside the present date, so the user can compare them before anything is
 * changed.
 */
export const SonrakiOdemeOnerisiDTO = kayit('SonrakiOdemeOnerisiDTO', {
  /** The date that the server proposes. */
  oneri: tarihSaat,
  mevcutTarih: tarihSaat,
  aciklama: metin,
  /** The version of the stay. */
  damga: metin,
})
export type SonrakiOdemeOnerisiDTO = Kayit<typeof SonrakiOdemeOnerisiDTO>
export const SonrakiOdemeOnerisiDTOCustomResponse = zarf(SonrakiOdemeOnerisiDTO)

/**
 * The field is called id here, where the requests above say konaklamaId. The damga comes from
 * SonrakiOdemeOnerisiDTO.
 */
export const SonrakiOdemeTarihiDegistirRequestDTO = kayit('SonrakiOdemeTarihiDegistirRequestDTO', {
  id: metin,
  tarih: tarihSaat,
  damga: metin,
})
export type SonrakiOdemeTarihiDegistirRequestDTO = Kayit<typeof SonrakiOdemeTarihiDegistirRequestDTO>

export const YerlesimSecimFiltreDTO = kayit('YerlesimSecimFiltreDTO', {
  arama: metin,
  katId: metin,
  odaId: metin,
  pageNumber: tamsayi,
  pageRows: tamsayi,
})
export type YerlesimSecimFiltreDTO = Kayit<typeof YerlesimSecimFiltreDTO>
