/*
 * Shares one repository of stays and offers reads on it, each kept apart by its filter, customer
 * id or stay id. Lists that come in pages return a function that fetches a page, while the other
 * reads fetch their answer in one go. The reads get the repository through `ref.watch`, so they
 * depend on it.
 */
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { sayfaliProvider } from '#common/core/veri/sayfali_notifier.ts'
import { sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import { family, provider } from '#common/platform/durum/provider.ts'
import { KonaklamaRepository } from '../data/konaklama_repository.ts'
import type { KonaklamaFiltresi } from '../model/konaklama_filtresi.ts'

export const konaklamaRepositoryProvider = provider(
  (ref) => new KonaklamaRepository(ref.watch(urunDioProvider)),
)

/**
 * The filter is part of the key and stays fixed, while the returned function is called with the
 * page that is wanted.
 */
export const aktifKonaklamalarProvider = family((filtre: KonaklamaFiltresi) =>
  sayfaliProvider((ref) => {
    const depo = ref.watch(konaklamaRepositoryProvider)
    return (sayfa) => depo.aktifListe(filtre, sayfa)
  }),
)

export const musteriAktifKonaklamalarProvider = family((musteriId: string) =>
  sunucuVerisi((ref) => ref.watch(konaklamaRepositoryProvider).musteriAktifKonaklamalar(musteriId)),
)

export const bekleyenKiraProvider = family((konaklamaId: string) =>
  sunucuVerisi((ref) => ref.watch(konaklamaRepositoryProvider).bekleyenKira(konaklamaId)),
)

/** Whether the customer's pending rents have been read, or cannot be: whatever stands below them then stays in place. */
export const bekleyenKiraBelliProvider = family((musteriId: string) =>
  provider(
    (ref) => {
      const belli = ({ hasValue, hasError }: AsyncValue<unknown>) => hasValue || hasError
      const aktifler = ref.watch(musteriAktifKonaklamalarProvider(musteriId))
      // Until the stays are known this list is empty, and `every` is true for an empty list, so
      // the stays have to be checked on their own below. The rents are all watched here first:
      // `every` stops at the first one that is not settled and would leave the later ones
      // unwatched.
      const kiralar = (aktifler.value ?? []).map(({ konaklamaId }) =>
        ref.watch(bekleyenKiraProvider(konaklamaId)),
      )
      return belli(aktifler) && kiralar.every(belli)
    },
    { autoDispose: true },
  ),
)

export const gecmisKonaklamalarProvider = family((musteriId: string) =>
  sayfaliProvider((ref) => {
    const depo = ref.watch(konaklamaRepositoryProvider)
    return (sayfa) => depo.gecmisKonaklamalar(musteriId, sayfa)
  }),
)
