/*
 * Renders the component in a real browser, takes a screenshot of it and has jsqr decode the
 * pixels, so the drawn path, the margin and the scaling are tested together.
 */
import jsqr from 'jsqr'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { NorvaQrKodu } from './norva_qr_kodu.tsx'
import { QrAdresi } from './qr_adresi.ts'

async function goruntudenOku(): Promise<string | undefined> {
  const base64 = await page.getByRole('img').screenshot({ save: false })
  const resim = await createImageBitmap(await (await fetch(`data:image/png;base64,${base64}`)).blob())
  const cizim = new OffscreenCanvas(resim.width, resim.height).getContext('2d')!
  cizim.drawImage(resim, 0, 0)
  return jsqr(cizim.getImageData(0, 0, resim.width, resim.height).data, resim.width, resim.height)?.data
}

test('can be read from the screen, in a size that divides badly too', async () => {
  // 19 characters of address and 190 of filler make 209 bytes, which needs version 10: 57 modules
  // and 8 of margin. At 281.5 pixels a module is about 4.33 pixels wide, so module edges fall
  // between pixels.
  const uzun = `https://ornek.test/${'x'.repeat(190)}`
  const ekran = await render(
    <NorvaQrKodu adres={QrAdresi.dan(uzun)!} boyut={281.5} erisimEtiketi="Hesap QR kodu" />,
  )
  await expect.element(page.getByRole('img', { name: 'Hesap QR kodu' })).toBeVisible()
  expect(await goruntudenOku()).toBe(uzun)

  // The same instance gets a shorter text, so the memoised matrix has to follow `metin`.
  await ekran.rerender(
    <NorvaQrKodu adres={QrAdresi.dan('yeni')!} boyut={180} erisimEtiketi="Hesap QR kodu" />,
  )
  expect(await goruntudenOku()).toBe('yeni')
})
