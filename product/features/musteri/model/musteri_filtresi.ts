import type { TarihFiltresi } from '#common/core/model/tarih_filtresi.ts'
import { musteriDurumEtiketleri } from './musteri_modelleri.ts'

export const musteriSuzgecEtiketleri = { tumu: 'Tümü', ...musteriDurumEtiketleri, borclu: 'Borçlu' }
export type MusteriSuzgeci = keyof typeof musteriSuzgecEtiketleri

/** Which customers to list. Equal filters share one list. */
export interface MusteriFiltresi {
  /** As typed. */
  readonly arama: string
  readonly suzgec: MusteriSuzgeci
  readonly tarih: TarihFiltresi
}

export const tumMusteriler: MusteriFiltresi = { arama: '', suzgec: 'tumu', tarih: {} }
