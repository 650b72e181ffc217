/*
 * Turns a user name and password into a session for one company of this product. `girisYap` asks
 * the central server and keeps the reply in `#bekleyen`; with one matching company it goes
 * straight on to `tenantSec`, with several it returns them and the caller passes the chosen one to
 * `tenantSec`. Failed requests come back as a `Basarisiz`. The session is only built here: the
 * caller opens it or gives it back through `birak`.
 */
import { provider } from '#common/platform/durum/provider.ts'
import { type Hata, IsHatasi, TeknikHata } from '../errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc, sonucAl } from '../errors/sonuc.ts'
import { type UrunYapilandirmasi, urunProvider } from '../urun/urun_yapilandirmasi.ts'
import { ayniKimlikMi, JwtYuku } from './jwt_yuku.ts'
import { type MasterAuthIstemcisi, masterAuthIstemcisiProvider } from './master_auth_istemcisi.ts'
import type { LoginYaniti } from './master_auth_yanitlari.ts'
import { Oturum } from './oturum.ts'
import { saatProvider } from './saat.ts'
import { sozlesmeMesaji, sozlesmeOnayiGerekliMi } from './sozlesme_onayi.ts'

export const sifreMesaji =
  'Şifrenizi değiştirmeniz gerekiyor. Web panelinden giriş yapıp şifrenizi değiştirin.'

export const saatMesaji = 'Cihazın tarihi ya da saati yanlış görünüyor. Düzeltip tekrar giriş yapın.'

/** A company to choose at sign-in. */
export interface TenantSecenegi {
  readonly tenantId: string
  readonly uygulamaId: string
  /**
   * Holds the company's id when the server sends no name.
   */
  readonly tenantAd: string
  readonly yil?: string | undefined
}

export class OturumAcildi {
  constructor(readonly oturum: Oturum) {}
}

export class TenantSecimiGerekli {
  constructor(readonly secenekler: readonly TenantSecenegi[]) {}
}

export type GirisAdimi = OturumAcildi | TenantSecimiGerekli

/**
 * Signs in in two steps: user name and password, then the company. In between it holds the first step's reply.
 * A renewal token that it does not hand on is signed out.
 */
class GirisServisi {
  /**
   * Set between the two steps only. `tenantSec` takes it out, `vazgec` signs its renewal token out
   * and clears it.
   */
  #bekleyen: LoginYaniti | undefined

  constructor(
    private readonly istemci: MasterAuthIstemcisi,
    private readonly urun: Pick<UrunYapilandirmasi, 'appId' | 'uygulamaAdi'>,
    private readonly saat: () => Temporal.Instant,
  ) {}

  /** `tekSecenekte` is called before the only company is confirmed without asking. */
  async girisYap(kullaniciAdi: string, sifre: string, tekSecenekte: () => void): Promise<Sonuc<GirisAdimi>> {
    // An earlier sign-in may still be waiting for its company. Its renewal token has to go before
    // the new reply overwrites it.
    this.vazgec()
    const giris = await sonucAl(() => this.istemci.login(kullaniciAdi, sifre), 'Giriş yapılamadı.')
    if (giris instanceof Basarisiz) return giris
    const yanit = giris.deger
    // Stored before the checks, because `vazgec` below finds the renewal token to sign out here.
    this.#bekleyen = yanit

    const secenekler = this.#secenekler(yanit)
    const engel = this.#engel(yanit, secenekler)
    if (engel) {
      this.vazgec()
      return new Basarisiz(engel)
    }
    if (secenekler.length > 1) return new Basarili(new TenantSecimiGerekli(secenekler))
    tekSecenekte()
    // There is exactly one choice at this point: `#engel` has stopped an empty list and the line
    // above has returned for several.
    return this.tenantSec(secenekler[0]!)
  }

