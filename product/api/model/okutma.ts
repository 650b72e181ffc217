/*
 * Describes a shared scanning session between a desktop screen and phones. The desktop opens it
 * for one kind of document and shows `qrIcerik`; a phone joins with the code from that symbol and
 * then sends each scan with it. The desktop follows and closes the session by `oturumId`, and
 * reads the customers and items gathered so far from `OkutmaDurumDTO`. `bitisAni` tells both sides
 * when the session ends.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, metin, tamsayi, tarihSaat } from '../kit/tur.ts'
import { CariHesapKartTip } from './ortak.ts'

/**
 * These numbers belong to scanning alone: `Satis` is 3 and `Alis` 5 here, against 1 and 2 in
 * `TicariIslemTip`.
 */
export const OkutmaBelgeTuru = kodlar('OkutmaBelgeTuru', {
  Tahsilat: 1,
  YeniGiris: 2,
  Satis: 3,
  MusteriKarti: 4,
  Alis: 5,
})
export type OkutmaBelgeTuru = Kod<typeof OkutmaBelgeTuru>

export const OkutmaSonucTuru = kodlar('OkutmaSonucTuru', { Musteri: 1, Stok: 2 })
export type OkutmaSonucTuru = Kod<typeof OkutmaSonucTuru>

export const OkutmaMusteriSatiriDTO = kayit('OkutmaMusteriSatiriDTO', {
  musteriId: metin,
  hesapKodu: metin,
  gorunenAd: metin,
  kartTuru: CariHesapKartTip,
  okutma: tamsayi,
})
export type OkutmaMusteriSatiriDTO = Kayit<typeof OkutmaMusteriSatiriDTO>

export const OkutmaSatiriDTO = kayit('OkutmaSatiriDTO', {
  stokId: metin,
  stokKod: metin,
  stokAd: metin,
  adet: tamsayi,
})
export type OkutmaSatiriDTO = Kayit<typeof OkutmaSatiriDTO>

/**
 * Holds the whole state and not the changes since the last read, so a screen can replace what it
 * shows and a missed read loses nothing.
 */
export const OkutmaDurumDTO = kayit('OkutmaDurumDTO', {
  oturumId: metin,
  belgeTuru: OkutmaBelgeTuru,
  bitisAni: tarihSaat,
  musteriler: liste(OkutmaMusteriSatiriDTO),
  satirlar: liste(OkutmaSatiriDTO),
})
export type OkutmaDurumDTO = Kayit<typeof OkutmaDurumDTO>
export const OkutmaDurumDTOCustomResponse = zarf(OkutmaDurumDTO)

/**
 * Carries the code and no `oturumId`, so a phone must keep the code for as long as it scans. It
 * also carries no key against repeats: a scan sent twice cannot be told from two real scans by
 * this record.
 */
export const OkutmaOkutDTO = kayit('OkutmaOkutDTO', {
  /** The code of the session. */
  kod: metin,
  /** The scanned text. */
  deger: metin,
  adet: tamsayi,
})
export type OkutmaOkutDTO = Kayit<typeof OkutmaOkutDTO>

/**
 * One flat record for two outcomes, told apart by `tur`. With `Musteri`, 1, read `musteriId` to
 * `kartTuru`; with `Stok`, 2, read the `stok` fields and the counts. Check `tur` before touching
 * either group.
 */
export const OkutmaOkutSonucDTO = kayit('OkutmaOkutSonucDTO', {
  tur: OkutmaSonucTuru,
  musteriId: metin,
  hesapKodu: metin,
  gorunenAd: metin,
  kartTuru: CariHesapKartTip,
  stokId: metin,
  stokKod: metin,
  stokAd: metin,
  adet: tamsayi,
  /** In the session, with this scan. */
  toplamAdet: tamsayi,
})
export type OkutmaOkutSonucDTO = Kayit<typeof OkutmaOkutSonucDTO>
export const OkutmaOkutSonucDTOCustomResponse = zarf(OkutmaOkutSonucDTO)

export const OkutmaOturumuAcDTO = kayit('OkutmaOturumuAcDTO', { belgeTuru: OkutmaBelgeTuru })
export type OkutmaOturumuAcDTO = Kayit<typeof OkutmaOturumuAcDTO>

export const OkutmaOturumuAcSonucDTO = kayit('OkutmaOturumuAcSonucDTO', {
  oturumId: metin,
  /** What phones scan to join. */
  qrIcerik: metin,
  bitisAni: tarihSaat,
})
export type OkutmaOturumuAcSonucDTO = Kayit<typeof OkutmaOturumuAcSonucDTO>
export const OkutmaOturumuAcSonucDTOCustomResponse = zarf(OkutmaOturumuAcSonucDTO)

export const OkutmaOturumuKapatDTO = kayit('OkutmaOturumuKapatDTO', { oturumId: metin })
export type OkutmaOturumuKapatDTO = Kayit<typeof OkutmaOturumuKapatDTO>

export const OkutmaOturumuKatilDTO = kayit('OkutmaOturumuKatilDTO', {
  /** The code in the QR symbol on the desktop screen. */
  kod: metin,
})
export type OkutmaOturumuKatilDTO = Kayit<typeof OkutmaOturumuKatilDTO>

/**
 * Gives a phone that joins late the counts so far, so it need not start from zero.
 */
export const OkutmaOturumuKatilSonucDTO = kayit('OkutmaOturumuKatilSonucDTO', {
  belgeTuru: OkutmaBelgeTuru,
  musteriSayisi: tamsayi,
  stokSayisi: tamsayi,
  toplamAdet: tamsayi,
  bitisAni: tarihSaat,
})
export type OkutmaOturumuKatilSonucDTO = Kayit<typeof OkutmaOturumuKatilSonucDTO>
export const OkutmaOturumuKatilSonucDTOCustomResponse = zarf(OkutmaOturumuKatilSonucDTO)
