/*
 * Compares the container with plain recomputation on random graphs of values, 400 seeds with 25
 * steps each. Every node carries both a provider and a function that works out the same number
 * from the sources without any cache. Each step starts or ends a subscription, writes sources
 * between reads, covers or uncovers stages, and then checks what the listeners saw last. A failed
 * comparison names its seed and step.
 */
import { expect, test } from 'vitest'
import { zar } from '#common/core/test/zar.ts'
import { Container } from './container.ts'
import { Notifier } from './notifier.ts'
import {
  type AsyncProvider,
  asyncProvider,
  type NotifierProvider,
  notifierProvider,
  type Provider,
  provider,
} from './provider.ts'
import { Stage } from './stage.ts'

class Kutu extends Notifier<number> {
  build() {
    return 0
  }
  yaz(deger: number) {
    this.state = deger
  }
}

interface Dugum {
  provider: Provider<number> | AsyncProvider<number>
  /** The value worked out from the sources alone. */
  hesapla: () => number
}

/**
 * Values over other values: which inputs a node reads depends on the first one, and so few results are
 * possible that many changes end on the way. Some are dropped when unwatched, some arrive later.
 */
function agac(at: (sinir: number) => number) {
  // `deger` repeats what was written to the box; the two must be set together, or `hesapla` works
  // from other numbers.
  const kaynaklar: { kutu: NotifierProvider<Kutu, number>; deger: number }[] = []
  const dugumler: Dugum[] = []
  for (let i = 0; i < 3; i += 1) {
    const kaynak = { kutu: notifierProvider(() => new Kutu()), deger: 0 }
    kaynaklar.push(kaynak)
    dugumler.push({ provider: kaynak.kutu, hesapla: () => kaynak.deger })
  }
  for (let i = 0; i < 9; i += 1) {
    // Inputs come only from nodes made earlier, so no cycle can arise. The same node may be picked
    // twice.
    const girdiler = Array.from({ length: 1 + at(3) }, () => dugumler[at(dugumler.length)] as Dugum)
    const kalan = 2 + at(3)
    const formul = (oku: (girdi: Dugum) => number) => {
      const [ilk, ...digerleri] = girdiler as [Dugum, ...Dugum[]]
      let toplam = oku(ilk)
      // With a first input of 4, `atlanan` is 1 and the first of the others is left out; with 3 it
      // is 0 and all are read.
      const atlanan = toplam % 3
      for (const [sira, girdi] of digerleri.entries()) if (sira + 1 !== atlanan) toplam += oku(girdi)
      return toplam % kalan
    }
    const options = { autoDispose: at(2) === 0 }
    // One asynchronous input makes the node asynchronous too, since a plain build could not wait
    // for its number.
    const gecGelir = at(4) === 0 || girdiler.some((girdi) => 'future' in girdi.provider)
    dugumler.push({
      hesapla: () => formul((girdi) => girdi.hesapla()),
      provider: gecGelir
        ? asyncProvider(async (ref) => {
            const okunan = new Map<Dugum, number>()
            for (const girdi of girdiler) {
              const p = girdi.provider
              okunan.set(girdi, 'future' in p ? await ref.watch(p.future) : ref.watch(p))
            }
            return formul((girdi) => okunan.get(girdi) as number)
          }, options)
        : provider((ref) => formul((girdi) => ref.watch(girdi.provider as Provider<number>)), options),
    })
  }
  return { kaynaklar, dugumler }
}

test('whatever changes, a value is what plain recomputation gives, also for who only listens, or was covered meanwhile', async () => {
  for (let tohum = 1; tohum <= 400; tohum += 1) {
    const at = zar(tohum)
    const { kaynaklar, dugumler } = agac(at)
    const kap = new Container()
    const sayfa = new Stage()
    const parca = new Stage(sayfa)
    const yerler = [new Stage(), sayfa, parca]
    const dinlenen = new Map<Dugum, { son: unknown; birak: () => void; yer: Stage }>()
    // A loading or outdated answer has no `current`, so it gives `undefined` and fails the
    // comparison.
    const sade = (deger: unknown) =>
      typeof deger === 'number' ? deger : (deger as { current?: number }).current
    for (let adim = 0; adim < 25; adim += 1) {
      const dugum = dugumler[at(dugumler.length)] as Dugum
      const dinleyen = dinlenen.get(dugum)
      if (dinleyen) {
        dinleyen.birak()
        dinlenen.delete(dugum)
      } else if (at(2) === 0) {
        const oku = () => {
          yeni.son = kap.read<unknown>(dugum.provider)
        }
        const yeni = {
          son: kap.read<unknown>(dugum.provider),
          birak: () => {},
          yer: yerler[at(3)] as Stage,
        }
        yeni.birak = kap.subscribe(dugum.provider, oku, yeni.yer)
        dinlenen.set(dugum, yeni)
      }
      // Reads between the writes leave the graph partly updated and partly marked, where a missed
      // mark would show. Asynchronous nodes are only started here, as their answer cannot be there
      // yet.
      for (let i = at(3); i > 0; i -= 1) {
        const kaynak = kaynaklar[at(kaynaklar.length)]!
        kaynak.deger = at(6)
        kap.read(kaynak.kutu.notifier).yaz(kaynak.deger)
        const okunan = dugumler[at(dugumler.length)] as Dugum
        if ('future' in okunan.provider) kap.read(okunan.provider)
        else expect(kap.read(okunan.provider), `${tohum}/${adim}`).toBe(okunan.hesapla())
      }
      sayfa.shown = at(3) > 0
      parca.shown = at(3) > 0
      // Scheduled listeners and chains of awaited builds finish before the comparison.
      await new Promise((sonra) => setImmediate(sonra))
      for (const [dinlenenDugum, { son, yer }] of dinlenen) {
        // Who is covered may hold an old value, but once uncovered must have caught up within this
        // same wait.
        if (yer.shown) expect(sade(son), `${tohum}/${adim}`).toBe(dinlenenDugum.hesapla())
      }
    }
    kap.dispose()
  }
})
