/*
 * Tests the life of a session: renewal, forced end, sign-out and the start from a stored record.
 * Fake timers make pauses and the order of events controllable, and replies or writes that are
 * held back place a sign-out or sign-in exactly in the middle of another operation. What is
 * checked is mostly threefold: the state, the stored record and the renewal tokens that were
 * signed out at the server. The tests with `kur` sign in themselves; those with `kayitla` start
 * from a record put straight into the store.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { sonucAl } from '../errors/sonuc.ts'
import { urunDioProvider } from '../http/urun_dio.ts'
import { formTaslagiProvider } from '../taslak/form_taslagi_deposu.ts'
import { denemeOrtami, denemeOturumu, denemeUrunu, jeton } from '../test/deneme_ortami.ts'
import { bekleyen, ret, zarf } from '../test/deneme_sunucusu.ts'
import type { Oturum } from './oturum.ts'
import { OturumAcik, OturumYok } from './oturum_durumu.ts'
import { oturumProvider } from './oturum_notifier.ts'

const yenile = '/api/master/Auth/Yenile'
const cikis = '/api/master/Auth/Cikis'
const bitti = 'Oturumunuz sona erdi. Lütfen tekrar giriş yapın.'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * Does not sign in, so that a test can choose the session and the moment. The functions returned
 * read afresh at each call; `cikanlar` gives the renewal tokens in the order in which their
 * sign-outs arrived.
 */
function kur() {
  const ortam = denemeOrtami()
  const { container, sunucu, depo } = ortam
  sunucu.cevapla(cikis, zarf())
  return {
    ...ortam,
    notifier: container.read(oturumProvider.notifier),
    durum: () => container.read(oturumProvider),
    acikToken: () => container.read(oturumProvider.notifier).urunToken,
    kayit: () => depo.kayitlar.get(denemeUrunu.depoAnahtari),
    cikanlar: () =>
      sunucu.gelenler(cikis).map(({ govde }) => (govde as { yenilemeToken: string }).yenilemeToken),
  }
}

const yeniJetonlar = (alanlar?: Parameters<typeof jeton>[0]) =>
  zarf({ urunToken: jeton(alanlar), yenilemeToken: 'y2' })

test('requests refused at the same time share one renewal and are each sent once more', async () => {
  const { container, sunucu, oturumAc, acikToken } = kur()
  const { urunToken: eski } = await oturumAc()
  // Refuses only the old token and otherwise sends back the token it was called with, so the
  // replies show which token each repeated request carried.
  sunucu.cevapla('/api/X', ({ token }) => (token === eski ? ret(401) : zarf(token)))
  sunucu.cevapla(yenile, yeniJetonlar())
  const dio = container.read(urunDioProvider)
  const yanitlar = await Promise.all([1, 2, 3].map(() => dio.get('/api/X')))
  expect(yanitlar.map(({ data }) => data.data)).toEqual(Array(3).fill(acikToken()))
  expect(sunucu.gelenler(yenile)).toHaveLength(1)
  // A renewal keeps the client object, unlike a change of company.
  expect(container.read(urunDioProvider)).toBe(dio)
})

test('a request refused twice ends the session and gets its own 401', async () => {
  const { container, sunucu, oturumAc, durum } = kur()
  await oturumAc()
  sunucu.cevapla('/api/X', ret(401))
  sunucu.cevapla(yenile, yeniJetonlar())
  const istek = container.read(urunDioProvider).get('/api/X')
  await expect(istek).rejects.toMatchObject({ yanit: { status: 401 } })
  // One request with the old token and one with the renewed token. The second refusal ends the
  // session instead of starting another renewal.
  expect(sunucu.gelenler('/api/X')).toHaveLength(2)
  expect(durum()).toEqual(new OturumYok(bitti))
})

