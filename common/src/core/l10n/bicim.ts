import { type TarihSaat, yerelde } from '../model/tarih_saat.ts'
import type { Para } from '../para/para.ts'

/** 5 as 05. */
export const ikiHane = (sayi: number) => String(sayi).padStart(2, '0')

const binlik = (sayi: number) => String(sayi).replace(/\B(?=(\d{3})+$)/g, '.')

const gunAy = (t: Temporal.PlainDateTime) => `${ikiHane(t.day)}.${ikiHane(t.month)}`

const gun = (t: Temporal.PlainDateTime) => `${gunAy(t)}.${String(t.year).padStart(4, '0')}`

const dakika = (t: Temporal.PlainDateTime) => `${ikiHane(t.hour)}:${ikiHane(t.minute)}`

function tarihli(yaz: (t: Temporal.PlainDateTime) => string) {
  return (t: TarihSaat | null | undefined) => (t ? yaz(yerelde(t)) : '—')
}

function paraMetni(kurus: number, lira: (sayi: number) => string): string {
  const buyukluk = Math.abs(kurus)
  return `${kurus < 0 ? '-' : ''}${lira(Math.floor(buyukluk / 100))},${ikiHane(buyukluk % 100)}`
}

/**
 * How dates, times and amounts look on screen. Written by hand: the browser's formatters take
 * milliseconds to make, which the first screen would pay for.
 */
export const Bicim = {
  /** 15.05.2026 */
  tarih: tarihli(gun),

  /** 15.05 */
  gunAy: tarihli(gunAy),

  /** 09:05 */
  saat: tarihli(dakika),

  /** 15.05.2026 09:05 */
  tarihSaat: tarihli((t) => `${gun(t)} ${dakika(t)}`),

  /** 1.234,56 ₺ */
  para(tutar: Para | null | undefined): string {
    return `${paraMetni(tutar?.kurus ?? 0, binlik)} ₺`
  },

  /** Whole lira: 1.235 ₺ */
  tamPara(tutar: Para): string {
    const lira = Math.floor((Math.abs(tutar.kurus) + 50) / 100)
    return `${tutar.kurus < 0 && lira > 0 ? '-' : ''}${binlik(lira)} ₺`
  },

  /** As typed into an input field: 1234,56 */
  paraGirdisi(tutar: Para): string {
    return paraMetni(tutar.kurus, String)
  },
}

/** Upper case for headings: i becomes İ and ı becomes I. */
export function trBuyukHarf(metin: string): string {
  return metin.toLocaleUpperCase('tr')
}
