import { beforeEach, expect, test, vi } from 'vitest'
import { bekle } from '#common/core/test/bekle.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'
import { oturumNesliProvider } from '../auth/oturum_nesli.ts'
import { IsHatasi, TeknikHata } from '../errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '../errors/sonuc.ts'
import { formTaslagiProvider } from '../taslak/form_taslagi_deposu.ts'
import { denemeOrtami } from '../test/deneme_ortami.ts'
import { tazelikProvider } from '../veri/tazelik.ts'
import { veriSurumuProvider } from '../veri/veri_surumu.ts'
import { IslemKayitNotifier } from './islem_kayit_notifier.ts'

const gonder = vi.fn<(istek: string, anahtar: string) => Promise<Sonuc<string>>>()
const durumdanAnla = vi.fn<(istek: string) => Promise<string | undefined> | undefined>()

class DenemeKayitNotifier extends IslemKayitNotifier<string, string> {
  protected override gonder = gonder
  protected override durumdanAnla = durumdanAnla
  protected override kaydedilmedi = async (istek: string) => istek === 'yatak dolu'
  protected override tamamUyarisi = () => 'uyarı'
  protected override tekrarEdilebilir = (istek: string) => istek !== 'güncelle'
}

const kayitProvider = notifierProvider(() => new DenemeKayitNotifier(), { autoDispose: true })

beforeEach(() => {
  gonder.mockReset()
  durumdanAnla.mockReset()
})

function kur() {
  const { container } = denemeOrtami()
  const birak = container.subscribe(kayitProvider, () => {})
  return {
    container,
    birak,
    notifier: container.read(kayitProvider.notifier),
    durum: () => container.read(kayitProvider),
    surum: () => container.read(veriSurumuProvider),
  }
}

const zamanAsimi = new TeknikHata('API’ye bağlanılamadı.')
const acikUyarisi = 'Kaydedilmiş olabilir. Tekrar Dene aynı işlemi gönderir, ikinci kez kaydedilmez.'

test('a save is sent once, ends with its notice and has everything loaded again', async () => {
  const { notifier, durum, surum } = kur()
  const { promise, resolve } = Promise.withResolvers<Sonuc<string>>()
  gonder.mockReturnValue(promise)
  const kayit = notifier.ilkGonder('istek')
  await notifier.ilkGonder('ikinci')
  expect(durum()).toMatchObject({ asama: 'gonderiliyor', istek: 'istek' })
  resolve(new Basarili('yeni'))
  await kayit
  expect(durum()).toMatchObject({ asama: 'tamam', sonuc: 'yeni', uyari: 'uyarı', durumdan: false })
  expect(gonder).toHaveBeenCalledOnce()
  expect(surum()).toBe(1)
})

test.each([
  ['400', new IsHatasi('Tutar eksik.', 400), 'Tutar eksik.', false],
  ['409 without an explanation', new TeknikHata('Olmadı.', 409), 'Sayfayı yenileyip tekrar deneyin.', true],
  ['409 with an explanation', new IsHatasi('Değişmiş.', 409), 'Değişmiş.', true],
  ['a failed envelope of status 200', new IsHatasi('Dolu.', 200), 'Dolu.', false],
  ['never sent', new TeknikHata('Olmadı.', undefined, undefined, true), 'Olmadı. İşlem gönderilmedi.', false],
])(
  'a refusal (%s) opens the form again, and the next attempt has the same key',
  async (_, hata, mesaj, cakisma) => {
    const { container, notifier, durum } = kur()
    gonder.mockResolvedValue(new Basarisiz(hata))
    await notifier.ilkGonder('istek')
    expect(durum()).toMatchObject({ asama: 'duzenleniyor', hata: mesaj, cakisma })
    expect(container.read(tazelikProvider)).toBe(hata.gonderilmedi ? 0 : 1)
    expect(durum().istek).toBeUndefined()
    notifier.hatayiKaldir()
    expect(durum()).toMatchObject({ asama: 'duzenleniyor', cakisma: false })
    expect(durum().hata).toBeUndefined()
    await notifier.ilkGonder('istek')
    expect(gonder.mock.calls[0]?.[1]).toBe(gonder.mock.calls[1]?.[1])
  },
)

test.each<[string, () => Promise<Sonuc<string>>, string]>([
  ['no answer', async () => new Basarisiz(zamanAsimi), 'API’ye bağlanılamadı.'],
  ['a fault of the server', async () => new Basarisiz(new IsHatasi('Arıza.', 500)), 'Arıza.'],
  ['a success that cannot be read', async () => new Basarisiz(new TeknikHata('Olmadı.', 200)), 'Olmadı.'],
  ['a throw', () => Promise.reject(new TypeError('x')), 'Beklenmeyen bir hata oluştu.'],
])('%s leaves the outcome open, and a refused retry does not close it', async (_, cevap, mesaj) => {
  const { notifier, durum, surum } = kur()
  durumdanAnla.mockRejectedValue(new TypeError('x'))
  gonder.mockImplementationOnce(cevap).mockResolvedValue(new Basarisiz(new IsHatasi('Kayıtlı.', 400)))
  await notifier.ilkGonder('istek')
  expect(durum()).toMatchObject({ asama: 'belirsiz', istek: 'istek', hata: `${mesaj} ${acikUyarisi}` })
  notifier.hatayiKaldir()
  await notifier.tekrarDene()
  expect(durum()).toMatchObject({ asama: 'belirsiz', hata: `Kayıtlı. ${acikUyarisi}` })
  expect(gonder.mock.calls[1]).toEqual(gonder.mock.calls[0])
  expect(surum()).toBe(0)
})