test('a session that ends cancels what is on the wire and refuses what comes later', async () => {
  const { container, sunucu, oturumAc, notifier } = kur()
  await oturumAc()
  // Never answered, so the request can only finish by being cancelled.
  sunucu.cevapla('/api/X', () => new Promise(() => {}))
  const dio = container.read(urunDioProvider)
  const istek = dio.get('/api/X')
  // Attached before the session ends, so that the rejection already has a handler when it comes.
  const iptal = expect(istek).rejects.toThrow('Oturum değişti.')
  // Lets the request reach the server first; otherwise the test would not cover one that is under
  // way.
  await vi.advanceTimersByTimeAsync(0)
  await notifier.kapat()
  await iptal
  await expect(dio.get('/api/X')).rejects.toThrow('Oturum değişti.')
  // Still one: the client of the ended session turned the later request away without sending it.
  expect(sunucu.gelenler('/api/X')).toHaveLength(1)
})

test('a renewal without an answer is tried once more, then left for later', async () => {
  const { sunucu, oturumAc, notifier, acikToken } = kur()
  const { urunToken } = await oturumAc()
  sunucu.cevapla(yenile, 'yok')
  const sonuc = notifier.yenile()
  // Stops one millisecond short of the pause: one request at 999 ms, the second at 1000 ms.
  await vi.advanceTimersByTimeAsync(999)
  expect(sunucu.gelenler(yenile)).toHaveLength(1)
  await vi.advanceTimersByTimeAsync(1)
  expect(await sonuc).toBe('gecici')
  expect(sunucu.gelenler(yenile)).toHaveLength(2)
  // A passing failure leaves even the token as it was.
  expect(acikToken()).toBe(urunToken)
})

test('a request refused while the central server cannot be reached says so, and the session lives', async () => {
  const { container, sunucu, oturumAc, acikToken } = kur()
  const { urunToken } = await oturumAc()
  sunucu.cevapla('/api/X', ret(401))
  sunucu.cevapla(yenile, ret(503))
  const sonuc = await sonucAl(() => container.read(urunDioProvider).post('/api/X'), '')
  // The caller gets a connection failure marked as not sent, rather than the 401 that the product
  // server gave.
  expect(sonuc).toMatchObject({ hata: { yedek: 'API’ye bağlanılamadı.', gonderilmedi: true } })
  expect(acikToken()).toBe(urunToken)
})

const sozlesme = 'Sözleşme onayı gerekiyor. Web panelinden giriş yapıp sözleşmeyi onaylayın.'
const saat = 'Cihazın tarihi ya da saati yanlış görünüyor. Düzeltip tekrar giriş yapın.'
const sifre = 'Şifrenizi değiştirmeniz gerekiyor. Web panelinden giriş yapıp şifrenizi değiştirin.'

// The last column lists the renewal tokens signed out at the end. It is `y2` where the reply
// brought one, and `y1` where the reply could not be read. Where a refusal or a reply without a
// renewal token leaves nothing to hand back, it is empty.
test.each<[string, () => Parameters<ReturnType<typeof kur>['sunucu']['cevapla']>[1], string, string[]]>([
  ['refused', () => ret(401), bitti, []],
  ['refused with a token', () => ret(403, 5, undefined, { yenilemeToken: 'y2' }), bitti, ['y2']],
  ['refused for the contract, without an explanation', () => ret(403, 11001), sozlesme, []],
  ['unreadable', () => ({ status: 200, govde: '<html>' }), bitti, ['y1']],
  ['for another user', () => yeniJetonlar({ sub: 'u2' }), bitti, ['y2']],
  ['for another company', () => yeniJetonlar({ tenantId: 't2' }), bitti, ['y2']],
  ['for another product', () => yeniJetonlar({ appId: 'baska' }), bitti, ['y2']],
  ['about to expire', () => yeniJetonlar({ saniye: 30 }), saat, ['y2']],
  ['without a renewal token', () => zarf({ urunToken: jeton() }), bitti, []],
  ['asking for a new password', () => zarf({ yenilemeToken: 'y2', sifreDegistirmeli: true }), sifre, ['y2']],
])('a renewal that is %s ends the session', async (_, cevap, mesaj, cikan) => {
  const { sunucu, oturumAc, notifier, durum, kayit, cikanlar } = kur()
  await oturumAc()
  sunucu.cevapla(yenile, cevap())
  expect(await notifier.yenile()).toBe('bitti')
  expect(durum()).toEqual(new OturumYok(mesaj))
  expect(cikanlar()).toEqual(cikan)
  expect(kayit()).toBeUndefined()
})

