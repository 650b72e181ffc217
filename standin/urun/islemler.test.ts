/*
 * Starts a server and sends it one request for each operation in girdiler through the API clients,
 * expecting status 200 and, unless the reply is one without content, data. The requests are built
 * from the server's own Dunya, the records that the operations themselves change. The tests
 * therefore form one sequence: they run in the order of the keys, and later requests build on what
 * earlier ones created, restamped or cancelled. Moving one, or running it alone, can change what
 * the others find.
 */
import { afterAll, expect, test } from 'vitest'
import { gunBasi, simdi } from '#common/core/model/tarih_saat.ts'
import { islemler, istemciler } from '#product/api/islemler.ts'
import type { Yanit } from '#product/api/istemci.ts'
import { BelgeTipi } from '#product/api/model/musteri.ts'
import {
  CariBelgeTip,
  CariHesapKartTip,
  CariIslemTip,
  KiralamaTipi,
  OdemePeriyodu,
  RowStateTip,
  StokTip,
  TicariIslemTip,
} from '#product/api/model/ortak.ts'
import { MaliKalemTipi } from '#product/api/model/ticari_belge.ts'
import { StokEtiketTip, UzaktanEtiketTuru } from '#product/api/model/yazdirma.ts'
import { sunucuBaslat } from '../sunucu.ts'
import { urunIstemcisi } from '../test_istemcisi.ts'
import { musteriMi } from './dunya/defter.ts'
import { aktifMi, type Dunya } from './dunya/dunya.ts'
import { bosYataklar } from './islemler/giris.ts'

const sunucu = await sunucuBaslat()
afterAll(() => sunucu.durdur())

const dunya: Dunya = sunucu.urun.dunya()
const bugun = gunBasi(simdi())
const fotograf = new File([new Uint8Array(20)], 'foto.jpg', { type: 'image/jpeg' })
/**
 * A new key at each call. For a repeated key birKez gives back the stored reply, or 409 if another
 * method used it, and the operation itself does not run. randomUUID makes the version 4 form that
 * birKez insists on.
 */
const anahtar = () => ({ islemAnahtari: crypto.randomUUID() })
const filtre = { pageNumber: 1, pageRows: 20 }

/**
 * The list is fixed at load, so an index keeps meaning the same stay after check-ins and
 * check-outs. The stays in it are the live records, so a damga read through them is the current
 * one.
 */
const konaklamalar = dunya.aktifler()
const konaklama = (sira: number) => konaklamalar[sira]!
const konaklamaId = konaklama(0).id
const hesap = (kartTuru: CariHesapKartTip) => dunya.hesaplar.find((h) => h.kartTuru === kartTuru)!
const kasa = hesap(CariHesapKartTip.Kasa)
const satici = hesap(CariHesapKartTip.Satici)
const musteri = konaklama(0).hesap
const stok = dunya.stoklar[0]!
/**
 * Picks a document on which nothing is settled, the last one unless told otherwise. A sale of
 * 100_00 with 5_00 paid has 95_00 left and is passed over; once cancelled, it has 0 left and drops
 * out as well. The search runs anew at each call, so two tests may get different documents.
 */
const belge = (islem: TicariIslemTip, sira = -1) =>
  dunya.belgeler.filter((b) => b.islem === islem && dunya.defter.kalan(b) === b.tutar).at(sira)!
/**
 * At least two such rooms are needed: the check-in takes a bed in the first and the room change
 * goes to the second, so the one cannot use up the other's place.
 */
const bosOda = dunya.odalar.filter((oda) => bosYataklar(dunya, oda).length > 0)
/**
 * Earlier stays that have ended do not rule a customer out; only a running one does.
 */
const yeniMusteri = dunya.hesaplar.findLast(
  (h) => musteriMi(h) && h.aktif && !dunya.konaklamalari(h).some(aktifMi),
)!

const giris = {
  cariHesapId: yeniMusteri.id,
  odaId: bosOda[0]!.id,
  yatakId: bosYataklar(dunya, bosOda[0]!)[0]!.id,
  kiralamaTipi: KiralamaTipi.Yatak,
  girisTarihi: bugun,
  odemePeriyodu: OdemePeriyodu.Aylik,
}
const satirlar = [{ rowState: RowStateTip.Added, stokId: stok.id, miktar: 2, birimFiyat: 10 }]
const maliKalemler = [
  { tipi: MaliKalemTipi.Iskonto, tutar: 0 },
  { tipi: MaliKalemTipi.Kdv, oran: 20 },
]
const satisBelgesi = { cariHesapId: musteri.id, tarih: bugun, hareketler: satirlar, maliKalemler }
const alisBelgesi = { ...satisBelgesi, cariHesapId: satici.id }
const odeme = { karsiHesapId: kasa.id, islemTip: CariIslemTip.Nakit, tutar: 5 }
const makbuz = {
  ...odeme,
  cariHesapId: musteri.id,
  tarih: bugun,
  kalemler: [{ karsiHesapId: kasa.id, tutar: 5 }],
}
/**
 * To be called when the request is due, not at load: damgaDenetle answers 409 to a damga that is
 * no longer the record's own.
 */
