/*
 * Describes floors, rooms, beds and their prices, for reading, editing, sorting and switching on
 * or off. The fields that the forms of a room share are kept in `oda`, those of a bed in `yatak`,
 * and the records spread them in beside their own ids and numbers. Prices hang on a room or a bed
 * as lists of `FiyatDTO`, and the same lists are used to ask what a price change would do to stays
 * and documents. Shared objects and nested records stand above their users because they are read
 * while the module loads.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, ondalik, tamsayi } from '../kit/tur.ts'
import { BirimTip, CariHesapKartTip, OdaTipi, RowStateTip } from './ortak.ts'

/**
 * The numbers run the other way round in `TicariIslemTip`, where `Satis` is 1 and `Alis` is 2.
 * Passing a number from one to the other would turn a sale price into a purchase price.
 */
export const FiyatTip = kodlar('FiyatTip', { Alis: 1, Satis: 2 })
export type FiyatTip = Kod<typeof FiyatTip>

export const CariHesapKisiDTO = kayit('CariHesapKisiDTO', {
  id: metin,
  kartTuru: CariHesapKartTip,
  ad: metin,
  soyad: metin,
  unvan: metin,
  tamAd: metin,
  telefon: metin,
  adres: metin,
})
export type CariHesapKisiDTO = Kayit<typeof CariHesapKisiDTO>

/**
 * In an update each price says for itself what happens to it. To change one price of three, send
 * that one with `Modified`, 2, and the others with `Unchanged`, 0; a removal is an entry with
 * `Deleted`, 3. `birim` uses the `BirimTip` codes, where a month is 7, and not those of
 * `OdemePeriyodu`, where it is 3.
 */
export const FiyatDTO = kayit('FiyatDTO', {
  id: metin,
  /** What an update does to this price. */
  rowState: RowStateTip,
  tip: FiyatTip,
  birim: BirimTip,
  tutar: ondalik,
})
export type FiyatDTO = Kayit<typeof FiyatDTO>

/**
 * Counts only, with no ids: enough to warn a user before saving, but not to show which stays or
 * documents are concerned.
 */
export const FiyatEtkisiDTO = kayit('FiyatEtkisiDTO', {
  konaklamaSayisi: tamsayi,
  guncellenecekBelgeSayisi: tamsayi,
  iptalEdilecekBelgeSayisi: tamsayi,
})
export type FiyatEtkisiDTO = Kayit<typeof FiyatEtkisiDTO>
export const FiyatEtkisiDTOCustomResponse = zarf(FiyatEtkisiDTO)

export const YatakFiyatDTO = kayit('YatakFiyatDTO', { yatakId: metin, fiyatlar: liste(FiyatDTO) })
export type YatakFiyatDTO = Kayit<typeof YatakFiyatDTO>

/**
 * Takes the prices in the same two shapes as `OdaUpdateDTO`, `fiyatlar` for the room and
 * `yatakFiyatlari` for its beds, so an edited form can be asked about before it is saved.
 */
export const FiyatEtkisiIstekDTO = kayit('FiyatEtkisiIstekDTO', {
  odaId: metin,
  yatakId: metin,
  fiyatlar: liste(FiyatDTO),
  yatakFiyatlari: liste(YatakFiyatDTO),
})
export type FiyatEtkisiIstekDTO = Kayit<typeof FiyatEtkisiIstekDTO>

export const KatCreateDTO = kayit('KatCreateDTO', { ad: metin, aktif: mantiksal })
export type KatCreateDTO = Kayit<typeof KatCreateDTO>

export const KatDTO = kayit('KatDTO', {
  id: metin,
  ad: metin,
  siraNo: tamsayi,
  aktif: mantiksal,
})
export type KatDTO = Kayit<typeof KatDTO>
export const KatDTOCustomResponse = zarf(KatDTO)

export const KatListeDTO = kayit('KatListeDTO', {
  id: metin,
  ad: metin,
  siraNo: tamsayi,
  aktif: mantiksal,
  odaSayisi: tamsayi,
  yatakSayisi: tamsayi,
  toplamKapasite: tamsayi,
  doluSayisi: tamsayi,
})
export type KatListeDTO = Kayit<typeof KatListeDTO>
export const KatListeDTOListCustomResponse = zarf(liste(KatListeDTO))

export const KatSecenekDTO = kayit('KatSecenekDTO', { id: metin, ad: metin })
export type KatSecenekDTO = Kayit<typeof KatSecenekDTO>
export const KatSecenekDTOListCustomResponse = zarf(liste(KatSecenekDTO))

/**
 * The order of the ids is the order of the floors, as no other field gives a position. Sort the
 * list before sending it and keep its order on the way.
 */
export const KatSiralaDTO = kayit('KatSiralaDTO', { katIdleri: liste(metin) })
export type KatSiralaDTO = Kayit<typeof KatSiralaDTO>

export const KatUpdateDTO = kayit('KatUpdateDTO', { id: metin, ad: metin, aktif: mantiksal })
export type KatUpdateDTO = Kayit<typeof KatUpdateDTO>

/**
 * A field added here reaches `OdaCreateDTO`, `OdaDTO`, `OdaDetayDTO` and `OdaUpdateDTO` at once,
 * but not `OdaListeDTO`, which names its fields itself. Do not add `id` or `siraNo`: the spread
 * would clash with the fields of that name in the records, and the later one would win silently.
 */
const oda = {
  katId: metin,
  odaNo: metin,
  odaTipi: OdaTipi,
  kapasite: tamsayi,
  fiyatlar: liste(FiyatDTO),
  aktif: mantiksal,
  aciklama: metin,
}

