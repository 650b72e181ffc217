/*
 * Answers the cash book, the open purchase documents of an account, the list of debtors and the
 * dashboard. All four are read-only: they take receipts, balances and open documents from dunya
 * and its defter and work the figures out anew on each request. Amounts stay unrounded through
 * sums and subtractions and pass through lira when the answer is built. The debtor list and the
 * dashboard both start from borclular, so they agree on who owes something.
 */
import type { DashboardApi } from '#product/api/api/dashboard_api.ts'
import type { KasaApi } from '#product/api/api/kasa_api.ts'
import type { RaporApi } from '#product/api/api/rapor_api.ts'
import { CariHesapKartTip, CariIslemTip, TicariIslemTip } from '#product/api/model/ortak.ts'
import { BorcluKonaklamaDurumu } from '#product/api/model/raporlar.ts'
import { makbuzTutari, paraAkisi, paraHesabiMi } from '../dunya/defter.ts'
import { bul, type Dunya } from '../dunya/dunya.ts'
import type { Hesap, Makbuz } from '../dunya/kayitlar.ts'
import { bugun, eskidenYeniye, gunBasi, once } from '../dunya/zaman.ts'
import { muhtelifOdemeler } from '../uret/hesaplar.ts'
import { dolulukTopla } from './doluluk.ts'
import { makbuzBulunur, makbuzSatiri } from './makbuz.ts'
import { kaldigiYer, musteriDurumu, suren } from './musteri.ts'
import { bulunur, gorunenAd, gunOku, lira, sayfala, topla } from './ortak.ts'
import type { Sunan } from './sunan.ts'

/** The lira that the receipts moved one way; only through one account, or by one kind of payment, where that is named. */
const akis = (
  makbuzlar: readonly Makbuz[],
  yon: 'giris' | 'cikis',
  { hesap, islemTip }: { hesap?: Hesap; islemTip?: CariIslemTip } = {},
): number =>
  lira(
    topla(
      makbuzlar.filter((makbuz) => islemTip === undefined || makbuz.islemTip === islemTip),
      (makbuz) => paraAkisi(makbuz, hesap)[yon],
    ),
  )

/** Whether the receipt stands in the cash book, also when it was cancelled. */
const paraOynadi = (makbuz: Makbuz, hesap?: Hesap): boolean =>
  makbuz.kalemler.some(({ karsiHesap }) =>
    [karsiHesap, makbuz.hesap].some((taraf) => taraf && (hesap ? taraf === hesap : paraHesabiMi(taraf))),
  )

/** Whoever owes the house: guests, and firms that buy from it. What was paid over the counter nobody owes. */
const borclular = (dunya: Dunya): Hesap[] => {
  // Other kinds of account are left out whatever their balance. Since the test is a balance above
  // zero, an account that is settled or in credit drops out as well.
  const turler: CariHesapKartTip[] = [
    CariHesapKartTip.Musteri,
    CariHesapKartTip.Satici,
    CariHesapKartTip.Diger,
  ]
  return dunya.hesaplar.filter(
    (hesap) =>
      turler.includes(hesap.kartTuru) &&
      hesap.unvan !== muhtelifOdemeler &&
      dunya.defter.hesap(hesap).bakiye > 0,
  )
}

/**
 * The last case is for those who stayed before and do not now. An account that has had no stay at
 * all passes for MevcutKonaklamasiOlmayan but not there, because it needs at least one stay on
 * record.
 */
function konaklamaSuzgeci(dunya: Dunya, hesap: Hesap, durum: BorcluKonaklamaDurumu | undefined): boolean {
  if (durum === undefined) return true
  const kaliyor = suren(dunya, hesap) !== undefined
  if (durum === BorcluKonaklamaDurumu.MevcutKonaklamasiOlan) return kaliyor
  if (durum === BorcluKonaklamaDurumu.MevcutKonaklamasiOlmayan) return !kaliyor
  return !kaliyor && dunya.konaklamalari(hesap).length > 0
}

