import type { Cihaz } from './cihaz.ts'
import { webCihaz } from './web/web_cihaz.ts'

/** The device layer of the place the app runs in. Ask once, at start-up. */
export async function cihazSec(): Promise<Cihaz> {
  if (!('androidBridge' in globalThis)) return webCihaz()
  const { androidCihaz } = await import('./android/android_cihaz.ts')
  return androidCihaz()
}
