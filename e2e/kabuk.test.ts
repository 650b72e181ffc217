/*
 * Drives the shell of the app through a real browser: tabs, history, company choice, rights, lost
 * connections and the scanner. The tests sign in, mostly through a helper that returns once the
 * tab bar is there, then move about by tabs, buttons and the browser's own back, and check
 * headings and pressed states. Since covered pages stay in the document, a text can occur several
 * times, so lookups that may hit a hidden page go through the filter for visible elements. Faults
 * and changed rights are set directly on the test server, and the page has to notice them by
 * itself.
 */
import type { Locator } from 'playwright-core'
import { expect, test } from 'vitest'
import { MenuEnum } from '#product/api/model/ortak.ts'
import { webTabani } from '#standin/uygulama.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yol } = u

// Covered pages stay in the document: only what the user sees counts.
const gorunen = (oge: Locator) => oge.filter({ visible: true }).first()
const baslik = (ad: string | RegExp) => gorunen(u.page.getByRole('heading', { level: 1, name: ad }))
const sekmeler = () => u.page.getByRole('navigation', { name: 'Sekmeler' })
/**
 * Exact, because Playwright otherwise accepts a part of the name in any case.
 */
const sekme = (ad: string) => sekmeler().getByRole('button', { name: ad, exact: true })
const geri = () => u.page.goBack()

async function gir(kullanici?: string): Promise<void> {
  await u.girisYap(kullanici)
  // This user has to choose a company before the tabs appear. The pattern fits two companies whose
  // names begin alike, so the first one listed is taken.
  if (kullanici === 'mudur')
    await u.page
      .getByRole('button', { name: /^Defne Konukevi/ })
      .first()
      .click()
  await sekmeler().waitFor()
}

/** How far the list around an element is scrolled. */
const kayma = (oge: Locator) =>
  oge.evaluate((eleman) => {
    let ata = eleman.parentElement
    // Climbs to the nearest ancestor that is scrolled at all. One that could scroll but stands at
    // the top is passed over, and the result is 0 if none has moved.
    while (ata && ata.scrollTop === 0) ata = ata.parentElement
    return ata?.scrollTop ?? 0
  })

async function okut(metin: string): Promise<void> {
  await u.page.getByRole('textbox', { name: 'Barkod yazın' }).fill(metin)
  await dugme('Bul').click()
}

test('every tab keeps its pages, its choices and its scroll position', async () => {
  await gir()
  await sekme('Konaklama').click()
  // The sixteenth match lies far enough down that it has to be scrolled into view.
  const satir = u.page.getByText(/^\d\. Kat\s\/ Oda/).nth(15)
  await satir.scrollIntoViewIfNeeded()
  const once = await kayma(satir)
  // Without this, a list that never moved would pass the later comparisons as 0 against 0.
  expect(once).toBeGreaterThan(0)
  await sekme('Kart').click()
  await dugme('Stok').click()
  await sekme('Konaklama').click()
  expect(await kayma(satir)).toBe(once)

  await dugme('Doluluk').click()
  await gorunen(u.page.getByText('2. Kat', { exact: true })).click()
  await baslik(/^2\. Kat/).waitFor()
  await dugme(/^Oda 201/).click()
  await baslik('Oda 201').waitFor()
  // Two steps back retrace the path from the room to its floor and from there to the tab's first
  // page, where the other view must still have its scroll position.
  await geri()
  await baslik(/^2\. Kat/).waitFor()
  await geri()
  await dugme('Aktif').click()
  expect(await kayma(satir)).toBe(once)
  await dugme('Doluluk').click()
  await gorunen(u.page.getByText('2. Kat', { exact: true })).click()
  await baslik(/^2\. Kat/).waitFor()
  await sekme('Kart').click()
  // The choice made in this tab before the detour is still pressed.
  expect(await dugme('Stok').getAttribute('aria-pressed')).toBe('true')
  await sekme('Konaklama').click()
  await baslik(/^2\. Kat/).waitFor()
  // Pressing the tab that is already open leaves the floor page for the first page of the tab,
  // whereas the press before only brought that tab back as it was.
  await sekme('Konaklama').click()
  await baslik('Konaklama').waitFor()
})

test('whoever is sent to a tab sees what they were sent to, whatever was chosen there before', async () => {
  await gir()
  await sekme('Konaklama').click()
  await dugme('Doluluk').click()
  await dugme('Ara').click()
  await u.page.getByRole('textbox', { name: /stok ara/ }).fill('kat')
  // The link out of the search must win over the view chosen earlier, so the list of active stays
  // is pressed although the occupancy view was left open.
  await u.page.getByRole('button', { name: /konaklamanın tümünü gör/ }).click()
  expect(await dugme('Aktif').getAttribute('aria-pressed')).toBe('true')
})

