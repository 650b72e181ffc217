import type { CSSProperties } from 'react'
import { siniflar } from '#common/theme/siniflar.ts'
import s from './karo.module.css'

interface Ozellikler {
  tur: 'etiket' | 'deger' | 'eylem'
  metin: string
  renk?: string
}

/** One line of a tile. It gets smaller before it is cut: half an amount would be another amount. */
export function KaroYazisi({ tur, metin, renk }: Ozellikler) {
  const stil = { '--harf': metin.length, color: renk } as CSSProperties
  return (
    <span className={siniflar(s.yazi, s[tur])} style={stil}>
      {metin}
    </span>
  )
}
