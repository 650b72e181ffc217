/*
 * Plays the phone that scans codes into a form open on the desktop. Each test joins a session with
 * `katil`, sends codes with `okut`, and reads the running totals the page shows. Delays and faults
 * are put between page and server to see that no piece is lost or counted twice.
 */
import { setTimeout as bekle } from 'node:timers/promises'
import { expect, test } from 'vitest'
import { webTabani } from '#standin/uygulama.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yazi } = u

async function katil(oturum: string): Promise<void> {
  await u.ac('/okut-sekmesi')
  await u.page.getByPlaceholder('Barkod yazın').fill(`${webTabani}/okut#${oturum}`)
  await dugme('Bul').click()
  await yazi('Telefonla Okut').waitFor()
}

/**
 * Without `adet` the quantity field is left alone, so the scan goes out with whatever it holds at
 * that moment.
 */
async function okut(metin: string, adet?: number): Promise<void> {
  if (adet) await u.page.getByLabel('Sonraki adet').fill(String(adet))
  await u.page.getByPlaceholder('Barkod / QR').fill(metin)
  await dugme('Gönder').click()
}

test('ten codes go to a sale faster than their answers come back, and every piece is counted', async () => {
  const [su, cay] = u.dunya().stoklar.filter(({ barkod }) => barkod)
  await katil('masaustu-satis-belgesi')
  let gelen = 0
  await u.page.route('**/api/OkutmaOturumu/Okut', async (istek) => {
    gelen += 1
    // Later requests wait less: the first 540 ms, the tenth 0. Answers thus tend to arrive in
    // reverse order. The count is read before the first `await`, so each request keeps its own
    // delay.
    const gecikme = (10 - gelen) * 60
    const response = await istek.fetch()
    await bekle(gecikme)
    await istek.fulfill({ response })
  })
  // The first item gets 1+2+3+4+5 = 15 pieces, the second 5 times 1, together 20. That holds only
  // if the quantity falls back to 1 after each scan.
  for (let adet = 1; adet <= 5; adet += 1) {
    await okut(su!.barkod!, adet)
    await okut(cay!.barkod!)
  }
  await yazi('Satış dolduruluyor · 0 müşteri · 2 stok · 20 adet').waitFor()
  const satirlar = u.page.getByRole('region', { name: 'Okutulan stoklar' }).getByText(/^\d+$/)
  // Sorted as text, which puts "15" before "5".
  expect((await satirlar.allTextContents()).sort()).toEqual(['15', '5'])
  expect(await yazi('Gönderiliyor…').count()).toBe(0)
})

test('a refused scan stays on show with its quantity, which counts for it alone', async () => {
  const [su, cay] = u.dunya().stoklar.filter(({ barkod }) => barkod)
  await katil('masaustu-satis-belgesi')
  u.sunucu.denetim.ariza({ tur: 'durum', durum: 429, kez: 1, yol: '/OkutmaOturumu/Okut' })
  await okut(su!.barkod!, 12)
  const alinmayan = yazi(`${su!.barkod} · 12 adet`)
  await alinmayan.waitFor()
  await expect.poll(() => u.page.getByLabel('Sonraki adet').inputValue()).toBe('12')
  // Sent while the field shows 12, yet it counts as 1, because the 12 belongs to the refused code.
  await okut(cay!.barkod!)
  await yazi('Satış dolduruluyor · 0 müşteri · 1 stok · 1 adet').waitFor()
  expect(await alinmayan.count()).toBe(1)
  // The refused code takes its 12 back up: 1 + 12 = 13.
  await okut(su!.barkod!)
  await yazi('Satış dolduruluyor · 0 müşteri · 2 stok · 13 adet').waitFor()
  expect(await alinmayan.count()).toBe(0)
  expect(await u.page.getByLabel('Sonraki adet').inputValue()).toBe('1')

  await okut('8690000000000', 3)
  // Touching the field makes the left-over 3 the user's own choice, so it now applies to another
  // code: 13 + 3 = 16.
  await u.page.getByLabel('Sonraki adet').click()
  await okut(cay!.barkod!)
  await yazi('Satış dolduruluyor · 0 müşteri · 2 stok · 16 adet').waitFor()
  await u.page.getByRole('button', { name: 'Uyarıyı kapat', description: '8690000000000' }).click()
  expect(await u.page.getByRole('region', { name: 'Eklenemeyen kodlar' }).count()).toBe(0)
})

test('a collection takes customers only, until the desktop closes its session', async () => {
  const { stoklar, hesaplar } = u.dunya()
  const musteri = hesaplar.find(({ hesapKodu }) => hesapKodu === 'M0001')!
  await katil('masaustu-tahsilat')
  await okut(stoklar[0]!.barkod!)
  await yazi("Bu oturum yalnız müşteri QR'ı kabul eder.").waitFor()
  await okut(`${webTabani}/musteriler/qr#${musteri.qrKodu}`)
  await yazi('Tahsilat · 1 müşteri').waitFor()
  u.sunucu.denetim.ariza({ tur: 'durum', durum: 404, kod: 12051, yol: '/OkutmaOturumu/' })
  await okut(`${webTabani}/musteriler/qr#${musteri.qrKodu}`)
  await yazi('Oturum bulunamadı ya da süresi doldu. Bilgisayardaki ekrandan yeni QR açın.').waitFor()
  expect(await dugme('Tekrar Dene').count()).toBe(0)
})
