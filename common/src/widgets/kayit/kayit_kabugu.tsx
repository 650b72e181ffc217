import type { ReactNode } from 'react'
import { NorvaUstCubuk } from '../sayfa/norva_ust_cubuk.tsx'
import type { KayitCercevesi } from './kayit_cercevesi.ts'

interface Ozellikler extends Pick<KayitCercevesi, 'geri' | 'mesgul'> {
  baslik: string
  /** The leading button is a cross. */
  carpi?: boolean
  children: ReactNode
}

/** The page of a form. */
export function KayitKabugu({ baslik, carpi = false, geri, mesgul, children }: Ozellikler) {
  return (
    <>
      <NorvaUstCubuk baslik={baslik} kapat={carpi} onGeri={mesgul ? undefined : geri} />
      {children}
    </>
  )
}
