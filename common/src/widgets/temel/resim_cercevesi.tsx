import type { ReactNode } from 'react'
import s from './resim_cercevesi.module.css'

/** Shows a picture whole, whichever way it was held, or whatever stands in its place. */
export function ResimCercevesi({ formda, children }: { formda?: boolean; children: ReactNode }) {
  return (
    <div className={s.cerceve} data-formda={formda}>
      {children}
    </div>
  )
}
