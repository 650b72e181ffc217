/*
 * Tests how BelgeFormu turns what was typed into the request that saves a sale or purchase. The
 * first tests cover the messages that refuse a document, the next ones istendigiGibi, which tells
 * whether a stored document is what a request asked for. Then come the states of the single lines,
 * and a round trip through the repository with a mock server, where the body sent back is
 * compared. The last test scans a card into a form. Fixtures are shared, so the tests spread them
 * into new objects instead of changing them.
 */
import { expect, test } from 'vitest'
import { deger } from '#common/core/errors/sonuc.ts'
import { Para } from '#common/core/para/para.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { alimTanimi } from '#product/features/alimlar/model/alim_tanimi.ts'
import { satis } from '#product/features/satis/application/satis.ts'
import { satisTanimi } from '#product/features/satis/model/satis_tanimi.ts'
import type { BelgeIstegi } from '../model/belge_istegi.ts'
import type { BelgeSatiri, TicariBelge } from '../model/ticari_belge.ts'
import { BelgeFormu, istendigiGibi } from './belge_formu.ts'
import { SatirGirdisi } from './satir_girdisi.ts'

const para = (lira: number) => Para.sayidan(lira)
const cari = { id: 'c1', ad: 'Ayşe' }
/**
 * varsayilanKdv is the rate for a form in which none was typed. The account comes from here too,
 * not from the form.
 */
const ortam = { cari, varsayilanKdv: 20, bugun: Temporal.PlainDateTime.from('2026-03-01') }
/**
 * No quantity is given, so it is one piece, and the line comes to 5. The discounts of 5 and 5,01
 * in the first table lie just at and just above that sum.
 */
const su = new SatirGirdisi({ stokId: 's1', birimFiyat: '5' })

/**
 * 1.5 pieces at 10 make 15. gelen stands for what the server sent; here it holds no more than the
 * id by which the line is found again in a request.
 */
const kayitliSatir = (id: string, alanlar: Partial<BelgeSatiri> = {}): BelgeSatiri => ({
  id,
  stokId: 's1',
  miktar: 1.5,
  birimFiyat: 10,
  tutar: para(15),
  gelen: { id },
  ...alanlar,
})
/**
 * Three lines of 15 make the subtotal of 45, and with no discount or tax the total is the same.
 * The spaces around the note of the third line matter: a later test types it without them and
 * expects the line to count as unchanged.
 */
const belge: TicariBelge = {
  id: 'b1',
  gelen: { id: 'b1' },
  cariId: 'c1',
  araTutar: para(45),
  kalemler: [
    { tur: 'iskonto', tutar: para(0), gelen: {} },
    { tur: 'kdv', oran: 0, tutar: para(0), gelen: {} },
  ],
  tutar: para(45),
  odenen: para(0),
  kalan: para(45),
  iptal: false,
  satirlar: [kayitliSatir('1'), kayitliSatir('2'), kayitliSatir('3', { aciklama: ' Kırık ' })],
  makbuzlar: [],
}

function istegi(form: BelgeFormu): BelgeIstegi {
  const istek = form.istek(satisTanimi, ortam)
  // istek returns either a request or the message that refuses it. Throwing the message makes it
  // the reason for the failed test and leaves only the request as a type.
  if (typeof istek === 'string') throw new Error(istek)
  return istek
}

/** What a sale says, and a purchase where it says something else. */
type Durum = [string, Partial<BelgeFormu>, satista: string | undefined, alimda?: string]

// The limits are tried from both sides: a discount of 5 on lines of 5 passes and 5,01 does not,
// and a rate of 100 passes and 100,01 does not. The refused quantities are zero, one with four
// decimals, a negative one, one with a space and an empty one. Each stands in a second line after
// a good one, so a single bad line must be enough to stop the document.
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
])('what keeps a document from being saved: %s', (_, alanlar, satista, alimda = satista) => {
  const form = new BelgeFormu(alanlar)
  // No message means that a request is expected, which is recognised by its account. A row without
  // a fourth entry expects the same of a purchase as of a sale.
  const beklenen = (hata: string | undefined) => hata ?? expect.objectContaining({ cariHesapId: cari.id })
  expect(form.istek(satisTanimi, { ...ortam, araTutar: para(5) })).toEqual(beklenen(satista))
  expect(form.istek(alimTanimi, { ...ortam, araTutar: para(5) })).toEqual(beklenen(alimda))
  // Without an account every row gives this one message, even those with a fault of their own, so
  // the account has to be checked first.
  expect(form.istek(satisTanimi, { ...ortam, cari: undefined })).toBe('Cari hesap seçilmelidir.')
})

