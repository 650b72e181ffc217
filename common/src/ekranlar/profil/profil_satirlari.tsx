import type { ReactNode } from 'react'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import s from './profil_satirlari.module.css'

interface DegerSatiriProps {
  baslik: string
  deger: string
  onTap: () => void
}

/** A setting with its value; a tap changes it. */
export function DegerSatiri({ baslik, deger, onTap }: DegerSatiriProps) {
  return <NorvaSatir baslik={baslik} sagAltMetin={deger} chevron onTap={onTap} />
}

/** A setting that is changed in the row itself. */
export function SecimSatiri({ baslik, children }: { baslik: string; children: ReactNode }) {
  return (
    <div className={s.satir}>
      <span>{baslik}</span>
      <div>{children}</div>
    </div>
  )
}
