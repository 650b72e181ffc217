/*
 * Drives a small notifier derived from IslemKayitNotifier through its states, from the open form
 * through sending to stored, refused or open, and checks what the user is told in each case.
 * Requests are plain strings whose text selects their definition, while mocks take the place of
 * the sending, the reading of the record and the check before sending. A test queues answers on
 * the mocks, calls the notifier in the order a user would, and then reads state, key and counters
 * from the container. The mocks are shared by the whole module, so they are reset before each
 * test; the container comes from `kur`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { bekle } from '#common/core/test/bekle.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'
import { oturumNesliProvider } from '../auth/oturum_nesli.ts'
import { type Hata, IsHatasi, TeknikHata } from '../errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '../errors/sonuc.ts'
import { formTaslagiProvider } from '../taslak/form_taslagi_deposu.ts'
import { denemeOrtami } from '../test/deneme_ortami.ts'
import { tazelikProvider } from '../veri/tazelik.ts'
import { veriSurumuProvider } from '../veri/veri_surumu.ts'
import { GorulenDegisti } from './gorulen.ts'
import { IslemKayitNotifier } from './islem_kayit_notifier.ts'
import type { IstekTanimi } from './istek_tanimi.ts'

const gonder = vi.fn<(istek: string, anahtar: string) => Promise<Sonuc<string>>>()
/** Reads the record that a change is about. It was at version 1. */
const oku = vi.fn<() => Promise<{ surum: string; sonuc: string | undefined }>>()
const engel = vi.fn<() => Promise<Hata | undefined>>()
/**
 * A request that is not listed here, such as 'istek' or 'ikinci', falls back to kind 'yeni'
 * without flags. That fallback is what most tests rely on, so a new entry must not take one of
 * their names.
 */
const tanimlar: Record<string, IstekTanimi<string>> = {
  değişiklik: { tur: 'degisiklik', surum: '1', oku },
  damgalı: { tur: 'yeni', damgali: true },
  takipsiz: { tur: 'takipsiz' },
  tekrarsız: { tur: 'yeni', tekrarsiz: true },
}

/**
 * The fields hold the module's mocks themselves, so what a test sets on a mock later still reaches
 * a notifier that was created before.
 */
class DenemeKayitNotifier extends IslemKayitNotifier<string, string> {
  protected override gonder = gonder
  protected override engel = engel
  protected override istekTanimi = (istek: string) => tanimlar[istek] ?? { tur: 'yeni' }
  protected override tamamUyarisi = (istek: string) => (istek === 'uyarılı' ? 'uyarı' : undefined)
}

/**
 * Without `autoDispose` the last test would prove nothing: the state has to be one that could end
 * with its screen.
 */
const kayitProvider = notifierProvider(() => new DenemeKayitNotifier(), { autoDispose: true })

// Drops queued answers as well as calls. Afterwards `engel` gives undefined, which lets a request
// through, so tests set it just where something is to stand in the way.
beforeEach(() => {
  vi.resetAllMocks()
})

/**
 * The subscription plays the part of the screen and `birak` closes it. State and version are
 * functions because the notifier replaces its state object: a value taken once would stay what it
 * was.
 */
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

/**
 * It has no status code, so nothing tells whether the server has carried out the request. Tests
 * use it as the attempt that leaves the outcome open.
 */
const zamanAsimi = new TeknikHata('API’ye bağlanılamadı.')
const acikUyarisi = 'Kaydedilmiş olabilir. Tekrar Dene aynı işlemi gönderir, ikinci kez kaydedilmez.'

test('a save is sent once, ends with its notice and has everything loaded again', async () => {
  const { notifier, durum, surum } = kur()
  const { promise, resolve } = Promise.withResolvers<Sonuc<string>>()
  gonder.mockReturnValue(promise)
  const kayit = notifier.ilkGonder('uyarılı')
  // Returns without sending: the first call has set 'gonderiliyor' before its first `await`, and
  // `ilkGonder` goes on from 'duzenleniyor' alone. Hence 'uyarılı' is still the request in the
  // state.
  await notifier.ilkGonder('ikinci')
  expect(durum()).toMatchObject({ asama: 'gonderiliyor', istek: 'uyarılı' })
  resolve(new Basarili('yeni'))
  await kayit
  expect(durum()).toMatchObject({ asama: 'tamam', sonuc: 'yeni', uyari: 'uyarı', durumdan: false })
  expect(gonder).toHaveBeenCalledOnce()
  expect(surum()).toBe(1)
})