export const kasa: Sunan<KasaApi & RaporApi & DashboardApi> = {
  apiKasaGetDefterPost(f, { dunya }) {
    const gun = gunOku(f.tarih, 'Tarih')
    // The search runs over the cash and bank accounts alone, so the id of a guest's account is not
    // accepted here.
    const hesap = f.hesapId
      ? bul(dunya.hesaplar.filter(paraHesabiMi), f.hesapId, 'Kasa/banka hesabı')
      : undefined
    const { Nakit, KrediKarti, HavaleEft } = CariIslemTip
    // The totals below are taken from this set, before the text search, so searching changes the
    // rows but not the sums. The payment type does narrow it: with KrediKarti chosen, the cash
    // figures come out as zero.
    const gunluk = dunya.defter
      .gununMakbuzlari(gun)
      .filter(
        (makbuz) => paraOynadi(makbuz, hesap) && (f.islemTip === undefined || makbuz.islemTip === f.islemTip),
      )
    // Sorted from oldest to newest and then turned round, so the latest receipt comes first.
    const satirlar = eskidenYeniye(gunluk.filter((makbuz) => makbuzBulunur(f.arama, makbuz))).reverse()
    const { pageData, ...sayfa } = sayfala(satirlar, f, (makbuz) => {
      // A cancelled receipt still has a row, and the copy without iptal lets that row show the
      // amount it once moved. The totals pass the receipt as it stands. The stored receipt is not
      // touched, since the change is made on a copy.
      const { giris, cikis } = paraAkisi({ ...makbuz, iptal: undefined }, hesap)
      return makbuzSatiri(dunya, makbuz, hesap ? giris + cikis : undefined)
    })
    return {
      tarih: gunBasi(gun),
      hesapId: hesap?.id,
      hesapAd: hesap && gorunenAd(hesap),
      kasaHesabiYok: false,
      sonKapanisZamani: dunya.sonKasaKapama,
      acikBelgeVarMi: gunluk.length > 0,
      islemTipFiltre: f.islemTip,
      toplamGiris: akis(gunluk, 'giris', { hesap }),
      toplamCikis: akis(gunluk, 'cikis', { hesap }),
      nakitGiris: akis(gunluk, 'giris', { hesap, islemTip: Nakit }),
      nakitCikis: akis(gunluk, 'cikis', { hesap, islemTip: Nakit }),
      kartGiris: akis(gunluk, 'giris', { hesap, islemTip: KrediKarti }),
      havaleGiris: akis(gunluk, 'giris', { hesap, islemTip: HavaleEft }),
      haftalikGunler: [6, 5, 4, 3, 2, 1, 0].map((geri) => {
        // geri runs from 6 down to 0, so the days come oldest first and end with the requested
        // one: for the 10th, the 4th to the 10th. These figures follow the chosen account but not
        // the payment type.
        const o = gun.subtract({ days: geri })
        const makbuzlar = dunya.defter.gununMakbuzlari(o)
        return {
          tarih: gunBasi(o),
          giris: akis(makbuzlar, 'giris', { hesap }),
          cikis: akis(makbuzlar, 'cikis', { hesap }),
        }
      }),
      satirlar: pageData,
      ...sayfa,
    }
  },

  // Lists the purchases the house has not fully settled with this account. The paid and remaining
  // parts come from the ledger for each document, not from fields stored on it.
  apiKasaGetAcikAlisBelgeleriGet({ cariHesapId }, { dunya }) {
    const hesap = bul(dunya.hesaplar, cariHesapId, 'Cari hesap')
    return dunya.defter
      .hesap(hesap)
      .acikBelgeler.filter((belge) => belge.islem === TicariIslemTip.Alis)
      .map((belge) => ({
        id: belge.id,
        belgeNo: belge.belgeNo,
        saticiBelgeNo: belge.saticiBelgeNo,
        tarih: belge.tarih,
        vadeTarihi: gunBasi(belge.vade),
        tutar: lira(belge.tutar),
        odenen: lira(dunya.defter.odenen(belge)),
        kalan: lira(dunya.defter.kalan(belge)),
        aciklama: belge.aciklama,
      }))
  },

  apiRaporGetBorcluListesiPost(f, { dunya }) {
    // Reads the ledger's view of an account; the filter, the sort, the rows and the totals share
    // it, so they cannot disagree about a balance.
    const durum = (hesap: Hesap) => dunya.defter.hesap(hesap)
    const bulunan = borclular(dunya)
      .filter(
        (hesap) =>
          bulunur(f.arama, gorunenAd(hesap), hesap.hesapKodu, hesap.telefon1) &&
          (f.cariHesapId === undefined || hesap.id === f.cariHesapId) &&
          (!f.yalnizGecikmis || durum(hesap).gecikmis > 0) &&
          konaklamaSuzgeci(dunya, hesap, f.konaklamaDurumu),
      )
      .sort((a, b) => durum(b).bakiye - durum(a).bakiye)
    // The largest debt comes first unless the first sort entry says azalan is false, whichever
    // field it names. Reversing in place is harmless because filter has already made a new array.
    if (f.siralama?.[0]?.azalan === false) bulunan.reverse()
    const { pageData, ...sayfa } = sayfala(bulunan, f, (hesap) => {
      const { bakiye, gecikmis, gecikmisBelgeler, acikBelgeler } = durum(hesap)
      const konaklama = suren(dunya, hesap)
      // Stays undefined without an overdue amount, and the delay is then 0 days. With a first
      // overdue document due on the 1st and today the 11th, until gives 10.
      const enEski = gecikmis > 0 ? gecikmisBelgeler[0]?.vade : undefined
      // What is owed falls due by its documents: the next rent of the stay is not written yet.
      const siradaki = acikBelgeler.find(
        (belge) => belge.islem !== TicariIslemTip.Alis && !once(belge.vade, bugun()),
      )
      // Taken from the first stay listed for the account, not from the running one, so a guest who
      // has already left can show a leaving date too.
      const cikis = dunya.konaklamalari(hesap)[0]?.cikis
      return {
        cariHesapId: hesap.id,
        hesapKodu: hesap.hesapKodu,
        ad: hesap.ad,
        soyad: hesap.soyad,
        musteriAdi: gorunenAd(hesap),
        telefon: hesap.telefon1,
        durum: musteriDurumu(dunya, hesap),
        ...kaldigiYer(konaklama),
        kalanBorc: lira(bakiye),
        gecikmisTutar: lira(gecikmis),
        gecikmisBorcVar: gecikmis > 0,
        gecikmeGun: enEski ? enEski.until(bugun()).days : 0,
        acikBelgeSayisi: acikBelgeler.length,
        sonrakiOdemeTarihi: siradaki && gunBasi(siradaki.vade),
        enEskiGecikmisVade: enEski && gunBasi(enEski),
        aktifKonaklamaId: konaklama?.id,
        cikisTarihi: cikis && gunBasi(cikis),
      }
    })
    // Count and totals cover all the debtors found, not just the page in satirlar.
    return {
      adet: bulunan.length,
      toplamKalanBorc: lira(topla(bulunan, (hesap) => durum(hesap).bakiye)),
      toplamGecikmisBorc: lira(topla(bulunan, (hesap) => durum(hesap).gecikmis)),
      satirlar: pageData,
      ...sayfa,
    }
  },

  // Gathers today's occupancy, arrivals, departures and money movements, together with what is
  // owed in total and what falls due this month.
  apiDashboardGetGet(_, { dunya }) {
    const gun = bugun()
    const { toplamKapasite, doluSayisi } = dolulukTopla(dunya, dunya.odalar)
    const makbuzlar = dunya.defter.gununMakbuzlari(gun)
    const borclu = borclular(dunya)
    const alacak = topla(borclu, (hesap) => dunya.defter.hesap(hesap).bakiye)
    const gecikmis = topla(borclu, (hesap) => dunya.defter.hesap(hesap).gecikmis)
    // Year and month are both compared, or the same month of another year would be counted.
    // Purchases are left out because they are money the house pays.
    const buAy = dunya.belgeler.filter(
      (belge) =>
        !belge.iptal &&
        belge.islem !== TicariIslemTip.Alis &&
        belge.vade.month === gun.month &&
        belge.vade.year === gun.year,
    )
    const beklenen = topla(buAy, (belge) => belge.tutar)
    // What was collected is derived from this: with 1000 expected and 300 still open, 700 is shown
    // as collected, whenever the payment was made.
    const kalan = topla(buAy, (belge) => dunya.defter.kalan(belge))
    // Occupancy is rounded to one decimal: 7 of 30 gives round(233.3) / 10 = 23.3, and the floor
    // of 1 avoids dividing by zero when there are no places. For the latest movements the last 50
    // receipts in the list are sorted by time, and the newest 10 of them are shown, newest first.
    return {
      toplamKapasite,
      toplamDolu: doluSayisi,
      dolulukOrani: Math.round((doluSayisi * 1000) / Math.max(1, toplamKapasite)) / 10,
      bugunGiris: dunya.konaklamalar.filter((k) => !k.iptal && k.giris.equals(gun)).length,
      bugunCikis: dunya.konaklamalar.filter((k) => !k.iptal && k.cikis?.equals(gun)).length,
      katlar: dunya.katlar.map((kat) => ({ katAdi: kat.ad, ...dolulukTopla(dunya, kat.odalar) })),
      bugunkuTahsilat: akis(makbuzlar, 'giris'),
      bugunkuGider: akis(makbuzlar, 'cikis'),
      beklenenTutar: lira(beklenen),
      tahsilEdilenTutar: lira(beklenen - kalan),
      kalanTutar: lira(kalan),
      gecikmisTutar: lira(gecikmis),
      toplamAlacak: lira(alacak),
      vadesiGecmisAlacak: lira(gecikmis),
      vadesiGelmemisAlacak: lira(alacak - gecikmis),
      sonHareketler: eskidenYeniye(dunya.makbuzlar.slice(-50))
        .slice(-10)
        .reverse()
        .map((makbuz) => ({
          tarih: makbuz.tarih,
          belgeTuru: makbuz.tur,
          tutar: lira(makbuzTutari(makbuz)),
          islemTip: makbuz.islemTip,
          kisiAdi: gorunenAd(makbuz.hesap),
          belgeNo: makbuz.belgeNo,
        })),
    }
  },
}
