/*
 * Runs the providers and save operations of reminders against a test server with prepared answers.
 * Answers for a path are used up in the order given, and 'yok' stands for a request whose answer
 * never comes. Many cases turn on what a later read of the record says, since that decides whether
 * a change with a lost or refused answer took place. Besides results, the tests look at which
 * requests went out and how many.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Nesne } from '#common/core/model/json_degeri.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import type { SecilenDosya } from '#common/widgets/dosya/dosya_secici.ts'
import type { HatirlaticiDuzenleme } from '../model/hatirlatici_modelleri.ts'
import { tekrarsiz } from '../model/hatirlatici_tekrari.ts'
import { ekKaydiProvider } from './ek_kaydi.ts'
import { hatirlaticiSil, hatirlaticiTamamla } from './hatirlatici_degisiklikleri.ts'
import { formIstegi, hatirlaticiFormuProvider } from './hatirlatici_formu.ts'
import { type HatirlaticiIstegi, hatirlaticiKayitProvider } from './hatirlatici_kaydi.ts'
import { bugunHatirlaticilariProvider } from './hatirlatici_provider.ts'

beforeEach(() => {
  // Months count from zero here, so this is noon on 18 March 2026. Only `Date` is faked; real
  // timers go on running, so code that waits for one does not hang.
  vi.useFakeTimers({ now: new Date(2026, 2, 18, 12), toFake: ['Date'] })
})

afterEach(() => {
  vi.useRealTimers()
})

test("today's reminders are those left undone until tonight, the oldest first, whichever list has them", async () => {
  // This replaces the clock of `beforeEach` and fakes the timers as well, which
  // `advanceTimersByTimeAsync` needs to move past midnight.
  vi.useFakeTimers({ now: new Date(2026, 2, 18, 23, 58) })
  const { container, sunucu } = denemeOrtami()
  // One lies a minute before midnight and one exactly on it. The limit is the start of tomorrow
  // and does not itself count, so at 23:58 'yarın' is still left out.
  const planlanan = [
    { id: 'gece', dueAt: '2026-03-18T23:59:00' },
    { id: 'yarın', dueAt: '2026-03-19T00:00:00' },
  ]
  const dun = { id: 'dün', dueAt: '2026-03-17T09:00:00' }
  const yapilan = { id: 'yapıldı', dueAt: '2026-03-18T09:00:00', isCompleted: true }
  // Counts give 4 - 1 = 3 open reminders, but lists 1 and 2 hold just two of them. The overdue
  // 'dün' is found in list 4 alone, where the completed one has to be left out.
  const listeler: Record<number, object[]> = { 1: [], 2: planlanan, 4: [...planlanan, dun, yapilan] }
  sunucu.cevapla('/api/Reminders/Counts', zarf({ all: 4, completed: 1 }))
  sunucu.cevapla('/api/Reminders/List', ({ govde }) => zarf(listeler[(govde as { scope: number }).scope]))
  container.subscribe(bugunHatirlaticilariProvider, () => {})
  expect(container.read(bugunHatirlaticilariProvider)).toMatchObject({ loading: true, hasValue: false })
  // Moves no time on, but lets the prepared answers arrive.
  await vi.advanceTimersByTimeAsync(0)
  const idler = () => container.read(bugunHatirlaticilariProvider).value?.map(({ id }) => id)
  expect(idler()).toEqual(['dün', 'gece'])
  // From 23:58 this reaches 00:00 on the 19th. The limit moves to the start of the 20th, and
  // 'yarın' comes in without anything being invalidated by hand.
  await vi.advanceTimersByTimeAsync(2 * 60_000)
  expect(idler()).toEqual(['dün', 'gece', 'yarın'])
  container.dispose()
})

test('"1 saat sonra" counts from whenever it is sent', async () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 18, 12) })
  const { container, sunucu } = denemeOrtami()
  const form = hatirlaticiFormuProvider({ tur: 'hatirlatici' })
  const provider = hatirlaticiKayitProvider(undefined)
  for (const izlenen of [form, provider]) container.subscribe(izlenen, () => {})
  // A new form starts with `birSaatSonra` set, so a title is enough to make it valid.
  container.read(form.notifier).degistir({ baslik: 'Kazan' })
  sunucu.cevapla('/api/Reminders/Create', 'yok', zarf('h1'))
  const kayit = container.read(provider.notifier)
  // `formIstegi` gives a string when the form cannot be saved; the cast relies on the title set
  // above.
  await kayit.ilkGonder(formIstegi(container.read(form)) as HatirlaticiIstegi)
  // Eight hours pass between the lost attempt and the retry. The time is worked out anew for each
  // sending, so 12:00 gives 13:00 and 20:00 gives 21:00; keeping the first request as it was would
  // send 13:00 twice.
  vi.setSystemTime(new Date(2026, 2, 18, 20))
  await kayit.tekrarDene()
  const zamanlar = sunucu.gelenler('/api/Reminders/Create').map(({ govde }) => (govde as Nesne).dueAt)
  expect(zamanlar.map((zaman) => String(zaman).slice(0, 16))).toEqual([
    '2026-03-18T13:00',
    '2026-03-18T21:00',
  ])
})

const girdi = { baslik: 'Sipariş', aciklama: '', tekrar: tekrarsiz, gorunurluk: 'yalnizBen' } as const
/**
 * Having `gelen` makes this an edited record, so `hatirlaticiSil` takes the path through
 * `guncelDamgayla` instead of sending the stamp directly.
 */
