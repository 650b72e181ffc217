import type { ComponentType } from 'react'
import { lazyScreen } from '#common/platform/gezinme/lazy_screen.ts'
import type { CariKartTuru } from '#product/features/cari/model/cari_kart_turu.ts'
import type { MakbuzTuru } from '#product/features/kasa/model/makbuz_turu.ts'
import type { StokSinifi } from '#product/features/stok/model/stok_sinifi.ts'
import type { ListeAramaIstegi } from '#product/shared/model/liste_arama_istegi.ts'

const HenuzYok = lazyScreen(async () => (await import('./henuz_yok.tsx')).HenuzYok)

/** Screens that are still to come, with what they will be given. Each leaves this file with its feature. */
function gelecek<P extends object = object>(baslik?: string): ComponentType<P> {
  return () => <HenuzYok baslik={baslik} />
}

export const MasaustuOkutmaEkrani = gelecek<{ kod: string | undefined }>('Masaüstüne Okut')

export const CariFormEkrani = gelecek<{ tur: CariKartTuru; id?: string }>('Cari Kart')

export const StoklarEkrani = gelecek<{
  istek: ListeAramaIstegi | undefined
  /** Told the kind that the list is narrowed to. */
  onSinif: (sinif: StokSinifi | undefined) => void
}>()
export const StokDetayEkrani = gelecek<{ stokId: string }>('Stok Kartı')
export const StokFormEkrani = gelecek<{ stokId?: string; sinif: StokSinifi }>('Stok Kartı')

export const KasaDefteriEkrani = gelecek<{ gun: Temporal.PlainDate | undefined }>()
export const MakbuzlarEkrani = gelecek()
export const MakbuzEkrani = gelecek<{ belgeId: string }>('Makbuz')
export const TahsilatEkrani = gelecek<{
  cari: string | undefined
  tur: MakbuzTuru
  /** The purchase that a payment is for. */
  alis?: string | undefined
}>('Tahsilat')
export const TediyeEkrani = gelecek<{ cari: string | undefined }>('Tediye')
export const AlacaklarEkrani = gelecek()