export const OdaCreateDTO = kayit('OdaCreateDTO', oda)
export type OdaCreateDTO = Kayit<typeof OdaCreateDTO>

export const OdaDTO = kayit('OdaDTO', { id: metin, siraNo: tamsayi, ...oda })
export type OdaDTO = Kayit<typeof OdaDTO>
export const OdaDTOCustomResponse = zarf(OdaDTO)

/**
 * Shared by the detail, create, form and update records of a bed. `odaId` stays outside because
 * `YatakDetayDTO` sits inside its room and does not repeat it.
 */
const yatak = {
  yatakNo: metin,
  /** The bed's number in KBS. */
  kbsYatakNo: metin,
  fiyatlar: liste(FiyatDTO),
  aktif: mantiksal,
  aciklama: metin,
}

export const YatakDetayDTO = kayit('YatakDetayDTO', { id: metin, siraNo: tamsayi, ...yatak })
export type YatakDetayDTO = Kayit<typeof YatakDetayDTO>

/**
 * Belongs to the entry of `yataklar` with the same `yatakId`; match by that id and not by
 * position, because `doluYataklar` need not hold every bed.
 */
export const YatakDolulukDTO = kayit('YatakDolulukDTO', {
  yatakId: metin,
  kisi: CariHesapKisiDTO,
  kalanBorc: ondalik,
})
export type YatakDolulukDTO = Kayit<typeof YatakDolulukDTO>

/**
 * Occupancy comes in two forms: `kisi` with `odaKisiKalanBorc` for the room as a whole, and
 * `doluYataklar` for single beds, each with its own person and debt.
 */
export const OdaDetayDTO = kayit('OdaDetayDTO', {
  id: metin,
  katAdi: metin,
  siraNo: tamsayi,
  ...oda,
  yataklar: liste(YatakDetayDTO),
  odaDoluMu: mantiksal,
  kisi: CariHesapKisiDTO,
  odaKisiKalanBorc: ondalik,
  doluYataklar: liste(YatakDolulukDTO),
})
export type OdaDetayDTO = Kayit<typeof OdaDetayDTO>
export const OdaDetayDTOCustomResponse = zarf(OdaDetayDTO)

export const OdaDurumSonucDTO = kayit('OdaDurumSonucDTO', { id: metin, aktif: mantiksal })
export type OdaDurumSonucDTO = Kayit<typeof OdaDurumSonucDTO>
export const OdaDurumSonucDTOCustomResponse = zarf(OdaDurumSonucDTO)

/**
 * Spreads the prices into a column for each period, where the other room records carry a list of
 * `FiyatDTO` with a `birim`.
 */
export const OdaListeDTO = kayit('OdaListeDTO', {
  id: metin,
  katAdi: metin,
  odaNo: metin,
  siraNo: tamsayi,
  odaTipi: OdaTipi,
  kapasite: tamsayi,
  aylikFiyat: ondalik,
  haftalikFiyat: ondalik,
  gunlukFiyat: ondalik,
  aktif: mantiksal,
  yatakSayisi: tamsayi,
  toplamKapasite: tamsayi,
  doluSayisi: tamsayi,
})
export type OdaListeDTO = Kayit<typeof OdaListeDTO>

export const OdaIndexDTO = kayit('OdaIndexDTO', {
  seciliKatId: metin,
  seciliKatAdi: metin,
  katlar: liste(KatSecenekDTO),
  odalar: liste(OdaListeDTO),
})
export type OdaIndexDTO = Kayit<typeof OdaIndexDTO>
export const OdaIndexDTOCustomResponse = zarf(OdaIndexDTO)

export const OdaSiralaDTO = kayit('OdaSiralaDTO', { katId: metin, odaIdleri: liste(metin) })
export type OdaSiralaDTO = Kayit<typeof OdaSiralaDTO>

export const OdaUpdateDTO = kayit('OdaUpdateDTO', {
  id: metin,
  ...oda,
  /** The prices of each bed. */
  yatakFiyatlari: liste(YatakFiyatDTO),
})
export type OdaUpdateDTO = Kayit<typeof OdaUpdateDTO>

export const YatakCreateDTO = kayit('YatakCreateDTO', { odaId: metin, ...yatak })
export type YatakCreateDTO = Kayit<typeof YatakCreateDTO>

/**
 * Names the room and not the bed, unlike `OdaDurumSonucDTO`, which gives the id of what was
 * switched. A caller has to remember which bed it asked about.
 */
export const YatakDurumSonucDTO = kayit('YatakDurumSonucDTO', { odaId: metin, aktif: mantiksal })
export type YatakDurumSonucDTO = Kayit<typeof YatakDurumSonucDTO>
export const YatakDurumSonucDTOCustomResponse = zarf(YatakDurumSonucDTO)

export const YatakFormDTO = kayit('YatakFormDTO', {
  id: metin,
  odaId: metin,
  odaAdi: metin,
  siraNo: tamsayi,
  ...yatak,
})
export type YatakFormDTO = Kayit<typeof YatakFormDTO>
export const YatakFormDTOCustomResponse = zarf(YatakFormDTO)

export const YatakSiralaDTO = kayit('YatakSiralaDTO', { odaId: metin, yatakIdleri: liste(metin) })
export type YatakSiralaDTO = Kayit<typeof YatakSiralaDTO>

export const YatakUpdateDTO = kayit('YatakUpdateDTO', { id: metin, odaId: metin, ...yatak })
export type YatakUpdateDTO = Kayit<typeof YatakUpdateDTO>
