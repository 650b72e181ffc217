import type { NorvaIkonu } from '../temel/norva_icon.tsx'

export interface NorvaMenuOgesi {
  etiket: string
  /** Without it the entry is shown, but cannot be chosen. */
  calistir?: (() => void) | undefined
  ikon: NorvaIkonu
  /** Cannot be undone: drawn in red. */
  tehlikeli?: boolean
}

/** What a menu offers, in this order. An entry that is not for everybody may stand there as `false`. */
export type NorvaMenu = readonly (NorvaMenuOgesi | false)[]
