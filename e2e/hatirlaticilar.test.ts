/*
 * Drives the reminders and notes pages in a browser and checks the outcome twice: in what the page
 * shows and in the records of the simulated world behind the server. The helpers open the list,
 * start a new entry and attach files; the tests build on them, and some make the server fail or
 * hold back a request. Faults and held requests have to be set before the click that sends the
 * request, and lifted before the retry that should succeed.
 */
import { expect, test } from 'vitest'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yazi } = u
const baslik = () => u.page.getByRole('textbox', { name: 'Başlık' })
const aciklama = () => u.page.getByRole('textbox', { name: 'Açıklama' })
/**
 * Reads the world at the time of the call, so call it after the save has been waited for. It
 * returns all matches, which lets a test notice a duplicate.
 */
const bulunan = (ad: string) => u.dunya().hatirlaticilar.filter(({ title }) => title === ad)

/**
 * Waits for a reminder that the world must already hold, so the list is loaded before a test goes
 * on.
 */
async function ac(): Promise<void> {
  await u.ac('/hatirlaticilar')
  await yazi('Dişçi randevusu').waitFor()
}

async function yeni(ad: string): Promise<void> {
  await ac()
  await dugme('Yeni Ekle').click()
  await baslik().fill(ad)
}

async function dosyaEkle(ad = 'Sözleşme.pdf', icerik = Buffer.alloc(2048)): Promise<void> {
  await dugme('Dosya Ekle').click()
  await u.dosyaSec('Belge Seç', ad, icerik)
}

/** A real picture, so that it is shrunk like one. */
async function fotoEkle(kaynak: string): Promise<void> {
  await dugme('Dosya Ekle').click()
  await u.dosyaSec(kaynak, 'IMG_0042.png', await u.page.screenshot())
}

/**
 * The buttons of different files share a name; the accessible description, the file name, tells
 * them apart.
 */
const ekDugmesi = (name: string, description: string) => u.page.getByRole('button', { name, description })
/**
 * "Dosyayı kaldır" belongs to a file still waiting to be uploaded, "Dosyayı sil" to one the record
 * already has.
 */
const kaldir = (dosya: string) => ekDugmesi('Dosyayı kaldır', dosya)

/**
 * Serves as the sign that a save has finished and the form has given way to the list. Looking into
 * the world before this could be too early.
 */
const listede = () => dugme('Yeni Ekle').waitFor()

test('a reminder is made with its files, put off, completed and found again', async () => {
  await yeni('Klima servisi gelecek')
  await dugme('Yarın 10:00').click()
  await u.page.getByLabel('Tekrar').selectOption('Her hafta')
  await u.page.getByLabel('Kim görsün').selectOption('İşletme')
  await fotoEkle('Fotoğraf Çek')
  await fotoEkle('Galeriden Seç')
  await dosyaEkle()
  await kaldir('Sözleşme.pdf').click()
  await dosyaEkle('Fatura.pdf')
  await dugme('Kaydet').click()
  await listede()
  const satir = dugme(/^Klima servisi gelecek/)
  await satir.waitFor()
  await satir.filter({ hasText: 'Tekrarlayan · İşletme' }).waitFor()
  expect(await satir.textContent()).toContain('Yarın 10:00')
  // The tests keep this object and read it again after later saves, which works as long as the
  // world changes its records in place.
  const [kayit] = bulunan('Klima servisi gelecek')
  expect(kayit?.attachments?.map((ek) => ek.fileName)).toEqual(['IMG_0042.jpg', 'IMG_0042.jpg', 'Fatura.pdf'])

  await satir.click()
  await yazi(/^Fatura\.pdf/).waitFor()
  await dugme('1 saat sonra').click()
  await u.page.getByLabel('Tekrar').selectOption('Yok')
  await ekDugmesi('Dosyayı sil', 'Fatura.pdf').click()
  // The deletion has to be through before saving; the count of 2 below depends on it.
  await ekDugmesi('Dosyayı sil', 'Fatura.pdf').waitFor({ state: 'detached' })
  await dugme('Kaydet').click()
  await listede()
  // Polled because the list may still show the old row for a moment after the form closes.
  await expect.poll(() => satir.textContent()).not.toContain('Tekrarlayan')
  expect(kayit?.attachments?.length).toBe(2)

  // Every div around the row matches, outer ones first, so the last is the innermost one, which
  // holds the checkbox beside the row. `force` skips the checks for whether the box can be
  // clicked.
  const kutu = u.page.locator('div', { has: satir }).last().getByRole('checkbox')
  await kutu.check({ force: true })
  await satir.waitFor({ state: 'detached' })
  await dugme('Tamamlanan').click()
  await satir.waitFor()
  await kutu.uncheck({ force: true })
  // The list shows completed reminders here, so reopening one takes it out of view.
  await satir.waitFor({ state: 'detached' })
  expect(kayit?.isCompleted).toBe(false)
})

