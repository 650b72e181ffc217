/*
 * Works through whole tasks with the keyboard alone and checks what a screen reader would get:
 * where the focus goes, what is announced, and in which order the parts of a page are read. A
 * script injected into the page collects announcements in a list, and the tests read and empty
 * that list between steps. The small helpers build on each other: reaching an element by Tab
 * underlies pressing and typing, and these underlie signing in and choosing from a dialog. After
 * an action the tests wait for the focus to arrive, since the next key goes wherever it is.
 */
import type { Locator } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { CariBelgeTip, CariHesapKartTip } from '#product/api/model/ortak.ts'
import { makbuzTutari } from '#standin/urun/dunya/defter.ts'
import { bugun } from '#standin/urun/dunya/zaman.ts'
import { gorunenAd } from '#standin/urun/islemler/ortak.ts'
import { ornekSifre } from '../standin/merkez/kullanicilar.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, dunya } = u

/** Writes down what a screen reader is told without being asked. */
function dinle(): void {
  // This function runs inside the page, so it can use nothing from the module around it; the list
  // is hung on window to be read from outside.
  const duyulan: string[] = []
  const bilinen = new WeakMap<Element, string>()
  Object.assign(window, { duyulan })
  new MutationObserver(() => {
    for (const bolge of document.querySelectorAll('[role=alert], [role=status], [aria-live]')) {
      // A region within an inert part counts as empty. Its text is therefore noted as new when a
      // later change finds it no longer inert.
      const metin = bolge.closest('[inert]') ? '' : (bolge.textContent ?? '').trim()
      // Compared with the last text of the same region, so unrelated changes do not repeat it. If
      // a region is seen going from a text to empty and back, the text is noted twice.
      if (metin && metin !== bilinen.get(bolge)) duyulan.push(metin)
      bilinen.set(bolge, metin)
    }
  }).observe(document, { subtree: true, childList: true, characterData: true, attributeFilter: ['role'] })
}

/** What was told since the last time. */
const duyulanlar = () => u.page.evaluate(() => (window as unknown as { duyulan: string[] }).duyulan.splice(0))

const alan = (ad: string) => u.page.getByRole('textbox', { name: ad, exact: true })
const pencere = (ad: string) => u.page.getByRole('dialog', { name: ad, exact: true })
const baslik = (ad: string) => u.page.getByRole('heading', { name: ad, exact: true })

const odaktaki = (hedef: Locator) => hedef.and(u.page.locator(':focus'))
const odaklanir = (hedef: Locator) => odaktaki(hedef).waitFor()

/** Goes there as somebody without a pointer does. */
async function git(hedef: Locator): Promise<void> {
  // True if the focused element comes after the target in the document, so that Shift+Tab is the
  // way. If the body has the focus it contains the target, the comparison fails, and Tab is used.
  const geride = await hedef.evaluate(
    (oge) => oge.compareDocumentPosition(document.activeElement!) === Node.DOCUMENT_POSITION_FOLLOWING,
  )
  // Presses nothing if the target already has the focus. The limit turns an element that can never
  // be reached into an error rather than an endless loop.
  for (let adim = 0; (await odaktaki(hedef).count()) === 0; adim += 1) {
    // What waits for an answer cannot be reached before it.
    if (adim > 1000) throw new Error(`No key leads to ${hedef}.`)
    await u.page.keyboard.press(geride ? 'Shift+Tab' : 'Tab')
  }
}

async function bas(hedef: Locator): Promise<void> {
  await git(hedef)
  await u.page.keyboard.press('Enter')
}

async function yaz(hedef: Locator, metin: string): Promise<void> {
  await git(hedef)
  await u.page.keyboard.type(metin)
}

/** A screen reader comes to these parts in this order. */
async function okunur(yer: Locator, ...parcalar: string[]): Promise<void> {
  const okunan = await yer.ariaSnapshot()
  // Parts that are not found drop out here, so the comparison below fails for a missing part as
  // well as for a wrong order. The last occurrence decides: a part found at 5 and at 40 counts as
  // standing at 40. Filtering also makes a copy, so sorting leaves the expected order alone.
  const sira = parcalar.filter((parca) => okunan.includes(parca))
  expect(sira.sort((bir, iki) => okunan.lastIndexOf(bir) - okunan.lastIndexOf(iki))).toEqual(parcalar)
}

