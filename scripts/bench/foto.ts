import { createServer } from 'vite'
import type { Olcum } from '../bench.ts'
import { tarayiciAc } from '../tarayici_ac.ts'

const kare = 1000 / 60

/** In the page: the longest time, in ms, that a task had to wait while a photo of 12 megapixels was shrunk. */
const olcum = `
  const { fotoKucult } = await import('/common/src/widgets/dosya/foto_kucult.ts')
  const cizim = new OffscreenCanvas(4000, 3000).getContext('2d')
  for (let i = 0; i < 40000; i++) {
    cizim.fillStyle = 'hsl(' + i * 7 + ' 60% ' + i % 90 + '%)'
    cizim.fillRect(i * 37 % 4000, i * 53 % 3000, 40, 40)
  }
  const foto = await cizim.canvas.convertToBlob({ type: 'image/jpeg', quality: 0.95 })
  const turlar = []
  for (let tur = 0; tur < 5; tur++) {
    let bitti = false
    const is = fotoKucult(foto).finally(() => { bitti = true })
    let onceki = performance.now()
    let enUzun = 0
    while (!bitti) {
      await new Promise((tamam) => setTimeout(tamam))
      const simdi = performance.now()
      enUzun = Math.max(enUzun, simdi - onceki)
      onceki = simdi
    }
    if (!(await is)) throw new Error('The photo was not read.')
    turlar.push(enUzun)
  }
  window.sonuc = turlar
`

/** The page must go on drawing meanwhile. The best of a few rounds counts: others use this machine as well. */
export async function olc(): Promise<Olcum> {
  const vite = await createServer({
    cacheDir: 'node_modules/.vite-bench',
    server: { port: 5463 },
    logLevel: 'error',
  })
  await vite.listen()
  const tarayici = await tarayiciAc()
  try {
    const page = await tarayici.newPage()
    const adres = `${vite.resolvedUrls!.local[0]}olcum`
    await page.route(adres, (istek) =>
      istek.fulfill({ contentType: 'text/html', body: `<script type="module">${olcum}</script>` }),
    )
    await page.goto(adres)
    const turlar = await page.waitForFunction<number[]>('window.sonuc').then((sonuc) => sonuc.jsonValue())
    const enIyi = Math.min(...turlar)
    return {
      ad: 'Longest wait of the page while a 12-megapixel photo is shrunk, in frames',
      oran: enIyi / kare,
      sinir: 1,
      not: `${turlar.map((sure) => sure.toFixed(1)).join(', ')} ms`,
    }
  } finally {
    await tarayici.close()
    await vite.close()
  }
}
