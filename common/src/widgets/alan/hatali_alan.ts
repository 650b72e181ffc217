import { afterPaint } from '#common/platform/after_paint.ts'

/** What a field carries while its input keeps the form from being saved. */
export const hataliAlan = (hata: string | undefined) => ({ 'data-hatali': hata })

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
