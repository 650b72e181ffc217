/*
 * Pins down the day labels, the way dates are read from replies and sent back, and the envelope
 * readers. The expected times hold for a local zone three hours ahead of UTC: 22:30Z becomes 01:30
 * on the next day.
 */
import { expect, test } from 'vitest'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { tarihSaatCoz } from '#common/core/model/tarih_saat.ts'
import { gunMetni, zamanEtiketi } from './gun_etiketleri.ts'
import { tarihAyristir, tarihGonder } from './tel_tarihi.ts'
import { zarfListesi, zarfNesnesi, zarfSayisi, zarfVerisi } from './zarf_okuyuculari.ts'

/**
 * Late on a Wednesday evening, so that ten past midnight is under two hours away and still has to
 * count as tomorrow.
 */
const simdi = tarihSaatCoz('2025-03-05T22:30:00')

// The edges of the week: 11 March is six days ahead and gets its weekday, 12 March is seven and
// gets its date. Yesterday gets a date as well.
test.each([
  ['2025-03-05T09:05:00', '09:05'],
  ['2025-03-06T00:10:00', 'Yarın 00:10'],
  ['2025-03-07T09:05:00', 'Cum 09:05'],
  ['2025-03-11T23:59:00', 'Sal 23:59'],
  ['2025-03-12T00:00:00', '12 Mar 00:00'],
  ['2025-03-04T23:05:00', '4 Mar 23:05'],
  ['2026-02-01T09:05:00', '1 Şub 2026 09:05'],
  ['2025-03-05T22:30:00Z', 'Yarın 01:30'],
])('%s is shown as %s', (metin, etiket) => {
  expect(zamanEtiketi(tarihSaatCoz(metin), simdi)).toBe(etiket)
})

test('a day names its year only when that is another one', () => {
  const gun = tarihSaatCoz('2024-08-01')
  expect(gunMetni(gun, simdi)).toBe('1 Ağustos 2024')
  expect(gunMetni(gun, gun)).toBe('1 Ağustos')
})

// Fractions of a second are cut off, not rounded, and a time without a zone stays as it is. A day
// that does not exist gives nothing.
test.each([
  ['2025-03-05T09:07:03.5Z', '2025-03-05T12:07:03'],
  ['2025-03-05T09:07:03+01:00', '2025-03-05T11:07:03'],
  ['2025-03-05 09:07:03.123', '2025-03-05T09:07:03'],
  ['2025-03-05', '2025-03-05T00:00:00'],
  ['2025-02-30', undefined],
  ['yarın', undefined],
  [1741158423, undefined],
])('the date %s of a reply goes back as %s', (deger, gonderilen) => {
  const tarih = tarihAyristir(deger)
  expect(tarih && tarihGonder(tarih)).toBe(gonderilen)
})

test('an envelope gives its data only in the form that was asked for', () => {
  const yanit = (veri: unknown) => ({ data: { statusCode: 200, data: veri } })
  const mesaj = 'Notlar alınamadı.'
  const hata = new TeknikHata(mesaj)
  expect(zarfVerisi(yanit(null), mesaj)).toBeUndefined()
  expect(() => zarfVerisi({ data: '<html>' }, mesaj)).toThrow(hata)
  expect(zarfNesnesi(yanit({ id: 1 }), mesaj)).toEqual({ id: 1 })
  expect(() => zarfNesnesi(yanit([]), mesaj)).toThrow(hata)
  expect(zarfListesi(yanit([1]), mesaj)).toEqual([1])
  // Missing data is not taken for an empty list.
  expect(() => zarfListesi(yanit(null), mesaj)).toThrow(hata)
  expect(zarfSayisi(yanit(3))).toBe(3)
  expect(() => zarfSayisi(yanit(3.5))).toThrow('Bildirimler alınamadı.')
})
