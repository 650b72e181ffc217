import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { sayfaliProvider } from '#common/core/veri/sayfali_notifier.ts'
import { family, provider } from '#common/platform/durum/provider.ts'
import { StokRepository } from '../data/stok_repository.ts'
import type { StokFiltresi } from '../model/stok_modelleri.ts'

/** One for each session. */
export const stokRepositoryProvider = provider((ref) => new StokRepository(ref.watch(urunDioProvider)))

export const stoklarProvider = family((filtre: StokFiltresi) =>
  sayfaliProvider((ref) => {
    const depo = ref.watch(stokRepositoryProvider)
    return (sayfa) => depo.liste(filtre, { sayfa })
  }),
)
