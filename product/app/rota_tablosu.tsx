/*
 * Maps locations to pages and turns the loose parts of a location into typed props. Path
 * parameters, query values and the `extra` object sent along with a navigation are read by small
 * helpers, which replace unusable input with `undefined` or a default, so that a mistyped address
 * still draws a page. The groups of routes are put together in `rotaTablosu`: pages that cover the
 * tabs come first, then the shell with one branch for each tab. Gates for rights are wrapped
 * around the pages here, outside the screens themselves.
 */
import type { ReactNode } from 'react'
import { Para } from '#common/core/para/para.ts'
import type { HatirlaticiTuru } from '#common/ekranlar/hatirlaticilar/model/hatirlatici_turu.ts'
import type { Match, PageRoute, Route } from '#common/platform/gezinme/routes.ts'
import { MasaustuHedefi } from '#product/features/okutma/model/okutma_modelleri.ts'
import { type StokSinifi, stokSinifEtiketleri } from '#product/features/stok/model/stok_sinifi.ts'
import { type CariKartTuru, slugdan } from '#product/shared/cari/cari_kart_turu.ts'
import { ListeAramaIstegi } from '#product/shared/liste/liste_arama_istegi.ts'
import { sonucBeklenir } from '#product/shared/sonuc_beklenir.ts'
import { AnaSayfa } from './ana_sayfa.tsx'
import {
  AlacaklarSayfasi,
  AlimDetayEkrani,
  AlimFormEkrani,
  AramaEkrani,
  BelgeEkleEkrani,
  BildirimlerEkrani,
  BosSayfa,
  CariDetayEkrani,
  CariFormEkrani,
  CariHareketlerEkrani,
  CikisEkrani,
  FinansSekmesi,
  FirmaSecimiSayfasi,
  HatirlaticiFormEkrani,
  HatirlaticilarEkrani,
  KartSekmesi,
  KatEkrani,
  KonaklamalarSekmesi,
  MakbuzEkrani,
  MasaustuOkutmaEkrani,
  MusteriKartiSayfasi,
  OdaDegistirEkrani,
  OdaEkrani,
  OkutEkrani,
  ProfilSayfasi,
  SatisDetayEkrani,
  SatisFormEkrani,
  StokDetayEkrani,
  StokFormEkrani,
  TahsilatEkrani,
  TediyeEkrani,
  YeniGirisEkrani,
} from './ekranlar.ts'
import { Kabuk } from './kabuk.tsx'
import { MusteriKapisi, YetkiKapisi } from './yetki_kapisi.tsx'

/**
 * An empty query value counts as absent: `?cari=` and a location without `cari` both give
 * `undefined`.
 */
const sorgu = ({ query }: Match, ad: string) => query.get(ad) || undefined
/**
 * `extra` can hold an object of another kind, or nothing, so its class is checked before it is
 * used as a search request.
 */
const aramaIstegi = ({ extra }: Match) => (extra instanceof ListeAramaIstegi ? extra : undefined)

/**
 * The cash book's day from the query. A missing day and one that cannot be parsed both throw in
 * `from` and end as `undefined`.
 */
function gun(match: Match): Temporal.PlainDate | undefined {
  try {
    return Temporal.PlainDate.from(sorgu(match, 'gun') ?? '')
  } catch {
    // No day stands for today: the builder likewise leaves `gun` out of the location when it is
    // given the current date.
    return undefined
  }
}

function stokSinifi(match: Match): StokSinifi {
  const ad = sorgu(match, 'sinif') ?? ''
  // `hasOwn` looks only at the labels themselves. With `in`, an inherited name such as `toString`
  // would pass as a class of stock.
  return Object.hasOwn(stokSinifEtiketleri, ad) ? (ad as StokSinifi) : 'mal'
}

/**
 * Only the exact value 'not' selects that kind; a missing or unknown value falls back to
 * 'hatirlatici'.
 */
const hatirlaticiTuru = (match: Match): HatirlaticiTuru =>
  sorgu(match, 'tur') === 'not' ? 'not' : 'hatirlatici'

