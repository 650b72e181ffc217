/*
 * Resolves a scanned text in two steps: it is classified against the address of the web panel,
 * then turned into a target, with a request only for barcodes and customer codes. The outcome is a
 * failure, a success with a target, or a success with undefined. Rights are checked before any
 * request.
 */
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { okutulanDegeriSiniflandir } from '#product/shared/okutma/okutulan_deger.ts'
import type { OkutmaRepository } from '../data/okutma_repository.ts'
import { MasaustuHedefi, MusteriHedefi, type OkutmaHedefi, StokHedefi } from '../model/okutma_modelleri.ts'

/**
 * One shared result for every missing right.
 */
const yetkisiz = new Basarisiz(new TeknikHata('Bu işlem için yetkiniz yok.', 403))

/** Turns a scanned text into what it stands for. */
export class OkutmaCozucu {
  constructor(
    private readonly repository: OkutmaRepository,
    private readonly webTabani: URL,
  ) {}

  /** Nothing, when the text is of no use here or nothing was found. What the user may not see is not asked for. */
  async coz(
    metin: string,
    { musteriler, stoklar }: { musteriler: boolean; stoklar: boolean },
  ): Promise<Sonuc<OkutmaHedefi | undefined>> {
    const deger = okutulanDegeriSiniflandir(metin, this.webTabani)
    switch (deger.tur) {
      case 'gecersiz':
        return new Basarili(undefined)
      case 'barkod':
        return stoklar
          ? bulunan(await this.repository.stokBarkodla(deger.deger), (id) => new StokHedefi(id))
          : yetkisiz
      case 'stokKarti':
        // The id is in the code itself, so this does not tell whether the card exists.
        return stoklar ? new Basarili(new StokHedefi(deger.stokId)) : yetkisiz
      case 'masaustuOturumu':
        return musteriler ? new Basarili(new MasaustuHedefi(deger.kod)) : yetkisiz
      case 'musteri':
        return musteriler
          ? bulunan(await this.repository.musteriQr(deger.kod), (musteri) => new MusteriHedefi(musteri))
          : yetkisiz
    }
  }
}

/**
 * Passes a failed lookup on unchanged and builds a target only from a value that was found;
 * undefined stays a success.
 */
function bulunan<T>(
  sonuc: Sonuc<T | undefined>,
  hedef: (deger: T) => OkutmaHedefi,
): Sonuc<OkutmaHedefi | undefined> {
  if (sonuc instanceof Basarisiz) return sonuc
  return new Basarili(sonuc.deger === undefined ? undefined : hedef(sonuc.deger))
}