test('a stored discount has to fit the lines only once these have changed', () => {
  // The stored discount of 50 is larger than the lines, which come to 45.
  const kalemler = [{ tur: 'iskonto', tutar: para(50), gelen: {} }, ...belge.kalemler.slice(1)] as const
  const form = BelgeFormu.belgeden({ ...belge, kalemler }, satisTanimi)
  // At 45 the lines are as they were stored, so the discount is left alone. At 60 it fits. At 30
  // the lines have changed and 50 is too much, so only this one is refused.
  expect([45, 60, 30].map((ara) => form.iskontoHatasi(para(ara)))).toEqual([
    undefined,
    undefined,
    'İskonto ara toplamdan büyük olamaz.',
  ])
})

test('nothing is saved at a tax rate that is only a guess', () => {
  // While this is set, the default rate may still change. A request without a typed rate is
  // refused, but a typed 20 goes through, although it equals the default.
  const bekleyen = { ...ortam, kdvBekleniyor: true }
  const istek = (kdv?: string) => new BelgeFormu({ satirlar: [su], kdv }).istek(satisTanimi, bekleyen)
  expect(istek()).toBe('Tutarlar hesaplanıyor, birazdan tekrar deneyin.')
  expect(istek('20')).toMatchObject({ yazilan: { kdvOrani: 20 } })
})

test('a changed document is known again, even if it has neither account nor day, and was tidied up', () => {
  // The request still gets its account from ortam, while the stored document has none. That
  // difference must not make it a different document.
  const yarim = { ...belge, cariId: undefined, tarih: undefined }
  // The note is typed with a small letter and two spaces, and comes back with a capital and one
  // space. This still counts as the same note.
  const form = new BelgeFormu({ ...BelgeFormu.belgeden(yarim, satisTanimi), aciklama: 'kapıda  kaldı' })
  expect(istendigiGibi(istegi(form), { ...yarim, aciklama: 'Kapıda kaldı' })).toBe(true)
  // The document without the note is what was there before the edit, so it must not pass for the
  // saved one.
  expect(istendigiGibi(istegi(form), yarim)).toBe(false)
})

/**
 * Unlike the lines above, this one has its text and figures in gelen as well, so the former
 * wording is at hand for a comparison.
 */
const vida = kayitliSatir('1', {
  aciklama: 'vida',
  gelen: { id: '1', stokId: 's1', aciklama: 'vida', miktar: 1.5, birimFiyat: 10 },
})

test.each([
  ['note', { aciklama: 'Kapıda' }],
  ['line', { satirlar: [new SatirGirdisi({ ...SatirGirdisi.kayitlidan(vida), aciklama: 'Vida' })] }],
])('a capital mended in a %s has not been stored where it stands as it did', (_, duzeltilen) => {
  // The stored document still has the wording from before the edit. As capitals are otherwise
  // forgiven, "kapıda" would pass for "Kapıda", and an edit that never arrived would be taken for
  // a saved one.
  const gelen = { id: 'b1', aciklama: 'kapıda', hareketler: [vida.gelen] }
  const kayitli = { ...belge, aciklama: 'kapıda', satirlar: [vida], gelen }
  const form = new BelgeFormu({ ...BelgeFormu.belgeden(kayitli, satisTanimi), ...duzeltilen })
  expect(istendigiGibi(istegi(form), kayitli)).toBe(false)
})

test.each([
  ['nothing', vida],
  ['the same quantity', { ...vida, miktar: 3 }],
])('a document to which a colleague has given a discount is another one, though %s was typed', (_, satir) => {
  const kayitli = { ...belge, satirlar: [vida], gelen: { id: 'b1', hareketler: [vida.gelen] } }
  // In the first row the quantity is typed as 1.5, which is what is stored; in the second it
  // becomes 3.
  const satirlar = [new SatirGirdisi({ ...SatirGirdisi.kayitlidan(vida), miktar: String(satir.miktar) })]
  const istek = istegi(new BelgeFormu({ ...BelgeFormu.belgeden(kayitli, satisTanimi), satirlar }))
  const simdiki = { ...kayitli, satirlar: [satir] }
  // This differs from simdiki only in the discount among the raw data of the server. The lines
  // match the request in both, so they alone cannot decide the answer.
  const indirimli = { ...simdiki, gelen: { ...simdiki.gelen, maliKalemler: [{ tutar: 5 }] } }
  expect([simdiki, indirimli].map((aday) => istendigiGibi(istek, aday))).toEqual([true, false])
})

