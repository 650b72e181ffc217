import { Fragment, type ReactNode, startTransition, useEffect, useState } from 'react'
import { BosDurum } from '../temel/bos_durum.tsx'
import type { NorvaIkonu } from '../temel/norva_icon.tsx'
import { NorvaSatirGrubu } from '../temel/norva_satir_grubu.tsx'
import { Kaydirici } from './kaydirici.tsx'
import { ListeBilgiSatiri } from './liste_bilgi_satiri.tsx'
import { SayfaliDurumlu, type SayfaliVeri } from './sayfali_durumlu.tsx'
import s from './sayfali_liste_govdesi.module.css'

interface Ozellikler<T> extends SayfaliVeri<T> {
  /** Above everything else: search row, filters, summary cards. Stays whatever the list does. */
  ustKisim?: ReactNode
  satirOlustur: (satir: T, sira: number) => ReactNode
  onYenile: () => Promise<unknown>
  /** Called near the end of the rows, whether there are more or not. */
  onDaha: () => void
  bosMesaj?: string
  bosIkon: NorvaIkonu
  /** The word after the count, such as "kayıt". */
  sayacBirimi: string
  /** At the end of the count line, such as a total. */
  bilgiSonu?: ReactNode
}

/** The scrolling body of a paged list with all its states. `useSayfaliListe` gives most of what it needs. */
export function SayfaliListeGovdesi<T>({
  ustKisim,
  satirOlustur,
  onYenile,
  onDaha,
  bosMesaj = 'Kayıt yok.',
  bosIkon,
  sayacBirimi,
  bilgiSonu,
  ...veri
}: Ozellikler<T>) {
  return (
    <Kaydirici onYenile={onYenile} sonaYaklasinca={onDaha}>
      {ustKisim}
      <SayfaliDurumlu {...veri}>
        {({ satirlar, toplamKayit }) => (
          <>
            <ListeBilgiSatiri metin={`${toplamKayit} ${sayacBirimi}`} son={bilgiSonu} />
            {satirlar.length > 0 ? (
              <NorvaSatirGrubu>{bloklar(satirlar, satirOlustur)}</NorvaSatirGrubu>
            ) : (
              <BosDurum mesaj={bosMesaj} ikon={bosIkon} />
            )}
          </>
        )}
      </SayfaliDurumlu>
    </Kaydirici>
  )
}

/** Fills its last line in up to four columns. */
const blokBoyu = 12

function bloklar<T>(satirlar: readonly T[], olustur: Ozellikler<T>['satirOlustur']): ReactNode {
  const anahtar = anahtarlayici<T>()
  const parcalar: ReactNode[] = []
  for (let bas = 0; bas < satirlar.length; bas += blokBoyu) {
    const blok = satirlar.slice(bas, bas + blokBoyu)
    const anahtarlar = blok.map((satir, i) => anahtar(satir, bas + i))
    parcalar.push(
      <Blok
        key={bas}
        adet={blok.length}
        hemen={bas === 0}
        ciz={() => blok.map((satir, i) => <Fragment key={anahtarlar[i]}>{olustur(satir, bas + i)}</Fragment>)}
      />,
    )
  }
  return parcalar
}

/** Some rows. Those not needed at once are drawn bit by bit, so that they never hold up a finger. */
function Blok({ adet, hemen, ciz }: { adet: number; hemen: boolean; ciz: () => ReactNode }) {
  const [cizilir, setCizilir] = useState(hemen)
  useEffect(() => startTransition(() => setCizilir(true)), [])
  return (
    <div className={s.blok} style={cizilir ? undefined : { height: adet * 58 }}>
      {cizilir && ciz()}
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
