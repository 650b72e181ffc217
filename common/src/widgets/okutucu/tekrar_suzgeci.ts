/** A code counts again after it has gone unseen for so long, in ms. */
const pencere = 1500

/** Keeps a code that stays before the camera from being read again and again. */
export class TekrarSuzgeci {
  readonly #gorulenler = new Map<string, { an: number; birlikte: boolean }>()
  #son: string | undefined

  /**
   * The new reads among the texts of one picture. A code that is alone counts again as soon as another one was
   * read in between. Codes seen side by side would take turns for ever that way: they have to go unseen first.
   */
  yeniler(metinler: readonly string[], an: number): string[] {
    for (const [metin, gorulen] of this.#gorulenler)
      if (an - gorulen.an >= pencere) this.#gorulenler.delete(metin)
    const simdi = new Set(metinler.map((metin) => metin.trim()).filter(Boolean))
    const yanYana = simdi.size > 1
    const yeniler: string[] = []
    for (const metin of simdi) {
      const gorulen = this.#gorulenler.get(metin)
      const birlikte = yanYana || gorulen?.birlikte === true
      if (!gorulen || (!birlikte && metin !== this.#son)) yeniler.push(metin)
      this.#gorulenler.set(metin, { an, birlikte })
    }
    this.#son = [...simdi].at(-1) ?? this.#son
    return yeniler
  }
}
