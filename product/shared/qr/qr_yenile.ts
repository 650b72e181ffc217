/*
 * Renews an account's QR code through `degistir`, sending the old stamp along. `olduMu` answers
 * whether the renewal took place by reading the code again: an address unlike the old one means
 * yes.
 */
import { deger } from '#common/core/errors/sonuc.ts'
import { type DegisiklikSonucu, degistir } from '#common/core/kayit/degisiklik.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import { type HesapQr, hesapRepositoryProvider } from '../hesap/hesap_repository.ts'

/**
 * `eski` must be the state from before the request, or that comparison says nothing.
 */
export function qrYenile(
  ref: Pick<Ref, 'read'>,
  id: string,
  eski: HesapQr & { damga: string },
): Promise<DegisiklikSonucu> {
  const depo = ref.read(hesapRepositoryProvider)
  return degistir(ref, {
    gonder: () => depo.qrKoduYenile(id, eski.damga),
    olduMu: async () => {
      const { qrAdresi } = deger(await depo.qr(id))
      return qrAdresi && !qrAdresi.esit(eski.qrAdresi)
    },
  })
}
