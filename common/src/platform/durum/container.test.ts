/*
 * Runs providers through a real `Container` and checks values, listener calls and build counts
 * together. Most tests share one module-level container, which is replaced after each test. A
 * `kutu` serves as the changeable source: a test writes to it through its notifier, then either
 * reads a dependent value, which brings it up to date at once, or awaits `bekle()` so that
 * scheduled listeners and the sweep of unused values get their turn. Whether the `await` comes
 * before or after a check is therefore part of what is tested.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { bekle } from '#common/core/test/bekle.ts'
import { AsyncValue } from './async_value.ts'
import { Container } from './container.ts'
import { AsyncNotifier, Notifier } from './notifier.ts'
import {
  asyncNotifierProvider,
  asyncProvider,
  extensionPoint,
  family,
  notifierProvider,
  type Provider,
  provider,
  type Ref,
} from './provider.ts'

/**
 * A source for the tests. Its build watches nothing, so no input can rebuild it and throw away
 * what `yaz` has written.
 */
class Kutu<T> extends Notifier<T> {
  constructor(private readonly ilk: T) {
    super()
  }
  build() {
    return this.ilk
  }
  yaz(deger: T) {
    this.state = deger
  }
}

const kutu = <T>(ilk: T) => notifierProvider(() => new Kutu(ilk))

let container = new Container()
afterEach(() => {
  container.dispose()
  container = new Container()
})

/**
 * Asks for the family member with its own argument, so the lookup ends at the element that is
 * being built. The type is written out because the initializer refers to itself and TypeScript
 * could not infer it.
 */
const kendineProvider: (x: number) => Provider<number> = family((x: number) =>
  provider((ref): number => ref.watch(kendineProvider(x)) + 1),
)

