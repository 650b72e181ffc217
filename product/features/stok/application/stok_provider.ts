/*
 * Supplies stock data to the screens: lists and movements page by page for a filter, a card and
 * its summary by id. They all watch the one repository provider, so a change of HTTP client
 * reaches each of them.
 */
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { sayfaliProvider } from '#common/core/veri/sayfali_notifier.ts'
import { sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, provider } from '#common/platform/durum/provider.ts'
import { StokRepository } from '../data/stok_repository.ts'
import type { StokHareketFiltresi } from '../model/stok_hareketi.ts'
import type { StokFiltresi } from '../model/stok_modelleri.ts'

export const stokRepositoryProvider = provider((ref) => new StokRepository(ref.watch(urunDioProvider)))

export const stoklarProvider = family((filtre: StokFiltresi) =>
  sayfaliProvider((ref) => {
    // Watched outside the page function, so the pages of one list share a repository and a new one
    // rebuilds the list as a whole.
    const depo = ref.watch(stokRepositoryProvider)
    return (sayfa) => depo.liste(filtre, sayfa)
  }),
)

export const stokDetayProvider = family((id: string) =>
  sunucuVerisi((ref) => ref.watch(stokRepositoryProvider).detay(id)),
)

export const stokOzetiProvider = family((id: string) =>
  sunucuVerisi((ref) => ref.watch(stokRepositoryProvider).ozet(id)),
)

export const stokHareketleriProvider = family((filtre: StokHareketFiltresi) =>
  sayfaliProvider((ref) => {
    const depo = ref.watch(stokRepositoryProvider)
    return (sayfa) => depo.hareketler(filtre, sayfa)
  }),
)
