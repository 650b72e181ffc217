/*
 * Calls the operations of every client in istemciler against an HTTP server on the local machine
 * and compares what arrives with a table. The server stores each request in gelen and answers with
 * whatever yanit holds at that moment, so a test sets yanit before its call and reads gelen after
 * it. The later tests cover missing values, arguments that must not be sent, unreadable replies,
 * unwrapping with veri and cancelling. The function at the end is checked by the compiler alone.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll, beforeEach, describe, expect, test } from 'vitest'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { dioOlustur } from '#common/core/http/dio_olustur.ts'
import { CariBelgeApi } from './api/cari_belge_api.ts'
import { KasaApi } from './api/kasa_api.ts'
import { StokApi } from './api/stok_api.ts'
import { UzaktanEtiketApi } from './api/uzaktan_etiket_api.ts'
import { istemciler } from './islemler.ts'
import { CariBelgeTip, StokTip } from './model/ortak.ts'
import { veri } from './veri.ts'

/**
 * One request as it arrived: istek is the verb and the still encoded URL in one text, tur the
 * content type or undefined, govde the raw bytes.
 */
interface Gelen {
  istek: string
  tur: string | undefined
  govde: Buffer
}

/**
 * An envelope without data. It is shared between tests, so they assign a new object to yanit
 * instead of changing this one.
 */
const bos = { status: 200, tur: 'application/json', govde: '{"statusCode":200}' }
let yanit = bos
let gelen: Gelen[] = []

const sunucu = createServer(async (istek, cevap) => {
  const parcalar: Buffer[] = []
  // The chunks are joined as bytes, not as text, because a multipart body may carry binary content
  // and a chunk may end inside a character.
  for await (const parca of istek) parcalar.push(parca)
  const tur = istek.headers['content-type']
  gelen.push({ istek: `${istek.method} ${istek.url}`, tur, govde: Buffer.concat(parcalar) })
  // The request is stored before the reply goes out, so once a call has settled with a reply its
  // entry is already in gelen.
  cevap.writeHead(yanit.status, { 'content-type': yanit.tur }).end(yanit.govde)
})
/**
 * Assigned in beforeAll, because the port is known only once the server listens. Code that runs
 * while tests are being collected must not use it.
 */
let http: ReturnType<typeof dioOlustur>

beforeAll(async () => {
  // Port 0 lets the system choose a free one. The address can be read only after the listen
  // callback, hence the promise.
  await new Promise<void>((hazir) => sunucu.listen(0, '127.0.0.1', hazir))
  http = dioOlustur(`http://127.0.0.1:${(sunucu.address() as AddressInfo).port}`)
})
afterAll(() => sunucu.close())
// Without this, requests of an earlier test would stay in gelen and break the comparisons with the
// whole list, and a special reply would leak into the next test.
beforeEach(() => {
  gelen = []
  yanit = bos
})

/**
 * The content is five bytes long, which the size check of the upload relies on.
 */
const dosya = new File(['resim'], 'a.jpg', { type: 'image/jpeg' })

