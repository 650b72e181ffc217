import type { Hatirlatici, HatirlaticiGirdisi } from './hatirlatici_modelleri.ts'

type An = Temporal.PlainDateTime
type Suzulen = Pick<Hatirlatici, 'tamamlandi' | 'tekrarlayan' | 'zaman'>

/** The filters of the list, of which one holds at a time. */
export const hatirlaticiSuzgecEtiketleri = {
  yaklasan: 'Yaklaşan',
  gecmis: 'Geçmiş',
  tamamlanan: 'Tamamlanan',
  tekrarlayan: 'Tekrarlayan',
}
export type HatirlaticiSuzgeci = keyof typeof hatirlaticiSuzgecEtiketleri

/** Whether its time has passed and it is still open. */
export function gecikti({ tamamlandi, zaman }: Omit<Suzulen, 'tekrarlayan'>, simdi: An): boolean {
  return !tamamlandi && zaman !== undefined && Temporal.PlainDateTime.compare(zaman, simdi) < 0
}

export function kapsamda(hatirlatici: Suzulen, suzgec: HatirlaticiSuzgeci, simdi: An): boolean {
  const { tamamlandi, tekrarlayan } = hatirlatici
  switch (suzgec) {
    case 'yaklasan':
      return !tamamlandi && !gecikti(hatirlatici, simdi)
    case 'gecmis':
      return gecikti(hatirlatici, simdi)
    case 'tamamlanan':
      return tamamlandi
    case 'tekrarlayan':
      return !tamamlandi && tekrarlayan
  }
}

/** The filter that shows a reminder just made: the chosen one, if it does. */
export function gosterenSuzgec(
  { zaman, tekrar }: HatirlaticiGirdisi,
  secili: HatirlaticiSuzgeci,
  simdi: An,
): HatirlaticiSuzgeci {
  const yeni = { tamamlandi: false, tekrarlayan: tekrar.kural !== undefined, zaman }
  if (kapsamda(yeni, secili, simdi)) return secili
  return gecikti(yeni, simdi) ? 'gecmis' : 'yaklasan'
}
