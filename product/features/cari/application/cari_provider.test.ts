/*
 * Runs the account providers and the repository against a scripted server: lists, cards, ledgers
 * and saves, with those whose answer gets lost. ortam signs in and scripts the permissions; acilan
 * builds on it and also loads a card, so that a save can be compared with what the server held.
 * Several answers given for one path are used in turn, and 'yok' stands for a server that cannot
 * be reached.
 */
import { expect, test } from 'vitest'
import { deger } from '#common/core/errors/sonuc.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { MenuEnum } from '#product/api/model/ortak.ts'
import { bosCariGirdisi, type CariGirdisi, cariGirdisiniDogrula } from '../model/cari_girdisi.ts'
import type { CariKaydiIstegi } from '../model/cari_modelleri.ts'
import {
  cariEkstresiProvider,
  cariKartiProvider,
  cariKayitProvider,
  carilerProvider,
  cariRepositoryProvider,
} from './cari_provider.ts'

const yol = (islem: string) => `/api/CariHesap/${islem}`
/**
 * Neither the blank search nor the state 'tumu' leaves a trace in the request, as the expected
 * body of the first test shows.
 */
const tumu = { arama: ' ', durum: 'tumu' } as const
const ali = { ...bosCariGirdisi, ad: 'Ali' }

/**
 * yasaklar names the menus withheld from the user; the empty default withholds none.
 */
async function ortam(yasaklar: readonly MenuEnum[] = []) {
  const deneme = denemeOrtami()
  await deneme.oturumAc()
  deneme.sunucu.cevapla('/api/MenuYetki/GetEffectiveForCurrentUser', zarf(yasaklar))
  return { ...deneme, depo: deneme.container.read(cariRepositoryProvider) }
}

test('a mixed list asks for the kinds that the user may see, and for none without any', async () => {
  const { container, sunucu } = await ortam([
    MenuEnum.Musteriler,
    MenuEnum.Personeller,
    MenuEnum.GiderHesaplari,
    MenuEnum.DigerCariHesaplar,
  ])
  // The row without an id is dropped. The other has no name and no state, and so becomes '—' and
  // active.
  sunucu.cevapla(yol('GetAll'), zarf({ pageData: [{ ad: 'Kimliksiz' }, { id: 'c1', kartTuru: 7 }] }))
  const liste = carilerProvider(tumu)
  container.subscribe(liste, () => {})
  expect((await container.read(liste.future)).satirlar).toEqual([])
  expect(sunucu.gelenler(yol('GetAll'))).toEqual([])

  // The first read found no visible kind and settled on an empty list without asking. The list
  // loads again by itself once there are kinds, and polling waits for that.
  await expect
    .poll(() => container.read(liste).value?.satirlar)
    .toMatchObject([{ id: 'c1', ad: '—', tur: 'satici', aktif: true }])
  // One entry in all: the earlier empty result really cost no request, and the withheld menus are
  // missing from kartTurleri.
  expect(sunucu.gelenler(yol('GetAll')).map(({ govde }) => govde)).toEqual([
    { pageNumber: 1, pageRows: 20, kartTurleri: [7, 2, 3], sanalAlanlariHesapla: true },
  ])
})

test('an account opens without balances, but not when its kind is missing', async () => {
  const { container, sunucu } = await ortam()
  const detay = { id: 'c1', kartTuru: 7, unvan: ' Güven Gıda ', bakiye: -12.5, iskontoOrani: 7.25 }
  // The first load gets the whole card, the one after invalidate a card without its kind.
  sunucu.cevapla(yol('GetById'), zarf(detay), zarf({ ...detay, kartTuru: undefined }))
  // An empty summary must not stop the card: the balance then comes from the card itself, -12.5 as
  // -1250 kuruş, and the overdue amount is 0.
  sunucu.cevapla(yol('GetOzet'), zarf())
  const kart = cariKartiProvider('c1')
  container.subscribe(kart, () => {})
  expect(await container.read(kart.future)).toMatchObject({
    tur: 'satici',
    gorunenAd: 'Güven Gıda',
    ozet: { bakiye: { kurus: -1250 }, vadesiGecen: { kurus: 0 } },
    girdi: { iskontoOrani: '7.25', ulke: 'Türkiye', aktif: true },
  })
  container.invalidate(kart)
  await expect(container.read(kart.future)).rejects.toThrow('Bu kart bu ekranda açılamaz.')
})

