import type { YasamDongusu } from './cihaz.ts'

/** Tells its listeners of changes only: systems report a return to the foreground more than once. */
export class YasamDinleyicileri implements YasamDongusu {
  readonly #dinleyiciler = new Set<(onPlanda: boolean) => void>()
  #onPlanda = true

  get onPlanda(): boolean {
    return this.#onPlanda
  }

  dinle(degisti: (onPlanda: boolean) => void): () => void {
    const dinleyici = (onPlanda: boolean) => degisti(onPlanda)
    this.#dinleyiciler.add(dinleyici)
    return () => this.#dinleyiciler.delete(dinleyici)
  }

  bildir(onPlanda: boolean): void {
    if (onPlanda === this.#onPlanda) return
    this.#onPlanda = onPlanda
    for (const dinleyici of [...this.#dinleyiciler]) dinleyici(onPlanda)
  }
}
