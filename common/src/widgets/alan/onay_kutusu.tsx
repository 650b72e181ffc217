/*
 * Draws on/off choices as labels around a native checkbox, so that a click anywhere on the label
 * toggles it, and also a bare mark without any input. The checkbox and the switch share their
 * input properties and their text block. None of them keeps state: `secili` from the caller
 * decides what shows, and a change goes out through `onDegisti`.
 */
import type { ChangeEvent, ReactNode } from 'react'
import { siniflar } from '#common/theme/siniflar.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaIcon } from '../temel/norva_icon.tsx'
import { AlanNotu } from './alan.tsx'
import { hataliAlan } from './hatali_alan.ts'
import s from './onay_kutusu.module.css'

interface Ozellikler {
  etiket: string
  aciklama?: ReactNode
  secili: boolean
  onDegisti: (secili: boolean) => void
  hata?: string | undefined
}

export function OnayKutusu({ etiket, aciklama, secili, onDegisti, hata }: Ozellikler) {
  return (
    <label className={s.kutu} {...hataliAlan(hata)}>
      <input type="checkbox" {...giris({ secili, onDegisti })} />
      <span className={s.isaret} aria-hidden="true">
        <NorvaIcon ikon={AppIcons.check} boyut={18} />
      </span>
      <Yazilar etiket={etiket} aciklama={aciklama} hata={hata} />
    </label>
  )
}

/** A row of a group that switches something on and off; the whole row does it. */
export function AnahtarSatiri({ etiket, aciklama, secili, onDegisti }: Omit<Ozellikler, 'hata'>) {
  // Takes no error, unlike the checkbox, and puts the text before the input.
  return (
    <label className={siniflar(s.kutu, s.satir)}>
      <Yazilar etiket={etiket} aciklama={aciklama} />
      <input type="checkbox" role="switch" aria-checked={secili} {...giris({ secili, onDegisti })} />
      <span className={s.anahtar} aria-hidden="true" />
    </label>
  )
}

/** Only the mark, for rows that are picked as a whole. */
export function OnayIsareti({ secili, kapali }: { secili: boolean; kapali?: boolean }) {
  // There is no input or role here, so the state shows through class names alone, and the row
  // around it has to tell assistive technology whether it is picked.
  return (
    <span className={siniflar(s.isaret, secili && s.secili, kapali && s.kapali)}>
      <NorvaIcon ikon={AppIcons.check} boyut={18} />
    </span>
  )
}

function Yazilar({ etiket, aciklama, hata }: Pick<Ozellikler, 'etiket' | 'aciklama' | 'hata'>) {
  return (
    <span className={s.yazilar}>
      {etiket}
      {aciklama && <span className={s.aciklama}>{aciklama}</span>}
      <AlanNotu hata={hata} />
    </span>
  )
}

/**
 * Makes both inputs controlled: if the caller does not store the new state, React puts the old one
 * back.
 */
function giris({ secili, onDegisti }: Pick<Ozellikler, 'secili' | 'onDegisti'>) {
  return {
    className: 'yalniz-okuyucu',
    checked: secili,
    // The new state is read from the element, not worked out by negating `secili`.
    onChange: (olay: ChangeEvent<HTMLInputElement>) => onDegisti(olay.target.checked),
  }
}
