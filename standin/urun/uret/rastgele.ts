/** Numbers that look random and are the same for the same seed, so that tests can rely on the records. */
export class Rastgele {
  readonly #tohum: number
  #durum: number

  constructor(tohum: number) {
    this.#tohum = tohum
    this.#durum = tohum
  }

  /** A generator of its own for a part, so that more numbers drawn in one part change nothing in another. */
  dal(ad: string | number): Rastgele {
    const metin = `${this.#tohum} ${ad}`
    return new Rastgele(
      [...metin].reduce((toplam, harf) => Math.imul(toplam ^ harf.charCodeAt(0), 0x01000193), 7),
    )
  }

  /** From 0 up to, not including, 1. */
  sayi(): number {
    this.#durum = (this.#durum + 0x6d2b79f5) | 0
    let t = Math.imul(this.#durum ^ (this.#durum >>> 15), 1 | this.#durum)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32
  }

  /** A whole number, both ends included. */
  tam(enAz: number, enCok: number): number {
    return enAz + Math.floor(this.sayi() * (enCok - enAz + 1))
  }

  olasi(oran: number): boolean {
    return this.sayi() < oran
  }

  sec<T>(liste: readonly T[]): T {
    return liste[this.tam(0, liste.length - 1)] as T
  }

  karistir<T>(liste: readonly T[]): T[] {
    const sonuc = [...liste]
    for (let i = sonuc.length - 1; i > 0; i--) {
      const j = this.tam(0, i)
      ;[sonuc[i], sonuc[j]] = [sonuc[j] as T, sonuc[i] as T]
    }
    return sonuc
  }

  rakamlar(adet: number): string {
    return Array.from({ length: adet }, () => this.tam(0, 9)).join('')
  }

  uuid(): string {
    const [a, b, c, d] = [0, 0, 0, 0].map(() =>
      Math.floor(this.sayi() * 2 ** 32)
        .toString(16)
        .padStart(8, '0'),
    )
    const [b1, b2, c1, c2] = [b?.slice(0, 4), b?.slice(5), c?.slice(1, 4), c?.slice(4)]
    return `${a}-${b1}-4${b2}-8${c1}-${c2}${d}`
  }
}
