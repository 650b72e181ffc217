/*
 * Sends one POST per case through a client from `dioOlustur` whose adapter comes from a
 * `DenemeSunucusu`, and checks what the caller gets. `gonder` gives the decoded body of a success;
 * `hatasi` builds on it and gives the failure as a value. Where the user's message matters, that
 * failure goes on through `hataya` with `Olmadı.` as the fallback text. The tests share no server
 * or client, so they do not depend on their order.
 */
import { inspect } from 'node:util'
import { expect, test, vi } from 'vitest'
import { type Hata, IsHatasi, TeknikHata } from '../errors/hata.ts'
import { hataya } from '../errors/hataya.ts'
import { DenemeSunucusu, ret, zarf } from '../test/deneme_sunucusu.ts'
import { AgsizKancasi } from './agsiz_kancasi.ts'
import { dioOlustur } from './dio_olustur.ts'
import type { HttpKancasi } from './http_kancasi.ts'

type Cevap = Parameters<DenemeSunucusu['cevapla']>[1]

/**
 * The password in the body and the token in the header both contain `gizli`, the word that the
 * last test searches for.
 */
async function gonder(cevap: Cevap, ekler: HttpKancasi[] = []): Promise<unknown> {
  const sunucu = new DenemeSunucusu()
  sunucu.cevapla('/api/X', cevap)
  const dio = dioOlustur('https://x.example', sunucu.adapter, { ekler })
  const govde = { sifre: 'gizli-sifre' }
  return (await dio.post('/api/X', govde, { headers: { Authorization: 'Bearer gizli-jeton' } })).data
}

/**
 * Swaps the outcomes: a rejection becomes the value, a success fails the test. Both handlers
 * belong to one `then`, so what `expect.unreachable` throws is not taken for the expected failure.
 */
function hatasi(cevap: Cevap, ekler?: HttpKancasi[]): Promise<unknown> {
  return gonder(cevap, ekler).then(
    () => expect.unreachable(),
    (hata) => hata,
  )
}

const govde = (status: number, govde: unknown, tur?: string): Cevap => ({
  status,
  govde,
  ...(tur && { tur }),
})

// Details decide most rows, but not 429, which keeps its fixed text. In the failed envelope, `[4,
// 'Dolu.']` loses the number, as only strings count, and gives `Dolu.` with code 3. A `statusCode`
// of 0 or the text `'200'` is no usable status and becomes 400.
test.each<[string, Cevap, Hata]>([
  ['no connection', 'yok', new TeknikHata('API’ye bağlanılamadı.')],
  [
    'a file that can no longer be read',
    () => {
      // Not an `AxiosError`, so `istekHatasina` makes it `bilinmeyen` and keeps it as the cause.
      throw new DOMException('Gone.', 'NotReadableError')
    },
    new TeknikHata('Olmadı.'),
  ],
  [
    '429 with details',
    ret(429, 7, ['Yavaş.']),
    new TeknikHata('Çok fazla deneme yapıldı. Biraz bekleyip tekrar deneyin.', 429),
  ],
  [
    '401 without details',
    ret(401, 7),
    new TeknikHata('Oturum gerekli veya geçersiz. Lütfen tekrar giriş yapın.', 401, 7),
  ],
  ['401 with details', ret(401, 7, ['Parola', 'yanlış.']), new IsHatasi('Parola yanlış.', 401, 7)],
  ['403 without details', ret(403, 7), new TeknikHata('Bu işlem için yetkiniz yok.', 403)],
  ['403 with details', ret(403, 7, ['Kapalı.']), new IsHatasi('Kapalı.', 403, 7)],
  ['502 with details', ret(502, 7, ['Bakımda.']), new IsHatasi('Bakımda.', 502, 7)],
  [
    '503 without details',
    ret(503, 7),
    new TeknikHata('Bağlı servise şu an ulaşılamıyor. Biraz sonra tekrar deneyin.', 503),
  ],
  ['500 without details', ret(500, 7), new TeknikHata('Olmadı.', 500, 7)],
  ['an HTML page', govde(500, '<html>', 'text/html'), new TeknikHata('Olmadı.', 500)],
  ['broken JSON', govde(400, '{"statusCode":'), new TeknikHata('Olmadı.', 400)],
  ['a redirect', govde(302, ''), new TeknikHata('Olmadı.', 302)],
  [
    'a failed envelope',
    govde(200, { statusCode: 200, error: { errorcode: 3, details: [4, 'Dolu.'] } }),
    new IsHatasi('Dolu.', 200, 3),
  ],
  ['an envelope without status', govde(200, { statusCode: 0, details: ['Üst.'] }), new IsHatasi('Üst.', 400)],
  [
    'an envelope with a text as status',
    govde(200, { statusCode: '200' }),
    new IsHatasi('İşlem başarısız.', 400),
  ],
])('%s becomes its message', async (_, cevap, beklenen) => {
  const hata = hataya(await hatasi(cevap), 'Olmadı.')
  // The class is compared apart from the text because `sunucununSozu` goes by it: only an
  // `IsHatasi` can hold the server's own words.
  expect(hata).toBeInstanceOf(beklenen.constructor)
  expect(String(hata)).toBe(String(beklenen))
})

