/*
 * Defines one POST that sends a label job as JSON; iptal obliges the caller to pass an
 * AbortSignal, with which the call can be given up.
 */
import { istemci } from '../istemci.ts'
import { UzaktanEtiketGonderDTO, UzaktanEtiketGonderSonucDTOCustomResponse } from '../model/yazdirma.ts'

export class UzaktanEtiketApi extends istemci('UzaktanEtiket', {
  apiUzaktanEtiketGonderPost: {
    govde: UzaktanEtiketGonderDTO,
    yanit: UzaktanEtiketGonderSonucDTOCustomResponse,
    iptal: true,
  },
}) {}
