import { Basarisiz } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { bugunProvider } from '#common/core/veri/simdiki_an.ts'
import { sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { AnaSayfaRepository } from '../data/ana_sayfa_repository.ts'

export const anaSayfaRepositoryProvider = provider(
  (ref) => new AnaSayfaRepository(ref.watch(urunDioProvider)),
)

/** The server keeps the key figures from this user: the page does without them. */
export class AnaSayfaYetkisiz extends Error {}

// The figures of a day go with it: without a connection at midnight, yesterday's takings would be called today's.
export const anaSayfaOzetiProvider = sunucuVerisi(async (ref) => {
  ref.watch(bugunProvider)
  const ozet = await ref.watch(anaSayfaRepositoryProvider).ozet()
  if (ozet instanceof Basarisiz && ozet.hata.statusCode === 403) throw new AnaSayfaYetkisiz()
  return ozet
})

export const odemeBekleyenlerProvider = sunucuVerisi((ref) =>
  ref.watch(anaSayfaRepositoryProvider).odemeBekleyenler(),
)

export const gunlukDefterOzetiProvider = sunucuVerisi((ref) =>
  ref.watch(anaSayfaRepositoryProvider).gunlukDefter(ref.watch(bugunProvider)),
)
