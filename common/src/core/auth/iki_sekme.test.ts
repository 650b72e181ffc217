/*
 * Checks how several tabs of one browser share a session: who renews, who takes over tokens, and
 * whose end closes which tab. `tarayici` makes a browser with one store, one channel name and one
 * server-side chain of renewal tokens; its `sekme` opens a tab with a container and a fake server
 * of its own. A tab opened with a session signs in with it, one opened without waits for the
 * stored session. Replies can therefore be changed for one tab, while the token chain goes on for
 * all.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { formTaslagiProvider } from '../taslak/form_taslagi_deposu.ts'
import { bekle } from '../test/bekle.ts'
import { DenemeDeposu, denemeOrtami, denemeOturumu, denemeUrunu, jeton } from '../test/deneme_ortami.ts'
import { type DenemeIstegi, ret, zarf } from '../test/deneme_sunucusu.ts'
import { JwtYuku } from './jwt_yuku.ts'
import { FirmaSecenegi } from './master_auth_yanitlari.ts'
import type { Oturum } from './oturum.ts'
import { OturumYok } from './oturum_durumu.ts'
import { oturumProvider } from './oturum_notifier.ts'

const yenile = '/api/master/Auth/Yenile'
const degistir = '/api/master/Auth/TenantDegistir'
const secenekler = '/api/master/Auth/TenantSecenekleri'
const cikis = '/api/master/Auth/Cikis'
const dag = new FirmaSecenegi('t2', 'Dağ Pansiyon')

// One test moves the clock ahead; without this the later ones would run on its time.
afterEach(() => vi.useRealTimers())

/**
 * Makes each browser's channel name unique, so no tab hears messages from the tabs of another
 * test.
 */
let sonTarayici = 0

/** A browser whose tabs share the store and, unless told otherwise, take turns. */
function tarayici({ sirayla = true } = {}) {
  const depo = new DenemeDeposu()
  sonTarayici += 1
  const ad = `tarayici${sonTarayici}`
  let son: Promise<unknown> = Promise.resolve()
  // Stands in for a lock: each task starts when the one before has settled. The chain goes on from
  // a promise with its failure caught, so a failed task does not block the next, while its own
  // caller still gets the failure.
  const tekBasina = <T>(_: string, islem: () => Promise<T>): Promise<T> => {
    const sonuc = son.then(islem)
    son = sonuc.catch(() => {})
    return sonuc
  }
  /** Every renewal token buys one pair, for the company of the last one unless another is named. */
  let [sira, firma] = [1, 't1']
  // With `sira` at 1, y1 is accepted and answered with y2; a second y1 then gets 401. Any tab's
  // renewal moves the count on for all of them.
  const jetonVer = ({ govde }: DenemeIstegi) => {
    const { yenilemeToken, tenantId = firma } = govde as { yenilemeToken: string; tenantId?: string }
    if (yenilemeToken !== `y${sira}`) return ret(401)
    sira += 1
    firma = tenantId
    const ids = { tenantId, uygulamaId: denemeUrunu.appId }
    return zarf({ urunToken: jeton({ tenantId }), yenilemeToken: `y${sira}`, ...ids })
  }
  return {
    depo,
    jetonVer,
    /** Opens a tab, with the stored session if there is one. */
    async sekme(oturum?: Oturum) {
      const kanal = new BroadcastChannel(ad)
      const { container, sunucu, oturumAc } = denemeOrtami({
        cihaz: { depo, kanal, ...(sirayla && { tekBasina }) },
      })
      sunucu.cevapla(cikis, zarf())
      sunucu.cevapla(yenile, jetonVer)
      sunucu.cevapla(degistir, jetonVer)
      sunucu.cevapla(secenekler, zarf({ secenekler: [] }))
      // A tab without a session of its own must have read the stored one before the test goes on,
      // hence the poll.
      if (oturum) await oturumAc(oturum)
      else await expect.poll(() => container.read(oturumProvider).tur).toBe('acik')
      const notifier = container.read(oturumProvider.notifier)
      return {
        container,
        sunucu,
        notifier,
        durum: () => container.read(oturumProvider),
        // Read from the product token itself, so it shows the company the server really gave.
        firma: () => JwtYuku.coz(notifier.urunToken ?? '')?.tenantId,
        gonderilen: (yol: string) =>
          sunucu.gelenler(yol).map(({ govde }) => (govde as { yenilemeToken: string }).yenilemeToken),
      }
    },
  }
}

