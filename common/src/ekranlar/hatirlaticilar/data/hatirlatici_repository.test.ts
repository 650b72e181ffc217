/*
 * Checks what the repository sends and what it makes of the answers, through the real HTTP client
 * with a test server as its adapter. Most tests read or change a record and then compare the
 * recorded request bodies or paths. Others give broken answers and expect a failed result rather
 * than an exception.
 */
import { expect, test } from 'vitest'
import { Basarili, Basarisiz, deger } from '#common/core/errors/sonuc.ts'
import { dioOlustur } from '#common/core/http/dio_olustur.ts'
import { DenemeSunucusu, zarf } from '#common/core/test/deneme_sunucusu.ts'
import type { HatirlaticiGirdisi } from '../model/hatirlatici_modelleri.ts'
import { tekrarKuralindan } from '../model/hatirlatici_tekrari.ts'
import { HatirlaticiRepository } from './hatirlatici_repository.ts'

/**
 * Each test gets a server of its own, so its list of requests starts out empty.
 */
function ortam() {
  const sunucu = new DenemeSunucusu()
  return { sunucu, depo: new HatirlaticiRepository(dioOlustur('https://urun.example', sunucu.adapter)) }
}

/**
 * The spaces around the title are to be trimmed, and a description of nothing but a space is to be
 * left out.
 */
const girdi: HatirlaticiGirdisi = {
  baslik: ' Kazan bakımı ',
  aciklama: ' ',
  tekrar: tekrarKuralindan('FREQ=DAILY'),
  gorunurluk: 'isletme',
}
/**
 * The half second must not reach the server, which gets 09:05:07.
 */
const zaman = Temporal.PlainDateTime.from('2026-03-02T09:05:07.5')

/**
 * The time is in UTC and is read as local time, three hours later. The fields from `priority` to
 * `checklistItems` are not in the form, so an update has to bring them back itself.
 */
const kayitli = {
  id: 'h1',
  damga: 'd1',
  title: 'Sipariş',
  dueAt: '2026-03-02T06:00:00Z',
  priority: 3,
  color: 'mavi',
  tags: ['depo'],
  earlyWarningMinutes: [10],
  checklistItems: [{ id: 'm1', text: 'Deterjan', isDone: true, order: 2 }],
  visibility: 1,
}

test('a new reminder goes out with local time, and without what it does not have', async () => {
  const { sunucu, depo } = ortam()
  sunucu.cevapla('/api/Reminders/Create', zarf({ id: 'yeni' }))
  expect(deger(await depo.olustur({ ...girdi, zaman }, 'a1'))).toBe('yeni')
  // Without a time the repetition goes too, though `girdi` has a daily one.
  await depo.olustur(girdi, 'a2')
  const ortak = { title: 'Kazan bakımı', priority: 0, listName: '', visibility: 1 }
  expect(sunucu.istekler.map((istek) => istek.govde)).toEqual([
    { ...ortak, dueAt: '2026-03-02T09:05:07', recurrenceRule: 'FREQ=DAILY', islemAnahtari: 'a1' },
    { ...ortak, islemAnahtari: 'a2' },
  ])
})

test('a changed reminder takes back what the form does not show', async () => {
  const { sunucu, depo } = ortam()
  sunucu.cevapla('/api/Reminders/Get/h1', zarf(kayitli))
  sunucu.cevapla('/api/Reminders/Update', zarf())
  const kayit = deger(await depo.detay('h1'))
  expect(String(kayit.girdi.zaman)).toBe('2026-03-02T09:00:00')
  // Visibility changes from 1 to 0 here and is therefore sent; the next update leaves it as it was
  // and sends none.
  expect(await depo.guncelle(kayit, { ...kayit.girdi, gorunurluk: 'yalnizBen' })).toBeInstanceOf(Basarili)
  // Taking the time away also empties the early warnings, as the second expected body shows.
  await depo.guncelle(kayit, { ...kayit.girdi, zaman: undefined })
  const ortak = {
    id: 'h1',
    damga: 'd1',
    title: 'Sipariş',
    priority: 3,
    listName: '',
    color: 'mavi',
    tags: ['depo'],
    checklistItems: [{ text: 'Deterjan', isDone: true, order: 2 }],
  }
  expect(sunucu.gelenler('/api/Reminders/Update').map((istek) => istek.govde)).toEqual([
    { ...ortak, dueAt: '2026-03-02T09:00:00', earlyWarningMinutes: [10], visibility: 0 },
    { ...ortak, earlyWarningMinutes: [] },
  ])
})

test('a repetition goes out only with a time, also where it is stored without one', async () => {
  const { sunucu, depo } = ortam()
  // The stored rule has no time beside it. It must not slip back in from the fields that an update
  // returns as they came.
  sunucu.cevapla('/api/Reminders/Get/h1', zarf({ id: 'h1', damga: 'd1', recurrenceRule: 'FREQ=DAILY' }))
  const kayit = deger(await depo.detay('h1'))
  await depo.guncelle(kayit, { ...kayit.girdi, tekrar: tekrarKuralindan(undefined) })
  expect(sunucu.gelenler('/api/Reminders/Update')[0]?.govde).not.toHaveProperty('recurrenceRule')
})

