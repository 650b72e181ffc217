/*
 * Steps a day back or forth, or lets the user pick one from a calendar. It keeps no day itself:
 * each way ends in `onSec`, and the label changes when the owner passes a new `gun`.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { gunSec } from '#common/widgets/alan/takvim_ac.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { DuzIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import s from './gun_secici.module.css'

interface Ozellikler {
  /** A local midnight. */
  gun: Temporal.PlainDateTime
  onSec: (gun: Temporal.PlainDateTime) => void
}

/** The day of the cash book, with the days next to it one tap away. */
export function GunSecici({ gun, onSec }: Ozellikler) {
  const overlays = useOverlays()
  const sec = async () => {
    const secilen = await gunSec(overlays, { deger: gun })
    // Without a picked day nothing is reported and the old one stays. `toPlainDateTime()` without
    // a time gives midnight, as `gun` requires; the arrows keep it by moving whole days.
    if (secilen) onSec(secilen.toPlainDateTime())
  }
  return (
    <div className={s.satir}>
      <DuzIkonDugmesi
        ikon={AppIcons.back}
        etiket="Önceki gün"
        onPressed={() => onSec(gun.subtract({ days: 1 }))}
      />
      <button type="button" className={s.gun} onClick={() => void sec()}>
        <NorvaIcon ikon={AppIcons.calendar} boyut={18} />
        {Bicim.tarih(gun)}
      </button>
      <DuzIkonDugmesi
        ikon={AppIcons.chevronRight}
        etiket="Sonraki gün"
        onPressed={() => onSec(gun.add({ days: 1 }))}
      />
    </div>
  )
}
