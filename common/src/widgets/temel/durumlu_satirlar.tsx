import type { ReactNode } from 'react'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import type { Provider } from '#common/platform/durum/provider.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { Durumlu } from './durumlu.tsx'
import type { NorvaIkonu } from './norva_icon.tsx'
import { NorvaSatirGrubu } from './norva_satir_grubu.tsx'

interface Ozellikler<T> {
  saglayici: Provider<AsyncValue<readonly T[]>>
  bosMesaj: string
  bosIkon: NorvaIkonu
  /** A part of a page. */
  kompakt?: boolean
  /** Has a `key`. */
  satir: (kayit: T) => ReactNode
}

/** A list that comes whole: its rows in one group, or what there is to say in their place. */
export function DurumluSatirlar<T>({ saglayici, satir, ...durum }: Ozellikler<T>) {
  return (
    <Durumlu deger={useWatch(saglayici)} tekrar={saglayici} eskisiKalsin {...durum}>
      {(kayitlar) => <NorvaSatirGrubu>{kayitlar.map(satir)}</NorvaSatirGrubu>}
    </Durumlu>
  )
}
