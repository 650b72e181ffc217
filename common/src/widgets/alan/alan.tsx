import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { siniflar } from '#common/theme/siniflar.ts'
import s from './alan.module.css'
import { hataliAlan } from './hatali_alan.ts'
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
  son?: ReactNode
}

export function AlanCercevesi(o: CerceveOzellikleri) {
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
      <AlanNotu id={`${o.id}-not`} hata={o.hata} aciklama={o.aciklama} />
    </div>
  )
}

interface NotOzellikleri extends Pick<AlanOzellikleri, 'hata' | 'aciklama'> {
  id?: string | undefined
}

/**
 * Says below a field what is wrong with it, and describes it. So it is heard by whoever comes to the field; only who is
 * there already has to be told.
 */
export function AlanNotu({ id, hata, aciklama }: NotOzellikleri) {
  const yazi = useRef<HTMLSpanElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another fault is told anew
  useLayoutEffect(() => {
    const alan = yazi.current?.closest('[data-hatali]')
    if (yazi.current) yazi.current.role = alan?.contains(document.activeElement) ? 'alert' : null
  }, [hata])
  const not = hata ?? aciklama
  return (
    not && (
      <span ref={yazi} id={id} className={s.not}>
        {not}
      </span>
    )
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