describe('watching', () => {
  // With 1 the parts are 2 and 3, with 10 they are 20 and 30. A mixed pair such as `20+3` would
  // show that one branch was updated without the other.
  test('a reader of two changed values is built once, and never sees one of them alone', async () => {
    const a = kutu(1)
    const iki = provider((ref) => ref.watch(a) * 2)
    const uc = provider((ref) => ref.watch(a) * 3)
    const gorulen: string[] = []
    const toplam = provider((ref) => {
      gorulen.push(`${ref.watch(iki)}+${ref.watch(uc)}`)
      return ref.watch(iki) + ref.watch(uc)
    })
    const haber = vi.fn()
    container.listen(toplam, haber)
    // Both writes fall in one task. The first marks the dependents and schedules the listener, the
    // second finds them marked already, so nothing is ever built for 2 and the listener goes
    // straight from 5 to 50.
    container.read(a.notifier).yaz(2)
    container.read(a.notifier).yaz(10)
    await bekle()
    expect(gorulen).toEqual(['2+3', '20+30'])
    expect(haber.mock.calls).toEqual([[50, 5]])
  })

  // Going from 1 to 3 leaves `tek` true, so its version stays and `sonuc` is not built. `b` was
  // only read and is no input: its 2 shows up only once 4 turns `tek` false and forces a build.
  test('an input that gives the same value again stops the change; read inputs do not pass it on', () => {
    const a = kutu(1)
    const b = kutu(1)
    const tek = provider((ref) => ref.watch(a) % 2 === 1)
    const build = vi.fn((ref: Ref) => `${ref.watch(tek)} ${ref.read(b)}`)
    const sonuc = provider(build)
    expect(container.read(sonuc)).toBe('true 1')
    container.read(a.notifier).yaz(3)
    container.read(b.notifier).yaz(2)
    expect(container.read(sonuc)).toBe('true 1')
    expect(build).toHaveBeenCalledOnce()
    container.read(a.notifier).yaz(4)
    expect(container.read(sonuc)).toBe('false 2')
  })

  // The build writes to its own input while it runs, so it ends with an input newer than the
  // version it saw and must stay marked. From 5 it returns 5 but leaves 6 behind; the next update
  // builds it again, and the listener gets 60 without ever getting 50.
  test('a build that changes what it has read is built again, and its readers hear of it', async () => {
    const a = kutu(1)
    const tek = provider((ref) => {
      const deger = ref.watch(a)
      if (deger % 2 === 1) ref.read(a.notifier).yaz(deger + 1)
      return deger
    })
    const sonuc = provider((ref) => ref.watch(tek) * 10)
    const haber = vi.fn()
    container.listen(sonuc, haber)
    await bekle()
    container.read(a.notifier).yaz(4)
    await bekle()
    container.read(a.notifier).yaz(5)
    await bekle()
    expect(haber.mock.calls.map(([deger]) => deger)).toEqual([40, 60])
  })

  // Each build collects its inputs anew. The second one does not reach `a`, which is then
  // released, so writing 2 marks nothing and the count stays at two.
  test('an input that is no longer asked for no longer counts', () => {
    const acik = kutu(true)
    const a = kutu(1)
    const build = vi.fn((ref: Ref) => (ref.watch(acik) ? ref.watch(a) : 0))
    const sonuc = provider(build)
    container.read(sonuc)
    container.read(acik.notifier).yaz(false)
    container.read(sonuc)
    container.read(a.notifier).yaz(2)
    container.read(sonuc)
    expect(build).toHaveBeenCalledTimes(2)
  })

  test('a set state reaches its own listeners at once, and one that fails does not silence the others', async () => {
    const a = kutu(1)
    const gorulen: number[] = []
    const hatalar: unknown[] = []
    // An error thrown by a listener is thrown again in a microtask and so arrives as an uncaught
    // exception. The handlers present before are taken off meanwhile, so that only `yakala` gets
    // it.
    const yakala = (hata: unknown) => hatalar.push(hata)
    process.on('uncaughtException', yakala)
    const onceki = process.listeners('uncaughtException').filter((f) => f !== yakala)
    for (const f of onceki) process.off('uncaughtException', f)
    container.listen(a, () => {
      throw new Error('bozuk')
    })
    container.listen(a, (deger) => gorulen.push(deger))
    container.read(a.notifier).yaz(2)
    // Checked before any `await`: a written state tells its direct listeners inside the write
    // itself.
    expect(gorulen).toEqual([2])
    await bekle()
    // Put back before the last check, so that a failure there cannot leave the process without its
    // handlers.
    for (const f of onceki) process.on('uncaughtException', f)
    process.off('uncaughtException', yakala)
    expect(hatalar).toEqual([new Error('bozuk')])
  })

  // The error is kept as the outcome of the build, so the second read throws it again without
  // building. `a` was noted as an input before the throw, which is why writing 5 leads to a new
  // build.
  test('a failed build throws at its readers and is built again only when something changed', () => {
    const a = kutu(0)
    const build = vi.fn((ref: Ref) => {
      if (ref.watch(a) === 0) throw new Error('sıfır')
      return ref.watch(a)
    })
    const p = provider(build)
    expect(() => container.read(p)).toThrow('sıfır')
    expect(() => container.read(p)).toThrow('sıfır')
    expect(build).toHaveBeenCalledOnce()
    container.read(a.notifier).yaz(5)
    expect(container.read(p)).toBe(5)
  })

  test('a value that needs itself says so', () => {
    // The element is building and has no outcome yet when it is asked for again, so it throws a
    // `StateError` instead of recursing without end.
    expect(() => container.read(kendineProvider(3))).toThrow('kendineProvider needs its own value')
  })
})

