import { Notifier } from '#common/platform/durum/notifier.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import { oturumNesliProvider } from '../auth/oturum_nesli.ts'
import { oturumAnahtariProvider } from '../auth/oturum_notifier.ts'
import { Hata, IsHatasi, TeknikHata } from '../errors/hata.ts'
import { hataMesaji } from '../errors/hataya.ts'
import { Basarili, Basarisiz, type Sonuc } from '../errors/sonuc.ts'
import { uuidV4 } from '../kimlik/uuid_v4.ts'
import { type FormKaydi, formTaslagiProvider } from '../taslak/form_taslagi_deposu.ts'
import { tazele } from '../veri/tazelik.ts'
import { acikBirakilanlarProvider, veriSurumuProvider } from '../veri/veri_surumu.ts'
import { belirsizlik, eylemHatasi, sunucununSozu } from './eylem_hatasi.ts'
import { GorulenDegisti } from './gorulen.ts'
import { ikiKezBak, ikinciBakisProvider } from './iki_kez_bak.ts'
import type { IstekTanimi, KayitDegisikligi } from './istek_tanimi.ts'
import type { KayitDurumu } from './kayit_durumu.ts'
import { icerigiReddedildiMi, sonucuBelirsizMi, sunucudaYok } from './sonucu_belirsiz.ts'

const oturumBitti = new TeknikHata('Oturumunuz sona erdi.')
const baskasiDegistirdi = new TeknikHata('Kayıt değişmiş.', 409)
const farkliOlabilir = 'Kaydedilen bilgiler son yazdıklarınızdan farklı olabilir; kaydı açıp kontrol edin.'
const isaretler = { durumdan: false, cakisma: false, tekrarVar: true }

/** What became of a request that failed. Nothing where that cannot be told. */
type Akibet<R> =
  | { readonly oldu: true; readonly sonuc: R }
  /** `baska`: somebody else has changed the record. */
  | { readonly oldu: false; readonly baska?: boolean }
  | undefined

/**
 * Saves a form. `I` is the request, `R` the result.
 *
 * Each form derives its own and keeps it in an `autoDispose` provider. It says what its requests are; what a failure
 * means is concluded here. While a request is on its way or its outcome is open, the state outlives the screen.
 */
export abstract class IslemKayitNotifier<I, R> extends Notifier<KayitDurumu<I, R>> {
  #birak: (() => void) | undefined

  /** Sends the request. Every attempt of a form carries the same key. */
  protected abstract gonder(istek: I, anahtar: string): Promise<Sonuc<R>>

  /** What is known of a request besides its answer. */
  protected abstract istekTanimi(istek: I): IstekTanimi<R>

  /** The request as it is sent at this moment. */
  protected simdiki(istek: I): I {
    return istek
  }

  /**
   * What keeps a request from being sent: the user has looked at something that may no longer be so. Of one that is
   * sent again (`tekrar`) only what its own first attempt cannot have changed.
   */
  protected async engel(_istek: I, _tekrar: boolean): Promise<Hata | undefined> {
    return undefined
  }

  /** Something to tell the user of what was stored. */
  protected tamamUyarisi(_istek: I, _sonuc: R): string | undefined {
    return undefined
  }

  /** What to tell the user when the outcome is open. */
  protected belirsizMesaji(_istek: I, hata: Hata): string {
    // To the same request the server will hardly say anything else.
    if (hata.statusCode === 409)
      return `${belirsizlik(hata)} Kaydedilmiş olabilir; formdan çıkıp kontrol edin.`
    // Where the server breaks down without a word, its save is called what nobody knows: failed.
    const neden = [200, 500].includes(hata.statusCode ?? 0) ? belirsizlik(hata) : hata.yedek
    return `${neden} Kaydedilmiş olabilir. Tekrar Dene aynı işlemi gönderir, ikinci kez kaydedilmez.`
  }

  override build(): KayitDurumu<I, R> {
    this.ref.watch(oturumAnahtariProvider)
    this.ref.watch(oturumNesliProvider)
    this.#birak = undefined
    return { anahtar: uuidV4(), acikKalanlar: new Set(), acik: false, asama: 'duzenleniyor', ...isaretler }
  }

  async ilkGonder(istek: I): Promise<void> {
    if (this.state.asama === 'duzenleniyor') await this.#gonder(istek, false)
  }

  async tekrarDene(): Promise<void> {
    const { asama, istek, tekrarVar } = this.state
    if (asama === 'belirsiz' && istek !== undefined && tekrarVar) await this.#gonder(istek, true)
  }

