import { siniflar } from '#common/theme/siniflar.ts'
import s from './durum_gorunumu.module.css'
import { NorvaIcon, type NorvaIkonu } from './norva_icon.tsx'

interface Ozellikler {
  mesaj: string
  ikon: NorvaIkonu
  /** A low box among other parts instead of a free area. */
  kompakt?: boolean
}

export function BosDurum({ mesaj, ikon, kompakt }: Ozellikler) {
  return (
    <div className={kompakt ? s.kutu : siniflar(s.gorunum, s.bos)}>
      <NorvaIcon ikon={ikon} boyut={kompakt ? 18 : 32} />
      <p>{mesaj}</p>
    </div>
  )
}
