import type { Oturum } from './oturum.ts'

/** The stored session is being read. */
export class OturumYukleniyor {
  readonly tur = 'yukleniyor'
}

export class OturumAcik {
  readonly tur = 'acik'

  constructor(readonly oturum: Oturum) {}
}

export class OturumYok {
  readonly tur = 'yok'

  /** `mesaj` tells on the sign-in screen why a session was lost. */
  constructor(readonly mesaj?: string) {}
}

export type OturumDurumu = OturumYukleniyor | OturumAcik | OturumYok

/**
 * `yenilendi`: the session has fresh tokens. `gecici`: a passing failure, to be tried again later. `bitti`: the
 * session is over. `yok`: it cannot be renewed.
 */
export type YenilemeSonucu = 'yenilendi' | 'gecici' | 'bitti' | 'yok'