/** A page for one kind of account, which the location names. */
const turden = (ekran: (tur: CariKartTuru, id: string, match: Match) => ReactNode) => (match: Match) => {
  // The slug comes from the address and may name no kind. That is settled here, so the wrapped
  // `ekran` functions can rely on a valid `tur`.
  const tur = slugdan(match.params.tur)
  if (!tur) return <BosSayfa baslik="Kart" mesaj="Geçersiz kart türü." />
  // Routes without an `:id` segment, such as `/cari/:tur`, get a placeholder here and ignore that
  // argument.
  const sayfa = ekran(tur, match.params.id ?? '', match)
  // Customers need a gate of their own, as on the other customer pages of this table; the
  // remaining kinds are returned as they are.
  return tur === 'musteri' ? <MusteriKapisi>{sayfa}</MusteriKapisi> : sayfa
}

/**
 * Builds the customer card's route so that it can hang below several lists. The given path must
 * contain `:musteriId`, because the parameter is asserted to exist. Below a room,
 * `/doluluk/oda/r/musteri/m?konaklama=k` yields customer `m` and stay `k`.
 */
const musteriKarti = (path: string): PageRoute => ({
  path,
  page: (match) => (
    <MusteriKapisi>
      <MusteriKartiSayfasi
        musteriId={match.params.musteriId!}
        konaklama={sorgu(match, 'konaklama')}
        konum={match}
      />
    </MusteriKapisi>
  ),
})

/**
 * As with the customer card, the path passed in must contain `:stokId`.
 */
const stokDetay = (path: string): PageRoute => ({
  path,
  page: ({ params }) => <StokDetayEkrani stokId={params.stokId!} />,
})

/** What these offer goes by the user's rights. */
const yetkiliSayfalar: PageRoute[] = [
  {
    path: '/ara',
    page: () => <AramaEkrani bekleme={400} />,
    children: [musteriKarti('musteri/:musteriId'), stokDetay('stok/:stokId')],
  },
  {
    path: '/tahsilat',
    // The amount arrives as text with a decimal comma: `tutar=852%2C05` is decoded to "852,05"
    // before it is parsed.
    page: (match) => (
      <TahsilatEkrani
        tur="tahsilat"
        cari={sorgu(match, 'cari')}
        tutar={Para.metindenAyristir(sorgu(match, 'tutar') ?? '')}
      />
    ),
  },
  { path: '/makbuz/:belgeId', page: ({ params }) => <MakbuzEkrani belgeId={params.belgeId!} /> },
  { path: '/tediye', page: (match) => <TediyeEkrani cari={sorgu(match, 'cari')} /> },
  {
    path: '/cari-form/:tur',
    page: turden((tur, _, { extra }) => <CariFormEkrani tur={tur} beklenir={extra === sonucBeklenir} />),
  },
  { path: '/cari-form/:tur/:id', page: turden((tur, id) => <CariFormEkrani tur={tur} id={id} />) },
  { path: '/stok-form', page: (match) => <StokFormEkrani sinif={stokSinifi(match)} /> },
  {
    path: '/stok-form/:stokId',
    page: ({ params }) => <StokFormEkrani stokId={params.stokId!} sinif="mal" />,
  },
  {
    path: '/yeni-giris',
    // The three values are independent: `/yeni-giris?oda=r&yatak=y` fills in room and bed and
    // leaves the customer undefined.
    page: (match) => (
      <YeniGirisEkrani
        musteri={sorgu(match, 'musteri')}
        oda={sorgu(match, 'oda')}
        yatak={sorgu(match, 'yatak')}
      />
    ),
  },
  {
    path: '/konaklama-islem/:konaklamaId/cikis',
    page: ({ params }) => <CikisEkrani konaklamaId={params.konaklamaId!} />,
  },
  {
    path: '/konaklama-islem/:konaklamaId/oda-degistir',
    page: ({ params }) => <OdaDegistirEkrani konaklamaId={params.konaklamaId!} />,
  },
  {
    path: '/satis-islem/yeni',
    // A new sale and the editing of one share a screen. Here customer and stock item may be
    // preset, while the route below passes only `satisId`.
    page: (match) => <SatisFormEkrani cari={sorgu(match, 'cari')} stok={sorgu(match, 'stok')} />,
  },
  {
    path: '/satis-islem/:satisId/duzenle',
    page: ({ params }) => <SatisFormEkrani satisId={params.satisId!} />,
  },
  {
    path: '/alim-islem/yeni',
    page: (match) => <AlimFormEkrani cari={sorgu(match, 'cari')} stok={sorgu(match, 'stok')} />,
  },
  {
    path: '/alim-islem/:alimId/duzenle',
    page: ({ params }) => <AlimFormEkrani alimId={params.alimId!} />,
  },
  {
    path: '/alim-tediye',
    // Shares the screen of `/tahsilat` with the other `tur`, and can name the purchase:
    // `/alim-tediye?alis=p`.
    page: (match) => <TahsilatEkrani tur="tediye" cari={sorgu(match, 'cari')} alis={sorgu(match, 'alis')} />,
  },
]

