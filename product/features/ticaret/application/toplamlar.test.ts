/*
 * Checks when the totals of a sale form are asked for and which answer is shown, against a fake
 * server and fake timers. `taslak` opens a form whose server answers late or fails depending on
 * the discount, and `gorunen` boils the state down to a short string. The table of steps then
 * types discounts, moves the clock and compares that string. The tests after it cover input that
 * does not affect the totals, the default tax rate and a missing network.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { type DenemeIstegi, ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { tazele } from '#common/core/veri/tazelik.ts'
import { satis } from '#product/features/satis/application/satis.ts'
import type { BelgeFormu } from './belge_formu.ts'
import { SatirGirdisi } from './satir_girdisi.ts'
import { varsayilanKdvProvider } from './varsayilan_kdv.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** A new sale whose server answers after `sure` milliseconds, or refuses, as the discount tells it to. */
async function taslak() {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla('/api/SatisBelge/Hesapla', ({ govde }: DenemeIstegi) => {
    // A new document sends its discount as the first item, so this is the number that was typed.
    // The sum is 100 less that number: 1 gives 99 and 12 gives 88, while 9 is refused with a 500.
    const iskonto = (govde as { maliKalemler: { tutar: number }[] }).maliKalemler[0]!.tutar
    const yanit = iskonto === 9 ? ret(500) : zarf({ tutar: 100 - iskonto })
    // 3 is slow: its answer comes after that of whatever is asked next.
    return new Promise((cevapla) => setTimeout(() => cevapla(yanit), iskonto === 3 ? 2000 : 100))
  })
  const form = satis.form({})
  const toplamlar = satis.toplamlar({})
  // The totals and the question behind them are disposed of when nobody listens. This listener
  // keeps them, and a running timer, alive between the reads of a test.
  container.listen(toplamlar, () => {})
  await vi.advanceTimersByTimeAsync(0)
  const yaz = (alanlar: Partial<BelgeFormu>) => container.read(form.notifier).degistir(alanlar)
  return {
    sunucu,
    container,
    satirlar: container.read(form.notifier),
    yaz,
    /** What the card says: a sum, "?" where it is not that of the input, "…" where one is being worked out. */
    gorunen() {
      const { guncel, son, hesaplaniyor, hata } = container.read(toplamlar)
      const tutar = guncel ?? son
      return [tutar && tutar.tutar.kurus / 100, !guncel && '?', hesaplaniyor && '…', hata && '!']
        .filter((parca) => parca !== undefined && parca !== false)
        .join('')
    },
  }
}

const satir = new SatirGirdisi({ aciklama: 'Su', birimFiyat: '100' })

/** Each step: the discount typed, how long to wait, and what is then on show. */
test.each<[string, [string, number, string][]]>([
  [
    'asked at once, and shown when answered',
    [
      ['', 0, '?…'],
      ['', 100, '100'],
    ],
  ],
  [
    'while typing goes on, the old sum is marked',
    [
      ['', 100, '100'],
      ['1', 499, '100?…'],
      ['1', 101, '99'],
    ],
  ],
  [
    'typed back before it was asked',
    [
      ['', 100, '100'],
      ['1', 300, '100?…'],
      ['', 0, '100'],
    ],
  ],
  [
    'typed back after it was answered',
    [
      ['', 100, '100'],
      ['1', 600, '99'],
      ['', 0, '99?…'],
      ['', 600, '100'],
    ],
  ],
  [
    'an answer that comes too late',
    [
      ['3', 100, '?…'],
      ['1', 600, '99'],
      ['1', 3000, '99'],
    ],
  ],
  [
    'a late answer to what was typed back',
    [
      ['3', 0, '?…'],
      ['1', 600, '99'],
      ['3', 1400, '99?…'],
      ['3', 1100, '97'],
    ],
  ],
  [
    'nonsense keeps the old sum and asks nothing',
    [
      ['', 100, '100'],
      ['1,2,3', 5000, '100?'],
      ['', 0, '100'],
    ],
  ],
  [
    'after nonsense the server is asked at once',
    [
      ['', 100, '100'],
      ['x', 0, '100?'],
      ['2', 100, '98'],
    ],
  ],
  [
    'a failure names no sum as right',
    [
      ['', 100, '100'],
      ['9', 600, '100?!'],
      ['1', 0, '100?…'],
      ['1', 600, '99'],
    ],
  ],
  [
    'typed back after a failure',
    [
      ['', 100, '100'],
      ['9', 600, '100?!'],
      ['x', 0, '100?'],
      ['9', 0, '100?!'],
    ],
  ],
])('totals: %s', async (_, adimlar) => {
  const { satirlar, yaz, gorunen } = await taslak()
  expect(gorunen()).toBe('?')
  // The first discount is typed before there is a line, while nothing can be asked yet. The line
  // then starts the first question with that discount already in it, so it goes out without the
  // pause.
  yaz({ iskonto: adimlar[0]![0] })
  satirlar.satirYaz(satir)
  // In "a late answer to what was typed back", 3 is asked at 0 ms and 1 at 500, answered at 600.
  // Then 3 is typed again and asked at 1100. The first answer to 3 falls due at 2000 and must not
  // be shown, although the input is the same; the second one brings 97 at 3100.
  for (const [iskonto, sure, beklenen] of adimlar) {
    // Writing the same text again does not restart the pause: 1 held for 499 ms and then for 101
    // is asked at 500 and answered at 600.
    yaz({ iskonto })
    await vi.advanceTimersByTimeAsync(sure)
    expect(gorunen()).toBe(beklenen)
  }
})

test('notes cost nothing: only what the totals depend on is asked again', async () => {
  const { sunucu, satirlar, yaz, gorunen } = await taslak()
  satirlar.satirYaz(satir)
  await vi.advanceTimersByTimeAsync(100)
  yaz({ aciklama: 'Kapıda', vade: Temporal.PlainDateTime.from('2026-01-01') })
  expect(gorunen()).toBe('100')
  yaz({ iskonto: '1' })
  // This follows the 1 within the pause and replaces its timer, so 1 is never sent. The two
  // requests are the first one and the one for 12.
  yaz({ iskonto: '12' })
  await vi.advanceTimersByTimeAsync(5000)
  expect(sunucu.gelenler('/api/SatisBelge/Hesapla')).toHaveLength(2)
  expect(gorunen()).toBe('88')
})

test('a tax rate that stands in for one that could not be read stays for as long as the form is open', async () => {
  const { container, sunucu } = await taslak()
  // The rate could not be read when the form opened, so 20 was taken. Now the server would give
  // 10, and even a refresh must not move the total of an open form.
  sunucu.cevapla('/api/IsletmeBilgi/SistemAyar', zarf({ varsayilanKdvOrani: 10 }))
  tazele(container)
  await vi.advanceTimersByTimeAsync(0)
  expect(container.read(varsayilanKdvProvider)).toBe(20)
})

test('totals that cannot be asked for without a network say nothing of a document that was not sent', async () => {
  const { container, sunucu, yaz } = await taslak()
  sunucu.cevapla('/api/SatisBelge/Hesapla', 'yok')
  // It has to be in place before the line is written, because the first question goes out at once.
  vi.stubGlobal('navigator', { onLine: false })
  yaz({ satirlar: [satir] })
  await vi.advanceTimersByTimeAsync(600)
  vi.unstubAllGlobals()
  expect(container.read(satis.toplamlar({})).hata).toBe('API’ye bağlanılamadı.')
})
