import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios'
import type { HttpKancasi } from './http_kancasi.ts'
import { IstekHatasi } from './istek_hatasi.ts'

/** Ends every request of a session that is over: nothing of one user or company may reach the screens of the next. */
export class OturumKapanisi implements HttpKancasi {
  readonly #iptal = new AbortController()

  istek(istek: InternalAxiosRequestConfig): InternalAxiosRequestConfig {
    this.#denetle()
    istek.signal ??= this.#iptal.signal
    return istek
  }

  yanit(yanit: AxiosResponse): AxiosResponse {
    this.#denetle()
    return yanit
  }

  async hata(hata: IstekHatasi): Promise<never> {
    this.#denetle()
    throw hata
  }

  kapat(): void {
    this.#iptal.abort()
  }

  #denetle(): void {
    if (this.#iptal.signal.aborted) throw new IstekHatasi('iptal', 'Oturum değişti.')
  }
}
