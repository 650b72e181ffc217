import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { OdaDegistirEkrani } from './oda_degistir_ekrani.tsx'

test('beds that are still on their way are not reported as missing', async () => {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  const yataklar = Promise.withResolvers<'yok'>()
  sunucu.cevapla(
    '/api/Konaklama/GetOdaDegistirForm',
    zarf({ musteriAdi: 'Ali Can', odalar: [{ id: 'o1', metin: 'Oda 101' }] }),
  )
  sunucu.cevapla('/api/Konaklama/BosYataklar', () => yataklar.promise)
  await ekranAc(<OdaDegistirEkrani konaklamaId="k1" />, container)
  const onayla = page.getByRole('button', { name: 'Onayla' })
  await onayla.click()
  await expect.element(page.getByText('Yeni Oda seçin.')).toBeVisible()

  await page.getByRole('button', { name: 'Seç' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Oda 101' }).click()
  await expect.element(onayla).toBeDisabled()
  expect(page.getByText('Boş yataklar alınamadı.').elements()).toEqual([])

  yataklar.resolve('yok')
  await expect.element(page.getByText('Boş yataklar alınamadı.')).toBeVisible()
})
