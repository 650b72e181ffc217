import { simdi as aygitSaati, kendiGunu, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { An, Gun } from './kayitlar.ts'

export const simdi = (): An => aygitSaati()

export const bugun = (): Gun => simdi().toPlainDate()

export const once = (a: Gun, b: Gun): boolean => Temporal.PlainDate.compare(a, b) < 0

export const gunFarki = (a: Gun, b: Gun): number => a.until(b).days

export const gunBasi = (gun: Gun): An => gun.toPlainDateTime()

/** Whether a day lies in a range of whole days, either end of which may be open. */
export function aralikta(gun: Gun | undefined, baslangic?: TarihSaat, bitis?: TarihSaat): boolean {
  if (!baslangic && !bitis) return true
  if (!gun) return false
  return !(baslangic && once(gun, kendiGunu(baslangic))) && !(bitis && once(kendiGunu(bitis), gun))
}

/** In the order of their dates. Texts compare faster than dates. */
export function eskidenYeniye<T extends { tarih: An }>(kayitlar: readonly T[]): T[] {
  return kayitlar
    .map((kayit) => ({ kayit, an: kayit.tarih.toString() }))
    .sort((a, b) => (a.an < b.an ? -1 : a.an > b.an ? 1 : 0))
    .map(({ kayit }) => kayit)
}
