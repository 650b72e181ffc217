import type { AxiosInstance, AxiosRequestConfig, AxiosResponse, InternalAxiosRequestConfig } from 'axios'
import { IstekHatasi } from '#common/core/http/istek_hatasi.ts'
import { yolParcasi } from '#common/core/http/yol_parcasi.ts'
import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import { ArgumentError } from '#common/platform/hatalar.ts'
import { jsonYaz, type Zarf } from './kit/kayit.ts'
import type { Deger, Tur } from './kit/tur.ts'

type Parametreler = Readonly<Record<string, Tur<unknown> & { readonly istege?: true }>>

/** What one operation takes and gives. Its verb and path stand in the name of its method. */
interface IslemTanimi {
  /** The record sent as the JSON body. */
  readonly govde?: Tur<unknown>
  readonly yol?: Parametreler
  readonly sorgu?: Parametreler
  /** The fields of a multipart form. */
  readonly form?: Parametreler
  readonly yanit: Tur<Zarf<unknown>>
  /** The caller gives an `AbortSignal`. */
  readonly iptal?: true
}

export interface Islem extends IslemTanimi {
  readonly verb: string
  /** With its parameters in braces: "/api/CariBelge/GetById/{id}". */
  readonly path: string
}

/** The reply of an operation; without `data` where the body was empty. */
export type Yanit<T> = AxiosResponse<Zarf<T> | undefined>

type Degerler<P> = { readonly [A in keyof P as P[A] extends { istege: true } ? never : A]: Deger<P[A]> } & {
  readonly [A in keyof P as P[A] extends { istege: true } ? A : never]?: Deger<P[A]>
}
type Alan<I, A extends string> = I extends Readonly<Record<A, infer P>> ? Degerler<P> : unknown
type Girdi<I> = Alan<I, 'yol'> & Alan<I, 'sorgu'> & Alan<I, 'form'>
/** Where a value holds no fields of its own. */
type Yaprak = string | number | boolean | TarihSaat | File
/** Refuses fields that `B` does not know, also inside its lists and records: they would never be sent. */
type Tam<B, V> = V extends undefined
  ? undefined
  : V extends readonly (infer VO)[]
    ? B extends readonly (infer BO)[]
      ? readonly Tam<BO, VO>[]
      : unknown
    : {
        readonly [A in keyof V as A extends keyof B
          ? NonNullable<B[A]> extends Yaprak | readonly Yaprak[]
            ? never
            : A
          : A]: A extends keyof B ? Tam<NonNullable<B[A]>, V[A]> : never
      }

/** Sends a record that has the fields of `G` and no others. */
export type Gonderen<G, D, Ek extends readonly unknown[] = []> = <V extends G>(
  govde: V & Tam<NonNullable<G>, V>,
  ...ek: Ek
) => Promise<Yanit<D>>

type Metot<I, D> = I extends { readonly govde: Tur<infer G> }
  ? Gonderen<G | undefined, D, I extends { readonly iptal: true } ? [iptal: AbortSignal] : []>
  : I extends { readonly yol: unknown } | { readonly sorgu: unknown } | { readonly form: unknown }
    ? Record<never, never> extends Girdi<I>
      ? <V extends Girdi<I>>(girdi?: V & Tam<Girdi<I>, V>) => Promise<Yanit<D>>
      : Gonderen<Girdi<I>, D>
    : () => Promise<Yanit<D>>
type Metotlar<T> = {
  readonly [M in keyof T]: T[M] extends { readonly yanit: Tur<Zarf<infer D>> } ? Metot<T[M], D> : never
}

/** A parameter that is left out where the caller gives no value. */
/* @__NO_SIDE_EFFECTS__ */
export function istege<T>(tur: Tur<T>): Tur<T> & { readonly istege: true } {
  return Object.assign(Object.create(tur), { istege: true })
}

/** A file in a form, sent with its name and type. */
export const dosya: Tur<File> = {
  ad: 'File',
  fromJson(deger) {
    if (deger instanceof File) return deger
    throw new ArgumentError('dosya', 'Not a file.')
  },
  toJson: (deger) => deger,
  esit: (a, b) => a === b,
}

