/*
 * Declares listing and creating customer reminders and switching their visibility in the portal.
 * All three are POSTs with a JSON body.
 */
import { istemci } from '../istemci.ts'
import {
  MusteriHatirlaticiCreateDTO,
  MusteriHatirlaticiFiltreDTO,
  MusteriHatirlaticiPortalGorunurlukDTO,
  MusteriHatirlaticiSatirDTOPageDTOCustomResponse,
} from '../model/musteri.ts'
import { GuidCustomResponse, NoContentCustomResponse } from '../model/ortak.ts'

/**
 * Creating replies with a Guid envelope, while the visibility switch has the no-content reply
 * type, so a caller gets no changed record back from it.
 */
export class MusteriHatirlaticiApi extends istemci('MusteriHatirlatici', {
  apiMusteriHatirlaticiGetAllByFilterPost: {
    govde: MusteriHatirlaticiFiltreDTO,
    yanit: MusteriHatirlaticiSatirDTOPageDTOCustomResponse,
  },
  apiMusteriHatirlaticiCreatePost: { govde: MusteriHatirlaticiCreateDTO, yanit: GuidCustomResponse },
  apiMusteriHatirlaticiPortalGorunurlukPost: {
    govde: MusteriHatirlaticiPortalGorunurlukDTO,
    yanit: NoContentCustomResponse,
  },
}) {}
