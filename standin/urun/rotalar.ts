/*
 * Matches a request to a declared operation and reads its input by the same declaration. Rotalar
 * yields the operation with the values from its path, and girdiOku then takes either the JSON body
 * or the values from path, query and form. Input that is missing or does not fit ends as a Ret
 * with status 400.
 */
import type { Islem } from '#product/api/istemci.ts'
import type { Tur } from '#product/api/kit/tur.ts'
import { formGovde, type Istek, jsonGovde } from '../http/istek.ts'
import { Ret } from '../http/yanit.ts'

/** An operation that a request names, and the values in its path. */
interface Rota {
  metot: string
  islem: Islem
  yol: Record<string, string>
}

/** Finds operations by verb and path, as the client's declarations give them. */
export class Rotalar {
  readonly #rotalar: { metot: string; islem: Islem; desen: RegExp }[]

  /**
   * The patterns are built once: a path /api/X/{id} becomes ^/api/X/(?<id>[^/]+)$, so a
   * placeholder takes exactly one segment.
   */
  constructor(islemler: Readonly<Record<string, Islem>>) {
    this.#rotalar = Object.entries(islemler).map(([metot, islem]) => ({
      metot,
      islem,
      desen: new RegExp(`^${islem.path.replace(/\{(\w+)\}/g, '(?<$1>[^/]+)')}$`),
    }))
  }

  /**
   * The first match in the order of the declarations wins. Values are decoded after the match, so
   * an encoded slash does not split a segment.
   */
  bul(istek: Istek): Rota | undefined {
    for (const { metot, islem, desen } of this.#rotalar) {
      const eslesme = islem.verb === istek.yontem && desen.exec(istek.yol)
      if (!eslesme) continue
      const yol = Object.entries(eslesme.groups ?? {}).map(([ad, deger]) => [ad, decodeURIComponent(deger)])
      return { metot, islem, yol: Object.fromEntries(yol) }
    }
    return undefined
  }
}

/** Reads a request by the operation's declaration, and refuses what does not fit it. */
export async function girdiOku({ islem, yol }: Rota, istek: Istek): Promise<unknown> {
  if (islem.govde) return okunur(islem.govde, jsonGovde(istek), 'gövde')
  const form = islem.form ? await formGovde(istek) : undefined
  // A name that is declared in more than one place takes its value from the last, so form goes
  // before query and query before path.
  return {
    ...parametreler(islem.yol, (ad) => yol[ad]),
    ...parametreler(islem.sorgu, (ad) => istek.sorgu.get(ad) ?? undefined),
    ...parametreler(islem.form, (ad) => form?.get(ad) ?? undefined),
  }
}

function parametreler(
  tanim: Islem['sorgu'] = {},
  al: (ad: string) => FormDataEntryValue | undefined,
): object {
  const alanlar = Object.entries(tanim).map(([ad, tur]) => {
    const deger = al(ad)
    if (deger === undefined && !tur.istege) throw new Ret(400, `İstekte ${ad} eksik.`)
    return [ad, deger === undefined ? undefined : okunur(tur, yazidan(tur, deger), ad)]
  })
  return Object.fromEntries(alanlar)
}

/** Queries and forms carry every value as text. */
function yazidan(tur: Tur<unknown>, deger: FormDataEntryValue): unknown {
  // Files pass untouched. For a Boolean only the exact text true counts as true.
  if (typeof deger !== 'string' || tur.ad === 'String') return deger
  return tur.ad === 'Boolean' ? deger === 'true' : Number(deger)
}

function okunur(tur: Tur<unknown>, json: unknown, ad: string): unknown {
  try {
    return tur.fromJson(json)
  } catch (sebep) {
    throw new Ret(400, `İstek anlaşılamadı (${ad}): ${(sebep as Error).message}`)
  }
}
