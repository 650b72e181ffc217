/*
 * Follows one reminder from the guest's card through creation, editing and completion. The answer
 * to its creation is lost on purpose, and the world's records show whether trying again made a
 * second one.
 */
import { expect, test } from 'vitest'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yazi } = u

test("a guest's reminder is set once although its answer got lost, then changed and completed", async () => {
  const dunya = u.dunya()
  const musteriId = dunya.hatirlaticilar.find(({ hesapId }) => hesapId)?.hesapId
  await u.ac(`/konaklamalar/musteri/${musteriId}`)
  await dugme('Diğer işlemler').click()
  await u.page.getByRole('menuitem', { name: 'Bildirim Gönder' }).click()
  await dugme('Hatırlatıcı kur').click()
  await u.page.getByLabel('Başlık').fill('Kimlik fotokopisi')
  // The server carries out the request before the connection breaks, so the record may exist
  // although the page cannot know.
  u.sunucu.denetim.ariza({ tur: 'kopuk', yol: '/MusteriHatirlatici/Create', islendiktenSonra: true })
  await dugme('Kur').click()
  await yazi(/^Bağlantı koptu; bildirimin kaydedilip kaydedilmediği bilinmiyor\./).waitFor()
  u.sunucu.denetim.arizalariKaldir()
  await dugme('Tekrar Dene').click()
  await yazi('Bildirim kaydedildi.').waitFor()
  const kayitlar = dunya.hatirlaticilar.filter(({ title }) => title === 'Kimlik fotokopisi')
  // Matching against an array also checks its length, so a duplicate would fail here.
  expect(kayitlar).toMatchObject([{ hesapId: musteriId, portalda: true }])

  await dugme(/^Kimlik fotokopisi/).click()
  await u.page.getByRole('dialog').getByRole('button', { name: 'Düzenle' }).click()
  await yazi(/^Başlık ve not müşterinin portalında/).waitFor()
  await u.page.getByLabel('Başlık').fill('Kimlik fotokopisini al')
  await dugme('Kaydet').click()
  await dugme(/^Kimlik fotokopisini al/).click()
  await dugme('Tamamla').click()
  await yazi('Hatırlatıcı tamamlandı.').waitFor()
  // The record found earlier is read again; a new search by the old title would miss it after the
  // rename.
  expect(kayitlar[0]?.isCompleted).toBe(true)
})
