import type { ReactNode } from 'react'
import { klavyeyiKapat, useKlavyeAcik } from '../temel/klavye.ts'
import { BolumBasligi } from './bolum_basligi.tsx'
import s from './form_sayfasi.module.css'

interface Ozellikler {
  children: ReactNode
  /** Stays at the lower edge; gives its room to the on-screen keyboard while that is open. */
  altCubuk?: ReactNode
}

/** The scrolling column of a form below the bar of its page. */
export function FormSayfasi({ children, altCubuk }: Ozellikler) {
  const klavyeAcik = useKlavyeAcik()
  return (
    <>
      <div className={s.govde} onTouchMove={klavyeyiKapat}>
        <div className={s.alanlar}>{children}</div>
      </div>
      {!klavyeAcik && altCubuk}
    </>
  )
}

/** Fields that belong together, under a heading. */
export function FormKarti({ baslik, children }: { baslik: string; children: ReactNode }) {
  return (
    <section className={s.kart}>
      <BolumBasligi baslik={baslik} />
      <div className={s.kartAlanlari}>{children}</div>
    </section>
  )
}
