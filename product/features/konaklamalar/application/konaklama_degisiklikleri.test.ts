/*
 * Runs changes of payment period and date, and the cancellation of a stay, against a fake server
 * with scripted answers. The tests follow what happens between reading a stay and changing it: a
 * colleague's edit, a refusal, a conflict or an answer that gets lost. For a path with several
 * answers, they are used up in order and the last one repeats; scripting a path again replaces
 * what was left.
 */
import { expect, test } from 'vitest'
import { deger } from '#common/core/errors/sonuc.ts'
import { iptalEt } from '#common/core/kayit/iptal.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import type { AktifKonaklama } from '../model/konaklama_modelleri.ts'
import { konaklamaIptali } from './konaklama_iptal.ts'
import { konaklamaRepositoryProvider } from './konaklama_provider.ts'
import { odemeDegistirProvider } from './odeme_degistir.ts'

const yol = (islem: string) => `/api/Konaklama/${islem}`
const tarih = Temporal.PlainDateTime.from('2026-06-01')
const gunluk = zarf({ cariHesapId: 'c1', odemePeriyodu: 1 })

/**
 * Opens the form for a monthly stay without a next payment date. Loading takes two requests, the
 * stay and the proposal, and uses up the stamp "eski", so a later read gets "yeni".
 */
async function odemeFormu() {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla(yol('GetById'), zarf({ cariHesapId: 'c1', odemePeriyodu: 3 }))
  sunucu.cevapla(yol('SonrakiOdemeOnerisi'), zarf({ damga: 'eski' }), zarf({ damga: 'yeni' }))
  sunucu.cevapla(yol('OdemePeriyoduDegistir'), zarf('k1'))
  sunucu.cevapla(yol('SonrakiOdemeTarihiDegistir'), zarf({}))
  const provider = odemeDegistirProvider('k1')
  container.subscribe(provider, () => {})
  await container.read(provider.future)
  return {
    sunucu,
    islemler: container.read(provider.notifier),
    durum: () => container.read(provider).value,
    surum: () => container.read(veriSurumuProvider),
  }
}

test('period and date are changed one after the other, each with the stay’s version of the moment', async () => {
  const { sunucu, islemler, durum, surum } = await odemeFormu()
  // Both saves start before either has finished. The second one leaves no trace in the requests: a
  // save is ignored while another is running.
  const [ilk, ikinci] = [islemler.kaydet('haftalik', tarih), islemler.kaydet('aylik', undefined)]
  await Promise.all([ilk, ikinci])
  // The first four requests are two for loading and two for reading the stay again before the
  // save. The proposal is then read once more after the period change, as the date must carry the
  // stamp that the stay has by then.
  expect(sunucu.istekler.slice(4).map((istek) => [istek.yol, istek.govde])).toEqual([
    [yol('OdemePeriyoduDegistir'), { konaklamaId: 'k1', yeniPeriyot: 2 }],
    [yol('SonrakiOdemeOnerisi'), undefined],
    [yol('SonrakiOdemeTarihiDegistir'), { id: 'k1', tarih: '2026-06-01T00:00:00.000', damga: 'yeni' }],
  ])
  expect(durum()).toMatchObject({ tamam: true, gonderiliyor: false })
  // One step for the period and one for the date.
  expect(surum()).toBe(2)
})

test('a change that got stuck half-way says so and can be repeated', async () => {
  const { sunucu, islemler, durum } = await odemeFormu()
  // The period goes through and only the date is refused, so the message has to name both halves.
  sunucu.cevapla(yol('SonrakiOdemeTarihiDegistir'), ret(400, 1, ['Tarih geçersiz.']), zarf({}))
  await islemler.kaydet('gunluk', tarih)
  expect(durum()).toMatchObject({
    hata: 'Periyot değişti, tarih değişmedi: Tarih geçersiz.',
    // The stay has it by now, whatever the page below still shows.
    periyot: 'gunluk',
    gonderiliyor: false,
    tamam: false,
  })
  // The fake server does not carry changes over by itself, so the stay is made daily here, as the
  // first half of the save has left it.
  sunucu.cevapla(yol('GetById'), gunluk)
  await islemler.kaydet('gunluk', tarih)
  expect(durum()).toMatchObject({ hata: undefined, tamam: true })
})

test('a date that waits for the new version of the stay is not sent with the old one', async () => {
  const { sunucu, islemler, durum } = await odemeFormu()
  // The first answer serves the check before the save; the second fails right after the period
  // change. Sending the date with "eski" would ignore that the stay has changed since, so the save
  // stops there.
  sunucu.cevapla(yol('SonrakiOdemeOnerisi'), zarf({ damga: 'eski' }), 'yok', zarf({ damga: 'yeni' }))
  await islemler.kaydet('gunluk', tarih)
  expect(durum()?.hata).toBe('Periyot değişti, tarih değişmedi: API’ye bağlanılamadı.')
  sunucu.cevapla(yol('GetById'), gunluk)
  await islemler.kaydet(undefined, tarih)
  expect(sunucu.gelenler(yol('SonrakiOdemeTarihiDegistir'))[0]?.govde).toMatchObject({ damga: 'yeni' })
  expect(durum()?.tamam).toBe(true)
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
  // A 409 waits for the retry, which would normally be a conflict. The save still succeeds because
  // the proposal now names 1 June, the very date that was asked for, as the current one.
  sunucu.cevapla(yol('SonrakiOdemeTarihiDegistir'), 'yok', ret(409))
  await islemler.kaydet(undefined, tarih)
  expect(durum()).toMatchObject({ hata: 'API’ye bağlanılamadı.', tamam: false })
  sunucu.cevapla(yol('SonrakiOdemeOnerisi'), zarf({ damga: 'yeni', mevcutTarih: '2026-06-01T00:00:00' }))
  await islemler.kaydet(undefined, tarih)
  expect(durum()?.tamam).toBe(true)
})

