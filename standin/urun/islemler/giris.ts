/*
 * Starts a stay. The form and the list of free beds offer what can be chosen, and both the
 * calculation and the check-in go through `konaklamaTaslagi`, so a request that one refuses is
 * refused by the other for the same reasons. The calculation throws the draft away; the check-in
 * stores it and writes the first rents. `bosYataklar` looks at who holds a bed now, whereas
 * `yeriDenetle` compares dates and so also covers a check-in in the past.
 */
import type { KonaklamaApi } from '#product/api/api/konaklama_api.ts'
import type { GirisRequestDTO, OdaSecenekDTO } from '#product/api/model/konaklama_islemleri.ts'
import { KiralamaTipi } from '#product/api/model/ortak.ts'
import { Ret } from '../../http/yanit.ts'
import { musteriMi } from '../dunya/defter.ts'
import { aktifMi, bul, type Dunya, yerMetni } from '../dunya/dunya.ts'
import type { Gun, Konaklama, Oda, Yatak, Yerlesim } from '../dunya/kayitlar.ts'
import { bekleyenDonemler, donemFiyati, yerFiyati } from '../dunya/kira.ts'
import { bugun, gunBasi, once } from '../dunya/zaman.ts'
import { gerekli, gorunenAd, gunOku, lira, liraOlsa, topla, yaziylaSirala } from './ortak.ts'
import type { Sunan } from './sunan.ts'

export const bosYataklar = (dunya: Dunya, oda: Oda): Yatak[] =>
  oda.aktif ? oda.yataklar.filter((yatak) => yatak.aktif && !dunya.doluluk.has(yatak)) : []

/** The rooms with a free bed, and the one that was asked for. */
export function odaSecenekleri(dunya: Dunya, odaId?: string): OdaSecenekDTO[] {
  return dunya.odalar.flatMap((oda) => {
    const bos = bosYataklar(dunya, oda).length
    // A full room is kept if it is the one asked for, so that a form opened for it can still show
    // it, marked as full.
    if (bos === 0 && oda.id !== odaId) return []
    const durum = bos === 0 ? 'dolu' : `${bos} boş yatak`
    const metin = `Oda ${oda.no} · ${oda.kat.ad} · ${durum}`
    return [{ id: oda.id, metin, odaMetni: oda.no, katId: oda.kat.id, dolu: bos === 0 }]
  })
}

/** Refuses a place that somebody holds on the day or later. */
export function yeriDenetle(
  dunya: Dunya,
  { oda, yatak }: Pick<Yerlesim, 'oda' | 'yatak'>,
  gun: Gun,
  haric?: Konaklama,
) {
  if (!oda.aktif || yatak?.aktif === false) throw new Ret(400, 'Seçilen yer kullanımda değil.')
  // Renting the whole room claims each of its beds, so a single guest in one of them is enough to
  // refuse it.
  const tutulan = yatak ? [yatak] : oda.yataklar
  for (const konaklama of dunya.konaklamalar) {
    // `haric` lets a caller leave out one stay, which would otherwise be in the way of itself.
    if (konaklama.iptal || konaklama === haric) continue
    for (const y of konaklama.yerlesimler) {
      // A stay without a bed holds the whole room and clashes with any bed in it. The end day is
      // already free: a place held until the 10th can be taken from the 10th, but not from the
      // 9th. Without `bitis` the place is held with no end.
      if (y.oda !== oda || (y.yatak && !tutulan.includes(y.yatak)) || (y.bitis && !once(gun, y.bitis)))
        continue
      // An ended stay can still be in the way when the check-in is dated back, and then a later
      // day helps; with an active one the user needs another place.
      throw aktifMi(konaklama)
        ? new Ret(409, `${yerMetni({ oda, yatak })} dolu. Başka bir yer seçin.`)
        : new Ret(400, `${yerMetni({ oda, yatak })} bu tarihte doluydu. Daha sonraki bir gün seçin.`)
    }
  }
}

/** The stay that a request asks for, checked but not yet stored. */
function konaklamaTaslagi(dunya: Dunya, istek: GirisRequestDTO): Konaklama {
  // The search covers customers alone, so the id of another kind of card is reported as not found.
  const hesap = bul(dunya.hesaplar.filter(musteriMi), gerekli(istek.cariHesapId, 'Müşteri'), 'Müşteri')
  if (!hesap.aktif) throw new Ret(400, `${gorunenAd(hesap)} pasif; giriş yapılamaz.`)
  const oda = bul(dunya.odalar, gerekli(istek.odaId, 'Oda'), 'Oda')
  const butun = istek.kiralamaTipi === KiralamaTipi.TumOda
  const yatak = butun ? undefined : bul(oda.yataklar, gerekli(istek.yatakId, 'Yatak'), 'Yatak')
  const periyot = gerekli(istek.odemePeriyodu, 'Ödeme periyodu')
  const giris = gunOku(istek.girisTarihi, 'Giriş tarihi')
  const yer = { oda, yatak, baslangic: giris }
  // Compared with undefined on purpose: a price of 0 is valid and makes the stay free of charge.
  if (donemFiyati(yerFiyati(yer), periyot) === undefined)
    throw new Ret(400, 'Seçilen yer için bu ödeme periyodunun fiyatı tanımlı değil.')
  yeriDenetle(dunya, yer, giris)
  if (dunya.konaklamalari(hesap).some(aktifMi))
    throw new Ret(400, 'Bu müşterinin zaten aktif bir konaklaması var.')
  // `sonrakiOdeme` begins at the check-in day because no period has been written yet, and
  // `odemeGunu` keeps the day of the month, 31 for a check-in on the 31st.
  return {
    id: dunya.yeniId(),
    damga: dunya.yeniDamga(),
    hesap,
    periyot,
    giris,
    sonrakiOdeme: giris,
    odemeGunu: giris.day,
    notlar: istek.notlar,
    yerlesimler: [yer],
  }
}

