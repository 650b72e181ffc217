/*
 * Checks the unread count behind the bell: when it is asked for, what a failed answer shows, and
 * which of two competing counts wins. `ortam` keeps the badge watched against a server that
 * answers 3, and the tests move time, session and lifecycle by hand. Advancing by 0 ms only lets
 * answers that are under way arrive.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { YasamDinleyicileri } from '#common/platform/cihaz/yasam_dinleyicileri.ts'
import { bildirimRozetSayisiProvider, okunmamisBildirimSayisiProvider } from './bildirim_provider.ts'

const yol = '/api/ReminderNotifications/UnreadCount'
const gecsin = (sure: number) => vi.advanceTimersByTimeAsync(sure)

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * The listener keeps the count built, without which no timer would run. No session is open yet;
 * tests open one themselves.
 */
function ortam() {
  const yasamDongusu = new YasamDinleyicileri()
  const { container, sunucu, oturumAc } = denemeOrtami({ cihaz: { yasamDongusu } })
  sunucu.cevapla(yol, zarf(3))
  container.listen(bildirimRozetSayisiProvider, () => {})
  const rozet = () => container.read(bildirimRozetSayisiProvider)
  return { container, sunucu, oturumAc, yasamDongusu, rozet, soru: () => sunucu.gelenler(yol).length }
}

it('asks every minute while in front, at once on return, and never without a session', async () => {
  const { container, sunucu, oturumAc, yasamDongusu, rozet, soru } = ortam()
  await gecsin(120_000)
  expect(soru()).toBe(0)
  await oturumAc()
  await gecsin(0)
  expect([soru(), rozet()]).toEqual([1, 3])
  await gecsin(60_000)
  expect(soru()).toBe(2)
  yasamDongusu.bildir(false)
  // The interval ticks on three times, but each tick finds the app in the background and asks
  // nothing.
  await gecsin(180_000)
  expect(soru()).toBe(2)
  yasamDongusu.bildir(true)
  await gecsin(0)
  expect(soru()).toBe(3)
  // Not the envelope that is expected, so the count becomes an error and the badge shows 0 instead
  // of the former 3. The interval was set before the request, so the next minute asks again.
  sunucu.cevapla(yol, 'yok')
  await gecsin(60_000)
  expect(rozet()).toBe(0)
  sunucu.cevapla(yol, zarf(4))
  await gecsin(60_000)
  expect(rozet()).toBe(4)
  container.dispose()
})

it('does not let an older answer undo a count that came meanwhile', async () => {
  const { container, sunucu, oturumAc, rozet } = ortam()
  await oturumAc()
  await gecsin(0)
  let yanitla = () => {}
  const bekle = new Promise<void>((tamam) => {
    yanitla = tamam
  })
  sunucu.cevapla(yol, async () => {
    await bekle
    return zarf(3)
  })
  await gecsin(60_000)
  // The request under way remembers `#ayarlama` from before this call. When its 3 arrives the
  // numbers differ, so the 2 that is held stays.
  container.read(okunmamisBildirimSayisiProvider.notifier).ayarla(2)
  yanitla()
  await gecsin(0)
  expect(rozet()).toBe(2)
  container.dispose()
})
