import type { CariKartTuru } from '#product/features/cari/model/cari_kart_turu.ts'

/** The kinds of account that receipts and trade documents are written for. */
export type CariTuru = Extract<CariKartTuru, 'musteri' | 'satici' | 'personel' | 'diger'>

/** An account to choose. */
export interface CariSecenek {
  readonly id: string
  readonly ad: string
  readonly hesapKodu?: string
  /** None for kinds that nobody chooses. */
  readonly tur?: CariTuru
}
