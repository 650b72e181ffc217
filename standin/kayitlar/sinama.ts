import { setTimeout as bekle } from 'node:timers/promises'
import { expect, test } from 'vitest'
import type { Fark } from '../farklar.ts'
import type { Ariza } from '../http/denetim.ts'
import { cariKayitlari } from './cari.ts'
import { hatirlaticiKayitlari } from './hatirlatici.ts'
import { kasaKayitlari } from './kasa.ts'
import { konaklamaKayitlari } from './konaklama.ts'
import { ikinciBakis, type Kayit, KayitOrtami, type KayitTanimi, type Soylenen } from './ortam.ts'
import { stokKayitlari } from './stok.ts'
import { ticaretKayitlari } from './ticaret.ts'

/** Every save of the app. */
export const kayitlar: Record<string, KayitTanimi> = {
  ...konaklamaKayitlari,
  ...hatirlaticiKayitlari,
  ...stokKayitlari,
  ...cariKayitlari,
  ...kasaKayitlari,
  ...ticaretKayitlari,
}

const ret: Ariza = { tur: 'durum', durum: 400, detaylar: ['Olmaz.'] }
const bozuklar: Record<string, Ariza> = {
  'no connection': { tur: 'kopuk' },
  'a fault of the server': { tur: 'durum', durum: 500 },
  "a gateway's page": { tur: 'html', durum: 502 },
  'a page of status 200': { tur: 'html' },
  'an empty 200': { tur: 'bos' },
  'JSON that is cut off': { tur: 'yarim' },
}
/** Whatever kind of answer gets lost, it may have been one of success. */
export const kayipYanitlar: Record<string, Ariza> = {
  ...bozuklar,
  ...Object.fromEntries(
    Object.entries(bozuklar).map(([ad, ariza]) => [
      `${ad}, after storing`,
      { ...ariza, islendiktenSonra: true },
    ]),
  ),
}
export const digerArizalar: Record<string, Ariza> = {
  'no connection, stored a little later': { tur: 'kopuk', gecIslenir: ikinciBakis / 4 },
  'a time-out, after storing': { tur: 'kopuk', islendiktenSonra: true, sure: 20 },
  'a slow answer': { tur: 'yavas', sure: 20 },
  'an expired token': { tur: 'durum', durum: 401, kez: 1 },
  'a conflict': { tur: 'durum', durum: 409 },
  'a refusal': ret,
  'a request that the network repeats': { tur: 'tekrar' },
}

/** A save in a house of its own: it uses up many records. */
interface Deneme extends KayitTanimi {
  ortam: KayitOrtami
}

/** One attempt to save, under a fault. */
async function dene(kaydet: Kayit['kaydet'], { yol, ortam }: Deneme, ariza?: Ariza): Promise<Soylenen> {
  const { denetim } = ortam.sunucu
  if (ariza) denetim.ariza({ ...ariza, yol })
  const soylenen = await kaydet()
  denetim.arizalariKaldir()
  return soylenen
}

/** What is wrong after an attempt; nothing when all is well. */
function yanlis({ durum, girdiKayip }: Soylenen, sayi: number, { bakilir }: KayitTanimi): string | undefined {
  if (sayi > 1) return `stored ${sayi} times`
  if (durum === 'tamam' && sayi === 0) return 'reported, but lost'
  if (durum === 'olmadi' && sayi > 0) return 'stored, but reported as failed'
  return girdiKayip && !bakilir ? 'what was typed is lost' : undefined
}

/** Tries again after every fault, as whoever does not hear of a success does. */
async function bitir(kayit: Kayit, tanim: Deneme, ...arizalar: Ariza[]): Promise<string | undefined> {
  let son: Soylenen | undefined
  for (const ariza of [...arizalar, undefined]) {
    son = await dene(kayit.kaydet, tanim, ariza)
    const hata = yanlis(son, kayit.sayi(), tanim)
    if (hata || son.durum === 'tamam') return hata
    if (tanim.bakilir && son.durum === 'belirsiz') return undefined
  }
  // A server that refuses the key of what it has stored leaves it to the user to look.
  const bakilir = tanim.ortam.sunucu.farklar.has('tekrarRedli') && kayit.sayi() === 1
  return bakilir && son?.durum === 'belirsiz' ? undefined : `cannot be finished: ${son?.mesaj}`
}

