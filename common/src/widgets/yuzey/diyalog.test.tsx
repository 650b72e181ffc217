/*
 * Asks a question with a message of 200 sentences and checks that it can still be answered.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { onaySor } from './diyalog.tsx'

test('a text that is longer than the screen leaves the answers in reach', async () => {
  const { overlays } = await ekranAc(null)
  const mesaj = 'Uzun uzun anlatılan bir soru. '.repeat(200)
  const yanit = onaySor(overlays, { baslik: 'Stok Kartını Sil', mesaj, evet: 'Sil', rol: 'delete' })
  const sil = page.getByRole('button', { name: 'Sil', exact: true })
  // Ratio 1 demands the whole button on screen, before the click could scroll to it.
  await expect.element(sil).toBeInViewport({ ratio: 1 })
  await sil.click()
  expect(await yanit).toBe(true)
})