/** What each method must send, and its argument. A record given to a method is its body. */
const beklenen: Record<string, [istek: string, girdi?: Record<string, unknown>]> = {
  apiKonaklamaGetAktifListePost: ['POST /api/Konaklama/GetAktifListe', { sadeceGecikmeli: false }],
  apiKonaklamaGetByIdGet: ['GET /api/Konaklama/GetById?id=a1', { id: 'a1' }],
  apiKonaklamaGetBekleyenKiraGet: [
    'GET /api/Konaklama/GetBekleyenKira?konaklamaId=a1',
    { konaklamaId: 'a1' },
  ],
  apiKonaklamaGetGirisFormSecenekleriGet: [
    'GET /api/Konaklama/GetGirisFormSecenekleri?odaId=a1',
    { odaId: 'a1' },
  ],
  apiKonaklamaBosYataklarGet: ['GET /api/Konaklama/BosYataklar?odaId=a1', { odaId: 'a1' }],
  apiKonaklamaHesaplaPost: ['POST /api/Konaklama/Hesapla', { notlar: 'a' }],
  apiKonaklamaGirisPost: ['POST /api/Konaklama/Giris', { notlar: 'a' }],
  apiKonaklamaGetCikisFormGet: ['GET /api/Konaklama/GetCikisForm?konaklamaId=a1', { konaklamaId: 'a1' }],
  apiKonaklamaCikisOnizlePost: ['POST /api/Konaklama/CikisOnizle', { odemeIadesi: 1.5 }],
  apiKonaklamaCikisPost: ['POST /api/Konaklama/Cikis', { iadeyiOnayla: false }],
  apiKonaklamaGetOdaDegistirFormGet: [
    'GET /api/Konaklama/GetOdaDegistirForm?konaklamaId=a1',
    { konaklamaId: 'a1' },
  ],
  apiKonaklamaOdaDegistirPost: ['POST /api/Konaklama/OdaDegistir', { yeniOdaId: 'a' }],
  apiKonaklamaOdemePeriyoduDegistirPost: ['POST /api/Konaklama/OdemePeriyoduDegistir', { yeniPeriyot: 3 }],
  apiKonaklamaSonrakiOdemeOnerisiGet: [
    'GET /api/Konaklama/SonrakiOdemeOnerisi?konaklamaId=a1',
    { konaklamaId: 'a1' },
  ],
  apiKonaklamaSonrakiOdemeTarihiDegistirPost: [
    'POST /api/Konaklama/SonrakiOdemeTarihiDegistir',
    { damga: 'a' },
  ],
  apiKonaklamaIptalOnizlemeGet: ['GET /api/Konaklama/IptalOnizleme?id=a1', { id: 'a1' }],
  apiKonaklamaIptalPost: ['POST /api/Konaklama/Iptal', { tahsilatlariylaBirlikte: false }],
  apiDolulukGetKatlarPanoGet: ['GET /api/Doluluk/GetKatlarPano?arama=a1', { arama: 'a1' }],
  apiDolulukGetKatPanoPost: ['POST /api/Doluluk/GetKatPano', { sadeceBoslar: false }],
  apiDolulukGetOdaPanoGet: ['GET /api/Doluluk/GetOdaPano?id=a1', { id: 'a1' }],
  apiKasaGetDefterPost: ['POST /api/Kasa/GetDefter', { hesapId: 'a' }],
  apiKasaGetAcikAlisBelgeleriGet: [
    'GET /api/Kasa/GetAcikAlisBelgeleri?cariHesapId=a1',
    { cariHesapId: 'a1' },
  ],
  apiDashboardGetGet: ['GET /api/Dashboard/Get'],
  apiRaporGetBorcluListesiPost: ['POST /api/Rapor/GetBorcluListesi', { konaklamaDurumu: 3 }],
  apiIsletmeBilgiSistemAyarGet: ['GET /api/IsletmeBilgi/SistemAyar'],
  apiMenuYetkiGetEffectiveForCurrentUserGet: ['GET /api/MenuYetki/GetEffectiveForCurrentUser'],
  apiStokGetAllPost: ['POST /api/Stok/GetAll', { tip: 3 }],
  apiStokGetByIdGet: ['GET /api/Stok/GetById?id=a1', { id: 'a1' }],
  apiStokGetOzetGet: ['GET /api/Stok/GetOzet?id=a1', { id: 'a1' }],
  apiStokGetHareketlerPost: ['POST /api/Stok/GetHareketler', { iptalDahil: false }],
  apiStokBarkodlaBulGet: ['GET /api/Stok/BarkodlaBul?barkod=a1', { barkod: 'a1' }],
  apiStokSonrakiKodGet: ['GET /api/Stok/SonrakiKod?tip=2', { tip: 2 }],
  apiStokSonrakiIcBarkodGet: ['GET /api/Stok/SonrakiIcBarkod'],
  apiStokCreatePost: ['POST /api/Stok/Create', { kodOtomatik: false }],
  apiStokUpdatePut: ['PUT /api/Stok/Update', { icBarkodYenile: false }],
  apiStokDeleteDelete: ['DELETE /api/Stok/Delete?id=a1&damga=a1', { id: 'a1', damga: 'a1' }],
  apiStokResimGet: ['GET /api/Stok/Resim?id=a1', { id: 'a1' }],
  apiStokResimYuklePost: ['POST /api/Stok/ResimYukle?id=a1', { id: 'a1', dosya }],
  apiStokResimSilDelete: ['DELETE /api/Stok/ResimSil?id=a1', { id: 'a1' }],
  apiUzaktanEtiketGonderPost: ['POST /api/UzaktanEtiket/Gonder', { etiketTip: 2 }],
  apiPrintAgentYazicilarGet: ['GET /api/PrintAgent/Yazicilar'],
  apiSatisBelgeGetAllPost: ['POST /api/SatisBelge/GetAll', { odemeDurumu: 2 }],
  apiAlisBelgeGetAllPost: ['POST /api/AlisBelge/GetAll', { odemeDurumu: 2 }],
  apiSatisBelgeGetOzetPost: ['POST /api/SatisBelge/GetOzet', { arama: 'a' }],
  apiAlisBelgeGetOzetPost: ['POST /api/AlisBelge/GetOzet', { arama: 'a' }],
  apiSatisBelgeGetByIdGet: ['GET /api/SatisBelge/GetById?id=a1', { id: 'a1' }],
  apiAlisBelgeGetByIdGet: ['GET /api/AlisBelge/GetById?id=a1', { id: 'a1' }],
  apiSatisBelgeSonrakiSatisNoGet: ['GET /api/SatisBelge/SonrakiSatisNo'],
  apiAlisBelgeSonrakiAlisNoGet: ['GET /api/AlisBelge/SonrakiAlisNo'],
  apiSatisBelgeHesaplaPost: ['POST /api/SatisBelge/Hesapla', { id: 'a' }],
  apiAlisBelgeHesaplaPost: ['POST /api/AlisBelge/Hesapla', { id: 'a' }],
  apiSatisBelgeCreatePost: ['POST /api/SatisBelge/Create', { islemAnahtari: 'a' }],
  apiAlisBelgeCreatePost: ['POST /api/AlisBelge/Create', { saticiBelgeNo: 'a' }],
  apiSatisBelgeCreateWithPaymentPost: [
    'POST /api/SatisBelge/CreateWithPayment',
    { tahsilatIslemAnahtari: 'a' },
  ],
  apiAlisBelgeCreateWithPaymentPost: ['POST /api/AlisBelge/CreateWithPayment', { tediyeIslemAnahtari: 'a' }],
  apiSatisBelgeUpdatePut: ['PUT /api/SatisBelge/Update', { rowState: 3 }],
  apiAlisBelgeUpdatePut: ['PUT /api/AlisBelge/Update', { saticiBelgeNo: 'a' }],
  apiSatisBelgeCancelPost: ['POST /api/SatisBelge/Cancel', { neden: 'a' }],
  apiAlisBelgeCancelPost: ['POST /api/AlisBelge/Cancel', { neden: 'a' }],
  apiSatisBelgeCancelWithPaymentsPost: ['POST /api/SatisBelge/CancelWithPayments', { neden: 'a' }],
  apiCariHesapGetAllPost: ['POST /api/CariHesap/GetAll', { sanalAlanlariHesapla: false }],
  apiCariHesapGetByIdGet: [
    'GET /api/CariHesap/GetById?id=a1&sanalAlanlariHesapla=false',
    { id: 'a1', sanalAlanlariHesapla: false },
  ],
  apiCariHesapGetOzetGet: ['GET /api/CariHesap/GetOzet?id=a1', { id: 'a1' }],
  apiCariHesapGetHareketlerPost: ['POST /api/CariHesap/GetHareketler', { hesapId: 'a' }],
  apiCariHesapQrIleBulPost: ['POST /api/CariHesap/QrIleBul', { kod: 'a' }],
  apiCariHesapQrKoduYenilePost: ['POST /api/CariHesap/QrKoduYenile', { damga: 'a' }],
  apiCariHesapCreatePost: ['POST /api/CariHesap/Create', { kodOtomatik: false }],
  apiCariHesapUpdatePost: ['POST /api/CariHesap/Update', { portaldaGoster: false }],
  apiCariBelgeGetAllPost: ['POST /api/CariBelge/GetAll', { belgeTuru: 6 }],
  apiCariBelgeGetByIdIdGet: ['GET /api/CariBelge/GetById/b%201', { id: 'b 1' }],
  apiCariBelgeGetAcikBorclarGet: ['GET /api/CariBelge/GetAcikBorclar?cariHesapId=a1', { cariHesapId: 'a1' }],
  apiCariBelgeGetFormSecenekleriGet: ['GET /api/CariBelge/GetFormSecenekleri?belgeTuru=2', { belgeTuru: 2 }],
  apiCariBelgeCreateTahsilatPost: ['POST /api/CariBelge/CreateTahsilat', { islemAnahtari: 'a' }],
  apiCariBelgeCreateTediyePost: ['POST /api/CariBelge/CreateTediye', { islemAnahtari: 'a' }],
  apiCariBelgeCancelPost: ['POST /api/CariBelge/Cancel', { neden: 'a' }],
  apiMusteriGetAllPost: ['POST /api/Musteri/GetAll', { borcDurumu: 2 }],
  apiMusteriGetDetayGet: ['GET /api/Musteri/GetDetay?id=a1', { id: 'a1' }],
  apiMusteriGetGecmisKonaklamalarPost: ['POST /api/Musteri/GetGecmisKonaklamalar', { aktifDahil: false }],
  apiMusteriDavetKoduUretPost: ['POST /api/Musteri/DavetKoduUret', { epostaGonder: false }],
  apiMusteriBelgeYuklePost: [
    'POST /api/Musteri/BelgeYukle',
    { musteriId: 'a1', belgeTipi: 9, aciklama: 'a1', dosya },
  ],
  apiMusteriBelgeSilDelete: ['DELETE /api/Musteri/BelgeSil?id=a1', { id: 'a1' }],
  apiMusteriHatirlaticiGetAllByFilterPost: [
    'POST /api/MusteriHatirlatici/GetAllByFilter',
    { tamamlandi: false },
  ],
  apiMusteriHatirlaticiCreatePost: ['POST /api/MusteriHatirlatici/Create', { kacGunOnce: 7 }],
  apiMusteriHatirlaticiPortalGorunurlukPost: [
    'POST /api/MusteriHatirlatici/PortalGorunurluk',
    { reminderId: 'a' },
  ],
  apiOkutmaOturumuKatilPost: ['POST /api/OkutmaOturumu/Katil', { kod: 'a' }],
  apiOkutmaOturumuOkutPost: ['POST /api/OkutmaOturumu/Okut', { deger: 'a' }],
  apiKullaniciBildirimTercihiGetGet: ['GET /api/KullaniciBildirimTercihi/Get'],
  apiKullaniciBildirimTercihiKaydetPut: [
    'PUT /api/KullaniciBildirimTercihi/Kaydet',
    { hatirlaticiBildirimi: false },
  ],
}

