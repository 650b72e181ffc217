import type { Container } from '#common/platform/durum/container.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { simdi } from '../model/tarih_saat.ts'
import { tazele, tazeTut } from './tazelik.ts'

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

const gunProvider = provider((ref) => String(ref.watch(simdikiAnProvider).toPlainDate()), {
  autoDispose: true,
})

/** The day it is, as its local midnight. It changes once a day. */
export const bugunProvider = provider((ref) => Temporal.PlainDateTime.from(ref.watch(gunProvider)), {
  autoDispose: true,
})

/**
 * A page may stay open overnight: with the day, all that is on show is asked for again. The server's clock is not this
 * one, so it is asked once more when it has surely come to the new day, too. Returns the end of it.
 */
export function gunuIzle(container: Container): () => void {
  let ikinci: ReturnType<typeof setTimeout>
  const gunler = container.listen(bugunProvider, () => {
    tazele(container)
    ikinci = setTimeout(tazele, 15 * dakika, container)
  })
  return () => {
    gunler()
    clearTimeout(ikinci)
  }
}
