import { useId } from 'react'
import { AlanNotu } from './alan.tsx'
import { hataliAlan } from './hatali_alan.ts'
import s from './secim_cipleri.module.css'
import { ZorunluEtiket } from './zorunlu_etiket.tsx'

interface Ozellikler<T extends string> {
  etiket: string
  zorunlu?: boolean
  secenekler: readonly { deger: T; metin: string; kapali?: boolean }[]
  secili: T | undefined
  /** Also called for the chip that is chosen already. */
  onSec: (deger: T) => void
  /** A note below the chips. */
  aciklama?: string | undefined
  hata?: string | undefined
}

/** A form field with a few short choices that are all in sight, on as many lines as they need. */
export function SecimCipleri<T extends string>(o: Ozellikler<T>) {
  const id = useId()
  const aciklayan = o.hata && `${id}-hata`
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset has no box of its own here
    <div className={s.alan} role="group" aria-labelledby={id} {...hataliAlan(o.hata)}>
      <span id={id} className={s.etiket}>
        {o.zorunlu ? <ZorunluEtiket etiket={o.etiket} /> : o.etiket}
      </span>
      <div className={s.cipler}>
        {o.secenekler.map(({ deger, metin, kapali }) => (
          <button
            key={deger}
            type="button"
            className={s.dugme}
            aria-pressed={deger === o.secili}
            aria-describedby={aciklayan}
            disabled={kapali}
            onClick={() => o.onSec(deger)}
          >
            <span className={s.cip}>{metin}</span>
          </button>
        ))}
      </div>
      {o.aciklama && <small>{o.aciklama}</small>}
      <AlanNotu id={aciklayan} hata={o.hata} />
    </div>
  )
}
