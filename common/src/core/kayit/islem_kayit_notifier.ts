import { Notifier } from '#common/platform/durum/notifier.ts'
import { oturumNesliProvider } from '../auth/oturum_nesli.ts'
import { oturumAnahtariProvider } from '../auth/oturum_notifier.ts'
import { type Hata, IsHatasi, TeknikHata } from '../errors/hata.ts'
import { hataMesaji } from '../errors/hataya.ts'
import { Basarili, Basarisiz, type Sonuc } from '../errors/sonuc.ts'
import { uuidV4 } from '../kimlik/uuid_v4.ts'
import { type AcikKayit, formTaslagiProvider } from '../taslak/form_taslagi_deposu.ts'
import { tazelikProvider } from '../veri/tazelik.ts'
import { veriSurumuProvider } from '../veri/veri_surumu.ts'
import { eylemHatasi } from './eylem_hatasi.ts'
import type { KayitDurumu } from './kayit_durumu.ts'
import { sonucuBelirsizMi } from './sonucu_belirsiz.ts'

const oturumBitti = new TeknikHata('Oturumunuz sona erdi.')
const isaretler = { tekrar: false, durumdan: false, cakisma: false, tekrarVar: true }

/**
 * Saves a form. `I` is the request, `R` the result.
 *
 * Each form derives its own and keeps it in an `autoDispose` provider. While a request is on its way or its
 * outcome is open, the state outlives the screen.
 */
export abstract class IslemKayitNotifier<I, R> extends Notifier<KayitDurumu<I, R>> {
  #birak: (() => void) | undefined

  /** Sends the request. Every attempt of a form carries the same key. */
  protected abstract gonder(istek: I, anahtar: string): Promise<Sonuc<R>>

  /** What keeps a new request from being sent: the user has looked at something that may no longer be so. */
  protected async engel(_istek: I): Promise<Hata | undefined> {
    return undefined
  }

  /** Finds out from the server whether the request took effect. Nothing when that cannot be told. */
  protected durumdanAnla(_istek: I): Promise<R | undefined> | undefined {
    return undefined
  }

  /** Whether the server's state proves, once a retry was refused, that no attempt has ever been stored. */
  protected async kaydedilmedi(_istek: I): Promise<boolean> {
    return false
  }

  /**
   * Whether the server refuses a repetition of this request because of its own first attempt: one that carries no
   * key. The network may repeat it unasked, so a refusal then says nothing before `durumdanAnla` has been asked.
   */
  protected kendineTakilir(_istek: I): boolean {
    return false
  }

  /** What to tell the user when the stored result is not what was sent. */
  protected tamamUyarisi(_istek: I, _sonuc: R): string | undefined {
    return undefined
  }

  /** Whether the server knows a repeat of this request by its key. If not, none is offered. */
  protected tekrarEdilebilir(_istek: I): boolean {
    return true
  }

  /** What to tell the user when the outcome is open. */
  protected belirsizMesaji(istek: I, hata: Hata): string {
    const oneri = this.tekrarEdilebilir(istek)
      ? 'Kaydedilmiş olabilir. Tekrar Dene aynı işlemi gönderir, ikinci kez kaydedilmez.'
      : 'Kaydedilmiş olabilir. Tekrar göndermeyin; listeden kontrol edin.'
    return `${hata.yedek} ${oneri}`
  }

  override build(): KayitDurumu<I, R> {
    this.ref.watch(oturumAnahtariProvider)
    this.ref.watch(oturumNesliProvider)
    this.#birak = undefined
    return { anahtar: uuidV4(), asama: 'duzenleniyor', ...isaretler }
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
    if (this.state.asama === 'belirsiz') this.ref.read(veriSurumuProvider.notifier).artir()
    this.#birak?.()
    this.#birak = undefined
  }

