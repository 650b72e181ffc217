import { expect, test } from 'vitest'
import { CariHesapKartTip, CariIslemTip, RowStateTip } from '#product/api/model/ortak.ts'
import { MaliKalemTipi } from '#product/api/model/ticari_belge.ts'
import type { Stok, TicariBelge } from '#standin/urun/dunya/kayitlar.ts'
import { bugun, gunBasi } from '#standin/urun/dunya/zaman.ts'
import { ticariBelge } from '#standin/urun/islemler/ticari_belge.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, dunya } = u
/**
 * Built at each call, so the operation gets the world as it is then, and the first user as the one
 * who acts.
 */
const cagri = () => ({ dunya: dunya(), kullanici: u.sunucu.merkez.kullanicilar[0]! })
const hesap = (kartTuru: CariHesapKartTip) => dunya().hesaplar.find((aday) => aday.kartTuru === kartTuru)!
const barkodlular = () => dunya().stoklar.filter(({ aktif, barkod }) => aktif && barkod) as [Stok, Stok, Stok]
const sonBelge = () => dunya().belgeler.at(-1)!
/**
 * Reduces a document to pairs of card and quantity, in the order of its lines, so that a test can
 * compare them at a glance.
 */
const satirlari = (belge: TicariBelge) => belge.satirlar.map(({ stok, miktar }) => [stok?.id, miktar])

/** A sale of two cards written at another desk, with its collection. */
function satisYaz(): TicariBelge {
  const [bir, iki] = barkodlular()
  // Two such lines make a sale of 20 ₺, of which 5 ₺ are collected below. The rest stays open.
  const satir = (stok: Stok) => ({ stokId: stok.id, rowState: RowStateTip.Added, miktar: 1, birimFiyat: 10 })
  const tarih = gunBasi(bugun())
  const belge = {
    cariHesapId: hesap(CariHesapKartTip.Musteri).id,
    tarih,
    hareketler: [satir(bir), satir(iki)],
    maliKalemler: [
      { tipi: MaliKalemTipi.Iskonto, tutar: 0 },
      { tipi: MaliKalemTipi.Kdv, oran: 0 },
    ],
  }
  // Goes past the browser straight to the operation. It returns the id, by which the finished
  // document is then looked up.
  const id = ticariBelge.apiSatisBelgeCreateWithPaymentPost(
    {
      belge,
      tahsilatIslemAnahtari: 'baska-kasa',
      karsiHesapId: hesap(CariHesapKartTip.Kasa).id,
      islemTip: CariIslemTip.Nakit,
      tutar: 5,
    },
    cagri(),
  )
  return dunya().belgeler.find((aday) => aday.id === id)!
}

/**
 * Enters the barcodes by hand, one after the other; the same card given twice raises its quantity.
 * It needs at least one card, because the message of the last one is what it waits for.
 */
async function okut(...stoklar: Stok[]): Promise<void> {
  await dugme('Stok okut').click()
  for (const { barkod = '' } of stoklar) {
    await u.page.getByPlaceholder('Barkod yazın').fill(barkod)
    await dugme('Bul').click()
  }
  await u.page.getByText(new RegExp(`${stoklar.at(-1)?.ad}.*(eklendi|artırıldı)`)).waitFor()
  await dugme('Bitti').click()
}

const tahsilEt = async () => {
  await dugme('Kaydet ve Tahsilat Al').click()
  // The button in the dialog has the same name as the one that opens it, so the search is confined
  // to the dialog.
  await u.page.getByRole('dialog').getByRole('button', { name: 'Kaydet ve Tahsilat Al' }).click()
}

