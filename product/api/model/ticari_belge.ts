/*
 * Describes purchase and sale documents side by side, from calculation and saving to payment,
 * listing, summary and cancellation. What the two sides have in common sits in unexported field
 * maps, which each side spreads or passes to `kayit` under its own record names, so one edit
 * changes both. Fields belonging to one side, such as the seller's document number or the receipts
 * of a sale, are added in that side's record. Input records carry what the user enters; result
 * records add numbers, bases and totals. The maps and line records must come before the records
 * built from them, because all are evaluated in order at load.
 */
import { type Kayit, kayit, sayfa, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import {
  CariBATip,
  CariHesapBilgiDTO,
  CariHesapKartTip,
  CariIslemTip,
  KolonFiltresi,
  KolonSiralama,
  RowStateTip,
  SatisTahsilatDTO,
  StokBilgiDTO,
} from './ortak.ts'

/** Discount and value added tax. */
export const MaliKalemTipi = kodlar('MaliKalemTipi', { Iskonto: 1, Kdv: 2 })
export type MaliKalemTipi = Kod<typeof MaliKalemTipi>

/**
 * Only two states exist, so a document that is paid in part has no code of its own; `odenen` and
 * `kalanTutar` show that case.
 */
export const TicariBelgeOdemeDurumu = kodlar('TicariBelgeOdemeDurumu', { Acik: 1, Kapali: 2 })
export type TicariBelgeOdemeDurumu = Kod<typeof TicariBelgeOdemeDurumu>

/**
 * Input line for both purchases and sales, and for both create and update. `id`, `rowState` and
 * `damga` matter for lines that already exist. There is no `tutar`: the line amount appears only
 * in the result map `hareket`.
 */
const hareketGirisi = {
  id: metin,
  rowState: RowStateTip,
  damga: metin,
  /** Absent for a line with nothing but a description. */
  stokId: metin,
  aciklama: metin,
  miktar: ondalik,
  birimFiyat: ondalik,
}

/**
 * Purchase and sale lines get the very same map but separate record names. A field meant for
 * purchases alone has to be added here with a spread, not in `hareketGirisi`.
 */
export const AlisHareketCreateDTO = kayit('AlisHareketCreateDTO', hareketGirisi)
export type AlisHareketCreateDTO = Kayit<typeof AlisHareketCreateDTO>

/**
 * One discount or tax entry, with its place in `siraNo`. Both a rate and an amount can be sent.
 * The rate is in percent, so twenty percent is written 20 and not 0.2. The base is not part of the
 * input; it comes back as `matrah`.
 */
export const TicariBelgeMaliKalemGirisDTO = kayit('TicariBelgeMaliKalemGirisDTO', {
  tipi: MaliKalemTipi,
  siraNo: tamsayi,
  aciklama: metin,
  /** In percent. */
  oran: ondalik,
  tutar: ondalik,
})
export type TicariBelgeMaliKalemGirisDTO = Kayit<typeof TicariBelgeMaliKalemGirisDTO>

/**
 * Header of a new document without its lines, which each side adds with its own line type. It has
 * no document number and no totals, so neither can be set by the caller.
 */
const yeniBelge = {
  islemAnahtari: metin,
  cariHesapId: metin,
  tarih: tarihSaat,
  vadeTarihi: tarihSaat,
  aciklama: metin,
  maliKalemler: liste(TicariBelgeMaliKalemGirisDTO),
}

export const AlisBelgeCreateDTO = kayit('AlisBelgeCreateDTO', {
  ...yeniBelge,
  saticiBelgeNo: metin,
  hareketler: liste(AlisHareketCreateDTO),
})
export type AlisBelgeCreateDTO = Kayit<typeof AlisBelgeCreateDTO>

/**
 * Line as it is returned. The item appears both as flat `stokId`, `stokKod` and `stokAd` and as
 * the nested `stok`, so a change to what identifies an item touches both forms.
 */
const hareket = {
  id: metin,
  damga: metin,
  siraNo: tamsayi,
  stokId: metin,
  stokKod: metin,
  stokAd: metin,
  stok: StokBilgiDTO,
  aciklama: metin,
  miktar: ondalik,
  birimFiyat: ondalik,
  tutar: ondalik,
}

export const AlisHareketDTO = kayit('AlisHareketDTO', hareket)
export type AlisHareketDTO = Kayit<typeof AlisHareketDTO>

/**
 * Adds `id` and `matrah` to the input form. With a `matrah` of 1000 and an `oran` of 20, the rate
 * stands for 200. The base is kept per entry, so two entries of one document can rest on different
 * amounts.
 */
export const TicariBelgeMaliKalemDTO = kayit('TicariBelgeMaliKalemDTO', {
  id: metin,
  tipi: MaliKalemTipi,
  siraNo: tamsayi,
  aciklama: metin,
  oran: ondalik,
  /** The amount that the rate applies to. */
  matrah: ondalik,
  tutar: ondalik,
})
export type TicariBelgeMaliKalemDTO = Kayit<typeof TicariBelgeMaliKalemDTO>

/**
 * Header fields of a saved document, without `id`, `damga` and `belgeNo`, which each side's record
 * lists itself. `araTutar` and `tutar` are the sums before and after discount and tax, so they
 * should not be swapped when comparing with `odenen`.
 */
const belge = {
  cariHesapId: metin,
  cariHesapKodu: metin,
  cariHesapAdi: metin,
  kartTuru: CariHesapKartTip,
  tarih: tarihSaat,
  vadeTarihi: tarihSaat,
  /** Before discount and tax. */
  araTutar: ondalik,
  tutar: ondalik,
  odenen: ondalik,
  kalanTutar: ondalik,
  iptalMi: mantiksal,
  iptalNedeni: metin,
  iptalTarihi: tarihSaat,
  aciklama: metin,
}

export const AlisBelgeDTO = kayit('AlisBelgeDTO', {
  id: metin,
  damga: metin,
  belgeNo: metin,
  saticiBelgeNo: metin,
  ...belge,
  hareketler: liste(AlisHareketDTO),
  maliKalemler: liste(TicariBelgeMaliKalemDTO),
})
export type AlisBelgeDTO = Kayit<typeof AlisBelgeDTO>
export const AlisBelgeDTOCustomResponse = zarf(AlisBelgeDTO)

/**
 * The part of a filter that lists and summaries have in common. Through `suzgec` and the two
 * summary filters it reaches four records, so a new condition here narrows lists and totals alike.
 */
const kapsam = {
  cariHesapId: metin,
  tarihBaslangic: tarihSaat,
  tarihBitis: tarihSaat,
  arama: metin,
  kolonFiltreleri: liste(KolonFiltresi),
}

/**
 * Adds paging, sorting, cancelled documents and payment state to `kapsam`. The summary filters
 * take `kapsam` alone, so a summary cannot be asked for by payment state the way a list can.
 */
const suzgec = {
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
  ...kapsam,
  iptalDahil: mantiksal,
  odemeDurumu: TicariBelgeOdemeDurumu,
}

export const AlisBelgeGetAllByFilterDTO = kayit('AlisBelgeGetAllByFilterDTO', suzgec)
export type AlisBelgeGetAllByFilterDTO = Kayit<typeof AlisBelgeGetAllByFilterDTO>

/**
 * Sends `damga` with the id, so the request says which state of the document the caller had seen,
 * and `neden` gives the reason for cancelling.
 */
export const AlisBelgeIptalDTO = kayit('AlisBelgeIptalDTO', { id: metin, neden: metin, damga: metin })
export type AlisBelgeIptalDTO = Kayit<typeof AlisBelgeIptalDTO>

/**
 * Saves a purchase and pays it in one request. The field `belge` is a complete create record, not
 * the map of the same name above. The document and the payment have separate keys,
 * `belge.islemAnahtari` and `tediyeIslemAnahtari`. The outer `tutar` and `aciklama` belong to the
 * payment, since the create record has no total.
 */
export const AlisBelgeKaydetVeTediyeYapDTO = kayit('AlisBelgeKaydetVeTediyeYapDTO', {
  belge: AlisBelgeCreateDTO,
  tediyeIslemAnahtari: metin,
  /** The cash or bank account that pays. */
  karsiHesapId: metin,
  islemTip: CariIslemTip,
  tutar: ondalik,
  aciklama: metin,
})
export type AlisBelgeKaydetVeTediyeYapDTO = Kayit<typeof AlisBelgeKaydetVeTediyeYapDTO>

/**
 * Row fields common to both lists. `vadeTarihi` is not among them: the purchase list adds it, and
 * the sale list does without.
 */
const listeSatiri = {
  id: metin,
  belgeNo: metin,
  cariHesapId: metin,
  cariHesapKodu: metin,
  cariHesapAdi: metin,
  kartTuru: CariHesapKartTip,
  cariHesap: CariHesapBilgiDTO,
  tarih: tarihSaat,
  tutar: ondalik,
  odenen: ondalik,
  kalanTutar: ondalik,
  iptalMi: mantiksal,
}

export const AlisBelgeListeDTO = kayit('AlisBelgeListeDTO', {
  ...listeSatiri,
  saticiBelgeNo: metin,
  vadeTarihi: tarihSaat,
})
export type AlisBelgeListeDTO = Kayit<typeof AlisBelgeListeDTO>
export const AlisBelgeListeDTOPageDTO = sayfa(AlisBelgeListeDTO)
export const AlisBelgeListeDTOPageDTOCustomResponse = zarf(AlisBelgeListeDTOPageDTO)

/**
 * Totals of one day. Unlike `ozet` it has no `kalan` and no count of unpaid documents, so those
 * are given for the whole selection only.
 */
const ozetGunu = { tarih: tarihSaat, adet: tamsayi, tutar: ondalik, odenen: ondalik }

const ozet = {
  adet: tamsayi,
  odemeBekleyenAdet: tamsayi,
  tutar: ondalik,
  odenen: ondalik,
  kalan: ondalik,
}

export const AlisBelgeOzetGunDTO = kayit('AlisBelgeOzetGunDTO', ozetGunu)
export type AlisBelgeOzetGunDTO = Kayit<typeof AlisBelgeOzetGunDTO>

export const AlisBelgeOzetDTO = kayit('AlisBelgeOzetDTO', {
  ...ozet,
  gunler: liste(AlisBelgeOzetGunDTO),
})
export type AlisBelgeOzetDTO = Kayit<typeof AlisBelgeOzetDTO>
export const AlisBelgeOzetDTOCustomResponse = zarf(AlisBelgeOzetDTO)

export const AlisBelgeOzetFiltreDTO = kayit('AlisBelgeOzetFiltreDTO', kapsam)
export type AlisBelgeOzetFiltreDTO = Kayit<typeof AlisBelgeOzetFiltreDTO>

/**
 * Header of an update. It has no `cariHesapId` and no `tarih`, so neither the account nor the date
 * of a document can be changed this way. The header's `rowState` is separate from the one on each
 * line, so lines can change while the header does not.
 */
const degisenBelge = {
  id: metin,
  /** Whether the document's own fields changed. */
  rowState: RowStateTip,
  damga: metin,
  aciklama: metin,
  vadeTarihi: tarihSaat,
  maliKalemler: liste(TicariBelgeMaliKalemGirisDTO),
}

/**
 * Reuses the create line for the update, which is why that line carries `id`, `rowState` and
 * `damga`. A line to delete stays in the list and is marked by its `rowState`.
 */
export const AlisBelgeUpdateDTO = kayit('AlisBelgeUpdateDTO', {
  ...degisenBelge,
  saticiBelgeNo: metin,
  /** Every line, those to delete included. */
  hareketler: liste(AlisHareketCreateDTO),
})
export type AlisBelgeUpdateDTO = Kayit<typeof AlisBelgeUpdateDTO>

export const CariSatirOnizlemeDTO = kayit('CariSatirOnizlemeDTO', {
  islemTip: CariIslemTip,
  ba: CariBATip,
  tutar: ondalik,
  aciklama: metin,
})
export type CariSatirOnizlemeDTO = Kayit<typeof CariSatirOnizlemeDTO>

/**
 * Result of a calculation, without id, number or account. Its discount and tax entries use the
 * same record as a saved document, so a form can show both with the same code.
 */
const hesapSonucu = {
  araTutar: ondalik,
  tutar: ondalik,
  maliKalemler: liste(TicariBelgeMaliKalemDTO),
  /** What the document will write to accounts. */
  cariSatirlar: liste(CariSatirOnizlemeDTO),
  odenen: ondalik,
  kalanTutar: ondalik,
}

export const AlisHesapSonucDTO = kayit('AlisHesapSonucDTO', {
  ...hesapSonucu,
  hareketler: liste(AlisHareketDTO),
})
export type AlisHesapSonucDTO = Kayit<typeof AlisHesapSonucDTO>
export const AlisHesapSonucDTOCustomResponse = zarf(AlisHesapSonucDTO)

/**
 * Takes only what affects the amounts: lines and discount or tax entries, with an `id` for a
 * document that already exists. Account and dates are not part of the question.
 */
export const AlisHesaplaDTO = kayit('AlisHesaplaDTO', {
  id: metin,
  hareketler: liste(AlisHareketCreateDTO),
  maliKalemler: liste(TicariBelgeMaliKalemGirisDTO),
})
export type AlisHesaplaDTO = Kayit<typeof AlisHesaplaDTO>

/** The number that the next purchase is likely to get. */
export const AlisNoOnizlemeDTO = kayit('AlisNoOnizlemeDTO', { belgeNo: metin })
export type AlisNoOnizlemeDTO = Kayit<typeof AlisNoOnizlemeDTO>
export const AlisNoOnizlemeDTOCustomResponse = zarf(AlisNoOnizlemeDTO)

export const SatisHareketCreateDTO = kayit('SatisHareketCreateDTO', hareketGirisi)
export type SatisHareketCreateDTO = Kayit<typeof SatisHareketCreateDTO>

/**
 * Adds nothing but the lines to the shared header; the purchase counterpart also takes
 * `saticiBelgeNo`.
 */
export const SatisBelgeCreateDTO = kayit('SatisBelgeCreateDTO', {
  ...yeniBelge,
  hareketler: liste(SatisHareketCreateDTO),
})
export type SatisBelgeCreateDTO = Kayit<typeof SatisBelgeCreateDTO>

export const SatisHareketDTO = kayit('SatisHareketDTO', hareket)
export type SatisHareketDTO = Kayit<typeof SatisHareketDTO>

/**
 * Differs from the purchase document in two places: it has no `saticiBelgeNo`, and it lists its
 * receipts in `tahsilatlar`.
 */
export const SatisBelgeDTO = kayit('SatisBelgeDTO', {
  id: metin,
  damga: metin,
  belgeNo: metin,
  ...belge,
  hareketler: liste(SatisHareketDTO),
  maliKalemler: liste(TicariBelgeMaliKalemDTO),
  tahsilatlar: liste(SatisTahsilatDTO),
})
export type SatisBelgeDTO = Kayit<typeof SatisBelgeDTO>
export const SatisBelgeDTOCustomResponse = zarf(SatisBelgeDTO)

export const SatisBelgeGetAllByFilterDTO = kayit('SatisBelgeGetAllByFilterDTO', suzgec)
export type SatisBelgeGetAllByFilterDTO = Kayit<typeof SatisBelgeGetAllByFilterDTO>

export const SatisBelgeIptalDTO = kayit('SatisBelgeIptalDTO', { id: metin, neden: metin, damga: metin })
export type SatisBelgeIptalDTO = Kayit<typeof SatisBelgeIptalDTO>

/**
 * Mirror of the purchase request that pays at once, with `tahsilatIslemAnahtari` as the key of the
 * receipt. The key inside `belge` still belongs to the sale, so two keys travel in one request.
 */
export const SatisBelgeKaydetVeOdemeAlDTO = kayit('SatisBelgeKaydetVeOdemeAlDTO', {
  belge: SatisBelgeCreateDTO,
  tahsilatIslemAnahtari: metin,
  /** The cash or bank account that takes the money. */
  karsiHesapId: metin,
  islemTip: CariIslemTip,
  tutar: ondalik,
  aciklama: metin,
})
export type SatisBelgeKaydetVeOdemeAlDTO = Kayit<typeof SatisBelgeKaydetVeOdemeAlDTO>

export const SatisBelgeListeDTO = kayit('SatisBelgeListeDTO', listeSatiri)
export type SatisBelgeListeDTO = Kayit<typeof SatisBelgeListeDTO>
export const SatisBelgeListeDTOPageDTO = sayfa(SatisBelgeListeDTO)
export const SatisBelgeListeDTOPageDTOCustomResponse = zarf(SatisBelgeListeDTOPageDTO)

export const SatisBelgeOzetGunDTO = kayit('SatisBelgeOzetGunDTO', ozetGunu)
export type SatisBelgeOzetGunDTO = Kayit<typeof SatisBelgeOzetGunDTO>

export const SatisBelgeOzetDTO = kayit('SatisBelgeOzetDTO', {
  ...ozet,
  gunler: liste(SatisBelgeOzetGunDTO),
})
export type SatisBelgeOzetDTO = Kayit<typeof SatisBelgeOzetDTO>
export const SatisBelgeOzetDTOCustomResponse = zarf(SatisBelgeOzetDTO)

export const SatisBelgeOzetFiltreDTO = kayit('SatisBelgeOzetFiltreDTO', kapsam)
export type SatisBelgeOzetFiltreDTO = Kayit<typeof SatisBelgeOzetFiltreDTO>

/**
 * Pairs a receipt with its own `damga`, because each receipt can change independently of the sale.
 */
export const SatisMakbuzDamgaDTO = kayit('SatisMakbuzDamgaDTO', { id: metin, damga: metin })
export type SatisMakbuzDamgaDTO = Kayit<typeof SatisMakbuzDamgaDTO>

/**
 * Cancels a sale together with its receipts. The outer `damga` covers the sale alone, and every
 * receipt in `makbuzlar` brings its own. One `neden` is given for the whole request, as the
 * receipts have no such field. `SatisBelgeIptalDTO` is the form without receipts.
 */
export const SatisBelgeTahsilatlariylaIptalDTO = kayit('SatisBelgeTahsilatlariylaIptalDTO', {
  id: metin,
  damga: metin,
  neden: metin,
  /** The receipts to cancel with the sale. */
  makbuzlar: liste(SatisMakbuzDamgaDTO),
})
export type SatisBelgeTahsilatlariylaIptalDTO = Kayit<typeof SatisBelgeTahsilatlariylaIptalDTO>

export const SatisBelgeUpdateDTO = kayit('SatisBelgeUpdateDTO', {
  ...degisenBelge,
  /** Every line, those to delete included. */
  hareketler: liste(SatisHareketCreateDTO),
})
export type SatisBelgeUpdateDTO = Kayit<typeof SatisBelgeUpdateDTO>

/**
 * Shares its totals and account preview with the purchase result, but its lines are sale lines, so
 * the two result types keep their own names.
 */
export const SatisHesapSonucDTO = kayit('SatisHesapSonucDTO', {
  ...hesapSonucu,
  hareketler: liste(SatisHareketDTO),
})
export type SatisHesapSonucDTO = Kayit<typeof SatisHesapSonucDTO>
export const SatisHesapSonucDTOCustomResponse = zarf(SatisHesapSonucDTO)

export const SatisHesaplaDTO = kayit('SatisHesaplaDTO', {
  id: metin,
  hareketler: liste(SatisHareketCreateDTO),
  maliKalemler: liste(TicariBelgeMaliKalemGirisDTO),
})
export type SatisHesaplaDTO = Kayit<typeof SatisHesaplaDTO>

/** The number that the next sale is likely to get. */
export const SatisNoOnizlemeDTO = kayit('SatisNoOnizlemeDTO', { belgeNo: metin })
export type SatisNoOnizlemeDTO = Kayit<typeof SatisNoOnizlemeDTO>
export const SatisNoOnizlemeDTOCustomResponse = zarf(SatisNoOnizlemeDTO)
