import type { CSSProperties } from 'react'
import { siniflar } from '#common/theme/siniflar.ts'
import s from './sigan_yazi.module.css'

interface Ozellikler {
  metin: string
  /** Sets the size it should have (`--boy`), the width of a letter (`--en`) and the room (`--yer`). */
  sinif: string | undefined
  renk?: string
}

/** One line that gets smaller before it is cut: half an amount would be another amount. */
export function SiganYazi({ metin, sinif, renk }: Ozellikler) {
  const stil = { '--harf': metin.length, color: renk } as CSSProperties
  return (
    <span className={siniflar(s.yazi, sinif)} style={stil}>
      {metin}
    </span>
  )
}
