import { oturumAnahtariProvider } from '#common/core/auth/oturum_notifier.ts'
import { Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { yetkiRetleriProvider } from '#common/core/http/yetki_kancasi.ts'
import { bulunan } from '#common/core/veri/sunucu_verisi.ts'
import { tazele } from '#common/core/veri/tazelik.ts'
import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { AsyncValue } from '#common/platform/durum/async_value.ts'
import { AsyncNotifier } from '#common/platform/durum/notifier.ts'
import { asyncNotifierProvider, provider } from '#common/platform/durum/provider.ts'
import { sameValue } from '#common/platform/durum/value_key.ts'
import { MenuYetkiApi } from '#product/api/api/menu_yetki_api.ts'
import { MenuEnum } from '#product/api/model/ortak.ts'
import { oku } from '#product/api/veri.ts'

type KaraListe = ReadonlySet<MenuEnum>

class MenuKaraListesi extends AsyncNotifier<KaraListe> {
  #soruluyor = false

  override async build(): Promise<KaraListe> {
    const { ref } = this
    if (!ref.watch(oturumAnahtariProvider)) return new Set()
    const api = new MenuYetkiApi(ref.watch(urunDioProvider))
    const sor = () =>
      oku(
        () => api.apiMenuYetkiGetEffectiveForCurrentUserGet(),
        (yasaklar) => new Set(yasaklar),
        'Menü yetkileri alınamadı.',
      )
    ref.listen(yetkiRetleriProvider, () => this.#yenidenSor(sor))
    const { yasamDongusu } = ref.read(cihazProvider)
    ref.onDispose(yasamDongusu.dinle((onPlanda) => onPlanda && this.#yenidenSor(sor)))
    return bulunan(ref, await sor())
  }

  /** What was granted or withdrawn meanwhile counts at once. Without an answer the rights stay as they are known. */
  async #yenidenSor(sor: () => Promise<Sonuc<KaraListe>>): Promise<void> {
    const { ref } = this
    // The question may be refused, too, and must not call for itself.
    if (ref.pending || this.#soruluyor) return
    this.#soruluyor = true
    const sonuc = await sor()
    this.#soruluyor = false
    if (!ref.mounted || sonuc instanceof Basarisiz) return
    if (sameValue(sonuc.deger, this.state.current)) return
    this.state = AsyncValue.data(sonuc.deger)
    // What is on show may be withheld by now.
    tazele(ref)
  }
}

/** The menu items that the server withholds from the user. */
export const menuKaraListesiProvider = asyncNotifierProvider(() => new MenuKaraListesi())

/** The list as far as one may decide by it. While it is not known, everything stays hidden. */
export function menuListesiGecerli(liste: AsyncValue<KaraListe>): KaraListe | undefined {
  return liste.current
}

const gecerliListeProvider = provider((ref) => menuListesiGecerli(ref.watch(menuKaraListesiProvider)))

function biriAcikMi(menuler: readonly MenuEnum[], karaListe: KaraListe | undefined): boolean {
  return karaListe !== undefined && menuler.some((menu) => !karaListe.has(menu))
}

/** Whether the user may see at least one of these. */
const gorunur = (...menuler: MenuEnum[]) =>
  provider((ref) => biriAcikMi(menuler, ref.watch(gecerliListeProvider)))

export const dashboardGorunurProvider = gorunur(MenuEnum.Dashboard)
export const dolulukGorunurProvider = gorunur(MenuEnum.Doluluk, MenuEnum.DolulukRaporu)
export const satislarGorunurProvider = gorunur(MenuEnum.Satislar)
export const stoklarGorunurProvider = gorunur(MenuEnum.Stoklar)
export const alimlarGorunurProvider = gorunur(MenuEnum.AlisBelgeleri)
export const yeniGirisGorunurProvider = gorunur(MenuEnum.YeniGiris)
export const aktifKonaklamalarGorunurProvider = gorunur(MenuEnum.AktifKonaklamalar)
export const musterilerGorunurProvider = gorunur(MenuEnum.Musteriler)
export const digerCarilerGorunurProvider = gorunur(MenuEnum.DigerCariHesaplar)
export const tahsilatGorunurProvider = gorunur(MenuEnum.Tahsilat)
export const tediyeGorunurProvider = gorunur(MenuEnum.Tediye)
export const makbuzlarGorunurProvider = gorunur(MenuEnum.Tahsilat, MenuEnum.Tediye)
export const gunlukDefterGorunurProvider = gorunur(MenuEnum.GunlukDefter)
export const alacakGondermeGorunurProvider = gorunur(MenuEnum.AlacakTakibiBelge)
export const borcluListesiGorunurProvider = gorunur(MenuEnum.BorcluListesi)
export const printAgentGorunurProvider = gorunur(MenuEnum.PrintAgent)

/** The tabs of the shell, in their order, with what can be reached through each. */
const sekmeMenuleri = {
  anaSayfa: [],
  konaklamalar: [MenuEnum.AktifKonaklamalar, MenuEnum.Doluluk, MenuEnum.DolulukRaporu],
  okut: [MenuEnum.Musteriler, MenuEnum.Stoklar],
  finans: [
    MenuEnum.GunlukDefter,
    MenuEnum.Tahsilat,
    MenuEnum.Tediye,
    MenuEnum.Satislar,
    MenuEnum.AlisBelgeleri,
  ],
  kart: [
    MenuEnum.Musteriler,
    MenuEnum.Saticilar,
    MenuEnum.Personeller,
    MenuEnum.KasaHesaplari,
    MenuEnum.DigerCariHesaplar,
    MenuEnum.GiderHesaplari,
    MenuEnum.Stoklar,
  ],
} as const satisfies Record<string, readonly MenuEnum[]>
type KabukSekmesi = keyof typeof sekmeMenuleri
export const kabukSekmeleri = Object.keys(sekmeMenuleri) as KabukSekmesi[]

function sekmeGorunurMu(sekme: KabukSekmesi, karaListe: KaraListe | undefined): boolean {
  const menuler = sekmeMenuleri[sekme]
  return menuler.length === 0 || biriAcikMi(menuler, karaListe)
}

export const gorunurSekmelerProvider = provider((ref) => {
  const karaListe = ref.watch(gecerliListeProvider)
  return kabukSekmeleri.filter((sekme) => sekmeGorunurMu(sekme, karaListe))
})

/** Of things that each need one menu item, those that the user may see, in their order. */
const izinliler = <K extends string>(menuler: Readonly<Record<K, MenuEnum>>) =>
  provider((ref): readonly K[] => {
    const karaListe = ref.watch(gecerliListeProvider)
    return (Object.keys(menuler) as K[]).filter((ad) => biriAcikMi([menuler[ad]], karaListe))
  })

/** The account lists. The name of each is also its word in locations. */
const cariMenuleri = {
  satici: MenuEnum.Saticilar,
  kasa: MenuEnum.KasaHesaplari,
  banka: MenuEnum.KasaHesaplari,
  personel: MenuEnum.Personeller,
  gider: MenuEnum.GiderHesaplari,
  diger: MenuEnum.DigerCariHesaplar,
}
export const gorunurCariMenulerProvider = izinliler(cariMenuleri)

const cariKartMenuleri = {
  musteri: MenuEnum.Musteriler,
  satici: MenuEnum.Saticilar,
  personel: MenuEnum.Personeller,
  diger: MenuEnum.DigerCariHesaplar,
}
export const gorunurCariKartlariProvider = izinliler(cariKartMenuleri)

/** The accounts that a trade document may name. */
export const gorunurTicariBelgeKartlariProvider = provider((ref) =>
  ref.watch(gorunurCariKartlariProvider).filter((kart) => kart !== 'personel'),
)

const kasaIslemMenuleri = { tahsilat: MenuEnum.Tahsilat, tediye: MenuEnum.Tediye }
export type KasaIslemi = keyof typeof kasaIslemMenuleri
export const gorunurKasaIslemleriProvider = izinliler(kasaIslemMenuleri)

const konaklamaIslemMenuleri = {
  yeniGiris: MenuEnum.YeniGiris,
  cikis: MenuEnum.AktifKonaklamalar,
  odaDegistir: MenuEnum.AktifKonaklamalar,
  odemeDegistir: MenuEnum.AktifKonaklamalar,
  iptal: MenuEnum.AktifKonaklamalar,
}
export type KonaklamaIslemi = keyof typeof konaklamaIslemMenuleri
export const gorunurKonaklamaIslemleriProvider = izinliler(konaklamaIslemMenuleri)
