/*
 * Turns a stay into the three steps that the shared cancel flow runs: read the preview, send the
 * cancellation with its reason, and look up whether it took effect when the answer leaves that
 * open.
 */
import type { Iptal } from '#common/core/kayit/iptal.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import type { AktifKonaklama, KonaklamaIptalOnizleme } from '../model/konaklama_modelleri.ts'
import { konaklamaRepositoryProvider } from './konaklama_provider.ts'

export function iptalEngeli({ iptalEdilebilir, engelMesaji }: KonaklamaIptalOnizleme): string | undefined {
  return iptalEdilebilir ? undefined : (engelMesaji ?? 'Bu konaklama iptal edilemez.')
}

/** Cancels a stay, with its collections if the user has agreed to those on show. */
export function konaklamaIptali(
  ref: Pick<Ref, 'read'>,
  { konaklamaId: id, cariHesapId }: AktifKonaklama,
  tahsilatlariyla: (onizleme: KonaklamaIptalOnizleme) => boolean,
): Iptal<KonaklamaIptalOnizleme> {
  const depo = ref.read(konaklamaRepositoryProvider)
  return {
    oku: () => depo.iptalOnizleme(id),
    gonder(neden, onizleme) {
      // Asked at the moment of sending and with the same preview whose stamp goes out, so the
      // choice and the version belong together.
      const tahsilatlariylaBirlikte = tahsilatlariyla(onizleme)
      return depo.iptal({ id, neden, damga: onizleme.damga, tahsilatlariylaBirlikte })
    },
    iptalMi: () => depo.iptalMi(id, cariHesapId),
  }
}
