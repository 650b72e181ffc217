/*
 * Checks the screen formats in `Bicim` against fixed texts, and that an amount written for an
 * input field is read back by `Para` as the same amount. The expected times hold on a device three
 * hours ahead of UTC.
 */
import { expect, it } from 'vitest'
import { tarihSaatCoz } from '../model/tarih_saat.ts'
import { Para } from '../para/para.ts'
import { Bicim, trBuyukHarf } from './bicim.ts'

// Midnight UTC shows as 03:00, and 22:00 UTC already falls on the next day. Values without a zone
// stay as they are.
it('shows times as the device counts them', () => {
  const geceYarisi = tarihSaatCoz('2026-05-01T00:00:00Z')
  expect(Bicim.tarihSaat(geceYarisi)).toBe('01.05.2026 03:00')
  expect(Bicim.tarih(tarihSaatCoz('2026-04-30T22:00:00Z'))).toBe('01.05.2026')
  expect(Bicim.gunAy(tarihSaatCoz('2026-03-05'))).toBe('05.03')
  expect(Bicim.saat(tarihSaatCoz('2026-05-01T09:05:59'))).toBe('09:05')
  expect(Bicim.tarih(undefined)).toBe('—')
})

// Each row gives the kuruş, then the results of `para`, `tamPara` and `paraGirdisi`. Whole lira
// round halves away from zero: -50 gives floor((50 + 50) / 100) = 1, so -1, while -5 gives 0 and
// loses its sign.
it.each([
  [123456, '1.234,56 ₺', '1.235 ₺', '1234,56'],
  [-5, '-0,05 ₺', '0 ₺', '-0,05'],
  [100000000, '1.000.000,00 ₺', '1.000.000 ₺', '1000000,00'],
  [-50, '-0,50 ₺', '-1 ₺', '-0,50'],
  [149, '1,49 ₺', '1 ₺', '1,49'],
  [0, '0,00 ₺', '0 ₺', '0,00'],
])('shows %d kuruş', (kurus, para, tam, girdi) => {
  const tutar = new Para(kurus)
  expect([Bicim.para(tutar), Bicim.tamPara(tutar), Bicim.paraGirdisi(tutar)]).toEqual([para, tam, girdi])
  // Negative amounts are left out, since `metindenAyristir` takes no minus sign.
  if (kurus >= 0) expect(Para.metindenAyristir(girdi)).toEqual(tutar)
})

it('shows a missing amount as zero', () => {
  expect(Bicim.para(null)).toBe('0,00 ₺')
})

it('writes headings the Turkish way', () => {
  expect(trBuyukHarf('işlem notları ıi')).toBe('İŞLEM NOTLARI Iİ')
})
