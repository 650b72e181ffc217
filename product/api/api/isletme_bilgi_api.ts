/*
 * Defines the single request GET /api/IsletmeBilgi/SistemAyar, which takes no argument.
 */
import { istemci } from '../istemci.ts'
import { SistemAyarDTOCustomResponse } from '../model/isletme.ts'

export class IsletmeBilgiApi extends istemci('IsletmeBilgi', {
  apiIsletmeBilgiSistemAyarGet: { yanit: SistemAyarDTOCustomResponse },
}) {}
