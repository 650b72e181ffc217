import type { AxiosInstance } from 'axios'
import { type Sonuc, sonucAl } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import type { ProfilYazici } from '#common/ekranlar/ekran_yapilandirmasi.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { PrintAgentApi } from '#product/api/api/print_agent_api.ts'
import { YaziciTuru } from '#product/api/model/yazdirma.ts'
import { idliler, veri } from '#product/api/veri.ts'

/** The printers that the desktop computer offers, for the profile page. Never throws. */
export class YaziciListesi {
  readonly #api: PrintAgentApi

  constructor(http: AxiosInstance) {
    this.#api = new PrintAgentApi(http)
  }

  fis(): Promise<Sonuc<ProfilYazici[]>> {
    return this.#yazicilar(YaziciTuru.Fis)
  }

  etiket(): Promise<Sonuc<ProfilYazici[]>> {
    return this.#yazicilar(YaziciTuru.Etiket)
  }

  #yazicilar(istenen: YaziciTuru): Promise<Sonuc<ProfilYazici[]>> {
    const yedek = 'Yazıcılar alınamadı.'
    return sonucAl(async () => {
      const yazicilar = veri(await this.#api.apiPrintAgentYazicilarGet(), yedek)
      return idliler(
        yazicilar.filter(({ tur }) => tur === istenen),
        'id',
        (id, { ad, yaziciAdi }) => ({ id, ad: ad ?? yaziciAdi ?? 'Yazıcı' }),
      )
    }, yedek)
  }
}

export const yaziciListesiProvider = provider((ref) => new YaziciListesi(ref.watch(urunDioProvider)))
