import axios, { type AxiosAdapter } from 'axios'

const gonder = axios.getAdapter(['xhr'])

/** Sends what is meant for the two https servers to the stand-in that served this page. */
export const standinAdapter: AxiosAdapter = (config) => {
  const sunucu = config.url?.startsWith('/api/master/') ? 'merkez' : 'urun'
  return gonder({ ...config, baseURL: `${location.origin}/_standin/${sunucu}` })
}