const kayit: HatirlaticiDuzenleme = {
  tur: 'hatirlatici',
  tamamlandi: false,
  id: 'h1',
  damga: 'd1',
  girdi,
  benimMi: true,
  ekler: [],
  gelen: {},
}

test('a changed record whose answer got lost, or which met itself, is known by what it holds', async () => {
  const { container, sunucu } = denemeOrtami()
  const provider = hatirlaticiKayitProvider('h1')
  // The space at the end is on purpose: the stored title lacks it, and the two must still count as
  // the same.
  const yeni = { ...girdi, baslik: 'Sipariş verildi ' }
  const simdiki = { id: 'h1', damga: 'd2', title: 'Sipariş verildi' }
  const kaydet = async () => {
    // Each round starts from a fresh state, so the outcome of the save before it cannot show
    // through.
    container.invalidate(provider)
    await container.read(provider.notifier).ilkGonder({ tur: 'hatirlatici', girdi: yeni, kayit })
    return container.read(provider)
  }
  container.subscribe(provider, () => {})
  // The first save loses its answer; the later ones are refused with 409.
  sunucu.cevapla('/api/Reminders/Update', 'yok', ret(409))
  // The first three reads hold what was sent, under a newer stamp, so those saves count as done.
  // The fourth has a description that this form never sent, which makes it a conflict.
  sunucu.cevapla(
    '/api/Reminders/Get/h1',
    zarf(simdiki),
    zarf(simdiki),
    zarf(simdiki),
    zarf({ ...simdiki, description: 'Yarın.' }),
  )
  expect(await kaydet()).toMatchObject({ asama: 'tamam', sonuc: 'h1' })
  expect(await kaydet()).toMatchObject({ asama: 'tamam', sonuc: 'h1' })
  // Somebody else's change is still one.
  expect(await kaydet()).toMatchObject({ asama: 'duzenleniyor', cakisma: true })
})

const yanlis = { status: 404, govde: '<html>Yok</html>', tur: 'text/html' }
// The deletion itself gets the same 404 page in each case, so the read that follows decides. Only
// the server's own 404 proves the record gone; an HTML page with that status proves nothing.
test.each([
  ['the server has it no more', ret(404, 404), undefined],
  ['it is still there', zarf({ id: 'h1', damga: 'd1' }), 'Silinemedi.'],
  ['only a gateway says so', yanlis, 'Silinemedi.'],
])('a deletion that got a 404 took place when %s', async (_, okunan, mesaj) => {
  const { container, sunucu } = denemeOrtami()
  sunucu.cevapla('/api/Reminders/Delete/h1', yanlis)
  sunucu.cevapla('/api/Reminders/Get/h1', okunan)
  expect(await hatirlaticiSil(container, kayit)).toBe(mesaj)
})

