/*
 * Checks the form for payments made of free lines: which lines count as filled, what icerik
 * returns and how lines are numbered. icerik gives either the content of a receipt or, as a plain
 * string, the message that keeps it from being made.
 */
import { expect, test } from 'vitest'
import { Para } from '#common/core/para/para.ts'
import { satirEkle, satirSil, TediyeFormu, type TediyeSatiri } from './tediye_formu.ts'

const secenekler = { hesaplar: [{ id: 'kasa', ad: 'Kasa', banka: false }] }
const cari = { id: 'p1', ad: 'Ali' }
/**
 * Numbers the lines by position; fields given by a test replace the defaults.
 */
const satirli = (...satirlar: Partial<TediyeSatiri>[]) =>
  new TediyeFormu({ satirlar: satirlar.map((satir, no) => ({ no, tutar: '', aciklama: '', ...satir })) })

const tutarsiz = 'Tutar sıfırdan büyük olmalıdır.'

// Blanks alone leave a line empty, while a real description makes it count, so the missing amount
// becomes an error of that line.
test.each<[string, Partial<TediyeSatiri>, string | undefined, string | undefined]>([
  ['nothing', {}, 'Tutar girin.', 'En az bir satır ekleyin.'],
  ['blanks', { aciklama: '  ' }, 'Tutar girin.', 'En az bir satır ekleyin.'],
  ['only a description', { aciklama: 'Avans' }, tutarsiz, 'Satırlardaki hataları düzeltin.'],
  ['no amount', { tutar: '12,345' }, tutarsiz, 'Satırlardaki hataları düzeltin.'],
  ['an amount', { tutar: '0,01' }, undefined, undefined],
])('a line with %s', (_, satir, satirHatasi, hata) => {
  const form = satirli(satir)
  expect(form.satirHatasi(form.satirlar[0]!, secenekler)?.mesaj).toBe(satirHatasi)
  expect(form.icerik(cari, secenekler)).toEqual(hata ?? expect.objectContaining({ cariHesapId: 'p1' }))
  expect(form.icerik(undefined, secenekler)).toBe('Cari hesap seçin.')
})

// The empty line in the middle is left out and has no error, since other lines are filled.
test('the receipt has the filled lines in their order', () => {
  const form = satirli({ tutar: '1.250' }, {}, { tutar: '0,05', aciklama: ' Yol ', hesapId: 'kasa' })
  expect(form.icerik(cari, secenekler)).toMatchObject({
    kalemler: [
      { karsiHesapId: 'kasa', tutar: new Para(1250_00), aciklama: undefined },
      { karsiHesapId: 'kasa', tutar: new Para(5), aciklama: 'Yol' },
    ],
  })
  expect(form.toplam).toEqual(new Para(1250_05))
  expect(form.satirHatasi(form.satirlar[1]!, secenekler)).toBeUndefined()
  expect(form.icerik(cari, { hesaplar: [] })).toBe('Satırlardaki hataları düzeltin.')
})

test('a new line never takes the number of one that is there', () => {
  const { satirlar } = satirli({}, {}, {})
  // The next number follows the highest one left: after 0 and 2 comes 3, not the freed 1.
  expect(satirEkle(satirSil(satirlar, 1)).map(({ no }) => no)).toEqual([0, 2, 3])
  // Deleting the last remaining line leaves an empty one under a new number.
  expect(satirSil(satirli({ tutar: '5' }).satirlar, 0)).toEqual([{ no: 1, tutar: '', aciklama: '' }])
})
