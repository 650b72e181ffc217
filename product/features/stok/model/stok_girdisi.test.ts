/*
 * Checks the validation of the stock form and the sentence that sums up its errors. Each case
 * starts from an otherwise valid input and changes only the texts that matter to it.
 */
import { expect, test } from 'vitest'
import { bosGirdi, type StokMetinleri, stokGirdisiniDogrula, stokHataOzeti } from './stok_girdisi.ts'

/**
 * Code and name are filled in because both are required; without them each case would report those
 * errors too.
 */
const girdi = (metinler: Partial<StokMetinleri>) => ({
  ...bosGirdi,
  metinler: { ...bosGirdi.metinler, kod: 'K', ad: 'Su', ...metinler },
})

// For 2 followed by eleven zeros the weighted sum is 2, so the check digit is 10 - 2 = 8: an
// ending in 8 passes and 7 fails. '2123' passes because only 13-digit numbers starting with 2 are
// checked.
test.each<[Partial<StokMetinleri>, object]>([
  [{ satisFiyati: '1.250,5', icBarkod: '2000000000008' }, {}],
  [{ icBarkod: '2123' }, {}],
  [{ kod: ' ' }, { kod: 'Kod zorunlu alan' }],
  [{ satisFiyati: '12,345' }, { satisFiyati: 'Satış fiyatı geçersiz.' }],
  [{ icBarkod: '2000000000007' }, { icBarkod: expect.stringMatching(/^İç barkodun kontrol hanesi hatalı/) }],
])('%j has the errors %j', (metinler, hatalar) => {
  expect(stokGirdisiniDogrula(girdi(metinler))).toEqual(hatalar)
})

// The card was opened with an empty code and a wrong barcode, and neither is reported as long as
// it stays untouched. The shelf did change but has no error, which leaves the emptied name.
test('of a stored card only a change is judged', () => {
  const acilan = girdi({ kod: '', icBarkod: '2000000000007' })
  const simdiki = { ...acilan, metinler: { ...acilan.metinler, ad: '', raf: 'A1' } }
  expect(stokGirdisiniDogrula(simdiki, acilan)).toEqual({ ad: 'Ad zorunlu alan' })
})

// A price of 'x' is wrong but not blank, so it is covered by the closing sentence and not named
// among the empty fields.
test.each<[Partial<StokMetinleri>, string]>([
  [{ kod: '', ad: ' ' }, 'Kod, Ad alanları boş. Hatalı alanlar kırmızı çerçeveyle işaretlendi.'],
  [{ ad: '', satisFiyati: 'x' }, 'Ad alanı boş. Hatalı alanlar kırmızı çerçeveyle işaretlendi.'],
  [{ satisFiyati: 'x' }, 'Hatalı alanlar kırmızı çerçeveyle işaretlendi.'],
])('%j is summed up as %j', (metinler, ozet) => {
  const hatali = girdi(metinler)
  expect(stokHataOzeti(hatali, stokGirdisiniDogrula(hatali))).toBe(ozet)
})
