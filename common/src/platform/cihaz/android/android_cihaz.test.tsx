/*
 * Tests the Android device object against a faked Capacitor bridge. The fake handlers note calls
 * in `yapilanlar`, and shared variables steer them: `bozuk` makes them fail, `yanit` is the next
 * HTTP answer and `istek` keeps the last request received. The first group calls the device's
 * parts directly; the second sends requests through axios with `cihaz.http` as its adapter and
 * checks both what crosses the bridge and what the caller gets back.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest'
import { dioOlustur } from '#common/core/http/dio_olustur.ts'
import type { IstekHatasi } from '#common/core/http/istek_hatasi.ts'
import { bekle } from '#common/core/test/bekle.ts'
import type { Cihaz } from '../cihaz.ts'
import { httpYaniti, kopruOlayi, type SahteYanit, sahteKopru, YerelHata } from './test/sahte_kopru.ts'

interface HttpIstegi {
  url: string
  method: string
  headers: Record<string, string>
  data?: string
  dataType?: string
  connectTimeout: number
  readTimeout: number
  disableRedirects: boolean
  responseType: string
}

const saklanan = new Map<string, string>()
let yapilanlar: string[]
let bozuk: YerelHata | undefined
let istek: HttpIstegi
/**
 * May be a promise, so that a test can leave a request without an answer.
 */
let yanit: SahteYanit | Promise<SahteYanit>

function yap(ne: string) {
  // Throws before noting anything, so the list holds only calls that went through.
  if (bozuk) throw bozuk
  yapilanlar.push(ne)
}

sahteKopru({
  SecureStorage: {
    internalGetItem({ prefixedKey }) {
      yap('oku')
      return { data: saklanan.get(prefixedKey) ?? null }
    },
    internalSetItem({ prefixedKey, data }) {
      yap('yaz')
      saklanan.set(prefixedKey, data)
    },
    internalRemoveItem: ({ prefixedKey }) => ({ success: saklanan.delete(prefixedKey) }),
  },
  App: { minimizeApp: () => yap('arka plana') },
  Haptics: {
    impact: ({ style }) => yap(style),
    selectionStart: () => yap('sec'),
    selectionChanged: () => yap('tik'),
    selectionEnd: () => yap('bitti'),
  },
  Filesystem: {
    writeFile({ path, data, directory }) {
      // Decodes the base64 from the bridge, so that a test can compare readable content such as
      // 'CACHE %PDF'.
      yap(`${directory} ${atob(data)}`)
      return { uri: `file:///onbellek/${encodeURI(path)}` }
    },
  },
  Share: {
    share({ files, text }) {
      // Notes the text if there is one, otherwise the last segment of the file's address, which is
      // still URI-encoded.
      yap(text ?? files[0].split('/').at(-1))
      return { activityType: '' }
    },
  },
  SystemBars: { setStyle: ({ style }) => yap(style) },
  Pencere: { boya: ({ koyu }) => yap(koyu) },
  AdresAcici: {
    ac({ adres }) {
      yap(adres)
      // Telephone addresses play the part of those that no app can open.
      return { acildi: !adres.startsWith('tel:') }
    },
  },
  CapacitorHttp: {
    async request(gelen: HttpIstegi) {
      istek = gelen
      if (bozuk) throw bozuk
      return httpYaniti(await yanit, gelen.responseType)
    },
  },
})

let cihaz: Cihaz
beforeAll(async () => {
  // Imported here and not at the top, because static imports are evaluated before this module's
  // own code and so before `sahteKopru` has run.
  const { cihazSec } = await import('../cihaz_sec.ts')
  cihaz = await cihazSec()
})

beforeEach(() => {
  // `saklanan`, `istek` and `yanit` carry over between tests, so a test that needs a certain
  // answer sets `yanit` before it sends.
  yapilanlar = []
  bozuk = undefined
})

