/**
 * Shrinks a photo to a JPEG within a worker. Each request is answered with the JPEG's buffer,
 * which is moved and not copied, or with undefined when the picture cannot be decoded. "ready" is
 * posted once the listener is in place.
 */
export interface FotoIstegi {
  foto: Blob
  enUzunKenar: number
  kalite: number
}

async function kucult({ foto, enUzunKenar, kalite }: FotoIstegi): Promise<ArrayBuffer | undefined> {
  // Turned upright while it is decoded.
  const resim = await createImageBitmap(foto).catch(() => undefined)
  if (!resim) return undefined
  const olcek = Math.min(1, enUzunKenar / Math.max(resim.width, resim.height))
  // A very narrow picture could round to 0, and a canvas needs at least one pixel.
  const en = Math.max(1, Math.round(resim.width * olcek))
  const boy = Math.max(1, Math.round(resim.height * olcek))
  const cizim = new OffscreenCanvas(en, boy).getContext('2d', { alpha: false })!
  // A JPEG knows no transparency; what shows through would turn black.
  cizim.fillStyle = '#fff'
  cizim.fillRect(0, 0, en, boy)
  cizim.imageSmoothingQuality = 'high'
  cizim.drawImage(resim, 0, 0, en, boy)
  resim.close()
  const jpeg = await cizim.canvas.convertToBlob({ type: 'image/jpeg', quality: kalite / 100 })
  return jpeg.arrayBuffer()
}

addEventListener('message', ({ data }: MessageEvent<FotoIstegi>) => {
  kucult(data).then((jpeg) => postMessage(jpeg, { transfer: jpeg ? [jpeg] : [] }), reportError)
})
postMessage('ready')
