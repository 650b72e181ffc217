/*
 * Checks over HTTP what the product server refuses, and with which status, and that an update
 * touches no more than it says. One server serves all the tests and is reset before each of them.
 * Accounts, documents and stamps are therefore looked up while a test runs, through small
 * functions, and never kept from one test to the next. The refusals form a table whose rows name
 * the case, the expected status and the request to send.
 */
import { afterAll, beforeEach, expect, test } from 'vitest'
import { gunBasi, simdi } from '#common/core/model/tarih_saat.ts'
import { CariBelgeApi } from '#product/api/api/cari_belge_api.ts'
import { SatisBelgeApi } from '#product/api/api/satis_belge_api.ts'
import { UzaktanEtiketApi } from '#product/api/api/uzaktan_etiket_api.ts'
import { CariHesapKartTip, CariIslemTip, RowStateTip } from '#product/api/model/ortak.ts'
import { MaliKalemTipi, SatisHareketCreateDTO } from '#product/api/model/ticari_belge.ts'
import { UzaktanEtiketTuru } from '#product/api/model/yazdirma.ts'
import { sunucuBaslat } from '../sunucu.ts'
import { durumu, urunIstemcisi } from '../test_istemcisi.ts'

/**
 * The server must be up before the clients below are made, hence the await at the top level.
 */
const sunucu = await sunucuBaslat()
afterAll(() => sunucu.durdur())
beforeEach(() => sunucu.sifirla())

const http = urunIstemcisi(sunucu, 'mudur')
const bugun = gunBasi(simdi())

const satisApi = new SatisBelgeApi(http)
const maliKalemler = [
  { tipi: MaliKalemTipi.Iskonto, tutar: 0 },
  { tipi: MaliKalemTipi.Kdv, oran: 20 },
]
const satir = { rowState: RowStateTip.Added, aciklama: 'Anahtar', miktar: 1, birimFiyat: 100 }
/**
 * Firms and money accounts are found by their title, people by their surname. A name that no
 * account has fails at once, on reading the id.
 */
const hesabi = (unvanYaDaSoyad: string) =>
  sunucu.urun.dunya().hesaplar.find(({ unvan, soyad }) => (unvan ?? soyad) === unvanYaDaSoyad)!.id
const satis = (ek: object = {}) => ({
  cariHesapId: hesabi('Duru'),
  tarih: bugun,
  hareketler: [satir],
  maliKalemler,
  ...ek,
})

test('an update changes the lines that it calls changed, and no other', async () => {
  const hareketler = [satir, { ...satir, aciklama: 'Kilit' }, { ...satir, aciklama: 'Zil' }]
  const id = (await satisApi.apiSatisBelgeCreatePost(satis({ hareketler }))).data!.data!
  const oku = async () => (await satisApi.apiSatisBelgeGetByIdGet({ id })).data!.data!
  const { damga, hareketler: [anahtar, kilit] = [] } = await oku()
  // Everything marked Unchanged carries a value that must have no effect: the note on the document
  // and the price of 1 on the first line. The third line is left out altogether and must still
  // survive.
  const istek = {
    id,
    damga,
    rowState: RowStateTip.Unchanged,
    aciklama: 'Yok sayılır',
    hareketler: [
      SatisHareketCreateDTO.al({ ...anahtar, rowState: RowStateTip.Unchanged, birimFiyat: 1 }),
      SatisHareketCreateDTO.al({ ...kilit, rowState: RowStateTip.Modified, miktar: 2 }),
    ],
    maliKalemler: [],
  }
  await satisApi.apiSatisBelgeUpdatePut(istek)
  const sonra = await oku()
  expect(sonra.hareketler?.map(({ aciklama, tutar }) => [aciklama, tutar])).toEqual([
    ['Anahtar', 100],
    ['Kilit', 200],
    ['Zil', 100],
  ])
  // The lines add up to 400 and VAT of 20 per cent makes it 480, so the empty maliKalemler has not
  // removed the tax either.
  expect([sonra.aciklama, sonra.tutar]).toEqual([undefined, 480])
  // The document is known as it is now, the line as it was before.
  expect(await durumu(satisApi.apiSatisBelgeUpdatePut({ ...istek, damga: sonra.damga }))).toBe(409)
})

