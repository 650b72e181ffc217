import { hareketKapali } from './hareket.ts'

export type TemaSecenegi = 'sistem' | 'acik' | 'koyu'

/** Shows the whole page in the chosen theme; "sistem" follows the device. A change fades over, unless `gecissiz`. */
export function temaUygula(secenek: TemaSecenegi, gecissiz = false): void {
  const kok = document.documentElement
  const uygula = () => {
    if (secenek === 'sistem') delete kok.dataset.tema
    else kok.dataset.tema = secenek
  }
  if ((kok.dataset.tema ?? 'sistem') === secenek) return
  if (gecissiz || hareketKapali() || !document.startViewTransition) uygula()
  else document.startViewTransition(uygula)
}
