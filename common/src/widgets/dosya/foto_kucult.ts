import { startWorker } from '#common/platform/gezinme/load_code.ts'
import type { FotoIstegi } from './foto_kucult_iscisi.ts'

/**
 * The photo as a small upright JPEG without its metadata, or nothing when it is no picture that can be read.
 * The work is done in a worker.
 */
export async function fotoKucult(
  foto: Blob | Uint8Array<ArrayBuffer>,
  { enUzunKenar = 1600, kalite = 85 } = {},
): Promise<Uint8Array<ArrayBuffer> | undefined> {
  const isci = await startWorker(
    () => new Worker(new URL('./foto_kucult_iscisi.ts', import.meta.url), { type: 'module' }),
  )
  const sonuc = new Promise<ArrayBuffer | undefined>((tamam, olmadi) => {
    isci.onmessage = ({ data }) => tamam(data)
    isci.onerror = (olay) => olmadi(new Error(olay.message))
    const istek: FotoIstegi = { foto: foto instanceof Blob ? foto : new Blob([foto]), enUzunKenar, kalite }
    isci.postMessage(istek)
  })
  // A worker that is gone gives the memory of the large picture back at once.
  return sonuc.then((bytes) => bytes && new Uint8Array(bytes)).finally(() => isci.terminate())
}