describe('every operation', () => {
  // The cases come from the clients' own tables, so an operation added to a client in istemciler
  // is tested without being listed here, but it does need a row in beklenen.
  const metotlar = Object.values(istemciler).flatMap((Istemci) =>
    Object.entries(Istemci.islemler).map(([metot, islem]) => ({ metot, islem, Istemci })),
  )

  test('is in the table', () => {
    // Works in both directions: an operation without a row fails, and so does a row whose
    // operation is gone. The order does not matter, since both sides are sorted.
    expect(metotlar.map(({ metot }) => metot).sort()).toEqual(Object.keys(beklenen).sort())
  })

  test.each(metotlar)('$metot', async ({ metot, islem, Istemci }) => {
    const [istek, girdi] = beklenen[metot]!
    // The cast drops the parameter types, as the methods are called by name with arguments from a
    // table. That the types hold is the business of yanlisCagrilar.
    const api = new Istemci(http) as unknown as Record<string, (...girdi: unknown[]) => Promise<unknown>>
    // Every method gets a signal, though only those marked iptal demand one. Rows without an
    // argument pass undefined in its place.
    await api[metot]!(girdi, new AbortController().signal)

    // Comparing the whole list also proves that the call made exactly one request.
    expect(gelen.map((g) => g.istek)).toEqual([istek])
    const { tur, govde } = gelen[0]!
    if (islem.govde) {
      expect(tur).toBe('application/json')
      // Shows too that unset fields are not sent: for { notlar: 'a' } an additional "odaId": null
      // would fail the comparison.
      expect(JSON.parse(govde.toString())).toEqual(girdi)
    } else if (islem.form) {
      // The id of ResimYukle belongs to the query and was checked with the URL, so it is not
      // expected in the form. BelgeYukle has no id, and its musteriId stays among the form fields.
      const { id: _, ...alanlar } = girdi!
      // Response does the multipart parsing; it needs the received content type, because the
      // boundary between the parts is given there.
      const form = await new Response(new Uint8Array(govde), { headers: { 'content-type': tur! } }).formData()
      const { dosya: gelenDosya, ...metinler } = Object.fromEntries(form)
      // The sent file is put on the left merely to balance the one inside alanlar; the received
      // file is checked below. Form values are texts, so for BelgeYukle both sides hold musteriId
      // 'a1', belgeTipi '9' and aciklama 'a1'. For ResimYukle only the file is left.
      expect({ ...metinler, dosya }).toEqual({
        ...alanlar,
        ...('belgeTipi' in alanlar && { belgeTipi: '9' }),
      })
      expect(gelenDosya).toMatchObject({ name: 'a.jpg', type: 'image/jpeg', size: 5 })
    } else {
      // A request without body must not announce a content type either.
      expect([tur, govde.length]).toEqual([undefined, 0])
    }
  })
})