test('the totals of a ledger are those of its newest page', async () => {
  const { container, sunucu } = await ortam()
  const sayfa = (toplamGiris: number) =>
    zarf({ satirlar: [{ tutar: 5 }], totalRecords: 2, toplamGiris, toplamCikis: 1, net: toplamGiris - 1 })
  // The first page, a failed fetch, then the next page with a new total.
  sunucu.cevapla(yol('GetHareketler'), sayfa(10), 'yok', sayfa(20))
  const ekstre = cariEkstresiProvider({ id: 'c1' })
  container.subscribe(ekstre, () => {})
  await container.read(ekstre.future)
  const daha = () => container.read(ekstre.notifier).daha({ tekrar: true })
  await daha()
  // The failure keeps the first page with its total, 10 as 1000 kuruş, and is reported beside the
  // rows.
  expect(container.read(ekstre).value).toMatchObject({
    toplamBorc: { kurus: 1000 },
    liste: { satirlar: [{ borcMu: true }], dahaHatasi: 'API’ye bağlanılamadı.' },
  })
  await daha()
  // The new total replaces the old one and is not added to it: 20 gives 2000 kuruş, not 3000.
  expect(container.read(ekstre).value).toMatchObject({
    toplamBorc: { kurus: 2000 },
    liste: { satirlar: [{}, {}] },
  })
})

/**
 * Midnight of 15 May at three hours ahead of UTC, which a later case relies on when the server
 * answers with a local date and time.
 */
const dogum = Temporal.Instant.from('1990-05-14T21:00:00Z')
const pasaport = { pasaportNo: 'U1', uyrukUlke: 'Gürcistan', dogumTarihi: dogum }
const ortak = { aktif: true, kimlikTuru: 1, ad: 'Ali', ulke: 'Türkiye' }
const gonderilenDogum = '1990-05-14T21:00:00.000Z'

// Both inputs carry a passport and a birthday. The supplier sends neither, as those fields belong
// to customers; the customer is a citizen and sends the birthday but no passport. A code of one's
// own is trimmed and turns kodOtomatik off, and '12,50' goes out as the number 12.5.
test.each<[string, CariKaydiIstegi, object]>([
  [
    'a new supplier without a code',
    { tur: 'satici', girdi: { ...ali, ...pasaport, iskontoOrani: '12,50' } },
    { ...ortak, kartTuru: 7, iskontoOrani: 12.5, kodOtomatik: true, islemAnahtari: 'a1' },
  ],
  [
    'a new customer with a code',
    { tur: 'musteri', girdi: { ...ali, ...pasaport, hesapKodu: ' M7 ' } },
    {
      ...ortak,
      kartTuru: 1,
      uyruk: 1,
      dogumTarihi: gonderilenDogum,
      hesapKodu: 'M7',
      kodOtomatik: false,
      islemAnahtari: 'a1',
    },
  ],
])('sends %s', async (_, istek, govde) => {
  const { sunucu, depo } = await ortam()
  sunucu.cevapla(yol('Create'), zarf({ id: 'c1' }))
  expect(await depo.kaydet(istek, 'a1')).toMatchObject({ deger: 'c1' })
  expect(sunucu.istekler.at(-1)?.govde).toEqual(govde)
})

/** An account as the server has it, read for a form. */
async function acilan(dto: object) {
  const { sunucu, depo, ...kalan } = await ortam()
  sunucu.cevapla(yol('GetById'), zarf(dto))
  sunucu.cevapla(yol('GetOzet'), zarf())
  return { ...kalan, sunucu, depo, kart: deger(await depo.kart('c1')) }
}

/**
 * damga, iban and portaldaGoster are not on the form, so an update has to carry them back from the
 * stored card.
 */
const kayitli = { id: 'c1', damga: 'd1', hesapKodu: 'M7', iban: 'TR1', portaldaGoster: true }
/**
 * The blanks around the name show whether an untouched field goes back as it came or as the
 * trimmed text of the form.
 */
const pasaportlu = { kartTuru: 1, ad: ' Ali ', pasaportNo: 'U1', uyrukUlke: 'Gürcistan' }

