/*
 * Connects the debtor list to the screens: a repository on the product's HTTP client, and a paged
 * list for each filter.
 */
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { sayfaliProvider } from '#common/core/veri/sayfali_notifier.ts'
import { family, provider } from '#common/platform/durum/provider.ts'
import { AlacakRepository } from '../data/alacak_repository.ts'
import type { AlacakFiltresi } from '../model/alacak.ts'

export const alacakRepositoryProvider = provider((ref) => new AlacakRepository(ref.watch(urunDioProvider)))

export const alacaklarProvider = family((filtre: AlacakFiltresi) =>
  sayfaliProvider((ref) => {
    // Watched outside the returned function, so a new repository starts the list afresh, while
    // loading a further page only calls the function again.
    const depo = ref.watch(alacakRepositoryProvider)
    return (sayfa) => depo.liste(filtre, sayfa)
  }),
)
