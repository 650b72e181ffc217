/*
 * Draws the head of a sheet: an icon, the name, some lines below it and, if given, extra content
 * at the end.
 */
import type { ReactNode } from 'react'
import { SatirIkonKutusu } from '#common/widgets/liste/satir_ikon_kutusu.tsx'
import type { NorvaIkonu } from '#common/widgets/temel/norva_icon.tsx'
import { OzetYuzeyi } from '#common/widgets/temel/ozet_yuzeyi.tsx'
import { Parcalar } from '#common/widgets/temel/parcalar.tsx'
import s from './hedef_ozeti.module.css'

interface Ozellikler {
  ikon: NorvaIkonu
  ad: string
  /** Below the name, each on a line of its own. */
  satirlar: readonly (string | undefined)[]
  children?: ReactNode
}

/** What was scanned, at the top of its sheet. */
export function HedefOzeti({ ikon, ad, satirlar, children }: Ozellikler) {
  // An undefined or empty line leaves no element behind, so a caller may pass one that is not
  // known yet. The text doubles as the React key, so the lines of one summary have to differ.
  return (
    <div className={s.ozet}>
      <OzetYuzeyi>
        <SatirIkonKutusu ikon={ikon} />
        <div className={s.yazilar}>
          <strong>{ad}</strong>
          {satirlar.map(
            (satir) =>
              satir && (
                <span key={satir}>
                  <Parcalar metin={satir} />
                </span>
              ),
          )}
        </div>
        {children && <div className={s.son}>{children}</div>}
      </OzetYuzeyi>
    </div>
  )
}
