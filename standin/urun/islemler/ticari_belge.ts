/*
 * Answers the calls about sales and purchase documents. ortakIslemler holds the reading side once
 * and is bound to a kind twice, as satis and alis; creating, changing and cancelling go on to
 * ticari_belge_kaydi.ts. List and summary both start from suzulen, and detail and preview both
 * from hesapYaz, so each pair follows the same rules. Paid and open amounts are asked of
 * dunya.defter for each reply. Amounts are summed in kuruş and leave in lira.
 */
import type { AlisBelgeApi } from '#product/api/api/alis_belge_api.ts'
import type { SatisBelgeApi } from '#product/api/api/satis_belge_api.ts'
import { CariBATip, CariIslemTip, MenuEnum, TicariIslemTip } from '#product/api/model/ortak.ts'
import {
  type SatisBelgeGetAllByFilterDTO,
  type SatisBelgeOzetFiltreDTO,
  type SatisHesaplaDTO,
  TicariBelgeOdemeDurumu,
} from '#product/api/model/ticari_belge.ts'
import { belgeHesapla, satirTutari } from '../dunya/belgeler.ts'
import type { Dunya } from '../dunya/dunya.ts'
import type { MaliKalem, TicariBelge } from '../dunya/kayitlar.ts'
import { aralikta, eskidenYeniye, gunBasi } from '../dunya/zaman.ts'
import { menuIste } from '../yetkiler.ts'
import { bagliMakbuz, bagliMakbuzlar } from './konaklama_iptali.ts'
import { bulunur, gerekli, gorunenAd, kurus, lira, sayfala, topla } from './ortak.ts'
import type { Sunan } from './sunan.ts'
import { guncelle, iptalEt, olustur, olusturVeOde } from './ticari_belge_kaydi.ts'
import { belgeBul, type Islem, maliKalemOku, type Satir, satirlariOku } from './ticari_satirlar.ts'

/**
 * Numbers the lines by their place in the list. Lines of a preview that are not stored yet have
 * neither id nor stamp. The stock card is copied before its price is turned into lira, so the
 * stored card keeps its kuruş.
 */
const satirYaz = (satir: Satir, i: number) => ({
  id: satir.id,
  damga: satir.damga,
  siraNo: i + 1,
  stokId: satir.stok?.id,
  stokKod: satir.stok?.kod,
  stokAd: satir.stok?.ad,
  stok: satir.stok && { ...satir.stok, satisFiyati: lira(satir.stok.satisFiyati) },
  aciklama: satir.aciklama,
  miktar: satir.miktar,
  birimFiyat: lira(satir.birimFiyat),
  tutar: lira(satirTutari(satir)),
})

/**
 * Works for stored lines and for lines just read from a request, which lets a preview and a saved
 * document come out alike. A missing rate is sent as 0 only where farklar holds 'oranSayilir';
 * elsewhere it stays missing. The number stands before the spread, so one that the financial line
 * brings along would win.
 */
function hesapYaz({ farklar }: Dunya, satirlar: readonly Satir[], kalemler: readonly MaliKalem[]) {
  const { araTutar, maliKalemler, tutar } = belgeHesapla(satirlar, kalemler)
  return {
    araTutar: lira(araTutar),
    tutar: lira(tutar),
    hareketler: satirlar.map(satirYaz),
    maliKalemler: maliKalemler.map((kalem, i) => ({
      siraNo: i + 1,
      ...kalem,
      oran: kalem.oran ?? (farklar.has('oranSayilir') ? 0 : undefined),
      matrah: lira(kalem.matrah),
      tutar: lira(kalem.tutar),
    })),
  }
}

/**
 * The common head of list rows and details. Only here are the paid and open amounts of a document
 * put beside its total, both taken from the ledger.
 */
function listeSatiri(dunya: Dunya, belge: TicariBelge) {
  const { hesap } = belge
  return {
    id: belge.id,
    belgeNo: belge.belgeNo,
    saticiBelgeNo: belge.saticiBelgeNo,
    cariHesapId: hesap.id,
    cariHesapKodu: hesap.hesapKodu,
    cariHesapAdi: gorunenAd(hesap),
    kartTuru: hesap.kartTuru,
    cariHesap: hesap,
    tarih: belge.tarih,
    vadeTarihi: gunBasi(belge.vade),
    tutar: lira(belge.tutar),
    odenen: lira(dunya.defter.odenen(belge)),
    kalanTutar: lira(dunya.defter.kalan(belge)),
    iptalMi: belge.iptal !== undefined,
  }
}

