import type { AxiosAdapter } from 'axios'
import { baglantiSuresi } from '../cihaz.ts'

/**
 * The browser has one time-out for connection and reply together, and hides where a redirect leads. Its answer
 * without a status must not pass for a success.
 */
export const webHttp: AxiosAdapter = async (istek) => {
  const { default: axios, AxiosError } = await import('axios')
  const gonder = axios.getAdapter('fetch')
  const yanit = await gonder({
    ...istek,
    maxRedirects: 0,
    timeout: istek.timeout && istek.timeout + baglantiSuresi,
  })
  if (yanit.status !== 0) return yanit
  const yonlendirme = { ...yanit, config: istek, status: 302 }
  throw new AxiosError('Redirected', AxiosError.ERR_BAD_RESPONSE, istek, yanit.request, yonlendirme)
}
