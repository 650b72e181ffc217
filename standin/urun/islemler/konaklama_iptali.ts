/*
 * Cancels a stay together with its rent documents and the receipts that settled them, and offers a
 * preview of what that would touch. Both handlers rely on etkilenen, so the preview and the
 * cancellation apply the same obstacles. Nothing is removed: the records are marked with iptal and
 * stay in their lists.
 */
import type { KonaklamaApi } from '#product/api/api/konaklama_api.ts'
import type { SatisTahsilatDTO } from '#product/api/model/ortak.ts'
import { Ret } from '../../http/yanit.ts'
import { makbuzTutari } from '../dunya/defter.ts'
import { bul, type Dunya, damgaDenetle } from '../dunya/dunya.ts'
import type { Konaklama, Makbuz, TicariBelge } from '../dunya/kayitlar.ts'
import { simdi } from '../dunya/zaman.ts'
import { gorunenAd, iptalNedeni, lira, topla } from './ortak.ts'
import type { Sunan } from './sunan.ts'

/**
 * A receipt is locked when it is dated before the last cash closing; one dated at that exact
 * moment is still open.
 */
export const kilitliMi = (dunya: Dunya, makbuz: Makbuz): boolean =>
  Temporal.PlainDateTime.compare(makbuz.tarih, dunya.sonKasaKapama) < 0

/** The receipts that settle any of the documents. */
export const bagliMakbuzlar = (dunya: Dunya, belgeler: readonly TicariBelge[]): Makbuz[] =>
  dunya.makbuzlar.filter((makbuz) => makbuz.kalemler.some(({ belge }) => belge && belgeler.includes(belge)))

/**
 * Describes a receipt in relation to the given documents. baskaKalemVar is true as soon as one of
 * its lines has no document or one outside that list, which tells the user that cancelling the
 * receipt would affect more than these documents.
 */
export function bagliMakbuz(
  dunya: Dunya,
  makbuz: Makbuz,
  belgeler: readonly TicariBelge[],
): SatisTahsilatDTO {
  return {
    id: makbuz.id,
    damga: makbuz.damga,
    belgeNo: makbuz.belgeNo,
    belgeTuru: makbuz.tur,
    tarih: makbuz.tarih,
    islemTip: makbuz.islemTip,
    tutar: lira(makbuzTutari(makbuz)),
    iptalMi: makbuz.iptal !== undefined,
    kilitli: kilitliMi(dunya, makbuz),
    baskaKalemVar: makbuz.kalemler.some(({ belge }) => !belge || !belgeler.includes(belge)),
  }
}

/**
 * Collects what is still valid, so records cancelled earlier are neither counted nor marked a
 * second time. One locked receipt is enough to block the whole stay, and a stay already cancelled
 * is reported ahead of that.
 */
function etkilenen(dunya: Dunya, konaklama: Konaklama) {
  const kiralar = dunya.belgeler.filter((belge) => belge.konaklama === konaklama && !belge.iptal)
  const makbuzlar = bagliMakbuzlar(dunya, kiralar).filter((makbuz) => !makbuz.iptal)
  const kilitli = makbuzlar.some((makbuz) => kilitliMi(dunya, makbuz))
  const engel = konaklama.iptal
    ? 'Bu konaklama zaten iptal edilmiş.'
    : kilitli
      ? 'Bağlı tahsilatlardan biri kasa kapamasına kilitli; bu konaklama iptal edilemez.'
      : undefined
  return { kiralar, makbuzlar, engel }
}

export const konaklamaIptali = {
  apiKonaklamaIptalOnizlemeGet({ id }, { dunya }) {
    const konaklama = bul(dunya.konaklamalar, id, 'Konaklama')
    const { kiralar, makbuzlar, engel } = etkilenen(dunya, konaklama)
    return {
      konaklamaId: konaklama.id,
      damga: konaklama.damga,
      musteriAdi: gorunenAd(konaklama.hesap),
      kiraBelgeSayisi: kiralar.length,
      kiraToplam: lira(topla(kiralar, (belge) => belge.tutar)),
      odenenToplam: lira(topla(kiralar, (belge) => dunya.defter.odenen(belge))),
      tahsilatlar: makbuzlar.map((makbuz) => bagliMakbuz(dunya, makbuz, kiralar)),
      iptalEdilebilirMi: engel === undefined,
      engelMesaji: engel,
    }
  },

  apiKonaklamaIptalPost(istek, { dunya }) {
    const konaklama = bul(dunya.konaklamalar, istek.id, 'Konaklama')
    damgaDenetle(konaklama, istek.damga)
    const neden = iptalNedeni(istek.neden)
    // Worked out again here, because receipts may have been added or the cash closed since the
    // preview was shown.
    const { kiralar, makbuzlar, engel } = etkilenen(dunya, konaklama)
    if (engel) throw new Ret(400, engel)
    // Receipts are cancelled along with the stay only when the request says so expressly.
    if (makbuzlar.length > 0 && !istek.tahsilatlariylaBirlikte)
      throw new Ret(400, 'Bu konaklamaya bağlı tahsilatlar var. Önce tahsilatları iptal edin.')
    const iptal = { neden, tarih: simdi() }
    // The records share one iptal object, so reason and time are identical, and altering it
    // through one record would alter it for all. A receipt is cancelled as a whole, including
    // lines that belong to other documents.
    for (const kayit of [konaklama, ...kiralar, ...makbuzlar]) kayit.iptal = iptal
    dunya.degisti(konaklama, ...kiralar, ...makbuzlar)
  },
} satisfies Partial<Sunan<KonaklamaApi>>
