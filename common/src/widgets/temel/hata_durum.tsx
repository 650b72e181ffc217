import s from './durum_gorunumu.module.css'
import { ilkIkonlar } from './ilk_ikonlar.ts'
import { NorvaButton } from './norva_button.tsx'
import { NorvaIcon } from './norva_icon.tsx'

/** Something could not be loaded; with `tekrar` it can be tried again. */
export function HataDurum({ mesaj, tekrar }: { mesaj: string; tekrar?: (() => void) | undefined }) {
  return (
    <div className={s.gorunum} role="alert">
      <NorvaIcon ikon={ilkIkonlar.warning} boyut={32} renk="var(--delete-vurgu)" />
      <p>{mesaj}</p>
      {tekrar && <NorvaButton etiket="Tekrar Dene" ikon={ilkIkonlar.refresh} onPressed={tekrar} />}
    </div>
  )
}
