import { useState } from 'react'
import { sameValue } from '#common/platform/durum/value_key.ts'
import { useOverlays, usePageGuard } from '#common/platform/gezinme/react.ts'
import { cikisOnayi } from '#common/widgets/yuzey/diyalog.tsx'

/** Asks before a sheet goes with what was typed there: many a tap outside is only meant to put the keyboard away. */
export function useYarimSayfa(girdi: unknown): void {
  const overlays = useOverlays()
  const [ilk] = useState(girdi)
  usePageGuard(() => sameValue(girdi, ilk) || (() => cikisOnayi(overlays, 'Girdikleriniz silinecek.')))
}
