/*
 * Pins down how scanned texts are sorted, against a panel at the root of its host and one in a
 * folder. Most refused texts are small changes to an accepted one, so each guards a single
 * condition of the classifier.
 */
import { expect, test } from 'vitest'
import { barkodBicimiDisinda, okutulanDegeriSiniflandir } from './okutulan_deger.ts'

const id = '0a1b2c3d-0000-4000-8000-00000000000f'
/**
 * "M" and 25 characters, all from the alphabet of customer codes.
 */
const musteri = `M${'0123456789ABCDEFGHJKMNPQR'}`
/**
 * Exactly 16 characters, the shortest session code accepted; `slice(1)` below makes it 15 and has
 * it refused.
 */
const oturum = 'abcDEF_-01234567'
const panel = 'https://panel.ornek'

// 64 characters are the upper limit. "AB/OKUT" passes because only the lower-case ending "/okut"
// is refused.
test.each([
  [' 8690000000017\n', '8690000000017'],
  ['x'.repeat(64), 'x'.repeat(64)],
  ['AB/OKUT', 'AB/OKUT'],
])('reads %j as a barcode', (metin, deger) => {
  expect(okutulanDegeriSiniflandir(metin, new URL(panel))).toEqual({ tur: 'barkod', deger })
})

// `URL` lowers the host, drops port 443 and resolves "/a/../"; `%6F` in the path and `%2D` in the
// code are decoded separately. `toMatchObject` also finds `kod`, which is an inherited getter.
test.each([
  [`${panel}/stoklar/${id.toUpperCase()}`, { tur: 'stokKarti', stokId: id }],
  [`HTTPS://PANEL.ornek:443/a/../stoklar/${id}`, { tur: 'stokKarti', stokId: id }],
  [`${panel}/musteriler/qr#${musteri.toLowerCase()}`, { tur: 'musteri', kod: musteri }],
  [`${panel}/okut#${oturum}`, { tur: 'masaustuOturumu', kod: oturum }],
  [`${panel}/%6Fkut#${oturum.replace('-', '%2D')}`, { tur: 'masaustuOturumu', kod: oturum }],
])('recognises %s', (metin, beklenen) => {
  expect(okutulanDegeriSiniflandir(metin, new URL(panel))).toMatchObject(beklenen)
})

// The code sits in a private field, so `JSON.stringify` sees only `tur`, and the template string
// gets `toString`.
test('the code of a customer or session stays out of every text', () => {
  const deger = okutulanDegeriSiniflandir(`${panel}/okut#${oturum}`, new URL(panel))
  expect(`${deger} ${JSON.stringify(deger)}`).toBe('*** {"tur":"masaustuOturumu"}')
})

// A bare "#" is refused for a stock card because the fragment is then empty, not absent. "%ff" is
// no valid UTF-8, so decoding fails and leaves an empty code.
test.each([
  ' \t ',
  'x'.repeat(65),
  '869 001',
  'h-0001',
  'abc#1',
  'abc/okut',
  musteri.toLowerCase(),
  `${panel}/portal#kod=ABC`,
  `http://panel.ornek/stoklar/${id}`,
  `https://panel.ornek.baska.example/stoklar/${id}`,
  `https://panel.ornek@baska.example/stoklar/${id}`,
  `https://kim@panel.ornek/stoklar/${id}`,
  `https:\\\\panel.ornek/stoklar/${id}://`,
  `${panel}:8443/stoklar/${id}`,
  `${panel}/stoklar/${id}/`,
  `${panel}/stoklar/${id}#`,
  `${panel}/stoklar/${id}?`,
  `${panel}/musteriler/qr`,
  `${panel}/musteriler/qr#${musteri.replace('A', 'I')}`,
  `${panel}/okut#${oturum.slice(1)}`,
  `${panel}/okut#${'a'.repeat(129)}`,
  `${panel}/okut#${oturum}%ff`,
])('refuses %s', (metin) => {
  expect(okutulanDegeriSiniflandir(metin, new URL(panel))).toEqual({ tur: 'gecersiz' })
})

// The prefix is compared with its closing slash: "/paneller/okut" starts with "/panel" but not
// with "/panel/".
test('a panel in a folder owns only what lies in that folder', () => {
  const taban = new URL('https://ornek.example/panel/')
  const tur = (yol: string) => okutulanDegeriSiniflandir(`https://ornek.example${yol}#${oturum}`, taban).tur
  expect([tur('/panel/okut'), tur('/okut'), tur('/paneller/okut')]).toEqual([
    'masaustuOturumu',
    'gecersiz',
    'gecersiz',
  ])
})

// A space inside is allowed here, though the classifier refuses it in a scanned barcode.
test.each([
  ['Ab-12 3', false],
  ['', false],
  ['şeker', true],
  ['x'.repeat(65), true],
])('barkodBicimiDisinda(%j)', (metin, beklenen) => {
  expect(barkodBicimiDisinda(metin)).toBe(beklenen)
})
