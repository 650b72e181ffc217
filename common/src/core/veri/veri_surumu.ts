import type { Ref } from '#common/platform/durum/provider.ts'
import { sayac } from './sayac.ts'

/**
 * Counts the changes of server data: every successful write raises it. Whatever shows server data watches this, and
 * so is loaded again after every change.
 */
export const veriSurumuProvider = sayac()

/** Counts the saves that were left with their outcome open: what was read before cannot tell of them. */
export const acikBirakilanlarProvider = sayac()

/** Whoever comes to look whether a record was stored must not find what was there before. */
export function acikKalincaUnut(ref: Ref): void {
  ref.listen(acikBirakilanlarProvider, () => ref.forget())
}
