/** What a server answers; the frame puts it on the wire. */
export interface Yanit {
  durum: number
  govde: string | Buffer
  tur: string
}

/** Thrown by an operation to refuse a request. Without details the client shows its own text for the status. */
export class Ret extends Error {
  readonly durum: number
  readonly detaylar: string[]
  readonly kod: number
  readonly veri: unknown

  constructor(durum: number, detay?: string | string[], { kod = durum, veri = null as unknown } = {}) {
    super([detay ?? `HTTP ${durum}`].flat().join(' '))
    this.durum = durum
    this.detaylar = [detay ?? []].flat()
    this.kod = kod
    this.veri = veri
  }
}

export function json(durum: number, deger: unknown): Yanit {
  return { durum, govde: JSON.stringify(deger), tur: 'application/json; charset=utf-8' }
}

export function basari(data: unknown): Yanit {
  return json(200, { data: data ?? null, statusCode: 200, succeeded: true, error: null })
}

export function hata({ durum, detaylar, kod, veri }: Ret, httpDurumu = durum): Yanit {
  const error = { errorcode: kod, details: detaylar, stacktrace: null }
  return json(httpDurumu, { data: veri, statusCode: durum, succeeded: false, error })
}
