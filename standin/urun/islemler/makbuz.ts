/*
 * Writes, lists and cancels the receipts for money that comes in or goes out. A new receipt passes
 * through `kaydet`, which checks the account, converts the amounts and holds them against what is
 * still open, and then through `odemeYaz`, which checks channel and money accounts and creates the
 * record. These checks run before the receipt is made, so a refused request leaves none behind.
 * The open debts and form choices offered to the client come from the same ledger figures and
 * account conditions that saving checks again. Cancelling marks a receipt and keeps it in the
 * list.
 */
import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { CariBelgeApi } from '#product/api/api/cari_belge_api.ts'
import {
  type CariBelgeListeDTO,
  IlgiliBelgeTip,
  type KasaHareketSonucDTO,
  type TahsilatRequestDTO,
} from '#product/api/model/cari_belge.ts'
import {
  CariBelgeTip,
  CariHesapKartTip,
  CariIslemTip,
  MenuEnum,
  TicariIslemTip,
} from '#product/api/model/ortak.ts'
import { Ret } from '../../http/yanit.ts'
import { makbuzOlustur } from '../dunya/belgeler.ts'
import { makbuzTutari, paraHesabiMi } from '../dunya/defter.ts'
import { bul, type Dunya, damgaDenetle } from '../dunya/dunya.ts'
import type { An, Hesap, Makbuz, TicariBelge } from '../dunya/kayitlar.ts'
import { aralikta, bugun, eskidenYeniye, gunBasi, simdi } from '../dunya/zaman.ts'
import { muhtelifOdemeler } from '../uret/hesaplar.ts'
import { menuIste, yoneticiIste } from '../yetkiler.ts'
import { kilitliMi } from './konaklama_iptali.ts'
import {
  belgeOzeti,
  bulunur,
  gerekli,
  gorunenAd,
  gunOku,
  iptalNedeni,
  kurus,
  lira,
  sayfala,
  topla,
  uzunlukDenetle,
} from './ortak.ts'
import type { Sunan } from './sunan.ts'

/** A document of today happens now, one of another day at its start. */
export function belgeAni(tarih: TarihSaat | undefined): An {
  const gun = gunOku(tarih, 'Tarih')
  // Receipts entered for the same earlier day all get the same moment, so their time does not tell
  // which was written first.
  return gun.equals(bugun()) ? simdi() : gunBasi(gun)
}

/** A receipt as a list shows it; the cash book of one account passes what the receipt moved there. */
export function makbuzSatiri(dunya: Dunya, makbuz: Makbuz, tutar = makbuzTutari(makbuz)): CariBelgeListeDTO {
  // Lines without a document drop out through the empty array. Documents are counted per line but
  // counter accounts once each: two lines for one document into one cash account give
  // `kaynakBelgeSayisi` 2 and `karsiHesapSayisi` 1.
  const belgeler = makbuz.kalemler.flatMap((kalem) => kalem.belge ?? [])
  const karsiHesaplar = new Set(makbuz.kalemler.flatMap((kalem) => kalem.karsiHesap ?? []))
  // Only the first document and the first account are named in the row; the counts beside them
  // tell that there are more. With no document, `ilgiliTur` ends at Yok.
  const [belge] = belgeler
  const [karsiHesap] = karsiHesaplar
  // The spread comes first so that the fields below win, above all `tutar`, which may be the
  // amount passed by the caller.
  return {
    ...makbuz,
    belgeTuru: makbuz.tur,
    tutar: lira(tutar),
    iptalMi: makbuz.iptal !== undefined,
    kilitli: kilitliMi(dunya, makbuz),
    cariHesapId: makbuz.hesap.id,
    hesapAd: gorunenAd(makbuz.hesap),
    cariHesap: makbuz.hesap,
    karsiHesapAd: karsiHesap && gorunenAd(karsiHesap),
    karsiHesapSayisi: karsiHesaplar.size,
    kaynakBelgeId: belge?.id,
    kaynakBelgeIslem: belge?.islem,
    kaynakBelgeNo: belge?.belgeNo,
    kaynakBelgeSayisi: belgeler.length,
    ilgiliTur: belge?.konaklama
      ? IlgiliBelgeTip.Konaklama
      : belge?.islem === TicariIslemTip.Satis
        ? IlgiliBelgeTip.Satis
        : IlgiliBelgeTip.Yok,
  }
}

