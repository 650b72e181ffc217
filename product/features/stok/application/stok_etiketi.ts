import { provider } from '#common/platform/durum/provider.ts'
import { yazdirmaIsleriProvider } from '#product/shared/etiket/yazdirma_isleri.ts'
import { StokEtiketRepository } from '../data/stok_etiket_repository.ts'

export const stokEtiketRepositoryProvider = provider(
  (ref) => new StokEtiketRepository(ref.watch(yazdirmaIsleriProvider)),
)
