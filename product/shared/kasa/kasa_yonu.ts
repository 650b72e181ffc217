import { type KodTablosu, kodTablosu } from '#product/api/kit/kodlar.ts'
import { CariBelgeTip } from '#product/api/model/ortak.ts'

/** Whether money came in or went out. */
export type KasaYonu = 'giris' | 'cikis'

const yonler: KodTablosu<CariBelgeTip, KasaYonu | undefined> = kodTablosu(CariBelgeTip, {
  TahsilatMakbuzu: 'giris',
  TediyeMakbuzu: 'cikis',
  GiderOdemeFisi: 'cikis',
  Virman: undefined,
  CariDevirFisi: undefined,
  PersonelHakedisFisi: undefined,
})

/** Which way a kind of document moves the cash; some move none. */
export function kasaYonu(tur: CariBelgeTip | undefined): KasaYonu | undefined {
  return yonler.oku(tur)
}
