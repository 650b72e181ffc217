import type { Ref } from 'react'
import { harmless } from '#common/platform/gezinme/marks.ts'
import { butonRenkleri, type NorvaButonRolu } from '#common/theme/renk_rolleri.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { dugmeDolgusu } from './dugme_dolgusu.ts'
import renkler from './dugme_renkleri.module.css'
import { NorvaIcon, type NorvaIkonu } from './norva_icon.tsx'
import s from './norva_ikon_dugmesi.module.css'

interface Ozellikler {
  ikon: NorvaIkonu
  /** Tooltip and spoken name. */
  etiket: string
  /** Without it the button is disabled. */
  onPressed?: (() => void) | undefined
  rol?: NorvaButonRolu
}

/** A small filled square with an icon. */
export function NorvaIkonDugmesi({ ikon, etiket, onPressed, rol = 'secondary' }: Ozellikler) {
  return (
    <button
      type="button"
      className={siniflar(s.kare, dugmeDolgusu(rol))}
      style={butonRenkleri(rol)}
      disabled={!onPressed}
      onClick={onPressed}
      title={etiket}
      aria-label={etiket}
    >
      <NorvaIcon ikon={ikon} boyut={20} />
    </button>
  )
}

interface DuzOzellikler {
  ikon: NorvaIkonu
  etiket: string
  onPressed?: (() => void) | undefined
  boyut?: number
  /** Colour of the icon; that of the text around it without one. */
  renk?: string
  /** The button opens a menu: whether it is open. */
  menuAcik?: boolean
  /** As for a `NorvaButton`. */
  aciklayan?: string | undefined
  zararsiz?: boolean
  ref?: Ref<HTMLButtonElement>
}

/** A bare icon in a round touch area, for bars and fields. */
export function DuzIkonDugmesi({
  ikon,
  etiket,
  onPressed,
  boyut = 20,
  renk,
  menuAcik,
  aciklayan,
  zararsiz = false,
  ref,
}: DuzOzellikler) {
  return (
    <button
      ref={ref}
      type="button"
      className={siniflar(s.yuvarlak, renkler.duz)}
      disabled={!onPressed}
      onClick={onPressed}
      title={etiket}
      aria-label={etiket}
      aria-haspopup={menuAcik === undefined ? undefined : 'menu'}
      aria-expanded={menuAcik}
      aria-describedby={aciklayan}
      {...(zararsiz && harmless)}
    >
      <NorvaIcon ikon={ikon} boyut={boyut} renk={renk} />
    </button>
  )
}
