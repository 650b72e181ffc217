import { describe, expect, test } from 'vitest'
import { KullaniciCreateDTO } from '../model/kullanicilar.ts'
import { ProvisionMigrateRequest } from '../model/kurulum.ts'
import {
  BirimTip,
  CariHesapBilgiDTO,
  KaynakBelgeOzetDTO,
  KolonFiltreOperatoru,
  KolonFiltresi,
  MenuEnum,
  MenuEnumListCustomResponse,
  SecenekDTO,
  SecenekDTOPageDTO,
  SecenekDTOPageDTOCustomResponse,
  StokBilgiDTO,
  StokTip,
  StringObjectDictionaryCustomResponse,
} from '../model/ortak.ts'
import { type StokListeDTO, StokUpdateDTO } from '../model/stok.ts'
import { jsonYaz, OkumaHatasi } from './kayit.ts'
import { kodTablosu } from './kodlar.ts'

describe('reading', () => {
  test('takes every kind, leaves out what is null or blank and ignores what it does not know', () => {
    const belge = KaynakBelgeOzetDTO.fromJson({
      id: ' ',
      islem: 2,
      belgeNo: null,
      tutar: 100,
      odenen: 0,
      iptalMi: false,
      kalemSayisi: 12.9,
      yeniAlan: 1,
      tarih: '2026-03-01T08:05:00',
      vadeTarihi: '2026-03-01T08:05:00.123456Z',
    })
    // The strict comparison tells an absent key from one set to undefined, so `id` and `belgeNo`
    // must be missing altogether. Zero and false are values and stay. A time without a zone
    // becomes a `PlainDateTime`, one with `Z` an `Instant`, and 12.9 is cut to 12.
    expect(belge).toStrictEqual({
      islem: 2,
      tarih: Temporal.PlainDateTime.from('2026-03-01T08:05'),
      tutar: 100,
      vadeTarihi: Temporal.Instant.from('2026-03-01T08:05:00.123456Z'),
      odenen: 0,
      iptalMi: false,
      kalemSayisi: 12,
    })
  })

  test.each([
    ['a number for a text', StokBilgiDTO, { kod: 1 }, 'StokBilgiDTO', 'kod'],
    ['a text for a number', StokBilgiDTO, { satisFiyati: '1' }, 'StokBilgiDTO', 'satisFiyati'],
    ['a number for a truth value', StokBilgiDTO, { aktif: 1 }, 'StokBilgiDTO', 'aktif'],
    ['an unknown code', CariHesapBilgiDTO, { kartTuru: 8 }, 'CariHesapBilgiDTO', 'kartTuru'],
    ['a code as text', StokBilgiDTO, { tip: '1' }, 'StokBilgiDTO', 'tip'],
    [
      'a day that does not exist',
      KaynakBelgeOzetDTO,
      { tarih: '2026-02-31T00:00:00' },
      'KaynakBelgeOzetDTO',
      'tarih',
    ],
    [
      'a null in a list',
      MenuEnumListCustomResponse,
      { data: [1, null] },
      'MenuEnumListCustomResponse',
      'data',
    ],
    ['an object for a list', SecenekDTOPageDTO, { pageData: {} }, 'SecenekDTOPageDTO', 'pageData'],
    [
      'a list for an object',
      SecenekDTOPageDTOCustomResponse,
      { data: [] },
      'SecenekDTOPageDTOCustomResponse',
      'data',
    ],
    [
      'the innermost record',
      SecenekDTOPageDTOCustomResponse,
      { data: { pageData: [{ id: 1 }] } },
      'SecenekDTO',
      'id',
    ],
  ])('fails for %s and names record and key', (_, tur, json, kayit, anahtar) => {
    expect(() => tur.fromJson(json)).toThrow(OkumaHatasi)
    // Each record wraps a failure with its own name and key, but passes on an `OkumaHatasi` from
    // further in unchanged. So `{ data: { pageData: [{ id: 1 }] } }` reports `SecenekDTO` and
    // `id`, not the envelope and `data`.
    expect(() => tur.fromJson(json)).toThrow(expect.objectContaining({ kayit, anahtar }))
  })

  test('an unknown code is reported with the known ones', () => {
    expect(() => StokBilgiDTO.fromJson({ tip: 99 })).toThrow(/99.*1, 2, 3/)
  })
})

describe('writing', () => {
  test('is what was read, in the order of the declaration', () => {
    const json =
      '{"id":"1","islem":2,"tarih":"2026-03-01T08:05:00.000","tutar":1.5,"vadeTarihi":"2026-03-01T08:05:00.123456Z","iptalMi":false}'
    const { iptalMi, ...rest } = KaynakBelgeOzetDTO.fromJson(JSON.parse(json))
    // Compared as text, so key order counts: `iptalMi` is given first but written last, because
    // `toJson` follows the declaration and not the object. The undefined `aciklama` leaves no key.
    expect(jsonYaz(KaynakBelgeOzetDTO, { iptalMi, ...rest, aciklama: undefined })).toBe(json)
  })

  test('a field can have another key', () => {
    const filtre = KolonFiltresi.fromJson({ kolon: 'ad', operator: 3 })
    // The field is `operator_` in the record and `operator` in JSON; the kind's `anahtar`
    // overrides the field name in both directions.
    expect(filtre).toStrictEqual({ kolon: 'ad', operator_: KolonFiltreOperatoru.IleBaslar })
    expect(KolonFiltresi.toJson(filtre)).toStrictEqual({ kolon: 'ad', operator: 3 })
  })

  test.each([Number.NaN, Number.POSITIVE_INFINITY])(
    '%s is refused instead of sent as null',
    (satisFiyati) => {
      expect(() => jsonYaz(StokBilgiDTO, { satisFiyati })).toThrow('satisFiyati')
      // Within a list the replacer of `jsonYaz` gets the index "0" as its key, so only the failure
      // itself is checked here, not a field name.
      expect(() => jsonYaz(StringObjectDictionaryCustomResponse, { data: { a: [satisFiyati] } })).toThrow()
    },
  )
})

