import type { ReactNode } from 'react'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import s from './profil_satirlari.module.css'

interface DegerSatiriProps {
  baslik: string
  deger: string
  onTap: () => void
}

/** A setting with its value; a tap changes it. */
export function DegerSatiri({ baslik, deger, onTap }: DegerSatiriProps) {
  return (
    <button type="button" className={s.satir} onClick={onTap}>
      <span className={s.baslik}>{baslik}</span>
      <span className={s.deger}>{deger}</span>
      <NorvaIcon ikon={AppIcons.chevronRight} boyut={18} renk="var(--soluk-metin)" />
    </button>
  )
}

/** A setting that is changed in the row itself. */
export function SecimSatiri({ baslik, children }: { baslik: string; children: ReactNode }) {
  return (
    <div className={s.satir}>
      <span className={s.baslik}>{baslik}</span>
      <div className={s.secim}>{children}</div>
    </div>
  )
}
