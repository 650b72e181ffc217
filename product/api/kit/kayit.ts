import { KindError } from '#common/platform/hatalar.ts'
import { type Deger, liste, mantiksal, metin, nesneOku, type Tur, tamsayi } from './tur.ts'

type Alanlar = Readonly<Record<string, Tur<unknown>>>

/** A record: a plain read-only object in which every field may be absent. */
export interface KayitTuru<T> extends Tur<T> {
  /** The kind of each field. */
  readonly alanlar: Alanlar
  toJson(deger: T): Record<string, unknown>
  /**
   * Takes what another record has of this one, as it came: for an update, which empties whatever it leaves out. A
   * field that the other record does not have must be given as well.
   */
  al<K extends T>(kaynak: K & Readonly<Record<Exclude<keyof T, keyof K>, unknown>>): T
  /** The record as text, for diagnostics, without passwords and tokens. It holds guests' data: never show or log it. */
  metni(deger: T): string
}

/** The TypeScript type of a declared record. */
export type Kayit<K> = K extends KayitTuru<infer T> ? T : never

/** A record that could not be read: the innermost record and the JSON key at which it failed. */
export class OkumaHatasi extends KindError {
  readonly kayit: string
  readonly anahtar: string

  constructor(kayit: string, anahtar: string, cause: unknown) {
    super(`${kayit}.${anahtar}: ${cause instanceof Error ? cause.message : cause}`, { cause })
    this.kayit = kayit
    this.anahtar = anahtar
  }
}

interface Alan {
  readonly alan: string
  readonly anahtar: string
  readonly tur: Tur<unknown>
}

function alanListesi(alanlar: Alanlar): Alan[] {
  return Object.entries(alanlar).map(([alan, tur]) => ({ alan, anahtar: tur.anahtar ?? alan, tur }))
}

/** Declares a record: its fields in the order in which they are read and written, each with its kind. */
/* @__NO_SIDE_EFFECTS__ */
export function kayit<A extends Alanlar>(
  ad: string,
  alanlar: A,
): KayitTuru<{ readonly [F in keyof A]?: Deger<A[F]> }> {
  type T = Record<string, unknown>
  // Made on first use: most of the records that a bundle holds are not needed in most runs.
  let hazir: Alan[] | undefined
  const hepsi = () => (hazir ??= alanListesi(alanlar))

  function fromJson(json: unknown): T {
    const nesne = nesneOku(json)
    const sonuc: T = {}
    let anahtar = ''
    try {
      for (const a of hepsi()) {
        anahtar = a.anahtar
        const json = nesne[anahtar]
        if (json === null || json === undefined) continue
        const deger = a.tur.fromJson(json)
        if (!a.tur.bosMu?.(deger)) sonuc[a.alan] = deger
      }
    } catch (hata) {
      throw hata instanceof OkumaHatasi ? hata : new OkumaHatasi(ad, anahtar, hata)
    }
    return sonuc
  }

  function toJson(deger: T): T {
    const json: T = {}
    for (const { alan, anahtar, tur } of hepsi()) {
      const alanDegeri = deger[alan]
      if (alanDegeri !== null && alanDegeri !== undefined) json[anahtar] = tur.toJson(alanDegeri)
    }
    return json
  }

  function al(kaynak: T): T {
    const ortak = hepsi().filter(({ alan }) => kaynak[alan] !== undefined)
    return Object.fromEntries(ortak.map(({ alan }) => [alan, kaynak[alan]]))
  }

  function esit(a: T, b: T): boolean {
    return hepsi().every(({ alan, tur }) => {
      const x = a[alan] ?? undefined
      const y = b[alan] ?? undefined
      return x === y || (x !== undefined && y !== undefined && tur.esit(x, y))
    })
  }

  return {
    ad,
    alanlar,
    fromJson,
    toJson,
    al,
    esit,
    metni: (deger: T) => jsonMetni(toJson(deger), gizliler),
  } as never
}

const gizliler = /(sifre|password|passwordHash|token|securityStamp|connectionString)$/i

/** A JSON value as text: objects in braces, lists in brackets, texts without quotes, `***` under the hidden keys. */
export function jsonMetni(json: unknown, gizli?: RegExp): string {
  if (Array.isArray(json)) return `[${json.map((oge) => jsonMetni(oge, gizli)).join(', ')}]`
  if (typeof json !== 'object' || json === null) return String(json)
  const alanlar = Object.entries(json).map(
    ([anahtar, deger]) => `${anahtar}: ${gizli?.test(anahtar) ? '***' : jsonMetni(deger, gizli)}`,
  )
  return `{${alanlar.join(', ')}}`
}

/** The JSON text to send. `JSON.stringify` alone would write a number that is not finite as null. */
export function jsonYaz<T>(tur: Tur<T>, deger: T): string {
  return JSON.stringify(tur.toJson(deger), (anahtar, json) => {
    if (typeof json === 'number' && !Number.isFinite(json))
      throw new KindError(`${anahtar}: ${json} gönderilemez`)
    return json
  })
}

/** One page of a list. */
export interface Sayfa<T> {
  readonly pageData?: readonly T[]
  /** From 1. */
  readonly pageNumber?: number
  readonly pageRows?: number
  readonly totalPage?: number
  /** Rows over all pages. */
  readonly totalRecords?: number
}

/* @__NO_SIDE_EFFECTS__ */
export function sayfa<T>(satir: Tur<T>): KayitTuru<Sayfa<T>> {
  return kayit(`${satir.ad}PageDTO`, {
    pageData: liste(satir),
    pageNumber: tamsayi,
    pageRows: tamsayi,
    totalPage: tamsayi,
    totalRecords: tamsayi,
  })
}

/** The failure inside an envelope. */
export const ErrorDTO = kayit('ErrorDTO', {
  errorcode: tamsayi,
  /** The explanation for the user, in Turkish. */
  details: liste(metin),
  /** Never shown. */
  stacktrace: metin,
})
export type ErrorDTO = Kayit<typeof ErrorDTO>

/** What every reply of the server is wrapped in. */
export interface Zarf<T> {
  readonly data?: T
  readonly statusCode?: number
  /** The server does not keep it true to the rest: `statusCode` and `error` decide. */
  readonly succeeded?: boolean
  readonly error?: ErrorDTO
}

/* @__NO_SIDE_EFFECTS__ */
export function zarf<T>(data: Tur<T>, ad = `${data.ad}CustomResponse`): KayitTuru<Zarf<T>> {
  return kayit(ad, { data, statusCode: tamsayi, succeeded: mantiksal, error: ErrorDTO })
}
