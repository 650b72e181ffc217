import { KindError } from '#common/platform/hatalar.ts'
import type { Tur } from './tur.ts'

declare const ait: unique symbol

/** A code that belongs to the enumeration `Ad`. To the compiler, an equal code of another one is something else. */
type Uye<Ad, K> = K & { readonly [ait]: Ad }

type Uyeler = Readonly<Record<string, number>>

/**
 * An enumeration of the wire: its members by name, each of them the integer code itself. So a member's text is
 * its code in digits, which is also what queries and forms carry.
 */
type Kodlar<Ad extends string, U extends Uyeler> = { readonly [M in keyof U]: Uye<Ad, U[M]> } & Tur<
  Uye<Ad, U[keyof U]>
> & {
    /** The codes in the order of the declaration. */
    readonly kodlar: readonly Uye<Ad, U[keyof U]>[]
  }

/** The type of an enumeration's members. */
export type Kod<E> = E extends { readonly kodlar: readonly (infer K)[] } ? K : never

/* @__NO_SIDE_EFFECTS__ */
export function kodlar<const Ad extends string, const U extends Uyeler>(ad: Ad, uyeler: U): Kodlar<Ad, U> {
  type K = Uye<Ad, U[keyof U]>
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

/** What the codes of an enumeration mean to the app, in one table for both ways. */
export interface KodTablosu<K, V> {
  /** The meaning of a code; none for a code that was not sent. */
  oku(kod: K): V
  oku(kod: K | undefined): V | undefined
  /** The code behind a meaning. */
  kod(deger: V): K
}

/* @__NO_SIDE_EFFECTS__ */
export function kodTablosu<
  Ad extends string,
  U extends Uyeler,
  const T extends Readonly<Record<keyof U, unknown>>,
>(uyeler: Kodlar<Ad, U>, anlamlar: T): KodTablosu<Uye<Ad, U[keyof U]>, T[keyof U]> {
  type K = Uye<Ad, U[keyof U]>
  type V = T[keyof U]
  const ciftler = Object.entries(anlamlar).map(([ad, anlam]) => [uyeler[ad] as K, anlam as V] as const)
  const okunan = new Map<unknown, V>(ciftler)
  const yazilan = new Map(ciftler.map(([kod, anlam]) => [anlam, kod]))
  return { oku: (kod) => okunan.get(kod) as V, kod: (deger) => yazilan.get(deger) as K }
}

/** The meaning of a code in a table that has only the codes that mean something there. */
export function kodunAnlami<A extends string, K>(
  kodlar: Readonly<Record<A, K>>,
  kod: NoInfer<K> | undefined,
): A | undefined {
  return (Object.keys(kodlar) as A[]).find((anlam) => kodlar[anlam] === kod)
}
