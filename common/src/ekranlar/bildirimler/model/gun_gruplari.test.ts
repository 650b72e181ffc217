/*
 * Checks that gunGruplari puts notifications under day headings in the given order and shows a
 * repeated id once.
 */
import { expect, test } from 'vitest'
import { gunGruplari } from './gun_gruplari.ts'

test('groups neighbours of the same day and moves nothing', () => {
  const bildirim = (id: string, an?: string) => ({
    id,
    baslik: '',
    govde: '',
    olusturulma: an ? Temporal.PlainDateTime.from(an) : undefined,
  })
  const gruplar = gunGruplari(
    [
      bildirim('a', '2026-03-02T00:00'),
      bildirim('b', '2026-03-01T23:59'),
      bildirim('c', '2026-03-02T08:00'),
      bildirim('d', '2026-02-28T08:00'),
      bildirim('d', '2026-02-28T08:00'),
      bildirim('e', '2025-01-05T08:00'),
      bildirim('f'),
    ],
    Temporal.PlainDateTime.from('2026-03-02T09:00'),
  )
  // The second 'd' is gone, since its id was already there. 'c' does not join 'a' although both
  // are from today, because 'b' stands between them and a group grows only at the end.
  expect(gruplar.map(({ baslik, bildirimler }) => [baslik, bildirimler.map(({ id }) => id).join()])).toEqual([
    ['Bugün', 'a'],
    ['Dün', 'b'],
    ['Bugün', 'c'],
    ['28 Şubat', 'd'],
    ['5 Ocak 2025', 'e'],
    ['Tarihsiz', 'f'],
  ])
})
