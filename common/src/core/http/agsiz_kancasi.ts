import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios'
import { ulasmadi } from '../errors/hata.ts'
import type { HttpKancasi } from './http_kancasi.ts'
import { IstekHatasi } from './istek_hatasi.ts'

declare module 'axios' {
  interface AxiosRequestConfig {
    /** The device had no network when the request was made. */
    norvaAgsiz?: boolean
  }
}

const agYok = () => navigator.onLine === false

/**
 * Tells a request that cannot have left the device from one that may have arrived: there was no network before and
 * after, and it failed at once instead of running out of time.
 */
export class AgsizKancasi implements HttpKancasi {
  istek(istek: InternalAxiosRequestConfig): InternalAxiosRequestConfig {
    istek.norvaAgsiz = agYok()
    return istek
  }

  async hata(hata: IstekHatasi): Promise<AxiosResponse> {
    const { tur, message, istek } = hata
    if (tur === 'baglanti' && istek?.norvaAgsiz && agYok())
      throw new IstekHatasi(tur, message, { istek, cause: ulasmadi })
    throw hata
  }
}
