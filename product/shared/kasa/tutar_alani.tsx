import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { tutarHarfleri } from './yazilan_tutar.ts'

interface Ozellikler {
  etiket: string
  deger: string
  onDegisti: (metin: string) => void
  aciklama?: string
  hata?: string | undefined
}

/** A field for an amount of money. */
export function TutarAlani(alan: Ozellikler) {
  return <MetinAlani {...alan} birim="₺" klavye="ondalik" kabul={tutarHarfleri} enterTusu="done" />
}