export const makbuzBulunur = (arama: string | undefined, makbuz: Makbuz): boolean =>
  bulunur(arama, gorunenAd(makbuz.hesap), makbuz.belgeNo, makbuz.aciklama)

type MakbuzTuru = typeof CariBelgeTip.TahsilatMakbuzu | typeof CariBelgeTip.TediyeMakbuzu

interface Odeme {
  tur: MakbuzTuru
  hesap: Hesap
  /**
   * Optional because a request may leave it out; `odemeYaz` refuses it then.
   */
  islemTip?: CariIslemTip
  tarih: An
  aciklama?: string
  /**
   * A line without `belge` belongs to the balance outside documents. `tutar` is in the unit that
   * `kurus` returns, not in lira.
   */
  kalemler: { belge?: TicariBelge; karsiHesapId?: string; tutar: number; aciklama?: string }[]
}

/**
 * Typed as the wide `CariIslemTip[]` so that `includes` accepts whatever kind a request brings.
 */
const kanallar: CariIslemTip[] = [CariIslemTip.Nakit, CariIslemTip.KrediKarti, CariIslemTip.HavaleEft]

/** Writes money that came in or went out, in the only form that the books can hold. */
export function odemeYaz(dunya: Dunya, { islemTip, kalemler, ...odeme }: Odeme): Makbuz {
  if (!islemTip || !kanallar.includes(islemTip))
    throw new Ret(400, 'Ödeme türü nakit, kart ya da havale olmalı.')
  uzunlukDenetle(odeme.aciklama, 500, 'Açıklama')
  // Only active money accounts are searched below, so a closed one is refused just like an unknown
  // id.
  const paraHesaplari = dunya.hesaplar.filter((hesap) => hesap.aktif && paraHesabiMi(hesap))
  // The lines are mapped before `makbuzOlustur` is entered, so a bad amount or account on the last
  // line still stops the whole receipt.
  const makbuz = makbuzOlustur(dunya, {
    ...odeme,
    islemTip,
    kalemler: kalemler.map(({ karsiHesapId, ...kalem }) => {
      // The ceiling in `kaydet` looks at sums alone: lines of 500 and -400 against 100 still open
      // pass there and are stopped here.
      if (kalem.tutar <= 0) throw new Ret(400, 'Tutar sıfırdan büyük olmalı.')
      return { ...kalem, karsiHesap: bul(paraHesaplari, karsiHesapId, 'Kasa/banka hesabı') }
    }),
  })
  dunya.degisti()
  return makbuz
}

/** The account must be one that people pay and are paid with, and not one of the house's own. */
function odenenHesap(dunya: Dunya, id: string | undefined): Hesap {
  const hesap = bul(dunya.hesaplar, gerekli(id, 'Cari hesap'), 'Cari hesap')
  // Cash, bank and expense accounts stand on the other side of a payment, so no receipt can be
  // made out to them.
  if (paraHesabiMi(hesap) || hesap.kartTuru === CariHesapKartTip.Gider)
    throw new Ret(400, `${gorunenAd(hesap)} hesabına makbuz kesilemez.`)
  return hesap
}

/** What the lines may bring at most: what is open of a document, or of the account beyond its documents. */
function tavan(dunya: Dunya, tur: MakbuzTuru, hesap: Hesap, belge: TicariBelge | undefined): number {
  const tahsilat = tur === CariBelgeTip.TahsilatMakbuzu
  if (!belge) {
    // `belgeDisi` can fall below zero. At -200 the ceiling becomes 0, and any positive amount
    // without a document is refused.
    if (tahsilat) return Math.max(0, dunya.defter.belgeDisi(hesap))
    // Money paid out without a document has no ceiling, except to a supplier, who must be paid
    // against a purchase.
    if (hesap.kartTuru === CariHesapKartTip.Satici)
      throw new Ret(400, 'Satıcıya ödeme, ödenen alım belgesini göstermeli.')
    return Number.POSITIVE_INFINITY
  }
  // The document must be this very account's. The second test is true when direction and kind
  // clash: money coming in cannot settle a purchase, and money going out can settle nothing but a
  // purchase.
  if (belge.hesap !== hesap || tahsilat === (belge.islem === TicariIslemTip.Alis))
    throw new Ret(400, `${belge.belgeNo} bu makbuzla ödenemez.`)
  return dunya.defter.kalan(belge)
}

