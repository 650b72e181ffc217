/*
 * Serves the account cards and what the ledger says about them: lists, a summary, movements, QR
 * codes, and creating or changing a card. Balances are read from `dunya.defter` for each answer,
 * not from the card, and amounts pass through `lira` on their way out. Where an existing card
 * needs a permission, `bul` comes first, because the card itself tells which type to ask for.
 * Changes to an existing card check `damga` before touching it and call `dunya.degisti`
 * afterwards.
 */
import type { CariHesapApi } from '#product/api/api/cari_hesap_api.ts'
import type { CariHesapCreateDTO, CariHesapHareketSatirDTO } from '#product/api/model/cari_hesap.ts'
import { CariBATip, CariBelgeTip, type CariHesapKartTip, TicariIslemTip } from '#product/api/model/ortak.ts'
import { Ret } from '../../http/yanit.ts'
import { webTabani } from '../../uygulama.ts'
import { type Hareket, makbuzTutari, musteriMi } from '../dunya/defter.ts'
import { bul, type Dunya, damgaDenetle } from '../dunya/dunya.ts'
import type { Hesap, TicariBelge } from '../dunya/kayitlar.ts'
import { aralikta, bugun, eskidenYeniye, once } from '../dunya/zaman.ts'
import { hesapOnEki, qrKoduUret } from '../uret/hesaplar.ts'
import { kartIste } from '../yetkiler.ts'
import { kilitliMi } from './konaklama_iptali.ts'
import { musteriDurumu } from './musteri.ts'
import {
  belgeOzeti,
  bulunur,
  gerekli,
  gorunenAd,
  lira,
  liraOlsa,
  sayfala,
  topla,
  yaziylaSirala,
} from './ortak.ts'
import type { Sunan } from './sunan.ts'

/**
 * The cast relies on a movement having a document or a receipt; with neither, callers would fail
 * on reading `tarih`. If both are set, the document wins.
 */
const kaynak = (hareket: Hareket) =>
  (hareket.belge ?? hareket.makbuz) as NonNullable<Hareket['belge' | 'makbuz']>

/** The lines of an account, the latest first. */
const hareketler = (dunya: Dunya, hesap: Hesap): Hareket[] =>
  eskidenYeniye(
    dunya.defter.hesap(hesap).hareketler.map((hareket) => ({ hareket, tarih: kaynak(hareket).tarih })),
  )
    .reverse()
    .map(({ hareket }) => hareket)

function hareketSatiri(dunya: Dunya, hareket: Hareket): CariHesapHareketSatirDTO {
  const { belge, makbuz, kalem, karsiHesap } = hareket
  // A movement that comes from a receipt line points to the document which that line settles, so
  // the row can show it; a line without a document leaves `kaynakBelge` undefined.
  const ilgili = belge ?? kalem?.belge
  return {
    id: kalem?.id ?? belge?.id,
    belgeId: kaynak(hareket).id,
    tarih: kaynak(hareket).tarih,
    belgeTuru: makbuz?.tur,
    ba: hareket.ba,
    tutar: lira(hareket.tutar),
    islemTip: hareket.islemTip,
    karsiHesapId: karsiHesap?.id,
    karsiHesapAd: karsiHesap && gorunenAd(karsiHesap),
    karsiHesap,
    aciklama: kalem?.aciklama ?? kaynak(hareket).aciklama,
    belgeNo: kaynak(hareket).belgeNo,
    iptalMi: kaynak(hareket).iptal !== undefined,
    kilitli: makbuz !== undefined && kilitliMi(dunya, makbuz),
    kaynakBelge: ilgili && belgeOzeti(dunya, ilgili),
  }
}

/**
 * Takes the highest number in use among the codes of this card type and adds one, so gaps are not
 * filled: 3 and 12 give 0013, and no card at all gives 0001. `slice(1)` relies on a prefix of one
 * character. A code whose rest is not a number counts as 0.
 */
