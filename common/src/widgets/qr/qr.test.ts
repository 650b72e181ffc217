/*
 * Encodes texts with `QrMatrisi` and reads them back through jsqr, which shares no code with the
 * encoder, so a mistake in placement, masking or error correction cannot cancel itself out. The
 * sizes on both sides of a version's limit are pinned separately, as are the texts that `QrAdresi`
 * turns down.
 */
import jsqr from 'jsqr'
import { describe, expect, test } from 'vitest'
import { QrAdresi } from './qr_adresi.ts'
import { QrMatrisi } from './qr_matrisi.ts'
import { QrSigmadiHatasi } from './qr_sozcukleri.ts'

/** Reads a symbol the way a stranger's phone would: from pixels. */
function oku(matris: QrMatrisi): string | undefined {
  const olcek = 3
  // The 8 is the light margin, four modules on each side.
  const en = (matris.kenar + 8) * olcek
  const pikseller = new Uint8ClampedArray(en * en * 4).fill(255)
  for (let y = 0; y < en; y++)
    for (let x = 0; x < en; x++) {
      const satir = Math.floor(y / olcek) - 4
      const sutun = Math.floor(x / olcek) - 4
      // Inside the margin the indexes fall outside the matrix and give undefined, which leaves the
      // pixel white. Three of the four bytes are cleared, so alpha stays at 255.
      if (matris.moduller[satir]?.[sutun]) pikseller.fill(0, (y * en + x) * 4, (y * en + x) * 4 + 3)
    }
  return jsqr(pikseller, en, en)?.data
}

describe('QrMatrisi', () => {
  test('an independent reader gets back every text from 1 to 213 bytes', () => {
    for (let uzunluk = 1; uzunluk <= 213; uzunluk++) {
      // The codes run from 33 to 126, one byte each in UTF-8, so the length in characters is also
      // the length in bytes.
      const metin = Array.from({ length: uzunluk }, (_, i) =>
        String.fromCharCode(33 + ((i * 31 + uzunluk) % 94)),
      ).join('')
      expect(oku(QrMatrisi.olustur(metin)), `${uzunluk} bytes`).toBe(metin)
    }
  })

  // Version 1 holds 16 codewords, 128 bits. Fourteen bytes take 4 + 8 + 112 = 124 of them; fifteen
  // would take 132 and move on to version 2, with 25 modules a side.
  test.each([
    ['14 bytes', 'a'.repeat(14), 21],
    ['15 bytes', 'a'.repeat(15), 25],
    ['Turkish letters count twice', 'ş'.repeat(7), 21],
    ['one Turkish letter more', 'ş'.repeat(8), 25],
    ['213 bytes', 'a'.repeat(213), 57],
  ])('%s', (_, metin, kenar) => {
    const matris = QrMatrisi.olustur(metin)
    expect(matris.kenar).toBe(kenar)
    expect(oku(matris)).toBe(metin)
  })

  // Version 10 has 216 data codewords, 1728 bits; 214 bytes need 4 + 16 + 1712 = 1732.
  test('214 bytes do not fit', () => {
    expect(() => QrMatrisi.olustur('a'.repeat(214))).toThrow(QrSigmadiHatasi)
  })
})

describe('QrAdresi', () => {
  test.each([
    [undefined, undefined],
    ['  ', undefined],
    ['a'.repeat(300), undefined],
    ['  https://a.b/c ', 'https://a.b/c'],
  ])('%j gives %j', (metin, beklenen) => expect(QrAdresi.dan(metin)?.metin).toBe(beklenen))

  test('keeps its text out of messages', () => {
    expect(`${QrAdresi.dan('gizli')}`).toBe('QrAdresi(***)')
  })
})
