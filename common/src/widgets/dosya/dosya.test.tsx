/*
 * Checks in a real browser how photos are shrunk and how a chosen file arrives. Pictures of two
 * known colours go through fotoKucult and are decoded again, so size, direction and background can
 * be read from the result. For the picker, secimle plays the user: it catches the input that a
 * click creates, fills it and fires the event the browser would send.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { type Cihaz, cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { Container } from '#common/platform/durum/container.ts'
import { type DosyaKaynagi, dosyaSeciciProvider, KameraIzniYok, type SecilenDosya } from './dosya_secici.ts'
import { fotoKucult } from './foto_kucult.ts'

/** Red on the left, blue on the right. */
async function foto(en: number, boy: number, type = 'image/jpeg'): Promise<Uint8Array<ArrayBuffer>> {
  const cizim = new OffscreenCanvas(en, boy).getContext('2d')!
  cizim.fillStyle = '#f00'
  cizim.fillRect(0, 0, en / 2, boy)
  cizim.fillStyle = '#00f'
  cizim.fillRect(en / 2, 0, en / 2, boy)
  return new Uint8Array(await (await cizim.canvas.convertToBlob({ type })).arrayBuffer())
}

/** Adds what a phone writes when it is held upright: turn the picture by a quarter to the right. */
function yanYatmis(jpeg: Uint8Array<ArrayBuffer>): Uint8Array<ArrayBuffer> {
  const exif = '45786966 0000 4d4d002a 00000008 0001 0112 0003 00000001 0006 0000 00000000'.replaceAll(
    ' ',
    '',
  )
  const blok = Uint8Array.from(exif.match(/../g)!, (bayt) => Number.parseInt(bayt, 16))
  // The block goes behind the first two bytes, because a JPEG has to open with its start marker.
  // The length counts its own two bytes, hence + 2, and its high byte is fixed at 0, so blok may
  // hold 253 bytes at most.
  return new Uint8Array([...jpeg.slice(0, 2), 0xff, 0xe1, 0, blok.length + 2, ...blok, ...jpeg.slice(2)])
}

/**
 * Takes x and y as fractions from 0 to 1 and gives one digit for each of red, green and blue:
 * "100" is red, "111" white.
 */
async function piksel(resim: ImageBitmap, x: number, y: number): Promise<string> {
  const cizim = new OffscreenCanvas(1, 1).getContext('2d')!
  // Shifts the picture so that the wanted pixel falls on the only one of the canvas.
  cizim.drawImage(resim, -Math.floor(x * (resim.width - 1)), -Math.floor(y * (resim.height - 1)))
  // JPEG changes colours a little; rounding takes 254 for 1 and 3 for 0.
  return [...cizim.getImageData(0, 0, 1, 1).data.slice(0, 3)].map((deger) => Math.round(deger / 255)).join('')
}

const cozul = (jpeg: Uint8Array<ArrayBuffer>) => createImageBitmap(new Blob([jpeg], { type: 'image/jpeg' }))

// The longer side is brought to 1600, so 4000 x 3000 shrinks by 0.4. What is already smaller is
// not enlarged.
test.each([
  ['wide', [4000, 3000], [1600, 1200]],
  ['high', [3000, 4000], [1200, 1600]],
  ['small', [1200, 900], [1200, 900]],
])('a %s photo', async (_, [en, boy], beklenen) => {
  const resim = await cozul((await fotoKucult(await foto(en!, boy!)))!)
  expect([resim.width, resim.height]).toEqual(beklenen)
})

test('a photo that lies on its side comes back upright, without a word about where it was taken', async () => {
  const girdi = yanYatmis(await foto(400, 200))
  const jpeg = (await fotoKucult(girdi))!
  const resim = await cozul(jpeg)
  expect([resim.width, resim.height]).toEqual([200, 400])
  // A quarter turn to the right brings the left edge to the top, so red is above and blue below.
  expect([await piksel(resim, 0.5, 0), await piksel(resim, 0.5, 1)]).toEqual(['100', '001'])
  const metin = (bytes: Uint8Array) => new TextDecoder('latin1').decode(bytes)
  // Shows that the marker was there to lose; without this the next check would prove nothing.
  expect(metin(girdi)).toContain('Exif')
  expect(metin(jpeg)).not.toContain('Exif')
})

