import { useId } from 'react'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaIcon } from '../temel/norva_icon.tsx'
import s from './alan.module.css'
import { AlanCercevesi, type AlanOzellikleri, alanAria } from './alan.tsx'

interface Ozellikler<T extends string> extends AlanOzellikleri {
  secenekler: readonly { deger: T; metin: string }[]
  /** Nothing is chosen yet where it is absent or not among the choices. */
  secili: T | undefined
  onDegisti: (deger: T) => void
  /** Shown while nothing is chosen. */
  ipucu?: string
}

/** A drop-down field for a few choices; the device shows its own list of them. */
export function AcilirSecim<T extends string>(o: Ozellikler<T>) {
  const id = useId()
  const secili = o.secenekler.some(({ deger }) => deger === o.secili) ? o.secili : undefined
  return (
    <AlanCercevesi {...o} id={id}>
      <select
        id={id}
        className={s.giris}
        value={secili ?? ''}
        onChange={(olay) => o.onDegisti(olay.target.value as T)}
        disabled={o.kapali}
        {...alanAria(o, id)}
      >
        {secili === undefined && (
          <option value="" disabled hidden>
            {o.ipucu}
          </option>
        )}
        {o.secenekler.map(({ deger, metin }) => (
          <option key={deger} value={deger}>
            {metin}
          </option>
        ))}
      </select>
      <span className={s.sonIkon}>
        <NorvaIcon ikon={AppIcons.chevronRight} boyut={18} />
      </span>
    </AlanCercevesi>
  )
}
