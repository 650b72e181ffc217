/*
 * Checks the reminder source against a test server, without a container or a sign-in. The tests
 * cover which rows are kept, how the pages of open reminders are gathered, and what creating a
 * notification sends and returns.
 */
import { expect, test } from 'vitest'
import { Basarisiz, deger } from '#common/core/errors/sonuc.ts'
import { dioOlustur } from '#common/core/http/dio_olustur.ts'
import { DenemeSunucusu, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { VyMusteriHatirlaticiKaynagi } from './musteri_hatirlatici_kaynagi.ts'

const yol = '/api/MusteriHatirlatici'

function ortam() {
  const sunucu = new DenemeSunucusu()
  const http = dioOlustur('https://urun.example', sunucu.adapter)
  return { sunucu, kaynak: new VyMusteriHatirlaticiKaynagi(http) }
}

test('reads the reminders that have an id', async () => {
  const { sunucu, kaynak } = ortam()
  const satirlar = [{ baslik: 'x' }, { reminderId: 'h1', tarih: '2026-03-02T06:00:00Z', not: 'Kira' }]
  // The first load makes two requests, for open and for completed reminders, and uses up two
  // answers; the second load meets the envelope without data and fails.
  sunucu.cevapla(`${yol}/GetAllByFilter`, zarf({ pageData: satirlar }), zarf({}), zarf())
  const [hatirlatici, ...baska] = deger(await kaynak.liste('c1'))
  expect(baska).toEqual([])
  expect(hatirlatici).toMatchObject({ id: 'h1', not: 'Kira', tamamlandi: false, portaldaGoster: false })
  // 06:00 in UTC is 09:00 in the local time that the source gives out.
  expect(String(hatirlatici?.tarih)).toBe('2026-03-02T09:00:00')
  expect(await kaynak.liste('c1')).toMatchObject({ hata: { yedek: 'Hatırlatıcılar alınamadı.' } })
})

type Istek = { tamamlandi: boolean; pageNumber: number; pageRows: number }

test('misses no open reminder, however many are completed', async () => {
  const { sunucu, kaynak } = ortam()
  // Indexes 0 to 179 are completed, which leaves 120 open ones at the end of the list.
  const kayitlar = Array.from({ length: 300 }, (_, i) => ({ reminderId: `h${i}`, tamamlandi: i < 180 }))
  sunucu.cevapla(`${yol}/GetAllByFilter`, ({ govde }) => {
    const { tamamlandi, pageNumber, pageRows } = govde as Istek
    const uyanlar = kayitlar.filter((kayit) => kayit.tamamlandi === tamamlandi)
    const pageData = uyanlar.slice((pageNumber - 1) * pageRows, pageNumber * pageRows)
    return zarf({ pageData, totalRecords: uyanlar.length })
  })
  const liste = deger(await kaynak.liste('c1'))
  expect(Object.groupBy(liste, ({ tamamlandi }) => `${tamamlandi}`).false).toHaveLength(120)
  // Three pages of 50, 50 and 20 open reminders and one page of completed ones make 4.
  expect(sunucu.istekler).toHaveLength(4)
})

test('a notification goes out with its key; one without an id counts as unknown', async () => {
  const { sunucu, kaynak } = ortam()
  sunucu.cevapla(`${yol}/Create`, zarf('h9'), zarf(''))
  const tarih = Temporal.PlainDateTime.from('2026-03-02T09:00')
  const girisi = { cariHesapId: 'c1', baslik: 'Kira', tarih, kacGunOnce: 2, portaldaGoster: true }
  expect(deger(await kaynak.olustur(girisi, 'a1'))).toBe('h9')
  expect(sunucu.istekler[0]?.govde).toEqual({
    cariHesapId: 'c1',
    baslik: 'Kira',
    tarih: expect.stringMatching(/^2026-03-02T09:00:00/),
    kacGunOnce: 2,
    musteriPortalindaGoster: true,
    islemAnahtari: 'a1',
  })
  // The request is the same as before; only the answer differs, and a record without an id must
  // come back as a failure.
  const sonuc = await kaynak.olustur(girisi, 'a1')
  expect(sonuc).toBeInstanceOf(Basarisiz)
  expect(sonuc).toMatchObject({
    hata: { yedek: 'Kayıt oluşturuldu ancak kayıt kimliği alınamadı.', statusCode: undefined },
  })
})