describe('asynchronous values', () => {
  /** An asynchronous provider whose answers the test gives. */
  function soru() {
    // Every build adds one entry to `cevaplar`, so `cevaplar[1]` answers the second build. Nothing
    // is built, and the list stays empty, until somebody reads or listens to `p`.
    const girdi = kutu('a')
    const cevaplar: { ver: (deger: string) => void; boz: (hata: unknown) => void }[] = []
    const p = asyncProvider((ref) => {
      ref.watch(girdi)
      const { promise, resolve, reject } = Promise.withResolvers<string>()
      cevaplar.push({ ver: resolve, boz: reject })
      return promise
    })
    // Not a mere look: reading brings `p` up to date and may start the next build, adding an entry
    // to `cevaplar`. The fields are copied into a plain object for `toEqual`.
    const durum = () => {
      const { loading, outdated, value, error, current } = container.read(p)
      return { loading, outdated, value, error, current }
    }
    return { p, girdi, cevaplar, durum }
  }
  const bos = { loading: false, outdated: false, value: undefined, error: undefined, current: undefined }

  // A refresh has unchanged inputs, so the old value still counts as `current`. A changed input
  // makes it a reload: the value stays visible but is `outdated`, and remains so through an error
  // until new data arrives.
  test('first load, refresh and reload are told apart, and keep the value before', async () => {
    const { p, girdi, cevaplar, durum } = soru()
    expect(durum()).toEqual({ ...bos, loading: true })
    cevaplar[0]?.ver('bir')
    await bekle()
    expect(durum()).toEqual({ ...bos, value: 'bir', current: 'bir' })

    // `refresh` invalidates and reads in one go, so the second build has started and `cevaplar[1]`
    // exists when the call returns.
    const yeni = container.refresh(p)
    expect(durum()).toEqual({ ...bos, loading: true, value: 'bir', current: 'bir' })
    cevaplar[1]?.ver('iki')
    expect(await yeni).toBe('iki')

    container.read(girdi.notifier).yaz('b')
    expect(durum()).toEqual({ ...bos, loading: true, outdated: true, value: 'iki' })
    const hata = new Error('yok')
    cevaplar[2]?.boz(hata)
    await bekle()
    expect(durum()).toEqual({ ...bos, outdated: true, value: 'iki', error: hata })
    // The failed answer did not start another build by itself, though the state was read after it.
    expect(cevaplar).toHaveLength(3)

    container.invalidate(p)
    expect(durum()).toEqual({ ...bos, loading: true, outdated: true, value: 'iki', error: hata })
    cevaplar[3]?.ver('üç')
    await bekle()
    expect(durum()).toEqual({ ...bos, value: 'üç', current: 'üç' })
  })

  // The invalidation marks `p` dirty before its input changes. A rebuild must still ask the
  // inputs, or this would pass for a refresh and keep `bir` as current.
  test('invalidated and with a changed input, the old value no longer counts', async () => {
    const { p, girdi, cevaplar, durum } = soru()
    durum()
    cevaplar[0]?.ver('bir')
    await bekle()
    container.invalidate(p)
    container.read(girdi.notifier).yaz('b')
    expect(durum()).toMatchObject({ outdated: true, current: undefined })
  })

  // Building `firmaAdi` raises the container's epoch to 1, and `liste` remembers 1 with its
  // answer. The new name raises it to 2, so `liste` drops the old value instead of showing it as
  // outdated, and the later error has none to carry along either.
  test('what was answered in one epoch never shows in the next, however far below that began', async () => {
    const firma = kutu('Ege')
    const firmaAdi = provider((ref) => ref.watch(firma), { epoch: true })
    const baglanti = provider((ref) => ({ firma: ref.watch(firmaAdi) }))
    // A plain variable that no build watches: swapping it changes only what the next build will
    // answer.
    let cevap: () => Promise<string>
    const liste = asyncProvider((ref) => {
      ref.watch(baglanti)
      return cevap()
    })
    cevap = async () => 'Ege'
    container.read(liste)
    await bekle()
    cevap = async () => {
      throw new Error('yok')
    }
    container.read(firma.notifier).yaz('Dağ')
    expect(container.read(liste)).toMatchObject({ loading: true, hasValue: false, value: undefined })
    await bekle()
    expect(container.read(liste)).toMatchObject({ hasError: true, hasValue: false, value: undefined })
  })

  // Before an answer is taken, its build must still stand, and that check brings the inputs up to
  // date first. So `eski` is refused because `girdi` changed, whether or not a new build has
  // begun.
  test('a late answer of an earlier build is dropped, also before anybody read the new one', async () => {
    const { p, girdi, cevaplar, durum } = soru()
    const haber = vi.fn()
    container.listen(p, haber)
    container.read(girdi.notifier).yaz('b')
    cevaplar[0]?.ver('eski')
    await bekle()
    expect(durum()).toEqual({ ...bos, loading: true })
    cevaplar[1]?.ver('yeni')
    await bekle()
    expect(durum().value).toBe('yeni')
    expect(haber.mock.calls.map(([deger]) => deger.value)).not.toContain('eski')
  })

  test('a build may await another and goes on watching afterwards; mounted tells when it was replaced', async () => {
    const { p, girdi, cevaplar } = soru()
    const b = kutu(1)
    const mounted: boolean[] = []
    const birlesik = asyncProvider(async (ref) => {
      const deger = await ref.watch(p.future)
      mounted.push(ref.mounted)
      return `${deger}${ref.watch(b)}`
    })
    const haber = vi.fn()
    container.listen(birlesik, haber)
    // The wait lets the listener start the second builds, so that `cevaplar[1]` exists below; the
    // optional call would otherwise silently do nothing.
    container.read(girdi.notifier).yaz('b')
    await bekle()
    cevaplar[0]?.ver('eski')
    cevaplar[1]?.ver('x')
    await bekle()
    expect(container.read(birlesik).value).toBe('x1')
    container.read(b.notifier).yaz(2)
    await bekle()
    expect(container.read(birlesik).value).toBe('x2')
    // The first build wakes with `eski` after it was replaced. The second gets `x` and watches `b`
    // after its `await`, which still counts as an input and brings about the third.
    expect(mounted).toEqual([false, true, true])
  })

  test('the future of a value given in advance settles with it', async () => {
    const { p } = soru()
    const kurulu = new Container({ overrides: [p.overrideWithValue(AsyncValue.data('hazır'))] })
    expect(await kurulu.read(p.future)).toBe('hazır')
    const bozuk = new Container({ overrides: [p.overrideWithValue(AsyncValue.error('bozuk'))] })
    await expect(bozuk.read(p.future)).rejects.toBe('bozuk')
  })
})

