import type { ReactNode } from 'react'
import type { AsyncProvider } from '#common/platform/durum/provider.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import s from './ana_sayfa.module.css'

interface KartOzellikleri<T> {
  baslik: string
  saglayici: AsyncProvider<T>
  children: (ozet: T) => ReactNode
}

/** A card that loads, fails and tries again by itself. */
export function OzetKarti<T>({ baslik, saglayici, children }: KartOzellikleri<T>) {
  const ozet = useWatch(saglayici)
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

interface SatirOzellikleri {
  baslik: string
  altBaslik?: string | undefined
  children: ReactNode
  onTap?: (() => void) | undefined
}

/** One line of a card; with `onTap` it leads somewhere. */
export function OzetSatiri({ baslik, altBaslik, children, onTap }: SatirOzellikleri) {
  const icerik = (
    <>
      <span className={s.yazilar}>
        <span className={s.ad}>{baslik}</span>
        {altBaslik && <small>{altBaslik}</small>}
      </span>
      {children}
      {onTap && <NorvaIcon ikon={AppIcons.chevronRight} boyut={18} renk="var(--soluk-metin)" />}
    </>
  )
  return onTap ? (
    <button type="button" className={s.satir} onClick={onTap}>
      {icerik}
    </button>
  ) : (
    <div className={s.satir}>{icerik}</div>
  )
}
