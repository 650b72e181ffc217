import { kodTablosu } from '#product/api/kit/kodlar.ts'
import {
  CariBATip,
  CariBelgeTip,
  CariHesapKartTip,
  CariIslemTip,
  TicariIslemTip,
} from '#product/api/model/ortak.ts'
import type { Gun, Hesap, Makbuz, MakbuzKalemi, TicariBelge } from './kayitlar.ts'
import { bugun, eskidenYeniye, once } from './zaman.ts'

/** One line of an account's statement. */
export interface Hareket {
  ba: CariBATip
  tutar: number
  islemTip: CariIslemTip
  karsiHesap?: Hesap
  belge?: TicariBelge
  makbuz?: Makbuz
  kalem?: MakbuzKalemi
}

interface HesapDurumu {
  hareketler: Hareket[]
  borc: number
  alacak: number
  /** Above zero: the account owes the house. */
  bakiye: number
  /** Documents that are not fully paid, earliest due first. */
  acikBelgeler: TicariBelge[]
  gecikmis: number
  gecikmisBelgeler: TicariBelge[]
  tahsilatlar: Makbuz[]
  /** Looked for when asked: dates compare slowly. */
  readonly sonTahsilat: Makbuz | undefined
}

const karsiTaraf = (ba: CariBATip) => (ba === CariBATip.Borc ? CariBATip.Alacak : CariBATip.Borc)

const belgeIslemi = kodTablosu(TicariIslemTip, {
  Satis: CariIslemTip.Satis,
  Alis: CariIslemTip.Alis,
  Kira: CariIslemTip.Kira,
  Diger: CariIslemTip.Servis,
})

export const makbuzTutari = (makbuz: Makbuz): number =>
  makbuz.kalemler.reduce((t, kalem) => t + kalem.tutar, 0)

/**
 * The books, worked out anew from all documents after every change, so that every figure shown anywhere comes from
 * the same lines and adds up.
 */
export class Defter {
  readonly #hesaplar = new Map<Hesap, HesapDurumu>()
  readonly #odenen = new Map<TicariBelge, number>()
  readonly #makbuzlar: readonly Makbuz[]
  #gunler?: Map<string, Makbuz[]>

