import { TeknikHata } from '#common/core/errors/hata.ts'
import { zarfMi } from '#common/core/http/zarf.ts'
import { nesne } from '#common/core/model/json_degeri.ts'

/** A reply of the product server. One whose envelope reports a failure never gets this far. */
interface Yanit {
  readonly data: unknown
}

/** The data of a reply, or none. Throws a `TeknikHata` with `mesaj` when the body is no envelope. */
export function zarfVerisi(yanit: Yanit, mesaj: string): unknown {
  const zarf = nesne(yanit.data)
  if (!zarf) throw new TeknikHata(mesaj)
  return zarf.data ?? undefined
}

/** For an operation without a result: what is neither a 204 nor an envelope is a `TeknikHata` with `mesaj`. */
export function zarfDenetle({ status, data }: Yanit & { readonly status: number }, mesaj: string): void {
  if (status !== 204 && !zarfMi(data)) throw new TeknikHata(mesaj)
}

/** The data as an object; anything else is a `TeknikHata` with `mesaj`. */
export function zarfNesnesi(yanit: Yanit, mesaj: string): Record<string, unknown> {
  const veri = nesne(zarfVerisi(yanit, mesaj))
  if (!veri) throw new TeknikHata(mesaj)
  return veri
}

/** The data as a list of whatever it holds; anything else is a `TeknikHata` with `mesaj`. */
export function zarfListesi(yanit: Yanit, mesaj: string): unknown[] {
  const veri = zarfVerisi(yanit, mesaj)
  if (!Array.isArray(veri)) throw new TeknikHata(mesaj)
  return veri
}

/** The number of unread notifications. */
export function zarfSayisi(yanit: Yanit): number {
  const mesaj = 'Bildirimler alınamadı.'
  const veri = zarfVerisi(yanit, mesaj)
  if (!Number.isInteger(veri)) throw new TeknikHata(mesaj)
  return veri as number
}