test('back goes page by page to the home page, and asks before it drops a half-filled form', async () => {
  await gir()
  await sekme('Konaklama').click()
  await dugme('Yeni Ekle').click()
  await baslik('Yeni Giriş').waitFor()
  await geri()
  await baslik('Konaklama').waitFor()

  await dugme('Yeni Ekle').click()
  const notlar = u.page.getByRole('textbox', { name: 'Notlar' })
  await notlar.fill('Geç gelecek')
  await geri()
  // Going on keeps the form and its text, and the next step back asks again.
  await dugme('Devam Et').click()
  expect(await notlar.inputValue()).toBe('Geç gelecek')
  await geri()
  await dugme('Yarıda Bırak').click()
  await baslik('Konaklama').waitFor()

  // The dropped form leaves no entry behind: a single step back from the list reaches the home
  // page.
  await geri()
  await expect.poll(yol).toBe('/ana-sayfa')
})

test('a change of company starts afresh, and asks nothing for the pages that it closes', async () => {
  await gir('mudur')
  await sekme('Konaklama').click()
  await dugme('Doluluk').click()
  await gorunen(u.page.getByText('2. Kat', { exact: true })).click()
  await baslik(/^2\. Kat/).waitFor()
  await sekme('Ana').click()
  await dugme('Profil').click()
  await dugme(/^Şirket Seç/).click()
  await dugme(/^Defne Konukevi Sahil/).click()
  // Emptied just before the switch is confirmed, so that the log holds only what follows. A floor
  // page is still open in another tab at this point, and it must not fetch under the new company.
  u.sunucu.denetim.istekleriUnut()
  await dugme('Geç').click()
  await gorunen(u.page.getByText('Defne Konukevi Sahil')).waitFor()
  await sekme('Konaklama').click()
  await baslik('Konaklama').waitFor()
  expect(await dugme('Aktif').getAttribute('aria-pressed')).toBe('true')
  await gorunen(u.page.getByText(/^\d+ kayıt$/)).waitFor()
  expect(u.sunucu.denetim.istekler('/Doluluk/')).toEqual([])
})

test.each([
  ['/doluluk/kat/KAT', /^2\. Kat/, 'Konaklama'],
  ['/kart/stok/STOK', /./, 'Kart'],
  ['/yeni-giris?musteri=x', 'Yeni Giriş', 'Konaklama'],
  ['/alacaklar', 'Alacaklar', 'Kart'],
  ['/okut/masaustu', 'Masaüstüne Okut', undefined],
  ['/boyle/bir/yer/yok', 'Sayfa bulunamadı', undefined],
])('%s, opened by itself, shows its page and a way back', async (konum, ilk, sonra) => {
  const { stoklar, katlar } = u.dunya()
  await gir()
  // The placeholders give way to ids that are known only at run time; addresses without one pass
  // through unchanged. Loading the address directly means that no page of the app was opened on
  // the way, so the button for going back needs a target of its own.
  await u.page.goto(konum.replace('KAT', katlar[1]!.id).replace('STOK', stoklar[0]!.id))
  await baslik(ilk).waitFor()
  await dugme('Geri').click()
  // Where no heading is given, it is enough that the tabs appear.
  if (sonra) await baslik(sonra).waitFor()
  await sekmeler().waitFor()
})

test('back from a page that was opened by itself leads to the home page, not out of the app', async () => {
  await gir()
  await dugme('Profil').click()
  await baslik('Profil ve Ayarlar').waitFor()
  await u.page.reload()
  await baslik('Profil ve Ayarlar').waitFor()
  await geri()
  await baslik(/^Merhaba/).waitFor()
})

test('what could not be loaded without a connection comes by itself when it is back', async () => {
  await gir()
  await sekme('Konaklama').click()
  await gorunen(u.page.getByText(/^\d+ kayıt$/)).waitFor()
  await sekme('Ana').click()
  await u.page.context().setOffline(true)
  await sekme('Konaklama').click()
  const hata = gorunen(u.page.getByText('API’ye bağlanılamadı.'))
  await hata.waitFor()
  await u.page.context().setOffline(false)
  // Nothing is clicked between the return of the connection and this line, so the message can only
  // go if the app loads again by itself.
  await hata.waitFor({ state: 'hidden' })
  await gorunen(u.page.getByText(/^\d+ kayıt$/)).waitFor()
})

