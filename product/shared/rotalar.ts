/*
 * Builds the app's locations as text, so that links and route table agree on one spelling. Query
 * values pass through `kodla`, while ids are put into paths as they are and so must not contain
 * "/", "?" or "#". Some entries build on others: a change to `cariListe`, for instance, also moves
 * the detail and movement pages below it.
 */
import { Bicim, ikiHane } from '#common/core/l10n/bicim.ts'
import { simdi } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'

type Degerler = Readonly<Record<string, string | undefined>>

/** Adds what is given as query values, in this order. */
function sorguyla(yol: string, degerler: Degerler): string {
  // An undefined value is left out, an empty one leaves its bare name: `{ cari: '', alis: '7' }`
  // becomes "?cari&alis=7".
  const ciftler = Object.entries(degerler).flatMap(([ad, deger]) =>
    deger === undefined ? [] : [deger === '' ? ad : `${ad}=${kodla(deger)}`],
  )
  return ciftler.length > 0 ? `${yol}?${ciftler.join('&')}` : yol
}

/**
 * A real plus is already "%2B" by the time spaces become "+", so the two stay apart: "a b+c" gives
 * "a+b%2Bc".
 */
function kodla(deger: string): string {
  return encodeURIComponent(deger).replaceAll('%20', '+')
}

/**
 * Adds the stay to a customer card. Only undefined leaves the query out.
 */
const kart = (yol: string, konaklamaId: string | undefined) =>
  konaklamaId === undefined ? yol : `${yol}?konaklama=${kodla(konaklamaId)}`

const defter = '/finans/defter'
type Gun = Pick<Temporal.PlainDate, 'year' | 'month' | 'day'>
/**
 * Takes just the three date fields, so a plain date and the current time can be compared by day
 * through their texts.
 */
const gunMetni = ({ year, month, day }: Gun) => `${year}-${ikiHane(month)}-${ikiHane(day)}`

