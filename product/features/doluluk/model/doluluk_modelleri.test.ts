/*
 * Pins down, mostly at their edges, the rules that turn dates and bed counts into states,
 * percentages and free beds.
 */
import { expect, test } from 'vitest'
import { Para } from '#common/core/para/para.ts'
import {
  bosYatakSayisi,
  dolulukYuzdesi,
  katHali,
  odaHali,
  type Yatak,
  yatakHali,
} from './doluluk_modelleri.ts'

/**
 * A taken, active bed without a payment date; each case overrides only what it tests.
 */
const yatak: Yatak = { yatakNo: 'A', aktif: true, dolu: true, kalanBorc: Para.sifir, gecikmeVar: false }

// The clock says 18:45 on 10 May, yet the window runs from that day's midnight to midnight of 17
// May, both included. A microsecond outside is not near.
test.each<[string | undefined, Partial<Yatak>, string]>([
  ['2026-05-10T00:00', {}, 'odemeYakin'],
  ['2026-05-09T23:59:59.999999', {}, 'dolu'],
  ['2026-05-17T00:00', {}, 'odemeYakin'],
  ['2026-05-17T00:00:00.000001', {}, 'dolu'],
  [undefined, {}, 'dolu'],
  ['2026-05-12', { dolu: false }, 'bos'],
  ['2026-05-12', { aktif: false }, 'pasif'],
])('a bed to be paid on %s, %o', (odeme, alanlar, hal) => {
  const sonrakiOdemeTarihi = odeme ? Temporal.PlainDateTime.from(odeme) : undefined
  const simdi = Temporal.PlainDateTime.from('2026-05-10T18:45')
  expect(yatakHali({ ...yatak, sonrakiOdemeTarihi, ...alanlar }, simdi)).toBe(hal)
})

// 2 of 3 is 66.7 percent, rounded to 67. 5 of 4 gives 125 percent but no free bed, and -1 of 4
// leaves 4 free, not 5.
test.each([
  [{ toplamKapasite: 4, doluSayisi: 0 }, 'bos', 0, 4],
  [{ toplamKapasite: 3, doluSayisi: 2 }, 'kismen', 67, 1],
  [{ toplamKapasite: 4, doluSayisi: 5 }, 'dolu', 125, 0],
  [{ toplamKapasite: 0, doluSayisi: 2 }, 'bos', 0, 0],
  [{ toplamKapasite: 4, doluSayisi: -1 }, 'kismen', -25, 4],
])('%o', (doluluk, hal, yuzde, bos) => {
  expect(katHali(doluluk)).toBe(hal)
  expect(odaHali({ ...doluluk, aktif: false })).toBe('pasif')
  expect(dolulukYuzdesi(doluluk)).toBe(yuzde)
  expect(bosYatakSayisi(doluluk)).toBe(bos)
})
