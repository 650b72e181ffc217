import { taban64ten } from '#common/platform/taban64.ts'
import { doluMetinMi, nesne } from '../model/json_degeri.ts'

const adKimligi = 'http://schemas.xmlsoap.org/ws/2005/05/identity/claims/nameidentifier'
const enAzSure = { seconds: 30 }

/**
 * The claims that we read from a product token. The signature is the servers' business; this only tells whose
 * token it is and how long it lasts.
 */
export class JwtYuku {
  constructor(
    /** The user's id. */
    readonly sub?: string,
    readonly exp?: Temporal.Instant,
    readonly tenantId?: string,
    readonly appId?: string,
  ) {}

  /** The claims of a token, or nothing when it cannot be read. */
  static coz(token: string): JwtYuku | undefined {
    const [, govde, ...kalan] = token.split('.')
    if (govde === undefined || kalan.length !== 1) return undefined
    const yuk = nesne(jsonCoz(govde))
    if (!yuk) return undefined
    const metin = (...adlar: string[]) => adlar.map((ad) => yuk[ad]).find(doluMetinMi)
    return new JwtYuku(
      metin('sub', adKimligi),
      saniyeden(yuk.exp),
      metin('TenantId', 'tenantId'),
      metin('AppId', 'appId'),
    )
  }

  /** Whether the token names this product and, where one is expected, this company. */
  ayniUrunMu(appId: string, beklenenTenantId?: string): boolean {
    if (!this.sub || !this.tenantId || !this.appId || !this.exp) return false
    return (
      ayniKimlikMi(this.appId, appId) &&
      (beklenenTenantId === undefined || ayniKimlikMi(this.tenantId, beklenenTenantId))
    )
  }

  /** The same, and the token stays valid for more than 30 seconds. */
  urunOturumuMu(appId: string, simdi: Temporal.Instant, beklenenTenantId?: string): boolean {
    return (
      this.exp !== undefined &&
      this.ayniUrunMu(appId, beklenenTenantId) &&
      Temporal.Instant.compare(this.exp, simdi.add(enAzSure)) > 0
    )
  }

  /** For a token that was issued just now: if it seems to have expired, the device's clock is wrong. */
  saatYanlisMi(appId: string, simdi: Temporal.Instant, beklenenTenantId?: string): boolean {
    return this.ayniUrunMu(appId, beklenenTenantId) && !this.urunOturumuMu(appId, simdi, beklenenTenantId)
  }
}

/** Ids are the same in every letter case. */
export function ayniKimlikMi(a: string | undefined, b: string | undefined): boolean {
  return a?.toLowerCase() === b?.toLowerCase()
}

/** The user of a token. Nothing when it does not tell. */
export function tokenKullanicisi(token: string): string | undefined {
  return JwtYuku.coz(token)?.sub
}

/** Whose token it is: user and company. Nothing when the token does not tell. */
export function tokenSahibi(token: string): string | undefined {
  const yuk = JwtYuku.coz(token)
  return yuk?.sub && yuk.tenantId ? `${yuk.sub}|${yuk.tenantId.toLowerCase()}` : undefined
}

function jsonCoz(base64url: string): unknown {
  try {
    const baytlar = taban64ten(base64url.replaceAll('-', '+').replaceAll('_', '/'))
    return JSON.parse(new TextDecoder('utf-8', { fatal: true }).decode(baytlar))
  } catch {
    return undefined
  }
}

function saniyeden(saniye: unknown): Temporal.Instant | undefined {
  if (typeof saniye !== 'number') return undefined
  try {
    return Temporal.Instant.fromEpochMilliseconds(Math.trunc(saniye) * 1000)
  } catch {
    // Beyond the end of time: such a token counts as one without an expiry.
    return undefined
  }
}
