import type { ReactNode } from 'react'
import { useContainer } from '#common/platform/durum/react.ts'
import { useOverlays, usePageGuard, useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaUstCubuk } from '../sayfa/norva_ust_cubuk.tsx'
import { belirsizdenCikisOnayi } from '../yuzey/diyalog.tsx'
import type { KayitSaglayicisi } from './kayit_saglayicisi.ts'

/** How a form is left while it may have been saved. */
export interface KayittanCikis {
  kayit: KayitSaglayicisi
  /** Where to look whether it was saved. */
  belirsizMesaji: string
  /** Closes the form. */
  kapat: () => void
}

/** Asks whether to leave a save whose outcome is open, and leaves it. */
export function useBelirsizdenCikis({ kayit, belirsizMesaji, kapat }: KayittanCikis): () => Promise<void> {
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  return async () => {
    if (!(await belirsizdenCikisOnayi(overlays, belirsizMesaji)) || !router.mounted) return
    container.read(kayit.notifier).vazgec()
    kapat()
  }
}

interface Ozellikler extends KayittanCikis {
  baslik: string
  children: ReactNode
}

/** The page of a form: it cannot be left while the form is being sent, nor unasked while the outcome is open. */
export function KayitKabugu({ baslik, children, ...cikis }: Ozellikler) {
  const container = useContainer()
  const router = useRouter()
  const belirsizdenCik = useBelirsizdenCikis(cikis)
  usePageGuard(() => {
    const { asama } = container.read(cikis.kayit)
    if (asama === 'belirsiz') void belirsizdenCik()
    return asama === 'duzenleniyor' || asama === 'tamam'
  })
  const geri = async () => {
    if (!(await router.back())) cikis.kapat()
  }
  return (
    <>
      <NorvaUstCubuk baslik={baslik} onGeri={geri} />
      {children}
    </>
  )
}