/**
 * Makes the client class of one area of the server. A method's name gives its request: `apiStokGetByIdGet` is
 * GET /api/Stok/GetById, and parameters in the path come before the verb.
 */
/* @__NO_SIDE_EFFECTS__ */
export function istemci<A extends string, const T extends Readonly<Record<`api${A}${string}`, IslemTanimi>>>(
  alan: A,
  tanimlar: T,
) {
  const islemler: Record<string, Islem> = {}
  class Istemci {
    readonly #http: AxiosInstance

    constructor(http: AxiosInstance) {
      this.#http = http
    }

    static {
      for (const [metot, tanim] of Object.entries<IslemTanimi>(tanimlar)) {
        const islem = { ...tanim, ...verbVePath(alan, metot, Object.keys(tanim.yol ?? {})) }
        islemler[metot] = islem
        Object.defineProperty(Istemci.prototype, metot, {
          value(this: Istemci, girdi: unknown, iptal?: AbortSignal) {
            return gonder(this.#http, islem, girdi, iptal)
          },
        })
      }
    }
  }
  return Object.assign(Istemci, { islemler }) as unknown as {
    new (http: AxiosInstance): Metotlar<T>
    readonly islemler: Readonly<Record<keyof T, Islem>>
  }
}

function verbVePath(alan: string, metot: string, parametreler: string[]): { verb: string; path: string } {
  const [, islem = '', verb = ''] = /^(.+)(Get|Post|Put|Delete)$/.exec(metot.slice(`api${alan}`.length)) ?? []
  const yol = parametreler.map((ad) => `/{${ad}}`).join('')
  const ad = islem.slice(0, islem.length - parametreler.join('').length)
  return { verb: verb.toUpperCase(), path: `/api/${alan}/${ad}${yol}` }
}

async function gonder(
  http: AxiosInstance,
  islem: Islem,
  girdi: unknown,
  iptal?: AbortSignal,
): Promise<Yanit<unknown>> {
  const istek: AxiosRequestConfig = { method: islem.verb, url: islem.path, signal: iptal }
  try {
    istegiDoldur(istek, islem, girdi)
  } catch (cause) {
    const tam = { ...http.defaults, ...istek } as InternalAxiosRequestConfig
    throw new IstekHatasi('gonderilmedi', 'The request cannot be encoded.', { istek: tam, cause })
  }
  const yanit = await http.request<unknown>(istek)
  if (yanit.data === null || yanit.data === undefined || yanit.data === '')
    return { ...yanit, data: undefined }
  try {
    return { ...yanit, data: islem.yanit.fromJson(yanit.data) }
  } catch (cause) {
    throw new IstekHatasi('bilinmeyen', 'The reply cannot be read.', { yanit, cause })
  }
}

function istegiDoldur(istek: AxiosRequestConfig, islem: Islem, girdi: unknown): void {
  if (islem.govde) {
    istek.headers = { 'Content-Type': 'application/json' }
    istek.data = girdi === undefined ? 'null' : jsonYaz(islem.govde, girdi)
    return
  }
  for (const [ad, deger] of yazili(islem.yol, girdi)) {
    istek.url = istek.url?.replace(`{${ad}}`, () => yolParcasi(String(deger)))
  }
  if (islem.sorgu) {
    istek.params = Object.fromEntries(yazili(islem.sorgu, girdi).map(([ad, deger]) => [ad, String(deger)]))
  }
  if (islem.form) {
    const form = new FormData()
    for (const [ad, deger] of yazili(islem.form, girdi))
      form.append(ad, deger instanceof Blob ? deger : String(deger))
    istek.data = form
  }
}

/** The parameters that have a value, in the order of the declaration. */
function yazili(parametreler: Parametreler = {}, girdi: unknown): [string, unknown][] {
  const degerler = (girdi ?? {}) as Record<string, unknown>
  return Object.entries(parametreler)
    .filter(([ad]) => degerler[ad] !== undefined && degerler[ad] !== null)
    .map(([ad, tur]) => [ad, tur.toJson(degerler[ad])])
}
