/*
 * Drives a paged list against a server that consists of a few variables. A test opens the list
 * with `ac`, changes the records or the way the server answers, and then has the list read on,
 * read again or asked a different question. Replies come only when `gecsin` moves the fake clock.
 * The outcome is checked on both sides: the rows and flags that the reader gets, and the page
 * numbers that the server was asked for. The variables are shared by all tests, so `beforeEach`
 * must set them back before `ac` is called.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type Hata, IsHatasi, TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz } from '#common/core/errors/sonuc.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { bekle } from '#common/core/test/bekle.ts'
import { zar } from '#common/core/test/zar.ts'
import { Container } from '#common/platform/durum/container.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'
import { sayfaliProvider } from './sayfali_notifier.ts'
import { tazele } from './tazelik.ts'
import { acikBirakilanlarProvider, veriSurumuProvider } from './veri_surumu.ts'

interface Defter {
  borclular: string
  liste: SayfaliListe<{ id: string; borc: number }>
}

class Firma extends Notifier<string> {
  override build() {
    return 'Ege'
  }
  sec(firma: string) {
    this.state = firma
  }
}
const firmaProvider = notifierProvider(() => new Firma())

/** The server's records, and how it answers: a page holds what it held when it was asked for. */
let kayitlar: { id: string; borc: number }[]
let sure: () => number
let bozuk: () => boolean
let hata: Hata
/** How many records it counts without having them. */
let fazla: number
/** How it refuses a page beyond the end, if it does. */
let sayfaYok: IsHatasi | undefined
let istekler: number[]

/**
 * Watching the firm makes it part of the question: another firm builds the list anew. The returned
 * function answers for one page.
 */
const defterProvider = sayfaliProvider<Defter>((ref) => {
  const firma = ref.watch(firmaProvider)
  return async (sayfa) => {
    istekler.push(sayfa)
    // Copied before the wait, so a change made while the reply is under way does not reach it.
    // Page 2 is rows 20 to 39. Whether the reply is a failure is settled at this moment too.
    const satirlar = structuredClone(kayitlar.slice((sayfa - 1) * 20, sayfa * 20))
    const liste = new SayfaliListe({ satirlar, toplamKayit: kayitlar.length + fazla, sayfa })
    const cevap = { borclular: `${firma} ${kayitlar.length}`, liste }
    // Page 1 is never refused as missing, even when there are no records at all.
    const ret = sayfa > 1 && satirlar.length === 0 ? sayfaYok : undefined
    const sonuc = ret || bozuk() ? new Basarisiz(ret ?? hata) : new Basarili(cevap)
    await bekle(sure())
    return sonuc
  }
})

let kap: Container
const durum = () => kap.read(defterProvider)
const liste = () => durum().value!.liste
const idler = () => liste().satirlar.map(({ id }) => id)
const notifier = () => kap.read(defterProvider.notifier)
/**
 * The usual 100 ms are enough for one round of replies, which take 50 ms each. Tests that need
 * several rounds pass more.
 */
const gecsin = (ms = 100) => vi.advanceTimersByTimeAsync(ms)
/**
 * Empties the log as it reads it, so each check sees only what was asked for since the last one.
 */
const sorulan = () => istekler.splice(0)
const kayit = (id: string) => ({ id, borc: 10 })

/**
 * Opens the list with `adet` records and reads on until page `sayfa`, one page at a time. The
 * records must fill that many pages, or the loop finds no end: 400 of them make 20 pages. The log
 * is emptied last, so a test sees only its own requests.
 */
async function ac(adet: number, { sayfa = 1 } = {}) {
  kayitlar = Array.from({ length: adet }, (_, i) => kayit(`k${i}`))
  kap.subscribe(defterProvider, () => {})
  kap.read(defterProvider)
  await gecsin()
  while (liste().sayfa < sayfa) {
    void notifier().daha()
    await gecsin()
  }
  sorulan()
}

