import { lazy } from 'react'
import type { Overlays } from '#common/platform/gezinme/react.ts'

const OkutucuSayfasi = lazy(() => import('./okutucu_sayfasi.tsx'))

/** Has the user scan or type one code. Gives nothing when the page is closed without one. */
export function okutucuAc(overlays: Overlays): Promise<string | undefined> {
  return overlays.open<string>((kapat) => <OkutucuSayfasi kapat={kapat} />)
}
