/*
 * Holds one value outside React and redraws the components that read it through the hook when a
 * different value is set.
 */
import { useSyncExternalStore } from 'react'

/** A value that tells its listeners of every change. */
export interface Izlenebilir<T> {
  readonly deger: T
  /** Returns the way to stop listening. */
  dinle(degisti: () => void): () => void
}

export class Izlenen<T> implements Izlenebilir<T> {
  #deger: T
  readonly #dinleyenler = new Set<() => void>()

  constructor(deger: T) {
    this.#deger = deger
  }

  get deger(): T {
    return this.#deger
  }

  set deger(yeni: T) {
    if (yeni === this.#deger) return
    this.#deger = yeni
    for (const degisti of this.#dinleyenler) degisti()
  }

  /**
   * An arrow field keeps `this` when passed on bare, and its unchanging identity spares
   * `useSyncExternalStore` a new subscription on each render.
   */
  dinle = (degisti: () => void) => {
    this.#dinleyenler.add(degisti)
    return () => {
      this.#dinleyenler.delete(degisti)
    }
  }
}

export function useIzlenen<T>(izlenen: Izlenebilir<T>): T {
  return useSyncExternalStore(izlenen.dinle, () => izlenen.deger)
}
