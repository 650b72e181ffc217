/*
 * Draws one button for each option and keeps no choice of its own. A tap hands the value to
 * onChanged, and the pressed button changes only when the caller passes a new secili.
 */
import { siniflar } from '#common/theme/siniflar.ts'
import s from './norva_segment.module.css'
import { yanYana } from './yan_yana.ts'

interface Ozellikler<T extends string | number> {
  /**
   * The value is also the React key, so no two options may share one.
   */
  secenekler: readonly (readonly [deger: T, etiket: string])[]
  secili: T
  onChanged: (deger: T) => void
  kompakt?: boolean
}

/** A choice among a few values that are all in sight. */
export function NorvaSegment<T extends string | number>(o: Ozellikler<T>) {
  return (
    <div
      className={siniflar(s.segment, o.kompakt && s.kompakt)}
      style={yanYana(o.secenekler.map(([, etiket]) => etiket))}
    >
      {o.secenekler.map(([deger, etiket]) => (
        <button
          key={deger}
          type="button"
          className={s.dugme}
          aria-pressed={deger === o.secili}
          onClick={() => o.onChanged(deger)}
        >
          <span>{etiket}</span>
        </button>
      ))}
    </div>
  )
}
