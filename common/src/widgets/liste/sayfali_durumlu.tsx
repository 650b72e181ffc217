import type { ReactNode } from 'react'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import { Durumlu } from '../temel/durumlu.tsx'
import { HataDurum } from '../temel/hata_durum.tsx'
import { Yukleniyor } from '../temel/norva_bekliyor.tsx'

/** What `useSayfaliListe` gives of a paged list to show it. */
export interface SayfaliVeri<T> {
  /** The list, or a record that holds it as `liste`. */
  durum: AsyncValue<SayfaliListe<T> | { readonly liste: SayfaliListe<T> }>
  /** After the first page failed. */
  onTekrar: () => void
  /** After the next page failed. */
  onDahaTekrar: () => void
  /** Keeps the rows on show while a changed filter is being answered. */
  eskisiKalsin?: boolean
}

/** A `Durumlu` for paged lists: below the rows it tells how the next page is doing. */
export function SayfaliDurumlu<T>({
  durum,
  onTekrar,
  onDahaTekrar,
  eskisiKalsin,
  children,
}: SayfaliVeri<T> & { children: (liste: SayfaliListe<T>) => ReactNode }) {
  return (
    <Durumlu deger={durum} tekrar={onTekrar} eskisiKalsin={eskisiKalsin}>
      {(veri) => {
        const liste = veri instanceof SayfaliListe ? veri : veri.liste
        return (
          <>
            {children(liste)}
            {liste.dahaYukleniyor && <Yukleniyor />}
            {liste.dahaHatasi !== undefined && <HataDurum mesaj={liste.dahaHatasi} tekrar={onDahaTekrar} />}
          </>
        )
      }}
    </Durumlu>
  )
}
