import type { ReactNode } from 'react'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaButton } from '../temel/norva_button.tsx'
import s from './sayfa_basligi.module.css'

interface Ozellikler {
  baslik: string
  onGeri?: (() => void) | undefined
  /** After the title, such as pills. */
  ekler?: ReactNode
}

/** The heading of a page that has no bar of its own. */
export function SayfaBasligi({ baslik, onGeri, ekler }: Ozellikler) {
  return (
    <div className={s.sayfa}>
      {onGeri && (
        <NorvaButton etiket="Geri" rol="back" ikon={AppIcons.back} duz zararsiz onPressed={onGeri} />
      )}
      <div className={s.satir}>
        <h1>{baslik}</h1>
        {ekler}
      </div>
    </div>
  )
}