  constructor(belgeler: readonly TicariBelge[], makbuzlar: readonly Makbuz[]) {
    this.#makbuzlar = makbuzlar
    for (const belge of belgeler) this.#belgeIsle(belge)
    for (const makbuz of makbuzlar) this.#makbuzIsle(makbuz)
    for (const belge of belgeler) if (this.kalan(belge) > 0) this.hesap(belge.hesap).acikBelgeler.push(belge)
    for (const durum of this.#hesaplar.values()) borcuTopla(durum, (belge) => this.kalan(belge))
  }

  hesap(hesap: Hesap): HesapDurumu {
    let durum = this.#hesaplar.get(hesap)
    if (!durum) {
      const bos = { borc: 0, alacak: 0, bakiye: 0, gecikmis: 0 }
      const tahsilatlar: Makbuz[] = []
      durum = {
        ...bos,
        hareketler: [],
        acikBelgeler: [],
        gecikmisBelgeler: [],
        tahsilatlar,
        get sonTahsilat() {
          return eskidenYeniye(tahsilatlar).at(-1)
        },
      }
      this.#hesaplar.set(hesap, durum)
    }
    return durum
  }

  gununMakbuzlari(gun: Gun): readonly Makbuz[] {
    this.#gunler ??= Map.groupBy(this.#makbuzlar, ({ tarih }) => tarih.toPlainDate().toString())
    return this.#gunler.get(gun.toString()) ?? []
  }

  /** What the receipts have settled. What they brought beyond the document's amount belongs to no document. */
  odenen(belge: TicariBelge): number {
    return belge.iptal ? 0 : Math.min(belge.tutar, this.#odenen.get(belge) ?? 0)
  }

  kalan(belge: TicariBelge): number {
    return belge.iptal ? 0 : belge.tutar - this.odenen(belge)
  }

  /** What the account owes beyond its documents: opening balances, less money that settled no document. */
  belgeDisi(hesap: Hesap): number {
    const { bakiye, acikBelgeler } = this.hesap(hesap)
    const alacakli = (belge: TicariBelge) => belge.islem === TicariIslemTip.Alis
    return acikBelgeler.reduce((t, belge) => t - (alacakli(belge) ? -1 : 1) * this.kalan(belge), bakiye)
  }

  #belgeIsle(belge: TicariBelge): void {
    const ba = belge.islem === TicariIslemTip.Alis ? CariBATip.Alacak : CariBATip.Borc
    this.#yaz(belge.hesap, { ba, tutar: belge.tutar, islemTip: belgeIslemi.oku(belge.islem), belge })
  }

  #makbuzIsle(makbuz: Makbuz): void {
    const { ba, islemTip } = makbuz
    for (const kalem of makbuz.kalemler) {
      const { tutar, karsiHesap } = kalem
      this.#yaz(makbuz.hesap, { ba, tutar, islemTip, karsiHesap, makbuz, kalem })
      if (karsiHesap)
        this.#yaz(karsiHesap, {
          ba: karsiTaraf(ba),
          tutar,
          islemTip,
          karsiHesap: makbuz.hesap,
          makbuz,
          kalem,
        })
      if (!kalem.belge || makbuz.iptal) continue
      const oder = (ba === CariBATip.Alacak) === (kalem.belge.islem !== TicariIslemTip.Alis)
      this.#odenen.set(kalem.belge, this.odenen(kalem.belge) + (oder ? tutar : -tutar))
    }
    if (makbuz.tur === CariBelgeTip.TahsilatMakbuzu && !makbuz.iptal)
      this.hesap(makbuz.hesap).tahsilatlar.push(makbuz)
  }

  #yaz(hesap: Hesap, hareket: Hareket): void {
    const durum = this.hesap(hesap)
    durum.hareketler.push(hareket)
    if ((hareket.belge ?? hareket.makbuz)?.iptal) return
    if (hareket.ba === CariBATip.Borc) durum.borc += hareket.tutar
    else durum.alacak += hareket.tutar
    durum.bakiye = durum.borc - durum.alacak
  }
}

function borcuTopla(durum: HesapDurumu, kalan: (belge: TicariBelge) => number): void {
  const gun = bugun()
  durum.acikBelgeler.sort((a, b) => Temporal.PlainDate.compare(a.vade, b.vade))
  durum.gecikmisBelgeler = durum.acikBelgeler.filter(
    (belge) => belge.islem !== TicariIslemTip.Alis && once(belge.vade, gun),
  )
  const gecikmis = durum.gecikmisBelgeler.reduce((toplam, belge) => toplam + kalan(belge), 0)
  // Money that was paid without naming a document covers overdue debts too.
  durum.gecikmis = Math.max(0, Math.min(gecikmis, durum.bakiye))
}

export const paraHesabiMi = ({ kartTuru }: Hesap): boolean =>
  kartTuru === CariHesapKartTip.Kasa || kartTuru === CariHesapKartTip.Banka

interface ParaAkisi {
  giris: number
  cikis: number
}

/**
 * What a receipt brought into the cash desks and banks and took out of them, line by line: into one of them, or into
 * all together, where money that only changed its place does not count.
 */
export function paraAkisi({ kalemler, hesap, ba, iptal }: Makbuz, bakilan?: Hesap): ParaAkisi {
  const akis = { giris: 0, cikis: 0 }
  for (const { karsiHesap, tutar } of iptal ? [] : kalemler) {
    const karsida = karsiHesap !== undefined && paraHesabiMi(karsiHesap)
    if (!bakilan && karsida && paraHesabiMi(hesap)) continue
    if (bakilan ? karsiHesap === bakilan : karsida) akis[ba === CariBATip.Alacak ? 'giris' : 'cikis'] += tutar
    if (bakilan ? hesap === bakilan : paraHesabiMi(hesap))
      akis[ba === CariBATip.Alacak ? 'cikis' : 'giris'] += tutar
  }
  return akis
}

export const musteriMi = (hesap: Hesap): boolean => hesap.kartTuru === CariHesapKartTip.Musteri
