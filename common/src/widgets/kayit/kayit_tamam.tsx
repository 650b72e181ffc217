import { useEffect, useRef } from 'react'
import { afterPaint } from '#common/platform/after_paint.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaIcon } from '../temel/norva_icon.tsx'
import s from './kayit_tamam.module.css'

/** The good news at the head of what has just been saved. It takes the focus: who does not hear of it saves again. */
export function KayitTamam({ mesaj }: { mesaj: string }) {
  const yazi = useRef<HTMLHeadingElement>(null)
  useEffect(() => afterPaint(() => yazi.current?.focus({ preventScroll: true })), [])
  return (
    <h2 ref={yazi} tabIndex={-1} className={s.tamam}>
      <NorvaIcon ikon={AppIcons.check} />
      {mesaj}
    </h2>
  )
}