/** The locations that carry an id, a value or a choice. The route table reads the same ones. */
export const Rotalar = {
  anaMusteri: (id: string) => `/ana-sayfa/musteri/${id}`,
  konaklamaMusteri: (id: string, konaklamaId?: string) => kart(`/konaklamalar/musteri/${id}`, konaklamaId),
  dolulukMusteri: (id: string) => `/doluluk/musteri/${id}`,
  dolulukKat: (id: string) => `/doluluk/kat/${id}`,
  dolulukOda: (id: string) => `/doluluk/oda/${id}`,
  // `Rotalar` may name itself here because the body runs only when called, after the object
  // exists.
  dolulukOdaMusteri: (odaId: string, musteriId: string, konaklamaId?: string) =>
    kart(`${Rotalar.dolulukOda(odaId)}/musteri/${musteriId}`, konaklamaId),
  // The default `{}` lets callers leave out the options altogether.
  araMusteri: (id: string, { konaklamaId }: { konaklamaId?: string | undefined } = {}) =>
    kart(`/ara/musteri/${id}`, konaklamaId),
  araStok: (id: string) => `/ara/stok/${id}`,

  musteri: (id: string) => `/musteriler/${id}`,
  // The customer form is the general account form with the kind "musteri": id 7 gives
  // "/cari-form/musteri/7".
  musteriDuzenle: (id: string) => Rotalar.cariDuzenle('musteri', id),
  musteriHareketleri: (id: string) => `/musteri-hareketler/${id}`,
  belgeEkle: (musteriId: string) => `/musteri-belge-ekle/${musteriId}`,

  cariListe: (tur: string) => `/cari/${tur}`,
  cariDetay: (tur: string, id: string) => `${Rotalar.cariListe(tur)}/${id}`,
  // Grows in steps: "/cari/personel", then "/cari/personel/7", then "/cari/personel/7/hareketler".
  cariHareketler: (tur: string, id: string) => `${Rotalar.cariDetay(tur, id)}/hareketler`,
  /** The card of an account of any kind: customers have one of their own, and a list. */
  hesap: (tur: string, id: string) => (tur === 'musteri' ? Rotalar.musteri(id) : Rotalar.cariDetay(tur, id)),
  // Must tell customers apart in the same way as `hesap`, or a card and its list would belong to
  // different sections.
  hesapListesi: (tur: string) => (tur === 'musteri' ? '/musteriler' : Rotalar.cariListe(tur)),
  cariYeni: (tur: string) => `/cari-form/${tur}`,
  cariDuzenle: (tur: string, id: string) => `/cari-form/${tur}/${id}`,

  stok: (id: string) => `/kart/stok/${id}`,
  stokDuzenle: (id: string) => `/stok-form/${id}`,
  stokYeniSinifiyla: (sinif: string) => sorguyla('/stok-form', { sinif }),

  makbuz: (id: string) => `/makbuz/${id}`,
  // An amount counts only together with an account; alone it is dropped and the result is
  // "/tahsilat". A zero amount is still written, because any `Para` object is truthy.
  tahsilat: ({ cariHesapId, tutar }: { cariHesapId?: string | undefined; tutar?: Para | undefined } = {}) =>
    cariHesapId === undefined
      ? '/tahsilat'
      : `/tahsilat?cari=${kodla(cariHesapId)}${tutar ? `&tutar=${kodla(Bicim.paraGirdisi(tutar))}` : ''}`,
  tediyeYap: (cariHesapId: string) => `/tediye?cari=${kodla(cariHesapId)}`,
  // Either value may be missing: a purchase alone gives "/alim-tediye?alis=7".
  alimTediye: (cariHesapId?: string, { alisId }: { alisId?: string | undefined } = {}) =>
    sorguyla('/alim-tediye', { cari: cariHesapId, alis: alisId }),
  /** Today is not named, so that the open book is that of the new day after midnight. */
  kasaDefteriGunu: (gun: Gun) =>
    gunMetni(gun) === gunMetni(simdi()) ? defter : `${defter}?gun=${gunMetni(gun)}`,

  satis: (id: string) => `/finans/satislar/${id}`,
  // With no argument this is the plain path of an empty form; account and item only prefill the
  // query.
  satisYeni: (belge: YeniBelge = {}) => yeniBelge('/satis-islem/yeni', belge),
  satisDuzenle: (id: string) => `/satis-islem/${id}/duzenle`,
  alim: (id: string) => `/finans/alimlar/${id}`,
  alimYeni: (belge: YeniBelge = {}) => yeniBelge('/alim-islem/yeni', belge),
  alimDuzenle: (id: string) => `/alim-islem/${id}/duzenle`,

  // Customer, room and bed are independent of each other here: whichever is given is passed on, in
  // this order.
  yeniGiris: ({ musteriId, odaId, yatakId }: YeniGirisYeri = {}) =>
    sorguyla('/yeni-giris', { musteri: musteriId, oda: odaId, yatak: yatakId }),
  cikis: (konaklamaId: string) => `/konaklama-islem/${konaklamaId}/cikis`,
  odaDegistir: (konaklamaId: string) => `/konaklama-islem/${konaklamaId}/oda-degistir`,

  // Without an id the path is that of a new entry. The two flags are written only when true: both
  // set for a new one give "/hatirlatici-form?tur=not&musteri=1".
  hatirlaticiFormu: (id: string | undefined, musteriyeGorunur: boolean, not: boolean) =>
    sorguyla(id === undefined ? '/hatirlatici-form' : `/hatirlatici-form/${id}`, {
      tur: not ? 'not' : undefined,
      musteri: musteriyeGorunur ? '1' : undefined,
    }),
} as const

export interface YeniBelge {
  cariHesapId?: string | undefined
  stokId?: string | undefined
}

interface YeniGirisYeri {
  musteriId?: string | undefined
  odaId?: string | undefined
  yatakId?: string | undefined
}

/**
 * Shared by sales and purchases, so both forms read the same query names. It is a constant set
 * after `Rotalar`, so `satisYeni` and `alimYeni` can be called only once this module has finished
 * loading.
 */
const yeniBelge = (yol: string, { cariHesapId, stokId }: YeniBelge) =>
  sorguyla(yol, { cari: cariHesapId, stok: stokId })
