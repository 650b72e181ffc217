/*
 * Tests the collection and payment forms in a real browser page against a fake server. The setup
 * helper signs in, queues the answers by address and opens the screen, and the tests then fill in
 * fields, save, and check both what is shown and what was sent. Where an address has several
 * answers they are used in order, so a list of answers mirrors the reads that a scenario causes:
 * on opening, on saving, and after a refusal. Day changes are driven by hand through the function
 * that gunSonu returns.
 */
import type { ReactNode } from 'react'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { type DenemeSunucusu, ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { gunSonu } from '#common/core/test/gun_sonu.ts'
import { tazele } from '#common/core/veri/tazelik.ts'
import { Router } from '#common/platform/gezinme/router.ts'
import { erisilebilir } from '#common/widgets/test/erisilebilir.ts'
import { acikBorclarProvider } from '../application/kasa_provider.ts'
import { TahsilatEkrani } from './tahsilat_ekrani.tsx'
import { TediyeEkrani } from './tediye_ekrani.tsx'

async function ac(ekran: ReactNode | Router, hazirla?: (sunucu: DenemeSunucusu) => void) {
  // The order matters: the session exists before the screen asks for anything, and the answers of
  // the test are in place before the screen opens, because its first reads start at once.
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla(
    '/api/CariBelge/GetFormSecenekleri',
    zarf({
      paraHesaplari: [{ id: 'kasa', ad: 'Merkez Kasa', kartTuru: 2 }],
      varsayilanCariHesap: { hesapId: 'genel', hesapAdi: 'Genel Giderler' },
    }),
  )
  // The first read of an account fails and the second finds it, so a test can go through the error
  // and then through trying again.
  sunucu.cevapla(
    '/api/CariHesap/GetById',
    ret(404, undefined, ['Kart yok.']),
    zarf({ id: 'p1', ad: 'Ali', kartTuru: 4 }),
  )
  sunucu.cevapla('/api/Kasa/GetAcikAlisBelgeleri', zarf([]))
  hazirla?.(sunucu)
  await ekranAc(ekran, container)
  return { container, sunucu }
}

/**
 * A locator looks its element up when it is used, so this one serves all tests, even after a form
 * has been drawn anew.
 */
const kaydet = page.getByRole('button', { name: 'Kaydet' })

test('a form that was opened for an account never falls back to another one', async () => {
  const { sunucu } = await ac(<TediyeEkrani cari="p1" />)
  await expect.element(page.getByText('Kart yok.')).toBeVisible()
  // The server does offer a default account here, so its absence shows that the form did not
  // replace the account that failed to load.
  expect(page.getByText('Genel Giderler').elements()).toEqual([])
  await page.getByLabelText('Tutar').fill('5')
  await kaydet.click()
  await expect.element(page.getByRole('alert').getByText('Cari hesap seçin.')).toBeVisible()
  // The missing account stops the receipt in the form itself; nothing reaches the server.
  expect(sunucu.gelenler('/api/CariBelge/CreateTediye')).toEqual([])

  await erisilebilir()

  await page.getByRole('button', { name: 'Tekrar Dene' }).click()
  await expect.element(page.getByText('Ali', { exact: true })).toBeVisible()
  await expect.element(page.getByText('Personel')).toBeVisible()
})

test.each([
  ['a purchase and its supplier', 's1', 'a1', false],
  ['a purchase alone', undefined, 'a1', true],
  ['a supplier alone', 's1', undefined, true],
])('a payment that was opened for %s', async (_, cari, alis, degisir) => {
  await ac(<TahsilatEkrani tur="tediye" cari={cari} alis={alis} />)
  const alan = page.getByRole('group', { name: 'Satıcı' })
  await expect.element(alan).toBeVisible()
  // The button is what changes the supplier. It is absent only where both the purchase and its
  // supplier were given, since another supplier would not fit that purchase.
  expect(alan.getByRole('button').elements()).toHaveLength(degisir ? 1 : 0)
})

/**
 * One id serves as debt, source document and document number, so a debt can be found on the page
 * and in the sent body by the same text.
 */
const borc = (id: string, kalan: number) => ({ id, kalan, kaynakBelge: { id, belgeNo: id, islem: 3 } })
const yol = '/api/CariBelge/CreateTahsilat'
/**
 * Finds the amount of one debt by the group that carries its document number; the label alone
 * would match several fields.
 */
const tutar = (ad: string) => page.getByRole('group', { name: ad }).getByLabelText('Tutar')

const ikiBorc = zarf({ satirlar: [borc('K-1', 100), borc('K-2', 50)] })
test.each([409, 400])(
  'debts that a refusal (%i) speaks of are read again: an amount goes with its debt, and the others stay',
  async (durum) => {
    // The debts are read on opening, again on saving, and a third time after the refusal, when
    // only K-2 is left.
    const { sunucu } = await ac(<TahsilatEkrani tur="tahsilat" cari={undefined} />, (hazirlanan) => {
      const birBorc = zarf({ satirlar: [borc('K-2', 50)] })
      hazirlanan.cevapla('/api/CariBelge/GetAcikBorclar', ikiBorc, ikiBorc, birBorc)
      hazirlanan.cevapla(yol, ret(durum, undefined, ['K-1 değişti.']), zarf({ id: 't1', tutar: 20 }))
    })
    // 120 is spread over the debts in their order: 100 fills K-1 and the remaining 20 goes to K-2.
    // When K-1 disappears its 100 leaves with it, and the total falls to 20.
    await page.getByLabelText('Tahsil Edilecek Tutar').fill('120')
    await kaydet.click()
    await expect.element(page.getByText('K-1 değişti.')).toBeVisible()
    await expect.element(page.getByText('K-1 artık açık değil; 100,00 ₺ formdan çıkarıldı.')).toBeVisible()
    await expect.element(tutar('K-2')).toHaveValue('20,00')
    await expect.element(page.getByLabelText('Tahsil Edilecek Tutar')).toHaveValue('20,00')
    await erisilebilir()

    await kaydet.click()
    await expect.element(page.getByText('Tahsilat kaydedildi.')).toBeVisible()
    const [ilk, ikinci] = sunucu.gelenler(yol).map(({ govde }) => govde)
    // The second attempt carries the same islemAnahtari as the refused one, although its lines
    // have changed.
    expect(ikinci).toMatchObject({
      islemAnahtari: (ilk as { islemAnahtari: string }).islemAnahtari,
      kalemler: [{ kaynakBelgeId: 'K-2', tutar: 20 }],
    })
  },
)

test('no debt is collected that a colleague has settled since it was shown', async () => {
  // Between opening and saving, what is left of K-1 drops from 100 to 99.99, so the typed 100 is
  // too much by the smallest possible step.
  const { sunucu } = await ac(<TahsilatEkrani tur="tahsilat" cari={undefined} />, (hazirlanan) => {
    const azalan = zarf({ satirlar: [borc('K-1', 99.99), borc('K-2', 50)] })
    hazirlanan.cevapla('/api/CariBelge/GetAcikBorclar', ikiBorc, azalan)
    hazirlanan.cevapla(yol, zarf({ id: 't1', tutar: 99.99 }))
  })
  await tutar('K-1').fill('100')
  await kaydet.click()
  await expect.element(page.getByText(/^Tutarlar bu arada değişti/)).toBeVisible()
  await expect.element(page.getByText('Tutar, belgenin kalan tutarını aşamaz.')).toBeVisible()
  // The debts are compared before sending, so the receipt was held back without a request to
  // create it.
  expect(sunucu.gelenler(yol)).toEqual([])
  await tutar('K-1').fill('99,99')
  await kaydet.click()
  await expect.element(page.getByText('Tahsilat kaydedildi.')).toBeVisible()
})

test('debts that cannot be read again stay as they were, and so does what is typed', async () => {
  const { sunucu } = await ac(<TahsilatEkrani tur="tahsilat" cari={undefined} />, (hazirlanan) => {
    // The third answer, the read after the refusal, is a lost connection. The fourth lets the
    // second attempt read the debts and go through.
    hazirlanan.cevapla('/api/CariBelge/GetAcikBorclar', ikiBorc, ikiBorc, 'yok', ikiBorc)
    hazirlanan.cevapla(yol, ret(400, undefined, ['Kasa kapalı.']), zarf({ id: 't1', tutar: 70 }))
  })
  await tutar('K-1').fill('70')
  await kaydet.click()
  await expect.element(page.getByText('API’ye bağlanılamadı.')).toBeVisible()
  await expect.element(tutar('K-1')).toHaveValue('70')
  await kaydet.click()
  await expect.element(page.getByText('Tahsilat kaydedildi.')).toBeVisible()
  expect(sunucu.gelenler(yol)).toHaveLength(2)
})

test('while its outcome is open, a form shows what trying again would send', async () => {
  // The clock is taken over before the form opens, so that it starts on 18.03.2026 and the test
  // decides when midnight comes.
  const geceYarisi = gunSonu()
  const router = new Router({
    routes: [
      { path: '/', page: () => null },
      { path: '/tahsilat', page: () => <TahsilatEkrani tur="tahsilat" cari={undefined} /> },
    ],
  })
  // The start page stays beneath the form, which gives the later step back somewhere to go.
  void router.push('/tahsilat')
  const { container } = await ac(router, (hazirlanan) => {
    hazirlanan.cevapla(
      '/api/CariBelge/GetAcikBorclar',
      zarf({ satirlar: [borc('K-1', 100)] }),
      zarf({ satirlar: [borc('K-1', 100)] }),
      zarf({ satirlar: [borc('K-1', 30)] }),
    )
    // A lost connection leaves it unknown whether the receipt was stored; the answer to the second
    // attempt is a plain refusal.
    hazirlanan.cevapla(yol, 'yok', ret(400, undefined, ['Kasa kapalı.']))
  })
  await page.getByLabelText('Tahsil Edilecek Tutar').fill('70')
  await kaydet.click()
  await expect.element(page.getByText(/Kaydedilmiş olabilir/)).toBeVisible()
  geceYarisi(container)
  tazele(container)
  // Waits until the new remainder of 30,00 has really arrived. Without this, the checks below
  // could pass merely because the old debts were still there.
  await expect
    .poll(() => container.read(acikBorclarProvider('genel')).value?.satirlar[0]?.kalan.kurus)
    .toBe(3000)
  // The total stands after the lines, so the last match is the total of what was sent: 70, not the
  // 30 that is now open.
  await expect.element(page.getByText('70,00 ₺').last()).toBeVisible()
  await expect.element(page.getByText('18.03.2026')).toBeVisible()
  await page.getByRole('button', { name: 'Vazgeç' }).click()
  const gun = page.getByText(/18\.03\.2026 tarihli Günlük Defter/)
  await expect.element(gun).toBeVisible()

  // A refusal opens the form again, which now is of today. What may have been stored is not.
  await page.getByRole('button', { name: 'Kal' }).click()
  await page.getByRole('button', { name: 'Tekrar Dene' }).click()
  await expect.element(page.getByText('Kasa kapalı.')).toBeVisible()
  await expect.element(page.getByText('19.03.2026')).toBeVisible()
  void router.back()
  // The first attempt may still have been stored on the 18th, so leaving must name that day even
  // though the form has moved on to the 19th.
  await expect.element(gun).toBeVisible()
})

test('a receipt is of the day on which it is saved, unless another was chosen', async () => {
  const geceYarisi = gunSonu()
  const { container, sunucu } = await ac(<TediyeEkrani cari={undefined} />, (hazirlanan) => {
    hazirlanan.cevapla('/api/CariBelge/CreateTediye', ret(400, undefined, ['Kasa kapalı.']))
  })
  // Matched by the beginning of its name only, because the button also shows the date, which
  // changes during the test.
  const tarih = page.getByRole('button', { name: /^Tarih/ })
  await page.getByLabelText('Tutar').fill('5')
  geceYarisi(container)
  await expect.element(tarih).toHaveTextContent('19.03.2026')
  await kaydet.click()
  await expect.element(page.getByText('Kasa kapalı.')).toBeVisible()
  expect(sunucu.gelenler('/api/CariBelge/CreateTediye')[0]?.govde).toMatchObject({
    tarih: '2026-03-19T00:00:00.000',
  })

  // From here on the day is chosen by hand, and a further midnight, to the 20th, must leave it
  // alone.
  await tarih.click()
  await page.getByRole('dialog').getByText('18', { exact: true }).click()
  geceYarisi(container, 20)
  await expect.element(tarih).toHaveTextContent('18.03.2026')
})
