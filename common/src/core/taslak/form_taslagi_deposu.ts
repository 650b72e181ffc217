import { provider } from '#common/platform/durum/provider.ts'
import type { KayitDurumu } from '../kayit/kayit_durumu.ts'

type Kayit = KayitDurumu<unknown, unknown>

/** What is known of the save of a form, its key at least. */
export type FormKaydi = Partial<Kayit> & Pick<Kayit, 'anahtar'>

export interface KurtarilanForm {
  readonly girdi: unknown
  readonly kayit: FormKaydi
  /** The day on which it was opened. */
  readonly acilis?: Temporal.PlainDateTime
  /** The record that it was opened on, with the key of its provider. */
  readonly acilan?: { readonly anahtar: string; readonly kayit: unknown } | undefined
}

interface Kaynak {
  /** By which the form finds itself again; it tells for example whose form it is. */
  readonly anahtar: string
  /** The location that opens the form again. */
  readonly rota: string
  /** Gives the form as it is now, or nothing when there is nothing to rescue. */
  readonly yakalayici: () => KurtarilanForm | undefined
}

interface Taslak {
  readonly sahip: string
  readonly anahtar: string
  readonly rota: string
  form: KurtarilanForm
  /** The owner has signed in again. */
  hazir: boolean
  yonlendirildi: boolean
}

/**
 * Keeps the open form when a session ends by force, until the same user signs in again for the same company.
 * In memory only.
 */
export class FormTaslagiDeposu {
  readonly #kaynaklar = new Set<Kaynak>()
  #taslak: Taslak | undefined

  /** Registers a form while it is on screen. Returns the end of it. */
  kaynakEkle(kaynak: Kaynak): () => void {
    this.#kaynaklar.add(kaynak)
    return () => this.#kaynaklar.delete(kaynak)
  }

  /** Keeps the newest form that has something to rescue, or the one that has not come back yet. Tells whether there is one. */
  yakala(sahip: string): boolean {
    for (const { anahtar, rota, yakalayici } of [...this.#kaynaklar].reverse()) {
      let form: KurtarilanForm | undefined
      try {
        form = yakalayici()
      } catch {
        // A form that cannot be read is lost. The session must end all the same.
      }
      if (!form) continue
      this.#taslak = { sahip, anahtar, rota, form, hazir: false, yonlendirildi: false }
      break
    }
    return this.#taslak !== undefined
  }

  temizle(): void {
    this.#taslak = undefined
  }

  /** The server has refused the request with this key after all: its form can be edited again. */
  reddedildi(islemAnahtari: string): void {
    const taslak = this.#taslak
    if (taslak?.form.kayit.anahtar !== islemAnahtari) return
    const { istek: _, ...kayit } = taslak.form.kayit
    taslak.form = { ...taslak.form, kayit: { ...kayit, asama: 'duzenleniyor' } }
  }

  oturumAcildi(sahip: string): void {
    if (this.#taslak?.sahip === sahip) Object.assign(this.#taslak, { hazir: true, yonlendirildi: false })
    else this.temizle()
  }

  /** The location to open after signing in again, given out once. */
  yonlendirilecekRota(): string | undefined {
    if (!this.#taslak?.hazir || this.#taslak.yonlendirildi) return undefined
    this.#taslak.yonlendirildi = true
    return this.#taslak.rota
  }

  /** What was rescued of a form. It stays here until the form says that it has it. */
  bak(anahtar: string): KurtarilanForm | undefined {
    const taslak = this.#taslak
    return taslak?.hazir && taslak.anahtar === anahtar ? taslak.form : undefined
  }

  /** The record that a form on its way back was opened on: one read afresh may say what its user has never seen. */
  acilan(anahtar: string): unknown {
    const acilan = this.#taslak?.hazir ? this.#taslak.form.acilan : undefined
    return acilan?.anahtar === anahtar ? acilan.kayit : undefined
  }

  alindi(anahtar: string): void {
    if (this.bak(anahtar)) this.temizle()
  }
}

export const formTaslagiProvider = provider(() => new FormTaslagiDeposu())
