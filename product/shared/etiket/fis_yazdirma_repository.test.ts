/*
 * Checks the receipt repository and the translation of errors into outcomes, without rendering
 * anything. A fake server stands behind a client made by `dioOlustur`, so requests can be
 * inspected as they were sent. The last table feeds errors straight into `hatadanSonuc`.
 */
import { expect, test } from 'vitest'
import { IsHatasi, TeknikHata } from '#common/core/errors/hata.ts'
import { deger } from '#common/core/errors/sonuc.ts'
import { dioOlustur } from '#common/core/http/dio_olustur.ts'
import { DenemeSunucusu, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { hatadanSonuc } from './etiket_sonucu.ts'
import { FisYazdirmaRepository } from './fis_yazdirma_repository.ts'

const yol = '/api/UzaktanEtiket/Gonder'

function ortam() {
  const sunucu = new DenemeSunucusu()
  const http = dioOlustur('https://urun.example', sunucu.adapter)
  return { sunucu, http, depo: new FisYazdirmaRepository(http) }
}

// The undefined row is a request that succeeded without a known state; it must not pass for a
// printed receipt.
test.each([
  [1, 'basildi', 'Fiş yazdırıldı.'],
  [2, 'iletildi', 'Bilgisayara iletildi; sonuç gelmedi.'],
  [undefined, 'hata', 'Fiş gönderilemedi.'],
])('answer %s: %s', async (durum, tur, mesaj) => {
  const { sunucu, http, depo } = ortam()
  const sureler: unknown[] = []
  // The longer limit is set on each request, not on the client, so it has to be read from the
  // request itself. This also shows that interceptors of the original client still run.
  http.interceptors.request.use((istek) => {
    sureler.push(istek.timeout)
    return istek
  })
  sunucu.cevapla(yol, zarf({ durum }))
  expect(await depo.gonder('kira', 'b1', 'y1', new AbortController().signal)).toEqual({
    tur,
    mesaj,
    kip: 'fis',
  })
  // The document kind travels as a number, 50 for `kira`.
  expect(sunucu.istekler[0]?.govde).toEqual({ tur: 50, yaziciId: 'y1', belgeId: 'b1' })
  expect(sureler).toEqual([45_000])
})

test('a cancelled job is cancelled, even when it was answered', async () => {
  const { sunucu, depo } = ortam()
  const iptal = new AbortController()
  // Aborts before answering 'printed', so that cancelling and success meet; cancelling has to win.
  sunucu.cevapla(yol, () => {
    iptal.abort()
    return zarf({ durum: 1 })
  })
  expect((await depo.gonder('satis', 'b1', 'y1', iptal.signal)).mesaj).toBe('Gönderim iptal edildi.')
})

test('offers the receipt printers only, by the best name they have', async () => {
  const { sunucu, depo } = ortam()
  // 'a' drops out for its kind and the next row for its missing id. 'b' falls back to `yaziciAdi`,
  // and 'c', with no name at all, to 'Yazıcı'.
  const yazicilar = [
    { id: 'a', tur: 1 },
    { tur: 2 },
    { id: 'b', tur: 2, yaziciAdi: 'TM' },
    { id: 'c', tur: 2 },
  ]
  sunucu.cevapla('/api/PrintAgent/Yazicilar', zarf(yazicilar))
  expect(deger(await depo.fisYazicilari())).toEqual([
    { id: 'b', ad: 'TM' },
    { id: 'c', ad: 'Yazıcı' },
  ])
})

// The codes 12053 and 12055 are looked at before the status, so a 400 with one of them does not
// end as 'hata'. A general text such as 'İşlem başarısız.' gives way to the more telling default.
// An error without a status counts as a lost connection, and its hint depends on whether the
// request was sent.
test.each([
  [new IsHatasi('Bilgisayar kapalı.', 400, 12053), 'bilgisayarYok', 'Bilgisayar kapalı.', /^Seçtiğiniz/],
  [new TeknikHata('x', 400, 12053), 'bilgisayarYok', /^Açık bilgisayar oturumu yok/, /^Seçtiğiniz/],
  [
    new IsHatasi('İşlem başarısız.', 400, 12053),
    'bilgisayarYok',
    /^Açık bilgisayar oturumu yok/,
    /^Seçtiğiniz/,
  ],
  [new TeknikHata('x', 400, 12055), 'basilamadi', 'Fiş bilgisayarda yazdırılamadı.', undefined],
  [new TeknikHata('x', 429), 'cokFazlaIstek', 'Çok fazla istek; biraz bekleyin.', undefined],
  [new TeknikHata('Bağlantı yok.'), 'baglantiYok', 'Bağlantı yok.', /^Fiş bilgisayarda basılmış olabilir/],
  [
    new TeknikHata('Bağlantı yok.', undefined, undefined, true),
    'baglantiYok',
    'Bağlantı yok.',
    'Yazıcıya bir şey gönderilmedi.',
  ],
  [new IsHatasi('Belge yok.', 404), 'hata', 'Belge yok.', undefined],
])('%s', (hata, tur, mesaj, ipucu) => {
  const sonuc = hatadanSonuc(hata, 'fis')
  expect(sonuc.tur).toBe(tur)
  expect(sonuc.mesaj).toMatch(mesaj)
  // A missing hint is checked as well, because the print window offers another try only where
  // there is one.
  if (ipucu) expect(sonuc.ipucu).toMatch(ipucu)
  else expect(sonuc.ipucu).toBeUndefined()
})
