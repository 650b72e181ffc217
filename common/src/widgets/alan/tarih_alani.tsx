import { Bicim } from '#common/core/l10n/bicim.ts'
import { simdi, type TarihSaat, yerelde } from '#common/core/model/tarih_saat.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '../temel/app_icons.ts'
import type { AlanOzellikleri } from './alan.tsx'
import { AlanDugmesi } from './alan_dugmesi.tsx'
import { gunSec } from './takvim_ac.tsx'

interface Ozellikler extends AlanOzellikleri {
  deger: TarihSaat | undefined
  /** Gets the chosen day as its local midnight; without it the field is disabled. */
  onChanged?: ((tarih: Temporal.PlainDateTime) => void) | undefined
  /** The earliest day that may be chosen. */
  ilkTarih?: TarihSaat | undefined
  /** The latest one. */
  sonTarih?: TarihSaat | undefined
  /** Empties a field that need not be filled. */
  onTemizle?: (() => void) | undefined
}

export function TarihAlani({ deger, onChanged, ilkTarih, sonTarih, ...cerceve }: Ozellikler) {
  const overlays = useOverlays()
  const ac = async () => {
    const gun = await gunSec(overlays, {
      ilk: ilkTarih && yerelde(ilkTarih).toPlainDate(),
      son: sonTarih && yerelde(sonTarih).toPlainDate(),
      deger: deger ?? simdi(),
    })
    if (gun) onChanged?.(gun.toPlainDateTime())
  }
  return (
    <AlanDugmesi
      {...cerceve}
      metin={deger && Bicim.tarih(deger)}
      sonIkon={AppIcons.calendar}
      onTap={onChanged && ac}
    />
  )
}
