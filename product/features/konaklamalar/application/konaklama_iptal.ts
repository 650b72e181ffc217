import type { Iptal } from '#common/core/kayit/iptal.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import type { AktifKonaklama, KonaklamaIptalOnizleme } from '../model/konaklama_modelleri.ts'
import { konaklamaRepositoryProvider } from './konaklama_provider.ts'

/** Why the stay cannot be cancelled. */
export function iptalEngeli({ iptalEdilebilir, engelMesaji }: KonaklamaIptalOnizleme): string | undefined {
  return iptalEdilebilir ? undefined : (engelMesaji ?? 'Bu konaklama iptal edilemez.')
}

/** Cancels a stay, with its collections if `tahsilatlariyla` says so when the user confirms. */
export function konaklamaIptali(
  ref: Pick<Ref, 'read'>,
  { konaklamaId: id, cariHesapId }: AktifKonaklama,
  { damga }: KonaklamaIptalOnizleme,
  tahsilatlariyla: () => boolean,
): Iptal {
  const depo = ref.read(konaklamaRepositoryProvider)
  return {
    gonder: (neden) => depo.iptal({ id, neden, damga, tahsilatlariylaBirlikte: tahsilatlariyla() }),
    iptalMi: () => depo.iptalMi(id, cariHesapId),
    belirsizMesaji: 'İptal edilmiş olabilir; konaklama listesinden kontrol edin.',
  }
}
