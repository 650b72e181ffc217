/*
 * Describes what receipt printing needs from its source, and provides none until an override
 * supplies one.
 */
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { provider } from '#common/platform/durum/provider.ts'
import type { EtiketSonucu } from './etiket_sonucu.ts'
import type { FisTuru } from './fis_turu.ts'
import type { YaziciSecenegi } from './yazdirma_isleri.ts'

export interface FisYazdirmaKaynagi {
  /**
   * Failure and cancelling are outcomes too, told apart by the `tur` of the result.
   */
  gonder(tur: FisTuru, belgeId: string, yaziciId: string, iptal: AbortSignal): Promise<EtiketSonucu>
  fisYazicilari(): Promise<Sonuc<YaziciSecenegi[]>>
}

/** Without one, no screen offers to print a receipt. */
export const fisYazdirmaKaynagiProvider = provider<FisYazdirmaKaynagi | undefined>(() => undefined)