  /** Takes back a save whose outcome was open when its session ended. */
  async geriYukle({ anahtar, istek }: AcikKayit): Promise<void> {
    const { ref } = this
    this.#birak ??= ref.keepAlive()
    this.state = { ...this.state, anahtar }
    this.#belirsiz(istek as I, new TeknikHata('Oturumunuz kayıt sürerken sona erdi.'))
    const bulunan = await this.#durumdan(istek as I)
    const bekliyor = ref.mounted && this.state.asama === 'belirsiz'
    if (bekliyor && bulunan !== undefined) this.#tamam(istek as I, bulunan, true)
  }

  hatayiKaldir(): void {
    const { asama, hata } = this.state
    if (asama === 'duzenleniyor' && hata !== undefined) this.#yayinla({ asama })
  }

  async #gonder(istek: I, tekrar: boolean): Promise<void> {
    const { ref } = this
    this.#birak ??= ref.keepAlive()
    this.#yayinla({ asama: 'gonderiliyor', istek, tekrar })
    const { anahtar } = this.state
    const engel = tekrar ? undefined : await this.#engel(istek)
    const sonuc = engel ? new Basarisiz(engel) : await this.#sonuc(istek, anahtar)
    const saklanmadi = engel !== undefined || (sonuc instanceof Basarisiz && !sonucuBelirsizMi(sonuc.hata))
    // After a retry even a refusal proves nothing about the first attempt.
    const reddedildi = saklanmadi && !tekrar
    if (!ref.mounted) {
      // The session ended over this request: the rescued form need not ask what became of it.
      if (reddedildi) ref.read(formTaslagiProvider).reddedildi(anahtar)
      return
    }
    if (sonuc instanceof Basarili) {
      this.#tamam(istek, sonuc.deger, false)
      return
    }

    const { hata } = sonuc
    const belli = engel !== undefined || (reddedildi && !this.kendineTakilir(istek))
    const bulunan = belli ? undefined : await this.#durumdan(istek)
    if (!ref.mounted) return
    if (bulunan !== undefined) {
      this.#tamam(istek, bulunan, true)
      return
    }
    const yokBelli = tekrar && saklanmadi && (await this.kaydedilmedi(istek).catch(() => false))
    if (!ref.mounted) return
    if (reddedildi || yokBelli) {
      const cakisma = hata.statusCode === 409
      const mesaj = eylemHatasi(hata, engel !== undefined || hata.gonderilmedi)
      this.#yayinla({ asama: 'duzenleniyor', hata: mesaj, cakisma })
      // The server may know of something that the screens do not show yet. What is typed stays.
      if (cakisma || hata instanceof IsHatasi) ref.read(tazelikProvider.notifier).tazele()
      this.vazgec()
      return
    }
    this.#belirsiz(istek, hata)
  }

  #belirsiz(istek: I, hata: Hata): void {
    this.#yayinla({
      asama: 'belirsiz',
      istek,
      hata: this.belirsizMesaji(istek, hata),
      tekrarVar: this.tekrarEdilebilir(istek),
    })
  }

  async #engel(istek: I): Promise<Hata | undefined> {
    const { ref } = this
    const engel = await this.engel(istek)
    // The session that it was meant for may have ended meanwhile.
    return ref.mounted ? engel : oturumBitti
  }

  /** Whatever is thrown says nothing about what the server did, and must not leave the form locked. */
  async #sonuc(istek: I, anahtar: string): Promise<Sonuc<R>> {
    try {
      return await this.gonder(istek, anahtar)
    } catch (hata) {
      return new Basarisiz(new TeknikHata(hataMesaji(hata)))
    }
  }

  async #durumdan(istek: I): Promise<R | undefined> {
    try {
      return await this.durumdanAnla(istek)
    } catch {
      return undefined
    }
  }

  #tamam(istek: I, sonuc: R, durumdan: boolean): void {
    const uyari = durumdan ? undefined : this.tamamUyarisi(istek, sonuc)
    this.#yayinla({ asama: 'tamam', istek, sonuc, uyari, durumdan })
    this.ref.read(veriSurumuProvider.notifier).artir()
    this.vazgec()
  }

  #yayinla(alanlar: Partial<KayitDurumu<I, R>> & Pick<KayitDurumu<I, R>, 'asama'>): void {
    this.state = { anahtar: this.state.anahtar, ...isaretler, ...alanlar }
  }
}
