import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { sayfaliProvider } from '#common/core/veri/sayfali_notifier.ts'
import { family } from '#common/platform/durum/provider.ts'
import { AlacakRepository } from '../data/alacak_repository.ts'
import type { AlacakFiltresi } from '../model/alacak.ts'

export const alacaklarProvider = family((filtre: AlacakFiltresi) =>
  sayfaliProvider((ref) => {
    const depo = new AlacakRepository(ref.watch(urunDioProvider))
    return (sayfa) => depo.liste(filtre, { sayfa })
  }),
)
