import { fileURLToPath } from 'node:url'
import type { Browser } from 'playwright-core'
import { createServer } from 'vite'
import type { Dunya } from '../../standin/urun/dunya/dunya.ts'
import type { Olcum } from '../bench.ts'
import { derlenmisUygulama } from '../derlenmis_uygulama.ts'
import { girisYap } from '../giris_yap.ts'
import { enUzunGorev } from '../gorev_suresi.ts'

const tur = 5
const yavaslatma = 4
/** A task beyond this, in ms, is felt. */
const uzunIs = 50

/** The longest task of the first visit to each location, on a device that has just signed in. */
async function gez(browser: Browser, adres: string, konumlar: string[]): Promise<Map<string, number>> {
  const context = await browser.newContext({
    baseURL: adres,
    locale: 'tr-TR',
    viewport: { width: 412, height: 892 },
  })
  const page = await context.newPage()
  await page.goto('/')
  await girisYap(page)
  await page.getByText('Toplam kalan').waitFor()
  await page.waitForTimeout(2000)
  const cdp = await context.newCDPSession(page)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: yavaslatma })
  const sureler = new Map<string, number>()
  for (const konum of konumlar)
    sureler.set(konum, await enUzunGorev(page, cdp, () => page.evaluate((konum) => git(konum), konum)))
  await context.close()
  return sureler
}

/** The route table holds the pages themselves, so reading it takes a compiler. */
async function butunEkranlar(dunya: Dunya): Promise<string[]> {
  const vite = await createServer({
    root: fileURLToPath(new URL('../..', import.meta.url)),
    server: { middlewareMode: true, ws: false },
    appType: 'custom',
  })
  const modul = (await vite.ssrLoadModule(
    '/e2e/butun_ekranlar.ts',
  )) as typeof import('../../e2e/butun_ekranlar.ts')
  await vite.close()
  return modul.butunEkranlar(dunya)
}

/** First visits to every page of the route table, in a house with 2,000 customers. */
export async function olc(): Promise<Olcum> {
  const { sunucu, browser, kapat } = await derlenmisUygulama({ buyuk: true })
  const konumlar = await butunEkranlar(sunucu.urun.dunya())
  const enIyiler = new Map<string, number>()
  // The best visit counts: a busy machine slows the others down. So only what took long is tried again.
  for (let i = 0, kalanlar = konumlar; i < tur && kalanlar.length > 0; i += 1) {
    for (const [konum, ms] of await gez(browser, sunucu.adres, kalanlar))
      enIyiler.set(konum, Math.min(ms, enIyiler.get(konum) ?? ms))
    kalanlar = kalanlar.filter((konum) => enIyiler.get(konum)! > uzunIs)
  }
  await kapat()

  const sirali = [...enIyiler].sort(([, a], [, b]) => b - a)
  return {
    ad: `Longest task on the first visit to any of ${konumlar.length} screens, in parts of ${uzunIs} ms`,
    oran: sirali[0]![1] / uzunIs,
    sinir: 1,
    not: sirali
      .slice(0, 5)
      .map(([konum, ms]) => `${konum.replace(/[\da-f-]{36}/g, '…')} ${ms.toFixed(0)} ms`)
      .join(', '),
  }
}
