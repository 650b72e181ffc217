import { expect, test } from 'vitest'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { MenuEnum } from '#product/api/model/ortak.ts'
import { bosCariGirdisi, type CariGirdisi } from '../model/cari_girdisi.ts'
import type { CariKaydiIstegi } from '../model/cari_modelleri.ts'
import {
  cariEkstresiProvider,
  cariKartiProvider,
  cariKayitProvider,
  carilerProvider,
  cariRepositoryProvider,
} from './cari_provider.ts'

const yol = (islem: string) => `/api/CariHesap/${islem}`
const tumu = { arama: ' ', durum: 'tumu' } as const
const ali = { ...bosCariGirdisi, ad: 'Ali' }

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
  sunucu.cevapla(yol('GetAll'), zarf({ pageData: [{ ad: 'Kimliksiz' }, { id: 'c1', kartTuru: 7 }] }))
  const liste = carilerProvider(tumu)
  container.subscribe(liste, () => {})
  expect((await container.read(liste.future)).satirlar).toEqual([])
  expect(sunucu.gelenler(yol('GetAll'))).toEqual([])

  await expect
    .poll(() => container.read(liste).value?.satirlar)
    .toMatchObject([{ id: 'c1', ad: '—', tur: 'satici', aktif: true }])
  expect(sunucu.gelenler(yol('GetAll')).map(({ govde }) => govde)).toEqual([
    { pageNumber: 1, pageRows: 20, kartTurleri: [7, 2, 3], sanalAlanlariHesapla: true },
  ])
})

test('an account opens without balances, but not when its kind is missing', async () => {
  const { container, sunucu } = await ortam()
  const detay = { id: 'c1', kartTuru: 7, unvan: ' Güven Gıda ', bakiye: -12.5, iskontoOrani: 7.25 }
  sunucu.cevapla(yol('GetById'), zarf(detay), zarf({ ...detay, kartTuru: undefined }))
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
  sunucu.cevapla(yol('GetHareketler'), sayfa(10), 'yok', sayfa(20))
  const ekstre = cariEkstresiProvider({ id: 'c1' })
  container.subscribe(ekstre, () => {})
  await container.read(ekstre.future)
  const daha = () => container.read(ekstre.notifier).daha({ tekrar: true })
  await daha()
  expect(container.read(ekstre).value).toMatchObject({
    toplamBorc: { kurus: 1000 },
    liste: { satirlar: [{ borcMu: true }], dahaHatasi: 'API’ye bağlanılamadı.' },
  })
  await daha()
  expect(container.read(ekstre).value).toMatchObject({
    toplamBorc: { kurus: 2000 },
    liste: { satirlar: [{}, {}] },
  })
})

const dogum = Temporal.Instant.from('1990-05-14T21:00:00Z')
const pasaport = { pasaportNo: 'U1', uyrukUlke: 'Gürcistan', dogumTarihi: dogum }
const ortak = { aktif: true, kimlikTuru: 1, ad: 'Ali', ulke: 'Türkiye' }
const gonderilenDogum = '1990-05-14T21:00:00.000Z'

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
  [
    'a changed customer from abroad',
    { tur: 'musteri', id: 'c1', damga: 'd1', girdi: { ...ali, ...pasaport, uyruk: 'yabanci', iban: 'TR1' } },
    {
      ...ortak,
      kartTuru: 1,
      uyruk: 2,
      pasaportNo: 'U1',
      uyrukUlke: 'Gürcistan',
      dogumTarihi: gonderilenDogum,
      iban: 'TR1',
      id: 'c1',
      damga: 'd1',
    },
  ],
])('sends %s', async (_, istek, govde) => {
  const { sunucu, depo } = await ortam()
  for (const islem of ['Create', 'Update']) sunucu.cevapla(yol(islem), zarf({ id: 'c1' }))
  expect(await depo.kaydet(istek, 'a1')).toMatchObject({ deger: 'c1' })
  expect(sunucu.istekler.at(-1)?.govde).toEqual(govde)
})

const kayitli = { id: 'c1', kartTuru: 1, hesapKodu: 'M7', ad: 'Ali', iskontoOrani: 12.5, damga: 'd2' }

test.each<[string, Partial<CariGirdisi>, object, string]>([
  ['as the server writes it', { ad: ' Ali ', iskontoOrani: '12,50', ulke: '' }, {}, 'tamam'],
  ['without what it did not send', { pasaportNo: 'U1' }, { pasaportNo: 'U2' }, 'tamam'],
  ['on the day that it sent', { dogumTarihi: dogum }, { dogumTarihi: '1990-05-15T00:00:00' }, 'tamam'],
  ['with another phone', { telefon1: '0532' }, { telefon1: '0533' }, 'duzenleniyor'],
])('a change whose answer got lost is found on the card %s', async (_, girdi, kart, asama) => {
  const { container, sunucu } = await ortam()
  sunucu.cevapla(yol('Update'), 'yok')
  sunucu.cevapla(yol('GetById'), zarf({ ...kayitli, ...kart }))
  sunucu.cevapla(yol('GetOzet'), zarf())
  const kayit = cariKayitProvider({ tur: 'musteri', id: 'c1' })
  container.subscribe(kayit, () => {})
  const istek: CariKaydiIstegi = {
    tur: 'musteri',
    id: 'c1',
    damga: 'd1',
    girdi: { ...ali, iskontoOrani: '12.5', ...girdi },
  }
  await container.read(kayit.notifier).ilkGonder(istek)
  expect(container.read(kayit).asama).toBe(asama)
})

test('a new account whose answer got lost stays open, and is sent again under the same key', async () => {
  const { container, sunucu } = await ortam()
  sunucu.cevapla(yol('Create'), zarf(), ret(500), zarf({ id: 'c9' }))
  const kayit = cariKayitProvider({ tur: 'satici' })
  container.subscribe(kayit, () => {})
  const { notifier } = kayit
  await container.read(notifier).ilkGonder({ tur: 'satici', girdi: ali })
  expect(container.read(kayit).hata).toContain('Kayıt oluşturuldu ancak kayıt kimliği alınamadı.')
  await container.read(notifier).tekrarDene()
  expect(container.read(kayit).asama).toBe('belirsiz')
  await container.read(notifier).tekrarDene()
  expect(container.read(kayit)).toMatchObject({ asama: 'tamam', sonuc: 'c9' })
  const anahtarlar = sunucu
    .gelenler(yol('Create'))
    .map(({ govde }) => (govde as CariKaydiAnahtari).islemAnahtari)
  expect(new Set(anahtarlar).size).toBe(1)
})

interface CariKaydiAnahtari {
  islemAnahtari: string
}
