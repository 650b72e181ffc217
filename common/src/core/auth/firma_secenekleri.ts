import type { FirmaSecenegi } from './master_auth_yanitlari.ts'

/** The companies that the signed-in user may change to. */
export class FirmaSecenekleri {
  constructor(
    readonly secenekler: readonly FirmaSecenegi[] = [],
    /** The company of the present session. */
    readonly mevcutTenantId?: string,
  ) {}

  get degistirilebilir(): boolean {
    return this.secenekler.length > 1
  }
}
