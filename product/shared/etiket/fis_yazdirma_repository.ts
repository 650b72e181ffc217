/*
 * Prints receipts and lists their printers by handing both to `YazdirmaIsleri` with the mode fixed
 * to 'fis'. What it adds is the translation of the document kind into the API's code.
 */
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { UzaktanEtiketTuru } from '#product/api/model/yazdirma.ts'
import { Depo } from '#product/api/veri.ts'
import type { EtiketSonucu } from './etiket_sonucu.ts'
import type { FisTuru } from './fis_turu.ts'
import type { FisYazdirmaKaynagi } from './fis_yazdirma_kaynagi.ts'
import { YazdirmaIsleri, type YaziciSecenegi } from './yazdirma_isleri.ts'

/**
 * The `Record` type makes a new `FisTuru` without an entry here a compile error.
 */
const telTurleri: Record<FisTuru, UzaktanEtiketTuru> = {
  satis: UzaktanEtiketTuru.SatisFisi,
  alim: UzaktanEtiketTuru.AlimFisi,
  tahsilat: UzaktanEtiketTuru.TahsilatFisi,
  tediye: UzaktanEtiketTuru.TediyeFisi,
  kira: UzaktanEtiketTuru.KiraFisi,
}

export class FisYazdirmaRepository extends Depo implements FisYazdirmaKaynagi {
  /**
   * Kept for the life of the repository, so that overlapping requests for printers can share one
   * answer.
   */
  readonly #isler = new YazdirmaIsleri(this.http)

  gonder(tur: FisTuru, belgeId: string, yaziciId: string, iptal: AbortSignal): Promise<EtiketSonucu> {
    return this.#isler.gonder('fis', { tur: telTurleri[tur], yaziciId, belgeId }, iptal)
  }

  fisYazicilari(): Promise<Sonuc<YaziciSecenegi[]>> {
    return this.#isler.yazicilar('fis')
  }
}
