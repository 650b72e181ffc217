import s from './durum_gorunumu.module.css'
import { ilkIkonlar } from './ilk_ikonlar.ts'
import { NorvaButton } from './norva_button.tsx'
import { NorvaIcon } from './norva_icon.tsx'

interface Ozellikler {
  mesaj: string
  tekrar?: (() => void) | undefined
  /** In one row, above what was loaded before. */
  kompakt?: boolean
}

/** Something could not be loaded; with `tekrar` it can be tried again. */
export function HataDurum({ mesaj, tekrar, kompakt }: Ozellikler) {
  return (
    <div className={kompakt ? s.satir : s.gorunum} role="alert">
      <NorvaIcon ikon={ilkIkonlar.warning} boyut={kompakt ? 20 : 32} renk="var(--delete-vurgu)" />
      <p>{mesaj}</p>
      {tekrar && (
        <NorvaButton
          etiket="Tekrar Dene"
          ikon={ilkIkonlar.refresh}
          kompakt={kompakt}
          zararsiz
          onPressed={tekrar}
        />
      )}
    </div>
  )
}