/** The first period is written at once, also for a check-in in the future; for one in the past all that have begun. */
const ilkDonemler = (konaklama: Konaklama) =>
  bekleyenDonemler(konaklama, once(bugun(), konaklama.giris) ? konaklama.giris : bugun())

export const giris = {
  apiKonaklamaGetGirisFormSecenekleriGet({ odaId }, { dunya }) {
    // The same conditions that `konaklamaTaslagi` checks, so the form does not offer a customer
    // who would be refused.
    const musteriler = dunya.hesaplar.filter(
      (hesap) => musteriMi(hesap) && hesap.aktif && !dunya.konaklamalari(hesap).some(aktifMi),
    )
    return {
      musteriler: yaziylaSirala(musteriler, gorunenAd).map((m) => ({ id: m.id, metin: gorunenAd(m) })),
      katlar: dunya.katlar.map((kat) => ({
        id: kat.id,
        metin: kat.ad,
        dolu: kat.odalar.every((oda) => bosYataklar(dunya, oda).length === 0),
      })),
      odalar: odaSecenekleri(dunya, odaId),
      sonrakiBelgeNo: dunya.sonrakiNo('KIR'),
    }
  },

  apiKonaklamaBosYataklarGet({ odaId }, { dunya }) {
    const oda = bul(dunya.odalar, odaId, 'Oda')
    const bos = bosYataklar(dunya, oda)
    const yataklar = oda.yataklar.filter((yatak) => yatak.aktif)
    // `bos` leaves out beds that are out of service but `oda.yataklar` does not, so one such bed
    // rules out the whole room: with 4 beds and 3 usable, 3 is not 4. A monthly price for the room
    // is required as well.
    return {
      odaTamDolu: bos.length === 0,
      yatakSayisi: yataklar.length,
      tumOdaSecilebilir: oda.fiyat.aylik !== undefined && bos.length === oda.yataklar.length,
      odaAylik: liraOlsa(oda.fiyat.aylik),
      odaHaftalik: liraOlsa(oda.fiyat.haftalik),
      odaGunluk: liraOlsa(oda.fiyat.gunluk),
      yataklar: yataklar.map((yatak) => ({
        id: yatak.id,
        no: `Yatak ${yatak.no}`,
        dolu: !bos.includes(yatak),
        aylik: liraOlsa(yatak.fiyat.aylik),
        haftalik: liraOlsa(yatak.fiyat.haftalik),
        gunluk: liraOlsa(yatak.fiyat.gunluk),
      })),
    }
  },

  apiKonaklamaHesaplaPost(istek, { dunya }) {
    const konaklama = konaklamaTaslagi(dunya, istek)
    const fiyat = donemFiyati(yerFiyati(konaklama.yerlesimler[0] as Yerlesim), konaklama.periyot) ?? 0
    const donemler = ilkDonemler(konaklama)
    // Each period costs the same, so three periods at 1000 make 3000, each due on its first day. A
    // free stay lists no periods, yet its next payment date still follows from them.
    return {
      ilkBelgeNo: dunya.sonrakiNo('KIR'),
      donemler: (fiyat === 0 ? [] : donemler).map(({ baslangic, bitis, periyot }) => ({
        donemBaslangic: gunBasi(baslangic),
        donemBitis: gunBasi(bitis),
        periyot,
        vadeTarihi: gunBasi(baslangic),
        tutar: lira(fiyat),
      })),
      toplam: lira(topla(donemler, () => fiyat)),
      ucretsizMi: fiyat === 0,
      sonrakiOdemeTarihi: gunBasi(donemler.at(-1)?.bitis ?? konaklama.giris),
    }
  },

  apiKonaklamaGirisPost(istek, { dunya }) {
    gerekli(istek.islemAnahtari, 'İşlem anahtarı')
    const konaklama = konaklamaTaslagi(dunya, istek)
    // The draft has passed its checks by now, so a request refused there leaves nothing behind.
    // The list of periods is complete before the first `kiraYaz` runs, so changes that call makes
    // to the stay do not alter it.
    dunya.konaklamalar.push(konaklama)
    for (const donem of ilkDonemler(konaklama)) dunya.kiraYaz(konaklama, donem)
    dunya.degisti()
    return konaklama.id
  },
} satisfies Partial<Sunan<KonaklamaApi>>
