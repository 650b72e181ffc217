import { afterAll, expect, test } from 'vitest'
import { gunBasi, simdi } from '#common/core/model/tarih_saat.ts'
import { AlisBelgeApi } from '#product/api/api/alis_belge_api.ts'
import { CariBelgeApi } from '#product/api/api/cari_belge_api.ts'
import { CariHesapApi } from '#product/api/api/cari_hesap_api.ts'
import { DashboardApi } from '#product/api/api/dashboard_api.ts'
import { KasaApi } from '#product/api/api/kasa_api.ts'
import { KonaklamaApi } from '#product/api/api/konaklama_api.ts'
import { RaporApi } from '#product/api/api/rapor_api.ts'
import { SatisBelgeApi } from '#product/api/api/satis_belge_api.ts'
import { StokApi } from '#product/api/api/stok_api.ts'
import type { Yanit } from '#product/api/istemci.ts'
import {
  CariHesapKartTip,
  CariIslemTip,
  type KaynakBelgeOzetDTO,
  KiralamaTipi,
  OdemePeriyodu,
  RowStateTip,
  TicariIslemTip,
} from '#product/api/model/ortak.ts'
import { MaliKalemTipi, SatisMakbuzDamgaDTO } from '#product/api/model/ticari_belge.ts'
import { sunucuBaslat } from '../sunucu.ts'
import { urunIstemcisi } from '../test_istemcisi.ts'
import { musteriMi } from './dunya/defter.ts'
import { aktifMi } from './dunya/dunya.ts'
import type { Hesap } from './dunya/kayitlar.ts'
import { bosYataklar } from './islemler/giris.ts'
import { Rastgele } from './uret/rastgele.ts'

const sunucu = await sunucuBaslat()
afterAll(() => sunucu.durdur())

const http = urunIstemcisi(sunucu, 'mudur')
const stok = new StokApi(http)
const satis = new SatisBelgeApi(http)
const alis = new AlisBelgeApi(http)
const kasa = new KasaApi(http)
const konaklama = new KonaklamaApi(http)
const cariHesap = new CariHesapApi(http)
const cariBelge = new CariBelgeApi(http)

/**
 * All choices here draw from this one generator in call order, so an extra draw shifts the choices
 * after it.
 */
const r = new Rastgele(11)
const dunya = sunucu.urun.dunya()
const bugun = gunBasi(simdi())
/**
 * One page large enough for all rows, since the checks add up what a page holds.
 */
const hepsi = { pageNumber: 1, pageRows: 100_000 }

async function veri<T>(yanit: Promise<Yanit<T>>): Promise<T> {
  return (await yanit).data?.data as T
}
/**
 * Rounding is needed because 0.29 * 100 gives 28.999999999999996 in floating point; a missing
 * amount counts as 0.
 */
const kurus = (lira = 0) => Math.round(lira * 100)
const topla = <T>(liste: readonly T[] = [], sec: (kayit: T) => number | undefined) =>
  liste.reduce((toplam, kayit) => toplam + kurus(sec(kayit)), 0)
const anahtar = () => crypto.randomUUID()
const turu = (kartTuru: CariHesapKartTip) => dunya.hesaplar.filter((h) => h.kartTuru === kartTuru && h.aktif)
const paraHesabi = () => r.sec([...turu(CariHesapKartTip.Kasa), ...turu(CariHesapKartTip.Banka)]).id
const kanal = () => r.sec([CariIslemTip.Nakit, CariIslemTip.KrediKarti, CariIslemTip.HavaleEft])
/**
 * The ledger is asked first, so that whoever is drawn has at least one open document to pay.
 */
const borclu = () =>
  r.sec(dunya.hesaplar.filter((h) => musteriMi(h) && dunya.defter.hesap(h).acikBelgeler.length > 0))

/** Part of what is open, down to the kuruş, spread over several money accounts. */
const kalemler = (acik: { id?: string; kalan?: number }[]) =>
  acik.slice(0, 3).map(({ id, kalan }) => ({
    kaynakBelgeId: id,
    karsiHesapId: paraHesabi(),
    tutar: r.tam(1, kurus(kalan)) / 100,
  }))

/**
 * Quantities go by thousandths and prices by kuruş, so line amounts often need rounding: 1.005 ×
 * 1.50 is 1.5075. The discount is at most one kuruş.
 */
