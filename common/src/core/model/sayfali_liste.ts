import { sameValue, valueKey } from '#common/platform/durum/value_key.ts'

interface Isaretler {
  readonly toplamKayit: number
  readonly dahaYukleniyor?: boolean
  readonly dahaHatasi?: string | undefined
}

interface Alanlar<T> extends Isaretler {
  readonly satirlar: readonly T[]
  readonly sayfa: number
  /** The field by which a record is known, where that is not its `id`. */
  readonly idAlani?: string
}

type Sayfalar<T> = readonly (readonly T[])[]

const bosMu = (sayfalar: Sayfalar<unknown>) => sayfalar.at(-1)?.length === 0

/** What is loaded so far of a list that the server gives page by page. */
export class SayfaliListe<T> {
  /** All rows loaded so far, in the server's order, each record once. */
  readonly satirlar: readonly T[]
  /** How many rows the server counts for the present filter. */
  readonly toplamKayit: number
  /** The last page loaded, counted from 1. */
  readonly sayfa: number
  readonly dahaYukleniyor: boolean
  readonly dahaHatasi: string | undefined
  readonly #idAlani: string
  /** The rows as the server gave them. */
  readonly #sayfalar: Sayfalar<T>
  readonly #sonuBos: boolean

  /** A list of one page, as a repository reads it. */
  constructor(alanlar: Alanlar<T>, sayfalar: Sayfalar<T> = [alanlar.satirlar], sonuBos = bosMu(sayfalar)) {
    this.toplamKayit = alanlar.toplamKayit
    this.sayfa = alanlar.sayfa
    this.dahaYukleniyor = alanlar.dahaYukleniyor ?? false
    this.dahaHatasi = alanlar.dahaHatasi
    this.#idAlani = alanlar.idAlani ?? 'id'
    this.#sayfalar = sayfalar
    this.#sonuBos = sonuBos
    this.satirlar = this.#tekil()
  }

  /** Whether to ask for a next page. An empty page ends the list, even when the server counts more rows. */
  get dahaVar(): boolean {
    const okunan = this.#sayfalar.reduce((toplam, sayfa) => toplam + sayfa.length, 0)
    return !this.#sonuBos && okunan < this.toplamKayit
  }

  /** What tells the record of a row from all others; nothing where the server has named none. */
  kimlik(satir: T): string | undefined {
    const alanlar = satir as Record<string, string | undefined>
    return alanlar[this.#idAlani] || alanlar.id || undefined
  }

  /** Whether a page that was read again holds the records that it held, of a list as long as before. */
  yerindeMi({ sayfa, satirlar, toplamKayit }: SayfaliListe<T>): boolean {
    const anahtar = (satir: T) => this.kimlik(satir) ?? valueKey(satir)
    const eskiler = this.#sayfalar[sayfa - 1]?.map(anahtar)
    return (
      toplamKayit === this.toplamKayit &&
      satirlar.length === eskiler?.length &&
      satirlar.every((satir) => eskiler.includes(anahtar(satir)))
    )
  }

  /** The list with pages that have just been read: further ones, or the same again. */
  ile(okunanlar: readonly SayfaliListe<T>[]): SayfaliListe<T> {
    const { toplamKayit = this.toplamKayit } = okunanlar.at(-1) ?? {}
    const sayfalar = [...this.#sayfalar]
    for (const { sayfa, satirlar } of okunanlar) {
      if (!sameValue(sayfalar[sayfa - 1], satirlar)) sayfalar[sayfa - 1] = satirlar
    }
    const ayni = toplamKayit === this.toplamKayit && sayfalar.every((s, i) => s === this.#sayfalar[i])
    return ayni ? this : this.#yeni(sayfalar, { toplamKayit })
  }

  /** No more than its first pages. */
  ilk(sayfa: number): SayfaliListe<T> {
    return sayfa < this.sayfa ? this.#yeni(this.#sayfalar.slice(0, sayfa)) : this
  }

  /** The list with what has become of its rows; those that have become nothing are gone. */
  satirlarla(degisen: (satir: T) => T | undefined): SayfaliListe<T> {
    const sayfalar = this.#sayfalar.map((sayfa) => sayfa.map(degisen).filter((satir) => satir !== undefined))
    return this.#yeni(sayfalar, {}, this.#sonuBos)
  }

  /** The same rows with other marks. `dahaHatasi` is cleared unless given. */
  copyWith(degisen: Partial<Isaretler>): SayfaliListe<T> {
    return this.#yeni(this.#sayfalar, { dahaHatasi: undefined, ...degisen }, this.#sonuBos)
  }

  #yeni(sayfalar: Sayfalar<T>, degisen: Partial<Isaretler> = {}, sonuBos?: boolean): SayfaliListe<T> {
    const alanlar = { ...this, idAlani: this.#idAlani, sayfa: sayfalar.length, ...degisen }
    return new SayfaliListe(alanlar, sayfalar, sonuBos)
  }

  /** A record that has moved on while the pages were read stands in two of them. */
  #tekil(): T[] {
    const gorulen = new Set<string>()
    return this.#sayfalar.flat().filter((satir) => {
      const kimlik = this.kimlik(satir)
      return kimlik === undefined || (!gorulen.has(kimlik) && gorulen.add(kimlik))
    })
  }
}
