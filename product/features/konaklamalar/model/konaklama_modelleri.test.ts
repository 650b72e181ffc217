/*
 * Checks how a stay's place is worded and how the quick filters replace one another.
 */
import { expect, test } from 'vitest'
import { TarihAraligi } from '#common/core/model/tarih_araligi.ts'
import { Para } from '#common/core/para/para.ts'
import {
  hizli,
  hizliSuzgecEtiketleri,
  hizliyle,
  type KonaklamaFiltresi,
  type KonaklamaHizliSuzgec,
} from './konaklama_filtresi.ts'
import { yerEtiketi } from './konaklama_modelleri.ts'

// The second case has an empty `yer`, which must count as missing and let the parts take over.
test.each([
  [{ yer: 'Zemin · 4', katAdi: '1. Kat', odaNo: '101' }, 'Zemin · 4'],
  [{ yer: '', katAdi: '1. Kat', odaNo: '101', yatakNo: 'B' }, '1. Kat / Oda 101 / Yatak B'],
  [{ odaNo: '101' }, 'Oda 101'],
  [{}, ''],
])('the place of a stay %#', (yer, etiket) => {
  const konaklama = { konaklamaId: 'k1', musteriAdi: 'Ali', kalanBorc: Para.sifir, gecikmeVar: false }
  expect(yerEtiketi({ ...konaklama, ...yer })).toBe(etiket)
})

test('one quick filter replaces another and leaves the search text and the dates alone', () => {
  const gun = Temporal.PlainDateTime.from('2026-05-01')
  const tarih = { giris: TarihAraligi.gunler(gun, gun) }
  let filtre: KonaklamaFiltresi = { arama: 'ali', gecikmeli: true, periyot: 'aylik', tarih }
  expect(hizli(filtre)).toBe('gecikmeli')
  // `filtre` carries over from round to round, so a leftover of the previous quick filter would
  // make `hizli` name the wrong one.
  for (const suzgec of Object.keys(hizliSuzgecEtiketleri) as KonaklamaHizliSuzgec[]) {
    filtre = { ...filtre, ...hizliyle(suzgec) }
    expect(hizli(filtre)).toBe(suzgec)
  }
  // `toEqual` ignores properties that are undefined, so the cleared `periyot` and `borc` need no
  // mention.
  expect({ ...filtre, ...hizliyle('tumu') }).toEqual({ arama: 'ali', gecikmeli: false, tarih })
})