/**
 * Keeps cancelled documents in, because list and summary treat them differently. The date is cut
 * to its day before it is compared, so the hour of a document plays no part in the range.
 */
function suzulen(dunya: Dunya, islem: Islem, f: SatisBelgeOzetFiltreDTO): TicariBelge[] {
  const bulunan = dunya.belgeler.filter(
    (belge) =>
      belge.islem === islem &&
      (f.cariHesapId === undefined || belge.hesap.id === f.cariHesapId) &&
      aralikta(belge.tarih.toPlainDate(), f.tarihBaslangic, f.tarihBitis) &&
      bulunur(f.arama, belge.belgeNo, belge.saticiBelgeNo, gorunenAd(belge.hesap), belge.aciklama),
  )
  // The filter has already made a new array, so reversing in place leaves the order of
  // dunya.belgeler alone.
  return eskidenYeniye(bulunan).reverse()
}

/** What sales and purchases have in common. */
function ortakIslemler(islem: Islem) {
  return {
    liste(f: SatisBelgeGetAllByFilterDTO, dunya: Dunya) {
      // A document is open while anything is left to pay, so one paid in part is still open.
      const acik = (belge: TicariBelge) => dunya.defter.kalan(belge) > 0
      // The payment test compares two booleans: asking for Acik keeps documents with something
      // left, and another status keeps those with nothing left. Cancelled ones need iptalDahil.
      // All this comes before paging, so that the record count fits the filter.
      const bulunan = suzulen(dunya, islem, f).filter(
        (belge) =>
          (f.iptalDahil || !belge.iptal) &&
          (f.odemeDurumu === undefined || acik(belge) === (f.odemeDurumu === TicariBelgeOdemeDurumu.Acik)),
      )
      return sayfala(bulunan, f, (belge) => listeSatiri(dunya, belge))
    },

    ozet(f: SatisBelgeOzetFiltreDTO, dunya: Dunya) {
      // Cancelled documents would swell the turnover, so they never count here.
      const belgeler = suzulen(dunya, islem, f).filter((belge) => !belge.iptal)
      // Serves the whole period and each day alike. Adding in kuruş and dividing once keeps out
      // the drift of sums such as 0.1 + 0.2.
      const toplamlar = (liste: TicariBelge[]) => ({
        adet: liste.length,
        tutar: lira(topla(liste, (belge) => belge.tutar)),
        odenen: lira(topla(liste, (belge) => dunya.defter.odenen(belge))),
      })
      // A Map tells objects apart by identity, so two equal PlainDate values would open two
      // groups; their text makes one. Groups keep the order of the documents, newest day first.
      const gunler = Map.groupBy(belgeler, (belge) => belge.tarih.toPlainDate().toString())
      return {
        ...toplamlar(belgeler),
        odemeBekleyenAdet: belgeler.filter((belge) => dunya.defter.kalan(belge) > 0).length,
        kalan: lira(topla(belgeler, (belge) => dunya.defter.kalan(belge))),
        gunler: [...gunler].map(([gun, liste]) => ({
          tarih: gunBasi(Temporal.PlainDate.from(gun)),
          ...toplamlar(liste),
        })),
      }
    },

    detay(id: string, dunya: Dunya) {
      const belge = belgeBul(dunya, islem, id)
      // The later spread wins where both bring a field: the total shown is the one worked out from
      // the lines.
      return {
        ...listeSatiri(dunya, belge),
        ...hesapYaz(dunya, belge.satirlar, belge.maliKalemler),
        damga: belge.damga,
        aciklama: belge.aciklama,
        iptalNedeni: belge.iptal?.neden,
        iptalTarihi: belge.iptal?.tarih,
        tahsilatlar: bagliMakbuzlar(dunya, [belge]).map((makbuz) => bagliMakbuz(dunya, makbuz, [belge])),
      }
    },

    // A dry run that stores nothing. With an id, the stored lines are the base: those the request
    // leaves out still count, and their finer prices remain acceptable.
    hesapla(istek: SatisHesaplaDTO, dunya: Dunya) {
      const belge = istek.id ? belgeBul(dunya, islem, istek.id) : undefined
      const satirlar = satirlariOku(dunya, istek.hareketler, islem, belge?.satirlar)
      const hesap = hesapYaz(dunya, satirlar, maliKalemOku(dunya, istek.maliKalemler))
      const odenen = belge ? lira(dunya.defter.odenen(belge)) : 0
      const satista = islem === TicariIslemTip.Satis
      // The effect on the account: a sale puts it in debt, a purchase in credit.
      const cariSatir = {
        islemTip: satista ? CariIslemTip.Satis : CariIslemTip.Alis,
        ba: satista ? CariBATip.Borc : CariBATip.Alacak,
        tutar: hesap.tutar,
      }
      // Goes back to kuruş for an exact subtraction: 100.30 less 40.10 is 10030 - 4010 = 6020, so
      // 60.20. If the new total falls below what is paid, 50 against 80, the rest is 0 and not
      // -30.
      const kalanTutar = lira(Math.max(0, kurus(hesap.tutar) - kurus(odenen)))
      return { ...hesap, cariSatirlar: [cariSatir], odenen, kalanTutar }
    },
  }
}

