import { KindError } from '#common/platform/hatalar.ts'
import type { Tur } from './tur.ts'

/**
 * An enumeration of the wire: its members by name, each of them the integer code itself. So a member's text is
 * its code in digits, which is also what queries and forms carry.
 */
export type Kodlar<U extends Readonly<Record<string, number>>> = Readonly<U> &
  Tur<U[keyof U]> & {
    /** The codes in the order of the declaration. */
    readonly kodlar: readonly U[keyof U][]
  }

/** The type of an enumeration's members. */
export type Kod<E> = E extends { readonly kodlar: readonly (infer K)[] } ? K : never

/* @__NO_SIDE_EFFECTS__ */
export function kodlar<const U extends Readonly<Record<string, number>>>(ad: string, uyeler: U): Kodlar<U> {
  type K = U[keyof U]
  const hepsi = Object.values(uyeler) as K[]
  const gecerli = new Set<unknown>(hepsi)
  const tur: Tur<K> & { kodlar: readonly K[] } = {
    ad,
    kodlar: hepsi,
    fromJson(json) {
      if (gecerli.has(json)) return json as K
      const sorun = json === null ? 'bir değer gerekli' : `bilinmeyen kod ${JSON.stringify(json)}`
      throw new KindError(`${ad}: ${sorun}; kodlar: ${hepsi.join(', ')}`)
    },
    toJson: (kod) => kod,
    esit: (a, b) => a === b,
  }
  return Object.assign(Object.create(tur), uyeler)
}
