/*
 * Checks how the book's day and search behave over time, against a fake server whose answers are
 * set before the screen opens. One test moves the clock past midnight, the other looks at the body
 * of the latest request.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { gunSonu } from '#common/core/test/gun_sonu.ts'
import { KasaDefteriEkrani } from './kasa_defteri_ekrani.tsx'

test("today's book goes on to the next day with the clock; a day that was chosen stays", async () => {
  const geceYarisi = gunSonu()
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla('/api/Kasa/GetDefter', zarf({ satirlar: [], toplamKayit: 0 }))
  sunucu.cevapla('/api/CariBelge/GetFormSecenekleri', zarf({ paraHesaplari: [] }))
  await ekranAc(<KasaDefteriEkrani gun={undefined} />, container)
  await expect.element(page.getByText('18.03.2026')).toBeVisible()
  geceYarisi(container)
  await expect.element(page.getByText('19.03.2026')).toBeVisible()
  // One day back from the 19th is the 18th, now a chosen day, so the next midnight must not move
  // it.
  await page.getByRole('button', { name: 'Önceki gün' }).click()
  geceYarisi(container, 20)
  await expect.element(page.getByText('18.03.2026')).toBeVisible()
})

test('a day chosen right after typing keeps the search', async () => {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla('/api/Kasa/GetDefter', zarf({ satirlar: [], totalRecords: 0 }))
  sunucu.cevapla('/api/CariBelge/GetFormSecenekleri', zarf({ paraHesaplari: [] }))
  await ekranAc(<KasaDefteriEkrani gun={Temporal.PlainDate.from('2026-03-18')} />, container)
  // Reads the latest request anew on each poll, as the search may be sent with a delay.
  const istenen = () => sunucu.gelenler('/api/Kasa/GetDefter').at(-1)?.govde
  await page.getByRole('textbox', { name: 'Cari, belge no veya açıklama ara' }).fill('ali')
  await page.getByRole('button', { name: '18.03.2026' }).click()
  // The calendar is already open here; the typed search must still arrive.
  await expect.poll(istenen).toMatchObject({ arama: 'ali' })
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^17 Mart|17\.03/ })
    .click()
  // The new day must come together with the search, not in place of it.
  await expect.poll(istenen).toMatchObject({ arama: 'ali', tarih: '2026-03-17T00:00:00.000' })
})
