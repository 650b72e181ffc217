import { Bicim } from '#common/core/l10n/bicim.ts'
import { Para } from '#common/core/para/para.ts'

/** Reads a typed decimal, with a point or a comma, as the number that its digits say. */
function ondalikAyristir(metin: string, enCokKesir: number): number | undefined {
  const [, tam, kesir = ''] = /^(\d+)(?:[.,](\d+))?$/.exec(metin.trim()) ?? []
  return tam === undefined || kesir.length > enCokKesir ? undefined : Number(`${tam}.${kesir}`)
}

/** A typed quantity, with up to three decimals. */
export function miktarAyristir(metin: string): number | undefined {
  return ondalikAyristir(metin, 3)
}

/** A typed rate in percent, with up to two decimals. */
export function oranAyristir(metin: string): number | undefined {
  const oran = ondalikAyristir(metin, 2)
  return oran !== undefined && oran <= 100 ? oran : undefined
}

/** One piece more than the typed quantity. Counted in thousandths: 0.57 + 1 would not be 1.57. */
export function birFazlasi(metin: string): string {
  return sayiMetni((Math.round((miktarAyristir(metin) ?? 0) * 1000) + 1000) / 1000)
}

/** A number as one would type it: 2,5 */
export function sayiMetni(sayi: number): string {
  return String(sayi).replace('.', ',')
}

/** A price in lira, as text: "1.250,00 ₺", and "0,0375 ₺" where it is finer than a kuruş. */
export function fiyatMetni(fiyat: number): string {
  const para = Para.sayidan(fiyat)
  return para.dtoya() === fiyat ? Bicim.para(para) : `${sayiMetni(fiyat)} ₺`
}

/** The same as one would type it. */
export function fiyatGirdisi(fiyat: number): string {
  const para = Para.sayidan(fiyat)
  return para.dtoya() === fiyat ? Bicim.paraGirdisi(para) : sayiMetni(fiyat)
}
