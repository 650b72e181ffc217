import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { FormatError } from '#common/platform/hatalar.ts'
import { ulasmadi } from '../errors/hata.ts'
import { hataya } from '../errors/hataya.ts'
import { IstekHatasi } from '../http/istek_hatasi.ts'
import { formTaslagiProvider } from '../taslak/form_taslagi_deposu.ts'
import { urunProvider } from '../urun/urun_yapilandirmasi.ts'
import { Sira } from '../veri/sira.ts'
import { girisServisiProvider, saatMesaji, sifreMesaji } from './giris_servisi.ts'
import { ayniKimlikMi, JwtYuku, tokenSahibi } from './jwt_yuku.ts'
import { masterAuthIstemcisiProvider } from './master_auth_istemcisi.ts'
import { YenileYaniti } from './master_auth_yanitlari.ts'
import type { Oturum } from './oturum.ts'
import { oturumDeposuProvider } from './oturum_deposu.ts'
import {
  OturumAcik,
  type OturumDurumu,
  OturumYok,
  OturumYukleniyor,
  type YenilemeSonucu,
} from './oturum_durumu.ts'
import { oturumNesliProvider } from './oturum_nesli.ts'
import { saatProvider } from './saat.ts'
import { sozlesmeMesaji, sozlesmeOnayiGerekliMi } from './sozlesme_onayi.ts'

export const oturumBittiMesaji = 'Oturumunuz sona erdi. Lütfen tekrar giriş yapın.'

/** How long to wait, in milliseconds, before a renewal without an answer is tried once more. */
const yenilemeTekrarBeklemesiProvider = provider(() => 1000)

interface DusmeSecenekleri {
  /** What to tell the user, where it is not simply that the session is over. */
  neden?: string | undefined
  /** The renewal token to sign out: the session's own when left out, none when `null`. */
  cikisToken?: string | null | undefined
}

/**
 * Opens, renews and ends the one session.
 *
 * Whatever waits here asks afterwards whether the state is still its own: meanwhile the session may have ended,
 * and another may have been opened. A renewal token that is left over then is signed out in the background.
 *
 * The tabs of a browser share one stored session, whose renewal token can be used only once. So they take turns, and
 * whoever's turn it is first takes over what another has stored meanwhile.
 */
export abstract class OturumYasami extends Notifier<OturumDurumu> {
  readonly #sira = new Sira()
  #yenileme: { durum: OturumDurumu; sonuc: Promise<YenilemeSonucu> } | undefined

