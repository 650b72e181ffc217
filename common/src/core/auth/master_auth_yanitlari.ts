import { FormatError } from '#common/platform/hatalar.ts'
import { doluMetinMi, type Nesne, nesne } from '../model/json_degeri.ts'

/** The reply of signing in, and of confirming a company. */
export interface LoginYaniti {
  /** At sign-in a token of the central server, at the confirmation the product token. */
  readonly token?: string | undefined
  readonly yenilemeToken?: string | undefined
  readonly kullaniciAdi?: string | undefined
  readonly adSoyad?: string | undefined
  readonly roller: readonly string[]
  readonly secenekler: readonly TenantSecenekDto[]
  readonly sifreDegistirmeli: boolean
}

export const LoginYaniti = {
  zarftan(govde: unknown): LoginYaniti {
    const veri = zarfVerisi(govde, 'LoginResponseDTO')
    return {
      ...metinler(veri, 'token', 'yenilemeToken', 'kullaniciAdi', 'adSoyad'),
      roller: liste(veri.roller).filter((rol) => typeof rol === 'string'),
      secenekler: nesneler(veri.secenekler).map(TenantSecenekDto.jsondan),
      sifreDegistirmeli: veri.sifreDegistirmeli === true,
    }
  },
}

/** A company of the user together with one of the maker's products, not always this one. */
interface TenantSecenekDto {
  readonly tenantId?: string | undefined
  readonly tenantAd?: string | undefined
  /** The product that the choice belongs to. */
  readonly uygulamaId?: string | undefined
  readonly yil?: string | undefined
}

const TenantSecenekDto = {
  jsondan: (json: Nesne): TenantSecenekDto => metinler(json, 'tenantId', 'tenantAd', 'uygulamaId', 'yil'),
}

/** A company that the signed-in user may change to. */
export class FirmaSecenegi {
  constructor(
    readonly tenantId: string,
    readonly tenantAd: string,
    readonly yil?: string,
    readonly projeKodu?: string,
  ) {}

  toString(): string {
    return `FirmaSecenegi(${this.tenantAd})`
  }
}

export interface TenantSecenekleriYaniti {
  readonly secenekler: readonly FirmaSecenegi[]
}

export const TenantSecenekleriYaniti = {
  zarftan(govde: unknown): TenantSecenekleriYaniti {
    const veri = zarfVerisi(govde, 'TenantSecenekleriYanitDTO')
    const secenekler = nesneler(veri.secenekler).flatMap((json) => {
      const { tenantId, tenantAd, yil, projeKodu } = metinler(
        json,
        'tenantId',
        'tenantAd',
        'yil',
        'projeKodu',
      )
      return tenantId ? [new FirmaSecenegi(tenantId, tenantAd ?? tenantId, yil, projeKodu)] : []
    })
    return { secenekler }
  },
}

export interface TenantDegistirYaniti {
  toString(): string
  readonly urunToken?: string | undefined
  readonly yenilemeToken?: string | undefined
  readonly tenantId?: string | undefined
  readonly uygulamaId?: string | undefined
}

export const TenantDegistirYaniti = {
  zarftan(govde: unknown): TenantDegistirYaniti {
    const veri = zarfVerisi(govde, 'TenantDegistirYanitDTO')
    return {
      ...metinler(veri, 'urunToken', 'yenilemeToken', 'tenantId', 'uygulamaId'),
      toString: () => 'TenantDegistirYaniti(***)',
    }
  },
}

export interface YenileYaniti extends TenantDegistirYaniti {
  readonly sifreDegistirmeli: boolean
}

export const YenileYaniti = {
  zarftan(govde: unknown): YenileYaniti {
    const veri = zarfVerisi(govde, 'YenileResponseDTO')
    return {
      ...metinler(veri, 'urunToken', 'yenilemeToken', 'tenantId', 'uygulamaId'),
      sifreDegistirmeli: veri.sifreDegistirmeli === true,
    }
  },

  /** The renewal token that the server may send along with a refusal. */
  hatadanToken(govde: unknown): string | undefined {
    return metinler(nesne(nesne(govde)?.data) ?? {}, 'yenilemeToken').yenilemeToken
  },
}

function zarfVerisi(govde: unknown, kayitAdi: string): Nesne {
  const veri = nesne(nesne(govde)?.data)
  if (!veri) throw new FormatError(kayitAdi)
  return veri
}

/** The named texts of an object. An empty one, or a value of another kind, counts as missing. */
function metinler<A extends string>(json: Nesne, ...adlar: A[]): { [K in A]?: string } {
  const dolu = adlar.filter((ad) => doluMetinMi(json[ad]))
  return Object.fromEntries(dolu.map((ad) => [ad, json[ad]])) as { [K in A]?: string }
}

function liste(deger: unknown): unknown[] {
  return Array.isArray(deger) ? deger : []
}

function nesneler(deger: unknown): Nesne[] {
  return liste(deger).flatMap((oge): Nesne[] => {
    const json = nesne(oge)
    return json ? [json] : []
  })
}
