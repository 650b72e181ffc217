import { ArgumentError, FormatError } from '../../platform/hatalar.ts'

const enCok = Number.MAX_SAFE_INTEGER

/** Turkish lira, held as a whole number of kuruş. Stops at the largest whole numbers that are still exact. */
export class Para {
  static readonly sifir = new Para(0)

  readonly kurus: number

  constructor(kurus: number) {
    // The sum turns a negative zero into zero.
    this.kurus = Math.max(-enCok, Math.min(enCok, kurus)) + 0
    if (!Number.isInteger(this.kurus)) throw new ArgumentError('kurus', 'Not a whole number.', kurus)
  }

  static topla(tutarlar: Iterable<Para>): Para {
    let toplam = Para.sifir
    for (const tutar of tutarlar) toplam = toplam.arti(tutar)
    return toplam
  }

  static enKucuk(a: Para, b: Para): Para {
    return a.kurus > b.kurus ? b : a
  }

  /** The amount where it is greater than zero, else zero. */
  static enBuyuk(a: Para): Para {
    return a.kurus > 0 ? a : Para.sifir
  }

  /**
   * The amount of a server's decimal number, halves away from zero. It goes by the number's decimal text,
   * so that 1.005 is 101 kuruş, although its binary value lies just below.
   */
  static sayidan(sayi: number): Para {
    if (!Number.isFinite(sayi)) throw new FormatError(`Geçersiz para değeri: ${sayi}`)
    const buyukluk = Math.abs(sayi)
    if (buyukluk < 0.001) return Para.sifir
    // Larger numbers do not fit anyway, and their text would have an exponent.
    const [lira = '', kesir = ''] = String(Math.min(buyukluk, 1e20)).split('.')
    const kurus = Number(lira + kesir.slice(0, 2).padEnd(2, '0')) + (Number(kesir[2] ?? 0) >= 5 ? 1 : 0)
    return new Para(sayi < 0 ? -kurus : kurus)
  }

  /** The amount of a wire record's field; a missing one is zero. */
  static dtodan(sayi: number | null | undefined): Para {
    return Para.dtodanBos(sayi) ?? Para.sifir
  }

  /** The amount of a wire record's field; a missing one stays missing. */
  static dtodanBos(sayi: number | null | undefined): Para | undefined {
    return sayi === null || sayi === undefined ? undefined : Para.sayidan(sayi)
  }

  /** The amount that a user typed the Turkish way, or none. */
  static metindenAyristir(metin: string): Para | undefined {
    let sade = metin.trim().replace(/[ ₺]/g, '')
    const virgul = sade.lastIndexOf(',')
    if (virgul >= 0) {
      sade = `${sade.slice(0, virgul).replaceAll('.', '')}.${sade.slice(virgul + 1)}`
    } else if (/^\d{1,3}(\.\d{3})+$/.test(sade)) {
      sade = sade.replaceAll('.', '')
    }
    const [, lira, kesir = ''] = /^(\d+)(?:\.(\d{0,2}))?$/.exec(sade) ?? []
    if (lira === undefined) return undefined
    const kurus = Number(lira + kesir.padEnd(2, '0'))
    return Number.isSafeInteger(kurus) ? new Para(kurus) : undefined
  }

  /** The amount as wire records carry it. */
  dtoya(): number {
    return this.kurus / 100
  }

  arti(b: Para): Para {
    return new Para(this.kurus + b.kurus)
  }

  eksi(b: Para): Para {
    return new Para(this.kurus - b.kurus)
  }

  ters(): Para {
    return new Para(-this.kurus)
  }

  /** Negative, zero or positive. */
  karsilastir(b: Para): number {
    return Math.sign(this.kurus - b.kurus)
  }

  esit(b: Para | null | undefined): boolean {
    return this.kurus === b?.kurus
  }

  toString(): string {
    return `Para(${this.kurus} kuruş)`
  }
}