  override build(): OturumDurumu {
    const ilk = new OturumYukleniyor()
    const { appId } = this.ref.read(urunProvider)
    queueMicrotask(() => this.#yukle(ilk, appId))
    return ilk
  }

  get urunToken(): string | undefined {
    return this.acikOturum?.urunToken
  }

  get yenilenebilir(): boolean {
    return this.acikOturum?.yenilemeToken !== undefined
  }

  /** Opens a session that the sign-in gave. A failure of the store reaches the caller and changes nothing. */
  async ac(oturum: Oturum): Promise<void> {
    try {
      await this.depo.yaz(oturum)
    } catch (hata) {
      this.istemci.cikisDene(oturum.yenilemeToken)
      throw hata
    }
    const sahip = tokenSahibi(oturum.urunToken)
    if (sahip) this.taslaklar.oturumAcildi(sahip)
    else this.taslaklar.temizle()
    this.ref.read(oturumNesliProvider.notifier).artir()
    this.state = new OturumAcik(oturum)
  }

  /** Signs out. Nobody waits for the server. */
  async kapat(): Promise<void> {
    if (this.state instanceof OturumYok) return
    this.ref.read(girisServisiProvider).vazgec()
    this.taslaklar.temizle()
    const oturum = this.acikOturum
    const yenisi = oturum && this.depo.yenisi(oturum)
    await this.#bitir(oturum?.yenilemeToken)
    this.istemci.cikisDene((await yenisi)?.yenilemeToken)
  }

  /** Renews the tokens. All who ask during a renewal share it. */
  yenile(): Promise<YenilemeSonucu> {
    const durum = this.state
    if (this.#yenileme?.durum === durum) return this.#yenileme.sonuc
    const yenileme = { durum, sonuc: this.sirada(() => this.yenileBir(durum)) }
    this.#yenileme = yenileme
    const bitti = () => {
      if (this.#yenileme === yenileme) this.#yenileme = undefined
    }
    yenileme.sonuc.then(bitti, bitti)
    return yenileme.sonuc
  }

  /**
   * The token with which a request that was refused with this one may be sent again. Throws when the central server
   * cannot be reached: the session may well be alive, and the request has not been carried out.
   */
  async tekrarTokeni(reddedilen: string): Promise<string | undefined> {
    const sahip = tokenSahibi(reddedilen)
    const ayniSahibin = (token: string | undefined) =>
      token !== undefined && tokenSahibi(token) === sahip ? token : undefined

    const simdiki = ayniSahibin(this.urunToken)
    if (!simdiki) return undefined
    if (!this.yenilenebilir) {
      await this.dus(reddedilen)
      return undefined
    }
    if (simdiki !== reddedilen) return simdiki
    const sonuc = await this.yenile()
    if (sonuc === 'gecici')
      throw new IstekHatasi('baglanti', 'The session could not be renewed.', { cause: ulasmadi })
    return sonuc === 'yenilendi' ? ayniSahibin(this.urunToken) : undefined
  }

  /** The server no longer accepts this token. */
  oturumDustu(urunToken: string): Promise<void> {
    return this.dus(urunToken)
  }

  /** This token has reached its expiry. */
  async sureDoldu(urunToken: string): Promise<void> {
    if (urunToken !== this.urunToken) return
    if (this.yenilenebilir) await this.yenile()
    else await this.dus(urunToken)
  }

  protected get acikOturum(): Oturum | undefined {
    const durum = this.state
    return durum instanceof OturumAcik ? durum.oturum : undefined
  }

  protected get istemci() {
    return this.ref.read(masterAuthIstemcisiProvider)
  }

  protected get depo() {
    return this.ref.read(oturumDeposuProvider)
  }

  protected get taslaklar() {
    return this.ref.read(formTaslagiProvider)
  }

  /** Runs an operation when all that were queued before it are done, here and in other tabs. */
  protected sirada<T>(islem: () => Promise<T>): Promise<T> {
    const { tekBasina } = this.ref.read(cihazProvider)
    const sirasi = async () => {
      await this.#yenisiniAl()
      return islem()
    }
    return this.#sira.ekle(() => (tekBasina ? tekBasina('oturum', sirasi) : sirasi()))
  }

  /** Ends the session by force, keeping the open form. A token that is no longer the session's ends nothing. */
  protected async dus(urunToken: string, { neden, cikisToken }: DusmeSecenekleri = {}): Promise<void> {
    await this.#yenisiniAl()
    const oturum = this.acikOturum
    if (oturum?.urunToken !== urunToken) {
      this.istemci.cikisDene(cikisToken ?? undefined)
      return
    }
    const sahip = tokenSahibi(urunToken)
    if (!sahip) this.taslaklar.temizle()
    const kurtarildi = sahip !== undefined && this.taslaklar.yakala(sahip)
    const token = cikisToken === undefined ? oturum.yenilemeToken : cikisToken
    await this.#bitir(token ?? undefined, dusmeMesaji(neden, kurtarildi))
  }

  /** The renewal itself, for the state in which it was asked for. Only to be run from within the queue. */
  protected async yenileBir(durum: OturumDurumu): Promise<YenilemeSonucu> {
    const oturum = this.acikOturum
    if (!oturum) return 'bitti'
    if (this.state !== durum && this.#gecerliMi(oturum)) return 'yenilendi'
    if (!oturum.yenilemeToken) return 'yok'

    let yanit: YenileYaniti
    try {
      yanit = await this.#yenilemeIste(oturum, oturum.yenilemeToken)
    } catch (hata) {
      return this.#yenilenemedi(oturum, hata)
    }

    const { urunToken, yenilemeToken } = yanit
    if (this.acikOturum !== oturum) {
      this.istemci.cikisDene(yenilemeToken)
      return 'bitti'
    }
    const tenantId = JwtYuku.coz(oturum.urunToken)?.tenantId
    if (yanit.sifreDegistirmeli || !urunToken || !yenilemeToken || !this.tutarliMi(oturum, yanit, tenantId)) {
      const neden = yanit.sifreDegistirmeli ? sifreMesaji : this.saatHatasi(urunToken, tenantId)
      await this.dus(oturum.urunToken, { neden, cikisToken: yenilemeToken ?? null })
      return 'bitti'
    }

    const yeni = oturum.yenilendi(urunToken, yenilemeToken)
    // Where the store fails, the renewed session lives on in memory.
    await this.depo.degistir(oturum, yeni).catch(() => {})
    return this.yerineGec(oturum, yeni) ? 'yenilendi' : 'bitti'
  }

  /** Puts the stored successor of a session in its place, unless the session is gone: its end has removed both. */
  protected yerineGec(eski: Oturum, yeni: Oturum): boolean {
    if (this.acikOturum === eski) {
      this.state = new OturumAcik(yeni)
      return true
    }
    this.istemci.cikisDene(yeni.yenilemeToken)
    return false
  }

  /**
   * Whether a token given in exchange is this user's, for this product and the expected company. The ids that
   * come next to it must agree; `kimlikSart` says that they must be there.
   */
  protected tutarliMi(
    oturum: Oturum,
    yanit: { urunToken?: string | undefined; tenantId?: string | undefined; uygulamaId?: string | undefined },
    tenantId: string | undefined,
    kimlikSart = false,
  ): boolean {
    const { appId } = this.ref.read(urunProvider)
    const sub = oturum.sub ?? JwtYuku.coz(oturum.urunToken)?.sub
    const yuk = JwtYuku.coz(yanit.urunToken ?? '')
    const uyar = (gelen: string | undefined, beklenen: string) =>
      gelen === undefined ? !kimlikSart : ayniKimlikMi(gelen, beklenen)
    return (
      sub !== undefined &&
      tenantId !== undefined &&
      yuk?.sub === sub &&
      yuk.urunOturumuMu(appId, this.ref.read(saatProvider)(), tenantId) &&
      uyar(yanit.tenantId, tenantId) &&
      uyar(yanit.uygulamaId, appId)
    )
  }

  /** What to tell the user where a token just given in exchange seems to have expired. */
  protected saatHatasi(urunToken: string | undefined, tenantId: string | undefined): string | undefined {
    const { appId } = this.ref.read(urunProvider)
    const yuk = JwtYuku.coz(urunToken ?? '')
    return yuk?.saatYanlisMi(appId, this.ref.read(saatProvider)(), tenantId) ? saatMesaji : undefined
  }

  #gecerliMi({ urunToken }: Oturum): boolean {
    const { appId } = this.ref.read(urunProvider)
    return JwtYuku.coz(urunToken)?.urunOturumuMu(appId, this.ref.read(saatProvider)()) ?? false
  }

  /** Goes on with the tokens that another tab has got for the same user and company, if there are any. */
  async #yenisiniAl(): Promise<void> {
    const oturum = this.acikOturum
    const yenisi = oturum && (await this.depo.yenisi(oturum))
    if (yenisi && this.acikOturum === oturum) this.state = new OturumAcik(yenisi)
  }

  async #yukle(ilk: OturumDurumu, appId: string): Promise<void> {
    const oturum = await this.depo.oku()
    if (this.state !== ilk) return
    if (oturum) {
      const yuk = JwtYuku.coz(oturum.urunToken)
      const tutarli = yuk?.ayniUrunMu(appId) && (oturum.sub === undefined || oturum.sub === yuk.sub)
      const gecerli = this.#gecerliMi(oturum)
      if (tutarli && (gecerli || oturum.yenilemeToken)) {
        this.state = new OturumAcik(oturum)
        if (!gecerli) await this.yenile()
        return
      }
      await this.depo.sil()
    }
    if (this.state === ilk) this.state = new OturumYok()
  }

  async #yenilemeIste(oturum: Oturum, yenilemeToken: string): Promise<YenileYaniti> {
    try {
      return await this.istemci.yenile(yenilemeToken)
    } catch (hata) {
      if (!(hata instanceof IstekHatasi) || hata.yanit) throw hata
      const sure = this.ref.read(yenilemeTekrarBeklemesiProvider)
      await new Promise((devam) => setTimeout(devam, sure))
      if (this.acikOturum !== oturum) throw hata
      return this.istemci.yenile(yenilemeToken)
    }
  }

