/*
 * Checks saving, switching off and deleting a stock card against a fake server, above all when an
 * answer is lost or the card has changed meanwhile. ac signs in, reads the card and builds a
 * request from typed values. A test then replaces the server's answers before it sends, so the
 * form holds the older card while the server shows a newer one.
 */
import { expect, test } from 'vitest'
import { deger } from '#common/core/errors/sonuc.ts'
import { bekle } from '#common/core/test/bekle.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { type DenemeIstegi, ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { StokFormu, stokFormuProvider } from './stok_formu.ts'
import { stokAktiflikProvider, stokKayitProvider, stokSil } from './stok_kaydi.ts'
import { stokRepositoryProvider } from './stok_provider.ts'

const oku = '/api/Stok/GetById'
const yaz = '/api/Stok/Update'
const kayitli = {
  id: 's1',
  damga: 'd1',
  kod: 'SU',
  ad: 'Su',
  tip: 1,
  birim: 1,
  satisFiyati: 7.5,
  aktif: true,
}

/** A form for the card that the server has, with something typed into it. */
async function ac(yazilan: Partial<StokFormu> = { metinler: { ad: 'Su 0,5 L' } }, kart: object = kayitli) {
  const ortam = denemeOrtami()
  const { container, sunucu } = ortam
  await ortam.oturumAc()
  sunucu.cevapla(oku, zarf(kart))
  // Read before the test sets its own answers: this is the card as the form knew it, and what
  // later versions are compared with.
  const temel = {
    kart: deger(await container.read(stokRepositoryProvider).detay('s1')),
    onerilenKod: undefined,
  }
  const kayit = stokKayitProvider('s1')
  // The provider disposes itself when nobody listens, so without this the state could be gone
  // before durum reads it.
  container.subscribe(kayit, () => {})
  return {
    ...ortam,
    durum: () => container.read(kayit),
    kaydet: () => container.read(kayit.notifier).ilkGonder(new StokFormu(yazilan).istek(temel)),
    gonderilenler: () => sunucu.gelenler(yaz).map(({ govde }) => govde),
  }
}

test('a card is sent as it came, with what was typed', async () => {
  // Values that the form would not write this way: spaces around the code, no tip, a negative
  // price with four decimals. Only the name was typed, so the rest has to go back untouched.
  const kart = { ...kayitli, kod: ' SU ', tip: undefined, satisFiyati: -0.0375 }
  const { sunucu, kaydet, gonderilenler } = await ac(undefined, kart)
  sunucu.cevapla(yaz, zarf())
  await kaydet()
  const bayraklar = { icBarkodOtomatik: false, icBarkodYenile: false }
  expect(gonderilenler()).toEqual([{ ...kart, ad: 'Su 0,5 L', ...bayraklar }])
})

test('a price below zero can be emptied', async () => {
  const { sunucu, kaydet, gonderilenler } = await ac(
    { metinler: { satisFiyati: '' } },
    { ...kayitli, satisFiyati: -5 },
  )
  sunucu.cevapla(yaz, zarf())
  await kaydet()
  // An emptied price is sent as 0; left out of the changes, the -5 of the card would stay.
  expect(gonderilenler()).toMatchObject([{ satisFiyati: 0 }])
})

test('a new picture does not stand in the way of a save, a new price does', async () => {
  const { sunucu, kaydet, durum, gonderilenler } = await ac()
  // Accepts a save only with the given damga and answers 409 to an older one.
  const damgali = (damga: string) => (istek: DenemeIstegi) =>
    (istek.govde as { damga: string }).damga === damga ? zarf() : ret(409)
  sunucu.cevapla(oku, zarf({ ...kayitli, damga: 'd2', resimVar: true }))
  sunucu.cevapla(yaz, damgali('d2'))
  await kaydet()
  expect(durum().asama).toBe('tamam')
  // d1 is refused, the card is read again, and since only damga and the picture differ, the same
  // change goes out once more with d2.
  expect(gonderilenler()).toMatchObject([{ damga: 'd1' }, { damga: 'd2', ad: 'Su 0,5 L' }])

  // Here the price went from 7.5 to 9 meanwhile. That is a conflict for the user to settle, so no
  // second send may follow.
  const baska = await ac()
  baska.sunucu.cevapla(oku, zarf({ ...kayitli, damga: 'd2', satisFiyati: 9 }))
  baska.sunucu.cevapla(yaz, damgali('d2'))
  await baska.kaydet()
  expect(baska.durum()).toMatchObject({ asama: 'duzenleniyor', cakisma: true })
  expect(baska.gonderilenler()).toHaveLength(1)
})

