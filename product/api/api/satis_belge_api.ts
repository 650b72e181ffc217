/*
 * Declares the requests on sales documents: list, summary, detail, preview of the next number,
 * calculation, create, update and cancel. Creating exists with and without a payment, and so does
 * cancelling; each variant has a body record of its own, so the two are not interchangeable.
 */
import { istemci } from '../istemci.ts'
import { metin } from '../kit/tur.ts'
import { GuidCustomResponse, NoContentCustomResponse } from '../model/ortak.ts'
import {
  SatisBelgeCreateDTO,
  SatisBelgeDTOCustomResponse,
  SatisBelgeGetAllByFilterDTO,
  SatisBelgeIptalDTO,
  SatisBelgeKaydetVeOdemeAlDTO,
  SatisBelgeListeDTOPageDTOCustomResponse,
  SatisBelgeOzetDTOCustomResponse,
  SatisBelgeOzetFiltreDTO,
  SatisBelgeTahsilatlariylaIptalDTO,
  SatisBelgeUpdateDTO,
  SatisHesaplaDTO,
  SatisHesapSonucDTOCustomResponse,
  SatisNoOnizlemeDTOCustomResponse,
} from '../model/ticari_belge.ts'

/**
 * Both ways of creating reply with a Guid envelope, not with the document. Update and the
 * cancellations have the no-content reply type. A caller that needs the stored document afterwards
 * has to ask for it with GetById.
 */
export class SatisBelgeApi extends istemci('SatisBelge', {
  apiSatisBelgeGetAllPost: {
    govde: SatisBelgeGetAllByFilterDTO,
    yanit: SatisBelgeListeDTOPageDTOCustomResponse,
  },
  apiSatisBelgeGetOzetPost: { govde: SatisBelgeOzetFiltreDTO, yanit: SatisBelgeOzetDTOCustomResponse },
  apiSatisBelgeGetByIdGet: { sorgu: { id: metin }, yanit: SatisBelgeDTOCustomResponse },
  apiSatisBelgeSonrakiSatisNoGet: { yanit: SatisNoOnizlemeDTOCustomResponse },
  apiSatisBelgeHesaplaPost: { govde: SatisHesaplaDTO, yanit: SatisHesapSonucDTOCustomResponse },
  apiSatisBelgeCreatePost: { govde: SatisBelgeCreateDTO, yanit: GuidCustomResponse },
  apiSatisBelgeCreateWithPaymentPost: { govde: SatisBelgeKaydetVeOdemeAlDTO, yanit: GuidCustomResponse },
  apiSatisBelgeUpdatePut: { govde: SatisBelgeUpdateDTO, yanit: NoContentCustomResponse },
  apiSatisBelgeCancelPost: { govde: SatisBelgeIptalDTO, yanit: NoContentCustomResponse },
  apiSatisBelgeCancelWithPaymentsPost: {
    govde: SatisBelgeTahsilatlariylaIptalDTO,
    yanit: NoContentCustomResponse,
  },
}) {}
