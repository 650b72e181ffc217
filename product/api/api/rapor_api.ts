/*
 * Defines one POST that sends the filter of the debtor list as JSON body and decodes the list.
 */
import { istemci } from '../istemci.ts'
import { BorcluListesiDTOCustomResponse, BorcluListesiFiltreDTO } from '../model/raporlar.ts'

export class RaporApi extends istemci('Rapor', {
  apiRaporGetBorcluListesiPost: { govde: BorcluListesiFiltreDTO, yanit: BorcluListesiDTOCustomResponse },
}) {}