function kaydet(dunya: Dunya, tur: MakbuzTuru, istek: TahsilatRequestDTO): KasaHareketSonucDTO {
  gerekli(istek.islemAnahtari, 'İşlem anahtarı')
  const hesap = odenenHesap(dunya, istek.cariHesapId)
  const { islemTip, aciklama } = istek
  if (!istek.kalemler?.length) throw new Ret(400, 'En az bir kalem girin.')
  // Amounts are converted first so that they are summed and compared in the ledger's unit. An
  // empty document id counts as none, and an unknown one is left to `bul`.
  const kalemler = istek.kalemler.map(({ kaynakBelgeId, karsiHesapId, ...kalem }) => ({
    karsiHesapId,
    tutar: kurus(kalem.tutar),
    aciklama: kalem.aciklama,
    belge: kaynakBelgeId ? bul(dunya.belgeler, kaynakBelgeId, 'Belge') : undefined,
  }))
  // Lines for one document are judged together. With 300 open, two lines of 200 would each fit,
  // but their sum of 400 is refused. Lines without a document form a group of their own under
  // undefined.
  for (const [belge, ayniBorc] of Map.groupBy(kalemler, (kalem) => kalem.belge))
    if (topla(ayniBorc, (kalem) => kalem.tutar) > tavan(dunya, tur, hesap, belge))
      throw new Ret(
        409,
        `${belge?.belgeNo ?? 'Belge dışı borç'} için kalan tutar değişti. Açık borçları yenileyip tekrar deneyin.`,
      )
  const makbuz = odemeYaz(dunya, { tur, hesap, islemTip, tarih: belgeAni(istek.tarih), aciklama, kalemler })
  const { id, damga, belgeNo, tarih, ba } = makbuz
  return {
    id,
    belgeId: id,
    damga,
    belgeNo,
    tarih,
    belgeTuru: tur,
    ba,
    tutar: lira(makbuzTutari(makbuz)),
    islemTip,
    aciklama,
  }
}