test('what is transparent turns white', async () => {
  const tuval = new OffscreenCanvas(10, 10)
  tuval.getContext('2d')
  const bos = await tuval.convertToBlob({ type: 'image/png' })
  expect(await piksel(await cozul((await fotoKucult(bos))!), 0.5, 0.5)).toBe('111')
})

test('a file that is no picture gives nothing', async () => {
  expect(await fotoKucult(new Uint8Array([1, 2, 3]))).toBeUndefined()
})

/**
 * Without a dosya the choice is cancelled.
 */
async function secimle(
  kaynak: DosyaKaynagi,
  dosya: File | undefined,
  cihaz: Partial<Cihaz> = {},
): Promise<SecilenDosya | undefined> {
  const container = new Container({ overrides: [cihazProvider.overrideWithValue(cihaz as Cihaz)] })
  const secici = container.read(dosyaSeciciProvider)
  let secim: Promise<SecilenDosya | undefined> | undefined
  let giris: HTMLInputElement | undefined
  const tikla = HTMLInputElement.prototype.click
  // Keeps the system's dialog shut and catches the input. It has to be a function with its own
  // this, which an arrow function lacks.
  HTMLInputElement.prototype.click = function () {
    giris = this
  }
  const ekran = await render(
    <button
      type="button"
      onClick={() => {
        secim = secici.sec(kaynak)
      }}
    >
      Seç
    </button>,
  )
  // A real click, because dosyaSor refuses to open the picker when the page has no fresh user
  // activation.
  await userEvent.click(page.getByRole('button', { name: 'Seç' }))
  // Can be put back at once: sec reaches the input's click before its first await, still within
  // the button's handler.
  HTMLInputElement.prototype.click = tikla
  if (dosya) {
    // An input takes its files only as a FileList, and a DataTransfer can build one.
    const aktarim = new DataTransfer()
    aktarim.items.add(dosya)
    giris!.files = aktarim.files
  }
  giris!.dispatchEvent(new Event(dosya ? 'change' : 'cancel'))
  // Unmounts after a failure too. Some tests call this several times, and a second "Seç" button
  // would make the lookup ambiguous.
  return secim!.finally(() => ekran.unmount())
}

test('photos arrive as small JPEGs, documents and unreadable photos as they are, a cancelled choice as none', async () => {
  const png = await foto(20, 10, 'image/png')
  const dosya = (icerik: Uint8Array<ArrayBuffer>, ad: string) => new File([icerik], ad)
  const baytlar = async (secilen: SecilenDosya | undefined) =>
    new Uint8Array(await secilen!.icerik.arrayBuffer())
  const kucuk = await secimle('galeri', dosya(png, 'oda.204.png'))
  expect(kucuk?.ad).toBe('oda.204.jpg')
  expect([...(await baytlar(kucuk)).slice(0, 2)]).toEqual([0xff, 0xd8])
  expect(await secimle('kamera', dosya(png, 'adsız'))).toMatchObject({ ad: 'adsız.jpg' })
  const belge = await secimle('belge', dosya(png, 'plan.png'))
  expect([belge?.ad, await baytlar(belge)]).toEqual(['plan.png', png])
  // Three bytes that cannot be decoded: the file must come through with its own name and content.
  const bozuk = new Uint8Array([1, 2, 3])
  const heic = await secimle('galeri', dosya(bozuk, 'foto.heic'))
  expect([heic?.ad, await baytlar(heic)]).toEqual(['foto.heic', bozuk])
  expect(await secimle('galeri', undefined)).toBeUndefined()
})

test('a camera that the user does not allow is told from one that nobody wanted to use', async () => {
  const izin = (verildi: boolean) => ({ kameraIzniVar: async () => verildi })
  await expect(secimle('kamera', undefined, izin(false))).rejects.toThrow(KameraIzniYok)
  expect(await secimle('kamera', undefined, izin(true))).toBeUndefined()
  // The permission matters for the camera alone.
  expect(await secimle('galeri', undefined, izin(false))).toBeUndefined()
})
