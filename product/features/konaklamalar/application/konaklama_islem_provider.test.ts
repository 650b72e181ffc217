/*
 * Checks how stay requests are translated for the server and how a save ends when the answer is
 * missing, refused or out of date. The first tests call the repository and compare request bodies;
 * the later ones go through `konaklamaKayitProvider`, whose state tells whether the form is being
 * edited, done or open in its outcome. Scripted answers are used up in order, so previews read by
 * a test itself count as well.
 */
import { expect, test } from 'vitest'
import { Basarisiz, deger } from '#common/core/errors/sonuc.ts'
import { Para } from '#common/core/para/para.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import type { CikisOnizleme } from '../model/konaklama_islem_modelleri.ts'
import type { KonaklamaIstegi } from '../model/konaklama_istegi.ts'
import { konaklamaIslemRepositoryProvider, konaklamaKayitProvider } from './konaklama_islem_provider.ts'

/**
 * Has a time of day on purpose: the bodies below expect midnight, since only the day is sent.
 */
const gun = Temporal.PlainDateTime.from('2026-05-15T14:30')
const gunBasi = '2026-05-15T00:00:00.000'
const giris = { tur: 'giris', cariHesapId: 'm1', odaId: 'o1', girisTarihi: gun, periyot: 'haftalik' } as const
const girisGovdesi = { cariHesapId: 'm1', odaId: 'o1', girisTarihi: gunBasi, odemePeriyodu: 2 }
const cikis = { tur: 'cikis', konaklamaId: 'k1', cikisTarihi: gun, iade: false } as const

async function ortam() {
  const deneme = denemeOrtami()
  await deneme.oturumAc()
  return { ...deneme, depo: deneme.container.read(konaklamaIslemRepositoryProvider) }
}

// The input often holds more than may be sent. A whole room drops the bed, and a check-out without
// a refund drops the account, the channel and the key. With a refund the key travels as
// `iadeIslemAnahtari`, because it is the refund that must not be booked twice.
test.each<[string, string, KonaklamaIstegi, object]>([
  [
    'a bed',
    'Giris',
    { ...giris, yatakId: 'y1', tumOda: false, notlar: 'Geç gelecek' },
    { ...girisGovdesi, yatakId: 'y1', kiralamaTipi: 2, notlar: 'Geç gelecek', islemAnahtari: 'a1' },
  ],
  [
    'a whole room, which has no bed',
    'Giris',
    { ...giris, yatakId: 'y1', tumOda: true },
    { ...girisGovdesi, kiralamaTipi: 1, islemAnahtari: 'a1' },
  ],
  [
    'a check-out without a refund',
    'Cikis',
    { ...cikis, iadeHesapId: 'h1', iadeKanali: 'nakit' },
    { konaklamaId: 'k1', cikisTarihi: gunBasi, iadeyiOnayla: false },
  ],
  [
    'a check-out with a refund',
    'Cikis',
    { ...cikis, iade: true, iadeHesapId: 'h1', iadeKanali: 'havaleEft' },
    {
      konaklamaId: 'k1',
      cikisTarihi: gunBasi,
      iadeyiOnayla: true,
      iadeHesapId: 'h1',
      iadeIslemAnahtari: 'a1',
      iadeIslemTip: 8,
    },
  ],
  [
    'a room change',
    'OdaDegistir',
    { tur: 'odaDegistir', konaklamaId: 'k1', yeniOdaId: 'o2', degisimTarihi: gun, damga: 'd1' },
    { konaklamaId: 'k1', yeniOdaId: 'o2', degisimTarihi: gunBasi, islemAnahtari: 'a1', damga: 'd1' },
  ],
])('sends %s', async (_, islem, istek, govde) => {
  const { sunucu, depo } = await ortam()
  sunucu.cevapla(`/api/Konaklama/${islem}`, zarf('yeni'))
  expect(await depo.kaydet(istek, 'a1')).toMatchObject({ deger: 'yeni' })
  expect(sunucu.istekler[0]?.govde).toEqual(govde)
})

// A calculation books nothing, so it needs no key against being carried out twice.
test('the price is asked for with the same request, but without a key', async () => {
  const { sunucu, depo } = await ortam()
  sunucu.cevapla('/api/Konaklama/Hesapla', zarf({ toplam: 0, ucretsizMi: true }))
  await depo.hesapla({ ...giris, yatakId: 'y1', tumOda: false }, new AbortController().signal)
  expect(sunucu.istekler[0]?.govde).toEqual({ ...girisGovdesi, yatakId: 'y1', kiralamaTipi: 2 })
})

