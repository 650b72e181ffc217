import s from './liste_parcalari.module.css'
import { NorvaIcon, type NorvaIkonu } from './norva_icon.tsx'

/** The icon before a row's texts. */
export function SatirIkonKutusu({ ikon }: { ikon: NorvaIkonu }) {
  return (
    <span className={s.kutu}>
      <NorvaIcon ikon={ikon} boyut={20} />
    </span>
  )
}
