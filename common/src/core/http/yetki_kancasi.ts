import type { AxiosResponse } from 'axios'
import { hataya } from '../errors/hataya.ts'
import { sayac } from '../veri/sayac.ts'
import type { HttpKancasi } from './http_kancasi.ts'
import type { IstekHatasi } from './istek_hatasi.ts'

/** Counts what the server has refused for want of a right: the app may go by rights that are no longer those. */
export const yetkiRetleriProvider = sayac()

export class YetkiKancasi implements HttpKancasi {
  constructor(private readonly reddedildi: () => void) {}

  async hata(hata: IstekHatasi): Promise<AxiosResponse> {
    if (hataya(hata, '').statusCode === 403) this.reddedildi()
    throw hata
  }
}
