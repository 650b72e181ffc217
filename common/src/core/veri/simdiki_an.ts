import { provider } from '#common/platform/durum/provider.ts'
import { gunBasi, simdi } from '../model/tarih_saat.ts'
import { tazeTut } from './tazelik.ts'

const dakika = 60_000

/** The present moment, anew at every full minute: what is due, and which day it is, changes while a list is on show. */
export const simdikiAnProvider = provider(
  (ref) => {
    const sayac = setTimeout(() => ref.invalidateSelf(), dakika - (Date.now() % dakika))
    ref.onDispose(() => clearTimeout(sayac))
    // A device that slept has not counted on meanwhile.
    tazeTut(ref)
    return simdi()
  },
  { autoDispose: true },
)

/** The day it is, as its local midnight. */
export const bugunProvider = provider((ref) => gunBasi(ref.watch(simdikiAnProvider)), { autoDispose: true })
