import type { ReactNode } from 'react'
import { trBuyukHarf } from '#common/core/l10n/bicim.ts'
import type { KpiTonu } from '#common/theme/renk_rolleri.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import s from './karo.module.css'
import { SiganYazi } from './sigan_yazi.tsx'

/** Key figures beside each other, or below each other where large letters leave no room. Empty, it holds their place. */
export function KpiSirasi({ children }: { children?: ReactNode }) {
  return <div className={s.sira}>{children}</div>
}

export function KpiKart({ etiket, deger, ton }: { etiket: string; deger: string; ton: KpiTonu }) {
  const renk = ton === 'notr' ? 'var(--metin)' : `var(--${ton}-pill-yazi)`
  return (
    <div className={siniflar(s.karo, s.kpi)}>
      <SiganYazi metin={trBuyukHarf(etiket)} sinif={s.etiket} satirli />
      <SiganYazi metin={deger} sinif={s.deger} renk={renk} />
    </div>
  )
}
