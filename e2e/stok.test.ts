import { expect, test } from 'vitest'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yazi, dunya } = u
/**
 * Without the exact match, a short name such as Ad would also find longer labels that contain it.
 */
const alan = (ad: string) => u.page.getByRole('textbox', { name: ad, exact: true })

/**
 * Opens a card's form and returns the record itself, not a copy, so the caller can change it
 * behind the form's back. The default is worked out at each call.
 */
async function formuAc(stok = dunya().stoklar[0]!) {
  await u.ac(`/kart/stok/${stok.id}`)
  await dugme('Düzenle').click()
  await alan('Raf').waitFor()
  return stok
}

test('an unknown barcode becomes a card, and the card a label', async () => {
  const barkod = '8690000000017'
  await u.ac('/kart/stok')
  await dugme('Barkod okut').click()
  await u.page.getByPlaceholder('Barkod yazın').fill(barkod)
  await dugme('Bul').click()
  await yazi(`Bulunamadı: "${barkod}" için stok kartı yok.`).waitFor()
  await dugme('Kapat').click()

  await u.page.goto('/kart/stok')
  await dugme('Hizmet').click()
  await dugme('Yeni Ekle').click()
  // The form proposes a code by the kind of card. Changing to goods below must replace it, which
  // the MAL at the start of the saved code proves.
  await expect.poll(() => alan('Kod').inputValue()).toMatch(/^HZM\d{4}$/)
  // The list below stays in sight until the form has come.
  await expect.poll(() => dugme('Mal').count()).toBe(1)
  await dugme('Mal').click()
  await dugme('Barkod okut').click()
  await u.page.getByPlaceholder('Barkod / QR').fill(barkod)
  await dugme('Gönder').click()
  // Spaces typed between the groups are dropped, which leaves the 13 digits of the barcode.
  await alan('İç Barkod').fill('2 000000 000060')
  expect(await alan('İç Barkod').inputValue()).toBe('2000000000060')
  await alan('İç Barkod').fill('')
  await alan('Ad').fill('Zeytinyağlı Sabun')
  await alan('Satış Fiyatı').fill('42,5')
  await dugme('Kaydet').click()
  await yazi('STOK MİKTARI').waitFor()
  const kart = dunya().stoklar.find((stok) => stok.barkod === barkod)
  // Prices are kept in hundredths, so 42,5 becomes 4250.
  expect(kart).toMatchObject({
    ad: 'Zeytinyağlı Sabun',
    satisFiyati: 4250,
    kod: expect.stringMatching(/^MAL/),
  })

  await dugme('Diğer işlemler').click()
  await yazi('Etiket Yazdır').click()
  await dugme(/^Stok Etiketi/).click()
  await dugme('Depo Etiket').click()
  await yazi('Etiket yazdırıldı.').waitFor()
})

test('who saves what somebody else has changed is shown the other one’s values first', async () => {
  const stok = await formuAc()
  await alan('Raf').fill('Z-9')
  // The other user's change comes after the form has loaded its values, so the save below is built
  // on an old state.
  stok.depo = 'Yeni Depo'
  dunya().degisti(stok)
  await dugme('Kaydet').click()
  await dugme('Formu yenile').click()
  await dugme('Yenile').click()
  // Renewing the form brings in the other value and discards what was typed. It has to be entered
  // again, and then both changes stand.
  await expect.poll(() => alan('Depo').inputValue()).toBe('Yeni Depo')
  expect(await alan('Raf').inputValue()).not.toBe('Z-9')
  await alan('Raf').fill('Z-9')
  await dugme('Kaydet').click()
  await yazi('Stok kartı kaydedildi.').waitFor()
  expect(stok).toMatchObject({ depo: 'Yeni Depo', raf: 'Z-9' })
})

