/*
 * Checks the account search against a fake server: how names are put together, what is sent, and
 * which searches find nothing.
 */
import { expect, test } from 'vitest'
import { deger } from '#common/core/errors/sonuc.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { cariSecenekRepositoryProvider } from './cari_secenek_repository.ts'

test('an account is named after the person and the firm', async () => {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  const depo = container.read(cariSecenekRepositoryProvider)
  // The last row has no id, so it is missing from the expected options.
  const pageData = [
    { id: '1', ad: ' Ayşe', soyad: 'Kaya ', kartTuru: 1 },
    { id: '2', ad: 'Ali', unvan: ' Kaya Turizm ', kartTuru: 7, hesapKodu: 'S1' },
    { id: '3', kartTuru: 2 },
    { ad: 'Kimliksiz' },
  ]
  // Two answers are queued: the rows for the first search, and an envelope without content for the
  // second.
  sunucu.cevapla('/api/CariHesap/GetAll', zarf({ pageData }), zarf())
  expect(deger(await depo.ara(' kaya ', ['musteri', 'satici'])).satirlar).toEqual([
    { id: '1', ad: 'Ayşe Kaya', tur: 'musteri' },
    { id: '2', ad: 'Ali - Kaya Turizm', hesapKodu: 'S1', tur: 'satici' },
    { id: '3', ad: '—', tur: 'kasa' },
  ])
  // The kinds travel as codes, musteri as 1 and satici as 7, and the text is trimmed.
  expect(sunucu.istekler[0]?.govde).toEqual({
    pageNumber: 1,
    pageRows: 20,
    kartTurleri: [1, 7],
    arama: 'kaya',
    aktif: true,
  })
  expect(deger(await depo.ara('', ['musteri'])).satirlar).toEqual([])
  // Whoever may see no kind of account finds none.
  expect(deger(await depo.ara('', [])).satirlar).toEqual([])
  // Three searches but two requests: the one without kinds never reaches the server.
  expect(sunucu.istekler).toHaveLength(2)
})
