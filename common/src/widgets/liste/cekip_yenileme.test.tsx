/*
 * Drags a finger down from a filter chip twice, first with the page at its top and then scrolled
 * by 20 pixels, to tell a refresh from ordinary scrolling.
 */
import '#common/theme/tema.css'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { ortasi, parmakla } from '../test/dokunma.ts'
import { HizliSuzgecSatiri } from './hizli_suzgec_satiri.tsx'
import { Kaydirici } from './kaydirici.tsx'

test('a finger on the filters pulls a page that stands at its top, and scrolls any other', async () => {
  const yenile = vi.fn(async () => {})
  const { container } = await ekranAc(
    <div style={{ display: 'flex', height: 600 }}>
      <Kaydirici onYenile={yenile}>
        <HizliSuzgecSatiri suzgecler={[{ etiket: 'Tümü' }]} secili={undefined} onChanged={() => {}} />
        <div style={{ height: 2000 }} />
      </Kaydirici>
    </div>,
  )
  const kaydirici = container.querySelector('[data-ustte]')!
  const cip = page.getByRole('button', { name: 'Tümü' }).element()
  // 200 is well past the 110 at which letting go refreshes.
  await parmakla(ortasi(cip), { dy: 200 })
  await vi.waitFor(() => expect(yenile).toHaveBeenCalledOnce())
  kaydirici.scrollTop = 20
  // The attribute goes with the scroll event, which comes after the assignment.
  await vi.waitFor(() => expect(kaydirici.matches('[data-ustte]')).toBe(false))
  await parmakla(ortasi(cip), { dy: 200, dur: true })
  await vi.waitFor(() => expect(kaydirici.scrollTop).toBe(0))
  // Still the call from the first drag: away from the top the pull is refused.
  expect(yenile).toHaveBeenCalledOnce()
})
