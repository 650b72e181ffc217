/*
 * Loads and creates the reminders of a customer and switches their visibility on the portal.
 * Loading runs two queries side by side: the open ones are read page by page to the end, of the
 * completed ones just one page, and both are merged by id. Every page goes through one helper,
 * which fixes the page size and turns rows into models.
 */
import { type Sonuc, sonucAl } from '#common/core/errors/sonuc.ts'
import { yerelde } from '#common/core/model/tarih_saat.ts'
import type { MusteriHatirlaticiKaynagi } from '#common/ekranlar/musteri_hatirlaticilar/data/musteri_hatirlatici_kaynagi.ts'
import type {
  MusteriBildirimGirisi,
  MusteriHatirlatici,
} from '#common/ekranlar/musteri_hatirlaticilar/model/musteri_hatirlatici_modelleri.ts'
import { MusteriHatirlaticiApi } from '#product/api/api/musteri_hatirlatici_api.ts'
import type { MusteriHatirlaticiFiltreDTO, MusteriHatirlaticiSatirDTO } from '#product/api/model/musteri.ts'
import { Depo, listeSayfasi, veri, yaz, yazId } from '#product/api/veri.ts'

const yedek = 'Hatırlatıcılar alınamadı.'

/** The reminders of customers on the product server. */
export class VyMusteriHatirlaticiKaynagi extends Depo implements MusteriHatirlaticiKaynagi {
  readonly #api = new MusteriHatirlaticiApi(this.http)

  /** All that are open, and of the completed ones the first that the server gives. */
  liste(cariHesapId: string): Promise<Sonuc<MusteriHatirlatici[]>> {
    return sonucAl(async () => {
      // If either query fails, the whole load fails; no half list is given out.
      const [aciklar, tamamlananlar] = await Promise.all([
        this.#aciklar(cariHesapId),
        this.#sayfa({ cariHesapId, tamamlandi: true, pageNumber: 1 }),
      ])
      // One that was completed between the two answers is in both.
      const kayitlar = new Map([...aciklar, ...tamamlananlar.satirlar].map((kayit) => [kayit.id, kayit]))
      // For an id in both, the Map keeps the place of the open entry but the value of the
      // completed one, since that was put in later.
      return [...kayitlar.values()]
    }, yedek)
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

  async #aciklar(cariHesapId: string): Promise<MusteriHatirlatici[]> {
    const satirlar: MusteriHatirlatici[] = []
    // 120 open reminders arrive as 50, 50 and 20, and the loop ends when 120 is reached. The check
    // for an empty page ends it when the total is not reached, for instance because rows without
    // an id were left out.
    for (let pageNumber = 1; ; pageNumber += 1) {
      const sayfa = await this.#sayfa({ cariHesapId, tamamlandi: false, pageNumber })
      satirlar.push(...sayfa.satirlar)
      if (sayfa.satirlar.length === 0 || satirlar.length >= sayfa.toplamKayit) return satirlar
    }
  }

  async #sayfa(istek: MusteriHatirlaticiFiltreDTO & { pageNumber: number }) {
    const yanit = await this.#api.apiMusteriHatirlaticiGetAllByFilterPost({ ...istek, pageRows: 50 })
    return listeSayfasi(veri(yanit, yedek), istek.pageNumber, 'reminderId', hatirlatici)
  }
}

/**
 * A missing date stays undefined, while a given one is turned into local time; missing flags count
 * as false.
 */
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
