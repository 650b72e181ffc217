/*
 * Wires up scanning: the repository on top of the HTTP client, the resolver on top of the
 * repository and the web address, and server data for a single stock card or customer. Overriding
 * `webTabaniProvider` changes both ways of classifying a text, through `okutulanDeger` and through
 * the resolver.
 */
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, provider, type Ref } from '#common/platform/durum/provider.ts'
import { vyWebTabani } from '#product/core/urun.ts'
import { type OkutulanDeger, okutulanDegeriSiniflandir } from '#product/shared/okutma/okutulan_deger.ts'
import { OkutmaRepository } from '../data/okutma_repository.ts'
import { OkutmaCozucu } from './okutma_cozucu.ts'

/** Where the web panel lives, whose QR codes are recognised. */
export const webTabaniProvider = provider(() => vyWebTabani)

/** What a scanned text stands for. */
export function okutulanDeger(okuyan: Pick<Ref, 'read'>, metin: string): OkutulanDeger {
  // Read at each call and not watched, so callers do not become dependent on the address.
  return okutulanDegeriSiniflandir(metin, okuyan.read(webTabaniProvider))
}

export const okutmaRepositoryProvider = provider((ref) => new OkutmaRepository(ref.watch(urunDioProvider)))

export const okutmaCozucuProvider = provider(
  (ref) => new OkutmaCozucu(ref.watch(okutmaRepositoryProvider), ref.watch(webTabaniProvider)),
)

/**
 * One provider for each id, as with the two below, so the data of different cards stays apart.
 */
export const okutulanStokProvider = family((id: string) =>
  sunucuVerisi((ref) => ref.watch(okutmaRepositoryProvider).okunanStok(id)),
)

export const okutMusteriOzetiProvider = family((id: string) =>
  sunucuVerisi((ref) => ref.watch(okutmaRepositoryProvider).musteriOzeti(id)),
)

export const okutAcikKonaklamalarProvider = family((id: string) =>
  sunucuVerisi((ref) => ref.watch(okutmaRepositoryProvider).acikKonaklamalar(id)),
)
