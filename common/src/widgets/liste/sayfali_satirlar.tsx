import { Fragment, type ReactNode } from 'react'
import { useArdindan } from '../temel/ardindan.tsx'
import { NorvaSatirGrubu } from '../temel/norva_satir_grubu.tsx'
import s from './sayfali_satirlar.module.css'

interface Ozellikler<T> {
  satirlar: readonly T[]
  satirOlustur: (satir: T, sira: number) => ReactNode
}

/** Fills its last line in up to four columns. */
const blokBoyu = 12
/** As many as a phone shows at first. */
const ilkSatirlar = 6

/** The rows of a list of any length, in one box. */
export function SayfaliSatirlar<T>({ satirlar, satirOlustur }: Ozellikler<T>) {
  const anahtar = anahtarlayici<T>()
  const parcalar: ReactNode[] = []
  for (let bas = 0; bas < satirlar.length; bas += blokBoyu) {
    const blok = satirlar.slice(bas, bas + blokBoyu)
    const anahtarlar = blok.map((satir, i) => anahtar(satir, bas + i))
    parcalar.push(
      <Blok
        key={bas}
        adet={blok.length}
        hemen={bas === 0 ? ilkSatirlar : 0}
        ciz={() =>
          blok.map((satir, i) => <Fragment key={anahtarlar[i]}>{satirOlustur(satir, bas + i)}</Fragment>)
        }
      />,
    )
  }
  return <NorvaSatirGrubu>{parcalar}</NorvaSatirGrubu>
}

/** Some rows, of which only the first are drawn at once. */
function Blok({ adet, hemen, ciz }: { adet: number; hemen: number; ciz: () => ReactNode[] }) {
  const cizilen = useArdindan() ? adet : Math.min(hemen, adet)
  return (
    <div className={s.blok}>
      {cizilen > 0 && ciz().slice(0, cizilen)}
      {Array.from({ length: adet - cizilen }, (_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one place is like another
        <div key={i} className={s.yer} />
      ))}
    </div>
  )
}

/**
 * A row keeps its state only as long as it shows the same record. Records can shift between two pages while
 * they are read, so that one comes twice: the second gets a key of its own.
 */
function anahtarlayici<T>(): (satir: T, sira: number) => string {
  const gorulen = new Map<unknown, number>()
  return (satir, sira) => {
    const id = (satir as { id?: unknown }).id ?? sira
    const kacinci = gorulen.get(id) ?? 0
    gorulen.set(id, kacinci + 1)
    return `${id}/${kacinci}`
  }
}
