/*
 * Checks how `degistir` settles a change from two sources: the answer to `gonder` and, if that is
 * a failure, what `olduMu` reads afterwards. It also follows the data version, which makes screens
 * load again. Each test has containers of its own, so versions start afresh.
 */
import { expect, test, vi } from 'vitest'
import { Container } from '#common/platform/durum/container.ts'
import { IsHatasi, TeknikHata } from '../errors/hata.ts'
import { Basarili, Basarisiz } from '../errors/sonuc.ts'
import { veriSurumuProvider } from '../veri/veri_surumu.ts'
import { degistir } from './degisiklik.ts'
import { ikinciBakisProvider } from './iki_kez_bak.ts'

/**
 * With a wait of 0 ms instead of 2000 the second look follows almost at once.
 */
const kap = () => new Container({ overrides: [ikinciBakisProvider.overrideWithValue(0)] })
const yanitsiz = new TeknikHata('API’ye bağlanılamadı.')
const ret = new IsHatasi('Zaten iptal edilmiş.', 400)
const tamam = { durum: 'tamam', deger: undefined }
const bilinmiyor = {
  durum: 'bilinmiyor',
  hata: 'Sunucudan kesin yanıt alınamadı. İşlem yapılmış olabilir; sayfayı yenileyip kontrol edin.',
}

// The third column is what reading again gives; an `Error` there is thrown. Unreadable means
// `bilinmiyor` only after a lost answer: a refusal that cannot be checked stays a refusal.
test.each([
  ['no answer, done', yanitsiz, true, tamam],
  [
    'no answer, not done',
    yanitsiz,
    false,
    { durum: 'olmadi', hata: yanitsiz.yedek, cakisma: false, gonderilmedi: false },
  ],
  ['no answer, unreadable', yanitsiz, undefined, bilinmiyor],
  ['no answer, reading fails', yanitsiz, new TypeError('x'), bilinmiyor],
  ['refused because of the first attempt', ret, true, tamam],
  ['refused', ret, false, { durum: 'olmadi', hata: ret.yedek, cakisma: false, gonderilmedi: false }],
  [
    'refused, unreadable',
    ret,
    undefined,
    { durum: 'olmadi', hata: ret.yedek, cakisma: false, gonderilmedi: false },
  ],
  [
    'changed elsewhere',
    new TeknikHata('Olmadı.', 409),
    false,
    { durum: 'olmadi', hata: 'Sayfayı yenileyip tekrar deneyin.', cakisma: true, gonderilmedi: false },
  ],
])('a change that fails is read again: %s', async (_, hata, okunan, beklenen) => {
  const container = kap()
  const olduMu = async () => {
    if (okunan instanceof Error) throw okunan
    return okunan
  }
  expect(await degistir(container, { gonder: async () => new Basarisiz(hata), olduMu })).toEqual(beklenen)
  // Raised once whatever the outcome, since each of these requests may have reached the server.
  expect(container.read(veriSurumuProvider)).toBe(1)
})

test('a record is read once more, since the server may still be at work', async () => {
  // The first look gives `false`, the next `true`. Only an uncertain failure gets that second
  // look.
  const olduMu = vi.fn(async () => true).mockResolvedValueOnce(false)
  expect(await degistir(kap(), { gonder: async () => new Basarisiz(yanitsiz), olduMu })).toEqual(tamam)
})

test('a success needs no second look; what was never sent needs none either, and has nothing loaded again', async () => {
  const container = new Container()
  const olduMu = vi.fn(async () => true)
  const sonuc = await degistir(container, { gonder: async () => new Basarili('yeni'), olduMu })
  expect(sonuc).toEqual({ durum: 'tamam', deger: 'yeni' })
  // Taken after the success has raised it, so the last check concerns the unsent change alone.
  const surum = container.read(veriSurumuProvider)
  // The fourth argument marks the failure as never sent; `olduMu` is then skipped and the change
  // counts as not done.
  const gonderilmedi = new Basarisiz(new TeknikHata('Olmadı.', undefined, undefined, true))
  expect(await degistir(container, { gonder: async () => gonderilmedi, olduMu })).toMatchObject({
    durum: 'olmadi',
  })
  expect(olduMu).not.toHaveBeenCalled()
  expect(container.read(veriSurumuProvider)).toBe(surum)
})
