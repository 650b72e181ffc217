import { expect, test } from 'vitest'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { Para } from '#common/core/para/para.ts'
import { MenuEnum } from '#product/api/model/ortak.ts'
import { musteriMi } from '#standin/urun/dunya/defter.ts'
import type { Hesap } from '#standin/urun/dunya/kayitlar.ts'
import { gorunenAd } from '#standin/urun/islemler/ortak.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yazi, dunya } = u

/** A customer who owes, has a phone, and shares the name with nobody. */
function borclu(): { hesap: Hesap; bakiye: number } {
  // Groups all accounts, not just customers, because another kind of account with the same shown
  // name would also spoil the search for a single hit.
  const adlar = Map.groupBy(dunya().hesaplar, gorunenAd)
  // Exactly one telephone leaves no doubt about which number is to be dialled. The world must hold
  // such an account, since a missing one is not handled here.
  const hesap = dunya().hesaplar.find(
    (aday) =>
      musteriMi(aday) &&
      aday.telefon1 &&
      !aday.telefon2 &&
      adlar.get(gorunenAd(aday))?.length === 1 &&
      dunya().defter.hesap(aday).bakiye > 0,
  )!
  return { hesap, bakiye: dunya().defter.hesap(hesap).bakiye }
}

test('a debtor is found, called and opened', async () => {
  const { hesap, bakiye } = borclu()
  await u.ac('/musteriler')
  await dugme('Borçlu').click()
  // The label gains a number once the filter has been applied, so the search below starts from the
  // filtered list.
  await dugme(/^Borçlu · \d+$/).waitFor()
  await u.page.getByRole('textbox', { name: 'Ad, soyad veya telefon ara' }).fill(gorunenAd(hesap))
  await yazi('1 hesap').waitFor()

  // Not awaited yet: the promise settles when the page clicks a link by script, and the
  // replacement must be in place before the swipe. It hands over the address instead of following
  // it.
  const aranan = u.page.evaluate(
    () =>
      new Promise((coz) => {
        HTMLAnchorElement.prototype.click = function () {
          coz(this.href)
        }
      }),
  )
  const satir = dugme(new RegExp(`^${gorunenAd(hesap)}`))
  const { x, y } = (await satir.boundingBox())!
  // A swipe to the right over 160 pixels. The eight steps make the page see a movement, not one
  // jump from start to end.
  await u.page.mouse.move(x + 60, y + 20)
  await u.page.mouse.down()
  await u.page.mouse.move(x + 220, y + 20, { steps: 8 })
  await u.page.mouse.up()
  await u.page.getByRole('button', { name: 'Ara', exact: true }).last().click()
  // Everything but digits is dropped and +9 put in front, so a number kept as 0555 000 00 00 is
  // dialled as +905550000000.
  expect(await aranan).toBe(`tel:+9${hesap.telefon1?.replace(/\D/g, '')}`)

  await satir.click()
  await u.page.waitForURL(`**/musteriler/${hesap.id}`)
  // The dot between thousands is escaped for the pattern. The word for overdue is optional, as the
  // chosen debt may be of either kind.
  await yazi(new RegExp(`^${Bicim.para(new Para(bakiye)).replace('.', '\\.')} (gecikmiş )?B$`)).waitFor()
  // The row in the list behind it may still show its own.
  await dugme('Tahsilat Al').last().waitFor()
})

test('open debts beside an advance say why they are not the balance', async () => {
  const melis = dunya().hesaplar.find((hesap) => gorunenAd(hesap) === 'Melis Duru')!
  await u.ac(`/musteriler/${melis.id}`)
  // The three amounts belong together: an advance of 2.000,00 less an open debt of 100,00 leaves
  // 1.900,00 in the customer's favour.
  await yazi('1.900,00 ₺ A').waitFor()
  await u.page.getByText('Konaklama', { exact: true }).first().click()
  await yazi('Alacağı 2.000,00 ₺').waitFor()
  await yazi('100,00 ₺').waitFor()
})

test('who may not see customers finds neither their list nor a card, wherever the way begins', async () => {
  // Somebody with a current stay is found through the list of stays too, which gives the test a
  // second way to the card.
  const konaklama = dunya().aktifler()[0]!
  const { id } = konaklama.hesap
  u.sunucu.merkez.kullanicilar[0]!.gizliMenuler = [MenuEnum.Musteriler]
  await u.ac('/musteriler')
  // Waiting for the supplier button first makes the count of zero below speak of a finished page,
  // not of one still loading.
  await dugme('Satıcı').waitFor()
  expect(await dugme('Müşteri').count()).toBe(0)

  await u.page.goto('/konaklamalar')
  await u.page.getByRole('textbox', { name: 'Müşteri, oda ara' }).fill(gorunenAd(konaklama.hesap))
  await yazi(gorunenAd(konaklama.hesap)).waitFor()
  expect(await dugme(new RegExp(`^${gorunenAd(konaklama.hesap)}`)).count()).toBe(0)

  const yollar = [
    'musteriler',
    'konaklamalar/musteri',
    'cari/musteri',
    'musteri-hareketler',
    'cari-form/musteri',
  ]
  for (const yol of yollar) {
    await u.page.goto(`/${yol}/${id}`)
    await yazi('Müşterileri görme izniniz yok.').waitFor()
  }
  // The message alone would not do: the card's data must not even have been requested.
  expect(u.sunucu.denetim.istekler('/CariHesap/GetById')).toEqual([])
})

