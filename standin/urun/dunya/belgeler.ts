import { type KodTablosu, kodTablosu } from '#product/api/kit/kodlar.ts'
import { CariBATip, CariBelgeTip, TicariIslemTip } from '#product/api/model/ortak.ts'
import type { Dunya, Seri } from './dunya.ts'
import type { BelgeSatiri, Makbuz, MakbuzKalemi, TicariBelge } from './kayitlar.ts'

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
    tutar: belgeHesapla(satirlar, yeni.iskonto, yeni.kdvOrani).tutar,
  }
  dunya.belgeler.push(belge)
  return belge
}

interface BelgeHesabi {
  araTutar: number
  matrah: number
  kdv: number
  tutar: number
}

/** In whole thousandths and kuruş: 0.145 × 100 alone would be a little less than half a kuruş. */
export const satirTutari = ({ miktar, birimFiyat }: Pick<BelgeSatiri, 'miktar' | 'birimFiyat'>): number =>
  Math.round((Math.round(miktar * 1000) * birimFiyat) / 1000)

/** The totals of a sale or a purchase: the discount comes off the lines, the tax on what remains. */
export function belgeHesapla(
  satirlar: readonly Pick<BelgeSatiri, 'miktar' | 'birimFiyat'>[],
  iskonto: number,
  kdvOrani: number,
): BelgeHesabi {
  const araTutar = satirlar.reduce((toplam, satir) => toplam + satirTutari(satir), 0)
  const matrah = Math.max(0, araTutar - iskonto)
  const kdv = Math.round((matrah * Math.round(kdvOrani * 100)) / 10_000)
  return { araTutar, matrah, kdv, tutar: matrah + kdv }
}
