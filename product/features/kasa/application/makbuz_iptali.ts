import { okunanda } from '#common/core/kayit/degisiklik.ts'
import { type Iptal, nedenHatasi } from '#common/core/kayit/iptal.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import type { CariBelge } from '../model/belge.ts'
import { kasaRepositoryProvider } from './kasa_provider.ts'

/** Cancels a receipt. */
export function makbuzIptali(ref: Pick<Ref, 'read'>, id: string): Iptal<CariBelge> {
  const depo = ref.read(kasaRepositoryProvider)
  return {
    oku: () => depo.belge(id),
    denetle: (neden) => nedenHatasi(neden, 'İptal Nedeni zorunlu alan'),
    gonder: (neden, { damga }) => depo.iptal({ id, damga, neden }),
    iptalMi: () => okunanda(depo.belge(id), ({ iptal }) => iptal),
    belirsizMesaji: "İptal edilmiş olabilir; Günlük Defter'den kontrol edin.",
  }
}
