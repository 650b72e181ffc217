/*
 * Moves money through the forms of the app and then checks it twice: on the page, and in the
 * ledger of the test server, which the tests read directly. Accounts and documents are picked from
 * the generated data by their properties, balances are noted before the form is saved, and the
 * newest receipt is compared afterwards. Amounts are whole kuruş throughout, and are turned into
 * text only to be typed or to be found on a page. Besides collections and payments, the tests
 * cover a lost answer, a cancellation and the filters of the cash book.
 */
import { expect, test } from 'vitest'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { Para } from '#common/core/para/para.ts'
import { CariBelgeTip, CariHesapKartTip, CariIslemTip, TicariIslemTip } from '#product/api/model/ortak.ts'
import { makbuzTutari } from '#standin/urun/dunya/defter.ts'
import type { Hesap, TicariBelge } from '#standin/urun/dunya/kayitlar.ts'
import { bugun } from '#standin/urun/dunya/zaman.ts'
import { gorunenAd } from '#standin/urun/islemler/ortak.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yazi, dunya } = u
const defter = () => dunya().defter
const lira = (kurus: number) => Bicim.para(new Para(kurus))
/**
 * The form in which an amount stands in an input field: 105 kuruş becomes 1,05, without the
 * currency sign.
 */
const girdi = (kurus: number) => Bicim.paraGirdisi(new Para(kurus))

/** An account of a kind with at least two open documents, and those documents in their order. */
function borclu(kartTuru: CariHesapKartTip): { hesap: Hesap; ilk: TicariBelge; ikinci: TicariBelge } {
  for (const hesap of dunya().hesaplar) {
    const [ilk, ikinci] = defter()
      .hesap(hesap)
      .acikBelgeler.filter(
        ({ islem }) => (islem === TicariIslemTip.Alis) === (kartTuru === CariHesapKartTip.Satici),
      )
    if (hesap.kartTuru === kartTuru && ilk && ikinci) return { hesap, ilk, ikinci }
  }
  throw new Error('Nobody owes for two documents.')
}

/** The line of a form that stands for a document. */
const satir = ({ belgeNo }: TicariBelge) => u.page.getByRole('group', { name: belgeNo })
const tutarAlani = (belge: TicariBelge) => satir(belge).getByLabel('Tutar', { exact: true })

test('a collection is typed as one total, corrected in one line, and then stands in every book', async () => {
  const { hesap, ilk, ikinci } = borclu(CariHesapKartTip.Musteri)
  // Taken before the save, because the ledger changes with it and the expected figures are derived
  // from the old state.
  const [ilkKalan, bakiye] = [defter().kalan(ilk), defter().hesap(hesap).bakiye]
  await u.ac(`/musteriler/${hesap.id}`)
  await dugme('Tahsilat Al').click()
  const toplam = u.page.getByLabel('Tahsil Edilecek Tutar')
  // The total is spread over the documents in their order. It exceeds the first remainder by 105
  // kuruş, so the first line is filled up and 1,05 is left for the second.
  await toplam.fill(girdi(ilkKalan + 1_05))
  expect(await tutarAlani(ilk).inputValue()).toBe(girdi(ilkKalan))
  expect(await tutarAlani(ikinci).inputValue()).toBe('1,05')
  await tutarAlani(ikinci).fill('0,07')
  // The sum also runs the other way: with the second line cut to 7 kuruş, the total follows to the
  // first remainder plus 7.
  expect(await toplam.inputValue()).toBe(girdi(ilkKalan + 7))
  await dugme('Kaydet').click()
  await u.page.getByText('Tahsilat kaydedildi.').waitFor()

  const makbuz = dunya().makbuzlar.at(-1)!
  expect(makbuz.kalemler.map(({ belge, tutar }) => [belge, tutar])).toEqual([
    [ilk, ilkKalan],
    [ikinci, 7],
  ])
  // Every page behind the form shows it at once.
  await dugme('Kapat').click()
  // The balance has to fall by exactly what the two lines hold.
  await yazi(lira(bakiye - ilkKalan - 7)).waitFor()
  await dugme('Ticari').click()
  await u.page.getByRole('button', { name: new RegExp(`${gorunenAd(hesap)}.*${makbuz.belgeNo}`) }).click()
  await yazi(lira(ilkKalan + 7)).waitFor()
})

