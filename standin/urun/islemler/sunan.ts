import type { Yanit } from '#product/api/istemci.ts'
import type { Kullanici } from '../../merkez/kullanicilar.ts'
import type { Dunya } from '../dunya/dunya.ts'

/** Who asks, and about which company. */
export interface Cagri {
  dunya: Dunya
  kullanici: Kullanici
}

/** The other side of a client class: takes what its methods send and gives what they must receive. */
export type Sunan<Istemci> = {
  readonly [M in keyof Istemci]: Istemci[M] extends (...girdi: infer G) => Promise<Yanit<infer D>>
    ? (girdi: NonNullable<G[0]>, cagri: Cagri) => D | undefined
    : never
}
