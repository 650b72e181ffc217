/*
 * Draws one figure in a card: an optional icon, then the caption with whatever stands beside it,
 * the figure and a note. The figure goes to SiganYazi, which gets smaller with its length, and the
 * note to Parcalar, which splits it at its middle dots.
 */
import type { ReactNode } from 'react'
import { trBuyukHarf } from '#common/core/l10n/bicim.ts'
import s from './norva_card.module.css'
import { NorvaCard } from './norva_card.tsx'
import { NorvaIcon, type NorvaIkonu } from './norva_icon.tsx'
import { Parcalar } from './parcalar.tsx'
import { SiganYazi } from './sigan_yazi.tsx'

interface Ozellikler {
  etiket: string
  /** Right after the caption. */
  yanEk?: ReactNode
  /**
   * Its whole length sets the letter size, spaces included: "1.250,00 ₺" counts as 10.
   */
  deger: string
  renk?: string | undefined
  aciklama: string
  ikon?: NorvaIkonu
}

/** One figure with its caption and a note. */
export function NorvaOzetKarti({ etiket, yanEk, deger, renk, aciklama, ikon }: Ozellikler) {
  return (
    <NorvaCard>
      <div className={s.ozet}>
        {ikon && <NorvaIcon ikon={ikon} renk="var(--create-vurgu)" />}
        <div className={s.yazilar}>
          <span className={s.etiket}>
            {trBuyukHarf(etiket)}
            {yanEk}
          </span>
          <SiganYazi metin={deger} sinif={s.deger} renk={renk} />
          <small>
            <Parcalar metin={aciklama} />
          </small>
        </div>
      </div>
    </NorvaCard>
  )
}
