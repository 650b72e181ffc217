/*
 * Checks, on a clock set by hand, that the present moment is renewed at full minutes, and after a
 * jump of the clock as soon as `tazele` is called.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { Container } from '#common/platform/durum/container.ts'
import { simdikiAnProvider } from './simdiki_an.ts'
import { tazele } from './tazelik.ts'

afterEach(() => {
  vi.useRealTimers()
})

test('midnight reaches a list that stays open', async () => {
  // Midnight is 30 s away, so the first timer runs 30 s and the next one a full minute: 90 s bring
  // exactly two values.
  vi.useFakeTimers({ now: new Date(2026, 2, 18, 23, 59, 30) })
  const container = new Container()
  const gorulen: string[] = []
  container.listen(simdikiAnProvider, (an) => gorulen.push(String(an)))
  await vi.advanceTimersByTimeAsync(90_000)
  expect(gorulen).toEqual(['2026-03-19T00:00:00', '2026-03-19T00:01:00'])
  container.dispose()
})

test('who returns after the device has slept sees the day it is by then', () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 18, 22) })
  const container = new Container()
  container.subscribe(simdikiAnProvider, () => {})
  container.read(simdikiAnProvider)
  // Moves the clock without firing any timer, so only `tazele` can bring the new time.
  vi.setSystemTime(new Date(2026, 2, 19, 8))
  tazele(container)
  expect(String(container.read(simdikiAnProvider))).toBe('2026-03-19T08:00:00')
  container.dispose()
})