test('a lost answer is settled by trying again, and there is one receipt', async () => {
  const { hesap } = borclu(CariHesapKartTip.Musteri)
  const once = dunya().makbuzlar.length
  await u.ac(`/tahsilat?cari=${hesap.id}`)
  await dugme(/^Tamamı/).click()
  // The server carries out the save and only then drops the connection, so the page cannot know
  // whether the receipt exists.
  u.sunucu.denetim.ariza({ tur: 'kopuk', yol: '/CariBelge/CreateTahsilat', islendiktenSonra: true })
  await dugme('Kaydet').click()
  await u.page.getByText('Kaydedilmiş olabilir. Tekrar Dene aynı işlemi gönderir').waitFor()
  u.sunucu.denetim.arizalariKaldir()
  await dugme('Tekrar Dene').click()
  await u.page.getByText('Tahsilat kaydedildi.').waitFor()
  // The same operation was sent twice, yet only one receipt was added. A balance of zero shows
  // that the full amount was booked once.
  expect(dunya().makbuzlar).toHaveLength(once + 1)
  expect(defter().hesap(hesap).bakiye).toBe(0)
})

test('a supplier is paid for one purchase, and then for all that are left', async () => {
  const { hesap, ilk, ikinci } = borclu(CariHesapKartTip.Satici)
  // With a purchase named in the address, the form is tied to it: the other open purchase has no
  // line, and the account cannot be changed.
  await u.ac(`/alim-tediye?cari=${hesap.id}&alis=${ikinci.id}`)
  await satir(ikinci).waitFor()
  expect(await satir(ilk).count()).toBe(0)
  expect(await dugme('Değiştir').count()).toBe(0)
  await u.page.getByLabel('Ödenecek Tutar').fill(girdi(defter().kalan(ikinci)))
  await dugme('Kaydet').click()
  await u.page.getByText('Kasa çıkışı kaydedildi.').waitFor()
  // The remainder of the other purchase is untouched, which leaves something to pay in the second
  // half.
  expect([defter().kalan(ikinci), defter().kalan(ilk) > 0]).toEqual([0, true])

  // A cash-out to a supplier leads to the open purchases, and asks before it drops what was typed.
  await u.page.goto('/tediye')
  // Typed so that there is something to lose; choosing a supplier then has to be confirmed before
  // the form is left.
  await u.page.getByLabel('Açıklama').last().fill('Ocak')
  await dugme('Değiştir').click()
  await u.page.getByRole('dialog').getByRole('button', { name: 'Satıcı', exact: true }).click()
  await u.page.getByRole('textbox', { name: 'Ara' }).fill(gorunenAd(hesap))
  await u.page
    .getByRole('dialog')
    .getByRole('button', { name: gorunenAd(hesap) })
    .click()
  await dugme('Geç').click()
  // This time the address names no purchase, so the form covers all that are still open, and
  // paying the whole amount must leave none.
  await u.page.waitForURL(`**/alim-tediye?cari=${hesap.id}`)
  await dugme(/^Tamamı/).click()
  await dugme('Havale / EFT').click()
  await dugme('Kaydet').click()
  await u.page.getByText('Kasa çıkışı kaydedildi.').waitFor()
  expect(defter().hesap(hesap).acikBelgeler).toEqual([])
  expect(dunya().makbuzlar.at(-1)?.islemTip).toBe(CariIslemTip.HavaleEft)
})

test('a cash-out of three lines goes to a member of staff', async () => {
  const personel = dunya().hesaplar.find(({ kartTuru }) => kartTuru === CariHesapKartTip.Personel)!
  await u.ac(`/tediye?cari=${personel.id}`)
  await u.page.getByText(gorunenAd(personel)).waitFor()
  // Saving the untouched form must fail with a message and leave it usable, as the lines are
  // entered right after.
  await dugme('Kaydet').click()
  await u.page.getByText('En az bir satır ekleyin.').waitFor()
  // Three ways to write an amount: the dot groups thousands, so 1.250 is 125000 kuruş; the comma
  // starts the fraction, so 75,5 is 7550 and 0,05 is 5.
  for (const [sira, tutar, aciklama] of [
    [1, '1.250', 'Maaş'],
    [2, '75,5', 'Yol'],
    [3, '0,05', ''],
  ] as const) {
    // The form starts with one line, so only the second and the third have to be added.
    if (sira > 1) await dugme('Satır Ekle').click()
    const satiri = u.page.getByRole('group', { name: `Satır ${sira}` })
    await satiri.getByLabel('Tutar').fill(tutar)
    await satiri.getByLabel('Açıklama').fill(aciklama)
  }
  await dugme('Kaydet').click()
  await u.page.getByText('Kasa çıkışı kaydedildi.').waitFor()
  const makbuz = dunya().makbuzlar.at(-1)!
  expect(makbuz.hesap).toBe(personel)
  expect(makbuz.kalemler.map(({ tutar, aciklama }) => [tutar, aciklama])).toEqual([
    [1250_00, 'Maaş'],
    [75_50, 'Yol'],
    [5, undefined],
  ])
})

