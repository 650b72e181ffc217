import { expect, test } from 'vitest'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme } = u

test('whoever returns to the cash book has only that asked for again, not the lists beside it', async () => {
  await u.girisYap()
  await dugme('Ticari').click()
  for (const segment of ['Makbuzlar', 'Satışlar', 'Alımlar', 'Defter']) {
    await dugme(segment).click()
    await u.yazi(/^\d+ kayıt$/).waitFor()
  }
  await dugme('Ana').click()
  await u.page.waitForLoadState('networkidle')
  u.sunucu.denetim.istekleriUnut()
  await dugme('Ticari').click()
  await expect.poll(() => u.sunucu.denetim.istekler('/Kasa/GetDefter').length).toBe(1)
  await u.page.waitForTimeout(200)
  expect(u.sunucu.denetim.istekler('').map(({ yol }) => yol)).toHaveLength(2)

  // What was not asked for then is when it is seen.
  await dugme('Makbuzlar').click()
  await expect.poll(() => u.sunucu.denetim.istekler('/CariBelge/GetAll').length).toBe(1)
})
