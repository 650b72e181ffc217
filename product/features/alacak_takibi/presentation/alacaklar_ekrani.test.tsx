/*
 * Runs the debtor page in a browser against a fake server and a device whose link opening is only
 * recorded. One scenario goes through the whole path: picking, a round of two, an attempt to leave
 * it half done, a debtor whose debt is gone by their turn, and the return to the plain list. The
 * steps share the recorded addresses and the server's replies, so their order matters.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { YasamDinleyicileri } from '#common/platform/cihaz/yasam_dinleyicileri.ts'
import { Router } from '#common/platform/gezinme/router.ts'
import { AlacaklarEkrani } from './alacaklar_ekrani.tsx'

/**
 * The name doubles as the account id, so the two rows for Ali are one account. Its length ends the
 * phone number: Ali gets 03, Ayşe 04.
 */
const borclu = (ad: string) => ({ cariHesapId: ad, ad, telefon: `0532 000 00 0${ad.length}`, kalanBorc: 10 })

test('a debtor who is listed twice is reminded once, and going back never loses a round unasked', async () => {
  const acilanlar: string[] = []
  // The push returns the new length, at least 1, so each opening counts as successful.
  const adresAc = async (adres: string) => Boolean(acilanlar.push(adres))
  const { container, sunucu, oturumAc } = denemeOrtami({
    cihaz: { adresAc, yasamDongusu: new YasamDinleyicileri() },
  })
  await oturumAc()
  sunucu.cevapla('/api/MenuYetki/GetEffectiveForCurrentUser', zarf([]))
  sunucu.cevapla(
    '/api/Rapor/GetBorcluListesi',
    zarf({ satirlar: [borclu('Ali'), borclu('Ayşe'), borclu('Ali')], totalRecords: 3 }),
  )
  const router = new Router({
    routes: [
      { path: '/', page: () => null },
      { path: '/alacaklar', page: () => <AlacaklarEkrani /> },
    ],
    initial: '/',
  })
  void router.push('/alacaklar')
  await ekranAc(router, container)
  await page.getByRole('button', { name: 'Seç', exact: true }).click()
  await page.getByRole('button', { name: 'Tümünü seç' }).click()
  await expect.element(page.getByText('2 seçili')).toBeVisible()
  // Ali's message opens at once; Ayşe's turn comes only after the 700 ms wait for the other app.
  await page.getByRole('button', { name: 'WhatsApp Gönder' }).click()
  await expect.element(page.getByText('Sıradaki: Ayşe (2/2)')).toBeVisible()
  expect(acilanlar).toHaveLength(1)

  void router.back()
  await page.getByRole('button', { name: 'Devam Et' }).click()
  await expect.element(page.getByText('Sıradaki: Ayşe (2/2)')).toBeVisible()
  // Whoever has paid meanwhile gets no message.
  sunucu.cevapla('/api/Rapor/GetBorcluListesi', zarf({ satirlar: [] }))
  await page.getByRole('button', { name: 'Gönder', exact: true }).click()
  await expect.element(page.getByText('Ayşe atlandı: borcu kalmamış.')).toBeVisible()
  expect(sunucu.gelenler('/api/Rapor/GetBorcluListesi').at(-1)?.govde).toMatchObject({ cariHesapId: 'Ayşe' })
  await expect.element(page.getByText('Kuyruk tamamlandı.')).toBeVisible()
  expect(acilanlar).toHaveLength(1)
  // With nobody left in the queue this ends the picking without a question, and the page stays.
  void router.back()
  await expect.element(page.getByRole('button', { name: 'Seç', exact: true })).toBeVisible()
  expect(router.location).toBe('/alacaklar')
})
