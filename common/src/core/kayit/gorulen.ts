import { sameValue } from '#common/platform/durum/value_key.ts'
import { type Hata, IsHatasi } from '../errors/hata.ts'
import { Basarisiz, type Sonuc } from '../errors/sonuc.ts'

/** What the user has agreed to is no longer so. */
export class GorulenDegisti extends IsHatasi {}

export const tutarlarDegisti = new GorulenDegisti(
  'Tutarlar bu arada değişti. Yeni tutarları kontrol edip tekrar deneyin.',
  409,
)

/**
 * What the user has looked at is a part of what they agree to: it is read again right before anything is sent. Gives
 * why nothing may be sent: `degisti` where it is no longer what it was. `anlam` leaves out what nobody agrees to.
 */
export async function goruleniDenetle<T>(
  gorulen: T,
  okuma: Promise<Sonuc<T>>,
  degisti: GorulenDegisti,
  anlam: (gorulen: T) => unknown = (hepsi) => hepsi,
): Promise<Hata | undefined> {
  const simdiki = await okuma
  if (simdiki instanceof Basarisiz) return simdiki.hata
  return sameValue(anlam(simdiki.deger), anlam(gorulen)) ? undefined : degisti
}
