/*
 * Fetches the companies a user may choose from and moves the open session to another one, on top
 * of the session handling inherited from `OturumYasami`. Both operations are handed to `sirada`
 * and send their request through `#aileIstegi`, which returns the reply together with the session
 * it was made with. A change checks that reply, stores the new session and only then puts it in
 * place of the old one. The open session can be replaced during an await, so it is compared by
 * identity again afterwards. The providers at the end derive the token and its owner from the
 * state.
 */
import { notifierProvider, provider } from '#common/platform/durum/provider.ts'
import { FormatError } from '#common/platform/hatalar.ts'
import { type Hata, IsHatasi, TeknikHata } from '../errors/hata.ts'
import { hataya } from '../errors/hataya.ts'
import { Basarili, Basarisiz, type Sonuc } from '../errors/sonuc.ts'
import { IstekHatasi } from '../http/istek_hatasi.ts'
import { FirmaSecenekleri } from './firma_secenekleri.ts'
import { ayniKimlikMi, JwtYuku, tokenSahibi } from './jwt_yuku.ts'
import type { FirmaSecenegi } from './master_auth_yanitlari.ts'
import { Oturum } from './oturum.ts'
import { OturumAcik } from './oturum_durumu.ts'
import { oturumNesliProvider } from './oturum_nesli.ts'
import { OturumYasami, oturumBittiMesaji } from './oturum_yasami.ts'
import { sozlesmeOnayiGerekliMi } from './sozlesme_onayi.ts'

const degismediMesaji = 'Şirket değiştirilemedi. Lütfen tekrar giriş yapın.'
const birazSonraMesaji = 'Şirket değiştirilemedi. Birkaç saniye sonra tekrar deneyin.'

/**
 * `istek` receives the session and token at the time of the call, since a second pass has to use
 * the renewed ones.
 */
interface AileIstegi<T> {
  istek: (oturum: Oturum, yenilemeToken: string) => Promise<T>
  /** After an unreadable reply to a change of company nobody knows which company the tokens are for. */
  gecis: boolean
  /**
   * The message for an unreadable reply, and the fallback handed to `hataya`.
   */
  yedek: string
}

