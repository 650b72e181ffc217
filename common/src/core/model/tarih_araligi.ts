import { kendiGunu, type TarihSaat } from './tarih_saat.ts'

/** A range of whole days; both ends belong to it and are held as their local midnight. */
export class TarihAraligi {
  private constructor(
    readonly baslangic: Temporal.PlainDateTime,
    readonly bitis: Temporal.PlainDateTime,
  ) {}

  /** From the day of one value to the day of the other, each as the value itself holds it. */
  static gunler(a: TarihSaat, b: TarihSaat): TarihAraligi {
    return new TarihAraligi(kendiGunu(a).toPlainDateTime(), kendiGunu(b).toPlainDateTime())
  }

  esit(b: TarihAraligi | null | undefined): boolean {
    return !!b && this.baslangic.equals(b.baslangic) && this.bitis.equals(b.bitis)
  }

  toString(): string {
    return `TarihAraligi(baslangic: ${this.baslangic}, bitis: ${this.bitis})`
  }
}
