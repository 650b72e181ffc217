import { nesne } from '#common/core/model/json_degeri.ts'
import { dolu } from '#common/core/model/metin.ts'
import { KindError } from '#common/platform/hatalar.ts'

/** Reads a field of a reply: nothing where it is missing or null, a `KindError` where it is of another kind. */
function alan<T>(turu: (deger: unknown) => deger is T) {
  return (deger: unknown): T | undefined => {
    if (deger === undefined || deger === null) return undefined
    if (!turu(deger)) throw new KindError(`Unexpected ${typeof deger} in a reply.`)
    return deger
  }
}

const yaziAlani = alan((deger) => typeof deger === 'string')
export const mantikAlani = alan((deger) => typeof deger === 'boolean')
export const sayiAlani = alan((deger) => typeof deger === 'number')
const listeAlani = alan((deger): deger is unknown[] => Array.isArray(deger))

/** As it came; a blank text counts as missing. */
export function metinAlani(deger: unknown): string | undefined {
  const metin = yaziAlani(deger)
  return dolu(metin) && metin
}

/** The items of a list that are what `sec` makes something of; the others are left out. */
export function listedekiler<T>(liste: unknown, sec: (oge: unknown) => T | undefined): T[] {
  return (listeAlani(liste) ?? []).flatMap((oge) => {
    const secilen = sec(oge)
    return secilen === undefined ? [] : [secilen]
  })
}

type IdliNesne = Record<string, unknown> & { readonly id: string }

/** The value as a record with an id. */
export function idliNesne(deger: unknown): IdliNesne | undefined {
  const kayit = nesne(deger)
  return typeof kayit?.id === 'string' ? (kayit as IdliNesne) : undefined
}
