import { deger, type Sonuc } from '#common/core/errors/sonuc.ts'
import { type YaziciKipi, yaziciTercihleriProvider } from '#common/ekranlar/profil/yazici_tercihleri.ts'
import { type AsyncProvider, asyncProvider, type Ref } from '#common/platform/durum/provider.ts'
import type { YaziciSecenegi } from './yazdirma_isleri.ts'

export interface YaziciSecenekleri {
  /** The remembered one first. */
  readonly yazicilar: readonly YaziciSecenegi[]
  /** The printer that printed last, as long as it is offered. */
  readonly hatirlanan: YaziciSecenegi | undefined
}

/** The printers of one kind, asked for whenever somebody is about to choose. */
export function yaziciSecenekleri(
  kip: YaziciKipi,
  yukle: (ref: Ref) => Promise<Sonuc<YaziciSecenegi[]>>,
): AsyncProvider<YaziciSecenekleri> {
  return asyncProvider(
    async (ref) => {
      const tercihler = ref.watch(yaziciTercihleriProvider)
      const yazicilar = deger(await yukle(ref))
      const id = await tercihler?.oku(kip)
      const hatirlanan = yazicilar.find((yazici) => yazici.id === id)
      const digerleri = yazicilar.filter((yazici) => yazici !== hatirlanan)
      return { yazicilar: hatirlanan ? [hatirlanan, ...digerleri] : yazicilar, hatirlanan }
    },
    { autoDispose: true },
  )
}

/** The printer to go by without asking: the one that printed last, or the only one. */
export function varsayilanYazici({ yazicilar, hatirlanan }: YaziciSecenekleri): YaziciSecenegi | undefined {
  return hatirlanan ?? (yazicilar.length === 1 ? yazicilar[0] : undefined)
}
