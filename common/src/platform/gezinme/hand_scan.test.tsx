/*
 * Plays key presses into a small form in a real browser and checks where a scanned code ends up,
 * as against typed text. Form holds a button plus number, text and code fields; Codes adds the
 * field that scans are meant for. Time stands still while one string of keys is sent and moves on
 * only when a test raises `at`, so the tests decide what counts as fast.
 */
import { type FormEvent, useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { SayiAlani } from '#common/widgets/alan/sayi_alani.tsx'
import { forScans } from './marks.ts'

const pressed = vi.fn()
const scanned = vi.fn()
/** When the next key is pressed, in ms. A busy machine would spoil real times. */
let at = 1000

beforeEach(() => {
  vi.clearAllMocks()
  // Keys sent in one go share one time: 0 ms for nine characters is within 8 × 40 ms, so they pass
  // for a scan. It takes a `function`, as an arrow would not get the event as `this`.
  vi.spyOn(KeyboardEvent.prototype, 'timeStamp', 'get').mockImplementation(function (this: Event) {
    // What no hand has pressed comes when a busy phone gets to it.
    return this.isTrusted ? at : at + 1000
  })
})
afterEach(() => vi.restoreAllMocks())

function Codes() {
  const [code, setCode] = useState('')
  const send = (event: FormEvent) => {
    event.preventDefault()
    scanned(code)
    // Emptied at once, so that the next code does not join this one.
    setCode('')
  }
  return (
    <form onSubmit={send}>
      <input
        {...forScans}
        aria-label="Barkod"
        value={code}
        onChange={({ target }) => setCode(target.value)}
      />
    </form>
  )
}

function Form({ codes }: { codes: boolean }) {
  const [values, setValues] = useState<Record<string, string>>({
    Tutar: '12',
    Adet: '3',
    Ad: '',
    Soyad: '',
    Kod: '12',
  })
  const field = (etiket: string) => ({
    etiket,
    deger: values[etiket]!,
    onDegisti: (deger: string) => setValues({ ...values, [etiket]: deger }),
  })
  return (
    <>
      <button type="button" onClick={pressed}>
        Kaydet
      </button>
      <SayiAlani {...field('Tutar')} />
      <SayiAlani {...field('Adet')} tam enFazla={4} />
      <MetinAlani {...field('Ad')} />
      <MetinAlani {...field('Soyad')} />
      <MetinAlani {...field('Kod')} klavye="kod" enFazla={13} />
      {codes && <Codes />}
    </>
  )
}

/**
 * A click would count as a press of the button.
 */
const focus = (element: ReturnType<typeof page.getByRole>) => (element.element() as HTMLElement).focus()
const field = (name: string) => page.getByRole('textbox', { name })

test('a scan presses no button and becomes no number, but goes to the field for codes', async () => {
  await ekranAc(<Form codes />)
  for (const place of [page.getByRole('button', { name: 'Kaydet' }), field('Tutar'), field('Adet')]) {
    focus(place)
    await userEvent.keyboard('8690 0012{Enter}')
    // The first code moved the focus to Barkod, so this one is typed there and its own Enter
    // submits it. Five characters are the fewest that pass for a scan.
    await userEvent.keyboard('M0180{Enter}')
    at += 1000
  }
  expect(scanned.mock.calls.flat()).toEqual(Array(3).fill(['8690 0012', 'M0180']).flat())
  expect(pressed).not.toHaveBeenCalled()
  await expect.element(field('Tutar')).toHaveValue('12')
  await expect.element(field('Adet')).toHaveValue('3')
})

test('without such a field it stays in one for texts, and is nothing elsewhere', async () => {
  await ekranAc(<Form codes={false} />)
  focus(field('Ad'))
  await userEvent.keyboard('86900012{Enter}')
  await expect.element(field('Ad')).toHaveValue('86900012')
  focus(field('Tutar'))
  // The Tab is let through although 12,50 is taken back, or the 3 would land in Tutar.
  await userEvent.keyboard('12,50{Tab}3')
  await expect.element(field('Tutar')).toHaveValue('12')
  await expect.element(field('Adet')).toHaveFocus()
  focus(page.getByRole('button', { name: 'Kaydet' }))
  await userEvent.keyboard('86900012{Enter}')
  expect(pressed).not.toHaveBeenCalled()
  // Past the pause, Enter no longer belongs to the scan and presses the button as usual.
  at += 1000
  await userEvent.keyboard('{Enter}')
  expect(pressed).toHaveBeenCalledOnce()
})

test.each(['{Enter}', '{Tab}', '{Enter}{Enter}', '{Tab}{Enter}', ''])(
  'with %j behind it, a scan becomes no amount, and a code as a whole',
  async (ending) => {
    await ekranAc(<Form codes />)
    // One character over the 13 that Kod allows: it must show up whole with the message, not cut
    // short.
    const code = '86900012345678'
    focus(field('Tutar'))
    await userEvent.keyboard(code + ending)
    await expect.element(field('Tutar')).toHaveValue('12')
    at += 1000
    focus(field('Kod'))
    await userEvent.keyboard(code + ending)
    await expect.element(field('Kod')).toHaveValue(code)
    await expect.element(page.getByText('En fazla 13 karakter olabilir.')).toBeVisible()

    at += 1000
    await field('Barkod').fill('12')
    await userEvent.keyboard(code + ending)
    // Submitting empties Barkod, so its value can be checked only when no key ends the scan.
    if (ending) await expect.poll(() => scanned.mock.lastCall).toEqual([code])
    else await expect.element(field('Barkod')).toHaveValue(code)
    expect(pressed).not.toHaveBeenCalled()
  },
)

test('a reader of identity cards goes from text to text with a Tab, or past one with two', async () => {
  await ekranAc(<Form codes />)
  focus(field('Ad'))
  // The first Tab after Yılmaz leads to Kod, the second past it to Barkod.
  await userEvent.keyboard('Mehmet{Tab}Yılmaz{Tab}{Tab}')
  await expect.element(field('Ad')).toHaveValue('Mehmet')
  await expect.element(field('Soyad')).toHaveValue('Yılmaz')
  await expect.element(field('Barkod')).toHaveFocus()
  expect(scanned).not.toHaveBeenCalled()
})

test('what a hand types is left alone', async () => {
  await ekranAc(<Form codes />)
  focus(field('Tutar'))
  // Eight digits 60 ms apart take 420 ms, more than the 7 × 40 = 280 allowed for a scan.
  for (const digit of '12345678') {
    await userEvent.keyboard(digit)
    at += 60
  }
  await userEvent.keyboard('{Enter}')
  await expect.element(field('Tutar')).toHaveValue('12345678')
  expect(scanned).not.toHaveBeenCalled()
})
