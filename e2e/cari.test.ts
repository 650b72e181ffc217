import { expect, test } from 'vitest'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import { CariHesapKartTip } from '#product/api/model/ortak.ts'
import type { Hesap } from '#standin/urun/dunya/kayitlar.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yazi, dunya } = u
const alan = (ad: string) => u.page.getByRole('textbox', { name: ad, exact: true })

test('a new supplier is saved after an error was put right, and their card opens', async () => {
  await u.ac('/cari/satici')
  await dugme('Yeni Ekle').click()
  await u.page.waitForURL('**/cari-form/satici')
  await alan('Ünvan').fill('Kuzey Tekstil')
  await alan('Vade Günü').fill('30 gün')
  // Over a hundred per cent is refused, together with the missing name. "30 gün" is accepted and
  // is saved as the number 30.
  await alan('İskonto Oranı (%)').fill('112,5')
  await dugme('Kaydet').click()
  await yazi('Eksik ya da hatalı alanlar var.').waitFor()
  await yazi('Ad zorunlu alan').waitFor()
  await alan('Ad').fill('Derya')
  await alan('İskonto Oranı (%)').fill('12,5')
  await dugme('Kaydet').click()
  await yazi('Cari hesap kaydedildi.').waitFor()

  const yeni = dunya().hesaplar.at(-1)!
  expect(yeni).toMatchObject({ unvan: 'Kuzey Tekstil', ad: 'Derya', vadeGunu: 30, iskontoOrani: 12.5 })
  expect(u.yol()).toBe(`/cari/satici/${yeni.id}`)
  await yazi('Kuzey Tekstil').waitFor()
  await yazi('Hesap kapalı').waitFor()
  // Back leads to the list, so the finished form must not be left in the history.
  await dugme('Geri').click()
  await u.page.waitForURL('**/cari/satici')
})

test('an account that somebody else has changed is loaded anew before it is saved', async () => {
  const hesap = dunya().hesaplar.find(({ kartTuru }) => kartTuru === CariHesapKartTip.Personel) as Hesap
  await u.ac(`/cari/personel/${hesap.id}`)
  await dugme('Düzenle').click()
  await alan('Telefon 1').fill('0532 111 22 33')
  hesap.eposta = 'yeni@ornek.example'
  // The form still holds the account as it was before, so the next save meets a conflict.
  dunya().degisti(hesap)
  await dugme('Kaydet').click()
  await dugme('Formu yenile').click()
  await dugme('Yenile').click()
  await expect.poll(() => alan('E-posta').inputValue()).toBe('yeni@ornek.example')
  // Reloading has replaced the draft, so the number is entered again. A different one shows that
  // the first attempt was not what got saved.
  await alan('Telefon 1').fill('0532 444 55 66')
  await dugme('Kaydet').click()

  await u.page.waitForURL(`**/cari/personel/${hesap.id}`)
  await yazi('0532 444 55 66').waitFor()
  expect(hesap).toMatchObject({ telefon1: '0532 444 55 66', eposta: 'yeni@ornek.example' })
})

test('a ledger of thousands of lines is read page by page, and narrowed down to a day', async () => {
  const kasa = dunya().hesaplar[0] as Hesap
  const { hareketler, borc } = dunya().defter.hesap(kasa)
  // A condition for the rest: with a short ledger the scrolling below would prove nothing.
  expect(hareketler.length).toBeGreaterThan(1000)
  await u.ac(`/cari/kasa/${kasa.id}`)
  await dugme('Tüm Hareketler').click()
  await yazi(`${hareketler.length} hareket`).waitFor()
  await yazi(Bicim.para(new Para(borc))).waitFor()
  await expect
    .poll(async () => {
      // The wheel acts on what lies under the pointer. Each try scrolls further, until more than
      // 100 rows are there.
      await u.page.mouse.move(200, 500)
      await u.page.mouse.wheel(0, 3000)
      return u.page.getByText(/ ₺ [AB]$/).count()
    })
    .toBeGreaterThan(100)

  await dugme('Tarih').click()
  const bugun = u.page.getByRole('dialog').getByRole('button', { name: /^Bugün/ })
  await bugun.click()
  // The first click sets the start of the range and the second its end, which makes a range of one
  // day.
  await bugun.click()
  const gun = Bicim.tarih(simdi())
  await yazi(`${gun} – ${gun}`).waitFor()
  const bugunkuler = dunya().defter.gununMakbuzlari(simdi().toPlainDate())
  const adet = bugunkuler.flatMap(({ kalemler }) => kalemler).filter((k) => k.karsiHesap === kasa).length
  await yazi(`${adet} hareket`).waitFor()
  await dugme('Tarih süzgecini kaldır').click()
  await yazi(`${hareketler.length} hareket`).waitFor()
})
