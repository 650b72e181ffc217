import { IstekHatasi } from './istek_hatasi.ts'

/** A value as one segment of a path. Empty and dotted ones would lead to another operation: nothing is sent then. */
export function yolParcasi(deger: string): string {
  if (['', '.', '..'].includes(deger)) throw new IstekHatasi('gonderilmedi', 'Not a path segment.')
  return encodeURIComponent(deger)
}
