import type { ReactNode } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { BakiyeEtiketi } from '#common/widgets/temel/bakiye.tsx'
import sira from '#common/widgets/temel/esit_sira.module.css'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import s from './hesap.module.css'
import type { HesapOzeti } from './hesap_modelleri.ts'

interface Ozellikler {
  ozet: HesapOzeti
  /** Says so where the account has never paid: others need not. */
  odemesiBeklenir?: boolean
}

/** What is between the house and an account, as the first thing on its card. */
export function BakiyeKarti({ ozet, odemesiBeklenir }: Ozellikler) {
  const { bakiye, borc, alacak, vadesiGecen, vadesiGelmemis, sonOdeme } = ozet
  return (
    <NorvaCard>
      <h2 className={s.etiket}>BAKİYE</h2>
      <p className={s.bakiye}>
        <BakiyeEtiketi bakiye={bakiye} gecikmis={vadesiGecen.kurus > 0} buyuk />
      </p>
      <Rakamlar>
        <Rakam etiket="Borç" deger={Bicim.para(borc)} />
        <Rakam etiket="Alacak" deger={Bicim.para(alacak)} />
        <Rakam etiket="Vadesi Geçen" deger={Bicim.para(vadesiGecen)} />
        <Rakam etiket="Gelmemiş" deger={Bicim.para(vadesiGelmemis)} />
        {(sonOdeme || odemesiBeklenir) && (
          <Rakam
            genis
            etiket={sonOdeme?.tediyeMi ? 'Son Tediye' : 'Son Tahsilat'}
            deger={sonOdeme ? `${Bicim.tarih(sonOdeme.tarih)} · ${Bicim.para(sonOdeme.tutar)}` : '—'}
          />
        )}
      </Rakamlar>
    </NorvaCard>
  )
}

/** Figures side by side, as far as there is room. */
export function Rakamlar({ children }: { children: ReactNode }) {
  return <dl className={siniflar(sira.sira, s.rakamlar)}>{children}</dl>
}

/** A figure below its caption. */
export function Rakam({ etiket, deger, genis }: { etiket: string; deger: ReactNode; genis?: boolean }) {
  return (
    <div className={siniflar(s.rakam, genis && s.genis)}>
      <dt className={s.etiket}>{etiket}</dt>
      <dd>{deger}</dd>
    </div>
  )
}
