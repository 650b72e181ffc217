import { OdemePeriyodu } from '#product/api/model/ortak.ts'
import type { Donem, Fiyat, Gun, Konaklama, Yerlesim } from './kayitlar.ts'
import { gunFarki, once } from './zaman.ts'

export function yerFiyati({ oda, yatak }: Pick<Yerlesim, 'oda' | 'yatak'>): Fiyat {
  return yatak ? yatak.fiyat : oda.fiyat
}

export function donemFiyati(fiyat: Fiyat, periyot: OdemePeriyodu): number | undefined {
  if (periyot === OdemePeriyodu.Aylik) return fiyat.aylik
  return periyot === OdemePeriyodu.Haftalik ? fiyat.haftalik : fiyat.gunluk
}

/** The period that begins on the day. Monthly ones keep to the day of the check-in, also after a short month. */
export function donem(baslangic: Gun, periyot: OdemePeriyodu, odemeGunu: number): Donem {
  const bitis =
    periyot === OdemePeriyodu.Aylik
      ? baslangic.add({ months: 1 }).with({ day: odemeGunu })
      : baslangic.add({ days: periyot === OdemePeriyodu.Haftalik ? 7 : 1 })
  return { baslangic, bitis, periyot }
}

/** The periods from the stay's next payment on that begin no later than the day. */
export function bekleyenDonemler(
  { sonrakiOdeme, periyot, odemeGunu }: Pick<Konaklama, 'sonrakiOdeme' | 'periyot' | 'odemeGunu'>,
  gun: Gun,
): Donem[] {
  const donemler: Donem[] = []
  for (let d = donem(sonrakiOdeme, periyot, odemeGunu); !once(gun, d.baslangic); ) {
    donemler.push(d)
    d = donem(d.bitis, periyot, odemeGunu)
  }
  return donemler
}

export interface KalinanUcret {
  gun: number
  ucretHafta: number
  ucretGun: number
  tutar: number
}

/**
 * What is owed for a period that was left before its end: whole weeks and single days at their own prices, never
 * more than the period itself.
 */
export function kalinanUcret(donem: Donem, cikis: Gun, tutar: number, fiyat: Fiyat): KalinanUcret {
  const gun = Math.max(0, gunFarki(donem.baslangic, cikis))
  const toplamGun = gunFarki(donem.baslangic, donem.bitis)
  if (gun >= toplamGun) return { gun, ucretHafta: 0, ucretGun: 0, tutar }
  const gunluk = fiyat.gunluk ?? Math.ceil(tutar / toplamGun)
  const haftalik = fiyat.haftalik ?? gunluk * 7
  const ucretHafta = Math.floor(gun / 7)
  const ucretGun = gun % 7
  return { gun, ucretHafta, ucretGun, tutar: Math.min(tutar, ucretHafta * haftalik + ucretGun * gunluk) }
}
