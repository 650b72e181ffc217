import { deger, type Sonuc } from '#common/core/errors/sonuc.ts'
import { type AsyncProvider, asyncProvider, type Ref } from '#common/platform/durum/provider.ts'
import { veriSurumuProvider } from './veri_surumu.ts'

/** Server data for as long as somebody watches it, loaded again after every change. */
export function sunucuVerisi<T>(oku: (ref: Ref) => Promise<Sonuc<T>>): AsyncProvider<T> {
  return asyncProvider(
    async (ref) => {
      ref.watch(veriSurumuProvider)
      return deger(await oku(ref))
    },
    { autoDispose: true },
  )
}
