import { Basarili, Basarisiz } from '#common/core/errors/sonuc.ts'
import { type DegisiklikSonucu, degistir, okunanda, silinmisOlabilir } from '#common/core/kayit/degisiklik.ts'
import { GorulenDegisti } from '#common/core/kayit/gorulen.ts'
import { sabitVeri } from '#common/core/veri/sunucu_verisi.ts'
import { family, type Ref } from '#common/platform/durum/provider.ts'
import { stokRepositoryProvider } from './stok_provider.ts'

/** Too large to load again after every change elsewhere: only a new picture does that. */
export const stokResmiProvider = family((stokId: string) =>
  sabitVeri((ref) => ref.watch(stokRepositoryProvider).resim(stokId)),
)

const degisti = 'Resim bu arada değişti. Yenisini kontrol edip tekrar deneyin.'

interface YeniResim {
  ad: string
  icerik: Blob
}

/** Stores a picture in place of the one that is there, or deletes the one that the user has seen. */
export async function stokResminiDegistir(
  ref: Pick<Ref, 'read' | 'invalidate'>,
  stokId: string,
  yeni: YeniResim | undefined,
): Promise<DegisiklikSonucu> {
  const depo = ref.read(stokRepositoryProvider)
  const gorulen = ref.read(stokResmiProvider(stokId)).value
  const sil = async () => {
    const simdiki = await depo.resim(stokId)
    const baska = simdiki instanceof Basarili && simdiki.deger && simdiki.deger !== gorulen
    return baska ? new Basarisiz(new GorulenDegisti(degisti, 409)) : depo.resimSil(stokId)
  }
  const sonuc = await degistir(
    ref,
    yeni
      ? { gonder: () => depo.resimYukle(stokId, yeni.ad, yeni.icerik) }
      : {
          gonder: sil,
          olduMu: () => okunanda(depo.detay(stokId), ({ resimVar }) => !resimVar),
          belirsizMesaji: silinmisOlabilir,
        },
  )
  ref.invalidate(stokResmiProvider(stokId))
  return sonuc
}
