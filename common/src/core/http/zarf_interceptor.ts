/*
 * Judges decoded bodies with the helpers of `zarf.ts`; what it throws in the response step still
 * passes through the error steps of all hooks.
 */
import type { AxiosResponse } from 'axios'
import { IsHatasi } from '../errors/hata.ts'
import type { HttpKancasi } from './http_kancasi.ts'
import { IstekHatasi } from './istek_hatasi.ts'
import { aciklamasizRet, zarfBasariliMi, zarfDetaylari, zarfHataKodu, zarfMi } from './zarf.ts'

/** Turns a reply whose envelope reports a failure into a failed request. */
export class ZarfInterceptor implements HttpKancasi {
  yanit(yanit: AxiosResponse): AxiosResponse {
    const govde = yanit.data
    if (!zarfMi(govde) || zarfBasariliMi(govde)) return yanit
    // A status of 0 or `'200'` becomes 400, while 200 beside an `error` stays 200.
    const durum = Number.isInteger(govde.statusCode) && govde.statusCode !== 0 ? govde.statusCode : 400
    const hata = new IsHatasi(zarfDetaylari(govde) ?? aciklamasizRet, durum, zarfHataKodu(govde))
    throw new IstekHatasi('kotuYanit', 'The envelope reports a failure.', { yanit, cause: hata })
  }
}
