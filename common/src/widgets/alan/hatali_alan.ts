import { type RefObject, useLayoutEffect, useRef } from 'react'
import { afterPaint } from '#common/platform/after_paint.ts'

/** What a field carries while its input keeps the form from being saved. */
export const hataliAlan = (hata: string | undefined) => ({ 'data-hatali': hata })

/**
 * For the text that says what is wrong with a field, and describes it. So it is heard by whoever comes to the field;
 * only who is there already has to be told.
 */
export function useHataYazisi<T extends HTMLElement>(hata: string | undefined): RefObject<T | null> {
  const yazi = useRef<T>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another fault is told anew
  useLayoutEffect(() => {
    const alan = yazi.current?.closest('[data-hatali]')
    if (yazi.current) yazi.current.role = alan?.contains(document.activeElement) ? 'alert' : null
  }, [hata])
  return yazi
}

/** Leads to the first such field of the form on top, which may be far above the button that did not save it. */
export function ilkHatayaGit(): void {
  afterPaint(() => {
    const alanlar = [...document.querySelectorAll('[data-hatali]')]
    const ilk = alanlar.find((alan) => !alan.closest('[inert]'))
    ilk?.scrollIntoView({ block: 'center' })
    ilk?.querySelector<HTMLElement>('input, textarea, select, button')?.focus({ preventScroll: true })
  })
}

/** What an input carries whose text is too long. */
export const sigmayan = { 'data-sigmayan': '' }

/** What the first field of the form on top says whose text is too long: whoever hands over what was typed asks this. */
export function uzunMetin(): string | undefined {
  const ilk = document.querySelector('[data-sigmayan]:not([inert] *)')
  return ilk?.closest<HTMLElement>('[data-hatali]')?.dataset.hatali
}