test('any day and minute can be chosen', async () => {
  await yeni('Asansör bakımı')
  await dugme(/^Tarih/).click()
  await u.page.getByLabel('yıl', { exact: true }).selectOption('2031')
  await u.page.getByLabel('ay', { exact: true }).selectOption('Mart')
  // The anchor keeps 15 and 25 Mart from matching.
  await u.page.getByRole('button', { name: /^5 Mart 2031/ }).click()
  await dugme(/^Saat/).click()
  const dakika = u.page.getByRole('spinbutton', { name: 'Dakika' })
  const onceki = Number(await dakika.getAttribute('aria-valuenow'))
  // Steps towards the middle so that the minute never wraps into another hour: 0 becomes 1 and 59
  // becomes 58.
  await dakika.press(onceki < 30 ? 'ArrowUp' : 'ArrowDown')
  // Padded for the stored time, so 4 becomes "05"; the spinbutton itself reports "5", hence the
  // conversion back below.
  const secilen = String(onceki + (onceki < 30 ? 1 : -1)).padStart(2, '0')
  await expect.poll(() => dakika.getAttribute('aria-valuenow')).toBe(String(Number(secilen)))
  await dugme('Tamam').click()
  await dugme('Kaydet').click()
  await listede()
  expect(String(bulunan('Asansör bakımı')[0]?.dueAt)).toMatch(new RegExp(`^2031-03-05T\\d\\d:${secilen}:00`))
})

test('a new reminder is shown, and so is the next time of one that repeats', async () => {
  // The list starts under a filter that an undated new reminder need not match, yet the reminder
  // must be seen after saving.
  await u.ac('/hatirlaticilar?suzgec=gecmis')
  await dugme(/^Emniyet kimlik bildirimi/).waitFor()
  await dugme('Yeni Ekle').click()
  await baslik().fill('Anahtar çoğalt')
  await dugme('Kaydet').click()
  await yazi('Hatırlatıcı kaydedildi.').waitFor()
  await dugme(/^Anahtar çoğalt/).waitFor()

  const fatura = u.page.locator('div', { has: dugme(/^Elektrik faturası/) }).last()
  await fatura.getByRole('checkbox').check({ force: true })
  await yazi(/^Hatırlatıcı tamamlandı\. Sonraki: \d/).waitFor()
})

test('a note is made, changed and deleted', async () => {
  await ac()
  await dugme(/^Notlarım/).click()
  await dugme('Yeni Ekle').click()
  await baslik().fill('Kapı kodu')
  await dosyaEkle('Plan.pdf')
  await dugme('Kaydet').click()
  await dugme(/^Kapı kodu/).click()
  await yazi(/^Plan\.pdf/).waitFor()
  await aciklama().fill('4711')
  await dugme('Kaydet').click()
  await dugme(/^Kapı kodu.*4711/).click()
  await dugme('Sil').click()
  // Looked up within the dialog, because the form has a "Sil" button too.
  await u.page.getByRole('alertdialog').getByRole('button', { name: 'Sil' }).click()
  await listede()
  await dugme(/^Kapı kodu/).waitFor({ state: 'detached' })
  expect(u.dunya().notlar.some(({ title }) => title === 'Kapı kodu')).toBe(false)
})

test('what somebody else has changed is not overwritten, nor is what was typed lost to it unasked', async () => {
  await ac()
  await dugme(/^Dişçi randevusu/).click()
  await aciklama().fill('Röntgeni götür')
  const [kayit] = bulunan('Dişçi randevusu')
  Object.assign(kayit!, { title: 'Diş hekimi', description: 'İptal oldu.' })
  // Changing the fields is not enough; the world must also be told, while the form is still open,
  // for the save below to meet a newer record.
  u.dunya().degisti(kayit!)
  await dugme('Kaydet').click()
  await yazi('Sayfayı yenileyip tekrar deneyin.').waitFor()
  expect(kayit!.description).toBe('İptal oldu.')
  await dugme('Formu yenile').click()
  // Refreshing asks first: "Vazgeç" keeps the typed text, and "Yenile" below replaces it with the
  // colleague's version.
  await dugme('Vazgeç').click()
  expect(await aciklama().inputValue()).toBe('Röntgeni götür')
  await dugme('Formu yenile').click()
  await dugme('Yenile').click()
  await expect.poll(() => baslik().inputValue()).toBe('Diş hekimi')
  expect(await dugme('Formu yenile').count()).toBe(0)
})

