import type { Page } from 'playwright-core'
import { prepareZXingModule, type WriterOptions, writeBarcode } from 'zxing-wasm/writer'
import type { Stok } from '#standin/urun/dunya/kayitlar.ts'
import { webTabani } from '#standin/uygulama.ts'
import { kodWasm } from '../scripts/kod_wasm.ts'

/** From the middle of one label to that of the next, in px of the camera's picture. */
const aralik = 590
/** From the middle of a label to its two codes. */
const yerler = { barkod: -90, qr: 170 }

declare global {
  interface Window {
    /** What lies before the camera, and where it looks. */
    sahne: { etiketler: (readonly [HTMLImageElement, HTMLImageElement])[]; x: number }
  }
}

async function ciz(metin: string, format: WriterOptions['format']): Promise<string> {
  const { image } = await writeBarcode(metin, { format, scale: 4, addQuietZones: true })
  return `data:image/png;base64,${Buffer.from(await image!.arrayBuffer()).toString('base64')}`
}

/** Gives the page a camera, held by a hand that is never quite still. Before the page is opened. */
export async function kameraVer(page: Page): Promise<void> {
  prepareZXingModule(await kodWasm('writer'))
  await page.addInitScript((aralik) => {
    window.sahne = { etiketler: [], x: 0 }
    const cizim = document.createElement('canvas').getContext('2d')!
    Object.assign(cizim.canvas, { width: 1280, height: 720 })
    setInterval(() => {
      const { etiketler, x } = window.sahne
      const an = performance.now()
      cizim.resetTransform()
      cizim.fillStyle = '#bbb'
      cizim.fillRect(0, 0, 1280, 720)
      cizim.translate(640 - x + 6 * Math.sin(an / 130), 360 + 6 * Math.cos(an / 170))
      cizim.fillStyle = '#fff'
      etiketler.forEach(([barkod, qr], i) => {
        cizim.fillRect(i * aralik - 280, -150, 560, 300)
        cizim.drawImage(barkod, i * aralik - 260, -70, 340, 140)
        cizim.drawImage(qr, i * aralik + 80, -95, 190, 190)
      })
    }, 40)
    navigator.mediaDevices.getUserMedia = async () => cizim.canvas.captureStream()
  }, aralik)
}

/** Puts the labels of stock cards side by side: each bears the card's barcode and its QR code. */
export async function etiketleriKoy(page: Page, stoklar: readonly Stok[]): Promise<void> {
  const resimler = await Promise.all(
    stoklar.map(({ barkod = '', id }) =>
      Promise.all([ciz(barkod, 'EAN13'), ciz(`${webTabani}/stoklar/${id}`, 'QRCode')]),
    ),
  )
  await page.evaluate(async (adresler) => {
    const yukle = async (adres: string) => {
      const resim = Object.assign(new Image(), { src: adres })
      await resim.decode()
      return resim
    }
    window.sahne.etiketler = await Promise.all(
      adresler.map(([barkod, qr]) => Promise.all([yukle(barkod), yukle(qr)])),
    )
  }, resimler)
}

/** Points the camera at a code of one of the labels. */
export async function bak(page: Page, sira: number, kod: keyof typeof yerler): Promise<void> {
  await page.evaluate((x) => Object.assign(window.sahne, { x }), sira * aralik + yerler[kod])
}
