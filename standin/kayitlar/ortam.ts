import { masterDioProvider } from '#common/core/auth/master_auth_istemcisi.ts'
import { Oturum } from '#common/core/auth/oturum.ts'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { dioOlustur } from '#common/core/http/dio_olustur.ts'
import type { DegisiklikSonucu } from '#common/core/kayit/degisiklik.ts'
import { ikinciBakisProvider } from '#common/core/kayit/iki_kez_bak.ts'
import { type Iptal, type IptalHali, iptalEt } from '#common/core/kayit/iptal.ts'
import type { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import type { KayitDurumu } from '#common/core/kayit/kayit_durumu.ts'
import { DenemeDeposu } from '#common/core/test/deneme_ortami.ts'
import { UrunYapilandirmasi, urunProvider } from '#common/core/urun/urun_yapilandirmasi.ts'
import { type Cihaz, cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { Container } from '#common/platform/durum/container.ts'
import type { NotifierProvider } from '#common/platform/durum/provider.ts'
import { vyEkranOverrides } from '#product/app/ekran_yapilandirmasi.ts'
import { vyUrunu } from '#product/core/urun.ts'
import { surecIciAdaptor } from '../onyuz/surec_ici.ts'
import { StandinSunucu } from '../sunucu.ts'
import type { Dunya } from '../urun/dunya/dunya.ts'
import { uygulamaKimligi } from '../uygulama.ts'

/** What the user is told: it is saved, it is not, or nobody can tell. */
export interface Soylenen {
  durum: 'tamam' | 'olmadi' | 'belirsiz'
  mesaj?: string | undefined
  /** Something to know about what was stored. */
  uyari?: string | undefined
  /** The form offers to start again from the record as it is now. */
  cakisma?: boolean
  /** The form offers no way on with what was typed. */
  girdiKayip?: boolean
}

export interface Kayit {
  /** Saves as the screen does; called again, as the user who tries again. */
  kaydet: () => Promise<Soylenen>
  /** How many times the server has done it. */
  sayi: () => number
  /** Saves as whoever has mended something in the form first. */
  duzeltip?: Kayit['kaydet']
  /** What somebody else does with the record that is being changed. */
  baskasi?: () => void
  /** What the user is then told, where the page shows by itself what has become of the record. */
  baskasiMesaji?: string
}

/** One save of the app. */
export interface KayitTanimi {
  /** The request that stores it: a part of its path. */
  yol: string
  /** When the outcome is open, the user is sent to look instead of sending it again. */
  bakilir?: boolean
  /** It carries neither key nor stamp: the server takes what the network repeats for a second one. */
  anahtarsiz?: boolean
  /** It adds a line, which has none either where the document keeps its stamp. */
  satirEkler?: boolean
  /** It carries both: refused for either, the form offers to look again, and then shows what is stored. */
  damgali?: boolean
  /** Picks records that no earlier attempt has touched. */
  kur: (ortam: KayitOrtami) => Kayit | Promise<Kayit>
}

/** After how long a record is read once more, in milliseconds. */
export const ikinciBakis = 40

/** The app without its screens, signed in to the smaller house of the stand-in as its manager. */
export class KayitOrtami {
  readonly container: Container
  readonly #kullanilan = new Set<unknown>()

  constructor(
    readonly sunucu = new StandinSunucu(),
    http = surecIciAdaptor(sunucu),
  ) {
    const urun = new UrunYapilandirmasi({ ...vyUrunu, appId: uygulamaKimligi })
    this.container = new Container({
      overrides: [
        ...vyEkranOverrides(),
        urunProvider.overrideWithValue(urun),
        cihazProvider.overrideWithValue({
          depo: new DenemeDeposu(),
          http,
          yasamDongusu: { onPlanda: false },
        } as unknown as Cihaz),
        masterDioProvider.overrideWithValue(
          Promise.resolve(dioOlustur(urun.yapilandirma.masterTabani, http)),
        ),
        ikinciBakisProvider.overrideWithValue(ikinciBakis),
      ],
    })
  }

  get dunya(): Dunya {
    return this.sunucu.urun.dunya(this.#firmaId)
  }

  get #firmaId(): string {
    return this.sunucu.merkez.firmalar[1]!.id
  }

  async girisYap(): Promise<void> {
    const { jetonlar, merkez } = this.sunucu
    const kullanici = merkez.kullanicilar.find(({ kullaniciAdi }) => kullaniciAdi === 'mudur')!
    const yuk = {
      sub: kullanici.id,
      aile: 'deneme',
      TenantId: this.#firmaId,
      AppId: uygulamaKimligi,
    }
    await this.container.read(oturumProvider.notifier).ac(
      new Oturum({
        urunToken: jetonlar.yaz({ tur: 'urun', ...yuk }, 3600),
        yenilemeToken: jetonlar.yaz({ tur: 'yenileme', ...yuk }, 3600),
        kullaniciAdi: 'mudur',
        tenantAd: 'Defne Konukevi Sahil',
        roller: kullanici.roller,
        sub: kullanici.id,
      }),
    )
  }

  /** The first that fits and was not given out before. */
  sonraki<T>(kayitlar: readonly T[], uygunMu: (kayit: T) => unknown = () => true): T {
    for (const kayit of kayitlar) {
      if (this.#kullanilan.has(kayit) || !uygunMu(kayit)) continue
      this.#kullanilan.add(kayit)
      return kayit
    }
    throw new Error('The sample house has too few of these.')
  }

  /** The save of a form. */
  form<I, N extends IslemKayitNotifier<I, unknown>>(
    provider: NotifierProvider<N, KayitDurumu<I, unknown>>,
    istek: I,
  ): Kayit['kaydet'] {
    this.container.subscribe(provider, () => {})
    return async () => {
      const notifier = this.container.read(provider.notifier)
      const { asama } = this.container.read(provider)
      await (asama === 'belirsiz' ? notifier.tekrarDene() : notifier.ilkGonder(istek))
      const { asama: sonra, hata: mesaj, uyari, cakisma, tekrarVar } = this.container.read(provider)
      return {
        durum: sonra === 'tamam' || sonra === 'belirsiz' ? sonra : 'olmadi',
        mesaj,
        uyari,
        cakisma,
        girdiKayip: sonra === 'belirsiz' && !tekrarVar,
      }
    }
  }
}

/** Cancels as the sheet does, which keeps what the user looks at from one attempt to the next. */
export function iptalEden<G>({ container }: KayitOrtami, iptal: Iptal<G>, gorulen: G): Kayit['kaydet'] {
  let hal: IptalHali<G> | undefined = { gorulen }
  return async () => {
    hal = await iptalEt(container, iptal, 'Yanlış kayıt', hal ?? { gorulen })
    return mesajdan(hal?.hata)
  }
}

/** From the message that a change gives when it may not have taken place. */
export function mesajdan(mesaj: string | undefined): Soylenen {
  if (mesaj === undefined) return { durum: 'tamam' }
  return { durum: /olabilir|kontrol edin/.test(mesaj) ? 'belirsiz' : 'olmadi', mesaj }
}

/** From the outcome of a change. */
export function sonuctan(sonuc: DegisiklikSonucu<unknown>): Soylenen {
  if (sonuc.durum === 'tamam') return { durum: 'tamam' }
  const { hata: mesaj } = sonuc
  return sonuc.durum === 'bilinmiyor'
    ? { durum: 'belirsiz', mesaj }
    : { durum: 'olmadi', mesaj, cakisma: sonuc.cakisma }
}
