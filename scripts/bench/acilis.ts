/*
 * Measures how much longer the app takes to become usable than an empty React page, and how much
 * larger its first scripts are. Both are built into a temporary folder and served side by side;
 * each round opens one after the other in a fresh browser context. The time comes from the page
 * itself, which logs it once an input is ready. Browser and servers are closed before the folder
 * they depend on is removed.
 */
import { mkdtemp, readFile, rm, stat } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import type { Browser } from 'playwright-core'
import { build } from 'vite'
import { klasorOnyuzu } from '../../standin/http/onyuz.ts'
import { sunucuBaslat } from '../../standin/sunucu.ts'
import type { Olcum } from '../bench.ts'
import { bosSayfaDerle } from '../bos_sayfa.ts'
import { tarayiciAc } from '../tarayici_ac.ts'

const kok = fileURLToPath(new URL('../..', import.meta.url))
/**
 * Has to stay odd: the median is read at index (21 - 1) / 2 = 10, which an even number would turn
 * into a fraction.
 */
const tur = 21
const yavaslatma = 4

/** Milliseconds from the call of the address until an input can be typed into, with nothing cached. */
async function acilis(browser: Browser, adres: string): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 412, height: 892 } })
  const page = await context.newPage()
  const cdp = await context.newCDPSession(page)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: yavaslatma })
  await page.addInitScript(() => {
    // Looks again in each frame until the first input is there and not inside anything inert. The
    // further frame and the timeout let that state be painted before the clock is read, which
    // counts from the start of the navigation.
    const bak = () => {
      const alan = document.querySelector('input')
      if (!alan || alan.closest('[inert]')) requestAnimationFrame(bak)
      else requestAnimationFrame(() => setTimeout(() => console.log(performance.now())))
    }
    bak()
  })
  // Asking the page itself would cost it time.
  const satir = page.waitForEvent('console')
  await page.goto(adres, { waitUntil: 'commit' })
  const sure = Number((await satir).text())
  await context.close()
  return sure
}

/** The bytes of the scripts that the page starts with. */
async function ilkBetikler(klasor: string): Promise<number> {
  const sayfa = await readFile(join(klasor, 'index.html'), 'utf8')
  // Takes in the quoted paths ending in .js, preloads included; a chunk that the HTML does not
  // name is not counted.
  const dosyalar = sayfa.matchAll(/"([^"]+\.js)"/g)
  const boylar = await Promise.all(
    [...dosyalar].map(async ([, yol]) => (await stat(join(klasor, yol!))).size),
  )
  return boylar.reduce((toplam, boy) => toplam + boy, 0)
}

/** Cold start until the sign-in screen can be used, on a slowed processor. */
export async function olc(): Promise<Olcum[]> {
  const gecici = await mkdtemp(join(tmpdir(), 'acilis-'))
  const klasorler = [join(gecici, 'dist'), join(gecici, 'uygulama')] as const
  await bosSayfaDerle(gecici, klasorler[0])
  await build({ root: kok, logLevel: 'warn', build: { outDir: klasorler[1], emptyOutDir: true } })
  const [bosBetik, betik] = [await ilkBetikler(klasorler[0]), await ilkBetikler(klasorler[1])]
  const sunucular = [
    await sunucuBaslat({ onyuz: klasorOnyuzu(klasorler[0]) }),
    await sunucuBaslat({ onyuz: klasorOnyuzu(klasorler[1]) }),
  ] as const
  const browser = await tarayiciAc()
  const turlar: { bos: number; uygulama: number }[] = []
  for (let i = 0; i <= tur; i += 1) {
    // The array awaits its entries in turn, so the two pages do not compete for the processor.
    const [bos, uygulama] = [
      await acilis(browser, sunucular[0].adres),
      await acilis(browser, sunucular[1].adres),
    ]
    // The first round only warms the browser up.
    if (i > 0) turlar.push({ bos, uygulama })
  }
  await browser.close()
  await Promise.all(sunucular.map((sunucu) => sunucu.durdur()))
  await rm(gecici, { recursive: true })
  // For `oran` it gets the ratio of each round, so a slow round does little harm: 100 against 120
  // ms and 200 against 240 ms both give 1.2.
  const ortanca = (deger: (tur: (typeof turlar)[number]) => number) =>
    turlar.map(deger).sort((a, b) => a - b)[(tur - 1) / 2]!
  return [
    {
      ad: 'Cold start until sign-in can be used, against an empty React page',
      // Within a round the machine is equally busy for both.
      oran: ortanca(({ bos, uygulama }) => uygulama / bos),
      sinir: 1.5,
      not: `${ortanca((t) => t.uygulama).toFixed(0)} ms against ${ortanca((t) => t.bos).toFixed(0)} ms, on a ${yavaslatma} times slowed processor`,
    },
    {
      ad: 'First scripts, which no feature may make larger, against that of the empty page',
      oran: betik / bosBetik,
      sinir: 1.55,
      not: `${(betik / 1000).toFixed(0)} kB against ${(bosBetik / 1000).toFixed(0)} kB`,
    },
  ]
}
