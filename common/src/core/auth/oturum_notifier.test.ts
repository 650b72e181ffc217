/*
 * Tests the change of company and the list of companies against a test server with scripted
 * replies and a store whose records can be inspected. Each test signs in through `kur`, registers
 * a reply for a path, calls the notifier and then looks at the result, the state, the stored
 * record or the requests that arrived. A reply has to be registered before the call that needs it.
 * The cases cover a change that succeeds, refusals that keep the session, half-way failures that
 * end it, and a sign-out that overtakes a change.
 */
import { expect, test, vi } from 'vitest'
import type { Hata } from '../errors/hata.ts'
import { Basarisiz, deger, type Sonuc } from '../errors/sonuc.ts'
import { urunDioProvider } from '../http/urun_dio.ts'
import { denemeOrtami, denemeOturumu, denemeUrunu, jeton } from '../test/deneme_ortami.ts'
import { ret, zarf } from '../test/deneme_sunucusu.ts'
import { FirmaSecenekleri } from './firma_secenekleri.ts'
import { firmaDegistirilebilirProvider, firmaSecenekleriProvider } from './firma_secenekleri_provider.ts'
import { FirmaSecenegi } from './master_auth_yanitlari.ts'
import { OturumAcik, OturumYok } from './oturum_durumu.ts'
import { oturumNesliProvider } from './oturum_nesli.ts'
import { oturumProvider } from './oturum_notifier.ts'

const degistir = '/api/master/Auth/TenantDegistir'
const secenekler = '/api/master/Auth/TenantSecenekleri'
const yenile = '/api/master/Auth/Yenile'
const cikis = '/api/master/Auth/Cikis'
const dag = new FirmaSecenegi('T2', 'Dağ Pansiyon')
const yarimKaldi = 'Şirket değiştirilemedi. Lütfen tekrar giriş yapın.'
const oturumBitti = 'Oturumunuz sona erdi. Lütfen tekrar giriş yapın.'

/**
 * The sign-out path is answered up front, because a session that ends sends its renewal token
 * there without the test asking for it. `durum` is a function, so each call reads the state of
 * that moment.
 */
async function kur(oturum = denemeOturumu()) {
  const ortam = denemeOrtami()
  ortam.sunucu.cevapla(cikis, zarf())
  await ortam.oturumAc(oturum)
  const notifier = ortam.container.read(oturumProvider.notifier)
  return { ...ortam, oturum, notifier, durum: () => ortam.container.read(oturumProvider) }
}

/**
 * A matching reply for company `t2`. The product id comes in capitals and `dag` asks for `T2`, so
 * the change succeeds only if ids are compared without regard to case. `alanlar` is spread last
 * and replaces a default even with undefined.
 */
const gecis = (alanlar: object = {}) =>
  zarf({
    urunToken: jeton({ tenantId: 't2' }),
    yenilemeToken: 'y2',
    tenantId: 't2',
    uygulamaId: denemeUrunu.appId.toUpperCase(),
    ...alanlar,
  })

/**
 * The expectation comes before the cast, so an unexpected success fails here and not at a missing
 * `hata`.
 */
function hatasi(sonuc: Sonuc<unknown>): Hata {
  expect(sonuc).toBeInstanceOf(Basarisiz)
  return (sonuc as Basarisiz).hata
}

test('a change of company keeps the user and starts everything else afresh', async () => {
  const { container, sunucu, depo, notifier, oturum, durum } = await kur()
  sunucu.cevapla(degistir, gecis())
  // Read before the change, to show below that the new company gets another client object.
  const dio = container.read(urunDioProvider)
  const yeni = deger(await notifier.tenantDegistir(dag))
  expect(yeni).toMatchObject({ kullaniciAdi: 'ayse', tenantAd: 'Dağ Pansiyon', roller: oturum.roller })
  expect(durum()).toEqual(new OturumAcik(yeni))
  expect(depo.kayitlar.get(denemeUrunu.depoAnahtari)).toContain('Dağ Pansiyon')
  // One rise for the sign-in in `kur` and one for the change.
  expect(container.read(oturumNesliProvider)).toBe(2)
  expect(container.read(urunDioProvider)).not.toBe(dio)
  // The open token is now for `t2`, so choosing the same company again gives back the same session
  // object and the request count stays at one.
  expect(deger(await notifier.tenantDegistir(dag))).toBe(yeni)
  expect(sunucu.istekler).toHaveLength(1)
})

// 400 and 403 get their texts from `firmaHatasi`, where the contract code splits 403 in two. A 500
// is not in that table and keeps the fallback text of the request.
test.each<[string, Parameters<Awaited<ReturnType<typeof kur>>['sunucu']['cevapla']>[1], string]>([
  ['400', ret(400, 1, ['x']), 'Şirket değiştirilemedi. Listeyi yenileyip tekrar deneyin.'],
  ['403', ret(403), 'Bu şirkete geçiş yetkiniz yok.'],
  [
    '403 for the contract',
    ret(403, 11002),
    'Bu şirkette sözleşme onayı gerekiyor. Web panelinden giriş yapıp sözleşmeyi onaylayın.',
  ],
  ['500', ret(500), 'Şirket değiştirilemedi.'],
  ['no connection', 'yok', 'API’ye bağlanılamadı.'],
])('a change refused with %s leaves the session as it was', async (_, cevap, mesaj) => {
  const { sunucu, notifier, oturum, durum } = await kur()
  sunucu.cevapla(degistir, cevap)
  expect(hatasi(await notifier.tenantDegistir(dag)).yedek).toBe(mesaj)
  expect(durum()).toEqual(new OturumAcik(oturum))
})