/**
 * Puts the gate around each listed page. Children are copied by the spread unchanged, so a gate
 * for a child belongs in that child's own page function.
 */
const yetkiyle = (sayfalar: readonly PageRoute[]) =>
  sayfalar.map((rota) => ({
    ...rota,
    page: (match: Match) => <YetkiKapisi>{rota.page(match)}</YetkiKapisi>,
  }))

/** Pages that cover the tabs. */
const ustSayfalar: PageRoute[] = [
  { path: '/okut', page: () => <OkutEkrani /> },
  {
    path: '/okut/masaustu',
    // The code is not part of the address. When the page is reached without a `MasaustuHedefi`, it
    // is drawn with `kod` undefined.
    page: ({ extra }) => (
      <MasaustuOkutmaEkrani kod={extra instanceof MasaustuHedefi ? extra.kod : undefined} />
    ),
  },
  { path: '/bildirimler', page: () => <BildirimlerEkrani /> },
  {
    path: '/hatirlaticilar',
    page: (match) => (
      <HatirlaticilarEkrani
        tur="hatirlatici"
        suzgec={sorgu(match, 'suzgec') === 'gecmis' ? 'gecmis' : undefined}
      />
    ),
  },
  { path: '/firma', page: () => <FirmaSecimiSayfasi /> },
  { path: '/profil', page: () => <ProfilSayfasi /> },
  {
    path: '/hatirlatici-form',
    // A new reminder starts out not visible to the customer; the query can choose only its kind.
    page: (match) => <HatirlaticiFormEkrani tur={hatirlaticiTuru(match)} musteriyeGorunur={false} />,
  },
  {
    path: '/hatirlatici-form/:hatirlaticiId',
    // Here `musteri` is a flag and not an id: `/hatirlatici-form/x?tur=not&musteri=1` opens `x` as
    // a 'not' that the customer sees. Anything but '1' means not visible.
    page: (match) => (
      <HatirlaticiFormEkrani
        hatirlaticiId={match.params.hatirlaticiId!}
        tur={hatirlaticiTuru(match)}
        musteriyeGorunur={sorgu(match, 'musteri') === '1'}
      />
    ),
  },
  {
    path: '/musteri-belge-ekle/:musteriId',
    page: ({ params }) => (
      <MusteriKapisi>
        <BelgeEkleEkrani musteriId={params.musteriId!} />
      </MusteriKapisi>
    ),
  },
  {
    path: '/musteri-hareketler/:musteriId',
    page: ({ params }) => (
      <MusteriKapisi>
        <CariHareketlerEkrani tur="musteri" id={params.musteriId!} />
      </MusteriKapisi>
    ),
  },
  ...yetkiyle(yetkiliSayfalar),
]

/**
 * Child paths continue their parent's path, so the customer card is reachable below the list,
 * below the occupancy page and below a room, each with a location of its own.
 */
