/*
 * Opens a bottom sheet with one row per printer and marks the chosen one. A tap closes the sheet
 * with that printer as the promise's result; saving it is left to the caller.
 */
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { AltYuzey, YuzeySatirlari } from '#common/widgets/yuzey/alt_yuzey.tsx'
import type { ProfilYazici } from '../ekran_yapilandirmasi.ts'

/** Lets the user choose a printer; gives nothing when dismissed. */
export function profilYazicisiSec(
  overlays: Overlays,
  baslik: string,
  yazicilar: readonly ProfilYazici[],
  secili: string | undefined,
): Promise<ProfilYazici | undefined> {
  // If secili is undefined or not in the list, no row has the check mark. An empty list would open
  // an empty sheet, so the caller handles that case before.
  return overlays.open<ProfilYazici>((kapat) => (
    <AltYuzey baslik={baslik}>
      <YuzeySatirlari>
        {yazicilar.map((yazici) => (
          <NorvaSatir
            key={yazici.id}
            baslik={yazici.ad}
            yanEk={yazici.id === secili && <NorvaIcon ikon={AppIcons.check} boyut={20} etiket="Seçili" />}
            onTap={() => kapat(yazici)}
          />
        ))}
      </YuzeySatirlari>
    </AltYuzey>
  ))
}