beforeEach(() => {
  vi.useFakeTimers()
  istekler = []
  sure = () => 50
  bozuk = () => false
  hata = new TeknikHata('Liste alınamadı.')
  fazla = 0
  sayfaYok = undefined
  kap = new Container()
  // Vitest runs a function returned from `beforeEach` after the test.
  return () => kap.dispose()
})
afterEach(() => {
  vi.useRealTimers()
})

test('a page is asked for once, together with the one before it, and comes with its totals', async () => {
  await ac(45)
  void notifier().daha()
  void notifier().daha()
  expect(liste().dahaYukleniyor).toBe(true)
  await gecsin()
  // Two calls made one set of requests, because the second found the first still loading.
  expect(sorulan()).toEqual([2, 1])
  expect(durum().value).toMatchObject({ borclular: 'Ege 45', liste: { sayfa: 2, dahaYukleniyor: false } })
  expect(idler()).toEqual(kayitlar.slice(0, 40).map(({ id }) => id))
  void notifier().daha()
  await gecsin()
  expect(liste().dahaVar).toBe(false)
  sorulan()
  void notifier().daha()
  expect(sorulan()).toEqual([])
})

test('a failed page keeps the rows and is asked for again only when told to', async () => {
  await ac(45)
  bozuk = () => true
  void notifier().daha()
  await gecsin()
  expect(liste()).toMatchObject({ dahaHatasi: 'Liste alınamadı.', dahaYukleniyor: false })
  bozuk = () => false
  sorulan()
  void notifier().daha()
  expect(sorulan()).toEqual([])
  void notifier().daha({ tekrar: true })
  expect(liste().dahaHatasi).toBeUndefined()
  await gecsin()
  expect(idler()).toHaveLength(40)
})

test('an empty page ends the list, whatever the server counts', async () => {
  fazla = 5
  await ac(20)
  void notifier().daha()
  await gecsin()
  expect(liste()).toMatchObject({ toplamKayit: 25, dahaVar: false })
})

// With 39 records left, page 3 would begin at row 40 and is refused. The second case loses pages 3
// to 7 at once, so the end has to be looked for further back.
test.each([
  ['read again', 41, 3, () => kap.read(veriSurumuProvider.notifier).artir()],
  ['read again where most of it has gone', 140, 7, () => tazele(kap)],
  ['read on', 41, 2, () => void notifier().daha()],
])(
  'a page that is refused because it is gone is the new end of a list that is %s',
  async (_, adet, sayfa, oku) => {
    sayfaYok = new IsHatasi('Sayfa bulunamadı.', 400)
    await ac(adet, { sayfa })
    // The last debtors have paid.
    kayitlar.length = 39
    oku()
    await gecsin(400)
    expect(durum()).toMatchObject({ hasError: false, value: { borclular: 'Ege 39' } })
    expect(idler()).toHaveLength(39)
    expect(liste()).toMatchObject({ dahaVar: false, dahaHatasi: undefined })
  },
)

test('a page that is refused although the list goes on is no end of it', async () => {
  await ac(45)
  hata = new IsHatasi('Sayfa okunamadı.', 400)
  // Called right after the page number is logged, so the last entry is the page being answered:
  // page 2 fails and page 1, asked for with it, does not.
  bozuk = () => istekler.at(-1) === 2
  void notifier().daha()
  await gecsin()
  expect(liste()).toMatchObject({ dahaVar: true, dahaHatasi: 'Sayfa okunamadı.' })
})

test('who comes back at the end, and goes on before the answer is there, gets the next page', async () => {
  await ac(400, { sayfa: 2 })
  tazele(kap)
  void notifier().daha()
  await gecsin()
  expect(idler()).toHaveLength(60)
  // Also when it was on its way already.
  void notifier().daha()
  kap.read(veriSurumuProvider.notifier).artir()
  await gecsin()
  expect(liste().dahaYukleniyor).toBe(false)
})

