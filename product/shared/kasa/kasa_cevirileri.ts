/*
 * Translates between the API's codes and the app's own words for channels, receipts and money
 * accounts. The two tables lead from word to code, and odemeKanali reads the first one backwards.
 */
import { kodunAnlami } from '#product/api/kit/kodlar.ts'
import type { MakbuzFormSecenekleriDTO, ParaHesabiSecenekDTO } from '#product/api/model/cari_belge.ts'
import { CariBelgeTip, CariHesapKartTip, CariIslemTip } from '#product/api/model/ortak.ts'
import { idliler } from '#product/api/veri.ts'
import type { MakbuzTuru } from './makbuz_turu.ts'
import type { OdemeKanali } from './odeme_kanali.ts'
import type { ParaHesabi, ParaHesaplari } from './para_hesabi.ts'

/**
 * A channel added to OdemeKanali without a code here fails to compile.
 */
export const kanalKodlari = {
  nakit: CariIslemTip.Nakit,
  krediKarti: CariIslemTip.KrediKarti,
  havaleEft: CariIslemTip.HavaleEft,
} as const satisfies Record<OdemeKanali, CariIslemTip>

export const makbuzKodlari = {
  tahsilat: CariBelgeTip.TahsilatMakbuzu,
  tediye: CariBelgeTip.TediyeMakbuzu,
} as const satisfies Record<MakbuzTuru, CariBelgeTip>

/** The channel of a movement; many kinds of movement have none. */
export function odemeKanali(islemTip: CariIslemTip | undefined): OdemeKanali | undefined {
  // CariIslemTip.Nakit, for example, gives 'nakit'.
  return kodunAnlami<OdemeKanali, CariIslemTip>(kanalKodlari, islemTip)
}

function paraHesabi(id: string, dto: ParaHesabiSecenekDTO): ParaHesabi {
  // An account without a kartTuru counts as no bank, and one without a name shows a dash.
  return {
    id,
    ad: dto.ad ?? '—',
    hesapKodu: dto.hesapKodu,
    banka: dto.kartTuru === CariHesapKartTip.Banka,
  }
}

/**
 * The dto may be undefined, in which case neither default account is set.
 */
export function paraHesaplari(dto: MakbuzFormSecenekleriDTO | undefined): ParaHesaplari {
  return {
    hesaplar: idliler(dto?.paraHesaplari, 'id', paraHesabi),
    varsayilanKasaId: dto?.varsayilanKasaHesabiId,
    varsayilanBankaId: dto?.varsayilanBankaHesabiId,
  }
}
