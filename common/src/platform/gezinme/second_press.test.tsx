/*
 * Mounts small screens in which a press changes what lies under the finger, presses again by
 * finger, mouse or key, and counts the deeds that got through. Components report each deed to the
 * one mock `done`, so a test clears it before it mounts anything. Where a deed ends with an
 * answer, the component leaves it in `answer`, and the test decides when it comes. The times of
 * the taps lie on either side of the waits `look` (1000 ms) and `glance` (500 ms) in
 * second_press.ts.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { dokun, ikiKezDokun, ortasi, parmakla } from '#common/widgets/test/dokunma.ts'
import { harmless } from './marks.ts'
import { useOverlays } from './react.ts'

const done = vi.fn()
const button = (name: string) => page.getByRole('button', { name })

/**
 * The opener itself does not call `done`, so a single call would already mean that the second tap
 * reached "Sil". That button fills its container, to lie under the same point.
 */
function Sheet({ name = 'Aç' }) {
  const overlays = useOverlays()
  const open = () =>
    overlays.open(() => (
      <button type="button" style={{ position: 'absolute', inset: 0 }} onClick={done}>
        Sil
      </button>
    ))
  return (
    <button type="button" onClick={open}>
      {name}
    </button>
  )
}

/**
 * Rows are keyed by name: once "Bir" goes, the node of "İki" moves up 48 px to where the finger
 * still is.
 */
function Rows() {
  const [rows, setRows] = useState(['Bir', 'İki', 'Üç'])
  const remove = (row: string) => {
    done()
    setRows(rows.filter((other) => other !== row))
  }
  return rows.map((row) => (
    <button key={row} type="button" style={{ display: 'block', height: 48 }} onClick={() => remove(row)}>
      {row}
    </button>
  ))
}

/** React keeps the node of the button, which now does something else. */
function Replaced() {
  // Saving does not count; only "Yeniden gönder" calls `done`.
  const [saved, setSaved] = useState(false)
  return saved ? (
    <button type="button" onClick={done}>
      Yeniden gönder
    </button>
  ) : (
    <button type="button" onClick={() => setSaved(true)}>
      Kaydet
    </button>
  )
}

/**
 * The node and its text stay; only the checked state tells that a second press would undo the
 * first.
 */
function Switch() {
  const [on, setOn] = useState(false)
  const change = () => {
    done()
    setOn(!on)
  }
  return (
    <label>
      Bildirim <input type="checkbox" checked={on} onChange={change} />
    </label>
  )
}

/**
 * The count stands outside the buttons, so their text stays the same and quick repetition goes
 * through.
 */
function Stepper() {
  const [count, setCount] = useState(0)
  const by = (step: number) => () => {
    done()
    setCount(count + step)
  }
  return (
    <>
      <button type="button" onClick={by(-1)}>
        −
      </button>
      <button type="button" onClick={by(1)}>
        +
      </button>
      {count}
    </>
  )
}

// The last column is how many deeds a double tap may do: 1 where the first tap counts itself, 2
// only where both are meant.
test.each([
  ['a sheet that it opened', Sheet, 'Aç', 0],
  ['the row that moved up', Rows, 'Bir', 1],
  ['a button that took the place of the first', Replaced, 'Kaydet', 0],
  ['a switch that has just moved', Switch, 'Bildirim', 1],
  ['the same button again', Stepper, '+', 2],
])('the second tap and %s', async (_, Example, name, times) => {
  const show = async () => {
    done.mockClear()
    const shown = await ekranAc(<Example />)
    return { ...shown, place: shown.getByText(name, { exact: true }).element() }
  }
  // Each round mounts afresh, since the first tap has already changed the screen.
  const touched = await show()
  await ikiKezDokun(ortasi(touched.place))
  expect(done, 'by finger').toHaveBeenCalledTimes(times)
  await touched.unmount()

  const clicked = await show()
  await userEvent.dblClick(clicked.place)
  expect(done, 'by mouse').toHaveBeenCalledTimes(times)
})

test('what the user has seen and a neighbour wait for nothing', async () => {
  done.mockClear()
  await ekranAc(
    <>
      <Stepper />
      <div style={{ height: 100 }} />
      <Rows />
    </>,
  )
  // 1200 ms is longer than the full wait, so "İki", which moved up, goes as well.
  await ikiKezDokun(ortasi(button('Bir').element()), 1200)
  expect(done).toHaveBeenCalledTimes(2)

  // Measured before the first tap, so that nothing delays the second.
  const [x, y] = ortasi(button('+').element())
  await parmakla(ortasi(button('−').element()), { adim: 0 })
  await parmakla([x, y], { adim: 0 })
  await vi.waitFor(() => expect(done).toHaveBeenCalledTimes(4))
})