const satis = ortakIslemler(TicariIslemTip.Satis)
const alis = ortakIslemler(TicariIslemTip.Alis)

export const ticariBelge: Sunan<SatisBelgeApi & AlisBelgeApi> = {
  apiSatisBelgeGetAllPost: (f, { dunya }) => satis.liste(f, dunya),
  apiAlisBelgeGetAllPost: (f, { dunya }) => alis.liste(f, dunya),
  apiSatisBelgeGetOzetPost: (f, { dunya }) => satis.ozet(f, dunya),
  apiAlisBelgeGetOzetPost: (f, { dunya }) => alis.ozet(f, dunya),
  apiSatisBelgeGetByIdGet: ({ id }, { dunya }) => satis.detay(id, dunya),
  apiAlisBelgeGetByIdGet: ({ id }, { dunya }) => alis.detay(id, dunya),
  apiSatisBelgeSonrakiSatisNoGet: (_, { dunya }) => ({ belgeNo: dunya.sonrakiNo('SAT') }),
  apiAlisBelgeSonrakiAlisNoGet: (_, { dunya }) => ({ belgeNo: dunya.sonrakiNo('ALM') }),
  apiSatisBelgeHesaplaPost: (istek, { dunya }) => satis.hesapla(istek, dunya),
  apiAlisBelgeHesaplaPost: (istek, { dunya }) => alis.hesapla(istek, dunya),
  apiSatisBelgeCreatePost: (istek, { dunya }) => olustur(dunya, TicariIslemTip.Satis, istek),
  apiAlisBelgeCreatePost: (istek, { dunya }) => olustur(dunya, TicariIslemTip.Alis, istek),
  // Taking money needs a right of its own, so the collection menu is asked for, and the key of the
  // payment demanded, before anything is written.
  apiSatisBelgeCreateWithPaymentPost(istek, { dunya, kullanici }) {
    menuIste(kullanici, MenuEnum.Tahsilat)
    gerekli(istek.tahsilatIslemAnahtari, 'Tahsilatın işlem anahtarı')
    return olusturVeOde(dunya, TicariIslemTip.Satis, istek)
  },
  // The purchase side of the same: money goes out, hence the payment-out menu and its own key.
  apiAlisBelgeCreateWithPaymentPost(istek, { dunya, kullanici }) {
    menuIste(kullanici, MenuEnum.Tediye)
    gerekli(istek.tediyeIslemAnahtari, 'Tediyenin işlem anahtarı')
    return olusturVeOde(dunya, TicariIslemTip.Alis, istek)
  },
  apiSatisBelgeUpdatePut: (istek, { dunya }) => guncelle(dunya, TicariIslemTip.Satis, istek),
  apiAlisBelgeUpdatePut: (istek, { dunya }) => guncelle(dunya, TicariIslemTip.Alis, istek),
  // Names no receipts, so iptalEt refuses as long as a live one is tied to the sale.
  apiSatisBelgeCancelPost: (istek, { dunya }) => iptalEt(dunya, TicariIslemTip.Satis, istek),
  apiAlisBelgeCancelPost: (istek, { dunya }) => iptalEt(dunya, TicariIslemTip.Alis, istek),
  // The receipts named here are cancelled together with the sale.
  apiSatisBelgeCancelWithPaymentsPost: (istek, { dunya }) =>
    iptalEt(dunya, TicariIslemTip.Satis, istek, istek.makbuzlar),
}