function sonrakiKod(dunya: Dunya, kartTuru: CariHesapKartTip): string {
  const onEk = hesapOnEki.oku(kartTuru)
  const sayilar = dunya.hesaplar
    .filter((hesap) => hesap.kartTuru === kartTuru && hesap.hesapKodu.startsWith(onEk))
    .map((hesap) => Number(hesap.hesapKodu.slice(1)) || 0)
  return `${onEk}${String(Math.max(0, ...sayilar) + 1).padStart(4, '0')}`
}

/** Refuses a card without a name, and a code or an identity number that another card has. */
function kartiDenetle(dunya: Dunya, kart: CariHesapCreateDTO, kendisi?: Hesap): void {
  if (!kart.unvan && !kart.ad) throw new Ret(400, 'Ad ya da unvan girin.')
  // `kendisi` keeps a card that is being changed from clashing with itself. A code must be unique
  // across all card types, an identity number just within its own type, so one person may have
  // cards of different types. Empty values are not compared.
  const baskasi = dunya.hesaplar.find(
    (hesap) =>
      hesap !== kendisi &&
      ((kart.hesapKodu && hesap.hesapKodu === kart.hesapKodu) ||
        (kart.tcKimlikNo && hesap.kartTuru === kart.kartTuru && hesap.tcKimlikNo === kart.tcKimlikNo)),
  )
  if (!baskasi) return
  // If both the code and the identity number clash with the same card, the message names the code.
  const ne = kart.hesapKodu === baskasi.hesapKodu ? 'hesap kodu' : 'T.C. kimlik numarası'
  throw new Ret(400, `Bu ${ne} başka bir kartta kayıtlı: ${gorunenAd(baskasi)}.`)
}