test('two tabs that renew at the same moment ask once and go on with the same tokens', async () => {
  const { sekme } = tarayici()
  const bir = await sekme(denemeOturumu())
  const iki = await sekme()
  expect(await Promise.all([bir.notifier.yenile(), iki.notifier.yenile()])).toEqual([
    'yenilendi',
    'yenilendi',
  ])
  // The second tab sent nothing: it used what the first had fetched. Sending y1 again would have
  // got a 401.
  expect([bir.gonderilen(yenile), iki.gonderilen(yenile)]).toEqual([['y1'], []])
  expect(iki.notifier.urunToken).toBe(bir.notifier.urunToken)
  // y2 was issued to the first tab, so sending it shows that the second has taken over the renewal
  // token too.
  await iki.notifier.tenantSecenekleri()
  expect(iki.gonderilen(secenekler)).toEqual(['y2'])
})

test('tokens of the next tab that have expired since are renewed', async () => {
  const { sekme } = tarayici()
  const bir = await sekme(denemeOturumu())
  const iki = await sekme()
  await bir.notifier.yenile()
  // Only `Date` is faked; timers keep running, so nothing that waits gets stuck. Two hours on, the
  // tokens from the first tab have expired and y2 has to be spent.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 2 * 3_600_000 })
  expect(await iki.notifier.yenile()).toBe('yenilendi')
  expect(iki.gonderilen(yenile)).toEqual(['y2'])
})

test('two tabs in two companies keep them, however often each renews or changes', async () => {
  const { sekme } = tarayici()
  const bir = await sekme(denemeOturumu())
  const iki = await sekme()
  await iki.notifier.tenantDegistir(dag)
  // The tabs spend one chain of tokens in turn. After the other tab has renewed, that chain leads
  // to the other company, and each must still come back to its own.
  for (const { notifier } of [bir, iki, bir, bir, iki, iki, bir]) {
    expect(await notifier.yenile()).toBe('yenilendi')
  }
  expect([bir.firma(), iki.firma()]).toEqual(['t1', 't2'])
  expect((await sekme()).firma(), 'the company stored last').toBe('t1')

  // Now the chain leads to t2, the company the first tab is about to change to. A plain renewal is
  // enough.
  await iki.notifier.yenile()
  await bir.notifier.tenantDegistir(dag)
  expect(bir.sunucu.istekler.at(-1)?.yol, 'no change to where the token leads anyway').toBe(yenile)
  expect([bir.firma(), iki.firma()]).toEqual(['t2', 't2'])
})

// The number says how often the first tab renews before it is shut out, and so which tab fetched
// the latest tokens.
test.each([
  ['the other', 0],
  ['itself', 1],
])('a company that is closed to the user ends its own tab only: after %s has renewed', async (_, kez) => {
  const { sekme } = tarayici()
  const bir = await sekme(denemeOturumu())
  const iki = await sekme()
  await iki.notifier.tenantDegistir(dag)
  for (let i = 0; i < kez; i += 1) await bir.notifier.yenile()
  // Both paths refuse, since a renewal may also go out as a change of company. Only the first
  // tab's server is changed.
  for (const yol of [yenile, degistir]) bir.sunucu.cevapla(yol, ret(403))
  // Sign-in gives y1, the change y2, and each renewal one more: y2 for 0, y3 for 1. The poll gives
  // the news from the first tab time to arrive.
  await expect.poll(iki.durum).toMatchObject({ oturum: { yenilemeToken: `y${2 + kez}` } })
  expect(await bir.notifier.yenile()).toBe('bitti')
  // The other tab still lives on that renewal token, so signing it out would end its session as
  // well.
  expect(bir.gonderilen(cikis)).toEqual([])
  expect(await iki.notifier.yenile()).toBe('yenilendi')
  expect((await sekme()).firma()).toBe('t2')
})

