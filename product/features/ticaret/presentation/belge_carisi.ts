import { useWatch } from '#common/platform/durum/react.ts'
import { type FormCarisi, useFormCarisi } from '#product/shared/cari/cari_alani.tsx'
import type { AcilanForm } from '../application/belge_formu_notifier.ts'
import type { TicaretTuru } from '../application/ticaret_turu.ts'

/** The account of a document: the chosen one, or the one that its form was opened for. */
export function useBelgeCarisi(tur: TicaretTuru, acilan: AcilanForm): FormCarisi {
  return useFormCarisi({
    secilen: useWatch(tur.form(acilan)).cari,
    rotadaki: acilan.cariId ? tur.onCari(acilan.cariId) : undefined,
  })
}
