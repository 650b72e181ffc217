import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios'

/** Why a request failed. `gonderilmedi`: nothing was sent, for example because the request could not be encoded. */
export type IstekHataTuru = 'baglanti' | 'zamanAsimi' | 'kotuYanit' | 'iptal' | 'gonderilmedi' | 'bilinmeyen'

interface Ayrinti {
  /** What was received, if anything was. */
  yanit?: AxiosResponse
  istek?: InternalAxiosRequestConfig
  cause?: unknown
}

/**
 * The one failure of our HTTP clients. Request and reply may hold tokens and passwords, so they are out of
 * reach of every text form, of `JSON.stringify` and of the console.
 */
export class IstekHatasi extends Error {
  override readonly name = 'IstekHatasi'
  readonly tur: IstekHataTuru
  readonly #yanit: AxiosResponse | undefined
  readonly #istek: InternalAxiosRequestConfig | undefined

  constructor(tur: IstekHataTuru, mesaj: string, { yanit, istek, cause }: Ayrinti = {}) {
    super(mesaj, cause === undefined ? undefined : { cause })
    this.tur = tur
    this.#yanit = yanit
    this.#istek = istek ?? yanit?.config
  }

  get yanit(): AxiosResponse | undefined {
    return this.#yanit
  }

  get istek(): InternalAxiosRequestConfig | undefined {
    return this.#istek
  }
}
