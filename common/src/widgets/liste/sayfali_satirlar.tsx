import { type CSSProperties, Fragment, type ReactNode } from 'react'
import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { useArdindan } from '../temel/ardindan.tsx'
import { NorvaSatirGrubu, SatirGruplari } from '../temel/norva_satir_grubu.tsx'
import { satirGruplari } from './satir_gruplari.ts'
import s from './sayfali_satirlar.module.css'
import { YerindeSatirlar } from './yerinde_satirlar.tsx'

interface Ozellikler<T> {
  liste: SayfaliListe<T>
  satirOlustur: (satir: T, sira: number) => ReactNode
  /** What a row stands under, where the rows have headings. */
  baslik?: (satir: T) => string
  /** Stands there in place of no rows. */
  bos?: ReactNode
}

/** Fills its last line in up to four columns. */
const blokBoyu = 12
/** As many as a phone shows at first. */
const ilkSatirlar = 6

/** The rows of a list of any length, in one box or in one for each heading. */
export function SayfaliSatirlar<T>({ liste, satirOlustur, baslik, bos }: Ozellikler<T>) {
  if (bos !== undefined && liste.satirlar.length === 0) return bos
  const bloklar = (satirlar: readonly T[], ilk: number) => {
    const ogeler = satirlar.map((satir, i) => (
      <Fragment key={liste.kimlik(satir) ?? i}>{satirOlustur(satir, ilk + i)}</Fragment>
    ))
    const parcalar: ReactNode[] = []
    for (let bas = 0; bas < ogeler.length; bas += blokBoyu) {
      parcalar.push(
        <Blok key={bas} hemen={Math.max(0, ilkSatirlar - ilk - bas)}>
          {ogeler.slice(bas, bas + blokBoyu)}
        </Blok>,
      )
    }
    return parcalar
  }
  const tek = liste.satirlar.length === 1
  return (
    <YerindeSatirlar liste={liste}>
      {baslik ? (
        <SatirGruplari>
          {satirGruplari(liste.satirlar, baslik).map(({ anahtar, baslik, satirlar, ilk }) => (
            <NorvaSatirGrubu key={anahtar} baslik={baslik} tek={tek}>
              {bloklar(satirlar, ilk)}
            </NorvaSatirGrubu>
          ))}
        </SatirGruplari>
      ) : (
        <NorvaSatirGrubu tek={tek}>{bloklar(liste.satirlar, 0)}</NorvaSatirGrubu>
      )}
    </YerindeSatirlar>
  )
}

/** Some rows, of which only the first are drawn at once. */
function Blok({ hemen, children }: { hemen: number; children: ReactNode[] }) {
  const cizilen = useArdindan() ? children.length : hemen
  return (
    <div className={s.blok} style={{ '--adet': children.length } as CSSProperties}>
      {children.slice(0, cizilen)}
      {children.slice(cizilen).map((_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one place is like another
        <div key={i} className={s.yer} />
      ))}
    </div>
  )
}