/** A receipt of today that counts. */
const bugunkuMakbuz = () =>
  defter()
    .gununMakbuzlari(bugun())
    .find(({ tur, iptal }) => tur === CariBelgeTip.TahsilatMakbuzu && !iptal)!

test('a manager cancels a receipt, and its money is gone from the book', async () => {
  const makbuz = bugunkuMakbuz()
  const bakiye = defter().hesap(makbuz.hesap).bakiye
  await u.girisYap('mudur')
  // Exact, because the name of another company begins with the same words.
  await u.page.getByText('Defne Konukevi', { exact: true }).click()
  await u.page.waitForURL('**/ana-sayfa')
  await u.page.goto(`/makbuz/${makbuz.id}`)
  await dugme('Diğer işlemler').click()
  await u.page.getByRole('menuitem', { name: 'İptal Et' }).click()
  // The first confirmation is sent without a reason and must be refused; only the second goes
  // through.
  await dugme('İptal Et').click()
  await u.page.getByText('İptal Nedeni zorunlu alan').waitFor()
  await u.page.getByLabel('İptal Nedeni').fill('Yanlış kişi')
  await dugme('İptal Et').click()
  await u.page.getByText('İptal edilmiş belge.').waitFor()
  expect(makbuz.iptal?.neden).toBe('Yanlış kişi')
  // Cancelling puts the debt back: if 200 of 500 had been collected, the balance rises from 300 to
  // 500 again.
  expect(defter().hesap(makbuz.hesap).bakiye).toBe(bakiye + makbuzTutari(makbuz))

  await u.page.goto('/finans/defter')
  await u.page.getByRole('button', { name: new RegExp(`İptal.*${makbuz.belgeNo}.*iptal edildi`) }).waitFor()
  // Read after the cancellation, so the receipt no longer counts towards the expected sum,
  // although the book still lists it as cancelled.
  const giris = defter()
    .gununMakbuzlari(bugun())
    .filter(({ tur, iptal }) => tur === CariBelgeTip.TahsilatMakbuzu && !iptal)
  await u.page
    .getByText(lira(giris.reduce((toplam, aday) => toplam + makbuzTutari(aday), 0)))
    .first()
    .waitFor()
})

test('nobody but a manager is offered to cancel a receipt', async () => {
  await u.ac(`/makbuz/${bugunkuMakbuz().id}`)
  await dugme('Diğer işlemler').click()
  // Polled, as the menu may still be filling. The comparison covers the whole menu, so one more
  // entry would fail it.
  await expect.poll(() => u.page.getByRole('menuitem').allTextContents()).toEqual(['Makbuzu Paylaş (PDF)'])
})

test('the book of yesterday shows one account and one channel', async () => {
  const dun = bugun().subtract({ days: 1 })
  const beklenen = defter()
    .gununMakbuzlari(dun)
    .filter(({ islemTip }) => islemTip === CariIslemTip.KrediKarti)
  // The account to filter by comes from the first card receipt of that day, which guarantees at
  // least one hit.
  const hesap = beklenen[0]!.kalemler[0]!.karsiHesap!
  await u.ac('/finans/defter')
  await dugme('Önceki gün').click()
  await u.page.getByText(Bicim.tarih(dun.toPlainDateTime())).waitFor()
  await u.page.getByLabel('Kasa / Banka').selectOption(hesap.id)
  await dugme('Kart').first().click()
  // A receipt belongs to the account as soon as one of its lines went through it. The count on the
  // page must match exactly, and then the number of each such receipt must be found.
  const ayniHesap = beklenen.filter(({ kalemler }) => kalemler.some(({ karsiHesap }) => karsiHesap === hesap))
  await u.page.getByText(`${ayniHesap.length} kayıt`, { exact: true }).waitFor()
  for (const { belgeNo } of ayniHesap) await u.page.getByText(belgeNo).first().waitFor()
})