/** The first attempt is stored after its retry was refused; what is sent next under the same key has more in it. */
async function duzelt(duzeltip: Kayit['kaydet'], { kaydet, sayi }: Kayit, tanim: Deneme) {
  await dene(kaydet, tanim, { tur: 'kopuk', gecIslenir: ikinciBakis })
  const { durum } = await dene(kaydet, tanim, ret)
  if (durum !== 'olmadi') return `not open again: ${durum}`
  await expect.poll(sayi, { timeout: 10_000 }).toBe(1)
  const son = await dene(duzeltip, tanim)
  return (
    yanlis(son, sayi(), tanim) ??
    (son.uyari || son.durum === 'belirsiz' ? undefined : 'not a word that the first attempt was stored')
  )
}

/** The server takes its time: it stores the change only after the app has looked for it, and the user tries again. */
async function gecKal({ kaydet, sayi }: Kayit, tanim: Deneme) {
  await dene(kaydet, tanim, { tur: 'kopuk', gecIslenir: 3 * ikinciBakis })
  await bekle(3 * ikinciBakis)
  return yanlis(await dene(kaydet, tanim), sayi(), tanim)
}

/** Somebody else changes the record, or cancels it, before the form is saved. */
async function cakistir(
  baskasi: () => void,
  { kaydet, sayi, baskasiMesaji }: Kayit,
  tanim: Deneme,
  ariza?: Ariza,
) {
  baskasi()
  const ilk = await dene(kaydet, tanim, ariza)
  const son = ilk.cakisma ? ilk : await dene(kaydet, tanim)
  const hata = yanlis(ilk, sayi(), tanim) ?? yanlis(son, sayi(), tanim)
  const soylendi = baskasiMesaji ? son.mesaj === baskasiMesaji : son.cakisma
  return hata ?? (soylendi ? undefined : `no word of the other one: ${son.mesaj}`)
}

/** Tries a save under the faults, and gives what was wrong. */
async function sina(tanim: Deneme, arizalar: Record<string, Ariza>): Promise<Record<string, string>> {
  const gorulen: Record<string, string> = {}
  const bak = async (ad: string, sina: (kayit: Kayit) => Promise<string | undefined>) => {
    const kayit = await tanim.kur(tanim.ortam)
    const sonuc = await sina(kayit)
    if (sonuc) gorulen[ad] = sonuc
    return kayit
  }
  const { farklar } = tanim.ortam.sunucu
  const ikinciReddedilir = tanim.damgali && farklar.has('tekrarRedli')
  const ikinciSayilir = tanim.anahtarsiz ?? (tanim.satirEkler && farklar.has('satirDamgasi'))
  for (const [ad, ariza] of Object.entries(arizalar)) {
    if ((ikinciSayilir || ikinciReddedilir) && ariza.tur === 'tekrar') continue
    await bak(ad, (kayit) => bitir(kayit, tanim, ariza))
  }
  const { duzeltip, baskasi } = await bak('a refused retry', (kayit) =>
    bitir(kayit, tanim, { tur: 'kopuk' }, ret),
  )
  if (duzeltip && !tanim.bakilir)
    await bak('mended after a refused retry', (kayit) => duzelt(kayit.duzeltip!, kayit, tanim))
  if (!duzeltip) await bak('stored very late', (kayit) => gecKal(kayit, tanim))
  const araya = { 'no fault': undefined, 'no connection': bozuklar['no connection'], 'a refusal': ret }
  for (const [ad, ariza] of baskasi ? Object.entries(araya) : [])
    await bak(`changed elsewhere, ${ad}`, (kayit) => cakistir(kayit.baskasi!, kayit, tanim, ariza))
  return gorulen
}

/** Tries every save, each in a house of its own, against a server that keeps to the interface in its own way. */
export function kayitlariSina(farklar: readonly Fark[], arizalar: Record<string, Ariza>): void {
  test.each(Object.entries(kayitlar))('%s holds under every fault', async (_, kayit) => {
    const ortam = new KayitOrtami()
    await ortam.girisYap()
    for (const fark of farklar) ortam.sunucu.farklar.add(fark)
    expect(await sina({ ...kayit, ortam }, arizalar)).toEqual({})
  })
}
