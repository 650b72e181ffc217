import { type RefObject, useLayoutEffect, useRef } from 'react'
import { usePageGuard, useRouter } from '#common/platform/gezinme/react.ts'
import s from './pencere.module.css'

/** For the box of a sheet or dialog: it takes the focus, and while it is locked nobody leaves it. */
export function usePencere(kilitli = false): RefObject<HTMLDivElement | null> {
  const kutu = useRef<HTMLDivElement>(null)
  usePageGuard(() => !kilitli)
  useLayoutEffect(() => {
    if (!kutu.current?.contains(document.activeElement)) kutu.current?.focus({ preventScroll: true })
  }, [])
  return kutu
}

/** Dims what lies behind a sheet or dialog. A tap on it means back, unless it is told to do nothing. */
export function Perde({ kapatmaz }: { kapatmaz?: boolean | undefined }) {
  const router = useRouter()
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: the back key and Escape do the same
    <div className={s.perde} onClick={kapatmaz ? undefined : () => void router.back()} />
  )
}
