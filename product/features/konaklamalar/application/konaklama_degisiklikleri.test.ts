import { expect, test } from 'vitest'
import { Para } from '#common/core/para/para.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import type { KonaklamaIptalOnizleme } from '../model/konaklama_modelleri.ts'
import { konaklamaIptalProvider } from './konaklama_iptal.ts'
import { odemeDegistirProvider } from './odeme_degistir.ts'

const yol = (islem: string) => `/api/Konaklama/${islem}`
const tarih = Temporal.PlainDateTime.from('2026-06-01')

async function odemeFormu() {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla(yol('SonrakiOdemeOnerisi'), zarf({ damga: 'eski' }), zarf({ damga: 'yeni' }))
  sunucu.cevapla(yol('OdemePeriyoduDegistir'), zarf('k1'))
  sunucu.cevapla(yol('SonrakiOdemeTarihiDegistir'), zarf({}))
  const provider = odemeDegistirProvider('k1')
  const kapat = container.subscribe(provider, () => {})
  await container.read(provider.future)
  return {
    sunucu,
    kapat,
    islemler: container.read(provider.notifier),
    durum: () => container.read(provider).value,
    surum: () => container.read(veriSurumuProvider),
  }
}

test('period and date are changed one after the other, each with the stay’s version of the moment', async () => {
  const { sunucu, islemler, durum, surum } = await odemeFormu()
  const [ilk, ikinci] = [islemler.kaydet('haftalik', tarih), islemler.kaydet('aylik', undefined)]
  await Promise.all([ilk, ikinci])
  expect(sunucu.istekler.slice(1).map((istek) => [istek.yol, istek.govde])).toEqual([
    [yol('OdemePeriyoduDegistir'), { konaklamaId: 'k1', yeniPeriyot: 2 }],
    [yol('SonrakiOdemeOnerisi'), undefined],
    [yol('SonrakiOdemeTarihiDegistir'), { id: 'k1', tarih: '2026-06-01T00:00:00.000', damga: 'yeni' }],
  ])
  expect(durum()).toMatchObject({ tamam: true, gonderiliyor: false })
  expect(surum()).toBe(2)
})

test('a change that got stuck half-way says so and can be repeated', async () => {
  const { sunucu, islemler, durum } = await odemeFormu()
  sunucu.cevapla(yol('SonrakiOdemeTarihiDegistir'), ret(400, 1, ['Tarih geçersiz.']), zarf({}))
  await islemler.kaydet('gunluk', tarih)
  expect(durum()).toMatchObject({
    hata: 'Periyot değişti, tarih değişmedi: Tarih geçersiz.',
    gonderiliyor: false,
    tamam: false,
  })
  await islemler.kaydet('gunluk', tarih)
  expect(durum()).toMatchObject({ hata: undefined, tamam: true })
})

test('after a conflict the next attempt goes by what the stay is now', async () => {
  const { sunucu, islemler, durum, surum } = await odemeFormu()
  sunucu.cevapla(yol('SonrakiOdemeTarihiDegistir'), ret(409), zarf({}))
  await islemler.kaydet(undefined, tarih)
  expect(durum()).toMatchObject({ hata: 'Sayfayı yenileyip tekrar deneyin.', tamam: false })
  expect(surum()).toBe(1)
  await islemler.kaydet(undefined, tarih)
  expect(sunucu.istekler.at(-1)?.govde).toMatchObject({ damga: 'yeni' })
  expect(durum()?.tamam).toBe(true)
})

test('a change whose answer got lost counts when it meets itself', async () => {
  const { sunucu, islemler, durum } = await odemeFormu()
  sunucu.cevapla(yol('SonrakiOdemeTarihiDegistir'), 'yok', ret(409))
  await islemler.kaydet(undefined, tarih)
  expect(durum()).toMatchObject({ hata: 'API’ye bağlanılamadı.', tamam: false })
  sunucu.cevapla(yol('SonrakiOdemeOnerisi'), zarf({ damga: 'yeni', mevcutTarih: '2026-06-01T00:00:00' }))
  await islemler.kaydet(undefined, tarih)
  expect(durum()?.tamam).toBe(true)
})

test('nothing is sent without a change', async () => {
  const { sunucu, islemler, durum } = await odemeFormu()
  await islemler.kaydet(undefined, undefined)
  expect(durum()?.hata).toBe('Değişiklik yok.')
  expect(sunucu.istekler).toHaveLength(1)
})

const onizleme: KonaklamaIptalOnizleme = {
  konaklamaId: 'k1',
  damga: 'd1',
  kiraBelgeSayisi: 1,
  kiraToplam: new Para(100),
  odenenToplam: Para.sifir,
  tahsilatlar: [],
  iptalEdilebilir: true,
}

async function iptalFormu() {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla(yol('Iptal'), zarf())
  const provider = konaklamaIptalProvider('k1')
  const kapat = container.subscribe(provider, () => {})
  return {
    sunucu,
    kapat,
    islemler: container.read(provider.notifier),
    durum: () => container.read(provider),
    surum: () => container.read(veriSurumuProvider),
  }
}

test.each([
  ['  ', {}, 'İptal nedeni zorunludur.'],
  ['x'.repeat(501), {}, 'İptal Nedeni en fazla 500 karakter olabilir.'],
  ['Yanlış oda', { iptalEdilebilir: false }, 'Bu konaklama iptal edilemez.'],
  ['', { iptalEdilebilir: false, engelMesaji: 'Kasa kapandı.' }, 'Kasa kapandı.'],
])('a cancellation is refused before it is sent %#', async (neden, alanlar, mesaj) => {
  const { sunucu, islemler, durum } = await iptalFormu()
  await islemler.iptalEt({ ...onizleme, ...alanlar }, neden, false)
  expect(durum()).toMatchObject({ hata: mesaj, gonderiliyor: false })
  expect(sunucu.istekler).toHaveLength(0)
})

test('a cancellation carries its reason, version and choice, and is sent once', async () => {
  const { sunucu, islemler, durum, surum } = await iptalFormu()
  const neden = 'x'.repeat(500)
  await Promise.all([
    islemler.iptalEt(onizleme, ` ${neden} `, true),
    islemler.iptalEt(onizleme, 'yine', false),
  ])
  expect(sunucu.istekler.map((istek) => istek.govde)).toEqual([
    { id: 'k1', neden, damga: 'd1', tahsilatlariylaBirlikte: true },
  ])
  expect(durum().tamam).toBe(true)
  expect(surum()).toBe(1)
})

test('whoever gives up on an unanswered change sees the stay as the server has it', async () => {
  const odeme = await odemeFormu()
  odeme.sunucu.cevapla(yol('OdemePeriyoduDegistir'), 'yok')
  await odeme.islemler.kaydet('haftalik', undefined)
  const iptal = await iptalFormu()
  iptal.sunucu.cevapla(yol('Iptal'), 'yok')
  await iptal.islemler.iptalEt(onizleme, 'Yanlış oda', false)
  for (const { kapat, surum } of [odeme, iptal]) {
    expect(surum()).toBe(0)
    kapat()
    await expect.poll(surum).toBe(1)
  }
})
