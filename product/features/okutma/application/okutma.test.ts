/*
 * Checks what a scanned text is resolved to and what the list of recent scans keeps. `kur` opens a
 * session on a fake server with a fixed web address, which the QR codes in these tests begin with.
 * The resolver is tested with and without the user's rights, including that no request is sent
 * where none is needed; the list is tested for order, duplicates, its limit and a change of
 * session.
 */
import { expect, test } from 'vitest'
import { Basarisiz, deger } from '#common/core/errors/sonuc.ts'
import { denemeOrtami, denemeOturumu } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { CariHesapKartTip } from '#product/api/model/ortak.ts'
import { MasaustuHedefi, MusteriHedefi, StokHedefi } from '../model/okutma_modelleri.ts'
import { okutmaCozucuProvider, webTabaniProvider } from './okutma_provider.ts'
import { sonOkunanlarProvider } from './son_okunanlar.ts'

const taban = 'https://panel.ornek'
const stokId = '0a1b2c3d-0000-4000-8000-00000000000f'
const musteriQr = `${taban}/musteriler/qr#M0123456789ABCDEFGHJKMNPQR`
const masaustuQr = `${taban}/okut#abcdefghijklmnop`
const hepsi = { musteriler: true, stoklar: true }

async function kur() {
  const ortam = denemeOrtami({ overrides: [webTabaniProvider.overrideWithValue(new URL(taban))] })
  await ortam.oturumAc()
  return { ...ortam, cozucu: ortam.container.read(okutmaCozucuProvider) }
}

// Barcodes and stock cards need the right to stocks; customer codes and desktop sessions need the
// one to customers. Each row grants just the other one.
test.each([
  ['8690000000017', { musteriler: true, stoklar: false }],
  [`${taban}/stoklar/${stokId}`, { musteriler: true, stoklar: false }],
  [musteriQr, { musteriler: false, stoklar: true }],
  [masaustuQr, { musteriler: false, stoklar: true }],
])('%s is refused without the right, and nobody is asked', async (metin, izinler) => {
  const { cozucu, sunucu } = await kur()
  const sonuc = await cozucu.coz(metin, izinler)
  expect(sonuc instanceof Basarisiz && [sonuc.hata.statusCode, sonuc.hata.yedek]).toEqual([
    403,
    'Bu işlem için yetkiniz yok.',
  ])
  expect(sunucu.istekler).toEqual([])
})

test('QR codes of stock cards and desktop screens say all by themselves', async () => {
  const { cozucu, sunucu } = await kur()
  expect(deger(await cozucu.coz(`${taban}/stoklar/${stokId}`, hepsi))).toEqual(new StokHedefi(stokId))
  expect(deger(await cozucu.coz(masaustuQr, hepsi))).toMatchObject({ kod: 'abcdefghijklmnop' })
  expect(sunucu.istekler).toEqual([])
})

const { Musteri, Diger, Kasa } = CariHesapKartTip
// Customer and other accounts become a target, with the name trimmed and `Müşteri` in place of a
// blank one. An inactive account, a cash account or no account at all gives undefined, which is a
// success and not an error.
test.each([
  [
    { id: 'm', kartTuru: Musteri, gorunenAd: ' Ali ', hesapKodu: 'M1' },
    { ad: 'Ali', hesapKodu: 'M1', tur: 'musteri' },
  ],
  [
    { id: 'm', kartTuru: Diger, gorunenAd: ' ' },
    { ad: 'Müşteri', hesapKodu: '', tur: 'diger' },
  ],
  [{ id: 'm', kartTuru: Musteri, aktif: false }, undefined],
  [{ id: 'm', kartTuru: Kasa }, undefined],
  [undefined, undefined],
])('the account %j is read as %j', async (kayit, beklenen) => {
  const { cozucu, sunucu } = await kur()
  sunucu.cevapla('/api/CariHesap/QrIleBul', zarf(kayit))
  const hedef = deger(await cozucu.coz(musteriQr, hepsi))
  expect(hedef).toEqual(beklenen && new MusteriHedefi({ id: 'm', ...beklenen } as MusteriHedefi['musteri']))
})

test('the last five scans are kept for this session, the newest first and none twice', async () => {
  const { container, sunucu, oturumAc } = await kur()
  // Adding a stock card without a known label asks for its name, so the answer is set up first.
  sunucu.cevapla('/api/Stok/GetById', zarf({ id: 's', kod: 'S1', ad: 'Su' }))
  const notifier = container.read(sonOkunanlarProvider.notifier)
  const etiketler = () => container.read(sonOkunanlarProvider).map(({ etiket }) => etiket)
  const musteri = (ad: string, id = ad) => new MusteriHedefi({ id, ad, hesapKodu: '', tur: 'musteri' })

  notifier.ekle(new StokHedefi('s'))
  notifier.ekle(new MasaustuHedefi('gizli'))
  // The label arrives after the scan, hence the polling. The desktop session added after the card
  // is not listed.
  await expect.poll(etiketler).toEqual(['S1 · Su'])
  for (const ad of ['a', 'b', 'c', 'd']) notifier.ekle(musteri(ad))
  notifier.ekle(new StokHedefi('s'))
  // The card was the oldest of five entries; scanned again it moves to the front with its label at
  // once, and nothing drops out.
  expect(etiketler()).toEqual(['S1 · Su', 'd', 'c', 'b', 'a'])
  notifier.ekle(musteri('e'))
  // A sixth entry pushes out `a`, the oldest.
  expect(etiketler()).toEqual(['e', 'S1 · Su', 'd', 'c', 'b'])
  // Somebody has given the customer another name since.
  notifier.ekle(musteri('f', 'e'))
  // The id `e` is the same, so the entry is replaced under its new name and `b` keeps its place.
  expect(etiketler()).toEqual(['f', 'S1 · Su', 'd', 'c', 'b'])

  await oturumAc(denemeOturumu({ tenantId: 't2' }))
  expect(etiketler()).toEqual([])
})
