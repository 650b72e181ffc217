import { lazyScreen } from '#common/platform/gezinme/lazy_screen.ts'
import type { Overlays } from '#common/platform/gezinme/react.ts'

const OkutucuSayfasi = lazyScreen(async () => (await import('./okutucu_sayfasi.tsx')).OkutucuSayfasi)

/**
 * Has the user scan or type one code. Gives nothing when the page is closed without one. `yoksay`: codes that the
 * camera passes over.
 */
export function okutucuAc(
  overlays: Overlays,
  yoksay?: (metin: string) => boolean,
): Promise<string | undefined> {
  return overlays.open<string>((kapat) => <OkutucuSayfasi kapat={kapat} yoksay={yoksay} />)
}