const belge = (hesap: Hesap) => ({
  cariHesapId: hesap.id,
  tarih: bugun,
  hareketler: Array.from({ length: r.tam(1, 3) }, () => ({
    rowState: RowStateTip.Added,
    stokId: r.sec(dunya.stoklar.filter(({ aktif }) => aktif)).id,
    miktar: r.tam(1, 4000) / 1000,
    birimFiyat: r.tam(100, 90_000) / 100,
  })),
  maliKalemler: [
    { tipi: MaliKalemTipi.Iskonto, tutar: r.tam(0, 1) / 100 },
    { tipi: MaliKalemTipi.Kdv, oran: r.sec([0, 1, 10, 20]) },
  ],
})
/**
 * One kuruş leaves nearly all of a document open, so purchases made this way give later `tediye`
 * draws something to pay.
 */
const odeme = () => ({ karsiHesapId: paraHesabi(), islemTip: kanal(), tutar: 0.01 })
const iptal = ({ id, damga }: { id: string; damga: string }) => ({ id, damga, neden: 'Yanlış kayıt' })
const bugunku = <T extends { tarih: Temporal.PlainDateTime; iptal?: unknown }>(kayitlar: readonly T[]) =>
  kayitlar.filter((kayit) => !kayit.iptal && kayit.tarih.toPlainDate().equals(bugun.toPlainDate()))

/**
 * Each entry must find its own valid input in whatever state the earlier ones left. A refused
 * request rejects and fails the test; an entry with nothing to act on may return early and still
 * counts as done.
 */
const islemler: Record<string, () => Promise<unknown>> = {
  async tahsilat() {
    const cariHesapId = borclu().id
    const { satirlar = [] } = await veri(cariBelge.apiCariBelgeGetAcikBorclarGet({ cariHesapId }))
    const acik = satirlar.map(({ kaynakBelge, kalan }) => ({ id: kaynakBelge?.id, kalan }))
    const makbuz = { cariHesapId, tarih: bugun, islemTip: kanal(), kalemler: kalemler(acik) }
    await cariBelge.apiCariBelgeCreateTahsilatPost({ ...makbuz, islemAnahtari: anahtar() })
  },
  async tediye() {
    const cariHesapId = r.sec(turu(CariHesapKartTip.Satici)).id
    const acik = await veri(kasa.apiKasaGetAcikAlisBelgeleriGet({ cariHesapId }))
    // Unlike in `tahsilat`, the supplier is drawn without regard to open documents, so the list
    // can be empty.
    if (acik.length === 0) return
    const makbuz = { cariHesapId, tarih: bugun, islemTip: kanal(), kalemler: kalemler([...acik]) }
    await cariBelge.apiCariBelgeCreateTediyePost({ ...makbuz, islemAnahtari: anahtar() })
  },
  satis: () => satis.apiSatisBelgeCreatePost(belge(r.sec(turu(CariHesapKartTip.Musteri)))),
  satisVeTahsilat: () =>
    satis.apiSatisBelgeCreateWithPaymentPost({
      belge: belge(r.sec(turu(CariHesapKartTip.Diger))),
      ...odeme(),
      tahsilatIslemAnahtari: anahtar(),
    }),
  alisVeTediye: () =>
    alis.apiAlisBelgeCreateWithPaymentPost({
      belge: { ...belge(r.sec(turu(CariHesapKartTip.Satici))), islemAnahtari: anahtar() },
      ...odeme(),
      tediyeIslemAnahtari: anahtar(),
    }),
  alis: () =>
    alis.apiAlisBelgeCreatePost({
      ...belge(r.sec(turu(CariHesapKartTip.Satici))),
      islemAnahtari: anahtar(),
    }),
  async satisIptali() {
    const satislar = bugunku(dunya.belgeler).filter(
      (b) => b.islem === TicariIslemTip.Satis && musteriMi(b.hesap),
    )
    if (satislar.length === 0) return
    const { id } = r.sec(satislar)
    // Stamp and receipts are read afresh, since earlier steps may have paid part of this sale; its
    // receipts are named so that they are cancelled with it.
    const { damga = '', tahsilatlar = [] } = await veri(satis.apiSatisBelgeGetByIdGet({ id }))
    const makbuzlar = tahsilatlar.map(SatisMakbuzDamgaDTO.al)
    await satis.apiSatisBelgeCancelWithPaymentsPost({ ...iptal({ id, damga }), makbuzlar })
  },
  makbuzIptali: () => cariBelge.apiCariBelgeCancelPost(iptal(r.sec(bugunku(dunya.makbuzlar)))),
  async giris() {
    const oda = dunya.odalar.find((aday) => bosYataklar(dunya, aday).length > 0)!
    // Only active customers without a current stay qualify; the room above must have a free bed.
    const musteriler = turu(CariHesapKartTip.Musteri).filter((h) => !dunya.konaklamalari(h).some(aktifMi))
    await konaklama.apiKonaklamaGirisPost({
      cariHesapId: r.sec(musteriler).id,
      odaId: oda.id,
      yatakId: bosYataklar(dunya, oda)[0]?.id,
      kiralamaTipi: KiralamaTipi.Yatak,
      girisTarihi: bugun,
      odemePeriyodu: OdemePeriyodu.Aylik,
      islemAnahtari: anahtar(),
    })
  },
  async cikis() {
    const { id: konaklamaId, hesap } = r.sec(dunya.aktifler())
    const istek = { konaklamaId, cikisTarihi: bugun }
    // The preview tells whether a refund is due. Its account, channel and key are sent only above
    // zero, together with the consent; at zero, `iadeyiOnayla` is false.
    const { iadeTutari = 0, kalanBorc } = await veri(konaklama.apiKonaklamaCikisOnizlePost(istek))
    const iade = { iadeHesapId: paraHesabi(), iadeIslemTip: kanal(), iadeIslemAnahtari: anahtar() }
    await konaklama.apiKonaklamaCikisPost({
      ...istek,
      ...(iadeTutari > 0 ? iade : {}),
      iadeyiOnayla: iadeTutari > 0,
    })
    // The balance after leaving must be exactly what the preview announced as remaining debt.
    expect((await veri(cariHesap.apiCariHesapGetOzetGet({ id: hesap.id }))).bakiye).toBe(kalanBorc)
  },
}

