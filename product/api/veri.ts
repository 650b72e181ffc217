import { TeknikHata } from '#common/core/errors/hata.ts'
import type { Yanit } from './istemci.ts'

/** What the reply carries, or a `TeknikHata` with the caller's message where it carries nothing. */
export function veri<T>(yanit: Yanit<T>, yedek: string): T {
  const data = yanit.data?.data
  if (data === undefined) throw new TeknikHata(yedek)
  return data
}

/** The rows of a list that have an id, each turned into what the caller needs. A missing list is empty. */
export function idliler<A extends string, D extends { readonly [K in A]?: string }, T>(
  satirlar: readonly D[] | undefined,
  idAlani: A,
  cevir: (id: string, satir: D) => T,
): T[] {
  return (satirlar ?? []).flatMap((satir) => {
    const id = satir[idAlani]
    return id ? [cevir(id, satir)] : []
  })
}
