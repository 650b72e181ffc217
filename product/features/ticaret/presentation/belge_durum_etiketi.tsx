/*
 * Shows a document's state as a pill, whose text and tone are both looked up by what belgeDurumu
 * gives.
 */
import type { PillTonu } from '#common/theme/renk_rolleri.ts'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import {
  type BelgeDurumu,
  belgeDurumEtiketleri,
  belgeDurumu,
  type TicariBelge,
} from '../model/ticari_belge.ts'

/**
 * The full Record makes a new state without a tone a type error.
 */
const tonlar: Readonly<Record<BelgeDurumu, PillTonu>> = { iptal: 'hata', acik: 'uyari', kapali: 'basari' }

export function BelgeDurumEtiketi({ belge }: { belge: Pick<TicariBelge, 'iptal' | 'kalan'> }) {
  const durum = belgeDurumu(belge)
  return <NorvaPill etiket={belgeDurumEtiketleri[durum]} ton={tonlar[durum]} />
}
