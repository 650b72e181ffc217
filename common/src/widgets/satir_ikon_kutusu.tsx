import { type PillTonu, pillRenkleri } from '#common/theme/renk_rolleri.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import s from './liste_parcalari.module.css'
import { NorvaIcon, type NorvaIkonu } from './norva_icon.tsx'

/** The icon before a row's texts; its tone tells a state. */
export function SatirIkonKutusu({ ikon, ton }: { ikon: NorvaIkonu; ton?: PillTonu }) {
  return (
    <span className={siniflar(s.kutu, ton && s.tonlu)} style={ton && pillRenkleri(ton)}>
      <NorvaIcon ikon={ikon} boyut={20} />
    </span>
  )
}
