import { type AxiosAdapter, AxiosError, AxiosHeaders } from 'axios'
import type { StandinSunucu } from '../sunucu.ts'

/** Asks the stand-in within the same program, without a network. */
export function surecIciAdaptor(sunucu: StandinSunucu): AxiosAdapter {
  return async (config) => {
    const govde = new Response(config.data)
    const basliklar = Object.fromEntries(
      Object.entries(config.headers.toJSON(true)).map(([ad, deger]) => [ad.toLowerCase(), String(deger)]),
    )
    // `Response` makes up the multipart boundary while encoding the form, so the header must come
    // from the same object as the bytes.
    if (config.data instanceof FormData) basliklar['content-type'] = govde.headers.get('content-type') ?? ''
    const url = new URL(config.url ?? '', 'http://localhost')
    const istek = {
      yontem: config.method?.toUpperCase() ?? 'GET',
      yol: url.pathname,
      sorgu: new URLSearchParams(config.params),
      basliklar,
      govde: Buffer.from(await govde.arrayBuffer()),
    }
    const yanit = await sunucu.yanitla(url.pathname.startsWith('/api/master/') ? 'merkez' : 'urun', istek)
    if (!yanit) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config)
    const sonuc = {
      data: yanit.govde.toString(),
      status: yanit.durum,
      statusText: '',
      headers: new AxiosHeaders({ 'Content-Type': yanit.tur }),
      config,
    }
    // An adapter settles the status itself; without `validateStatus` every status counts as
    // success.
    if (config.validateStatus?.(yanit.durum) !== false) return sonuc
    throw new AxiosError(`Status ${yanit.durum}`, AxiosError.ERR_BAD_RESPONSE, config, undefined, sonuc)
  }
}
