/*
 * Pins down what cariGirdisiniDogrula reports for new cards, for stored cards and for customers.
 * The cases lay a few fields over ali, which is valid by itself, so an expected error comes from
 * those fields.
 */
import { expect, test } from 'vitest'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { bosCariGirdisi, type CariGirdisi, type CariHatalari, cariGirdisiniDogrula } from './cari_girdisi.ts'

const ali = { ...bosCariGirdisi, ad: 'Ali' }
const yabanci = { ...ali, uyruk: 'yabanci' } as const
const oran = { iskontoOrani: 'Oran 0 ile 100 arasında olmalı.' }
const vade = { vadeGunu: '0 ya da daha büyük bir tam sayı girin.' }

// Some cases guard against plain Number parsing: "1e1" would read as 10 but fails the pattern, and
// twenty nines match the pattern but exceed the safe integers. "0.07" times 100 is not exactly 7
// in floating point, so it needs the tolerance.
test.each<[Partial<CariGirdisi>, CariHatalari]>([
  [{ ad: '  ' }, { ad: 'Ad zorunlu alan' }],
  [{ iskontoOrani: '12,5' }, {}],
  [{ iskontoOrani: '0.07' }, {}],
  [{ iskontoOrani: '100' }, {}],
  [{ iskontoOrani: '100,01' }, oran],
  [{ iskontoOrani: '-1' }, oran],
  [{ iskontoOrani: '1.2.3' }, oran],
  [{ iskontoOrani: '1e1' }, oran],
  [{ iskontoOrani: '12.345' }, { iskontoOrani: 'En fazla iki ondalık basamak girilebilir.' }],
  [{ vadeGunu: ' 30 ' }, {}],
  [{ vadeGunu: '-5' }, vade],
  [{ vadeGunu: '2.5' }, vade],
  [{ vadeGunu: '9'.repeat(20) }, vade],
])('%o', (alanlar, hatalar) => {
  expect(cariGirdisiniDogrula({ ...ali, ...alanlar }, false)).toEqual(hatalar)
})

test.each<[string, Partial<CariGirdisi>, Partial<CariGirdisi>, string[]]>([
  ['what came that way', { ad: '', vadeGunu: '-5' }, { soyad: 'Kaya' }, []],
  ['a name taken away', {}, { ad: '' }, ['ad']],
  ['a foreign guest without a passport', { uyruk: 'yabanci' }, { soyad: 'Kaya' }, []],
  ['a guest who is found to be foreign', {}, { uyruk: 'yabanci' }, ['pasaportNo', 'uyrukUlke']],
])('of a stored card only a change is judged: %s', (_, kart, degisen, hatalar) => {
  const acilan = { ...ali, ...kart }
  // Compares keys alone, in the order in which the validator builds them.
  expect(Object.keys(cariGirdisiniDogrula({ ...acilan, ...degisen }, true, acilan))).toEqual(hatalar)
})

test('only customers need a passport, and a birthday that has been', () => {
  // yabanci has neither passport number nor country, so a customer gets two errors besides the
  // birthday.
  const yarin = { ...yabanci, dogumTarihi: simdi().add({ days: 1 }) }
  expect(cariGirdisiniDogrula(yarin, false)).toEqual({})
  expect(Object.keys(cariGirdisiniDogrula(yarin, true))).toEqual(['pasaportNo', 'uyrukUlke', 'dogumTarihi'])
  // Today passes because days are compared, not times.
  expect(cariGirdisiniDogrula({ ...ali, dogumTarihi: simdi() }, true)).toEqual({})
})
