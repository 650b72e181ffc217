import type { TarihFiltresi } from '#common/core/model/tarih_filtresi.ts'
import { type OdemePeriyot, odemePeriyotEtiketleri } from './konaklama_modelleri.ts'

const borcEtiketleri = { borclu: 'Borçlu', alacakli: 'Alacaklı' }
type BorcFiltresi = keyof typeof borcEtiketleri

/** Which active stays to list. Equal filters share one list. */
export interface KonaklamaFiltresi {
  /** As typed. */
  readonly arama: string
  readonly gecikmeli: boolean
  readonly periyot?: OdemePeriyot
  readonly borc?: BorcFiltresi
  readonly tarih: TarihFiltresi
}

export const tumKonaklamalar: KonaklamaFiltresi = { arama: '', gecikmeli: false, tarih: {} }

/** The quick filters, of which one holds at a time. */
export const hizliSuzgecEtiketleri = {
  tumu: 'Tümü',
  gecikmeli: 'Gecikmeli',
  ...odemePeriyotEtiketleri,
  ...borcEtiketleri,
}
export type KonaklamaHizliSuzgec = keyof typeof hizliSuzgecEtiketleri

const hizliAlanlar: Readonly<Record<KonaklamaHizliSuzgec, Partial<KonaklamaFiltresi>>> = {
  tumu: {},
  gecikmeli: { gecikmeli: true },
  gunluk: { periyot: 'gunluk' },
  haftalik: { periyot: 'haftalik' },
  aylik: { periyot: 'aylik' },
  borclu: { borc: 'borclu' },
  alacakli: { borc: 'alacakli' },
}

/** The quick filter that a filter stands for. */
export function hizli({ gecikmeli, periyot, borc }: KonaklamaFiltresi): KonaklamaHizliSuzgec {
  return gecikmeli ? 'gecikmeli' : (periyot ?? borc ?? 'tumu')
}

/** What choosing a quick filter changes. The one that was chosen before goes. */
export function hizliyle(suzgec: KonaklamaHizliSuzgec): Partial<KonaklamaFiltresi> {
  return { gecikmeli: false, periyot: undefined, borc: undefined, ...hizliAlanlar[suzgec] }
}
