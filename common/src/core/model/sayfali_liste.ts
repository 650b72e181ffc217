interface Alanlar<T> {
  satirlar: readonly T[]
  toplamKayit: number
  sayfa: number
  dahaYukleniyor?: boolean
  dahaHatasi?: string
}

/** What is loaded so far of a list that the server gives page by page. */
export class SayfaliListe<T> {
  /** All rows loaded so far, in the server's order. */
  readonly satirlar: readonly T[]
  /** How many rows the server counts for the present filter. */
  readonly toplamKayit: number
  /** The last page loaded, counted from 1. */
  readonly sayfa: number
  /** The next page is being loaded. */
  readonly dahaYukleniyor: boolean
  /** Why the next page could not be loaded. */
  readonly dahaHatasi: string | undefined
  readonly #sonSayfaBos: boolean

  /** A list of one page, as a repository reads it. */
  constructor(alanlar: Alanlar<T>, sonSayfaBos = alanlar.satirlar.length === 0) {
    this.satirlar = alanlar.satirlar
    this.toplamKayit = alanlar.toplamKayit
    this.sayfa = alanlar.sayfa
    this.dahaYukleniyor = alanlar.dahaYukleniyor ?? false
    this.dahaHatasi = alanlar.dahaHatasi
    this.#sonSayfaBos = sonSayfaBos
  }

  /** Whether to ask for a next page. An empty page ends the list, even when the server counts more rows. */
  get dahaVar(): boolean {
    return !this.#sonSayfaBos && this.satirlar.length < this.toplamKayit
  }

  /** The same page with other rows or marks. `dahaHatasi` is cleared unless given. */
  copyWith(degisen: Partial<Omit<Alanlar<T>, 'sayfa'>>): SayfaliListe<T> {
    const { satirlar, toplamKayit, sayfa, dahaYukleniyor } = this
    return new SayfaliListe(
      {
        satirlar: degisen.satirlar ?? satirlar,
        toplamKayit: degisen.toplamKayit ?? toplamKayit,
        sayfa,
        dahaYukleniyor: degisen.dahaYukleniyor ?? dahaYukleniyor,
        dahaHatasi: degisen.dahaHatasi,
      },
      this.#sonSayfaBos,
    )
  }
}
