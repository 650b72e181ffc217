import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type axe from 'axe-core'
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

/** How far the document itself could be moved: only the pages in it scroll. */
const kayma = () => u.page.evaluate(() => document.documentElement.scrollHeight - innerHeight)

const denetci = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8')

/** What keeps somebody from reading or using the page. */
async function engeller(): Promise<string[]> {
  await u.page.evaluate(denetci)
  const bak = (kurallar: axe.RunOptions) =>
    u.page.evaluate(async (secenek) => {
      const { violations } = await (window as unknown as { axe: typeof axe }).axe.run(secenek)
      return violations.map(({ id, nodes }) => `${id}: ${nodes[0]?.html}`)
    }, kurallar)
  await u.page.emulateMedia({ colorScheme: 'dark', reducedMotion: 'reduce' })
  const koyu = await bak({ runOnly: ['color-contrast'] })
  await u.page.emulateMedia({ colorScheme: 'light' })
  // Initials stand for a picture.
  return [...koyu, ...(await bak({ rules: { 'label-content-name-mismatch': { enabled: false } } }))]
}

test('every location, opened by itself, shows a page that all can use and leads back to the home page', async () => {
  await u.ac('/ana-sayfa')
  const yukleniyor = u.page.getByText('Yükleniyor…').filter({ visible: true })
  for (const konum of butunEkranlar(u.dunya())) {
    const ayar = { message: konum, timeout: 10_000 }
    await u.page.goto(konum)
    await expect.poll(sayfa, ayar).toBeTruthy()
    await expect.poll(() => yukleniyor.count(), ayar).toBe(0)
    expect(await u.dugme('Tekrar Dene').count(), konum).toBe(0)
    expect(await kayma(), konum).toBe(0)
    expect(await engeller(), konum).toEqual([])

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
}, 300_000)

test('a reload while the app is still being fetched opens the page that was asked for', async () => {
  await u.ac('/ana-sayfa')
  const birak = await u.beklet('/assets/ana-')
  await u.page.goto('/hatirlaticilar')
  for (let i = 0; i < 2; i += 1) {
    await u.yazi('Oturum açılıyor…').waitFor()
    // The address is written once the browser has nothing else to do.
    await u.page.evaluate(() => new Promise((bos) => requestIdleCallback(bos)))
    await u.page.reload()
  }
  birak()
  await expect.poll(sayfa).toBe('Hatırlatıcılar')
})
