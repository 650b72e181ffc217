import { type ReactNode, useId } from 'react'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaButton } from '../temel/norva_button.tsx'
import { NorvaCard } from '../temel/norva_card.tsx'
import { NorvaIcon, type NorvaIkonu } from '../temel/norva_icon.tsx'
import { Parcalar } from '../temel/parcalar.tsx'
import { AlanNotu } from './alan.tsx'
import { hataliAlan } from './hatali_alan.ts'
import s from './secim_alani.module.css'
import { ZorunluEtiket } from './zorunlu_etiket.tsx'

interface Ozellikler {
  etiket: string
  ikon: NorvaIkonu
  /** The text of what is chosen. */
  deger?: string | undefined
  /** Right after it. */
  degerEki?: ReactNode
  /** Opens the choice; without it there is no button. */
  onSec?: (() => void) | undefined
  yerTutucu: string
  hata?: string | undefined
  zorunlu?: boolean
}

/** A form field whose value is chosen elsewhere, as a rule in a `secimSayfasi`. */
export function SecimAlani({ etiket, ikon, deger, degerEki, onSec, yerTutucu, hata, zorunlu }: Ozellikler) {
  const id = useId()
  return (
    <NorvaCard>
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset has no box of its own here */}
      <div className={s.alan} role="group" aria-labelledby={id} {...hataliAlan(hata)}>
        <NorvaIcon ikon={ikon} boyut={20} renk="var(--create-vurgu)" />
        <div className={s.yazilar}>
          <small id={id}>{zorunlu ? <ZorunluEtiket etiket={etiket} /> : etiket}</small>
          <div className={s.secilen}>
            <span id={`${id}-deger`} className={deger ? s.deger : s.yerTutucu}>
              <Parcalar metin={deger ?? yerTutucu} />
            </span>
            {degerEki}
          </div>
          <AlanNotu id={`${id}-hata`} hata={hata} />
        </div>
        {onSec && (
          <NorvaButton
            etiket={deger ? 'Değiştir' : 'Seç'}
            ikon={AppIcons.search}
            aciklayan={`${id} ${id}-deger ${id}-hata`}
            onPressed={onSec}
          />
        )}
      </div>
    </NorvaCard>
  )
}