// The last column is `cakisma`, which follows from status 409. The wordless 409 counts as a
// refusal here because 'damgalı' has `damgali` set; the same answer to 'istek' leaves the outcome
// open.
test.each([
  ['400', 'istek', new IsHatasi('Tutar eksik.', 400), 'Tutar eksik.', false],
  ['409 for its stamp', 'damgalı', new TeknikHata('Olmadı.', 409), 'Sayfayı yenileyip tekrar deneyin.', true],
  ['409 with an explanation', 'istek', new IsHatasi('Değişmiş.', 409), 'Değişmiş.', true],
  ['a failed envelope of status 200', 'istek', new IsHatasi('Dolu.', 200), 'Dolu.', false],
  [
    'never sent',
    'istek',
    new TeknikHata('Olmadı.', undefined, undefined, true),
    'Olmadı. İşlem yapılmadı; tekrar deneyin.',
    false,
  ],
])(
  'a refusal (%s) opens the form again, and the next attempt has the same key',
  async (_, istek, hata, mesaj, cakisma) => {
    const { container, notifier, durum } = kur()
    gonder.mockResolvedValue(new Basarisiz(hata))
    await notifier.ilkGonder(istek)
    expect(durum()).toMatchObject({ asama: 'duzenleniyor', hata: mesaj, cakisma })
    // Screens are refreshed after a conflict or an `IsHatasi`. The request that was not sent is
    // neither, so its counter stays at 0.
    expect(container.read(tazelikProvider)).toBe(hata.gonderilmedi ? 0 : 1)
    expect(durum().istek).toBeUndefined()
    // Publishing just the phase is enough to clear message and conflict, because whatever
    // `#yayinla` is not given goes back to its default. The key is carried over, which the second
    // attempt then shows.
    notifier.hatayiKaldir()
    expect(durum()).toMatchObject({ asama: 'duzenleniyor', cakisma: false })
    expect(durum().hata).toBeUndefined()
    await notifier.ilkGonder(istek)
    expect(gonder.mock.calls[0]?.[1]).toBe(gonder.mock.calls[1]?.[1])
  },
)

// The last column is the first half of the message. With status 200 or 500 the error's own text is
// replaced unless the server gave a reason, so 'Arıza.' stays and 'Kaydedilemedi.' does not.
test.each<[string, () => Promise<Sonuc<string>>, string]>([
  ['no answer', async () => new Basarisiz(zamanAsimi), 'API’ye bağlanılamadı.'],
  ['a fault of the server', async () => new Basarisiz(new IsHatasi('Arıza.', 500)), 'Arıza.'],
  [
    'a fault without a word',
    async () => new Basarisiz(new TeknikHata('Kaydedilemedi.', 500)),
    'Sunucudan kesin yanıt alınamadı.',
  ],
  [
    'a success that cannot be read',
    async () => new Basarisiz(new TeknikHata('Olmadı.', 200)),
    'Sunucudan kesin yanıt alınamadı.',
  ],
  ['a throw', () => Promise.reject(new TypeError('x')), 'Beklenmeyen bir hata oluştu.'],
])('%s leaves the outcome of a new record open', async (_, cevap, mesaj) => {
  const { notifier, durum, surum } = kur()
  gonder.mockImplementation(cevap)
  await notifier.ilkGonder('istek')
  expect(durum()).toMatchObject({ asama: 'belirsiz', istek: 'istek', hata: `${mesaj} ${acikUyarisi}` })
  // Has no effect while the outcome is open: the message must stay as long as the record may have
  // been stored.
  notifier.hatayiKaldir()
  await notifier.tekrarDene()
  expect(durum()).toMatchObject({ asama: 'belirsiz', hata: `${mesaj} ${acikUyarisi}` })
  expect(gonder.mock.calls[1]).toEqual(gonder.mock.calls[0])
  // The version rises when a save is known to be stored or the user gives up, and neither has
  // happened.
  expect(surum()).toBe(0)
})

