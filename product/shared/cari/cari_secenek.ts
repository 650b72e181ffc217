import type { CariKartTuru } from './cari_kart_turu.ts'

export interface CariSecenek {
  readonly id: string
  readonly ad: string
  readonly hesapKodu?: string
  readonly tur?: CariKartTuru
  readonly telefon?: string
  /** The card can be used for new documents. */
  readonly aktif?: boolean
}
