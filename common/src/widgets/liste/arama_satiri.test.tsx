/*
 * Checks in a browser what Enter leads to: which texts are reported, what the next key replaces
 * and whether the field keeps the focus.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ekranAc } from '#common/core/test/ekran.tsx'
import type { PencereHali } from '#common/platform/cihaz/cihaz.ts'
import { pencereyiIzle } from '../temel/klavye.ts'
import { AramaSatiri } from './arama_satiri.tsx'

const alan = page.getByRole('textbox', { name: 'Ara' })

test('each code of a hand scanner takes the place of the last one, also after a click into the field', async () => {
  const arandi = vi.fn()
  // However slowly the keys arrive here, it is the Enter that searches.
  await ekranAc(<AramaSatiri ipucu="Ara" gecikme={60_000} onDegisti={arandi} />)
  await alan.click()
  await userEvent.keyboard('M0180{Enter}')
  await userEvent.keyboard('M0351{Enter}')
  await alan.click()
  await userEvent.keyboard('M0007{Enter}')
  expect(arandi.mock.calls).toEqual([['M0180'], ['M0351'], ['M0007']])
  // The second click is for a correction.
  await alan.click()
  // The click before this one selected the whole code and used up the mark that Enter had set.
  // This one only places the cursor, so the 1 is added to M0007.
  await alan.click()
  await userEvent.keyboard('{End}1')
  await expect.element(alan).toHaveValue('M00071')
})

test.each([false, true])(
  'the search key puts the on-screen keyboard away, with real keys: %s',
  async (gercekKlavye) => {
    const hal: PencereHali = { yaziOlcegi: 1, klavyeAcik: true, gercekKlavye }
    const birak = pencereyiIzle({
      dinle(degisti) {
        degisti(hal)
        // On release the window reports a closed keyboard and no real keys, so that the next case
        // does not start with this one's state.
        return () => degisti({ ...hal, klavyeAcik: false, gercekKlavye: false })
      },
    })
    await ekranAc(<AramaSatiri ipucu="Ara" onDegisti={() => {}} />)
    await alan.click()
    await userEvent.keyboard('{Enter}')
    expect(document.activeElement === alan.element()).toBe(gercekKlavye)
    birak()
  },
)