test('a request that fails while the device has no network was never sent', async () => {
  const ag = (onLine: boolean) => vi.stubGlobal('navigator', { onLine })
  const gonderilmedi = async (cevap: Cevap) =>
    hataya(await hatasi(cevap, [new AgsizKancasi()]), 'Olmadı.').gonderilmedi
  ag(false)
  expect(await gonderilmedi('yok')).toBe(true)
  // With one on either side it may have arrived.
  const degisen = () => {
    ag(!navigator.onLine)
    return 'yok' as const
  }
  // The calls run one after the other and each flips the state while it is answered: the first
  // goes from offline to online, the second back again.
  expect([await gonderilmedi(degisen), await gonderilmedi(degisen)]).toEqual([false, false])
  vi.unstubAllGlobals()
})

// The caller gets the whole envelope, not just its `data`. Without a `statusCode` an object is no
// envelope, so its `error` does not make it a failure.
test.each<[string, Cevap, unknown]>([
  ['an envelope of success', zarf([1]), { data: [1], statusCode: 200, succeeded: true, error: null }],
  ['an object that is no envelope', govde(200, { error: 'x' }), { error: 'x' }],
  ['text', govde(200, '{"a":1}', 'text/plain'), '{"a":1}'],
  ['text that claims to be JSON', govde(200, '<html>'), '<html>'],
  ['no body', govde(204, ''), null],
])('%s reaches the caller', async (_, cevap, beklenen) => {
  expect(await gonder(cevap)).toEqual(beklenen)
})

test('the steps of all hooks run in their order, also the error steps after a failed envelope', async () => {
  const adimlar: string[] = []
  const kanca = (ad: string): HttpKancasi => ({
    istek: (istek) => {
      adimlar.push(`istek ${ad}`)
      return istek
    },
    yanit: (yanit) => {
      adimlar.push(`yanit ${ad}`)
      return yanit
    },
    hata: async (hata) => {
      adimlar.push(`hata ${ad}`)
      // Throwing hands the failure to the next hook; a returned reply would end the error steps
      // here.
      throw hata
    },
  })
  // The HTTP status is 200, so only the envelope's 500 fails. `ZarfInterceptor` comes after the
  // hooks given here, which is why both `yanit` steps have run before the first `hata` step.
  await hatasi(govde(200, { statusCode: 500 }), [kanca('1'), kanca('2')])
  expect(adimlar).toEqual(['istek 1', 'istek 2', 'yanit 1', 'yanit 2', 'hata 1', 'hata 2'])
})

test.each<[string, Cevap]>([
  ['no connection', 'yok'],
  ['a refusal', ret(403, 1, [], { yenilemeToken: 'gizli-jeton' })],
  ['a failed envelope', govde(200, { statusCode: 400, data: 'gizli-jeton' })],
])('%s shows neither token nor password in any text form', async (_, cevap) => {
  const hata = await hatasi(cevap)
  // `showHidden` and unlimited depth also print the non-enumerable `cause`, but not private fields
  // such as `#yanit` and `#istek`.
  const metinler = [String(hata), JSON.stringify(hata), inspect(hata, { depth: null, showHidden: true })]
  expect(metinler.join()).not.toContain('gizli')
})