test.each([false, true])('sells three scanned things and takes the money; answer lost: %s', async (kayip) => {
  const [bir, iki, uc] = barkodlular()
  const musteri = hesap(CariHesapKartTip.Musteri)
  // The world already holds documents and receipts, so only the difference can be checked.
  const makbuzSayisi = dunya().makbuzlar.length
  const belgeSayisi = dunya().belgeler.length
  await u.ac(`/satis-islem/yeni?cari=${musteri.id}`)
  // The second card is scanned twice: four scans, but three lines, with the quantities 1, 2 and 1.
  await okut(bir, iki, uc, iki)
  // The browser itself may repeat a request on a fresh connection, so every answer is lost.
  if (kayip) u.sunucu.denetim.ariza({ tur: 'kopuk', yol: '/CreateWithPayment', islendiktenSonra: true })
  await tahsilEt()
  if (kayip) {
    await u.page.getByText('Kaydedilmiş olabilir. Tekrar Dene aynı işlemi gönderir').waitFor()
    // Lifted before the retry, which would otherwise lose its answer too.
    u.sunucu.denetim.arizalariKaldir()
    await dugme('Tekrar Dene').click()
  }
  await u.page.getByText('Satış ve tahsilat kaydedildi.').waitFor()

  // With a lost answer the server has already written the sale when the retry comes. One more
  // document and one more receipt mean that the repeat was recognised.
  expect(dunya().belgeler).toHaveLength(belgeSayisi + 1)
  expect(dunya().makbuzlar).toHaveLength(makbuzSayisi + 1)
  expect(sonBelge().hesap).toBe(musteri)
  expect(satirlari(sonBelge())).toEqual([
    [bir.id, 1],
    [iki.id, 2],
    [uc.id, 1],
  ])
  expect(dunya().defter.kalan(sonBelge())).toBe(0)
  await dugme('Satışı gör').click()
  await u.page.getByRole('heading', { name: sonBelge().belgeNo }).waitFor()
})

test('a sale waits for the scanned thing that it was opened with', async () => {
  const [okutulan] = barkodlular()
  // Held before the page opens, so the article named in the address is still missing while the
  // other line is entered.
  const birak = await u.beklet('/Stok/GetById')
  await u.ac(`/satis-islem/yeni?cari=${hesap(CariHesapKartTip.Musteri).id}&stok=${okutulan.id}`)
  await u.yazi('Stok ekleniyor…').waitFor()
  await dugme('Satır Ekle').click()
  await u.page.getByRole('dialog').getByLabel('Açıklama').fill('Kargo')
  await dugme('Tamam').click()
  await u.yazi('Genel Toplam').waitFor()
  // There is a line that could be saved, but the sale would lack the article it was opened for.
  expect(await dugme('Kaydet').isDisabled()).toBe(true)
  birak()
  await dugme('Kaydet').click()
  await u.page.getByText('Satış kaydedildi.').waitFor()
  // The line entered by hand stands first, as the article arrived after it.
  expect(sonBelge().satirlar).toMatchObject([{ aciklama: 'Kargo' }, { stok: okutulan }])
})

test('a sale that is paid for after midnight bears the new day', async () => {
  const besDakika = 5 * 60_000
  const [stok] = barkodlular()
  // The moment at which today began in Istanbul. Five minutes earlier, the page starts on the day
  // before.
  const geceYarisi = gunBasi(bugun()).toZonedDateTime('Europe/Istanbul').epochMilliseconds
  await u.page.clock.install({ time: geceYarisi - besDakika })
  await u.ac(`/satis-islem/yeni?cari=${hesap(CariHesapKartTip.Musteri).id}&stok=${stok.id}`)
  await dugme('Kaydet ve Tahsilat Al').click()
  const al = u.page.getByRole('dialog').getByRole('button', { name: 'Kaydet ve Tahsilat Al' })
  await al.waitFor()
  // The dialog is already open when the day changes. A date fixed at the opening of the form would
  // still be yesterday's.
  await u.page.clock.fastForward(besDakika)
  await al.click()
  await u.page.getByText('Satış ve tahsilat kaydedildi.').waitFor()
  expect(String(sonBelge().tarih.toPlainDate())).toBe(String(bugun()))
})

