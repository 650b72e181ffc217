import type { Ref } from '#common/platform/durum/provider.ts'
import { sayac } from './sayac.ts'

/**
 * Counts the changes of server data, also those that may not have been made. Whatever shows server data watches
 * this, and so is loaded again.
 */
export const veriSurumuProvider = sayac()

/** Counts the saves that were left with their outcome open: what was read before cannot tell of them. */
export const acikBirakilanlarProvider = sayac()

/** Whoever comes to look whether a record was stored must not find what was there before. */
export function acikKalincaUnut(ref: Ref): void {
  ref.listen(acikBirakilanlarProvider, () => ref.forget())
}
