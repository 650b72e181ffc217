/*
 * Answers the sign-in requests of the app: it checks the user, lists companies and hands out
 * tokens. Sign-in gives a short central token, which is exchanged for a product token once a
 * company is chosen; from then on a renewal token buys new pairs or moves to another company. All
 * these tokens carry the `aile` made at sign-in, so signing out ends them together. A request that
 * cannot be granted ends in a thrown `Ret`.
 */
import { randomUUID } from 'node:crypto'
import { type Istek, jsonGovde } from '../http/istek.ts'
import { basari, Ret, type Yanit } from '../http/yanit.ts'
import { uygulamaKimligi } from '../uygulama.ts'
import type { Jetonlar, JetonYuku } from './jetonlar.ts'
import { type Firma, type Kullanici, ornekFirmalar, ornekKullanicilar, ornekSifre } from './kullanicilar.ts'

/**
 * In seconds, like every lifetime given to `Jetonlar.yaz`; `tekrarPenceresi` is in milliseconds,
 * as it is compared with `Date.now()`.
 */
const gun = 24 * 60 * 60
const calismaGunu = 10 * 60 * 60

/** How long the same renewal token gets its first answer again: the answer may have been lost on the way. */
const tekrarPenceresi = 10_000

/** A product of the same makers in which the manager has a company too. */
const baskaUygulama = '9d0c7b1e-3f52-4a86-b9e4-7a15c8d2f603'

type Govde = Record<string, unknown>

/** The central authentication server: who the users are, which companies they have, and their tokens. */
export class Merkez {
  readonly kullanicilar: Kullanici[] = ornekKullanicilar()
  readonly firmalar: Firma[] = ornekFirmalar()
  readonly #jetonlar: Jetonlar
  /**
   * Renewal tokens already used, by their `sira`, which is different for every token. `an` is the
   * time of the first answer and `cift` is that answer, kept to be given again.
   */
  #kullanilan = new Map<number, { istek: string; an: number; cift: Govde }>()

  constructor(jetonlar: Jetonlar) {
    this.#jetonlar = jetonlar
  }

  async yanitla(istek: Istek): Promise<Yanit> {
    // The checks go from path to method, client header and body, so an unknown path gives 404
    // whatever else is wrong with the request.
    const islem = this.#islemler[istek.yol]
    if (!islem) throw new Ret(404)
    if (istek.yontem !== 'POST') throw new Ret(405)
    if (istek.basliklar['x-istemci'] !== 'Mobil') throw new Ret(400, 'İstemci bilinmiyor.')
    const govde = jsonGovde(istek)
    // `typeof null` is also `'object'`, so null needs its own test before the operations take
    // fields from the body.
    if (typeof govde !== 'object' || govde === null) throw new Ret(400, 'İstek gövdesi okunamadı.')
    return basari(islem(govde as Govde, istek))
  }

