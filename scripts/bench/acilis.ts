import { mkdtemp, rm, symlink, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { type Browser, chromium } from 'playwright-core'
import { build } from 'vite'
import { klasorOnyuzu } from '../../standin/http/onyuz.ts'
import { sunucuBaslat } from '../../standin/sunucu.ts'
import type { Olcum } from '../bench.ts'
import { tarayiciYolu } from '../tarayici.mjs'

const kok = fileURLToPath(new URL('../..', import.meta.url))
const tur = 15
const yavaslatma = 4

/** The least that React can show, built by the same tool. */
async function bosSayfaDerle(yer: string, klasor: string): Promise<void> {
  await symlink(join(kok, 'node_modules'), join(yer, 'node_modules'))
  await writeFile(
    join(yer, 'index.html'),
    '<!doctype html><div id="kok"></div><script type="module" src="/main.js"></script>',
  )
  await writeFile(
    join(yer, 'main.js'),
    `import { createElement } from 'react'
import { createRoot } from 'react-dom/client'
createRoot(document.getElementById('kok')).render(createElement('input'))`,
  )
  await build({ root: yer, configFile: false, logLevel: 'warn', build: { outDir: klasor } })
}

/** Milliseconds from the call of the address until an input can be typed into, with nothing cached. */
async function acilis(browser: Browser, adres: string): Promise<number> {
  const context = await browser.newContext()
  const page = await context.newPage()
  const cdp = await context.newCDPSession(page)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: yavaslatma })
  await page.addInitScript(() => {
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

/** Cold start until the sign-in screen can be used, on a slowed processor. */
export async function olc(): Promise<Olcum> {
  const gecici = await mkdtemp(join(tmpdir(), 'acilis-'))
  const klasorler = [join(gecici, 'dist'), join(gecici, 'uygulama')] as const
  await bosSayfaDerle(gecici, klasorler[0])
  await build({ root: kok, logLevel: 'warn', build: { outDir: klasorler[1] } })
  const sunucular = await Promise.all(
    klasorler.map((klasor) => sunucuBaslat({ onyuz: klasorOnyuzu(klasor) })),
  )
  const browser = await chromium.launch({ executablePath: tarayiciYolu() })
  const sureler: number[][] = [[], []]
  for (let i = 0; i <= tur; i += 1) {
    for (const [j, sunucu] of sunucular.entries()) {
      const sure = await acilis(browser, sunucu.adres)
      // The first round only warms the browser up.
      if (i > 0) sureler[j]?.push(sure)
    }
  }
  await browser.close()
  await Promise.all(sunucular.map((sunucu) => sunucu.durdur()))
  await rm(gecici, { recursive: true })
  const [bos = 0, uygulama = 0] = sureler.map((liste) => liste.sort((a, b) => a - b)[(tur - 1) / 2] ?? 0)
  return {
    ad: 'Cold start until sign-in can be used, against an empty React page',
    oran: uygulama / bos,
    sinir: 1.5,
    not: `${uygulama.toFixed(0)} ms against ${bos.toFixed(0)} ms, on a ${yavaslatma} times slowed processor`,
  }
}
