import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Browser, BrowserContext } from 'playwright-core'
import { klasorOnyuzu } from '../../standin/http/onyuz.ts'
import { onyuzDerle } from '../../standin/onyuz/vite.ts'
import { sunucuBaslat } from '../../standin/sunucu.ts'
import type { Olcum } from '../bench.ts'
import { bosSayfaDerle } from '../bos_sayfa.ts'
import { girisYap } from '../giris_yap.ts'
import { tarayiciAc } from '../tarayici_ac.ts'

const tur = 21
/** The engine keeps what it has compiled after a few visits. */
const isinma = 3
const yavaslatma = 4
const agGecikmesi = 150
const rakamlar = ['GECİKMİŞ TUTAR', 'Toplam kalan', 'Net']

interface Acilis {
  ms: number
  /** How many answers of the servers came one after the other. */
  sirali: number
}

/** A device on which the address was open before. `metinler` are what the page is opened for; an input without them. */
async function cihaz(browser: Browser, baseURL: string, metinler: string[]): Promise<BrowserContext> {
  const context = await browser.newContext({
    baseURL,
    locale: 'tr-TR',
    viewport: { width: 412, height: 892 },
  })
  await context.addInitScript((metinler) => {
    const hazirMi = () =>
      metinler.length === 0
        ? document.querySelector('input') !== null
        : metinler.every((metin) => document.body?.textContent.includes(metin))
    const bildir = () => {
      const yanitlar = (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ initiatorType }) => initiatorType === 'fetch')
        .sort((a, b) => a.responseEnd - b.responseEnd)
      let [sirali, son] = [0, 0]
      for (const { startTime, responseEnd } of yanitlar)
        if (startTime >= son) [sirali, son] = [sirali + 1, responseEnd]
      console.log(JSON.stringify({ ms: performance.now(), sirali }))
    }
    const bak = () => requestAnimationFrame(() => (hazirMi() ? setTimeout(bildir) : bak()))
    bak()
  }, metinler)
  return context
}

/** From the call of the address until the page shows what it is opened for. */
async function ac(context: BrowserContext, { yavas = 1, gecikme = 0 }): Promise<Acilis> {
  const page = await context.newPage()
  const cdp = await context.newCDPSession(page)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: yavas })
  const ag = { offline: false, latency: gecikme, downloadThroughput: -1, uploadThroughput: -1 }
  if (gecikme > 0) await cdp.send('Network.emulateNetworkConditions', ag)
  // Asking the page itself would cost it time.
  const satir = page.waitForEvent('console')
  await page.goto('/', { waitUntil: 'commit' })
  const acilis = JSON.parse((await satir).text()) as Acilis
  await page.close()
  return acilis
}

async function oturumAc(context: BrowserContext): Promise<void> {
  const page = await context.newPage()
  await page.goto('/')
  await girisYap(page)
  await page.getByText(rakamlar[0]!).waitFor()
  await page.close()
}

/** Opening the app with a stored session, its files in the cache: what staff do all day. */
export async function olc(): Promise<Olcum[]> {
  const gecici = await mkdtemp(join(tmpdir(), 'yeniden-acilis-'))
  const [bosKlasor, klasor] = [join(gecici, 'dist'), join(gecici, 'uygulama')]
  await bosSayfaDerle(gecici, bosKlasor)
  await onyuzDerle(klasor)
  const bosSunucu = await sunucuBaslat({ onyuz: klasorOnyuzu(bosKlasor) })
  const sunucu = await sunucuBaslat({ onyuz: klasorOnyuzu(klasor) })
  const browser = await tarayiciAc()
  const bosCihaz = await cihaz(browser, bosSunucu.adres, [])
  const personelCihazi = await cihaz(browser, sunucu.adres, rakamlar)
  await oturumAc(personelCihazi)

  const turlar: { bos: number; uygulama: number }[] = []
  for (let i = -isinma; i < tur; i += 1) {
    const { ms: bos } = await ac(bosCihaz, { yavas: yavaslatma })
    const { ms: uygulama } = await ac(personelCihazi, { yavas: yavaslatma })
    if (i >= 0) turlar.push({ bos, uygulama })
  }
  const uzaktan = await ac(personelCihazi, { gecikme: agGecikmesi })
  await browser.close()
  await Promise.all([bosSunucu.durdur(), sunucu.durdur()])
  await rm(gecici, { recursive: true })

  const ortanca = (deger: (tur: (typeof turlar)[number]) => number) =>
    turlar.map(deger).sort((a, b) => a - b)[(tur - 1) / 2]!
  return [
    {
      ad: 'Opening with a stored session until the home page shows its figures, against an empty React page',
      // Within a round the machine is equally busy for both.
      oran: ortanca(({ bos, uygulama }) => uygulama / bos),
      sinir: 3,
      not: `${ortanca((t) => t.uygulama).toFixed(0)} ms against ${ortanca((t) => t.bos).toFixed(0)} ms, on a ${yavaslatma} times slowed processor, files in the cache`,
    },
    {
      ad: 'Answers that come one after the other until then',
      oran: uzaktan.sirali,
      sinir: 2,
      not: `${uzaktan.ms.toFixed(0)} ms with ${agGecikmesi} ms of network, on a full processor`,
    },
  ]
}
