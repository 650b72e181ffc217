/*
 * Describes three kinds of voucher: opening balances, expense payments and staff entitlements.
 * Each kind follows the same pattern: a line as entered, a create record, a line as read, the full
 * document, an update record and the choices for its form. Create records carry islemAnahtari,
 * while updates carry id, rowState and damga in its place. The lists are built at module load from
 * records in cari_belge.ts and ortak.ts, so an import from either of those back to here would form
 * a cycle and could read a const before it is set.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import { CariHesapSecenekDTO, ParaHesabiSecenekDTO } from './cari_belge.ts'
import { CariBATip, CariHesapBilgiDTO, CariHesapKartTip, CariIslemTip, RowStateTip } from './ortak.ts'

/**
 * Used by both the create and the update record, which is why a line of a new document also has
 * id, rowState and damga among its fields. The line has its own rowState, separate from the one on
 * the update record, so one save can describe different changes for different lines.
 */
export const CariDevirFisiSatirGirisDTO = kayit('CariDevirFisiSatirGirisDTO', {
  id: metin,
  rowState: RowStateTip,
  damga: metin,
  ba: CariBATip,
  aciklama: metin,
  tutar: ondalik,
})
export type CariDevirFisiSatirGirisDTO = Kayit<typeof CariDevirFisiSatirGirisDTO>

export const CariDevirFisiCreateDTO = kayit('CariDevirFisiCreateDTO', {
  islemAnahtari: metin,
  tarih: tarihSaat,
  cariHesapId: metin,
  aciklama: metin,
  satirlar: liste(CariDevirFisiSatirGirisDTO),
})
export type CariDevirFisiCreateDTO = Kayit<typeof CariDevirFisiCreateDTO>

/**
 * Differs from the entered line in having siraNo and no rowState. A line that was read must be
 * reshaped before it is sent back, not passed on as it is.
 */
export const CariDevirFisiSatirDTO = kayit('CariDevirFisiSatirDTO', {
  id: metin,
  damga: metin,
  siraNo: tamsayi,
  ba: CariBATip,
  aciklama: metin,
  tutar: ondalik,
})
export type CariDevirFisiSatirDTO = Kayit<typeof CariDevirFisiSatirDTO>

/**
 * Both the document and each of its lines have a tutar and a ba, so code that shows the document
 * total must take the pair from the same level. There is no kilitli here, unlike in the other two
 * kinds of voucher.
 */
export const CariDevirFisiDTO = kayit('CariDevirFisiDTO', {
  id: metin,
  damga: metin,
  belgeNo: metin,
  tarih: tarihSaat,
  cariHesapId: metin,
  cariHesapAd: metin,
  cariHesapKodu: metin,
  cariHesapKartTuru: CariHesapKartTip,
  tutar: ondalik,
  ba: CariBATip,
  aciklama: metin,
  iptalMi: mantiksal,
  iptalNedeni: metin,
  iptalTarihi: tarihSaat,
  iptalEdenKullaniciAdi: metin,
  satirlar: liste(CariDevirFisiSatirDTO),
})
export type CariDevirFisiDTO = Kayit<typeof CariDevirFisiDTO>
export const CariDevirFisiDTOCustomResponse = zarf(CariDevirFisiDTO)

/**
 * The account is left out: cariHesapId is set by the create record and cannot be changed through
 * this one. Date, description and lines are what an edit can carry.
 */
export const CariDevirFisiUpdateDTO = kayit('CariDevirFisiUpdateDTO', {
  id: metin,
  rowState: RowStateTip,
  damga: metin,
  tarih: tarihSaat,
  aciklama: metin,
  satirlar: liste(CariDevirFisiSatirGirisDTO),
})
export type CariDevirFisiUpdateDTO = Kayit<typeof CariDevirFisiUpdateDTO>

/**
 * Offers sonrakiBelgeNo for the form to show, yet the create record has no belgeNo field, so the
 * number on the form is not part of what is sent.
 */
export const CariDevirFormSecenekleriDTO = kayit('CariDevirFormSecenekleriDTO', {
  cariHesaplar: liste(CariHesapSecenekDTO),
  sonrakiBelgeNo: metin,
})
export type CariDevirFormSecenekleriDTO = Kayit<typeof CariDevirFormSecenekleriDTO>
export const CariDevirFormSecenekleriDTOCustomResponse = zarf(CariDevirFormSecenekleriDTO)

/**
 * Each line names its own expense account, so one payment can be split: 300 from a single cash
 * account may be entered as 200 on one giderHesapId and 100 on another.
 */
