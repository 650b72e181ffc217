/*
 * Creates receipts and sale or purchase documents, gives them ids, stamps and numbers, and appends
 * them to the lists in `dunya`. A trade document's total, in whole kuruş, comes from
 * `belgeHesapla`, which rounds each line and each rated discount or tax on its own before adding.
 * It is stored at creation, so a later change to the lines needs a new calculation.
 */
import { type KodTablosu, kodTablosu } from '#product/api/kit/kodlar.ts'
import { CariBATip, CariBelgeTip, TicariIslemTip } from '#product/api/model/ortak.ts'
import { MaliKalemTipi } from '#product/api/model/ticari_belge.ts'
import type { Dunya, Seri } from './dunya.ts'
import type { BelgeSatiri, Makbuz, MakbuzKalemi, MaliKalem, TicariBelge } from './kayitlar.ts'

const makbuzSerisi: KodTablosu<CariBelgeTip, Seri> = kodTablosu(CariBelgeTip, {
  TahsilatMakbuzu: 'TAH',
  TediyeMakbuzu: 'TED',
  Virman: 'VIR',
  GiderOdemeFisi: 'GID',
  CariDevirFisi: 'DEV',
  PersonelHakedisFisi: 'HAK',
})

type YeniMakbuz = Omit<Makbuz, 'id' | 'damga' | 'belgeNo' | 'ba' | 'kalemler'> & {
  ba?: CariBATip
  kalemler: Omit<MakbuzKalemi, 'id'>[]
}

export function makbuzOlustur(dunya: Dunya, yeni: YeniMakbuz): Makbuz {
  // `...yeni` stands after the default `ba`, so a caller's own side wins, and before `kalemler`,
  // so that the items keep their new ids.
  const makbuz: Makbuz = {
    id: dunya.yeniId(),
    damga: dunya.yeniDamga(),
    belgeNo: dunya.yeniNo(makbuzSerisi.oku(yeni.tur)),
    ba: yeni.tur === CariBelgeTip.TahsilatMakbuzu ? CariBATip.Alacak : CariBATip.Borc,
    ...yeni,
    kalemler: yeni.kalemler.map((kalem) => ({ ...kalem, id: dunya.yeniId() })),
  }
  dunya.makbuzlar.push(makbuz)
  return makbuz
}

type YeniBelge = Omit<TicariBelge, 'id' | 'damga' | 'belgeNo' | 'tutar' | 'satirlar'> & {
  satirlar: Omit<BelgeSatiri, 'id' | 'damga'>[]
}

export function ticariBelgeOlustur(dunya: Dunya, yeni: YeniBelge): TicariBelge {
  const satirlar = yeni.satirlar.map((satir) => ({ ...satir, id: dunya.yeniId(), damga: dunya.yeniDamga() }))
  const belge: TicariBelge = {
    ...yeni,
    id: dunya.yeniId(),
    damga: dunya.yeniDamga(),
    belgeNo: dunya.yeniNo(yeni.islem === TicariIslemTip.Alis ? 'ALM' : 'SAT'),
    satirlar,
    tutar: belgeHesapla(satirlar, yeni.maliKalemler).tutar,
  }
  dunya.belgeler.push(belge)
  return belge
}

export const iskontoVeKdv = (iskonto: number, kdvOrani: number): MaliKalem[] => [
  { tipi: MaliKalemTipi.Iskonto, tutar: iskonto },
  { tipi: MaliKalemTipi.Kdv, oran: kdvOrani },
]

/** In whole millionths and kuruş: 0.145 × 100 alone would be a little less than half a kuruş. */
export const satirTutari = ({ miktar, birimFiyat }: Pick<BelgeSatiri, 'miktar' | 'birimFiyat'>): number =>
  Math.round((Math.round(miktar * 1e6) * birimFiyat) / 1e6)

/**
 * The rate is taken in whole hundredths of a percent: 8.5% of 1,050 is 1,050 × 850 / 10,000 =
 * 89.25, so 89. No rate gives 0.
 */
export const oranTutari = (matrah: number, oran = 0): number =>
  Math.round((matrah * Math.round(oran * 100)) / 10_000)

/** The totals of a sale or a purchase: the discounts come off the lines, the taxes on what remains. */
export function belgeHesapla(
  satirlar: readonly Pick<BelgeSatiri, 'miktar' | 'birimFiyat'>[],
  maliKalemler: readonly MaliKalem[],
) {
  const araTutar = satirlar.reduce((toplam, satir) => toplam + satirTutari(satir), 0)
  // A fixed amount wins over a rate, even when it is 0. Items of one kind share the same base: two
  // discounts of 10% on 10,000 take 1,000 each.
  const hesapla = (aranan: MaliKalemTipi, matrah: number) =>
    maliKalemler
      .filter(({ tipi }) => tipi === aranan)
      .map((kalem) => ({ ...kalem, matrah, tutar: kalem.tutar ?? oranTutari(matrah, kalem.oran) }))
  const toplam = (kalemler: { tutar: number }[]) => kalemler.reduce((ara, { tutar }) => ara + tutar, 0)
  const iskontolar = hesapla(MaliKalemTipi.Iskonto, araTutar)
  // Discounts beyond the lines bring the base to 0, not below. Lines of 10,000 less 1,000 at 20%
  // tax give 9,000 + 1,800 = 10,800.
  const matrah = Math.max(0, araTutar - toplam(iskontolar))
  const kdvler = hesapla(MaliKalemTipi.Kdv, matrah)
  return {
    araTutar,
    iskonto: toplam(iskontolar),
    maliKalemler: [...iskontolar, ...kdvler],
    tutar: matrah + toplam(kdvler),
  }
}