// A failed write is treated differently in the two cases: a renewal goes on without its record,
// while a sign-in is rejected with the store's error.
test('with a full store a renewed session lives in memory and a new one is not opened', async () => {
  const { sunucu, depo, oturumAc, notifier, acikToken, durum, cikanlar } = kur()
  await oturumAc()
  sunucu.cevapla(yenile, yeniJetonlar())
  // Set after the first sign-in, which needs a working store.
  depo.dolu = true
  expect(await notifier.yenile()).toBe('yenilendi')
  // Kept now, because the sign-out below takes the session away.
  const token = acikToken()
  await notifier.kapat()
  await expect(oturumAc(denemeOturumu({ yenilemeToken: 'y3' }))).rejects.toThrow('full')
  expect(durum()).toEqual(new OturumYok())
  expect(token).toBeDefined()
  // `y2` comes from the sign-out, which shows that the renewed session was in use. `y3` belongs to
  // the sign-in that failed, and is signed out although its session never opened.
  expect(cikanlar()).toEqual(['y2', 'y3'])
})

test('signing out waits for no server, however often it is asked for', async () => {
  const { oturumAc, notifier, durum, kayit, cikanlar, sunucu } = kur()
  await oturumAc()
  // The server never answers, so the await below finishes only if `kapat` does not wait for it.
  sunucu.cevapla(cikis, () => new Promise(() => {}))
  await Promise.all([notifier.kapat(), notifier.kapat()])
  expect(kayit()).toBeUndefined()
  expect(durum()).toEqual(new OturumYok())
  await vi.advanceTimersByTimeAsync(0)
  // Two calls, but one sign-out request.
  expect(cikanlar()).toEqual(['y1'])
})

test('what another user has opened in the next browser tab stays stored', async () => {
  const { sunucu, depo, oturumAc, notifier, kayit } = kur()
  await oturumAc()
  sunucu.cevapla(yenile, yeniJetonlar())
  // The spread copies the fields into a plain object. Serializing the session itself would call
  // its `toJSON` and store only the name text, without tokens.
  const baskasi = JSON.stringify({ ...denemeOturumu({ sub: 'u2' }) })
  // Written past the store's own methods, as another tab would do it. The entry then differs from
  // the one this window last knew, so neither the renewal nor the sign-out may replace or remove
  // it.
  depo.kayitlar.set(denemeUrunu.depoAnahtari, baskasi)
  expect(await notifier.yenile()).toBe('yenilendi')
  expect(kayit()).toBe(baskasi)
  await notifier.kapat()
  expect(kayit()).toBe(baskasi)
})

test('an old sign-out leaves a session alone that was opened since', async () => {
  const { sunucu, oturumAc, notifier, acikToken, kayit } = kur()
  await oturumAc()
  // `birak` releases the reply, here only after the next user has signed in.
  const { cevap, birak } = bekleyen(zarf())
  sunucu.cevapla(cikis, cevap)
  const kapanis = notifier.kapat()
  const yeni = await oturumAc(denemeOturumu({ sub: 'u2' }))
  birak()
  await kapanis
  expect(acikToken()).toBe(yeni.urunToken)
  // The removal that belongs to the first session must not take the record of the second.
  expect(kayit()).toContain(yeni.urunToken)
})

