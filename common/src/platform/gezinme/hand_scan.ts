import { pause } from './marks.ts'
import { refuse } from './refuse.ts'

/** The most that a hand scanner needs from key to key, in ms. No hand keeps that up. */
const fast = 40
/** For so long a scanner may falter, in ms. Its code goes on afterwards. */
const faltering = 300
/** As many characters as a hand may mash at once. */
const mashed = 4

const textField = 'textarea, input:not([type=checkbox], [type=radio], [type=file])'

const scanField = 'input[data-for-scans]:not([inert] *)'
const codeField = '[data-for-codes], [data-for-scans]'
const numberField = '[data-for-numbers]'
const otherField = `:not(${codeField}, ${numberField})`

interface Typing {
  text: string
  from: number
  at: number
  /** Where it is typed, and what stood there until then. */
  field: HTMLInputElement | undefined
  before: string
  /** A key has ended it. */
  ended?: boolean
}

/**
 * A hand scanner is a keyboard: its code goes to whatever has the focus, as a rule with an Enter or a Tab behind it.
 * That one may press no button, and the code must become no amount, nor a part of another code. Where there is a field
 * for codes, it gets them.
 */
export function guardHandScans(): () => void {
  let typing: Typing | undefined
  let timer: ReturnType<typeof setTimeout> | undefined

  const pressed = (event: KeyboardEvent) => {
    const { key, timeStamp: at } = event
    if (/^(Shift|Control|Alt)/.test(key)) return
    if (typing && at - typing.at > (isFast(typing) ? faltering : pause)) typing = undefined
    // One has led on from a text already: another one passes a field by.
    if (key === 'Tab' && typing?.ended && typing.field?.matches(otherField)) typing = undefined
    if (key.length === 1 && !event.repeat) {
      if (!typing || typing.ended) typing = begin(at)
      // On a button a blank is a press.
      else if (key === ' ' && !typing.field) refuse(event)
      typing.text += key
      typing.at = at
      clearTimeout(timer)
      timer = setTimeout(settle, pause, typing)
    } else if (typing && isScan(typing) && /^(Enter|Tab)$/.test(key)) {
      const scan = typing
      clearTimeout(timer)
      // Some send two of them.
      if (scan.ended) refuse(event)
      else end(scan, event)
      // The key that this may have pressed came here as well.
      typing = Object.assign(scan, { ended: true, at })
    } else typing = undefined
  }
  document.addEventListener('keydown', pressed, true)
  return () => {
    clearTimeout(timer)
    document.removeEventListener('keydown', pressed, true)
  }
}

function begin(at: number): Typing {
  const focused = document.activeElement
  const field = focused?.matches(textField) ? (focused as HTMLInputElement) : undefined
  return { text: '', from: at, at, field, before: field?.value ?? '' }
}

function isFast({ text, from, at }: Typing): boolean {
  return at - from <= (text.length - 1) * fast
}

function isScan(typing: Typing): boolean {
  return typing.text.length > mashed && isFast(typing)
}

/** Has the field hold what it should, however much of the code has come so far. */
function settle(typing: Typing): void {
  const { field, text, before } = typing
  if (!field || !isScan(typing)) return
  const { value } = field
  if (field.matches(numberField)) write(field, before)
  // An empty one has been handed over meanwhile.
  else if (field.matches(codeField) && value && value !== text && (before || text.startsWith(value)))
    write(field, text, text)
}

function end(typing: Typing, event: KeyboardEvent): void {
  const { field, text } = typing
  settle(typing)
  if (field && !field.matches(numberField)) {
    // Readers of identity cards write one text after the other.
    if (event.key === 'Enter' || field.matches(otherField)) return
    refuse(event)
    enter(field)
    return
  }
  const target = document.querySelector<HTMLInputElement>(scanField)
  // Else what comes next would stand in for the number.
  if (!target && field && event.key === 'Tab') return
  refuse(event)
  if (!target) return
  target.focus({ preventScroll: true })
  write(target, text, text)
  target.form?.requestSubmit()
}

/** Does what the Enter key would. */
function enter(field: HTMLInputElement): void {
  const key = new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true })
  if (field.dispatchEvent(key)) field.form?.requestSubmit()
}

/** As if it had been typed, or put in as a whole: React hears of no other change. */
function write(field: HTMLInputElement, text: string, data?: string): void {
  const { set } = Object.getOwnPropertyDescriptor(Object.getPrototypeOf(field), 'value')!
  set!.call(field, text)
  field.dispatchEvent(new InputEvent('input', { bubbles: true, data: data ?? null }))
}
