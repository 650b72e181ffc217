import type { ReactNode } from 'react'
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

/** A tile that starts something often done. */
export function HizliIslemKart({ etiket, ikon, aile, onTap }: Ozellikler) {
  return (
    <button type="button" className={siniflar(s.karo, s.islem)} style={aileRenkleri(aile)} onClick={onTap}>
      <NorvaIcon ikon={ikon} />
      <SiganYazi metin={etiket} sinif={s.eylem} satirli />
    </button>
  )
}

export function HizliIslemSirasi({ children }: { children: ReactNode }) {
  return <div className={siniflar(sira.sira, s.islemler)}>{children}</div>
}
