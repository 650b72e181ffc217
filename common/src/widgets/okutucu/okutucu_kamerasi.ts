import type { ReactNode } from 'react'
import { provider } from '#common/platform/durum/provider.ts'
import type { Izlenebilir } from '../temel/izlenen.ts'
import type { GorulenKod } from './kod_bul.ts'
import { PlatformOkutucuKamerasi } from './platform_okutucu_kamerasi.tsx'

/** `yok`: the camera has no torch, or it is not known yet. */
export type FenerDurumu = 'acik' | 'kapali' | 'yok'

/** Why there is no picture. */
export type KameraHatasi = 'izinYok' | 'desteklenmiyor' | 'acilamadi'

/** A camera that reads codes. It belongs to one scanner view and goes with it. */
export interface OkutucuKamerasi {
  /** The picture. `okundu` gets the codes that it shows, time and again, the one nearest to the middle first. */
  gorunum(
    hataGorunumu: (hata: KameraHatasi) => ReactNode,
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

/** Makes the camera of a new scanner view. */
export const okutucuKamerasiProvider = provider<() => OkutucuKamerasi>(
  () => () => new PlatformOkutucuKamerasi(),
)
