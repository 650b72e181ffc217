import { degisenler } from '#common/core/kayit/degisenler.ts'
import { herBirinden } from '#common/core/model/metin.ts'
import { gunBasi, simdi, type TarihSaat } from '#common/core/model/tarih_saat.ts'

export const cariKimlikEtiketleri = { bireysel: 'Bireysel', kurumsal: 'Kurumsal' }
type CariKimlik = keyof typeof cariKimlikEtiketleri

export const cariUyrukEtiketleri = { tcVatandasi: 'T.C. Vatandaşı', yabanci: 'Yabancı Uyruklu' }
type CariUyruk = keyof typeof cariUyrukEtiketleri

/** The texts of a card. The server's record calls them the same. */
const metinler = [
  'hesapKodu',
  'ad',
  'soyad',
  'unvan',
  'irtibat1',
  'telefon1',
  'irtibat2',
  'telefon2',
  'eposta',
  'tcKimlikNo',
  'vergiNo',
  'vergiDairesi',
  'ulke',
  'il',
  'ilce',
  'adres',
  'aciklama',
  'pasaportNo',
  'uyrukUlke',
] as const
type KartMetni = (typeof metinler)[number]

export const kartMetinleri = herBirinden(metinler)

export type CariMetni = KartMetni | 'iskontoOrani' | 'vadeGunu'

/** The fields of an account card as the form edits them. */
export interface CariGirdisi extends Readonly<Record<CariMetni, string>> {
  readonly kimlik: CariKimlik
  readonly aktif: boolean
  readonly uyruk: CariUyruk
  readonly pasaportGecerlilik?: TarihSaat | undefined
  readonly dogumTarihi?: TarihSaat | undefined
}

export const varsayilanUlke = 'Türkiye'

export const bosCariGirdisi: CariGirdisi = {
  ...kartMetinleri(() => ''),
  ulke: varsayilanUlke,
  iskontoOrani: '',
  vadeGunu: '',
  kimlik: 'bireysel',
  aktif: true,
  uyruk: 'tcVatandasi',
}

/** A rate as typed, with a comma or a point; nothing where it is none. */
export function oranDegeri(metin: string): number | undefined {
  return /^\s*-?(?:\d+[.,]?\d*|[.,]\d+)\s*$/.test(metin) ? Number(metin.replace(',', '.')) : undefined
}

/** A number of days as typed; nothing where it is none. */
export function vadeDegeri(metin: string): number | undefined {
  const gun = /^\s*\d+\s*$/.test(metin) ? Number(metin) : Number.NaN
  return Number.isSafeInteger(gun) ? gun : undefined
}

export type CariHatalari = Readonly<Partial<Record<CariMetni | 'dogumTarihi', string>>>

/**
 * What is wrong with an input, by field. Of a stored card, which came as `acilan`, only what was changed is judged; a
 * new nationality asks for its passport.
 */
export function cariGirdisiniDogrula(
  girdi: CariGirdisi,
  musteriMi: boolean,
  acilan?: CariGirdisi,
): CariHatalari {
  const hatalar = tumHatalar(girdi, musteriMi)
  if (!acilan) return hatalar
  const degisen = degisenler(acilan, girdi)
  const yargilanan = 'uyruk' in degisen ? { ...degisen, pasaportNo: '', uyrukUlke: '' } : degisen
  return Object.fromEntries(Object.entries(hatalar).filter(([alan]) => alan in yargilanan))
}

/** Only customers have a nationality and a birthday. */
function tumHatalar(girdi: CariGirdisi, musteriMi: boolean): CariHatalari {
  const yabanci = musteriMi && girdi.uyruk === 'yabanci'
  return {
    ...(!girdi.ad.trim() && { ad: 'Ad zorunlu alan' }),
    ...(yabanci && !girdi.pasaportNo.trim() && { pasaportNo: 'Pasaport No zorunlu alan' }),
    ...(yabanci && !girdi.uyrukUlke.trim() && { uyrukUlke: 'Uyruğu Olduğu Ülke zorunlu alan' }),
    ...(musteriMi && ileriMi(girdi.dogumTarihi) && { dogumTarihi: 'Doğum tarihi bugünden ileri olamaz.' }),
    ...oraniDogrula(girdi.iskontoOrani),
    ...(girdi.vadeGunu.trim() &&
      vadeDegeri(girdi.vadeGunu) === undefined && { vadeGunu: '0 ya da daha büyük bir tam sayı girin.' }),
  }
}

function oraniDogrula(metin: string): CariHatalari {
  if (!metin.trim()) return {}
  const oran = oranDegeri(metin) ?? -1
  if (oran < 0 || oran > 100) return { iskontoOrani: 'Oran 0 ile 100 arasında olmalı.' }
  const artik = Math.abs(oran * 100 - Math.round(oran * 100))
  return artik > 1e-9 ? { iskontoOrani: 'En fazla iki ondalık basamak girilebilir.' } : {}
}

const ileriMi = (tarih: TarihSaat | undefined) =>
  tarih !== undefined && Temporal.PlainDateTime.compare(gunBasi(tarih), gunBasi(simdi())) > 0
