/*
 * Checks what `telefonNormallestir` makes of written numbers, `undefined` meaning that nothing can
 * be dialled.
 */
import { expect, test } from 'vitest'
import { telefonNormallestir } from './telefon_normallestir.ts'

// International numbers need 8 to 15 digits: `+1234567` has 7 and the longest one here 16.
test.each([
  ['0532 111 22 33', '+905321112233'],
  ['532-111-22-33', '+905321112233'],
  ['+90 (532) 111 22 33', '+905321112233'],
  ['0090 532 1112233', '+905321112233'],
  ['90 532 111 22 33', '+905321112233'],
  ['0850 222 0 333', '+908502220333'],
  ['632 111 22 33', undefined],
  [' 112 ', '112'],
  ['+49 30 1234567', '+49301234567'],
  ['+1234567', undefined],
  ['+1234567890123456', undefined],
  ['+', undefined],
  ['yok', undefined],
])('%j is dialled as %j', (metin, beklenen) => expect(telefonNormallestir(metin)).toBe(beklenen))
