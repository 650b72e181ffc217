import { afterPaint } from '#common/platform/after_paint.ts'

/** What a field carries while its input keeps the form from being saved. */
export const hataliAlan = (hata: string | undefined) => ({ 'data-hatali': hata !== undefined || undefined })

/** Leads to the first such field of the form on top, which may be far above the button that did not save it. */
export function ilkHatayaGit(): void {
  afterPaint(() => {
    const alanlar = [...document.querySelectorAll('[data-hatali]')]
    const ilk = alanlar.find((alan) => !alan.closest('[inert]'))
    ilk?.scrollIntoView({ block: 'center' })
    ilk?.querySelector<HTMLElement>('input, textarea, select, button')?.focus({ preventScroll: true })
  })
}

/** What a save button does: it saves, or shows what keeps the form from being saved. */
export function kaydetYaDaGoster(kaydet: (() => void) | undefined): (() => void) | undefined {
  return (
    kaydet &&
    (() => {
      kaydet()
      ilkHatayaGit()
    })
  )
}
