/*
 * Names the lazily loaded screens of the app and, in sonrakiler, lists the modules that are likely
 * to be needed soon. Each screen is an import function wrapped in lazyScreen, so importing this
 * file does not load the screens themselves. The entries of sonrakiler use the same import paths
 * as the screens further down; a module loaded through one is therefore already there for the
 * other.
 */
import { lazyScreen } from '#common/platform/gezinme/lazy_screen.ts'

/** What the user comes to next, in this order. */
export const sonrakiler = [
  () => import('./sekmeler/konaklamalar_sekmesi.tsx'),
  () => import('./musteri_karti_sayfasi.tsx'),
  () => import('./sekmeler/kart_sekmesi.tsx'),
  () => import('./sekmeler/finans_sekmesi.tsx'),
  () => import('#common/ekranlar/bildirimler/presentation/bildirimler_ekrani.tsx'),
  () => import('#product/features/okutma/presentation/okut_ekrani.tsx'),
]

// The code of each is fetched when it is first shown.
export const AlacaklarSayfasi = lazyScreen(
  async () => (await import('./alacaklar_sayfasi.tsx')).AlacaklarSayfasi,
)
/**
 * Shares its module with SatisDetayEkrani: whichever of the two is shown first brings the code of
 * both.
 */
export const AlimDetayEkrani = lazyScreen(
  async () => (await import('./ticaret_ekranlari.tsx')).AlimDetayEkrani,
)
/**
 * Purchase and sale forms share a module apart from the detail screens, so these imports do not
 * fetch the form code when only a detail is opened.
 */
export const AlimFormEkrani = lazyScreen(async () => (await import('./ticaret_formlari.tsx')).AlimFormEkrani)
/**
 * The screens are named exports, so the function has to pick the component out of the module; the
 * module object itself cannot be rendered.
 */
export const AramaEkrani = lazyScreen(async () => (await import('./arama/arama_ekrani.tsx')).AramaEkrani)
export const BelgeEkleEkrani = lazyScreen(
  async () => (await import('#product/features/musteri/presentation/belge_ekle_ekrani.tsx')).BelgeEkleEkrani,
)
/**
 * Its module is also listed in sonrakiler. If the file moves, both paths have to change together.
 */
export const BildirimlerEkrani = lazyScreen(
  async () =>
    (await import('#common/ekranlar/bildirimler/presentation/bildirimler_ekrani.tsx')).BildirimlerEkrani,
)
/**
 * A lazy wrapper under the name of the component it loads. henuz_yok.tsx imports the page directly
 * from its own module instead.
 */
export const BosSayfa = lazyScreen(async () => (await import('./bos_sayfa.tsx')).BosSayfa)
export const CariDetayEkrani = lazyScreen(
  async () => (await import('#product/features/cari/presentation/cari_detay_ekrani.tsx')).CariDetayEkrani,
)
/**
 * gelecek_ekranlar.tsx exports a placeholder of the same name, so the import path decides which
 * one a caller gets. The same goes for the stock detail and form, receipt, collection, payment and
 * desktop scan screens.
 */
export const CariFormEkrani = lazyScreen(
  async () => (await import('#product/features/cari/presentation/cari_form_ekrani.tsx')).CariFormEkrani,
)
export const CariHareketlerEkrani = lazyScreen(
  async () =>
    (await import('#product/features/cari/presentation/cari_hareketler_ekrani.tsx')).CariHareketlerEkrani,
)
export const CikisEkrani = lazyScreen(
  async () => (await import('#product/features/konaklamalar/presentation/cikis_ekrani.tsx')).CikisEkrani,
)
/**
 * The finance, stays and card tabs are lazy screens that are also in sonrakiler; the home tab has
 * no entry here.
 */
export const FinansSekmesi = lazyScreen(
  async () => (await import('./sekmeler/finans_sekmesi.tsx')).FinansSekmesi,
)
/**
 * One of the shared screens, like those for notifications, reminders and the profile. The
 * product's side of such screens, for example the '/firma' route, is set in
 * ekran_yapilandirmasi.ts.
 */
