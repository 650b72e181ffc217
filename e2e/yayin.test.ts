/*
 * Tries the built app where it depends on how it is served: a download, files that it loads only
 * when they are needed, and an upload that is answered by a redirect. Each test has a fresh page
 * and fresh records. `dosyasiz` takes a file away and gives it back, so that a test sees both the
 * failure and the recovery.
 */
import { readFile } from 'node:fs/promises'
import { expect, test } from 'vitest'
import { musteriMi } from '#standin/urun/dunya/defter.ts'
import type { Stok } from '#standin/urun/dunya/kayitlar.ts'
import { bak, etiketleriKoy, kameraVer } from './deneme_kamerasi.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, yazi } = u

test('a receipt is shared as the PDF that the server has made', async () => {
  await u.ac(`/makbuz/${u.dunya().makbuzlar.at(-1)!.id}`)
  await dugme('Diğer işlemler').click()
  // Waiting starts before the click; a download that began earlier than the wait would be missed.
  const inen = u.page.waitForEvent('download')
  await yazi('Makbuzu Paylaş (PDF)').click()
  expect(await readFile(await (await inen).path(), 'latin1')).toMatch(/^%PDF/)
})

/** Until the returned function is called, a file of the app cannot be had. */
async function dosyasiz(ad: string): Promise<() => Promise<void>> {
  // A part of the path is enough, so the name may have more around it. `unroute` needs this same
  // function object to find the route again.
  const dosya = (adres: URL) => adres.pathname.includes(ad)
  await u.page.route(dosya, (istek) => istek.abort())
  return () => u.page.unroute(dosya)
}

test.each(['kod_okuyucu', '.wasm'])(
  'a scanner without its %s says so, and reads at the next attempt',
  async (ad) => {
    const stok = u.dunya().stoklar.find(({ aktif, barkod }) => aktif && barkod) as Stok
    await kameraVer(u.page)
    await u.ac('/stok-form?sinif=mal')
    const geldi = await dosyasiz(ad)
    await dugme('Barkod okut').click()
    await yazi(/^Kod okuyucu yüklenemedi/).waitFor()
    await geldi()
    await etiketleriKoy(u.page, [stok])
    await bak(u.page, 0, 'barkod')
    await dugme('Tekrar Dene').click()
    await expect.poll(() => u.page.getByLabel('Üretici Barkodu').inputValue()).toBe(stok.barkod)
  },
)

const fotoSec = async () => u.dosyaSec('Galeri', 'a.jpg', await u.page.screenshot({ type: 'jpeg' }))

test('a photo needs its worker, and counts as stored only where the server itself has said so', async () => {
  const hesap = u.dunya().hesaplar.find(musteriMi)!
  await u.ac(`/musteri-belge-ekle/${hesap.id}`)
  const geldi = await dosyasiz('foto_kucult')
  await fotoSec()
  await yazi('Fotoğraf alınamadı. API’ye bağlanılamadı.').waitFor()
  await geldi()
  await fotoSec()
  await u.page.getByRole('img', { name: 'Belge önizlemesi' }).waitFor()

  // The browser follows the redirect by itself, to an address that has nothing to do with uploads.
  // Whatever comes from there must not pass for a stored document.
  const baskaYer = { Location: `/api/Musteri/GetDetay?id=${hesap.id}` }
  await u.page.route('**/BelgeYukle*', (istek) => istek.fulfill({ status: 302, headers: baskaYer }))
  await dugme('Yükle').click()
  await yazi(/^Belge yüklenemedi\.$/).waitFor()
})
