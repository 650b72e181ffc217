/** The most that a hand scanner needs from key to key, in ms. No hand keeps that up. */
const fast = 40
/** A pause after which another text begins, in ms. */
export const pause = 100
/** As many characters as a hand may mash at once. */
const mashed = 4

const textField = 'textarea, input:not([type=checkbox], [type=radio], [type=file])'

/** For the field of a page that is meant for scanned codes: they get there wherever the focus is. */
export const forScans = { 'data-for-scans': '' }
const scanField = 'input[data-for-scans]:not([inert] *)'

/** For fields whose digits are a number: no code belongs there. */
export const forNumbers = { 'data-for-numbers': '' }
const numberField = '[data-for-numbers]'

interface Typing {
  text: string
  from: number
  at: number
  /** What the field held until then. */
  before: string
}

/**
 * A hand scanner is a keyboard: its code and an Enter go to whatever has the focus. The Enter may press no button,
 * and the code must not become an amount or a quantity. Where there is a field for codes, it gets them.
 */
export function guardHandScans(): () => void {
  let typing: Typing | undefined
  const pressed = (event: KeyboardEvent) => {
    const { key, timeStamp: at } = event
    const focused = document.activeElement
    const field = focused?.matches(textField) ? (focused as HTMLInputElement) : undefined
    if (/^(Shift|Control|Alt)/.test(key)) return
    if (key.length === 1 && !event.repeat) {
      if (!typing || at - typing.at > pause) typing = { text: '', from: at, at, before: field?.value ?? '' }
      // On a button a blank is a press.
      else if (key === ' ' && !field) refuse(event)
      typing.text += key
      typing.at = at
      return
    }
    const typed = typing
    typing = undefined
    if (key !== 'Enter' || !typed || typed.text.length <= mashed) return
    if (at - typed.from > typed.text.length * fast || (field && !field.matches(numberField))) return
    refuse(event)
    if (field) write(field, typed.before)
    const target = document.querySelector<HTMLInputElement>(scanField)
    if (!target) return
    target.focus({ preventScroll: true })
    write(target, typed.text)
    target.form?.requestSubmit()
  }
  document.addEventListener('keydown', pressed, true)
  return () => document.removeEventListener('keydown', pressed, true)
}

function refuse(event: Event): void {
  event.preventDefault()
  event.stopPropagation()
}

/** As if it had been typed: React hears of no other change. */
function write(field: HTMLInputElement, text: string): void {
  const { set } = Object.getOwnPropertyDescriptor(Object.getPrototypeOf(field), 'value')!
  set!.call(field, text)
  field.dispatchEvent(new Event('input', { bubbles: true }))
}
