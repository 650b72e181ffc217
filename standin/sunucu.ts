import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { Fark } from './farklar.ts'
import { type Ariza, Denetim } from './http/denetim.ts'
import { govdeOku, type Istek, jsonGovde } from './http/istek.ts'
import type { Onyuz } from './http/onyuz.ts'
import { basari, hata, Ret, type Yanit } from './http/yanit.ts'
import { Jetonlar } from './merkez/jetonlar.ts'
import { Merkez } from './merkez/merkez.ts'
import { Urun } from './urun/urun.ts'

interface SunucuSecenekleri {
  /** Any free port without it. */
  port?: number
  /** The address to listen on; this machine alone without it. */
  adres?: string
  onyuz?: Onyuz
  /** The first company has 2,000 customers: for measuring. */
  buyuk?: boolean
}

/**
 * Both servers in one program on one port: `/_standin/merkez/…` is the central authentication server,
 * `/_standin/urun/…` the product server; all else is the app itself. Whoever tries the app by hand sends a fault to
 * `/_standin/ariza` as JSON (POST) and takes it back (DELETE).
 */
export class StandinSunucu {
  readonly denetim = new Denetim()
  readonly jetonlar = new Jetonlar()
  readonly farklar = new Set<Fark>()
  merkez!: Merkez
  urun!: Urun
  readonly #http: Server
  readonly #buyuk: boolean
  #onyuz: ReturnType<Onyuz> = (_, yanit) => yanit.writeHead(404).end()

  constructor({ buyuk = false }: SunucuSecenekleri = {}) {
    this.#buyuk = buyuk
    this.#http = createServer((gelen, giden) => {
      this.#yanitla(gelen, giden).catch((sebep) => giden.destroy(sebep))
    })
    this.sifirla()
  }

  get port(): number {
    return (this.#http.address() as AddressInfo).port
  }

  get adres(): string {
    return `http://localhost:${this.port}`
  }

  async ac({ port = 0, adres = 'localhost', onyuz }: SunucuSecenekleri): Promise<void> {
    if (onyuz) this.#onyuz = await onyuz(this.#http)
    await new Promise<void>((tamam, olmadi) => {
      this.#http.once('error', olmadi).listen(port, adres, tamam)
    })
  }

  async durdur(): Promise<void> {
    const kapandi = new Promise((tamam) => this.#http.close(tamam))
    this.#http.closeAllConnections()
    await kapandi
  }

  /** Everything as after the start: users, records, differences, faults and log. Tokens stay valid. */
  sifirla(): void {
    this.farklar.clear()
    this.merkez = new Merkez(this.jetonlar)
    this.urun = new Urun(this.jetonlar, this.merkez, this.farklar, this.#buyuk)
    this.denetim.arizalariKaldir()
    this.denetim.istekleriUnut()
  }

  /** Answers a request of one of the two servers; nothing means that the connection is dropped. */
  yanitla(sunucu: 'merkez' | 'urun', istek: Istek): Promise<Yanit | undefined> {
    const zarfta = sunucu === 'urun' && this.farklar.has('zarftaRet')
    return this.denetim.yanitla(istek, () => denetle(() => this[sunucu].yanitla(istek), zarfta))
  }

  async #yanitla(gelen: IncomingMessage, giden: ServerResponse): Promise<void> {
    const url = new URL(`http://localhost${gelen.url}`)
    const [, sunucu, yol = ''] = /^\/_standin\/(merkez|urun|ariza)(.*)$/.exec(url.pathname) ?? []
    if (!sunucu) {
      ;(await this.#onyuz)(gelen, giden)
      return
    }
    const istek: Istek = {
      yontem: gelen.method ?? 'GET',
      yol,
      sorgu: url.searchParams,
      basliklar: gelen.headers,
      govde: await govdeOku(gelen),
    }
    const yanit =
      sunucu === 'ariza'
        ? await denetle(async () => this.#arizaAl(istek))
        : await this.yanitla(sunucu as 'merkez' | 'urun', istek)
    if (yanit) gonder(giden, yanit)
    else giden.destroy()
  }

  #arizaAl(istek: Istek): Yanit {
    if (istek.yontem === 'POST') this.denetim.ariza(jsonGovde(istek) as Ariza)
    else if (istek.yontem === 'DELETE') this.denetim.arizalariKaldir()
    else throw new Ret(405)
    return basari(null)
  }
}

/** Starts the stand-in for both servers. */
export async function sunucuBaslat(secenekler: SunucuSecenekleri = {}): Promise<StandinSunucu> {
  const sunucu = new StandinSunucu(secenekler)
  await sunucu.ac(secenekler)
  return sunucu
}

async function denetle(isle: () => Promise<Yanit>, zarfta = false): Promise<Yanit> {
  try {
    return await isle()
  } catch (sebep) {
    // Whom it does not know, a server tells so by the HTTP status in any case.
    if (sebep instanceof Ret) return hata(sebep, zarfta && sebep.durum !== 401 ? 200 : undefined)
    console.error(sebep)
    return hata(new Ret(500))
  }
}

function gonder(giden: ServerResponse, { durum, govde, tur }: Yanit): void {
  giden.writeHead(durum, { 'Content-Type': tur, 'Content-Length': Buffer.byteLength(govde) })
  giden.end(govde)
}