test('sends optional parameters only with a value, and a missing record as null', async () => {
  await new StokApi(http).apiStokDeleteDelete({ id: 'Ş&1 2', damga: undefined })
  await new StokApi(http).apiStokGetAllPost(undefined)
  // The verb is cut off and a base added so that URL can parse the path. 'Ş' becomes %C5%9E and
  // '&' becomes %26, while the space may be written either way. The closing $ proves that no damga
  // follows, not even an empty one.
  expect(new URL(gelen[0]!.istek.slice('DELETE '.length), 'http://a').search).toMatch(
    /^\?id=%C5%9E%261(\+|%20)2$/,
  )
  // An undefined record is still a body: the JSON text null, not an empty request.
  expect(gelen[1]!.govde.toString()).toBe('null')
})

// The calls are wrapped in functions because this table is built before beforeAll has set http.
// '..' would lead out of GetById when the URL is resolved, an empty id would leave the segment
// blank, and JSON.stringify would turn NaN into null without complaint.
test.each([
  ['a path value that leads elsewhere', () => new CariBelgeApi(http).apiCariBelgeGetByIdIdGet({ id: '..' })],
  ['an empty path value', () => new CariBelgeApi(http).apiCariBelgeGetByIdIdGet({ id: '' })],
  ['a number that is not finite', () => new StokApi(http).apiStokCreatePost({ satisFiyati: Number.NaN })],
])('sends nothing for %s', async (_, cagri) => {
  // 'gonderilmedi' tells the caller that nothing left the client, so there is no reply to attach;
  // the empty gelen confirms it.
  await expect(cagri()).rejects.toMatchObject({ name: 'IstekHatasi', tur: 'gonderilmedi', yanit: undefined })
  expect(gelen).toEqual([])
})

