/*
 * Describes stock items and their movements: creating, changing and listing cards, statements,
 * movement lists and summaries. The fields a user edits on a card live in one map that the create,
 * update and list records all spread, so those three stay alike. Movements appear in three row
 * shapes, each made for its own view and not interchangeable. `sayfa` makes a page of a row
 * record, and `zarf` then builds the response form from a page or a single record. The code tables
 * come first because later records use them while the module loads.
 */
import { type Kayit, kayit, sayfa, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, ondalik, tamsayi, tarihSaat } from '../kit/tur.ts'
import { BirimTip, KolonFiltresi, KolonSiralama, StokBilgiDTO, StokTip } from './ortak.ts'

/** The document behind a movement. */
export const StokHareketKaynakTuru = kodlar('StokHareketKaynakTuru', {
  SatisBelgesi: 1,
  StokFisi: 2,
  AlisBelgesi: 3,
})
export type StokHareketKaynakTuru = Kod<typeof StokHareketKaynakTuru>

/**
 * The codes are not contiguous: 7 is followed by 50, so they must not be used as array positions
 * or walked by counting. The same word can have another number in another table: `Giris` is 3 here
 * but 1 in `StokYon`.
 */
export const StokIslemTip = kodlar('StokIslemTip', {
  Servis: 1,
  Satis: 2,
  Giris: 3,
  Devir: 4,
  Sayim: 5,
  Fire: 6,
  Alis: 7,
  Kira: 50,
})
export type StokIslemTip = Kod<typeof StokIslemTip>

/**
 * Direction only, apart from the kind of movement: a row can carry both `islemTip` and `yon`, and
 * neither replaces the other.
 */
export const StokYon = kodlar('StokYon', { Giris: 1, Cikis: 2 })
export type StokYon = Kod<typeof StokYon>

/**
 * Names its month by the two integers `yil` and `ay`, unlike `StokDonemOzetDTO`, which names a
 * period by its starting date.
 */
export const StokAylikKullanimDTO = kayit('StokAylikKullanimDTO', {
  yil: tamsayi,
  ay: tamsayi,
  miktar: ondalik,
  tutar: ondalik,
})
export type StokAylikKullanimDTO = Kayit<typeof StokAylikKullanimDTO>

/**
 * A short form of a card with just enough to identify the item. It includes `aktif`, so a match
 * can be reported for an inactive item and the caller can tell.
 */
export const StokBarkodEslesmeDTO = kayit('StokBarkodEslesmeDTO', {
  id: metin,
  kod: metin,
  ad: metin,
  tip: StokTip,
  aktif: mantiksal,
})
export type StokBarkodEslesmeDTO = Kayit<typeof StokBarkodEslesmeDTO>
export const StokBarkodEslesmeDTOCustomResponse = zarf(StokBarkodEslesmeDTO)

/**
 * Field map shared by `StokCreateDTO`, `StokUpdateDTO` and `StokListeDTO`. A field added here can
 * at once be sent on create and update and is shown in lists; one that only the server sets
 * belongs in `StokListeDTO` itself, as `kalan` and `resimVar` do.
 */
const kart = {
  kod: metin,
  ad: metin,
  tip: StokTip,
  birim: BirimTip,
  satisFiyati: ondalik,
  aktif: mantiksal,
  barkod: metin,
  /** An EAN-13 number of the server's own, beginning with 2. */
  icBarkod: metin,
  depo: metin,
  raf: metin,
}

/**
 * Has neither `id` nor `damga`, which the update record needs. Since the spread also brings `kod`
 * and `icBarkod`, a request can hold a typed value and its automatic flag together; the record
 * does not rule that out.
 */
export const StokCreateDTO = kayit('StokCreateDTO', {
  ...kart,
  /** The server gives the code. */
  kodOtomatik: mantiksal,
  icBarkodOtomatik: mantiksal,
})
export type StokCreateDTO = Kayit<typeof StokCreateDTO>

