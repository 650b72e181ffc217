/*
 * Connects the cash desk repository to the state layer. The repository is built on the shared HTTP
 * client, and the families here turn its reads into providers keyed by receipt kind, account,
 * document or filter. They watch the repository, so a new client reaches them too.
 */
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { sayfaliProvider } from '#common/core/veri/sayfali_notifier.ts'
import { secenekVerisi, sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, provider } from '#common/platform/durum/provider.ts'
import type { MakbuzTuru } from '#product/shared/kasa/makbuz_turu.ts'
import { KasaRepository } from '../data/kasa_repository.ts'
import type { MakbuzFiltresi } from '../model/belge.ts'
import type { DefterFiltresi } from '../model/defter.ts'
import type { OdemeKonumu } from '../model/odeme_tanimi.ts'

export const kasaRepositoryProvider = provider((ref) => new KasaRepository(ref.watch(urunDioProvider)))

/** What a receipt form offers, its money accounts above all. */
export const makbuzSecenekleriProvider = family((tur: MakbuzTuru) =>
  secenekVerisi((ref) => ref.watch(kasaRepositoryProvider).makbuzSecenekleri(tur)),
)

/** How a new sale or purchase can be settled at once. */
export const odemeSecenekleriProvider = family((tur: MakbuzTuru) =>
  secenekVerisi((ref) =>
    ref.watch(kasaRepositoryProvider).makbuzSecenekleri(tur, 'Ödeme hesapları alınamadı.'),
  ),
)

export const acikBorclarProvider = family((cariId: string) =>
  sunucuVerisi((ref) => ref.watch(kasaRepositoryProvider).acikBorclar(cariId)),
)

/** With a purchase only that one. */
const acikAlimlarProvider = family(({ cariId, alisId }: { cariId: string; alisId?: string | undefined }) =>
  sunucuVerisi((ref) => ref.watch(kasaRepositoryProvider).acikAlimlar(cariId, alisId)),
)

/** What an account owes, or is owed for purchases. */
export function acikKalemlerProvider({ tur, cari, alis }: OdemeKonumu) {
  // Without an account there is nothing to ask for, so callers get undefined in place of a
  // provider and have to allow for it.
  if (cari === undefined) return undefined
  // A collection ignores `alis`. For a payment it is part of the key, so the list of all open
  // purchases and that of a single one are held apart.
  return tur === 'tahsilat' ? acikBorclarProvider(cari) : acikAlimlarProvider({ cariId: cari, alisId: alis })
}

export const belgeOzetiProvider = family((id: string) =>
  sunucuVerisi((ref) => ref.watch(kasaRepositoryProvider).belge(id)),
)

export const kasaDefteriProvider = family((filtre: DefterFiltresi) =>
  sayfaliProvider((ref) => {
    // Taken once for the whole list: the returned function is called with a page number, and its
    // pages share one repository and one filter.
    const depo = ref.watch(kasaRepositoryProvider)
    return (sayfa) => depo.defter(filtre, sayfa)
  }),
)

export const makbuzlarProvider = family((filtre: MakbuzFiltresi) =>
  sayfaliProvider((ref) => {
    const depo = ref.watch(kasaRepositoryProvider)
    return (sayfa) => depo.makbuzlar(filtre, sayfa)
  }),
)
