import type { Istek } from '../http/istek.ts'
import { basari, Ret, type Yanit } from '../http/yanit.ts'
import type { Jetonlar } from '../merkez/jetonlar.ts'
import { type Merkez, tasiyici } from '../merkez/merkez.ts'

/** The product server: one lodging house for each company. */
export class Urun {
  readonly #jetonlar: Jetonlar
  readonly #merkez: Merkez

  constructor(jetonlar: Jetonlar, merkez: Merkez) {
    this.#jetonlar = jetonlar
    this.#merkez = merkez
  }

  async yanitla(istek: Istek): Promise<Yanit> {
    const yuk = this.#jetonlar.oku(tasiyici(istek), 'urun')
    const kullanici = this.#merkez.kullanicilar.find((aday) => aday.id === yuk?.sub)
    if (!yuk || !kullanici) throw new Ret(401)
    if (istek.yol === '/api/MenuYetki/GetEffectiveForCurrentUser') return basari([])
    throw new Ret(404)
  }
}
