/*
 * Checks how the repository turns sparse replies into models, against a fake server that is given
 * one answer for a path. Each test signs in through `ortam`, sets the reply, calls the repository
 * and compares the result.
 */
import { expect, test } from 'vitest'
import { deger } from '#common/core/errors/sonuc.ts'
import { Para } from '#common/core/para/para.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { dolulukRepositoryProvider } from '../application/doluluk_provider.ts'

/**
 * The repository is read from the container, so its provider is exercised as well.
 */
async function ortam() {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  return { sunucu, depo: container.read(dolulukRepositoryProvider) }
}

test('a blank search is none, and a floor that names itself poorly still has a name and an id', async () => {
  const { sunucu, depo } = await ortam()
  // The first room has no `odaId` and is dropped. The second lacks a number and gets an empty one.
  sunucu.cevapla('/api/Doluluk/GetKatPano', zarf({ odalar: [{ odaNo: '7' }, { odaId: 'o1', odaTipi: 2 }] }))
  const kat = deger(await depo.kat('k1', ' ', false))
  expect(sunucu.istekler[0]?.govde).toEqual({ katId: 'k1', sadeceBoslar: false })
  expect(kat).toMatchObject({ katId: 'k1', katAdi: 'Kat', toplamKapasite: 0 })
  expect(kat.odalar).toMatchObject([{ odaId: 'o1', odaNo: '', odaTipi: 'Çift Kişilik', aktif: true }])
})

test('a bed without a price costs what the room says; a free one stays free', async () => {
  const { sunucu, depo } = await ortam()
  // Three cases: no price takes the room's 9000, a price of 0 is kept, and 12.5 becomes 1250
  // hundredths.
  const hucreler = [{}, { yatakNo: 'B', aylikFiyat: 0 }, { aylikFiyat: 12.5, dolu: true, aktif: false }]
  sunucu.cevapla('/api/Doluluk/GetOdaPano', zarf({ aylikFiyat: 9000, hucreler }))
  const oda = deger(await depo.oda('o1'))
  expect(oda.odaId).toBe('o1')
  expect(oda.yataklar).toMatchObject([
    { yatakNo: 'Yatak', aktif: true, dolu: false, aylikFiyat: new Para(900000) },
    { yatakNo: 'B', aylikFiyat: Para.sifir },
    { aktif: false, dolu: true, aylikFiyat: new Para(1250) },
  ])
})

test('a reply that carries nothing is a failure', async () => {
  const { sunucu, depo } = await ortam()
  sunucu.cevapla('/api/Doluluk/GetKatlarPano', zarf())
  // The failure comes back as a value with the fallback message; nothing is thrown.
  expect(await depo.katlar('')).toMatchObject({ hata: { yedek: 'Doluluk bilgisi alınamadı.' } })
})
