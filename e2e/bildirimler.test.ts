import { expect, test } from 'vitest'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme } = u
const zil = (okunmamis: number) =>
  dugme(okunmamis > 0 ? `Bildirimler, ${okunmamis} okunmamış` : 'Bildirimler').waitFor()

/** The notifications that the signed-in receptionist has on the server. */
function sunucudakiler() {
  const { bildirimler } = u.dunya()
  // The owner is taken from the first notification, so the list must begin with one of the
  // receptionist's. The default keeps the destructuring from failing on an empty list.
  const [{ sahip } = { sahip: '' }] = bildirimler
  return bildirimler.filter((bildirim) => bildirim.sahip === sahip)
}

const okunmamisSayisi = () => sunucudakiler().filter((bildirim) => !bildirim.readAt).length

async function gir(): Promise<number> {
  await u.girisYap()
  await u.page.waitForURL('**/ana-sayfa')
  await dugme(/^Bildirimler, \d+ okunmamış$/).waitFor()
  return okunmamisSayisi()
}

test('a notification leads to its reminder; the bell and the list count the same', async () => {
  const okunmamis = await gir()
  await dugme(/^Bildirimler,/).click()
  await dugme(`Tümü · ${okunmamis} yeni`).waitFor()
  await dugme(/^Okunmamış\. Kazan bakımı/).click()
  expect(await u.page.getByLabel('Başlık').inputValue()).toMatch(/^Kazan bakımı/)
  await dugme('Kapat').click()

  // The caption begins with "Okunmamış." only while unread, so the old button vanishes once the
  // reminder has been opened.
  await dugme(/^Okunmamış\. Kazan bakımı/).waitFor({ state: 'detached' })
  await dugme(`Tümü · ${okunmamis - 1} yeni`).waitFor()
  await dugme('Geri').click()
  await zil(okunmamis - 1)

  await dugme(/^Bildirimler,/).click()
  await dugme('Okunmamış').click()
  await dugme('Tümünü okundu say').click()
  // The list is narrowed to unread ones, so marking them all as read empties it.
  await u.page.getByText('Bildirim yok.').waitFor()
  await dugme('Geri').click()
  await zil(0)
})

test('one that was deleted meanwhile can be deleted like any other', async () => {
  const okunmamis = await gir()
  await dugme(/^Bildirimler,/).click()
  const dunya = u.dunya()
  const satir = dugme(/^Okunmamış\. Akşam sayımını yap/)
  await satir.waitFor()
  // Removed on the server only after the row is on show, so the app goes on to delete something
  // that no longer exists.
  dunya.bildirimler = dunya.bildirimler.filter(({ title }) => title !== 'Akşam sayımını yap')
  await satir.click({ button: 'right' })
  await dugme('Sil').click()
  await satir.waitFor({ state: 'detached' })
  await dugme(`Tümü · ${okunmamis - 1} yeni`).waitFor()
})

test('the count comes every minute, and at once when the app returns to the front', async () => {
  await u.page.clock.install()
  const okunmamis = await gir()
  const ornek = sunucudakiler()[0]!
  // The copy keeps the owner of `ornek`, and without `readAt` it counts as unread.
  const gelsin = (id: string) => u.dunya().bildirimler.unshift({ ...ornek, id, title: id, readAt: undefined })
  const gorunurluk = (durum: 'hidden' | 'visible') =>
    u.page.evaluate((deger) => {
      // `configurable` allows the property to be defined a second time. The event has to be sent
      // by hand, as changing the value tells nobody.
      Object.defineProperty(document, 'hidden', { value: deger === 'hidden', configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, durum)

  gelsin('Yeni 1')
  await u.page.clock.fastForward(61_000)
  await zil(okunmamis + 1)

  await gorunurluk('hidden')
  gelsin('Yeni 2')
  const once = u.sunucu.denetim.istekler('/UnreadCount').length
  // Three minutes pass while hidden, enough for several rounds, and the number of requests must
  // not grow.
  await u.page.clock.fastForward(180_000)
  expect(u.sunucu.denetim.istekler('/UnreadCount').length).toBe(once)
  await gorunurluk('visible')
  await zil(okunmamis + 2)

  await dugme(/^Bildirimler,/).click()
  await dugme(/Yeni 2/).waitFor()
  gelsin('Yeni 3')
  // The minute begins with the answer before, which may still be on its way.
  await expect
    .poll(async () => {
      // Each try moves the clock on by another 61 seconds, so a minute that began late is still
      // reached.
      await u.page.clock.fastForward(61_000)
      return dugme(/Yeni 3/).count()
    })
    .toBe(1)
  await dugme(`Tümü · ${okunmamis + 3} yeni`).waitFor()
})
