import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { ListeAramaIstegi } from '#product/shared/liste/liste_arama_istegi.ts'
import { KonaklamalarEkrani } from './konaklamalar_ekrani.tsx'

test('a wished search is done once for each request and keeps the quick filter', async () => {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla('/api/Konaklama/GetAktifListe', zarf({ pageData: [], totalRecords: 0 }))
  const aranan = () => sunucu.gelenler('/api/Konaklama/GetAktifListe').at(-1)?.govde
  const alan = page.getByRole('textbox', { name: 'Müşteri, oda ara' })

  const { rerender } = await ekranAc(<KonaklamalarEkrani istek={new ListeAramaIstegi('ali')} />, container)
  await expect.element(page.getByText('Kayıt yok.')).toBeVisible()
  expect(sunucu.gelenler('/api/Konaklama/GetAktifListe')).toHaveLength(1)
  await page.getByRole('button', { name: 'Gecikmeli' }).click()
  await alan.fill('')
  await expect.poll(aranan).toEqual({ pageNumber: 1, pageRows: 20, sadeceGecikmeli: true })

  const veli = new ListeAramaIstegi('veli')
  await rerender(<KonaklamalarEkrani istek={veli} />)
  await expect.element(alan).toHaveValue('veli')
  await expect.poll(aranan).toMatchObject({ arama: 'veli', sadeceGecikmeli: true })
  await alan.fill('can')
  await rerender(<KonaklamalarEkrani istek={veli} />)
  await expect.poll(aranan).toMatchObject({ arama: 'can', sadeceGecikmeli: true })
})

test('dates chosen right after typing keep the search', async () => {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla('/api/Konaklama/GetAktifListe', zarf({ pageData: [], totalRecords: 0 }))
  await ekranAc(<KonaklamalarEkrani />, container)
  const aranan = () => sunucu.gelenler('/api/Konaklama/GetAktifListe').at(-1)?.govde
  await page.getByRole('textbox', { name: 'Müşteri, oda ara' }).fill('ali')
  await page.getByRole('button', { name: 'Tarih' }).click()
  await expect.poll(aranan).toMatchObject({ arama: 'ali' })
  await page.getByRole('dialog').getByRole('button', { name: 'Temizle' }).click()
  await expect.element(page.getByRole('textbox', { name: 'Müşteri, oda ara' })).toHaveValue('ali')
  expect(aranan()).toMatchObject({ arama: 'ali' })
})

test('one quick filter holds at a time', async () => {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla('/api/Konaklama/GetAktifListe', zarf({ pageData: [], totalRecords: 0 }))
  await ekranAc(<KonaklamalarEkrani />, container)
  const aranan = () => sunucu.gelenler('/api/Konaklama/GetAktifListe').at(-1)?.govde
  const hepsi = { pageNumber: 1, pageRows: 20, sadeceGecikmeli: false }
  for (const [suzgec, istek] of [
    ['Aylık', { ...hepsi, periyot: 3 }],
    ['Borçlu', { ...hepsi, borcDurumu: 1 }],
    ['Gecikmeli', { ...hepsi, sadeceGecikmeli: true }],
    ['Tümü', hepsi],
  ] as const) {
    await page.getByRole('button', { name: suzgec }).click()
    await expect.poll(aranan).toEqual(istek)
  }
})
