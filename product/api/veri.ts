import type { AxiosInstance } from 'axios'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { type Sonuc, sonucAl } from '#common/core/errors/sonuc.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import type { Yanit } from './istemci.ts'
import type { Zarf } from './kit/kayit.ts'

/** Reads and writes through the clients of the server's interface. */
export abstract class Depo {
  constructor(protected readonly http: AxiosInstance) {}
}

/** What the reply carries, or a `TeknikHata` with the caller's message where it carries nothing. */
export function veri<T>(yanit: Yanit<T>, yedek: string): T {
  const data = yanit.data?.data
  if (data === undefined) throw new TeknikHata(yedek)
  return data
}

/** As `veri`, where no data is an answer too. A reply that is no envelope still fails. */
export function veriVarsa<T>(yanit: Yanit<T>, yedek: string): T | undefined {
  return zarfi(yanit, yedek).data
}

/** Asks for a record and turns it into what the caller needs. Whatever fails has `yedek` where nothing says more. */
export function oku<D, T>(
  istek: () => Promise<Yanit<D>>,
  cevir: (data: D) => T,
  yedek: string,
): Promise<Sonuc<T>> {
  return sonucAl(async () => cevir(veri(await istek(), yedek)), yedek)
}

/** As `oku`, with `veriVarsa`. */
export function okuVarsa<D, T>(
  istek: () => Promise<Yanit<D>>,
  cevir: (data: D | undefined) => T,
  yedek: string,
): Promise<Sonuc<T>> {
  return sonucAl(async () => cevir(veriVarsa(await istek(), yedek)), yedek)
}

/** Writes something without a result: an empty body tells of a success only with the status that says so. */
export function yaz(istek: () => Promise<Yanit<unknown>>, yedek: string): Promise<Sonuc<void>> {
  return sonucAl(async () => {
    const yanit = await istek()
    if (yanit.status !== 204) zarfi(yanit, yedek)
  }, yedek)
}

/**
 * Writes a record and gives its id, which is the reply or stands in it. Without one the outcome is open, and `idsiz`
 * is the message.
 */
export function yazId(
  istek: () => Promise<Yanit<string | { readonly id?: string }>>,
  yedek: string,
  idsiz = 'Kaydın sonucu okunamadı.',
): Promise<Sonuc<string>> {
  return sonucAl(async () => {
    const data = (await istek()).data?.data
    const id = typeof data === 'string' ? data : data?.id
    if (!id) throw new TeknikHata(idsiz)
    return id
  }, yedek)
}

function zarfi<T>({ data: zarf }: Yanit<T>, yedek: string): Zarf<T> {
  if (zarf?.statusCode === undefined) throw new TeknikHata(yedek)
  return zarf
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

/** One page of a list, as `idliler` reads its rows; `sayfa` is the page that was asked for. */
export function listeSayfasi<A extends string, D extends { readonly [K in A]?: string }, T>(
  liste: { readonly pageData?: readonly D[]; readonly totalRecords?: number },
  sayfa: number,
  idAlani: A,
  cevir: (id: string, satir: D) => T,
): SayfaliListe<T> {
  return new SayfaliListe({
    satirlar: idliler(liste.pageData, idAlani, cevir),
    toplamKayit: liste.totalRecords ?? 0,
    sayfa,
    idAlani,
  })
}
