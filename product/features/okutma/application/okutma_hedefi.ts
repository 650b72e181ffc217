/*
 * Leads an already classified scan to its target. The caller passes the value, its access to the
 * providers and the user's rights; a missing right ends in a 403 failure before any request.
 * Barcodes and customer codes are looked up in the repository, while stock cards and desktop
 * sessions are built from the code alone.
 */
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import type { OkutulanDeger } from '#product/shared/okutma/okutulan_deger.ts'
import { MasaustuHedefi, MusteriHedefi, type OkutmaHedefi, StokHedefi } from '../model/okutma_modelleri.ts'
import { okutmaRepositoryProvider } from './okutma_provider.ts'

const yetkisiz = new Basarisiz(new TeknikHata('Bu işlem için yetkiniz yok.', 403))

/**
 * Where a scanned text leads. Nowhere, when it is of no use here or nothing was found. What the user may not see is
 * not asked for.
 */
export async function okutmaHedefi(
  okuyan: Pick<Ref, 'read'>,
  deger: OkutulanDeger,
  { musteriler, stoklar }: { musteriler: boolean; stoklar: boolean },
): Promise<Sonuc<OkutmaHedefi | undefined>> {
  // Reading the repository sends nothing yet; requests start in the branches below.
  const depo = okuyan.read(okutmaRepositoryProvider)
  switch (deger.tur) {
    case 'gecersiz':
      return new Basarili(undefined)
    case 'barkod':
      return stoklar ? bulunan(await depo.stokBarkodla(deger.deger), (id) => new StokHedefi(id)) : yetkisiz
    case 'stokKarti':
      return stoklar ? new Basarili(new StokHedefi(deger.stokId)) : yetkisiz
    case 'masaustuOturumu':
      // A desktop session depends on the right to customers, not on the one to stocks.
      return musteriler ? new Basarili(new MasaustuHedefi(deger.kod)) : yetkisiz
    case 'musteri':
      return musteriler
        ? bulunan(await depo.musteriQr(deger.kod), (musteri) => new MusteriHedefi(musteri))
        : yetkisiz
  }
}

function bulunan<T>(
  sonuc: Sonuc<T | undefined>,
  hedef: (deger: T) => OkutmaHedefi,
): Sonuc<OkutmaHedefi | undefined> {
  if (sonuc instanceof Basarisiz) return sonuc
  // Only undefined means that nothing was found; it stays a success, so callers have to tell it
  // from a failure.
  return new Basarili(sonuc.deger === undefined ? undefined : hedef(sonuc.deger))
}
