import { expect, test } from 'vitest'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yol } = u
const alan = () => u.page.getByRole('textbox', { name: 'Konaklama, müşteri, stok ara' })

async function ara(metin: string, kullanici?: string): Promise<void> {
  await u.girisYap(kullanici)
  await dugme('Konaklama').click()
  await dugme('Ara').first().click()
  // `keyboard.type` writes to whatever has the focus, so letters typed before the field has it
  // would be lost.
  await expect.poll(() => alan().evaluate((giris) => giris === document.activeElement)).toBe(true)
  await u.page.keyboard.type(metin)
}

test('finds guests, stays and stock from one field, and returns to what it found', async () => {
  await u.page.clock.install()
  await ara('s')
  // Gives the lone "s" time to set off a request. The clock also runs on by itself, so nothing
  // needs forwarding after the "u".
  await u.page.clock.fastForward(600)
  await u.page.keyboard.type('u')
  await dugme(/stok kartının tümünü gör$/).waitFor()
  expect(await u.page.locator('mark').first().textContent()).toMatch(/s[uü]/i)
  // One letter alone asked for nothing.
  expect(u.sunucu.denetim.istekler('/Musteri/GetAll').length).toBe(1)

  await dugme(/^Müşteri · \d+$/).click()
  expect(await u.page.getByRole('heading', { name: 'STOK' }).count()).toBe(0)
  await u.page.locator('section').getByRole('button').first().click()
  await expect.poll(yol).toMatch(/^\/ara\/musteri\/./)
  await u.page.goBack()
  await expect.poll(() => alan().inputValue()).toBe('su')
  expect(await dugme(/^Müşteri · \d+$/).getAttribute('aria-pressed')).toBe('true')
})

test('what is found late comes below what is on show', async () => {
  // The answer for stays is held back until `yanitla` is called, which leaves two groups to note
  // down first.
  const yanitla = await u.beklet('/Konaklama/GetAktifListe')
  await ara('an')
  const basliklar = u.page.locator('section h2').filter({ visible: true })
  await expect.poll(() => basliklar.count()).toBe(2)
  const ilkler = await basliklar.allTextContents()
  yanitla()
  // The late group has to come last, with the first two unmoved, so that nothing shifts under a
  // finger.
  await expect.poll(() => basliklar.allTextContents()).toEqual([...ilkler, 'KONAKLAMALAR'])
})

test('hands its text to the full list', async () => {
  await ara('yılmaz')
  await dugme(/müşterinin tümünü gör$/).waitFor()
  // The text is replaced after the first results, so the list must receive the latest text and not
  // the first.
  await alan().fill('oda')
  await dugme(/konaklamanın tümünü gör$/).click()
  await expect.poll(yol).toBe('/konaklamalar')
  await expect.poll(() => u.page.getByRole('textbox', { name: 'Müşteri, oda ara' }).inputValue()).toBe('oda')
})

test('a search that was handed over and cleared stays cleared', async () => {
  await ara('yılmaz')
  await dugme(/müşterinin tümünü gör$/).click()
  const liste = u.page.getByRole('textbox', { name: 'Ad, soyad veya telefon ara' })
  await expect.poll(() => liste.inputValue()).toBe('yılmaz')
  await dugme('Temizle').click()
  // Switching the kind and back gives the handed-over text a chance to return.
  await dugme('Satıcı').click()
  await dugme('Müşteri').click()
  expect(await liste.inputValue()).toBe('')
})

test('a source that fails keeps the others, and nothing found is only said when all have answered', async () => {
  u.sunucu.denetim.ariza({ tur: 'durum', durum: 503, yol: '/Musteri/GetAll' })
  await ara('zzzz')
  const hata = u.page.getByText(/^MÜŞTERİLER: Bağlı servise/)
  await hata.waitFor()
  // The other sources have found nothing by then or are still looking, but one has failed, so the
  // page cannot yet claim that there is nothing.
  expect(await u.page.getByText('Sonuç yok.').count()).toBe(0)
  u.sunucu.denetim.arizalariKaldir()
  await dugme('Tekrar Dene').click()
  await u.page.getByText('Sonuç yok.').waitFor()
  await dugme('Vazgeç').click()
  await expect.poll(yol).toBe('/konaklamalar')
})

test('when no source answers, none of them counts 0', async () => {
  await ara('')
  // Cut only now, because signing in needs the server; the empty text before has typed nothing.
  u.sunucu.denetim.ariza({ tur: 'kopuk' })
  await alan().fill('su')
  await expect.poll(() => dugme('Tekrar Dene').count()).toBe(3)
  const suzgecler = u.page.locator('[aria-pressed]').locator('visible=true')
  // The exact captions leave no room for a count such as "Müşteri · 0".
  expect(await suzgecler.allTextContents()).toEqual(['Tümü', 'Konaklama', 'Müşteri', 'Stok'])
})
