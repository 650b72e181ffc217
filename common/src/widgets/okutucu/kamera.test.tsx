/*
 * Tests `PlatformOkutucuKamerasi` with a camera stream that the browser takes from a film file.
 * Barcodes are generated, painted into a picture and written to that file, which has to happen
 * before the camera opens. `goster` then renders the camera and returns a list that goes on
 * filling as pictures are read, so the tests poll it. Tests of a refused or failing camera replace
 * `getUserMedia` instead.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { commands, page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { prepareZXingModule, type WriterOptions, writeBarcode } from 'zxing-wasm/writer'
import yaziciAdresi from 'zxing-wasm/writer/zxing_writer.wasm?url'
import { duruldu } from '#common/core/test/bekle.ts'
import { PlatformOkutucuKamerasi } from './platform_okutucu_kamerasi.tsx'

/** Reader and camera have to start first, which takes a busy machine its time. */
const sabirla = { timeout: 30_000 }

/** A code and how far from the middle of the picture it lies, in px. */
type Kod = [WriterOptions['format'], string, sagda?: number, asagida?: number]

/** A film of one picture for the browser to take for its camera. */
async function kameraninOnuneKoy(
  kodlar: Kod[],
  [en, boy]: readonly [number, number] = [1280, 720],
): Promise<void> {
  const cizim = new OffscreenCanvas(en, boy).getContext('2d')!
  cizim.fillStyle = '#ddd'
  cizim.fillRect(0, 0, en, boy)
  for (const [format, metin, sagda = 0, asagida = 0] of kodlar) {
    const { image } = await writeBarcode(metin, { format, scale: 4, addQuietZones: true })
    const resim = await createImageBitmap(image!)
    // Offsets count from the centred position: with both at 0 the code lies exactly in the middle.
    cizim.drawImage(resim, (en - resim.width) / 2 + sagda, (boy - resim.height) / 2 + asagida)
  }
  const kare = await cizim.canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 })
  // Motion JPEG is one JPEG after the other, so joining the same picture twice gives a film of two
  // frames.
  const film = new Uint8Array(await new Blob([kare, kare]).arrayBuffer())
  // The path is fixed: each call replaces the film of the one before, so tests that use it must
  // not run side by side.
  await commands.writeFile('node_modules/.vite/kamera.mjpeg', film.toBase64(), 'base64')
}

async function goster(kamera: PlatformOkutucuKamerasi): Promise<string[]> {
  const okunan: string[] = []
  await render(
    <div id="sayfa">
      <div style={{ position: 'relative', width: 280, height: 280 }}>
        {kamera.gorunum(
          (hata) => (
            <p>{hata}</p>
          ),
          (kodlar) => {
            // One entry for each picture with codes, in the order they were reported; those off
            // the middle stand in brackets, as in `8690000000012 (A-1)`.
            const metinler = kodlar.map(({ metin, ortada }) => (ortada ? metin : `(${metin})`))
            if (metinler.length > 0) okunan.push(metinler.join(' '))
          },
        )}
      </div>
    </div>,
  )
  return okunan
}

/**
 * Looked up anew at each call, since the camera has another stream after it was closed and
 * reopened.
 */
const akis = () => document.querySelector('video')?.srcObject as MediaStream | null

/** Until the camera has sent so many more pictures, wherever they are shown. */
async function resimlerGelsin(sayi: number): Promise<void> {
  // A second video on the same stream counts pictures independently of the one on the page. Muted,
  // it may play without a user's gesture.
  const izleyen = Object.assign(document.createElement('video'), { srcObject: akis(), muted: true })
  await izleyen.play()
  for (let i = 0; i < sayi; i += 1) await new Promise((geldi) => izleyen.requestVideoFrameCallback(geldi))
}

beforeAll(() => prepareZXingModule({ overrides: { locateFile: () => yaziciAdresi } }))
// Gives `getUserMedia` back, or a mocked refusal would reach the next test.
afterEach(() => vi.restoreAllMocks())

