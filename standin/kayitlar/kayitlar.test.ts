import { beforeAll, expect, test } from 'vitest'
import type { Ariza } from '../http/denetim.ts'
import { cariKayitlari } from './cari.ts'
import { hatirlaticiKayitlari } from './hatirlatici.ts'
import { kasaKayitlari } from './kasa.ts'
import { konaklamaKayitlari } from './konaklama.ts'
import { ikinciBakis, KayitOrtami, type Soylenen } from './ortam.ts'
import { stokKayitlari } from './stok.ts'
import { ticaretKayitlari } from './ticaret.ts'

const kayitlar = {
  ...konaklamaKayitlari,
  ...hatirlaticiKayitlari,
  ...stokKayitlari,
  ...cariKayitlari,
  ...kasaKayitlari,
  ...ticaretKayitlari,
}

const bozuklar: Record<string, Ariza> = {
  'no connection': { tur: 'kopuk' },
  'a fault of the server': { tur: 'durum', durum: 500 },
  "a gateway's page": { tur: 'html', durum: 502 },
  'a page of status 200': { tur: 'html' },
  'an empty 200': { tur: 'bos' },
  'JSON that is cut off': { tur: 'yarim' },
}
const arizalar: Record<string, Ariza> = {
  ...bozuklar,
  ...Object.fromEntries(
    Object.entries(bozuklar).map(([ad, ariza]) => [
      `${ad}, after storing`,
      { ...ariza, islendiktenSonra: true },
    ]),
  ),
  'no connection, stored a little later': { tur: 'kopuk', gecIslenir: ikinciBakis / 4 },
  'a time-out, after storing': { tur: 'kopuk', islendiktenSonra: true, sure: 20 },
  'a slow answer': { tur: 'yavas', sure: 20 },
  'an expired token': { tur: 'durum', durum: 401, kez: 1 },
  'a conflict': { tur: 'durum', durum: 409 },
  'a refusal': { tur: 'durum', durum: 400, detaylar: ['Olmaz.'] },
  'a request that the network repeats': { tur: 'tekrar' },
}

const ortam = new KayitOrtami()
beforeAll(() => ortam.girisYap())

/** What is wrong after an attempt; nothing when all is well. */
function yanlis({ durum }: Soylenen, sayi: number): string | undefined {
  if (sayi > 1) return `stored ${sayi} times`
  if (durum === 'tamam' && sayi === 0) return 'reported, but lost'
  return durum === 'olmadi' && sayi > 0 ? 'stored, but reported as failed' : undefined
}

test.each(Object.entries(kayitlar))('%s holds under every fault', async (_, tanim) => {
  const { denetim } = ortam.sunucu
  const gorulen: Record<string, string> = {}
  for (const [ad, ariza] of Object.entries(arizalar)) {
    if (tanim.anahtarsiz && ariza.tur === 'tekrar') continue
    const kayit = await tanim.kur(ortam)
    denetim.ariza({ ...ariza, yol: tanim.yol })
    const ilk = await kayit.kaydet()
    const ilkYanlis = yanlis(ilk, kayit.sayi())
    denetim.arizalariKaldir()
    // Whoever does not hear of a success tries again.
    const son = ilk.durum === 'tamam' ? ilk : await kayit.kaydet()
    const acikKalabilir = tanim.bakilir && ilk.durum === 'belirsiz'
    const bitmedi = son.durum === 'tamam' || acikKalabilir ? undefined : `cannot be finished: ${son.mesaj}`
    const sonuc = ilkYanlis ?? yanlis(son, kayit.sayi()) ?? bitmedi
    if (sonuc) gorulen[ad] = sonuc
  }
  expect(gorulen).toEqual({})
})
