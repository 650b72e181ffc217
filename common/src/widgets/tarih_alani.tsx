/*
 * Shows a day as the text of a button that opens the calendar, and hands the chosen day to
 * `onChanged`. The field keeps no value of its own: the text comes from `deger`, so a new day
 * appears only once the parent passes it back.
 */
import { useId } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { type TarihSaat, yerelde } from '#common/core/model/tarih_saat.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import alan from './alan.module.css'
import { AlanCercevesi, type AlanOzellikleri, alanAria } from './alan.tsx'
import { AppIcons } from './app_icons.ts'
import { NorvaIcon } from './norva_icon.tsx'
import { gunSec } from './takvim_ac.tsx'
import s from './tarih_alani.module.css'

/**
 * Lower limit for the calendar when no `ilkTarih` is given.
 */
const enErken = Temporal.PlainDate.from('2000-01-01')
const enGec = Temporal.PlainDate.from('2100-01-01')

interface Ozellikler extends AlanOzellikleri {
  deger: TarihSaat
  /** Gets the chosen day as its local midnight; without it the field is disabled. */
  onChanged?: ((tarih: Temporal.PlainDateTime) => void) | undefined
  /** The earliest day that may be chosen. */
  ilkTarih?: TarihSaat | undefined
}

/** A field that shows a day and opens the calendar. */
export function TarihAlani({ deger, onChanged, ilkTarih, ...cerceve }: Ozellikler) {
  // Shared by the frame, the button and the description derived from it, so that they refer to the
  // same field.
  const id = useId()
  const overlays = useOverlays()
  const metin = Bicim.tarih(deger)
  const ac = async () => {
    const gun = await gunSec(overlays, {
      baslik: 'Gün seçin',
      ilk: ilkTarih ? yerelde(ilkTarih).toPlainDate() : enErken,
      son: enGec,
      deger,
    })
    // Without a chosen day nothing is reported and the old value stands. `toPlainDateTime()`
    // without a time gives 00:00.
    if (gun) onChanged?.(gun.toPlainDateTime())
  }
  return (
    <AlanCercevesi {...cerceve} kapali={!onChanged} id={id}>
      <button
        id={id}
        type="button"
        className={alan.giris}
        disabled={!onChanged}
        onClick={ac}
        aria-describedby={alanAria(cerceve, id)['aria-describedby']}
        aria-label={`${cerceve.etiket}: ${metin}`}
      >
        {metin}
      </button>
      <span className={s.ikon}>
        <NorvaIcon ikon={AppIcons.calendar} boyut={18} />
      </span>
    </AlanCercevesi>
  )
}
