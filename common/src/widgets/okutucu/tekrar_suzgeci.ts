import type { GorulenKod } from './kod_bul.ts'

/** A code counts again after it has gone unseen for so long, in ms. */
const pencere = 1500
/** So long, in ms, the pictures may fail to show a code that is there. */
const goz = 400

interface Gorulen {
  /** When it was seen last. */
  an: number
  kesinlik: number
  okundu: boolean
  /** What was in one picture with it. */
  yaninda: Set<string>
}

interface YeniKod {
  readonly metin: string
  /** Codes that were read already and may be on the same label. */
  readonly yaninda: readonly string[]
}

/** Finds the code that the camera is pointed at, and gives it once. */
export class TekrarSuzgeci {
  readonly #gorulenler = new Map<string, Gorulen>()
  /** The code that was read last. */
  #son = ''
  #oncekiResimde: ReadonlySet<string> = new Set()
  /** The one nearest to the middle, and since when. */
  #yakin = { metin: '', an: 0 }

  /** The new code in a picture, if there is one. The one nearest to the middle comes first. */
  yeni(kodlar: readonly GorulenKod[], an: number): YeniKod | undefined {
    const onceki = this.#oncekiResimde
    const resimde = new Set(kodlar.map(({ metin }) => metin))
    this.#oncekiResimde = resimde
    for (const { metin, kesinlik } of kodlar) {
      const gorulen = this.#gorulen(metin, an)
      gorulen.an = an
      gorulen.kesinlik += kesinlik
      gorulen.yaninda = gorulen.yaninda.union(resimde)
      this.#gorulenler.set(metin, gorulen)
    }
    const [ilk] = kodlar
    if (!ilk) return undefined
    const { metin, ortada } = ilk
    if (metin !== this.#yakin.metin) this.#yakin = { metin, an }
    const kod = this.#gorulen(metin, an)
    // Off the middle it may be the neighbour of one that this picture does not show clearly.
    if (kod.okundu || kod.kesinlik < 1 || !(ortada || an - this.#yakin.an >= goz)) return undefined
    // Two codes that are hard to read may show by turns.
    const yaninda = [...kod.yaninda.union(onceki)].filter((diger) => this.#gorulenler.get(diger)?.okundu)
    kod.okundu = true
    this.#son = metin
    return { metin, yaninda }
  }

  /** What is known of a code, unless it has left the picture since. */
  #gorulen(metin: string, an: number): Gorulen {
    const gorulen = this.#gorulenler.get(metin)
    // Once another one was read in between, less time is enough.
    const araya = this.#son !== metin && !gorulen?.yaninda.has(this.#son)
    if (gorulen && an - gorulen.an < (araya ? goz : pencere)) return gorulen
    return { an, kesinlik: 0, okundu: false, yaninda: new Set() }
  }
}
