/*
 * Builds a whole house in memory from a seed and two sizes. The steps run in order on one shared
 * world: rooms and accounts come first, then the stays, trade and payments that refer to them, and
 * last the stamps.
 */
import type { Kullanici } from '../../merkez/kullanicilar.ts'
import { Dunya } from '../dunya/dunya.ts'
import { bugun, gunBasi } from '../dunya/zaman.ts'
import { binaUret } from './bina.ts'
import { hesaplarUret } from './hesaplar.ts'
import { bankayaYatir, giderleriUret, tahsilatlariUret } from './kasa.ts'
import { konaklamalariUret } from './konaklamalar.ts'
import { notlariUret } from './notlar.ts'
import { Rastgele } from './rastgele.ts'
import { tanidiklariUret } from './tanidiklar.ts'
import { devirleriUret, stoklariUret, ticaretiUret } from './ticaret.ts'

export interface Boyut {
  tohum: number
  katlar: number
  musteriler: number
}

/** A lodging house with a year behind it. The same seed gives the same house; its dates follow the clock. */
export function dunyaUret({ tohum, katlar, musteriler }: Boyut, kullanicilar: Kullanici[]): Dunya {
  const r = new Rastgele(tohum)
  const dunya = new Dunya(r.dal('kimlik'))
  dunya.katlar = binaUret(r.dal('bina'), katlar)
  dunya.hesaplar = hesaplarUret(r.dal('hesap'), musteriler)
  konaklamalariUret(dunya, r.dal('konaklama'))
  stoklariUret(dunya, r.dal('stok'))
  ticaretiUret(dunya, r.dal('ticaret'))
  tahsilatlariUret(dunya, r.dal('tahsilat'))
  giderleriUret(dunya, r.dal('gider'))
  tanidiklariUret(dunya, r.dal('tanidik'))
  devirleriUret(dunya, r.dal('devir'))
  // Adds up the cash from the receipts that exist by now, so it has to follow the steps that
  // create them.
  bankayaYatir(dunya)
  dunya.numaralandir()
  dunya.sonKasaKapama = gunBasi(bugun()).subtract({ days: 4 })
  notlariUret(dunya, kullanicilar)
  // Accounts are created with an empty stamp; this gives one to each, including any that a step
  // above has added.
  for (const hesap of dunya.hesaplar) hesap.damga = dunya.yeniDamga()
  dunya.degisti()
  return dunya
}