test('signing out during a renewal leaves neither record nor token behind', async () => {
  const { sunucu, oturumAc, notifier, durum, kayit, cikanlar } = kur()
  await oturumAc()
  const { cevap, birak } = bekleyen(yeniJetonlar())
  sunucu.cevapla(yenile, cevap)
  const yenileme = notifier.yenile()
  // Lets the renewal request go out, so that the sign-out meets it half-way.
  await vi.advanceTimersByTimeAsync(0)
  const kapanis = notifier.kapat()
  await kapanis
  expect(durum()).toEqual(new OturumYok())
  birak()
  // The late reply finds its session closed. Its tokens are not taken over, and `y2` is signed out
  // in addition to the `y1` of the sign-out itself.
  expect(await yenileme).toBe('bitti')
  expect(kayit()).toBeUndefined()
  // Sorted, because the order of the two sign-outs does not matter here.
  expect(cikanlar().sort()).toEqual(['y1', 'y2'])
})

test.each([
  ['', undefined],
  [', and takes nobody along who signs in at once', 'u2'],
])('a renewed session whose record is still being written goes with the sign-out%s', async (_, sonraki) => {
  const { sunucu, depo, oturumAc, notifier, kayit, cikanlar } = kur()
  await oturumAc()
  sunucu.cevapla(yenile, yeniJetonlar())
  const { cevap, birak } = bekleyen(undefined)
  // Replaced after the first sign-in. Each later write waits for `cevap`, that of the renewal as
  // well as that of the next user's sign-in.
  const yaz = vi.spyOn(depo, 'yaz').mockImplementation(async (anahtar, deger) => {
    await cevap()
    depo.kayitlar.set(anahtar, deger)
  })
  const yenileme = notifier.yenile()
  await vi.advanceTimersByTimeAsync(0)
  expect(yaz).toHaveBeenCalledOnce()
  const kapanis = notifier.kapat()
  // Started without awaiting: its write may be waiting for the release that comes only on the next
  // line.
  const giris = sonraki && oturumAc(denemeOturumu({ sub: sonraki }))
  birak()
  expect(await yenileme).toBe('bitti')
  await Promise.all([kapanis, giris])
  await vi.advanceTimersByTimeAsync(0)
  // With no next user there must be no record, so both sides are undefined. Otherwise the record
  // has to be that of `u2`, not the renewed one of the first user.
  expect(kayit() && JSON.parse(kayit()!).sub).toBe(sonraki)
  expect(cikanlar().sort()).toEqual(['y1', 'y2'])
})

test('a renewal of an earlier session is not shared with the next', async () => {
  const { sunucu, oturumAc, notifier, acikToken } = kur()
  await oturumAc()
  const { cevap, birak } = bekleyen(yeniJetonlar())
  // The first renewal gets the held reply, the second one tokens for `u2`.
  sunucu.cevapla(yenile, cevap, () => yeniJetonlar({ sub: 'u2' }))
  const eski = notifier.yenile()
  await vi.advanceTimersByTimeAsync(0)
  const { urunToken } = await oturumAc(denemeOturumu({ sub: 'u2' }))
  // Asked for while the first renewal is still open. Joining it would bring the tokens of the
  // earlier user, so a request of its own is needed.
  const yeni = notifier.yenile()
  birak()
  expect([await eski, await yeni]).toEqual(['bitti', 'yenilendi'])
  // The second session has really been renewed: its token is no longer the one from the sign-in.
  expect(acikToken()).not.toBe(urunToken)
})

test('tokens of others end nothing and get nothing', async () => {
  const { sunucu, oturumAc, notifier, acikToken } = kur()
  const { urunToken } = await oturumAc()
  await notifier.oturumDustu(jeton())
  await notifier.sureDoldu(jeton())
  // A token of another company gets nothing to repeat a request with. An older token of the same
  // user and company gets the open one, without a renewal.
  expect(await notifier.tekrarTokeni(jeton({ tenantId: 't2' }))).toBeUndefined()
  expect(await notifier.tekrarTokeni(jeton())).toBe(urunToken)
  expect(acikToken()).toBe(urunToken)
  expect(sunucu.istekler).toEqual([])
})

