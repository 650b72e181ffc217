/*
 * Checks how amounts come from a server's numbers and from typed text, and that arithmetic stays
 * within exact whole kuruş.
 */
import { describe, expect, it } from 'vitest'
import { FormatError } from '../../platform/hatalar.ts'
import { Para } from './para.ts'

describe('Para', () => {
  // The third decimal digit alone decides the rounding. 1.005 is split into 1 and 005, giving 100
  // + 1 = 101, while .12499999 has a 4 there and stays at 12. Amounts too large stop at the limit.
  it.each([
    [1.005, 101],
    [2.675, 268],
    [0.125, 13],
    [-0.125, -13],
    [0.1 + 0.2, 30],
    [123456789.12499999, 12345678912],
    [12, 1200],
    [-0, 0],
    [1e-7, 0],
    [-0.004, 0],
    [0.0049999, 0],
    [1.5e21, Number.MAX_SAFE_INTEGER],
    [-1e300, -Number.MAX_SAFE_INTEGER],
  ])('%d is %d kuruş', (sayi, kurus) => {
    expect(Para.sayidan(sayi).kurus).toBe(kurus)
  })

  it.each([Number.NaN, Number.POSITIVE_INFINITY])('refuses %d', (sayi) => {
    expect(() => Para.dtodan(sayi)).toThrow(new FormatError(`Geçersiz para değeri: ${sayi}`))
  })

  // A single dot is ambiguous: before exactly three digits it groups thousands, so 1.234 is 1234
  // lira, but 12.5 is 12 lira 50. Once there is a comma, dots before it are dropped.
  it.each([
    ['1.234,56', 123456],
    ['1.234', 123400],
    ['12.345.678', 1234567800],
    ['12.5', 1250],
    ['0,5', 50],
    ['5,', 500],
    ['₺ 1 250,00', 125000],
    ['1,234,56', undefined],
    ['1.234,567', undefined],
    ['12.3456', undefined],
    [',5', undefined],
    ['-5', undefined],
    ['beş', undefined],
    [' ', undefined],
    ['99999999999999999', undefined],
  ])('typed "%s" is %s', (metin, kurus) => {
    expect(Para.metindenAyristir(metin)?.kurus).toBe(kurus)
  })

  it('counts without leaving the exact range or making a negative zero', () => {
    const cok = new Para(Number.MAX_SAFE_INTEGER)
    expect(cok.arti(cok)).toEqual(cok)
    // `toBe` tells -0 from 0, so this fails if the negative zero gets through.
    expect(Para.sifir.ters().kurus).toBe(0)
    expect(Para.topla([new Para(5), new Para(-7)]).kurus).toBe(-2)
    expect(() => new Para(0.5)).toThrow()
  })

  it('gives the first of two equal amounts', () => {
    const a = new Para(5)
    // Compares by identity, as an equal amount would not show which of the two came back.
    expect(Para.enKucuk(a, new Para(5))).toBe(a)
  })
})
