/*
 * Declares the reads behind the occupancy boards; the floor board is a POST because its filter
 * travels as a JSON body.
 */
import { istege, istemci } from '../istemci.ts'
import { metin } from '../kit/tur.ts'
import {
  KatlarPanoDTOCustomResponse,
  KatPanoDTOCustomResponse,
  KatPanoFiltreDTO,
  OdaPanoDTOCustomResponse,
} from '../model/doluluk.ts'

/**
 * arama may be left out, and then the query does not mention it.
 */
export class DolulukApi extends istemci('Doluluk', {
  apiDolulukGetKatlarPanoGet: { sorgu: { arama: istege(metin) }, yanit: KatlarPanoDTOCustomResponse },
  apiDolulukGetKatPanoPost: { govde: KatPanoFiltreDTO, yanit: KatPanoDTOCustomResponse },
  apiDolulukGetOdaPanoGet: { sorgu: { id: metin }, yanit: OdaPanoDTOCustomResponse },
}) {}