let answer = () => {}

/** The row goes with the answer, which may come late. */
function Reminders({ late }: { late: boolean }) {
  const [rows, setRows] = useState(['Bir', 'İki', 'Üç', 'Dört', 'Beş'])
  const complete = (row: string) => {
    done(row)
    // Filters the rows present when the answer comes, not those of the render that was pressed.
    answer = () => setRows((present) => present.filter((other) => other !== row))
    if (!late) answer()
  }
  return rows.map((row) => (
    <div key={row} style={{ display: 'flex', height: 48 }}>
      <button
        type="button"
        aria-label="Tamamlandı işaretle"
        style={{ width: 48 }}
        onClick={() => complete(row)}
      />
      {row}
    </div>
  ))
}

function Pages() {
  const [page, setPage] = useState(3)
  const back = () => {
    done(page)
    setPage(page - 1)
  }
  // The key gives each page a new button, which would have to wait without the `harmless` mark.
  return (
    <header key={page}>
      <button type="button" onClick={back} {...harmless}>
        Geri
      </button>
    </header>
  )
}

test('whoever goes back page by page need not wait at all', async () => {
  done.mockClear()
  await ekranAc(<Pages />)
  await dokun(ortasi(button('Geri').element()), [0, 200, 400])
  expect(done.mock.calls.join(' ')).toBe('3 2 1')
})

/** While it saves, a colleague changes what is agreed to. */
function Save() {
  const [busy, setBusy] = useState(false)
  const save = () => {
    done()
    answer = () => setBusy(false)
    setBusy(true)
  }
  return (
    <button type="button" disabled={busy} onClick={save}>
      Kaydet
    </button>
  )
}

// The answer comes at 100 ms and the wait runs from there: 700 is too early, 1300 is past about
// 1100.
test.each([
  [700, 1],
  [1300, 2],
])(
  'a button that was busy, and is pressed again after %d ms, has been pressed %d times',
  async (ms, times) => {
    const taps = [0, [100, () => answer()], ms] as const
    done.mockClear()
    await ekranAc(<Save />)
    await dokun(ortasi(button('Kaydet').element()), taps)
    expect(done).toHaveBeenCalledTimes(times)
  },
)

test('the Enter key is a press like any other, and counts once however long it is held', async () => {
  done.mockClear()
  await ekranAc(
    <>
      <Stepper />
      <Save />
    </>,
  )
  button('+').element().focus()
  // Holds the key down for five keydowns; the repeats must not press again.
  await userEvent.keyboard('{Enter>5/}')
  expect(done).toHaveBeenCalledTimes(1)
  await userEvent.keyboard('{Enter}{Enter}')
  expect(done).toHaveBeenCalledTimes(3)

  button('Kaydet').element().focus()
  await userEvent.keyboard('{Enter}')
  answer()
  // Without the focus the next Enter would miss the button, and the unchanged count would prove
  // nothing.
  await expect.element(button('Kaydet')).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  expect(done).toHaveBeenCalledTimes(4)
})

test('a slow double tap does not press the button of the same name in the sheet that it opened', async () => {
  done.mockClear()
  await ekranAc(<Sheet name="Sil" />)
  await dokun(ortasi(button('Sil').element()), [0, 650])
  expect(done).not.toHaveBeenCalled()
})

// At a steady 900 ms the second tap is refused but shortens the wait to 500, so the taps at 1800
// and 2700 count: four taps, three rows. In the late case the next row is only 200 ms old when
// tapped.
test.each([
  ['a slow double tap', false, [0, 850], 'Bir'],
  ['whoever had to wait for the answer', true, [0, [900, () => answer()], 1100], 'Bir'],
  ['whoever goes on at that pace', false, [0, 900, 1800, 2700], 'Bir İki Üç'],
  ['whoever looks first', false, [0, 1500, 3000], 'Bir İki Üç'],
] as const)('%s: what looks the same comes under the finger', async (_, late, taps, expected) => {
  done.mockClear()
  await ekranAc(<Reminders late={late} />)
  await dokun(ortasi(button('Tamamlandı işaretle').first().element()), taps)
  expect(done.mock.calls.join(' ')).toBe(expected)
})
