/** The signed-in session. Two are the same only when they are the same object. */
export class Oturum {
  readonly urunToken!: string
  readonly kullaniciAdi!: string
  readonly adSoyad?: string | undefined
  readonly tenantAd!: string
  readonly roller!: readonly string[]
  /** Without it the session can neither be renewed nor change company. */
  readonly yenilemeToken?: string | undefined
  /** The company that the renewal token is for, where another tab has changed to it. Never stored. */
  readonly yenilemeTenantId?: string | undefined
  /** The user's id, as the token told it at sign-in. */
  readonly sub?: string | undefined

  constructor(alanlar: Omit<Oturum, 'yenilendi' | 'toString' | 'toJSON'>) {
    Object.assign(this, alanlar)
  }

  yenilendi(urunToken: string, yenilemeToken: string): Oturum {
    return new Oturum({ ...this, urunToken, yenilemeToken, yenilemeTenantId: undefined })
  }

  /** Never the tokens. */
  toString(): string {
    return `Oturum(${this.kullaniciAdi} @ ${this.tenantAd})`
  }

  toJSON(): string {
    return this.toString()
  }
}
