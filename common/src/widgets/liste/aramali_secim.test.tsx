import '#common/theme/tema.css'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Container } from '#common/platform/durum/container.ts'
import { asyncProvider, family } from '#common/platform/durum/provider.ts'
import { ContainerScope } from '#common/platform/durum/react.ts'
import { type Overlays, useOverlays } from '#common/platform/gezinme/react.ts'
import { SinglePage } from '#common/platform/gezinme/single_page.tsx'
import { AppIcons } from '../temel/app_icons.ts'
import { aramaliSecim } from './aramali_secim.tsx'

let overlays: Overlays

function Sayfa() {
  overlays = useOverlays()
  return null
}

test('a choice is searched by the server, kind by kind, and survives a failure', async () => {
  await render(
    <ContainerScope value={new Container()}>
      <SinglePage>
        <Sayfa />
      </SinglePage>
    </ContainerScope>,
  )
  const ara = vi.fn(async (_aranan: string, _tur: string) => [{ id: '7', ad: 'Deniz Gıda' }])
  const kaynak = family(([aranan, tur]: [string, string]) =>
    asyncProvider(() => ara(aranan, tur), { autoDispose: true }),
  )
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

  ara.mockRejectedValueOnce(new TeknikHata('Cari hesaplar alınamadı.'))
  await page.getByRole('textbox', { name: 'Ara' }).fill(' den ')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('Cari hesaplar alınamadı.')).toBeVisible()
  await page.getByRole('button', { name: 'Tekrar Dene' }).click()
  await page.getByRole('button', { name: 'Deniz Gıda' }).click()
  expect(await secilen).toEqual({ id: '7', ad: 'Deniz Gıda' })
  expect(ara.mock.calls).toEqual([
    ['', 'musteri'],
    ['', 'satici'],
    ['den', 'satici'],
    ['den', 'satici'],
  ])
})
