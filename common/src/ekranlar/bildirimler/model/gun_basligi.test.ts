/*
 * Checks the day headings together with satirGruplari, which does the actual grouping of rows.
 */
import { expect, test } from 'vitest'
import { satirGruplari } from '#common/widgets/liste/satir_gruplari.ts'
import { gunBasligi } from './gun_basligi.ts'

test('groups neighbours of the same day and moves nothing', () => {
  const bildirim = (id: string, an?: string) => ({
    id,
    baslik: '',
    govde: '',
    olusturulma: an ? Temporal.PlainDateTime.from(an) : undefined,
  })
  // The moment is fixed, so 'Bugün' and 'Dün' do not depend on when the test runs.
  const simdi = Temporal.PlainDateTime.from('2026-03-02T09:00')
  const gruplar = satirGruplari(
    [
      bildirim('a', '2026-03-02T00:00'),
      bildirim('b', '2026-03-01T23:59'),
      bildirim('c', '2026-03-02T08:00'),
      bildirim('d', '2026-02-28T08:00'),
      bildirim('e', '2026-02-28T07:00'),
      bildirim('f', '2025-01-05T08:00'),
      bildirim('g'),
    ],
    (satir) => gunBasligi(satir, simdi),
  )
  // Only neighbours merge: 'c' is from today again but follows 'b', so it opens a second 'Bugün'.
  // 'b' is hardly nine hours old, yet counts as yesterday because calendar days are compared. The
  // year appears only for 'f', from another year.
  expect(gruplar.map(({ baslik, satirlar }) => [baslik, satirlar.map(({ id }) => id).join()])).toEqual([
    ['Bugün', 'a'],
    ['Dün', 'b'],
    ['Bugün', 'c'],
    ['28 Şubat', 'd,e'],
    ['5 Ocak 2025', 'f'],
    ['Tarihsiz', 'g'],
  ])
})