/**
 * Carries only the start of its period, not its end or length. `StokOzetDTO` uses it for months,
 * weeks and days, so the list a row sits in tells how long it lasts: a row starting on 1 March may
 * stand for a whole month or for one day.
 */
export const StokDonemOzetDTO = kayit('StokDonemOzetDTO', {
  baslangic: tarihSaat,
  girenMiktar: ondalik,
  cikanMiktar: ondalik,
  girenTutar: ondalik,
  cikanTutar: ondalik,
})
export type StokDonemOzetDTO = Kayit<typeof StokDonemOzetDTO>

/**
 * Statement row with incoming and outgoing quantities in separate fields and a `bakiye` on each
 * row, so it has no `yon`. The balance belongs to the row's place in the statement, and sorting
 * the rows again would make the column hard to follow.
 */
export const StokEkstreSatirDTO = kayit('StokEkstreSatirDTO', {
  id: metin,
  tarih: tarihSaat,
  islemTip: StokIslemTip,
  islemAdi: metin,
  kaynakTuru: StokHareketKaynakTuru,
  belgeTuruAdi: metin,
  kaynakBelgeId: metin,
  kaynakBelgeNo: metin,
  aciklama: metin,
  miktar: ondalik,
  girisMiktari: ondalik,
  cikisMiktari: ondalik,
  bakiye: ondalik,
  birimFiyat: ondalik,
  tutar: ondalik,
  iptal: mantiksal,
})
export type StokEkstreSatirDTO = Kayit<typeof StokEkstreSatirDTO>

/**
 * `devir` is a field beside the rows, not a row itself, so a reader who adds up `satirlar` does
 * not meet it there. `miktarTakipli` comes with the statement, as it does in `StokOzetDTO`.
 */
export const StokEkstreDTO = kayit('StokEkstreDTO', {
  stokId: metin,
  stok: StokBilgiDTO,
  miktarTakipli: mantiksal,
  tarihBaslangic: tarihSaat,
  tarihBitis: tarihSaat,
  devir: ondalik,
  toplamGiris: ondalik,
  toplamCikis: ondalik,
  kalan: ondalik,
  toplamMiktar: ondalik,
  toplamTutar: ondalik,
  satirlar: liste(StokEkstreSatirDTO),
})
export type StokEkstreDTO = Kayit<typeof StokEkstreDTO>
export const StokEkstreDTOCustomResponse = zarf(StokEkstreDTO)

/**
 * Has no paging fields, and neither does `StokEkstreDTO`: the statement comes back as one piece
 * for the chosen dates.
 */
export const StokEkstreFiltreDTO = kayit('StokEkstreFiltreDTO', {
  stokId: metin,
  tarihBaslangic: tarihSaat,
  tarihBitis: tarihSaat,
  islemTipleri: liste(StokIslemTip),
  iptalDahil: mantiksal,
})
export type StokEkstreFiltreDTO = Kayit<typeof StokEkstreFiltreDTO>

export const StokGetAllByFilterDTO = kayit('StokGetAllByFilterDTO', {
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
  kolonFiltreleri: liste(KolonFiltresi),
  arama: metin,
  aktif: mantiksal,
  tip: StokTip,
})
export type StokGetAllByFilterDTO = Kayit<typeof StokGetAllByFilterDTO>

/**
 * Accepts both a single `islemTip` and a list `islemTipleri`, and has no date fields. For a date
 * range there is `StokHareketListesiFiltreDTO`.
 */
export const StokHareketGetAllByFilterDTO = kayit('StokHareketGetAllByFilterDTO', {
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
  kolonFiltreleri: liste(KolonFiltresi),
  stokId: metin,
  islemTip: StokIslemTip,
  islemTipleri: liste(StokIslemTip),
  iptalDahil: mantiksal,
})
export type StokHareketGetAllByFilterDTO = Kayit<typeof StokHareketGetAllByFilterDTO>