test('one edit tells the server of each line what became of it', () => {
  const form = BelgeFormu.belgeden(belge, satisTanimi)
  // The second stored line is passed over and is missing from the edited form. The request must
  // still name it, as 'silindi' with its stored quantity of 1.5, after the lines that are in the
  // form.
  const [ilk, , ucuncu] = form.satirlar as [SatirGirdisi, SatirGirdisi, SatirGirdisi]
  // Spreading the old form keeps what it knows of the stored document, without which a missing
  // line could not be told from one that never existed. "1.500" has to be read as 1.5 and not as
  // 1500, or the third line would count as changed.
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
    gelen: { id: 'b1' },
    satirlar: [
      { gelen: { id: '1' }, durum: 'degisti', miktar: 1.14, birimFiyat: 10 },
      { gelen: { id: '3' }, durum: 'degismedi' },
      { durum: 'eklendi', miktar: 1, birimFiyat: 5 },
      { gelen: { id: '2' }, durum: 'silindi', miktar: 1.5 },
    ],
  })
})

/**
 * 1000 pieces at 0.0375 make the subtotal of 37.5. The price is finer than a kuruş, so rounding it
 * on the way through the form would change the line.
 */
const satirDto = { id: 'r1', damga: 'd2', stokId: 's1', aciklama: ' Vida ', miktar: 1000, birimFiyat: 0.0375 }
/**
 * Four decimals are refused when typed, yet a stored quantity of 12.3456 has to go back whole when
 * only the price is edited.
 */
const inceSatir = { ...satirDto, miktar: 12.3456, birimFiyat: 10 }
/**
 * The sums agree with their rates: 10 percent of 37.5 is 3.75, and 20 percent of the remaining
 * 33.75 is 6.75.
 */
const belgeDto = {
  id: 'b1',
  damga: 'd1',
  cariHesapId: 'c1',
  tarih: '2026-03-01T10:00:00.000',
  vadeTarihi: '2026-03-07T10:00:00.000',
  aciklama: ' Oda 4 ',
  araTutar: 37.5,
  hareketler: [satirDto],
  maliKalemler: [
    { tipi: 1, siraNo: 1, aciklama: 'Erken ödeme', oran: 10, tutar: 3.75 },
    { tipi: 2, siraNo: 2, oran: 20, tutar: 6.75 },
  ],
}
/**
 * The discount as a bare rate. This is how it is expected back once the price of a line or the tax
 * rate has changed, since the stored amount of 3.75 need not hold any more.
 */
const yuzdelik = { tipi: 1, aciklama: 'Erken ödeme', oran: 10 }
/**
 * The rate is enough where it explains the stored amount. Where it does not, the amount has to go
 * back too: 20 percent of 37.5 is 7.5 but 7.51 was stored, and 1 percent is 0.375 but 0.37 was
 * stored.
 */
const kdv = { tipi: 2, oran: 20 }
/**
 * The body for an edit that changes nothing; each row of the table names only what differs from
 * it. A rowState of 0 marks what is unchanged and 2 what was edited, for the document and its
 * lines separately: a new line text leaves the document at 0.
 */
const giden = {
  id: 'b1',
  damga: 'd1',
  rowState: 0,
  vadeTarihi: '2026-03-07T00:00:00.000',
  aciklama: ' Oda 4 ',
  hareketler: [{ ...satirDto, rowState: 0 }],
  maliKalemler: [{ ...yuzdelik, tutar: 3.75 }, kdv],
}
/**
 * Makes an edit that sets the given fields on every line and keeps the others as they were opened.
 */
const satiri = (alanlar: Partial<SatirGirdisi>) => (form: BelgeFormu) => ({
  satirlar: form.satirlar.map((satir) => new SatirGirdisi({ ...satir, ...alanlar })),
})
const not = () => ({ aciklama: 'Oda 5' })
const notlu = { rowState: 2, aciklama: 'Oda 5' }