// The last column is the renewal token that must be signed out. After a 401 or an unreadable reply
// no new one is known, so it is `y1`; a readable reply that does not fit has already brought `y2`.
test.each<
  [string, () => Parameters<Awaited<ReturnType<typeof kur>>['sunucu']['cevapla']>[1], string, string]
>([
  ['refused with 401', () => ret(401), oturumBitti, 'y1'],
  ['unreadable', () => ({ status: 200, govde: '' }), yarimKaldi, 'y1'],
  ['without the company', () => gecis({ tenantId: undefined }), yarimKaldi, 'y2'],
  ['for another company', () => gecis({ urunToken: jeton({ tenantId: 't3' }) }), yarimKaldi, 'y2'],
])('a change that is %s ends the session', async (_, cevap, mesaj, cikan) => {
  const { sunucu, notifier, durum } = await kur()
  sunucu.cevapla(degistir, cevap())
  expect(hatasi(await notifier.tenantDegistir(dag)).yedek).toBe(mesaj)
  expect(durum()).toEqual(new OturumYok(mesaj))
  expect(sunucu.gelenler(cikis).map(({ govde }) => govde)).toEqual([{ yenilemeToken: cikan }])
})

test('a change that meets a used renewal token renews once and tries again', async () => {
  const { sunucu, notifier } = await kur()
  sunucu.cevapla(yenile, () => zarf({ urunToken: jeton(), yenilemeToken: 'yeni' }))
  // Replies are used up in order: the first request meets the 409, the repeated one succeeds.
  sunucu.cevapla(degistir, ret(409), gecis())
  expect(deger(await notifier.tenantDegistir(dag)).tenantAd).toBe('Dağ Pansiyon')
  // The second request carries the renewed token, because the open session is read again on each
  // pass of the loop.
  expect(sunucu.gelenler(degistir).map(({ govde }) => govde)).toEqual([
    { tenantId: 'T2', yenilemeToken: 'y1' },
    { tenantId: 'T2', yenilemeToken: 'yeni' },
  ])
})

test('a second 409 is the answer', async () => {
  const { sunucu, notifier } = await kur()
  sunucu.cevapla(yenile, () => zarf({ urunToken: jeton(), yenilemeToken: 'yeni' }))
  sunucu.cevapla(degistir, ret(409))
  const hata = hatasi(await notifier.tenantDegistir(dag))
  expect(hata.yedek).toBe('Şirket değiştirilemedi. Birkaç saniye sonra tekrar deneyin.')
  // Change, renewal, change: the second 409 does not start another renewal.
  expect(sunucu.istekler).toHaveLength(3)
})

test('a store that fails during a change ends the session', async () => {
  const { sunucu, depo, notifier, durum } = await kur()
  sunucu.cevapla(degistir, gecis())
  // Set only after the sign-in, whose own write has to succeed.
  depo.dolu = true
  expect(hatasi(await notifier.tenantDegistir(dag)).yedek).toBe(yarimKaldi)
  expect(durum()).toEqual(new OturumYok(yarimKaldi))
})

test('a changed session whose record is still being written goes with the sign-out', async () => {
  const { sunucu, depo, notifier } = await kur()
  sunucu.cevapla(degistir, gecis())
  const yazma = Promise.withResolvers<void>()
  // Replaced after the sign-in, so the write held back here is that of the changed session.
  const yaz = vi.spyOn(depo, 'yaz').mockImplementation(async (anahtar, deger) => {
    await yazma.promise
    depo.kayitlar.set(anahtar, deger)
  })
  const degisim = notifier.tenantDegistir(dag)
  // The sign-out must fall between the server's reply and the end of the write, so the test waits
  // until the write has begun.
  await vi.waitFor(() => expect(yaz).toHaveBeenCalledOnce())
  const kapanis = notifier.kapat()
  yazma.resolve()
  // The write itself succeeds, but the session it was meant to follow is gone, so the change
  // reports an ended session and its record must not remain.
  expect(hatasi(await degisim).yedek).toBe(oturumBitti)
  await kapanis
  expect(depo.kayitlar.get(denemeUrunu.depoAnahtari)).toBeUndefined()
})

test('the company list leaves out what has no id and knows the present company', async () => {
  const { container, sunucu } = await kur()
  // The second entry has no id and the third is no object, so both are dropped. The first has no
  // name and shows its id instead.
  const liste = [
    { tenantId: 't1' },
    { tenantAd: 'Adsız' },
    'x',
    { tenantId: 't2', tenantAd: 'Dağ', yil: '2026' },
  ]
  sunucu.cevapla(secenekler, zarf({ secenekler: liste }))
  container.subscribe(firmaDegistirilebilirProvider, () => {})
  // False until the list has arrived, then true, because `t2` is a company other than the present
  // `t1`.
  expect(container.read(firmaDegistirilebilirProvider)).toBe(false)
  expect(await container.read(firmaSecenekleriProvider.future)).toEqual(
    new FirmaSecenekleri([new FirmaSecenegi('t1', 't1'), new FirmaSecenegi('t2', 'Dağ', '2026')], 't1'),
  )
  expect(container.read(firmaDegistirilebilirProvider)).toBe(true)
})

// Neither call sends a request: the list is empty but successful, while the change tells the user
// to sign in again.
test('without a renewal token there is no other company', async () => {
  const { notifier, sunucu } = await kur(denemeOturumu({ yenilemeToken: undefined }))
  expect(deger(await notifier.tenantSecenekleri())).toEqual(new FirmaSecenekleri())
  const hata = hatasi(await notifier.tenantDegistir(dag))
  expect(hata.yedek).toBe('Şirket değiştirmek için çıkış yapıp yeniden giriş yapın.')
  expect(sunucu.istekler).toEqual([])
})
