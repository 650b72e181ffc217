/*
 * Checks which request a save sends, and what becomes of it when the answer is lost. The table
 * runs new and changed documents, with and without money, through a first attempt that gets no
 * answer and then a retry. The expected message also decides the outcome: where it offers the
 * retry, two equal bodies must arrive, otherwise one. The last test tells a refusal apart from an
 * answer without an id.
 */
import { expect, test } from 'vitest'
import { esAnahtar } from '#common/core/kimlik/uuid_v4.ts'
import { Para } from '#common/core/para/para.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { alim } from '#product/features/alimlar/application/alim.ts'
import { satis } from '#product/features/satis/application/satis.ts'
import type { BelgeIslemi, BelgeIstegi } from '../model/belge_istegi.ts'
import type { TicaretTuru } from './ticaret_turu.ts'

const silinenIcerik = { stokId: 's2', miktar: 1, birimFiyat: 0 }
const belge: BelgeIstegi = {
  satirlar: [
    { durum: 'eklendi', stokId: 's1', miktar: 1.14, birimFiyat: 10.5 },
    { durum: 'silindi', gelen: { id: 'r2', damga: 'd2', ...silinenIcerik }, ...silinenIcerik },
  ],
  yazilan: { iskonto: Para.sifir, kdvOrani: 0 },
  cariHesapId: 'c1',
  tarih: Temporal.PlainDateTime.from('2026-05-15T09:30'),
  saticiBelgeNo: 'A-17',
}
const odeme = { karsiHesapId: 'k1', kanal: 'havaleEft', tutar: new Para(1197) } as const
/**
 * The stored state in gelen is what turns the save into an Update. Nothing is typed here for
 * discount or tax and gelen has no such items, yet the expected body still carries both as zero.
 */
const kayitli = {
  ...belge,
  yazilan: {},
  gelen: { id: 'b1', damga: 'd1', saticiBelgeNo: 'A-17' },
}

const eklenen = { rowState: 1, stokId: 's1', miktar: 1.14, birimFiyat: 10.5 }
const silinen = { id: 'r2', damga: 'd2', rowState: 3, ...silinenIcerik }
const maliKalemler = [
  { tipi: 1, tutar: 0 },
  { tipi: 2, oran: 0 },
]
/**
 * The time of day is dropped on the way out: 09:30 becomes midnight of the same day.
 */
const tarih = '2026-05-15T00:00:00.000'
/**
 * A new document leaves out the removed line, and a sale also leaves out the seller's number A-17,
 * though the request holds both.
 */
const yeni = { cariHesapId: 'c1', tarih, hareketler: [eklenen], maliKalemler }
const yeniAlim = { ...yeni, saticiBelgeNo: 'A-17', islemAnahtari: 'ANAHTAR' }
/**
 * The amount goes out in lira: 1197 kuruş become 11.97.
 */
const odenen = { karsiHesapId: 'k1', islemTip: 8, tutar: 11.97 }
const degisen = { id: 'b1', rowState: 0, damga: 'd1', hareketler: [eklenen, silinen], maliKalemler }

const tekrarla = 'Tekrar Dene aynı işlemi gönderir'
test.each<[string, TicaretTuru, BelgeIslemi, string, object, string]>([
  [
    'a sale',
    satis,
    { belge },
    'SatisBelge/Create',
    { ...yeni, islemAnahtari: 'ANAHTAR' },
    'Satış kaydedilmiş olabilir. Tekrar göndermeyin;',
  ],
  [
    'a sale with its money',
    satis,
    { belge, odeme },
    'SatisBelge/CreateWithPayment',
    { ...odenen, belge: yeni, tahsilatIslemAnahtari: 'ANAHTAR' },
    tekrarla,
  ],
  ['a changed sale', satis, { belge: kayitli }, 'SatisBelge/Update', degisen, tekrarla],
  ['a purchase', alim, { belge }, 'AlisBelge/Create', yeniAlim, tekrarla],
  [
    'a purchase with its money',
    alim,
    { belge, odeme },
    'AlisBelge/CreateWithPayment',
    { ...odenen, belge: yeniAlim, tediyeIslemAnahtari: 'EŞ' },
    tekrarla,
  ],
  [
    'a changed purchase',
    alim,
    { belge: kayitli },
    'AlisBelge/Update',
    { ...degisen, saticiBelgeNo: 'A-17' },
    tekrarla,
  ],
])(
  '%s whose answer is lost is sent again only where the server is known to recognise it',
  async (_, tur, islem, yol, govde, mesaj) => {
    const { container, sunucu, oturumAc } = denemeOrtami()
    await oturumAc()
    // The first call gets no answer and the second succeeds, so the retry can finish only if it
    // really sends again.
    sunucu.cevapla(`/api/${yol}`, 'yok', zarf('b1'))
    // The read for a changed document fails once too. When it answers, the stamp is still d1, the
    // one the change was based on, so the change has not been stored yet.
    sunucu.cevapla(`/api/${yol.split('/')[0]}/GetById`, 'yok', zarf({ id: 'b1', damga: 'd1' }))
    const provider = tur.kayit({})
    container.subscribe(provider, () => {})
    const kayit = container.read(provider.notifier)
    // Taken before the first attempt, because both attempts must carry this same key.
    const { anahtar } = container.read(provider)
    await kayit.ilkGonder(islem)
    expect(container.read(provider)).toMatchObject({
      asama: 'belirsiz',
      hata: expect.stringContaining(mesaj),
    })
    await kayit.tekrarDene()
    const tekrar = mesaj === tekrarla
    expect(container.read(provider).asama).toBe(tekrar ? 'tamam' : 'belirsiz')
    // The placeholders give way to the key of this save. A purchase with money needs two different
    // keys, and the payment's is derived from the document's, so a retry repeats both.
    const beklenen = JSON.parse(
      JSON.stringify(govde).replaceAll('ANAHTAR', anahtar).replaceAll('EŞ', esAnahtar(anahtar)),
    )
    expect(sunucu.gelenler(`/api/${yol}`).map((istek) => istek.govde)).toEqual(
      tekrar ? [beklenen, beklenen] : [beklenen],
    )
  },
)

test('a created document without an id may have been saved; a refused one was not', async () => {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  // The first save is refused outright, the second is accepted but answered with an empty id.
  sunucu.cevapla('/api/SatisBelge/Create', ret(400, 1, ['Müşteri pasif.']), zarf(''))
  const provider = satis.kayit({})
  container.subscribe(provider, () => {})
  const kayit = container.read(provider.notifier)
  await kayit.ilkGonder({ belge })
  expect(container.read(provider)).toMatchObject({ asama: 'duzenleniyor', hata: 'Müşteri pasif.' })
  // After a refusal the form is being edited again, so a fresh first attempt is allowed.
  await kayit.ilkGonder({ belge })
  expect(container.read(provider).asama).toBe('belirsiz')
})