type Sekme = Awaited<ReturnType<ReturnType<typeof tarayici>['sekme']>>

/**
 * The 401 arrives only after `olay` has finished, so the other tab gets its new tokens while this
 * renewal is still under way.
 */
const yenilemeReddi = ({ sunucu, notifier }: Sekme, olay: () => Promise<unknown>) => {
  sunucu.cevapla(yenile, () => olay().then(() => ret(401)))
  return notifier.yenile()
}

// The second column is the company the first tab is in afterwards; the second tab stays in t1 in
// every row.
test.each<[string, string, (iki: Sekme, bir: Sekme) => Promise<unknown>]>([
  ['renewal', 't1', (iki, { notifier }) => yenilemeReddi(iki, () => notifier.yenile())],
  ['renewal', 't2', (iki, { notifier }) => yenilemeReddi(iki, () => notifier.tenantDegistir(dag))],
  [
    'request',
    't1',
    async ({ notifier }, bir) => {
      await bir.notifier.yenile()
      await notifier.oturumDustu(notifier.urunToken!)
    },
  ],
])('a refused %s ends no session that the next tab has newer tokens of, for %s', async (_, firma, olay) => {
  // No turns here: in the first two rows one tab's reply waits for the other tab's request, and
  // with turns that request would wait for the reply.
  const { sekme } = tarayici({ sirayla: false })
  const bir = await sekme(denemeOturumu())
  const iki = await sekme()
  await olay(iki, bir)
  expect([bir.firma(), iki.firma()]).toEqual([firma, 't1'])
  // In the same company the second tab goes on with the first one's token. Tokens for t2 are not
  // for it, so there the two differ.
  expect(iki.notifier.urunToken === bir.notifier.urunToken).toBe(firma === 't1')
})

test('a session of another user is neither taken over nor removed', async () => {
  const { sekme, depo } = tarayici()
  await sekme(denemeOturumu())
  const iki = await sekme()
  await sekme(denemeOturumu({ sub: 'u2', yenilemeToken: 'z1' }))
  // By now the store holds the other user's session, which the third tab wrote under the same key.
  const kayit = depo.kayitlar.get(denemeUrunu.depoAnahtari)
  iki.sunucu.cevapla(yenile, ret(401))
  expect(await iki.notifier.yenile()).toBe('bitti')
  expect(iki.durum()).toBeInstanceOf(OturumYok)
  expect(depo.kayitlar.get(denemeUrunu.depoAnahtari)).toBe(kayit)
  expect(iki.gonderilen(cikis)).toEqual([])
})

test('a sign-in to another company outlives the end of the next tab, also where there are no renewal tokens', async () => {
  const { sekme, depo } = tarayici()
  const bir = await sekme(denemeOturumu({ yenilemeToken: undefined }))
  await sekme(denemeOturumu({ yenilemeToken: undefined, tenantId: 't2' }))
  // With no renewal token to compare, the stored session must still be recognised as that of t2
  // and left in place.
  await bir.notifier.oturumDustu(bir.notifier.urunToken!)
  expect(bir.durum().tur).toBe('yok')
  expect(depo.kayitlar.size).toBe(1)
})

