import type { Browser, Page } from 'playwright-core'
import { ornekSifre } from '../../standin/merkez/kullanicilar.ts'
import type { Olcum } from '../bench.ts'
import { derlenmisUygulama } from '../derlenmis_uygulama.ts'
import { enUzunGorev } from '../gorev_suresi.ts'

const tur = 7
const yavaslatma = 4
/** A task beyond this, in ms, is felt. */
const uzunIs = 50
const sekmeler = ['Konaklama', 'Ticari', 'Kart', 'Ana']
/** What the search waits for after the last key. */
const aramaBeklemesi = 400

/** Milliseconds from a tap, or a text typed into the field with the focus, until all of these texts are drawn. */
function sure(page: Page, is: { dokun: string } | { yaz: string }, ...metinler: string[]): Promise<number> {
  return page.evaluate(
    async ([is, metinler]) => {
      const kare = () => new Promise(requestAnimationFrame)
      const bas = performance.now()
      if ('dokun' in is) {
        const dugmeler = [...document.querySelectorAll('button')].filter((dugme) => !dugme.closest('[inert]'))
        dugmeler.find((dugme) => (dugme.ariaLabel ?? dugme.textContent.trim()) === is.dokun)!.click()
      } else document.execCommand('insertText', false, is.yaz)
      do await kare()
      while (!metinler.every((metin) => document.body.textContent.includes(metin)))
      await new Promise((cizildi) => setTimeout(cizildi))
      return performance.now() - bas
    },
    [is, metinler] as const,
  )
}

interface Tur {
  acilis: number
  anaSayfa: number
  sekme: number
  arama: number
  /** Longest tasks of first visits to the tabs, and of returns to them. */
  gorevler: [ilk: number, donus: number]
}

async function gez(browser: Browser, adres: string): Promise<Tur> {
  const context = await browser.newContext({
    baseURL: adres,
    locale: 'tr-TR',
    viewport: { width: 412, height: 892 },
  })
  const page = await context.newPage()
  const cdp = await context.newCDPSession(page)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: yavaslatma })
  await page.goto('/')
  await page.getByLabel('Kullanıcı Adı').fill('resepsiyon')
  const acilis = await page.evaluate(
    () => performance.getEntriesByName('first-contentful-paint')[0]!.startTime,
  )
  await page.getByRole('textbox', { name: 'Şifre' }).fill(ornekSifre)
  // As long as nobody types faster.
  await page.waitForTimeout(2000)
  const anaSayfa = await sure(page, { dokun: 'Giriş Yap' }, 'GECİKMİŞ TUTAR', 'Toplam kalan', 'Net')
  await page.waitForTimeout(2000)

  const dolas = async () => {
    for (const sekme of sekmeler) {
      await sure(page, { dokun: sekme })
      await page.waitForTimeout(300)
    }
  }
  const gorevler: Tur['gorevler'] = [
    await enUzunGorev(page, cdp, dolas, 300),
    await enUzunGorev(page, cdp, dolas, 300),
  ]
  const sekme = await sure(page, { dokun: 'Konaklama' })

  await sure(page, { dokun: 'Ara' }, 'En az 2 harf')
  const arama = await sure(page, { yaz: 'su' }, 'konaklamanın tümünü', 'müşterinin tümünü', 'kartının tümünü')
  await context.close()
  return { acilis, anaSayfa, sekme, arama: arama - aramaBeklemesi, gorevler }
}

/** The ways that are gone most often, on a slowed processor and with servers that answer at once. */
export async function olc(): Promise<Olcum[]> {
  const { sunucu, browser, kapat } = await derlenmisUygulama()
  const turlar: Tur[] = []
  for (let i = 0; i < tur; i += 1) turlar.push(await gez(browser, sunucu.adres))
  await kapat()

  // The best round counts: a busy machine slows the others down.
  const enIyi = (deger: (tur: Tur) => number) => Math.min(...turlar.map(deger))
  const acilis = enIyi((tur) => tur.acilis)
  const yol = (ad: string, ms: number): Olcum => ({
    ad: `${ad}, against the first paint of the app`,
    oran: ms / acilis,
    not: `${ms.toFixed(0)} ms against ${acilis.toFixed(0)} ms, on a ${yavaslatma} times slowed processor`,
  })
  const gorev = (ad: string, sira: 0 | 1): Olcum => ({
    ad: `Longest task on ${ad} the tabs, in parts of ${uzunIs} ms`,
    oran: enIyi(({ gorevler }) => gorevler[sira]) / uzunIs,
    sinir: 1,
    not: `${turlar.map(({ gorevler }) => gorevler[sira].toFixed(0)).join(', ')} ms`,
  })
  return [
    yol(
      'From the tap on sign-in to the home page with its figures',
      enIyi((tur) => tur.anaSayfa),
    ),
    yol(
      'From tab to tab',
      enIyi((tur) => tur.sekme),
    ),
    yol(
      'From the pause in typing to what the search found',
      enIyi((tur) => tur.arama),
    ),
    gorev('the first visits to', 0),
    gorev('returning to', 1),
  ]
}
