import type { AxiosAdapter, AxiosResponse } from 'axios'
import { baglantiSuresi } from '../cihaz.ts'

/** Axios makes each answer anew to count its bytes. That fails for a 204, to which the browser adds an empty body. */
const getir = async (...istek: Parameters<typeof fetch>) => {
  const yanit = await fetch(...istek)
  return yanit.status === 204 ? new Response(null, yanit) : yanit
}

/**
 * Bytes may take as long as they like, while they move. What the servers say of guests is never kept by the browser,
 * and where a redirect leads must not pass for an answer.
 */
export const webHttp: AxiosAdapter = async (istek) => {
  const { default: axios, AxiosError } = await import('axios')
  const durdu = new AbortController()
  let sayac: ReturnType<typeof setTimeout> | undefined
  const sureDoldu = () => {
    // In a page that was asleep, this runs before the answer that has come meanwhile is read.
    sayac = setTimeout(() => durdu.abort(), 1000)
  }
  const ilerledi = () => {
    clearTimeout(sayac)
    // The browser has one time-out for connection and reply together.
    if (istek.timeout) sayac = setTimeout(sureDoldu, istek.timeout + baglantiSuresi)
  }
  const sinyaller = [durdu.signal, istek.signal as AbortSignal | undefined].filter((s) => s !== undefined)
  // Only one of the two ways of sending tells of the bytes that have left, and only the other one stops at a redirect.
  const yukleme = istek.data instanceof FormData && { onUploadProgress: ilerledi }
  const gonder = axios.getAdapter(yukleme ? 'xhr' : 'fetch', { env: { fetch: getir } })
  const yonlendi = ({ status, request }: Partial<AxiosResponse>) =>
    status === 0 || (request?.responseURL && request.responseURL !== new URL(axios.getUri(istek)).href)

  if (istek.data === undefined) istek.headers.delete('Content-Type')
  ilerledi()
  try {
    const yanit = await gonder({
      ...istek,
      ...yukleme,
      timeout: 0,
      maxRedirects: 0,
      // Only answers to these are kept at all, and `no-store` has a preflight sent each time.
      fetchOptions: { cache: istek.method === 'get' ? 'no-store' : 'default' },
      signal: AbortSignal.any(sinyaller),
      onDownloadProgress: ilerledi,
    })
    if (!yonlendi(yanit)) return yanit
  } catch (hata) {
    if (durdu.signal.aborted) throw new AxiosError('Timed out', AxiosError.ETIMEDOUT, istek)
    if (!yonlendi(hata as AxiosResponse)) throw hata
  } finally {
    clearTimeout(sayac)
  }
  const yanit = { data: null, status: 302, statusText: '', headers: {}, config: istek }
  throw new AxiosError('Redirected', AxiosError.ERR_BAD_RESPONSE, istek, undefined, yanit)
}
