/*
 * Declares the two POSTs of a scanning session, joining it with a code and handing in a scanned
 * value, each with its own body and reply record.
 */
import { istemci } from '../istemci.ts'
import {
  OkutmaOkutDTO,
  OkutmaOkutSonucDTOCustomResponse,
  OkutmaOturumuKatilDTO,
  OkutmaOturumuKatilSonucDTOCustomResponse,
} from '../model/okutma.ts'

export class OkutmaOturumuApi extends istemci('OkutmaOturumu', {
  apiOkutmaOturumuKatilPost: {
    govde: OkutmaOturumuKatilDTO,
    yanit: OkutmaOturumuKatilSonucDTOCustomResponse,
  },
  apiOkutmaOturumuOkutPost: { govde: OkutmaOkutDTO, yanit: OkutmaOkutSonucDTOCustomResponse },
}) {}
