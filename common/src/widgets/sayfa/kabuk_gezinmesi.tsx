import { NorvaIcon, type NorvaIkonu } from '../temel/norva_icon.tsx'
import { yanYana } from '../temel/yan_yana.ts'
import s from './kabuk_gezinmesi.module.css'

export interface KabukSekmeTanimi {
  /** The router's branch that the tab shows. */
  dal: number
  baslik: string
  ikon: NorvaIkonu
  /** What the raised round button opens over the present tab; the others show their own. */
  ac?: () => void
}

interface Ozellikler {
  sekmeler: readonly KabukSekmeTanimi[]
  /** Position of the highlighted tab. */
  secili: number
  dokununca: (sira: number) => void
}

/** The bar of tabs at the lower edge. */
export function KabukGezinmesi({ sekmeler, secili, dokununca }: Ozellikler) {
  return (
    <nav className={s.cubuk} style={yanYana(sekmeler.map(({ baslik }) => baslik))} aria-label="Sekmeler">
      {sekmeler.map(({ dal, baslik, ikon, ac }, sira) => (
        <button
          key={dal}
          type="button"
          className={ac ? s.okut : s.sekme}
          aria-current={sira === secili && !ac ? 'page' : undefined}
          onClick={() => dokununca(sira)}
        >
          <span className={s.ikon}>
            <NorvaIcon ikon={ikon} boyut={ac ? 26 : 22} />
          </span>
          <span className={s.baslik}>{baslik}</span>
        </button>
      ))}
    </nav>
  )
}
