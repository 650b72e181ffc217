import { gunBasi, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { formTaslagiProvider } from '#common/core/taslak/form_taslagi_deposu.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import type { IslemFormu } from '../model/konaklama_istegi.ts'

interface IslemFormuAlanlari {
  /** The day of the operation, as its local midnight. */
  readonly tarih: Temporal.PlainDateTime
  /** From the first attempt to save on, the form shows what is missing. */
  readonly denendi: boolean
}

/** Holds the inputs of a stay operation. `F` is built from its fields and never changes. */
export abstract class IslemFormuNotifier<F extends IslemFormuAlanlari> extends Notifier<F> {
  constructor(
    private readonly anahtar: IslemFormu,
    private readonly Form: new (alanlar: Partial<F>) => F,
  ) {
    super()
  }

  /** What a forced end of the session has interrupted, given out once. */
  protected taslak(): F | undefined {
    const { Form } = this
    return this.ref.read(formTaslagiProvider).al(this.anahtar, (deger): deger is F => deger instanceof Form)
  }

  protected degistir(alanlar: Partial<F>): void {
    this.state = new this.Form({ ...this.state, ...alanlar })
  }

  tarihSec(tarih: TarihSaat): void {
    this.degistir({ tarih: gunBasi(tarih) } as Partial<F>)
  }

  denendi(): void {
    this.degistir({ denendi: true } as Partial<F>)
  }
}