test('a forced end keeps the open form for the same user and company', async () => {
  const { container, oturumAc, notifier, durum } = kur()
  const taslaklar = container.read(formTaslagiProvider)
  const form = { girdi: 'yarım', kayit: { anahtar: 'k' } }
  // The form source has to be known before the session ends, since its `yakalayici` supplies the
  // content that is kept.
  taslaklar.kaynakEkle({ anahtar: 'satis', rota: '/satis/yeni', yakalayici: () => form })
  const { urunToken } = await oturumAc()
  await notifier.oturumDustu(urunToken)
  expect(durum()).toEqual(
    new OturumYok('Oturumunuz sona erdi. Tekrar giriş yapın; açık formunuz kaldığı yerden açılacak.'),
  )
  // The same user and company again, so both the route and the form content are still there.
  await oturumAc()
  expect(taslaklar.yonlendirilecekRota()).toBe('/satis/yeni')
  expect(taslaklar.bak('satis')).toEqual(form)

  await notifier.oturumDustu((durum() as OturumAcik).oturum.urunToken)
  // The same user but another company: the draft is dropped and not carried over.
  await oturumAc(denemeOturumu({ tenantId: 't2' }))
  expect(taslaklar.bak('satis')).toBeUndefined()
})

async function kayitla(kayit: Oturum | object | string) {
  const { container, depo, sunucu } = denemeOrtami()
  sunucu.cevapla(yenile, () => yeniJetonlar())
  // An entry that does not belong to the session, to show that a removal leaves the rest of the
  // store alone.
  depo.kayitlar.set('norva_cihaz_tercihi.tema_modu', 'koyu')
  const metin = typeof kayit === 'string' ? kayit : JSON.stringify({ ...kayit })
  depo.kayitlar.set(denemeUrunu.depoAnahtari, metin)
  // The first read starts the loading of the record; the step after it lets that finish before the
  // state is read again.
  container.read(oturumProvider)
  await vi.advanceTimersByTimeAsync(0)
  return { durum: container.read(oturumProvider), depo, istekler: sunucu.istekler }
}

// The number is the count of requests at the start: a valid record needs none, an expired one is
// renewed with one.
test.each<[string, () => Parameters<typeof kayitla>[0], number]>([
  ['a valid record', () => denemeOturumu(), 0],
  ['an expired one that can be renewed', () => denemeOturumu({ saniye: -60 }), 1],
])('the app starts signed in with %s', async (_, kayit, yenileme) => {
  const { durum, istekler } = await kayitla(kayit())
  expect(durum).toBeInstanceOf(OturumAcik)
  expect(istekler).toHaveLength(yenileme)
})

// The first two records fail while being decoded, by broken JSON and by a required field that is
// missing. The others decode well and are turned down because of what the token says.
test.each<[string, () => Parameters<typeof kayitla>[0]]>([
  ['cut off', () => '{"urunToken":"a'],
  ['without a company', () => ({ ...denemeOturumu(), tenantAd: undefined })],
  ['with a token that is none', () => ({ ...denemeOturumu(), urunToken: 'a.b.c' })],
  ['of another user than its token', () => ({ ...denemeOturumu(), sub: 'u2' })],
  ['expired and not renewable', () => denemeOturumu({ saniye: -60, yenilemeToken: '' })],
])('a record that is %s is removed, and nothing else with it', async (_, kayit) => {
  const { durum, depo } = await kayitla(kayit())
  expect(durum).toEqual(new OturumYok())
  expect([...depo.kayitlar.keys()]).toEqual(['norva_cihaz_tercihi.tema_modu'])
})

test('a session reads back as it was written', async () => {
  const { oturumAc, kayit } = kur()
  const oturum = await oturumAc()
  // Read in a second environment with its own store, so nothing but the text of the record passes
  // from one to the other.
  const { durum } = await kayitla(kayit() ?? '')
  expect(durum).toEqual(new OturumAcik(oturum))
})
