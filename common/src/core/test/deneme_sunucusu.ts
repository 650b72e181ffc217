import { type AxiosAdapter, AxiosError, AxiosHeaders, CanceledError } from 'axios'

export interface DenemeIstegi {
  readonly yol: string
  /** The decoded JSON body. */
  readonly govde: unknown
  /** The token it was sent with. */
  readonly token: string | undefined
}

interface Yanit {
  status: number
  /** Sent as JSON, text as it is. */
  govde: unknown
  tur?: string
}

type Cevap = Yanit | 'yok' | ((istek: DenemeIstegi) => Cevap | Promise<Cevap>)

/** A successful reply. */
export function zarf(data?: unknown): Yanit {
  return { status: 200, govde: { data, statusCode: 200, succeeded: true, error: null } }
}

/** A refusal, with the server's code and explanation. */
export function ret(status: number, errorcode?: number, details?: string[], data?: unknown): Yanit {
  return { status, govde: { data, statusCode: status, succeeded: false, error: { errorcode, details } } }
}

/** A reply that waits until the test lets it go. */
export function bekleyen<T>(cevap: T) {
  const { promise, resolve } = Promise.withResolvers<T>()
  return { cevap: () => promise, birak: () => resolve(cevap) }
}

/** Plays both servers. Each path answers what the test has laid down for it, one after the other; the last one stays. */
export class DenemeSunucusu {
  readonly istekler: DenemeIstegi[] = []
  readonly #cevaplar = new Map<string, Cevap[]>()

  /** `'yok'` is a connection that fails; a function may wait as long as it likes. */
  cevapla(yol: string, ...cevaplar: Cevap[]): void {
    this.#cevaplar.set(yol, cevaplar)
  }

  /** What was sent to a path. */
  gelenler(yol: string): DenemeIstegi[] {
    return this.istekler.filter((istek) => istek.yol === yol)
  }

  readonly adapter: AxiosAdapter = async (config) => {
    const { data, headers } = config
    const yol = config.url ?? ''
    const istek: DenemeIstegi = {
      yol,
      govde: typeof data === 'string' ? JSON.parse(data) : data,
      token: headers.get('Authorization')?.toString().replace('Bearer ', ''),
    }
    this.istekler.push(istek)
    const iptal = new Promise<never>((_, olmadi) => {
      config.signal?.addEventListener?.('abort', () => olmadi(new CanceledError(undefined, config)))
    })
    const cevap = await Promise.race([this.#cevap(istek), iptal])
    if (cevap === 'yok') throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config)
    const { status, govde, tur = 'application/json; charset=utf-8' } = cevap
    const yanit = {
      data: typeof govde === 'string' ? govde : JSON.stringify(govde),
      status,
      statusText: '',
      headers: new AxiosHeaders({ 'Content-Type': tur }),
      config,
    }
    if (config.validateStatus?.(status)) return yanit
    throw new AxiosError(`Status ${status}`, AxiosError.ERR_BAD_RESPONSE, config, undefined, yanit)
  }

  async #cevap(istek: DenemeIstegi): Promise<Yanit | 'yok'> {
    const cevaplar = this.#cevaplar.get(istek.yol) ?? []
    let cevap = (cevaplar.length > 1 ? cevaplar.shift() : cevaplar[0]) ?? ret(404)
    while (typeof cevap === 'function') cevap = await cevap(istek)
    return cevap
  }
}
