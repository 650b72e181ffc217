/*
 * Checks where matches are found: spaces around the query are cut, `aa` stands twice in `aaaa`
 * without overlap, and a blank query finds nothing.
 */
import { expect, test } from 'vitest'
import { eslesmeler } from './eslesmeler.ts'

test.each([
  ['İSTANBUL Otel', ' istanbul ', [[0, 8]]],
  ['ISPARTA', 'ısparta', [[0, 7]]],
  ['ISPARTA', 'isparta', []],
  [
    'aaaa',
    'aa',
    [
      [0, 2],
      [2, 4],
    ],
  ],
  ['Ayşe', ' ', []],
  ['i̇stanbul İ̇', 'tan', [[3, 6]]],
  ['Ⱥli', 'li', [[1, 3]]],
])('%s holds %s at %j', (metin, aranan, yerler) => {
  expect(eslesmeler(metin, aranan)).toEqual(yerler)
})
