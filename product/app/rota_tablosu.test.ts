/*
 * Checks the location builders in `Rotalar` from two sides: the exact text of chosen locations,
 * and that each builder's result is found in `rotaTablosu`. Renaming a path in only one of the two
 * places therefore fails here.
 */
import { expect, test } from 'vitest'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import { findRoute } from '#common/platform/gezinme/routes.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { rotaTablosu } from './rota_tablosu.tsx'

// Values are encoded for the query: an amount built from 85205 becomes "852,05" and is written as
// `852%2C05`.
test.each([
  [Rotalar.satisYeni(), '/satis-islem/yeni'],
  [Rotalar.satisYeni({ stokId: 's', cariHesapId: 'a b&c' }), '/satis-islem/yeni?cari=a+b%26c&stok=s'],
  [Rotalar.satisYeni({ cariHesapId: '' }), '/satis-islem/yeni?cari'],
  [Rotalar.tahsilat({ cariHesapId: '' }), '/tahsilat?cari='],
  [Rotalar.tahsilat({ cariHesapId: 'c', tutar: new Para(85205) }), '/tahsilat?cari=c&tutar=852%2C05'],
  [Rotalar.alimTediye(undefined, { alisId: 'p' }), '/alim-tediye?alis=p'],
  [Rotalar.yeniGiris({ yatakId: 'y', odaId: 'r' }), '/yeni-giris?oda=r&yatak=y'],
  [Rotalar.kasaDefteriGunu({ year: 987, month: 1, day: 5 }), '/finans/defter?gun=987-01-05'],
  [Rotalar.kasaDefteriGunu(simdi()), '/finans/defter'],
  [Rotalar.dolulukOdaMusteri('r', 'm', 'k'), '/doluluk/oda/r/musteri/m?konaklama=k'],
  [Rotalar.hatirlaticiFormu('x', true, true), '/hatirlatici-form/x?tur=not&musteri=1'],
])('builds %s', (yapilan, beklenen) => {
  expect(yapilan).toBe(beklenen)
})

test('every builder leads to a page of the route table', () => {
  const gun = { year: 2026, month: 5, day: 4 }
  const kayiplar = Object.entries(Rotalar).flatMap(([ad, yap]) => {
    // The same two arguments serve the other builders: 'musteri' is a valid kind of account and
    // passes as an id elsewhere.
    const konum = (yap as (...girdi: unknown[]) => string)(
      ...(ad === 'kasaDefteriGunu' ? [gun] : ['musteri', 'x']),
    )
    return findRoute(rotaTablosu, konum, undefined) ? [] : [`${ad}: ${konum}`]
  })
  // Comparing the whole list makes a failure name each lost builder with its location.
  expect(kayiplar).toEqual([])
})
