/*
 * Draws tiles that act as buttons, and a row of them in which a tap pushes the tile's location
 * onto the router. The row drops the entries the user may not start, then builds each tile's tap
 * handler from its location.
 */
import type { ReactNode } from 'react'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { aileRenkleri, type HizliIslemAilesi } from '#common/theme/renk_rolleri.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import sira from './esit_sira.module.css'
import s from './karo.module.css'
import { NorvaIcon, type NorvaIkonu } from './norva_icon.tsx'
import { SiganYazi } from './sigan_yazi.tsx'

interface Ozellikler {
  etiket: string
  ikon: NorvaIkonu
  aile: HizliIslemAilesi
  onTap: () => void
}

export function HizliIslemKart({ etiket, ikon, aile, onTap }: Ozellikler) {
  return (
    <button type="button" className={siniflar(s.karo, s.islem)} style={aileRenkleri(aile)} onClick={onTap}>
      <NorvaIcon ikon={ikon} />
      <SiganYazi metin={etiket} sinif={s.eylem} satirli />
    </button>
  )
}

/**
 * `onTap` is left out because the row makes it from `konum`.
 */
export interface HizliIslem extends Omit<Ozellikler, 'onTap'> {
  /** The location that the tile opens. */
  konum: string
  /** The user may start it. */
  gorunur: boolean
}

/** Tiles that lead on, beside each other; `ilk` stands before them. Nothing where there are none. */
export function HizliIslemSirasi({ ilk, islemler }: { ilk?: ReactNode; islemler: readonly HizliIslem[] }) {
  const router = useRouter()
  const gorunenler = islemler.filter(({ gorunur }) => gorunur)
  // Entries that are all hidden count as none, so no empty row is left; `ilk` alone still draws
  // it.
  if (!ilk && gorunenler.length === 0) return null
  // The label is the React key, so two visible tiles of one row must not share it.
  return (
    <div className={siniflar(sira.sira, s.islemler)}>
      {ilk}
      {gorunenler.map(({ konum, ...kart }) => (
        <HizliIslemKart key={kart.etiket} {...kart} onTap={() => void router.push(konum)} />
      ))}
    </div>
  )
}