  /**
   * Listing companies and signing out read the renewal token through `#yenileme` alone, so they do
   * not use it up. Changing company and renewing go through `#birKez`, which does.
   */
  readonly #islemler: Record<string, (govde: Govde, istek: Istek) => unknown> = {
    '/api/master/Auth/Login': (govde) => this.#giris(govde),
    '/api/master/Auth/LoginForTenant': (govde, istek) => this.#firmayaGir(govde, istek),
    '/api/master/Auth/TenantSecenekleri': (govde, istek) => this.#firmaListesi(this.#yenileme(govde, istek)),
    '/api/master/Auth/TenantDegistir': (govde, istek) => this.#firmaDegistir(govde, istek),
    '/api/master/Auth/Yenile': (govde, istek) => this.#yenile(govde, istek),
    '/api/master/Auth/Cikis': (govde, istek) => this.#cikis(this.#yenileme(govde, istek)),
  }

  #giris({ kullaniciAdi, sifre }: Govde) {
    const kullanici = this.kullanicilar.find((aday) => aday.kullaniciAdi === kullaniciAdi)
    if (!kullanici || sifre !== ornekSifre) throw new Ret(401, 'Kullanıcı adı veya şifre hatalı.')
    // A new family for each sign-in, so signing out on one device leaves the user's other sign-ins
    // alone.
    const kimlik = { sub: kullanici.id, aile: randomUUID() }
    const secenekler = this.#firmalari(kullanici).map((firma) => secenek(firma))
    // The manager with three companies gets four choices, this one first; a user without companies
    // gets only this one, which belongs to another product. The app has to pick out its own by
    // `uygulamaId`.
    if (kullanici.firmalar.length !== 1)
      secenekler.unshift({
        tenantId: randomUUID(),
        tenantAd: 'Başka Ürün A.Ş.',
        uygulamaId: baskaUygulama,
        yil: '2020',
      })
    // Neither token names a company yet. The renewal token can therefore be used to change to a
    // company, but a plain renewal with it ends in 400, as there is no company to renew for.
    return {
      token: this.#jetonlar.yaz({ tur: 'merkez', ...kimlik }, 15 * 60),
      yenilemeToken: kullanici.yenilemesiz ? null : this.#yenilemeYaz(kimlik),
      ...kisi(kullanici),
      roller: [],
      secenekler,
      sifreDegistirmeli: kullanici.sifreDegistirmeli === true,
    }
  }

  #firmayaGir({ tenantId, uygulamaId }: Govde, istek: Istek) {
    // The central token is not used up here, so a lost answer can be asked for again while the
    // token lasts, which is 15 minutes.
    const yuk = this.#jetonlar.oku(tasiyici(istek), 'merkez')
    if (!yuk) throw new Ret(401)
    if (String(uygulamaId).toLowerCase() !== uygulamaKimligi) throw new Ret(400, 'Uygulama bilinmiyor.')
    const kullanici = this.#kullanici(yuk)
    const firma = this.#izinliFirma(kullanici, tenantId)
    return {
      token: this.#urunJetonu(kullanici, firma, yuk.aile),
      yenilemeToken: kullanici.yenilemesiz ? null : this.#yenilemeYaz({ ...yuk, TenantId: firma.id }),
      ...kisi(kullanici),
      roller: kullanici.roller,
      secenekler: [],
      sifreDegistirmeli: false,
    }
  }

  #firmaListesi(yuk: JetonYuku) {
    const secenekler = this.#firmalari(this.#kullanici(yuk)).map((firma) => ({
      ...secenek(firma),
      projeKodu: firma.projeKodu,
    }))
    // `mevcutTenantId` is undefined while the renewal token comes from a sign-in in which no
    // company was chosen.
    return { mevcutTenantId: yuk.TenantId, secenekler }
  }

  #firmaDegistir(govde: Govde, istek: Istek) {
    return this.#birKez(govde, istek, (yuk) => {
      const kullanici = this.#kullanici(yuk)
      // The new company comes from the body here, whereas `#yenile` keeps the one in the token.
      return this.#yeniCift(kullanici, this.#izinliFirma(kullanici, govde.tenantId), yuk)
    })
  }

  #yenile(govde: Govde, istek: Istek) {
    return this.#birKez(govde, istek, (yuk) => {
      const kullanici = this.#kullanici(yuk)
      // The company is checked afresh at each renewal, so a right withdrawn or a contract code set
      // in the meantime takes effect now.
      const cift = this.#yeniCift(kullanici, this.#izinliFirma(kullanici, yuk.TenantId), yuk)
      return { ...cift, sifreDegistirmeli: kullanici.sifreDegistirmeli === true }
    })
  }

  #cikis({ aile }: JetonYuku): null {
    this.#jetonlar.aileyiKapat(aile)
    return null
  }

  #yeniCift(kullanici: Kullanici, firma: Firma, yuk: JetonYuku) {
    return {
      urunToken: this.#urunJetonu(kullanici, firma, yuk.aile),
      yenilemeToken: this.#yenilemeYaz({ ...yuk, TenantId: firma.id }),
      tenantId: firma.id,
      uygulamaId: uygulamaKimligi,
    }
  }

  /** A renewal token buys one new pair; asked again at once, it gets the same pair, later it is refused. */
  #birKez(govde: Govde, istek: Istek, isle: (yuk: JetonYuku) => Govde): Govde {
    const yuk = this.#yenileme(govde, istek)
    // Path and company together, so a token used for a renewal cannot fetch the stored pair by
    // asking for a change of company.
    const buIstek = `${istek.yol} ${govde.tenantId}`
    const onceki = this.#kullanilan.get(yuk.sira)
    if (onceki) {
      // The same request after 4 seconds gets the stored pair, after 12 seconds a 401. Repeats do
      // not move `an`, so they do not lengthen the window.
      if (onceki.istek !== buIstek || Date.now() - onceki.an > tekrarPenceresi) throw new Ret(401)
      return onceki.cift
    }
    // Runs before the token is noted as used: if `isle` throws, for instance over an unapproved
    // contract, the token can still be used for another request.
    const cift = isle(yuk)
    this.#kullanilan.set(yuk.sira, { istek: buIstek, an: Date.now(), cift })
    return cift
  }

  #yenileme(govde: Govde, istek: Istek): JetonYuku {
    if (istek.basliklar['x-norva-yenile'] !== '1') throw new Ret(400, 'Yenileme başlığı eksik.')
    // A missing token becomes the text `undefined`, which `oku` does not accept, so it ends in 401
    // as well.
    const yuk = this.#jetonlar.oku(String(govde.yenilemeToken), 'yenileme')
    if (!yuk) throw new Ret(401)
    return yuk
  }

  #yenilemeYaz({ sub, aile, TenantId }: { sub: string; aile: string; TenantId?: string }): string {
    // Every renewal starts a new 30 days. Only these fields are taken over, so the old `sira` and
    // `exp` do not slip in; an undefined `TenantId` drops out of the JSON.
    return this.#jetonlar.yaz({ tur: 'yenileme', sub, aile, TenantId }, 30 * gun)
  }

  #urunJetonu(kullanici: Kullanici, firma: Firma, aile: string): string {
    const yuk = { tur: 'urun', sub: kullanici.id, aile, TenantId: firma.id, AppId: uygulamaKimligi } as const
    // `??` falls back to ten hours only when the user has no `jetonSuresi`.
    return this.#jetonlar.yaz(yuk, kullanici.jetonSuresi ?? calismaGunu)
  }

  #kullanici(yuk: JetonYuku): Kullanici {
    const kullanici = this.kullanicilar.find((aday) => aday.id === yuk.sub)
    if (!kullanici) throw new Ret(401)
    return kullanici
  }

  #firmalari(kullanici: Kullanici): Firma[] {
    // Follows the order of `firmalar`, not the user's own list, and includes companies whose
    // contract is not approved; `#izinliFirma` refuses those on entry.
    return this.firmalar.filter((firma) => kullanici.firmalar.includes(firma.id))
  }

  #izinliFirma(kullanici: Kullanici, tenantId: unknown): Firma {
    // An unknown company gives 400, one that is not the user's 403, and an unapproved contract 403
    // with its code, such as 11001. Since membership is tested first, the code reaches only users
    // of that company.
    const firma = this.firmalar.find((aday) => aday.id === String(tenantId).toLowerCase())
    if (!firma) throw new Ret(400, 'Şirket bulunamadı.')
    if (!kullanici.firmalar.includes(firma.id)) throw new Ret(403)
    if (firma.sozlesmeKodu) throw new Ret(403, undefined, { kod: firma.sozlesmeKodu })
    return firma
  }
}

export function tasiyici(istek: Istek): string {
  // Without the header this gives an empty string, which `oku` rejects, so the caller needs no
  // separate test for it.
  return istek.basliklar.authorization?.replace(/^Bearer /, '') ?? ''
}

function kisi({ kullaniciAdi, adSoyad }: Kullanici) {
  return { kullaniciAdi, adSoyad }
}

function secenek(firma: Firma) {
  // Leaves out `projeKodu`, which `#firmaListesi` adds for its own answer.
  return { tenantId: firma.id, tenantAd: firma.ad, uygulamaId: uygulamaKimligi, yil: firma.yil }
}
