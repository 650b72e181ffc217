/*
 * Runs the document repositories of purchases and sales against a fake server. One test looks at
 * the bodies that the list and the total send, the other at how a deliberately untidy record is
 * read.
 */
import { expect, test } from 'vitest'
import { TarihAraligi } from '#common/core/model/tarih_araligi.ts'
import { Para } from '#common/core/para/para.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { alim } from '#product/features/alimlar/application/alim.ts'
import { satis } from '#product/features/satis/application/satis.ts'
import type { BelgeSuzgeci } from '../model/belge_filtresi.ts'

async function ortam() {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  return { sunucu, depo: container.read(alim.repository), satislar: container.read(satis.repository) }
}

test.each<[BelgeSuzgeci, object]>([
  ['tumu', { iptalDahil: false }],
  ['acik', { iptalDahil: false, odemeDurumu: 1 }],
  ['kapali', { iptalDahil: false, odemeDurumu: 2 }],
  ['iptallerDahil', { iptalDahil: true }],
])('the quick filter "%s" narrows the list down, but not the total', async (suzgec, beklenen) => {
  const { sunucu, depo } = await ortam()
  const gun = Temporal.PlainDateTime.from('2026-05-15')
  // The search text has blanks around it that must not reach the server. A range of one day has
  // the same start of day at both ends.
  const kapsam = { arama: ' ALM ', tarih: TarihAraligi.gunler(gun, gun) }
  await depo.liste({ ...kapsam, suzgec }, 2)
  await depo.toplamKalan(kapsam)
  const tarih = '2026-05-15T00:00:00.000'
  const ortak = { arama: 'ALM', tarihBaslangic: tarih, tarihBitis: tarih }
  // The whole list of requests is compared: the total must carry neither the page nor anything
  // from the quick filter.
  expect(sunucu.istekler.map(({ govde }) => govde)).toEqual([
    { ...ortak, pageNumber: 2, pageRows: 20, ...beklenen },
    ortak,
  ])
})

test('a document is read with its lines in their order and everything that makes up its total', async () => {
  const { sunucu, depo, satislar } = await ortam()
  // The lines are out of order, and the one without an id is dropped. The item of 9 has no kind,
  // so a discount of 0 is put in and stands first. Two taxes are given, so none is added.
  const dto = {
    tutar: 12.35,
    hareketler: [
      { id: '3', siraNo: 3, stokId: 's3' },
      { siraNo: 2 },
      { id: '1', siraNo: 1, stokId: 's1', stok: { kod: ' SU ', ad: 'Su' }, miktar: 0.125 },
    ],
    maliKalemler: [{ tutar: 9 }, { tipi: 2 }, { tipi: 2, oran: 18, tutar: 5 }],
  }
  sunucu.cevapla('/api/AlisBelge/GetById', zarf(dto))
  expect(await depo.detay('b1')).toMatchObject({
    deger: {
      id: 'b1',
      tutar: new Para(1235),
      kalemler: [
        { tur: 'iskonto', tutar: Para.sifir },
        { tutar: new Para(900) },
        { tur: 'kdv', oran: 0, tutar: Para.sifir },
        { tur: 'kdv', oran: 18, tutar: new Para(500) },
      ],
      satirlar: [
        { id: '1', stokEtiketi: 'SU Su', miktar: 0.125 },
        { id: '3', stokEtiketi: undefined, miktar: 1 },
      ],
    },
  })
  // Those of a sale stand in their order.
  sunucu.cevapla('/api/SatisBelge/GetById', zarf(dto))
  expect(await satislar.detay('b1')).toMatchObject({ deger: { satirlar: [{ id: '3' }, { id: '1' }] } })
})
