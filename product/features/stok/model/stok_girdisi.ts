import { degisenler } from '#common/core/kayit/degisenler.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { dolu } from '#common/core/model/metin.ts'
import { Para } from '#common/core/para/para.ts'
import { yazilanTutar } from '#product/shared/kasa/yazilan_tutar.ts'
import type { StokBirimi } from '#product/shared/stok/stok_birimi.ts'
import { type EkMetin, ekMetinleri, type StokBilgileri, type StokKarti } from './stok_modelleri.ts'
import type { StokSinifi } from './stok_sinifi.ts'

interface AlanTanimi {
  etiket: string
  /** Its name within a sentence. */
  mesajEtiketi: string
  enFazla?: number
  zorunlu?: true
}

export type StokAlan = EkMetin | 'kod' | 'ad' | 'satisFiyati'

/** The text fields of a stock card, in their order. */
export const stokAlanlari: Readonly<Record<StokAlan, AlanTanimi>> = {
  kod: { etiket: 'Kod', mesajEtiketi: 'Kod', enFazla: 40, zorunlu: true },
  ad: { etiket: 'Ad', mesajEtiketi: 'Ad', enFazla: 200, zorunlu: true },
  satisFiyati: { etiket: 'Satış Fiyatı', mesajEtiketi: 'Satış fiyatı' },
  barkod: { etiket: 'Üretici Barkodu', mesajEtiketi: 'Üretici barkodu', enFazla: 64 },
  icBarkod: { etiket: 'İç Barkod', mesajEtiketi: 'İç barkod', enFazla: 13 },
  depo: { etiket: 'Depo', mesajEtiketi: 'Depo', enFazla: 100 },
  raf: { etiket: 'Raf', mesajEtiketi: 'Raf', enFazla: 100 },
}
const alanlar = Object.entries(stokAlanlari) as [StokAlan, AlanTanimi][]

export type StokMetinleri = Readonly<Record<StokAlan, string>>

/** A stock card as a form shows it. */
export interface StokGirdisi {
  readonly metinler: StokMetinleri
  readonly sinif: StokSinifi
  readonly birim: StokBirimi
}

export const bosGirdi: StokGirdisi = {
  metinler: { kod: '', ad: '', satisFiyati: '', ...ekMetinleri(() => '') },
  sinif: 'mal',
  birim: 'adet',
}

export function karttanGirdi(kart: StokKarti): StokGirdisi {
  const { sinif = 'hizmet', birim = 'adet' } = kart
  const [kod, ad] = [kart.kod.trim(), kart.ad.trim()]
  const satisFiyati = Bicim.paraGirdisi(kart.satisFiyati)
  return { metinler: { kod, ad, satisFiyati, ...ekMetinleri((metin) => kart[metin] ?? '') }, sinif, birim }
}

/** What the form stands for; only asked where it has no errors. */
export function girdidenBilgiler({ metinler, sinif, birim }: StokGirdisi, kart?: StokKarti): StokBilgileri {
  const metin = (alan: StokAlan) => metinler[alan].trim()
  return {
    kod: metin('kod'),
    ad: metin('ad'),
    sinif,
    birim,
    // Only a stored price can be unreadable: one below zero.
    satisFiyati: yazilanTutar(metinler.satisFiyati) ?? kart?.satisFiyati ?? Para.sifir,
    aktif: kart?.aktif ?? true,
    ...ekMetinleri((ad) => dolu(metinler[ad])),
  }
}

type StokHatalari = Partial<Record<StokAlan, string>>

/** Of a stored card, which came as `acilan`, only what was changed is judged. */
export function stokGirdisiniDogrula({ metinler }: StokGirdisi, acilan?: StokGirdisi): StokHatalari {
  const hatalar = tumHatalar(metinler)
  if (!acilan) return hatalar
  const degisen = degisenler(acilan.metinler, metinler)
  return Object.fromEntries(Object.entries(hatalar).filter(([alan]) => alan in degisen))
}

function tumHatalar(metinler: StokMetinleri): StokHatalari {
  const hatalar: StokHatalari = {}
  for (const [alan, { mesajEtiketi, zorunlu }] of alanlar)
    if (zorunlu && !metinler[alan].trim()) hatalar[alan] = `${mesajEtiketi} zorunlu alan`
  const fiyat = metinler.satisFiyati.trim()
  if (fiyat && !Para.metindenAyristir(fiyat)) hatalar.satisFiyati = 'Satış fiyatı geçersiz.'
  const icBarkod = icBarkodHatasi(metinler.icBarkod.trim())
  return icBarkod ? { ...hatalar, icBarkod } : hatalar
}

/** Only numbers of our own series are checked; a card may carry any other one as well. */
function icBarkodHatasi(metin: string): string | undefined {
  if (!/^2\d{12}$/.test(metin) || metin.endsWith(String(ean13KontrolHanesi(metin)))) return undefined
  return 'İç barkodun kontrol hanesi hatalı: 2 ile başlayan 13 haneli iç barkod geçerli bir EAN-13 olmalıdır.'
}

/** The last digit that belongs to the first twelve. */
function ean13KontrolHanesi(metin: string): number {
  const rakamlar = [...metin.slice(0, 12)].map(Number)
  const toplam = rakamlar.reduce((ara, rakam, i) => ara + rakam * (i % 2 === 0 ? 1 : 3), 0)
  return (10 - (toplam % 10)) % 10
}

/** What to tell somebody who tries to save a form with errors. */
export function stokHataOzeti({ metinler }: StokGirdisi, hatalar: StokHatalari): string {
  const boslar = alanlar.filter(([alan]) => hatalar[alan] && !metinler[alan].trim())
  const adlar = boslar.map(([, { mesajEtiketi }]) => mesajEtiketi).join(', ')
  const bosMesaji = adlar && `${adlar} ${boslar.length > 1 ? 'alanları' : 'alanı'} boş. `
  return `${bosMesaji}Hatalı alanlar kırmızı çerçeveyle işaretlendi.`
}
