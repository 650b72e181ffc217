/*
 * Describes settings forms as data, so that a screen can be built from what the server sends.
 * Groups hold scopes, the code of a scope names a form, and the form nests sections, fields and
 * choices. Saving goes back flat, as pairs of key and value together with `surum`. Inner kinds
 * come before the outer ones that put them in a list at load time.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin } from '../kit/tur.ts'
import { CariHesapKartTip } from './ortak.ts'

export const CalismaTanimAlanTur = kodlar('CalismaTanimAlanTur', {
  Onay: 1,
  Secim: 2,
  Metin: 3,
  Sayi: 4,
  HesapSecici: 5,
  SeriKodu: 6,
  SaltOkunur: 7,
})
export type CalismaTanimAlanTur = Kod<typeof CalismaTanimAlanTur>

export const CalismaTanimSecenekDTO = kayit('CalismaTanimSecenekDTO', { deger: metin, etiket: metin })
export type CalismaTanimSecenekDTO = Kayit<typeof CalismaTanimSecenekDTO>

/**
 * `deger` and `varsayilan` are texts whatever the `tur`, so a number or a tick has to be converted
 * by the code that shows the field. The flag `saltOkunur` is separate from the code `SaltOkunur`:
 * a field of another `tur` can carry it too.
 */
export const CalismaTanimAlanDTO = kayit('CalismaTanimAlanDTO', {
  /** Names the field in `CalismaTanimDegerDTO`. */
  anahtar: metin,
  etiket: metin,
  tur: CalismaTanimAlanTur,
  zorunlu: mantiksal,
  saltOkunur: mantiksal,
  aciklama: metin,
  secenekler: liste(CalismaTanimSecenekDTO),
  /** The accounts that can be chosen. */
  kartTurleri: liste(CariHesapKartTip),
  deger: metin,
  varsayilan: metin,
  degerAdi: metin,
})
export type CalismaTanimAlanDTO = Kayit<typeof CalismaTanimAlanDTO>

export const CalismaTanimBolumDTO = kayit('CalismaTanimBolumDTO', {
  kod: metin,
  ad: metin,
  ikon: metin,
  alanlar: liste(CalismaTanimAlanDTO),
})
export type CalismaTanimBolumDTO = Kayit<typeof CalismaTanimBolumDTO>

/** A settings form that the server describes. */
export const CalismaTanimDTO = kayit('CalismaTanimDTO', {
  /** The code of a `CalismaTanimKapsamDTO`. */
  kapsam: metin,
  ad: metin,
  surum: metin,
  bolumler: liste(CalismaTanimBolumDTO),
})
export type CalismaTanimDTO = Kayit<typeof CalismaTanimDTO>
export const CalismaTanimDTOCustomResponse = zarf(CalismaTanimDTO)

/**
 * A blank `deger` counts as missing through `metin.bosMu`, like a blank in other text fields.
 */
export const CalismaTanimDegerDTO = kayit('CalismaTanimDegerDTO', { anahtar: metin, deger: metin })
export type CalismaTanimDegerDTO = Kayit<typeof CalismaTanimDegerDTO>

export const CalismaTanimKapsamDTO = kayit('CalismaTanimKapsamDTO', { kod: metin, ad: metin, ikon: metin })
export type CalismaTanimKapsamDTO = Kayit<typeof CalismaTanimKapsamDTO>

export const CalismaTanimKapsamGrubuDTO = kayit('CalismaTanimKapsamGrubuDTO', {
  kod: metin,
  ad: metin,
  kapsamlar: liste(CalismaTanimKapsamDTO),
})
export type CalismaTanimKapsamGrubuDTO = Kayit<typeof CalismaTanimKapsamGrubuDTO>
export const CalismaTanimKapsamGrubuDTOListCustomResponse = zarf(liste(CalismaTanimKapsamGrubuDTO))

/**
 * `surum` is a text: test it for equality, not order, since "10" sorts before "9".
 */
export const CalismaTanimKaydetDTO = kayit('CalismaTanimKaydetDTO', {
  kapsam: metin,
  surum: metin,
  degerler: liste(CalismaTanimDegerDTO),
})
export type CalismaTanimKaydetDTO = Kayit<typeof CalismaTanimKaydetDTO>

export const CalismaTanimKaydetSonucDTO = kayit('CalismaTanimKaydetSonucDTO', { surum: metin })
export type CalismaTanimKaydetSonucDTO = Kayit<typeof CalismaTanimKaydetSonucDTO>
export const CalismaTanimKaydetSonucDTOCustomResponse = zarf(CalismaTanimKaydetSonucDTO)