test('keeps a path value one segment', async () => {
  await new CariBelgeApi(http).apiCariBelgeGetByIdIdGet({ id: 'a/../b?c' })
  // Slashes and the question mark are encoded, so the value can neither add segments nor start a
  // query. The dots may stay, since "a%2F..%2Fb%3Fc" as a whole is one segment.
  expect(gelen[0]!.istek).toBe('GET /api/CariBelge/GetById/a%2F..%2Fb%3Fc')
})

// Both replies have status 200, so the failure lies in decoding: 99 is no code of the enumeration,
// and HTML is no envelope.
test.each([
  ['an unknown code', '{"statusCode":200,"data":{"tip":99}}', 'application/json'],
  ['a page of a proxy', '<html>', 'text/html'],
])('reports %s as unreadable, with the reply', async (_, govde, tur) => {
  yanit = { status: 200, tur, govde }
  // The catch turns the error into a value to inspect. Had the call succeeded, hata would be the
  // response and fail the match on name.
  const hata = await new StokApi(http).apiStokGetByIdGet({ id: '1' }).catch((hata) => hata)
  // The reply stays attached, so a caller can still see the status although the content was
  // unusable.
  expect(hata).toMatchObject({ name: 'IstekHatasi', tur: 'bilinmeyen', yanit: { status: 200 } })
})

