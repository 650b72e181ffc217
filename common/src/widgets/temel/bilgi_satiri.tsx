import type { ReactNode } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { Para } from '#common/core/para/para.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import s from './bilgi_satiri.module.css'
import { NorvaIcon, type NorvaIkonu } from './norva_icon.tsx'
import { Parcalar } from './parcalar.tsx'

interface Ozellikler {
  etiket: string
  /** An amount stays whole; a text takes as many lines as it needs. What is not known shows as a dash. */
  deger: string | Para | undefined
  renk?: string | undefined
  etiketRengi?: string
  ikon?: NorvaIkonu
  /** The figure that the others lead to. */
  toplam?: boolean
}

/** A caption and its value, at both ends of a line. */
export function BilgiSatiri({ etiket, deger, renk, etiketRengi, ikon, toplam }: Ozellikler) {
  const tutarMi = deger instanceof Para
  return (
    <div className={siniflar(s.satir, tutarMi && s.tutar, toplam && s.toplam, ikon && s.ikonlu)}>
      {ikon && <NorvaIcon ikon={ikon} boyut={18} renk="var(--soluk-metin)" />}
      <span className={s.etiket} style={{ color: etiketRengi }}>
        {etiket}
      </span>
      <span className={s.deger} style={{ color: renk }}>
        {tutarMi ? Bicim.para(deger) : <Parcalar metin={deger?.trim() || '—'} />}
      </span>
    </div>
  )
}

/** Several of them, in columns where there is room: a value never stands far from its caption. */
export function BilgiSatirlari({ children }: { children: ReactNode }) {
  return <div className={s.satirlar}>{children}</div>
}

export function Ayrac() {
  return <hr className={s.ayrac} />
}
