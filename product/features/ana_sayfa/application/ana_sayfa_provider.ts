import { Basarisiz } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { bugunProvider } from '#common/core/veri/simdiki_an.ts'
import { sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, provider } from '#common/platform/durum/provider.ts'
import { AnaSayfaRepository } from '../data/ana_sayfa_repository.ts'

export const anaSayfaRepositoryProvider = provider(
  (ref) => new AnaSayfaRepository(ref.watch(urunDioProvider)),
)

/** The server keeps the key figures from this user: the page does without them. */
export class AnaSayfaYetkisiz extends Error {}

// Each session has its own summaries, so that the figures of one company never show in another. Those of a day go
// with it: without a connection at midnight, yesterday's takings would be called today's.
type OturumAnahtari = string | undefined

export const anaSayfaOzetiProvider = family((_: OturumAnahtari) =>
  sunucuVerisi(async (ref) => {
    ref.watch(bugunProvider)
    const ozet = await ref.watch(anaSayfaRepositoryProvider).ozet()
    if (ozet instanceof Basarisiz && ozet.hata.statusCode === 403) throw new AnaSayfaYetkisiz()
    return ozet
  }),
)

export const odemeBekleyenlerProvider = family((_: OturumAnahtari) =>
  sunucuVerisi((ref) => ref.watch(anaSayfaRepositoryProvider).odemeBekleyenler()),
)

export const gunlukDefterOzetiProvider = family((_: OturumAnahtari) =>
  sunucuVerisi((ref) => ref.watch(anaSayfaRepositoryProvider).gunlukDefter(ref.watch(bugunProvider))),
)
