import { expect, test } from 'vitest'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const anaSayfa = () => u.page.waitForURL('**/ana-sayfa')
const girisEkrani = () => u.page.getByLabel('Kullanıcı Adı').waitFor()
const uyari = (metin: string) => u.page.getByRole('alert').getByText(metin, { exact: true }).waitFor()
const gelenler = (yol: string) => u.sunucu.denetim.istekler(yol)

const bitti = 'Oturumunuz sona erdi. Lütfen tekrar giriş yapın.'

test('signs in with the only company and stays signed in after a reload', async () => {
  await u.girisYap()
  await anaSayfa()
  await u.page.reload()
  await anaSayfa()
  await u.page.getByText('Defne Konukevi').first().waitFor()
  expect(gelenler('/Auth/Login').length).toBe(2)
})

test('lets the user choose between companies inside the card', async () => {
  await u.girisYap('mudur')
  await u.page.getByText('Çalışılacak şirketi seçin').waitFor()
  await u.page.getByRole('button', { name: /Defne Konukevi Sahil/ }).click()
  await anaSayfa()
  await u.page.getByText('Defne Konukevi Sahil').first().waitFor()
})

// Where no password is given, the choice is left to the sign-in helper. The pattern is the reason
// the user must be told.
test.each([
  ['wrong password', 'resepsiyon', 'yanlis', /Kullanıcı adı veya şifre hatalı\./],
  ['no company', 'firmasiz', undefined, /Bu kullanıcı için Veyrano tenant erişimi yok\./],
  ['password change', 'sifre', undefined, /Şifrenizi değiştirmeniz gerekiyor\./],
  ['contract', 'sozlesme', undefined, /Sözleşme onayı gerekiyor\./],
])('refuses with the reason: %s', async (_, kullanici, sifre, mesaj) => {
  await u.girisYap(kullanici, sifre)
  const kutu = u.page.getByRole('alert')
  await kutu.waitFor()
  expect(await kutu.textContent()).toMatch(mesaj)
  // A refusal leaves the user name in its field, so it need not be typed again.
  expect(await u.page.getByLabel('Kullanıcı Adı').inputValue()).toBe(kullanici)
})

test.each<[string, { kullanici?: string; mesaj: string; boz: () => unknown }]>([
  [
    'a device store that cannot be opened',
    {
      mesaj: 'Oturum bu cihazda saklanamadı. Tekrar deneyin.',
      // An init script runs before the page's own scripts and again after the reload, so the store
      // stays shut for the whole test.
      boz: () =>
        u.page.addInitScript(() => {
          indexedDB.open = () => {
            throw new DOMException('', 'SecurityError')
          }
        }),
    },
  ],
  [
    'a full device store',
    {
      mesaj: 'Oturum bu cihazda saklanamadı. Tekrar deneyin.',
      async boz() {
        // Leaves the app's origin a quota of one byte through the browser's debugging protocol.
        // The store can then be opened, but has no room.
        const cdp = await u.page.context().newCDPSession(u.page)
        await cdp.send('Storage.overrideQuotaForOrigin', { origin: u.sunucu.adres, quotaSize: 1 })
      },
    },
  ],
  [
    'a malformed token',
    {
      mesaj: 'Oturum açılamadı. Tekrar giriş yapın.',
      // Answered within the browser, without asking the server. The token has the three parts of a
      // JWT, but none that can be decoded.
      boz: () =>
        u.page.route('**/LoginForTenant', (istek) =>
          istek.fulfill({ json: { statusCode: 200, data: { token: 'a.b.c', yenilemeToken: 'd' } } }),
        ),
    },
  ],
  [
    'a clock an hour ahead of a short-lived token',
    {
      kullanici: 'kisa',
      mesaj: 'Cihazın tarihi ya da saati yanlış görünüyor. Düzeltip tekrar giriş yapın.',
      // 3,600,000 milliseconds are one hour, so to this device the short-lived token looks expired
      // on arrival.
      boz: () => u.page.clock.install({ time: Date.now() + 3_600_000 }),
    },
  ],
  [
    'a reply that is not JSON',
    {
      mesaj: 'Giriş yapılamadı.',
      boz: () => u.sunucu.denetim.ariza({ tur: 'html', yol: '/LoginForTenant' }),
    },
  ],
])('%s ends in its message, with nobody signed in', async (_, { kullanici, mesaj, boz }) => {
  // The disturbance has to be there before the sign-in starts. Awaiting it suits both the plain
  // and the asynchronous ones.
  await boz()
  await u.girisYap(kullanici)
  await uyari(mesaj)
  // One sign-out must reach the server as well, so that no session is left there which the device
  // knows nothing of.
  await expect.poll(() => gelenler('/Cikis').length).toBe(1)
  await u.page.reload()
  await girisEkrani()
})

