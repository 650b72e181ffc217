import type { Hatirlatici } from './hatirlatici_modelleri.ts'

type An = Temporal.PlainDateTime

/** The filters of the list, of which one holds at a time. */
export const hatirlaticiSuzgecEtiketleri = {
  yaklasan: 'Yaklaşan',
  gecmis: 'Geçmiş',
  tamamlanan: 'Tamamlanan',
  tekrarlayan: 'Tekrarlayan',
}
export type HatirlaticiSuzgeci = keyof typeof hatirlaticiSuzgecEtiketleri

/** Whether its time has passed and it is still open. */
export function gecikti({ tamamlandi, zaman }: Hatirlatici, simdi: An): boolean {
  return !tamamlandi && zaman !== undefined && Temporal.PlainDateTime.compare(zaman, simdi) < 0
}

export function kapsamda(hatirlatici: Hatirlatici, suzgec: HatirlaticiSuzgeci, simdi: An): boolean {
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