test('a refused file leaves the chosen ones, and a photo alone is not thrown away unasked', async () => {
  await ac()
  await dugme('Yeni Ekle').click()
  await fotoEkle('Fotoğraf Çek')
  await dosyaEkle('Ses.mp3')
  await yazi(/^Bu dosya türü eklenemez\./).waitFor()
  await yazi('Ses.mp3').waitFor({ state: 'detached' })
  await kaldir('IMG_0042.jpg').waitFor()
  // The title is still empty, so the photo alone has to bring up the question.
  await u.page.goBack()
  await yazi('Girdikleriniz kaydedilmeden silinecek.').waitFor()
})

test('files that got lost on their way to a new record wait in that record', async () => {
  await yeni('Hasar fotoğrafları')
  await dosyaEkle('Bir.pdf')
  await dosyaEkle('İki.pdf')
  // Only the upload path breaks, so the record itself is created and both files are left over.
  u.sunucu.denetim.ariza({ tur: 'kopuk', yol: '/ReminderAttachments/Upload' })
  await dugme('Kaydet').click()
  await yazi('Kayıt oluşturuldu; 2 dosya yüklenemedi. Kaydı açıp yeniden ekleyin.').waitFor()
  u.sunucu.denetim.arizalariKaldir()
  await dugme(/^Hasar fotoğrafları/).click()
  await kaldir('Bir.pdf').waitFor()
  await dugme('Kaydet').click()
  await listede()
  const dosyalar = bulunan('Hasar fotoğrafları')[0]?.attachments?.map((ek) => ek.fileName)
  // Compares the whole list, so a file sent twice or out of order would fail here.
  expect(dosyalar).toEqual(['Bir.pdf', 'İki.pdf'])
})

test('the form stays until every file has arrived, and opens again after a failure', async () => {
  await ac()
  await dugme(/^Dişçi randevusu/).click()
  await baslik().fill('Dişçi Perşembe')
  // Holds the upload until birak() is called, which gives the test time to look at the form in
  // between. For an existing record the upload starts when the file is chosen, without "Kaydet".
  const birak = await u.beklet('/ReminderAttachments/Upload')
  u.sunucu.denetim.ariza({ tur: 'durum', durum: 503, yol: '/ReminderAttachments/Upload' })
  await dosyaEkle()
  await dugme('Kapat').waitFor({ state: 'detached' })
  await u.page.goBack()
  // Going back during the upload must leave the form in place, with its fields locked.
  expect(await baslik().isDisabled()).toBe(true)
  birak()
  await yazi('Bağlı servise şu an ulaşılamıyor. Biraz sonra tekrar deneyin.').waitFor()
  await kaldir('Sözleşme.pdf').waitFor()
  u.sunucu.denetim.arizalariKaldir()
  await dugme('Kaydet').click()
  await listede()
  expect(bulunan('Dişçi Perşembe')[0]?.attachments?.length).toBe(1)
})

test('what a colleague has written for the house cannot be hidden from it', async () => {
  const [kayit] = bulunan('Yangın tüpleri kontrol tarihi')
  kayit!.sahip = 'mudur'
  await ac()
  await dugme(/^Yangın tüpleri/).click()
  // count() does not wait, so without this line a form that has not loaded yet would also give 0.
  await u.page.getByLabel('Tekrar').waitFor()
  expect(await u.page.getByLabel('Kim görsün').count()).toBe(0)
  await aciklama().fill('Firma arandı.')
  await dugme('Kaydet').click()
  await listede()
  expect(kayit).toMatchObject({ description: 'Firma arandı.', visibility: 1 })
})

test('a new reminder whose answer got lost is sent again without becoming two', async () => {
  await yeni('Kasa sayımı')
  // The server handles the request before the connection breaks, so the record exists although the
  // page got no answer.
  u.sunucu.denetim.ariza({ tur: 'kopuk', yol: '/Reminders/Create', islendiktenSonra: true })
  await dugme('Kaydet').click()
  await yazi(/Kaydedilmiş olabilir\./).waitFor()
  await u.page.goBack()
  await yazi('Kayıt gönderilmiş olabilir; Hatırlatıcılar listesinden kontrol edin.').waitFor()
  await dugme('Kal').click()
  u.sunucu.denetim.arizalariKaldir()
  await dugme('Tekrar Dene').click()
  await listede()
  // Two sends reached the server, and one record must be the result.
  expect(bulunan('Kasa sayımı').length).toBe(1)
})
