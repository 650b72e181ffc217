import { type Nesne, nesne } from '#common/core/model/json_degeri.ts'
import { dolu } from '#common/core/model/metin.ts'
import { type TarihSaat, tarihSaatCoz, tarihSaatEsit, tarihSaatYaz } from '#common/core/model/tarih_saat.ts'
import { KindError } from '#common/platform/hatalar.ts'

/** A kind of value on the wire: how it is read from decoded JSON, written back and compared. */
export interface Tur<T> {
  /** The name that makes up the names of the lists, pages and envelopes of this kind. */
  readonly ad: string
  /** Throws a `KindError` or a `FormatError` when the value is not of this kind. */
  fromJson(json: unknown): T
  toJson(deger: T): unknown
  esit(a: T, b: T): boolean
  /** Whether a value says nothing: a field that has it counts as missing. */
  bosMu?(deger: T): boolean
  /** The JSON key of a field of this kind, where it is not the field's name. */
  readonly anahtar?: string
}

/** The TypeScript type of a kind's values. */
export type Deger<K> = K extends Tur<infer T> ? T : never

const ayni = (a: unknown, b: unknown) => a === b
const oldugu = <T>(deger: T): T => deger

function turHatasi(beklenen: string, json: unknown): KindError {
  const gelen = json === null ? 'null' : Array.isArray(json) ? 'liste' : typeof json
  return new KindError(`${beklenen} bekleniyordu, ${gelen} geldi`)
}

export const metin: Tur<string> = {
  ad: 'String',
  fromJson(json) {
    if (typeof json !== 'string') throw turHatasi('metin', json)
    return json
  },
  toJson: oldugu,
  esit: ayni,
  bosMu: (deger) => dolu(deger) === undefined,
}

/** A whole number; a fraction in the JSON text is cut off. */
export const tamsayi: Tur<number> = {
  ad: 'Int32',
  fromJson(json) {
    if (typeof json !== 'number') throw turHatasi('sayı', json)
    if (!Number.isFinite(json)) throw new KindError('sonlu bir sayı bekleniyordu')
    return Math.trunc(json) + 0
  },
  toJson: oldugu,
  esit: ayni,
}

/** A decimal number. Amounts of money are in lira: `Para.dtodan` takes them from here. */
export const ondalik: Tur<number> = {
  ad: 'Double',
  fromJson(json) {
    if (typeof json !== 'number') throw turHatasi('sayı', json)
    return json
  },
  toJson: oldugu,
  esit: ayni,
}

export const mantiksal: Tur<boolean> = {
  ad: 'Boolean',
  fromJson(json) {
    if (typeof json !== 'boolean') throw turHatasi('true ya da false', json)
    return json
  },
  toJson: oldugu,
  esit: ayni,
}

/** Keeps the zone that the text has: without one it is a local time. */
export const tarihSaat: Tur<TarihSaat> = {
  ad: 'DateTime',
  fromJson(json) {
    if (typeof json !== 'string') throw turHatasi('tarih metni', json)
    return tarihSaatCoz(json)
  },
  toJson: tarihSaatYaz,
  esit: tarihSaatEsit,
}

/** Any JSON value, kept as it is. */
export const serbest: Tur<unknown> = { ad: 'Object', fromJson: oldugu, toJson: oldugu, esit: ayni }

/** A JSON object with any values, kept as it is. */
export const serbestNesne: Tur<Readonly<Record<string, unknown>>> = {
  ad: 'StringObjectDictionary',
  fromJson: nesneOku,
  toJson: oldugu,
  esit: ayni,
}

export function nesneOku(json: unknown): Nesne {
  const okunan = nesne(json)
  if (!okunan) throw turHatasi('nesne', json)
  return okunan
}

/* @__NO_SIDE_EFFECTS__ */
export function liste<T>(tur: Tur<T>): Tur<readonly T[]> {
  return {
    ad: `${tur.ad}List`,
    fromJson(json) {
      if (!Array.isArray(json)) throw turHatasi('liste', json)
      return json.map((oge) => tur.fromJson(oge))
    },
    toJson: (ogeler) => ogeler.map((oge) => tur.toJson(oge)),
    esit: ayni,
  }
}

/** An object with texts as keys and values of one kind. */
/* @__NO_SIDE_EFFECTS__ */
export function sozluk<T>(tur: Tur<T>): Tur<Readonly<Record<string, T>>> {
  return {
    ad: `String${tur.ad}Dictionary`,
    fromJson: (json) => herDeger(nesneOku(json), (deger) => tur.fromJson(deger)),
    toJson: (nesne) => herDeger(nesne, (deger) => tur.toJson(deger)),
    esit: ayni,
  }
}

/** The same keys with other values. */
export function herDeger<T, S>(
  nesne: Readonly<Record<string, T>>,
  cevir: (deger: T) => S,
): Record<string, S> {
  return Object.fromEntries(Object.entries(nesne).map(([anahtar, deger]) => [anahtar, cevir(deger)]))
}

/** The same kind for a field whose JSON key is another than its name. */
/* @__NO_SIDE_EFFECTS__ */
export function anahtarli<T>(anahtar: string, tur: Tur<T>): Tur<T> {
  return Object.assign(Object.create(tur), { anahtar })
}
