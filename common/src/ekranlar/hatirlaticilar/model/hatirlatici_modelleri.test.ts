/*
 * Checks the pure rules behind the reminder screens in tables: the quick times, the filters, the
 * reading of repetition rules and the limits on files. Moments are fixed local times handed in as
 * arguments, so the outcome doesn't depend on the clock.
 */
import { expect, test } from 'vitest'
import { EkSiniri } from './ek_siniri.ts'
import type { Hatirlatici } from './hatirlatici_modelleri.ts'
import { type HatirlaticiSuzgeci, hatirlaticiSuzgecEtiketleri, kapsamda } from './hatirlatici_suzgeci.ts'
import { tekrarKuralindan } from './hatirlatici_tekrari.ts'
import { hizliZamanHesapla, hizliZamanlar } from './hizli_zaman.ts'

const an = (metin: string) => Temporal.PlainDateTime.from(metin)

// After the name and the current moment, the columns follow the key order of
// `hizliZamanEtiketleri`: in an hour, today at 17:00, tomorrow at 10:00, Monday at 09:00. New
// Year's Eve of 2026 is a Thursday, day 4, so Monday lies 8 - 4 = 4 days ahead, on 4 January.
test.each([
  [
    'a Monday',
    '2026-03-02T08:00:00',
    '2026-03-02T09:00',
    '2026-03-02T17:00',
    '2026-03-03T10:00',
    '2026-03-09T09:00',
  ],
  [
    'a second before five',
    '2026-03-07T16:59:59',
    '2026-03-07T17:59',
    '2026-03-07T17:00',
    '2026-03-08T10:00',
    '2026-03-09T09:00',
  ],
  ['five on a Sunday', '2026-03-08T17:00:00', '2026-03-08T18:00', undefined, '2026-03-09T10:00', undefined],
  [
    "New Year's Eve",
    '2026-12-31T23:30:42.5',
    '2027-01-01T00:30',
    undefined,
    '2027-01-01T10:00',
    '2027-01-04T09:00',
  ],
])('the quick times on %s', (_, simdi, ...beklenen) => {
  const zamanlar = hizliZamanlar.map((secim) => hizliZamanHesapla(secim, an(simdi)))
  // A choice that is not offered stays undefined through `?.` and has to match the undefined in
  // its row.
  expect(zamanlar.map((zaman) => zaman?.toString({ smallestUnit: 'minute' }))).toEqual(beklenen)
})

const simdi = an('2026-03-02T12:00')

// A moment equal to `simdi` is not yet past, so the first row is still upcoming. Expected filters
// stand in the key order of the labels, because `toEqual` compares arrays by position.
test.each<[string, Partial<Hatirlatici>, HatirlaticiSuzgeci[]]>([
  ['due now', { zaman: simdi }, ['yaklasan']],
  ['due a minute ago', { zaman: simdi.subtract({ minutes: 1 }) }, ['gecmis']],
  ['without a time', {}, ['yaklasan']],
  ['repeating', { zaman: simdi, tekrarlayan: true }, ['yaklasan', 'tekrarlayan']],
  ['repeating and completed', { zaman: simdi, tekrarlayan: true, tamamlandi: true }, ['tamamlanan']],
])('a reminder %s is found under its filters', (_, alanlar, beklenen) => {
  // The defaults come before the spread, so a row names only what differs from an open reminder
  // that doesn't repeat.
  const hatirlatici = { tamamlandi: false, tekrarlayan: false, ...alanlar } as Hatirlatici
  const suzgecler = Object.keys(hatirlaticiSuzgecEtiketleri) as HatirlaticiSuzgeci[]
  expect(suzgecler.filter((suzgec) => kapsamda(hatirlatici, suzgec, simdi))).toEqual(beklenen)
})

test.each([
  ['FREQ=DAILY', 'Her gün'],
  ['FREQ=DAILY;INTERVAL=2', 'Özel'],
  [' FREQ=DAILY', 'Özel'],
  ['  ', 'Yok'],
])('the rule "%s" reads %s', (kural, etiket) => {
  // `toEqual` takes an undefined `kural` for an absent one, which the blank rule needs: it gives
  // `tekrarsiz`, which has no such key.
  expect(tekrarKuralindan(kural)).toEqual({ etiket, kural: kural.trim() ? kural : undefined })
})

const mb = 1024 * 1024
const tur = 'Bu dosya türü eklenemez. İzinli: png, jpg, jpeg, webp, pdf, txt, docx, xlsx.'

// The rows also fix the order of the checks: with 10 files present, `yedek.gz` is refused for the
// count before its type is looked at. Exactly 10 MB still passes, and a name without a dot has no
// extension.
test.each([
  ['foto.JPG', 10 * mb, 9, undefined],
  ['foto.jpg', 10 * mb + 1, 0, 'Dosya en fazla 10 MB olabilir.'],
  ['fatura.pdf', 0, 0, 'Dosya boş.'],
  ['pdf', 5, 0, tur],
  ['yedek.pdf.gz', 5, 0, tur],
  ['yedek.gz', 5, 10, 'Bir kayda en fazla 10 dosya eklenebilir.'],
])('%s with %i bytes beside %i files', (ad, boyut, mevcut, beklenen) => {
  expect(EkSiniri.denetle(ad, boyut, mevcut)).toBe(beklenen)
})

// 1536 / 1024 is 1.5 and rounds up to 2. One byte below a megabyte is still counted in KB, hence
// 1024 KB.
test.each([
  [1023, '1023 B'],
  [1536, '2 KB'],
  [mb - 1, '1024 KB'],
  [mb, '1,0 MB'],
])('%i bytes read %s', (boyut, metin) => {
  expect(EkSiniri.boyutMetni(boyut)).toBe(metin)
})
