/*
 * Drives the sign-in service against a fake central server and checks three things: what it sends,
 * what it returns, and which renewal tokens it signs out. Each test calls `kur` for a fresh server
 * and service, sets the replies to login and confirmation, and then signs in. The sign-out request
 * never gets a reply, so a service that waited for it would hang the test.
 */
import { expect, test, vi } from 'vitest'
import { Basarisiz, deger, type Sonuc } from '../errors/sonuc.ts'
import { denemeOrtami, denemeUrunu, jeton } from '../test/deneme_ortami.ts'
import { ret, zarf } from '../test/deneme_sunucusu.ts'
import { girisServisiProvider, OturumAcildi, TenantSecimiGerekli } from './giris_servisi.ts'

const login = '/api/master/Auth/Login'
const onay = '/api/master/Auth/LoginForTenant'
const cikis = '/api/master/Auth/Cikis'

function kur() {
  const { container, sunucu } = denemeOrtami()
  // Nobody may wait for this one.
  sunucu.cevapla(cikis, () => new Promise(() => {}))
  return {
    sunucu,
    servis: container.read(girisServisiProvider),
    // Renewal tokens that reached the sign-out path, in order of arrival.
    cikanlar: () =>
      sunucu.gelenler(cikis).map(({ govde }) => (govde as { yenilemeToken: string }).yenilemeToken),
  }
}

const uygulamaId = denemeUrunu.appId.toUpperCase()
const deniz = { tenantId: 'T1', uygulamaId, tenantAd: 'Deniz' }
/**
 * Without a `tenantAd`, so the service has to show the id 'T2' in its place.
 */
const dag = { tenantId: 'T2', uygulamaId }
const baskaUrun = { tenantId: 'T9', uygulamaId: 'baska', tenantAd: 'Başka' }

const ilkAdim = (secenekler: object[], alanlar: object = {}) =>
  zarf({ token: 'merkez', yenilemeToken: 'y0', adSoyad: 'Ayşe Deniz', secenekler, ...alanlar })

/**
 * A success gives undefined, so comparing with an expected message fails instead of passing
 * unnoticed.
 */
const mesaj = (sonuc: Sonuc<unknown>) => (sonuc instanceof Basarisiz ? sonuc.hata.yedek : undefined)

test('the only company of this product is confirmed without asking', async () => {
  const { sunucu, servis, cikanlar } = kur()
  const urunToken = jeton()
  // T9 and T8 belong to another product. Only T1 is left, and with one choice left `girisYap` goes
  // on to the confirmation by itself.
  sunucu.cevapla(login, ilkAdim([baskaUrun, deniz, { ...baskaUrun, tenantId: 'T8' }]))
  sunucu.cevapla(onay, zarf({ token: urunToken, yenilemeToken: 'y1', roller: ['Admin', 3] }))
  const tekSecenekte = vi.fn()
  const adim = deger(await servis.girisYap(' ayse', 'gizli ', tekSecenekte)) as OturumAcildi
  expect(adim).toBeInstanceOf(OturumAcildi)
  // The confirmation names no user, so `adSoyad` comes from the first reply and `kullaniciAdi`
  // ends as an empty text. The 3 among the roles is dropped because it is not a string.
  expect(adim.oturum).toMatchObject({
    urunToken,
    kullaniciAdi: '',
    adSoyad: 'Ayşe Deniz',
    tenantAd: 'Deniz',
    roller: ['Admin'],
    yenilemeToken: 'y1',
    sub: 'u1',
  })
  expect(tekSecenekte).toHaveBeenCalledOnce()
  // The spaces around name and password must arrive untouched. The confirmation carries the first
  // step's token as its bearer and hands in y0.
  expect(sunucu.istekler.map(({ govde, token }) => [govde, token])).toEqual([
    [{ kullaniciAdi: ' ayse', sifre: 'gizli ', beniHatirla: true }, undefined],
    [{ tenantId: 'T1', uygulamaId, yenilemeToken: 'y0' }, 'merkez'],
  ])
  // y0 went along with the confirmation and y1 is in the session, so no token is left over.
  expect(cikanlar()).toEqual([])
})

