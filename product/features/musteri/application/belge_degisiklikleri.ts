/*
 * Deletes an identity document and gives degistir a way to check the outcome: the deletion counts
 * as done once a new read of the customer's documents no longer has its id.
 */
import { type DegisiklikSonucu, degistir, okunanda, silinmisOlabilir } from '#common/core/kayit/degisiklik.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import { kimlikBelgesiRepositoryProvider } from './musteri_provider.ts'

export function belgeSil(ref: Pick<Ref, 'read'>, musteriId: string, id: string): Promise<DegisiklikSonucu> {
  const depo = ref.read(kimlikBelgesiRepositoryProvider)
  return degistir(ref, {
    gonder: () => depo.sil(id),
    olduMu: () => okunanda(depo.belgeler(musteriId), (kalanlar) => !kalanlar.some((b) => b.id === id)),
    belirsizMesaji: silinmisOlabilir,
  })
}
