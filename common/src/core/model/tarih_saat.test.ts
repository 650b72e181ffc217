/*
 * Checks how date texts of the servers are read, written and compared. A value with a zone becomes
 * a moment in UTC, one without stays local, and the two kinds are kept apart throughout.
 */
import { describe, expect, it } from 'vitest'
import { FormatError } from '../../platform/hatalar.ts'
import { kendiGunu, tarihSaatCoz, tarihSaatEsit, tarihSaatYaz, yerelde } from './tarih_saat.ts'

describe('wire date-times', () => {
  // Digits after the sixth of a fraction are cut, not rounded: .1234567 becomes .123456. An offset
  // is taken off the local time, so 10:20:30 at -0330 becomes 13:50:30 in UTC.
  it.each([
    ['2026-05-15T10:20:30', '2026-05-15T10:20:30.000'],
    ['2026-05-15T10:20', '2026-05-15T10:20:00.000'],
    ['2026-05-15', '2026-05-15T00:00:00.000'],
    ['2026-05-15T10:20:30.5', '2026-05-15T10:20:30.500'],
    ['2026-05-15T10:20:30.1234567', '2026-05-15T10:20:30.123456'],
    ['2026-05-15T10:20:30Z', '2026-05-15T10:20:30.000Z'],
    ['2026-05-15T10:20:30.1234567Z', '2026-05-15T10:20:30.123456Z'],
    ['2026-05-15T10:20:30.120+03:00', '2026-05-15T07:20:30.120Z'],
    ['0001-01-01T00:00:00', '0001-01-01T00:00:00.000'],
    ['2026-05-15 10:20:30,5', '2026-05-15T10:20:30.500'],
    ['20260515T1020', '2026-05-15T10:20:00.000'],
    ['20260515 102030.25z', '2026-05-15T10:20:30.250Z'],
    ['2026-05-15T10', '2026-05-15T10:00:00.000'],
    ['2026-05-15T10:20:30 -0330', '2026-05-15T13:50:30.000Z'],
    ['2026-01-01T00:30+01', '2025-12-31T23:30:00.000Z'],
  ])('reads %s and writes %s', (metin, yazilan) => {
    const t = tarihSaatCoz(metin)
    expect(tarihSaatYaz(t)).toBe(yazilan)
    // Reading the written text again must give an equal value, so nothing is lost on the way out.
    expect(tarihSaatEsit(tarihSaatCoz(yazilan), t)).toBe(true)
  })

  // Some have a wrong form, others name a day or hour that does not exist; both end in the same
  // error type. Second 60 must not pass the quick pattern, because `Temporal.PlainDateTime.from`
  // would quietly turn it into 59.
  it.each([
    '2026-02-31',
    '2026-02-31T00:00:00Z',
    '2025-02-29T10:00:00',
    '2026-13-01',
    '2026-05-15T24:00:00',
    '2026-05-15T10:20:60',
    '2026-05-15t10:20:30',
    '2026-05-15T10:20:30,',
    '26-05-15',
    '2026-05-15T10:20:30[Europe/Istanbul]',
    '15.05.2026',
    '2026-05-15Z',
    '',
  ])('refuses %s', (metin) => {
    expect(() => tarihSaatCoz(metin)).toThrow(FormatError)
  })

  it('keeps the zone apart from the moment', () => {
    const utc = tarihSaatCoz('2026-05-14T22:30:00Z')
    const yerel = tarihSaatCoz('2026-05-15T01:30:00')
    expect(tarihSaatEsit(utc, yerel)).toBe(false)
    // Holds where the device is three hours ahead of UTC: 22:30 on the 14th is 01:30 on the 15th
    // there, while the value's own day remains the 14th.
    expect(yerelde(utc)).toEqual(yerel)
    expect(kendiGunu(utc).toString()).toBe('2026-05-14')
  })
})
