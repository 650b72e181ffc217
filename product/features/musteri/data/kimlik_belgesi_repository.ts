/*
 * Reads, uploads and deletes a customer's identity documents and translates between the server's
 * type codes and the model's. The documents are not fetched by a list call of their own: they are
 * taken from the customer's detail. Results come back as Sonuc, and an oversized photo is turned
 * down as a failure without a request.
 */
import { IsHatasi } from '#common/core/errors/hata.ts'
import { Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { dolu } from '#common/core/model/metin.ts'
import { MusteriApi } from '#product/api/api/musteri_api.ts'
import { kodTablosu } from '#product/api/kit/kodlar.ts'
import { BelgeTipi, type MusteriBelgeDTO } from '#product/api/model/musteri.ts'
import { Depo, idliler, okuVarsa, yaz } from '#product/api/veri.ts'
import { enBuyukBelge, type KimlikBelgesi, type YeniKimlikBelgesi } from '../model/kimlik_belgesi.ts'

const turler = kodTablosu(BelgeTipi, {
  Kimlik: 'kimlik',
  Pasaport: 'pasaport',
  Fotograf: 'fotograf',
  Diger: 'diger',
})

const cokBuyuk = new IsHatasi("Dosya boyutu 10 MB'ı aşamaz.", undefined, undefined, true)

/** The identity documents of customers. Never throws. */
export class KimlikBelgesiRepository extends Depo {
  readonly #api = new MusteriApi(this.http)

  belgeler(musteriId: string): Promise<Sonuc<KimlikBelgesi[]>> {
    return okuVarsa(
      () => this.#api.apiMusteriGetDetayGet({ id: musteriId }),
      (detay) => idliler(detay?.belgeler, 'id', kimlikBelgesi),
      'Belgeler alınamadı.',
    )
  }

  async yukle({ musteriId, tur, foto, dosyaAdi, aciklama }: YeniKimlikBelgesi): Promise<Sonuc<void>> {
    // A photo of exactly enBuyukBelge bytes passes; the check stands before the File is built and
    // anything is sent.
    if (foto.size > enBuyukBelge) return new Basarisiz(cokBuyuk)
    // The file is labelled as JPEG whatever type the blob has, and a blank description becomes
    // undefined, so that the field is not sent.
    const istek = {
      musteriId,
      belgeTipi: turler.kod(tur),
      dosya: new File([foto], dosyaAdi, { type: 'image/jpeg' }),
      aciklama: dolu(aciklama),
    }
    return yaz(() => this.#api.apiMusteriBelgeYuklePost(istek), 'Belge yüklenemedi.')
  }

  sil(id: string): Promise<Sonuc<void>> {
    return yaz(() => this.#api.apiMusteriBelgeSilDelete({ id }), 'Belge silinemedi.')
  }
}

function kimlikBelgesi(id: string, dto: MusteriBelgeDTO): KimlikBelgesi {
  return {
    id,
    tur: turler.oku(dto.belgeTipi),
    dosyaAdi: dto.orijinalDosyaAdi,
    boyut: dto.boyut ?? 0,
    tarih: dto.olusturmaTarihi,
    aciklama: dto.aciklama,
  }
}