test('whoever signs out has left every tab, in all companies; their open form waits for them', async () => {
  const { sekme, depo } = tarayici()
  const bir = await sekme(denemeOturumu())
  const iki = await sekme()
  const uc = await sekme()
  await iki.notifier.tenantDegistir(dag)
  const baskasi = await sekme(denemeOturumu({ sub: 'u2', yenilemeToken: 'z1' }))
  // The store belongs to u2 by now. The last line still expects z1 in it, so neither this renewal
  // nor the sign-out may replace it.
  await iki.notifier.yenile()
  const form = { girdi: 'yarım', kayit: { anahtar: 'k' } }
  // Gives this tab an open form with a draft, which is why its message below differs from that of
  // the other tab.
  uc.container.read(formTaslagiProvider).kaynakEkle({ anahtar: 'f', rota: '/f', yakalayici: () => form })

  await bir.notifier.kapat()
  await expect.poll(() => [iki, uc].map(({ durum }) => durum().tur)).toEqual(['yok', 'yok'])
  expect(iki.durum()).toEqual(new OturumYok('Oturumunuz sona erdi. Lütfen tekrar giriş yapın.'))
  expect(uc.durum()).toEqual(
    new OturumYok('Oturumunuz sona erdi. Tekrar giriş yapın; açık formunuz kaldığı yerden açılacak.'),
  )
  expect(baskasi.durum().tur).toBe('acik')
  expect(depo.kayitlar.get(denemeUrunu.depoAnahtari)).toContain('z1')
})

test('signing out signs out what the next tab has got meanwhile, for whatever company', async () => {
  const { sekme, depo } = tarayici()
  const bir = await sekme(denemeOturumu())
  const iki = await sekme()
  await bir.notifier.tenantDegistir(dag)
  await iki.notifier.kapat()
  expect(depo.kayitlar.size).toBe(0)
  // y2 was issued to the first tab for t2, yet the second has to sign it out too, or that session
  // would live on.
  await expect.poll(() => iki.gonderilen(cikis)).toEqual(['y1', 'y2'])
})

test.each([
  ['one company', yenile],
  ['two companies', degistir],
])('tokens that arrive when the user has just left %s keep no tab open', async (_, yol) => {
  const { sekme, depo, jetonVer } = tarayici()
  const bir = await sekme(denemeOturumu())
  const iki = await sekme()
  const uc = await sekme()
  // With the chain leading to t2, the first tab can stay in t1 only by naming it, so its renewal
  // goes out on the other path.
  if (yol === degistir) await uc.notifier.tenantDegistir(dag)
  const yaz = depo.yaz.bind(depo)
  // Each write now reports back 20 ms late, which widens the gap in which a sign-out can overtake
  // the tokens being stored.
  depo.yaz = (...kayit) => yaz(...kayit).then(() => bekle(20))
  bir.sunucu.cevapla(yol, async () => {
    void uc.notifier.kapat()
    // Awaiting undefined lets only promise callbacks run, no timers or channel messages. The reply
    // thus comes right after the store is emptied, before the other tabs can hear of it. The loop
    // ends only if the sign-out empties the store without needing a timer.
    while (depo.kayitlar.size > 0) await undefined
    return jetonVer
  })
  await bir.notifier.yenile()
  await expect.poll(() => [bir, iki, uc].map(({ durum }) => durum().tur)).toEqual(['yok', 'yok', 'yok'])
  // The late tokens may get into the store for a moment, but they must not stay there.
  await expect.poll(() => depo.kayitlar.size).toBe(0)
})

test('a sign-in outlives the next tab, which hears only then that the user had left before', async () => {
  const { sekme, depo } = tarayici()
  const bir = await sekme(denemeOturumu())
  const iki = await sekme()
  await bir.notifier.kapat()
  await bir.notifier.ac(denemeOturumu())
  await expect.poll(() => iki.durum().tur).toBe('yok')
  // A poll would pass at once, as the record is there already. The pause gives the second tab time
  // to remove it by mistake.
  await bekle(20)
  expect(depo.kayitlar.size).toBe(1)
})
