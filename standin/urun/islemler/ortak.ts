import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Sayfa } from '#product/api/kit/kayit.ts'
import type { KaynakBelgeOzetDTO, KolonSiralama } from '#product/api/model/ortak.ts'
import { Ret } from '../../http/yanit.ts'
import type { Dunya } from '../dunya/dunya.ts'
import type { Gun, Hesap, TicariBelge } from '../dunya/kayitlar.ts'
import { gunBasi } from '../dunya/zaman.ts'

/** In bytes. */
export const enBuyukDosya = 10 * 1024 * 1024

export const lira = (kurus: number): number => kurus / 100

/**
 * Reads an amount; a missing one is zero. A fraction of a kuruş or an amount below zero is nobody's money; only a
 * price that has always been finer may stay so.
 */
export function kurus(lira: number | undefined, eski?: number): number {
  if (eski !== undefined && lira === eski / 100) return eski
  const tam = Math.round((lira ?? 0) * 100)
  if (tam < 0 || Math.abs((lira ?? 0) * 100 - tam) > 1e-4) throw new Ret(400, `Geçersiz tutar: ${lira}.`)
  return tam
}

export const liraOlsa = (kurus: number | undefined): number | undefined =>
  kurus === undefined ? undefined : lira(kurus)

export const topla = <T>(kayitlar: Iterable<T>, tutar: (kayit: T) => number): number => {
  let toplam = 0
  for (const kayit of kayitlar) toplam += tutar(kayit)
  return toplam
}

export function gerekli<T>(deger: T | undefined, ad: string): T {
  if (deger === undefined || deger === '') throw new Ret(400, `${ad} zorunlu alan.`)
  return deger
}

/** Reads a day, which is sent as its local midnight. */
export function gunOku(tarih: TarihSaat | undefined, ad: string): Gun {
  const an = gerekli(tarih, ad)
  if (an instanceof Temporal.Instant || !an.equals(gunBasi(an.toPlainDate())))
    throw new Ret(400, `${ad} gün başı olarak gönderilmeli: ${an}.`)
  return an.toPlainDate()
}

/** Judges a text, unless it has always been that long. */
export function uzunlukDenetle(metin: string | undefined, enCok: number, ad: string, eski?: string): void {
  if (metin && metin !== eski && metin.length > enCok)
    throw new Ret(400, `${ad} en fazla ${enCok} karakter olabilir.`)
}

export function iptalNedeni(neden: string | undefined): string {
  uzunlukDenetle(neden, 500, 'İptal nedeni')
  return gerekli(neden?.trim(), 'İptal nedeni')
}

const harfler: Record<string, string> = {
  ç: 'c',
  ğ: 'g',
  ı: 'i',
  ö: 'o',
  ş: 's',
  ü: 'u',
  â: 'a',
  î: 'i',
  û: 'u',
}

/** Small letters without their Turkish marks. */
export const sade = (metin: string): string =>
  metin.toLocaleLowerCase('tr').replace(/[çğıöşüâîû]/g, (harf) => harfler[harf] ?? harf)

/**
 * Whether every word of the search stands somewhere in the texts; Turkish letters match their plain twins, and a
 * number is found however it is grouped.
 */
export function bulunur(arama: string | undefined, ...metinler: (string | undefined)[]): boolean {
  if (!arama?.trim()) return true
  const dolular = metinler.filter((metin) => metin !== undefined)
  const bitisik = dolular.map((metin) => metin.replace(/(?<=\d)\s+(?=\d)/g, ''))
  const hepsi = sade([...dolular, ...bitisik].join(' '))
  return sade(arama.trim())
    .split(/\s+/)
    .every((sozcuk) => hepsi.includes(sozcuk))
}

interface SayfaIstegi {
  readonly pageNumber?: number
  readonly pageRows?: number
}

/** One page of the records; only its rows are turned into replies. */
export function sayfala<K, S>(
  kayitlar: readonly K[],
  { pageNumber = 1, pageRows = 20 }: SayfaIstegi,
  cevir: (kayit: K) => S,
): Required<Sayfa<S>> {
  if (pageNumber < 1 || pageRows < 1)
    throw new Ret(400, 'Sayfa numarası ve satır sayısı 1 ya da daha büyük olmalı.')
  const bas = (pageNumber - 1) * pageRows
  return {
    pageData: kayitlar.slice(bas, bas + pageRows).map(cevir),
    pageNumber,
    pageRows,
    totalPage: Math.ceil(kayitlar.length / pageRows),
    totalRecords: kayitlar.length,
  }
}

const yaziSirasi = new Intl.Collator('tr', { numeric: true })

export const yaziylaSirala = <T>(kayitlar: readonly T[], yazi: (kayit: T) => string): T[] =>
  kayitlar.toSorted((a, b) => yaziSirasi.compare(yazi(a), yazi(b)))

/** Turns the records round unless the request asks for ascending order. */
export function yenidenEskiye<T>(sirali: readonly T[], siralama?: readonly KolonSiralama[]): T[] {
  return siralama?.[0]?.azalan === false ? [...sirali] : sirali.toReversed()
}

export function gorunenAd({ unvan, ad, soyad }: Pick<Hesap, 'unvan' | 'ad' | 'soyad'>): string {
  return unvan || [ad, soyad].filter(Boolean).join(' ')
}

/** What a movement or a debt says about the document behind it. */
export function belgeOzeti({ defter }: Dunya, belge: TicariBelge): KaynakBelgeOzetDTO {
  const { konaklama, donem, yer, satirlar } = belge
  return {
    id: belge.id,
    islem: belge.islem,
    belgeNo: belge.belgeNo,
    tarih: belge.tarih,
    tutar: lira(belge.tutar),
    aciklama: belge.aciklama,
    vadeTarihi: gunBasi(belge.vade),
    odenen: lira(defter.odenen(belge)),
    kalan: lira(defter.kalan(belge)),
    iptalMi: belge.iptal !== undefined,
    donemBaslangic: donem && gunBasi(donem.baslangic),
    donemBitis: donem && gunBasi(donem.bitis),
    periyot: donem?.periyot,
    konaklamaGirisTarihi: konaklama && gunBasi(konaklama.giris),
    konaklamaCikisTarihi: konaklama?.cikis && gunBasi(konaklama.cikis),
    kat: yer?.oda.kat.ad,
    oda: yer?.oda.no,
    yatak: yer?.yatak?.no,
    kalemOzeti: satirlar.map((satir) => satir.stok?.ad ?? satir.aciklama).join(', ') || undefined,
    kalemSayisi: satirlar.length,
  }
}
