import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import type { HatirlaticiDuzenleme } from '../model/hatirlatici_modelleri.ts'
import { tekrarsiz } from '../model/hatirlatici_tekrari.ts'
import { ekKaydiProvider, yuklenemeyenEklerProvider } from './ek_kaydi.ts'
import { duzenlemeKaydiProvider } from './hatirlatici_kaydi.ts'
import { bugunHatirlaticilariProvider, hatirlaticilarProvider } from './hatirlatici_provider.ts'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 2, 18, 12), toFake: ['Date', 'setInterval', 'clearInterval'] })
})

afterEach(() => {
  vi.useRealTimers()
})

test("today's reminders are those left undone until tonight, the oldest first", async () => {
  const { container, sunucu } = denemeOrtami()
  const satirlar = [
    { id: 'gece', dueAt: '2026-03-18T23:59:00' },
    { id: 'yarın', dueAt: '2026-03-19T00:00:00' },
    { id: 'dün', dueAt: '2026-03-17T09:00:00' },
    { id: 'yapıldı', dueAt: '2026-03-18T09:00:00', isCompleted: true },
    { id: 'zamansız' },
  ]
  sunucu.cevapla('/api/Reminders/List', zarf(satirlar))
  container.subscribe(bugunHatirlaticilariProvider, () => {})
  expect(container.read(bugunHatirlaticilariProvider)).toMatchObject({ loading: true, hasValue: false })
  await container.read(hatirlaticilarProvider.future)
  const idler = () => container.read(bugunHatirlaticilariProvider).value?.map(({ id }) => id)
  expect(idler()).toEqual(['dün', 'gece'])

  vi.setSystemTime(new Date(2026, 2, 18, 23, 58))
  await vi.advanceTimersByTimeAsync(60_000)
  expect(sunucu.gelenler('/api/Reminders/List')).toHaveLength(1)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(idler()).toEqual(['dün', 'gece', 'yarın'])
  expect(sunucu.gelenler('/api/Reminders/List')).toHaveLength(2)
  container.dispose()
})

const girdi = { baslik: 'Sipariş', aciklama: '', tekrar: tekrarsiz, gorunurluk: 'yalnizBen' } as const
const kayit: HatirlaticiDuzenleme = {
  tur: 'hatirlatici',
  id: 'h1',
  damga: 'd1',
  girdi,
  benimMi: true,
  oncelik: 'yok',
  listeAdi: '',
  erkenUyarilar: [],
  etiketler: [],
  maddeler: [],
  ekler: [],
}

test('a change is sent once, and a refused one shows the reason until the next edit', async () => {
  const { container, sunucu } = denemeOrtami()
  container.subscribe(duzenlemeKaydiProvider, () => {})
  const islemler = container.read(duzenlemeKaydiProvider.notifier)
  sunucu.cevapla('/api/Reminders/Update', ret(409, 1, ['Başkası değiştirdi.']), zarf())
  const ilk = islemler.hatirlaticiGuncelle(kayit, girdi)
  expect(await islemler.hatirlaticiSil(kayit)).toBe(false)
  expect(await ilk).toBe(false)
  expect(container.read(duzenlemeKaydiProvider)).toEqual({ gonderiliyor: false, hata: 'Başkası değiştirdi.' })
  islemler.hatayiKaldir()
  expect(container.read(duzenlemeKaydiProvider)).toEqual({ gonderiliyor: false })
  expect(await islemler.hatirlaticiGuncelle(kayit, girdi)).toBe(true)
  expect(container.read(veriSurumuProvider)).toBe(1)
  expect(sunucu.gelenler('/api/Reminders/Update').length).toBe(2)
})

test('a change or deletion whose answer got lost is known when it is sent again', async () => {
  const { container, sunucu } = denemeOrtami()
  container.subscribe(duzenlemeKaydiProvider, () => {})
  const islemler = container.read(duzenlemeKaydiProvider.notifier)
  const yeni = { ...girdi, baslik: 'Sipariş verildi ' }
  const simdiki = { id: 'h1', damga: 'd2', title: 'Sipariş verildi' }
  sunucu.cevapla('/api/Reminders/Update', 'yok', ret(409))
  sunucu.cevapla('/api/Reminders/Get/h1', zarf(simdiki), zarf({ ...simdiki, description: 'Yarın gelir.' }))
  expect(await islemler.hatirlaticiGuncelle(kayit, yeni)).toBe(false)
  expect(await islemler.hatirlaticiGuncelle(kayit, yeni)).toBe(true)
  // Somebody else's change is still one.
  expect(await islemler.hatirlaticiGuncelle(kayit, yeni)).toBe(false)

  sunucu.cevapla('/api/Reminders/Delete/h1', 'yok', ret(404))
  expect(await islemler.hatirlaticiSil(kayit)).toBe(false)
  expect(await islemler.hatirlaticiSil(kayit)).toBe(true)
})

test('a batch of files counts as going on from the first to the last, whatever fails', async () => {
  const { container, sunucu } = denemeOrtami()
  const sayilar: number[] = []
  container.subscribe(ekKaydiProvider, () => sayilar.push(container.read(ekKaydiProvider)))
  sunucu.cevapla('/api/ReminderAttachments/Upload', zarf({ id: 'e1' }), 'yok', zarf({ id: 'e2' }))
  const dosyalar = ['a.pdf', 'b.pdf', 'c.pdf'].map((ad) => ({ ad, bytes: new Uint8Array(1) }))
  const sonuc = await container.read(ekKaydiProvider.notifier).hepsiniYukle('hatirlatici', 'h1', dosyalar)
  expect(sonuc.yuklenenler.map((ek) => ek.id)).toEqual(['e1', 'e2'])
  expect(sonuc).toMatchObject({ kalanlar: [dosyalar[1]], hata: 'API’ye bağlanılamadı.' })
  expect(container.read(yuklenemeyenEklerProvider).get('h1')).toEqual([dosyalar[1]])
  expect(sayilar.indexOf(0)).toBe(sayilar.length - 1)
})