// After an open first attempt, a refusal settles the matter just where it speaks of the content of
// a request with a known key. 'takipsiz' has no such key, and a 409 may come from the first
// attempt itself, so both stay open.
test.each([
  ['a reason', 'istek', new IsHatasi('Havlu pasif.', 400), 'duzenleniyor'],
  ['a code of its own', 'istek', new TeknikHata('Olmadı.', 400, 12), 'duzenleniyor'],
  ['not a word: it may not be the server that speaks', 'istek', new TeknikHata('Olmadı.', 404), 'belirsiz'],
  ['no right to ask', 'istek', new IsHatasi('Yetkiniz yok.', 403), 'belirsiz'],
  ['a reason, though it has no key', 'takipsiz', new IsHatasi('Kod kayıtlı.', 400), 'belirsiz'],
  ['a conflict, perhaps with the first attempt', 'istek', new IsHatasi('Yatak dolu.', 409), 'belirsiz'],
])('a retry refused with %s', async (_, istek, ret, asama) => {
  const { notifier, durum } = kur()
  gonder.mockResolvedValueOnce(new Basarisiz(zamanAsimi)).mockResolvedValue(new Basarisiz(ret))
  await notifier.ilkGonder(istek)
  await notifier.tekrarDene()
  expect(durum()).toMatchObject({ asama, hata: expect.stringContaining(ret.yedek) })
})

test('a key that is refused without a word may be known because the network sent it twice', async () => {
  const { notifier, durum } = kur()
  gonder.mockResolvedValue(new Basarisiz(new TeknikHata('Olmadı.', 409)))
  await notifier.ilkGonder('istek')
  const hata = 'Sunucudan kesin yanıt alınamadı. Kaydedilmiş olabilir; formdan çıkıp kontrol edin.'
  expect(durum()).toMatchObject({ asama: 'belirsiz', hata })
})

const farkli = 'Kaydedilen bilgiler son yazdıklarınızdan farklı olabilir; kaydı açıp kontrol edin.'
// The first attempt leaves 'istek' open and the retry is refused with a reason, which opens the
// form again. If 'ikinci' then succeeds, 'istek' is still among the open ones and may be what was
// stored, hence the warning. If 'istek' succeeds, no other candidate is left.
test.each([
  ['may be the first one', 'ikinci', farkli],
  ['can be nothing else', 'istek', undefined],
])('what is stored under a key that was used before %s', async (_, duzeltilen, uyari) => {
  const { notifier, durum } = kur()
  gonder
    .mockResolvedValueOnce(new Basarisiz(zamanAsimi))
    .mockResolvedValueOnce(new Basarisiz(new IsHatasi('Havlu pasif.', 400)))
    .mockResolvedValue(new Basarili('yeni'))
  await notifier.ilkGonder('istek')
  await notifier.tekrarDene()
  await notifier.ilkGonder(duzeltilen)
  expect(durum()).toMatchObject({ asama: 'tamam', uyari, durumdan: uyari !== undefined })
  expect(new Set(gonder.mock.calls.map(([, anahtar]) => anahtar)).size).toBe(1)
})

const gorunmuyor = 'Değişiklik yapılmamış görünüyor; tekrar deneyin.'
const yenile = 'Sayfayı yenileyip tekrar deneyin.'
/**
 * The change was sent for version 1. The same version means that nothing has happened yet, another
 * version with a result means it was stored, and another version without one means somebody else
 * was there.
 */