test('after a change the rows stay until there are others, and the list goes as far as the reader', async () => {
  await ac(400, { sayfa: 12 })
  // 0.8 of the 240 rows is row 192, on page 10. The first five requests below therefore end with
  // page 11.
  notifier().gorundu(0.8)
  const yukleniyor = vi.fn()
  kap.subscribe(defterProvider, () => durum().loading && yukleniyor())
  kayitlar[0]!.borc = 5
  kayitlar.splice(185, 1)
  kap.read(veriSurumuProvider.notifier).artir()
  await gecsin(60)
  // What is in sight comes first, with the page after it. The twelfth is not needed.
  expect(sorulan()).toEqual([7, 8, 9, 10, 11, 2, 3, 4, 5, 6, 7])
  // After 60 ms only the first round is in. Row 185 already comes from the new pages, while row 0
  // still shows the old amount.
  expect([liste().satirlar[0]?.borc, idler()[185]]).toEqual([10, 'k186'])
  await gecsin()
  expect(liste().satirlar).toEqual(kayitlar.slice(0, 220))
  expect(yukleniyor).not.toHaveBeenCalled()
})

test('whoever looks whether a record was stored finds no rows of before', async () => {
  await ac(41, { sayfa: 1 })
  // This reading is still under way when the new record is added 10 ms later. Its reply was copied
  // before that and must not pass for the answer.
  tazele(kap)
  await gecsin(10)
  kayitlar.unshift(kayit('yeni'))
  for (const sayac of [acikBirakilanlarProvider, veriSurumuProvider]) kap.read(sayac.notifier).artir()
  await gecsin(0)
  expect(durum()).toMatchObject({ loading: true, hasValue: false })
  await gecsin()
  expect(idler()[0]).toBe('yeni')
})

test('as long as the reader is where they were, the rows before wait until they come to them', async () => {
  await ac(400, { sayfa: 20 })
  // 0.72 of 400 rows is row 288, on page 15, so the five pages asked for end with page 16.
  notifier().gorundu(0.72, 0.69)
  kayitlar[0]!.borc = 5
  const yeniden = async () => {
    tazele(kap)
    await gecsin(400)
    return sorulan()
  }
  // The changed amount in row 0 goes unnoticed here: the pages around the reader came back as they
  // were, so nothing before them is asked for.
  expect(await yeniden()).toEqual([12, 13, 14, 15, 16])
  // Somebody new stands before them.
  kayitlar.unshift(kayit('yeni'))
  expect((await yeniden()).at(-1)).toBe(2)
  expect(idler()).toEqual(kayitlar.slice(0, 320).map(({ id }) => id))

  kayitlar[230]!.borc = 7
  // Row 230 lies on page 12, the first of the five. The pages before it are not asked for until
  // the reader moves up towards them.
  expect(await yeniden()).toEqual([12, 13, 14, 15, 16])
  notifier().gorundu(0.9, 0.85)
  await gecsin(400)
  expect(sorulan()).toEqual([])
  notifier().gorundu(0.74, 0.69)
  await gecsin(400)
  expect(sorulan()).toEqual([9, 10, 11, 12, 13])
})

test('the same list again is no change', async () => {
  await ac(400, { sayfa: 7 })
  const haber = vi.fn()
  kap.subscribe(defterProvider, haber)
  tazele(kap)
  await gecsin(300)
  // The requests show that the list really was read again. Without them a silent listener would
  // prove nothing.
  expect(sorulan()).toHaveLength(8)
  expect(haber).not.toHaveBeenCalled()
})

test('another question begins with its first page', async () => {
  await ac(400, { sayfa: 3 })
  kap.read(firmaProvider.notifier).sec('Akdeniz')
  await gecsin(0)
  // Unlike a refresh, another question marks the rows on show as outdated, and the three pages
  // read before do not carry over.
  expect(durum()).toMatchObject({ loading: true, outdated: true })
  await gecsin()
  expect(sorulan()).toEqual([1])
  expect(durum().value).toMatchObject({ borclular: 'Akdeniz 400', liste: { sayfa: 1 } })
})

test('a failed refresh keeps the rows, and the next one goes as far again', async () => {
  await ac(400, { sayfa: 3 })
  bozuk = () => true
  kap.read(veriSurumuProvider.notifier).artir()
  await gecsin()
  expect(durum()).toMatchObject({ hasError: true, outdated: false })
  expect(idler()).toHaveLength(60)
  bozuk = () => false
  kap.invalidate(defterProvider)
  await gecsin()
  expect(durum().hasError).toBe(false)
  expect(idler()).toHaveLength(60)
})

