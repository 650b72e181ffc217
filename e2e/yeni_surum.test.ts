import { expect, test } from 'vitest'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yazi } = u

/** The server has another release: until the app is loaded anew, none of its former files can be had. */
async function yeniSurumYayinla(): Promise<void> {
  let eski = true
  await u.page.route('**/*', async (istek) => {
    const { pathname } = new URL(istek.request().url())
    if (istek.request().isNavigationRequest()) eski = false
    if (!eski) return istek.continue()
    if (pathname.startsWith('/assets/')) return istek.fulfill({ status: 404 })
    if (pathname !== '/') return istek.continue()
    const sayfa = await istek.fetch()
    return istek.fulfill({ response: sayfa, body: (await sayfa.text()).replace('.js"', '-yeni.js"') })
  })
}

test('an open tab goes on with a new release at the page that was asked for', async () => {
  await u.ac('/ana-sayfa')
  await dugme('Profil').waitFor()
  await yeniSurumYayinla()
  await dugme('Profil').click()
  await yazi('Hakkında').waitFor()
  expect(u.yol()).toBe('/profil')
})

test('what was typed is not lost to a new release unasked', async () => {
  await u.ac('/satis-islem/yeni')
  const aciklama = u.page.getByLabel('Açıklama')
  await aciklama.fill('Teslim edildi')
  await yeniSurumYayinla()
  await dugme(/Tarih/).first().click()
  await yazi('Yeni sürüm yayımlandı. Yenilerseniz bu forma girdikleriniz silinir.').waitFor()
  await dugme('Şimdi Değil').click()
  expect(await aciklama.inputValue()).toBe('Teslim edildi')
  // Neither does the browser's own reload end the form without a word. Who has agreed once is not asked again.
  const sorular: string[] = []
  u.page.on('dialog', (soru) => {
    sorular.push(soru.type())
    void soru.dismiss()
  })
  await u.page.evaluate(() => location.reload())
  await expect.poll(() => sorular).toEqual(['beforeunload'])
  await dugme('Tekrar Dene').click()
  await dugme('Yenile').click()
  await expect.poll(() => aciklama.inputValue()).toBe('')
  expect(sorular).toHaveLength(1)
})