/**
 * Selects across items, so kinds, items and sources are lists, while `yon` is a single value.
 * `belgeTurleri` is matched by the field `belgeTuru` in the rows, which holds the same codes as
 * `kaynakTuru` in the other two movement rows.
 */
export const StokHareketListesiFiltreDTO = kayit('StokHareketListesiFiltreDTO', {
  pageNumber: tamsayi,
  pageRows: tamsayi,
  siralama: liste(KolonSiralama),
  kolonFiltreleri: liste(KolonFiltresi),
  tarihBaslangic: tarihSaat,
  tarihBitis: tarihSaat,
  stokTurleri: liste(StokTip),
  stokIds: liste(metin),
  islemTipleri: liste(StokIslemTip),
  yon: StokYon,
  belgeTurleri: liste(StokHareketKaynakTuru),
  arama: metin,
  iptalDahil: mantiksal,
})
export type StokHareketListesiFiltreDTO = Kayit<typeof StokHareketListesiFiltreDTO>

/**
 * Repeats code, name and kind of the item in each row, because one page can mix items.
 * `StokHareketSatiriDTO` leaves these out.
 */
export const StokHareketListesiSatirDTO = kayit('StokHareketListesiSatirDTO', {
  id: metin,
  tarih: tarihSaat,
  islemTip: StokIslemTip,
  yon: StokYon,
  stokId: metin,
  stokKodu: metin,
  stokAdi: metin,
  stokTuru: StokTip,
  belgeTuru: StokHareketKaynakTuru,
  kaynakBelgeId: metin,
  kaynakBelgeNo: metin,
  aciklama: metin,
  miktar: ondalik,
  birimFiyat: ondalik,
  tutar: ondalik,
  iptal: mantiksal,
})
export type StokHareketListesiSatirDTO = Kayit<typeof StokHareketListesiSatirDTO>

/**
 * Written out instead of made with `sayfa`, since the page also carries three sums. The rows are
 * in `satirlar`, next to the paging fields.
 */
export const StokHareketListesiSayfaDTO = kayit('StokHareketListesiSayfaDTO', {
  toplamGiris: ondalik,
  toplamCikis: ondalik,
  toplamTutar: ondalik,
  satirlar: liste(StokHareketListesiSatirDTO),
  pageNumber: tamsayi,
  pageRows: tamsayi,
  totalPage: tamsayi,
  totalRecords: tamsayi,
})
export type StokHareketListesiSayfaDTO = Kayit<typeof StokHareketListesiSayfaDTO>
export const StokHareketListesiSayfaDTOCustomResponse = zarf(StokHareketListesiSayfaDTO)

/**
 * Besides `miktar` and `yon` the row has `etki`, which already includes the sign. For an outgoing
 * quantity of 5, `etki` is -5, so applying `yon` to it again would count the direction twice.
 */
export const StokHareketSatiriDTO = kayit('StokHareketSatiriDTO', {
  id: metin,
  islemTip: StokIslemTip,
  yon: StokYon,
  tarih: tarihSaat,
  miktar: ondalik,
  /** The change of the quantity, with its sign. */
  etki: ondalik,
  birimFiyat: ondalik,
  tutar: ondalik,
  aciklama: metin,
  iptal: mantiksal,
  kaynakTuru: StokHareketKaynakTuru,
  kaynakBelgeId: metin,
  kaynakBelgeNo: metin,
})
export type StokHareketSatiriDTO = Kayit<typeof StokHareketSatiriDTO>
/**
 * Built in two steps: `sayfa` first wraps the row into a page, then `zarf` wraps that page. The
 * order matters, as the response holds one page and not a page of responses.
 */
export const StokHareketSatiriDTOPageDTO = sayfa(StokHareketSatiriDTO)
export const StokHareketSatiriDTOPageDTOCustomResponse = zarf(StokHareketSatiriDTOPageDTO)