// Without a nationality, a passport number makes the card read as foreign, so the passport stays.
// It is cleared only when the form turns a foreigner into a citizen, not when the card said
// citizen from the start. The rate 12.345 was not touched and so returns unrounded.
test.each<[string, object, Partial<CariGirdisi>, object]>([
  [
    'of a member of staff the birthday stays',
    { kartTuru: 4, ad: 'Ali', dogumTarihi: gonderilenDogum },
    { telefon1: ' 0532 ' },
    { telefon1: '0532' },
  ],
  ['a passport without a nationality stays', pasaportlu, { telefon1: '0532' }, { telefon1: '0532' }],
  ['a citizen keeps a passport', { ...pasaportlu, uyruk: 1 }, { soyad: 'Kaya' }, { soyad: 'Kaya' }],
  [
    'who is a citizen after all has none',
    { ...pasaportlu, uyruk: 2 },
    { uyruk: 'tcVatandasi' },
    { uyruk: 1, pasaportNo: undefined, uyrukUlke: undefined },
  ],
  [
    'a company needs no name, and a finer rate no rounding',
    { kartTuru: 7, kimlikTuru: 2, unvan: 'Güven', iskontoOrani: 12.345 },
    { unvan: 'Güven Gıda' },
    { unvan: 'Güven Gıda' },
  ],
])('a change leaves the rest of a card as it came: %s', async (_, dto, degisen, beklenen) => {
  const { sunucu, depo, kart } = await acilan({ ...kayitli, ...dto })
  sunucu.cevapla(yol('Update'), zarf({ id: 'c1' }))
  const girdi = { ...kart.girdi, ...degisen }
  // An empty object means that no field has an error.
  expect(cariGirdisiniDogrula(girdi, kart.tur === 'musteri', kart.girdi)).toEqual({})
  expect(await depo.kaydet({ tur: kart.tur, kart, girdi }, 'a1')).toMatchObject({ deger: 'c1' })
  // The stored card overlaid with the expected changes. toEqual treats an undefined field like a
  // missing one, which is how the cleared passport is written above.
  expect(sunucu.istekler.at(-1)?.govde).toEqual({ ...kayitli, ...dto, ...beklenen })
})

// Content decides, not spelling: ' Veli ' matches 'Veli', '12,50' matches 12.5, and 'ali' passes
// although the card still says 'Ali'. An emptied country counts as saved if the card now says
// Türkiye, but not if it still says Gürcistan. 'tamam' means that the change was found,
// 'duzenleniyor' that the form is open again.
test.each<[string, Partial<CariGirdisi>, object, string]>([
  ['as the server writes it', { ad: ' Veli ', iskontoOrani: '12,50' }, { ad: 'Veli' }, 'tamam'],
  ['with a capital put back', { ad: 'ali', telefon1: '0532' }, { telefon1: '0532' }, 'tamam'],
  ['with the country that stands in for none', { ulke: '' }, { ulke: 'Türkiye' }, 'tamam'],
  ['with the country that was taken away', { ulke: '' }, {}, 'duzenleniyor'],
  ['on the day that it sent', { dogumTarihi: dogum }, { dogumTarihi: '1990-05-15T00:00:00' }, 'tamam'],
  ['with another phone', { telefon1: '0532' }, { telefon1: '0533' }, 'duzenleniyor'],
])('a change whose answer got lost is found on the card %s', async (_, degisen, sonra, asama) => {
  const dto = { ...kayitli, kartTuru: 1, ad: 'Ali', iskontoOrani: 12.5, ulke: 'Gürcistan' }
  const { container, sunucu, kart } = await acilan(dto)
  // The update gets no answer, so the card has to be read again to learn what became of it.
  sunucu.cevapla(yol('Update'), 'yok')
  // The stamp moves from d1 to d2 in every case, so a new stamp alone does not prove that this
  // change was saved.
  sunucu.cevapla(yol('GetById'), zarf({ ...dto, damga: 'd2', ...sonra }))
  const kayit = cariKayitProvider({ tur: 'musteri', id: 'c1' })
  container.subscribe(kayit, () => {})
  await container
    .read(kayit.notifier)
    .ilkGonder({ tur: 'musteri', kart, girdi: { ...kart.girdi, ...degisen } })
  expect(container.read(kayit).asama).toBe(asama)
})

test('a new account whose answer got lost stays open, and is sent again under the same key', async () => {
  const { container, sunucu } = await ortam()
  // Three attempts in turn: a success without an id, a server error, and at last an id.
  sunucu.cevapla(yol('Create'), zarf(), ret(500), zarf({ id: 'c9' }))
  const kayit = cariKayitProvider({ tur: 'satici' })
  container.subscribe(kayit, () => {})
  const { notifier } = kayit
  await container.read(notifier).ilkGonder({ tur: 'satici', girdi: ali })
  expect(container.read(kayit).hata).toContain('Kayıt oluşturuldu ancak kayıt kimliği alınamadı.')
  await container.read(notifier).tekrarDene()
  // After the error it is open whether the account exists, and without an id there is no card to
  // look it up on.
  expect(container.read(kayit).asama).toBe('belirsiz')
  await container.read(notifier).tekrarDene()
  expect(container.read(kayit)).toMatchObject({ asama: 'tamam', sonuc: 'c9' })
  const anahtarlar = sunucu
    .gelenler(yol('Create'))
    .map(({ govde }) => (govde as CariKaydiAnahtari).islemAnahtari)
  // The attempts share one islemAnahtari, by which a repeat can be told from a second account.
  expect(new Set(anahtarlar).size).toBe(1)
})

/**
 * Just the field of the request body that the last test compares.
 */
interface CariKaydiAnahtari {
  islemAnahtari: string
}
