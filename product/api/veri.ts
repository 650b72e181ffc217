import { TeknikHata } from '#common/core/errors/hata.ts'
import type { Yanit } from './istemci.ts'

/** What the reply carries, or a `TeknikHata` with the caller's message where it carries nothing. */
export function veri<T>(yanit: Yanit<T>, yedek: string): T {
  const data = yanit.data?.data
  if (data === undefined) throw new TeknikHata(yedek)
  return data
}
