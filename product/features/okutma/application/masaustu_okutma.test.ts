/*
 * Runs the scanning session of a desktop screen against a fake server and checks its totals,
 * warnings and errors. `katilan` joins a session and returns short functions around the notifier;
 * answers are queued on the server before the scans that need them, and `durum()` reads the state
 * afresh. The cases cover answers out of order, scans counted twice, refused or unanswered scans,
 * a session that has ended, and the answers to joining itself.
 */
import { expect, test } from 'vitest'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { OkutmaBelgeTuru } from '#product/api/model/okutma.ts'
import { masaustuOkutmaProvider, yenidenKatilinir } from './masaustu_okutma.ts'
import { webTabaniProvider } from './okutma_provider.ts'

const katil = '/api/OkutmaOturumu/Katil'
const okut = '/api/OkutmaOturumu/Okut'
const oturum = { belgeTuru: OkutmaBelgeTuru.Satis, musteriSayisi: 1, stokSayisi: 1, toplamAdet: 4 }
/**
 * `adet` is what this one scan added, `toplamAdet` how many pieces of the stock the session holds
 * after it.
 */
const su = (adet: number, toplamAdet: number) =>
  zarf({ tur: 2, stokId: 's1', stokKod: 'SU', stokAd: 'Su', adet, toplamAdet })

/**
 * A number makes the server refuse the joining with that status; an object is sent as the data of
 * a successful answer.
 */
async function katilan(cevap: Parameters<typeof ret>[0] | object = oturum) {
  const taban = webTabaniProvider.overrideWithValue(new URL('https://panel.ornek'))
  const { container, sunucu, oturumAc } = denemeOrtami({ overrides: [taban] })
  await oturumAc()
  // The answer has to be in place before the provider is first used, because its `build` sends the
  // request to join.
  sunucu.cevapla(katil, typeof cevap === 'number' ? ret(cevap) : zarf(cevap))
  const provider = masaustuOkutmaProvider('kod')
  // The provider disposes itself when nobody listens, so this subscription keeps the session alive
  // between the calls of a test.
  container.subscribe(provider, () => {})
  // Joining may be meant to fail; the tests look at the error in the state, so the rejection is
  // swallowed here.
  await container.read(provider.future).catch(() => {})
  return {
    sunucu,
    // A function rather than a value, since the notifier replaces its state with every change.
    durum: () => container.read(provider),
    okut: (metin: string, adet?: number) => container.read(provider.notifier).okut(metin, adet),
    ayniMi: (metin: string, ...yanindakiler: string[]) =>
      container.read(provider.notifier).ayniMi(metin, yanindakiler),
    goruldu: () =>
      container.read(provider.notifier).goruldu(container.read(provider).value!.alinmayanlar[0]!),
  }
}

test('answers in any order leave the right totals', async () => {
  const { sunucu, okut: oku, durum } = await katilan()
  // Holds back the answers, so that the test can give them in an order of its own.
  const bekleyenler: ((cevap: ReturnType<typeof zarf>) => void)[] = []
  sunucu.cevapla(okut, () => new Promise((cevapla) => bekleyenler.push(cevapla)))
  const okunanlar = [oku('869', 2), oku('869', 3)]
  // Both requests have to be out before the first answer, or the scans would not overlap.
  await expect.poll(() => bekleyenler.length).toBe(2)
  expect(durum().current?.bekleyen).toBe(2)
  // The second scan is answered first: 3 added, 5 in all. The older answer, 2 added and 2 in all,
  // follows it.
  bekleyenler[1]?.(su(3, 5))
  await okunanlar[1]
  bekleyenler[0]?.(su(2, 2))
  await okunanlar[0]
  const toplamlar = () => {
    const { bekleyen, stokSayisi, toplamAdet, stoklar } = durum().current!
    return [bekleyen, stokSayisi, toplamAdet, ...stoklar.map((satir) => satir.toplamAdet)]
  }
  // Nothing is pending; 4 pieces at the start plus 3 and 2 make 9, and the row keeps 5 although
  // the answer with 2 came last.
  expect(toplamlar()).toEqual([0, 2, 9, 5])

  // The desk has taken the item off meanwhile: an answer to a question asked later is the newer one.
  sunucu.cevapla(okut, su(1, 1))
  await oku('869')
  expect(toplamlar()).toEqual([0, 3, 10, 1])
})

test('a scan that the network has repeated is counted twice, and the phone says so', async () => {
  const { sunucu, okut: oku, durum } = await katilan({ ...oturum, toplamAdet: 0 })
  // Each pair is the quantity and the total after it. From 0, 2 pieces cannot make 4; 4 and 1 do
  // make 5; 5 and 1 cannot make 7, nor 7 and 1 make 9.
  sunucu.cevapla(okut, su(2, 4), su(1, 5), su(1, 7), su(1, 9))
  const uyarilar = () => durum().current?.alinmayanlar.map(({ ad, neden }) => `${ad}: ${neden}`)
  expect(await oku('869', 2)).toBe(false)
  expect(uyarilar()).toEqual([expect.stringMatching(/^Su: Toplam, okutulandan fazla arttı/)])
  expect(await oku('869')).toBe(true)
  expect([await oku('869'), await oku('869')]).toEqual([false, false])
  // The same warning for the same code is not added again, so three surplus totals leave one
  // entry.
  expect(uyarilar()).toHaveLength(1)
})