test('a save whose answer is lost counts once: the card tells, or the list does', async () => {
  const stok = await formuAc()
  // The server carries out the request and the connection breaks afterwards, so the change is made
  // but its answer is lost.
  const kayip = { tur: 'kopuk', islendiktenSonra: true } as const
  u.sunucu.denetim.ariza({ ...kayip, yol: '/Stok/Update' })
  await alan('Raf').fill('Z-9')
  await dugme('Kaydet').click()
  // The card can be read again to see whether the change arrived, so success is reported as usual.
  await yazi('Stok kartı kaydedildi.').waitFor()
  expect(stok.raf).toBe('Z-9')

  u.sunucu.denetim.ariza({ ...kayip, yol: '/Stok/Create' })
  await u.page.goto('/stok-form')
  await alan('Ad').fill('Kolonya')
  await dugme('Kaydet').click()
  // A new card has no id to look it up by. The message therefore leaves it open and points to the
  // list, where the card is indeed found below.
  await yazi(/Kaydedilmiş olabilir; stok listesinden kontrol edin\.$/).waitFor()
  await dugme('Vazgeç').click()
  await u.page.getByRole('alertdialog').getByRole('button', { name: 'Vazgeç' }).click()
  await u.page.getByPlaceholder('Kod, ad, barkod').fill('kolonya')
  await yazi(/^Kolonya/).waitFor()
})

test('a card waits for the barcode that was asked for', async () => {
  // Needs a card without an internal barcode. If there were none, the argument would be undefined
  // and the form would open with the first card.
  await formuAc(dunya().stoklar.find(({ icBarkod }) => !icBarkod))
  const yanitla = await u.beklet('/Stok/SonrakiIcBarkod')
  await dugme('Barkod Üret').click()
  // Saving now would leave out the barcode still on its way. The click further down waits until
  // the button is enabled again.
  expect(await dugme('Kaydet').isDisabled()).toBe(true)
  yanitla()
  await dugme('Kaydet').click()
  await yazi(/^Stok kartı kaydedildi, iç barkod \d{13}\.$/).waitFor()
})

test('a refusal is seen, however far its card was scrolled', async () => {
  await u.ac(`/kart/stok/${dunya().stoklar[0]!.id}`)
  await dugme('Resim Ekle').scrollIntoViewIfNeeded()
  u.sunucu.denetim.ariza({ tur: 'durum', durum: 503, yol: '/Stok/Update' })
  await dugme('Diğer işlemler').click()
  await u.page.getByRole('menuitem', { name: 'Pasife Al' }).click()
  await dugme('Pasife Al').click()
  const ret = yazi('Değişiklik yapılmamış görünüyor; tekrar deneyin.')
  await ret.waitFor()
  // A message above the visible part would have a negative position. Without a box the value is
  // undefined, and the poll tries again.
  await expect.poll(async () => (await ret.boundingBox())?.y).toBeGreaterThan(0)
})

test('a picture takes the place of another, and goes', async () => {
  const stok = dunya().stoklar[0]!
  await u.ac(`/kart/stok/${stok.id}`)
  const resim = u.page.getByRole('img', { name: 'Stok resmi' })
  // A screenshot is a handy PNG, and the second differs from the first because the page shows a
  // picture by then.
  const yukle = async () => u.dosyaSec('Galeri', 'IMG_1.png', await u.page.screenshot())
  await dugme('Resim Ekle').click()
  await yukle()
  await resim.waitFor()
  const ilk = await resim.getAttribute('src')
  await dugme('Değiştir').click()
  await yukle()
  // While the image is being exchanged it may be missing for a moment. Falling back on the old
  // source keeps the poll going.
  await expect.poll(() => resim.getAttribute('src').catch(() => ilk)).not.toBe(ilk)
  expect(await resim.getAttribute('src')).toContain(stok.resim?.base64)

  await dugme('Değiştir').click()
  await dugme('Resmi Sil').click()
  await dugme('Sil').click()
  await dugme('Resim Ekle').waitFor()
  expect(stok.resim).toBeUndefined()
})

test('a deletion that takes long leaves alone what is begun meanwhile', async () => {
  const stok = dunya().stoklar.find(({ ad }) => ad === 'Yedek Anahtar')!
  await u.ac(`/kart/stok/${stok.id}`)
  const yanitla = await u.beklet('/Stok/Delete')
  await dugme('Diğer işlemler').click()
  await u.page.getByRole('menuitem', { name: 'Sil' }).click()
  await dugme('Sil').click()
  await dugme('Ticari').click()
  await dugme('Satışlar').click()
  await dugme('Yeni Ekle').click()
  await alan('Açıklama').fill('Düğün')
  yanitla()
  await yazi('Stok kartı silindi.').waitFor()
  // Typed to whatever has the focus, not into a named field. The text arrives there only if the
  // finished deletion has neither changed the page nor moved the focus.
  await u.page.keyboard.type(' için')
  expect(await alan('Açıklama').inputValue()).toBe('Düğün için')
  expect(dunya().stoklar).not.toContain(stok)
})
