import { Basarili } from '#common/core/errors/sonuc.ts'
import { type DegisiklikSonucu, degistir, okunanda } from '#common/core/kayit/degisiklik.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import type { YeniBelge } from '../model/kimlik_belgesi.ts'
import { belgeRepositoryProvider } from './musteri_provider.ts'

/**
 * Stores an identity document. By its file name the server's list tells whether it arrived. `yeniden`: an earlier
 * attempt seemed to fail, but may have arrived after all.
 */
export function belgeYukle(
  ref: Pick<Ref, 'read'>,
  belge: YeniBelge,
  yeniden = false,
): Promise<DegisiklikSonucu> {
  const depo = ref.read(belgeRepositoryProvider)
  const yuklendiMi = () =>
    okunanda(depo.belgeler(belge.musteriId), (liste) =>
      liste.some(({ dosyaAdi }) => dosyaAdi === belge.dosyaAdi),
    )
  return degistir(ref, {
    gonder: async () => (yeniden && (await yuklendiMi()) ? new Basarili(undefined) : depo.yukle(belge)),
    olduMu: yuklendiMi,
    belirsizMesaji: 'Yüklenmiş olabilir; müşteri kartındaki belgelere bakın.',
  })
}

export function belgeSil(ref: Pick<Ref, 'read'>, musteriId: string, id: string): Promise<DegisiklikSonucu> {
  const depo = ref.read(belgeRepositoryProvider)
  return degistir(ref, {
    gonder: () => depo.sil(id),
    olduMu: () => okunanda(depo.belgeler(musteriId), (kalanlar) => !kalanlar.some((b) => b.id === id)),
  })
}
