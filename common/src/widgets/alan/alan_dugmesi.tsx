import { useId } from 'react'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaIcon, type NorvaIkonu } from '../temel/norva_icon.tsx'
import { DuzIkonDugmesi } from '../temel/norva_ikon_dugmesi.tsx'
import s from './alan.module.css'
import { AlanCercevesi, type AlanOzellikleri, alanAria } from './alan.tsx'

interface Ozellikler extends AlanOzellikleri {
  /** What was chosen. */
  metin: string | undefined
  sonIkon: NorvaIkonu
  /** Without it the field is disabled. */
  onTap?: (() => void) | undefined
  /** Empties a field that need not be filled. */
  onTemizle?: (() => void) | undefined
}

/** A field that shows a value; a tap opens something to choose it with. */
export function AlanDugmesi({ metin, sonIkon, onTap, onTemizle, ...cerceve }: Ozellikler) {
  const id = useId()
  // Nobody has to fill what can be emptied.
  const gosterilen = metin ?? (onTemizle ? '—' : 'Seçin')
  return (
    <AlanCercevesi {...cerceve} kapali={!onTap} id={id}>
      <button
        id={id}
        type="button"
        className={s.giris}
        data-bos={metin === undefined || undefined}
        disabled={!onTap}
        onClick={onTap}
        aria-describedby={alanAria(cerceve, id)['aria-describedby']}
        aria-label={`${cerceve.etiket}: ${gosterilen}`}
      >
        {gosterilen}
      </button>
      {metin !== undefined && onTemizle ? (
        <DuzIkonDugmesi ikon={AppIcons.close} boyut={18} etiket="Temizle" onPressed={onTemizle} />
      ) : (
        <span className={s.sonIkon}>
          <NorvaIcon ikon={sonIkon} boyut={18} />
        </span>
      )}
    </AlanCercevesi>
  )
}
