import type { ComponentType } from 'react'
import { lazyScreen } from '#common/platform/gezinme/lazy_screen.ts'
import type { CariKartTuru } from '#product/features/cari/model/cari_kart_turu.ts'
import type { StokSinifi } from '#product/features/stok/model/stok_sinifi.ts'

const HenuzYok = lazyScreen(async () => (await import('./henuz_yok.tsx')).HenuzYok)

/** Screens that are still to come, with what they will be given. Each leaves this file with its feature. */
function gelecek<P extends object = object>(baslik?: string): ComponentType<P> {
  return () => <HenuzYok baslik={baslik} />
}

export const MasaustuOkutmaEkrani = gelecek<{ kod: string | undefined }>('Masaüstüne Okut')

export const CariFormEkrani = gelecek<{ tur: CariKartTuru; id?: string }>('Cari Kart')

export const StokFormEkrani = gelecek<{ stokId?: string; sinif: StokSinifi }>('Stok Kartı')