test('a damaged session record leads to signing in anew', async () => {
  await u.girisYap()
  await anaSayfa()
  // Overwrites the stored session with a record of the same shape whose bytes are not a session.
  // It waits for the transaction to complete, not just for the put, so the record is surely
  // written before the reload.
  await u.page.evaluate(
    () =>
      new Promise((tamam) => {
        const acilan = indexedDB.open('cihaz')
        acilan.onsuccess = () => {
          const islem = acilan.result.transaction('kayitlar', 'readwrite')
          islem
            .objectStore('kayitlar')
            .put({ iv: new Uint8Array(12), veri: new ArrayBuffer(40) }, 'vy_oturum')
          islem.oncomplete = tamam
        }
      }),
  )
  await u.page.reload()
  await girisEkrani()
  await u.girisYap()
  await anaSayfa()
})

/** All that somebody could read who gets hold of the page, its storage or its console. */
async function okunabilenler(): Promise<string> {
  // Runs inside the page, so its helper has to be defined in here; functions of the test are out
  // of reach there.
  const sayfa = await u.page.evaluate(async () => {
    const sonuc = <T>(istek: IDBRequest<T>) =>
      new Promise<T>((tamam) => {
        istek.onsuccess = () => tamam(istek.result)
      })
    const kayitlar: unknown[] = []
    for (const { name = '' } of await indexedDB.databases()) {
      const db = await sonuc(indexedDB.open(name))
      for (const ad of db.objectStoreNames) {
        const depo = db.transaction(ad).objectStore(ad)
        // The keys are collected beside the values, because the name of the session record is a
        // key and the tests look for it.
        kayitlar.push(...(await Promise.all([sonuc(depo.getAllKeys()), sonuc(depo.getAll())])))
      }
      db.close()
    }
    const hepsi = [kayitlar, { ...localStorage }, { ...sessionStorage }, history.state, location.href]
    // JSON would turn an ArrayBuffer into an empty object. Decoded as text, a token stored in the
    // clear would show up.
    const metin = JSON.stringify(hepsi, (_, deger) =>
      deger instanceof ArrayBuffer ? new TextDecoder().decode(deger) : deger,
    )
    return metin + document.documentElement.outerHTML
  })
  // Asked of the browser context, which also lists cookies that scripts in the page cannot read.
  const cerezler = await u.page.context().cookies()
  return [sayfa, JSON.stringify(cerezler), ...u.konsol].join('\n')
}

test('requests refused at once share one renewal; token and password can be read nowhere', async () => {
  const yollar = ['/Dashboard/Get', '/Rapor/GetBorcluListesi', '/Kasa/GetDefter']
  // Each path is refused once, and this is arranged before signing in because the start page sends
  // these requests by itself.
  for (const yol of yollar) u.sunucu.denetim.ariza({ tur: 'durum', durum: 401, yol, kez: 1 })
  // Holding the renewal back lets all three refusals arrive while it is still under way, which is
  // the case to be tested.
  const birak = await u.beklet('/Yenile')
  await u.girisYap()
  const durumlar = () => yollar.map((yol) => gelenler(yol).map(({ durum }) => durum))
  await expect.poll(durumlar).toEqual(yollar.map(() => [401]))
  birak()
  // Each request was refused once and then repeated once with success, while the server saw a
  // single renewal.
  await expect.poll(durumlar).toEqual(yollar.map(() => [401, 200]))
  expect(gelenler('/Yenile').length).toBe(1)
  await u.page.reload()
  await anaSayfa()

  const metin = await okunabilenler()
  // Proves that the search really reached the store; without it, the check below would also pass
  // on an empty text.
  expect(metin).toContain('vy_oturum')
  expect(metin).not.toMatch(/eyJhbGci|veyrano/)
})

test('a refused renewal ends the session and says so', async () => {
  await u.girisYap()
  await anaSayfa()
  // The reload makes the app turn to the server again, which no longer knows the session.
  u.oturumuBitir()
  await u.page.reload()
  await uyari(bitti)
  expect(await okunabilenler()).not.toContain('vy_oturum')
})

