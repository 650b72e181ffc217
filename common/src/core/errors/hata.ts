/** An error with a message for the user. Use one of its two kinds. */
export abstract class Hata extends Error {
  /** The message shown to the user. */
  readonly yedek: string
  /** The HTTP status of the failed reply, or the one written in its envelope. */
  readonly statusCode: number | undefined
  /** The server's own error code. */
  readonly kod: number | undefined
  /** Whether the request failed before anything of it was sent: the server cannot have acted on it. */
  readonly gonderilmedi: boolean

  constructor(yedek: string, statusCode?: number, kod?: number, gonderilmedi = false) {
    super(yedek)
    this.yedek = yedek
    this.statusCode = statusCode
    this.kod = kod
    this.gonderilmedi = gonderilmedi
  }

  override toString(): string {
    return `${this.name}(${this.statusCode ?? null}, ${this.kod ?? null}): ${this.yedek}`
  }
}

/** No connection, a time-out, a reply that cannot be read, or a refusal of our own. */
export class TeknikHata extends Hata {
  override readonly name = 'TeknikHata'
}

/** No connection, and nothing that a server could have acted on. */
export const ulasmadi = new TeknikHata('API’ye bağlanılamadı.', undefined, undefined, true)

/** A refusal that the server explained; the message is its own text. */
export class IsHatasi extends Hata {
  override readonly name = 'IsHatasi'
}