/** The page that has just been opened says which one it is. */
async function acilir(ad: string): Promise<void> {
  // Both must name the page: the focused main region and the title of the document.
  await odaklanir(u.page.getByRole('main', { name: ad, exact: true }))
  expect(await u.page.title()).toBe(ad)
}

/** Chooses the first that is found, and comes back to the field, which tells what was chosen. */
async function sec(etiket: string, sayfa: string, aranan: string): Promise<void> {
  // Found by its description, which begins with the label of the field, because several fields
  // have a button of the same name.
  await bas(u.page.getByRole('button', { name: /^(Seç|Değiştir)$/, description: new RegExp(`^${etiket}`) }))
  await odaklanir(pencere(sayfa).getByRole('textbox'))
  await u.page.keyboard.type(aranan)
  // Leaves out the buttons that carry a label or a pressed state, so that what remains are the
  // entries to choose from.
  const secenekler = pencere(sayfa).locator('button:not([aria-label], [aria-pressed])')
  // An empty list does not count, and neither does one with an entry that lacks the search text.
  // That keeps the helper from picking out of a list that is not filtered yet.
  const bulundu = (metinler: string[]) =>
    metinler.length > 0 && metinler.every((metin) => metin.includes(aranan))
  await expect.poll(() => secenekler.allTextContents().then(bulundu)).toBe(true)
  await okunur(pencere(sayfa), 'heading', 'textbox', 'button "Temizle"', aranan)
  await bas(secenekler.first())
  await odaklanir(u.page.getByRole('button', { name: 'Değiştir', description: aranan }))
}

async function gir(kullanici: string): Promise<void> {
  await u.page.goto('/')
  await yaz(alan('Kullanıcı Adı'), kullanici)
  // Enter in the first field must lead to the password rather than send the form.
  await u.page.keyboard.press('Enter')
  await odaklanir(alan('Şifre'))
  await u.page.keyboard.type(ornekSifre)
  await u.page.keyboard.press('Enter')
}

// The script is run in each new document before the page's own scripts, so it has to be registered
// before the first navigation.
beforeEach(() => u.page.addInitScript(dinle))

test('checks a guest in as of yesterday', async () => {
  // The stays that exist before the test; the new one is found later as the only active stay not
  // in this set.
  const kalanlar = new Set(dunya().aktifler())
  await gir('resepsiyon')
  await bas(dugme('Yeni Giriş'))
  await acilir('Yeni Giriş')
  await sec('Müşteri', 'Müşteri', 'Barış')
  await sec('Oda', 'Oda', 'Oda 209')
  await bas(dugme(/^Yatak \d/).first())
  await bas(dugme(/^Giriş Tarihi/))
  await odaklanir(pencere('Gün seçin').getByRole('button', { name: /^Bugün/ }))
  // The calendar opens with the focus on today, so one step to the left is yesterday. Enter
  // chooses it and must bring the focus back to the date button.
  await u.page.keyboard.press('ArrowLeft')
  await u.page.keyboard.press('Enter')
  await odaklanir(dugme(/^Giriş Tarihi/))
  await bas(dugme('Onayla'))
  await u.page.waitForURL('**/konaklamalar/musteri/**')
  const [yeni] = dunya()
    .aktifler()
    .filter((konaklama) => !kalanlar.has(konaklama))
  await acilir(gorunenAd(yeni!.hesap))
  expect(await duyulanlar()).toContainEqual(expect.stringMatching(/^Giriş kaydedildi\./))
  expect(yeni!.giris.toString()).toBe(bugun().subtract({ days: 1 }).toString())
})

