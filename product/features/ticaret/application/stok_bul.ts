/*
 * Finds the stock card for a document line by search text, by id or from a scanned code. A scan is
 * first told apart by kind: a card's own code gives the id directly, while a barcode is looked up
 * for one. Both ids then go through `satilirStok`, so an inactive card is refused whichever way it
 * was scanned. Refusals come back as a `Basarisiz`, the same way as failed requests.
 */
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { sabitVeri } from '#common/core/veri/sunucu_verisi.ts'
import { family, type Ref } from '#common/platform/durum/provider.ts'
import {
  okutmaRepositoryProvider,
  okutulanDeger,
} from '#product/features/okutma/application/okutma_provider.ts'
import { stokRepositoryProvider } from '#product/features/stok/application/stok_provider.ts'
import type { StokKarti } from '#product/features/stok/model/stok_modelleri.ts'
import { barkodBulunamadiMetni } from '#product/shared/okutma/barkod_bulunamadi.ts'

/** The first active stock cards that match a text. */
export const stokAramaProvider = family((arama: string) =>
  sabitVeri((ref) => ref.watch(stokRepositoryProvider).liste({ arama, durum: 'aktif' })),
)

/** A stock card for a new line: one that is out of use is refused. */
export async function satilirStok(okuyan: Pick<Ref, 'read'>, id: string): Promise<Sonuc<StokKarti>> {
  const sonuc = await okuyan.read(stokRepositoryProvider).detay(id)
  // A failed request is passed on with its own error; the card is looked at only after a success.
  return sonuc instanceof Basarisiz || sonuc.deger.aktif
    ? sonuc
    : new Basarisiz(new TeknikHata('Stok kartı pasif; yeni satırda kullanılamaz.'))
}

export async function okutulanStok(okuyan: Pick<Ref, 'read'>, metin: string): Promise<Sonuc<StokKarti>> {
  const deger = okutulanDeger(okuyan, metin)
  if (deger.tur === 'stokKarti') return satilirStok(okuyan, deger.stokId)
  if (deger.tur !== 'barkod') return yok("Tanınmadı: stok barkodu ya da stok kartı QR'ı okutun.")
  const bulunan = await okuyan.read(okutmaRepositoryProvider).stokBarkodla(deger.deger)
  if (bulunan instanceof Basarisiz) return bulunan
  // A lookup can succeed without finding a card; that becomes a failure with a message naming the
  // barcode.
  return bulunan.deger ? satilirStok(okuyan, bulunan.deger) : yok(barkodBulunamadiMetni(deger.deger))
}

const yok = (mesaj: string) => new Basarisiz(new TeknikHata(mesaj))
