import { type DegisiklikSonucu, degistir, okunanda } from '#common/core/kayit/degisiklik.ts'
import { sabitVeri } from '#common/core/veri/sunucu_verisi.ts'
import { family, type Ref } from '#common/platform/durum/provider.ts'
import { stokRepositoryProvider } from './stok_provider.ts'

/** Too large to load again after every change elsewhere: only a new picture does that. */
export const stokResmiProvider = family((stokId: string) =>
  sabitVeri((ref) => ref.watch(stokRepositoryProvider).resim(stokId)),
)

interface YeniResim {
  ad: string
  icerik: Blob
}

/** Stores a picture in place of the one that is there, or deletes that. */
export async function stokResminiDegistir(
  ref: Pick<Ref, 'read' | 'invalidate'>,
  stokId: string,
  yeni: YeniResim | undefined,
): Promise<DegisiklikSonucu> {
  const depo = ref.read(stokRepositoryProvider)
  const sonuc = await degistir(
    ref,
    yeni
      ? { gonder: () => depo.resimYukle(stokId, yeni.ad, yeni.icerik) }
      : {
          gonder: () => depo.resimSil(stokId),
          olduMu: () => okunanda(depo.detay(stokId), ({ resimVar }) => !resimVar),
        },
  )
  ref.invalidate(stokResmiProvider(stokId))
  return sonuc
}
