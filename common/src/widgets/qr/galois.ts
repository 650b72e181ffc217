/** Arithmetic in the field of 256 elements that QR symbols are protected with. Adding is XOR. */

/** Powers of the generator, twice over, so that a sum of two logarithms needs no remainder. */
const ustel = new Uint8Array(512)
const log = new Uint8Array(256)

for (let i = 0, deger = 1; i < 255; i++) {
  ustel[i] = ustel[i + 255] = deger
  log[deger] = i
  deger = (deger << 1) ^ (deger & 0x80 ? 0x11d : 0)
}

function carp(a: number, b: number): number {
  return a && b ? ustel[log[a]! + log[b]!]! : 0
}

const uretecler = new Map<number, Uint8Array>()

/** (x + α⁰)(x + α¹)…, highest power first, without its leading 1. */
function uretec(derece: number): Uint8Array {
  let katsayilar = uretecler.get(derece)
  if (!katsayilar) {
    katsayilar = new Uint8Array(derece)
    katsayilar[derece - 1] = 1
    for (let i = 0; i < derece; i++)
      for (let j = 0; j < derece; j++)
        katsayilar[j] = carp(katsayilar[j]!, ustel[i]!) ^ (katsayilar[j + 1] ?? 0)
    uretecler.set(derece, katsayilar)
  }
  return katsayilar
}

/** The error-correction codewords of a block: what is left when the block is divided by the generator polynomial. */
export function reedSolomon(veri: Uint8Array, derece: number): Uint8Array {
  const bolen = uretec(derece)
  const kalan = new Uint8Array(derece)
  for (const sozcuk of veri) {
    const carpan = sozcuk ^ kalan[0]!
    kalan.copyWithin(0, 1)
    kalan[derece - 1] = 0
    for (let j = 0; j < derece; j++) kalan[j]! ^= carp(bolen[j]!, carpan)
  }
  return kalan
}
