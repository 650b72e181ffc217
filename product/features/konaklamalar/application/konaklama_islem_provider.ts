import { type Hata, IsHatasi, TeknikHata } from '#common/core/errors/hata.ts'
import { Basarisiz, deger, type Sonuc } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import type { IstekTanimi } from '#common/core/kayit/istek_tanimi.ts'
import { formVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, notifierProvider, provider } from '#common/platform/durum/provider.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import { KonaklamaIslemRepository } from '../data/konaklama_islem_repository.ts'
import type { CikisIstegi, GirisIstegi, IslemFormu, KonaklamaIstegi } from '../model/konaklama_istegi.ts'
import { konaklamaRepositoryProvider } from './konaklama_provider.ts'

/** One for each session. */
export const konaklamaIslemRepositoryProvider = provider(
  (ref) => new KonaklamaIslemRepository(ref.watch(urunDioProvider)),
)

export const bosYataklarProvider = family((odaId: string) =>
  formVerisi((ref) => ref.watch(konaklamaIslemRepositoryProvider).bosYataklar(odaId)),
)

export const girisSecenekleriProvider = family((odaId: string | undefined) =>
  formVerisi((ref) => ref.watch(konaklamaIslemRepositoryProvider).girisSecenekleri(odaId)),
)

const onizlemeProvider = family((istek: GirisIstegi) =>
  formVerisi((ref) => {
    const vazgec = new AbortController()
    ref.onDispose(() => vazgec.abort())
    return ref.watch(konaklamaIslemRepositoryProvider).hesapla(istek, vazgec.signal)
  }),
)

/** What a check-in would cost, whatever its notes are. An answer that nobody waits for any more is given up. */
export const girisOnizlemeProvider = (istek: GirisIstegi) => onizlemeProvider({ ...istek, notlar: undefined })

class KonaklamaKayitNotifier extends IslemKayitNotifier<KonaklamaIstegi, string> {
  protected override gonder(istek: KonaklamaIstegi, anahtar: string): Promise<Sonuc<string>> {
    return this.ref.read(konaklamaIslemRepositoryProvider).kaydet(istek, anahtar)
  }

  /**
   * The server settles what is right by then. That has to be what the user saw: it is what they hand over, or what
   * the guest still owes.
   */
  protected override async engel(istek: KonaklamaIstegi): Promise<Hata | undefined> {
    if (istek.tur !== 'cikis' || !istek.gorulen) return undefined
    const { konaklamaId, cikisTarihi, gorulen } = istek
    const simdiki = await this.ref
      .read(konaklamaIslemRepositoryProvider)
      .cikisOnizle(konaklamaId, cikisTarihi)
    if (simdiki instanceof Basarisiz) return simdiki.hata
    if (valueKey(simdiki.deger) === valueKey(gorulen)) return undefined
    return new IsHatasi('Tutarlar bu arada değişti. Yeni tutarları kontrol edip tekrar deneyin.', 409)
  }

  protected override istekTanimi(istek: KonaklamaIstegi): IstekTanimi<string> {
    return istek.tur === 'cikis'
      ? { tur: 'degisiklik', surum: 'devamEdiyor', oku: () => this.#cikisaBak(istek) }
      : { tur: 'yeni' }
  }

  /** A check-out sends no stamp: whether the stay goes on takes its place. One that was cancelled has not ended. */
  async #cikisaBak({ konaklamaId }: CikisIstegi) {
    const depo = this.ref.read(konaklamaRepositoryProvider)
    const { durum, cariHesapId } = deger(await depo.detay(konaklamaId))
    if (durum === 'devamEdiyor') return { surum: durum, sonuc: undefined }
    const iptal = await depo.iptalMi(konaklamaId, cariHesapId)
    if (durum === undefined || iptal === undefined) throw new TeknikHata('Konaklama okunamadı.')
    return { surum: durum, sonuc: iptal ? undefined : konaklamaId }
  }
}

/** The save of one form: a check-out that is open elsewhere has its own. */
export const konaklamaKayitProvider = family((_form: IslemFormu) =>
  notifierProvider(() => new KonaklamaKayitNotifier(), { autoDispose: true }),
)
