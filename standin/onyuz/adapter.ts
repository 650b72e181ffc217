import type { AxiosAdapter } from 'axios'
import { webHttp } from '#common/platform/cihaz/web/web_http.ts'

/** Sends what is meant for the two https servers to the stand-in that served this page. */
export const standinAdapter: AxiosAdapter = (istek) => {
  const sunucu = istek.url?.startsWith('/api/master/') ? 'merkez' : 'urun'
  return webHttp({ ...istek, baseURL: `${location.origin}/_standin/${sunucu}` })
}