test('a lost answer after which the next payment is on another day leaves the outcome open', async () => {
  const { sunucu, islemler, durum } = await odemeFormu()
  // The stay had no date before, 1 June was asked for and 1 July is found. That is neither the old
  // state nor the wanted one, so the change may have been made and overtaken, and the form must
  // not claim either outcome.
  const sonraki = zarf({ damga: 'kira yazıldı', mevcutTarih: '2026-07-01T00:00:00' })
  sunucu.cevapla(yol('SonrakiOdemeOnerisi'), zarf({ damga: 'yeni' }), sonraki)
  sunucu.cevapla(yol('SonrakiOdemeTarihiDegistir'), 'yok')
  await islemler.kaydet(undefined, tarih)
  expect(durum()?.hata).toContain('İşlem yapılmış olabilir')
})

test('nothing is sent without a change', async () => {
  const { sunucu, islemler, durum } = await odemeFormu()
  await islemler.kaydet(undefined, undefined)
  expect(durum()?.hata).toBe('Değişiklik yok.')
  expect(sunucu.istekler).toHaveLength(2)
})

// The form was loaded with a monthly period and no date; each row changes one of the two. A new
// stamp alone does not stop a save, as the first test shows.
test.each<[string, number, object, string]>([
  ['period', 2, {}, 'periyot Haftalık, sonraki ödeme —'],
  ['date', 3, { mevcutTarih: '2026-06-20T00:00:00' }, 'periyot Aylık, sonraki ödeme 20.06.2026'],
])('a %s that a colleague has changed is shown before anything is sent', async (_, periyot, oneri, hali) => {
  const { sunucu, islemler, durum } = await odemeFormu()
  sunucu.cevapla(yol('GetById'), zarf({ cariHesapId: 'c1', odemePeriyodu: periyot }))
  sunucu.cevapla(yol('SonrakiOdemeOnerisi'), zarf({ damga: 'yeni', ...oneri }))
  await islemler.kaydet('gunluk', tarih)
  expect(durum()?.hata).toContain(`Bu arada değişti: ${hali}.`)
  expect(sunucu.gelenler(yol('OdemePeriyoduDegistir'))).toEqual([])
  // The same input goes through now, because the user has been shown the current state and it has
  // not changed again.
  await islemler.kaydet('gunluk', tarih)
  expect(durum()?.tamam).toBe(true)
})

test('a period that a colleague has chosen, too, is not sent again', async () => {
  const { sunucu, islemler, durum } = await odemeFormu()
  // The colleague's period is the wanted one, so there is nothing to warn about and nothing left
  // to send.
  sunucu.cevapla(yol('GetById'), gunluk)
  await islemler.kaydet('gunluk', undefined)
  expect(sunucu.gelenler(yol('OdemePeriyoduDegistir'))).toEqual([])
  expect(durum()?.tamam).toBe(true)
})

test('a cancellation carries the version of its preview and the choice of the moment; the lists of stays tell an open outcome', async () => {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla(yol('Iptal'), 'yok')
  // k2 is cancelled from the start and must not be mistaken for k1, which first shows up without
  // the mark and carries it only in the last list.
  const [bitenler, surenler, iptalEdilen] = [
    zarf({ pageData: [{ id: 'k2', iptalMi: true }] }),
    zarf({ pageData: [{ id: 'k1' }] }),
    zarf({ pageData: [{ id: 'k1', iptalMi: true }] }),
  ]
  const listeler = [bitenler, surenler, bitenler, surenler, iptalEdilen]
  sunucu.cevapla('/api/Musteri/GetGecmisKonaklamalar', ...listeler)
  const konaklama = { konaklamaId: 'k1', cariHesapId: 'c1' } as AktifKonaklama
  sunucu.cevapla(yol('IptalOnizleme'), zarf({ damga: 'd1' }))
  const gorulen = deger(await container.read(konaklamaRepositoryProvider).iptalOnizleme('k1'))
  // The callback gets the preview that is being sent, so its answer belongs to the figures with
  // stamp d1.
  const iptal = konaklamaIptali(container, konaklama, ({ damga }) => damga === 'd1')
  const hal = await iptalEt(container, iptal, 'Yanlış oda', { gorulen })
  expect(hal?.hata).toBe('API’ye bağlanılamadı.')
  expect(sunucu.gelenler(yol('Iptal'))[0]?.govde).toEqual({
    id: 'k1',
    neden: 'Yanlış oda',
    damga: 'd1',
    tahsilatlariylaBirlikte: true,
  })
  // The cancel call never gets a proper answer in this test; it is the mark on k1 in the list that
  // settles it as done.
  expect(await iptalEt(container, iptal, 'Yanlış oda', hal!)).toBeUndefined()
})
