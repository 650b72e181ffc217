import type { TarihAraligi } from '#common/core/model/tarih_araligi.ts'

/** The quick filters of a list, of which one holds at a time. All but the last leave cancelled documents out. */
export const belgeSuzgecEtiketleri = {
  tumu: 'Tümü',
  acik: 'Açık',
  kapali: 'Kapalı',
  iptallerDahil: 'İptaller dahil',
}
export type BelgeSuzgeci = keyof typeof belgeSuzgecEtiketleri

/** Which documents of a period to add up. */
export interface BelgeKapsami {
  readonly arama: string
  readonly tarih?: TarihAraligi
}

/** Which documents to list. Equal filters share one list. */
export interface BelgeFiltresi extends BelgeKapsami {
  readonly suzgec: BelgeSuzgeci
}

export const tumBelgeler: BelgeFiltresi = { arama: '', suzgec: 'tumu' }