const eski = { surum: '1', sonuc: 'a' }
const istenen = { surum: '2', sonuc: 'a' }
const baska = { surum: '2', sonuc: undefined }
const yok = new TeknikHata('Bulunamadı.', 404, 404)
// The columns are the answer, what reading the record gives, and the expected state. A record that
// shows the result wins even over a refusal. If it cannot be read, a refusal still counts, whereas
// a missing answer stays open.
test.each([
  ['no answer', zamanAsimi, eski, { asama: 'duzenleniyor', hata: gorunmuyor, cakisma: false }],
  ['no answer', zamanAsimi, istenen, { asama: 'tamam', sonuc: 'a', durumdan: true }],
  ['no answer', zamanAsimi, baska, { asama: 'duzenleniyor', hata: yenile, cakisma: true }],
  ['no answer', zamanAsimi, yok, { asama: 'duzenleniyor', hata: yenile, cakisma: true }],
  ['no answer', zamanAsimi, zamanAsimi, { asama: 'belirsiz', tekrarVar: true }],
  ['a refusal', new IsHatasi('Olmaz.', 400), eski, { asama: 'duzenleniyor', hata: 'Olmaz.', cakisma: false }],
  ['a refusal', new IsHatasi('Olmaz.', 400), istenen, { asama: 'tamam', sonuc: 'a' }],
  ['a refusal', new IsHatasi('İptal.', 400), baska, { asama: 'duzenleniyor', hata: 'İptal.', cakisma: true }],
  ['a refusal', new IsHatasi('Olmaz.', 400), zamanAsimi, { asama: 'duzenleniyor', hata: 'Olmaz.' }],
])('a change that ends in %s goes by the record %#', async (_, hata, okunan, beklenen) => {
  const { notifier, durum } = kur()
  gonder.mockResolvedValue(new Basarisiz(hata))
  oku.mockImplementation(async () => {
    // Thrown, not returned: `degisikligeBak` tells a record that is gone from one that cannot be
    // read by the error it catches.
    if (okunan instanceof TeknikHata) throw okunan
    return okunan
  })
  await notifier.ilkGonder('değişiklik')
  expect(durum()).toMatchObject(beklenen)
})

test('a record is read once more, since the server may still be at work on its change', async () => {
  const { notifier, durum, surum } = kur()
  gonder.mockResolvedValue(new Basarisiz(zamanAsimi))
  // The first look still finds version 1 and the second finds 2. A single look would report the
  // change as not made, and the user would send it again.
  oku.mockResolvedValueOnce(eski).mockResolvedValue(istenen)
  await notifier.ilkGonder('değişiklik')
  expect(durum().asama).toBe('tamam')
  expect(surum()).toBe(1)
})

// The number is how often the request is sent in total. An unanswered first attempt is remembered
// as possibly still arriving, so a refusal of the content before the second one is left to the
// server: 2. After a plain refusal nothing is remembered and the obstacle stops the second
// attempt: 1.
test.each([
  [
    'the server refuses, perhaps because of an earlier attempt',
    zamanAsimi,
    new IsHatasi('Sona ermiş.', 400),
    2,
  ],
  ['the server refuses, but nothing was stored', new IsHatasi('Olmaz.', 400), new IsHatasi('Dolu.', 400), 1],
  ['has changed', zamanAsimi, new GorulenDegisti('Tutarlar değişti.', 409), 1],
  ['cannot be read', zamanAsimi, zamanAsimi, 1],
])('another attempt, when what the user agreed to %s', async (_, ilkHata, neden, gonderilen) => {
  const { notifier, durum } = kur()
  gonder.mockResolvedValueOnce(new Basarisiz(ilkHata)).mockResolvedValue(new Basarisiz(neden))
  oku.mockResolvedValue(eski)
  await notifier.ilkGonder('değişiklik')
  engel.mockResolvedValue(neden)
  await notifier.ilkGonder('değişiklik')
  expect(gonder).toHaveBeenCalledTimes(gonderilen)
  expect(durum()).toMatchObject({ asama: 'duzenleniyor', hata: expect.stringContaining(neden.yedek) })
})

test('what an earlier attempt has changed itself shows that it was stored', async () => {
  const { notifier, durum } = kur()
  gonder.mockResolvedValue(new Basarisiz(zamanAsimi))
  oku.mockResolvedValue(eski)
  await notifier.ilkGonder('değişiklik')
  // `GorulenDegisti` keeps the request from being sent, but since an earlier attempt is still open
  // the record is read before the user is told. It shows the wanted result, so the form ends as
  // stored after one sending.
  engel.mockResolvedValue(new GorulenDegisti('Tutarlar değişti.', 409))
  oku.mockResolvedValue(istenen)
  await notifier.ilkGonder('değişiklik')
  expect(durum()).toMatchObject({ asama: 'tamam', durumdan: true })
  expect(gonder).toHaveBeenCalledOnce()
})

