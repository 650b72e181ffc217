import { provider } from '#common/platform/durum/provider.ts'

interface Kaynak {
  /** By which the form finds its own draft again; it tells for example whose form it is. */
  readonly anahtar: string
  /** The location that opens the form again. */
  readonly rota: string
  /** Gives the form's present value, or `undefined` when there is nothing to rescue. */
  readonly yakalayici: () => unknown
}

interface Taslak {
  readonly sahip: string
  readonly anahtar: string
  readonly rota: string
  readonly deger: unknown
  /** The owner has signed in again. */
  hazir: boolean
  yonlendirildi: boolean
}

/**
 * Keeps the open form when a session ends by force, until the same user signs in again for the same company.
 * In memory only.
 */
export class FormTaslagiDeposu {
  readonly #kaynaklar = new Map<number, Kaynak>()
  #sonId = 0
  #taslak: Taslak | undefined

  /** Registers a form while it is on screen. */
  kaynakEkle(kaynak: Kaynak): number {
    this.#sonId += 1
    this.#kaynaklar.set(this.#sonId, kaynak)
    return this.#sonId
  }

  kaynakSil(id: number): void {
    this.#kaynaklar.delete(id)
  }

  /** Keeps the newest form that has something to rescue. Tells whether there was one. */
  yakala(sahip: string): boolean {
    this.#taslak = undefined
    for (const { anahtar, rota, yakalayici } of [...this.#kaynaklar.values()].reverse()) {
      const deger = yakalayici()
      if (deger === undefined || deger === null) continue
      this.#taslak = { sahip, anahtar, rota, deger, hazir: false, yonlendirildi: false }
      break
    }
    return this.#taslak !== undefined
  }

  temizle(): void {
    this.#taslak = undefined
  }

  oturumAcildi(sahip: string): void {
    if (this.#taslak?.sahip === sahip) this.#taslak.hazir = true
    else this.temizle()
  }

  /** The location to open after signing in again, given out once. */
  yonlendirilecekRota(): string | undefined {
    if (!this.#taslak?.hazir || this.#taslak.yonlendirildi) return undefined
    this.#taslak.yonlendirildi = true
    return this.#taslak.rota
  }

  /** Hands the rescued value to the form, once. `uygunMu` tells whether it is a value of that form. */
  al<T>(anahtar: string, uygunMu: (deger: unknown) => deger is T): T | undefined {
    const taslak = this.#taslak
    if (!taslak?.hazir || taslak.anahtar !== anahtar || !uygunMu(taslak.deger)) return undefined
    this.temizle()
    return taslak.deger
  }
}

export const formTaslagiProvider = provider(() => new FormTaslagiDeposu())
