import { afterAll, beforeEach, expect, test, vi } from 'vitest'
import { gunBasi, simdi } from '#common/core/model/tarih_saat.ts'
import { CariBelgeApi } from '#product/api/api/cari_belge_api.ts'
import { CariHesapApi } from '#product/api/api/cari_hesap_api.ts'
import { DashboardApi } from '#product/api/api/dashboard_api.ts'
import { KasaApi } from '#product/api/api/kasa_api.ts'
import { KonaklamaApi } from '#product/api/api/konaklama_api.ts'
import { MusteriApi } from '#product/api/api/musteri_api.ts'
import { RaporApi } from '#product/api/api/rapor_api.ts'
import {
  CariHesapKartTip,
  CariIslemTip,
  KiralamaTipi,
  MusteriDurumu,
  OdemePeriyodu,
} from '#product/api/model/ortak.ts'
import { sunucuBaslat } from '../sunucu.ts'
import { durumu, urunIstemcisi } from '../test_istemcisi.ts'
import { aktifMi } from './dunya/dunya.ts'
import { bugun as gunu } from './dunya/zaman.ts'
import { bosYataklar } from './islemler/giris.ts'

const sunucu = await sunucuBaslat()
afterAll(() => sunucu.durdur())
beforeEach(() => sunucu.sifirla())

const http = urunIstemcisi(sunucu, 'mudur')
const konaklama = new KonaklamaApi(http)
/**
 * Taken once, when the file loads. Arrival, departure, collection and cash book all use this one
 * value and so fall on the same day.
 */
const bugun = gunBasi(simdi())

/**
 * Builds a check-in request without sending it. The first room with a free bed is chosen, so two
 * calls with no check-in between them name the same bed; sira picks a different customer. It
 * throws when no bed is free or when there are not more than sira customers without an active
 * stay.
 */
function girisIstegi(sira = 0) {
  const dunya = sunucu.urun.dunya()
  const oda = dunya.odalar.find((aday) => bosYataklar(dunya, aday).length > 0)!
  const musteriler = dunya.hesaplar.filter(
    (hesap) => hesap.kartTuru === CariHesapKartTip.Musteri && !dunya.konaklamalari(hesap).some(aktifMi),
  )
  return {
    cariHesapId: musteriler[sira]!.id,
    odaId: oda.id,
    yatakId: bosYataklar(dunya, oda)[0]!.id,
    kiralamaTipi: KiralamaTipi.Yatak,
    girisTarihi: bugun,
    odemePeriyodu: OdemePeriyodu.Aylik,
    islemAnahtari: crypto.randomUUID(),
  }
}

test('a check-in whose answer was lost is stored once, and nobody else gets the bed', async () => {
  const istek = girisIstegi()
  // The rival wants the same bed but has another customer and its own islemAnahtari, so it cannot
  // pass for a repeat of the first request.
  const rakip = { ...girisIstegi(1), yatakId: istek.yatakId }
  const sayi = sunucu.urun.dunya().konaklamalar.length
  // The connection breaks once, after the work is done: the client sees status 0 although the stay
  // is already stored.
  sunucu.denetim.ariza({ tur: 'kopuk', yol: '/Konaklama/Giris', kez: 1, islendiktenSonra: true })
  expect(await durumu(konaklama.apiKonaklamaGirisPost(istek))).toBe(0)

  // The retry sends the very same islemAnahtari. The comparison below proves two things at once:
  // only one stay was added since sayi was taken, and the retry was answered with its id.
  const { data } = await konaklama.apiKonaklamaGirisPost(istek)
  expect(
    sunucu.urun
      .dunya()
      .konaklamalar.slice(sayi)
      .map((k) => k.id),
  ).toEqual([data?.data])
  expect(await durumu(konaklama.apiKonaklamaGirisPost(rakip))).toBe(409)
})

