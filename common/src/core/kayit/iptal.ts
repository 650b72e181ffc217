import type { Ref } from '#common/platform/durum/provider.ts'
import type { Sonuc } from '../errors/sonuc.ts'
import { degistir } from './degisiklik.ts'

/** How one kind of record is cancelled. */
export interface Iptal {
  /** Why nothing is sent. By default only the reason is judged, by `nedenHatasi`. */
  denetle?: (neden: string) => string | undefined
  gonder: (neden: string) => Promise<Sonuc<unknown>>
  /** Reads the record again: is it cancelled? Nothing where that cannot be told. */
  iptalMi: () => Promise<boolean | undefined>
  /** What to add to the message when the record is not cancelled. */
  hataEki?: string | undefined
  /** Where to look when the outcome cannot be told. */
  belirsizMesaji?: string
}

export const enUzunNeden = 500

/** What is wrong with the reason of a cancellation, without the blanks around it. */
export function nedenHatasi(neden: string, bosMesaji = 'İptal nedeni zorunludur.'): string | undefined {
  if (neden === '') return bosMesaji
  return neden.length > enUzunNeden ? `İptal Nedeni en fazla ${enUzunNeden} karakter olabilir.` : undefined
}

/** Cancels a record; `neden` as typed. Gives the message to show when it is not, or may not be, cancelled. */
export async function iptalEt(
  ref: Pick<Ref, 'read'>,
  { denetle = nedenHatasi, gonder, iptalMi, hataEki, belirsizMesaji }: Iptal,
  neden: string,
): Promise<string | undefined> {
  const kisaltilmis = neden.trim()
  const engel = denetle(kisaltilmis)
  if (engel) return engel
  const sonuc = await degistir(ref, {
    gonder: () => gonder(kisaltilmis),
    olduMu: iptalMi,
    ...(belirsizMesaji && { belirsizMesaji }),
  })
  if (sonuc.durum === 'tamam') return undefined
  return sonuc.durum === 'olmadi' && hataEki ? `${sonuc.hata} ${hataEki}` : sonuc.hata
}
