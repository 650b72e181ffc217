import { CapacitorHttp, type HttpResponse } from '@capacitor/core'
import axios, {
  type AxiosAdapter,
  AxiosError,
  AxiosHeaders,
  type AxiosResponse,
  CanceledError,
  type InternalAxiosRequestConfig,
} from 'axios'
import { taban64e, taban64ten } from '../../taban64.ts'
import { baglantiSuresi } from '../cihaz.ts'

/**
 * Sends requests outside the WebView: with time-outs of its own for connection and reply, without redirects and
 * without the rules for foreign origins. The native side cannot give up a request; after a cancellation its
 * answer is dropped.
 */
export const androidHttp: AxiosAdapter = (istek) =>
  new Promise((tamam, olmadi) => {
    const sinyal = istek.signal as AbortSignal | undefined
    const iptal = () => olmadi(new CanceledError(undefined, istek))
    if (sinyal?.aborted) return iptal()
    sinyal?.addEventListener('abort', iptal, { once: true })
    gonder(istek)
      .then(tamam, olmadi)
      .finally(() => sinyal?.removeEventListener('abort', iptal))
  })

async function gonder(istek: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  const govde = await govdeyiHazirla(istek)
  let yanit: HttpResponse
  try {
    yanit = await CapacitorHttp.request({
      url: axios.getUri(istek),
      method: istek.method?.toUpperCase(),
      headers: istek.headers.toJSON(true) as Record<string, string>,
      ...govde,
      connectTimeout: baglantiSuresi,
      readTimeout: istek.timeout,
      disableRedirects: true,
      responseType: ikiliMi(istek) ? 'arraybuffer' : 'text',
    })
  } catch (hata) {
    throw gonderimHatasi(hata as { code?: string }, istek)
  }
  const sonuc: AxiosResponse = {
    data: ikiliMi(istek) ? ikiliGovde(yanit) : yanit.data,
    status: yanit.status,
    statusText: '',
    headers: AxiosHeaders.from(yanit.headers),
    config: istek,
  }
  if (!istek.validateStatus || istek.validateStatus(yanit.status)) return sonuc
  const kod = yanit.status >= 400 && yanit.status < 500 ? 'ERR_BAD_REQUEST' : 'ERR_BAD_RESPONSE'
  throw new AxiosError(`Request failed with status code ${yanit.status}`, kod, istek, undefined, sonuc)
}

const ikiliMi = (istek: InternalAxiosRequestConfig) => istek.responseType === 'arraybuffer'

/**
 * Text goes as it is. Everything else, forms included, is encoded by the browser: the native encoder spoils
 * file names with Turkish letters.
 */
async function govdeyiHazirla(
  istek: InternalAxiosRequestConfig,
): Promise<{ data?: string; dataType?: 'file' }> {
  const { data, method } = istek
  if (data === undefined || data === null) {
    // Android would call a body that is not there a form, which a server that takes JSON may refuse.
    if (method !== 'get') istek.headers.setContentType('application/json')
    return {}
  }
  if (typeof data === 'string') return { data }
  const kodlanan = new Response(data)
  const tur = kodlanan.headers.get('Content-Type')
  istek.headers.setContentType(tur ?? 'application/octet-stream', data instanceof FormData)
  return { data: taban64e(new Uint8Array(await kodlanan.arrayBuffer())), dataType: 'file' }
}

/** The native side sends bytes as base64, but JSON as its value and the text of a failure as it is. */
function ikiliGovde({ data, status, headers }: HttpResponse): ArrayBuffer {
  if (typeof data !== 'string') return new TextEncoder().encode(JSON.stringify(data)).buffer
  const json = /\bjson\b/i.test(String(AxiosHeaders.from(headers).getContentType()))
  return (json || status >= 400 ? new TextEncoder().encode(data) : taban64ten(data)).buffer
}

/** The code is the name of the native exception. */
function gonderimHatasi({ code = '' }: { code?: string }, istek: InternalAxiosRequestConfig): AxiosError {
  if (code === 'SocketTimeoutException') return new AxiosError('Timed out', AxiosError.ETIMEDOUT, istek)
  if (/^SSL(Handshake|PeerUnverified)/.test(code)) {
    return new AxiosError('Bad certificate', 'ERR_BAD_CERTIFICATE', istek)
  }
  return new AxiosError(`Network error: ${code}`, AxiosError.ERR_NETWORK, istek)
}
