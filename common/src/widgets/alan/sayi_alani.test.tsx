/*
 * Checks how a number field treats typing, scanner bursts, pasted text and a value that changes
 * from outside. A small wrapper holds the value, reports every text it is given to a shared mock,
 * and has a button that resets it. The tests look separately at what the field shows and at what
 * its owner was told, because typed keys are on show at once but are passed on only after a pause.
 */
import { useState } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { bekle } from '#common/core/test/bekle.ts'
import { guardHandScans } from '#common/platform/gezinme/hand_scan.ts'
import { SayiAlani } from './sayi_alani.tsx'

const degisti = vi.fn()
const giris = page.getByLabelText('Adet')

/** A number that something else than its field may change. */
function Alan({ ilk }: { ilk: string }) {
  const [deger, setDeger] = useState(ilk)
  // Only what the field itself reports passes through here; the reset button sets the state
  // directly and leaves no call in the mock.
  const yaz = (metin: string) => {
    degisti(metin)
    setDeger(metin)
  }
  return (
    <>
      <SayiAlani
        etiket="Adet"
        deger={deger}
        onDegisti={yaz}
        enFazla={9}
        fazlaMi={(metin) => Number(metin) > 99_999}
      />
      {/* The focus stays where it is. */}
      <button type="button" onPointerDown={(olay) => olay.preventDefault()} onClick={() => setDeger('1')}>
        Sıfırla
      </button>
    </>
  )
}

/**
 * Starts every test with an empty mock. The function that `guardHandScans` returns runs when the
 * test ends, so the guard does not stay on for the next one.
 */
async function ac(ilk: string) {
  degisti.mockClear()
  onTestFinished(guardHandScans())
  await render(<Alan ilk={ilk} />)
}

async function elleYaz(metin: string) {
  for (const harf of metin) {
    await userEvent.keyboard(harf)
    await bekle(50)
  }
}

/** Types as a scanner does, all at one moment: a busy machine would make a hand of it. */
async function okut(kod: string) {
  const timeStamp = performance.now()
  for (const key of [...kod, 'Enter']) {
    const tus = new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true })
    // An event's `timeStamp` is read-only, so an own property has to cover it.
    giris.element().dispatchEvent(Object.defineProperty(tus, 'timeStamp', { value: timeStamp }))
    // A dispatched key event writes nothing by itself, so the text is inserted separately.
    if (key !== 'Enter') document.execCommand('insertText', false, key)
    await Promise.resolve()
  }
}

test('what is typed replaces the value, whether the field was tapped, or its value has changed meanwhile', async () => {
  await ac('1')
  await giris.click()
  await elleYaz('12')
  await expect.poll(() => degisti.mock.lastCall).toEqual(['12'])
  await page.getByRole('button', { name: 'Sıfırla' }).click()
  await expect.element(giris).toHaveValue('1')
  // Also whoever taps at once after typing goes on where they were.
  await userEvent.keyboard('3')
  // The click first passes on the held '3', which the field then knows as typed and does not
  // select. The 4 is therefore added to it.
  await giris.click()
  await elleYaz('4')
  await expect.element(giris).toHaveValue('34')
})

test.each(['', '12'])('a code that a hand scanner typed into %j was never there', async (once) => {
  await ac('7')
  await giris.click()
  await elleYaz(once)
  // With '' nothing was typed, so the fallback matches at once; with '12' this waits until the
  // pause is over and the text has been passed on.
  await expect.poll(() => degisti.mock.lastCall?.[0] ?? '').toBe(once)
  degisti.mockClear()
  await okut('8699207248630')
  await expect.element(giris).toHaveValue(once || '7')
  expect(degisti).not.toHaveBeenCalled()
  // One more key shows what the scan left selected: the untouched 7 is selected again and gives
  // way to '5', while '12' is kept and becomes '125'.
  await elleYaz('5')
  await expect.element(giris).toHaveValue(`${once}5`)
})

test('a field takes no more than it is for, but less of what it has', async () => {
  await ac('12345678')
  // 123456 is still above the limit of 99,999 but shorter than what was there, so it is taken.
  // After that the 9 is refused, two deletions leave '1234', and the 8 makes '12348', which fits.
  await giris.fill('123456')
  await expect.element(giris).toHaveValue('123456')
  await userEvent.keyboard('{End}9{Backspace}{Backspace}8')
  await expect.element(giris).toHaveValue('12348')
})

test('a button finds the number that is on show, however soon and by whatever it is pressed', async () => {
  await ac('1')
  await giris.click()
  await userEvent.keyboard('23')
  // Listens on the window in the bubbling phase, so it reads the mock after the field's own
  // capturing listener has run.
  const gorulen = new Promise((coz) => {
    addEventListener('click', () => coz(degisti.mock.lastCall), { once: true })
  })
  page
    .getByRole('button', { name: 'Sıfırla' })
    .element()
    .dispatchEvent(new MouseEvent('click', { bubbles: true }))
  // A bare click event moves no focus, so no blur can pass on '23' beforehand.
  expect(await gorulen).toEqual(['23'])
})

test.each([
  ['Toplam: ₺ 1 250,00', '1250,00'],
  ['100\r\n', '100'],
  // Two cells of a table are not one number.
  ['100\r\n200\r\n', '100 / 200'],
  ['-5', '-5'],
  // Too long for the field, which says so.
  ['0000000012', '0000000012'],
])('%j is pasted as %j', async (metin, sonuc) => {
  await ac('7')
  await giris.click()
  const clipboardData = new DataTransfer()
  clipboardData.setData('text', metin)
  // It must be cancelable: otherwise `dispatchEvent` would return true although the field had
  // inserted its own text, and the raw text would be inserted as well.
  const olay = new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true })
  // What the browser does unless it is kept from it.
  if (giris.element().dispatchEvent(olay)) document.execCommand('insertText', false, metin)
  await expect.element(giris).toHaveValue(sonuc)
  await expect.poll(() => degisti.mock.lastCall).toEqual([sonuc])
  // Undo brings back the 7 also where the field rewrote the text, because `execCommand` enters it
  // in the browser's undo history.
  await userEvent.keyboard('{Control>}z{/Control}')
  await expect.element(giris).toHaveValue('7')
})
