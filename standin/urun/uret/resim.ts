/*
 * Builds a small PNG in memory, without an image library: ornekResim computes the striped rows and
 * the header, and parca wraps each piece as a PNG chunk.
 */
import { crc32, deflateSync } from 'node:zlib'
import type { Stok } from '../dunya/kayitlar.ts'

const kenar = 320

/** A picture of a folded towel, as far as plain stripes can be one. */
export function ornekResim([kirmizi, yesil, mavi]: [number, number, number]): NonNullable<Stok['resim']> {
  const satirlar = Array.from({ length: kenar }, (_, y) => {
    // Each band of 40 rows has a dark fold of 6, then fades from 0.97 to 0.805.
    const isik = y % 40 < 6 ? 0.72 : 1 - (y % 40) / 200
    const nokta = [kirmizi, yesil, mavi].map((renk) => Math.round(renk * isik))
    // The leading 0 is the row's filter type: none.
    return Buffer.from([0, ...Array.from({ length: kenar }, () => nokta).flat()])
  })
  const baslik = Buffer.alloc(13)
  baslik.writeUInt32BE(kenar, 0)
  baslik.writeUInt32BE(kenar, 4)
  baslik.set([8, 2], 8)
  const png = Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    parca('IHDR', baslik),
    parca('IDAT', deflateSync(Buffer.concat(satirlar))),
    parca('IEND', Buffer.alloc(0)),
  ])
  return { contentType: 'image/png', base64: png.toString('base64') }
}

function parca(ad: string, veri: Buffer): Buffer {
  // The checksum covers name and data, the length only the data.
  const govde = Buffer.concat([Buffer.from(ad, 'latin1'), veri])
  const uzunluk = Buffer.alloc(4)
  uzunluk.writeUInt32BE(veri.length)
  const denetim = Buffer.alloc(4)
  denetim.writeUInt32BE(crc32(govde))
  return Buffer.concat([uzunluk, govde, denetim])
}
