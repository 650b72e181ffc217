import { expect, test } from 'vitest'
import { CariHesapKartTip } from '#product/api/model/ortak.ts'
import { gorunenAd } from '#standin/urun/islemler/ortak.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme } = u

test('ten debtors are reminded in a row; the one without a usable number is named', async () => {
  const { hesaplar, defter } = u.dunya()
  // Largest balance first. The links are compared by position further down, so this order has to
  // be the one in which the page sends.
  const borclular = hesaplar
    .filter((hesap) => hesap.kartTuru === CariHesapKartTip.Musteri && defter.hesap(hesap).bakiye > 0)
    .sort((a, b) => defter.hesap(b).bakiye - defter.hesap(a).bakiye)
    .slice(0, 10)
  // The unusable number sits at index 3, in the middle, so that skipping it must not shift the
  // names and numbers that follow.
  borclular.forEach((hesap, i) => {
    hesap.telefon1 = i === 3 ? '155' : `0532 000 00 0${i}`
  })
  // The browser would open a window for each.
  await u.page.addInitScript(() => {
    // A `function` is needed here, because `this` has to be the clicked anchor. sessionStorage
    // keeps the addresses, one to a line, where `evaluate` can read them later.
    HTMLAnchorElement.prototype.click = function acilir() {
      sessionStorage.setItem('acilanlar', `${sessionStorage.getItem('acilanlar') ?? ''}${this.href}\n`)
    }
  })

  await u.ac('/alacaklar')
  await dugme('Seç').click()
  for (const hesap of borclular) {
    await u.page
      .getByRole('button', { name: new RegExp(gorunenAd(hesap)) })
      .first()
      .click()
  }
  await u.page.getByText('10 seçili').waitFor()
  await dugme('WhatsApp Gönder').click()
  // Nine links come from eight clicks here, as the first opens with "WhatsApp Gönder" itself.
  // Waiting for the counter keeps a click from landing on the step before.
  for (let sira = 2; sira <= 9; sira += 1) {
    await u.page.getByText(`(${sira}/9)`).waitFor()
    await dugme('Gönder').click()
  }
  await u.page.getByText('Kuyruk tamamlandı.').waitFor()
  await u.page.getByText('9 kişi için WhatsApp açıldı, 0 atlandı.').waitFor()
  await u.page.getByText(`Telefonu olmadığı için atlandı: ${gorunenAd(borclular[3]!)}`).waitFor()
  const acilanlar = await u.page.evaluate(() => sessionStorage.getItem('acilanlar') ?? '')
  const mesajlar = acilanlar
    .trim()
    .split('\n')
    .map((adres) => new URL(adres))
  const beklenen = borclular.filter((_, i) => i !== 3)
  // "0532 000 00 00" loses its spaces and gets a 9 in front, which gives wa.me/905320000000.
  // Comparing whole arrays checks number and order as well.
  expect(mesajlar.map(({ host, pathname }) => host + pathname)).toEqual(
    beklenen.map(({ telefon1 }) => `wa.me/9${telefon1?.replaceAll(' ', '')}`),
  )
  mesajlar.forEach(({ searchParams }, i) => {
    expect(searchParams.get('text')).toContain(`Sayın ${gorunenAd(beklenen[i]!)}, `)
  })
})

test('who collects from one debtor after the other goes on where the last one stood, and then back home', async () => {
  await u.ac('/ana-sayfa')
  await dugme(/^Tümünü gör/)
    .first()
    .click()
  const satirlar = dugme(/\d,\d\d ₺$/)
  for (const sira of [19, 39]) await satirlar.nth(sira).scrollIntoViewIfNeeded()
  const borclu = satirlar.nth(45)
  await borclu.scrollIntoViewIfNeeded()
  const yer = async () => Math.round((await borclu.boundingBox())!.y)
  const ilkYer = await yer()

  for (let i = 0; i < 3; i += 1) {
    // Once paid in full, the debtor drops out of the list and the next one moves up to index 45.
    // `borclu` is looked up anew at each use, so it must then show the text read here.
    const siradaki = await satirlar.nth(46).textContent()
    await borclu.click()
    await dugme('Tahsilat Al').click()
    await dugme(/^Tamamı/).click()
    await dugme('Kaydet').click()
    await u.page.getByText('Tahsilat kaydedildi.').waitFor()
    await dugme('Kapat').click()
    await dugme('Geri').click()
    await expect.poll(() => borclu.textContent()).toBe(siradaki)
    expect(await yer()).toBe(ilkYer)
  }
  // One step back has to be enough: the three collections may leave nothing behind in the history.
  await dugme('Geri').click()
  await u.page.waitForURL('**/ana-sayfa')
})

test('a round that has begun asks on its own page, whoever leads away from it', async () => {
  await u.ac('/alacaklar')
  await dugme('Seç').click()
  await dugme('Tümünü seç').click()
  await dugme('WhatsApp Gönder').click()
  await dugme('Atla').click()
  await dugme('Konaklama').click()
  await dugme('Ara').first().click()
  await u.page.getByRole('textbox', { name: 'Konaklama, müşteri, stok ara' }).fill('an')
  await dugme(/müşterinin tümünü gör/).click()
  await u.yazi('Sıradakilere hatırlatma gönderilmedi.').waitFor()
  await dugme('Atla').waitFor()
  await dugme('Devam Et').click()
  expect(u.yol()).toBe('/alacaklar')
})
