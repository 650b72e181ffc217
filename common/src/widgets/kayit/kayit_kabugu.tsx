import type { ReactNode } from 'react'
import { useContainer, useListen } from '#common/platform/durum/react.ts'
import { useOverlays, usePageGuard, useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaUstCubuk } from '../sayfa/norva_ust_cubuk.tsx'
import { belirsizdenCikisOnayi } from '../yuzey/diyalog.tsx'
import { useKisaBildirim } from '../yuzey/kisa_bildirim.tsx'
import type { KayitSaglayicisi } from './kayit_saglayicisi.ts'

/** How a form is left while it may have been saved. */
export interface KayittanCikis {
  kayit: KayitSaglayicisi
  /** Where to look whether it was saved. */
  belirsizMesaji: string
  /** Closes the form. */
  kapat: () => void
  /** Something that belongs to the form, such as an upload, is on its way: nobody leaves before its end. */
  mesgul?: boolean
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

/** Lets nobody leave while the form is being sent, nor unasked while the outcome is open. */
export function useKayitNobeti(cikis: KayittanCikis): void {
  const container = useContainer()
  const bildirim = useKisaBildirim()
  const belirsizdenCik = useBelirsizdenCikis(cikis)
  usePageGuard(() => {
    const { asama } = container.read(cikis.kayit)
    if (asama === 'belirsiz') void belirsizdenCik()
    return !cikis.mesgul && (asama === 'duzenleniyor' || asama === 'tamam')
  })
  // What was told before would hide why the save failed.
  useListen(cikis.kayit, ({ asama }) => {
    if (asama === 'gonderiliyor') bildirim.gizle()
  })
}

/** Goes back from the form, if it lets the user go. */
export function useGeri({ kapat }: Pick<KayittanCikis, 'kapat'>): () => Promise<void> {
  const router = useRouter()
  return async () => {
    if (!(await router.back())) kapat()
  }
}

interface Ozellikler extends KayittanCikis {
  baslik: string
  /** The leading button is a cross. */
  carpi?: boolean
  children: ReactNode
}

/** The page of a form: it cannot be left while the form is being sent, nor unasked while the outcome is open. */
export function KayitKabugu({ baslik, carpi = false, children, ...cikis }: Ozellikler) {
  const geri = useGeri(cikis)
  useKayitNobeti(cikis)
  return (
    <>
      <NorvaUstCubuk baslik={baslik} kapat={carpi} onGeri={cikis.mesgul ? undefined : geri} />
      {children}
    </>
  )
}