// The third value is given where the text read differs from the one written. UPC-E is read in its
// long form: `01234565` stands for `012345000065`.
test.each<[format: Kod[0], yazilan: string, okunan?: string]>([
  ['QRCode', 'https://ornek.test/m/ÇĞİŞ'],
  ['EAN13', '2000000000015'],
  ['EAN8', '96385074'],
  ['Code128', 'KOLI'],
  ['UPCA', '036000291452'],
  ['UPCE', '01234565', '012345000065'],
])('reads %s', async (format, yazilan, metin = yazilan) => {
  await kameraninOnuneKoy([[format, yazilan]])
  const okunan = await goster(new PlatformOkutucuKamerasi())
  await expect.poll(() => okunan[0], sabirla).toBe(metin)
})

// The square box shows the middle 720 × 720 px of either picture, 360 to each side. A code 290
// from the middle is therefore in sight, and one at 450 is cut off.
test.each([
  ['lying', [1280, 720], ['A-1', 290, 0], ['A-2', 450, 0]],
  ['upright', [720, 1280], ['A-1', 0, -290], ['A-2', 0, 450]],
] as const)(
  '%s: only what the screen shows of the picture is searched, the middle first',
  async (_, boyut, gorunen, gizli) => {
    await kameraninOnuneKoy(
      [
        ['QRCode', ...gorunen],
        ['QRCode', ...gizli],
        ['EAN13', '8690000000012'],
      ],
      boyut,
    )
    const okunan = await goster(new PlatformOkutucuKamerasi())
    // The EAN-13 was painted last but lies in the middle, so it comes first and without brackets;
    // A-2 must not appear at all.
    await expect.poll(() => okunan[0], sabirla).toBe('8690000000012 (A-1)')
  },
)

test('the camera is on only while its picture can be seen, and reads only until it is paused', async () => {
  await kameraninOnuneKoy([['QRCode', 'A-1']])
  const kamera = new PlatformOkutucuKamerasi()
  const okunan = await goster(kamera)
  // Reading has to be under way first, otherwise the silence after the pause would prove nothing.
  await expect.poll(() => okunan.length, sabirla).toBeGreaterThan(0)
  await kamera.duraklat()
  const sayi = okunan.length
  // Pictures still arrive during the pause: it stops the reading, not the camera.
  await resimlerGelsin(5)
  expect(okunan.length).toBe(sayi)
  await kamera.surdur()
  await expect.poll(() => okunan.length, sabirla).toBeGreaterThan(sayi)

  // The track is kept at hand because the video gets a new stream later; this one has to be seen
  // ending.
  const ilk = akis()!.getVideoTracks()[0]!
  const sayfa = document.getElementById('sayfa')!
  sayfa.style.contentVisibility = 'hidden'
  await expect.poll(() => ilk.readyState, sabirla).toBe('ended')
  sayfa.style.contentVisibility = ''
  await expect.poll(() => akis()?.active, sabirla).toBe(true)

  const ikinci = akis()!.getVideoTracks()[0]!
  await kamera.kapat()
  // No polling here: once `kapat` has resolved, the track must already be stopped.
  expect(ikinci.readyState).toBe('ended')
})

// `NotReadableError` has no entry of its own in `kamera_akisi.ts` and falls back to `acilamadi`.
test.each([
  ['NotAllowedError', 'izinYok'],
  ['NotFoundError', 'desteklenmiyor'],
  ['NotReadableError', 'acilamadi'],
])('%s shows %s', async (ad, hata) => {
  vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockRejectedValue(new DOMException('', ad))
  await goster(new PlatformOkutucuKamerasi())
  await expect.element(page.getByText(hata)).toBeVisible()
})

test('a refused camera opens once the user has allowed it in the settings', async () => {
  // Refuses the first call only; the next one reaches the browser's real function.
  vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockRejectedValueOnce(
    new DOMException('', 'NotAllowedError'),
  )
  // The function passed to the camera reads this variable at each call, so setting it later acts
  // like a change in the settings.
  let izin = false
  await goster(new PlatformOkutucuKamerasi(async () => izin))
  await expect.element(page.getByText('izinYok')).toBeVisible()
  izin = true
  const sayfa = document.getElementById('sayfa')!
  const video = document.querySelector('video')!
  sayfa.style.contentVisibility = 'hidden'
  // The camera hears of it as this observer does, or with the next picture at the latest.
  await new Promise((duyuldu) => new IntersectionObserver(duyuldu).observe(video))
  await duruldu()
  sayfa.style.contentVisibility = ''
  await expect.poll(() => akis()?.active, sabirla).toBe(true)
  await expect.element(page.getByText('izinYok')).not.toBeInTheDocument()
})