describe('on Android', () => {
  it('keeps texts in the key store and passes its failures on', async () => {
    // The text of a date in JSON, quotes included: it must come back as the same string and not as
    // a date.
    const tarih = '"2026-05-15T10:20:30.000Z"'
    await cihaz.depo.yaz('a', tarih)
    expect(await cihaz.depo.oku('a')).toBe(tarih)
    await cihaz.depo.sil('a')
    expect(await cihaz.depo.oku('a')).toBeUndefined()
    bozuk = new YerelHata('An OS error occurred (KeyStoreException)', 'osError')
    await expect(cihaz.depo.oku('a')).rejects.toThrow()
    await expect(cihaz.depo.yaz('a', 'b')).rejects.toThrow()
  })

  it('steps into the background when there is nothing to go back from', async () => {
    const bas = async () => {
      // Adding and removing the listener are asynchronous, so the first wait lets them take effect
      // before the press, and the second lets the handler finish.
      await bekle()
      kopruOlayi('App.backButton', { canGoBack: false })
      await bekle()
    }
    let kalan = 1
    // With `kalan` at 1 the first press is answered with true and the second with false, so only
    // the second one minimizes the app.
    const birak = cihaz.geriTusu!.dinle(async () => kalan-- > 0)
    await bas()
    expect(yapilanlar).toEqual([])
    await bas()
    expect(yapilanlar).toEqual(['arka plana'])
    birak()
    await bas()
    expect(yapilanlar).toEqual(['arka plana'])
  })

  it('tells of the foreground once for each change', async () => {
    const degisimler: boolean[] = []
    const birak = cihaz.yasamDongusu.dinle((onPlanda) => degisimler.push(onPlanda))
    for (const isActive of [true, false, true, true]) kopruOlayi('App.appStateChange', { isActive })
    birak()
    kopruOlayi('App.appStateChange', { isActive: false })
    // The first true changes nothing, false and the next true are reported, and the repeated true
    // is dropped.
    expect(degisimler).toEqual([false, true])
    // The state goes on following the events after the last listener has left.
    expect(cihaz.yasamDongusu.onPlanda).toBe(false)
  })

  it('shares files and texts, and takes a closed sheet for an answer', async () => {
    await cihaz.paylasim.belge(new TextEncoder().encode('%PDF'), 'Özet.pdf')
    await cihaz.paylasim.metin('Sayın müşterimiz')
    expect(yapilanlar).toEqual(['CACHE %PDF', encodeURI('Özet.pdf'), 'Sayın müşterimiz'])
    // Only this exact message counts as the user closing the sheet; the other failure below has to
    // reach the caller.
    bozuk = new YerelHata('Share canceled')
    await cihaz.paylasim.metin('a')
    bozuk = new YerelHata("Can't share while sharing is in progress")
    await expect(cihaz.paylasim.metin('a')).rejects.toThrow('in progress')
  })

  it('says whether an address could be opened', async () => {
    expect(await cihaz.adresAc('mailto:a@b.c')).toBe(true)
    expect(await cihaz.adresAc('tel:112')).toBe(false)
    bozuk = new YerelHata('')
    expect(await cihaz.adresAc('mailto:a@b.c')).toBe(false)
  })

  it('ticks, taps and colours the bars', async () => {
    await cihaz.geriBildirim.titret('secim')
    await cihaz.geriBildirim.titret('agir')
    await cihaz.cubuklariUyarla(true)
    // 'secim' takes three calls, 'agir' a single impact, and the theme first sets the bar style
    // and then paints the window.
    expect(yapilanlar).toEqual(['sec', 'tik', 'bitti', 'HEAVY', 'DARK', true])
  })
})

