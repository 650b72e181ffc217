import { reedSolomon } from './galois.ts'

/** The text needs more than the largest symbol holds. */
export class QrSigmadiHatasi extends Error {
  override readonly name = 'QrSigmadiHatasi'
}

/** Error-correction codewords per block, then the data codewords of each block. */
interface Surum {
  duzeltme: number
  bloklar: readonly number[]
}

/** Versions 1 to 10 at error-correction level M. */
const surumler: readonly Surum[] = [
  { duzeltme: 10, bloklar: [16] },
  { duzeltme: 16, bloklar: [28] },
  { duzeltme: 26, bloklar: [44] },
  { duzeltme: 18, bloklar: [32, 32] },
  { duzeltme: 24, bloklar: [43, 43] },
  { duzeltme: 16, bloklar: [27, 27, 27, 27] },
  { duzeltme: 18, bloklar: [31, 31, 31, 31] },
  { duzeltme: 22, bloklar: [38, 38, 39, 39] },
  { duzeltme: 22, bloklar: [36, 36, 36, 37, 37] },
  { duzeltme: 26, bloklar: [43, 43, 43, 43, 44] },
]

const kapasite = (surum: Surum) => surum.bloklar.reduce((toplam, boy) => toplam + boy, 0)

/** The count of bytes takes 8 bits up to version 9 and 16 bits in version 10. */
const sayacBiti = (no: number) => (no < 10 ? 8 : 16)

/** The smallest version that holds so many bytes. */
function surumSec(bayt: number): number {
  const no = surumler.findIndex((surum, i) => kapasite(surum) * 8 >= 4 + sayacBiti(i + 1) + 8 * bayt) + 1
  if (no === 0) throw new QrSigmadiHatasi()
  return no
}

/** Mode, count, bytes and padding: the data codewords of the symbol. */
function veriSozcukleri(veri: Uint8Array, no: number): Uint8Array {
  const sozcukler = new Uint8Array(kapasite(surumler[no - 1]!))
  let bit = 0
  const yaz = (deger: number, uzunluk: number) => {
    for (let i = uzunluk - 1; i >= 0; i--, bit++)
      sozcukler[bit >> 3]! |= ((deger >> i) & 1) << (7 - (bit & 7))
  }
  yaz(0b0100, 4)
  yaz(veri.length, sayacBiti(no))
  for (const bayt of veri) yaz(bayt, 8)
  // The terminator and the rest of its byte are zeros, which are there already.
  for (let i = Math.ceil((bit + 4) / 8), dolgu = 236; i < sozcukler.length; i++, dolgu ^= 236 ^ 17)
    sozcukler[i] = dolgu
  return sozcukler
}

/** Takes the first codeword of every block, then every second one, and so on. */
function* serpistir(bloklar: readonly Uint8Array[]): Generator<number> {
  const enUzun = Math.max(...bloklar.map((blok) => blok.length))
  for (let i = 0; i < enUzun; i++) for (const blok of bloklar) if (i < blok.length) yield blok[i]!
}

/** The version of the smallest symbol that holds the text, and its codewords in the order in which they are drawn. */
export function qrSozcukleri(metin: string): { surum: number; sozcukler: Uint8Array } {
  const veri = new TextEncoder().encode(metin)
  const no = surumSec(veri.length)
  const { duzeltme, bloklar } = surumler[no - 1]!
  const hepsi = veriSozcukleri(veri, no)
  let bas = 0
  const veriBloklari = bloklar.map((boy) => {
    bas += boy
    return hepsi.subarray(bas - boy, bas)
  })
  const duzeltmeBloklari = veriBloklari.map((blok) => reedSolomon(blok, duzeltme))
  return {
    surum: no,
    sozcukler: Uint8Array.from([...serpistir(veriBloklari), ...serpistir(duzeltmeBloklari)]),
  }
}
