import type { ReactNode } from 'react'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import type { Provider } from '#common/platform/durum/provider.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { AppIcons } from './app_icons.ts'
import { BosDurum } from './bos_durum.tsx'
import { HataDurum } from './hata_durum.tsx'
import { NorvaBekliyor } from './norva_bekliyor.tsx'
import type { NorvaIkonu } from './norva_icon.tsx'

interface Ozellikler<T> {
  deger: AsyncValue<T>
  /** What to ask again after an error: the provider itself, or an action. */
  tekrar?: Provider<AsyncValue<T>> | (() => void)
  bosMesaj?: string
  bosIkon?: NorvaIkonu
  /** Keeps the last data on show while an input changed and the new answer is on its way. */
  eskisiKalsin?: boolean
  /** The last data are enough to go on with: a failure to read them again is not shown. */
  eskisiYeter?: boolean
  /** Waits, or is empty, in the small form: a part of a page. */
  kompakt?: boolean
  children: (deger: T) => ReactNode
}

/** Loading, error with retry, empty or the data: what every screen shows of an asynchronous value. */
export function Durumlu<T>({
  deger,
  tekrar,
  bosMesaj,
  bosIkon = AppIcons.list,
  eskisiKalsin = false,
  eskisiYeter = false,
  kompakt,
  children,
}: Ozellikler<T>) {
  const container = useContainer()
  const { hasValue, hasError, loading, outdated } = deger
  const gosterilir = hasValue && (!outdated || (eskisiKalsin && !hasError))
  const yine = typeof tekrar === 'object' ? () => container.invalidate(tekrar) : tekrar
  // An error that is being tried again shows the waiting, or the button would seem dead.
  const haber =
    hasError && !loading ? (
      <HataDurum mesaj={hataMesaji(deger.error)} tekrar={yine} kompakt={gosterilir} />
    ) : (
      (hasError || !gosterilir) && <NorvaBekliyor ortala kompakt={kompakt || gosterilir} />
    )
  if (!gosterilir) return haber
  const veri = deger.value as T
  const bos = bosMesaj && Array.isArray(veri) && veri.length === 0
  return (
    <>
      {!eskisiYeter && haber}
      {bos ? <BosDurum mesaj={bosMesaj} ikon={bosIkon} kompakt={kompakt} /> : children(veri)}
    </>
  )
}
