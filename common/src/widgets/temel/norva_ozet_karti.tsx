import { trBuyukHarf } from '#common/core/l10n/bicim.ts'
import s from './norva_card.module.css'
import { NorvaCard } from './norva_card.tsx'
import { NorvaIcon, type NorvaIkonu } from './norva_icon.tsx'

interface Ozellikler {
  etiket: string
  deger: string
  aciklama: string
  ikon?: NorvaIkonu
}

/** One figure with its caption and a note. */
export function NorvaOzetKarti({ etiket, deger, aciklama, ikon }: Ozellikler) {
  return (
    <NorvaCard>
      <div className={s.ozet}>
        {ikon && <NorvaIcon ikon={ikon} renk="var(--create-vurgu)" />}
        <div className={s.yazilar}>
          <span className={s.etiket}>{trBuyukHarf(etiket)}</span>
          <span className={s.deger}>{deger}</span>
          <small>{aciklama}</small>
        </div>
      </div>
    </NorvaCard>
  )
}