test('a user with few rights sees only their tabs', async () => {
  await gir('kisitli')
  expect(await sekmeler().getByRole('button').allInnerTexts()).toEqual(['Ana', 'Konaklama', 'Okut', 'Kart'])
})

test('without knowing the rights nothing shows but a retry and the way out', async () => {
  u.sunucu.denetim.ariza({ tur: 'durum', durum: 503, yol: '/api/' })
  u.sunucu.denetim.ariza({ tur: 'yavas', yol: '/Auth/' })
  // The sign-in is called directly here, since the helper above would wait for tabs that cannot
  // appear while the rights are unknown.
  await u.girisYap()
  await u.page.getByRole('alert').waitFor()
  await dugme('Çıkış Yap').waitFor()
  u.sunucu.denetim.arizalariKaldir()
  await dugme('Tekrar Dene').click()
  await sekmeler().waitFor()
  // One retry is enough for all that has failed with the rights.
  await gorunen(u.page.getByText('Toplam kalan')).waitFor()
  expect(await dugme('Tekrar Dene').count()).toBe(0)
})

test('a form that is opened without knowing the rights offers a retry, not half of its buttons', async () => {
  await gir()
  // Set only after the sign-in, which needs the rights itself. The full page load below has them
  // asked for again, and that request fails.
  u.sunucu.denetim.ariza({ tur: 'durum', durum: 500, yol: '/MenuYetki/' })
  await u.page.goto('/satis-islem/yeni')
  await u.page.getByText('Menü yetkileri alınamadı.').waitFor()
  u.sunucu.denetim.arizalariKaldir()
  await dugme('Tekrar Dene').click()
  await dugme('Kaydet ve Tahsilat Al').waitFor()
})

test('a scan leads to what the user chooses and otherwise back to where they were', async () => {
  const { stoklar, hesaplar } = u.dunya()
  const musteri = hesaplar.find(({ hesapKodu }) => hesapKodu === 'M0001')!
  await gir()
  await sekme('Konaklama').click()
  await sekme('Okut').click()
  await okut('000')
  await u.page.getByText('Bulunamadı: "000" için stok kartı yok.').waitFor()
  // The failed scan adds no step to the history: one step back leads from the scanner to the tab
  // it was opened from.
  await geri()
  await baslik('Konaklama').waitFor()

  await sekme('Okut').click()
  await okut(stoklar[0]!.barkod!)
  await gorunen(u.page.getByText(stoklar[0]!.ad!)).waitFor()
  await dugme('Tekrar okut').click()
  // A customer's code is a web address with the key behind the #, so the scanner has to tell it
  // from a plain barcode.
  await okut(`${webTabani}/musteriler/qr#${musteri.qrKodu}`)
  await dugme(/^Tahsilat al/).click()
  await expect.poll(() => u.page.url()).toContain(`/tahsilat?cari=${musteri.id}`)
  // One step back from the collection passes over the scanner and both results and ends where the
  // scan began.
  await geri()
  await baslik('Konaklama').waitFor()

  await sekme('Okut').click()
  // The customer scanned earlier is offered here without another scan.
  await u.page.getByRole('button', { name: /M0001/ }).click()
  await u.page.getByRole('button', { name: 'Müşteri kartına git' }).click()
  await expect.poll(() => u.page.url()).toContain(`/musteriler/${musteri.id}`)
  // The customer page belongs to this tab, even though the scanner was opened from another one.
  expect(await sekme('Kart').getAttribute('aria-current')).toBe('page')
})

test('whoever loses a right is told, and finds the way there gone', async () => {
  await gir()
  await sekme('Ticari').click()
  await dugme('Alımlar').waitFor()
  const kullanici = u.sunucu.merkez.kullanicilar.find(({ kullaniciAdi }) => kullaniciAdi === 'resepsiyon')!
  // Alters the user on the server behind the back of the page, keeping what was hidden already.
  // The button is still there afterwards, and only pressing it brings the change to light.
  kullanici.gizliMenuler = [...(kullanici.gizliMenuler ?? []), MenuEnum.Satislar]
  await dugme('Satışlar').click()
  await u.page.getByText('Yetkileriniz değişti; bazı bölümler size kapatıldı.').waitFor()
  await dugme('Satışlar').waitFor({ state: 'detached' })
  await dugme('Alımlar').waitFor()
})
