import { useState } from 'react'

/** Something that can be chosen, or `gitti`: no longer. */
type Duran<S> = readonly [secenek: S, gitti: boolean]

/**
 * What a choice holds for as long as it is on show: everything stays in its place, for a finger may be on its way.
 * So does what has gone; what is new comes last.
 */
export function useYerinde<S extends { readonly id: string }>(simdiki: readonly S[]): readonly Duran<S>[] {
  // A map keeps its entries where they were first set.
  const [duranlar] = useState(() => new Map<string, S>())
  for (const secenek of simdiki) duranlar.set(secenek.id, secenek)
  const idler = new Set(simdiki.map(({ id }) => id))
  return [...duranlar.values()].map((secenek) => [secenek, !idler.has(secenek.id)])
}
