/*
 * Takes a customer's identity document through the whole path in the browser: choosing a picture,
 * uploading it, finding it in the list and deleting it. The tests make the server refuse, lose or
 * delay uploads, and compare the messages on the page with the documents that the account really
 * holds. What counts is that an uncertain upload ends as one document, not two.
 */
import { expect, test } from 'vitest'
import { musteriMi } from '#standin/urun/dunya/defter.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yazi } = u

test('an identity document is photographed, uploaded at the second attempt, and deleted', async () => {
  // An account without documents, so that the empty list is shown at first and the upload is the
  // only entry later.
  const hesap = u.dunya().hesaplar.find((aday) => musteriMi(aday) && aday.belgeler.length === 0)!
  await u.ac(`/musteriler/${hesap.id}`)
  await yazi('Henüz belge yok.').waitFor()
  await dugme('Belge Ekle').click()
  // The file has the name of a picture but holds plain text, so it must be refused by its content
  // and the upload stay disabled.
  await u.dosyaSec('Galeri', 'bozuk.jpg', Buffer.from('no picture'))
  await yazi('Fotoğraf okunamadı. Başka bir fotoğraf seçin.').waitFor()
  expect(await dugme('Yükle').isDisabled()).toBe(true)

  await u.dosyaSec('Kamera', 'IMG_1.jpg', await u.page.screenshot({ type: 'jpeg' }))
  const onizleme = u.page.getByRole('img', { name: 'Belge önizlemesi' })
  await onizleme.waitFor()
  // On a tablet, too, the frame is as wide as all that stands around it.
  await u.page.setViewportSize({ width: 800, height: 1280 })
  const [cerceve, yukle] = await Promise.all([onizleme.boundingBox(), dugme('Yükle').boundingBox()])
  // A precision of -1 allows a difference of less than 5 pixels.
  expect(cerceve?.width).toBeCloseTo(yukle!.width, -1)
  await u.page.setViewportSize({ width: 412, height: 892 })
  await dugme('Pasaport').click()
  // The blanks at both ends are there to be cut off; the stored text is compared without them.
  await u.page.getByLabel('Açıklama').fill(' Arka yüzü yok ')
  u.sunucu.denetim.ariza({ tur: 'durum', yol: '/BelgeYukle', durum: 503, kez: 1 })
  await dugme('Yükle').click()
  await yazi('Değişiklik yapılmamış görünüyor; tekrar deneyin.').waitFor()
  expect(hesap.belgeler).toEqual([])
  // The answer to the second attempt gets lost; the list of documents shows that it arrived.
  u.sunucu.denetim.ariza({ tur: 'html', yol: '/BelgeYukle', islendiktenSonra: true, kez: 1 })
  const birak = await u.beklet('/BelgeYukle')
  await dugme('Yükle').click()
  // While the answer is held back, the way back must be gone, so the form cannot be left during an
  // upload. Only then is the answer released.
  await dugme('Geri').waitFor({ state: 'detached' })
  birak()
  await yazi('Belge yüklendi.').waitFor()
  expect(hesap.belgeler).toMatchObject([{ belgeTipi: 2, aciklama: 'Arka yüzü yok' }])

  await u.page.waitForURL(`**/musteriler/${hesap.id}`)
  await dugme(/^belge-\d{8}-\d{6}\.jpg Pasaport/).click()
  await dugme('Sil').click()
  await yazi('Belge kalıcı olarak silinsin mi? Bu işlem geri alınamaz.').waitFor()
  await dugme('Sil').click()
  await yazi('Henüz belge yok.').waitFor()
  expect(hesap.belgeler).toEqual([])
})

test('a photo that may have arrived is not stored twice, and bears the kind that was chosen last', async () => {
  const hesap = u.dunya().hesaplar.find(musteriMi)!
  const adet = hesap.belgeler.length
  await u.ac(`/musteri-belge-ekle/${hesap.id}`)
  await u.dosyaSec('Galeri', 'IMG_1.jpg', await u.page.screenshot({ type: 'jpeg' }))
  u.sunucu.denetim.ariza({ tur: 'html', yol: '/BelgeYukle', islendiktenSonra: true, kez: 1 })
  // With the customer's details failing as well, the app cannot look up whether the photo arrived,
  // and must say that it may have.
  u.sunucu.denetim.ariza({ tur: 'durum', yol: '/Musteri/GetDetay', durum: 503 })
  await dugme('Yükle').click()
  await yazi(/Kaydedilmiş olabilir/).waitFor()
  u.sunucu.denetim.arizalariKaldir()
  // This attempt is answered with an error at once but carried out about four seconds later, so
  // the app looks too early and finds nothing.
  u.sunucu.denetim.ariza({ tur: 'durum', durum: 503, yol: '/BelgeYukle', gecIslenir: 4000, kez: 1 })
  // Removes what the first attempt stored; otherwise the check after the second would find that
  // document and report success.
  hesap.belgeler.length = adet
  await dugme('Tekrar Dene').click()
  await yazi(/Değişiklik yapılmamış görünüyor/).waitFor()
  await expect.poll(() => hesap.belgeler.length).toBe(adet + 1)
  // The kind is changed after the late upload has arrived. The next attempt must end with one new
  // document that bears this kind, not with a second one beside it.
  await dugme('Pasaport').click()
  await dugme('Yükle').click()
  await yazi('Belge yüklendi.').waitFor()
  expect(hesap.belgeler.slice(adet)).toMatchObject([{ belgeTipi: 2 }])
})
