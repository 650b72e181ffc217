import { oturumAnahtariProvider } from '#common/core/auth/oturum_notifier.ts'
import { degistir, okunanda, silinmisOlabilir } from '#common/core/kayit/degisiklik.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider, provider } from '#common/platform/durum/provider.ts'
import type { SecilenDosya } from '#common/widgets/dosya/dosya_secici.ts'
import type { DuzenlenenKayit, Ek } from '../model/hatirlatici_modelleri.ts'
import { hatirlaticiRepositoryProvider } from './hatirlatici_provider.ts'

/**
 * Files that did not reach their record before its form was left, by the record's id. The form offers them again:
 * a photo taken a minute ago may be nowhere else. They wait until somebody else signs in.
 */
export const yuklenemeyenEklerProvider = provider((ref) => {
  const kalanlar = new Map<string, readonly SecilenDosya[]>()
  let sahip = ref.read(oturumAnahtariProvider)
  ref.listen(oturumAnahtariProvider, (giren) => {
    if (giren === undefined || giren === sahip) return
    sahip = giren
    kalanlar.clear()
  })
  return kalanlar
})

/** Files that were sent before and seemed not to arrive, with the ids of the stored ones that are others. */
const gonderilenler = new WeakMap<SecilenDosya, string[]>()

/** The stored record that files belong to. */
type Sahip = Pick<DuzenlenenKayit, 'tur' | 'id'>

interface YuklemeSonucu {
  readonly yuklenenler: readonly Ek[]
  readonly kalanlar: readonly SecilenDosya[]
  /** Why the first of those that remain did not arrive. */
  readonly hata: string | undefined
}

/** Uploads and deletes attachments. The state counts what is going on; meanwhile the form cannot be left. */
class EkKaydiNotifier extends Notifier<number> {
  override build(): number {
    return 0
  }

  /** Uploads one after the other to a record that has the files `mevcut`. */
  yukle(kayit: Sahip, dosyalar: readonly SecilenDosya[], mevcut: readonly Ek[] = []): Promise<YuklemeSonucu> {
    const { ref } = this
    return this.#sayarak(async () => {
      const yuklenenler: Ek[] = []
      const kalanlar: SecilenDosya[] = []
      let hata: string | undefined
      for (const dosya of dosyalar) {
        // The form was taken away, perhaps together with its session: the rest belongs to nobody else's.
        const sonuc = ref.mounted ? await this.#yukle(kayit, dosya, [...mevcut, ...yuklenenler]) : ''
        if (typeof sonuc === 'object') {
          yuklenenler.push(sonuc)
          // It is none of the others, which may have the same name and size.
          for (const diger of dosyalar) gonderilenler.get(diger)?.push(sonuc.id)
          continue
        }
        kalanlar.push(dosya)
        hata ??= sonuc
      }
      return { yuklenenler, kalanlar, hata }
    })
  }

  /** Gives the message to show when the file is still there. */
  async sil({ tur, id }: Sahip, ekId: string): Promise<string | undefined> {
    const depo = this.ref.read(hatirlaticiRepositoryProvider)
    const sonuc = await this.#sayarak(() =>
      degistir(this.ref, {
        gonder: () => depo.ekSil(ekId),
        olduMu: () => okunanda(depo.kayitDetayi(tur, id), ({ ekler }) => !ekler.some((ek) => ek.id === ekId)),
        belirsizMesaji: silinmisOlabilir,
      }),
    )
    return sonuc.durum === 'tamam' ? undefined : sonuc.hata
  }

  /** The stored file, or why there is none. */
  async #yukle({ tur, id }: Sahip, dosya: SecilenDosya, mevcut: readonly Ek[]): Promise<Ek | string> {
    const depo = this.ref.read(hatirlaticiRepositoryProvider)
    const oncekiler = gonderilenler.get(dosya) ?? mevcut.map((ek) => ek.id)
    let bulunan: Ek | undefined
    const vardiMi = () =>
      okunanda(depo.kayitDetayi(tur, id), ({ ekler }) => {
        const yeniler = ekler.filter((ek) => !oncekiler.includes(ek.id))
        bulunan = yeniler.find(({ dosyaAdi, boyut }) => dosyaAdi === dosya.ad && boyut === dosya.icerik.size)
        return bulunan !== undefined
      })
    if (gonderilenler.has(dosya) && (await vardiMi()) && bulunan) return bulunan
    gonderilenler.set(dosya, oncekiler)
    const sonuc = await degistir(this.ref, { gonder: () => depo.ekYukle(tur, id, dosya), olduMu: vardiMi })
    return sonuc.durum === 'tamam' ? (sonuc.deger ?? bulunan!) : sonuc.hata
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
