import { Fragment, type ReactNode, startTransition, useEffect, useState } from 'react'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import { BosDurum } from './bos_durum.tsx'
import { HataDurum } from './hata_durum.tsx'
import { Kaydirici } from './kaydirici.tsx'
import { ListeBilgiSatiri } from './liste_bilgi_satiri.tsx'
import { Yukleniyor } from './norva_bekliyor.tsx'
import type { NorvaIkonu } from './norva_icon.tsx'
import { NorvaSatirGrubu } from './norva_satir_grubu.tsx'
import s from './sayfali_liste_govdesi.module.css'

interface Ozellikler<T> {
  /** The list, or a record that holds it as `liste`. */
  durum: AsyncValue<SayfaliListe<T> | { readonly liste: SayfaliListe<T> }>
  /** Above everything else: search row, filters, summary cards. Stays whatever the list does. */
  ustKisim?: ReactNode
  satirOlustur: (satir: T, sira: number) => ReactNode
  onYenile: () => Promise<unknown>
  /** After the first page failed. */
  onTekrar: () => void
  onDaha: () => void
  /** After the next page failed. */
  onDahaTekrar: () => void
  bosMesaj?: string
  bosIkon: NorvaIkonu
  /** The word after the count, such as "kayıt". */
  sayacBirimi: string
  /** At the end of the count line, such as a total. */
  bilgiSonu?: ReactNode
  /** Keeps the rows on show while a changed filter is being answered. */
  eskisiKalsin?: boolean
}

/** The scrolling body of a paged list with all its states. `useSayfaliListe` gives most of what it needs. */
export function SayfaliListeGovdesi<T>({ durum, eskisiKalsin = false, ...o }: Ozellikler<T>) {
  const veri = !durum.hasError && (eskisiKalsin || !durum.reloading) ? durum.value : undefined
  const liste = veri instanceof SayfaliListe ? veri : veri?.liste
  const dahaIstenir = liste?.dahaVar && !liste.dahaYukleniyor && liste.dahaHatasi === undefined

  return (
    <Kaydirici onYenile={o.onYenile} sonaYaklasinca={dahaIstenir ? o.onDaha : undefined}>
      {o.ustKisim}
      {liste ? (
        <>
          <ListeBilgiSatiri metin={`${liste.toplamKayit} ${o.sayacBirimi}`} son={o.bilgiSonu} />
          {liste.satirlar.length > 0 ? (
            <NorvaSatirGrubu>{bloklar(liste.satirlar, o.satirOlustur)}</NorvaSatirGrubu>
          ) : (
            <BosDurum mesaj={o.bosMesaj ?? 'Kayıt yok.'} ikon={o.bosIkon} />
          )}
          {liste.dahaYukleniyor && <Yukleniyor />}
          {liste.dahaHatasi !== undefined && <HataDurum mesaj={liste.dahaHatasi} tekrar={o.onDahaTekrar} />}
        </>
      ) : durum.hasError && !durum.loading ? (
        <HataDurum mesaj={hataMesaji(durum.error)} tekrar={o.onTekrar} />
      ) : (
        <Yukleniyor />
      )}
    </Kaydirici>
  )
}

const blokBoyu = 10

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
