import { siniflar } from '#common/theme/siniflar.ts'
import { fiyatMetni, sayiMetni } from '../model/ondalik.ts'
import s from './ticaret.module.css'

interface Ozellikler {
  /** None where it is the title. */
  aciklama: string | undefined
  miktar: number
  fiyat: number
  /** Something to mind about the price. */
  uyari?: string | undefined
}

/** What a line of a document says below its title: all of it, for a long description would hide the price. */
export function SatirBilgisi({ aciklama, miktar, fiyat, uyari }: Ozellikler) {
  return (
    <>
      {aciklama?.trim() && <span>{aciklama.trim()}</span>}
      <span className={siniflar(uyari && s.uyari)}>
        {sayiMetni(miktar)} × {fiyatMetni(fiyat)}
        {uyari && ` · ${uyari}`}
      </span>
    </>
  )
}
