import { prepareZXingModule, type ReaderOptions, type ReadResult, readBarcodes } from 'zxing-wasm/reader'
import okuyucuAdresi from 'zxing-wasm/reader/zxing_reader.wasm?url'

/** What labels, shop goods, parcels and identity cards carry. */
const secenekler: ReaderOptions = {
  formats: [
    'QRCode',
    'EAN13',
    'EAN8',
    'UPCA',
    'UPCE',
    'Code128',
    'Code39',
    'Code93',
    'Codabar',
    'ITF',
    'DataMatrix',
    'Aztec',
    'PDF417',
  ],
  textMode: 'Plain',
}

/** The twelve digits of a UPC-A code come as an EAN-13 with a zero that is not printed. */
function metin({ symbology, text }: ReadResult): string {
  return symbology === 'EANUPC' && /^0\d{12}$/.test(text) ? text.slice(1) : text
}

const hazir = prepareZXingModule({ overrides: { locateFile: () => okuyucuAdresi }, fireImmediately: true })
hazir.catch(() => postMessage(undefined))

const cizim = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true })

async function oku(kare: ImageBitmap): Promise<string[]> {
  const { width, height } = kare
  if (!cizim) return []
  if (cizim.canvas.width !== width || cizim.canvas.height !== height)
    Object.assign(cizim.canvas, { width, height })
  cizim.drawImage(kare, 0, 0)
  kare.close()
  const kodlar = await readBarcodes(cizim.getImageData(0, 0, width, height), secenekler)
  return kodlar.map(metin).filter(Boolean)
}

addEventListener('message', async ({ data }: MessageEvent<ImageBitmap>) => {
  await hazir
  // One picture that cannot be read is no reason to stop: the next one follows at once.
  postMessage(await oku(data).catch(() => []))
})
