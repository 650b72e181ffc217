/*
 * Puts one async summary into a titled card: it watches the provider, hands the state to Durumlu
 * and leaves the drawing of a loaded value to its child function.
 */
import type { ReactNode } from 'react'
import type { AsyncProvider } from '#common/platform/durum/provider.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import s from './ana_sayfa.module.css'

/**
 * T ties the two together: children receives the very type that saglayici loads.
 */
interface KartOzellikleri<T> {
  baslik: string
  saglayici: AsyncProvider<T>
  children: (ozet: T) => ReactNode
}

/** A card that loads, fails and tries again by itself. */
export function OzetKarti<T>({ baslik, saglayici, children }: KartOzellikleri<T>) {
  const ozet = useWatch(saglayici)
  // The waiting style is for a load with no value yet; a refresh over an older value does not
  // bring it back.
  return (
    <NorvaCard padding={0}>
      <section className={siniflar(s.kart, !ozet.hasValue && ozet.loading && s.bekleyen)}>
        <h2>{baslik}</h2>
        <Durumlu deger={ozet} tekrar={saglayici} eskisiKalsin kompakt>
          {children}
        </Durumlu>
      </section>
    </NorvaCard>
  )
}
