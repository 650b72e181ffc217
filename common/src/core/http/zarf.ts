import { nesne } from '../model/json_degeri.ts'

/** Whether a decoded body is the envelope that both servers wrap their replies in. */
export function zarfMi(govde: unknown): boolean {
  return Object.hasOwn(nesne(govde) ?? {}, 'statusCode')
}

/** The envelope's own `succeeded` does not count: the servers do not keep it true to the rest. */
export function zarfBasariliMi(govde: unknown): boolean {
  const zarf = nesne(govde)
  const durum = Number.isInteger(zarf?.statusCode) ? (zarf?.statusCode as number) : 0
  return (zarf?.error ?? null) === null && durum >= 200 && durum <= 299
}

/** The server's explanation for the user. */
export function zarfDetaylari(govde: unknown): string | undefined {
  const zarf = nesne(govde)
  const detaylar = (nesne(zarf?.error) ?? zarf)?.details
  if (!Array.isArray(detaylar)) return undefined
  return detaylar.filter((detay) => typeof detay === 'string').join(' ') || undefined
}

export function zarfHataKodu(govde: unknown): number | undefined {
  const kod = nesne(nesne(govde)?.error)?.errorcode
  return Number.isInteger(kod) ? (kod as number) : undefined
}

/** What the user is told when a server refuses without a word. */
export const aciklamasizRet = 'İşlem başarısız.'
