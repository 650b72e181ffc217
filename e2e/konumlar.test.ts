import { expect, test } from 'vitest'
import { butunEkranlar } from './butun_ekranlar.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()

/** What tells one page from another: its title, or the field of a page that only searches. Nothing between two pages. */
const sayfa = () =>
  u.page.evaluate(() => {
    const ogeler = [...document.querySelectorAll('h1, input[inputmode=search]')]
    const ilk = ogeler.find((oge) => oge.checkVisibility({ visibilityProperty: true }))
    return ilk && (ilk.textContent || ilk.ariaLabel)
  })

test('every location, opened by itself, shows its page and leads back to the home page', async () => {
  await u.ac('/ana-sayfa')
  const yukleniyor = u.page.getByText('Yükleniyor…').filter({ visible: true })
  for (const konum of butunEkranlar(u.sunucu.urun.dunya())) {
    const ayar = { message: konum, timeout: 10_000 }
    await u.page.goto(konum)
    await expect.poll(sayfa, ayar).toBeTruthy()
    await expect.poll(() => yukleniyor.count(), ayar).toBe(0)
    expect(await u.dugme('Tekrar Dene').count(), konum).toBe(0)

    // The page's own way out first, then the back key.
    const cikis = u.dugme(/^(Geri|Kapat|Vazgeç)$/)
    let simdiki = await sayfa()
    for (let adim = 0; !simdiki?.startsWith('Merhaba'); adim += 1) {
      expect(adim, `${konum}: steps back`).toBeLessThan(4)
      if (adim === 0 && (await cikis.count()) > 0) await cikis.first().click()
      else await u.page.goBack()
      const onceki = simdiki
      const sonraki = async () => {
        simdiki = await sayfa()
        return simdiki && simdiki !== onceki
      }
      await expect.poll(sonraki, ayar).toBe(true)
    }
  }
}, 180_000)
