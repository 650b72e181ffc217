/*
 * Describes to the shared cancellation flow how a receipt is read, checked, cancelled and looked
 * up again when the outcome is in doubt.
 */
import { okunanda } from '#common/core/kayit/degisiklik.ts'
import type { Iptal } from '#common/core/kayit/iptal.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import { kasaYoneticisiProvider } from '#product/core/vy_rolleri.ts'
import { type CariBelge, iptalEdilebilirMi } from '../model/belge.ts'
import { kasaRepositoryProvider } from './kasa_provider.ts'

export function makbuzIptali(ref: Pick<Ref, 'read'>, id: string): Iptal<CariBelge> {
  const depo = ref.read(kasaRepositoryProvider)
  return {
    oku: () => depo.belge(id),
    // The order decides which message is seen: the role comes first, then the missing reason, then
    // the state of the receipt.
    denetle(neden, belge) {
      if (!ref.read(kasaYoneticisiProvider)) return 'Bu işlem için yönetici yetkisi gerekir.'
      if (!neden) return 'İptal Nedeni zorunlu alan'
      return iptalEdilebilirMi(belge) ? undefined : 'Bu belge iptal edilemez.'
    },
    // The stamp comes from the receipt that the flow hands in, not from a fresh read here.
    gonder: (neden, { damga }) => depo.iptal({ id, damga, neden }),
    iptalMi: () => okunanda(depo.belge(id), ({ iptal }) => iptal),
  }
}
