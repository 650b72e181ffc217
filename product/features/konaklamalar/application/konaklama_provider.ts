import { deger } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { sayfaliProvider } from '#common/core/veri/sayfali_notifier.ts'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import { asyncProvider, family, provider } from '#common/platform/durum/provider.ts'
import { KonaklamaRepository } from '../data/konaklama_repository.ts'
import type { KonaklamaFiltresi } from '../model/konaklama_filtresi.ts'

/** One for each session. */
export const konaklamaRepositoryProvider = provider(
  (ref) => new KonaklamaRepository(ref.watch(urunDioProvider)),
)

export const aktifKonaklamalarProvider = family((filtre: KonaklamaFiltresi) =>
  sayfaliProvider((ref) => {
    const depo = ref.watch(konaklamaRepositoryProvider)
    return (sayfa) => depo.aktifListe(filtre, { sayfa })
  }),
)

/** The customer's active stays with their details, loaded side by side. */
export const musteriAktifKonaklamalarProvider = family((musteriId: string) =>
  asyncProvider(
    async (ref) => {
      ref.watch(veriSurumuProvider)
      const depo = ref.watch(konaklamaRepositoryProvider)
      const idler = deger(await depo.musteriAktifKonaklamaIdleri(musteriId))
      return Promise.all(idler.map(async (id) => deger(await depo.detay(id))))
    },
    { autoDispose: true },
  ),
)

export const bekleyenKiraProvider = family((konaklamaId: string) =>
  asyncProvider(
    async (ref) => {
      ref.watch(veriSurumuProvider)
      return deger(await ref.watch(konaklamaRepositoryProvider).bekleyenKira(konaklamaId))
    },
    { autoDispose: true },
  ),
)

export const konaklamaAcikBorclarProvider = family((musteriId: string) =>
  asyncProvider(
    async (ref) => {
      ref.watch(veriSurumuProvider)
      return deger(await ref.watch(konaklamaRepositoryProvider).acikBorclar(musteriId))
    },
    { autoDispose: true },
  ),
)

export const gecmisKonaklamalarProvider = family((musteriId: string) =>
  sayfaliProvider((ref) => {
    const depo = ref.watch(konaklamaRepositoryProvider)
    return (sayfa) => depo.gecmisKonaklamalar(musteriId, { sayfa })
  }),
)
