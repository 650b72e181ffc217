/*
 * Wires the customer repositories to the providers through which their data is read. Both
 * repositories watch the HTTP client and the data providers watch a repository, so a change of
 * client is passed down through all of them. Single answers go through sunucuVerisi; lists that
 * come page by page hand sayfaliProvider a function from page to result.
 */
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { sayfaliProvider } from '#common/core/veri/sayfali_notifier.ts'
import { sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, provider } from '#common/platform/durum/provider.ts'
import { KimlikBelgesiRepository } from '../data/kimlik_belgesi_repository.ts'
import { MusteriRepository } from '../data/musteri_repository.ts'
import type { FinansBelgesiTuru } from '../model/finans_belgesi.ts'
import type { MusteriFiltresi } from '../model/musteri_filtresi.ts'

export const musteriRepositoryProvider = provider((ref) => new MusteriRepository(ref.watch(urunDioProvider)))
export const kimlikBelgesiRepositoryProvider = provider(
  (ref) => new KimlikBelgesiRepository(ref.watch(urunDioProvider)),
)

export const musterilerProvider = family((filtre: MusteriFiltresi) =>
  sayfaliProvider((ref) => {
    const depo = ref.watch(musteriRepositoryProvider)
    return (sayfa) => depo.liste(filtre, sayfa)
  }),
)

export const musteriKartiProvider = family((id: string) =>
  sunucuVerisi((ref) => ref.watch(musteriRepositoryProvider).kart(id)),
)

/** Identity documents. */
export const musteriBelgeleriProvider = family((musteriId: string) =>
  sunucuVerisi((ref) => ref.watch(kimlikBelgesiRepositoryProvider).belgeler(musteriId)),
)

/**
 * Customer and kind of document together form the key, so each kind has its own pages.
 */
export const musteriFinansBelgeleriProvider = family(
  ({ musteriId, tur }: { musteriId: string; tur: FinansBelgesiTuru }) =>
    sayfaliProvider((ref) => {
      const depo = ref.watch(musteriRepositoryProvider)
      return (sayfa) => depo.finansBelgeleri(musteriId, tur, sayfa)
    }),
)
