import type { ReactNode } from 'react'
import { harmless } from '#common/platform/gezinme/marks.ts'
import { butonRenkleri, type NorvaButonRolu } from '#common/theme/renk_rolleri.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { dugmeDolgusu } from './dugme_dolgusu.ts'
import renkler from './dugme_renkleri.module.css'
import { NorvaBekliyor } from './norva_bekliyor.tsx'
import s from './norva_button.module.css'
import { NorvaIcon, type NorvaIkonu } from './norva_icon.tsx'

interface Ozellikler {
  etiket: string
  /** Without it the button is disabled, unless it submits a form. */
  onPressed?: (() => void) | undefined
  rol?: NorvaButonRolu
  ikon?: NorvaIkonu
  /** A figure before the label, in place of the icon. */
  onEk?: ReactNode
  /** Shows the busy figure and takes no taps. */
  yukleniyor?: boolean
  tamGenislik?: boolean
  /** No fill of its own. */
  duz?: boolean
  kompakt?: boolean
  /** Tooltip and spoken name, where the label alone says too little. */
  ipucu?: string
  /** Id of the text that tells a screen reader what the button is about, where several are called the same. */
  aciklayan?: string | undefined
  /** It only leads back or asks again, and never has to wait until it was seen. */
  zararsiz?: boolean
  /** Submits the form around it; the form's `onSubmit` then does the work. */
  gonderir?: boolean
}

export function NorvaButton({
  etiket,
  onPressed,
  rol = 'secondary',
  ikon,
  onEk,
  yukleniyor = false,
  tamGenislik,
  duz,
  kompakt,
  ipucu,
  aciklayan,
  zararsiz = false,
  gonderir = false,
}: Ozellikler) {
  return (
    <button
      type={gonderir ? 'submit' : 'button'}
      className={siniflar(
        s.dugme,
        kompakt && s.kompakt,
        tamGenislik && s.tamGenislik,
        duz && s.duz,
        duz ? renkler.duz : dugmeDolgusu(rol),
      )}
      style={butonRenkleri(rol)}
      disabled={yukleniyor || !(onPressed || gonderir)}
      onClick={onPressed}
      title={ipucu}
      aria-label={ipucu}
      aria-describedby={aciklayan}
      {...(zararsiz && harmless)}
    >
      {yukleniyor ? (
        <NorvaBekliyor mesaj="" kompakt renk="var(--pasif-metin)" />
      ) : (
        (onEk ?? (ikon && <NorvaIcon ikon={ikon} boyut={18} />))
      )}
      <span className={s.yazi}>{etiket}</span>
    </button>
  )
}
