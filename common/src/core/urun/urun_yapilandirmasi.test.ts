/*
 * Checks what `UrunYapilandirmasi` accepts, tidies or refuses, and what reading the configuration
 * says when no product has been given.
 */
import { expect, test } from 'vitest'
import { Container } from '#common/platform/durum/container.ts'
import { denemeUrunu } from '../test/deneme_ortami.ts'
import { UrunYapilandirmasi, yapilandirmaProvider } from './urun_yapilandirmasi.ts'

/**
 * The spread copies the fields of the valid trial product, so a case can fail only by the field
 * that it changes.
 */
const kur = (alanlar: object) => new UrunYapilandirmasi({ ...denemeUrunu, ...alanlar })
const appId = ' ABCDEF01-2345-6789-ABCD-EF0123456789 '

test('an application id may come in capitals and with blanks around it', () => {
  expect(kur({ appId }).appId).toBe('abcdef01-2345-6789-abcd-ef0123456789')
  expect(kur({ depoAnahtari: 'a'.repeat(64) }).depoAnahtari).toHaveLength(64)
})

const anahtarMesaji = 'küçük harf, rakam ve alt çizgiden oluşan 1-64 karakter olmalı'

test.each([
  [{ appId: appId.replaceAll('-', '') }, 'GUID olmalı'],
  [{ uygulamaAdi: '   ', kisaltma: '' }, 'boş olamaz'],
  [{ kisaltma: ' ' }, 'boş olamaz'],
  [{ depoAnahtari: 'a'.repeat(65) }, anahtarMesaji],
  [{ depoAnahtari: 'vy.oturum' }, anahtarMesaji],
])('%o is refused', (alanlar, message) => {
  // The first field named is the one expected to be reported: with both names blank that is
  // `uygulamaAdi`, which the constructor looks at before `kisaltma`. The value is compared as it
  // was passed in, before trimming.
  const [argument, value] = Object.entries(alanlar)[0]!
  expect(() => kur(alanlar)).toThrow(expect.objectContaining({ argument, message, value }))
})

test('a product that gives no configuration is told so', () => {
  expect(() => new Container().read(yapilandirmaProvider)).toThrow(
    'urunProvider override edilmedi: ürün uygulaması UrunYapilandirmasi vermeli.',
  )
})
