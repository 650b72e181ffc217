import type { NorvaButonRolu } from '#common/theme/renk_rolleri.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import s from './dugme_renkleri.module.css'

/** The class of a button that is filled in the colours of its role. */
export function dugmeDolgusu(rol: NorvaButonRolu): string {
  return siniflar(s.dolu, rol === 'secondary' && s.cerceveli, rol === 'back' && s.cizgili)
}
