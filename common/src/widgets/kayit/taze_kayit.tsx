import type { ReactNode } from 'react'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import type { AsyncProvider } from '#common/platform/durum/provider.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaUstCubuk } from '../sayfa/norva_ust_cubuk.tsx'
import { HataDurum } from '../temel/hata_durum.tsx'
import { Yukleniyor } from '../temel/norva_bekliyor.tsx'

interface Ozellikler<T> {
  kayit: AsyncProvider<T>
  /** Of the page, until the form is there. */
  baslik: string
  carpi?: boolean
  /** Where "Geri" leads when no page lies below. */
  liste: string
  children: (kayit: T) => ReactNode
}

/** The form of a stored record, made only from one that has just been read: from an older one no save would succeed. */
export function TazeKayit<T>({ kayit, baslik, carpi, liste, children }: Ozellikler<T>) {
  const container = useContainer()
  const router = useRouter()
  const durum = useWatch(kayit)
  if (!durum.loading && durum.current !== undefined) return children(durum.current)
  return (
    <>
      <NorvaUstCubuk baslik={baslik} kapat={carpi} onGeri={() => router.popOrGo(liste)} />
      {durum.loading ? (
        <Yukleniyor />
      ) : (
        <HataDurum mesaj={hataMesaji(durum.error)} tekrar={() => container.invalidate(kayit)} />
      )}
    </>
  )
}
