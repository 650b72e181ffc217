/** Something that carries a code which opens a record or a session: written out, it shows none of it. */
export abstract class GizliKodlu {
  readonly #kod: string

  constructor(kod: string) {
    this.#kod = kod
  }

  get kod(): string {
    return this.#kod
  }

  toString(): string {
    return '***'
  }
}
