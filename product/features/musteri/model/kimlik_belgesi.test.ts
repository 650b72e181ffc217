/*
 * Pins how sizes are rounded at the step from KB to MB, and how a photo's file name is built from
 * a frozen clock.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { belgeDosyaAdi, boyutMetni } from './kimlik_belgesi.ts'

afterEach(() => vi.useRealTimers())

test.each([
  [0, '0 KB'],
  [1025, '2 KB'],
  [1_048_575, '1024 KB'],
  [1_048_576, '1.0 MB'],
  [1_572_864, '1.5 MB'],
])('%i bytes read %s', (boyut, metin) => {
  expect(boyutMetni(boyut)).toBe(metin)
})

test('a photo is named by the second at which it was taken, which is not rounded up', () => {
  // Months count from 0, so 11 is December.
  vi.useFakeTimers({ now: new Date(2026, 11, 31, 23, 59, 59, 900) })
  expect(belgeDosyaAdi()).toBe('belge-20261231-235959.jpg')
})
