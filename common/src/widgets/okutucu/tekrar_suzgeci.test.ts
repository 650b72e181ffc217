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
      [0, 'A+B'],
      [300, 'A+B'],
      [600, 'B+A'],
      [900, 'A+B'],
    ],
    ['A+B', '', '', ''],
  ],
  [
    'side by side, with a picture in which only one of them was found',
    [
      [0, 'A+B'],
      [300, 'A'],
      [600, 'B'],
      [900, 'A'],
      [1200, 'A+B'],
    ],
    ['A+B', '', '', '', ''],
  ],
  [
    'found one by one at first, then side by side',
    [
      [0, 'A'],
      [100, 'B'],
      [200, 'A+B'],
      [300, 'A'],
    ],
    ['A', 'B', '', ''],
  ],
  [
    'side by side, then away long enough',
    [
      [0, 'A+B'],
      [1600, 'A'],
      [1700, 'B'],
      [1800, 'A'],
    ],
    ['A+B', 'A', 'B', 'A'],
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
  const gecenler = resimler.map(([an, kodlar]) => suzgec.yeniler(kodlar.split('+'), an).join('+'))
  expect(gecenler).toEqual(beklenen)
})
