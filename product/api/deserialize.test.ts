/*
 * Pins down which type names deserialize understands, what it makes of each value, and which of
 * two ways it fails: a known type refusing a value, or no type fitting name and value together.
 */
import { expect, test } from 'vitest'
import { deserialize, turler } from './deserialize.ts'
import { MenuEnum } from './model/ortak.ts'

test('knows every type by the name it has itself', () => {
  // Lookup goes by the key in turler, so a key that differs from the type's own ad would break it.
  // The filter leaves the mismatches, which a failure then lists.
  expect(Object.entries(turler).filter(([ad, tur]) => tur.ad !== ad)).toEqual([])
})

test.each([
  ['String', 7, '7'],
  ['String', null, 'null'],
  ['int', 42, 42],
  ['int', '42', 42],
  ['double', 3, 3],
  ['double', '2.5', 2.5],
  ['bool', 'TRUE', true],
  ['bool', 1, true],
  ['bool', 'yes', false],
  ['bool', null, false],
  ['MenuEnum', 905, MenuEnum.PrintAgent],
  ['SecenekDTO', { id: '1', fazla: 2 }, { id: '1' }],
  ['List<SecenekDTO>', [{ id: '1' }, { id: '2' }], [{ id: '1' }, { id: '2' }]],
  ['List<List<int>>', [[1, '2'], []], [[1, 2], []]],
  ['List< int>', [], []],
  ['Map<String, int>', { a: '1', b: 2 }, { a: 1, b: 2 }],
  ['Map<String,List<bool>>', { a: [1] }, { a: [true] }],
  ['Set<SecenekDTO>', new Set([{ id: '1' }, { id: '1' }, { id: '2' }]), new Set([{ id: '1' }, { id: '2' }])],
])('%s of %j', (ad, json, deger) => {
  expect(deserialize(json, ad)).toStrictEqual(deger)
})

test.each([
  ['int', 4.2],
  ['int', '4.2'],
  ['int', ''],
  ['double', '2,5'],
  ['double', ''],
  ['MenuEnum', 3],
  ['MenuEnum', '905'],
  ['MenuEnum', null],
  ['SecenekDTO', []],
  ['SecenekDTO', 1],
])('%s refuses %j', (ad, json) => {
  expect(() => deserialize(json, ad)).toThrow()
  // The error has to come from the type itself, not from the fallback at the end of coz.
  expect(() => deserialize(json, ad)).not.toThrow('Cannot deserialize')
})

test.each([
  ['string', 'a'],
  ['toString', {}],
  ['secenekDTO', {}],
  [' SecenekDTO', {}],
  ['List<SecenekDTO>', {}],
  ['List< int>', [1]],
  ['Set<int>', [1]],
  ['Map<String,int>', [1]],
  ['Map<int,int>', {}],
])('there is no %s for %j', (ad, json) => {
  expect(() => deserialize(json, ad)).toThrow('Cannot deserialize')
})

test('lists can be given a fixed length at every depth', () => {
  const [ic] = deserialize([[1]], 'List<List<int>>', false)
  // The inner list is tested, since sealing the outer one alone would not reach it. Without the
  // third argument lists stay growable.
  expect(() => ic?.push(2)).toThrow(TypeError)
  expect(deserialize([1], 'List<int>').push(2)).toBe(2)
})
