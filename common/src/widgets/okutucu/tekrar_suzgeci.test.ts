/*
 * Plays short series of pictures through a `TekrarSuzgeci` and compares what it gives for each
 * picture with the third column. The filter remembers earlier pictures, so the times within a case
 * have to rise, and a row can only be understood together with those above it.
 */
import { expect, test } from 'vitest'
import { TekrarSuzgeci } from './tekrar_suzgeci.ts'

/**
 * Pictures as [ms, codes in it, what should be read]. The code nearest to the middle comes first; "-" marks one off
 * the middle, "?" one that is only half certain. What was read beside a code stands in brackets behind it.
 */
test.each([
  [
    'a code that stays in sight counts once',
    [
      [0, 'A', 'A'],
      [1000, 'A', ''],
      [2000, 'A', ''],
    ],
  ],
  [
    'a code that was away long enough counts again',
    [
      [0, 'A', 'A'],
      [1600, 'A', 'A'],
    ],
  ],
  [
    'another code in between lets it count again sooner',
    [
      [0, 'A', 'A'],
      [200, '', ''],
      [400, 'B', 'B'],
      [600, '', ''],
      [800, 'A', 'A'],
    ],
  ],
  [
    'of several codes only the one in the middle is read',
    [
      [0, 'A -B', 'A'],
      [600, 'A -B', ''],
      [2000, 'A -B', ''],
    ],
  ],
  [
    'whoever turns to another one hears that it stands beside the first',
    [
      [0, 'A -B', 'A'],
      [300, 'B -A', 'B(A)'],
      [600, 'A -B', ''],
    ],
  ],
  [
    'so it does when the pictures show them by turns',
    [
      [0, 'A', 'A'],
      [100, 'B', 'B(A)'],
      [200, 'A', ''],
    ],
  ],
  [
    'and long after the first one was seen',
    [
      [0, 'A -B', 'A'],
      [1000, '-B', ''],
      [1400, '-B', 'B(A)'],
      [2800, '-B', ''],
      [2900, 'A -B', 'A(B)'],
    ],
  ],
  [
    'the neighbour of a code that a picture fails to show is not meant',
    [
      [0, '-B', ''],
      [100, 'A -B', 'A'],
      [200, '-B', ''],
      [300, 'A -B', ''],
    ],
  ],
  [
    'certainty adds up, and a neighbour does not profit from the want of it',
    [
      [0, '?A -B', ''],
      [100, '?A -B', 'A'],
    ],
  ],
] as [string, [number, string, string][]][])('%s', (_, resimler) => {
  // A fresh filter for each case. In the case with `?A`, certainty goes from 0.5 to 1 at 100 ms,
  // and only then is A read. Where B stays off the middle, it becomes the nearest at 1000 and is
  // read at 1400, after the 400 ms needed.
  const suzgec = new TekrarSuzgeci()
  const okunanlar = resimler.map(([an, kodlar]) => {
    // `-B` becomes B with `ortada` false, `?A` becomes A with a certainty of 0.5. A code can carry
    // one mark only, since `replace` takes away just the first.
    const gorulen = kodlar
      .split(' ')
      .filter(Boolean)
      .map((kod) => ({
        metin: kod.replace(/[-?]/, ''),
        ortada: !kod.startsWith('-'),
        kesinlik: kod.startsWith('?') ? 0.5 : 1,
      }))
    // `yeni` gives undefined when there is nothing to read; the defaults let that case take the
    // same path.
    const { metin = '', yaninda = [] } = suzgec.yeni(gorulen, an) ?? {}
    return yaninda.length > 0 ? `${metin}(${yaninda})` : metin
  })
  expect(okunanlar).toEqual(resimler.map(([, , beklenen]) => beklenen))
})
