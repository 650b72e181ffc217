import { onTestFinished, vi } from 'vitest'
import type { Container } from '#common/platform/durum/container.ts'
import { simdikiAnProvider } from '../veri/simdiki_an.ts'

/** Makes it late on 18 March 2026, until the test ends. What is returned makes it the first minute of a later day. */
export function gunSonu() {
  const saat = vi.spyOn(Date, 'now').mockReturnValue(+new Date(2026, 2, 18, 23, 50))
  onTestFinished(() => saat.mockRestore())
  return (container: Container, gun = 19) => {
    saat.mockReturnValue(+new Date(2026, 2, gun, 0, 1))
    container.invalidate(simdikiAnProvider)
  }
}