/** What the server has, what is edited, and what then differs in the document that goes back. */
test.each<[string, object, (form: BelgeFormu) => Partial<BelgeFormu>, object]>([
  ['nothing', {}, () => ({}), {}],
  ['the same, written again', {}, () => ({ aciklama: 'Oda 4', kdv: '20' }), {}],
  ['the note', {}, not, notlu],
  [
    'the note of one whose discount is an amount',
    {
      maliKalemler: [
        { tipi: 1, oran: 0, tutar: 7.5 },
        { tipi: 2, oran: 0, tutar: 0 },
      ],
    },
    not,
    {
      ...notlu,
      maliKalemler: [
        { tipi: 1, tutar: 7.5 },
        { tipi: 2, oran: 0 },
      ],
    },
  ],
  [
    'the note of one whose tax was rounded by hand',
    { maliKalemler: [{ tipi: 2, oran: 20, tutar: 7.51 }] },
    not,
    {
      ...notlu,
      maliKalemler: [
        { tipi: 1, tutar: 0 },
        { tipi: 2, oran: 20, tutar: 7.51 },
      ],
    },
  ],
  [
    'the note of one whose tax was rounded down from half a kuruş',
    { maliKalemler: [{ tipi: 2, oran: 1, tutar: 0.37 }] },
    not,
    {
      ...notlu,
      maliKalemler: [
        { tipi: 1, tutar: 0 },
        { tipi: 2, oran: 1, tutar: 0.37 },
      ],
    },
  ],
  [
    'the note of one whose sums come as rates alone',
    { maliKalemler: [yuzdelik, kdv] },
    not,
    { ...notlu, maliKalemler: [yuzdelik, kdv] },
  ],
  [
    'the note of one with two tax rates',
    {
      maliKalemler: [
        { tipi: 2, oran: 10, tutar: 2 },
        { tipi: 2, oran: 1, tutar: 0.18 },
      ],
    },
    () => ({ aciklama: '' }),
    {
      rowState: 2,
      aciklama: undefined,
      maliKalemler: [
        { tipi: 1, tutar: 0 },
        { tipi: 2, oran: 10, tutar: 2 },
        { tipi: 2, oran: 1, tutar: 0.18 },
      ],
    },
  ],
  ['the due date', {}, () => ({ vade: undefined }), { rowState: 2, vadeTarihi: undefined }],
  [
    'what is said of a line at a price finer than a kuruş',
    {},
    satiri({ aciklama: 'Cıvata' }),
    { hareketler: [{ ...satirDto, rowState: 2, aciklama: 'Cıvata' }] },
  ],
  [
    'the price of a line with a quantity finer than one can type',
    { hareketler: [inceSatir] },
    satiri({ birimFiyat: '11' }),
    { hareketler: [{ ...inceSatir, rowState: 2, birimFiyat: 11 }], maliKalemler: [yuzdelik, kdv] },
  ],
  [
    'a discount in percent, which becomes an amount',
    {},
    () => ({ iskonto: '3,75' }),
    { rowState: 2, maliKalemler: [{ ...yuzdelik, oran: undefined, tutar: 3.75 }, kdv] },
  ],
  ['the tax rate', {}, () => ({ kdv: '' }), { rowState: 2, maliKalemler: [yuzdelik, { ...kdv, oran: 0 }] }],
])('an edit leaves the rest of a document as it was: %s', async (_, ek, duzenle, beklenen) => {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  sunucu.cevapla('/api/SatisBelge/GetById', zarf({ ...belgeDto, ...ek }))
  sunucu.cevapla('/api/SatisBelge/Update', zarf())
  const depo = container.read(satis.repository)
  // The form is opened from what the repository read, not from a fixture made by hand, so the raw
  // data that goes back has come the whole way from the answer of the server.
  const acilan = BelgeFormu.belgeden(deger(await depo.detay('b1')), satisTanimi)
  const form = new BelgeFormu({ ...acilan, ...duzenle(acilan) })
  await depo.kaydet({ belge: istegi(form) }, 'a1')
  // The last request is the update. A row with undefined for a field expects it to be absent from
  // the body, as JSON.stringify drops such keys.
  expect(sunucu.istekler.at(-1)?.govde).toEqual(JSON.parse(JSON.stringify({ ...giden, ...beklenen })))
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
    gelen: {},
  }
  expect(form.stokOkutuldu(stok)).toBe('SU Su satır olarak eklendi.')
  const [satir] = container.read(provider).satirlar as [SatirGirdisi]
  expect(satir).toMatchObject({ stokId: 's1', miktar: '1', birimFiyat: '7,50' })
  // The spread keeps whatever identifies the line, so the form replaces it instead of adding
  // another.
  form.satirYaz(new SatirGirdisi({ ...satir, miktar: '0,57' }))
  expect(form.stokOkutuldu(stok)).toBe('SU Su: miktar 1 artırıldı.')
  // 0,57 and 1 have to make exactly "1,57", with a comma and no trace of binary rounding. The
  // array also has to have a single entry, so the second scan must not add a line.
  expect(container.read(provider).satirlar).toMatchObject([{ miktar: '1,57' }])
})
