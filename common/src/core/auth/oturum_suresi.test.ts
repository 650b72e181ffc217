/*
 * Checks when a session is renewed, when the user is warned and when the session ends, by moving
 * fake time forward. `kur` signs in with a token of a given lifetime and subscribes to the
 * warning; the tests then advance the clock in minutes and count the renewal requests.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { denemeOrtami, denemeOturumu, jeton } from '../test/deneme_ortami.ts'
import { zarf } from '../test/deneme_sunucusu.ts'
import { OturumYok } from './oturum_durumu.ts'
import { oturumProvider } from './oturum_notifier.ts'
import { oturumSuresiUyarisiProvider } from './oturum_suresi.ts'

const yenile = '/api/master/Auth/Yenile'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

async function kur(alanlar: Parameters<typeof denemeOturumu>[0]) {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc(denemeOturumu(alanlar))
  container.subscribe(oturumSuresiUyarisiProvider, () => {})
  return {
    sunucu,
    uyari: () => container.read(oturumSuresiUyarisiProvider),
    durum: () => container.read(oturumProvider),
    yenilemeler: () => sunucu.gelenler(yenile).length,
  }
}

/**
 * The asynchronous variant lets promises settle between timers, which a renewal needs in order to
 * finish.
 */
const dakika = (sayi: number) => vi.advanceTimersByTimeAsync(sayi * 60_000)

test('a session that can be renewed is renewed five minutes before its end', async () => {
  const { sunucu, uyari, yenilemeler } = await kur({ saniye: 20 * 60 })
  sunucu.cevapla(yenile, () => zarf({ urunToken: jeton(), yenilemeToken: 'y2' }))
  expect(uyari()).toBe(false)
  // 20 minutes of life less the 5 of the warning time puts the renewal at minute 15, between 14.9
  // and 15.1.
  await dakika(14.9)
  expect(yenilemeler()).toBe(0)
  await dakika(0.2)
  expect(yenilemeler()).toBe(1)
  await dakika(54)
  expect([yenilemeler(), uyari()]).toEqual([1, false])
})

test('while the server cannot be reached it warns and tries again every minute', async () => {
  const { sunucu, uyari, yenilemeler } = await kur({ saniye: 3 * 60 })
  sunucu.cevapla(yenile, 'yok')
  uyari()
  await dakika(0.1)
  // With 3 minutes left the renewal is due at once. Each round sends two requests a second apart,
  // so there are 2 after six seconds and 4 once the next minute has passed.
  expect([yenilemeler(), uyari()]).toEqual([2, true])
  await dakika(1)
  expect([yenilemeler(), uyari()]).toEqual([4, true])
})

test('tokens that live shorter than the warning time are renewed once a minute at most', async () => {
  const { sunucu, uyari, yenilemeler } = await kur({ saniye: 50 })
  sunucu.cevapla(yenile, () => zarf({ urunToken: jeton({ saniye: 50 }), yenilemeToken: 'y2' }))
  uyari()
  await dakika(10.5)
  // The first renewal comes at once, the following ones a minute after the last: minutes 0 to 10
  // make 11. The expiry is put off likewise, or the session would end after 50 seconds.
  expect(yenilemeler()).toBe(11)
})

test('a session that cannot be renewed warns five minutes before it ends', async () => {
  const { uyari, durum } = await kur({ saniye: 10 * 60, yenilemeToken: undefined })
  expect(uyari()).toBe(false)
  await dakika(5)
  expect(uyari()).toBe(true)
  await dakika(5)
  expect(durum()).toEqual(new OturumYok('Oturumunuz sona erdi. Lütfen tekrar giriş yapın.'))
  expect(uyari()).toBe(false)
})

test('a session of many weeks does not end at once', async () => {
  const { uyari, durum } = await kur({ saniye: 60 * 86_400, yenilemeToken: undefined })
  expect(uyari()).toBe(false)
  // 60 days are 5,184,000,000 ms, more than one timer can hold (2,147,483,647), so the wait is
  // made of several timers in a row.
  await dakika(59 * 24 * 60)
  expect(durum()).not.toBeInstanceOf(OturumYok)
  await dakika(24 * 60)
  expect(durum()).toBeInstanceOf(OturumYok)
})
