// @ts-expect-error: the package comes without types
import QRCode from 'qrcode'
import { QrMatrisi } from '../../common/src/widgets/qr/qr_matrisi.ts'
import type { Olcum } from '../bench.ts'

/**
 * The start has 21 characters and the repeated part 200, so the cut leaves exactly 200. All are
 * ASCII, hence 200 bytes too.
 */
const metin = `https://ornek.test/m/${'a1B2-c3D4_'.repeat(20)}`.slice(0, 200)
const baytlar = new TextEncoder().encode(metin)

/**
 * One call is too short to time well, so this returns the sum of 40; the note at the end divides
 * by 40 again, while the ratio needs no such step.
 */
function sure(is: () => unknown): number {
  const bas = performance.now()
  for (let i = 0; i < 40; i++) is()
  return performance.now() - bas
}

/** A 200-byte symbol, in turns with a well-known encoder: the quickest round of each counts. */
export async function olc(): Promise<Olcum> {
  const bizim = () => QrMatrisi.olustur(metin)
  const onun = () => QRCode.create([{ data: baytlar, mode: 'byte' }], { errorCorrectionLevel: 'M' })
  let bizimSure = Number.POSITIVE_INFINITY
  let onunSure = Number.POSITIVE_INFINITY
  for (let tur = 0; tur < 20; tur++) {
    bizimSure = Math.min(bizimSure, sure(bizim))
    onunSure = Math.min(onunSure, sure(onun))
  }
  return {
    ad: 'QR symbol of 200 bytes, against the qrcode package',
    oran: bizimSure / onunSure,
    sinir: 1,
    not: `${(bizimSure / 40).toFixed(2)} ms against ${(onunSure / 40).toFixed(2)} ms`,
  }
}
