import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'

class Sayac extends Notifier<number> {
  override build(): number {
    return 0
  }

  artir(): void {
    this.state += 1
  }
}

/** Counts how often something has happened: whoever watches it learns of each time. */
export const sayac = () => notifierProvider(() => new Sayac())