test('a request that the server would not know again is not repeated', async () => {
  const { notifier, durum } = kur()
  gonder.mockResolvedValue(new Basarisiz(zamanAsimi))
  await notifier.ilkGonder('tekrarsız')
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
  // Rebuilds the notifier's state under a new key. The save that is under way holds the earlier
  // `ref`, finds it no longer mounted and returns before it publishes anything.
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
  // Nothing can be read for a new record, so the outcome stays open and the retry must carry the
  // rescued key; with a fresh one the server could store the record twice.
  await notifier.geriYukle({ anahtar: 'eski anahtar', istek: 'istek' })
  const hata = `Oturumunuz kayıt sürerken sona erdi. ${acikUyarisi}`
  expect(durum()).toMatchObject({ asama: 'belirsiz', istek: 'istek', hata, tekrarVar: true })
  await notifier.tekrarDene()
  expect(gonder).toHaveBeenCalledExactlyOnceWith('istek', 'eski anahtar')
  expect(surum()).toBe(1)
})

test.each([
  [istenen, { asama: 'tamam', sonuc: 'a', durumdan: true }],
  [eski, { asama: 'duzenleniyor' }],
])('of an interrupted change the record may tell by then what became of it %#', async (okunan, beklenen) => {
  const { notifier, durum } = kur()
  oku.mockResolvedValue(okunan)
  await notifier.geriYukle({ anahtar: 'eski anahtar', istek: 'değişiklik' })
  expect(durum()).toMatchObject({ ...beklenen, anahtar: 'eski anahtar' })
})

// In the first case the retry's refusal does not settle the first attempt, so `acik` stays true
// and a different request later brings the warning. In the second the retry reads version 1, which
// clears `acik`.
test.each([
  ['nobody can tell of a new record', 'ilk', true, farkli],
  ['the record itself has told', 'değişiklik', false, undefined],
])(
  'what earlier attempts have left open is known to the rescued form, too: %s',
  async (_, ilk, acik, uyari) => {
    // Two separate environments stand for the form before and after the session ended; what passes
    // between them is the state given to `geriYukle`.
    const onceki = kur()
    gonder
      .mockResolvedValueOnce(new Basarisiz(zamanAsimi))
      .mockResolvedValueOnce(new Basarisiz(new IsHatasi('Havlu pasif.', 400)))
      .mockResolvedValue(new Basarili('a'))
    oku.mockRejectedValueOnce(zamanAsimi).mockResolvedValue(eski)
    await onceki.notifier.ilkGonder(ilk)
    await onceki.notifier.tekrarDene()
    const { notifier, durum } = kur()
    await notifier.geriYukle(onceki.durum())
    expect(durum()).toMatchObject({ asama: 'duzenleniyor', acik })
    await notifier.ilkGonder(ilk === 'ilk' ? 'istek' : ilk)
    expect(durum()).toMatchObject({ asama: 'tamam', uyari })
  },
)

test.each([
  ['refused, and it can be edited again', new TeknikHata('Olmadı.', 401), undefined],
  ['left open, and it stays so', zamanAsimi, 'istek'],
])('the rescued form learns when its request was %s', async (_, hata, istek) => {
  const { container, notifier, durum } = kur()
  // Taken before sending, since the session change during the request gives the notifier a new
  // key.
  const { anahtar } = durum()
  const taslaklar = container.read(formTaslagiProvider)
  // Reads the state at the moment of capture, when the request is on its way, so the draft first
  // holds 'istek' in both cases. A refusal that arrives afterwards has to remove it through the
  // key.
  const yakalayici = () => ({ girdi: 'girdi', kayit: { anahtar: durum().anahtar, istek: durum().istek } })
  taslaklar.kaynakEkle({ anahtar: 'form', rota: '/form', yakalayici })
  gonder.mockImplementation(async () => {
    taslaklar.yakala('ayse')
    container.read(oturumNesliProvider.notifier).artir()
    return new Basarisiz(hata)
  })
  await notifier.ilkGonder('istek')
  taslaklar.oturumAcildi('ayse')
  const { kayit } = taslaklar.bak('form')!
  expect([kayit.anahtar, kayit.istek]).toEqual([anahtar, istek])
})

test('an open outcome outlives its screen until the user gives it up', async () => {
  const { notifier, birak, durum, surum } = kur()
  gonder.mockResolvedValue(new Basarisiz(zamanAsimi))
  await notifier.ilkGonder('istek')
  // The screen is gone, but the notifier keeps its state alive while the outcome is open. `vazgec`
  // releases it, so the read after the next wait builds a new form.
  birak()
  await bekle()
  expect(durum().asama).toBe('belirsiz')
  notifier.vazgec()
  expect(surum()).toBe(1)
  await bekle()
  expect(durum().asama).toBe('duzenleniyor')
})
