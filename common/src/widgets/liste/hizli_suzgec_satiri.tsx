import s from './hizli_suzgec_satiri.module.css'

interface HizliSuzgec<T> {
  /** Absent for the chip that stands for all values. */
  deger?: T
  etiket: string
  /** Shown after the label, also when it is 0. */
  adet?: number | undefined
}

interface Ozellikler<T> {
  suzgecler: readonly HizliSuzgec<T>[]
  secili: T | undefined
  onChanged: (deger: T) => void
}

/** The quick filters under a list's search row. */
export function HizliSuzgecSatiri<T>({ suzgecler, secili, onChanged }: Ozellikler<T>) {
  return (
    <div className={s.satir}>
      {suzgecler.map(({ deger, etiket, adet }) => (
        <button
          key={etiket}
          type="button"
          className={s.dugme}
          aria-pressed={deger === secili}
          onClick={() => onChanged(deger as T)}
        >
          <span className={s.cip}>{adet === undefined ? etiket : `${etiket} · ${adet}`}</span>
        </button>
      ))}
    </div>
  )
}