/**
 * The number shown in the form, 2000000000022, is only a proposal. The rows below let the server
 * give 2000000000015 instead, which still counts as saved because it differs from the old one.
 */
const uretilen = { uretilenBarkod: '2000000000022', metinler: { icBarkod: '2000000000022' } }

test.each([
  ['the card reads as it was sent', undefined, { ad: 'Su 0,5 L' }, 'tamam'],
  ['only a capital was put back', { metinler: { ad: 'su', raf: 'A1' } }, { raf: 'A1' }, 'tamam'],
  ['the card reads as before', undefined, {}, 'duzenleniyor'],
  ['the card has its new barcode', uretilen, { icBarkod: '2000000000015' }, 'tamam'],
  ['the card still has its old barcode', uretilen, { icBarkod: '2000000000008' }, 'duzenleniyor'],
])('after a lost answer, when %s', async (_, yazilan, sonra, asama) => {
  const eski = { ...kayitli, icBarkod: '2000000000008' }
  const { sunucu, kaydet, durum } = await ac(yazilan, eski)
  // The write gets no answer, so the outcome has to come from reading the card again.
  sunucu.cevapla(yaz, 'yok')
  sunucu.cevapla(oku, zarf({ ...eski, ...sonra }))
  await kaydet()
  expect(durum().asama).toBe(asama)
})

test('a new card may carry the proposed code, until the user types one', async () => {
  const { container } = denemeOrtami()
  const provider = stokFormuProvider({ sinif: 'mal' })
  container.subscribe(provider, () => {})
  const islemler = container.read(provider.notifier)
  const istek = (onerilenKod: string) => {
    const { bilgiler, kodOtomatik } = container.read(provider).istek({ kart: undefined, onerilenKod })
    return [bilgiler.kod, kodOtomatik]
  }
  // No code was typed, so the form keeps none across the change of kind and takes up HZM1 when
  // that is proposed.
  islemler.sinifSec('hizmet', 'MAL1')
  expect(istek('HZM1')).toEqual(['HZM1', true])
  islemler.yaz('kod', 'SU')
  // SU differs from the proposed HZM1, so it counts as the user's own and outlives the change of
  // kind.
  islemler.sinifSec('mal', 'HZM1')
  expect(istek('MAL1')).toEqual(['SU', false])
})

test('a card is taken out of use as others have left it, and an open outcome can be settled', async () => {
  const { container, sunucu, gonderilenler } = await ac()
  const provider = stokAktiflikProvider('s1')
  const islemler = container.read(provider.notifier)
  sunucu.cevapla(oku, zarf({ ...kayitli, damga: 'd9', ad: 'Maden Suyu' }))
  // The first read must succeed, or nothing would be sent. Reads fail only from the write on, so
  // the check after the lost answer fails too and the outcome stays open.
  sunucu.cevapla(yaz, () => {
    sunucu.cevapla(oku, 'yok')
    return 'yok'
  })
  await islemler.ilkGonder({ stokId: 's1', aktif: false })
  expect(container.read(provider).asama).toBe('belirsiz')
  expect(gonderilenler()).toMatchObject([{ damga: 'd9', ad: 'Maden Suyu', aktif: false }])

  // Nobody watches the card meanwhile: whoever opens it again finds the question where it was.
  await bekle()
  // The card still reads as active, so the change did not happen and trying again sends it a
  // second time.
  sunucu.cevapla(oku, zarf(kayitli))
  sunucu.cevapla(yaz, zarf())
  await islemler.tekrarDene()
  expect(gonderilenler()).toHaveLength(2)
})

test.each([
  ['it is gone', ret(404, 404), 'tamam'],
  ['something on the way knows no such page', ret(404), 'bilinmiyor'],
  ['it is still there', zarf(kayitli), 'olmadi'],
  ['nobody can tell', 'yok', 'bilinmiyor'],
] as const)('a deletion without an answer, when %s', async (_, sonra, durum) => {
  const { container, sunucu } = await ac()
  // Must be read before the answer for this path is replaced below, as the deletion needs the card
  // itself.
  const kart = deger(await container.read(stokRepositoryProvider).detay('s1'))
  sunucu.cevapla('/api/Stok/Delete', 'yok')
  sunucu.cevapla(oku, sonra)
  expect((await stokSil(container, kart)).durum).toBe(durum)
})
