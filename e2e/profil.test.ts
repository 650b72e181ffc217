/*
 * Checks the profile page: changing company, choosing printers, theme and preferences, and signing
 * out. The tests sign in, open the page through a shared helper and change settings; several then
 * reload or change company to see what was kept and what was not. Reloading goes through a helper
 * that forbids an animated change of theme, so a wrong first drawing fails too.
 */
import { expect, test } from 'vitest'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yazi } = u
const anahtar = (ad: string) => u.page.getByRole('switch', { name: ad })

async function profilAc(): Promise<void> {
  // The start page has to be there first, as the way to the profile leads through its button.
  await u.page.waitForURL('**/ana-sayfa')
  await dugme('Profil').click()
  await yazi('Profil ve Ayarlar').waitFor()
}

/**
 * This user has more than one company and must choose before the start page comes.
 */
async function mudurle(): Promise<void> {
  await u.girisYap('mudur')
  await dugme(/Defne Konukevi Sahil/).click()
  await profilAc()
}

/** The page's own colour scheme. */
const tema = () => u.page.evaluate(() => getComputedStyle(document.documentElement).colorScheme)

/** Fails when the first page is drawn in one theme and fades into another. */
async function yenidenAc(): Promise<void> {
  // The replacement takes effect with the next load, before the page's own scripts; the page now
  // open keeps the real function.
  await u.page.addInitScript(() => {
    document.startViewTransition = () => {
      throw new Error('The first page changes its theme.')
    }
  })
  await u.page.reload()
}

test('changes to another company, each with a receipt printer of its own', async () => {
  await mudurle()
  await dugme(/^Fiş yazıcısı/).click()
  await dugme(/^Ofis Fiş/).click()
  await dugme('Fiş yazıcısı Bilgisayar üzerinden · Ofis Fiş').waitFor()

  await dugme('Şirket Seç Defne Konukevi Sahil').click()
  // One company's name is the beginning of the other's, so the lookahead rules out the longer one.
  await dugme(/Defne Konukevi(?! Sahil)/)
    .first()
    .click()
  await dugme('Geç').click()
  await profilAc()
  // The printer chosen in the other company must not show here, hence the label without a
  // printer's name.
  await dugme('Fiş yazıcısı Bilgisayar üzerinden').waitFor()
  await dugme('Şirket Seç Defne Konukevi').waitFor()
})

test('what is set stays set on this device', async () => {
  await u.girisYap()
  await profilAc()
  // With a single company there is nothing to change to, and so no button for it.
  expect(await dugme(/^Şirket Seç/).count()).toBe(0)
  await dugme('Koyu').click()
  await expect.poll(tema).toBe('dark')
  await yazi('Okutmada titreşim ve ses').click()
  await yazi('Hatırlatıcı zamanı gelince bildir').click()
  // Waits until the preference has reached the server, since the reload could otherwise overtake
  // it.
  await expect.poll(() => u.sunucu.denetim.istekler('/KullaniciBildirimTercihi/Kaydet').length).toBe(1)

  await yenidenAc()
  await yazi('Profil ve Ayarlar').waitFor()
  expect(await tema()).toBe('dark')
  await anahtar('Hatırlatıcı zamanı gelince bildir').waitFor({ state: 'attached' })
  expect(await anahtar('Hatırlatıcı zamanı gelince bildir').isChecked()).toBe(false)
  expect(await anahtar('Okutmada titreşim ve ses').isChecked()).toBe(false)

  // The preference is off at this point. The click tries to turn it on, the server refuses, and
  // the switch must show off again.
  u.sunucu.denetim.ariza({ tur: 'durum', durum: 500, yol: '/KullaniciBildirimTercihi/Kaydet' })
  await yazi('Hatırlatıcı zamanı gelince bildir').click()
  await yazi('Tercih kaydedilemedi.').waitFor()
  expect(await anahtar('Hatırlatıcı zamanı gelince bildir').isChecked()).toBe(false)
})

test('printers that cannot be fetched are asked for again', async () => {
  // Lasts until it is lifted, so the second press is what fetches the list, not a quiet repeat.
  u.sunucu.denetim.ariza({ tur: 'kopuk', yol: '/PrintAgent/Yazicilar' })
  await u.girisYap()
  await profilAc()
  await dugme(/^Etiket yazıcısı/).click()
  await yazi('Yazıcılar alınamadı.').waitFor()
  u.sunucu.denetim.arizalariKaldir()
  await dugme(/^Etiket yazıcısı/).click()
  await dugme(/^Depo Etiket/).waitFor()
})

test('signs out only when told to, and leaves the device as it was', async () => {
  await u.girisYap()
  await profilAc()
  await dugme('Koyu').click()
  await dugme(/^Hakkında/).click()
  const hakkinda = u.page.getByRole('alertdialog', { name: 'Veyrano' })
  await hakkinda.getByText('0.1.0').waitFor()
  await hakkinda.getByText('© Orun').waitFor()
  await dugme('Kapat').click()

  await dugme('Çıkış Yap').click()
  // The first attempt is called off in the dialog, and the button must still be there to be
  // pressed again.
  await dugme('Vazgeç').click()
  await dugme('Çıkış Yap').click()
  await u.page.getByRole('alertdialog').getByRole('button', { name: 'Çıkış Yap' }).click()
  await u.page.waitForURL('**/giris')
  // The dark theme was this user's choice and goes with the sign-out. The reload then checks that
  // the sign-in page does not start dark either.
  expect(await tema()).not.toBe('dark')
  await yenidenAc()
  await u.page.getByLabel('Kullanıcı Adı').waitFor()
  expect(await tema()).not.toBe('dark')
})