  /** Confirms a company. Each sign-in allows one attempt. */
  async tenantSec(secenek: TenantSecenegi): Promise<Sonuc<OturumAcildi>> {
    // Taken out before the first `await`, so a second call during the request, such as a double
    // tap, finds nothing and sends nothing.
    const ilk = this.#bekleyen
    this.#bekleyen = undefined
    const token = ilk?.token
    if (!token) return new Basarisiz(new IsHatasi('Önce kullanıcı adı ve şifre ile giriş yapın.'))

    const onay = await sonucAl(async () => {
      try {
        return await this.istemci.loginForTenant(
          token,
          secenek.tenantId,
          secenek.uygulamaId,
          ilk.yenilemeToken,
        )
      } catch (hata) {
        // Thrown inside `sonucAl`, so the contract message takes the same way out as every other
        // failure of the request.
        throw sozlesmeOnayiGerekliMi(hata) ? new IsHatasi(sozlesmeMesaji) : hata
      }
    }, 'Giriş yapılamadı.')
    if (onay instanceof Basarisiz) {
      // Not awaited: `cikisDene` swallows its own failures, and the user need not wait for it to
      // see the message.
      this.istemci.cikisDene(ilk.yenilemeToken)
      return onay
    }

    const yanit = onay.deger
    const yuk = yanit.token ? JwtYuku.coz(yanit.token) : undefined
    // Both token checks get the same instant, so the clock cannot move on between them and make
    // them disagree.
    const beklenen = [this.urun.appId, this.saat(), secenek.tenantId] as const
    if (!yanit.token || !yuk?.urunOturumuMu(...beklenen)) {
      // The request went through, so the token left over is now the one from the confirmation, not
      // the one from the first step.
      this.istemci.cikisDene(yanit.yenilemeToken)
      // The clock is blamed only when product and company fit and just the time fails. A token for
      // another company, or an unreadable one, gets the general message.
      const mesaj = yuk?.saatYanlisMi(...beklenen) ? saatMesaji : 'Oturum açılamadı. Tekrar giriş yapın.'
      return new Basarisiz(new TeknikHata(mesaj))
    }
    // The confirmation's names win over those of the first reply. The company's name comes from
    // the choice, since the confirmation is not asked for it.
    return new Basarili(
      new OturumAcildi(
        new Oturum({
          urunToken: yanit.token,
          kullaniciAdi: yanit.kullaniciAdi ?? ilk.kullaniciAdi ?? '',
          adSoyad: yanit.adSoyad ?? ilk.adSoyad,
          tenantAd: secenek.tenantAd,
          roller: yanit.roller,
          yenilemeToken: yanit.yenilemeToken,
          sub: yuk.sub,
        }),
      ),
    )
  }

  /** Signs out a session that was confirmed but will not be opened. */
  birak({ yenilemeToken }: Oturum): void {
    this.istemci.cikisDene(yenilemeToken)
  }

  /** Forgets a sign-in that was begun. */
  vazgec(): void {
    // Without a pending sign-in the token is undefined and `cikisDene` sends nothing, so this may
    // be called at any time.
    this.istemci.cikisDene(this.#bekleyen?.yenilemeToken)
    this.#bekleyen = undefined
  }

  /**
   * The order decides which message the user sees: a reply without a token comes first, then the
   * password to change, and the missing company last.
   */
  #engel(yanit: LoginYaniti, secenekler: TenantSecenegi[]): Hata | undefined {
    if (!yanit.token) return new TeknikHata('Giriş yapılamadı.')
    if (yanit.sifreDegistirmeli) return new IsHatasi(sifreMesaji)
    if (secenekler.length > 0) return undefined
    return new IsHatasi(`Bu kullanıcı için ${this.urun.uygulamaAdi} tenant erişimi yok.`)
  }

  /** This product's companies, in the server's order. */
  #secenekler({ secenekler }: LoginYaniti): TenantSecenegi[] {
    // Choices without a company or product id are dropped, as are those of other products. For T9
    // of another product and T1 of this one, only T1 remains.
    return secenekler.flatMap(({ tenantId, uygulamaId, tenantAd, yil }) =>
      tenantId && uygulamaId && ayniKimlikMi(uygulamaId, this.urun.appId)
        ? [{ tenantId, uygulamaId, tenantAd: tenantAd ?? tenantId, yil }]
        : [],
    )
  }
}

export const girisServisiProvider = provider(
  (ref) =>
    new GirisServisi(
      ref.watch(masterAuthIstemcisiProvider),
      ref.watch(urunProvider),
      ref.watch(saatProvider),
    ),
)
