import type { Sonuc } from '#common/core/errors/sonuc.ts'
import type { BildirimTercihKaynagi } from '#common/ekranlar/profil/bildirim_tercih_kaynagi.ts'
import { KullaniciBildirimTercihiApi } from '#product/api/api/kullanici_bildirim_tercihi_api.ts'
import type { KullaniciBildirimTercihiDTO } from '#product/api/model/bildirimler.ts'
import { Depo, oku } from '#product/api/veri.ts'

/** Whether the user is notified of reminders, as the product server keeps it. */
export class VyBildirimTercihKaynagi extends Depo implements BildirimTercihKaynagi {
  readonly #api = new KullaniciBildirimTercihiApi(this.http)

  hatirlaticiOku(): Promise<Sonuc<boolean>> {
    return oku(
      () => this.#api.apiKullaniciBildirimTercihiGetGet(),
      ({ hatirlaticiBildirimi }) => hatirlaticiBildirimi ?? true,
      'Bildirim tercihi alınamadı.',
    )
  }

  hatirlaticiYaz(acik: boolean): Promise<Sonuc<boolean>> {
    // Stored as a whole: a second preference would have to go along.
    const tercihler: Required<KullaniciBildirimTercihiDTO> = { hatirlaticiBildirimi: acik }
    return oku(
      () => this.#api.apiKullaniciBildirimTercihiKaydetPut(tercihler),
      ({ hatirlaticiBildirimi }) => hatirlaticiBildirimi ?? acik,
      'Bildirim tercihi kaydedilemedi.',
    )
  }
}
