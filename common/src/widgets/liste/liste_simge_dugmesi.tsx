import { siniflar } from '#common/theme/siniflar.ts'
import { NorvaIcon, type NorvaIkonu } from '../temel/norva_icon.tsx'
import s from './liste_parcalari.module.css'

interface Ozellikler {
  ikon: NorvaIkonu
  /** Tooltip and spoken name. */
  ipucu: string
  onTap: () => void
  /** Drawn filled. */
  aktif?: boolean
  /** A dot on its corner: a filter is in force. */
  isaret?: boolean
}

/** A square tool button of a list, for date and filter. */
export function ListeSimgeDugmesi({ ikon, ipucu, onTap, aktif, isaret }: Ozellikler) {
  return (
    <button
      type="button"
      className={siniflar(s.simge, aktif && s.aktif, isaret && s.isaretli)}
      title={ipucu}
      aria-label={ipucu}
      onClick={onTap}
    >
      <NorvaIcon ikon={ikon} boyut={20} />
    </button>
  )
}
