import { StokTip, TicariIslemTip } from '#product/api/model/ortak.ts'
import { StokIslemTip, StokYon } from '#product/api/model/stok.ts'
import type { Dunya } from './dunya.ts'
import type { Stok, StokFisi, TicariBelge } from './kayitlar.ts'
import { eskidenYeniye } from './zaman.ts'

/** One movement of a stock card. */
export interface StokHareketi extends Omit<StokFisi, 'belgeNo' | 'stok'> {
  /** What moved the card: a sale or a purchase, or else a slip. */
  belge?: TicariBelge
  fis?: StokFisi
}

const alista = { islemTip: StokIslemTip.Alis, yon: StokYon.Giris }
const satista = { islemTip: StokIslemTip.Satis, yon: StokYon.Cikis }

/** Everything that moved the card, oldest first; what was cancelled stays in sight. */
export function stokHareketleri(dunya: Dunya, stok: Stok): StokHareketi[] {
  const satirlar = dunya.stokBelgeleri(stok).flatMap((belge) =>
    belge.satirlar
      .filter((satir) => satir.stok === stok)
      .map(({ id, miktar, birimFiyat, aciklama }) => ({
        ...(belge.islem === TicariIslemTip.Alis ? alista : satista),
        ...{ id, miktar, birimFiyat, aciklama, belge },
        tarih: belge.tarih,
        iptal: belge.iptal,
      })),
  )
  const fisler = dunya.stokFisleri.filter((fis) => fis.stok === stok).map((fis) => ({ ...fis, fis }))
  return eskidenYeniye<StokHareketi>([...fisler, ...satirlar])
}

/** How much it put on the shelves, or took from them. A cancelled one still tells how much that had been. */
export const etkisi = ({ yon, miktar }: StokHareketi): number => (yon === StokYon.Giris ? miktar : -miktar)

/** Quantities have at most three decimals; a sum of them has no more. */
export const miktarTopla = (miktarlar: readonly number[]): number =>
  Math.round(miktarlar.reduce((toplam, miktar) => toplam + miktar, 0) * 1000) / 1000

/** What lies on the shelves; nothing for a service. */
export const kalanMiktar = (dunya: Dunya, stok: Stok): number | undefined =>
  stok.tip === StokTip.Mal
    ? miktarTopla(
        stokHareketleri(dunya, stok)
          .filter(({ iptal }) => !iptal)
          .map(etkisi),
      )
    : undefined
