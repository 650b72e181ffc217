/*
 * Pairs the members of BirimTip, as the API has them, with the lower-case units of stock, one to
 * one.
 */
import { type KodTablosu, kodTablosu } from '#product/api/kit/kodlar.ts'
import { BirimTip } from '#product/api/model/ortak.ts'
import type { StokBirimi } from './stok_birimi.ts'

export const birimler: KodTablosu<BirimTip, StokBirimi> = kodTablosu(BirimTip, {
  Adet: 'adet',
  Saat: 'saat',
  Metre: 'metre',
  Kg: 'kg',
  Gun: 'gun',
  Hafta: 'hafta',
  Ay: 'ay',
})
