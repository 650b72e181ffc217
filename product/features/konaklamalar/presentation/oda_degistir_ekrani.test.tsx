/*
 * Runs the change-of-room form in a browser against a fake server. The tests cover beds that are
 * slow to arrive, a day that ends while the form is open, a refusal that must not outlive the
 * place it was about, and a submission whose outcome is unknown. The helpers open the form with a
 * single room and pick that room.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { bekle } from '#common/core/test/bekle.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { type DenemeSunucusu, ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { gunSonu } from '#common/core/test/gun_sonu.ts'
import { OdaDegistirEkrani } from './oda_degistir_ekrani.tsx'

const onayla = page.getByRole('button', { name: 'Onayla' })

/** The form of a stay, with one room on offer. */
async function ac(yataklar: Parameters<DenemeSunucusu['cevapla']>[1]) {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla('/api/Konaklama/GetOdaDegistirForm', zarf({ odalar: [{ id: 'o1', metin: 'Oda 101' }] }))
  sunucu.cevapla('/api/Konaklama/BosYataklar', yataklar)
  await ekranAc(<OdaDegistirEkrani konaklamaId="k1" />, container)
  return { container, sunucu }
}

async function odaSec() {
  await page.getByRole('button', { name: 'Seç' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Oda 101' }).click()
}

test('beds that are still on their way are not reported as missing', async () => {
  // Resolved by hand further down, so the test decides how long the beds stay on their way.
  const yataklar = Promise.withResolvers<'yok'>()
  await ac(() => yataklar.promise)
  // Confirming too early is deliberate: it marks the form as tried, and from then on missing
  // choices are reported. Only so could a premature message about the beds appear after the room
  // is picked.
  await onayla.click()
  await expect.element(page.getByText('Yeni Oda seçin.')).toBeVisible()

  await odaSec()
  await expect.element(onayla).toBeDisabled()
  // Checked at once and without waiting, as the point is that the message is absent while the
  // answer is still open.
  expect(page.getByText('Boş yataklar alınamadı.').elements()).toEqual([])

  yataklar.resolve('yok')
  await expect.element(page.getByText('Boş yataklar alınamadı.')).toBeVisible()
})

test('at midnight an open form says that its day has changed, and sends the day that it shows', async () => {
  const geceYarisi = gunSonu()
  const { container, sunucu } = await ac(zarf({}))
  sunucu.cevapla('/api/Konaklama/OdaDegistir', zarf('k1'))
  await odaSec()
  // Shows that the notice comes from midnight and is not there from the start.
  expect(page.getByText(/Gün değişti/).elements()).toEqual([])
  geceYarisi(container)
  await expect.element(page.getByText('Gün değişti: tarih artık 19.03.2026.', { exact: false })).toBeVisible()
  await onayla.click()
  // The day sent must be the one the notice named, 19.03.2026, written as the start of that day.
  await vi.waitFor(() =>
    expect(sunucu.gelenler('/api/Konaklama/OdaDegistir')[0]?.govde).toMatchObject({
      degisimTarihi: '2026-03-19T00:00:00.000',
    }),
  )
})

test('a refusal of one place is not said of the next', async () => {
  const yatak = (no: string) => ({ id: no, no, dolu: false })
  const { sunucu } = await ac(zarf({ yatakSayisi: 2, yataklar: [yatak('A'), yatak('B')] }))
  // The refusal names bed A, so choosing bed B has to remove it although nothing new has been
  // sent.
  sunucu.cevapla('/api/Konaklama/OdaDegistir', ret(409, undefined, ['Yatak A dolu.']))
  await odaSec()
  await page.getByText('A', { exact: true }).click()
  await onayla.click()
  await expect.element(page.getByText('Yatak A dolu.')).toBeVisible()
  await page.getByText('B', { exact: true }).click()
  await expect.element(page.getByText('Yatak A dolu.')).not.toBeInTheDocument()
})

test('while its outcome is open, a change of room shows the day that trying again would send', async () => {
  const geceYarisi = gunSonu()
  const { container, sunucu } = await ac(zarf({}))
  // With no proper answer the form cannot know whether the change was saved, and it says so.
  sunucu.cevapla('/api/Konaklama/OdaDegistir', 'yok')
  await odaSec()
  await onayla.click()
  await expect.element(page.getByText(/Kaydedilmiş olabilir/)).toBeVisible()
  geceYarisi(container)
  // The old date is already on show, so the check below would pass at once. The pause gives a
  // wrong change to the 19th time to appear.
  await bekle(100)
  await expect.element(page.getByText('18.03.2026')).toBeVisible()
})
