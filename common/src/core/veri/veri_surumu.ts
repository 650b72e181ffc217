import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'

/** Counts the changes of server data. */
class VeriSurumu extends Notifier<number> {
  override build(): number {
    return 0
  }

  /** Call it after every successful write. Gives the count before. */
  artir(): number {
    const onceki = this.state
    this.state = onceki + 1
    return onceki
  }
}

/** Whatever shows server data watches this, and so is loaded again after every change. */
export const veriSurumuProvider = notifierProvider(() => new VeriSurumu())
