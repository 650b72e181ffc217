/*
 * Covers path separators and control characters, which each become one dash, and names left blank
 * or as '..', which become 'belge'.
 */
import { expect, test } from 'vitest'
import { paylasimDosyaAdi } from './paylasici.ts'

test.each([
  ['Makbuz-2026/15.pdf', 'Makbuz-2026-15.pdf'],
  ['\\/:', '---'],
  ['a\u0000b\n', 'a-b-'],
  ['  ', 'belge'],
  ['..', 'belge'],
  [' Ödeme özeti ', 'Ödeme özeti'],
])('%j is shared as %j', (ad, beklenen) => expect(paylasimDosyaAdi(ad)).toBe(beklenen))
