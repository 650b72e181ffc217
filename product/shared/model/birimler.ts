import { BirimTip } from '#product/api/model/ortak.ts'
import type { StokBirimi } from '#product/features/stok/model/stok_birimi.ts'

/** The unit that each code on the wire stands for. */
export const birimler: Readonly<Record<BirimTip, StokBirimi>> = {
  [BirimTip.Adet]: 'adet',
  [BirimTip.Saat]: 'saat',
  [BirimTip.Metre]: 'metre',
  [BirimTip.Kg]: 'kg',
  [BirimTip.Gun]: 'gun',
  [BirimTip.Hafta]: 'hafta',
  [BirimTip.Ay]: 'ay',
}
