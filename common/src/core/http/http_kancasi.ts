import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios'
import type { IstekHatasi } from './istek_hatasi.ts'

/**
 * Takes part in every request of a client. All request steps run in the order of the hooks, then all response
 * steps; a failure, wherever it arises, runs through all error steps in that same order.
 */
export interface HttpKancasi {
  istek?(istek: InternalAxiosRequestConfig): InternalAxiosRequestConfig
  yanit?(yanit: AxiosResponse): AxiosResponse
  /** Throws to pass the failure on, or gives the reply that the caller gets instead. */
  hata?(hata: IstekHatasi): Promise<AxiosResponse>
}