export const makbuz: Sunan<CariBelgeApi> = {
  apiCariBelgeGetAllPost(f, { dunya, kullanici }) {
    if (f.belgeTuru === CariBelgeTip.TahsilatMakbuzu) menuIste(kullanici, MenuEnum.Tahsilat)
    if (f.belgeTuru === CariBelgeTip.TediyeMakbuzu) menuIste(kullanici, MenuEnum.Tediye)
    const bulunan = dunya.makbuzlar.filter(
      (makbuz) =>
        (f.belgeTuru === undefined || makbuz.tur === f.belgeTuru) &&
        (f.cariHesapId === undefined || makbuz.hesap.id === f.cariHesapId) &&
        (f.islemTip === undefined || makbuz.islemTip === f.islemTip) &&
        aralikta(makbuz.tarih.toPlainDate(), f.tarihBaslangic, f.tarihBitis) &&
        makbuzBulunur(f.arama, makbuz),
    )
    // Newest first. `bulunan` is a fresh array from `filter`, so reversing cannot disturb the
    // order of `dunya.makbuzlar`.
    return sayfala(eskidenYeniye(bulunan).reverse(), f, (makbuz) => makbuzSatiri(dunya, makbuz))
  },

  apiCariBelgeGetByIdIdGet({ id }, { dunya }) {
    const makbuz = bul(dunya.makbuzlar, id, 'Belge')
    // Starts from the list row so that both views agree, then adds the stamp that a cancellation
    // must send back, the cancellation itself and the lines.
    return {
      ...makbuzSatiri(dunya, makbuz),
      damga: makbuz.damga,
      iptalNedeni: makbuz.iptal?.neden,
      iptalTarihi: makbuz.iptal?.tarih,
      hareketler: makbuz.kalemler.map((kalem) => ({
        id: kalem.id,
        cariHesapId: makbuz.hesap.id,
        cariHesapAd: gorunenAd(makbuz.hesap),
        karsiHesapId: kalem.karsiHesap?.id,
        karsiHesapAd: kalem.karsiHesap && gorunenAd(kalem.karsiHesap),
        karsiHesap: kalem.karsiHesap,
        ba: makbuz.ba,
        tarih: makbuz.tarih,
        tutar: lira(kalem.tutar),
        aciklama: kalem.aciklama,
        kaynakBelge: kalem.belge && belgeOzeti(dunya, kalem.belge),
      })),
    }
  },

  apiCariBelgeGetAcikBorclarGet({ cariHesapId }, { dunya }) {
    const hesap = bul(dunya.hesaplar, cariHesapId, 'Cari hesap')
    const { defter } = dunya
    // Purchases are left out because `tavan` would refuse a collection against them.
    const borclar = defter.hesap(hesap).acikBelgeler.filter((belge) => belge.islem !== TicariIslemTip.Alis)
    // `kalan` and `belgeDisiBakiye` rest on the figures that `tavan` uses as ceilings. If the
    // books move between opening the form and saving, the request ends in the 409 of `kaydet`.
    return {
      satirlar: borclar.map((belge) => ({
        id: belge.id,
        cariHesapId: hesap.id,
        cariHesapAd: gorunenAd(hesap),
        tarih: belge.tarih,
        vadeTarihi: gunBasi(belge.vade),
        tutar: lira(belge.tutar),
        aciklama: belge.aciklama,
        kaynakBelge: belgeOzeti(dunya, belge),
        odenen: lira(defter.odenen(belge)),
        kalan: lira(defter.kalan(belge)),
      })),
      belgeDisiBakiye: lira(defter.belgeDisi(hesap)),
    }
  },

  apiCariBelgeGetFormSecenekleriGet({ belgeTuru }, { dunya }) {
    // The same two conditions as in `odemeYaz`, so the form offers only accounts that saving
    // accepts. Change them together.
    const hesaplar = dunya.hesaplar.filter((hesap) => paraHesabiMi(hesap) && hesap.aktif)
    const tahsilat = belgeTuru === CariBelgeTip.TahsilatMakbuzu
    // Found by its title, and only for money going out; if no account bears that title, the form
    // opens without a default.
    const muhtelif = tahsilat ? undefined : dunya.hesaplar.find(({ unvan }) => unvan === muhtelifOdemeler)
    // The first active account of the kind in stored order, or undefined when there is none.
    const ilk = (kartTuru: CariHesapKartTip) => hesaplar.find((hesap) => hesap.kartTuru === kartTuru)?.id
    return {
      paraHesaplari: hesaplar.map((hesap) => ({ ...hesap, ad: gorunenAd(hesap) })),
      varsayilanKasaHesabiId: ilk(CariHesapKartTip.Kasa),
      varsayilanBankaHesabiId: ilk(CariHesapKartTip.Banka),
      sonrakiBelgeNo: dunya.sonrakiNo(tahsilat ? 'TAH' : 'TED'),
      varsayilanCariHesap: muhtelif && {
        kartTuru: muhtelif.kartTuru,
        hesapId: muhtelif.id,
        hesapKodu: muhtelif.hesapKodu,
        hesapAdi: gorunenAd(muhtelif),
      },
    }
  },

  apiCariBelgeCreateTahsilatPost: (istek, { dunya }) => kaydet(dunya, CariBelgeTip.TahsilatMakbuzu, istek),

  apiCariBelgeCreateTediyePost: (istek, { dunya }) => kaydet(dunya, CariBelgeTip.TediyeMakbuzu, istek),

  apiCariBelgeCancelPost(istek, { dunya, kullanici }) {
    // Every refusal stands before the first write, so a rejected cancellation leaves the receipt
    // as it was.
    yoneticiIste(kullanici)
    const makbuz = bul(dunya.makbuzlar, istek.id, 'Belge')
    damgaDenetle(makbuz, istek.damga)
    const neden = iptalNedeni(istek.neden)
    // A second cancellation would overwrite the reason and the time of the first.
    if (makbuz.iptal) throw new Ret(400, 'Bu belge zaten iptal edilmiş.')
    if (kilitliMi(dunya, makbuz)) throw new Ret(400, 'Bu belge kasa kapamasına kilitli.')
    // The receipt is marked, not removed: `iptalMi` in the rows and the reason in the detail view
    // are both read from here.
    makbuz.iptal = { neden, tarih: simdi() }
    dunya.degisti(makbuz)
  },
}
