/*
 * Covers the home page's data from the server's reply up to the providers: naming and counting
 * debtors, the local day of the cash book, the refresh at midnight, and the difference between a
 * refusal and an error. Each test gets its own signed-in environment and scripts the replies per
 * path, then checks both the result and the requests that were sent.
 */
import { expect, test, vi } from 'vitest'
import { deger } from '#common/core/errors/sonuc.ts'
import { Para } from '#common/core/para/para.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { gunuIzle } from '#common/core/veri/simdiki_an.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import type { Provider } from '#common/platform/durum/provider.ts'
import {
  AnaSayfaYetkisiz,
  anaSayfaOzetiProvider,
  anaSayfaRepositoryProvider,
  gunlukDefterOzetiProvider,
} from './ana_sayfa_provider.ts'

/**
 * Signing in comes before the repository is read, and the rest of the environment is handed on for
 * scripting replies.
 */
async function ortam() {
  const deneme = denemeOrtami()
  await deneme.oturumAc()
  return { ...deneme, depo: deneme.container.read(anaSayfaRepositoryProvider) }
}

test('debtors are named as well as the reply allows, and counted by the server', async () => {
  const { sunucu, depo } = await ortam()
  const yol = '/api/Rapor/GetBorcluListesi'
  // One row for each case: a name with stray spaces, a row without an account, which is dropped, a
  // blank name that falls back to the other name fields, and no name at all, which gives a dash.
  const satirlar = [
    { cariHesapId: 'm1', musteriAdi: ' Ali Er ', ad: 'A' },
    { musteriAdi: 'Kimliksiz' },
    { cariHesapId: 'm2', musteriAdi: ' ', ad: 'Can', soyad: ' ' },
    { cariHesapId: 'm3' },
  ]
  // No separate count is sent, so the total of 12 is used rather than the number of rows; 10.5
  // becomes 1050 kuruş.
  sunucu.cevapla(yol, zarf({ satirlar, totalRecords: 12, toplamKalanBorc: 10.5 }))

  const { adet, toplamKalan, musteriler } = deger(await depo.odemeBekleyenler())
  expect([adet, toplamKalan]).toEqual([12, new Para(1050)])
  expect(musteriler.map(({ cariHesapId, ad }) => [cariHesapId, ad])).toEqual([
    ['m1', 'Ali Er'],
    ['m2', 'Can'],
    ['m3', '—'],
  ])
  expect(sunucu.gelenler(yol)[0]?.govde).toEqual({
    pageNumber: 1,
    pageRows: 5,
    siralama: [{ kolon: 'kalanBorc', azalan: true }],
  })
})

test('the cash book is that of the local day, and only receipts say which way the money went', async () => {
  const { sunucu, depo } = await ortam()
  const yol = '/api/Kasa/GetDefter'
  // A cancelled receipt stays in the list with its mark. The second has a known type but no
  // direction, and the third has no type at all and must still come through.
  const satirlar = [
    { id: 'b1', belgeTuru: 1, iptalMi: true, tutar: 5 },
    { id: 'b2', belgeTuru: 3 },
    { id: 'b3' },
  ]
  sunucu.cevapla(yol, zarf({ satirlar, totalRecords: 3 }))

  // Half past ten in the evening UTC is already 2 May locally, so the expected date holds only in
  // a time zone far enough ahead of UTC.
  const { hareketler } = deger(await depo.gunlukDefter(Temporal.Instant.from('2026-05-01T22:30Z')))
  expect(hareketler).toMatchObject([
    { tur: 'Tahsilat', yon: 'giris', iptal: true, tutar: new Para(500) },
    { tur: 'Cari Fiş' },
    { id: 'b3' },
  ])
  expect(hareketler.map(({ yon }) => yon)).toEqual(['giris', undefined, undefined])
  expect(sunucu.gelenler(yol)[0]?.govde).toEqual({
    pageNumber: 1,
    pageRows: 5,
    tarih: '2026-05-02T00:00:00.000',
  })
})

test('a page that stays open overnight shows the figures of the new day, also those of a server that lags behind', async () => {
  // Months count from zero, so this is 18 March, one minute before midnight. Only the date and the
  // timeouts are faked.
  vi.useFakeTimers({ now: new Date(2026, 2, 18, 23, 59), toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  const { container, sunucu } = await ortam()
  const yollar = ['/api/Kasa/GetDefter', '/api/Dashboard/Get']
  for (const yol of yollar) sunucu.cevapla(yol, zarf({}))
  const ozetler: Provider<AsyncValue<unknown>>[] = [gunlukDefterOzetiProvider, anaSayfaOzetiProvider]
  for (const ozet of ozetler) container.listen(ozet, () => {})
  gunuIzle(container)
  const sayilar = () => yollar.map((yol) => sunucu.gelenler(yol).length)
  // The clock now reads 00:02 on 19 March: each summary has been asked for a second time, with the
  // new date.
  await vi.advanceTimersByTimeAsync(3 * 60_000)
  expect(sayilar()).toEqual([2, 2])
  // This stops at 23:58 on the same day, so the third request comes from a further refresh within
  // the day, not from a change of date.
  await vi.advanceTimersByTimeAsync(24 * 60 * 60_000 - 4 * 60_000)
  expect(sayilar()).toEqual([3, 3])
  expect(sunucu.gelenler(yollar[0]!)[1]?.govde).toMatchObject({ tarih: '2026-03-19T00:00:00.000' })

  // Those of yesterday are never called today's.
  const gosterilenler = () => ozetler.map((ozet) => container.read(ozet).shown !== undefined)
  expect(gosterilenler()).toEqual([true, true])
  for (const yol of yollar) sunucu.cevapla(yol, ret(503))
  // Past midnight again, now with a failing server: the old figures have to vanish instead of
  // staying on show.
  await vi.advanceTimersByTimeAsync(3 * 60_000)
  expect(gosterilenler()).toEqual([false, false])
  // The container goes while the clock is still faked, before real time returns.
  container.dispose()
  vi.useRealTimers()
})

// A 403 gives the special error with or without a readable body. Any other failure, and a
// successful reply without data, gives the general message.
test.each([
  [ret(403, 1, ['Yetkiniz yok.']), AnaSayfaYetkisiz],
  [{ status: 403, govde: '' }, AnaSayfaYetkisiz],
  [ret(500), 'Özet alınamadı.'],
  [zarf(null), 'Özet alınamadı.'],
])('key figures that the server refuses are no error: %j', async (yanit, hata) => {
  const { container, sunucu } = await ortam()
  sunucu.cevapla('/api/Dashboard/Get', yanit)
  await expect(container.read(anaSayfaOzetiProvider.future)).rejects.toThrow(hata)
})
