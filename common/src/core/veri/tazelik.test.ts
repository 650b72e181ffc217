/*
 * Checks when server data is asked for again as pages are opened, covered and returned to, as the
 * app goes away and comes back, and as the change counters rise. Sources made by `sor` log their
 * requests in `istekler`, and `goster` ties a provider to the page on top. The tests then move the
 * router, the lifecycle or a counter, wait with `bekle`, and compare the log. The log is emptied
 * between steps, so every expectation covers only what was asked since then.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { bekle } from '#common/core/test/bekle.ts'
import { YasamDinleyicileri } from '#common/platform/cihaz/yasam_dinleyicileri.ts'
import { Container } from '#common/platform/durum/container.ts'
import { Router } from '#common/platform/gezinme/router.ts'
import { TeknikHata } from '../errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '../errors/sonuc.ts'
import { SayfaliListe } from '../model/sayfali_liste.ts'
import { sayfaliProvider } from './sayfali_notifier.ts'
import { sabitVeri, secenekVerisi, sunucuVerisi } from './sunucu_verisi.ts'
import { sayfalariIzle } from './tazelik.ts'
import { acikBirakilanlarProvider, veriSurumuProvider } from './veri_surumu.ts'

const page = () => null

let istekler: string[]
/**
 * The answer carries the length of the log after its own entry: the first request on an empty log
 * gives `liste1`. Emptying the log starts the numbers again.
 */
const sor = (ad: string) => async () => {
  istekler.push(ad)
  return new Basarili(`${ad}${istekler.length}`)
}
const listeProvider = sunucuVerisi(sor('liste'))
const odaProvider = sunucuVerisi(sor('oda'))
const formProvider = sabitVeri(sor('form'))

let kap: Container
let router: Router
let yasamDongusu: YasamDinleyicileri
/** Watches as a component of the page on top does. */
const goster = (provider: Parameters<Container['subscribe']>[0]) => {
  // Tied to the page that is on top at this moment, so `goster` has to come after the `push` of
  // the page it is meant for.
  kap.subscribe(provider, () => kap.read(provider), router.page)
  kap.read(provider)
}

// Each test starts with `/liste` open, its data loaded as `liste1` and the log empty. The function
// that is returned runs after the test.
beforeEach(async () => {
  istekler = []
  kap = new Container()
  router = new Router({
    routes: [
      { path: '/liste', page },
      { path: '/oda', page },
      { path: '/form', page },
    ],
    initial: '/liste',
  })
  yasamDongusu = new YasamDinleyicileri()
  sayfalariIzle(router, kap, yasamDongusu)
  goster(listeProvider)
  await bekle()
  expect(istekler.splice(0)).toEqual(['liste'])
  return () => kap.dispose()
})

test('a page that is returned to asks once, with the old data on show; covered, it asks for nothing', async () => {
  void router.push('/oda')
  goster(odaProvider)
  await bekle()
  expect(istekler.splice(0)).toEqual(['oda'])

  // The list is out of date now as well, but its page is covered, so only the room is asked for.
  kap.read(veriSurumuProvider.notifier).artir()
  await bekle()
  expect(istekler.splice(0)).toEqual(['oda'])

  router.pop()
  await bekle()
  expect(istekler.splice(0)).toEqual(['liste'])

  void router.push('/form')
  router.pop()
  // One microtask is enough for the renewal to begin but not to end: the old value must be there
  // without a loading state. It reads `liste1` again because the log had been emptied before the
  // second request, too.
  await Promise.resolve()
  expect(kap.read(listeProvider)).toMatchObject({ loading: false, current: 'liste1' })
  await bekle()
  expect(istekler).toEqual(['liste'])
})

test('who returns to the app sees what has changed meanwhile', async () => {
  yasamDongusu.bildir(false)
  await bekle()
  expect(istekler).toEqual([])
  yasamDongusu.bildir(true)
  await bekle()
  expect(istekler).toEqual(['liste'])
})

test('the same answer again is no change', async () => {
  // Builds a new array each time, so the listener stays silent only if answers are compared by
  // content and not by identity.
  const ayniProvider = sunucuVerisi(async () => {
    istekler.push('aynı')
    return new Basarili([{ ad: 'Ayşe' }])
  })
  const haber = vi.fn()
  kap.subscribe(ayniProvider, haber, router.page)
  kap.read(ayniProvider)
  await bekle()
  // Drops the calls that came from the first load; only the second answer counts.
  haber.mockClear()
  void router.push('/oda')
  router.pop()
  await bekle()
  expect(istekler.filter((istek) => istek === 'aynı')).toHaveLength(2)
  expect(haber).not.toHaveBeenCalled()
})

