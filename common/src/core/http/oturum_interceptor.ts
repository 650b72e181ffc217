import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios'
import type { HttpKancasi } from './http_kancasi.ts'
import type { IstekHatasi } from './istek_hatasi.ts'

declare module 'axios' {
  interface AxiosRequestConfig {
    /** This request was already sent again once after a 401. */
    norvaOturumTekrari?: boolean
  }
}

interface Baglar {
  tokenAl: () => string | undefined
  /** Ends the session of a token that the server no longer accepts. */
  oturumDustu: (token: string) => Promise<void>
  /** The token with which a refused request may be sent again. */
  tekrarTokeni: (token: string) => Promise<string | undefined>
  tekrarGonder: (istek: InternalAxiosRequestConfig) => Promise<AxiosResponse>
}

/** Signs every request with the session's token. One that is refused for it is sent once more with a fresh token. */
export class OturumInterceptor implements HttpKancasi {
  constructor(private readonly baglar: Baglar) {}

  istek(istek: InternalAxiosRequestConfig): InternalAxiosRequestConfig {
    const token = this.baglar.tokenAl()
    if (token) istek.headers.set('Authorization', `Bearer ${token}`)
    return istek
  }

  async hata(hata: IstekHatasi): Promise<AxiosResponse> {
    const { istek, yanit } = hata
    const yetki = istek?.headers.get('Authorization')
    if (yanit?.status !== 401 || typeof yetki !== 'string' || !yetki.startsWith('Bearer ')) throw hata
    const gonderilen = yetki.slice('Bearer '.length)
    if (istek?.norvaOturumTekrari) {
      await this.baglar.oturumDustu(gonderilen)
      throw hata
    }
    const yeni = await this.baglar.tekrarTokeni(gonderilen)
    if (!istek || !yeni) throw hata
    return this.baglar.tekrarGonder({ ...istek, norvaOturumTekrari: true })
  }
}