test('enters a delivery by hand and pays the supplier at once', async () => {
  const [stok] = barkodlular()
  const satici = hesap(CariHesapKartTip.Satici)
  await u.ac(`/alim-islem/yeni?cari=${satici.id}&stok=${stok.id}`)
  await u.page.getByLabel('Satıcı Belge No').fill('A-17')
  await dugme(new RegExp(stok.ad ?? '')).click()
  // 2,5 pieces at 40 ₺ make 100 ₺. After a payment of 60 ₺, 40 ₺ remain, which the books give as
  // 40_00.
  await u.page.getByLabel('Miktar').fill('2,5')
  await u.page.getByLabel('Birim Fiyat').fill('40')
  // As after a tap beside the sheet.
  await u.page.keyboard.press('Escape')
  await dugme('Devam Et').click()
  await dugme('Tamam').click()
  // An emptied rate counts as zero, as the saved document shows, so no tax is added to the 100 ₺.
  await u.page.getByLabel('KDV Oranı').fill('')
  await dugme('Kaydet ve Tediye Yap').click()
  const tutar = u.page.getByLabel('Tediye Tutarı')
  const ode = u.page.getByRole('dialog').getByRole('button', { name: 'Kaydet ve Tediye Yap' })
  await tutar.fill('60')
  const yol = '/CreateWithPayment'
  // Refuses one attempt. The amount typed before must still stand when the dialog is opened again,
  // and the second attempt goes through.
  u.sunucu.denetim.ariza({ tur: 'durum', durum: 400, detaylar: ['Kasa kapalı.'], kez: 1, yol })
  await ode.click()
  await u.page.getByText('Kasa kapalı.').waitFor()
  await dugme('Kaydet ve Tediye Yap').click()
  expect(await tutar.inputValue()).toBe('60')
  await ode.click()
  await u.page.getByText('Alım ve tediye kaydedildi.').waitFor()
  expect(sonBelge()).toMatchObject({
    hesap: satici,
    saticiBelgeNo: 'A-17',
    maliKalemler: [{}, { tipi: MaliKalemTipi.Kdv, oran: 0 }],
    tutar: 100_00,
  })
  expect(dunya().defter.kalan(sonBelge())).toBe(40_00)
})

test('one edit changes, removes and adds lines, after somebody else was faster', async () => {
  const belge = satisYaz()
  const [bir, , uc] = barkodlular()
  await u.ac(`/satis-islem/${belge.id}/duzenle`)
  await dugme('Satırı sil').first().waitFor()
  // There the line was deleted, and written anew.
  belge.satirlar[0]!.id = dunya().yeniId()
  dunya().degisti(belge)
  await dugme('Satırı sil').first().click()
  await u.page.getByText('Sayfayı yenileyip tekrar deneyin.').waitFor()
  await dugme('Formu yenile').click()
  await dugme('Yenile').click()
  // Waiting for the second delete button makes sure that both lines are back.
  await dugme('Satırı sil').nth(1).waitFor()

  // Another conflict, this time noticed on saving: the lines are the same, but the document has
  // changed since it was loaded.
  belge.aciklama = 'Öteki kasadan'
  dunya().degisti(belge)
  await dugme('Kaydet').click()
  await dugme('Formu yenile').click()
  await u.page.getByText('Öteki kasadan').waitFor()

  // Removes the second article, then raises the first from 1 to 2 and adds the third, so a single
  // save has to change, delete and insert.
  await dugme('Satırı sil').last().click()
  await okut(bir, uc)
  await dugme('Kaydet').click()
  await u.page.getByText('Satış belgesi güncellendi.').waitFor()
  expect(satirlari(belge)).toEqual([
    [bir.id, 2],
    [uc.id, 1],
  ])
  expect(belge.aciklama).toBe('Öteki kasadan')
})

test('cancels a sale together with its receipt', async () => {
  const belge = satisYaz()
  // The sale was written with its collection a moment ago, so the last receipt is the one that
  // belongs to it.
  const makbuz = dunya().makbuzlar.at(-1)!
  // It has paid for something else as well.
  makbuz.kalemler.push({ ...makbuz.kalemler[0]!, id: dunya().yeniId(), belge: undefined, tutar: 7_00 })
  dunya().degisti(makbuz)
  await u.ac('/finans/satislar')
  await dugme(new RegExp(belge.belgeNo)).click()
  await dugme('Diğer işlemler').click()
  await u.page.getByRole('menuitem', { name: 'İptal Et' }).click()
  await u.page.getByText(`Bağlı 1 makbuz da iptal edilecek (${makbuz.belgeNo}).`).waitFor()
  // The 5 ₺ collected for this sale and the 7 ₺ for something else make up the 12,00 ₺. The user
  // must learn that other debts open again too.
  await u.page.getByText(`${makbuz.belgeNo} (12,00 ₺) başka borçları da kapatıyor.`).waitFor()
  await u.page.getByLabel('İptal Nedeni').fill('Yanlış müşteri')
  await dugme('Makbuzlarıyla İptal Et').click()
  await u.page.getByText('Satış belgesi ve bağlı 1 makbuz iptal edildi.').waitFor()
  await u.page.getByText('Yanlış müşteri').waitFor()
  // The reason is typed once and has to be entered on the sale and on its receipt alike.
  expect([belge.iptal?.neden, makbuz.iptal?.neden]).toEqual(['Yanlış müşteri', 'Yanlış müşteri'])
})