test('a page that is opened asks again for what a covered one shows, but for no form data', async () => {
  void router.push('/form')
  goster(formProvider)
  goster(listeProvider)
  await bekle()
  // Sorted, because the order of the two requests does not matter here. The list is asked for
  // again since opening the page called `tazele`.
  expect(istekler.splice(0).sort()).toEqual(['form', 'liste'])
  void router.push('/oda')
  router.pop()
  await bekle()
  // `bulunan` follows `tazele` only after a failure, so the form data that loaded well is left
  // alone.
  expect(istekler).toEqual(['liste'])
})

test('form data that could not be read are asked for again, until they are there', async () => {
  const cevaplar: Sonuc<string>[] = [
    new Basarisiz(new TeknikHata('Bağlantı yok.')),
    new Basarili('seçenekler'),
  ]
  // Two answers for two requests: a third one would find the array empty.
  const secenekProvider = sabitVeri(async () => cevaplar.shift()!)
  goster(secenekProvider)
  await bekle()
  expect(kap.read(secenekProvider).hasError).toBe(true)
  // Two returns in a row must lead to a single new request, as there is only one answer left.
  for (const onPlanda of [false, true, false, true]) yasamDongusu.bildir(onPlanda)
  await bekle()
  expect(kap.read(secenekProvider).current).toBe('seçenekler')
  // The last build succeeded and no longer listens to `tazele`, so this return asks for nothing.
  yasamDongusu.bildir(false)
  yasamDongusu.bildir(true)
  await bekle()
  expect(kap.read(secenekProvider).current).toBe('seçenekler')
})

test('what the user may no longer see goes; what their open form offers stays', async () => {
  let cevap: Sonuc<string> = new Basarili('bakiye')
  const bakiyeProvider = sunucuVerisi(async () => cevap)
  const secenekProvider = secenekVerisi(async () => cevap)
  for (const provider of [bakiyeProvider, secenekProvider]) goster(provider)
  await bekle()
  // Both providers now get the same 403. Only `sunucuVerisi` passes it through `gorulebilen`,
  // which forgets the former value; `secenekVerisi` keeps it beside the error.
  cevap = new Basarisiz(new TeknikHata('Bu işlem için yetkiniz yok.', 403))
  yasamDongusu.bildir(false)
  yasamDongusu.bildir(true)
  await bekle()
  const durumlar = [bakiyeProvider, secenekProvider].map((provider) => kap.read(provider))
  expect(durumlar.map(({ hasError, value }) => [hasError, value])).toEqual([
    [true, undefined],
    [true, 'bakiye'],
  ])
})

test('whoever looks whether a record was stored finds nothing that was read before', async () => {
  // The first counter makes the provider forget its value, the second has it loaded again.
  // Together they cost one request.
  for (const sayac of [acikBirakilanlarProvider, veriSurumuProvider]) kap.read(sayac.notifier).artir()
  expect(kap.read(listeProvider)).toMatchObject({ loading: true, hasValue: false })
  await bekle()
  expect(istekler).toEqual(['liste'])
})

test('nothing is asked for twice while its first answer is on its way', async () => {
  void router.push('/oda')
  goster(odaProvider)
  // Both moves call `tazele` while the room is still loading; `tazeTut` skips a build that is
  // pending, so no second request goes out.
  void router.push('/form')
  router.pop()
  await bekle()
  expect(istekler).toEqual(['oda'])
})

test('a long list is read again as far as the reader had come', async () => {
  // One row per page and five in total, so after the first load and two calls of `daha` three
  // pages are held and two are still to come.
  const uzunProvider = sayfaliProvider(() => async (sayfa: number) => {
    istekler.push(`${sayfa}`)
    return new Basarili(
      new SayfaliListe({ satirlar: [`${sayfa}/${istekler.length}`], toplamKayit: 5, sayfa }),
    )
  })
  goster(uzunProvider)
  await bekle()
  await kap.read(uzunProvider.notifier).daha()
  await kap.read(uzunProvider.notifier).daha()
  void router.push('/oda')
  router.pop()
  // Emptied before the renewal has begun, so that the log shows what is read again and not the
  // first loads.
  istekler = []
  await bekle()
  // Nobody has called `gorundu`, so no page is let go. The three pages fit into one round of five
  // and are asked for once each; the plain list on the same page is filtered out.
  expect(istekler.filter((istek) => istek !== 'liste')).toEqual(['1', '2', '3'])
  expect(kap.read(uzunProvider).current?.satirlar).toHaveLength(3)

  istekler = []
  kap.read(veriSurumuProvider.notifier).artir()
  await bekle()
  expect(istekler.filter((istek) => istek !== 'liste')).toEqual(['1', '2', '3'])
})
