import saatGlif from '@material-symbols/svg-400/outlined/schedule.svg?raw'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { simdi, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import type { AlanOzellikleri } from './alan.tsx'
import { AlanDugmesi } from './alan_dugmesi.tsx'
import { saatSec } from './saat_sec.tsx'

interface Ozellikler extends AlanOzellikleri {
  deger: TarihSaat | undefined
  /** Without it the field is disabled. */
  onChanged?: ((saat: Temporal.PlainTime) => void) | undefined
}

/** A field that shows a time of day and lets the user choose another one. */
export function SaatAlani({ deger, onChanged, ...cerceve }: Ozellikler) {
  const overlays = useOverlays()
  const ac = async () => {
    const saat = await saatSec(overlays, deger ?? simdi())
    if (saat) onChanged?.(saat)
  }
  return (
    <AlanDugmesi
      {...cerceve}
      metin={deger && Bicim.saat(deger)}
      sonIkon={{ svg: saatGlif }}
      onTap={onChanged && ac}
    />
  )
}