describe('HTTP on Android', () => {
  const json = (status: number, govde: unknown): SahteYanit => ({
    status,
    tur: 'application/json; charset=utf-8',
    govde: JSON.stringify(govde),
  })
  const dio = () => dioOlustur('https://vy.example', cihaz.http)
  // Turns a rejection into a value that can be examined; a request that succeeds gives undefined,
  // hence the `?.` where it is used.
  const hata = (islem: Promise<unknown>) =>
    islem.then(
      () => undefined,
      (h: IstekHatasi) => h,
    )

  it('sends JSON as it was written and gives the reply as a value', async () => {
    yanit = json(200, { statusCode: 200, error: null, data: 'ş' })
    const gelen = await dio().post('/api/Oda/Ara', { ad: 'İbrahim', tutar: 12.5 }, { params: { q: 'a b&c' } })
    expect(gelen.data).toEqual({ statusCode: 200, error: null, data: 'ş' })
    // Axios has already made a string of the object, so the adapter passes it on unchanged. In the
    // query the blank becomes `+` and `&` becomes `%26`.
    expect(istek).toMatchObject({
      url: 'https://vy.example/api/Oda/Ara?q=a+b%26c',
      method: 'POST',
      data: '{"ad":"İbrahim","tutar":12.5}',
      headers: { 'Content-Type': 'application/json', Accept: 'application/json' },
      connectTimeout: 15_000,
      readTimeout: 30_000,
      disableRedirects: true,
    })
  })

  it.each(['post', 'put', 'delete', 'get'] as const)(
    'never calls a %s without a body a form',
    async (method) => {
      yanit = json(200, {})
      await dio()[method]('/api/a')
      expect(istek.headers['Content-Type']).toBe(method === 'get' ? undefined : 'application/json')
    },
  )

  it('sends forms with Turkish file names', async () => {
    yanit = json(200, {})
    const form = new FormData()
    form.set('Aciklama', 'Kimlik ön yüz')
    // 255 cannot occur in UTF-8, and 13, 10 is the line break that multipart bodies use
    // themselves, so treating the content as text would show up here.
    form.set('Dosya', new File([new Uint8Array([0, 255, 13, 10])], 'Gül şçğ.jpg', { type: 'image/jpeg' }))
    await dio().post('/api/Belge', form)
    const govde = Uint8Array.from(atob(istek.data!), (harf) => harf.charCodeAt(0))
    // Parsing works only if the header that was sent names the same boundary as the body, so this
    // checks both together.
    const alinan = await new Response(govde, { headers: istek.headers }).formData()
    const dosya = alinan.get('Dosya') as File
    expect(istek.dataType).toBe('file')
    expect(alinan.get('Aciklama')).toBe('Kimlik ön yüz')
    expect([dosya.name, dosya.type]).toEqual(['Gül şçğ.jpg', 'image/jpeg'])
    expect([...new Uint8Array(await dosya.arrayBuffer())]).toEqual([0, 255, 13, 10])
  })

  it('gives bytes for a document, and the envelope as bytes where the server refuses', async () => {
    // Runs through all byte values from 0 to 255 and then from 0 to 43 again.
    const icerik = Uint8Array.from({ length: 300 }, (_, i) => i % 256)
    const indir = () => dio().get('/api/Pdf', { responseType: 'arraybuffer' })
    yanit = { status: 200, tur: 'application/pdf', govde: icerik }
    expect(new Uint8Array((await indir()).data)).toEqual(icerik)
    const zarf = { statusCode: 404, error: { details: ['Belge yok.'] } }
    // A JSON reply arrives as text even when bytes were asked for, so the adapter has to encode
    // it, not decode it from base64.
    yanit = json(404, zarf)
    const ret = await hata(indir())
    expect(JSON.parse(new TextDecoder().decode(ret?.yanit?.data as ArrayBuffer))).toEqual(zarf)
    // Not JSON either, but a status of 400 or more also marks the body as plain text.
    yanit = { status: 502, tur: 'text/html', govde: '<h1>Ağ geçidi</h1>' }
    expect(new TextDecoder().decode((await hata(indir()))?.yanit?.data as ArrayBuffer)).toBe(
      '<h1>Ağ geçidi</h1>',
    )
  })

  // Names of native exceptions, and the kind of error that the caller sees for each.
  it.each([
    ['SocketTimeoutException', 'zamanAsimi'],
    ['UnknownHostException', 'baglanti'],
    ['SSLHandshakeException', 'bilinmeyen'],
  ])('reports %s', async (code, tur) => {
    bozuk = new YerelHata('', code)
    expect((await hata(dio().get('/api/a')))?.tur).toBe(tur)
  })

  it('does not follow redirects, and ends at once when cancelled', async () => {
    yanit = { status: 302, tur: 'text/html', govde: '' }
    expect(await hata(dio().get('/api/a'))).toMatchObject({ tur: 'kotuYanit', yanit: { status: 302 } })
    // Never settles, so only the cancellation can end the request.
    yanit = new Promise(() => {})
    const denetim = new AbortController()
    const bekleyen = hata(dio().get('/api/a', { signal: denetim.signal }))
    denetim.abort()
    expect((await bekleyen)?.tur).toBe('iptal')
  })
})
