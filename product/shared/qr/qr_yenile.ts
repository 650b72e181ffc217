import { Basarili } from '#common/core/errors/sonuc.ts'
import { degistir } from '#common/core/kayit/degisiklik.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import { type HesapQr, hesapRepositoryProvider } from '../hesap/hesap_repository.ts'

/** Has a new QR code made for an account. Gives the code that may be shown from then on, and what to tell the user. */
export async function qrYenile(
  ref: Pick<Ref, 'read'>,
  id: string,
  eski: HesapQr & { damga: string },
): Promise<{ qr: HesapQr; hata: string | undefined }> {
  const depo = ref.read(hesapRepositoryProvider)
  const guncelQr = async () => {
    const qr = await depo.qr(id)
    return qr instanceof Basarili ? qr.deger : undefined
  }
  const baskaMi = (qr: HesapQr | undefined) => qr?.qrAdresi && !qr.qrAdresi.esit(eski.qrAdresi)
  const sonuc = await degistir(ref, {
    gonder: () => depo.qrKoduYenile(id, eski.damga),
    olduMu: async () => {
      const simdiki = await guncelQr()
      return simdiki && baskaMi(simdiki)
    },
  })
  const simdiki = await guncelQr()
  if (sonuc.durum === 'olmadi') return { qr: simdiki ?? eski, hata: sonuc.hata }
  // The old symbol may be dead from here on, and a dead one must not be held up to anybody.
  const qr = simdiki && baskaMi(simdiki) ? simdiki : {}
  return { qr, hata: sonuc.durum === 'tamam' ? undefined : sonuc.hata }
}
