/*
 * Checks in a real browser that `UzunSatirlar` draws its rows in steps as the reader scrolls, and
 * that rows keep their DOM nodes when the group before them disappears.
 */
import '#common/theme/tema.css'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { Kaydirici } from './kaydirici.tsx'
import { UzunSatirlar } from './uzun_satirlar.tsx'

test('of a long list only as much is drawn as the reader has come to', async () => {
  const satirlar = Array.from({ length: 400 }, (_, i) => ({ id: `${i}` }))
  // 60 rows of 57 px make 3420 px in a frame of 600, so the end of the first step starts well out
  // of sight.
  await ekranAc(
    <div style={{ display: 'flex', flexDirection: 'column', height: 600 }}>
      <Kaydirici>
        <UzunSatirlar
          satirlar={satirlar}
          baslik={({ id }) => (id < '2' ? 'Önce' : 'Sonra')}
          satirOlustur={({ id }) => <p style={{ height: 57 }}>{`Satır ${id}`}</p>}
        />
      </Kaydirici>
    </div>,
  )
  const cizilen = () => page.getByText(/^Satır/).elements()
  await expect.poll(() => cizilen().length).toBe(60)
  await expect
    .poll(() => {
      // Each poll brings the last drawn row into view, which calls for the next step: 60, 120 and
      // so on to 360, then 400, where the rows end.
      cizilen().at(-1)?.scrollIntoView()
      return cizilen().length
    })
    .toBe(400)
})

test('the first group goes, and the rows after it keep the focus', async () => {
  const liste = (...idler: string[]) => (
    <UzunSatirlar
      satirlar={idler.map((id) => ({ id }))}
      baslik={({ id }) => `Grup ${id}`}
      satirOlustur={({ id }) => <button type="button">{id}</button>}
    />
  )
  const ekran = await ekranAc(liste('1', '2', '3'))
  const iki = page.getByRole('button', { name: '2' }).element()
  iki.focus()
  await ekran.rerender(liste('2', '3'))
  // Waits until the new rows are on the page; before that the focus check would pass on the old
  // ones.
  await expect.element(page.getByRole('button', { name: '1' })).not.toBeInTheDocument()
  expect(document.activeElement).toBe(iki)
})
