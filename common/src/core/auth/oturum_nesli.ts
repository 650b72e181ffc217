import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'

/** Counts the sessions: rises with every sign-in and every change of company, never at a renewal. */
class OturumNesli extends Notifier<number> {
  override build(): number {
    return 0
  }

  artir(): void {
    this.state += 1
  }
}

export const oturumNesliProvider = notifierProvider(() => new OturumNesli())
