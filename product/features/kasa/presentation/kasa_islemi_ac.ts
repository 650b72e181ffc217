/*
 * Leads from the cash operations a user may do to the form of one. The names of the operations are
 * also the paths: `tediye` opens `/tediye`.
 */
import type { Navigation, Overlays } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { eylemSec } from '#common/widgets/yuzey/eylem_sec.tsx'
import type { KasaIslemi } from '#product/core/menu_yetkileri.ts'

const dugmeler = {
  tahsilat: { etiket: 'Tahsilat Al', ikon: AppIcons.tahsilat },
  tediye: { etiket: 'Tediye Yap', ikon: AppIcons.tediye },
}

/** Opens the form of a cash operation; where the user may do several, asks which. */
export async function kasaIslemiAc(
  router: Navigation,
  overlays: Overlays,
  islemler: readonly KasaIslemi[],
): Promise<void> {
  const islem =
    islemler.length > 1
      ? await eylemSec(
          overlays,
          'Kasa işlemi',
          islemler.map((deger) => ({ deger, ...dugmeler[deger] })),
        )
      : islemler[0]
  // Nothing opens when the list is empty or no operation was chosen.
  if (islem) await router.push(`/${islem}`)
}
