/*
 * Serves the customer screens: the filtered list, the detail view, past stays, invitation codes
 * for the portal, and the photos on a customer's card. A customer is an account, and what is shown
 * is put together from that account, its stays and its ledger balance on each request. The code
 * counts on `dunya.konaklamalari` giving the latest stay first: the first entry decides the status
 * and the last one gives the first arrival. The detail view builds on the list row, so the two
 * agree on status and place.
 */
import type { MusteriApi } from '#product/api/api/musteri_api.ts'
import type { KonaklamaYerlesimOzetDTO } from '#product/api/model/konaklama.ts'
import type { MusteriListeDTO } from '#product/api/model/musteri.ts'
import { MusteriDurumu } from '#product/api/model/ortak.ts'
import { Ret } from '../../http/yanit.ts'
import { webTabani } from '../../uygulama.ts'
import { makbuzTutari, musteriMi } from '../dunya/defter.ts'
import { aktifMi, bul, type Dunya, yeri, yerMetni } from '../dunya/dunya.ts'
import type { Hesap, Konaklama, Yerlesim } from '../dunya/kayitlar.ts'
import { aralikta, bugun, gunBasi, once, simdi } from '../dunya/zaman.ts'
import { borcSuzgeci, konaklamaDurumu } from './konaklama_listesi.ts'
import { bulunur, enBuyukDosya, gerekli, gorunenAd, lira, liraOlsa, sayfala, yaziylaSirala } from './ortak.ts'
import type { Sunan } from './sunan.ts'

/** Missing for a customer who has not stayed yet. */
export function musteriDurumu(dunya: Dunya, hesap: Hesap): MusteriDurumu | undefined {
  // The latest stay alone decides between active and departed.
  const [son] = dunya.konaklamalari(hesap)
  if (!son) return undefined
  if (aktifMi(son)) return MusteriDurumu.Aktif
  // Only a positive balance makes a debtor: 150 gives BorcluAyrildi, while 0 or a credit gives
  // EskiMusteri.
  return dunya.defter.hesap(hesap).bakiye > 0 ? MusteriDurumu.BorcluAyrildi : MusteriDurumu.EskiMusteri
}

/**
 * Gives undefined when no stay is running, and the callers build on that to leave place and next
 * payment empty.
 */
export const suren = (dunya: Dunya, hesap: Hesap): Konaklama | undefined =>
  dunya.konaklamalari(hesap).find(aktifMi)

/** The place of a running stay as the lists word it; empty for who is not here. */
export function kaldigiYer(konaklama: Konaklama | undefined) {
  // An empty object and not undefined, so that callers can spread it and simply get no place
  // fields.
  if (!konaklama) return {}
  const { oda, yatak } = yeri(konaklama)
  return { kaldigiYer: yerMetni({ oda, yatak }), katAdi: oda.kat.ad, odaNo: oda.no, yatakNo: yatak?.no }
}

function satir(dunya: Dunya, hesap: Hesap): MusteriListeDTO {
  const { bakiye, gecikmis, sonTahsilat } = dunya.defter.hesap(hesap)
  const konaklama = suren(dunya, hesap)
  // The oldest stay, since the list runs from the latest back; undefined for someone who never
  // stayed.
  const ilk = dunya.konaklamalari(hesap).at(-1)
  // The account is spread first so that the worked-out fields below take precedence. `kimlik`
  // falls back to the passport number only when the national id is null or undefined; an empty
  // string would stand.
  return {
    ...hesap,
    tamAd: gorunenAd(hesap),
    kimlik: hesap.tcKimlikNo ?? hesap.pasaportNo,
    telefon: hesap.telefon1,
    durum: musteriDurumu(dunya, hesap),
    ...kaldigiYer(konaklama),
    kalanBorc: lira(bakiye),
    ilkGirisTarihi: ilk && gunBasi(ilk.giris),
    sonrakiOdemeTarihi: konaklama && gunBasi(konaklama.sonrakiOdeme),
    sonTahsilatTarihi: sonTahsilat?.tarih,
    sonTahsilatTutar: liraOlsa(sonTahsilat && makbuzTutari(sonTahsilat)),
    gecikmisBorcVar: gecikmis > 0,
  }
}

/**
 * One stretch of a stay in one place. A stretch that has not ended has no `bitisTarihi`.
 */
