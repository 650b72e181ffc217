/*
 * Counts the requests that the app sends while it is being used, and so pins down when a page
 * fetches and when it keeps what it has. The tests let the traffic settle, empty the log of the
 * test server, act, and compare what the log holds then. That order matters: a request still under
 * way when the log is emptied would be counted against the step that follows.
 */
import { expect, test } from 'vitest'
import { bugun } from '#standin/urun/dunya/zaman.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, dunya } = u

const istekler = (yol?: string) => u.sunucu.denetim.istekler(yol).map((istek) => istek.yol)

/** Waits until the app asks for nothing more. */
async function durul(): Promise<void> {
  // Starting at -1 forces at least one wait, even with an empty log. If the log holds 3 entries,
  // then 5, then still 5, the loop waits twice and ends, since 300 ms have passed without a new
  // one.
  for (let once = -1; once !== istekler().length; ) {
    once = istekler().length
    await u.page.waitForTimeout(300)
  }
}

test('whoever returns to the cash book has only that asked for again, not the lists beside it', async () => {
  await u.girisYap()
  await dugme('Ticari').click()
  for (const segment of ['Makbuzlar', 'Satışlar', 'Alımlar', 'Defter']) {
    await dugme(segment).click()
    await u.yazi(/^\d+ kayıt$/).waitFor()
  }
  await dugme('Ana').click()
  await durul()
  u.sunucu.denetim.istekleriUnut()
  await dugme('Ticari').click()
  await expect.poll(() => istekler('/Kasa/GetDefter')).toHaveLength(1)
  await durul()
  // The cash book accounts for one of the two; had the lists of the other segments been fetched
  // again, there would be more.
  expect(istekler()).toHaveLength(2)

  // What was not asked for then is when it is seen.
  await dugme('Makbuzlar').click()
  await expect.poll(() => istekler('/CariBelge/GetAll')).toHaveLength(1)
})

test('the scanner opens over a page without having that loaded again', async () => {
  await u.girisYap()
  await u.yazi('Toplam kalan').waitFor()
  await durul()
  u.sunucu.denetim.istekleriUnut()
  await dugme('Okut').click()
  await u.page.getByLabel('Barkod yazın').waitFor()
  await durul()
  expect(istekler()).toEqual([])
})

test('nothing that a check-out with a refund needs waits for another answer', async () => {
  const { id } = dunya()
    .aktifler()
    .find(
      ({ hesap, sonrakiOdeme }) =>
        dunya().defter.hesap(hesap).bakiye === 0 && bugun().until(sonrakiOdeme).days > 15,
    )!
  // The answer is held back until form() is called. The preview and the options must be asked for
  // meanwhile, which proves that neither waits for it.
  const form = await u.beklet('/Konaklama/GetCikisForm')
  await u.ac(`/konaklama-islem/${id}/cikis`)
  await expect.poll(() => istekler('/Konaklama/CikisOnizle')).toHaveLength(1)
  await expect.poll(() => istekler('/CariBelge/GetFormSecenekleri')).toHaveLength(1)
  await durul()
  u.sunucu.denetim.istekleriUnut()
  form()
  await u.page.getByText('İadeyi onaylıyorum').waitFor()
  await expect.poll(() => dugme('Çıkışı Tamamla').isEnabled()).toBe(true)
  expect(istekler()).toHaveLength(1)
})
