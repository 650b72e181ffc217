/*
 * Prints labels through the app and checks what it says about the outcome and which printer it
 * proposes next. `yazdir` goes through the menu and, by the text that it waits for, also checks
 * whether a printer is remembered.
 */
import { expect, test } from 'vitest'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yazi } = u

async function kartiAc(): Promise<void> {
  await u.ac(`/kart/stok/${u.dunya().stoklar[0]!.id}`)
}

/** Prints the label of the card; without a printer on the one that the app proposes. */
async function yazdir(yazici?: string): Promise<void> {
  await dugme('Diğer işlemler').click()
  await yazi('Etiket Yazdır').click()
  await yazi(yazici ? 'Yazıcı seçilmedi' : /^Yazıcı: /).waitFor()
  await dugme(/^Stok QR Etiketi/).click()
  if (yazici) await dugme(yazici).click()
}

test('a cancelled job is forgotten; the printer that printed is not', async () => {
  await kartiAc()
  // The job is still held back when it is cancelled, and is released only then. The next `yazdir`
  // with a name passes only if no printer was remembered, and the count of 2 stands for the two
  // later jobs.
  const birak = await u.beklet('/api/UzaktanEtiket/Gonder')
  await yazdir('Depo Etiket')
  await yazi("'Depo Etiket' yazıcısına gönderiliyor…").waitFor()
  await dugme('İptal').click()
  birak()
  await yazdir('Depo Etiket')
  await yazi('Etiket yazdırıldı.').waitFor()
  await yazdir()
  await expect.poll(() => u.sunucu.denetim.istekler('/UzaktanEtiket/').length).toBe(2)
})

test('a job without an answer may have been printed, one for a printer that is off was not', async () => {
  await kartiAc()
  await u.page.route('**/api/UzaktanEtiket/Gonder', (istek) => istek.abort('timedout'), { times: 1 })
  await yazdir('Resepsiyon Etiket')
  await yazi(/^Etiket bilgisayarda basılmış olabilir/).waitFor()
  await dugme('Tekrar Dene').click()
  await yazi('Bilgisayara iletildi; sonuç gelmedi.').waitFor()

  await dugme('Diğer işlemler').click()
  await yazi('Etiket Yazdır').click()
  await dugme('Değiştir').click()
  await dugme('Çamaşırhane Etiket').click()
  await dugme(/^Stok Etiketi/).click()
  await yazi('Yazıcının bağlı olduğu bilgisayar kapalı.').waitFor()
  await yazi(/yazıcı ajanının çalıştığından emin olun/).waitFor()
  await dugme('Kapat').click()
  await dugme('Diğer işlemler').click()
  await yazi('Etiket Yazdır').click()
  // The printer that was off has not taken the place of the one used before.
  await yazi('Yazıcı: Resepsiyon Etiket').waitFor()
})