test('a refund that was reduced by an unpaid sale settles it: who has left is not asked for it again', async () => {
  const iadesi = ({ id }: { id: string }) =>
    veri(konaklama.apiKonaklamaCikisOnizlePost({ konaklamaId: id, cikisTarihi: bugun }))
  const iadeler = await Promise.all(
    dunya.aktifler().map(async (k) => [k, (await iadesi(k)).iadeTutari ?? 0] as const),
  )
  // Above 100 the sale cannot use up the refund: 40 plus at most 20% tax makes 48, which leaves
  // more than 52.
  const [{ id, hesap }, once] = iadeler.find(([, iade]) => iade > 100)!
  const satir = { rowState: RowStateTip.Added, aciklama: 'Anahtar', miktar: 1, birimFiyat: 40 }
  // The fixed line replaces the random ones from `belge`; its discount and tax stay.
  await satis.apiSatisBelgeCreatePost({ ...belge(hesap), hareketler: [satir] })
  const { iadeTutari = 0 } = await iadesi({ id })
  expect(iadeTutari).toBeLessThan(once)
  await konaklama.apiKonaklamaCikisPost({
    konaklamaId: id,
    cikisTarihi: bugun,
    iadeyiOnayla: true,
    iadeHesapId: paraHesabi(),
    iadeIslemTip: CariIslemTip.Nakit,
    iadeIslemAnahtari: anahtar(),
  })
  const { satirlar } = await veri(cariBelge.apiCariBelgeGetAcikBorclarGet({ cariHesapId: hesap.id }))
  expect(satirlar).toEqual([])
})

test('a purchase without a due day of its own falls due as agreed with the supplier', async () => {
  const satici = turu(CariHesapKartTip.Satici).find(({ vadeGunu }) => vadeGunu)!
  const id = await veri(alis.apiAlisBelgeCreatePost({ ...belge(satici), islemAnahtari: anahtar() }))
  const { vadeTarihi } = await veri(alis.apiAlisBelgeGetByIdGet({ id }))
  // `toBe` compares objects by identity, so the dates are compared as text.
  expect(String(vadeTarihi)).toBe(String(bugun.add({ days: satici.vadeGunu! })))
})

/** Nothing is paid beyond a document's amount, and what is not paid is open. */
function belgeDenetle({ tutar, odenen = 0, kalan = 0, iptalMi }: KaynakBelgeOzetDTO): void {
  expect(Math.min(odenen, kalan)).toBeGreaterThanOrEqual(0)
  // A document of 100.00 with 30.00 paid must have 70.00 open. When cancelled, both must be 0,
  // since neither may be negative and their sum is 0.
  expect(kurus(odenen) + kurus(kalan)).toBe(iptalMi ? 0 : kurus(tutar))
}

/** What the cash desks and banks hold by their own accounts, and what the cash book says moved today. */
async function paraDurumu() {
  const hesaplar = [...turu(CariHesapKartTip.Kasa), ...turu(CariHesapKartTip.Banka)]
  const defter = (hesapId?: string) => veri(kasa.apiKasaGetDefterPost({ ...hepsi, tarih: bugun, hesapId }))
  const defterler = await Promise.all(hesaplar.map(({ id }) => defter(id)))
  const kartlar = await Promise.all(hesaplar.map(({ id }) => veri(cariHesap.apiCariHesapGetOzetGet({ id }))))
  const net = ({ toplamGiris, toplamCikis }: (typeof defterler)[number]) =>
    kurus(toplamGiris) - kurus(toplamCikis)
  // `onceki` is the balance before today: 500 now, with 120 in and 20 out today, gives 400.
  // Operations dated today must leave it as it was.
  return {
    onceki: kartlar.map((kart, i) => kurus(kart.bakiye) - net(defterler[i]!)),
    genel: await defter(),
    defterler,
    net,
  }
}

