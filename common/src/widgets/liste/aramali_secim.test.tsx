/*
 * Follows one user through the choice: the first answer, another kind, a search that fails, its
 * retry and the pick. The mock `ara` answers for the server and records its arguments, so the last
 * check shows what was asked and in which order.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { asyncProvider, family } from '#common/platform/durum/provider.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { aramaliSecim } from './aramali_secim.tsx'

test('a choice is searched by the server, kind by kind, and survives a failure', async () => {
  const { overlays } = await ekranAc(null)
  const ara = vi.fn(
    async (_aranan: string, _tur: string) =>
      new SayfaliListe({ satirlar: [{ id: '7', ad: 'Deniz Gıda' }], toplamKayit: 1, sayfa: 1 }),
  )
  const kaynak = family(([aranan, tur]: [string, string]) =>
    asyncProvider(() => ara(aranan, tur), { autoDispose: true }),
  )
  // Not awaited yet: the promise settles only when a row is picked below.
  const secilen = aramaliSecim(overlays, {
    baslik: 'Cari hesap seçin',
    bosMesaj: 'Kayıt yok.',
    bosIkon: AppIcons.musteri,
    turler: [
      { deger: 'musteri', etiket: 'Müşteri' },
      { deger: 'satici', etiket: 'Satıcı' },
    ],
    kaynak: (aranan, tur) => kaynak([aranan, tur]),
    satir: ({ id, ad }) => ({ id, baslik: ad }),
  })
  await expect.element(page.getByText('Deniz Gıda')).toBeVisible()
  await page.getByRole('button', { name: 'Satıcı' }).click()

  // Holds for one call only: the search for `den` fails, and the retry gets the usual answer
  // again.
  ara.mockRejectedValueOnce(new TeknikHata('Cari hesaplar alınamadı.'))
  await page.getByRole('textbox', { name: 'Ara' }).fill(' den ')
  // Enter cancels the waiting timer of 400 ms and reports the trimmed text at once.
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('Cari hesaplar alınamadı.')).toBeVisible()
  await page.getByRole('button', { name: 'Tekrar Dene' }).click()
  await page.getByRole('button', { name: 'Deniz Gıda' }).click()
  expect(await secilen).toEqual({ id: '7', ad: 'Deniz Gıda' })
  // Changing the kind keeps the text, here still empty, and the retry repeats the same pair.
  expect(ara.mock.calls).toEqual([
    ['', 'musteri'],
    ['', 'satici'],
    ['den', 'satici'],
    ['den', 'satici'],
  ])
})
