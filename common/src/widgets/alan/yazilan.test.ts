/*
 * Checks how a number is found in a text, how plain text is cleaned, and what a field makes of a
 * key or a paste. The field cases are written as one marked string, which the test takes apart and
 * puts together again, so text and cursor are compared at once.
 */
import { describe, expect, test } from 'vitest'
import { duzMetin } from '#common/core/model/metin.ts'
import { tekSayi, yazilan } from './yazilan.ts'

// A single comma group such as "1,250" can be read in two ways and stays; a second group or a
// decimal point settles it.
test.each([
  ['₺ 1.250,00', '1.250,00'],
  ['Toplam: 1\u00a0250,00 TL\r\n', '1250,00'],
  ['\u202a１２５０\u202c', '1250'],
  ['1.250,-', '1.250'],
  ['1,250.00 TRY', '1250,00'],
  ['1,250,000', '1250000'],
  ['1,250', '1,250'],
  ['Kapora – 500', undefined],
  ['-5', undefined],
  ['(1.250,00)', undefined],
  ['-₺5', undefined],
  [',50', undefined],
  ['10 20', undefined],
  ['2 x 150', undefined],
  ['1e5', undefined],
  ['٣', undefined],
  ['5 ٣', undefined],
  ['100 €', undefined],
  ['USD 100', undefined],
  ['yok', undefined],
])('the number in %j is %j', (metin, sayi) => expect(tekSayi(metin)).toBe(sayi))

test.each([
  ['Ali\u00a0\tKaya', 'Ali  Kaya'],
  ['\u202a+90 532 111 22 33\u202c', '+90 532 111 22 33'],
  ['👩‍👧 <b>"%/?#\\ علي', '👩‍👧 <b>"%/?#\\ علي'],
])('%j is taken as %j', (metin, duz) => expect(duzMetin(metin)).toBe(duz))

describe('an input', () => {
  // Number gives NaN for "1.250,00", which is never larger, so the ceiling is tested with plain
  // digits.
  const tutar = { kabul: /[0-9.,]/, oku: tekSayi, fazlaMi: (metin: string) => Number(metin) > 99_999 }
  const kimlik = { kabul: /\d/, enFazla: 11 }
  const telefon = { enFazla: 30 }
  // These are 31 characters, one more than telefon allows, yet they are taken because they came at
  // once.
  const ikiNumara = '0532 111 22 33 / 0533 444 55 66'
  // "|" is the cursor; what came at once stands in brackets.
  test.each([
    ['12', '1x|2', tutar, '1|2'],
    ['', '[₺ 1.250,00]|', tutar, '1.250,00|'],
    ['5', '[-5]|', tutar, '-5|'],
    ['-5', '-50|', tutar, '-50|'],
    ['12', '1[34 TL]|2', tutar, '134|2'],
    ['', '[1250,]|', tutar, '1250,|'],
    ['1250,', '1250,[50]|', tutar, '1250,50|'],
    ['12', '[999999]|', tutar, '12|'],
    ['', '[123 456 789 01]|', kimlik, '12345678901|'],
    ['', '[123 456 789 012]|', kimlik, '123456789012|'],
    ['12345678901', '129|345678901', kimlik, '12|345678901'],
    ['', '[\u202a8 690000\u202c]|', { kabul: /\S/ }, '8690000|'],
    ['', `[${ikiNumara}]|`, telefon, `${ikiNumara}|`],
    ['0'.repeat(30), `${'0'.repeat(30)}1|`, telefon, `${'0'.repeat(30)}|`],
  ])('into %j: %j', (eski, giris, kurallar, sonuc) => {
    // Brackets are no part of the text and must not count: "1[34 TL]|2" puts the cursor at 6.
    const imlec = giris.replace(/[[\]]/g, '').indexOf('|')
    const yeni = giris.replace(/[[\]|]/g, '')
    const gelen = /\[(.*)\]/.exec(giris)?.[1]
    const [metin, yer] = yazilan({ eski, yeni, imlec, gelen }, kurallar)
    expect(`${metin.slice(0, yer)}|${metin.slice(yer)}`).toBe(sonuc)
  })
})