test('who comes back on the day of arrival and departure stays here again', async () => {
  const istek = girisIstegi()
  const { data } = await konaklama.apiKonaklamaGirisPost(istek)
  await konaklama.apiKonaklamaCikisPost({ konaklamaId: data!.data!, cikisTarihi: bugun })
  // The new key matters: with the old one this would count as a repeat of the first check-in, and
  // no second stay would begin.
  await konaklama.apiKonaklamaGirisPost({ ...istek, islemAnahtari: crypto.randomUUID() })
  const kart = await new MusteriApi(http).apiMusteriGetDetayGet({ id: istek.cariHesapId })
  expect(kart.data?.data?.musteriDurumu).toBe(MusteriDurumu.Aktif)
})

test('a request that does not fit the declarations, a stale stamp and a missing right are refused', async () => {
  const [k] = sunucu.urun.dunya().aktifler()
  const form = (await konaklama.apiKonaklamaSonrakiOdemeOnerisiGet({ konaklamaId: k!.id })).data?.data
  // The stamp comes from the form and is good for one change. The first post moves the date and
  // gets 200; the second carries the same stamp, now outdated, and gets 409.
  const istek = { id: k!.id, tarih: k!.sonrakiOdeme.add({ days: 3 }).toPlainDateTime(), damga: form?.damga }
  expect(await durumu(konaklama.apiKonaklamaSonrakiOdemeTarihiDegistirPost(istek))).toBe(200)
  expect(await durumu(konaklama.apiKonaklamaSonrakiOdemeTarihiDegistirPost(istek))).toBe(409)

  // Posted by path, past the typed API class, so that a word can stand where a date belongs.
  const bozuk = http.post('/api/Konaklama/Hesapla', {
    ...girisIstegi(),
    odemePeriyodu: 4,
    girisTarihi: 'dün',
  })
  expect(await durumu(bozuk)).toBe(400)
  // The dashboard opens with a single menu item, so a user from whom it is withheld gets 403.
  expect(await durumu(new DashboardApi(urunIstemcisi(sunucu, 'kisitli')).apiDashboardGetGet())).toBe(403)
})

test('whoever leaves early gets back what was paid for the rest, and owes nothing after', async () => {
  const dunya = sunucu.urun.dunya()
  // Looks for a monthly stay with a zero balance and more than 15 days to the next payment, so
  // that there is a paid remainder to give back. Without a largest unit, until counts in days
  // alone: from 10 March to 5 April it gives 26, not a month and some days.
  const odenmis = dunya.aktifler().find((k) => {
    const kalanGun = bugun.toPlainDate().until(k.sonrakiOdeme).days
    return k.periyot === OdemePeriyodu.Aylik && kalanGun > 15 && dunya.defter.hesap(k.hesap).bakiye === 0
  })!
  const istek = { konaklamaId: odenmis.id, cikisTarihi: bugun }
  const onizleme = (await konaklama.apiKonaklamaCikisOnizlePost(istek)).data?.data
  expect(onizleme?.iadeTutari).toBeGreaterThan(0)

  const kasa = dunya.hesaplar.find((hesap) => hesap.kartTuru === CariHesapKartTip.Kasa)!
  // Read before the departure, as dunya is the live object and its ledger changes with the
  // request.
  const kasadaki = dunya.defter.hesap(kasa).bakiye
  const iade = { iadeyiOnayla: true, iadeHesapId: kasa.id, iadeIslemTip: CariIslemTip.Nakit }
  await konaklama.apiKonaklamaCikisPost({ ...istek, ...iade, iadeIslemAnahtari: crypto.randomUUID() })
  expect(dunya.defter.hesap(odenmis.hesap).bakiye).toBe(0)
  // The till must lose exactly what the preview promised. Rounding is needed because 19.99 * 100
  // gives 1998.9999999999998 rather than 1999.
  expect(kasadaki - dunya.defter.hesap(kasa).bakiye).toBe(Math.round(onizleme!.iadeTutari! * 100))
})

