import { expect, test } from 'vitest'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { MenuEnum } from '#product/api/model/ortak.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yol } = u
const sekmeler = () => u.page.getByRole('navigation', { name: 'Sekmeler' })
/**
 * Headings that are in the DOM but not on show are left out, and with them their sections, since
 * `kart` searches through this locator.
 */
const baslik = (ad: string) => u.page.getByRole('heading', { name: ad, exact: true }).locator('visible=true')
/** A card of the home page, found by its heading. */
const kart = (ad: string) => u.page.locator('section', { has: baslik(ad) })

const borclular = 'Ödeme Yapması Beklenen Müşteriler'
const defter = 'Günlük Defter'

async function gir(kullanici?: string): Promise<void> {
  await u.girisYap(kullanici)
  await sekmeler().waitFor()
}

test('leads a receptionist to the debtor, the cash book and what is started most often', async () => {
  await gir()
  await baslik('Merhaba, Elif').waitFor()
  await u.page.getByText(/^DOLULUK %\d+,\d$/).waitFor()
  expect(await dugme(/^(Yeni Giriş|Tahsilat Al|Tediye Yap|Yeni Satış)$/).count()).toBe(4)

  await kart(borclular).getByRole('button').first().click()
  // The dot at the end asks for at least one character of an id, so a bare "/ana-sayfa/musteri/"
  // would not pass.
  await expect.poll(yol).toMatch(/^\/ana-sayfa\/musteri\/./)
  await u.page.goBack()
  await expect.poll(yol).toBe('/ana-sayfa')

  await dugme('Yeni Giriş').click()
  await expect.poll(yol).toBe('/yeni-giris')
  await u.page.goBack()

  await kart(borclular)
    .getByRole('button', { name: /^Tümünü gör \(\d+\)$/ })
    .click()
  await expect.poll(yol).toBe('/alacaklar')
  await sekmeler().getByRole('button', { name: 'Ana' }).click()
  await kart(defter).getByRole('button').click()
  await expect.poll(yol).toBe('/finans/defter')
})

test('shows a user with few rights nothing they may not see, nor that it was refused', async () => {
  await gir('kisitli')
  // Waiting until the network is idle lets the refused answers arrive first. Without it the counts
  // below could be taken before an error had a chance to show.
  await u.page.reload({ waitUntil: 'networkidle' })
  await baslik('Merhaba, Yusuf').waitFor()
  expect(await u.page.getByRole('heading').allTextContents()).toEqual(['Merhaba, Yusuf'])
  // Proves that the figures were asked for and refused, so the empty page is not merely one that
  // never asked.
  expect(u.sunucu.denetim.istekler('/Dashboard/').at(-1)?.durum).toBe(403)
  expect(await u.page.getByRole('alert').count()).toBe(0)
})

test('tells an overdue reminder from one of today', async () => {
  const { hatirlaticilar } = u.dunya()
  const [ilk, ...digerleri] = hatirlaticilar
  // With the others completed, the first reminder is the only one left for the strip to show.
  for (const diger of digerleri) diger.isCompleted = true
  const dun = simdi().subtract({ days: 1 }).with({ hour: 18, minute: 0 })
  Object.assign(ilk!, { title: 'Kasa sayımı', dueAt: dun })
  await gir()
  const serit = u.page.locator('#hatirlatici-seridi')
  // "4 Mar 18:00 Kasa sayımı" passes, while a bare "18:00 Kasa sayımı" does not: the date is what
  // marks it as overdue. The year is optional, as yesterday may lie in the year before. `\p{L}`
  // also takes letters such as "ğ", and needs the `u` flag.
  await expect.poll(() => serit.textContent()).toMatch(/^\s*\d+ \p{L}{3} (\d{4} )?18:00 Kasa sayımı\s*$/u)
})

test('offers no way to what belongs to a hidden tab or card', async () => {
  const { kullanicilar } = u.sunucu.merkez
  kullanicilar.find(({ kullaniciAdi }) => kullaniciAdi === 'resepsiyon')!.gizliMenuler = [
    MenuEnum.Musteriler,
    MenuEnum.Saticilar,
    MenuEnum.Personeller,
    MenuEnum.KasaHesaplari,
    MenuEnum.DigerCariHesaplar,
    MenuEnum.GiderHesaplari,
    MenuEnum.Stoklar,
  ]
  await gir()
  // The total shows that the card has its data. Counting buttons earlier would give 0 for a card
  // that is still loading.
  await kart(borclular)
    .getByText(/^Toplam kalan/)
    .waitFor()
  expect(await kart(borclular).getByRole('button').count()).toBe(0)
})

test('every card fails and tries again by itself', async () => {
  const { denetim } = u.sunucu
  // Three kinds of failure, one to a path: an error status, a broken connection, and HTML as the
  // answer.
  denetim.ariza({ tur: 'durum', durum: 503, yol: '/Dashboard/' })
  denetim.ariza({ tur: 'kopuk', yol: '/Rapor/' })
  denetim.ariza({ tur: 'html', yol: '/Kasa/' })
  await gir()
  await u.page.getByText('Bağlı servise şu an ulaşılamıyor. Biraz sonra tekrar deneyin.').waitFor()
  await kart(borclular).getByText('API’ye bağlanılamadı.').waitFor()
  await kart(defter).getByText('Defter alınamadı.').waitFor()
  await dugme('Tahsilat Al').waitFor()

  denetim.arizalariKaldir()
  await kart(borclular).getByRole('button', { name: 'Tekrar Dene' }).click()
  await kart(borclular)
    .getByText(/^Toplam kalan/)
    .waitFor()
  // The faults are already lifted, so an error that still stands shows that retrying one card
  // leaves the others alone. Two retry buttons remain, for the ledger and the key figures.
  await kart(defter).getByText('Defter alınamadı.').waitFor()
  expect(await dugme('Tekrar Dene').count()).toBe(2)
})

test('does without the key figures when the server keeps them from the user', async () => {
  u.sunucu.denetim.ariza({ tur: 'durum', durum: 403, yol: '/Dashboard/' })
  await gir()
  // The ledger's figures show that the rest of the page did load without the dashboard.
  await kart(defter).getByText('Net').waitFor()
  expect(await u.page.getByText(/^DOLULUK/).count()).toBe(0)
  expect(await u.page.getByRole('alert').count()).toBe(0)
})
