import { oturumAnahtariProvider } from '#common/core/auth/oturum_notifier.ts'
import { Basarili, type Sonuc } from '#common/core/errors/sonuc.ts'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider, provider } from '#common/platform/durum/provider.ts'
import type { SecilenDosya } from '#common/widgets/dosya/dosya_secici.ts'
import type { Ek } from '../model/hatirlatici_modelleri.ts'
import type { HatirlaticiTuru } from '../model/hatirlatici_turu.ts'
import { hatirlaticiRepositoryProvider } from './hatirlatici_provider.ts'

/**
 * Files that did not reach their record, by its id. Its form offers them again: a photo taken a minute ago
 * may be nowhere else.
 */
export const yuklenemeyenEklerProvider = provider((ref) => {
  ref.watch(oturumAnahtariProvider)
  return new Map<string, readonly SecilenDosya[]>()
})

export interface YuklemeSonucu {
  readonly yuklenenler: readonly Ek[]
  readonly kalanlar: readonly SecilenDosya[]
  /** Why the first of those that remain did not arrive. */
  readonly hata: string | undefined
}

/** Uploads and deletes attachments. The state counts what is going on; meanwhile the form cannot be left. */
export class EkKaydiNotifier extends Notifier<number> {
  override build(): number {
    return 0
  }

  yukle(tur: HatirlaticiTuru, kayitId: string, dosya: SecilenDosya): Promise<Sonuc<Ek>> {
    return this.#degistir(() => this.ref.read(hatirlaticiRepositoryProvider).ekYukle(tur, kayitId, dosya))
  }

  sil(ekId: string): Promise<Sonuc<void>> {
    return this.#degistir(() => this.ref.read(hatirlaticiRepositoryProvider).ekSil(ekId))
  }

  /** Uploads one after the other. What fails stays with the record for another try. */
  hepsiniYukle(
    tur: HatirlaticiTuru,
    kayitId: string,
    dosyalar: readonly SecilenDosya[],
  ): Promise<YuklemeSonucu> {
    const { ref } = this
    return this.#sayarak(async () => {
      const bekleyenler = ref.read(yuklenemeyenEklerProvider)
      const yuklenenler: Ek[] = []
      const kalanlar: SecilenDosya[] = []
      let hata: string | undefined
      for (const dosya of dosyalar) {
        // The form was taken away, perhaps together with its session: the rest belongs to nobody else's.
        const sonuc = ref.mounted ? await this.yukle(tur, kayitId, dosya) : undefined
        if (sonuc instanceof Basarili) {
          yuklenenler.push(sonuc.deger)
          continue
        }
        kalanlar.push(dosya)
        hata ??= sonuc?.hata.yedek
      }
      bekleyenler.set(kayitId, kalanlar)
      return { yuklenenler, kalanlar, hata }
    })
  }

  async #degistir<T>(islem: () => Promise<Sonuc<T>>): Promise<Sonuc<T>> {
    const { ref } = this
    const sonuc = await this.#sayarak(islem)
    if (sonuc instanceof Basarili && ref.mounted) ref.read(veriSurumuProvider.notifier).artir()
    return sonuc
  }

  async #sayarak<T>(islem: () => Promise<T>): Promise<T> {
    const { ref } = this
    this.state += 1
    try {
      return await islem()
    } finally {
      if (ref.mounted) this.state -= 1
    }
  }
}

export const ekKaydiProvider = notifierProvider(() => new EkKaydiNotifier(), { autoDispose: true })
