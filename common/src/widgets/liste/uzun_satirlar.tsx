import { type ReactNode, useState } from 'react'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { Devami } from './sayfali_durumlu.tsx'
import { SayfaliSatirlar } from './sayfali_satirlar.tsx'

interface Ozellikler<T> {
  satirlar: readonly T[]
  satirOlustur: (satir: T) => ReactNode
  /** What a row stands under. */
  baslik: (satir: T) => string
}

const sayfaBoyu = 60

/** The rows of a list that came whole. However many there are, only those are drawn that the reader comes to. */
export function UzunSatirlar<T>({ satirlar, ...satir }: Ozellikler<T>) {
  const [sayfa, setSayfa] = useState(1)
  const cizilenler = satirlar.slice(0, sayfa * sayfaBoyu)
  const liste = new SayfaliListe({ satirlar: cizilenler, toplamKayit: satirlar.length, sayfa })
  return (
    <>
      <SayfaliSatirlar liste={liste} {...satir} />
      {liste.dahaVar && <Devami onDaha={() => setSayfa(sayfa + 1)} />}
    </>
  )
}
