import { useRef } from 'react'

/** Something that can be chosen, or `gitti`: no longer. */
type Duran<S> = readonly [secenek: S, gitti: boolean]

/**
 * What a choice holds for as long as it is on show: everything stays in its place, for a finger may be on its way.
 * So does what has gone; what is new comes last.
 */
export function useYerinde<S extends { readonly id: string }>(simdiki: readonly S[]): readonly Duran<S>[] {
  const duranlar = useRef<readonly Duran<S>[]>([])
  const son = useRef<readonly S[]>([])
  if (simdiki !== son.current) {
    son.current = simdiki
    const yeniler = new Map(simdiki.map((secenek) => [secenek.id, secenek]))
    const eskiler = duranlar.current.map(([eski]): Duran<S> => {
      const secenek = yeniler.get(eski.id)
      yeniler.delete(eski.id)
      return [secenek ?? eski, !secenek]
    })
    duranlar.current = [...eskiler, ...[...yeniler.values()].map((secenek): Duran<S> => [secenek, false])]
  }
  return duranlar.current
}
