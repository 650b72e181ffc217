import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { duruldu } from '#common/core/test/bekle.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { okutucuKamerasiProvider } from '#common/widgets/okutucu/okutucu_kamerasi.ts'
import { DenemeKamerasi } from '#common/widgets/test/deneme_kamerasi.ts'
import type { StokKarti } from '#product/features/stok/model/stok_modelleri.ts'
import { stokOkutAc } from './stok_okut_sayfasi.tsx'

test('codes are handled in the order read: neither a slow nor a failing one holds up the next, a closed sheet does', async () => {
  const { container, sunucu, oturumAc } = denemeOrtami({
    overrides: [okutucuKamerasiProvider.overrideWithValue(() => new DenemeKamerasi())],
  })
  await oturumAc()
  const { promise: yavas, resolve: birak } = Promise.withResolvers<void>()
  sunucu.cevapla(
    '/api/Stok/BarkodlaBul',
    async () => {
      await yavas
      return zarf({ id: 's1' })
    },
    'yok',
    { status: 200, govde: '<html>' },
    zarf({ id: 's2' }),
    zarf({ id: 's3' }),
  )
  const kartlar = [
    zarf({ id: 's1', ad: 'Su' }),
    zarf({ id: 's2', ad: 'Çay' }),
    zarf({ id: 's3', aktif: false }),
  ]
  sunucu.cevapla('/api/Stok/GetById', ...kartlar)
  const { overlays } = await ekranAc(null, container)
  const eklenenler: string[] = []
  void stokOkutAc(overlays, ({ ad }: StokKarti) => {
    eklenenler.push(ad)
    return `${ad} satır olarak eklendi.`
  })
  const yaz = async (barkod: string) => {
    await page.getByPlaceholder('Barkod yazın').fill(barkod)
    await page.getByRole('button', { name: 'Bul' }).click()
  }
  for (const barkod of ['1', '2', '3', '4']) await yaz(barkod)
  birak()
  await expect.element(page.getByText('Çay satır olarak eklendi.')).toBeVisible()
  expect(eklenenler).toEqual(['Su', 'Çay'])
  await yaz('5')
  await expect.element(page.getByText('Stok kartı pasif; yeni satırda kullanılamaz.')).toBeVisible()

  const { promise: gec, resolve: gelsin } = Promise.withResolvers<void>()
  sunucu.cevapla('/api/Stok/GetById', async () => {
    await gec
    return zarf({ id: 's4', ad: 'Geç' })
  })
  await yaz('6')
  await vi.waitUntil(() => sunucu.gelenler('/api/Stok/GetById').length === 4)
  await page.getByRole('button', { name: 'Bitti' }).click()
  gelsin()
  await duruldu()
  expect(eklenenler).toEqual(['Su', 'Çay'])
})