const konaklamaRotalari: PageRoute[] = [
  {
    path: '/konaklamalar',
    page: (match) => <KonaklamalarSekmesi segment="aktif" konum={match} istek={aramaIstegi(match)} />,
    children: [musteriKarti('musteri/:musteriId')],
  },
  {
    path: '/doluluk',
    page: (match) => <KonaklamalarSekmesi segment="doluluk" konum={match} />,
    children: [
      musteriKarti('musteri/:musteriId'),
      { path: 'kat/:katId', page: ({ params }) => <KatEkrani katId={params.katId!} /> },
      {
        path: 'oda/:odaId',
        page: ({ params }) => <OdaEkrani odaId={params.odaId!} />,
        children: [musteriKarti('musteri/:musteriId')],
      },
    ],
  },
]

/**
 * Each of these routes draws the same tab component and differs in `segment`; the details of a
 * sale or purchase are children of their list.
 */
const finansRotalari: PageRoute[] = [
  {
    path: '/finans/defter',
    page: (match) => <FinansSekmesi segment="defter" konum={match} gun={gun(match)} />,
  },
  { path: '/finans/makbuzlar', page: (match) => <FinansSekmesi segment="makbuzlar" konum={match} /> },
  {
    path: '/finans/satislar',
    page: (match) => <FinansSekmesi segment="satislar" konum={match} />,
    children: [{ path: ':satisId', page: ({ params }) => <SatisDetayEkrani satisId={params.satisId!} /> }],
  },
  {
    path: '/finans/alimlar',
    page: (match) => <FinansSekmesi segment="alimlar" konum={match} />,
    children: [{ path: ':alimId', page: ({ params }) => <AlimDetayEkrani alimId={params.alimId!} /> }],
  },
]

/**
 * `/kart`, `/musteriler` and `/cari/:tur` lead to the same account segment. The first leaves the
 * kind open, the second fixes it to customers, and the third takes it from the address.
 */
const kartRotalari: PageRoute[] = [
  { path: '/kart', page: (match) => <KartSekmesi segment="hesap" konum={match} /> },
  {
    path: '/kart/stok',
    page: (match) => <KartSekmesi segment="stok" konum={match} istek={aramaIstegi(match)} />,
    children: [stokDetay(':stokId')],
  },
  {
    path: '/musteriler',
    // Only 'borclu' is accepted as a filter; other values show the list unfiltered by it.
    page: (match) => (
      <KartSekmesi
        segment="hesap"
        konum={match}
        tur="musteri"
        istek={aramaIstegi(match)}
        suzgec={sorgu(match, 'suzgec') === 'borclu' ? 'borclu' : undefined}
      />
    ),
    children: [musteriKarti(':musteriId')],
  },
  { path: '/alacaklar', below: '/musteriler', page: () => <AlacaklarSayfasi /> },
  {
    path: '/cari/:tur',
    page: turden((tur, _, match) => <KartSekmesi segment="hesap" konum={match} tur={tur} />),
    children: [
      {
        path: ':id',
        page: turden((tur, id) => <CariDetayEkrani tur={tur} id={id} />),
        children: [
          { path: 'hareketler', page: turden((tur, id) => <CariHareketlerEkrani tur={tur} id={id} />) },
        ],
      },
    ],
  },
]

/**
 * Each `initial` names a page of its own branch. The branch `/okut-sekmesi` draws nothing, as
 * scanning itself takes place on the covering page `/okut`.
 */
export const rotaTablosu: Route[] = [
  ...ustSayfalar,
  {
    shell: (gezinme) => <Kabuk gezinme={gezinme} />,
    branches: [
      {
        initial: '/ana-sayfa',
        routes: [
          {
            path: '/ana-sayfa',
            page: () => <AnaSayfa />,
            children: [musteriKarti('musteri/:musteriId')],
          },
        ],
      },
      { initial: '/konaklamalar', routes: konaklamaRotalari },
      { initial: '/okut-sekmesi', routes: [{ path: '/okut-sekmesi', page: () => null }] },
      { initial: '/finans/defter', routes: finansRotalari },
      { initial: '/kart', routes: kartRotalari },
    ],
  },
]

/**
 * Exported beside the table so that the router receives both from the same loaded module.
 */
export const bilinmeyenSayfa = () => <BosSayfa baslik="Sayfa bulunamadı" mesaj="Bu adreste bir sayfa yok." />