  /** The user leaves the form although its outcome is open. */
  vazgec(): void {
    // Now only the lists can tell whether it was saved, so they have to be those of this moment.
    for (const sayac of [acikBirakilanlarProvider, veriSurumuProvider]) this.ref.read(sayac.notifier).artir()
    this.#bitti()
  }

  /** Goes on where the end of a session has interrupted the form. */
  async geriYukle(kayit: FormKaydi): Promise<void> {
    const { ref } = this
    const { istek, sonuc } = kayit
    this.state = { ...this.state, ...(kayit as KayitDurumu<I, R>) }
    if (istek === undefined || sonuc !== undefined) return
    this.#birak ??= ref.keepAlive()
    const hata = new TeknikHata('Oturumunuz kayıt sürerken sona erdi.')
    this.#belirsiz(istek as I, hata)
    const akibet = await this.#akibet(istek as I, hata, true)
    // Meanwhile the user may have tried again.
    if (akibet && ref.mounted && this.state.asama === 'belirsiz') this.#bitir(istek as I, hata, akibet)
  }

  hatayiKaldir(): void {
    const { asama, hata } = this.state
    if (asama === 'duzenleniyor' && hata !== undefined) this.#yayinla({ asama })
  }

  async #gonder(hazirlanan: I, tekrar: boolean): Promise<void> {
    const { ref } = this
    const istek = this.simdiki(hazirlanan)
    // Whatever has changed with the clock, it is the same request.
    if (this.#acikKalanlar.delete(valueKey(hazirlanan))) this.#acikKalanlar.add(valueKey(istek))
    this.#birak ??= ref.keepAlive()
    this.#yayinla({ asama: 'gonderiliyor', istek })
    const { anahtar } = this.state
    const engel = await this.#engel(istek, tekrar)
    const sonuc = engel ? new Basarisiz(engel) : await this.#sonuc(istek, anahtar)
    if (!ref.mounted) {
      // The session ended over this request: the rescued form need not ask what became of it.
      const reddedildi = sonuc instanceof Basarisiz && (engel || !sonucuBelirsizMi(sonuc.hata))
      if (reddedildi && !tekrar) ref.read(formTaslagiProvider).reddedildi(anahtar)
      return
    }
    if (sonuc instanceof Basarili) {
      // What was sent before under the same key, and had something else in it, may be what is stored.
      const durumdan = this.#acikKalanlar.difference(new Set([valueKey(istek)])).size > 0
      const farkli = durumdan && this.istekTanimi(istek).tur === 'yeni' ? farkliOlabilir : undefined
      this.#tamam({
        istek,
        sonuc: sonuc.deger,
        uyari: this.tamamUyarisi(istek, sonuc.deger) ?? farkli,
        durumdan,
      })
      return
    }
    const { hata } = sonuc
    // What has changed since may be the work of an earlier attempt.
    const kendisiOlabilir = this.#acikKalanlar.size > 0 && engel instanceof GorulenDegisti
    if (engel && !kendisiOlabilir) {
      this.#ac(eylemHatasi(hata, true), hata)
      return
    }
    const akibet = await this.#akibet(istek, hata, tekrar)
    if (!ref.mounted) return
    if (akibet) this.#bitir(istek, hata, akibet)
    else this.#belirsiz(istek, hata)
  }

  async #akibet(istek: I, hata: Hata, tekrar: boolean): Promise<Akibet<R>> {
    const reddedildi = !sonucuBelirsizMi(hata)
    if (hata.gonderilmedi && !tekrar) return { oldu: false }
    const tanim = this.istekTanimi(istek)
    const acik = this.#acikKalanlar.size > 0
    if (tanim.tur === 'degisiklik') {
      const bak = () => degisikligeBak(tanim)
      const sure = this.ref.read(ikinciBakisProvider)
      const gorulen = await ikiKezBak(sure, bak, (akibet) => !reddedildi && akibet?.oldu === false)
      return gorulen ?? (reddedildi && !acik ? { oldu: false } : undefined)
    }
    // Not every refusal says something of an earlier attempt.
    const kesin = !acik || (tanim.tur === 'yeni' && icerigiReddedildiMi(hata))
    return reddedildi && kesin && !this.#kendisiyleCakisirMi(tanim, hata) ? { oldu: false } : undefined
  }

  /** The server may refuse a key because it knows it: from an earlier attempt, or because the network sent it twice. */
  #kendisiyleCakisirMi(tanim: IstekTanimi<R>, hata: Hata): boolean {
    if (hata.statusCode !== 409 || hata instanceof GorulenDegisti) return false
    const anahtarYuzunden = !sunucununSozu(hata) && tanim.tur === 'yeni' && !tanim.damgali
    return anahtarYuzunden || this.#acikKalanlar.size > 0
  }

  #bitir(istek: I, hata: Hata, akibet: NonNullable<Akibet<R>>): void {
    if (akibet.oldu) {
      this.#tamam({ istek, sonuc: akibet.sonuc, durumdan: true })
      return
    }
    if (!sonucuBelirsizMi(hata)) this.#ac(eylemHatasi(hata), hata, akibet.baska)
    else if (akibet.baska) this.#ac(eylemHatasi(baskasiDegistirdi), baskasiDegistirdi)
    else {
      // It may still arrive: then the server refuses what is sent after it.
      this.#acikKalanlar.add(valueKey(istek))
      const neden = sunucununSozu(hata)
      this.#ac(`${neden ? `${neden} ` : ''}Değişiklik yapılmamış görünüyor; tekrar deneyin.`, hata)
    }
  }

  /** Opens the form for input again. What is typed stays. */
  #ac(mesaj: string, hata: Hata, baska = false): void {
    const cakisma = baska || hata.statusCode === 409
    const { istek, acik } = this.state
    // A record that was read has shown what became of it. A refusal does not.
    const acikKalir = acik && this.istekTanimi(istek as I).tur === 'yeni'
    this.#yayinla({ asama: 'duzenleniyor', hata: mesaj, cakisma, acik: acikKalir })
    // The server may know of something that the screens do not show yet.
    if (cakisma || hata instanceof IsHatasi) tazele(this.ref)
    this.#bitti()
  }

  #belirsiz(istek: I, hata: Hata): void {
    this.#acikKalanlar.add(valueKey(istek))
    const tanim = this.istekTanimi(istek)
    this.#yayinla({
      asama: 'belirsiz',
      acik: true,
      acikIstek: istek,
      istek,
      hata: this.belirsizMesaji(istek, hata),
      tekrarVar: !(tanim.tur === 'yeni' && tanim.tekrarsiz),
    })
  }

  async #engel(istek: I, tekrar: boolean): Promise<Hata | undefined> {
    const { ref } = this
    const engel = await this.engel(istek, tekrar)
    // The session that it was meant for may have ended meanwhile.
    if (!ref.mounted) return oturumBitti
    if (!engel || engel instanceof GorulenDegisti) return engel
    // What stands in the way may be an earlier attempt that was stored after all: the server knows, and does it once.
    const kendisiOlabilir = tekrar || (this.#acikKalanlar.size > 0 && icerigiReddedildiMi(engel))
    return kendisiOlabilir ? undefined : engel
  }

  /** Whatever is thrown says nothing about what the server did, and must not leave the form locked. */
  async #sonuc(istek: I, anahtar: string): Promise<Sonuc<R>> {
    try {
      return await this.gonder(istek, anahtar)
    } catch (hata) {
      return new Basarisiz(new TeknikHata(hataMesaji(hata)))
    }
  }

  #tamam(alanlar: Pick<KayitDurumu<I, R>, 'istek' | 'sonuc' | 'uyari' | 'durumdan'>): void {
    this.#yayinla({ asama: 'tamam', acik: false, ...alanlar })
    this.ref.read(veriSurumuProvider.notifier).artir()
    this.#bitti()
  }

  /** From now on the state ends with the screen. */
  #bitti(): void {
    this.#birak?.()
    this.#birak = undefined
  }

  #yayinla(alanlar: Partial<KayitDurumu<I, R>> & Pick<KayitDurumu<I, R>, 'asama'>): void {
    const { anahtar, acikKalanlar, acik, acikIstek } = this.state
    this.state = { anahtar, acikKalanlar, acik, acikIstek, ...isaretler, ...alanlar }
  }

  get #acikKalanlar(): Set<string> {
    return this.state.acikKalanlar
  }
}

/** What a record that was to be changed says of it. */
async function degisikligeBak<R>({ surum, oku }: KayitDegisikligi<R>): Promise<Akibet<R>> {
  try {
    const simdiki = await oku()
    if (simdiki.surum === surum) return { oldu: false }
    const { sonuc } = simdiki
    return sonuc === undefined ? { oldu: false, baska: true } : { oldu: true, sonuc }
  } catch (hata) {
    return hata instanceof Hata && sunucudaYok(hata) ? { oldu: false, baska: true } : undefined
  }
}