describe('notifiers', () => {
  // The object is created once per element and attached to each new build. Writing 20 to `taban`
  // builds the state afresh, so the result is 20 and not 21: the increment is lost with the old
  // state.
  test('the object outlives its builds, the state does not', () => {
    const taban = kutu(10)
    class Sayac extends Notifier<number> {
      build() {
        return this.ref.watch(taban)
      }
      arttir() {
        this.state += 1
      }
    }
    const sayac = notifierProvider(() => new Sayac())
    const nesne = container.read(sayac.notifier)
    nesne.arttir()
    expect(container.read(sayac)).toBe(11)
    container.read(taban.notifier).yaz(20)
    expect(container.read(sayac)).toBe(20)
    expect(container.read(sayac.notifier)).toBe(nesne)
  })

  test('an asynchronous notifier changes its answer, and its future follows', async () => {
    class Liste extends AsyncNotifier<string[]> {
      async build() {
        return ['a']
      }
      ekle(ad: string) {
        // Writing a state that is not loading clears the stored future, so the next request for it
        // is answered from the new list, not by the promise of the build.
        this.state = AsyncValue.data([...(this.state.value ?? []), ad])
      }
    }
    const liste = asyncNotifierProvider(() => new Liste())
    expect(await container.read(liste.future)).toEqual(['a'])
    container.read(liste.notifier).ekle('b')
    expect(container.read(liste).value).toEqual(['a', 'b'])
    expect(await container.read(liste.future)).toEqual(['a', 'b'])
  })
})

