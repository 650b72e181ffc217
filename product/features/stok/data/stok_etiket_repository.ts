/*
 * Sends the label of a stock card to a remote printer and lists the printers that can take it.
 * Both calls go through the shared print jobs under the kind 'etiket'; only the request for a
 * stock label is put together here.
 */
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { StokEtiketTip, UzaktanEtiketTuru } from '#product/api/model/yazdirma.ts'
import { Depo } from '#product/api/veri.ts'
import type { EtiketSonucu } from '#product/shared/etiket/etiket_sonucu.ts'
import { YazdirmaIsleri, type YaziciSecenegi } from '#product/shared/etiket/yazdirma_isleri.ts'
import type { StokEtiketTuru } from '../model/stok_etiketi.ts'

/**
 * Being a `Record` over the app's layouts, it stops compiling when a layout is added without its
 * server counterpart.
 */
const etiketTipleri: Record<StokEtiketTuru, StokEtiketTip> = {
  stokEtiketi: StokEtiketTip.StokEtiketi,
  stokQrEtiketi: StokEtiketTip.StokQrEtiketi,
}

export class StokEtiketRepository extends Depo {
  readonly #isler = new YazdirmaIsleri(this.http)

  gonder(stokId: string, tur: StokEtiketTuru, yaziciId: string, iptal: AbortSignal): Promise<EtiketSonucu> {
    const istek = { tur: UzaktanEtiketTuru.Stok, yaziciId, stokId, etiketTip: etiketTipleri[tur] }
    return this.#isler.gonder('etiket', istek, iptal)
  }

  etiketYazicilari(): Promise<Sonuc<YaziciSecenegi[]>> {
    return this.#isler.yazicilar('etiket')
  }
}