test('a save that names no record may or may not have been carried out', async () => {
  const { sunucu, depo } = await ortam()
  sunucu.cevapla('/api/Konaklama/Giris', zarf(''))
  const sonuc = await depo.kaydet({ ...giris, tumOda: true }, 'a1')
  expect(sonuc).toBeInstanceOf(Basarisiz)
  // With no status code the failure cannot pass for a refusal by the server, which would wrongly
  // mean that nothing was saved.
  expect(sonuc).toMatchObject({ hata: { yedek: 'Kaydın sonucu okunamadı.', statusCode: undefined } })
})

// The lost check-out is settled by reading the stay. Status 2 alone is not enough, as a cancelled
// stay has it too; the history tells the two apart. If the history is refused with 403, the status
// decides, and without any status the outcome stays open.
test.each([
  ['has ended', 2, zarf({}), { asama: 'tamam', sonuc: 'k1', durumdan: true }],
  ['has ended, though only others may see more', 2, ret(403), { asama: 'tamam', sonuc: 'k1' }],
  [
    'was cancelled',
    2,
    zarf({ pageData: [{ id: 'k1', iptalMi: true }] }),
    { asama: 'duzenleniyor', cakisma: true },
  ],
  ['goes on', 1, zarf({}), { asama: 'duzenleniyor', cakisma: false }],
  ['has no status', undefined, zarf({}), { asama: 'belirsiz' }],
])('a check-out without an answer goes by the stay, which %s', async (_, durum, gecmis, beklenen) => {
  const { container, sunucu } = await ortam()
  sunucu.cevapla('/api/Konaklama/Cikis', 'yok')
  sunucu.cevapla('/api/Konaklama/GetById', zarf({ cariHesapId: 'm1', durum }))
  sunucu.cevapla('/api/Musteri/GetGecmisKonaklamalar', gecmis)
  const kayit = konaklamaKayitProvider('cikis:k1')
  container.subscribe(kayit, () => {})
  await container.read(kayit.notifier).ilkGonder(cikis)
  expect(container.read(kayit)).toMatchObject(beklenen)
})

test('a check-in stays open when its retry finds the place taken: the guest may be there already', async () => {
  const { container, sunucu } = await ortam()
  // The first answer is lost and the retry is refused. The place may be taken by the guest's own
  // first attempt, so the refusal does not prove that nothing was saved.
  sunucu.cevapla('/api/Konaklama/Giris', 'yok', ret(409, undefined, ['Yer dolu.']))
  const kayit = konaklamaKayitProvider('giris:')
  container.subscribe(kayit, () => {})
  await container.read(kayit.notifier).ilkGonder({ ...giris, tumOda: true })
  expect(container.read(kayit).asama).toBe('belirsiz')
  await container.read(kayit.notifier).tekrarDene()
  expect(container.read(kayit)).toMatchObject({
    asama: 'belirsiz',
    hata: 'Yer dolu. Kaydedilmiş olabilir; formdan çıkıp kontrol edin.',
  })
})

test('two open check-outs know nothing of each other', async () => {
  const { container, sunucu } = await ortam()
  sunucu.cevapla('/api/Konaklama/Cikis', ret(400, undefined, ['Olmaz.']))
  // The part after the colon keeps the saves apart: each has its own state and its own key, so an
  // error or a retry of one cannot touch the other.
  const [biri, oteki] = [konaklamaKayitProvider('cikis:k1'), konaklamaKayitProvider('cikis:k2')]
  for (const kayit of [biri, oteki]) container.subscribe(kayit, () => {})
  await container.read(biri.notifier).ilkGonder(cikis)
  expect(container.read(biri).hata).toBe('Olmaz.')
  expect(container.read(oteki).hata).toBeUndefined()
  expect(container.read(oteki).anahtar).not.toBe(container.read(biri).anahtar)
})