const iptal = (kayit: { id: string; damga: string }) => ({
  id: kayit.id,
  damga: kayit.damga,
  neden: 'Yanlış kayıt',
})
const guncelleme = (islem: TicariIslemTip) => {
  const { id, damga } = belge(islem)
  return { id, damga, rowState: RowStateTip.Modified, hareketler: satirlar, maliKalemler }
}
const yeniMakbuz = () => dunya.makbuzlar.findLast((m) => !m.iptal && m.tur === CariBelgeTip.TahsilatMakbuzu)!

/** What each operation is asked with; taken when its turn comes, since the earlier ones change things. */
const girdiler: Record<string, () => unknown> = {
  apiKonaklamaGetAktifListePost: () => ({ ...filtre, sadeceGecikmeli: false }),
  apiKonaklamaGetByIdGet: () => ({ id: konaklamaId }),
  apiKonaklamaGetBekleyenKiraGet: () => ({ konaklamaId }),
  apiKonaklamaGetGirisFormSecenekleriGet: () => ({}),
  apiKonaklamaBosYataklarGet: () => ({ odaId: giris.odaId }),
  apiKonaklamaHesaplaPost: () => giris,
  apiKonaklamaGirisPost: () => ({ ...giris, ...anahtar() }),
  apiKonaklamaGetCikisFormGet: () => ({ konaklamaId }),
  apiKonaklamaCikisOnizlePost: () => ({ konaklamaId, cikisTarihi: bugun }),
  apiKonaklamaCikisPost: () => {
    // The ledger counts in kuruş, so the limit is 9,000 lira. gecikmis is capped by the balance:
    // with 12,000 lira overdue but a balance of 8,000, it is 8,000 and the stay is not chosen. The
    // check-out day is sonrakiOdeme, the end of the last period written by kiraYaz, for which
    // kalinanUcret leaves the full price standing.
    const borclu = konaklamalar.find((k) => aktifMi(k) && dunya.defter.hesap(k.hesap).gecikmis > 9_000_00)
    return {
      konaklamaId: borclu?.id,
      cikisTarihi: borclu?.sonrakiOdeme.toPlainDateTime(),
      iadeyiOnayla: false,
    }
  },
  apiKonaklamaGetOdaDegistirFormGet: () => ({ konaklamaId }),
  apiKonaklamaOdaDegistirPost: () => ({
    konaklamaId: konaklama(1).id,
    yeniOdaId: bosOda[1]!.id,
    degisimTarihi: bugun,
    damga: konaklama(1).damga,
    ...anahtar(),
  }),
  apiKonaklamaOdemePeriyoduDegistirPost: () => ({ konaklamaId, yeniPeriyot: OdemePeriyodu.Haftalik }),
  apiKonaklamaSonrakiOdemeOnerisiGet: () => ({ konaklamaId }),
  // The change of payment period above concerns the same stay and may have restamped it, so the
  // damga is read here.
  apiKonaklamaSonrakiOdemeTarihiDegistirPost: () => ({
    id: konaklamaId,
    tarih: bugun.add({ days: 40 }),
    damga: konaklama(0).damga,
  }),
  apiKonaklamaIptalOnizlemeGet: () => ({ id: konaklamaId }),
  // Meant for the stay that apiKonaklamaGirisPost made. Searching from the end matters, since this
  // customer may have older stays, and without that check-in one of those would be found, or none.
  apiKonaklamaIptalPost: () => ({
    ...iptal(dunya.konaklamalar.findLast((k) => k.hesap === yeniMusteri)!),
    tahsilatlariylaBirlikte: false,
  }),
  apiDolulukGetKatlarPanoGet: () => ({ arama: '10' }),
  apiDolulukGetKatPanoPost: () => ({ katId: dunya.katlar[0]!.id, sadeceBoslar: false }),
  apiDolulukGetOdaPanoGet: () => ({ id: giris.odaId }),
  apiKasaGetDefterPost: () => ({ ...filtre, tarih: bugun }),
  apiKasaGetAcikAlisBelgeleriGet: () => ({ cariHesapId: satici.id }),
  apiDashboardGetGet: () => undefined,
  apiRaporGetBorcluListesiPost: () => filtre,
  apiIsletmeBilgiSistemAyarGet: () => undefined,
  apiMenuYetkiGetEffectiveForCurrentUserGet: () => undefined,
  apiStokGetAllPost: () => filtre,
  apiStokGetByIdGet: () => ({ id: stok.id }),
  apiStokGetOzetGet: () => ({ id: stok.id }),
  apiStokGetHareketlerPost: () => ({
    ...filtre,
    stokId: stok.id,
    siralama: [{ kolon: 'tarih', azalan: true }],
  }),
  apiStokBarkodlaBulGet: () => ({ barkod: stok.barkod ?? stok.icBarkod }),
  apiStokSonrakiKodGet: () => ({ tip: StokTip.Mal }),
  apiStokSonrakiIcBarkodGet: () => undefined,
  apiStokCreatePost: () => ({
    kodOtomatik: true,
    ad: 'Deneme',
    tip: StokTip.Mal,
    satisFiyati: 12.5,
    aktif: true,
  }),
  apiStokUpdatePut: () => ({ ...stok, satisFiyati: 11 }),
  // Takes the card at the end of the list, because the first one, stok, is still needed by the
  // requests below.
  apiStokDeleteDelete: () => ({ id: dunya.stoklar.at(-1)!.id, damga: dunya.stoklar.at(-1)!.damga }),
  // The upload stands before the reading and the removal so that both have a picture to work on.
  apiStokResimYuklePost: () => ({ id: stok.id, dosya: fotograf }),
  apiStokResimGet: () => ({ id: stok.id }),
  apiStokResimSilDelete: () => ({ id: stok.id }),
  apiUzaktanEtiketGonderPost: () => ({
    tur: UzaktanEtiketTuru.Stok,
    yaziciId: 'etiket-1',
    stokId: stok.id,
    etiketTip: StokEtiketTip.StokEtiketi,
  }),
  apiPrintAgentYazicilarGet: () => undefined,
  apiSatisBelgeGetAllPost: () => filtre,
  apiAlisBelgeGetAllPost: () => filtre,
  apiSatisBelgeGetOzetPost: () => ({}),
  apiAlisBelgeGetOzetPost: () => ({}),
  apiSatisBelgeGetByIdGet: () => ({ id: belge(TicariIslemTip.Satis).id }),
  apiAlisBelgeGetByIdGet: () => ({ id: belge(TicariIslemTip.Alis).id }),
  apiSatisBelgeSonrakiSatisNoGet: () => undefined,
  apiAlisBelgeSonrakiAlisNoGet: () => undefined,
  apiSatisBelgeHesaplaPost: () => ({ hareketler: satirlar, maliKalemler }),
  apiAlisBelgeHesaplaPost: () => ({ hareketler: satirlar, maliKalemler }),
  apiSatisBelgeCreatePost: () => satisBelgesi,
  apiAlisBelgeCreatePost: () => ({ ...alisBelgesi, ...anahtar() }),
  apiSatisBelgeCreateWithPaymentPost: () => ({
    belge: satisBelgesi,
    ...odeme,
    tahsilatIslemAnahtari: crypto.randomUUID(),
  }),
  // Two operations in one request, so two keys: one inside belge and one beside it. birKez
  // collects both and refuses the request with 400 if they are equal.
  apiAlisBelgeCreateWithPaymentPost: () => ({
    belge: { ...alisBelgesi, ...anahtar() },
    ...odeme,
    tediyeIslemAnahtari: crypto.randomUUID(),
  }),
  apiSatisBelgeUpdatePut: () => guncelleme(TicariIslemTip.Satis),
  apiAlisBelgeUpdatePut: () => guncelleme(TicariIslemTip.Alis),
  apiSatisBelgeCancelPost: () => iptal(belge(TicariIslemTip.Satis)),
  apiAlisBelgeCancelPost: () => iptal(belge(TicariIslemTip.Alis)),
  // belge() would not do here, as it finds only sales without payments. This takes the last sale
  // not cancelled, paid or not, and sends along the receipts that have a line settling it.
  apiSatisBelgeCancelWithPaymentsPost: () => {
    const satis = dunya.belgeler.findLast((b) => b.islem === TicariIslemTip.Satis && !b.iptal)!
    return {
      ...iptal(satis),
      makbuzlar: dunya.makbuzlar.filter((m) => m.kalemler.some((k) => k.belge === satis)),
    }
  },
  apiCariHesapGetAllPost: () => ({ ...filtre, sanalAlanlariHesapla: true }),
  apiCariHesapGetByIdGet: () => ({ id: musteri.id, sanalAlanlariHesapla: true }),
  apiCariHesapGetOzetGet: () => ({ id: musteri.id }),
  apiCariHesapGetHareketlerPost: () => ({ ...filtre, hesapId: musteri.id }),
  apiCariHesapQrIleBulPost: () => ({ kod: musteri.qrKodu }),
  apiCariHesapQrKoduYenilePost: () => ({ id: musteri.id, damga: musteri.damga }),
  apiCariHesapCreatePost: () => ({
    ad: 'Deneme',
    kartTuru: CariHesapKartTip.Musteri,
    kodOtomatik: true,
    ...anahtar(),
  }),
  // Sends the whole account with one field changed. Spreading it now picks up the damga left by
  // the renewal of the QR code above.
  apiCariHesapUpdatePost: () => ({ ...musteri, aciklama: 'Yeni' }),
  apiCariBelgeGetAllPost: () => filtre,
  apiCariBelgeGetByIdIdGet: () => ({ id: dunya.makbuzlar[0]!.id }),
  apiCariBelgeGetAcikBorclarGet: () => ({ cariHesapId: musteri.id }),
  apiCariBelgeGetFormSecenekleriGet: () => ({ belgeTuru: CariBelgeTip.TahsilatMakbuzu }),
  // This receipt settles a named sale, so it must stand in that sale's account, which need not be
  // musteri's. The later properties override the account and the lines that come from makbuz.
  apiCariBelgeCreateTahsilatPost: () => {
    const borc = belge(TicariIslemTip.Satis)
    const kalemler = [{ kaynakBelgeId: borc.id, karsiHesapId: kasa.id, tutar: 5 }]
    return { ...makbuz, cariHesapId: borc.hesap.id, kalemler, ...anahtar() }
  },
  // Its line names no document, so in the ledger it moves the balances and settles nothing.
  apiCariBelgeCreateTediyePost: () => ({ ...makbuz, ...anahtar() }),
  apiCariBelgeCancelPost: () => iptal(yeniMakbuz()),
  apiMusteriGetAllPost: () => filtre,
  apiMusteriGetDetayGet: () => ({ id: musteri.id }),
  apiMusteriGetGecmisKonaklamalarPost: () => ({ ...filtre, cariHesapId: musteri.id, aktifDahil: true }),
  apiMusteriDavetKoduUretPost: () => ({ cariHesapId: musteri.id, epostaGonder: false }),
  apiMusteriBelgeYuklePost: () => ({ musteriId: musteri.id, belgeTipi: BelgeTipi.Kimlik, dosya: fotograf }),
  apiMusteriBelgeSilDelete: () => ({ id: musteri.belgeler[0]?.id }),
  apiMusteriHatirlaticiGetAllByFilterPost: () => ({ ...filtre, cariHesapId: musteri.id }),
  apiMusteriHatirlaticiCreatePost: () => ({ cariHesapId: musteri.id, baslik: 'Deneme', ...anahtar() }),
  apiMusteriHatirlaticiPortalGorunurlukPost: () => ({
    reminderId: dunya.hatirlaticilar.at(-1)!.id,
    damga: dunya.hatirlaticilar.at(-1)!.damga,
    musteriPortalindaGoster: true,
  }),
  // The code is one of the fixed desktop screens for which Dunya opens a session when it is
  // created, so no desktop has to start one first.
  apiOkutmaOturumuKatilPost: () => ({ kod: 'masaustu-satis-belgesi' }),
  apiOkutmaOturumuOkutPost: () => ({ kod: 'masaustu-satis-belgesi', deger: stok.barkod, adet: 2 }),
  apiKullaniciBildirimTercihiGetGet: () => undefined,
  apiKullaniciBildirimTercihiKaydetPut: () => ({ hatirlaticiBildirimi: false }),
}

type Metotlar = Record<string, (girdi: unknown, iptal?: AbortSignal) => Promise<Yanit<unknown>>>

const http = urunIstemcisi(sunucu, 'mudur')
const istemcilerim = Object.values(istemciler).map((Istemci) => new Istemci(http) as unknown as Metotlar)

// Fails both for an operation without an example and for an example whose operation is gone.
// Sorting keeps the order of girdiler free to serve as the running order.
test('every operation has its example', () => {
  expect(Object.keys(girdiler).sort()).toEqual(Object.keys(islemler).sort())
})

test.for(Object.keys(girdiler))('%s answers with what the client reads', async (metot) => {
  // The operations are spread over several client classes. The in operator also sees methods on
  // the prototype, where class methods live.
  const istemci = istemcilerim.find((aday) => metot in aday)!
  const yanit = await istemci[metot]!(girdiler[metot]!(), new AbortController().signal)
  expect(yanit.data?.statusCode).toBe(200)
  // Such a reply has no data to look at, so its status is the whole check. Elsewhere null would
  // pass, and only undefined fails.
  const bos = islemler[metot]!.yanit.ad === 'NoContentCustomResponse'
  if (!bos) expect(yanit.data?.data).toBeDefined()
})
