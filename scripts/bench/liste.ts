import type { Page } from 'playwright-core'
import { createServer } from 'vite'
import type { Olcum } from '../bench.ts'
import { gorevSureleri } from '../gorev_suresi.ts'
import { tarayiciAc } from '../tarayici_ac.ts'

const satir = 5000
const tur = 7
const yavaslatma = 4
const kare = 1000 / 60
/** Frames of one round; in each the list moves on by a row or so, as after a quick wipe. */
const adim = 60

/** What the page shows as a plain file: no script, and no row left out while it cannot be seen. */
function duzHali(page: Page): Promise<string> {
  return page.evaluate(() => {
    const kopya = document.documentElement.cloneNode(true) as HTMLElement
    for (const betik of kopya.querySelectorAll('script')) betik.remove()
    return `<!doctype html>${kopya.outerHTML}<style>* { content-visibility: visible !important }</style>`
  })
}

/** Opens a page with a `#liste` in a browser of its own. `kaydir` scrolls on and counts the frames dropped. */
async function liste(ac: (page: Page) => Promise<unknown>) {
  const browser = await tarayiciAc()
  const page = await browser.newPage({ viewport: { width: 412, height: 892 } })
  page.setDefaultTimeout(120_000)
  await ac(page)
  const cdp = await page.context().newCDPSession(page)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: yavaslatma })
  const kaydir = async (): Promise<number> => {
    const sureler = await gorevSureleri(cdp, () =>
      page.evaluate(async (adim) => {
        const kutu = document.querySelector('#liste')!
        for (let i = 0; i < adim; i += 1) {
          kutu.scrollBy(0, 66)
          await new Promise(requestAnimationFrame)
        }
      }, adim),
    )
    // A task drops as many frames as it outlasts. Processor time counts, so that a busy machine drops none.
    return sureler.reduce((toplam, sure) => toplam + Math.floor(sure / kare), 0)
  }
  return { browser, page, kaydir }
}

/** Our list of many loaded rows, in turns with the same rows as plain HTML. */
export async function olc(): Promise<Olcum> {
  const vite = await createServer({
    configFile: 'e2e/galeri/vite.config.ts',
    cacheDir: 'node_modules/.vite-bench',
    server: { port: 5464, hmr: false, watch: null },
    logLevel: 'error',
  })
  await vite.listen()
  const galeri = new URL('/e2e/galeri/index.html', vite.resolvedUrls!.local[0])
  const bizim = await liste(async (page) => {
    await page.goto(`${galeri}?sayfa=listeler&kayit=${satir}&boy=${satir}`)
    await page.getByText(`Oda ${100 + satir} ·`).waitFor({ state: 'attached' })
    await page.evaluate(() => document.querySelector('[data-ustte]')!.setAttribute('id', 'liste'))
  })
  const html = await duzHali(bizim.page)
  const duz = await liste((page) => page.setContent(html))

  const turlar: { bizim: number; duz: number }[] = []
  for (let i = 0; i <= tur; i += 1) {
    const dusen = { bizim: await bizim.kaydir(), duz: await duz.kaydir() }
    // The first round only warms the browsers up.
    if (i > 0) turlar.push(dusen)
  }
  await Promise.all([bizim.browser.close(), duz.browser.close(), vite.close()])
  const ortanca = (deger: (tur: (typeof turlar)[number]) => number) =>
    turlar.map(deger).sort((a, b) => a - b)[(tur - 1) / 2]!
  return {
    ad: `Frames that scrolling ${satir} rows takes, against the same rows as plain HTML`,
    oran: ortanca(({ bizim, duz }) => (adim + bizim) / (adim + duz)),
    sinir: 1,
    not: `${ortanca((t) => t.bizim)} dropped in ${adim} against ${ortanca((t) => t.duz)}, on a ${yavaslatma} times slowed processor`,
  }
}
