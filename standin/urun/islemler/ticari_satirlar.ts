/*
 * Turns the lines and financial lines of a request into the form that documents keep, for previews
 * and for saving alike. satirlariOku merges a request into the stored lines and leaves each new or
 * changed one to satirOku. maliKalemOku checks discount and tax; saklananKalemler and
 * satirlaraGore then settle whether an amount stays fixed or follows its rate. The stored document
 * is not altered here: callers put the results in place.
 */
import { RowStateTip, TicariIslemTip } from '#product/api/model/ortak.ts'
import {
  MaliKalemTipi,
  type SatisHareketCreateDTO,
  type SatisHesaplaDTO,
} from '#product/api/model/ticari_belge.ts'
import { Ret } from '../../http/yanit.ts'
import { belgeHesapla, oranTutari } from '../dunya/belgeler.ts'
import { bul, type Dunya, damgaDenetle } from '../dunya/dunya.ts'
import type { BelgeSatiri, MaliKalem, TicariBelge } from '../dunya/kayitlar.ts'
import { miktarTopla } from '../dunya/stok_defteri.ts'
import { gerekli, kurus, uzunlukDenetle } from './ortak.ts'

export type Islem = typeof TicariIslemTip.Satis | typeof TicariIslemTip.Alis
/**
 * A line that is not stored yet has no id or stamp, and a changed one waits for a new stamp.
 */
export type Satir = Omit<BelgeSatiri, 'id' | 'damga'> & Partial<Pick<BelgeSatiri, 'id' | 'damga'>>

/**
 * Narrowed to the kind first, so the id of a purchase is not found among sales.
 */
export function belgeBul(dunya: Dunya, islem: Islem, id: string | undefined): TicariBelge {
  const belgeler = dunya.belgeler.filter((belge) => belge.islem === islem)
  return bul(belgeler, id, islem === TicariIslemTip.Satis ? 'Satış belgesi' : 'Alım belgesi')
}

function satirOku(dunya: Dunya, satir: SatisHareketCreateDTO, islem: Islem, eski?: BelgeSatiri): Satir {
  const stok = satir.stokId ? bul(dunya.stoklar, satir.stokId, 'Stok kartı') : undefined
  // A sale may carry a line with only a description; a purchase always needs a stock card.
  if (!stok && (islem === TicariIslemTip.Alis || !satir.aciklama))
    throw new Ret(400, 'Her satırda stok kartı seçin.')
  // A card made passive later may stay on the line that already had it.
  if (stok && !stok.aktif && stok !== eski?.stok) throw new Ret(400, `${stok.ad} pasif; satıra yazılamaz.`)
  const miktar = gerekli(satir.miktar, 'Miktar')
  // What is finer than one can type was written elsewhere, and may stay.
  if (miktar <= 0 || (miktar !== eski?.miktar && miktar !== miktarTopla([miktar])))
    throw new Ret(400, 'Miktar sıfırdan büyük olmalı ve en fazla üç ondalığı olabilir.')
  uzunlukDenetle(satir.aciklama, 1000, 'Satır açıklaması', eski?.aciklama)
  // The old line is spread first, which carries its id over to the changed one.
  return {
    ...eski,
    stok,
    aciklama: satir.aciklama,
    miktar,
    birimFiyat: kurus(satir.birimFiyat, eski?.birimFiyat),
  }
}

