import { expect, test } from 'vitest'
import { sunulan } from '../urun/islemler.ts'
import { digerArizalar, kayipYanitlar, kayitlar, kayitlariSina } from './sinama.ts'

/** What a POST only reads, or prints, sends or scans: no record tells whether it was done. */
const kayitsizlar =
  /(Get|List|Hesapla|Onizle|QrIleBul|DavetKoduUret|UzaktanEtiketGonder|OkutmaOturumu(Katil|Okut))/

test('every operation that stores something stands in the table', () => {
  const denenen = Object.values(kayitlar).map(({ yol }) => `api${yol.replaceAll('/', '')}`)
  const islemler = Object.keys(sunulan).filter((ad) => !ad.endsWith('Get') && !kayitsizlar.test(ad))
  expect(islemler.filter((ad) => !denenen.includes(ad.replace(/(Id)?(Post|Put|Delete)$/, '')))).toEqual([])
})

kayitlariSina([], { ...kayipYanitlar, ...digerArizalar })
