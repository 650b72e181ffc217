import { useState } from 'react'
import { valueKey } from '#common/platform/durum/value_key.ts'
import { useOverlays, usePageGuard } from '#common/platform/gezinme/react.ts'
import { belirsizdenCikisOnayi } from '../yuzey/diyalog.tsx'

/**
 * Asks whoever goes back from a form that they began to fill. `girdi` gives nothing while the form is not being
 * edited; `yazilmis` says that it had been filled before it came here.
 */
export function useYarimForm(girdi: () => unknown, yazilmis = false): void {
  const overlays = useOverlays()
  const [ilkHali] = useState(() => (yazilmis ? undefined : valueKey(girdi())))
  usePageGuard(() => {
    const simdiki = girdi()
    const yarim = simdiki !== undefined && valueKey(simdiki) !== ilkHali
    return !yarim || belirsizdenCikisOnayi(overlays, 'Girdikleriniz kaydedilmedi.')
  })
}
