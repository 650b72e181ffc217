import type { AxiosResponse } from 'axios'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'
import { hataya } from '../errors/hataya.ts'
import type { HttpKancasi } from './http_kancasi.ts'
import type { IstekHatasi } from './istek_hatasi.ts'

class YetkiRetleri extends Notifier<number> {
  override build(): number {
    return 0
  }

  say(): void {
    this.state += 1
  }
}

/** Counts what the server has refused for want of a right: the app may go by rights that are no longer those. */
export const yetkiRetleriProvider = notifierProvider(() => new YetkiRetleri())

export class YetkiKancasi implements HttpKancasi {
  constructor(private readonly reddedildi: () => void) {}

  async hata(hata: IstekHatasi): Promise<AxiosResponse> {
    if (hataya(hata, '').statusCode === 403) this.reddedildi()
    throw hata
  }
}