export const cariHesap: Sunan<CariHesapApi> = {
  apiCariHesapGetAllPost(f, { dunya, kullanici }) {
    if (f.sanalAlanlariHesapla) for (const tur of f.kartTurleri ?? []) kartIste(kullanici, tur)
    const bulunan = dunya.hesaplar.filter(
      (hesap) =>
        (f.kartTuru === undefined || hesap.kartTuru === f.kartTuru) &&
        (!f.kartTurleri || f.kartTurleri.includes(hesap.kartTuru)) &&
        (f.kimlikTuru === undefined || hesap.kimlikTuru === f.kimlikTuru) &&
        bulunur(f.arama, gorunenAd(hesap), hesap.hesapKodu, hesap.telefon1, hesap.tcKimlikNo, hesap.vergiNo),
    )
    // Counted before the `aktif` filter, so the totals stay the same whichever state is being
    // listed: with 10 matches of which 7 are active, asking for the active ones pages through 7
    // cards but still reports 10, 7 and 3.
    const aktifKayit = bulunan.filter((hesap) => hesap.aktif).length
    const secilen = bulunan.filter((hesap) => f.aktif === undefined || hesap.aktif === f.aktif)
    const sayfa = sayfala(yaziylaSirala(secilen, gorunenAd), f, (hesap) => ({
      ...hesap,
      musteriDurumu: musteriMi(hesap) ? musteriDurumu(dunya, hesap) : undefined,
      bakiye: f.sanalAlanlariHesapla ? lira(dunya.defter.hesap(hesap).bakiye) : undefined,
    }))
    return { ...sayfa, toplamKayit: bulunan.length, aktifKayit, pasifKayit: bulunan.length - aktifKayit }
  },

  apiCariHesapGetByIdGet({ id, sanalAlanlariHesapla }, { dunya, kullanici }) {
    const hesap = bul(dunya.hesaplar, id, 'Cari hesap')
    // The right is needed for the figures, not for the plain card, whose answer leaves out debit,
    // credit, balance and the QR address.
    if (sanalAlanlariHesapla) kartIste(kullanici, hesap.kartTuru)
    const { borc, alacak, bakiye } = dunya.defter.hesap(hesap)
    return {
      ...hesap,
      gorunenAd: gorunenAd(hesap),
      musteriDurumu: musteriMi(hesap) ? musteriDurumu(dunya, hesap) : undefined,
      ...(sanalAlanlariHesapla && {
        qrAdresi: `${webTabani}/musteriler/qr#${hesap.qrKodu}`,
        borc: lira(borc),
        alacak: lira(alacak),
        bakiye: lira(bakiye),
      }),
    }
  },

  apiCariHesapGetOzetGet({ id }, { dunya, kullanici }) {
    const hesap = bul(dunya.hesaplar, id, 'Cari hesap')
    kartIste(kullanici, hesap.kartTuru)
    const { borc, alacak, bakiye, acikBelgeler } = dunya.defter.hesap(hesap)
    // Only documents fall due, and no more of them than the balance leaves open.
    const acik = acikBelgeler.filter((belge) => bakiye < 0 === (belge.islem === TicariIslemTip.Alis))
    // A document that is due today is not overdue yet.
    const gecenler = acik.filter((belge) => once(belge.vade, bugun()))
    // Credit that is not tied to a document can make the balance smaller than the sum of the open
    // documents, hence the cap. With a balance of 500, overdue documents of 300 and 800 open in
    // total, 300 is overdue and 500 - 300 = 200 is not yet due. With a balance of 200, the whole
    // 200 is overdue and nothing is left for later.
    const kalan = (belgeler: TicariBelge[]) =>
      Math.min(
        Math.abs(bakiye),
        topla(belgeler, (belge) => dunya.defter.kalan(belge)),
      )
    const gecen = kalan(gecenler)
    // `hareketler` gives the latest first, so `find` stops at the most recent match. Comparing
    // `m.hesap` leaves out receipts in which this account is merely the other side, and the
    // comparison with `TediyeMakbuzu` relies on the numeric order of the enum.
    const son = hareketler(dunya, hesap)
      .map(({ makbuz }) => makbuz)
      .find((m) => m && !m.iptal && m.hesap === hesap && m.tur <= CariBelgeTip.TediyeMakbuzu)
    return {
      borc: lira(borc),
      alacak: lira(alacak),
      bakiye: lira(bakiye),
      vadesiGecen: lira(gecen),
      vadesiGelmemis: lira(kalan(acik) - gecen),
      gecikmisAdet: gecen > 0 ? gecenler.length : 0,
      gecikmisGun: gecen > 0 ? gecenler[0]?.vade.until(bugun()).days : 0,
      sonTahsilatTarihi: son?.tarih,
      sonTahsilatTutari: liraOlsa(son && makbuzTutari(son)),
      sonTahsilatOdemeTuru: son?.islemTip,
      sonTahsilatTediyeMi: son?.tur === CariBelgeTip.TediyeMakbuzu,
    }
  },

  apiCariHesapGetHareketlerPost(f, { dunya, kullanici }) {
    const hesap = bul(dunya.hesaplar, f.hesapId, 'Cari hesap')
    kartIste(kullanici, hesap.kartTuru)
    // Once `belgeTurleri` is given, movements without a receipt drop out, since they have no
    // receipt type to match.
    const bulunan = hareketler(dunya, hesap).filter(
      (hareket) =>
        aralikta(kaynak(hareket).tarih.toPlainDate(), f.tarihBaslangic, f.tarihBitis) &&
        (!f.belgeTurleri || (hareket.makbuz && f.belgeTurleri.includes(hareket.makbuz.tur))) &&
        (!f.yonler || f.yonler.includes(hareket.ba)) &&
        (!f.islemTipleri || f.islemTipleri.includes(hareket.islemTip)) &&
        bulunur(f.arama, kaynak(hareket).belgeNo, kaynak(hareket).aciklama),
    )
    // Cancelled movements stay visible in the rows but do not count in the totals. The totals
    // cover everything that matches the filter, not just the page shown.
    const gecerli = bulunan.filter((hareket) => !kaynak(hareket).iptal)
    const taraf = (ba: CariBATip) =>
      topla(
        gecerli.filter((hareket) => hareket.ba === ba),
        (hareket) => hareket.tutar,
      )
    const { pageData, ...sayfa } = sayfala(bulunan, f, (hareket) => hareketSatiri(dunya, hareket))
    return {
      hesapId: hesap.id,
      hesapAd: gorunenAd(hesap),
      toplamGiris: lira(taraf(CariBATip.Borc)),
      toplamCikis: lira(taraf(CariBATip.Alacak)),
      net: lira(taraf(CariBATip.Borc) - taraf(CariBATip.Alacak)),
      satirlar: pageData,
      ...sayfa,
    }
  },

  apiCariHesapQrIleBulPost({ kod }, { dunya }) {
    // The scanned code is put in upper case, so a stored code must not contain lower case letters
    // or it would not be found. An unknown code gives undefined, not an error.
    const hesap = dunya.hesaplar.find((aday) => aday.qrKodu === kod?.toUpperCase())
    return hesap && { ...hesap, gorunenAd: gorunenAd(hesap), musteriDurumu: musteriDurumu(dunya, hesap) }
  },

  apiCariHesapQrKoduYenilePost({ id, damga }, { dunya, kullanici }) {
    const hesap = bul(dunya.hesaplar, id, 'Cari hesap')
    kartIste(kullanici, hesap.kartTuru)
    damgaDenetle(hesap, damga)
    // Replaces the old code at once: a lookup with it no longer finds this card.
    hesap.qrKodu = qrKoduUret(dunya.rastgele)
    dunya.degisti(hesap)
    return { id: hesap.id, damga: hesap.damga }
  },

  apiCariHesapCreatePost({ islemAnahtari, kodOtomatik, ...kart }, { dunya, kullanici }) {
    gerekli(islemAnahtari, 'İşlem anahtarı')
    const kartTuru = gerekli(kart.kartTuru, 'Kart türü')
    kartIste(kullanici, kartTuru)
    kartiDenetle(dunya, kart)
    const hesapKodu = kodOtomatik ? sonrakiKod(dunya, kartTuru) : gerekli(kart.hesapKodu, 'Hesap kodu')
    // Spread after `kart`, so a request cannot bring its own id, stamp or QR code.
    const kimlik = { id: dunya.yeniId(), damga: dunya.yeniDamga(), qrKodu: qrKoduUret(dunya.rastgele) }
    const hesap: Hesap = {
      ...kart,
      ...kimlik,
      kartTuru,
      hesapKodu,
      aktif: kart.aktif !== false,
      belgeler: [],
    }
    dunya.hesaplar.push(hesap)
    return { id: hesap.id, damga: hesap.damga, hesapKodu }
  },

  apiCariHesapUpdatePost(kart, { dunya, kullanici }) {
    const hesap = bul(dunya.hesaplar, kart.id, 'Cari hesap')
    kartIste(kullanici, hesap.kartTuru)
    damgaDenetle(hesap, kart.damga)
    kartiDenetle(dunya, kart, hesap)
    // Read before the loop below deletes the fields. The object itself is kept and refilled
    // because receipts refer to it by identity, as `m.hesap === hesap` in the summary shows; a new
    // object would lose them.
    const { id, hesapKodu, kartTuru, qrKodu, belgeler } = hesap
    const korunan = { id, damga: '', kartTuru, qrKodu, belgeler }
    // The card comes whole: what it leaves out is empty now.
    for (const alan of Object.keys(hesap)) delete hesap[alan as keyof Hesap]
    // `korunan` follows `kart`, so the request cannot change the id, the card type, the QR code or
    // the documents. A missing code falls back to the old one instead of being emptied.
    Object.assign(hesap, kart, korunan, {
      hesapKodu: kart.hesapKodu ?? hesapKodu,
      aktif: kart.aktif !== false,
    })
    dunya.degisti(hesap)
    return { id, damga: hesap.damga }
  },
}
