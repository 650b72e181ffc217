import type { AxiosInstance, AxiosRequestConfig } from 'axios'
import { Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import type { YaziciKipi } from '#common/ekranlar/profil/yazici_tercihleri.ts'
import { PrintAgentApi } from '#product/api/api/print_agent_api.ts'
import { UzaktanEtiketApi } from '#product/api/api/uzaktan_etiket_api.ts'
import { UzaktanEtiketDurum, type UzaktanEtiketGonderDTO, YaziciTuru } from '#product/api/model/yazdirma.ts'
import { Depo, idliler, okuVarsa } from '#product/api/veri.ts'
import { type EtiketSonucu, hatadanSonuc, yaziciKipleri } from './etiket_sonucu.ts'

export interface YaziciSecenegi {
  readonly id: string
  readonly ad: string
}

/** Printing takes its time: longer than other requests may. */
const isSuresi = 45_000

/** Print jobs, and the printers of the desktop computer that carries them out. Never throws. */
export class YazdirmaIsleri extends Depo {
  readonly #isler = new UzaktanEtiketApi(sabirli(this.http))
  readonly #yazicilar = new PrintAgentApi(this.http)
  /** On its way: it has the printers of all kinds, so whoever asks meanwhile shares it. */
  #yanit: ReturnType<PrintAgentApi['apiPrintAgentYazicilarGet']> | undefined

  async gonder(kip: YaziciKipi, istek: UzaktanEtiketGonderDTO, iptal: AbortSignal): Promise<EtiketSonucu> {
    const { ad } = yaziciKipleri[kip]
    const yedek = `${ad} gönderilemedi.`
    const gonderim = () => this.#isler.apiUzaktanEtiketGonderPost(istek, iptal)
    const sonuc = await okuVarsa(gonderim, (is) => is?.durum, yedek)
    // Whatever the server answered, the user no longer waits for it.
    if (iptal.aborted) return { tur: 'iptal', mesaj: 'Gönderim iptal edildi.', kip }
    if (sonuc instanceof Basarisiz) return hatadanSonuc(sonuc.hata, kip)
    if (sonuc.deger === UzaktanEtiketDurum.Basildi) return { tur: 'basildi', mesaj: `${ad} yazdırıldı.`, kip }
    if (sonuc.deger === UzaktanEtiketDurum.Gonderildi) {
      return { tur: 'iletildi', mesaj: 'Bilgisayara iletildi; sonuç gelmedi.', kip }
    }
    return { tur: 'hata', mesaj: yedek, kip }
  }

  yazicilar(kip: YaziciKipi): Promise<Sonuc<YaziciSecenegi[]>> {
    this.#yanit ??= this.#yazicilar.apiPrintAgentYazicilarGet().finally(() => {
      this.#yanit = undefined
    })
    const yanit = this.#yanit
    const istenen = kip === 'fis' ? YaziciTuru.Fis : YaziciTuru.Etiket
    return okuVarsa(
      () => yanit,
      (yazicilar) => {
        const uyanlar = yazicilar?.filter(({ tur }) => tur === istenen)
        return idliler(uyanlar, 'id', (id, { ad, yaziciAdi }) => ({ id, ad: ad ?? yaziciAdi ?? 'Yazıcı' }))
      },
      'Yazıcılar alınamadı.',
    )
  }
}

/** The same client with more time for an answer. */
function sabirli(http: AxiosInstance): AxiosInstance {
  const request = (istek: AxiosRequestConfig) => http.request({ ...istek, timeout: isSuresi })
  return Object.assign(Object.create(http), { request })
}
