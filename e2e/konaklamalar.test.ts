import { expect, test } from 'vitest'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const uzun = { timeout: 20_000 }

test('finds everybody who owes, page by page', async () => {
  await u.ac('/konaklamalar')
  await u.page.getByRole('button', { name: 'Borçlu' }).click()
  // The chip carries the count: "Borçlu · 34" splits at the separator and yields 34.
  const cip = await u.page.getByRole('button', { name: /^Borçlu · \d+$/ }).textContent()
  const adet = Number(cip?.split(' · ')[1])
  expect(adet).toBeGreaterThan(20)
  await u.page.getByText(`${adet} kayıt`).waitFor()

  // The pattern also lets negative amounts through, so a guest in credit would be counted and then
  // caught by the last check.
  const tutarlar = u.page.getByText(/^-?[\d.]+,\d\d ₺$/)
  // Each poll scrolls once more and counts again, until as many amounts are there as the chip
  // promised.
  await expect
    .poll(async () => {
      await u.page.mouse.move(200, 500)
      await u.page.mouse.wheel(0, 2000)
      return tutarlar.count()
    }, uzun)
    .toBe(adet)
  for (const tutar of await tutarlar.allTextContents()) expect(tutar).not.toMatch(/^(-|0,00)/)
})

test('a floor asks for the beds of those rooms only that come near the screen', async () => {
  const { katlar } = u.dunya()
  const [ilk, ...digerleri] = katlar
  // Moves the rooms of all other floors to the first one as well, to make a list far longer than
  // the screen.
  for (const oda of digerleri.flatMap((kat) => kat.odalar)) ilk!.odalar.push(oda)
  // Counted by the page: the server hears of the first few only, until it has answered them.
  let istenen = 0
  u.page.on('request', (istek) => {
    if (istek.url().includes('/Doluluk/GetOdaPano')) istenen += 1
  })
  await u.ac('/doluluk')
  await u.page.getByRole('button', { name: /^1\. Kat/ }).click()
  await u.page.getByText(/^1 · /).first().waitFor()
  expect(istenen).toBeLessThan(15)

  await expect
    .poll(async () => {
      await u.page.mouse.move(200, 500)
      await u.page.mouse.wheel(0, 600)
      return u.page.getByText('Oda 610').count()
    }, uzun)
    .toBe(1)
  expect(istenen).toBeGreaterThan(30)
})

test('who may not check in sees free beds that lead nowhere', async () => {
  const oda = u.dunya().katlar[1]?.odalar.at(-1)
  await u.ac(`/doluluk/oda/${oda?.id}`, 'kisitli')
  await u.page
    .getByText(/^Yatak \d$/)
    .first()
    .waitFor()
  expect(await u.page.getByText('Giriş Yap').count()).toBe(0)
  expect(await u.page.getByRole('button', { name: /^Yatak \d Boş/ }).count()).toBe(0)
  await u.page
    .getByRole('button', { name: /Giriş \d/ })
    .first()
    .click()
  await u.page.waitForURL(/\/doluluk\/oda\/.+\/musteri\/.+\?konaklama=/)
})

test('who returns to a tab sees what has changed elsewhere', async () => {
  await u.ac('/konaklamalar')
  const satir = u.page.getByRole('button', { name: /₺/ }).filter({ visible: true })
  await satir.nth(3).waitFor()
  const { konaklamalar } = u.dunya()
  // Changed in the world only; the page can learn of it by asking again when its tab is returned
  // to.
  for (const { hesap } of konaklamalar) hesap.ad = `Yeni ${hesap.ad}`
  await u.dugme('Ana').click()
  await u.dugme('Konaklama').click()
  await expect.poll(() => satir.first().textContent()).toContain('Yeni ')
})
