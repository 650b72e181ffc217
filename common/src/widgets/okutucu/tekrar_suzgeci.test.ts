import { expect, test } from 'vitest'
import { TekrarSuzgeci } from './tekrar_suzgeci.ts'

/** Pictures as [ms, codes in it], and the codes that should be passed on, one text for each picture. */
test.each([
  [
    'a code that stays in sight counts once',
    [
      [0, 'A'],
      [1000, 'A'],
      [2000, 'A'],
    ],
    ['A', '', ''],
  ],
  [
    'a code that was away long enough counts again',
    [
      [0, 'A'],
      [1600, 'A'],
    ],
    ['A', 'A'],
  ],
  [
    'another code in between lets it count again',
    [
      [0, 'A'],
      [400, 'B'],
      [800, 'A'],
    ],
    ['A', 'B', 'A'],
  ],
  [
    'side by side, each counts once',
    [
      [0, 'AB'],
      [300, 'AB'],
      [600, 'BA'],
      [900, 'AB'],
    ],
    ['AB', '', '', ''],
  ],
  [
    'side by side, with a picture in which only one of them was found',
    [
      [0, 'AB'],
      [300, 'A'],
      [600, 'B'],
      [900, 'A'],
      [1200, 'AB'],
    ],
    ['AB', '', '', '', ''],
  ],
  [
    'found one by one at first, then side by side',
    [
      [0, 'A'],
      [100, 'B'],
      [200, 'AB'],
      [300, 'A'],
    ],
    ['A', 'B', '', ''],
  ],
  [
    'side by side, then away long enough',
    [
      [0, 'AB'],
      [1600, 'A'],
      [1700, 'B'],
      [1800, 'A'],
    ],
    ['AB', 'A', 'B', 'A'],
  ],
  [
    'blanks are no code and do not belong to one',
    [
      [0, ' '],
      [100, 'A'],
      [200, 'A '],
    ],
    ['', 'A', ''],
  ],
] as [string, [number, string][], string[]][])('%s', (_, resimler, beklenen) => {
  const suzgec = new TekrarSuzgeci()
  const gecenler = resimler.map(([an, kodlar]) =>
    suzgec.yeniler(kodlar.length === 2 && kodlar.trim().length === 2 ? [...kodlar] : [kodlar], an).join(''),
  )
  expect(gecenler).toEqual(beklenen)
})
