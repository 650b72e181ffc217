/*
 * Defines GET /api/PrintAgent/Yazicilar, which takes no argument and replies with a list of
 * printer choices.
 */
import { istemci } from '../istemci.ts'
import { YaziciSecenekDTOListCustomResponse } from '../model/yazdirma.ts'

export class PrintAgentApi extends istemci('PrintAgent', {
  apiPrintAgentYazicilarGet: { yanit: YaziciSecenekDTOListCustomResponse },
}) {}
