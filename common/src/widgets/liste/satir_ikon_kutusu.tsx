import { type PillTonu, pillRenkleri } from '#common/theme/renk_rolleri.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { NorvaIcon, type NorvaIkonu } from '../temel/norva_icon.tsx'
import s from './liste_parcalari.module.css'

/** The icon before a row's texts; its tone tells a state. */
export function SatirIkonKutusu({ ikon, ton }: { ikon: NorvaIkonu; ton?: PillTonu }) {
  return (
    <span className={siniflar(s.kutu, ton && s.tonlu)} style={ton && pillRenkleri(ton)}>
      <NorvaIcon ikon={ikon} boyut={20} />
    </span>
  )
}
