/*
 * Keeps reminders in memory for tests and plays two parts with one list: the source of an
 * account's reminders and the repository of the shared reminder operations. Because `overrides`
 * puts the same object behind both providers, a completion made through the repository shows up in
 * the next `liste`. Changes pass through `#degis`, which turns them away while `hata` is set;
 * reads do not look at `hata`.
 */
import { oturumAnahtariProvider } from '#common/core/auth/oturum_notifier.ts'
import { type Hata, IsHatasi } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import type { Override } from '#common/platform/durum/provider.ts'
import { type EkranYapilandirmasi, ekranYapilandirmasiProvider } from '../../ekran_yapilandirmasi.ts'
import { hatirlaticiRepositoryProvider } from '../../hatirlaticilar/application/hatirlatici_provider.ts'
import type { HatirlaticiRepository } from '../../hatirlaticilar/data/hatirlatici_repository.ts'
import { tekrarsiz } from '../../hatirlaticilar/model/hatirlatici_tekrari.ts'
import {
  type MusteriHatirlaticiKaynagi,
  musteriHatirlaticiKaynagiProvider,
} from '../data/musteri_hatirlatici_kaynagi.ts'
import type { MusteriBildirimGirisi, MusteriHatirlatici } from '../model/musteri_hatirlatici_modelleri.ts'

/** The reminders of one account, kept in memory. */
export class DenemeKaynagi implements MusteriHatirlaticiKaynagi {
  hatirlaticilar: MusteriHatirlatici[]
  /** What was sent to be created, with its key. */
  readonly gonderilenler: [MusteriBildirimGirisi, string][] = []
  /** Lets every change fail until it is taken away. */
  hata: Hata | undefined
  /**
   * Counts the calls of `liste`, so a test can tell whether the list was loaded again; `detay`
   * leaves it alone.
   */
  okuma = 0

  constructor(hatirlaticilar: MusteriHatirlatici[] = []) {
    this.hatirlaticilar = hatirlaticilar
  }

  async liste(): Promise<Sonuc<MusteriHatirlatici[]>> {
    this.okuma += 1
    return new Basarili(this.hatirlaticilar)
  }

  async olustur(girisi: MusteriBildirimGirisi, islemAnahtari: string): Promise<Sonuc<string>> {
    // Noted before the outcome is known, so a refused attempt is kept too and uses up a number: if
    // the first call fails, the second creates `yeni2`.
    this.gonderilenler.push([girisi, islemAnahtari])
    const id = `yeni${this.gonderilenler.length}`
    const sonuc = this.#degis(() => this.hatirlaticilar.push({ ...girisi, id, tamamlandi: false }))
    return sonuc instanceof Basarisiz ? sonuc : new Basarili(id)
  }

  async portalGorunurluk({ id }: MusteriHatirlatici, portaldaGoster: boolean): Promise<Sonuc<void>> {
    return this.#degis(() => this.#yaz(id, { portaldaGoster }))
  }

  async detay(id: string) {
    const kayit = this.hatirlaticilar.find((hatirlatici) => hatirlatici.id === id)
    // An unknown id fails with a 404 here, while a change to an unknown id succeeds and alters
    // nothing.
    if (!kayit) return new Basarisiz(new IsHatasi('Hatırlatıcı bulunamadı.', 404))
    return new Basarili({ ...kayit, girdi: { baslik: kayit.baslik ?? '', tekrar: tekrarsiz } })
  }

  kayitDetayi(_tur: string, id: string) {
    return this.detay(id)
  }

  /**
   * The stamp is not compared, so an outdated one is accepted. The state is set to what was passed
   * rather than flipped.
   */
  async tamamla(id: string, _damga: string, tamamlandi: boolean): Promise<Sonuc<void>> {
    return this.#degis(() => this.#yaz(id, { tamamlandi }))
  }

  async sil(id: string): Promise<Sonuc<void>> {
    return this.#degis(() => {
      // Puts a new array in place, so one that `liste` gave out earlier keeps the deleted entry;
      // `olustur`, by contrast, appends to the existing array.
      this.hatirlaticilar = this.hatirlaticilar.filter((hatirlatici) => hatirlatici.id !== id)
    })
  }

  /**
   * The cast switches off the compiler's check: a repository method that the tested code calls has
   * to exist on this class, or the call fails at run time. The form route spells out its
   * arguments, as in `/form/yeni1/true`, so a test can read them from the location.
   */
  get overrides(): Override[] {
    return [
      oturumAnahtariProvider.overrideWithValue('ayse'),
      musteriHatirlaticiKaynagiProvider.overrideWithValue(this),
      hatirlaticiRepositoryProvider.overrideWithValue(this as unknown as HatirlaticiRepository),
      ekranYapilandirmasiProvider.overrideWithValue({
        rotalar: { hatirlaticiFormu: ({ id, musteriyeGorunur }) => `/form/${id}/${musteriyeGorunur}` },
      } as EkranYapilandirmasi),
    ]
  }

  /**
   * With `hata` set, `islem` does not run at all, so a failed change leaves the list as it was.
   * What `islem` returns is dropped.
   */
  #degis(islem: () => unknown): Sonuc<void> {
    if (this.hata) return new Basarisiz(this.hata)
    islem()
    return new Basarili(undefined)
  }

  /**
   * Replaces the matching reminder with a copy, so objects handed out earlier keep their old
   * values.
   */
  #yaz(id: string, alanlar: Partial<MusteriHatirlatici>): void {
    this.hatirlaticilar = this.hatirlaticilar.map((h) => (h.id === id ? { ...h, ...alanlar } : h))
  }
}
