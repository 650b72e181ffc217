/*
 * Drives the sign-in notifier against a scripted server and checks the sequence of states it
 * publishes. `kur` builds a new environment, listens to the provider and records each change as a
 * short text, so a test can compare the whole path and not only its end.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { JwtYuku } from '#common/core/auth/jwt_yuku.ts'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { bekle } from '#common/core/test/bekle.ts'
import { denemeOrtami, denemeUrunu, jeton } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { type GirisDurumu, girisProvider } from './giris_notifier.ts'

const login = '/api/master/Auth/Login'
const onay = '/api/master/Auth/LoginForTenant'
const cikis = '/api/master/Auth/Cikis'

const uygulamaId = denemeUrunu.appId
const deniz = { tenantId: 't1', uygulamaId, tenantAd: 'Deniz' }
const dag = { tenantId: 't2', uygulamaId, tenantAd: 'Dağ' }
const ilkAdim = (...secenekler: object[]) => zarf({ token: 'merkez', yenilemeToken: 'y0', secenekler })
const onaylandi = () => zarf({ token: jeton(), yenilemeToken: 'y1', roller: [] })

function kur() {
  const ortam = denemeOrtami()
  const { container, sunucu } = ortam
  sunucu.cevapla(cikis, zarf())
  const durumlar: string[] = []
  // The subscription stands for the screen: calling `ekranGitti` removes it, and the provider,
  // being `autoDispose`, can then go away.
  const ekranGitti = container.listen(girisProvider, (durum) => durumlar.push(kisaca(durum)))
  return { ...ortam, durumlar, ekranGitti, notifier: container.read(girisProvider.notifier) }
}

/** `…` for a running step, `açılıyor` while the session opens, the number of choices, the message. */
function kisaca({ isleniyor, oturumAciliyor, hata, secenekler }: GirisDurumu): string {
  // A count of 0 becomes an empty text, which the filter drops: the initial state gives '', a
  // running step with two choices and an opening session gives '… açılıyor 2'.
  return [isleniyor && '…', oturumAciliyor && 'açılıyor', secenekler.length || '', hata]
    .filter(Boolean)
    .join(' ')
}

afterEach(() => vi.restoreAllMocks())

test('the only company opens the session; a second press sends nothing', async () => {
  const { container, sunucu, durumlar, notifier } = kur()
  sunucu.cevapla(login, ilkAdim(deniz))
  sunucu.cevapla(onay, onaylandi())
  // The first call sets `isleniyor` before it waits for anything, so the second one already finds
  // it set and returns.
  await Promise.all([notifier.girisYap('ayse', 'gizli'), notifier.girisYap('ayse', 'gizli')])
  expect(durumlar).toEqual(['…', '… açılıyor', 'açılıyor'])
  expect(sunucu.gelenler(login)).toHaveLength(1)
  expect(container.read(oturumProvider).tur).toBe('acik')
})

test('a refused company brings the user back to the form with the message', async () => {
  const { sunucu, durumlar, notifier } = kur()
  sunucu.cevapla(login, ilkAdim(deniz, dag))
  sunucu.cevapla(onay, ret(400, 1, ['Şirket kapalı.']))
  await notifier.girisYap('ayse', 'gizli')
  await notifier.tenantSec(dag)
  await notifier.girisYap('ayse', 'gizli')
  notifier.vazgec()
  // In order: first sign-in and its two choices, the choice of `dag` and its refusal, which also
  // empties the choices, a second sign-in, and `vazgec` back to the initial state.
  expect(durumlar).toEqual(['…', '2', '… açılıyor 2', 'Şirket kapalı.', '…', '2', ''])
})

test.each<[string, string, (ortam: ReturnType<typeof kur>) => void]>([
  [
    'a device store that is full',
    'Oturum bu cihazda saklanamadı. Tekrar deneyin.',
    ({ depo }) => {
      depo.dolu = true
    },
  ],
  [
    'a mistake of our own',
    'Giriş yapılamadı.',
    () => {
      // An exception, not a failure result, so the general message from the catch in `#adim` is
      // expected.
      vi.spyOn(JwtYuku, 'coz').mockImplementation(() => {
        throw new TypeError('bozuk')
      })
    },
  ],
])('%s leaves a usable form', async (_, mesaj, boz) => {
  const ortam = kur()
  const { container, sunucu, notifier, durumlar } = ortam
  sunucu.cevapla(login, ilkAdim(deniz))
  sunucu.cevapla(onay, onaylandi())
  boz(ortam)
  await notifier.girisYap('ayse', 'gizli')
  expect(durumlar.at(-1)).toBe(mesaj)
  expect(container.read(oturumProvider).tur).not.toBe('acik')
})

test('a session that arrives when the screen is gone is signed out, not opened', async () => {
  const { container, sunucu, notifier, ekranGitti } = kur()
  const bekleyen = Promise.withResolvers<ReturnType<typeof zarf>>()
  sunucu.cevapla(login, ilkAdim(deniz))
  sunucu.cevapla(onay, () => bekleyen.promise)
  const giris = notifier.girisYap('ayse', 'gizli')
  // Lets the company request get under way, so that the screen goes while its answer is still
  // pending.
  await bekle()
  ekranGitti()
  await bekle()
  bekleyen.resolve(onaylandi())
  await giris
  await bekle()
  expect(container.read(oturumProvider).tur).not.toBe('acik')
  // The sign-out has to carry the refresh token of the session that nobody took over.
  expect(sunucu.gelenler(cikis).map(({ govde }) => govde)).toEqual([{ yenilemeToken: 'y1' }])
})
