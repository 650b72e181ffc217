/*
 * Checks the customer repositories and the customer card against a test server: what they send and
 * how they read sparse or failed answers. Each test signs in through ortam, queues answers for a
 * path and then compares the results and, in most cases, the requests that reached the server.
 */
import { expect, test } from 'vitest'
import { Basarili } from '#common/core/errors/sonuc.ts'
import { TarihAraligi } from '#common/core/model/tarih_araligi.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { tumMusteriler } from '../model/musteri_filtresi.ts'
import {
  kimlikBelgesiRepositoryProvider,
  musteriKartiProvider,
  musteriRepositoryProvider,
} from './musteri_provider.ts'

const listeYolu = '/api/Musteri/GetAll'

async function ortam() {
  const deneme = denemeOrtami()
  await deneme.oturumAc()
  return { ...deneme, depo: deneme.container.read(musteriRepositoryProvider) }
}

test('the list asks for a state or for debts, as the quick filter says', async () => {
  const { sunucu, depo } = await ortam()
  // The row without an id must not reach the list; the other has only a surname, which becomes the
  // whole name.
  sunucu.cevapla(listeYolu, zarf({ pageData: [{ soyad: 'Kimliksiz' }, { id: 'm1', soyad: 'Kaya' }] }))
  // The time of day is there to be dropped: 15:40 goes out as 00:00:00.000 at both ends of the
  // range.
  const gun = Temporal.PlainDateTime.from('2026-05-01T15:40')
  const tarih = { sonTahsilat: TarihAraligi.gunler(gun, gun) }
  const sonuc = await depo.liste({ arama: ' ali ', suzgec: 'borcluCikisYapti', tarih }, 2)
  await depo.liste({ ...tumMusteriler, suzgec: 'borclu' })
  await depo.liste(tumMusteriler)

  expect(sonuc).toMatchObject({
    deger: { satirlar: [{ id: 'm1', adSoyad: 'Kaya', gecikmisBorcVar: false }] },
  })
  expect(sunucu.gelenler(listeYolu).map(({ govde }) => govde)).toEqual([
    {
      pageNumber: 2,
      pageRows: 20,
      arama: 'ali',
      durum: 3,
      sonTahsilatTarihiBaslangic: '2026-05-01T00:00:00.000',
      sonTahsilatTarihiBitis: '2026-05-01T00:00:00.000',
    },
    { pageNumber: 1, pageRows: 20, borcDurumu: 1 },
    { pageNumber: 1, pageRows: 20 },
  ])
})

test('a card needs its balances answered, not filled', async () => {
  const { container, sunucu } = await ortam()
  sunucu.cevapla('/api/CariHesap/GetById', zarf({ gorunenAd: 'Ali Kaya', borc: 10, alacak: 4, bakiye: 6 }))
  // One answer for each read, in order: an envelope without data, which makes a card with zero
  // overdue, then the two failures that the loop below goes through.
  sunucu.cevapla('/api/CariHesap/GetOzet', zarf(), ret(500), { status: 200, govde: '' })
  const kart = musteriKartiProvider('m1')
  // A subscriber keeps the card in use across the invalidations below.
  container.subscribe(kart, () => {})
  expect(await container.read(kart.future)).toMatchObject({
    id: 'm1',
    adSoyad: 'Ali Kaya',
    ozet: { bakiye: { kurus: 600 }, vadesiGecen: { kurus: 0 }, sonOdeme: undefined },
  })
  for (const _ of ['a refusal', 'an empty body']) {
    container.invalidate(kart)
    await expect(container.read(kart.future)).rejects.toThrow('Müşteri kartı alınamadı.')
  }
})

test('a rent stands for the document behind it, and without one for itself', async () => {
  const { sunucu, depo } = await ortam()
  const kaynakBelge = { id: 'b1', belgeNo: 'KIR-1', vadeTarihi: '2026-05-01T00:00:00', iptalMi: true }
  // The first row takes number and cancellation from its document, not 'X'; ba 0 makes it a debt
  // and 500 becomes 50000 kurus. The second has neither document nor amount, so it keeps its own
  // number and shows 0.
  const satirlar = [
    { id: 'h1', belgeNo: 'X', tutar: 500, ba: 0, kaynakBelge },
    { belgeNo: 'KIR-2', ba: 1 },
  ]
  sunucu.cevapla('/api/CariHesap/GetHareketler', zarf({ satirlar, totalRecords: 2 }))
  expect(await depo.finansBelgeleri('m1', 'kira')).toMatchObject({
    deger: {
      satirlar: [
        { belgeId: 'b1', belgeNo: 'KIR-1', borcMu: true, iptal: true, tutar: { kurus: 50000 } },
        { belgeId: undefined, belgeNo: 'KIR-2', borcMu: false, iptal: false, tutar: { kurus: 0 } },
      ],
    },
  })
  expect(sunucu.istekler[0]?.govde).toEqual({
    hesapId: 'm1',
    islemTipleri: [10],
    pageNumber: 1,
    pageRows: 20,
  })
})

test('a photo of more than 10 MB is refused before it is sent', async () => {
  const { container, sunucu } = await ortam()
  sunucu.cevapla('/api/Musteri/BelgeYukle', zarf('b1'))
  const belge = { musteriId: 'm1', tur: 'kimlik', dosyaAdi: 'a.jpg', aciklama: ' ' } as const
  const yukle = (boy: number) =>
    container.read(kimlikBelgesiRepositoryProvider).yukle({ ...belge, foto: new Blob([new Uint8Array(boy)]) })
  // 10 * 1024 * 1024 + 1 is 10,485,761 bytes, one over the limit; exactly 10,485,760 still goes
  // out further down.
  expect(await yukle(10 * 1024 * 1024 + 1)).toMatchObject({ hata: { yedek: "Dosya boyutu 10 MB'ı aşamaz." } })
  expect(sunucu.istekler).toEqual([])
  expect(await yukle(10 * 1024 * 1024)).toBeInstanceOf(Basarili)
  const form = sunucu.istekler[0]?.govde as FormData
  // The blank description is left out of the form rather than sent.
  expect([...form.keys()]).toEqual(['musteriId', 'belgeTipi', 'dosya'])
})
