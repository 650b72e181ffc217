import { expect, test } from 'vitest'
import { Para } from '#common/core/para/para.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { alimTanimi } from '#product/features/alimlar/model/alim_tanimi.ts'
import { satis } from '#product/features/satis/application/satis.ts'
import { satisTanimi } from '#product/features/satis/model/satis_tanimi.ts'
import type { BelgeSatiri, TicariBelge } from '../model/ticari_belge.ts'
import { BelgeFormu } from './belge_formu.ts'
import { SatirGirdisi } from './satir_girdisi.ts'

const para = (lira: number) => Para.sayidan(lira)
const cari = { id: 'c1', ad: 'Ayşe' }
const ortam = { cari, varsayilanKdv: 20 }
const su = new SatirGirdisi({ stokId: 's1', birimFiyat: '5' })

const kayitliSatir = (id: string, alanlar: Partial<BelgeSatiri> = {}): BelgeSatiri => ({
  id,
  damga: `d-${id}`,
  stokId: 's1',
  miktar: 1.5,
  birimFiyat: para(10),
  tutar: para(15),
  ...alanlar,
})
const belge: TicariBelge = {
  id: 'b1',
  damga: 'd1',
  cariId: 'c1',
  aciklama: 'Oda 4',
  vade: Temporal.PlainDateTime.from('2026-03-07T10:00'),
  araTutar: para(45),
  iskonto: para(0),
  kdvOrani: 0,
  kdv: para(0),
  tutar: para(45),
  odenen: para(0),
  kalan: para(45),
  iptal: false,
  satirlar: [kayitliSatir('1'), kayitliSatir('2'), kayitliSatir('3', { aciklama: ' Kırık ' })],
  makbuzlar: [],
}

/** What a sale says, and a purchase where it says something else. */
type Durum = [string, Partial<BelgeFormu>, satista: string | undefined, alimda?: string]

test.each<Durum>([
  ['nothing', {}, 'En az bir satış satırı girilmelidir.', 'En az bir alım satırı girilmelidir.'],
  ['a full line', { satirlar: [su] }, undefined],
  [
    'a line with a description only',
    { satirlar: [new SatirGirdisi({ aciklama: 'Kargo' })] },
    undefined,
    'Her alım satırında stok kartı seçilmelidir.',
  ],
  [
    'an empty line',
    { satirlar: [new SatirGirdisi({ aciklama: '  ' })] },
    'Her satırda stok kartı ya da açıklama olmalıdır.',
    'Her alım satırında stok kartı seçilmelidir.',
  ],
  ...['0', '1,2345', '-1', '1 000', ''].map(
    (miktar): Durum => [
      `the quantity "${miktar}"`,
      { satirlar: [su, new SatirGirdisi({ ...su, miktar })] },
      'Miktar sıfırdan büyük, birim fiyat sıfır veya daha büyük olmalıdır.',
    ],
  ),
  ['a discount above the lines', { satirlar: [su], iskonto: '5,01' }, 'İskonto ara toplamdan büyük olamaz.'],
  ['a discount of all lines', { satirlar: [su], iskonto: '5' }, undefined],
  ['a tax rate of 100', { satirlar: [su], kdv: '100' }, undefined],
  ['a higher tax rate', { satirlar: [su], kdv: '100,01' }, 'KDV oranı 0–100 arasında olmalıdır.'],
  ['a long note', { satirlar: [su], aciklama: 'x'.repeat(501) }, 'Açıklama en fazla 500 karakter olabilir.'],
])('what keeps a document from being saved: %s', (_, alanlar, satista, alimda = satista) => {
  const form = new BelgeFormu(alanlar)
  expect(form.hata(satisTanimi, { ...ortam, araTutar: para(5) })).toBe(satista)
  expect(form.hata(alimTanimi, { ...ortam, araTutar: para(5) })).toBe(alimda)
  expect(form.hata(satisTanimi, { varsayilanKdv: 20 })).toBe('Cari hesap seçilmelidir.')
})

test('nothing is saved at a tax rate that is only a guess', () => {
  const bekleyen = { ...ortam, kdvBekleniyor: true }
  const hata = (kdv?: string) => new BelgeFormu({ satirlar: [su], kdv }).hata(satisTanimi, bekleyen)
  expect([hata(), hata('20')]).toEqual(['Tutarlar hesaplanıyor, birazdan tekrar deneyin.', undefined])
})

test('one edit tells the server of each line what became of it', () => {
  const form = BelgeFormu.belgeden(belge, satisTanimi)
  const [ilk, , ucuncu] = form.satirlar as [SatirGirdisi, SatirGirdisi, SatirGirdisi]
  const yeni = new BelgeFormu({
    ...form,
    satirlar: [
      new SatirGirdisi({ ...ilk, miktar: '1,14' }),
      // Written otherwise, but the same.
      new SatirGirdisi({ ...ucuncu, aciklama: 'Kırık', miktar: '1.500' }),
      su,
    ],
  })
  expect(yeni.istek(satisTanimi, ortam)).toMatchObject({
    belgeId: 'b1',
    damga: 'd1',
    baslikDegisti: false,
    satirlar: [
      { id: '1', damga: 'd-1', durum: 'degisti', miktar: 1.14, birimFiyat: para(10) },
      { id: '3', damga: 'd-3', durum: 'degismedi' },
      { durum: 'eklendi', miktar: 1, birimFiyat: para(5) },
      { id: '2', damga: 'd-2', durum: 'silindi', miktar: 1.5 },
    ],
  })
})

test.each<[string, Partial<BelgeFormu>, boolean]>([
  ['blanks around the note', { aciklama: ' Oda 4 ' }, false],
  ['another note', { aciklama: 'Oda 5' }, true],
  ['no due date', { vade: undefined }, true],
  ['another day', { tarih: Temporal.PlainDateTime.from('2020-01-01') }, false],
  ['an emptied tax rate, which was 0', { kdv: '' }, false],
  ['a tax rate', { kdv: '1' }, true],
  ['a discount', { iskonto: '1' }, true],
  ['the other side’s number', { saticiBelgeNo: 'A-7' }, true],
])('whether the document itself has changed: %s', (_, alanlar, degisti) => {
  const form = new BelgeFormu({ ...BelgeFormu.belgeden(belge, alimTanimi), ...alanlar })
  expect(form.istek(alimTanimi, ortam)?.baslikDegisti).toBe(degisti)
})

test('a scanned card is a new line, and then one piece more on it, to the last decimal', () => {
  const { container } = denemeOrtami()
  const provider = satis.form({})
  container.subscribe(provider, () => {})
  const form = container.read(provider.notifier)
  const stok = {
    id: 's1',
    kod: 'SU',
    ad: 'Su',
    satisFiyati: para(7.5),
    aktif: true,
    resimVar: false,
    kayit: {},
  }
  expect(form.stokOkutuldu(stok)).toBe('SU Su satır olarak eklendi.')
  const [satir] = container.read(provider).satirlar as [SatirGirdisi]
  expect(satir).toMatchObject({ stokId: 's1', miktar: '1', birimFiyat: '7,50' })
  form.satirYaz(new SatirGirdisi({ ...satir, miktar: '0,57' }))
  expect(form.stokOkutuldu(stok)).toBe('SU Su: miktar 1 artırıldı.')
  expect(container.read(provider).satirlar).toMatchObject([{ miktar: '1,57' }])
})