test('neither a web page nor an empty body is the success of a change', async () => {
  const { sunucu, depo } = ortam()
  sunucu.cevapla('/api/Reminders/Get/h1', zarf(kayitli))
  const kayit = deger(await depo.detay('h1'))
  const degistir = () =>
    Promise.all([depo.guncelle(kayit, kayit.girdi), depo.tamamla('h1', 'd1', true), depo.sil('h1', 'd1')])
  const yollar = ['/api/Reminders/Update', '/api/Reminders/Complete', '/api/Reminders/Delete/h1']
  for (const yol of yollar) {
    const sayfa = { status: 200, govde: '<html>Oturum açın</html>', tur: 'text/html' }
    // The three answers serve the three rounds below in turn: a login page with status 200, an
    // empty body, and the server's own envelope. Only the last is a success.
    sunucu.cevapla(yol, sayfa, { status: 200, govde: '' }, zarf())
  }
  for (const sonuc of await degistir()) expect(sonuc).toBeInstanceOf(Basarisiz)
  for (const sonuc of await degistir()) expect(sonuc).toBeInstanceOf(Basarisiz)
  for (const sonuc of await degistir()) expect(sonuc).toBeInstanceOf(Basarili)
})

test('lists leave out rows without an id, and refuse what is no list', async () => {
  const { sunucu, depo } = ortam()
  // Only the first row has a text as its id; the number, the null and the row without an id are
  // skipped without failing the list.
  const satirlar = [
    { id: 'n1', preview: 'a', olusturmaTarihi: '2026-03-02' },
    { id: 5 },
    null,
    { title: 'b' },
  ]
  // An unusable row is skipped, but a row with an id and a title of the wrong type fails the whole
  // list.
  sunucu.cevapla('/api/Notes/List', zarf(satirlar), zarf({}), zarf([{ id: 'n1', title: 5 }]))
  expect(deger(await depo.notlar())).toMatchObject([{ id: 'n1', baslik: '', gorunurluk: 'yalnizBen' }])
  for (const _ of ['an object', 'a title that is a number'])
    expect(await depo.notlar()).toMatchObject({ hata: { yedek: 'Notlar alınamadı.' } })
})

test('an id stays one part of the path', async () => {
  const { sunucu, depo } = ortam()
  await depo.sil('a/../b', 'd1')
  // The slashes are encoded, so the id cannot reach another path.
  expect(sunucu.istekler.map((istek) => istek.yol)).toEqual(['/api/Reminders/Delete/a%2F..%2Fb'])
  // Encoding leaves dots as they are, and URL parsing would resolve such segments away. These ids
  // therefore have to fail before anything is sent, which the unchanged count of one request
  // confirms.
  for (const id of ['', '.', '..']) {
    const sonuclar = [depo.detay(id), depo.sil(id, 'd1'), depo.notSil(id, 'd1'), depo.ekSil(id)]
    for (const sonuc of await Promise.all(sonuclar)) expect(sonuc).toBeInstanceOf(Basarisiz)
  }
  expect(sunucu.istekler.length).toBe(1)
})

test('a file goes out under its own name', async () => {
  const { sunucu, depo } = ortam()
  sunucu.cevapla(
    '/api/ReminderAttachments/Upload',
    zarf({ id: 'e1', fileName: 'Fatura.pdf', sizeBytes: 3.7 }),
  )
  // Quotes and a letter outside ASCII have to survive in the name that is sent, while the result
  // takes the name the server gives.
  const dosya = { ad: 'Şubat "son".pdf', icerik: new Blob(['abc']) }
  expect(deger(await depo.ekYukle('not', 'n1', dosya))).toEqual({
    id: 'e1',
    dosyaAdi: 'Fatura.pdf',
    boyut: 3,
  })
  const gelen = (sunucu.istekler[0]!.govde as FormData).get('dosya') as File
  expect([gelen.name, gelen.size]).toEqual([dosya.ad, 3])
})

// In the first case 3 - 1 = 2 are open, and lists 1 and 2 already hold both. In the second 4 - 1 =
// 3 are open but those lists give two, so list 4 is asked as well.
test.each([
  ['none is without a time', [], [1, 2]],
  ['one is without a time', [{ id: 'zamansız' }], [1, 2, 4]],
])('all that are open are found; when %s, of the lists %j', async (_, zamansizlar, beklenen) => {
  const { sunucu, depo } = ortam()
  const bugun = [{ id: 'a', dueAt: '2026-03-02T09:00:00' }]
  // 'a' is in both lists and must still come out once.
  const planlanan = [...bugun, { id: 'b', dueAt: '2026-03-03T09:00:00' }]
  const tumu = [...planlanan, ...zamansizlar, { id: 'c', isCompleted: true }]
  const listeler: Record<number, object[]> = { 1: bugun, 2: planlanan, 4: tumu }
  sunucu.cevapla('/api/Reminders/List', ({ govde }) => zarf(listeler[(govde as { scope: number }).scope]))
  sunucu.cevapla('/api/Reminders/Counts', zarf({ all: tumu.length, completed: 1 }))
  // The counts are handed over as a promise, so the lists need not wait for them to be asked.
  const idler = deger(await depo.aciklar(depo.sayilar().then(deger))).map(({ id }) => id)
  expect(idler).toEqual(['a', 'b', ...zamansizlar.map(({ id }) => id)])
  const sorulan = sunucu
    .gelenler('/api/Reminders/List')
    .map(({ govde }) => (govde as { scope: number }).scope)
  expect(sorulan).toEqual(beklenen)
})
