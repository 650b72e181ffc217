import type { PillTonu } from '#common/theme/renk_rolleri.ts'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import {
  type DolulukHali,
  dolulukHaliEtiketleri,
  type YatakHali,
  yatakHaliEtiketleri,
} from '../model/doluluk_modelleri.ts'

/** One tone for each state, the same on every board. */
export const halTonlari: Readonly<Record<DolulukHali | YatakHali, PillTonu>> = {
  bos: 'basari',
  kismen: 'uyari',
  odemeYakin: 'uyari',
  dolu: 'hata',
  pasif: 'notr',
}

const etiketler = { ...dolulukHaliEtiketleri, ...yatakHaliEtiketleri }

export function HalPill({ hal }: { hal: DolulukHali | YatakHali }) {
  return <NorvaPill etiket={etiketler[hal]} ton={halTonlari[hal]} />
}
