import type { AxiosInstance } from 'axios'
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { yerelde } from '#common/core/model/tarih_saat.ts'
import type { MusteriHatirlaticiKaynagi } from '#common/ekranlar/musteri_hatirlaticilar/data/musteri_hatirlatici_kaynagi.ts'
import type {
  MusteriBildirimGirisi,
  MusteriHatirlatici,
} from '#common/ekranlar/musteri_hatirlaticilar/model/musteri_hatirlatici_modelleri.ts'
import { MusteriHatirlaticiApi } from '#product/api/api/musteri_hatirlatici_api.ts'
import type { MusteriHatirlaticiSatirDTO } from '#product/api/model/musteri.ts'
import { idliler, oku, yaz, yazId } from '#product/api/veri.ts'

/** The reminders of customers on the product server. */
export class VyMusteriHatirlaticiKaynagi implements MusteriHatirlaticiKaynagi {
  readonly #api: MusteriHatirlaticiApi

  constructor(http: AxiosInstance) {
    this.#api = new MusteriHatirlaticiApi(http)
  }

  liste(cariHesapId: string): Promise<Sonuc<MusteriHatirlatici[]>> {
    const istek = { cariHesapId, pageNumber: 1, pageRows: 50 }
    return oku(
      () => this.#api.apiMusteriHatirlaticiGetAllByFilterPost(istek),
      ({ pageData }) => idliler(pageData, 'reminderId', hatirlatici),
      'Hatırlatıcılar alınamadı.',
    )
  }

  olustur(
    { portaldaGoster, ...girisi }: MusteriBildirimGirisi,
    islemAnahtari: string,
  ): Promise<Sonuc<string>> {
    const istek = { ...girisi, musteriPortalindaGoster: portaldaGoster, islemAnahtari }
    return yazId(
      () => this.#api.apiMusteriHatirlaticiCreatePost(istek),
      'Bildirim gönderilemedi.',
      'Kayıt oluşturuldu ancak kayıt kimliği alınamadı.',
    )
  }

  portalGorunurluk({ id, damga = '' }: MusteriHatirlatici, goster: boolean): Promise<Sonuc<void>> {
    const istek = { reminderId: id, damga, musteriPortalindaGoster: goster }
    return yaz(
      () => this.#api.apiMusteriHatirlaticiPortalGorunurlukPost(istek),
      'Portal görünürlüğü değiştirilemedi.',
    )
  }
}

function hatirlatici(id: string, satir: MusteriHatirlaticiSatirDTO): MusteriHatirlatici {
  return {
    id,
    damga: satir.damga,
    tarih: satir.tarih && yerelde(satir.tarih),
    baslik: satir.baslik,
    not: satir.not,
    tamamlandi: satir.tamamlandi ?? false,
    portaldaGoster: satir.musteriPortalindaGoster ?? false,
  }
}