/** The lines as a request leaves them: stored ones that it does not mention, or calls unchanged, stay as they are. */
export function satirlariOku(
  dunya: Dunya,
  istenen: readonly SatisHareketCreateDTO[] = [],
  islem: Islem,
  eskiler: readonly BelgeSatiri[] = [],
): Satir[] {
  const yeniler = istenen.filter((satir) => gerekli(satir.rowState, 'Satır durumu') === RowStateTip.Added)
  // Lines with the same id fall together here, and the count below notices it: one added line and
  // two with one id make 1 + 1, less than 3.
  const anilan = new Map(
    istenen.filter((satir) => !yeniler.includes(satir)).map((satir) => [satir.id, satir]),
  )
  if (yeniler.some((satir) => satir.id) || yeniler.length + anilan.size < istenen.length)
    throw new Ret(400, 'Satırların kimlikleri durumlarına uymuyor.')
  // Each id must belong to a stored line of this very document.
  for (const id of anilan.keys()) bul(eskiler, id, 'Satır')
  // Stored lines keep their order, and added ones follow at the end.
  const kalanlar = eskiler.flatMap((eski): Satir[] => {
    const satir = anilan.get(eski.id)
    if (!satir || satir.rowState === RowStateTip.Unchanged) return [eski]
    damgaDenetle(eski, satir.damga)
    if (satir.rowState === RowStateTip.Deleted) return []
    // The cleared stamp marks the line as changed; guncelle then gives it a new one.
    return [{ ...satirOku(dunya, satir, islem, eski), damga: undefined }]
  })
  return [...kalanlar, ...yeniler.map((satir) => satirOku(dunya, satir, islem))]
}

/** The financial lines of a request, which always has a discount and a tax. */
export function maliKalemOku(dunya: Dunya, istenen: SatisHesaplaDTO['maliKalemler'] = []): MaliKalem[] {
  const { Iskonto, Kdv } = MaliKalemTipi
  // Both must be present even where they come to nothing, for instance at a rate of 0.
  for (const [tur, ad] of [
    [Iskonto, 'İskonto'],
    [Kdv, 'KDV'],
  ] as const)
    gerekli(
      istenen.find(({ tipi }) => tipi === tur),
      ad,
    )
  return istenen.map((kalem) => {
    const { oran, tutar } = kalem
    const tipi = gerekli(kalem.tipi, 'Mali kalemin tipi')
    if (oran === undefined && tutar === undefined) throw new Ret(400, 'Mali kalemin oranı ya da tutarı yok.')
    if (oran !== undefined && (oran < 0 || oran > 100))
      throw new Ret(400, `${tipi === Kdv ? 'KDV' : 'İskonto'} oranı 0 ile 100 arasında olmalı.`)
    // Where farklar holds 'oranSayilir', a rate outranks an amount sent with it; elsewhere the
    // amount stands.
    const orandan = oran !== undefined && dunya.farklar.has('oranSayilir')
    return { ...kalem, tipi, tutar: tutar === undefined || orandan ? undefined : kurus(tutar) }
  })
}

/** As they are kept: an amount that the rate gives anyway follows the lines from then on. */
export function saklananKalemler(satirlar: readonly Satir[], kalemler: readonly MaliKalem[]): MaliKalem[] {
  // If the rate gives 2000, an amount of 2000 is dropped and 1999 is kept. Without a rate, or at
  // 0, the amount always stays.
  return belgeHesapla(satirlar, kalemler).maliKalemler.map(({ matrah, tutar, ...kalem }) => ({
    ...kalem,
    ...((!kalem.oran || tutar !== oranTutari(matrah, kalem.oran)) && { tutar }),
  }))
}

/** The stored ones beside other lines: a rate works on these, whatever it had been rounded to. */
export function satirlaraGore(
  { satirlar, maliKalemler }: TicariBelge,
  yeniler: readonly Satir[],
): readonly MaliKalem[] {
  const araTutar = (liste: readonly Satir[]) => belgeHesapla(liste, []).araTutar
  // Equal subtotals leave the bases alone, so amounts rounded by hand survive.
  if (araTutar(satirlar) === araTutar(yeniler)) return maliKalemler
  // Clearing the amount lets the rate work on the new lines: 10% fixed at 999 on 10000 becomes
  // 2000 on 20000. Amounts without a rate stay fixed.
  return maliKalemler.map((kalem) => (kalem.oran ? { ...kalem, tutar: undefined } : kalem))
}