test('a refused retry opens the form again where the server shows that nothing was stored', async () => {
  const { notifier, durum } = kur()
  gonder
    .mockResolvedValueOnce(new Basarisiz(zamanAsimi))
    .mockResolvedValue(new Basarisiz(new IsHatasi('Yatak dolu.', 409)))
  await notifier.ilkGonder('yatak dolu')
  expect(durum().asama).toBe('belirsiz')
  await notifier.tekrarDene()
  expect(durum()).toMatchObject({ asama: 'duzenleniyor', hata: 'Yatak dolu.', cakisma: true })
})

test('what the server has settles an open outcome', async () => {
  const { notifier, durum, surum } = kur()
  gonder.mockResolvedValue(new Basarisiz(zamanAsimi))
  durumdanAnla.mockResolvedValue('bulunan')
  await notifier.ilkGonder('istek')
  expect(durum()).toMatchObject({ asama: 'tamam', sonuc: 'bulunan', durumdan: true, uyari: undefined })
  expect(surum()).toBe(1)
})

test('a request that the server would not know again is not repeated', async () => {
  const { notifier, durum } = kur()
  gonder.mockResolvedValue(new Basarisiz(zamanAsimi))
  await notifier.ilkGonder('güncelle')
  expect(durum().tekrarVar).toBe(false)
  await notifier.tekrarDene()
  expect(gonder).toHaveBeenCalledOnce()
})

test('an outcome that arrives after a change of company changes nothing', async () => {
  const { container, notifier, durum, surum } = kur()
  const { anahtar } = durum()
  const { promise, resolve } = Promise.withResolvers<Sonuc<string>>()
  gonder.mockReturnValue(promise)
  const kayit = notifier.ilkGonder('istek')
  container.read(oturumNesliProvider.notifier).artir()
  resolve(new Basarili('yeni'))
  await kayit
  expect(durum().asama).toBe('duzenleniyor')
  expect(durum().anahtar).not.toBe(anahtar)
  expect(surum()).toBe(0)
})

test('a save that the end of its session has interrupted goes on under its own key', async () => {
  const { notifier, durum, surum } = kur()
  gonder.mockResolvedValue(new Basarili('yeni'))
  await notifier.geriYukle({ anahtar: 'eski anahtar', istek: 'istek' })
  const hata = `Oturumunuz kayıt sürerken sona erdi. ${acikUyarisi}`
  expect(durum()).toMatchObject({ asama: 'belirsiz', istek: 'istek', hata, tekrarVar: true })
  await notifier.tekrarDene()
  expect(gonder).toHaveBeenCalledExactlyOnceWith('istek', 'eski anahtar')
  expect(surum()).toBe(1)
})

test('the server may know by then what became of it', async () => {
  const { notifier, durum } = kur()
  durumdanAnla.mockResolvedValue('bulunan')
  await notifier.geriYukle({ anahtar: 'eski anahtar', istek: 'istek' })
  expect(durum()).toMatchObject({ asama: 'tamam', sonuc: 'bulunan', durumdan: true })
})

test.each([
  ['refused, and it can be edited again', new TeknikHata('Olmadı.', 401), { girdi: 'girdi' }],
  ['left open, and it stays so', zamanAsimi, { girdi: 'girdi', kayit: expect.anything() }],
])('the rescued form learns when its request was %s', async (_, hata, beklenen) => {
  const { container, notifier, durum } = kur()
  const taslaklar = container.read(formTaslagiProvider)
  const yakalayici = () => ({ girdi: 'girdi', kayit: { anahtar: durum().anahtar, istek: durum().istek } })
  taslaklar.kaynakEkle({ anahtar: 'form', rota: '/form', yakalayici })
  gonder.mockImplementation(async () => {
    taslaklar.yakala('ayse')
    container.read(oturumNesliProvider.notifier).artir()
    return new Basarisiz(hata)
  })
  await notifier.ilkGonder('istek')
  taslaklar.oturumAcildi('ayse')
  expect(taslaklar.bak('form')).toEqual(beklenen)
})

test('an open outcome outlives its screen until the user gives it up', async () => {
  const { notifier, birak, durum, surum } = kur()
  gonder.mockResolvedValue(new Basarisiz(zamanAsimi))
  await notifier.ilkGonder('istek')
  birak()
  await bekle()
  expect(durum().asama).toBe('belirsiz')
  notifier.vazgec()
  expect(surum()).toBe(1)
  await bekle()
  expect(durum().asama).toBe('duzenleniyor')
})
