/*
 * Ties the repository to the state layer. One provider builds it on the product's HTTP client, and
 * the three board providers watch it and call one method each with their own arguments.
 */
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, provider } from '#common/platform/durum/provider.ts'
import { DolulukRepository } from '../data/doluluk_repository.ts'

export const dolulukRepositoryProvider = provider((ref) => new DolulukRepository(ref.watch(urunDioProvider)))

/** By the search text, as typed. */
export const katlarPanoProvider = family((arama: string) =>
  sunucuVerisi((ref) => ref.watch(dolulukRepositoryProvider).katlar(arama)),
)

/**
 * All three fields pick the board, so a new search or a flipped switch asks for another one
 * instead of altering the one loaded.
 */
interface KatPanoFiltresi {
  readonly katId: string
  /** As typed. */
  readonly arama: string
  readonly sadeceBoslar: boolean
}

export const katPanoProvider = family(({ katId, arama, sadeceBoslar }: KatPanoFiltresi) =>
  sunucuVerisi((ref) => ref.watch(dolulukRepositoryProvider).kat(katId, arama, sadeceBoslar)),
)

export const odaPanoProvider = family((odaId: string) =>
  sunucuVerisi((ref) => ref.watch(dolulukRepositoryProvider).oda(odaId)),
)