export const GiderOdemeFisiSatirGirisDTO = kayit('GiderOdemeFisiSatirGirisDTO', {
  id: metin,
  rowState: RowStateTip,
  damga: metin,
  giderHesapId: metin,
  aciklama: metin,
  tutar: ondalik,
})
export type GiderOdemeFisiSatirGirisDTO = Kayit<typeof GiderOdemeFisiSatirGirisDTO>

export const GiderOdemeFisiCreateDTO = kayit('GiderOdemeFisiCreateDTO', {
  islemAnahtari: metin,
  tarih: tarihSaat,
  /** The cash or bank account that pays. */
  karsiHesapId: metin,
  islemTip: CariIslemTip,
  aciklama: metin,
  satirlar: liste(GiderOdemeFisiSatirGirisDTO),
})
export type GiderOdemeFisiCreateDTO = Kayit<typeof GiderOdemeFisiCreateDTO>

export const GiderOdemeFisiSatirDTO = kayit('GiderOdemeFisiSatirDTO', {
  id: metin,
  damga: metin,
  siraNo: tamsayi,
  giderHesapId: metin,
  giderHesapAd: metin,
  giderHesapKodu: metin,
  giderHesap: CariHesapBilgiDTO,
  aciklama: metin,
  tutar: ondalik,
})
export type GiderOdemeFisiSatirDTO = Kayit<typeof GiderOdemeFisiSatirDTO>

/**
 * The paying account is given by id, name and code on the document, while every line brings its
 * own expense account, both as separate fields and as the giderHesap record.
 */
export const GiderOdemeFisiDTO = kayit('GiderOdemeFisiDTO', {
  id: metin,
  damga: metin,
  belgeNo: metin,
  tarih: tarihSaat,
  karsiHesapId: metin,
  karsiHesapAd: metin,
  karsiHesapKodu: metin,
  islemTip: CariIslemTip,
  tutar: ondalik,
  aciklama: metin,
  kilitli: mantiksal,
  iptalMi: mantiksal,
  iptalNedeni: metin,
  iptalTarihi: tarihSaat,
  iptalEdenKullaniciAdi: metin,
  satirlar: liste(GiderOdemeFisiSatirDTO),
})
export type GiderOdemeFisiDTO = Kayit<typeof GiderOdemeFisiDTO>
export const GiderOdemeFisiDTOCustomResponse = zarf(GiderOdemeFisiDTO)

/**
 * Neither karsiHesapId nor islemTip is here, so the paying account and the kind of payment stay as
 * they were created. A line can still move to another expense account, since giderHesapId is part
 * of the line.
 */
export const GiderOdemeFisiUpdateDTO = kayit('GiderOdemeFisiUpdateDTO', {
  id: metin,
  rowState: RowStateTip,
  damga: metin,
  tarih: tarihSaat,
  aciklama: metin,
  satirlar: liste(GiderOdemeFisiSatirGirisDTO),
})
export type GiderOdemeFisiUpdateDTO = Kayit<typeof GiderOdemeFisiUpdateDTO>

export const GiderOdemeFormSecenekleriDTO = kayit('GiderOdemeFormSecenekleriDTO', {
  giderHesaplari: liste(CariHesapSecenekDTO),
  paraHesaplari: liste(ParaHesabiSecenekDTO),
  varsayilanKasaHesabiId: metin,
  varsayilanBankaHesabiId: metin,
  varsayilanGiderHesabiId: metin,
  sonrakiBelgeNo: metin,
})
export type GiderOdemeFormSecenekleriDTO = Kayit<typeof GiderOdemeFormSecenekleriDTO>
export const GiderOdemeFormSecenekleriDTOCustomResponse = zarf(GiderOdemeFormSecenekleriDTO)

export const PersonelHakedisSatirGirisDTO = kayit('PersonelHakedisSatirGirisDTO', {
  id: metin,
  rowState: RowStateTip,
  damga: metin,
  personelId: metin,
  aciklama: metin,
  tutar: ondalik,
})
export type PersonelHakedisSatirGirisDTO = Kayit<typeof PersonelHakedisSatirGirisDTO>

/**
 * The reverse of an expense payment: one giderHesapId stands on the document and the lines differ
 * by personelId.
 */
export const PersonelHakedisFisiCreateDTO = kayit('PersonelHakedisFisiCreateDTO', {
  islemAnahtari: metin,
  tarih: tarihSaat,
  giderHesapId: metin,
  aciklama: metin,
  satirlar: liste(PersonelHakedisSatirGirisDTO),
})
export type PersonelHakedisFisiCreateDTO = Kayit<typeof PersonelHakedisFisiCreateDTO>

