/*
 * Runs the list of stays in a browser against a fake server and checks the bodies of its list
 * requests. The server answers with an empty page, so what counts is the filter that is sent, not
 * the rows. The tests cover searches wished from outside, typing followed by the date sheet, and
 * the quick filters.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { ListeAramaIstegi } from '#product/shared/liste/liste_arama_istegi.ts'
import { KonaklamalarEkrani } from './konaklamalar_ekrani.tsx'

const alan = page.getByRole('textbox', { name: 'Müşteri, oda ara' })

async function ac(istek?: ListeAramaIstegi) {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla('/api/Konaklama/GetAktifListe', zarf({ pageData: [], totalRecords: 0 }))
  const { rerender } = await ekranAc(<KonaklamalarEkrani istek={istek} />, container)
  // Read afresh at each call, so that expect.poll can wait for a request that has not been sent
  // yet.
  const istenenler = () => sunucu.gelenler('/api/Konaklama/GetAktifListe').map(({ govde }) => govde)
  return { rerender, istenenler, aranan: () => istenenler().at(-1) }
}

test('a wished search is done once for each request and keeps the quick filter', async () => {
  const { aranan, istenenler, rerender } = await ac(new ListeAramaIstegi('ali'))
  await expect.element(page.getByText('Kayıt yok.')).toBeVisible()
  // The wish is part of the first request. A second one here would mean that the list was first
  // loaded without it.
  expect(istenenler()).toHaveLength(1)
  await page.getByRole('button', { name: 'Gecikmeli' }).click()
  await alan.fill('')
  // toEqual on the whole body proves that the emptied search is gone, while the quick filter has
  // stayed.
  await expect.poll(aranan).toEqual({ pageNumber: 1, pageRows: 20, sadeceGecikmeli: true })

  // Kept in a variable because the same object is passed again below: a new wish is a new object,
  // and a mere redraw is not.
  const veli = new ListeAramaIstegi('veli')
  await rerender(<KonaklamalarEkrani istek={veli} />)
  await expect.element(alan).toHaveValue('veli')
  await expect.poll(aranan).toMatchObject({ arama: 'veli', sadeceGecikmeli: true })
  await alan.fill('can')
  await rerender(<KonaklamalarEkrani istek={veli} />)
  // If the redraw applied the old wish again, the search would return to 'veli' and the typed
  // 'can' would be lost.
  await expect.poll(aranan).toMatchObject({ arama: 'can', sadeceGecikmeli: true })
})

test('dates chosen right after typing keep the search', async () => {
  const { aranan } = await ac()
  await alan.fill('ali')
  await page.getByRole('button', { name: 'Tarih' }).click()
  // The typed text has to reach the server even though the date button was pressed straight after
  // it.
  await expect.poll(aranan).toMatchObject({ arama: 'ali' })
  await page.getByRole('dialog').getByRole('button', { name: 'Temizle' }).click()
  await expect.element(alan).toHaveValue('ali')
  expect(aranan()).toMatchObject({ arama: 'ali' })
})

test('one quick filter holds at a time', async () => {
  const { aranan } = await ac()
  const hepsi = { pageNumber: 1, pageRows: 20, sadeceGecikmeli: false }
  // The rounds share one screen, so each starts from the filter before it. 'Borçlu' must therefore
  // send borcDurumu 1 without the periyot 3 of 'Aylık', and 'Tümü' must end at the bare filter.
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