  async #yenilenemedi(oturum: Oturum, hata: unknown): Promise<YenilemeSonucu> {
    if (hata instanceof FormatError) {
      await this.dus(oturum.urunToken)
      return 'bitti'
    }
    if (!(hata instanceof IstekHatasi)) throw hata
    const durum = hataya(hata, '').statusCode
    if (durum === undefined || durum === 429 || durum >= 500) return 'gecici'
    await this.dus(oturum.urunToken, {
      neden: sozlesmeOnayiGerekliMi(hata) ? sozlesmeMesaji : undefined,
      cikisToken: (durum === 403 && YenileYaniti.hatadanToken(hata.yanit?.data)) || null,
    })
    return this.acikOturum ? 'yenilendi' : 'bitti'
  }

  /** Ends whatever session there is: on the device at once, at the server in the background. */
  async #bitir(yenilemeToken: string | undefined, mesaj?: string): Promise<void> {
    const silindi = this.depo.sil(this.acikOturum)
    this.state = new OturumYok(mesaj)
    this.istemci.cikisDene(yenilemeToken)
    await silindi
  }
}

function dusmeMesaji(neden: string | undefined, kurtarildi: boolean): string {
  if (neden) return kurtarildi ? `${neden} Açık formunuz yeniden girişte kaldığı yerden açılacak.` : neden
  return kurtarildi
    ? 'Oturumunuz sona erdi. Tekrar giriş yapın; açık formunuz kaldığı yerden açılacak.'
    : oturumBittiMesaji
}