const sonraki = Temporal.PlainDateTime.from('2026-03-19T09:00')
const gunluk = {
  id: 'h1',
  damga: 'd1',
  title: 'Kazan',
  dueAt: '2026-03-18T09:00:00',
  recurrenceRule: 'FREQ=DAILY',
}
/**
 * What the server holds once the daily reminder has moved on: a new stamp, and a time one day
 * later.
 */
const ertesi = { ...gunluk, damga: 'd2', dueAt: '2026-03-19T09:00:00' }
const ilerlemis = 'Hatırlatıcı bu arada tamamlanmış ya da ertelenmiş; yeni zamanını kontrol edin.'
// The columns are the records read one after another, the answer to the completion, the expected
// result, and how many completions are sent. A lost answer followed by a read of the 19th counts
// as done, as the time moved on from the 18th. After a 409 the same read means that somebody else
// moved it.
test.each([
  ['completed', [gunluk, ertesi], zarf(), { sonraki }, 1],
  ['completed, but the answer got lost', [gunluk, ertesi], 'yok' as const, { sonraki }, 1],
  ['completed for the last time', [gunluk, { ...gunluk, isCompleted: true }], zarf(), {}, 1],
  ['changed elsewhere before it was tapped', [ertesi], zarf(), { hata: ilerlemis }, 0],
  [
    'made another task elsewhere',
    [{ ...gunluk, title: 'Kazan, hortum' }],
    zarf(),
    { hata: 'Hatırlatıcı bu arada değişti; yeni hâlini kontrol edin.' },
    0,
  ],
  ['changed elsewhere while it was tapped', [gunluk, ertesi], ret(409), { hata: ilerlemis }, 1],
  ['not reached', [gunluk, gunluk], 'yok' as const, { hata: 'API’ye bağlanılamadı.' }, 1],
])('a repeating reminder that is %s', async (_, okunanlar, cevap, sonuc, gonderilen) => {
  const { container, sunucu } = denemeOrtami()
  sunucu.cevapla('/api/Reminders/Get/h1', ...okunanlar.map((okunan) => zarf(okunan)))
  sunucu.cevapla('/api/Reminders/Complete', cevap)
  const zaman = Temporal.PlainDateTime.from('2026-03-18T09:00')
  // Without a stamp, the title and the time seen by the user decide whether this is still the same
  // task.
  const gorulen = { id: 'h1', tamamlandi: false, baslik: 'Kazan', zaman }
  expect(await hatirlaticiTamamla(container, gorulen)).toEqual(sonuc)
  expect(sunucu.gelenler('/api/Reminders/Complete')).toHaveLength(gonderilen)
  // The version rises once in each case, even where no completion is sent.
  expect(container.read(veriSurumuProvider)).toBe(1)
})

// The stored title differs from the one in the row both times. With 'd1' the stamps agree and the
// completion goes out; with 'd0' it stops before sending.
test.each([
  ['d1', {}, 1],
  ['d0', { hata: 'Hatırlatıcı bu arada değişti; yeni hâlini kontrol edin.' }, 0],
])(
  'where the list has stamps they tell another task, not what the row says of it (%s)',
  async (damga, sonuc, gonderilen) => {
    const { container, sunucu } = denemeOrtami()
    sunucu.cevapla('/api/Reminders/Get/h1', zarf({ id: 'h1', damga: 'd1', title: 'Kira: Ayşe Yılmaz' }))
    sunucu.cevapla('/api/Reminders/Complete', zarf())
    const gorulen = { id: 'h1', tamamlandi: false, baslik: 'Kira', damga }
    expect(await hatirlaticiTamamla(container, gorulen)).toEqual(sonuc)
    expect(sunucu.gelenler('/api/Reminders/Complete')).toHaveLength(gonderilen)
  },
)

