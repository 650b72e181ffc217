import type { ReactNode } from 'react'
import { AppIcons } from '../temel/app_icons.ts'
import { DuzIkonDugmesi } from '../temel/norva_ikon_dugmesi.tsx'
import s from './suzgec_cipi.module.css'

/** The filters in force above a list, each a `SuzgecCipi`. */
export function SuzgecCipleri({ children }: { children: ReactNode }) {
  return <ul className={s.cipler}>{children}</ul>
}

interface Ozellikler {
  /** What the filter narrows down; the button is named after it. */
  ad: string
  onKaldir: () => void
  children: ReactNode
}

/** A filter in force, with a button that takes it away. */
export function SuzgecCipi({ ad, onKaldir, children }: Ozellikler) {
  return (
    <li className={s.cip}>
      <span>{children}</span>
      <span className={s.kaldir}>
        <DuzIkonDugmesi
          ikon={AppIcons.close}
          boyut={18}
          etiket={`${ad} süzgecini kaldır`}
          onPressed={onKaldir}
        />
      </span>
    </li>
  )
}