// Other failures leave the rows in place. A 403 takes them away, even when it was only the next
// page that was asked for.
test.each([
  ['read again', () => tazele(kap)],
  ['read on', () => void notifier().daha()],
])('rows that the reader may no longer see go when the list is %s', async (_, oku) => {
  await ac(60)
  bozuk = () => true
  hata = new TeknikHata('Bu işlem için yetkiniz yok.', 403)
  oku()
  await gecsin(200)
  expect(durum()).toMatchObject({ hasError: true, error: hata, loading: false, hasValue: false })
})

test('a page that comes while the list is read again keeps up with the others', async () => {
  await ac(140, { sayfa: 6 })
  tazele(kap)
  await gecsin(10)
  void notifier().daha()
  await gecsin(10)
  // The first record moves to the end, which shifts all the others by one. Pages asked for before
  // and after this moment no longer fit together, so the list has to notice and read them again.
  kayitlar.push(...kayitlar.splice(0, 1))
  await gecsin(400)
  expect(idler()).toEqual(kayitlar.map(({ id }) => id))
})

test('rows without an id stay, however alike they are', async () => {
  await ac(0)
  // Thirty records alike in every field: telling rows apart by comparing them would fold them into
  // one.
  kayitlar = Array.from({ length: 30 }, () => kayit(''))
  kap.invalidate(defterProvider)
  await gecsin()
  void notifier().daha()
  await gecsin()
  expect(idler()).toHaveLength(30)
})

// Each seed replays the same course of events, so a failing number can be run again. Seeds begin
// at 1 because `zar(0)` gives nothing but zeros.
test.each(Array.from({ length: 25 }, (_, i) => i + 1))(
  'whoever goes to the end meets everybody once, while colleagues work and the network fails (%i)',
  async (tohum) => {
    const at = zar(tohum)
    await ac(400)
    // Those who were there from the start and have not left. Newcomers are not added, as they may
    // stand before the place that the reader has passed.
    const kalanlar = new Set(kayitlar.map(({ id }) => id))
    // Checked at every change, not just at the end: no id may be on show twice even for a moment.
    kap.subscribe(defterProvider, () => expect(new Set(idler()).size).toBe(idler().length))
    // Replies take 10 to 209 ms while the loop moves on in steps of 20, so later requests can
    // overtake earlier ones.
    sure = () => 10 + at(200)
    // `calisiliyor` is declared further down. That works because no page is asked for before it
    // has its value.
    bozuk = () => calisiliyor && at(40) === 0
    const calis = () => {
      const yer = () => at(kayitlar.length)
      const [biri = kayit('')] = kayitlar.splice(yer(), 1)
      // Has paid and is gone, owes another amount and stands elsewhere, or is new.
      if (at(3) === 0) kalanlar.delete(biri.id)
      else kayitlar.splice(yer(), 0, { ...biri, borc: at(1000) })
      // The step number makes the id unique, since `calis` runs at most once in a step.
      if (at(3) === 0) kayitlar.splice(yer(), 0, kayit(`yeni${adim}`))
    }

    let adim = 0
    let calisiliyor = true
    for (let sakin = 0; sakin < 5; adim += 1) {
      // Once the end has been reached this stays false: the records rest and no request fails any
      // more. Five long steps then let the list settle before the last check.
      calisiliyor &&= liste().dahaVar
      if (!calisiliyor) sakin += 1
      else if (at(12) === 0) calis()
      if (at(25) === 0) tazele(kap)
      if (durum().hasError && !durum().loading) kap.invalidate(defterProvider)
      // After a failed page a plain call would ask for nothing, and the list would never reach its
      // end.
      void notifier().daha({ tekrar: liste().dahaHatasi !== undefined })
      await gecsin(calisiliyor ? 20 : 3000)
    }
    expect([...kalanlar].filter((id) => !idler().includes(id))).toEqual([])
  },
)