test('warns before a session ends that cannot be renewed', async () => {
  // The clock must be installed before the sign-in, so that the app's timers run on it.
  await u.page.clock.install()
  await u.girisYap('yenilemesiz')
  await anaSayfa()
  const serit = u.page.getByText('Oturum 5 dk içinde sona erecek — kaydedilmemiş işlem varsa tamamlayın')
  expect(await serit.count()).toBe(0)
  // After one minute the warning announces five more, and after those five the session is over,
  // six minutes from the start.
  await u.page.clock.fastForward('01:00')
  await serit.waitFor()
  await u.page.clock.fastForward('05:00')
  await uyari(bitti)
})

test('nobody is signed in when the app is closed during a slow sign-out', async () => {
  await u.girisYap()
  await anaSayfa()
  u.sunucu.denetim.ariza({ tur: 'yavas', sure: 10_000, yol: '/Cikis' })
  await u.page.getByRole('button', { name: 'Profil' }).locator('visible=true').click()
  await u.page.getByRole('button', { name: 'Çıkış Yap' }).locator('visible=true').click()
  await u.page.getByRole('alertdialog').getByRole('button', { name: 'Çıkış Yap' }).click()
  // The request has gone out, but its answer takes ten seconds, so the page is closed in between.
  await expect.poll(() => gelenler('/Cikis').length).toBe(1)
  const kapanan = u.page
  // The new page belongs to the same context and finds the same storage, as an app opened again
  // would.
  u.page = await kapanan.context().newPage()
  await kapanan.close()
  await u.page.goto('/')
  await girisEkrani()
})

test('whoever has two tabs open stays signed in in both', async () => {
  await u.girisYap()
  await anaSayfa()
  const ikinci = await u.page.context().newPage()
  await ikinci.goto('/')
  await ikinci.getByText('Defne Konukevi').first().waitFor()

  const hatirlaticilar = async (sayfa: typeof u.page) => {
    // Makes the server refuse the tokens in use, so the next request has to renew first.
    u.sunucu.jetonlar.reddet('urun')
    await sayfa.locator('#hatirlatici-seridi').click()
    await sayfa.getByText(/Hatırlatıcılar · \d/).waitFor()
  }
  await hatirlaticilar(u.page)
  await u.page.goBack()
  await hatirlaticilar(u.page)
  await ikinci.locator('#hatirlatici-seridi').click()
  await ikinci.getByText(/Hatırlatıcılar · \d/).waitFor()
  // Three readings but two renewals: the second tab had its token refused as well, and went on
  // with what the first tab had renewed.
  expect(gelenler('/Yenile').map(({ durum }) => durum)).toEqual([200, 200])
})

test('two tabs keep their two companies; whoever signs out in one has left both', async () => {
  await u.girisYap('mudur')
  await u.page.getByRole('button', { name: 'Defne Konukevi 2021' }).click()
  await anaSayfa()
  const ikinci = await u.page.context().newPage()
  await ikinci.goto('/firma')
  await ikinci.getByRole('button', { name: /Sahil/ }).click()
  await ikinci.getByRole('button', { name: 'Geç', exact: true }).click()
  await ikinci.waitForURL('**/ana-sayfa')

  // The tabs take turns for two rounds, each with refused tokens, so a renewal in one could drag
  // the other into its company. The exact match is needed because one name is the beginning of the
  // other.
  for (let tur = 0; tur < 2; tur += 1) {
    for (const [sayfa, firma] of [
      [u.page, 'Defne Konukevi'],
      [ikinci, 'Defne Konukevi Sahil'],
    ] as const) {
      u.sunucu.jetonlar.reddet('urun')
      await sayfa.locator('#hatirlatici-seridi').click()
      await sayfa.getByText(/Hatırlatıcılar · \d/).waitFor()
      await sayfa.goBack()
      await sayfa.getByText(firma, { exact: true }).first().waitFor()
    }
  }

  // A half-filled form in the second tab shows that a sign-out in the first reaches it and
  // promises to bring the form back.
  await ikinci.goto('/tahsilat')
  await ikinci.getByLabel('Açıklama').fill('Yarım kaldı')
  await u.page.getByRole('button', { name: 'Profil' }).locator('visible=true').click()
  await u.page.getByRole('button', { name: 'Çıkış Yap' }).locator('visible=true').click()
  await u.page.getByRole('alertdialog').getByRole('button', { name: 'Çıkış Yap' }).click()
  await ikinci
    .getByRole('alert')
    .getByText(/açık formunuz kaldığı yerden açılacak/)
    .waitFor()
})
