import { beforeEach, expect, test } from 'vitest'
import { httpYaniti, kopruKur, kopruOlayi } from '#common/platform/cihaz/android/test/sahte_kopru.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()

/** The native side of the phone. What it keeps outlives the page. */
const saklanan = new Map<string, string>()
/**
 * A log in order of calls. It is not emptied between tests, so a test that compares it has to
 * clear it first.
 */
const yapilanlar: string[] = []

// biome-ignore lint/suspicious/noExplicitAny: a method knows its own options
const eklentiler: Record<string, Record<string, (secenekler: any) => unknown>> = {
  SecureStorage: {
    internalGetItem: ({ prefixedKey }) => ({ data: saklanan.get(prefixedKey) ?? null }),
    internalSetItem: ({ prefixedKey, data }) => void saklanan.set(prefixedKey, data),
    // `delete` answers whether the key was there, so removing an unknown key reports `success:
    // false`.
    internalRemoveItem: ({ prefixedKey }) => ({ success: saklanan.delete(prefixedKey) }),
  },
  SystemBars: { setStyle: ({ style }) => void yapilanlar.push(style) },
  Pencere: {
    boya: ({ koyu }) => void yapilanlar.push(koyu),
    hal: () => ({ yaziOlcegi: 1.3, klavyeAcik: false }),
  },
  App: { minimizeApp: () => void yapilanlar.push('arka plana') },
  CapacitorHttp: {
    async request({ url, method, headers, data, responseType }) {
      // The host is dropped and the path decides the server: "/api/master/x?y=1" goes to
      // "/_standin/merkez/api/master/x?y=1", anything else to "urun".
      const { pathname, search } = new URL(url)
      const sunucu = pathname.startsWith('/api/master/') ? 'merkez' : 'urun'
      const adres = `${u.sunucu.adres}/_standin/${sunucu}${pathname}${search}`
      // This runs in Node and not in the page, so neither CORS nor the page's content policy has a
      // say in it.
      const yanit = await fetch(adres, { method, headers, body: data })
      const tur = yanit.headers.get('Content-Type') ?? ''
      return httpYaniti({ status: yanit.status, tur, govde: await yanit.bytes() }, responseType)
    },
  },
}

beforeEach(async () => {
  saklanan.clear()
  // Only the names go into the page, since functions cannot be serialised; the bridge calls back
  // by plugin and method name.
  const yontemler = Object.entries(eklentiler).map(([ad, eklenti]) => [ad, Object.keys(eklenti)])
  await u.page.exposeFunction('yerel', (eklenti: string, ad: string, secenekler: object) =>
    eklentiler[eklenti]![ad]!(secenekler),
  )
  // `kopruKur` is sent as source text, so it may use nothing from its own module's scope. The
  // script runs again on each load, which keeps the bridge there after a reload.
  await u.page.addInitScript(
    `(${kopruKur})(${JSON.stringify(Object.fromEntries(yontemler))}, (...cagri) => yerel(...cagri))`,
  )
})

test('the package signs in, stays signed in and leaves by the back key, within its security policy', async () => {
  await u.girisYap()
  await u.page.getByText('Defne Konukevi').first().waitFor()
  expect([...saklanan.keys()]).toContain('capacitor-storage_vy_oturum')
  await u.page.reload()
  await u.page.getByText('Defne Konukevi').first().waitFor()

  // Starting the app logs styles and colours too; emptied here, the log must hold nothing but the
  // answer to the back key.
  yapilanlar.length = 0
  await u.page.evaluate(kopruOlayi, 'App.backButton')
  await expect.poll(() => yapilanlar).toEqual(['arka plana'])
  expect(await u.page.evaluate(() => indexedDB.databases())).toEqual([])
  // A breach of the content policy would be written to the console, so an empty one covers that as
  // well.
  expect(u.konsol).toEqual([])
})

test('the device tells of the keyboard and the text size; a lower window alone hides nothing', async () => {
  await u.girisYap()
  const sekmeler = u.page.getByRole('navigation', { name: 'Sekmeler' })
  await sekmeler.getByRole('button', { name: 'Konaklama' }).click()
  const yazi = () => u.page.evaluate(() => getComputedStyle(document.documentElement).fontSize)
  // The device reports a scale of 1.3, and 16px × 1.3 = 20.8px.
  expect(await yazi()).toBe('20.8px')

  await u.page.getByRole('textbox').click()
  // The window shrinks as it would above a keyboard, yet the tabs stay until the device's own
  // event says `klavyeAcik`.
  await u.page.setViewportSize({ width: 412, height: 440 })
  expect(await sekmeler.isVisible()).toBe(true)
  await u.page.evaluate(([olay, hal]) => dispatchEvent(new CustomEvent(olay, { detail: hal })), [
    'Pencere.degisti',
    { yaziOlcegi: 1, klavyeAcik: true },
  ] as const)
  await sekmeler.waitFor({ state: 'hidden' })
  expect(await yazi()).toBe('16px')
})

test('a WebView that is too old for the app asks to be updated', async () => {
  const eski = 'Mozilla/5.0 (Linux; Android 10) AppleWebKit/537.36 Chrome/122.0.0.0 Mobile Safari/537.36'
  // Only the reported version is old; the engine that runs the page stays the same.
  await u.page.addInitScript((ad) => Object.defineProperty(navigator, 'userAgent', { value: ad }), eski)
  await u.page.goto('/')
  await u.page.getByText('Bu cihazdaki Android System WebView eski.').waitFor()
})
