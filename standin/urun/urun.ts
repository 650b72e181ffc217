/*
 * Answers product API requests, with separate records in memory for each company. A request goes
 * from token to user and company, then either to a PDF answer or by its route through the check of
 * rights, the reading of input and the operation, whose result is wrapped as JSON. Refusals are
 * thrown as Ret.
 */
import { NoContentCustomResponse } from '#product/api/model/ortak.ts'
import type { Fark } from '../farklar.ts'
import type { Istek } from '../http/istek.ts'
import { json, Ret, type Yanit } from '../http/yanit.ts'
import type { Jetonlar } from '../merkez/jetonlar.ts'
import { type Merkez, tasiyici } from '../merkez/merkez.ts'
import type { Dunya } from './dunya/dunya.ts'
import { duzenliMetinlerle } from './duzenli_metin.ts'
import { birKez } from './islem_anahtari.ts'
import { rotalar, sunulan } from './islemler.ts'
import { pdfYanitla } from './pdf.ts'
import { girdiOku } from './rotalar.ts'
import { type Boyut, dunyaUret } from './uret/dunya_uret.ts'
import { islemiIste } from './yetkiler.ts'

const boyutlar = {
  ilk: { tohum: 42, katlar: 6, musteriler: 400 },
  buyuk: { tohum: 42, katlar: 24, musteriler: 2000 },
  diger: { tohum: 7, katlar: 2, musteriler: 90 },
} satisfies Record<string, Boyut>

/** The product server: one lodging house for each company. */
export class Urun {
  readonly #jetonlar: Jetonlar
  readonly #merkez: Merkez
  readonly #farklar: ReadonlySet<Fark>
  readonly #ilkBoyut: Boyut
  readonly #dunyalar = new Map<string, Dunya>()

  constructor(jetonlar: Jetonlar, merkez: Merkez, farklar: ReadonlySet<Fark>, buyuk: boolean) {
    this.#ilkBoyut = buyuk ? boyutlar.buyuk : boyutlar.ilk
    this.#jetonlar = jetonlar
    this.#merkez = merkez
    this.#farklar = farklar
  }

  /** The records of a company, of the first one without an id. */
  dunya(firmaId = this.#merkez.firmalar[0]?.id ?? ''): Dunya {
    let dunya = this.#dunyalar.get(firmaId)
    if (!dunya) {
      const ilk = firmaId === this.#merkez.firmalar[0]?.id
      const kullanicilar = this.#merkez.kullanicilar.filter(({ firmalar }) => firmalar.includes(firmaId))
      // Generated on first use and kept in the map; only users who belong to the company are
      // passed in.
      dunya = dunyaUret(ilk ? this.#ilkBoyut : boyutlar.diger, kullanicilar)
      dunya.farklar = this.#farklar
      this.#dunyalar.set(firmaId, dunya)
    }
    // Runs for kept records as well, so rents that fell due since the last request are booked
    // before anybody reads them.
    dunya.gunuYakala()
    return dunya
  }

  async yanitla(istek: Istek): Promise<Yanit> {
    const yuk = this.#jetonlar.oku(tasiyici(istek), 'urun')
    const kullanici = this.#merkez.kullanicilar.find((aday) => aday.id === yuk?.sub)
    // A token that yields nothing and a token for an unknown user are refused alike.
    if (!yuk || !kullanici) throw new Ret(401)
    const dunya = this.dunya(yuk.TenantId)
    const pdf = pdfYanitla({ dunya, kullanici }, istek)
    if (pdf) return pdf
    const rota = rotalar.bul(istek)
    const isle = sunulan[rota?.metot ?? '']
    if (!rota || !isle) throw new Ret(404)
    // Comes before the input is read: whoever lacks the right gets 403 even if the body is
    // malformed.
    islemiIste(kullanici, rota.metot)
    const gelen = await girdiOku(rota, istek)
    const girdi = this.#farklar.has('duzenliMetin') ? duzenliMetinlerle(gelen) : gelen
    // The operation is handed over as a function, so that a repeated request can be answered
    // without running it again.
    const data = await birKez(dunya, rota.metot, girdi, () => isle(girdi as never, { dunya, kullanici }))
    // Decided only after the operation has run; its result is dropped here.
    if (rota.islem.yanit === NoContentCustomResponse && this.#farklar.has('govdesiz'))
      return { durum: 204, govde: '', tur: 'text/plain' }
    return json(200, rota.islem.yanit.toJson({ data, statusCode: 200, succeeded: true }))
  }
}
