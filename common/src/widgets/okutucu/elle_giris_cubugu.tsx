import { type FormEvent, type Ref, useLayoutEffect, useRef, useState } from 'react'
import { duzMetin } from '#common/core/model/metin.ts'
import { afterPaint } from '#common/platform/after_paint.ts'
import { forScans } from '#common/platform/gezinme/marks.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { gercekKlavyeVar } from '../temel/klavye.ts'
import { NorvaIcon } from '../temel/norva_icon.tsx'
import css from './elle_giris_cubugu.module.css'

interface Ozellikler {
  ipucu: string
  dugmeMetni: string
  mesgul: boolean
  gonder: (metin: string) => void
  ref?: Ref<HTMLFormElement>
}

/** For codes that the camera cannot read, and for hand scanners: those go on while an earlier code is handled. */
export function ElleGirisCubugu({ ipucu, dugmeMetni, mesgul, gonder, ref }: Ozellikler) {
  const [metin, setMetin] = useState('')
  const giris = useRef<HTMLInputElement>(null)
  const yazilan = duzMetin(metin).trim()
  // The digits below the bars are printed in groups.
  const kod = /^[\d ]+$/.test(yazilan) ? yazilan.replaceAll(' ', '') : yazilan
  useLayoutEffect(() => {
    if (gercekKlavyeVar()) return afterPaint(() => giris.current?.focus({ preventScroll: true }))
  }, [])
  const elle = (olay: FormEvent<HTMLFormElement>) => {
    olay.preventDefault()
    // Above the keyboard there is little room: the answer below has to be seen, too.
    olay.currentTarget.scrollIntoView({ block: 'nearest' })
    setMetin('')
    if (kod) gonder(kod)
  }
  return (
    <form ref={ref} className={css.cubuk} onSubmit={elle}>
      <NorvaIcon ikon={AppIcons.barcode} boyut={20} renk="var(--soluk-metin)" />
      <input
        {...forScans}
        ref={giris}
        className={css.giris}
        value={metin}
        onChange={(olay) => setMetin(olay.target.value)}
        onKeyDown={({ key, currentTarget }) => {
          // A disabled button keeps the browser from sending the form.
          if (key === 'Enter' && mesgul) currentTarget.form?.requestSubmit()
        }}
        placeholder={ipucu}
        aria-label={ipucu}
        enterKeyHint="send"
        autoComplete="off"
        autoCorrect="off"
        autoCapitalize="none"
        spellCheck={false}
      />
      <button type="submit" className={css.dugme} disabled={!kod || mesgul}>
        {dugmeMetni}
      </button>
    </form>
  )
}