test('after any series of operations every screen tells the same story, to the kuruş', async () => {
  const basta = await paraDurumu()
  const yapilan = Object.fromEntries(Object.keys(islemler).map((ad) => [ad, 0]))
  for (let i = 0; i < 100; i++) {
    const ad = r.sec(Object.keys(islemler))
    // One at a time, because each operation picks its input from the state the last one left.
    await islemler[ad]!()
    yapilan[ad]! += 1
  }
  // Ten operations share 100 draws, about ten each; fewer than four of one kind would leave it
  // hardly tried.
  expect(Math.min(...Object.values(yapilan))).toBeGreaterThan(3)

  // Cash book and money accounts.
  const sonda = await paraDurumu()
  expect(sonda.onceki).toEqual(basta.onceki)
  expect(sonda.defterler.reduce((t, defter) => t + sonda.net(defter), 0)).toBe(sonda.net(sonda.genel))
  const { genel } = sonda
  expect(kurus(genel.toplamGiris)).toBe(
    kurus(genel.nakitGiris) + kurus(genel.kartGiris) + kurus(genel.havaleGiris),
  )

  // Home page, debtors and accounts.
  const ozet = await veri(new DashboardApi(http).apiDashboardGetGet())
  const borclular = await veri(new RaporApi(http).apiRaporGetBorcluListesiPost(hepsi))
  expect([ozet.bugunkuTahsilat, ozet.bugunkuGider]).toEqual([genel.toplamGiris, genel.toplamCikis])
  expect(kurus(ozet.toplamAlacak)).toBe(topla(borclular.satirlar, (satir) => satir.kalanBorc))
  expect(kurus(ozet.gecikmisTutar)).toBe(topla(borclular.satirlar, (satir) => satir.gecikmisTutar))

  // Each account that moved: its card, its statement, and its open documents with what lies beside them.
  const oynayanlar = new Set(bugunku([...dunya.belgeler, ...dunya.makbuzlar]).map(({ hesap }) => hesap.id))
  for (const id of oynayanlar) {
    const { bakiye } = await veri(cariHesap.apiCariHesapGetOzetGet({ id }))
    const ekstre = await veri(cariHesap.apiCariHesapGetHareketlerPost({ ...hepsi, hesapId: id }))
    expect(kurus(ekstre.net)).toBe(kurus(bakiye))
    for (const { kaynakBelge } of ekstre.satirlar ?? []) if (kaynakBelge) belgeDenetle(kaynakBelge)
    const acik = await veri(cariBelge.apiCariBelgeGetAcikBorclarGet({ cariHesapId: id }))
    const alimlar = await veri(kasa.apiKasaGetAcikAlisBelgeleriGet({ cariHesapId: id }))
    // Open sales count for the account, open purchases against it: 300 and 120 give 180. With −50
    // outside any document the balance must be 130.
    const borc = topla(acik.satirlar, (satir) => satir.kalan) - topla(alimlar, (alim) => alim.kalan)
    expect(borc + kurus(acik.belgeDisiBakiye)).toBe(kurus(bakiye))
    // Who is reminded before a debt falls due is told its own day, not that of a rent to come.
    const borclu = borclular.satirlar?.find((satir) => satir.cariHesapId === id && !satir.gecikmisBorcVar)
    // Accounts missing from the debtors' list or already overdue are skipped. The first open row
    // is taken as the next to fall due, so the order of those rows matters.
    if (borclu) expect(String(borclu.sonrakiOdemeTarihi)).toBe(String(acik.satirlar?.[0]?.vadeTarihi))
  }

  // Stock.
  for (const kart of (await veri(stok.apiStokGetAllPost(hepsi))).pageData ?? []) {
    // A remaining quantity of 0 is still checked; only cards without one are passed over.
    if (kart.kalan === undefined) continue
    const { pageData } = await veri(stok.apiStokGetHareketlerPost({ ...hepsi, stokId: kart.id }))
    const { giren = 0, cikan = 0 } = await veri(stok.apiStokGetOzetGet({ id: kart.id! }))
    // Cancelled movements stay in the list but add nothing. Quantities are fractions, so the sums
    // are compared to six places, far finer than the thousandths sold and bought.
    expect(pageData!.reduce((t, { etki = 0, iptal }) => (iptal ? t : t + etki), 0)).toBeCloseTo(kart.kalan, 6)
    expect(giren - cikan).toBeCloseTo(kart.kalan, 6)
  }
})
