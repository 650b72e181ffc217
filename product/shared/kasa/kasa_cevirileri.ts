import { kodunAnlami } from '#product/api/kit/kodlar.ts'
import { CariBelgeTip, CariIslemTip } from '#product/api/model/ortak.ts'
import type { MakbuzTuru } from './makbuz_turu.ts'
import type { OdemeKanali } from './odeme_kanali.ts'

/** The wire code of each payment channel. */
export const kanalKodlari = {
  nakit: CariIslemTip.Nakit,
  krediKarti: CariIslemTip.KrediKarti,
  havaleEft: CariIslemTip.HavaleEft,
} as const satisfies Record<OdemeKanali, CariIslemTip>

/** The wire code of each kind of receipt. */
export const makbuzKodlari = {
  tahsilat: CariBelgeTip.TahsilatMakbuzu,
  tediye: CariBelgeTip.TediyeMakbuzu,
} as const satisfies Record<MakbuzTuru, CariBelgeTip>

/** The channel of a movement; many kinds of movement have none. */
export function odemeKanali(islemTip: CariIslemTip | undefined): OdemeKanali | undefined {
  return kodunAnlami<OdemeKanali, CariIslemTip>(kanalKodlari, islemTip)
}
