/*
 * Gives each server unit its Turkish label; the `Record` type demands one for every `BirimTip`.
 */
import { BirimTip } from '#product/api/model/ortak.ts'

export const birimEtiketleri: Readonly<Record<BirimTip, string>> = {
  [BirimTip.Adet]: 'Adet',
  [BirimTip.Saat]: 'Saat',
  [BirimTip.Metre]: 'Metre',
  [BirimTip.Kg]: 'Kg',
  [BirimTip.Gun]: 'Gün',
  [BirimTip.Hafta]: 'Hafta',
  [BirimTip.Ay]: 'Ay',
}
