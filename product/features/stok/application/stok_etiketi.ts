/*
 * Provides the repository for stock labels and the choice of label printers, which asks that same
 * repository and so shares its HTTP client.
 */
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { yaziciSecenekleri } from '#product/shared/etiket/yazici_secenekleri.ts'
import { StokEtiketRepository } from '../data/stok_etiket_repository.ts'

export const stokEtiketRepositoryProvider = provider(
  (ref) => new StokEtiketRepository(ref.watch(urunDioProvider)),
)

export const etiketYaziciSecenekleriProvider = yaziciSecenekleri('etiket', (ref) =>
  ref.watch(stokEtiketRepositoryProvider).etiketYazicilari(),
)
