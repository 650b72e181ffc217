import { useEffect, useRef } from 'react'
import { listesi, type SayfaliDurum } from '#common/core/veri/sayfali_notifier.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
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

export function HizliSuzgecSatiri<T>({ suzgecler, secili, onChanged }: Ozellikler<T>) {
  const satir = useRef<HTMLDivElement>(null)
  const sira = suzgecler.findIndex(({ deger }) => deger === secili)
  const adet = suzgecler[sira]?.adet
  const getirilen = useRef({ sira: -1, kayma: 0 })
  // biome-ignore lint/correctness/useExhaustiveDependencies: a count makes its chip wider
  useEffect(() => {
    const kare = requestAnimationFrame(() => {
      const oge = satir.current!
      // Who has moved the row since is looking for another one.
      if (getirilen.current.sira === sira && getirilen.current.kayma !== oge.scrollLeft) return
      getir(oge, sira)
      getirilen.current = { sira, kayma: oge.scrollLeft }
    })
    return () => cancelAnimationFrame(kare)
  }, [sira, adet])
  return (
    <div ref={satir} className={s.satir}>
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

/** Moves a row of chips as little as shows one of them whole: who comes with a filter has to see that it is on. */
function getir(satir: HTMLElement, sira: number): void {
  const cip = satir.children[sira]?.getBoundingClientRect()
  if (!cip) return
  const { left, right } = satir.getBoundingClientRect()
  const kenar = 16
  satir.scrollLeft += Math.min(0, cip.left - left - kenar) + Math.max(0, cip.right - right + kenar)
}

interface ListeSuzgeci<T extends string> {
  /** The filters in their order, with their labels. */
  etiketler: Readonly<Record<T, string>>
  /** Only these are offered. */
  sunulan?: readonly T[]
  secili: T
  onChanged: (deger: T) => void
  /** The list that they narrow down: the chosen one tells how many records it leaves. */
  durum?: AsyncValue<SayfaliDurum>
}

/** Quick filters from the table of their labels. */
export function ListeSuzgecleri<T extends string>({
  etiketler,
  sunulan = Object.keys(etiketler) as T[],
  secili,
  onChanged,
  durum,
}: ListeSuzgeci<T>) {
  const toplam = durum?.shown && listesi(durum.shown).toplamKayit
  return (
    <HizliSuzgecSatiri
      suzgecler={sunulan.map((deger) => ({
        deger,
        etiket: etiketler[deger],
        adet: deger === secili ? toplam : undefined,
      }))}
      secili={secili}
      onChanged={onChanged}
    />
  )
}
