import type { AxiosAdapter } from 'axios'

/** Sends what is meant for the two https servers to the stand-in that served this page. */
export const standinAdapter: AxiosAdapter = async (config) => {
  const { default: axios } = await import('axios')
  const sunucu = config.url?.startsWith('/api/master/') ? 'merkez' : 'urun'
  return axios.getAdapter(['xhr'])({ ...config, baseURL: `${location.origin}/_standin/${sunucu}` })
}
