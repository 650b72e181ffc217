import { type RefObject, useEffect, useRef } from 'react'

/** What a component was last given, for whatever runs later: a timer, or a sheet that closes. */
export function useSonHali<T>(deger: T): Readonly<RefObject<T>> {
  const son = useRef(deger)
  useEffect(() => {
    son.current = deger
  })
  return son
}
