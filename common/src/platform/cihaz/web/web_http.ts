import type { AxiosAdapter, AxiosResponse, InternalAxiosRequestConfig } from 'axios'
import { baglantiSuresi } from '../cihaz.ts'

/**
 * The browser has one time-out for connection and reply together, and hides where a redirect leads. Its answer
 * without a status must not pass for a success.
 */
export const webHttp: AxiosAdapter = async (istek) => {
  const { default: axios, AxiosError } = await import('axios')
  const timeout = istek.timeout && istek.timeout + baglantiSuresi
  if (istek.data instanceof FormData) return yukle({ ...istek, timeout })
  const gonder = axios.getAdapter('fetch')
  const yanit = await gonder({ ...istek, maxRedirects: 0, timeout })
  if (yanit.status !== 0) return yanit
  const yonlendirme = { ...yanit, config: istek, status: 302 }
  throw new AxiosError('Redirected', AxiosError.ERR_BAD_RESPONSE, istek, yanit.request, yonlendirme)
}

/** A file may take as long as it likes, while its bytes move. Only this way of sending tells of them. */
async function yukle({ timeout, ...istek }: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  const { default: axios, AxiosError } = await import('axios')
  const durdu = new AbortController()
  let sayac: ReturnType<typeof setTimeout> | undefined
  const ilerledi = () => {
    clearTimeout(sayac)
    if (timeout) sayac = setTimeout(() => durdu.abort(), timeout)
  }
  const iptaller = [durdu.signal, istek.signal as AbortSignal | undefined].filter(
    (sinyal) => sinyal !== undefined,
  )
  ilerledi()
  try {
    const gonder = axios.getAdapter('xhr')
    return await gonder({ ...istek, signal: AbortSignal.any(iptaller), onUploadProgress: ilerledi })
  } catch (hata) {
    if (durdu.signal.aborted) throw new AxiosError('Timed out', AxiosError.ETIMEDOUT, istek)
    throw hata
  } finally {
    clearTimeout(sayac)
  }
}