test('an update takes from a stored record all that it knows, and the compiler tells what is not there', () => {
  const kayitli = { id: 's1', ad: ' Su ', satisFiyati: 0.0375, kalan: 4 }
  const yeni = { icBarkodOtomatik: false, icBarkodYenile: false }
  // `al` copies values without reading them again, so ' Su ' keeps its spaces. `kalan` is dropped
  // because the update does not declare it.
  expect(StokUpdateDTO.al({ ...(kayitli as StokListeDTO), ...yeni })).toStrictEqual({
    id: 's1',
    ad: ' Su ',
    satisFiyati: 0.0375,
    ...yeni,
  })
  // @ts-expect-error: nothing says what becomes of the internal barcode
  StokUpdateDTO.al(kayitli as StokListeDTO)
})

test('records are equal field by field, lists only when they are the same list', () => {
  const json = { cariKod: 'x', dogumTarihi: '1990-05-01T00:00:00', ad: 'Ali' }
  const oku = () => CariHesapBilgiDTO.fromJson(json)
  expect(CariHesapBilgiDTO.esit(oku(), oku())).toBe(true)
  expect(CariHesapBilgiDTO.esit(oku(), { ...oku(), soyad: undefined })).toBe(true)
  // Undefined counts as absent, but an empty text does not: `esit` does not apply the blank rule
  // that reading does.
  expect(CariHesapBilgiDTO.esit(oku(), { ...oku(), soyad: '' })).toBe(false)
  expect(
    CariHesapBilgiDTO.esit(oku(), { ...oku(), dogumTarihi: Temporal.Instant.from('1990-05-01T00:00Z') }),
  ).toBe(false)

  const sayfa = SecenekDTOPageDTO.fromJson({ pageData: [] })
  // The spread copy holds the same `pageData` array. Two separate reads make two arrays, which
  // differ even though both are empty.
  expect(SecenekDTOPageDTO.esit(sayfa, { ...sayfa })).toBe(true)
  expect(SecenekDTOPageDTO.esit(sayfa, SecenekDTOPageDTO.fromJson({ pageData: [] }))).toBe(false)
})

test('the text form shows the fields that are present', () => {
  expect(SecenekDTOPageDTO.metni({ pageData: [{ id: '1', metin: 'Bir' }, {}], pageNumber: 1 })).toBe(
    '{pageData: [{id: 1, metin: Bir}, {}], pageNumber: 1}',
  )
  expect(SecenekDTO.metni({})).toBe('{}')
})

test('the text form hides passwords and tokens, also of records within', () => {
  expect(KullaniciCreateDTO.metni({ kullaniciAdi: 'ayse', sifre: 'gizli' })).toBe(
    '{kullaniciAdi: ayse, sifre: ***}',
  )
  // The hidden keys are tested at every depth, so `passwordHash` is masked inside a list of
  // records too.
  const istek = { connectionString: 'gizli', platformAdmins: [{ passwordHash: 'gizli' }] }
  expect(ProvisionMigrateRequest.metni(istek)).not.toContain('gizli')
})

test('members of an enumeration are their codes', () => {
  expect(StokTip.kodlar).toEqual([StokTip.Mal, StokTip.Hizmet, StokTip.Diger])
  // Only the members are own properties; `kodlar`, `fromJson` and the rest sit on the prototype,
  // which keeps them out of `Object.entries`.
  expect(Object.entries(StokTip)).toEqual([
    ['Mal', 1],
    ['Hizmet', 2],
    ['Diger', 3],
  ])
  expect(`${MenuEnum.PrintAgent}`).toBe('905')
})

test('an equal code of another enumeration does not fit', () => {
  // @ts-expect-error: both are 1
  const tip: StokTip = BirimTip.Adet
  // At run time both members are the plain number 1, so only the compiler keeps the two
  // enumerations apart.
  expect(tip).toBe(StokTip.Mal)
})

test('a table of codes reads both ways', () => {
  const tablo = kodTablosu(StokTip, { Mal: 'mal', Hizmet: 'hizmet', Diger: 'diger' })
  // The round trip needs a different meaning for each code: with a shared meaning, the way back
  // would give the last code declared with it.
  expect(StokTip.kodlar.map((kod) => tablo.kod(tablo.oku(kod)))).toEqual(StokTip.kodlar)
  expect(tablo.oku(undefined)).toBeUndefined()
})
