import { type TarihSaat, tarihSaatCoz, yerelde } from '#common/core/model/tarih_saat.ts'

/** Local time to the second and without a zone: what the reminder operations take. */
export function tarihGonder(t: TarihSaat): string {
  return yerelde(t).toString({ fractionalSecondDigits: 0 })
}

/** The local time that a value of a reply means; nothing when it is no date. */
export function tarihAyristir(deger: unknown): Temporal.PlainDateTime | undefined {
  if (typeof deger !== 'string') return undefined
  try {
    return yerelde(tarihSaatCoz(deger.replace(' ', 'T')))
  } catch {
    return undefined
  }
}
