import type { ReactNode } from 'react'
import type { Izlenebilir } from '../temel/izlenen.ts'
import type { GorulenKod } from './kod_bul.ts'

/** `yok`: the camera has no torch, or it is not known yet. */
export type FenerDurumu = 'acik' | 'kapali' | 'yok'

/** Why there is no picture. */
export type KameraHatasi = 'izinYok' | 'desteklenmiyor' | 'acilamadi' | 'okuyucuYok'

/** A camera that reads codes. It belongs to one scanner view and goes with it. */
export interface OkutucuKamerasi {
  /** The picture. `okundu` gets the codes that it shows, time and again, the one nearest to the middle first. */
  gorunum(
    hataGorunumu: (hata: KameraHatasi, tekrar: () => void) => ReactNode,
    okundu: (kodlar: readonly GorulenKod[]) => void,
  ): ReactNode
  duraklat(): Promise<void>
  /** Starts or goes on. */
  surdur(): Promise<void>
  /** Gives the camera back for good. */
  kapat(): Promise<void>
  feneriDegistir(): Promise<void>
  readonly fener: Izlenebilir<FenerDurumu>
}