test('collects from the guest of a row, and hears once what is missing', async () => {
  // The balance must exceed the 150 kuruş that are collected below.
  const { hesap } = dunya()
    .aktifler()
    .find((konaklama) => dunya().defter.hesap(konaklama.hesap).bakiye > 1_50)!
  await gir('resepsiyon')
  await bas(dugme('Konaklama'))
  await yaz(alan('Müşteri, oda ara'), gorunenAd(hesap))
  // A single digit before the word means that the search has cut the list to fewer than ten rows.
  await u.page
    .getByRole('status')
    .getByText(/^\d kayıt$/)
    .waitFor()
  const tahsilat = u.page.getByRole('button', { name: 'Tahsilat Al', description: gorunenAd(hesap) }).first()
  await git(tahsilat)
  await okunur(
    tahsilat.locator('../..'),
    `button "${gorunenAd(hesap)}`,
    'button "Tahsilat Al"',
    'button "Ara"',
  )
  await u.page.keyboard.press('Enter')
  await acilir('Tahsilat')
  await git(dugme('Kaydet'))
  // Clears what was heard so far, so that only the reaction to the key is compared.
  await duyulanlar()
  await u.page.keyboard.press('Enter')
  const tutar = u.page.getByRole('textbox', { name: 'Tahsil Edilecek Tutar', description: 'Tutar girin.' })
  await odaklanir(tutar)
  // The field tells its own fault through its description as it takes the focus. The live region
  // adds the missing payment line, and exactly once.
  expect(await duyulanlar()).toEqual(['En az bir ödeme kalemi ekleyin.'])
  await okunur(
    u.page.getByRole('main', { name: 'Tahsilat' }),
    'heading "Tahsilat"',
    'group "Müşteri/Cari Hesap"',
    'group "İşlem Tipi"',
    'button "Tarih: ',
    'textbox "Tahsil Edilecek Tutar"',
    'Tutar girin.',
    'textbox "Açıklama"',
    'En az bir ödeme kalemi ekleyin.',
    'button "Kaydet"',
  )
  await u.page.keyboard.type('1,5')
  await bas(dugme('Kaydet'))
  await odaklanir(baslik('Tahsilat kaydedildi.'))
  await okunur(
    u.page.getByRole('main'),
    'heading "Tahsilat Makbuzu"',
    'heading "Tahsilat kaydedildi."',
    '1,50 ₺',
    'button "Kapat"',
  )
  // The typed 1,5 is read as 1,50 and stored as 150 kuruş.
  expect(makbuzTutari(dunya().makbuzlar.at(-1)!)).toBe(1_50)
})

test.each([
  {
    ad: 'sells',
    ac: () => bas(dugme('Yeni Satış')),
    kisi: ['Müşteri/Cari Hesap', 'Cari hesap seçin', CariHesapKartTip.Musteri],
    kaydet: 'Kaydet ve Tahsilat Al',
    tamam: 'Satış ve tahsilat kaydedildi.',
  },
  {
    ad: 'buys',
    ac: async () => {
      await bas(dugme('Ticari'))
      await bas(dugme('Alımlar'))
      await bas(dugme('Yeni Ekle'))
    },
    kisi: ['Satıcı', 'Satıcı seçin', CariHesapKartTip.Satici],
    kaydet: 'Kaydet ve Tediye Yap',
    tamam: 'Alım ve tediye kaydedildi.',
  },
] as const)('$ad two things of which one was a mistake, and pays', async ({ ac, kisi, kaydet, tamam }) => {
  const [etiket, sayfa, tur] = kisi
  // Any account of the matching kind will do; it is then searched for by its code.
  const hesap = dunya().hesaplar.find(({ kartTuru }) => kartTuru === tur)!
  await gir('resepsiyon')
  await ac()
  await sec(etiket, sayfa, hesap.hesapKodu)
  for (const stok of ['Havlu', 'Ayran']) {
    await bas(dugme('Satır Ekle'))
    await odaklanir(pencere('Satır Ekle'))
    await sec('Stok Kartı', 'Stok kartı seçin', stok)
    await yaz(alan('Birim Fiyat'), '20')
    await bas(dugme('Tamam'))
    await odaklanir(dugme('Satır Ekle'))
  }
  await duyulanlar()
  // The delete buttons share one name, and only the description tells which line each belongs to.
  await bas(u.page.getByRole('button', { name: 'Satırı sil', description: 'Havlu' }))
  // Pressed once more, the key does nothing to the next one.
  await odaklanir(u.page.locator('div', { has: dugme(/Ayran/) }))
  expect(await duyulanlar()).toEqual([expect.stringMatching(/Havlu silindi\.$/)])
  await bas(dugme(kaydet))
  // The dialog is named after the second half of the button: cutting off the first ten characters
  // of "Kaydet ve Tahsilat Al" leaves "Tahsilat Al". Its own button repeats the full text.
  await bas(pencere(kaydet.slice('Kaydet ve '.length)).getByRole('button', { name: kaydet }))
  await odaklanir(baslik(tamam))
  const belge = dunya().belgeler.at(-1)!
  // Matching the list also checks its length, so the deleted line must not have been saved. A
  // remainder of zero shows that the document was paid in full.
  expect(belge).toMatchObject({ hesap, satirlar: [{ stok: { ad: 'Ayran' } }] })
  expect(dunya().defter.kalan(belge)).toBe(0)
})