test('with several companies the user chooses, once for each sign-in', async () => {
  const { sunucu, servis } = kur()
  sunucu.cevapla(login, ilkAdim([deniz, dag]))
  // The token says 't2' and the choice 'T2': company ids match in any letter case.
  sunucu.cevapla(onay, () => zarf({ token: jeton({ tenantId: 't2' }), yenilemeToken: 'y1' }))
  const adim = deger(await servis.girisYap('ayse', 'gizli', vi.fn())) as TenantSecimiGerekli
  expect(adim).toEqual(new TenantSecimiGerekli([deniz, { ...dag, tenantAd: 'T2' }]))
  const secilen = adim.secenekler[1]!
  expect(deger(await servis.tenantSec(secilen)).oturum.tenantAd).toBe('T2')
  // The first call has used up the pending sign-in, so the same choice is now refused before any
  // request.
  expect(mesaj(await servis.tenantSec(secilen))).toBe('Önce kullanıcı adı ve şifre ile giriş yapın.')
})

// Columns: name, login reply, expected message, renewal tokens signed out. The refused and the
// unreadable reply yield no token to sign out; the other three leave y0 behind.
test.each<[string, ReturnType<typeof zarf>, string, string[]]>([
  [
    'a wrong password',
    ret(401, 1, ['Kullanıcı adı veya şifre hatalı.']),
    'Kullanıcı adı veya şifre hatalı.',
    [],
  ],
  ['no token', ilkAdim([deniz], { token: '' }), 'Giriş yapılamadı.', ['y0']],
  ['an unreadable reply', zarf(null), 'Giriş yapılamadı.', []],
  [
    'a password to change',
    ilkAdim([deniz], { sifreDegistirmeli: true }),
    'Şifrenizi değiştirmeniz gerekiyor. Web panelinden giriş yapıp şifrenizi değiştirin.',
    ['y0'],
  ],
  [
    'no company of this product',
    ilkAdim([baskaUrun]),
    'Bu kullanıcı için Deneme tenant erişimi yok.',
    ['y0'],
  ],
])('%s stops the sign-in', async (_, cevap, beklenen, cikan) => {
  const { sunucu, servis, cikanlar } = kur()
  sunucu.cevapla(login, cevap)
  expect(mesaj(await servis.girisYap('ayse', 'gizli', vi.fn()))).toBe(beklenen)
  expect(cikanlar()).toEqual(cikan)
})

const saat = 'Cihazın tarihi ya da saati yanlış görünüyor. Düzeltip tekrar giriş yapın.'
const acilamadi = 'Oturum açılamadı. Tekrar giriş yapın.'

// The last column turns on how far the confirmation came: when the server refuses it, y0 is still
// the token to sign out; once a reply has been read, it is y1. A token with 20 seconds left fails
// the limit of more than 30, which counts as a wrong clock.
test.each<[string, () => ReturnType<typeof zarf>, string, string]>([
  [
    'refused for the contract, without an explanation',
    () => ret(403, 11001),
    'Sözleşme onayı gerekiyor. Web panelinden giriş yapıp sözleşmeyi onaylayın.',
    'y0',
  ],
  ['refused otherwise', () => ret(400, 5, ['Şirket kapalı.']), 'Şirket kapalı.', 'y0'],
  [
    'for another company',
    () => zarf({ token: jeton({ tenantId: 't2' }), yenilemeToken: 'y1' }),
    acilamadi,
    'y1',
  ],
  ['about to expire', () => zarf({ token: jeton({ saniye: 20 }), yenilemeToken: 'y1' }), saat, 'y1'],
  ['no token', () => zarf({ yenilemeToken: 'y1' }), acilamadi, 'y1'],
])('a confirmation that is %s signs out what it leaves behind', async (_, cevap, beklenen, cikan) => {
  const { sunucu, servis, cikanlar } = kur()
  sunucu.cevapla(login, ilkAdim([deniz]))
  sunucu.cevapla(onay, cevap())
  expect(mesaj(await servis.girisYap('ayse', 'gizli', vi.fn()))).toBe(beklenen)
  expect(cikanlar()).toEqual([cikan])
})