export const PersonelHakedisSatirDTO = kayit('PersonelHakedisSatirDTO', {
  id: metin,
  damga: metin,
  siraNo: tamsayi,
  personelId: metin,
  personelAd: metin,
  personelKodu: metin,
  personel: CariHesapBilgiDTO,
  aciklama: metin,
  tutar: ondalik,
})
export type PersonelHakedisSatirDTO = Kayit<typeof PersonelHakedisSatirDTO>

export const PersonelHakedisFisiDTO = kayit('PersonelHakedisFisiDTO', {
  id: metin,
  damga: metin,
  belgeNo: metin,
  tarih: tarihSaat,
  giderHesapId: metin,
  giderHesapAd: metin,
  giderHesapKodu: metin,
  tutar: ondalik,
  aciklama: metin,
  kilitli: mantiksal,
  iptalMi: mantiksal,
  iptalNedeni: metin,
  iptalTarihi: tarihSaat,
  iptalEdenKullaniciAdi: metin,
  satirlar: liste(PersonelHakedisSatirDTO),
})
export type PersonelHakedisFisiDTO = Kayit<typeof PersonelHakedisFisiDTO>
export const PersonelHakedisFisiDTOCustomResponse = zarf(PersonelHakedisFisiDTO)

/**
 * The expense account cannot be changed through this record, as giderHesapId is absent; the staff
 * member of a line can, because personelId belongs to the line.
 */
export const PersonelHakedisFisiUpdateDTO = kayit('PersonelHakedisFisiUpdateDTO', {
  id: metin,
  rowState: RowStateTip,
  damga: metin,
  tarih: tarihSaat,
  aciklama: metin,
  satirlar: liste(PersonelHakedisSatirGirisDTO),
})
export type PersonelHakedisFisiUpdateDTO = Kayit<typeof PersonelHakedisFisiUpdateDTO>

/**
 * Includes paraHesaplari and the default cash and bank accounts although the voucher itself has no
 * such account. They match kasaBankaHesapId in the record that saves and pays in one request.
 */
export const PersonelHakedisFormSecenekleriDTO = kayit('PersonelHakedisFormSecenekleriDTO', {
  giderHesaplari: liste(CariHesapSecenekDTO),
  personeller: liste(CariHesapSecenekDTO),
  paraHesaplari: liste(ParaHesabiSecenekDTO),
  varsayilanGiderHesabiId: metin,
  varsayilanKasaHesabiId: metin,
  varsayilanBankaHesabiId: metin,
  sonrakiBelgeNo: metin,
})
export type PersonelHakedisFormSecenekleriDTO = Kayit<typeof PersonelHakedisFormSecenekleriDTO>
export const PersonelHakedisFormSecenekleriDTOCustomResponse = zarf(PersonelHakedisFormSecenekleriDTO)

/**
 * Tied to the voucher by personelId and not by a line id, because the lines of a voucher that is
 * still to be created cannot be referred to by a stored id.
 */
export const PersonelHakedisOdemeSatirDTO = kayit('PersonelHakedisOdemeSatirDTO', {
  personelId: metin,
  tutar: ondalik,
  islemAnahtari: metin,
})
export type PersonelHakedisOdemeSatirDTO = Kayit<typeof PersonelHakedisOdemeSatirDTO>

/**
 * Holds a complete create record and the payments that go with it. One islemTip and one
 * kasaBankaHesapId serve all the payments, so paying some staff in cash and others by bank takes
 * separate requests. The voucher and each payment have an islemAnahtari of their own: a voucher
 * with three payments carries four, and each must go with its own part.
 */
export const PersonelHakedisKaydetVeOdemeYapDTO = kayit('PersonelHakedisKaydetVeOdemeYapDTO', {
  hakedis: PersonelHakedisFisiCreateDTO,
  islemTip: CariIslemTip,
  kasaBankaHesapId: metin,
  odemeler: liste(PersonelHakedisOdemeSatirDTO),
})
export type PersonelHakedisKaydetVeOdemeYapDTO = Kayit<typeof PersonelHakedisKaydetVeOdemeYapDTO>

/**
 * The id and damga stand beside a list of bare document numbers. The list has no personelId, so
 * the record itself does not say which number belongs to which person.
 */
export const PersonelHakedisOdemeSonucDTO = kayit('PersonelHakedisOdemeSonucDTO', {
  id: metin,
  damga: metin,
  /** The receipts of the payments. */
  tediyeBelgeNolari: liste(metin),
})
export type PersonelHakedisOdemeSonucDTO = Kayit<typeof PersonelHakedisOdemeSonucDTO>
export const PersonelHakedisOdemeSonucDTOCustomResponse = zarf(PersonelHakedisOdemeSonucDTO)
