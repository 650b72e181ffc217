import axios, {
  type AxiosAdapter,
  type AxiosError,
  type AxiosInstance,
  type AxiosResponseHeaders,
  isAxiosError,
} from 'axios'
import type { HttpKancasi } from './http_kancasi.ts'
import { IstekHatasi, type IstekHataTuru } from './istek_hatasi.ts'
import { ZarfInterceptor } from './zarf_interceptor.ts'

/** Makes an HTTP client for one of the two servers. Whatever fails in it arrives as an `IstekHatasi`. */
export function dioOlustur(
  taban: string,
  adaptor?: AxiosAdapter,
  { ekler = [] }: { ekler?: HttpKancasi[] } = {},
): AxiosInstance {
  const dio = axios.create({
    baseURL: taban,
    timeout: 30_000,
    maxRedirects: 0,
    headers: { Accept: 'application/json' },
    transformResponse: govdeyiCoz,
    // Without this the request steps would run in reverse.
    transitional: { legacyInterceptorReqResOrdering: false },
    ...(adaptor && { adapter: adaptor }),
  })
  const kancalar: HttpKancasi[] = [...ekler, new ZarfInterceptor()]
  for (const kanca of kancalar) {
    if (kanca.istek) dio.interceptors.request.use((istek) => kanca.istek!(istek))
    if (kanca.yanit) dio.interceptors.response.use((yanit) => kanca.yanit!(yanit))
  }
  dio.interceptors.response.use(undefined, (hata) => {
    throw hata instanceof IstekHatasi ? hata : istekHatasina(hata)
  })
  for (const kanca of kancalar) {
    if (!kanca.hata) continue
    dio.interceptors.response.use(undefined, (hata) => {
      if (hata instanceof IstekHatasi) return kanca.hata!(hata)
      throw hata
    })
  }
  return dio
}

/** Text that claims to be JSON and is not stays text: whoever expects a record then reports it as unreadable. */
function govdeyiCoz(govde: unknown, basliklar: AxiosResponseHeaders): unknown {
  if (govde === '') return null
  if (typeof govde !== 'string' || !/\bjson\b/i.test(String(basliklar.getContentType()))) return govde
  try {
    return JSON.parse(govde)
  } catch {
    return govde
  }
}

/** An `AxiosError` is left behind on purpose: it carries the request with its headers and body. */
function istekHatasina(hata: unknown): IstekHatasi {
  if (!isAxiosError(hata)) return new IstekHatasi('bilinmeyen', 'The request failed.', { cause: hata })
  return new IstekHatasi(hataTuru(hata), hata.message, { yanit: hata.response, istek: hata.config })
}

function hataTuru({ code = '', response }: AxiosError): IstekHataTuru {
  if (code === 'ERR_CANCELED') return 'iptal'
  if (response) return 'kotuYanit'
  if (code === 'ETIMEDOUT' || code === 'ECONNABORTED') return 'zamanAsimi'
  // With every other error of the operating system: ECONNREFUSED, ENOTFOUND …
  return code === 'ERR_NETWORK' || /^E(?!RR_)/.test(code) ? 'baglanti' : 'bilinmeyen'
}
