/*
 * Shows a text with the matches of the searched text in mark elements; Parcalar takes the text and
 * calls back for the marking of each piece.
 */
import type { ReactNode } from 'react'
import { eslesmeler } from '#common/core/l10n/katla.ts'
import { Parcalar } from '#common/widgets/temel/parcalar.tsx'
import s from './arama.module.css'

export function VurguluMetin({ metin, aranan }: { metin: string; aranan: string }) {
  return (
    <span className={s.metin}>
      <Parcalar metin={metin} yaz={(parca) => vurgula(parca, aranan)} />
    </span>
  )
}

function vurgula(metin: string, aranan: string): ReactNode[] {
  const parcalar: ReactNode[] = []
  // End of the last match, so the pairs must come in ascending order without overlap: [2, 4] in
  // "abcdef" gives "ab", a marked "cd" and "ef".
  let yer = 0
  for (const [bas, son] of eslesmeler(metin, aranan)) {
    parcalar.push(metin.slice(yer, bas), <mark key={bas}>{metin.slice(bas, son)}</mark>)
    yer = son
  }
  // With no match yer is still 0, and the whole text is returned unmarked.
  return [...parcalar, metin.slice(yer)]
}