test('debts, statements, cash book and key figures add up, also after a collection', async () => {
  const rapor = new RaporApi(http)
  const cariBelge = new CariBelgeApi(http)
  // Adds up in hundredths and rounds once at the end; a missing amount counts as 0. So 0.1 and 0.2
  // give 30, the same as 0.3 alone, where plain addition of the decimals would differ.
  const topla = (sayilar: (number | undefined)[]) =>
    Math.round(sayilar.reduce<number>((t, s) => t + (s ?? 0) * 100, 0))
  // Reads debtor list, dashboard and cash book, and checks them against each other on each call,
  // before and after the collection. The row sums need all debtors on the one page of 1000.
  const oku = async () => {
    const borclu = (await rapor.apiRaporGetBorcluListesiPost({ pageNumber: 1, pageRows: 1000 })).data?.data
    const ozet = (await new DashboardApi(http).apiDashboardGetGet()).data?.data
    const defter = (await new KasaApi(http).apiKasaGetDefterPost({ tarih: bugun })).data?.data
    expect(topla(borclu!.satirlar!.map((satir) => satir.kalanBorc))).toBe(topla([borclu?.toplamKalanBorc]))
    expect(topla(borclu!.satirlar!.map((satir) => satir.gecikmisTutar))).toBe(topla([ozet?.gecikmisTutar]))
    expect(ozet?.toplamAlacak).toBe(borclu?.toplamKalanBorc)
    expect(ozet?.bugunkuTahsilat).toBe(defter?.toplamGiris)
    return {
      satirlar: borclu!.satirlar!,
      alacak: topla([ozet?.toplamAlacak]),
      giris: topla([defter?.toplamGiris]),
    }
  }
  const once = await oku()
  for (const { cariHesapId = '', kalanBorc } of once.satirlar.slice(0, 5)) {
    const acik = (await cariBelge.apiCariBelgeGetAcikBorclarGet({ cariHesapId })).data?.data
    const ekstre = (await new CariHesapApi(http).apiCariHesapGetHareketlerPost({ hesapId: cariHesapId })).data
      ?.data
    // What is open on single documents, plus the balance that belongs to none, must make up the
    // debt in the list.
    expect(topla([...acik!.satirlar!.map((borc) => borc.kalan), acik?.belgeDisiBakiye])).toBe(
      topla([kalanBorc]),
    )
    expect(ekstre?.net).toBe(kalanBorc)
  }

  const cariHesapId = once.satirlar[0]?.cariHesapId ?? ''
  // Pays the first open document of the first debtor in full, so that debtor must have one.
  const borc = (await cariBelge.apiCariBelgeGetAcikBorclarGet({ cariHesapId })).data!.data!.satirlar![0]!
  const kasa = sunucu.urun.dunya().hesaplar.find((hesap) => hesap.kartTuru === CariHesapKartTip.Kasa)!
  await cariBelge.apiCariBelgeCreateTahsilatPost({
    islemAnahtari: crypto.randomUUID(),
    tarih: bugun,
    islemTip: CariIslemTip.Nakit,
    cariHesapId,
    kalemler: [{ kaynakBelgeId: borc.kaynakBelge?.id, karsiHesapId: kasa.id, tutar: borc.kalan }],
  })
  const sonra = await oku()
  // The same amount must leave the receivables and enter today's cash book; this works because the
  // collection is dated bugun.
  expect(once.alacak - sonra.alacak).toBe(topla([borc.kalan]))
  expect(sonra.giris - once.giris).toBe(topla([borc.kalan]))
})

test('rents fall due with the clock', () => {
  const dunya = sunucu.urun.dunya()
  const belgeler = dunya.belgeler.length
  // Only Date is faked, real timers keep running. Forty days are longer than any month, so a
  // monthly rent falls due at least once.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 40 * 24 * 3600 * 1000 })
  dunya.gunuYakala()
  // Must be worked out while the clock is still faked, since gunu() has to give the later day. A
  // payment due on that very day counts as left behind, too.
  const geride = dunya.aktifler().filter((k) => Temporal.PlainDate.compare(k.sonrakiOdeme, gunu()) <= 0)
  // Restored before the expectations, so that a failing one does not leave the shifted clock to
  // later tests.
  vi.useRealTimers()
  expect(geride).toEqual([])
  expect(dunya.belgeler.length - belgeler).toBeGreaterThan(dunya.aktifler().length)
})