export const StokIcBarkodOnizlemeDTO = kayit('StokIcBarkodOnizlemeDTO', { icBarkod: metin })
export type StokIcBarkodOnizlemeDTO = Kayit<typeof StokIcBarkodOnizlemeDTO>
export const StokIcBarkodOnizlemeDTOCustomResponse = zarf(StokIcBarkodOnizlemeDTO)

export const StokIslemKirilimiDTO = kayit('StokIslemKirilimiDTO', {
  islemTip: StokIslemTip,
  satirSayisi: tamsayi,
  miktar: ondalik,
  tutar: ondalik,
})
export type StokIslemKirilimiDTO = Kayit<typeof StokIslemKirilimiDTO>

/**
 * Returns `kod` and `icBarkod` along with the id, because a request may leave both to the server
 * and the caller then learns them only from here.
 */
export const StokKayitSonucDTO = kayit('StokKayitSonucDTO', { id: metin, kod: metin, icBarkod: metin })
export type StokKayitSonucDTO = Kayit<typeof StokKayitSonucDTO>
export const StokKayitSonucDTOCustomResponse = zarf(StokKayitSonucDTO)

export const StokKodOnizlemeDTO = kayit('StokKodOnizlemeDTO', { kod: metin })
export type StokKodOnizlemeDTO = Kayit<typeof StokKodOnizlemeDTO>
export const StokKodOnizlemeDTOCustomResponse = zarf(StokKodOnizlemeDTO)

/** A stock card; lists and the card itself use the same record. */
export const StokListeDTO = kayit('StokListeDTO', {
  id: metin,
  damga: metin,
  ...kart,
  resimVar: mantiksal,
  kalan: ondalik,
})
export type StokListeDTO = Kayit<typeof StokListeDTO>
export const StokListeDTOPageDTO = sayfa(StokListeDTO)
export const StokListeDTOPageDTOCustomResponse = zarf(StokListeDTOPageDTO)
export const StokListeDTOCustomResponse = zarf(StokListeDTO)

/**
 * Totals for one item, broken down by kind of movement and by time. `aylik` and `aylikDonem` are
 * both monthly but differ in shape: the first has one quantity and one amount, the second splits
 * each into incoming and outgoing.
 */
export const StokOzetDTO = kayit('StokOzetDTO', {
  stokId: metin,
  /** Where false, only `kullanimMiktari` counts. */
  miktarTakipli: mantiksal,
  giren: ondalik,
  cikan: ondalik,
  kalan: ondalik,
  girenTutar: ondalik,
  cikanTutar: ondalik,
  tutarBakiyesi: ondalik,
  kullanimMiktari: ondalik,
  toplamTutar: ondalik,
  ortalamaSatisFiyati: ondalik,
  ortalamaAlisFiyati: ondalik,
  kirilim: liste(StokIslemKirilimiDTO),
  aylik: liste(StokAylikKullanimDTO),
  aylikDonem: liste(StokDonemOzetDTO),
  haftalik: liste(StokDonemOzetDTO),
  gunluk: liste(StokDonemOzetDTO),
})
export type StokOzetDTO = Kayit<typeof StokOzetDTO>
export const StokOzetDTOCustomResponse = zarf(StokOzetDTO)

export const StokResimDTO = kayit('StokResimDTO', {
  contentType: metin,
  /** The bytes of the picture. */
  base64: metin,
})
export type StokResimDTO = Kayit<typeof StokResimDTO>
export const StokResimDTOCustomResponse = zarf(StokResimDTO)

/**
 * Must name the card by `id` and carry `damga`, a field that `StokListeDTO` also returns. It has
 * no `kodOtomatik`, so on update the code can be sent but not left to the server.
 * `icBarkodOtomatik` and `icBarkodYenile` are independent flags.
 */
export const StokUpdateDTO = kayit('StokUpdateDTO', {
  id: metin,
  damga: metin,
  ...kart,
  icBarkodOtomatik: mantiksal,
  /** The server gives the item a new internal barcode. */
  icBarkodYenile: mantiksal,
})
export type StokUpdateDTO = Kayit<typeof StokUpdateDTO>