/** The signed-in session, and its change to another company of the same user. */
class OturumNotifier extends OturumYasami {
  tenantSecenekleri(): Promise<Sonuc<FirmaSecenekleri>> {
    return this.sirada(async () => {
      if (!this.acikOturum) return oturumBitti()
      // The request needs a renewal token; without one the answer is an empty list, not an error.
      if (!this.yenilenebilir) return new Basarili(new FirmaSecenekleri())
      const sonuc = await this.#aileIstegi({
        istek: (_, token) => this.istemci.tenantSecenekleri(token),
        gecis: false,
        yedek: 'Şirketler alınamadı.',
      })
      if (sonuc instanceof Basarisiz) return sonuc
      const { yanit, oturum } = sonuc.deger
      // The present company is read from the session that made the request, which may have been
      // renewed on the way.
      return new Basarili(new FirmaSecenekleri(yanit.secenekler, JwtYuku.coz(oturum.urunToken)?.tenantId))
    })
  }

  /** Changes to another company without signing in again. */
  tenantDegistir(secenek: FirmaSecenegi): Promise<Sonuc<Oturum>> {
    return this.sirada(async () => {
      const acik = this.acikOturum
      if (!acik) return oturumBitti()
      // Choosing the present company is a success without a request, and leaves drafts and session
      // count alone.
      if (ayniKimlikMi(JwtYuku.coz(acik.urunToken)?.tenantId, secenek.tenantId)) return new Basarili(acik)
      if (!acik.yenilemeToken) {
        return new Basarisiz(new IsHatasi('Şirket değiştirmek için çıkış yapıp yeniden giriş yapın.'))
      }
      const sonuc = await this.#aileIstegi({
        istek: (oturum) => this.jetonlariAl(oturum, secenek.tenantId),
        gecis: true,
        yedek: 'Şirket değiştirilemedi.',
      })
      if (sonuc instanceof Basarisiz) return sonuc

      const { yanit, oturum } = sonuc.deger
      const { urunToken, yenilemeToken } = yanit
      // The user may have signed out or in during the request. The tokens that arrived then have
      // no session here, so they are signed out and the open session is left untouched.
      if (this.acikOturum !== oturum) {
        this.istemci.cikisDene(yenilemeToken)
        return oturumBitti()
      }
      if (!urunToken || !yenilemeToken || !this.tutarliMi(oturum, yanit, secenek.tenantId)) {
        // If `saatHatasi` gives undefined, the default message of `#degismedi` applies.
        return this.#degismedi(oturum, yenilemeToken, this.saatHatasi(urunToken, secenek.tenantId))
      }
      // User name, full name and roles carry over from the old session; tokens, company name and
      // `sub` are new.
      const yeni = new Oturum({
        ...oturum.yenilendi(urunToken, yenilemeToken),
        tenantAd: secenek.tenantAd,
        sub: JwtYuku.coz(urunToken)?.sub,
      })
      try {
        // Stored before it is put in place: if the write fails, the new session is never opened
        // and the old one is ended.
        await this.depo.degistir(yeni)
      } catch {
        return this.#degismedi(oturum, yenilemeToken)
      }
      // The write was awaited, so the session is checked again. Drafts are cleared and the count
      // raised before the new session appears, and neither happens if the old one has closed
      // meanwhile.
      if (this.acikOturum === oturum) {
        this.taslaklar.temizle()
        this.ref.read(oturumNesliProvider.notifier).artir()
      }
      if (this.yerineGec(oturum, yeni)) return new Basarili(yeni)
      return oturumBitti()
    })
  }

  /** A request made with the renewal token. A token that was just exchanged elsewhere (409) is renewed once. */
  async #aileIstegi<T>({ istek, gecis, yedek }: AileIstegi<T>): Promise<Sonuc<{ yanit: T; oturum: Oturum }>> {
    // Two passes at most: on the second, `yenilendi` is true and a further 401 or 409 becomes the
    // answer.
    for (let yenilendi = false; ; yenilendi = true) {
      const oturum = this.acikOturum
      if (!oturum?.yenilemeToken) return oturumBitti()
      try {
        return new Basarili({ yanit: await istek(oturum, oturum.yenilemeToken), oturum })
      } catch (neden) {
        // Noted before the awaits below, which may themselves change the open session.
        const surer = this.acikOturum === oturum
        // An unreadable list is just a failed request. An unreadable change ends the session,
        // provided it is still the open one.
        if (neden instanceof FormatError) {
          return gecis && surer ? this.#degismedi(oturum) : new Basarisiz(new TeknikHata(yedek))
        }
        if (!(neden instanceof IstekHatasi)) throw neden
        const hata = hataya(neden, yedek)
        if (hata.statusCode === 401) {
          await this.dus(oturum.urunToken)
          // If a session is still open after the refused token was dropped, the request is tried
          // once more with that one.
          if (!this.acikOturum || yenilendi) return oturumBitti(hata.kod)
          continue
        }
        if (hata.statusCode !== 409 || yenilendi || !surer) {
          return new Basarisiz(firmaHatasi(hata, sozlesmeOnayiGerekliMi(neden)))
        }
        // Without fresh tokens the outcome depends on the session: still open means try again
        // shortly, gone means signed out.
        if ((await this.yenileBir(oturum.urunToken)) !== 'yenilendi') {
          return this.acikOturum ? new Basarisiz(new IsHatasi(birazSonraMesaji, 409)) : oturumBitti()
        }
      }
    }
  }

  /** Ends a session whose change of company went wrong half-way. */
  async #degismedi(oturum: Oturum, cikisToken?: string, neden = degismediMesaji): Promise<Basarisiz> {
    await this.dus(oturum.urunToken, { neden, cikisToken })
    return new Basarisiz(new TeknikHata(neden))
  }
}

function oturumBitti(kod?: number): Basarisiz {
  return new Basarisiz(new TeknikHata(oturumBittiMesaji, 401, kod))
}

function firmaHatasi(hata: Hata, sozlesme: boolean): Hata {
  const mesaj = {
    400: 'Şirket değiştirilemedi. Listeyi yenileyip tekrar deneyin.',
    403: sozlesme
      ? 'Bu şirkette sözleşme onayı gerekiyor. Web panelinden giriş yapıp sözleşmeyi onaylayın.'
      : 'Bu şirkete geçiş yetkiniz yok.',
    409: birazSonraMesaji,
  }[hata.statusCode ?? 0]
  // A status outside the table, or none at all, leaves the error as it was; a 500 keeps its own
  // text.
  return mesaj ? new IsHatasi(mesaj, hata.statusCode, hata.kod) : hata
}

export const oturumProvider = notifierProvider(() => new OturumNotifier())

/** The product token. Changes at every renewal. */
export const oturumTokeniProvider = provider((ref) => {
  // Undefined both while the stored session is being read and when nobody is signed in.
  const durum = ref.watch(oturumProvider)
  return durum instanceof OturumAcik ? durum.oturum.urunToken : undefined
})

/** Whose session it is. Changes with the user or the company, not at a renewal. */
export const oturumAnahtariProvider = provider(
  (ref) => {
    // If no owner can be read from the token, the token itself is the key, which then does change
    // at a renewal.
    const token = ref.watch(oturumTokeniProvider)
    return token && (tokenSahibi(token) ?? token)
  },
  { epoch: true },
)
