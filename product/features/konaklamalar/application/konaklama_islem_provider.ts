import type { Hata } from '#common/core/errors/hata.ts'
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { goruleniDenetle, tutarlarDegisti } from '#common/core/kayit/gorulen.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import type { IstekTanimi } from '#common/core/kayit/istek_tanimi.ts'
import { gunBasi, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { secenekVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, notifierProvider, provider } from '#common/platform/durum/provider.ts'
import { KonaklamaIslemRepository } from '../data/konaklama_islem_repository.ts'
import type { GirisOnizleme } from '../model/konaklama_islem_modelleri.ts'
import type { CikisIstegi, GirisIstegi, IslemFormu, KonaklamaIstegi } from '../model/konaklama_istegi.ts'
import { konaklamayaBak } from './konaklama_sonu.ts'

export const konaklamaIslemRepositoryProvider = provider(
  (ref) => new KonaklamaIslemRepository(ref.watch(urunDioProvider)),
)

export const bosYataklarProvider = family((odaId: string) =>
  secenekVerisi((ref) => ref.watch(konaklamaIslemRepositoryProvider).bosYataklar(odaId)),
)

export const girisSecenekleriProvider = family((odaId: string | undefined) =>
  secenekVerisi((ref) => ref.watch(konaklamaIslemRepositoryProvider).girisSecenekleri(odaId)),
)

const onizlemeProvider = family((istek: GirisIstegi) =>
  secenekVerisi((ref) => {
    const vazgec = new AbortController()
    ref.onDispose(() => vazgec.abort())
    return ref.watch(konaklamaIslemRepositoryProvider).hesapla(istek, vazgec.signal)
  }),
)

/** What a check-in would cost, whatever its notes are. An answer that nobody waits for any more is given up. */
export const girisOnizlemeProvider = (istek: GirisIstegi) => onizlemeProvider({ ...istek, notlar: undefined })

const gun = (tarih: TarihSaat | undefined) => tarih && gunBasi(tarih)

/** What a guest is told of the rent: days and amounts. */
const soylenen = ({ donemler, toplam, sonrakiOdemeTarihi }: GirisOnizleme) => [
  toplam,
  gun(sonrakiOdemeTarihi),
  donemler.map(({ donemBaslangic, donemBitis, vadeTarihi, tutar }) => [
    ...[donemBaslangic, donemBitis, vadeTarihi].map(gun),
    tutar,
  ]),
]

class KonaklamaKayitNotifier extends IslemKayitNotifier<KonaklamaIstegi, string> {
  protected override gonder(istek: KonaklamaIstegi, anahtar: string): Promise<Sonuc<string>> {
    return this.ref.read(konaklamaIslemRepositoryProvider).kaydet(istek, anahtar)
  }

  /**
   * The server settles what is right by then. That has to be what the guest was told: what they will owe, what they
   * still owe, or what they get back.
   */
  protected override async engel(istek: KonaklamaIstegi): Promise<Hata | undefined> {
    const depo = this.ref.read(konaklamaIslemRepositoryProvider)
    if (istek.tur === 'giris' && istek.gorulen)
      return goruleniDenetle(istek.gorulen, depo.hesapla(istek), tutarlarDegisti, soylenen)
    if (istek.tur === 'cikis' && istek.gorulen) {
      const simdiki = depo.cikisOnizle(istek.konaklamaId, istek.cikisTarihi)
      return goruleniDenetle(istek.gorulen, simdiki, tutarlarDegisti)
    }
    return undefined
  }

  protected override istekTanimi(istek: KonaklamaIstegi): IstekTanimi<string> {
    if (istek.tur === 'giris') return { tur: 'yeni' }
    return istek.tur === 'cikis'
      ? { tur: 'degisiklik', surum: 'devamEdiyor', oku: () => this.#cikisaBak(istek) }
      : { tur: 'yeni', damgali: true }
  }

  /** A check-out sends no stamp: whether the stay goes on takes its place. */
  async #cikisaBak({ konaklamaId }: CikisIstegi) {
    const { konaklama, suruyor, iptal } = await konaklamayaBak(this.ref, konaklamaId)
    return { surum: konaklama.durum, sonuc: suruyor || iptal ? undefined : konaklamaId }
  }
}

/** The save of one form: a check-out that is open elsewhere has its own. */
export const konaklamaKayitProvider = family((_form: IslemFormu) =>
  notifierProvider(() => new KonaklamaKayitNotifier(), { autoDispose: true }),
)
