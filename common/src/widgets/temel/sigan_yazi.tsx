import type { CSSProperties } from 'react'
import { siniflar } from '#common/theme/siniflar.ts'
import s from './sigan_yazi.module.css'

interface Ozellikler {
  metin: string
  /** Sets the size it should have (`--boy`), the width of a letter (`--en`) and the room (`--yer`). */
  sinif: string | undefined
  renk?: string | undefined
  /** It may take several lines: only a word that is longer than one makes it smaller. */
  satirli?: boolean
}

/** A text that gets smaller before it is cut: half an amount would be another amount. */
export function SiganYazi({ metin, sinif, renk, satirli }: Ozellikler) {
  const harf = satirli ? Math.max(...metin.split(' ').map((kelime) => kelime.length)) : metin.length
  const stil = { '--harf': harf, color: renk } as CSSProperties
  return (
    <span className={siniflar(s.yazi, satirli && s.satirli, sinif)} style={stil}>
      {metin}
    </span>
  )
}