test('a check-in is sent only while it costs what the guest was told', async () => {
  const { container, sunucu, depo } = await ortam()
  let saat = 9
  // Each call moves the hour on, from 10 to 12, so no two answers are fully equal. Starting at 9
  // keeps the hour at two digits, as the date format needs.
  const kira = (toplam: number, ilkBelgeNo: string) => {
    saat += 1
    return zarf({ toplam, ilkBelgeNo, sonrakiOdemeTarihi: `2026-06-01T${saat}:00:00` })
  }
  // The first price is what the guest was told. The first send finds 2270 and stops before the
  // check-in goes out; the second finds 1770 again, with another document number and hour, and
  // goes through.
  sunucu.cevapla('/api/Konaklama/Hesapla', kira(1770, 'KIR-1'), kira(2270, 'KIR-1'), kira(1770, 'KIR-2'))
  sunucu.cevapla('/api/Konaklama/Giris', zarf('k1'))
  const kayit = konaklamaKayitProvider('giris:m1')
  container.subscribe(kayit, () => {})
  const istek = { ...giris, tumOda: true }
  const gorulen = deger(await depo.hesapla(istek))
  await container.read(kayit.notifier).ilkGonder({ ...istek, gorulen })
  expect(container.read(kayit)).toMatchObject({ asama: 'duzenleniyor', cakisma: true })
  expect(sunucu.gelenler('/api/Konaklama/Giris')).toEqual([])
  // A check-in at the next desk has taken the number, which nobody was promised; nor was the time of day.
  await container.read(kayit.notifier).ilkGonder({ ...istek, gorulen })
  expect(container.read(kayit)).toMatchObject({ asama: 'tamam' })
})

test('a check-in whose first attempt was lost is not sent again at another price', async () => {
  const { container, sunucu, depo } = await ortam()
  const kira = (toplam: number) => zarf({ toplam })
  // The first 1770 is the price shown, the second confirms it before the first attempt, and 2270
  // meets the retry.
  sunucu.cevapla('/api/Konaklama/Hesapla', kira(1770), kira(1770), kira(2270))
  sunucu.cevapla('/api/Konaklama/Giris', 'yok')
  const kayit = konaklamaKayitProvider('giris:m1')
  container.subscribe(kayit, () => {})
  const istek = { ...giris, tumOda: true }
  await container.read(kayit.notifier).ilkGonder({ ...istek, gorulen: deger(await depo.hesapla(istek)) })
  expect(container.read(kayit).asama).toBe('belirsiz')
  await container.read(kayit.notifier).tekrarDene()
  // The new price puts the form back to editing, but the first attempt may still have arrived.
  // That is why `acik` stays true and the check-in is not sent a second time.
  expect(container.read(kayit)).toMatchObject({ asama: 'duzenleniyor', cakisma: true })
  // Whoever leaves now has to look whether the guest is there.
  expect(container.read(kayit).acik).toBe(true)
  expect(sunucu.gelenler('/api/Konaklama/Giris')).toHaveLength(1)
})

test('a check-out is sent only while its figures are those that the user saw', async () => {
  const { container, sunucu, depo } = await ortam()
  const onizleme = (iade: number) => zarf({ iadeTutari: iade, odemeIadesi: iade })
  // In order: the figures the user saw, the changed ones at the first send, a lost connection at
  // the second, and matching ones at the third.
  sunucu.cevapla('/api/Konaklama/CikisOnizle', onizleme(50), onizleme(38), 'yok', onizleme(38))
  sunucu.cevapla('/api/Konaklama/Cikis', zarf('k1'))
  const kayit = konaklamaKayitProvider('cikis:k1')
  container.subscribe(kayit, () => {})
  const gonder = async (gorulen: CikisOnizleme) => {
    await container.read(kayit.notifier).ilkGonder({ ...cikis, iade: true, gorulen })
    return container.read(kayit)
  }
  const eski = deger(await depo.cikisOnizle('k1', gun))
  expect(await gonder(eski)).toMatchObject({ asama: 'duzenleniyor', cakisma: true })
  // `Para` counts in hundredths, so the 38 from the server is 38_00 here.
  const yeni = { ...eski, iadeTutari: new Para(38_00), odemeIadesi: new Para(38_00) }
  // Only the preview has failed at this point and the check-out has not been sent, so the message
  // can say for certain that nothing was done.
  expect(await gonder(yeni)).toMatchObject({
    asama: 'duzenleniyor',
    hata: 'API’ye bağlanılamadı. İşlem yapılmadı; tekrar deneyin.',
  })
  expect(sunucu.gelenler('/api/Konaklama/Cikis')).toEqual([])
  expect(await gonder(yeni)).toMatchObject({ asama: 'tamam' })
})
