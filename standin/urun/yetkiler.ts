/*
 * Decides whether a user may do something, by the menu items withheld from them or by their roles.
 * Two of the checks, by operation and by kind of card, only look up menu items and leave the
 * decision to menuIste; the check for managers looks at roles alone. A refusal is a thrown Ret
 * with status 403, and a pass returns nothing, so a check has to be called before the work it
 * guards.
 */
import type { istemciler } from '#product/api/islemler.ts'
import { kodTablosu } from '#product/api/kit/kodlar.ts'
import { CariHesapKartTip, MenuEnum } from '#product/api/model/ortak.ts'
import { Ret } from '../http/yanit.ts'
import type { Kullanici } from '../merkez/kullanicilar.ts'

type Istemciler = typeof istemciler
/**
 * The union of the method names of all API classes in istemciler. As acanMenuler is a Record over
 * it, an operation added there without an entry below, or an entry with a misspelt name, fails the
 * type check.
 */
type IslemAdi = { [A in keyof Istemciler]: keyof InstanceType<Istemciler[A]> }[keyof Istemciler]

const { AktifKonaklamalar, AlisBelgeleri, BorcluListesi, Dashboard, Doluluk, DolulukRaporu } = MenuEnum
const { GunlukDefter, Musteriler, PrintAgent, Satislar, Stoklar, Tahsilat, Tediye, YeniGiris } = MenuEnum
const { DigerCariHesaplar, GiderHesaplari, KasaHesaplari, Personeller, Saticilar } = MenuEnum

/**
 * Gives each kind of card the one menu item that opens it. Kasa and Banka share an item, so
 * withholding KasaHesaplari closes both.
 */
const kartMenusu = kodTablosu(CariHesapKartTip, {
  Musteri: Musteriler,
  Kasa: KasaHesaplari,
  Banka: KasaHesaplari,
  Personel: Personeller,
  Diger: DigerCariHesaplar,
  Gider: GiderHesaplari,
  Satici: Saticilar,
})

/**
 * An empty list means no restriction, because menuIste refuses only when it is given at least one
 * item.
 */
const herkes: readonly MenuEnum[] = []
/**
 * For operations that serve several kinds of card. One visible item of these is enough to pass, so
 * the list alone does not tell which kind the user may see; kartIste decides that.
 */
const kartlar = [Musteriler, KasaHesaplari, Personeller, DigerCariHesaplar, GiderHesaplari, Saticilar]
const belgeler = [Satislar, AlisBelgeleri]
const makbuzlar = [Tahsilat, Tediye]

