import { musteriDurumEtiketleri } from './musteri_modelleri.ts'

/** The quick filters of the customer list. */
export const musteriSuzgecEtiketleri = { tumu: 'Tümü', ...musteriDurumEtiketleri, borclu: 'Borçlu' }
export type MusteriSuzgeci = keyof typeof musteriSuzgecEtiketleri
