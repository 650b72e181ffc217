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
import { ayniKimlikMi, JwtYuku, tokenKullanicisi, tokenSahibi } from './jwt_yuku.ts'
import { masterAuthIstemcisiProvider } from './master_auth_istemcisi.ts'
import { YenileYaniti } from './master_auth_yanitlari.ts'
import { Oturum } from './oturum.ts'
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
 * A browser has one sign-in, whose renewal token can be used only once. So its tabs take turns, and whoever's turn it
 * is first takes over what another has stored meanwhile. Each keeps its own company: where the newest renewal token is
 * for another one, a change back to its own renews the session.
 */
export abstract class OturumYasami extends Notifier<OturumDurumu> {
  readonly #sira = new Sira()
  #yenileme: { urunToken: string | undefined; sonuc: Promise<YenilemeSonucu> } | undefined

  override build(): OturumDurumu {
    const ilk = new OturumYukleniyor()
    const { appId } = this.ref.read(urunProvider)
    queueMicrotask(() => this.#yukle(ilk, appId))
    const { kanal } = this.ref.read(cihazProvider)
    if (kanal) kanal.onmessage = ({ data }) => void this.#duy(data)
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
    this.#duyur()
  }

  /** Signs out, in every tab. Nobody waits for the server. */
  async kapat(): Promise<void> {
    if (this.state instanceof OturumYok) return
    this.ref.read(girisServisiProvider).vazgec()
    this.taslaklar.temizle()
    const oturum = this.acikOturum
    const yenisi = oturum && this.depo.yenisi(oturum)
    const silindi = this.depo.sil()
    this.state = new OturumYok()
    this.istemci.cikisDene(oturum?.yenilemeToken)
    this.istemci.cikisDene((await yenisi)?.yenilemeToken)
    await silindi
    if (oturum) this.#duyur(tokenKullanicisi(oturum.urunToken))
  }

  /** Renews the tokens. All who ask during a renewal share it. */
  yenile(): Promise<YenilemeSonucu> {
    const { urunToken } = this
    if (this.#yenileme && this.#yenileme.urunToken === urunToken) return this.#yenileme.sonuc
    const yenileme = { urunToken, sonuc: this.sirada(() => this.yenileBir(urunToken)) }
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

  /**
   * Ends the session by force, keeping the open form. A token that is no longer the session's ends nothing, nor does
   * one for which another tab has the successor.
   */
  protected async dus(urunToken: string, secenekler: DusmeSecenekleri = {}): Promise<void> {
    const yenilendi = await this.#yenisiniAl()
    const oturum = this.acikOturum
    if (yenilendi || oturum?.urunToken !== urunToken)
      this.istemci.cikisDene(secenekler.cikisToken ?? undefined)
    else await this.#bitir(oturum, secenekler)
  }

  async #bitir(oturum: Oturum, { neden, cikisToken }: DusmeSecenekleri = {}): Promise<void> {
    const { urunToken } = oturum
    const sahip = tokenSahibi(urunToken)
    if (!sahip) this.taslaklar.temizle()
    const kurtarildi = sahip !== undefined && this.taslaklar.yakala(sahip)
    // The next tab lives on what it has stored for another company.
    const kendisinin = oturum.yenilemeTenantId === undefined
    const silindi = kendisinin && this.depo.sil()
    this.state = new OturumYok(dusmeMesaji(neden, kurtarildi))
    const kendiTokeni = kendisinin ? oturum.yenilemeToken : undefined
    this.istemci.cikisDene(cikisToken === undefined ? kendiTokeni : (cikisToken ?? undefined))
    await silindi
  }

  /** The renewal itself, of the token for which it was asked. Only to be run from within the queue. */
  protected async yenileBir(eskiToken: string | undefined): Promise<YenilemeSonucu> {
    const oturum = this.acikOturum
    if (!oturum) return 'bitti'
    if (oturum.urunToken !== eskiToken && this.#gecerliMi(oturum)) return 'yenilendi'
    if (!oturum.yenilemeToken) return 'yok'

    const tenantId = JwtYuku.coz(oturum.urunToken)?.tenantId
    let yanit: YenileYaniti
    try {
      yanit = await this.#yenilemeIste(oturum, tenantId)
    } catch (hata) {
      return this.#yenilenemedi(oturum, hata)
    }

    const { urunToken, yenilemeToken } = yanit
    if (this.acikOturum !== oturum) {
      this.istemci.cikisDene(yenilemeToken)
      return 'bitti'
    }
    if (yanit.sifreDegistirmeli || !urunToken || !yenilemeToken || !this.tutarliMi(oturum, yanit, tenantId)) {
      const neden = yanit.sifreDegistirmeli ? sifreMesaji : this.saatHatasi(urunToken, tenantId)
      await this.dus(oturum.urunToken, { neden, cikisToken: yenilemeToken ?? null })
      return 'bitti'
    }

    const yeni = oturum.yenilendi(urunToken, yenilemeToken)
    // Where the store fails, the renewed session lives on in memory.
    await this.depo.degistir(yeni).catch(() => {})
    return this.yerineGec(oturum, yeni) ? 'yenilendi' : 'bitti'
  }

  /** Puts the stored successor of a session in its place, unless the session is gone. */
  protected yerineGec(eski: Oturum, yeni: Oturum): boolean {
    if (this.acikOturum === eski) {
      this.state = new OturumAcik(yeni)
      this.#duyur()
      return true
    }
    this.istemci.cikisDene(yeni.yenilemeToken)
    if (!this.acikOturum) void this.depo.sil(yeni)
    return false
  }

  /** Exchanges the renewal token for new tokens of a company, whichever it was given for. */
  protected async jetonlariAl(oturum: Oturum, tenantId: string | undefined): Promise<YenileYaniti> {
    const { yenilemeToken = '' } = oturum
    if (!tenantId || !firmaDegisirMi(oturum, tenantId)) return this.istemci.yenile(yenilemeToken)
    return { ...(await this.istemci.tenantDegistir(tenantId, yenilemeToken)), sifreDegistirmeli: false }
  }

  /**
   * Whether a token given in exchange is this user's, for this product and the expected company. The ids that
   * come next to it must agree, and be there after a change of company.
   */
  protected tutarliMi(oturum: Oturum, yanit: YenileYaniti, tenantId: string | undefined): boolean {
    const { appId } = this.ref.read(urunProvider)
    const sub = oturum.sub ?? tokenKullanicisi(oturum.urunToken)
    const yuk = JwtYuku.coz(yanit.urunToken ?? '')
    const uyar = (gelen: string | undefined, beklenen: string) =>
      gelen === undefined ? !firmaDegisirMi(oturum, tenantId) : ayniKimlikMi(gelen, beklenen)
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

  /** Tells the other tabs who has signed out, or else that there are newer tokens. */
  #duyur(cikan?: string): void {
    this.ref.read(cihazProvider).kanal?.postMessage(cikan)
  }

  /** Newer tokens are taken over at once: should their tab end before its next turn, this one can still go on. */
  async #duy(cikan: unknown): Promise<void> {
    const oturum = this.acikOturum
    if (!cikan) await this.sirada(async () => {})
    // Tokens that came after the user had left are no reason to stay.
    else if (oturum && tokenKullanicisi(oturum.urunToken) === cikan) await this.#bitir(oturum)
  }

  /** Goes on with what another tab has got for the same user. Tells whether there was anything. */
  async #yenisiniAl(): Promise<boolean> {
    const oturum = this.acikOturum
    const yenisi = oturum && (await this.depo.yenisi(oturum))
    if (!yenisi || this.acikOturum !== oturum) return false
    if (tokenSahibi(yenisi.urunToken) === tokenSahibi(oturum.urunToken)) {
      this.state = new OturumAcik(yenisi)
      return true
    }
    const { yenilemeToken, urunToken } = yenisi
    const yenilemeTenantId = JwtYuku.coz(urunToken)?.tenantId
    this.state = new OturumAcik(new Oturum({ ...oturum, yenilemeToken, yenilemeTenantId }))
    return yenilemeToken !== undefined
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

  async #yenilemeIste(oturum: Oturum, tenantId: string | undefined): Promise<YenileYaniti> {
    try {
      return await this.jetonlariAl(oturum, tenantId)
    } catch (hata) {
      if (!(hata instanceof IstekHatasi) || hata.yanit) throw hata
      const sure = this.ref.read(yenilemeTekrarBeklemesiProvider)
      await new Promise((devam) => setTimeout(devam, sure))
      if (this.acikOturum !== oturum) throw hata
      return this.jetonlariAl(oturum, tenantId)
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
    // A change of company that comes too soon after another.
    if (durum === 409 && oturum.yenilemeTenantId !== undefined) return 'gecici'
    await this.dus(oturum.urunToken, {
      neden: sozlesmeOnayiGerekliMi(hata) ? sozlesmeMesaji : undefined,
      cikisToken: (durum === 403 && YenileYaniti.hatadanToken(hata.yanit?.data)) || null,
    })
    return this.acikOturum ? this.yenileBir(oturum.urunToken) : 'bitti'
  }
}

/** Whether the renewal token of a session is for another company than this one. */
function firmaDegisirMi({ urunToken, yenilemeTenantId }: Oturum, tenantId: string | undefined): boolean {
  return !ayniKimlikMi(yenilemeTenantId ?? JwtYuku.coz(urunToken)?.tenantId, tenantId)
}

function dusmeMesaji(neden: string | undefined, kurtarildi: boolean): string {
  if (neden) return kurtarildi ? `${neden} Açık formunuz yeniden girişte kaldığı yerden açılacak.` : neden
  return kurtarildi
    ? 'Oturumunuz sona erdi. Tekrar giriş yapın; açık formunuz kaldığı yerden açılacak.'
    : oturumBittiMesaji
}