test('a batch of files counts as going on from the first to the last, whatever fails', async () => {
  const { container, sunucu } = denemeOrtami()
  const sayilar: number[] = []
  container.subscribe(ekKaydiProvider, () => sayilar.push(container.read(ekKaydiProvider)))
  const dosyalar = ['a.pdf', 'b.pdf', 'c.pdf'].map((ad) => ({ ad, icerik: new Blob(['x']) }))
  // Only the first upload is heard of; the answers for the second and the third are lost.
  sunucu.cevapla('/api/ReminderAttachments/Upload', zarf({ id: 'e1' }), 'yok', 'yok')
  const ek = (id: string, fileName: string) => ({ id, fileName, sizeBytes: 1 })
  const ekler = [ek('e0', 'b.pdf'), ek('e1', 'a.pdf'), ek('e2', 'c.pdf')]
  sunucu.cevapla('/api/Reminders/Get/h1', zarf({ id: 'h1', damga: 'd1', attachments: ekler }))
  // The answer for the last one got lost; of the second, only an older namesake is there.
  const mevcut = [{ id: 'e0', dosyaAdi: 'b.pdf', boyut: 1 }]
  // Passing `mevcut` tells the old 'b.pdf' (e0) from the new one. Without it e0 could pass for the
  // second upload; as it is, that file stays in `kalanlar`, while 'c.pdf' is recognised as e2.
  const sonuc = await container.read(ekKaydiProvider.notifier).yukle(kayit, dosyalar, mevcut)
  expect(sonuc.yuklenenler.map(({ id }) => id)).toEqual(['e1', 'e2'])
  expect(sonuc).toMatchObject({ kalanlar: [dosyalar[1]], hata: 'API’ye bağlanılamadı.' })
  // The first zero is also the last entry, so the count never drops to zero between two files.
  expect(sayilar.indexOf(0)).toBe(sayilar.length - 1)
})

// 'kayıp' is never stored, 'duyulmadı' is stored but its answer is lost, and 'duyuldu' is stored
// and answered.
test.each([
  ['neither has arrived', 'kayıp', 'kayıp'],
  ['the first has arrived unheard', 'duyulmadı', 'kayıp'],
  ['both have arrived unheard', 'duyulmadı', 'duyulmadı'],
  ['only the second has arrived', 'kayıp', 'duyuldu'],
])(
  'two files that look the same are both stored, and once, when of their first attempt %s',
  async (_, ...ilkler) => {
    const { container, sunucu } = denemeOrtami()
    container.subscribe(ekKaydiProvider, () => {})
    const ekler: object[] = []
    // Uploads and later reads share `ekler`, so a read shows just what has been stored by then.
    const sakla = () => {
      const yeni = { id: `e${ekler.length}`, fileName: 'image.jpg', sizeBytes: 1 }
      ekler.push(yeni)
      return zarf(yeni)
    }
    const cevaplar = ilkler.map((ne) => () => {
      const cevap = ne === 'kayıp' ? 'yok' : sakla()
      return ne === 'duyuldu' ? cevap : 'yok'
    })
    sunucu.cevapla('/api/ReminderAttachments/Upload', ...cevaplar, sakla)
    const yukle = (dosyalar: readonly SecilenDosya[]) =>
      container.read(ekKaydiProvider.notifier).yukle(kayit, dosyalar)
    // Name and size are the same for both files, and only their content differs, which the
    // server's list does not show.
    const { kalanlar } = await yukle(
      ['x', 'y'].map((metin) => ({ ad: 'image.jpg', icerik: new Blob([metin]) })),
    )

    // The record can be read only from here on, so the second run has to find out which files had
    // arrived. In the last case e0 belongs to the second file and must not pass for the first, or
    // just one would be stored.
    sunucu.cevapla('/api/Reminders/Get/h1', () => zarf({ id: 'h1', damga: 'd1', attachments: ekler }))
    expect((await yukle(kalanlar)).kalanlar).toEqual([])
    expect(ekler).toHaveLength(2)
  },
)
