/*
 * Describes the occupancy board at three depths: all floors, one floor with its rooms, and one
 * room with its beds. Each depth repeats the capacity and occupied counts at its own level, and
 * the ids in its rows lead to the next one. The floors view also holds two lists of search hits,
 * for guests and for rooms. Row records stand above the views that list them, since those lists
 * are built at module load.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import { CariHesapBilgiDTO, KiralamaTipi, OdaTipi } from './ortak.ts'

export const OdaPanoSatiriDTO = kayit('OdaPanoSatiriDTO', {
  odaId: metin,
  odaNo: metin,
  odaTipi: OdaTipi,
  kiralamaTipi: KiralamaTipi,
  aktif: mantiksal,
  toplamKapasite: tamsayi,
  doluSayisi: tamsayi,
})
export type OdaPanoSatiriDTO = Kayit<typeof OdaPanoSatiriDTO>

/**
 * Repeats the filter beside the result, but the filter's odaTipi is called seciliOdaTipi here.
 * Copying KatPanoFiltreDTO across by spreading it would therefore miss that field.
 */
export const KatPanoDTO = kayit('KatPanoDTO', {
  katId: metin,
  katAdi: metin,
  /** In beds. */
  toplamKapasite: tamsayi,
  doluSayisi: tamsayi,
  seciliOdaTipi: OdaTipi,
  sadeceBoslar: mantiksal,
  arama: metin,
  odalar: liste(OdaPanoSatiriDTO),
})
export type KatPanoDTO = Kayit<typeof KatPanoDTO>
export const KatPanoDTOCustomResponse = zarf(KatPanoDTO)

export const KatPanoFiltreDTO = kayit('KatPanoFiltreDTO', {
  katId: metin,
  odaTipi: OdaTipi,
  sadeceBoslar: mantiksal,
  arama: metin,
})
export type KatPanoFiltreDTO = Kayit<typeof KatPanoFiltreDTO>

/**
 * Here odaSayisi counts rooms and toplamKapasite counts beds: three rooms of four beds give 3 and
 * 12. Occupancy has to be worked out from doluSayisi and toplamKapasite, not from the number of
 * rooms.
 */
export const KatPanoSatiriDTO = kayit('KatPanoSatiriDTO', {
  katId: metin,
  katAdi: metin,
  odaSayisi: tamsayi,
  toplamKapasite: tamsayi,
  doluSayisi: tamsayi,
})
export type KatPanoSatiriDTO = Kayit<typeof KatPanoSatiriDTO>

/**
 * Has odaId but no katId, unlike a room hit, so finding the floor of a guest takes a look at the
 * room. The place is otherwise given just as the text yer.
 */
export const PanoMusteriSonucDTO = kayit('PanoMusteriSonucDTO', {
  cariHesapId: metin,
  odaId: metin,
  ad: metin,
  yer: metin,
  gecikmeVar: mantiksal,
  aylikFiyat: ondalik,
  haftalikFiyat: ondalik,
  gunlukFiyat: ondalik,
})
export type PanoMusteriSonucDTO = Kayit<typeof PanoMusteriSonucDTO>

export const PanoOdaSonucDTO = kayit('PanoOdaSonucDTO', {
  odaId: metin,
  katId: metin,
  katAdi: metin,
  odaNo: metin,
  toplamKapasite: tamsayi,
  doluSayisi: tamsayi,
})
export type PanoOdaSonucDTO = Kayit<typeof PanoOdaSonucDTO>

export const KatlarPanoDTO = kayit('KatlarPanoDTO', {
  /** The text that the two lists of hits answer. */
  arama: metin,
  /** In beds. */
  toplamKapasite: tamsayi,
  doluSayisi: tamsayi,
  katlar: liste(KatPanoSatiriDTO),
  musteriSonuclari: liste(PanoMusteriSonucDTO),
  odaSonuclari: liste(PanoOdaSonucDTO),
})
export type KatlarPanoDTO = Kayit<typeof KatlarPanoDTO>
export const KatlarPanoDTOCustomResponse = zarf(KatlarPanoDTO)

/** A bed, with the guest in it. */
export const YatakPanoHucreDTO = kayit('YatakPanoHucreDTO', {
  yatakId: metin,
  yatakNo: metin,
  aktif: mantiksal,
  dolu: mantiksal,
  cariHesapId: metin,
  musteriAdi: metin,
  cariHesap: CariHesapBilgiDTO,
  konaklamaId: metin,
  girisTarihi: tarihSaat,
  sonrakiOdemeTarihi: tarihSaat,
  kalanBorc: ondalik,
  gecikmeVar: mantiksal,
  aylikFiyat: ondalik,
  haftalikFiyat: ondalik,
  gunlukFiyat: ondalik,
})
export type YatakPanoHucreDTO = Kayit<typeof YatakPanoHucreDTO>

/**
 * The room's own fields match those of OdaPanoSatiriDTO, with the floor, the prices and the beds
 * added. The fields are written out in both records, so a change to one does not reach the other.
 */
export const OdaPanoDTO = kayit('OdaPanoDTO', {
  odaId: metin,
  katId: metin,
  katAdi: metin,
  odaNo: metin,
  odaTipi: OdaTipi,
  kiralamaTipi: KiralamaTipi,
  aktif: mantiksal,
  /** In beds. */
  toplamKapasite: tamsayi,
  doluSayisi: tamsayi,
  /** Also the price of every bed without one of its own. */
  aylikFiyat: ondalik,
  haftalikFiyat: ondalik,
  gunlukFiyat: ondalik,
  hucreler: liste(YatakPanoHucreDTO),
})
export type OdaPanoDTO = Kayit<typeof OdaPanoDTO>
export const OdaPanoDTOCustomResponse = zarf(OdaPanoDTO)