export const FirmaSecimiSayfasi = lazyScreen(
  async () =>
    (await import('#common/ekranlar/profil/firma_secimi/firma_secimi_sayfasi.tsx')).FirmaSecimiSayfasi,
)
/**
 * The form has a module of its own, apart from the list of reminders, so a link straight to the
 * form need not import the list here.
 */
export const HatirlaticiFormEkrani = lazyScreen(
  async () =>
    (await import('#common/ekranlar/hatirlaticilar/presentation/hatirlatici_form_ekrani.tsx'))
      .HatirlaticiFormEkrani,
)
export const HatirlaticilarEkrani = lazyScreen(
  async () =>
    (await import('#common/ekranlar/hatirlaticilar/presentation/hatirlaticilar_ekrani.tsx'))
      .HatirlaticilarEkrani,
)
export const KartSekmesi = lazyScreen(async () => (await import('./sekmeler/kart_sekmesi.tsx')).KartSekmesi)
export const KatEkrani = lazyScreen(
  async () => (await import('#product/features/doluluk/presentation/kat_ekrani.tsx')).KatEkrani,
)
export const KonaklamalarSekmesi = lazyScreen(
  async () => (await import('./sekmeler/konaklamalar_sekmesi.tsx')).KonaklamalarSekmesi,
)
export const MakbuzEkrani = lazyScreen(
  async () => (await import('#product/features/kasa/presentation/makbuz_ekrani.tsx')).MakbuzEkrani,
)
export const MasaustuOkutmaEkrani = lazyScreen(
  async () =>
    (await import('#product/features/okutma/presentation/masaustu_okutma_ekrani.tsx')).MasaustuOkutmaEkrani,
)
/**
 * The page and not the bare card screen: the page chooses the first tab and names the data to be
 * loaded ahead for it.
 */
export const MusteriKartiSayfasi = lazyScreen(
  async () => (await import('./musteri_karti_sayfasi.tsx')).MusteriKartiSayfasi,
)
export const OdaDegistirEkrani = lazyScreen(
  async () =>
    (await import('#product/features/konaklamalar/presentation/oda_degistir_ekrani.tsx')).OdaDegistirEkrani,
)
export const OdaEkrani = lazyScreen(
  async () => (await import('#product/features/doluluk/presentation/oda_ekrani.tsx')).OdaEkrani,
)
export const OkutEkrani = lazyScreen(
  async () => (await import('#product/features/okutma/presentation/okut_ekrani.tsx')).OkutEkrani,
)
export const ProfilSayfasi = lazyScreen(
  async () => (await import('#common/ekranlar/profil/profil_sayfasi.tsx')).ProfilSayfasi,
)
export const SatisDetayEkrani = lazyScreen(
  async () => (await import('./ticaret_ekranlari.tsx')).SatisDetayEkrani,
)
/**
 * The partner of AlimFormEkrani in the same module; renaming either export there breaks its import
 * here.
 */
export const SatisFormEkrani = lazyScreen(
  async () => (await import('./ticaret_formlari.tsx')).SatisFormEkrani,
)
export const StokDetayEkrani = lazyScreen(
  async () => (await import('#product/features/stok/presentation/stok_detay_ekrani.tsx')).StokDetayEkrani,
)
export const StokFormEkrani = lazyScreen(
  async () => (await import('#product/features/stok/presentation/stok_form_ekrani.tsx')).StokFormEkrani,
)
export const TahsilatEkrani = lazyScreen(
  async () => (await import('#product/features/kasa/presentation/tahsilat_ekrani.tsx')).TahsilatEkrani,
)
export const TediyeEkrani = lazyScreen(
  async () => (await import('#product/features/kasa/presentation/tediye_ekrani.tsx')).TediyeEkrani,
)
export const YeniGirisEkrani = lazyScreen(
  async () =>
    (await import('#product/features/konaklamalar/presentation/yeni_giris_ekrani.tsx')).YeniGirisEkrani,
)