test('what was sent already tells the other code of its label; what nobody can tell was not taken', async () => {
  const { sunucu, okut: oku, ayniMi, durum } = await katilan()
  const id = '0a1b2c3d-0000-4000-8000-000000000001'
  // The server writes the id in capitals and the QR code has it in small letters; both must still
  // count as the same stock card.
  const okunan = { tur: 2, stokId: id.toUpperCase(), stokKod: 'SU', stokAd: 'Su', adet: 1, toplamAdet: 1 }
  sunucu.cevapla(okut, zarf(okunan))
  // The lookup by barcode gets no answer. The first question below does not need it: the scan has
  // taught the id of `869`, and the QR code carries its own.
  sunucu.cevapla('/api/Stok/BarkodlaBul', 'yok')
  await oku('869')
  expect(await ayniMi(`https://panel.ornek/stoklar/${id}`, '869')).toBe(true)
  expect(durum().current?.alinmayanlar).toEqual([])
  // Undefined rather than false: the id of `870` could not be found out, and the code is listed as
  // not taken.
  expect(await ayniMi('870', '869')).toBeUndefined()
  expect(durum().current?.alinmayanlar).toMatchObject([{ ad: '870', neden: 'API’ye bağlanılamadı.' }])
})

test.each([
  [12052, 'Tanınmadı: okutulan kod için müşteri ya da stok bulunamadı.'],
  [undefined, 'Kayıt kilitli.'],
])('a refused scan (%s) changes nothing else and stays on show until it is taken', async (kod, neden) => {
  const { sunucu, okut: oku, durum } = await katilan()
  // The first scan is refused; the second answer serves both scans after it.
  sunucu.cevapla(okut, ret(404, kod, ['Kayıt kilitli.']), su(1, 5))
  expect(await oku('868', 12)).toBe(false)
  expect(durum().current).toMatchObject({ bekleyen: 0, toplamAdet: 4, stoklar: [] })
  expect(await oku('869')).toBe(true)
  expect(durum().current?.alinmayanlar).toMatchObject([{ ad: '868', adet: 12, neden }])
  // Its quantity is for it alone.
  await oku('868')
  // The third scan gives no quantity and takes over the 12 kept with the refused entry, while
  // `869` in between falls back to 1.
  expect(sunucu.gelenler(okut).map(({ govde }) => (govde as { adet: number }).adet)).toEqual([12, 1, 12])
  expect(durum().current?.alinmayanlar).toEqual([])
})

test('a scan without an answer may have been counted: goods are not to be scanned twice unseen', async () => {
  const { sunucu, okut: oku, durum, goruldu } = await katilan()
  sunucu.cevapla(okut, 'yok', su(1, 5), 'yok')
  const nedenler = () => durum().current?.alinmayanlar.map(({ neden }) => neden)
  await oku('869')
  await oku('869')
  // The second scan of `869` succeeded, yet the warning stays: a success does not tell whether the
  // first was counted. Only `goruldu` removes it.
  expect(nedenler()).toEqual([expect.stringMatching(/^Sunucudan kesin yanıt alınamadı\. Eklenmiş olabilir;/)])
  goruldu()
  expect(nedenler()).toEqual([])
  // The same lost answer brings no warning of double counting for a customer, only the connection
  // error.
  await oku('https://panel.ornek/musteriler/qr#M0123456789ABCDEFGHJKMNPQR')
  expect(durum().current?.alinmayanlar).toMatchObject([
    { ad: "Müşteri QR'ı", neden: expect.stringMatching(/bağlanılamadı\.$/) },
  ])
})

test('a document for customers takes no goods, and nobody is asked', async () => {
  const { sunucu, okut: oku, durum } = await katilan({ belgeTuru: OkutmaBelgeTuru.Tahsilat })
  expect(await oku('869')).toBe(false)
  expect(durum().current?.alinmayanlar).toMatchObject([
    { ad: '869', neden: "Bu oturum yalnız müşteri QR'ı kabul eder." },
  ])
  expect(sunucu.gelenler(okut)).toEqual([])
})

test('a session that is over ends the scanning for good, and leaves on show what it did not take', async () => {
  const { sunucu, okut: oku, durum } = await katilan()
  sunucu.cevapla(okut, ret(400, 12051))
  // Both scans are under way when the session turns out to be over, so the second refusal meets a
  // state that already holds the error and must still be listed.
  await Promise.all([oku('868'), oku('869')])
  expect(durum().value?.alinmayanlar).toMatchObject([{ ad: '869' }, { ad: '868' }])
  expect(hataMesaji(durum().error)).toMatch(/^Oturum bulunamadı ya da süresi doldu/)
  expect(yenidenKatilinir(durum().error)).toBe(false)
})

// The columns are the answer, the message shown and whether joining again makes sense. Empty data
// counts as no session, just like 404; only 429 and 503 are worth another try.
test.each([
  [404, /^Oturum bulunamadı/, false],
  [{}, /^Oturum bulunamadı/, false],
  [429, /^Çok hızlı okutuyorsunuz/, true],
  [503, /^Bağlı servise şu an ulaşılamıyor/, true],
  [400, /^Oturuma katılınamadı/, false],
])('joining is answered with %j', async (cevap, mesaj, tekrar) => {
  const { durum } = await katilan(cevap)
  expect(hataMesaji(durum().error)).toMatch(mesaj)
  expect(yenidenKatilinir(durum().error)).toBe(tekrar)
})
