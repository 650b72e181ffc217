/*
 * Checks that a range drops the time of day and compares by its two days.
 */
import { expect, it } from 'vitest'
import { TarihAraligi } from './tarih_araligi.ts'
import { tarihSaatCoz } from './tarih_saat.ts'

it('holds whole days, as the values themselves hold them', () => {
  // The first value keeps its UTC day, the 15th, even where the device's clock already shows the
  // 16th.
  const aralik = TarihAraligi.gunler(
    tarihSaatCoz('2026-05-15T23:59:00Z'),
    tarihSaatCoz('2026-05-20T00:01:00'),
  )
  expect(`${aralik.baslangic} ${aralik.bitis}`).toBe('2026-05-15T00:00:00 2026-05-20T00:00:00')
  const ayni = TarihAraligi.gunler(tarihSaatCoz('2026-05-15'), tarihSaatCoz('2026-05-20T08:00:00'))
  expect(aralik.esit(ayni)).toBe(true)
  expect(aralik.esit(TarihAraligi.gunler(ayni.bitis, ayni.bitis))).toBe(false)
})