const kasaHesabi = () => hesabi('Merkez Kasa')
/**
 * Every call makes a new islemAnahtari, so no two requests share one.
 */
const tahsilat = (ek: object) => ({
  cariHesapId: hesabi('Aydoğan'),
  tarih: bugun,
  islemTip: CariIslemTip.Nakit,
  islemAnahtari: crypto.randomUUID(),
  ...ek,
})
/**
 * Takes the first document of this account that still has something owing, whatever its kind. The
 * ledger counts in kuruş and requests in lira, hence the division.
 */
const acikKira = () => {
  const dunya = sunucu.urun.dunya()
  const belge = dunya.belgeler.find((b) => b.hesap.soyad === 'Aydoğan' && dunya.defter.kalan(b) > 0)!
  return { id: belge.id, kalan: dunya.defter.kalan(belge) / 100 }
}
const cariBelgeApi = new CariBelgeApi(http)

// The third item is a function because the rows are built when the file loads, before any reset;
// its lookups must wait until the test runs.
test.for<[neden: string, durum: number, istek: () => Promise<unknown>]>([
  [
    'two lines that overpay one debt',
    409,
    () => {
      const { id, kalan } = acikKira()
      // Each line takes 60 per cent of the debt, rounded up to a whole kuruş. With 1000 lira owing
      // that is 600, which fits alone, but the two together ask for 1200.
      const kalem = { kaynakBelgeId: id, karsiHesapId: kasaHesabi(), tutar: Math.ceil(kalan * 60) / 100 }
      return cariBelgeApi.apiCariBelgeCreateTahsilatPost(tahsilat({ kalemler: [kalem, kalem] }))
    },
  ],
  [
    'a fraction of a kuruş',
    400,
    () => {
      // 1.005 lira would be 100.5 kuruş.
      const kalem = { kaynakBelgeId: acikKira().id, karsiHesapId: kasaHesabi(), tutar: 1.005 }
      return cariBelgeApi.apiCariBelgeCreateTahsilatPost(tahsilat({ kalemler: [kalem] }))
    },
  ],
  [
    'a receipt for an account of the house itself',
    400,
    () => {
      // The line names no source document and a plain amount, which leaves the expense account as
      // the thing to refuse.
      const kalemler = [{ karsiHesapId: kasaHesabi(), tutar: 1 }]
      return cariBelgeApi.apiCariBelgeCreateTediyePost(
        tahsilat({ cariHesapId: hesabi('Elektrik'), kalemler }),
      )
    },
  ],
  [
    'a discount above the subtotal',
    400,
    () => {
      // The only line costs 100, so this discount is one kuruş too high.
      const indirimli = [{ tipi: MaliKalemTipi.Iskonto, tutar: 100.01 }, maliKalemler[1]!]
      return satisApi.apiSatisBelgeCreatePost(satis({ maliKalemler: indirimli }))
    },
  ],
  [
    'a sale to a member of staff',
    400,
    () => {
      const personel = sunucu.urun.dunya().hesaplar.find((h) => h.kartTuru === CariHesapKartTip.Personel)
      return satisApi.apiSatisBelgeCreatePost(satis({ cariHesapId: personel?.id }))
    },
  ],
  [
    'a day that is sent as a moment',
    400,
    () => satisApi.apiSatisBelgeCreatePost(satis({ tarih: bugun.add({ hours: 3 }) })),
  ],
  [
    'a receipt on a label printer',
    400,
    () =>
      new UzaktanEtiketApi(http).apiUzaktanEtiketGonderPost(
        { tur: UzaktanEtiketTuru.KiraFisi, yaziciId: 'etiket-1', belgeId: acikKira().id },
        new AbortController().signal,
      ),
  ],
  [
    'a receipt that no manager cancels',
    403,
    () => {
      // Id and stamp are those of a receipt that exists, so that the caller is what the request
      // fails on.
      const { id, damga } = sunucu.urun.dunya().makbuzlar.at(-1)!
      const resepsiyon = new CariBelgeApi(urunIstemcisi(sunucu, 'resepsiyon'))
      return resepsiyon.apiCariBelgeCancelPost({ id, damga, neden: 'Yanlış' })
    },
  ],
])('%s is refused', async ([, durum, istek]) => {
  expect(await durumu(istek())).toBe(durum)
})
