import { Notifier } from '#common/platform/durum/notifier.ts'

export interface FormGirdisi {
  /** From the first attempt to save on, the form shows what is missing. */
  readonly denendi: boolean
}

/** Holds the inputs of a form. `F` is a plain record, or an object whose fields are all there is to it. */
export abstract class FormNotifier<F extends FormGirdisi> extends Notifier<F> {
  degistir(alanlar: Partial<F>): void {
    this.state = Object.assign(Object.create(Object.getPrototypeOf(this.state)), this.state, alanlar)
  }

  denendi(): void {
    this.degistir({ denendi: true } as Partial<F>)
  }

  /** Takes back what a forced end of the session has interrupted. */
  geriYukle(girdi: F): void {
    this.state = girdi
  }
}
