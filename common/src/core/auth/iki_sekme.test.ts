import { afterEach, expect, test, vi } from 'vitest'
import { DenemeDeposu, denemeOrtami, denemeOturumu, denemeUrunu, jeton } from '../test/deneme_ortami.ts'
import { ret, zarf } from '../test/deneme_sunucusu.ts'
import type { Oturum } from './oturum.ts'
import { OturumYok } from './oturum_durumu.ts'
import { oturumProvider } from './oturum_notifier.ts'

const yenile = '/api/master/Auth/Yenile'
const secenekler = '/api/master/Auth/TenantSecenekleri'
const cikis = '/api/master/Auth/Cikis'

afterEach(() => vi.useRealTimers())

/** A browser whose tabs share the store and, unless told otherwise, take turns. */
function tarayici({ sirayla = true } = {}) {
  const depo = new DenemeDeposu()
  let son: Promise<unknown> = Promise.resolve()
  const tekBasina = <T>(_: string, islem: () => Promise<T>): Promise<T> => {
    const sonuc = son.then(islem)
    son = sonuc.catch(() => {})
    return sonuc
  }
  return {
    depo,
    /** Opens a tab, with the stored session if there is one. */
    async sekme(oturum?: Oturum) {
      const { container, sunucu, oturumAc } = denemeOrtami({ cihaz: { depo, ...(sirayla && { tekBasina }) } })
      sunucu.cevapla(cikis, zarf())
      sunucu.cevapla(yenile, () => zarf({ urunToken: jeton(), yenilemeToken: 'y2' }))
      sunucu.cevapla(secenekler, zarf({ secenekler: [] }))
      if (oturum) await oturumAc(oturum)
      else await expect.poll(() => container.read(oturumProvider).tur).toBe('acik')
      return {
        sunucu,
        notifier: container.read(oturumProvider.notifier),
        durum: () => container.read(oturumProvider),
        gonderilen: (yol: string) =>
          sunucu.gelenler(yol).map(({ govde }) => (govde as { yenilemeToken: string }).yenilemeToken),
      }
    },
  }
}

test('two tabs that renew at the same moment ask once and go on with the same tokens', async () => {
  const { sekme } = tarayici()
  const bir = await sekme(denemeOturumu())
  const iki = await sekme()
  expect(await Promise.all([bir.notifier.yenile(), iki.notifier.yenile()])).toEqual([
    'yenilendi',
    'yenilendi',
  ])
  expect([bir.gonderilen(yenile), iki.gonderilen(yenile)]).toEqual([['y1'], []])
  expect(iki.notifier.urunToken).toBe(bir.notifier.urunToken)
  await iki.notifier.tenantSecenekleri()
  expect(iki.gonderilen(secenekler)).toEqual(['y2'])
})

test('tokens of the next tab that have expired since are renewed', async () => {
  const { sekme } = tarayici()
  const bir = await sekme(denemeOturumu())
  const iki = await sekme()
  await bir.notifier.yenile()
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 2 * 3_600_000 })
  expect(await iki.notifier.yenile()).toBe('yenilendi')
  expect(iki.gonderilen(yenile)).toEqual(['y2'])
})

type Sekme = Awaited<ReturnType<ReturnType<typeof tarayici>['sekme']>>

test.each<[string, (iki: Sekme, bir: Sekme) => Promise<unknown>]>([
  [
    'renewal',
    ({ sunucu, notifier }, bir) => {
      sunucu.cevapla(yenile, () => bir.notifier.yenile().then(() => ret(401)))
      return notifier.yenile()
    },
  ],
  [
    'request',
    async ({ notifier }, bir) => {
      await bir.notifier.yenile()
      await notifier.oturumDustu(notifier.urunToken!)
    },
  ],
])('a refused %s ends no session that the next tab has newer tokens of', async (_, olay) => {
  const { sekme } = tarayici({ sirayla: false })
  const bir = await sekme(denemeOturumu())
  const iki = await sekme()
  await olay(iki, bir)
  expect(iki.notifier.urunToken).toBe(bir.notifier.urunToken)
})

test.each([
  ['user', { sub: 'u2' }],
  ['company', { tenantId: 't2' }],
])('a session of another %s is neither taken over nor removed', async (_, alanlar) => {
  const { sekme, depo } = tarayici()
  await sekme(denemeOturumu())
  const iki = await sekme()
  await sekme(denemeOturumu({ ...alanlar, yenilemeToken: 'z1' }))
  const kayit = depo.kayitlar.get(denemeUrunu.depoAnahtari)
  iki.sunucu.cevapla(yenile, ret(401))
  expect(await iki.notifier.yenile()).toBe('bitti')
  expect(iki.durum()).toBeInstanceOf(OturumYok)
  expect(depo.kayitlar.get(denemeUrunu.depoAnahtari)).toBe(kayit)
  expect(iki.gonderilen(cikis)).toEqual([])
})

test('signing out signs out what the next tab has got meanwhile', async () => {
  const { sekme, depo } = tarayici()
  const bir = await sekme(denemeOturumu())
  const iki = await sekme()
  await bir.notifier.yenile()
  await iki.notifier.kapat()
  expect(depo.kayitlar.size).toBe(0)
  await expect.poll(() => iki.gonderilen(cikis)).toEqual(['y1', 'y2'])
})
