import { setTimeout as bekle } from 'node:timers/promises'
import type { Istek } from './istek.ts'
import { hata, json, Ret, type Yanit } from './yanit.ts'

/** A fault that the servers are told to show. */
export interface Ariza {
  /**
   * `yavas`: answers after `sure`; `kopuk`: drops the connection; `durum`: refuses with the HTTP status `durum`;
   * `html`: a web page; `bos`: no body; `yarim`: JSON that is cut off; `tekrar`: the network has repeated the
   * request, and the second answer arrives.
   */
  tur: 'yavas' | 'kopuk' | 'durum' | 'html' | 'bos' | 'yarim' | 'tekrar'
  /**
   * A part of the path, such as `/Konaklama/Giris`, with a slash at its end where other names begin like it; without
   * it every path of both servers.
   */
  yol?: string
  /** For the next so many requests; without it until the faults are cleared. */
  kez?: number
  /** Carry the request out first: what the client sees when only the answer is lost. */
  islendiktenSonra?: boolean
  /** Carry it out so many milliseconds after the client was told of the fault. */
  gecIslenir?: number
  /** Milliseconds of delay, with any kind. */
  sure?: number
  durum?: number
  kod?: number
  detaylar?: string[]
}

interface IstekKaydi {
  yol: string
  /** Missing until answered, 0 when the connection was dropped. */
  durum?: number
}

const sayfa =
  '<!doctype html><html><head><title>502 Bad Gateway</title></head><body>Bad Gateway</body></html>'

/** The fault controls and the log of received requests. */
export class Denetim {
  #arizalar: Ariza[] = []
  #kayitlar: IstekKaydi[] = []

  /** The fault added last wins over the earlier ones. */
  ariza(ariza: Ariza): void {
    this.#arizalar.unshift({ ...ariza })
  }

  arizalariKaldir(): void {
    this.#arizalar = []
  }

  /** The received requests, oldest first; with a text only those whose path contains it. */
  istekler(yol = ''): IstekKaydi[] {
    return this.#kayitlar.filter((kayit) => kayit.yol.includes(yol))
  }

  istekleriUnut(): void {
    this.#kayitlar = []
  }

  /** Answers a request through the fault that applies to it; nothing means: drop the connection. */
  async yanitla(istek: Istek, isle: () => Promise<Yanit>): Promise<Yanit | undefined> {
    const kayit: IstekKaydi = { yol: istek.yol }
    this.#kayitlar.push(kayit)
    const yanit = await this.#arizali(istek, isle)
    kayit.durum = yanit?.durum ?? 0
    return yanit
  }

  async #arizali(istek: Istek, isle: () => Promise<Yanit>): Promise<Yanit | undefined> {
    const ariza = this.#bul(istek.yol)
    if (!ariza) return isle()
    const islenir = ariza.islendiktenSonra || ariza.tur === 'yavas' || ariza.tur === 'tekrar'
    const gercek = islenir ? await isle() : undefined
    if (ariza.tur === 'tekrar') return isle()
    if (ariza.gecIslenir !== undefined) setTimeout(isle, ariza.gecIslenir)
    if (ariza.sure) await bekle(ariza.sure, undefined, { ref: false })
    return ariza.tur === 'yavas' ? gercek : bozukYanit(ariza)
  }

  #bul(yol: string): Ariza | undefined {
    const ariza = this.#arizalar.find((aday) => `${yol}/`.includes(aday.yol ?? ''))
    if (ariza?.kez !== undefined) {
      ariza.kez -= 1
      if (ariza.kez <= 0) this.#arizalar = this.#arizalar.filter((aday) => aday !== ariza)
    }
    return ariza
  }
}

function bozukYanit(ariza: Ariza): Yanit | undefined {
  const durum = ariza.durum ?? 200
  switch (ariza.tur) {
    case 'durum':
      return hata(new Ret(ariza.durum ?? 500, ariza.detaylar, { kod: ariza.kod }))
    case 'html':
      return { durum, govde: sayfa, tur: 'text/html; charset=utf-8' }
    case 'bos':
      return { durum, govde: '', tur: 'text/plain' }
    case 'yarim':
      return { ...json(durum, null), govde: '{"data":{"id":"' }
    default:
      return undefined
  }
}