/** The menu items that open an operation; one of them is enough. */
const acanMenuler: Readonly<Record<IslemAdi, readonly MenuEnum[]>> = {
  apiKonaklamaGetAktifListePost: [AktifKonaklamalar],
  apiKonaklamaGetByIdGet: [AktifKonaklamalar],
  apiKonaklamaGetBekleyenKiraGet: [AktifKonaklamalar],
  apiKonaklamaGetGirisFormSecenekleriGet: [YeniGiris],
  apiKonaklamaBosYataklarGet: [YeniGiris, AktifKonaklamalar],
  apiKonaklamaHesaplaPost: [YeniGiris],
  apiKonaklamaGirisPost: [YeniGiris],
  apiKonaklamaGetCikisFormGet: [AktifKonaklamalar],
  apiKonaklamaCikisOnizlePost: [AktifKonaklamalar],
  apiKonaklamaCikisPost: [AktifKonaklamalar],
  apiKonaklamaGetOdaDegistirFormGet: [AktifKonaklamalar],
  apiKonaklamaOdaDegistirPost: [AktifKonaklamalar],
  apiKonaklamaOdemePeriyoduDegistirPost: [AktifKonaklamalar],
  apiKonaklamaSonrakiOdemeOnerisiGet: [AktifKonaklamalar],
  apiKonaklamaSonrakiOdemeTarihiDegistirPost: [AktifKonaklamalar],
  apiKonaklamaIptalOnizlemeGet: [AktifKonaklamalar],
  apiKonaklamaIptalPost: [AktifKonaklamalar],
  apiDolulukGetKatlarPanoGet: [Doluluk, DolulukRaporu],
  apiDolulukGetKatPanoPost: [Doluluk, DolulukRaporu],
  apiDolulukGetOdaPanoGet: [Doluluk, DolulukRaporu],
  apiKasaGetDefterPost: [GunlukDefter],
  apiKasaGetAcikAlisBelgeleriGet: [Tediye],
  apiDashboardGetGet: [Dashboard],
  apiRaporGetBorcluListesiPost: [BorcluListesi],
  apiIsletmeBilgiSistemAyarGet: herkes,
  apiMenuYetkiGetEffectiveForCurrentUserGet: herkes,
  apiStokGetAllPost: [Stoklar, ...belgeler],
  apiStokGetByIdGet: [Stoklar, ...belgeler],
  apiStokGetOzetGet: [Stoklar],
  apiStokGetHareketlerPost: [Stoklar],
  apiStokBarkodlaBulGet: [Stoklar, ...belgeler],
  apiStokSonrakiKodGet: [Stoklar],
  apiStokSonrakiIcBarkodGet: [Stoklar],
  apiStokCreatePost: [Stoklar],
  apiStokUpdatePut: [Stoklar],
  apiStokDeleteDelete: [Stoklar],
  apiStokResimGet: [Stoklar],
  apiStokResimYuklePost: [Stoklar],
  apiStokResimSilDelete: [Stoklar],
  apiUzaktanEtiketGonderPost: [PrintAgent],
  // The profile page lets everybody choose their printers.
  apiPrintAgentYazicilarGet: herkes,
  apiSatisBelgeGetAllPost: [Satislar],
  apiSatisBelgeGetOzetPost: [Satislar],
  apiSatisBelgeGetByIdGet: [Satislar],
  apiSatisBelgeSonrakiSatisNoGet: [Satislar],
  apiSatisBelgeHesaplaPost: [Satislar],
  apiSatisBelgeCreatePost: [Satislar],
  apiSatisBelgeCreateWithPaymentPost: [Satislar],
  apiSatisBelgeUpdatePut: [Satislar],
  apiSatisBelgeCancelPost: [Satislar],
  apiSatisBelgeCancelWithPaymentsPost: [Satislar],
  apiAlisBelgeGetAllPost: [AlisBelgeleri],
  apiAlisBelgeGetOzetPost: [AlisBelgeleri],
  apiAlisBelgeGetByIdGet: [AlisBelgeleri],
  apiAlisBelgeSonrakiAlisNoGet: [AlisBelgeleri],
  apiAlisBelgeHesaplaPost: [AlisBelgeleri],
  apiAlisBelgeCreatePost: [AlisBelgeleri],
  apiAlisBelgeCreateWithPaymentPost: [AlisBelgeleri],
  apiAlisBelgeUpdatePut: [AlisBelgeleri],
  apiAlisBelgeCancelPost: [AlisBelgeleri],
  // Forms look accounts up, too; whose balance may be seen is for the kind of the card to say.
  apiCariHesapGetAllPost: [...kartlar, ...belgeler, ...makbuzlar],
  apiCariHesapGetByIdGet: [...kartlar, ...belgeler, ...makbuzlar, AktifKonaklamalar],
  apiCariHesapGetOzetGet: kartlar,
  apiCariHesapGetHareketlerPost: kartlar,
  apiCariHesapQrIleBulPost: [Musteriler],
  apiCariHesapQrKoduYenilePost: kartlar,
  apiCariHesapCreatePost: kartlar,
  apiCariHesapUpdatePost: kartlar,
  apiCariBelgeGetAllPost: makbuzlar,
  apiCariBelgeGetByIdIdGet: [...makbuzlar, GunlukDefter],
  apiCariBelgeGetAcikBorclarGet: [Tahsilat, Musteriler],
  apiCariBelgeGetFormSecenekleriGet: [...makbuzlar, ...belgeler, GunlukDefter, AktifKonaklamalar],
  apiCariBelgeCreateTahsilatPost: [Tahsilat],
  apiCariBelgeCreateTediyePost: [Tediye],
  apiCariBelgeCancelPost: makbuzlar,
  apiMusteriGetAllPost: [Musteriler],
  apiMusteriGetDetayGet: [Musteriler],
  apiMusteriGetGecmisKonaklamalarPost: [Musteriler],
  apiMusteriDavetKoduUretPost: [Musteriler],
  apiMusteriBelgeYuklePost: [Musteriler],
  apiMusteriBelgeSilDelete: [Musteriler],
  apiMusteriHatirlaticiGetAllByFilterPost: [Musteriler],
  apiMusteriHatirlaticiCreatePost: [Musteriler],
  apiMusteriHatirlaticiPortalGorunurlukPost: [Musteriler],
  apiOkutmaOturumuKatilPost: [Musteriler],
  apiOkutmaOturumuOkutPost: [Musteriler],
  apiKullaniciBildirimTercihiGetGet: herkes,
  apiKullaniciBildirimTercihiKaydetPut: herkes,
}

/** Refuses a user from whom every one of the menu items is withheld. */
export function menuIste({ gizliMenuler = [] }: Kullanici, ...menuler: readonly MenuEnum[]): void {
  // The length has to be tested first, since every() is true for an empty list and would shut
  // everybody out of what is open to all. For YeniGiris and AktifKonaklamalar, a user who lacks
  // only the first passes, and one who lacks both is refused. A user without gizliMenuler has
  // nothing withheld.
  if (menuler.length > 0 && menuler.every((menu) => gizliMenuler.includes(menu))) throw new Ret(403)
}

/** What is in no table here, such as reminders, is for everybody. */
export function islemiIste(kullanici: Kullanici, metot: string): void {
  // The cast only satisfies the compiler: metot can be any string, and an unknown one gives
  // undefined, which the fallback turns into the empty list. Names must therefore match the
  // table's keys exactly for a restriction to apply.
  menuIste(kullanici, ...(acanMenuler[metot as IslemAdi] ?? herkes))
}

/** For what shows or changes the cards of one kind. */
export function kartIste(kullanici: Kullanici, kartTuru: CariHesapKartTip): void {
  // With a single item, "one is enough" turns into "this one is required". A user who sees
  // Musteriler but not KasaHesaplari passes islemiIste for apiCariHesapGetOzetGet, yet is refused
  // here for a Kasa card.
  menuIste(kullanici, kartMenusu.oku(kartTuru))
}

/**
 * Compared as exact strings, upper and lower case included, so these must be spelt as in the
 * users' roller.
 */
const yoneticiler = ['SistemAdmin', 'Admin', 'Mudur']

/**
 * One matching role is enough, and a user with no roles is refused. Withheld menu items play no
 * part here, so an operation that needs both checks must call both.
 */
export function yoneticiIste({ roller }: Kullanici): void {
  if (!roller.some((rol) => yoneticiler.includes(rol)))
    throw new Ret(403, 'Bu işlem için yönetici yetkisi gerekir.')
}
