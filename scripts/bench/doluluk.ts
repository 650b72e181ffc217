import type { Page } from 'playwright-core'
import type { StandinSunucu } from '../../standin/sunucu.ts'
import type { Olcum } from '../bench.ts'
import { derlenmisUygulama } from '../derlenmis_uygulama.ts'
import { girisYap } from '../giris_yap.ts'
import { enUzunGorev } from '../gorev_suresi.ts'

const tur = 12
const yavaslatma = 4
/** A task beyond this, in ms, is felt. */
const uzunIs = 50

const ekranlar = {
  telefon: { width: 412, height: 892 },
  tablet: { width: 1024, height: 768 },
}

/** Puts every room of the house on its first floor: a board of some 60 rooms and 150 beds. */
function tekKat(sunucu: StandinSunucu): void {
  const { katlar } = sunucu.urun.dunya()
  const [ilk, ...digerleri] = katlar.splice(0)
  for (const oda of digerleri.flatMap((kat) => kat.odalar)) {
    oda.kat = ilk!
    ilk!.odalar.push(oda)
  }
  katlar.push(ilk!)
}

async function cek(page: Page): Promise<void> {
  await page.mouse.move(200, 200)
  await page.mouse.down()
  await page.mouse.move(200, 500, { steps: 15 })
  await page.mouse.up()
}

/** Opens and refreshes the board of a large floor on a slowed processor. */
export async function olc(): Promise<Olcum[]> {
  const { sunucu, browser, kapat } = await derlenmisUygulama()
  tekKat(sunucu)
  const olcumler: Olcum[] = []
  for (const [ad, viewport] of Object.entries(ekranlar)) {
    const page = await browser.newPage({ viewport, baseURL: sunucu.adres, locale: 'tr-TR' })
    await page.goto('/')
    await girisYap(page)
    await page.waitForURL('**/ana-sayfa')
    const cdp = await page.context().newCDPSession(page)
    await cdp.send('Emulation.setCPUThrottlingRate', { rate: yavaslatma })

    const sureler = { opens: [] as number[], refreshes: [] as number[] }
    for (let i = 0; i < tur; i += 1) {
      await page.goto('/doluluk')
      const kat = page.getByRole('button', { name: /60 oda/ })
      const { x = 0, y = 0 } = (await kat.boundingBox()) ?? {}
      sureler.opens.push(await enUzunGorev(page, cdp, () => page.mouse.click(x + 30, y + 20)))
      sureler.refreshes.push(await enUzunGorev(page, cdp, () => cek(page)))
    }
    for (const [is, liste] of Object.entries(sureler)) {
      olcumler.push({
        ad: `Longest task while the board of 150 beds ${is} (${ad}), in parts of ${uzunIs} ms`,
        // The best round counts: a busy machine slows the others down.
        oran: Math.min(...liste) / uzunIs,
        sinir: 1,
        not: `${liste.map((sure) => sure.toFixed(0)).join(', ')} ms on a ${yavaslatma} times slowed processor`,
      })
    }
    await page.close()
  }
  await kapat()
  return olcumler
}
