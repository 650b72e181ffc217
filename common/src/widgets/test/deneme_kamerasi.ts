/*
 * Takes the place of the scanner's camera in tests: it draws nothing, and okut passes texts to the
 * callback that gorunum was given. Pausing, resuming and closing only leave a word in durum for a
 * test to read.
 */
import type { GorulenKod } from '../okutucu/kod_bul.ts'
import type { FenerDurumu, OkutucuKamerasi } from '../okutucu/okutucu_kamerasi.ts'
import { Izlenen } from '../temel/izlenen.ts'

/** A camera that sees only what the test shows it. */
export class DenemeKamerasi implements OkutucuKamerasi {
  readonly fener = new Izlenen<FenerDurumu>('yok')
  /**
   * Not set before gorunum has run, and replaced each time it runs again.
   */
  okut!: (...metinler: string[]) => void
  durum = ''

  gorunum(_: unknown, okundu: (kodlar: readonly GorulenKod[]) => void) {
    this.okut = (...metinler) => okundu(metinler.map((metin) => ({ metin, ortada: true, kesinlik: 1 })))
    return null
  }

  async duraklat() {
    this.durum = 'duraklatildi'
  }

  async surdur() {
    this.durum = 'okuyor'
  }

  async kapat() {
    this.durum = 'kapali'
  }

  async feneriDegistir() {
    // The first call goes from 'yok' to 'acik', since only 'acik' turns to 'kapali'.
    this.fener.deger = this.fener.deger === 'acik' ? 'kapali' : 'acik'
  }
}
