import type { ReactNode } from 'react'
import { siniflar } from '#common/theme/siniflar.ts'
import s from './alan.module.css'
import { hataliAlan, useHataYazisi } from './hatali_alan.ts'
import { ZorunluEtiket } from './zorunlu_etiket.tsx'

/** What every input field has around its input. */
export interface AlanOzellikleri {
  /** Stands in the field while it is empty and on its border afterwards. */
  etiket: string
  zorunlu?: boolean
  /** What is wrong with the input; replaces the note. */
  hata?: string | undefined
  /** A note below the field. */
  aciklama?: string | undefined
  kapali?: boolean
}

interface CerceveOzellikleri extends AlanOzellikleri {
  /** Id of the input. */
  id: string
  children: ReactNode
  /** At the end of the field. */
  son?: ReactNode
}

export function AlanCercevesi(o: CerceveOzellikleri) {
  const not = o.hata ?? o.aciklama
  const yazi = useHataYazisi<HTMLParagraphElement>(o.hata)
  return (
    <div className={siniflar(s.alan, o.kapali && s.kapali)} {...hataliAlan(o.hata)}>
      <div className={s.kutu}>
        <div className={s.govde}>
          {o.children}
          <label className={s.etiket} htmlFor={o.id}>
            {o.zorunlu ? <ZorunluEtiket etiket={o.etiket} /> : o.etiket}
          </label>
        </div>
        {o.son}
      </div>
      {not && (
        <p ref={yazi} id={`${o.id}-not`} className={s.not}>
          {not}
        </p>
      )}
    </div>
  )
}

/** Tells a screen reader what the frame shows around the input. */
export function alanAria({ zorunlu, hata, aciklama }: AlanOzellikleri, id: string) {
  return {
    'aria-required': zorunlu || undefined,
    'aria-invalid': hata !== undefined || undefined,
    'aria-describedby': (hata ?? aciklama) ? `${id}-not` : undefined,
  }
}