test('gives what the envelope carries, or the message of the caller', async () => {
  const api = new KasaApi(http)
  yanit = { ...bos, govde: '{"statusCode":200,"data":[]}' }
  // An empty list counts as data and is returned as it is; only missing data leads to the message.
  expect(veri(await api.apiKasaGetAcikAlisBelgeleriGet({ cariHesapId: '1' }), 'Alınamadı.')).toEqual([])

  // The loop assigns the shared yanit itself, so the server answers differently in each round:
  // first an envelope without data, then a 204 with no envelope at all. The call succeeds in both
  // cases, and it is veri that throws.
  for (yanit of [bos, { ...bos, status: 204, govde: '' }]) {
    const bossa = await api.apiKasaGetAcikAlisBelgeleriGet({ cariHesapId: '1' })
    expect(() => veri(bossa, 'Alınamadı.')).toThrow(new TeknikHata('Alınamadı.'))
  }
})

test('a print job can be cancelled', async () => {
  const iptal = new AbortController()
  // Not awaited here, because the abort has to happen while the call is still pending.
  const is = new UzaktanEtiketApi(http).apiUzaktanEtiketGonderPost({ belgeId: '1' }, iptal.signal)
  iptal.abort()
  // Cancelling has its own tur, so callers can tell it from a failure.
  await expect(is).rejects.toMatchObject({ tur: 'iptal' })
})

/** Never run: the compiler refuses each of these calls. */
function yanlisCagrilar(stok: StokApi, belge: CariBelgeApi, etiket: UzaktanEtiketApi) {
  // @ts-expect-error: the id is missing
  stok.apiStokGetByIdGet({})
  // @ts-expect-error: an unknown parameter
  stok.apiStokGetByIdGet({ id: '1', damga: '2' })
  // @ts-expect-error: not a code of this enumeration
  stok.apiStokSonrakiKodGet({ tip: CariBelgeTip.CariDevirFisi })
  // @ts-expect-error: the record has no such field
  stok.apiStokCreatePost({ fiyat: 1 })
  // Held in a constant on purpose: TypeScript by itself reports surplus fields only in object
  // literals passed directly. The error expected below therefore shows that the parameter types of
  // the methods check more strictly, and the constant after it shows the same for records inside a
  // list.
  const bilinmeyenSuzgec = { arama: 'su', bolge: 1 }
  // @ts-expect-error: nor has this one, which would be left out without a word
  stok.apiStokGetAllPost(bilinmeyenSuzgec)
  const bilinmeyenSira = { siralama: [{ kolon: 'ad', yon: 1 }] }
  // @ts-expect-error: the same inside a list
  stok.apiStokGetAllPost(bilinmeyenSira)
  // @ts-expect-error: a text where a number belongs
  stok.apiStokCreatePost({ satisFiyati: '1' })
  // @ts-expect-error: the body is missing
  stok.apiStokUpdatePut()
  // @ts-expect-error: the signal is missing
  etiket.apiUzaktanEtiketGonderPost({})
  // @ts-expect-error: takes nothing
  stok.apiStokSonrakiIcBarkodGet({ tip: StokTip.Mal })
  // The outer data is the decoded body of the response, the inner one the record in its envelope.
  // The expected error proves that the reply type reaches the caller, for if tutar were untyped,
  // trim would be accepted.
  return belge.apiCariBelgeGetByIdIdGet({ id: '1' }).then(({ data }) => {
    // @ts-expect-error: an amount is a number
    return data?.data?.tutar?.trim()
  })
}
void yanlisCagrilar
