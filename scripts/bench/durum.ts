/*
 * Compares the cost of telling 1,000 subscribers of one state change with that of calling the same
 * functions directly. Both run in each round with the same number, and the ratio is taken between
 * their median times.
 */
import { Container } from '../../common/src/platform/durum/container.ts'
import { Notifier } from '../../common/src/platform/durum/notifier.ts'
import { notifierProvider } from '../../common/src/platform/durum/provider.ts'
import type { Olcum } from '../bench.ts'

class Sayac extends Notifier<number> {
  build() {
    return 0
  }
  yaz(deger: number) {
    this.state = deger
  }
}

const izleyen = 1000
const tur = 5000

/** One change that 1,000 watchers hear of, against calling 1,000 functions in a loop. */
export async function olc(): Promise<Olcum> {
  let toplam = 0
  const duy = Array.from({ length: izleyen }, () => (deger: number) => {
    toplam += deger
  })
  const container = new Container()
  const sayacProvider = notifierProvider(() => new Sayac())
  const sayac = container.read(sayacProvider.notifier)
  // The watcher reads the value from the container itself, so that read is part of the measured
  // cost.
  for (const f of duy) container.subscribe(sayacProvider, () => f(container.read(sayacProvider)))

  const sureler: [dongu: number[], durum: number[]] = [[], []]
  for (let n = 1; n <= tur; n += 1) {
    const herkeseSoyle = () => {
      for (const f of duy) f(n)
    }
    const isler = [herkeseSoyle, () => sayac.yaz(n)]
    for (const [i, is] of isler.entries()) {
      const bas = performance.now()
      is()
      sureler[i]?.push(performance.now() - bas)
    }
  }
  // Each n reaches 1,000 functions twice, by the loop and by the container: 2 × 1,000 × (1 + … +
  // 5,000) = 25,005,000,000. A single missed call makes the sum too small.
  if (toplam !== tur * (tur + 1) * izleyen) throw new Error('Not everybody heard of every change.')
  const [dongu = 0, durum = 0] = sureler.map((s) => s.sort((a, b) => a - b)[tur / 2] ?? 0)
  return {
    ad: 'A change seen by 1,000 watchers, against a loop over 1,000 callbacks',
    oran: durum / dongu,
    not: `${(durum * 1000).toFixed(0)} µs a change, ${((durum * 1e6) / izleyen).toFixed(0)} ns a watcher`,
  }
}
