/*
 * Reads and saves one record of notification preferences. No user id is sent, and saving replies
 * with the same type as reading, so a caller can take over the saved state without a second
 * request.
 */
import { istemci } from '../istemci.ts'
import {
  KullaniciBildirimTercihiDTO,
  KullaniciBildirimTercihiDTOCustomResponse,
} from '../model/bildirimler.ts'

export class KullaniciBildirimTercihiApi extends istemci('KullaniciBildirimTercihi', {
  apiKullaniciBildirimTercihiGetGet: { yanit: KullaniciBildirimTercihiDTOCustomResponse },
  apiKullaniciBildirimTercihiKaydetPut: {
    govde: KullaniciBildirimTercihiDTO,
    yanit: KullaniciBildirimTercihiDTOCustomResponse,
  },
}) {}
