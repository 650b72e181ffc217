/*
 * Looks up receipt and label printers through one shared YazdirmaIsleri; the two methods differ
 * only in the kind they ask for.
 */
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import type { ProfilYazici } from '#common/ekranlar/ekran_yapilandirmasi.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { Depo } from '#product/api/veri.ts'
import { YazdirmaIsleri } from '#product/shared/etiket/yazdirma_isleri.ts'

/** The printers that the desktop computer offers, for the profile page. Never throws. */
class YaziciListesi extends Depo {
  /**
   * Depo's constructor runs before this initialiser, so this.http is already there to be passed
   * on.
   */
  readonly #isler = new YazdirmaIsleri(this.http)

  fis(): Promise<Sonuc<ProfilYazici[]>> {
    return this.#isler.yazicilar('fis')
  }

  etiket(): Promise<Sonuc<ProfilYazici[]>> {
    return this.#isler.yazicilar('etiket')
  }
}

export const yaziciListesiProvider = provider((ref) => new YaziciListesi(ref.watch(urunDioProvider)))
