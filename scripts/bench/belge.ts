/*
 * Measures how long a key press keeps the page busy while a large document is edited. The document
 * is enlarged in the server's data before the browser opens it, and the processor is slowed only
 * once the form is there, so signing in and loading stay out of the figures.
 */
import type { Olcum } from '../bench.ts'
import { derlenmisUygulama } from '../derlenmis_uygulama.ts'
import { girisYap } from '../giris_yap.ts'
import { gorevSureleri } from '../gorev_suresi.ts'

const satir = 50
const tus = 40
const yavaslatma = 4
/** A task beyond this, in ms, is felt. */
const uzunIs = 50

/** Types into a document of many lines on a slowed processor: where it costs nothing, and where sums depend on it. */
export async function olc(): Promise<Olcum[]> {
  const { sunucu, browser, kapat } = await derlenmisUygulama()
  const dunya = sunucu.urun.dunya()
  const belge = dunya.belgeler.findLast(({ belgeNo }) => belgeNo.startsWith('SAT'))!
  // The copies differ in nothing but their `id`; the document must have a first line to copy.
  belge.satirlar = Array.from({ length: satir }, (_, i) => ({ ...belge.satirlar[0]!, id: `satir-${i}` }))
  dunya.degisti(belge)

  const page = await browser.newPage({
    viewport: { width: 412, height: 892 },
    baseURL: sunucu.adres,
    locale: 'tr-TR',
  })
  await page.goto('/')
  await girisYap(page)
  await page.waitForURL('**/ana-sayfa')
  await page.goto(`/satis-islem/${belge.id}/duzenle`)
  await page.getByText('Genel Toplam').waitFor()
  const cdp = await page.context().newCDPSession(page)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: yavaslatma })

  const olcumler: Olcum[] = []
  for (const alan of ['Açıklama', 'İskonto']) {
    await page.getByLabel(alan).focus()
    const sureler: number[] = []
    for (let i = 0; i <= tus; i += 1) {
      // The pause lies inside the measurement, so that work done shortly after the key counts too.
      const gorevler = await gorevSureleri(cdp, async () => {
        await page.keyboard.press('1')
        await page.waitForTimeout(60)
      })
      // The first key only warms the page up.
      if (i > 0) sureler.push(Math.max(...gorevler))
    }
    await page.getByLabel(alan).fill('')
    // Index 20 of 40 sorted values. A median of 30 ms gives a ratio of 0.6; above 50 ms the limit
    // of 1 is passed.
    const ortanca = sureler.sort((a, b) => a - b)[tus / 2]!
    olcumler.push({
      ad: `A key in "${alan}" of a document of ${satir} lines, against what is felt`,
      oran: ortanca / uzunIs,
      sinir: 1,
      not: `${ortanca.toFixed(1)} ms on a ${yavaslatma} times slowed processor`,
    })
  }
  await kapat()
  return olcumler
}
