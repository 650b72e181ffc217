import type { AxiosInstance } from 'axios'
import { type Sonuc, sonucAl } from '#common/core/errors/sonuc.ts'
import type { BildirimTercihKaynagi } from '#common/ekranlar/profil/bildirim_tercihi.ts'
import { KullaniciBildirimTercihiApi } from '#product/api/api/kullanici_bildirim_tercihi_api.ts'
import { veri } from '#product/api/veri.ts'

/** Whether the user is notified of reminders, as the product server keeps it. */
export class VyBildirimTercihKaynagi implements BildirimTercihKaynagi {
  readonly #api: KullaniciBildirimTercihiApi

  constructor(http: AxiosInstance) {
    this.#api = new KullaniciBildirimTercihiApi(http)
  }

  hatirlaticiOku(): Promise<Sonuc<boolean>> {
    const yedek = 'Bildirim tercihi alınamadı.'
    return sonucAl(
      async () =>
        veri(await this.#api.apiKullaniciBildirimTercihiGetGet(), yedek).hatirlaticiBildirimi ?? true,
      yedek,
    )
  }

  hatirlaticiYaz(acik: boolean): Promise<Sonuc<boolean>> {
    const yedek = 'Bildirim tercihi kaydedilemedi.'
    return sonucAl(async () => {
      const yanit = await this.#api.apiKullaniciBildirimTercihiKaydetPut({ hatirlaticiBildirimi: acik })
      return veri(yanit, yedek).hatirlaticiBildirimi ?? acik
    }, yedek)
  }
}
