import { Basarili, type Sonuc } from '#common/core/errors/sonuc.ts'
import { eylemHatasi } from '#common/core/kayit/eylem_hatasi.ts'
import { sonucuBelirsizMi } from '#common/core/kayit/sonucu_belirsiz.ts'
import { uuidV4 } from '#common/core/kimlik/uuid_v4.ts'
import { sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, provider, type Ref } from '#common/platform/durum/provider.ts'
import { hatirlaticiRepositoryProvider } from '../../hatirlaticilar/application/hatirlatici_provider.ts'
import { zamanSirasi } from '../../ortak/zaman_sirasi.ts'
import { musteriHatirlaticiKaynagiProvider } from '../data/musteri_hatirlatici_kaynagi.ts'
import {
  ayniGiris,
  type MusteriBildirimGirisi,
  type MusteriHatirlatici,
} from '../model/musteri_hatirlatici_modelleri.ts'

/** The reminders of an account: the open ones first, then by date, those without one last. */
export const musteriHatirlaticilariProvider = family((cariHesapId: string) =>
  sunucuVerisi(async (ref) => {
    const sonuc = await ref.watch(musteriHatirlaticiKaynagiProvider).liste(cariHesapId)
    return sonuc instanceof Basarili ? new Basarili(sonuc.deger.toSorted(sirala)) : sonuc
  }),
)

function sirala(a: MusteriHatirlatici, b: MusteriHatirlatici): number {
  return Number(a.tamamlandi) - Number(b.tamamlandi) || zamanSirasi(a.tarih, b.tarih)
}

const bilinmiyor =
  'Bağlantı koptu; bildirimin kaydedilip kaydedilmediği bilinmiyor. Tekrar denemek güvenlidir: aynı bildirim ikinci kez açılmaz.'

interface Gonderi {
  readonly girisi: MusteriBildirimGirisi
  readonly islemAnahtari: string
}

/** What can be done with a customer's reminders. Each operation gives the message to show when it failed. */
export class MusteriHatirlaticiIslemleri {
  /** The last input that is not known to be saved. Sent again, it must count as the same one. */
  #acik: Gonderi | undefined

  constructor(private readonly ref: Pick<Ref, 'read' | 'invalidate'>) {}

  async olustur(girisi: MusteriBildirimGirisi): Promise<string | undefined> {
    const gonderi =
      this.#acik && ayniGiris(this.#acik.girisi, girisi) ? this.#acik : { girisi, islemAnahtari: uuidV4() }
    this.#acik = gonderi
    const sonuc = await this.#kaynak.olustur(girisi, gonderi.islemAnahtari)
    if (sonuc instanceof Basarili) {
      // Another input may be on its way by now.
      if (this.#acik === gonderi) this.#acik = undefined
      this.#tazele(girisi.cariHesapId)
      return undefined
    }
    if (!sonucuBelirsizMi(sonuc.hata)) return eylemHatasi(sonuc.hata)
    this.#tazele(girisi.cariHesapId)
    return bilinmiyor
  }

  /** Completes the reminder, or opens it again. */
  async tamamla(
    cariHesapId: string,
    { id, tamamlandi, tarih }: MusteriHatirlatici,
  ): Promise<string | undefined> {
    return this.#bitir(cariHesapId, await this.#depo.tamamla(id, !tamamlandi, tarih))
  }

  async portalGorunurluk(
    cariHesapId: string,
    hatirlatici: MusteriHatirlatici,
    goster: boolean,
  ): Promise<string | undefined> {
    return this.#bitir(cariHesapId, await this.#kaynak.portalGorunurluk(hatirlatici, goster))
  }

  async sil(cariHesapId: string, { id, damga }: MusteriHatirlatici): Promise<string | undefined> {
    if (damga === undefined) return 'Sayfayı yenileyip tekrar deneyin.'
    return this.#bitir(cariHesapId, await this.#depo.sil(id, damga))
  }

  get #kaynak() {
    return this.ref.read(musteriHatirlaticiKaynagiProvider)
  }

  get #depo() {
    return this.ref.read(hatirlaticiRepositoryProvider)
  }

  #bitir(cariHesapId: string, sonuc: Sonuc<void>): string | undefined {
    this.#tazele(cariHesapId)
    return sonuc instanceof Basarili ? undefined : eylemHatasi(sonuc.hata)
  }

  #tazele(cariHesapId: string): void {
    this.ref.invalidate(musteriHatirlaticilariProvider(cariHesapId))
  }
}

export const musteriHatirlaticiIslemleriProvider = provider((ref) => new MusteriHatirlaticiIslemleri(ref))