const yerlesim = (yer: Yerlesim): KonaklamaYerlesimOzetDTO => ({
  baslangicTarihi: gunBasi(yer.baslangic),
  bitisTarihi: yer.bitis && gunBasi(yer.bitis),
  katAdi: yer.oda.kat.ad,
  odaNo: yer.oda.no,
  yatakNo: yer.yatak?.no,
  yer: yerMetni(yer),
  degisiklikNedeni: yer.neden,
})

/**
 * `durum` is worked out without regard to cancellation, so a reader needs `iptalMi` beside it to
 * tell a cancelled stay.
 */
const gecmisSatiri = (dunya: Dunya, konaklama: Konaklama) => ({
  id: konaklama.id,
  girisTarihi: gunBasi(konaklama.giris),
  gercekCikisTarihi: konaklama.cikis && gunBasi(konaklama.cikis),
  durum: konaklamaDurumu(dunya, konaklama),
  odemePeriyodu: konaklama.periyot,
  sonrakiOdemeTarihi: gunBasi(konaklama.sonrakiOdeme),
  iptalMi: konaklama.iptal !== undefined,
  iptalNedeni: konaklama.iptal?.neden,
  yerlesimler: konaklama.yerlesimler.map(yerlesim),
})

export const musteri: Sunan<MusteriApi> = {
  apiMusteriGetAllPost(f, { dunya }) {
    const bulunan = dunya.hesaplar.filter(musteriMi).filter((hesap) => {
      const konaklama = suren(dunya, hesap)
      // Without a running stay `yer` is undefined, so any floor, room or bed filter leaves the
      // customer out, even if the last stay was in that very room.
      const yer = konaklama && yeri(konaklama)
      const { sonTahsilat } = dunya.defter.hesap(hesap)
      // Searched beside the name and the present place, so a phone or identity number finds the
      // customer as well.
      const kimlikler = [hesap.hesapKodu, hesap.telefon1, hesap.tcKimlikNo, hesap.pasaportNo]
      return (
        bulunur(f.arama, gorunenAd(hesap), yer && yerMetni(yer), ...kimlikler) &&
        (f.durum === undefined || musteriDurumu(dunya, hesap) === f.durum) &&
        borcSuzgeci(dunya, hesap, f.borcDurumu) &&
        (f.cariHesapId === undefined || hesap.id === f.cariHesapId) &&
        (f.katId === undefined || yer?.oda.kat.id === f.katId) &&
        (f.odaId === undefined || yer?.oda.id === f.odaId) &&
        (f.yatakId === undefined || yer?.yatak?.id === f.yatakId) &&
        aralikta(konaklama?.giris, f.girisTarihiBaslangic, f.girisTarihiBitis) &&
        aralikta(konaklama?.sonrakiOdeme, f.odemeTarihiBaslangic, f.odemeTarihiBitis) &&
        aralikta(sonTahsilat?.tarih.toPlainDate(), f.sonTahsilatTarihiBaslangic, f.sonTahsilatTarihiBitis)
      )
    })
    return sayfala(yaziylaSirala(bulunan, gorunenAd), f, (hesap) => satir(dunya, hesap))
  },

  apiMusteriGetDetayGet({ id }, { dunya }) {
    const hesap = bul(dunya.hesaplar, id, 'Müşteri')
    // The open documents are not narrowed by kind here, unlike in the receipt form, so each one
    // carries its `islem`.
    const { borc, alacak, bakiye, gecikmis, acikBelgeler } = dunya.defter.hesap(hesap)
    const konaklama = suren(dunya, hesap)
    // Status, place and first arrival are taken from the list row and not worked out a second
    // time.
    const bilgi = satir(dunya, hesap)
    return {
      cariHesapId: hesap.id,
      gorunenAd: gorunenAd(hesap),
      musteriDurumu: bilgi.durum,
      belgeler: hesap.belgeler,
      aktifKonaklama: konaklama && {
        id: konaklama.id,
        girisTarihi: gunBasi(konaklama.giris),
        odemePeriyodu: konaklama.periyot,
        katAdi: bilgi.katAdi,
        odaNo: bilgi.odaNo,
        yatakNo: bilgi.yatakNo,
        yerlesimler: konaklama.yerlesimler.map(yerlesim),
      },
      kaldigiYer: bilgi.kaldigiYer,
      gecmisKonaklamalar: dunya.konaklamalari(hesap).map((k) => gecmisSatiri(dunya, k)),
      toplamBorc: lira(borc),
      toplamOdenen: lira(alacak),
      kalanBorc: lira(bakiye),
      gecikmisBorc: lira(gecikmis),
      gecikmisBorcVar: gecikmis > 0,
      ilkGirisTarihi: bilgi.ilkGirisTarihi,
      sonrakiOdemeTarihi: bilgi.sonrakiOdemeTarihi,
      acikBorclar: acikBelgeler.map((belge) => ({
        belgeId: belge.id,
        belgeNo: belge.belgeNo,
        konaklamaId: belge.konaklama?.id,
        islem: belge.islem,
        vadeTarihi: gunBasi(belge.vade),
        donemBitis: belge.donem && gunBasi(belge.donem.bitis),
        tutar: lira(belge.tutar),
        odenenTutar: lira(dunya.defter.odenen(belge)),
        kalanTutar: lira(dunya.defter.kalan(belge)),
        gecikmis: once(belge.vade, bugun()),
      })),
    }
  },

  apiMusteriGetGecmisKonaklamalarPost(f, { dunya }) {
    // Running stays are left out unless `aktifDahil` is set. A status filter also drops cancelled
    // stays, so together with `iptalMi` true it finds nothing. An empty status or period list
    // matches none; only leaving it out lifts the filter. The search looks at every place of the
    // stay, not just the last. `filter` gives a new array, so the sort by latest arrival leaves
    // `dunya.konaklamalar` in its order.
    const bulunan = dunya.konaklamalar
      .filter(
        (konaklama) =>
          konaklama.hesap.id === f.cariHesapId &&
          (f.aktifDahil || !aktifMi(konaklama)) &&
          (!f.durumlar || (!konaklama.iptal && f.durumlar.includes(konaklamaDurumu(dunya, konaklama)))) &&
          (!f.periyotlar || f.periyotlar.includes(konaklama.periyot)) &&
          (f.iptalMi === undefined || f.iptalMi === (konaklama.iptal !== undefined)) &&
          bulunur(f.arama, ...konaklama.yerlesimler.map(yerMetni)) &&
          aralikta(konaklama.giris, f.girisBaslangic, f.girisBitis) &&
          aralikta(konaklama.cikis, f.cikisBaslangic, f.cikisBitis),
      )
      .sort((a, b) => Temporal.PlainDate.compare(b.giris, a.giris))
    return sayfala(bulunan, f, (konaklama) => gecmisSatiri(dunya, konaklama))
  },

  apiMusteriDavetKoduUretPost({ cariHesapId }, { dunya }) {
    const hesap = bul(dunya.hesaplar, cariHesapId, 'Müşteri')
    // The answer names the phone as the field to verify with, so a card without one cannot be
    // invited.
    if (!hesap.telefon1) throw new Ret(400, 'Müşterinin kartında telefon numarası yok.')
    // The first eight characters of a new id in capitals: an id starting 3f9a1c2b gives
    // H-3F9A1C2B.
    const kod = `H-${dunya.yeniId().slice(0, 8).toUpperCase()}`
    // The code stands after the # of the address, a part that browsers do not send to the server
    // when they load the page. The last validity is the start of the day seven days from today.
    return {
      kod,
      sonGecerlilik: gunBasi(bugun().add({ days: 7 })),
      dogrulamaAlani: 'telefon',
      epostaGonderildi: false,
      baglanUrl: `${webTabani}/portal/baglan#kod=${kod}`,
    }
  },

  apiMusteriBelgeYuklePost({ musteriId, belgeTipi, dosya, aciklama }, { dunya }) {
    const hesap = bul(dunya.hesaplar, musteriId, 'Müşteri')
    // Size and type are checked before an id is drawn, so a refused file leaves the card
    // unchanged.
    if (dosya.size > enBuyukDosya) throw new Ret(400, "Dosya boyutu 10 MB'ı aşamaz.")
    if (!dosya.type.startsWith('image/')) throw new Ret(400, 'Yalnız fotoğraf yüklenebilir.')
    const id = dunya.yeniId()
    // What goes on the card is a description of the file: name, size, kind and time.
    hesap.belgeler.push({
      id,
      belgeTipi,
      orijinalDosyaAdi: dosya.name,
      boyut: dosya.size,
      olusturmaTarihi: simdi(),
      aciklama,
    })
    return id
  },

  apiMusteriBelgeSilDelete({ id }, { dunya }) {
    // The request names only the document, so its owner is found by searching the cards of all
    // accounts.
    const hesap = dunya.hesaplar.find(({ belgeler }) => belgeler.some((belge) => belge.id === id))
    if (!hesap) throw new Ret(404, 'Belge bulunamadı.')
    hesap.belgeler = hesap.belgeler.filter((belge) => belge.id !== gerekli(id, 'Belge'))
    return id
  },
}
