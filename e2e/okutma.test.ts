/*
 * Shows printed labels to a simulated camera and checks that a label with a barcode and a QR code
 * counts as one piece. The sale form, the purchase form and the desk go through the same sequence
 * of labels, and each passes in its own way of seeing that a piece was counted. The stock card
 * form is the exception, as it wants the barcode itself.
 */
import { expect, test } from 'vitest'
import { CariHesapKartTip } from '#product/api/model/ortak.ts'
import type { Stok } from '#standin/urun/dunya/kayitlar.ts'
import { webTabani } from '#standin/uygulama.ts'
import { bak, etiketleriKoy, kameraVer } from './deneme_kamerasi.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yazi } = u
/**
 * The order of these three counts: the sequence below addresses them by index, and the tests
 * expect their quantities in the same order.
 */
const barkodlular = () =>
  u
    .dunya()
    .stoklar.filter(({ aktif, barkod }) => aktif && barkod)
    .slice(0, 3) as [Stok, Stok, Stok]

/** Points at both codes of each label, then at the first one once more, and waits each time until it is counted. */
async function okut(sayildi: (stok: Stok, kez: number) => Promise<unknown>): Promise<void> {
  const stoklar = barkodlular()
  await etiketleriKoy(u.page, stoklar)
  // Pairs of label and expected count. The first label returns at the end, which gives the
  // quantities 2, 1 and 1.
  for (const [i, kez] of [
    [0, 1],
    [1, 1],
    [2, 1],
    [0, 2],
  ] as const) {
    await bak(u.page, i, 'barkod')
    await sayildi(stoklar[i], kez)
    await bak(u.page, i, 'qr')
    // Long enough for a second count, if there were one.
    await u.page.waitForTimeout(1000)
  }
}

test.each(['satis-islem', 'alim-islem'])(
  '%s: a printed label is one piece, and another one when it comes again',
  async (form) => {
    await kameraVer(u.page)
    const cari = u.dunya().hesaplar.find(({ kartTuru }) => kartTuru === CariHesapKartTip.Musteri)!
    await u.ac(`/${form}/yeni?cari=${cari.id}`)
    await dugme('Stok okut').click()
    // The first reading reports a line added, a later one a quantity raised.
    await okut(({ ad }, kez) => yazi(new RegExp(`${ad}.*${kez === 1 ? 'eklendi' : 'artırıldı'}`)).waitFor())
    await dugme('Bitti').click()
    const [bir, iki, uc] = barkodlular()
    for (const [{ ad }, miktar] of [
      [bir, 2],
      [iki, 1],
      [uc, 1],
    ] as const)
      await u.page.getByRole('button', { name: new RegExp(`${ad}.*${miktar} ×`, 's') }).waitFor()
  },
)

test('so it is at the desk', async () => {
  await kameraVer(u.page)
  await u.ac('/okut-sekmesi')
  // The address with the session's name behind the # is typed in, in place of scanning it from the
  // desk's screen.
  await u.page.getByPlaceholder('Barkod yazın').fill(`${webTabani}/okut#masaustu-satis-belgesi`)
  await dugme('Bul').click()
  await yazi('Telefonla Okut').waitFor()
  const { okunan } = u.dunya().okutmaOturumlari.get('masaustu-satis-belgesi')!
  await okut(({ id }, kez) => expect.poll(() => okunan.get(id), { timeout: 30_000 }).toBe(kez))
  // A Map keeps the order of first insertion, so this also checks the order in which the labels
  // were first read.
  expect([...okunan.values()]).toEqual([2, 1, 1])
})

test('the form of a stock card takes the barcode of a label, not the QR code beside it', async () => {
  await kameraVer(u.page)
  await u.ac('/stok-form?sinif=mal')
  await dugme('Barkod okut').click()
  const [stok] = barkodlular()
  await etiketleriKoy(u.page, [stok])
  // The QR code comes first and stays for a second, which gives the form time to take it by
  // mistake before the barcode is shown.
  await bak(u.page, 0, 'qr')
  await u.page.waitForTimeout(1000)
  await bak(u.page, 0, 'barkod')
  await expect
    .poll(() => u.page.getByLabel('Üretici Barkodu').inputValue(), { timeout: 30_000 })
    .toBe(stok.barkod)
})
