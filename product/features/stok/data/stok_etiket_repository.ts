import { StokEtiketTip, UzaktanEtiketTuru } from '#product/api/model/yazdirma.ts'
import type { EtiketSonucu } from '#product/shared/etiket/etiket_sonucu.ts'
import type { YazdirmaIsleri } from '#product/shared/etiket/yazdirma_isleri.ts'
import type { StokEtiketTuru } from '../model/stok_etiketi.ts'

const etiketTipleri: Record<StokEtiketTuru, StokEtiketTip> = {
  stokEtiketi: StokEtiketTip.StokEtiketi,
  stokQrEtiketi: StokEtiketTip.StokQrEtiketi,
}

/** Prints the labels of stock cards. */
export class StokEtiketRepository {
  constructor(private readonly isler: YazdirmaIsleri) {}

  gonder(stokId: string, tur: StokEtiketTuru, yaziciId: string, iptal: AbortSignal): Promise<EtiketSonucu> {
    const istek = { tur: UzaktanEtiketTuru.Stok, yaziciId, stokId, etiketTip: etiketTipleri[tur] }
    return this.isler.gonder('etiket', istek, iptal)
  }
}
