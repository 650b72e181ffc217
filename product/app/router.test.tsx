/*
 * Tests the router's three duties: redirects by session state, returning to the requested address
 * after start, and replacing the router when the session changes. The last two run against a real
 * container, and poll because the stored session and the code of the pages arrive asynchronously.
 */
import { expect, test } from 'vitest'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { denemeOrtami, denemeOturumu } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { routerProvider, yonlendir } from './router.ts'

// `undefined` means that the location stays. The move of the stock cards is applied before the
// session is looked at, hence `/kart/stok` even without a session, and `/finans/stoklarim` shows
// that only whole path segments match.
test.each([
  ['/', 'yukleniyor', '/'],
  ['/kart', 'yukleniyor', '/'],
  ['/firma', 'yok', '/giris'],
  ['/', 'acik', '/ana-sayfa'],
  ['/giris', 'acik', '/ana-sayfa'],
  ['/firma', 'acik', undefined],
  ['/finans/stoklar/x?y=1', 'acik', '/kart/stok/x?y=1'],
  ['/finans/stoklar', 'yok', '/kart/stok'],
  ['/finans/stoklarim', 'acik', undefined],
] as const)('%s leads, in the session state "%s", to %s', (konum, oturum, yer) => {
  expect(yonlendir(konum, oturum)).toBe(yer)
})

test('the page that was asked for is there once the stored session is read', async () => {
  const { depo, oturumAc } = denemeOrtami()
  await oturumAc()
  const burasi = location.href
  // The address has to be set before the router is first built, since the notifier reads it when
  // it is created.
  history.replaceState(null, '', '/hatirlaticilar')
  const { container } = denemeOrtami({ cihaz: { depo } })
  container.subscribe(routerProvider, () => {})
  const konum = () => container.read(routerProvider).location
  expect(konum()).toBe('/')
  // The wanted address is already remembered by now, so the test's own one can be restored before
  // the session is read.
  history.replaceState(null, '', burasi)
  await expect.poll(konum).toBe('/hatirlaticilar')
})

test('every session has a router of its own, which begins at the home page', async () => {
  const { container, sunucu, oturumAc } = denemeOrtami()
  sunucu.cevapla('/api/master/Auth/Cikis', zarf())
  // Gets one entry for each new router, holding its location at that moment.
  const konumlar: string[] = []
  const yaz = () => konumlar.push(container.read(routerProvider).location)
  container.listen(routerProvider, yaz)
  const bekle = async (konum: string) => {
    await expect.poll(() => container.read(routerProvider).location).toBe(konum)
    return container.read(routerProvider)
  }

  await bekle('/giris')
  await oturumAc()
  const ilk = await bekle('/ana-sayfa')
  ilk.go('/kart/stok/5')
  // Deliberately not awaited: the page stays open until the change of session clears the router,
  // which settles the promise with `undefined`.
  const form = ilk.push('/tahsilat')

  await oturumAc(denemeOturumu({ tenantId: 't2' }))
  const ikinci = await bekle('/ana-sayfa')
  expect(ikinci).not.toBe(ilk)
  expect(await form).toBeUndefined()

  await container.read(oturumProvider.notifier).kapat()
  await bekle('/giris')
  // The first session waits for the code of its pages.
  expect(konumlar).toEqual(['/', '/ana-sayfa', '/ana-sayfa', '/giris'])
})
