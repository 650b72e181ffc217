import { type PillTonu, pillRenkleri } from '#common/theme/renk_rolleri.ts'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import {
  type DolulukHali,
  dolulukHaliEtiketleri,
  type YatakHali,
  yatakHaliEtiketleri,
} from '../model/doluluk_modelleri.ts'
import s from './doluluk.module.css'

/** One tone for each state, the same on every board. */
export const halTonlari: Readonly<Record<DolulukHali | YatakHali, PillTonu>> = {
  bos: 'basari',
  kismen: 'uyari',
  odemeYakin: 'uyari',
  dolu: 'hata',
  pasif: 'notr',
}

const etiketler = { ...dolulukHaliEtiketleri, ...yatakHaliEtiketleri }

/** The colour of a state, before a name or a word. */
export function HalNoktasi({ hal }: { hal: YatakHali }) {
  return <span className={s.nokta} style={pillRenkleri(halTonlari[hal])} />
}

export function HalPill({ hal }: { hal: DolulukHali | YatakHali }) {
  return <NorvaPill etiket={etiketler[hal]} ton={halTonlari[hal]} />
}
