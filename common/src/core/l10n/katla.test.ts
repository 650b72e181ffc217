/*
 * Checks that searching ignores case, Turkish marks and the kind of blank, and that the places
 * found are offsets into the text as written, not into its folded form.
 */
import { expect, test } from 'vitest'
import { eslesmeler, icerir } from './katla.ts'

test.each([
  ['Ceren Işık', ['ışık', 'IŞIK', 'isik', ' ceren ı']],
  ['Adem Öztürk', ['ozturk', 'ÖZTÜRK', 'O\u0308zturk']],
  ['AYŞE ÇELİK', ['celik', 'çelik', 'Ayse', '']],
  ['İstanbul Odası', ['istanbul', 'ISTANBUL', 'odasi']],
])('%s is found by %j', (metin, arananlar) => {
  for (const aranan of arananlar) expect(icerir(metin, aranan), aranan).toBe(true)
  expect(icerir(metin, 'kaya')).toBe(false)
})

// Matches do not overlap: in `aaaa` the search goes on at 2, not 1. In the last row `ﬁ` folds to
// two letters, so `sef` stands at 6 in the folded text but at 5 in the original.
test.each([
  ['İSTANBUL Otel', ' istanbul ', ['İSTANBUL']],
  ['Ayşe Işık', 'isik', ['Işık']],
  ['Oda\u00a0101', 'oda 101', ['Oda\u00a0101']],
  ['Ays\u0327e', 'ayse', ['Ays\u0327e']],
  ['aaaa', 'aa', ['aa', 'aa']],
  ['Ayşe', ' ', []],
  ['ﬁ 😀 şef', 'sef', ['şef']],
])('in %s the search for %s stands at %j', (metin, aranan, parcalar) => {
  expect(eslesmeler(metin, aranan).map(([bas, son]) => metin.slice(bas, son))).toEqual(parcalar)
})