describe('life time', () => {
  // Each build returns a new object, so identity tells whether a value was kept or built again,
  // while `bitti` counts the builds that ended.
  function omurlu(options = { autoDispose: true }) {
    const bitti = vi.fn()
    const build = vi.fn((ref: Ref) => {
      ref.onDispose(bitti)
      return {}
    })
    return { p: provider(build, options), bitti, build }
  }

  test('what nobody watches is dropped at the end of the turn, with what only it used', async () => {
    const alt = omurlu()
    const ust = provider((ref) => ref.watch(alt.p), { autoDispose: true })
    const birak = container.listen(ust, () => {})
    await bekle()
    expect(alt.bitti).not.toHaveBeenCalled()
    birak()
    // Listening again in the same turn comes before the sweep, which then finds `ust` in use and
    // leaves both values alone.
    const yeniden = container.listen(ust, () => {})
    await bekle()
    expect(alt.bitti).not.toHaveBeenCalled()
    yeniden()
    expect(alt.bitti).not.toHaveBeenCalled()
    // Dropping `ust` releases `alt` while the sweep is still walking its set, so both go in the
    // same turn.
    await bekle()
    expect(alt.bitti).toHaveBeenCalledOnce()
    container.read(ust)
    expect(alt.build).toHaveBeenCalledTimes(2)
  })

  // Listening ends as soon as it began, yet the value is not droppable; only disposing of the
  // container ends its build.
  test('without autoDispose it lives for the whole run', async () => {
    const { p, bitti } = omurlu({ autoDispose: false })
    container.listen(p, () => {})()
    await bekle()
    expect(bitti).not.toHaveBeenCalled()
    container.dispose()
    expect(bitti).toHaveBeenCalledOnce()
  })

  test('keepAlive holds it until released or built again', async () => {
    const tutulan: { birak: () => void; ref: Ref }[] = []
    const p = provider(
      (ref) => {
        tutulan.push({ birak: ref.keepAlive(), ref })
      },
      { autoDispose: true },
    )
    container.read(p)
    await bekle()
    expect(tutulan[0]?.ref.mounted).toBe(true)
    container.invalidate(p)
    container.read(p)
    expect(tutulan[0]?.ref.mounted).toBe(false)
    // The second build has a hold of its own. The first hold was cleared when its build ended, so
    // releasing it late does nothing and must not drop the new value.
    tutulan[0]?.birak()
    await bekle()
    expect(tutulan[1]?.ref.mounted).toBe(true)
    tutulan[1]?.birak()
    await bekle()
    expect(tutulan[1]?.ref.mounted).toBe(false)
  })

  // While the second build waits its 10 ms, it has not yet asked for `alt.p`. The inputs of the
  // build before are released only once the new one settles; otherwise the sweep would drop
  // `alt.p` and the result would be another object.
  test('an input asked for after an await stays while the new build is still on its way to it', async () => {
    const alt = omurlu()
    const a = kutu(1)
    const p = asyncProvider(async (ref) => {
      ref.watch(a)
      await bekle(10)
      return ref.watch(alt.p)
    })
    container.listen(p, () => {})
    const ilk = await container.read(p.future)
    container.read(a.notifier).yaz(2)
    expect(await container.read(p.future)).toBe(ilk)
    expect(alt.build).toHaveBeenCalledOnce()
  })
})

describe('overrides and families', () => {
  // Has the same single field as the record `{ kurus: 5 }`, so that only the class can tell the
  // two apart.
  class Tutar {
    constructor(readonly kurus: number) {}
  }

  // Each row holds a label, two arguments and whether they must lead to the same value. A field
  // that is `undefined` counts as absent, and a field name that contains `:` or `,` must not be
  // taken for two fields.
  test.each([
    ['records, whatever the order', { a: 1, b: 'x' }, { b: 'x', a: 1, c: undefined }, true],
    ['amounts', { t: new Tutar(5) }, { t: new Tutar(5) }, true],
    ['different amounts', new Tutar(5), new Tutar(6), false],
    ['an amount and a record', new Tutar(5), { kurus: 5 }, false],
    ['days', Temporal.PlainDate.from('2025-03-05'), Temporal.PlainDate.from('2025-03-05'), true],
    ['a moment and its text', Temporal.Instant.from('2025-03-05T00:00Z'), '2025-03-05T00:00:00Z', false],
    ['a number and its text', 1, '1', false],
    ['sets', new Set([1, 2]), new Set([2, 1]), true],
    ['names that look like fields', { 'a:1,b': 2 }, { a: 1, b: 2 }, false],
  ])('the key of a family compares %s by value', (_, a, b, esit) => {
    // Every element builds its own object, so `toBe` holds only if both arguments gave the same
    // key.
    const f = family((x: unknown) => provider(() => ({ x })))
    expect(container.read(f(a)) === container.read(f(b))).toBe(esit)
  })

  // An override replaces the recipe for one key only: `f(2)` is given in advance while `f(1)` is
  // built as usual, and the shared container still builds its own `f(2)`.
  test('a container may be given its own values; an extension point without one throws', () => {
    const nokta = extensionPoint<string>('noktaProvider override edilmedi')
    const f = family((x: number) => provider(() => `gerçek ${x}`))
    expect(() => container.read(nokta)).toThrow('noktaProvider override edilmedi')
    const baska = new Container({
      overrides: [nokta.overrideWithValue('verildi'), f(2).overrideWithValue('tek')],
    })
    expect([baska.read(nokta), baska.read(f(1)), baska.read(f(2))]).toEqual(['verildi', 'gerçek 1', 'tek'])
    expect(container.read(f(2))).toBe('gerçek 2')
  })
})
