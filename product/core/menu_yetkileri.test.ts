/*
 * Checks how the list of withheld menu items turns into visible tabs, account lists and
 * operations, and when that list is asked for again. Each case with a list starts from `kur`,
 * which opens a session against a test server and waits for the first answer; later steps change
 * the server's answer and read the same container. The last cases check role labels and cash
 * management without a server.
 */
import { expect, test } from 'vitest'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { bekle } from '#common/core/test/bekle.ts'
import { denemeOrtami, denemeOturumu } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { tazelikProvider } from '#common/core/veri/tazelik.ts'
import { MenuEnum } from '#product/api/model/ortak.ts'
import {
  dolulukGorunurProvider,
  gorunurCariKartlariProvider,
  gorunurCariMenulerProvider,
  gorunurKasaIslemleriProvider,
  gorunurKonaklamaIslemleriProvider,
  gorunurSekmelerProvider,
  gorunurTicariBelgeKartlariProvider,
  menuKaraListesiProvider,
} from './menu_yetkileri.ts'
import { kasaYonetimiMi, rolEtiket } from './vy_rolleri.ts'

const yol = '/api/MenuYetki/GetEffectiveForCurrentUser'

/**
 * The answer is set before the session opens, because opening it is what makes the list worth
 * asking for. Awaiting the future means that no case starts with an unknown list.
 */
async function kur(...karaListe: MenuEnum[]) {
  const ortam = denemeOrtami()
  ortam.sunucu.cevapla(yol, zarf(karaListe))
  await ortam.oturumAc()
  await ortam.container.read(menuKaraListesiProvider.future)
  return ortam
}

test('a tab, an account list or an operation goes with the last menu item that leads to it', async () => {
  const { Doluluk, DolulukRaporu, Musteriler, Stoklar, KasaHesaplari, Tediye, AktifKonaklamalar } = MenuEnum
  const bir = (await kur(Doluluk, Musteriler, KasaHesaplari, Tediye)).container
  // One of the two items is enough: Doluluk is withheld here, DolulukRaporu is not.
  expect(bir.read(dolulukGorunurProvider)).toBe(true)
  expect(bir.read(gorunurSekmelerProvider)).toEqual(['anaSayfa', 'konaklamalar', 'okut', 'finans', 'kart'])
  // KasaHesaplari stands behind both 'kasa' and 'banka', so withholding that one item removes two
  // lists.
  expect(bir.read(gorunurCariMenulerProvider)).toEqual(['satici', 'personel', 'gider', 'diger'])
  expect(bir.read(gorunurKasaIslemleriProvider)).toEqual(['tahsilat'])

  const iki = (await kur(Doluluk, DolulukRaporu, Musteriler, Stoklar, AktifKonaklamalar)).container
  expect(iki.read(dolulukGorunurProvider)).toBe(false)
  // All three items of 'konaklamalar' and both of 'okut' are withheld, so these tabs go. 'kart'
  // loses Musteriler and Stoklar but keeps five others.
  expect(iki.read(gorunurSekmelerProvider)).toEqual(['anaSayfa', 'finans', 'kart'])
  expect(iki.read(gorunurCariKartlariProvider)).toEqual(['satici', 'personel', 'diger'])
  // Staff accounts are missing here although the user may see them: a trade document cannot name
  // them.
  expect(iki.read(gorunurTicariBelgeKartlariProvider)).toEqual(['satici', 'diger'])
  // The other four operations all hang on AktifKonaklamalar and go together.
  expect(iki.read(gorunurKonaklamaIslemleriProvider)).toEqual(['yeniGiris'])
})

test('while the list is not known for this session, only the home tab shows', async () => {
  const { container, sunucu, oturumAc } = await kur()
  container.subscribe(gorunurSekmelerProvider, () => {})
  expect(container.read(gorunurSekmelerProvider)).toHaveLength(5)
  sunucu.cevapla(yol, ret(500))
  await oturumAc(denemeOturumu({ sub: 'u2' }))
  // The home tab needs no menu item, so it shows even with an unknown list. The five tabs of the
  // former user must not carry over to 'u2'.
  expect(container.read(gorunurSekmelerProvider)).toEqual(['anaSayfa'])
  await expect(container.read(menuKaraListesiProvider.future)).rejects.toThrow('Menü yetkileri alınamadı.')
  expect(container.read(gorunurSekmelerProvider)).toEqual(['anaSayfa'])
  sunucu.cevapla(yol, zarf([]))
  await container.refresh(menuKaraListesiProvider)
  expect(container.read(gorunurSekmelerProvider)).toHaveLength(5)
})

test('a right that was withdrawn or granted counts after a refusal, and when the app comes to the front', async () => {
  const { container, sunucu, yasamDongusu } = await kur()
  container.subscribe(gorunurKasaIslemleriProvider, () => {})
  const gorunen = () => container.read(gorunurKasaIslemleriProvider)
  gorunen()
  sunucu.cevapla(yol, zarf([MenuEnum.Tediye]))
  sunucu.cevapla('/api/Kasa', ret(403))
  const dio = container.read(urunDioProvider)
  // Two refusals at once must lead to one new question, as a second is dropped while the first is
  // under way.
  await Promise.allSettled([dio.get('/api/Kasa'), dio.get('/api/Kasa')])
  await expect.poll(gorunen).toEqual(['tahsilat'])
  // One request from opening the session and one for both refusals.
  expect(sunucu.gelenler(yol)).toHaveLength(2)
  expect(container.read(tazelikProvider), 'what is on show is asked for again').toBe(1)

  const one = () => {
    yasamDongusu.bildir(false)
    yasamDongusu.bildir(true)
  }
  // Neither answer brings a list, so the known rights stay. The 403 is itself a refusal and would
  // set off another question if nothing held it back.
  for (const cevap of ['yok', ret(403)] as const) {
    sunucu.cevapla(yol, cevap)
    one()
    await bekle()
    expect(gorunen()).toEqual(['tahsilat'])
  }
  // Two more than before, one for each return to the front: the refused question did not repeat
  // itself.
  expect(sunucu.gelenler(yol)).toHaveLength(4)
  sunucu.cevapla(yol, zarf([]))
  one()
  await expect.poll(gorunen).toEqual(['tahsilat', 'tediye'])
})

// The order of the user's roles does not matter: Mudur comes first here, but Admin ranks higher.
// Names must match in case, so 'admin' counts as no known role.
test.each([
  [['Mudur', 'Admin'], 'Admin', true],
  [['Resepsiyonist'], 'Resepsiyonist', false],
  [['admin'], 'Kullanıcı', false],
])('the roles %j', (roller, etiket, yonetir) => {
  const oturum = denemeOturumu({ roller })
  expect([rolEtiket(oturum), kasaYonetimiMi(oturum)]).toEqual([etiket, yonetir])
})