test('a right that is away for a moment takes no form with it that is being filled in', async () => {
  await u.ac('/cari-form/musteri')
  const ad = u.page.getByRole('textbox', { name: 'Ad', exact: true })
  await ad.fill('Nermin')
  const kullanici = u.sunucu.merkez.kullanicilar[0]!
  const { gizliMenuler = [] } = kullanici
  // A new array is assigned instead of pushing into the old one, so that the old one can be put
  // back unchanged below.
  kullanici.gizliMenuler = [...gizliMenuler, MenuEnum.Musteriler]
  u.sunucu.denetim.istekleriUnut()
  await dugme('Kaydet').click()
  await yazi('Bu işlem için yetkiniz yok.').waitFor()
  // The refusal makes the app fetch the rights anew, once. The typed name is checked after that,
  // because the fresh rights are what could take the form away.
  await expect.poll(() => u.sunucu.denetim.istekler('/MenuYetki').length).toBe(1)
  expect(await ad.inputValue()).toBe('Nermin')
  kullanici.gizliMenuler = gizliMenuler
  await dugme('Kaydet').click()
  await yazi('Cari hesap kaydedildi.').waitFor()
})

test('a new QR code is reported although the card cannot be read again, and the dead one is gone', async () => {
  const { hesap } = borclu()
  // Kept as a value beforehand, since the record itself is changed by the renewal.
  const eskiKod = hesap.qrKodu
  await u.ac(`/musteriler/${hesap.id}`)
  const qrAc = async () => {
    await dugme('Diğer işlemler').click()
    await u.page.getByRole('menuitem', { name: "Hesap QR'ı" }).click()
  }
  await qrAc()
  const sembol = u.page.getByRole('img', { name: 'Hesap QR kodu' })
  const tekrar = u.page.getByRole('dialog').getByRole('button', { name: 'Tekrar Dene' })
  await sembol.waitFor()
  // Set after the symbol has come and without a number of times, so that reading the card keeps
  // failing until the faults are lifted.
  u.sunucu.denetim.ariza({ tur: 'durum', yol: '/CariHesap/GetById', durum: 500 })
  await dugme("QR'ı Yenile").click()
  await dugme('Yenile').click()
  await yazi('QR kodu yenilendi.').waitFor()
  expect(hesap.qrKodu).not.toBe(eskiKod)
  await tekrar.waitFor()
  expect(await sembol.count()).toBe(0)
  await dugme('Kapat').click()
  // Closing and opening again must not bring back the old symbol from what the page still
  // remembers.
  await qrAc()
  await tekrar.waitFor()
  expect(await sembol.count()).toBe(0)
  u.sunucu.denetim.arizalariKaldir()
  await tekrar.click()
  await sembol.waitFor()
})

test('an invitation to the portal is made once and does not stay on the screen', async () => {
  const { hesap } = borclu()
  await u.ac(`/musteriler/${hesap.id}`)
  const davetAc = async () => {
    await dugme('Diğer işlemler').click()
    await u.page.getByRole('menuitem', { name: 'Portal Daveti (QR)' }).click()
  }
  await davetAc()
  // Fails one time only, so the same button succeeds at the second press.
  u.sunucu.denetim.ariza({ tur: 'durum', yol: '/DavetKoduUret', durum: 403, kez: 1 })
  await dugme('Davet Üret').click()
  await yazi('Bu işlem yapılamadı. Yetkinizi ve kartı kontrol edin.').waitFor()
  await dugme('Davet Üret').click()
  await u.page.getByRole('img', { name: 'Portal davet QR kodu' }).waitFor()
  await yazi(/^H-/).waitFor()
  // Imitates the app going into the background: the property on the document hides the browser's
  // own, and the event makes the page look at it.
  await u.page.evaluate(() => {
    Object.defineProperty(document, 'hidden', { value: true, configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  })
  // The code has to leave the document altogether; being hidden would not be enough.
  await u.page.getByText(/^H-/).waitFor({ state: 'detached' })
  await davetAc()
  await dugme('Davet Üret').waitFor()
})
