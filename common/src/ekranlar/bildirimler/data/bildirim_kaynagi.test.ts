/*
 * Runs the notification source against a fake server to pin down both what it sends and how it
 * reads the answers. Each test builds its own server and source, queues answers for a path, and
 * then looks at the results and at the requests the server recorded.
 */
import { expect, test } from 'vitest'
import { Basarisiz, deger } from '#common/core/errors/sonuc.ts'
import { dioOlustur } from '#common/core/http/dio_olustur.ts'
import { DenemeSunucusu, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { BildirimKaynagi } from './bildirim_kaynagi.ts'

const yol = '/api/ReminderNotifications'

function ortam() {
  const sunucu = new DenemeSunucusu()
  return { sunucu, kaynak: new BildirimKaynagi(dioOlustur('https://urun.example', sunucu.adapter)) }
}

test('reads what can be read of a page', async () => {
  const { sunucu, kaynak } = ortam()
  const items = [
    { id: 'b1', title: null, reminderId: 'h1', createdAt: '2026-03-02T06:00:00Z', readAt: 'dün' },
    { id: 4 },
    null,
  ]
  // The first answer serves the call for page 3, the second the last call, whose items are no
  // array and so give an empty list.
  sunucu.cevapla(`${yol}/List`, zarf({ items, totalCount: 41, unreadCount: 3 }), zarf({ items: 'x' }))
  const { liste, okunmamis } = deger(await kaynak.liste({ sadeceOkunmamis: true }, 3))
  // Page 3 skips the two pages before it: (3 - 1) * 20 = 40.
  expect(sunucu.istekler[0]?.govde).toEqual({ skip: 40, take: 20, sadeceOkunmamis: true })
  expect([liste.toplamKayit, liste.sayfa, okunmamis]).toEqual([41, 3, 3])
  const [bildirim, ...baska] = liste.satirlar
  // The entry with a numeric id and the null are dropped without failing the page.
  expect(baska).toEqual([])
  // Missing texts become empty ones, and a read date that cannot be parsed leaves the notification
  // unread.
  expect(bildirim).toMatchObject({ baslik: '', govde: '', hatirlaticiId: 'h1', okunma: undefined })
  // The server's 06:00 in UTC is expected as 09:00 on the local clock.
  expect(String(bildirim?.olusturulma)).toBe('2026-03-02T09:00:00')
  expect(deger(await kaynak.liste({ sadeceOkunmamis: false })).liste.satirlar).toEqual([])
})

test('an id is one segment of the path, and one that would lead elsewhere is not sent', async () => {
  const { sunucu, kaynak } = ortam()
  sunucu.cevapla(`${yol}/Delete/a%2Fb`, zarf(2))
  expect(deger(await kaynak.sil('a/b'))).toBe(2)
  // Both fail before anything is sent, so the delete above stays the only request.
  for (const id of ['', '..']) expect(await kaynak.okundu(id)).toBeInstanceOf(Basarisiz)
  expect(sunucu.istekler).toHaveLength(1)
})
