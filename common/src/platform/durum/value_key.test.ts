import { expect, test } from 'vitest'
import { sameValue, valueKey } from './value_key.ts'

class Tutar {
  constructor(readonly kurus: number) {}
}
const gun = (metin: string) => Temporal.PlainDate.from(metin)

const degerler: unknown[] = [
  undefined,
  null,
  0,
  -0,
  '0',
  [],
  [undefined],
  {},
  { a: undefined },
  { a: null },
  { a: 1, b: [1, 2] },
  { b: [1, 2], a: 1 },
  { a: 1, b: [2, 1] },
  { tarih: gun('2026-03-02') },
  { tarih: gun('2026-03-02') },
  { tarih: gun('2026-03-03') },
  { tarih: '2026-03-02' },
  new Set([1, 2]),
  new Set([2, 1]),
  new Tutar(5),
  new Tutar(5),
  { kurus: 5 },
]

test('two values are the same exactly when their keys are', () => {
  for (const a of degerler) {
    for (const b of degerler) expect(sameValue(a, b), valueKey([a, b])).toBe(valueKey(a) === valueKey(b))
  }
})
