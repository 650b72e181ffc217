/*
 * Finds codes in camera pictures inside a worker: every message brings one `ImageBitmap` and is
 * answered with the codes found in it, or with an empty list when reading fails. `ready` is posted
 * once the wasm module has loaded.
 */
import { prepareZXingModule } from 'zxing-wasm/reader'
import okuyucuAdresi from 'zxing-wasm/reader/zxing_reader.wasm?url'
import { type GorulenKod, kodlariBul } from './kod_bul.ts'

prepareZXingModule({ overrides: { locateFile: () => okuyucuAdresi }, fireImmediately: true }).then(
  () => postMessage('ready'),
  reportError,
)

const cizim = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true })

async function oku(kare: ImageBitmap): Promise<GorulenKod[]> {
  const { width, height } = kare
  if (!cizim) return []
  if (cizim.canvas.width !== width || cizim.canvas.height !== height)
    Object.assign(cizim.canvas, { width, height })
  cizim.drawImage(kare, 0, 0)
  // Frees the bitmap's memory now, not at garbage collection; its pixels are already on the
  // canvas.
  kare.close()
  return kodlariBul(cizim.getImageData(0, 0, width, height))
}

addEventListener('message', async ({ data }: MessageEvent<ImageBitmap>) => {
  // One picture that cannot be read is no reason to stop: the next one follows at once.
  postMessage(await oku(data).catch(() => []))
})