test('looks twenty scanned things up, and enters the one that is missing', async () => {
  await gir('resepsiyon')
  await bas(dugme('Kart'))
  await bas(dugme('Stok'))
  // The field is entered once and not cleared between codes. Each code typed has to replace the
  // one before it, or the search would not end with a single card.
  await git(alan('Kod, ad, barkod'))
  const barkodlular = dunya().stoklar.filter(({ aktif, barkod }) => aktif && barkod)
  expect(barkodlular.length).toBeGreaterThanOrEqual(20)
  for (const { ad = '', barkod = '' } of barkodlular.slice(0, 20)) {
    await u.page.keyboard.type(barkod)
    await u.page.keyboard.press('Enter')
    await u.page.getByRole('status').getByText('1 kart', { exact: true }).waitFor()
    await u.page.getByRole('button', { name: ad }).waitFor()
  }
  await bas(dugme('Yeni Ekle'))
  await acilir('Yeni Stok Kartı')
  await yaz(alan('Ad'), 'Kolonya')
  await duyulanlar()
  await bas(dugme('Kaydet'))
  await acilir('Kolonya')
  expect(await duyulanlar()).toContain('Stok kartı kaydedildi.')
  expect(dunya().stoklar.at(-1)).toMatchObject({ ad: 'Kolonya' })
})

test('a manager chooses the company and cancels a receipt', async () => {
  // The newest collection receipt that is not cancelled yet.
  const makbuz = dunya().makbuzlar.findLast(
    ({ tur, iptal }) => tur === CariBelgeTip.TahsilatMakbuzu && !iptal,
  )!
  await gir('mudur')
  await expect.poll(duyulanlar).toContain('Çalışılacak şirketi seçin')
  // The lookahead rules out the other company, whose name goes on after the same words.
  await bas(dugme(/^Defne Konukevi(?! Sahil)/))
  await bas(dugme('Ticari'))
  await bas(dugme('Makbuzlar'))
  await bas(dugme(new RegExp(makbuz.belgeNo)))
  await acilir(makbuz.belgeNo)
  await bas(dugme('Diğer işlemler'))
  await odaklanir(u.page.getByRole('menuitem').first())
  // The first entry has the focus when the menu opens, and the arrow key must move it to the
  // cancellation.
  await u.page.keyboard.press('ArrowDown')
  await odaklanir(u.page.getByRole('menuitem', { name: 'İptal Et' }))
  await u.page.keyboard.press('Enter')
  const soru = pencere('Makbuzu İptal Et')
  await odaklanir(soru)
  await okunur(
    soru,
    'heading "Makbuzu İptal Et"',
    makbuz.belgeNo,
    'İptal geri alınamaz.',
    'textbox "İptal Nedeni"',
    'button "Vazgeç"',
    'button "İptal Et"',
  )
  await duyulanlar()
  await bas(dugme('İptal Et'))
  await odaklanir(
    u.page.getByRole('textbox', { name: 'İptal Nedeni', description: 'İptal Nedeni zorunlu alan' }),
  )
  // The missing reason is told by the field itself as it takes the focus. An announcement on top
  // would be heard as a repetition, so the list has to stay empty.
  expect(await duyulanlar()).toEqual([])
  await u.page.keyboard.type('Yanlış kişi')
  await bas(dugme('İptal Et'))
  // With the dialog closed, the focus returns to the button that opened the menu instead of being
  // lost.
  await odaklanir(dugme('Diğer işlemler'))
  expect(await duyulanlar()).toContain('Belge iptal edildi.')
  expect(makbuz.iptal?.neden).toBe('Yanlış kişi')
})
