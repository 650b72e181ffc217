/*
 * Opens one screen after another, scales the root font size to 100, 130 and 200 percent, and
 * gathers what kucukDokunmaAlanlari reports into one list that has to stay empty. Nothing is
 * asserted before the end, so a single run names the page and size of each finding.
 */
import { expect, test } from 'vitest'
import { kucukDokunmaAlanlari } from '#common/widgets/test/dokunma_alanlari.ts'
import { butunEkranlar } from './butun_ekranlar.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()

test('on every page a finger finds whatever can be tapped, however large the texts are', async () => {
  const kucukler: string[] = []
  await u.page.emulateMedia({ reducedMotion: 'reduce' })
  await u.ac('/konaklamalar')
  // Once a device, a row moves aside and back by itself.
  const cekilen = u.page.locator('[style*="translateX"]').first()
  // Without this wait the next one could pass at once, before the row has begun to move.
  await cekilen.waitFor({ state: 'attached' })
  await cekilen.waitFor({ state: 'detached' })
  for (const ekran of butunEkranlar(u.dunya())) {
    await u.page.goto(ekran)
    await u.dugme(/./).first().waitFor()
    await u.page.getByText('Yükleniyor…').filter({ visible: true }).first().waitFor({ state: 'detached' })
    for (const olcek of [100, 130, 200]) {
      await u.page.evaluate((yuzde) => {
        document.documentElement.style.fontSize = `${yuzde}%`
      }, olcek)
      const bulunan = await u.page.evaluate(kucukDokunmaAlanlari, undefined)
      kucukler.push(...bulunan.map((alan) => `${ekran} at ${olcek} %: ${alan}`))
    }
  }
  expect(kucukler).toEqual([])
}, 300_000)
