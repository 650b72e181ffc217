import { useState } from 'react'
import type { ListeAramaIstegi } from './liste_arama_istegi.ts'

/**
 * For a list that another screen may ask to search for a text. The list starts with the text of its first
 * request; `uygula` gets that of every later one, once. Returns the `key` for the search field: a new one makes
 * it start afresh with the new text.
 */
export function useAramaIstegi(istek: ListeAramaIstegi | undefined, uygula: (metin: string) => void): number {
  const [uygulanan, setUygulanan] = useState({ istek, sira: 0 })
  if (istek && istek !== uygulanan.istek) {
    setUygulanan({ istek, sira: uygulanan.sira + 1 })
    uygula(istek.metin)
  }
  return uygulanan.sira
}
