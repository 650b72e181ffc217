import { Basarisiz } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { simdikiAnProvider } from '#common/core/veri/simdiki_an.ts'
import { sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, provider } from '#common/platform/durum/provider.ts'
import { AnaSayfaRepository } from '../data/ana_sayfa_repository.ts'

export const anaSayfaRepositoryProvider = provider(
  (ref) => new AnaSayfaRepository(ref.watch(urunDioProvider)),
)

/** The server keeps the key figures from this user: the page does without them. */
export class AnaSayfaYetkisiz extends Error {}

/**
 * The day whose figures are on show: the page stays open overnight at the desk. It changes a minute after midnight,
 * when the server has come to it too.
 */
const gunProvider = provider(
  (ref) => String(ref.watch(simdikiAnProvider).subtract({ minutes: 1 }).toPlainDate()),
  { autoDispose: true },
)

// Each session has its own summaries, so that the figures of one company never show in another.
type OturumAnahtari = string | undefined

export const anaSayfaOzetiProvider = family((_: OturumAnahtari) =>
  sunucuVerisi(async (ref) => {
    ref.watch(gunProvider)
    const ozet = await ref.watch(anaSayfaRepositoryProvider).ozet()
    if (ozet instanceof Basarisiz && ozet.hata.statusCode === 403) throw new AnaSayfaYetkisiz()
    return ozet
  }),
)

export const odemeBekleyenlerProvider = family((_: OturumAnahtari) =>
  sunucuVerisi((ref) => ref.watch(anaSayfaRepositoryProvider).odemeBekleyenler()),
)

export const gunlukDefterOzetiProvider = family((_: OturumAnahtari) =>
  sunucuVerisi((ref) => {
    ref.watch(gunProvider)
    return ref.watch(anaSayfaRepositoryProvider).gunlukDefter(simdi())
  }),
)
